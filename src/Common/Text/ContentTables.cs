using System.Text;
using System.Text.Json;

namespace Vantoq.Common;

/// <summary>A text in both languages. A question's text can bring a picture along.</summary>
public readonly record struct Term(string? Arabic, string? English, JsonElement? Picture = null);

/// <summary>
/// What the files of the content folder say. "texts" holds words and screen texts by key; each file of "banks" and of "topics"
/// holds the texts, pictures and widgets of some questions. Nothing may be defined twice.
/// </summary>
public sealed class ContentTables
{
    readonly Dictionary<(string Kind, string Key), string> files = [];

    public Dictionary<string, Term> Texts { get; } = [];
    public Dictionary<int, JsonElement> Pictures { get; } = [];
    public Dictionary<int, JsonElement> Widgets { get; } = [];

    /// <summary>Pictures that the pupil shades.</summary>
    public Dictionary<int, JsonElement> Shadings { get; } = [];

    ContentFiles? content;

    /// <summary>The keys of the texts that came with questions.</summary>
    readonly HashSet<string> ofQuestions = [];

    /// <summary>Folders of questions that haven't been read yet.</summary>
    readonly List<string> closed = [];

    /// <summary>Reads the words and screen texts; questions wait until they are needed.</summary>
    public static ContentTables Open(string folder) => Open(ContentFiles.In(folder));

    public static ContentTables Open(ContentFiles content)
    {
        var tables = new ContentTables { content = content };
        foreach (var (name, read) in content.Of("texts"))
            tables.Read(name, read(), isBank: false);
        tables.closed.AddRange(content.Questions);
        return tables;
    }

    /// <summary>Reads everything at once.</summary>
    public static ContentTables Read(string folder)
    {
        var tables = Open(folder);
        while (tables.closed is [var first, ..])
            tables.Take(first);
        return tables;
    }

    /// <summary>Adds downloaded drawings, which replace those with the same numbers.</summary>
    public void Renew(string text)
    {
        var newer = new ContentTables();
        newer.Read(LessonArchive.Drawings, Encoding.UTF8.GetBytes(text), isBank: true);
        foreach (var (own, others) in new[] { (Pictures, newer.Pictures), (Widgets, newer.Widgets), (Shadings, newer.Shadings) })
        foreach (var (number, entry) in others)
            own[number] = entry;
    }

    /// <summary>Reads a bank's folder before its first question is built.</summary>
    public void TakeBank(string name)
    {
        if (closed.Find(folder => Path.GetFileName(folder) == name) is { } folder)
            Take(folder);
    }

    void Take(string folder)
    {
        closed.Remove(folder);
        foreach (var (name, read) in content!.Of(folder))
            Read(name, read(), isBank: true);
    }

    public bool IsOfScreens(string key) => Texts.ContainsKey(key) && !ofQuestions.Contains(key);

    /// <summary>Reads further folders of questions until the entry is found.</summary>
    public TEntry? Find<TKey, TEntry>(Dictionary<TKey, TEntry> entries, TKey key)
        where TKey : notnull
        where TEntry : struct
    {
        TEntry entry;
        while (!entries.TryGetValue(key, out entry))
            if (closed is [var next, ..])
                Take(next);
            else
                return null;
        return entry;
    }

    readonly WordIndex arabicWords = new(term => term.Arabic),
        englishWords = new(term => term.English);

    /// <summary>The keys of all texts that say just this, with their places in the files.</summary>
    public IReadOnlyList<(string Key, int Place)> KeysOf(string text, bool arabic) =>
        (arabic ? arabicWords : englishWords).KeysOf(text, Texts);

    void Read(string file, byte[] content, bool isBank)
    {
        var name = Path.GetFileName(file);
        try
        {
            var reader = new Utf8JsonReader(
                content,
                new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip }
            );
            reader.Read();
            if (isBank)
                ReadBank(ref reader, name);
            else
                ReadTexts(ref reader, name, isBank);
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException or FormatException)
        {
            throw new InvalidDataException($"{name}: {e.Message}", e);
        }
    }

    void ReadBank(ref Utf8JsonReader reader, string file)
    {
        Enter(reader);
        while (NextKey(ref reader) is { } part)
            switch (part)
            {
                case "texts":
                    ReadTexts(ref reader, file, isBank: true);
                    break;
                case "pictures":
                    ReadEntries(ref reader, Pictures, "picture", file);
                    break;
                case "widgets":
                    ReadEntries(ref reader, Widgets, "widget", file);
                    break;
                case "shadings":
                    ReadEntries(ref reader, Shadings, "shading", file);
                    break;
                default:
                    throw new FormatException($"\"{part}\" is none of texts, pictures, widgets and shadings.");
            }
    }

    void ReadTexts(ref Utf8JsonReader reader, string file, bool isBank)
    {
        Enter(reader);
        while (NextKey(ref reader) is { } key)
        {
            Claim("text", key, file);
            Enter(reader);
            string? arabic = null,
                english = null;
            JsonElement? picture = null;
            while (NextKey(ref reader) is { } part)
                if (part == "ar")
                    arabic = reader.GetString();
                else if (part == "en")
                    english = reader.GetString();
                else if (part == "picture")
                    picture = JsonElement.ParseValue(ref reader);
                else
                    throw new FormatException($"\"{key}\" has a text in \"{part}\"; known are ar and en.");
            Texts.Add(key, new(arabic, english, picture));
            if (isBank)
                ofQuestions.Add(key);
        }
    }

    void ReadEntries(ref Utf8JsonReader reader, Dictionary<int, JsonElement> entries, string kind, string file)
    {
        Enter(reader);
        while (NextKey(ref reader) is { } number)
        {
            Claim(kind, number, file);
            entries.Add(int.Parse(number, NumberText.Culture), JsonElement.ParseValue(ref reader));
        }
    }

    static void Enter(Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new FormatException($"An object should stand at byte {reader.TokenStartIndex}.");
    }

    /// <summary>Goes to the next value of the object and tells its key; at the object's end there is none.</summary>
    static string? NextKey(ref Utf8JsonReader reader)
    {
        reader.Read();
        if (reader.TokenType == JsonTokenType.EndObject)
            return null;
        var key = reader.GetString();
        reader.Read();
        return key;
    }

    void Claim(string kind, string key, string file)
    {
        if (!files.TryAdd((kind, key), file))
            throw new InvalidDataException($"The {kind} \"{key}\" is defined twice: in {files[(kind, key)]} and in {file}.");
    }
}
