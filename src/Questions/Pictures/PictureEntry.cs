using System.Text.Json;

namespace Vantoq.Questions;

/// <summary>
/// The JSON entry that describes a picture in the content files. Its texts and numbers are filled with the values of
/// a question's instance. A part that is missing and has no fallback throws a FormatException with the part's name.
/// </summary>
public readonly struct PictureEntry(JsonElement entry, PictureValues values)
{
    readonly HashSet<string> readParts = [];

    /// <summary>The names of the parts that weren't needed to create the figure.</summary>
    public IEnumerable<string> UnreadParts => entry.EnumerateObject().Select(part => part.Name).Except(readParts);

    bool TryGetPart(string name, out JsonElement value)
    {
        readParts.Add(name);
        return entry.TryGetProperty(name, out value);
    }

    public PictureValues InstanceValues => values;
    public string Kind => TryGetPart("kind", out var kind) ? kind.GetString() ?? "" : throw new FormatException("it has no kind");

    public bool Has(string name) => TryGetPart(name, out _);

    /// <summary>Whether a part is a single text and not a list.</summary>
    public bool IsText(string name) => TryGetPart(name, out var value) && value.ValueKind == JsonValueKind.String;

    public bool IsList(string name) => TryGetPart(name, out var value) && value.ValueKind == JsonValueKind.Array;

    public string GetText(string name, string? fallback = null) =>
        TryGetPart(name, out var value) ? TextOf(value) : fallback ?? throw CreateMissingPartException(name);

    public List<string> GetTexts(string name, List<string>? fallback = null) =>
        TryGetPart(name, out var list) ? [.. list.EnumerateArray().Select(TextOf)] : fallback ?? throw CreateMissingPartException(name);

    public List<List<string>> GetRows(string name) =>
        TryGetPart(name, out var rows) ? [.. rows.EnumerateArray().Select(TextsOf)] : throw CreateMissingPartException(name);

    public double GetNumber(string name, double? fallback = null) =>
        TryGetPart(name, out var value) ? NumberOf(value) : fallback ?? throw CreateMissingPartException(name);

    public List<double> GetNumbers(string name, IReadOnlyList<double>? fallback = null) =>
        TryGetPart(name, out var list)
            ? [.. list.EnumerateArray().Select(NumberOf)]
            : [.. fallback ?? throw CreateMissingPartException(name)];

    /// <summary>The names of the colours that the question has chosen, or the default ones.</summary>
    public List<string> ChosenColours => [.. values.ChosenOptions.Colours ?? NamedColours.DefaultNames];

    public int GetInteger(string name, int? fallback = null, int maximum = 1000) => ToInteger(GetNumber(name, fallback), name, maximum);

    public List<int> GetIntegers(string name, int maximum, IReadOnlyList<double>? fallback = null) =>
        GetNumbers(name, fallback).ConvertAll(number => ToInteger(number, name, maximum));

    /// <summary>How many things of each kind the picture shows. If the question gives no counts, its random variables are the counts.</summary>
    public IReadOnlyList<double> ChosenCounts =>
        values.ChosenOptions.CountPerKind?.Select(count => (double)count).ToList() ?? values.Variables;

    static int ToInteger(double number, string name, int maximum) =>
        number == Math.Floor(number) && number >= 0 && number <= maximum
            ? (int)number
            : throw new FormatException($"its \"{name}\" can't be {NumberText.Format(number)}");

    /// <summary>The entries in a list inside this entry; none if there is no such list.</summary>
    public List<PictureEntry> GetParts(string name)
    {
        var instanceValues = values;
        return TryGetPart(name, out var list) ? [.. list.EnumerateArray().Select(part => new PictureEntry(part, instanceValues))] : [];
    }

    /// <summary>Reads a part whose entries have names, such as "points": {"A": [0, 2]}.</summary>
    public Dictionary<string, T> GetPartsByName<T>(string name, Func<PictureEntry, string, T> read)
    {
        if (!TryGetPart(name, out var parts))
            return [];
        PictureEntry partsEntry = new(parts, values);
        return parts.EnumerateObject().ToDictionary(part => part.Name, part => read(partsEntry, part.Name));
    }

    List<string> TextsOf(JsonElement list) => [.. list.EnumerateArray().Select(TextOf)];

    /// <summary>The text of a value: one text for both languages, a number, or an object with a text for each: {"ar": …, "en": …}.</summary>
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
        value.ValueKind == JsonValueKind.Number ? value.GetDouble() : PictureText.Evaluate(value.GetString() ?? "", values);

    static FormatException CreateMissingPartException(string name) => new($"it has no \"{name}\"");
}
