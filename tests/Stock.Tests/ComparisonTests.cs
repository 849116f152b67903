/*
 * Runs the comparison tool twice on nearly the same questions and checks the text files that it
 * writes. The first run saves the state of all real questions and a few made-up ones; then rows
 * and banks are changed, and the second run compares them with what was saved. Both runs share the
 * temporary folder in the "ToolsFolder" setting, so Save must come before Compare. The constructor
 * sets up this folder and the static QuestionStock, and Dispose undoes both.
 */
using System.Diagnostics;

namespace Vantoq.Tests;

/// <summary>Tests of the tool that compares all questions with an earlier version, and lists those that are new or have changed.</summary>
public sealed class ComparisonTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("tools-").FullName;

    public ComparisonTests()
    {
        Settings.Set("ToolsFolder", folder);
        QuestionStock.Banks = Banks.All;
    }

    public void Dispose()
    {
        Settings.Set("ToolsFolder", "");
        QuestionStock.Banks = [];
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A bank with the test's own questions, some of which change between the two versions that the tool compares.</summary>
    sealed class ChangedBank(QuestionTable table) : IQuestionBank
    {
        public IReadOnlyList<QuestionTable> ClassQuestions => [table];
        /// <summary>
        /// The keys come from the table itself, so each question in it has an answer type, here the
        /// same for all.
        /// </summary>
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = table.Keys.ToDictionary(number => number, _ => "1");
    }

    /// <summary>Creates a question that adds two numbers.</summary>
    static SimpleQuestion CreateSum(int upperLimit, string text = "q58") =>
        new(
            new(
                text,
                2,
                1,
                [new(1, 10), new(1, upperLimit)],
                "@x0@+@x1@",
                "@x0@-@x1@",
                "@x0@+@x1@+1",
                "@x0@+@x1@+2",
                "@x0@+@x1@+3",
                "",
                0,
                0,
                null
            )
        );

    static QuestionComparison ReadQuestions(IEnumerable<List<string>> rows)
    {
        var comparison = new QuestionComparison();
        // The results are ignored: the loop only runs the sequence to its end, because an iterator
        // does its work while it is enumerated.
        foreach (var _ in comparison.ReadDefinitions(rows)) { }
        return comparison;
    }

    string ReadReport(string file) => File.ReadAllText(Path.Combine(folder, file + ".txt"));

    [Fact]
    public void Only_changed_new_and_published_questions_are_reported()
    {
        // These numbers must not occur in a real bank. They rise in the order in which the reports
        // below list them.
        const int first = 900_001,
            second = 900_002,
            third = 900_003,
            inEnglish = 900_004,
            unknown = 900_005;
        var numbers = Banks
            .All.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates))
            .SelectMany(table => table.Keys)
            .Distinct()
            .Order()
            .ToList();
        // A row holds a question's number and whether it is published, "1" or "0". Only 58 starts
        // unpublished. The second question has no row yet, and the unknown one has a row but is in
        // no bank.
        List<List<string>> rows =
        [
            .. numbers.Concat([first, third, inEnglish, unknown]).Select(number => (List<string>)[$"{number}", number == 58 ? "0" : "1"]),
        ];
        QuestionStock.Banks =
        [
            new ChangedBank(
                new()
                {
                    [first] = () => CreateSum(10),
                    [third] = () => CreateSum(10),
                    [inEnglish] = () => CreateSum(10),
                }
            ),
            .. Banks.All,
        ];
        ReadQuestions(rows).Save();

        rows.Find(row => row[0] == "58")![1] = "1";
        rows.Find(row => row[0] == "59")![1] = "0"; // this question is no longer published, which isn't reported
        rows.Add([$"{second}", "0"]);
        // The first question now draws from a wider range, the second is new, the third has
        // another text, and the fourth differs only in English. The last one is noticed only if
        // the tool compares both languages.
        QuestionStock.Banks =
        [
            new ChangedBank(
                new()
                {
                    [first] = () => CreateSum(11),
                    [second] = () => CreateSum(10),
                    [third] = () => CreateSum(10, "another text"),
                    [inEnglish] = () => CreateSum(10, Language.IsArabic ? "q58" : "another text"),
                }
            ),
            .. Banks.All,
        ];
        var start = Stopwatch.GetTimestamp();
        ReadQuestions(rows).Compare();
        // The duration is only written to the test's output, so a slow computer can't make the
        // test fail.
        TestContext.Current.TestOutputHelper!.WriteLine($"{rows.Count} questions in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");

        // This report joins the next two: the changed range counts as critical, the two changed
        // texts don't. Real questions are the same in both runs, so a real number here would mean
        // that unchanged questions are reported.
        Assert.Equal($"Count = 3\n{first},\n{third},\n{inEnglish}\n", ReadReport("ModifiedQuestions"));
        Assert.Equal($"Count = 1\n{first}\n", ReadReport("ModifiedQuestionsCritical"));
        Assert.Equal($"Count = 2\n{third},\n{inEnglish}\n", ReadReport("ModifiedQuestionsView"));
        Assert.Equal($"Count = 1\n{second}\n", ReadReport("NewQuestions"));
        // Only 58 went from "0" to "1". The new question came with "0", so it is absent here.
        Assert.Equal("Count = 1\n58\n", ReadReport("QuestionsPublished"));
        // Unlike the other reports, this one has neither a count nor a line break at its end.
        Assert.Equal($"{unknown}", ReadReport("Questions On Database But Not In Code"));
    }
}
