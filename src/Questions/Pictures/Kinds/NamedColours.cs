namespace Vantoq.Questions;

/// <summary>Colours that texts can name.</summary>
static class NamedColours
{
    static readonly Dictionary<string, string> all = new()
    {
        ["red"] = Colours.Red,
        ["blue"] = Colours.Blue,
        ["yellow"] = Colours.Yellow,
        ["green"] = Colours.Green,
        ["purple"] = Colours.Purple,
        ["orange"] = Colours.Orange,
        ["pink"] = Colours.Pink,
        ["white"] = Colours.Card,
        ["black"] = Colours.Black,
    };

    /// <summary>The colours that pictures take one after the other, where nothing else is said.</summary>
    public static readonly List<string> Usual = [.. all.Keys];

    /// <summary>A colour without a name, "#0779AC", is itself.</summary>
    public static string Of(string name) =>
        name.StartsWith('#') ? name
        : all.TryGetValue(name, out var colour) ? colour
        : throw new FormatException($"there is no colour \"{name}\"");

    public static string? NameOf(string colour) => all.FirstOrDefault(named => named.Value == colour).Key;
}
