namespace Vantoq.Questions;

/// <summary>The colours that the content files can give by name, such as "red".</summary>
static class NamedColours
{
    static readonly Dictionary<string, string> codesByName = new()
    {
        ["red"] = Colours.Red,
        ["blue"] = Colours.Blue,
        ["yellow"] = Colours.Yellow,
        ["green"] = Colours.Green,
        ["purple"] = Colours.Purple,
        ["orange"] = Colours.Orange,
        ["pink"] = Colours.Pink,
        ["white"] = Colours.CardBackground,
        ["black"] = Colours.Black,
    };

    /// <summary>The names of all colours, in the order in which pictures use them if no colours are given.</summary>
    public static readonly List<string> DefaultNames = [.. codesByName.Keys];

    /// <summary>The code of a colour, by its name. A code, such as "#0779AC", is returned as it is.</summary>
    public static string CodeOf(string name) =>
        name.StartsWith('#') ? name
        : codesByName.TryGetValue(name, out var colour) ? colour
        : throw new FormatException($"there is no colour \"{name}\"");

    public static string? NameOf(string colour) => codesByName.FirstOrDefault(named => named.Value == colour).Key;
}
