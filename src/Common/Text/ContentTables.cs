using System.Text;
using System.Text.Json;

namespace Vantoq.Common;

/// <summary>A text in both languages. The text of a question can have a picture.</summary>
public readonly record struct BilingualText(string? Arabic, string? English, JsonElement? Picture = null);

/// <summary>
/// The texts and drawings from the JSON files of the content folder. The folder "texts" contains the texts of screens; the folders "banks" and
/// "topics" contain the texts, pictures and widgets of questions. Defining a key twice is an error.
/// </summary>
public sealed class ContentTables
{
    readonly Dictionary<(string Kind, string Key), string> definingFiles = [];

    public Dictionary<string, BilingualText> Texts { get; } = [];
    public Dictionary<int, JsonElement> Pictures { get; } = [];
    public Dictionary<int, JsonElement> Widgets { get; } = [];

    /// <summary>Pictures in which pupils shade parts to answer a question.</summary>
    public Dictionary<int, JsonElement> Shadings { get; } = [];

    ContentFiles? contentFiles;

    /// <summary>The keys of texts from the folders of questions.</summary>
    readonly HashSet<string> questionTextKeys = [];

    /// <summary>The folders of questions that haven't been read yet. They are read when an entry is missing.</summary>
    readonly List<string> unreadFolders = [];

    /// <summary>Reads the texts of screens. The folders of questions are read later, when they are needed.</summary>
    public static ContentTables Open(string folder) => Open(ContentFiles.FromFolder(folder));

    public static ContentTables Open(ContentFiles content)
    {
        var tables = new ContentTables { contentFiles = content };
        foreach (var (name, readContent) in content.FilesIn("texts"))
            tables.ReadFile(name, readContent(), isBank: false);
        tables.unreadFolders.AddRange(content.QuestionFolders);
        return tables;
    }

    /// <summary>Reads all files, including those of questions.</summary>
    public static ContentTables ReadAll(string folder)
    {
        var tables = Open(folder);
        while (tables.unreadFolders is [var nextFolder, ..])
            tables.ReadFolder(nextFolder);
        return tables;
    }

    /// <summary>Adds drawings from a downloaded JSON text. They replace drawings with the same numbers.</summary>
    public void ReplaceDrawings(string json)
    {
        var downloaded = new ContentTables();
        downloaded.ReadFile(LessonArchive.DrawingsFile, Encoding.UTF8.GetBytes(json), isBank: true);
        foreach (
            var (drawings, newDrawings) in new[]
            {
                (Pictures, downloaded.Pictures),
                (Widgets, downloaded.Widgets),
                (Shadings, downloaded.Shadings),
            }
        )
        foreach (var (number, entry) in newDrawings)
            drawings[number] = entry;
    }

    /// <summary>Reads the folder of a question bank, unless it has been read already.</summary>
    public void LoadBank(string name)
    {
        if (unreadFolders.Find(folder => Path.GetFileName(folder) == name) is { } folder)
            ReadFolder(folder);
    }

    void ReadFolder(string folder)
    {
        unreadFolders.Remove(folder);
        foreach (var (name, readContent) in contentFiles!.FilesIn(folder))
            ReadFile(name, readContent(), isBank: true);
    }

    public bool IsScreenText(string key) => Texts.ContainsKey(key) && !questionTextKeys.Contains(key);

    /// <summary>Finds an entry. If it is missing, folders of questions are read until one contains it.</summary>
    public TEntry? FindOrLoad<TKey, TEntry>(Dictionary<TKey, TEntry> entries, TKey key)
        where TKey : notnull
        where TEntry : struct
    {
        TEntry entry;
        while (!entries.TryGetValue(key, out entry))
            if (unreadFolders is [var nextFolder, ..])
                ReadFolder(nextFolder);
            else
                return null;
        return entry;
    }

    readonly TextIndex arabicIndex = new(text => text.Arabic),
        englishIndex = new(text => text.English);

    /// <summary>The keys of all texts with the given wording, with their positions in the order in which the texts were read.</summary>
    public IReadOnlyList<(string Key, int Position)> FindKeys(string text, bool isArabic) =>
        (isArabic ? arabicIndex : englishIndex).FindKeys(text, Texts);

    void ReadFile(string file, byte[] content, bool isBank)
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
            throw new InvalidDataException($"{name}: {JsonMistake.MessageOf(e)}", e);
        }
    }

    void ReadBank(ref Utf8JsonReader reader, string file)
    {
        RequireObjectStart(reader);
        while (ReadNextKey(ref reader) is { } sectionName)
            switch (sectionName)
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
                    throw new FormatException($"\"{sectionName}\" is none of texts, pictures, widgets and shadings.");
            }
    }

    void ReadTexts(ref Utf8JsonReader reader, string file, bool isBank)
    {
        RequireObjectStart(reader);
        while (ReadNextKey(ref reader) is { } key)
        {
            RegisterDefinition("text", key, file);
            RequireObjectStart(reader);
            string? arabic = null,
                english = null;
            JsonElement? picture = null;
            while (ReadNextKey(ref reader) is { } property)
                if (property == "ar")
                    arabic = reader.GetString();
                else if (property == "en")
                    english = reader.GetString();
                else if (property == "picture")
                    picture = JsonElement.ParseValue(ref reader);
                else
                    throw new FormatException($"\"{key}\" has a text in \"{property}\"; known are ar and en.");
            Texts.Add(key, new(arabic, english, picture));
            if (isBank)
                questionTextKeys.Add(key);
        }
    }

    void ReadEntries(ref Utf8JsonReader reader, Dictionary<int, JsonElement> entries, string kind, string file)
    {
        RequireObjectStart(reader);
        while (ReadNextKey(ref reader) is { } number)
        {
            RegisterDefinition(kind, number, file);
            entries.Add(int.Parse(number, NumberText.Culture), JsonElement.ParseValue(ref reader));
        }
    }

    static void RequireObjectStart(Utf8JsonReader reader)
    {
        if (reader.TokenType != JsonTokenType.StartObject)
            throw new FormatException($"An object should stand at byte {reader.TokenStartIndex}.");
    }

    /// <summary>Reads the next key of a JSON object and moves to its value. Returns null at the end of the object.</summary>
    static string? ReadNextKey(ref Utf8JsonReader reader)
    {
        reader.Read();
        if (reader.TokenType == JsonTokenType.EndObject)
            return null;
        var key = reader.GetString();
        reader.Read();
        return key;
    }

    /// <summary>Remembers which file defines a key. Throws an exception if the key is already defined, in another file or in the same one.</summary>
    void RegisterDefinition(string kind, string key, string file)
    {
        if (!definingFiles.TryAdd((kind, key), file))
            throw new InvalidDataException($"The {kind} \"{key}\" is defined twice: in {definingFiles[(kind, key)]} and in {file}.");
    }
}
