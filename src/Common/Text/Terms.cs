using System.Text.Json;

namespace Vantoq.Common;

/// <summary>
/// Returns the texts of screens and questions by their keys, in the current language, and the drawings of questions by their numbers.
/// </summary>
public static class Terms
{
    static readonly HashSet<string> loggedKeys = [];
    static ContentTables? programTables,
        replacementTables;
    static ContentTables CurrentTables => replacementTables ?? (programTables ??= ContentTables.Open(ContentFiles.ForProgram));

    /// <summary>The text with this key. For an unknown key, the result is the key in brackets, and the log gets a warning.</summary>
    public static string Get(string key) => TryGet(key) ?? LogMissingText(key);

    /// <summary>The text with this key, or null. A text that lacks the current language is returned in the other language.</summary>
    public static string? TryGet(string key)
    {
        RequestedKeys?.Add(key);
        if (CurrentTables.FindOrLoad(CurrentTables.Texts, key) is not { } text)
            return null;
        return Language.IsArabic ? text.Arabic ?? text.English : text.English ?? text.Arabic;
    }

    /// <summary>Whether the key belongs to a text of the screens and not to one of a question.</summary>
    public static bool IsScreenText(string key) => CurrentTables.IsScreenText(key);

    /// <summary>The text with this key, in which the values replace the placeholders "@x0@", "@x1@" and so on.</summary>
    public static string Format(string key, params IReadOnlyList<string> values) =>
        Placeholders.Fill(Get(key), (kind, i) => kind == 'x' ? values.ElementAtOrDefault(i) : null);

    /// <summary>The numbers of the grades that have lessons: "1" to "9".</summary>
    public static readonly IReadOnlyList<string> GradeNumbers = [.. Enumerable.Range(1, 9).Select(NumberText.Format)];

    /// <summary>The name of a grade, from "1" to "10"; empty for any other number.</summary>
    public static string GradeName(string number) => TryGet("grade" + number) ?? "";

    /// <summary>The name of a lesson; empty if the lesson no longer exists.</summary>
    public static string LessonName(string id) => TryGet("lesson_" + id) ?? "";

    /// <summary>
    /// Puts the grade before the name of a lesson or skill, unless it is the current grade. Lessons of several grades can have the same name.
    /// </summary>
    public static string AddGradeName(string name, string grade, string currentGrade) =>
        grade == currentGrade || GradeName(grade) == "" ? name : $"{GradeName(grade)} - {name}";

    /// <summary>The Arabic and the English text with this key, for recognising a stored text in either language.</summary>
    public static IEnumerable<string> TranslationsOf(string key) =>
        CurrentTables.FindOrLoad(CurrentTables.Texts, key) is { } text ? new[] { text.Arabic, text.English }.OfType<string>() : [];

    /// <summary>
    /// The English translations of a text in the current language. There can be several, because several keys can have the same text.
    /// </summary>
    public static IEnumerable<string> EnglishTextsOf(string text) =>
        CurrentTables
            .FindKeys(text, Language.IsArabic)
            .Select(match => CurrentTables.FindOrLoad(CurrentTables.Texts, match.Key)?.English)
            .OfType<string>();

    /// <summary>Whether the text with this key exists in both languages.</summary>
    public static bool IsTranslated(string key) => MissingTranslationOf(key) == null;

    /// <summary>Names a missing text: "q7000", or "q7000 in Arabic" if only one language is missing. Null if the text exists in both.</summary>
    public static string? MissingTranslationOf(string key) =>
        CurrentTables.FindOrLoad(CurrentTables.Texts, key) switch
        {
            { Arabic: not null, English: not null } => null,
            { English: not null } => $"{key} in Arabic",
            { Arabic: not null } => $"{key} in English",
            _ => key,
        };

    /// <summary>The keys of choices that refer to the other choices, such as "Both are right". Questions show them last.</summary>
    static readonly string[] keysOfFinalChoices = ["twoISCorrect", "twoIsWrong", "nothing", "Other"];

    /// <summary>
    /// A number by which the choices of a question are sorted. Texts written for the question come first, then general ones, then those of other
    /// questions, each in the order of the files. Negative if no file contains the text.
    /// </summary>
    public static int ChoiceOrderOf(string text, string questionId)
    {
        // variants of a question, such as "7000_1" and "7000_2", share the texts whose keys begin with "q7000_"
        var questionPrefix = $"q{questionId.Split('_')[0]}_";
        int RankOf(string key) =>
            key.StartsWith(questionPrefix, StringComparison.Ordinal) ? 0
            : key is ['q', >= '0' and <= '9', ..] ? 2
            : 1;
        var matchingKeys = CurrentTables.FindKeys(text, Language.IsArabic);
        var finalIndex = Array.FindLastIndex(keysOfFinalChoices, key => matchingKeys.Any(text => text.Key == key));
        if (finalIndex >= 0)
            return int.MaxValue - keysOfFinalChoices.Length + finalIndex;
        return matchingKeys.Select(text => RankOf(text.Key) * 1_000_000 + text.Position).DefaultIfEmpty(-1).Min();
    }

    static string LogMissingText(string key)
    {
        if (loggedKeys.Add(key))
            Log.Warning($"There is no text for \"{key}\".");
        return $"[{key}]";
    }

    /// <summary>
    /// If this is set to a collection, all requested keys are added to it. This shows which texts a question needs.
    /// </summary>
    public static ISet<string>? RequestedKeys { get; set; }

    public static JsonElement? FindPicture(int number) => FindDrawing(tables => tables.Pictures, number);

    /// <summary>The picture that belongs to the text with this key, or null.</summary>
    public static JsonElement? PictureOfText(string key) => CurrentTables.FindOrLoad(CurrentTables.Texts, key)?.Picture;

    public static JsonElement? FindWidget(int number) => FindDrawing(tables => tables.Widgets, number);

    public static JsonElement? FindShading(int number) => FindDrawing(tables => tables.Shadings, number);

    static JsonElement? FindDrawing(Func<ContentTables, Dictionary<int, JsonElement>> drawingsIn, int number) =>
        drawingsIn(DownloadedDrawings).TryGetValue(number, out var drawing)
            ? drawing
            : CurrentTables.FindOrLoad(drawingsIn(CurrentTables), number);

    /// <summary>Drawings downloaded from the server. They replace the program's drawings with the same numbers.</summary>
    public static ContentTables DownloadedDrawings { private get; set; } = new();

    /// <summary>Reads the texts, pictures and widgets of a question bank.</summary>
    public static void LoadBank(string name) => CurrentTables.LoadBank(name);

    /// <summary>Replaces the program's texts and drawings by others; null restores the program's own.</summary>
    public static void UseTables(ContentTables? tables) => replacementTables = tables;
}
