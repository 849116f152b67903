using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>
/// Compares the questions of the program with their state of an earlier time, and with those that the server knows. What it finds lies in files.
/// </summary>
public sealed partial class QuestionComparison
{
    const string Saved = "OldQusStrings.txt",
        SavedView = "OldQusStringsView.txt",
        SavedCritical = "OldQusStringsCritical.txt";

    /// <summary>How many questions are built before the screen is drawn again.</summary>
    const int Portion = 200;

    readonly List<QuestionDefinition> now = [];
    readonly List<string> unanswerable = [],
        unknown = [];

    /// <summary>Each file that was written, with the number of its entries.</summary>
    public List<(string File, int Count)> Written { get; } = [];
    public static bool HasSaved => new[] { Saved, SavedView, SavedCritical }.All(name => File.Exists(Path.Combine(ToolFolder.Place, name)));

    /// <summary>
    /// Reads the program's definitions of all questions that the server knows. Rows name a question and whether it is published;
    /// the first row of one counts.
    /// </summary>
    public IEnumerable<Wait> Read(IEnumerable<List<string>> rows)
    {
        new TheMain().TakeOver(); // building questions needs one, even without a screen
        TheMain.theMainObj.initQuestions(true, []);
        foreach (var portion in rows.DistinctBy(row => row[0]).Chunk(Portion))
        {
            var english = In(arabic: false, () => portion.Select(Definitions).ToList());
            foreach (var (i, arabic) in In(arabic: true, () => portion.Select(Definitions).ToList()).Index())
                Take(portion[i][0], arabic, english[i]);
            yield return Wait.Frame;
        }
    }

    void Take(string number, List<QuestionDefinition>? arabic, List<QuestionDefinition>? english)
    {
        if (arabic is { Count: > 0 })
            now.AddRange(arabic.Zip(english!, QuestionDefinition.InBoth));
        else
            (arabic == null && MethodsOf(number) != "" ? unknown : unanswerable).Add(number);
    }

    static string MethodsOf(string number) => TheMain.theMainObj.questionsAnswersTypes.GetValueOrDefault(ReplyRow.Whole(number), "");

    /// <summary>One for each variant. Empty if the question can't be answered, null if it doesn't exist.</summary>
    static List<QuestionDefinition>? Definitions(List<string> row)
    {
        var (number, state, methods) = (row[0], row[1], MethodsOf(row[0]));
        if (QuestionStock.Builder(ReplyRow.Whole(number))?.Invoke() is not { } question)
            return null;
        if (question.getMultiQuestionList() is { } variants)
            return [.. variants.Select((variant, i) => QuestionDefinition.Of($"{number}_{i + 1}", variant, state, methods))];
        return methods == "" ? [] : [QuestionDefinition.Of(number, question, state, methods)];
    }

    /// <summary>Texts are compared in both languages, whatever the screen is in.</summary>
    static T In<T>(bool arabic, Func<T> work)
    {
        var before = Language.IsArabic;
        Language.Choose(arabic);
        try
        {
            return work();
        }
        finally
        {
            Language.Choose(before);
        }
    }

    void WriteLeftOut()
    {
        if (unanswerable.Count > 0)
            Write("Questions Have No Answer Way.txt", string.Join('\n', unanswerable), unanswerable.Count);
        if (unknown.Count > 0)
            Write("Questions On Database But Not In Code.txt", string.Join('\n', unknown), unknown.Count);
    }

    // ---- to compare with later

    public void Save()
    {
        WriteLeftOut();
        Save(Saved, definition => definition.Full);
        Save(SavedView, definition => definition.View);
        Save(SavedCritical, definition => definition.Critical);
    }

    void Save(string name, Func<QuestionDefinition, string> text) =>
        Write(name, string.Join('\n', now.Select(one => $"{one.Key}&{text(one)}")) + "\n", now.Count);

    // ---- what has changed since

    public void Compare()
    {
        WriteLeftOut();
        var (full, view, critical) = (ReadSaved(Saved), ReadSaved(SavedView), ReadSaved(SavedCritical));
        if (full.Values.Any(old => !old.Contains('#')))
            throw new FormatException(Terms.Filled("SavedIsDamaged", Saved));
        WriteList(
            "ModifiedQuestions.txt",
            now.Where(one => full.TryGetValue(one.Key, out var old) && WithoutState(old) != WithoutState(one.Full))
        );
        WriteList("NewQuestions.txt", now.Where(one => !full.ContainsKey(one.Key)));
        WriteList(
            "QuestionsPublished.txt",
            now.Where(one => full.TryGetValue(one.Key, out var old) && (StateOf(old), StateOf(one.Full)) == ("0", "1"))
        );
        WriteList("ModifiedQuestionsCritical.txt", now.Where(one => critical.TryGetValue(one.Key, out var old) && old != one.Critical));
        WriteList("ModifiedQuestionsView.txt", now.Where(one => view.TryGetValue(one.Key, out var old) && old != one.View));
    }

    /// <summary>The state stands before the ways to answer.</summary>
    static string StateOf(string full) => full.Split('#')[^2];

    static string WithoutState(string full) => string.Join('#', full.Split('#') is var parts ? [.. parts[..^2], parts[^1]] : []);

    /// <summary>A line without a question's number belongs to the one before it.</summary>
    static Dictionary<string, string> ReadSaved(string name)
    {
        var (saved, key) = (new Dictionary<string, string>(), "");
        foreach (var line in File.ReadLines(ToolFolder.File(name)))
            if (Beginning().Match(line) is { Success: true } start)
                saved[key = start.Groups[1].Value] = line[start.Length..];
            else if (key != "")
                saved[key] += line;
        return saved;
    }

    [GeneratedRegex(@"^(\d+(?:_\d+)?)&")]
    private static partial Regex Beginning();

    // ---- what the server lacks

    public void FindUnknown(IEnumerable<List<string>> rows)
    {
        var known = rows.Select(row => row[0]).ToHashSet();
        string[] unknown =
        [
            .. QuestionStock
                .Banks.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates))
                .SelectMany(table => table.Keys)
                .Distinct()
                .Order()
                .Select(number => NumberText.Of(number))
                .Where(number => !known.Contains(number)),
        ];
        Write("Questions Not On Database.txt", string.Join(",\n", unknown), unknown.Length);
    }

    // ---- files

    void WriteList(string name, IEnumerable<QuestionDefinition> found)
    {
        string[] keys = [.. found.Select(one => one.Key)];
        Write(name, $"Count = {keys.Length}\n{string.Join(",\n", keys)}\n", keys.Length);
    }

    void Write(string name, string text, int count)
    {
        File.WriteAllText(ToolFolder.File(name), text);
        Written.Add((name, count));
    }
}
