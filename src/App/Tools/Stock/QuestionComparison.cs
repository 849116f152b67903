using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Compares the program's questions with a saved earlier state, and with the questions that the server knows. The results are written to files.
/// </summary>
public sealed partial class QuestionComparison
{
    // the files with the earlier state of all questions: their full definitions, what pupils see, and what is asked
    const string SavedFullFile = "OldQusStrings.txt",
        SavedVisibleFile = "OldQusStringsView.txt",
        SavedTaskFile = "OldQusStringsCritical.txt";

    /// <summary>How many questions are created before the screen is drawn again.</summary>
    const int BatchSize = 200;

    readonly List<QuestionDefinition> definitions = [];
    readonly List<string> questionsWithoutAnswerMethod = [],
        questionsMissingInProgram = [];

    /// <summary>The files that were written, each with the number of its entries.</summary>
    public List<(string File, int Count)> WrittenFiles { get; } = [];
    public static bool HasSavedFiles =>
        new[] { SavedFullFile, SavedVisibleFile, SavedTaskFile }.All(name => File.Exists(Path.Combine(ToolFolder.FolderPath, name)));

    /// <summary>
    /// Reads the program's definitions of all questions that the server knows (<see cref="KnownQuestionRow"/>). Of several rows for a question the
    /// first one counts.
    /// </summary>
    public IEnumerable<Wait> ReadDefinitions(IEnumerable<List<string>> rows)
    {
        // the answer methods of all questions are read from the current TheMain, the object that runs an exercise
        new TheMain().BecomeCurrent();
        TheMain.theMainObj.initQuestions(true, []);
        foreach (var batch in rows.Select(row => new KnownQuestionRow(row)).DistinctBy(row => row.Number).Chunk(BatchSize))
        {
            var english = RunInLanguage(isArabic: false, () => batch.Select(DefinitionsOf).ToList());
            foreach (var (i, arabic) in RunInLanguage(isArabic: true, () => batch.Select(DefinitionsOf).ToList()).Index())
                AddDefinitions(batch[i].Number, arabic, english[i]);
            yield return Wait.Frame;
        }
    }

    void AddDefinitions(string number, List<QuestionDefinition>? arabic, List<QuestionDefinition>? english)
    {
        if (arabic is { Count: > 0 })
            definitions.AddRange(arabic.Zip(english!, QuestionDefinition.CombineLanguages));
        else
            (arabic == null ? questionsMissingInProgram : questionsWithoutAnswerMethod).Add(number);
    }

    static string AnswerMethodsOf(string number) =>
        TheMain.theMainObj.questionsAnswersTypes.GetValueOrDefault(ReplyRow.ParseInteger(number), "");

    /// <summary>
    /// The definitions of a question, one for each variant. The list is empty if a question
    /// without variants has no way to answer, and null if there is no such question.
    /// </summary>
    static List<QuestionDefinition>? DefinitionsOf(KnownQuestionRow row)
    {
        var (number, publishState, answerMethods) = (row.Number, row.PublishState, AnswerMethodsOf(row.Number));
        if (QuestionStock.FindBuilder(ReplyRow.ParseInteger(number))?.Invoke() is not { } question)
            return null;
        if (question.getMultiQuestionList() is { } variants)
            return
            [
                .. variants.Select((variant, i) => QuestionDefinition.Create($"{number}_{i + 1}", variant, publishState, answerMethods)),
            ];
        return answerMethods == "" ? [] : [QuestionDefinition.Create(number, question, publishState, answerMethods)];
    }

    /// <summary>Runs an action with another language, because texts are compared in both. Afterwards the user's language is set again.</summary>
    static T RunInLanguage<T>(bool isArabic, Func<T> action)
    {
        var wasArabic = Language.IsArabic;
        Language.SetLanguage(isArabic);
        try
        {
            return action();
        }
        finally
        {
            Language.SetLanguage(wasArabic);
        }
    }

    void WriteSkippedQuestions()
    {
        if (questionsWithoutAnswerMethod.Count > 0)
            WriteFile(
                "Questions Have No Answer Way.txt",
                string.Join('\n', questionsWithoutAnswerMethod),
                questionsWithoutAnswerMethod.Count
            );
        if (questionsMissingInProgram.Count > 0)
            WriteFile(
                "Questions On Database But Not In Code.txt",
                string.Join('\n', questionsMissingInProgram),
                questionsMissingInProgram.Count
            );
    }

