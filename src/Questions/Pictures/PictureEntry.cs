using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>The written entry of a picture, read with the values of an instance. Errors name the part that is missing or can't be read.</summary>
public readonly struct PictureEntry(JsonElement entry, PictureValues values)
{
    public PictureValues Values => values;
    public string Kind => entry.TryGetProperty("kind", out var kind) ? kind.GetString() ?? "" : throw new FormatException("it has no kind");

    public bool Has(string name) => entry.TryGetProperty(name, out _);

    /// <summary>The value is a single text and not a list.</summary>
    public bool IsWord(string name) => entry.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.String;

    public bool IsList(string name) => entry.TryGetProperty(name, out var value) && value.ValueKind == JsonValueKind.Array;

    public string Text(string name, string? missing = null) =>
        entry.TryGetProperty(name, out var value) ? TextOf(value) : missing ?? throw Absent(name);

    public List<string> Texts(string name, List<string>? missing = null) =>
        entry.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(TextOf)] : missing ?? throw Absent(name);

    public List<List<string>> Rows(string name) =>
        entry.TryGetProperty(name, out var rows) ? [.. rows.EnumerateArray().Select(TextsOf)] : throw Absent(name);

    public double Number(string name, double? missing = null) =>
        entry.TryGetProperty(name, out var value) ? NumberOf(value) : missing ?? throw Absent(name);

    public List<double> Numbers(string name, IReadOnlyList<double>? missing = null) =>
        entry.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(NumberOf)] : [.. missing ?? throw Absent(name)];

    /// <summary>The colours that the question chose, or else the usual ones.</summary>
    public List<string> Colours => [.. values.Choice.Colours ?? NamedColours.Usual];

    public int Whole(string name, int? missing = null, int most = 1000) => WholeOf(Number(name, missing), name, most);

    public List<int> Wholes(string name, int most, IReadOnlyList<double>? missing = null) =>
        Numbers(name, missing).ConvertAll(number => WholeOf(number, name, most));

    /// <summary>How many of each sort: what the question says, or its values.</summary>
    public IReadOnlyList<double> Counts => values.Choice.Counts?.Select(count => (double)count).ToList() ?? values.Variables;

    static int WholeOf(double number, string name, int most) =>
        number == Math.Floor(number) && number >= 0 && number <= most
            ? (int)number
            : throw new FormatException($"its \"{name}\" can't be {NumberText.Of(number)}");

    /// <summary>Entries inside this one.</summary>
    public List<PictureEntry> Parts(string name)
    {
        var own = values;
        return entry.TryGetProperty(name, out var list) ? [.. list.EnumerateArray().Select(part => new PictureEntry(part, own))] : [];
    }

    /// <summary>A part whose entries have names: "points": {"A": [0, 2]}.</summary>
    public Dictionary<string, T> Named<T>(string name, Func<PictureEntry, string, T> read)
    {
        if (!entry.TryGetProperty(name, out var parts))
            return [];
        PictureEntry inside = new(parts, values);
        return parts.EnumerateObject().ToDictionary(part => part.Name, part => read(inside, part.Name));
    }

    List<string> TextsOf(JsonElement list) => [.. list.EnumerateArray().Select(TextOf)];

    /// <summary>One text for both languages, or one for each.</summary>
    string TextOf(JsonElement value) =>
        PictureText.Fill(
            value.ValueKind switch
            {
                JsonValueKind.String => value.GetString()!,
                JsonValueKind.Number => value.GetRawText(),
                JsonValueKind.Object => value.GetProperty(Language.IsArabic ? "ar" : "en").GetString()!,
                _ => throw new FormatException($"{value} is no text"),
            },
            values
        );

    double NumberOf(JsonElement value) =>
        value.ValueKind == JsonValueKind.Number ? value.GetDouble() : PictureText.Number(value.GetString() ?? "", values);

    static FormatException Absent(string name) => new($"it has no \"{name}\"");
}
