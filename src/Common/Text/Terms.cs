using System.Text.Json;

namespace Vantoq.Common;

/// <summary>Every text that people read, by its key and in their language. Pictures and widgets of the questions lie in the same files.</summary>
public static class Terms
{
    static readonly HashSet<string> missed = [];
    static ContentTables? own,
        other;
    static ContentTables Tables => other ?? (own ??= ContentTables.Open(ContentFiles.OfProgram));

    /// <summary>The text as it was written. A missing one shows its key in brackets, and is noted in the log once.</summary>
    public static string Get(string key) => TryGet(key) ?? Missing(key);

    public static string? TryGet(string key)
    {
        Asked?.Add(key);
        if (Tables.Find(Tables.Texts, key) is not { } term)
            return null;
        return Language.IsArabic ? term.Arabic ?? term.English : term.English ?? term.Arabic;
    }

    /// <summary>Whether the key belongs to a text of the screens. Questions have keys such as "Subtraction", which can be an exam's name, too.</summary>
    public static bool IsOfScreens(string key) => Tables.IsOfScreens(key);

    /// <summary>With values for "@x0@", "@x1@" …</summary>
    public static string Filled(string key, params IReadOnlyList<string> values) =>
        Placeholders.Fill(Get(key), (kind, i) => kind == 'x' ? values.ElementAtOrDefault(i) : null);

    /// <summary>The grades that have lessons, by their numbers.</summary>
    public static readonly IReadOnlyList<string> Grades = [.. Enumerable.Range(1, 9).Select(NumberText.Of)];

    /// <summary>Grades have names from the first to the tenth.</summary>
    public static string Grade(string number) => TryGet("grade" + number) ?? "";

    /// <summary>Empty for a lesson that is no longer taught.</summary>
    public static string Lesson(string id) => TryGet("lesson_" + id) ?? "";

    /// <summary>Many lessons and skills have the same name in several grades, so those of another grade than the one at hand are shown with their grade.</summary>
    public static string OfGrade(string name, string grade, string atHand) =>
        grade == atHand || Grade(grade) == "" ? name : $"{Grade(grade)} - {name}";

    /// <summary>The text in both languages, to find what was stored in one and is read in the other.</summary>
    public static IEnumerable<string> InAll(string key) =>
        Tables.Find(Tables.Texts, key) is { } term ? new[] { term.Arabic, term.English }.OfType<string>() : [];

    /// <summary>What a text on the screen says in English. Several keys can have the same text.</summary>
    public static IEnumerable<string> InEnglish(string text) =>
        Tables.KeysOf(text, Language.IsArabic).Select(found => Tables.Find(Tables.Texts, found.Key)?.English).OfType<string>();

    /// <summary>There is a text in both languages.</summary>
    public static bool IsWritten(string key) => Lacking(key) == null;

    /// <summary>The key of a text that is still to be written, with the language if the other one is there: "q7000 in Arabic".</summary>
    public static string? Lacking(string key) =>
        Tables.Find(Tables.Texts, key) switch
        {
            { Arabic: not null, English: not null } => null,
            { English: not null } => $"{key} in Arabic",
            { Arabic: not null } => $"{key} in English",
            _ => key,
        };

    /// <summary>The terms of choices that refer to the others, such as "Both are right". They come last.</summary>
    static readonly string[] aboutOthers = ["twoISCorrect", "twoIsWrong", "nothing", "Other"];

    /// <summary>
    /// Where a word stands among a question's choices: they follow the order of the files, with words that were written for the question first, then
    /// general ones, then those of other questions. Below 0 if nobody wrote the word.
    /// </summary>
    public static int PlaceOf(string word, string question)
    {
        var own = $"q{question.Split('_')[0]}_"; // all variants share them
        int Rank(string key) =>
            key.StartsWith(own, StringComparison.Ordinal) ? 0
            : key is ['q', >= '0' and <= '9', ..] ? 2
            : 1;
        var found = Tables.KeysOf(word, Language.IsArabic);
        var last = Array.FindLastIndex(aboutOthers, key => found.Any(text => text.Key == key));
        if (last >= 0)
            return int.MaxValue - aboutOthers.Length + last;
        return found.Select(text => Rank(text.Key) * 1_000_000 + text.Place).DefaultIfEmpty(-1).Min();
    }

    static string Missing(string key)
    {
        if (missed.Add(key))
            Log.Warning($"There is no text for \"{key}\".");
        return $"[{key}]";
    }

    /// <summary>Set to a collection, it gathers the keys asked for: a work list for writers.</summary>
    public static ISet<string>? Asked { get; set; }

    public static JsonElement? Picture(int number) => Newest(tables => tables.Pictures, number);

    /// <summary>The picture that a text brings along.</summary>
    public static JsonElement? PictureOf(string text) => Tables.Find(Tables.Texts, text)?.Picture;

    public static JsonElement? Widget(int number) => Newest(tables => tables.Widgets, number);

    public static JsonElement? Shading(int number) => Newest(tables => tables.Shadings, number);

    static JsonElement? Newest(Func<ContentTables, Dictionary<int, JsonElement>> drawings, int number) =>
        drawings(Renewed).TryGetValue(number, out var entry) ? entry : Tables.Find(drawings(Tables), number);

    /// <summary>Downloaded drawings, which take the place of the program's own.</summary>
    public static ContentTables Renewed { private get; set; } = new();

    /// <summary>Reads a bank's texts, pictures and widgets before they are needed.</summary>
    public static void TakeBank(string name) => Tables.TakeBank(name);

    /// <summary>Takes other tables; null goes back to the program's own.</summary>
    public static void Use(ContentTables? tables) => other = tables;
}