    // ---- saving the current state, to compare with it later

    public void Save()
    {
        WriteSkippedQuestions();
        Save(SavedFullFile, definition => definition.FullText);
        Save(SavedVisibleFile, definition => definition.VisibleText);
        Save(SavedTaskFile, definition => definition.TaskText);
    }

    void Save(string fileName, Func<QuestionDefinition, string> textOf) =>
        WriteFile(
            fileName,
            string.Join('\n', definitions.Select(definition => $"{definition.Key}&{textOf(definition)}")) + "\n",
            definitions.Count
        );

    // ---- comparing with the saved state

    public void Compare()
    {
        WriteSkippedQuestions();
        var (savedFull, savedVisible, savedTask) = (ReadSaved(SavedFullFile), ReadSaved(SavedVisibleFile), ReadSaved(SavedTaskFile));
        if (savedFull.Values.Any(saved => !saved.Contains('#')))
            throw new FormatException(Terms.Format("SavedIsDamaged", SavedFullFile));
        WriteList(
            "ModifiedQuestions.txt",
            definitions.Where(definition =>
                savedFull.TryGetValue(definition.Key, out var saved) && RemovePublishState(saved) != RemovePublishState(definition.FullText)
            )
        );
        WriteList("NewQuestions.txt", definitions.Where(definition => !savedFull.ContainsKey(definition.Key)));
        WriteList(
            "QuestionsPublished.txt",
            definitions.Where(definition =>
                savedFull.TryGetValue(definition.Key, out var saved)
                && (PublishStateOf(saved), PublishStateOf(definition.FullText)) == ("0", "1")
            )
        );
        WriteList(
            "ModifiedQuestionsCritical.txt",
            definitions.Where(definition => savedTask.TryGetValue(definition.Key, out var saved) && saved != definition.TaskText)
        );
        WriteList(
            "ModifiedQuestionsView.txt",
            definitions.Where(definition => savedVisible.TryGetValue(definition.Key, out var saved) && saved != definition.VisibleText)
        );
    }

    /// <summary>The publishing state in a definition's full text, whose last parts are: …#state#answer methods.</summary>
    static string PublishStateOf(string fullText) => fullText.Split('#')[^2];

    static string RemovePublishState(string fullText) =>
        string.Join('#', fullText.Split('#') is var parts ? [.. parts[..^2], parts[^1]] : []);

    /// <summary>Reads a saved file. Each entry begins with its question's number and "&amp;"; other lines continue the entry before.</summary>
    static Dictionary<string, string> ReadSaved(string fileName)
    {
        var (entries, key) = (new Dictionary<string, string>(), "");
        foreach (var line in File.ReadLines(ToolFolder.PathOf(fileName)))
            if (EntryStartPattern().Match(line) is { Success: true } entryStart)
                entries[key = entryStart.Groups[1].Value] = line[entryStart.Length..];
            else if (key != "")
                entries[key] += line;
        return entries;
    }

    /// <summary>Matches the beginning of an entry: a question's number, perhaps with a variant, and "&amp;", such as "1586_2&amp;".</summary>
    [GeneratedRegex(@"^(\d+(?:_\d+)?)&")]
    private static partial Regex EntryStartPattern();

    // ---- questions that the server doesn't know

    public void FindMissingOnServer(IEnumerable<List<string>> rows)
    {
        var serverNumbers = rows.Select(row => new KnownQuestionRow(row).Number).ToHashSet();
        string[] missingNumbers =
        [
            .. QuestionStock
                .Banks.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates))
                .SelectMany(table => table.Keys)
                .Distinct()
                .Order()
                .Select(number => NumberText.Format(number))
                .Where(number => !serverNumbers.Contains(number)),
        ];
        WriteFile("Questions Not On Database.txt", string.Join(",\n", missingNumbers), missingNumbers.Length);
    }

    // ---- files

    void WriteList(string fileName, IEnumerable<QuestionDefinition> definitions)
    {
        string[] keys = [.. definitions.Select(definition => definition.Key)];
        WriteFile(fileName, $"Count = {keys.Length}\n{string.Join(",\n", keys)}\n", keys.Length);
    }

    void WriteFile(string fileName, string text, int count)
    {
        File.WriteAllText(ToolFolder.PathOf(fileName), text);
        WrittenFiles.Add((fileName, count));
    }
}
