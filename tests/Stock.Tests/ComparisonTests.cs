using System.Diagnostics;

namespace Vantoq.Tests;

/// <summary>Compares all questions with an earlier state of them.</summary>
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

    /// <summary>A bank with changed questions, which comes before the other banks.</summary>
    sealed class Change(QuestionTable table) : IQuestionBank
    {
        public IReadOnlyList<QuestionTable> ClassQuestions => [table];
        public IReadOnlyDictionary<int, string> AnswerTypes { get; } = table.Keys.ToDictionary(number => number, _ => "1");
    }

    static SimpleQuestion Sum(int below, string text = "q58") =>
        new(
            new(
                text,
                2,
                1,
                [new(1, 10), new(1, below)],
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

    static QuestionComparison Read(IEnumerable<List<string>> rows)
    {
        var comparison = new QuestionComparison();
        foreach (var _ in comparison.Read(rows)) { }
        return comparison;
    }

    string Found(string file) => File.ReadAllText(Path.Combine(folder, file + ".txt"));

    [Fact]
    public void It_finds_a_changed_range_a_new_question_and_a_published_one_and_nothing_else()
    {
        const int first = 900_001,
            second = 900_002,
            third = 900_003,
            inEnglish = 900_004;
        var numbers = Banks
            .All.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates))
            .SelectMany(table => table.Keys)
            .Distinct()
            .Order()
            .ToList();
        List<List<string>> rows =
        [
            .. numbers.Concat([first, third, inEnglish]).Select(number => (List<string>)[$"{number}", number == 58 ? "0" : "1"]),
        ];
        QuestionStock.Banks =
        [
            new Change(
                new()
                {
                    [first] = () => Sum(10),
                    [third] = () => Sum(10),
                    [inEnglish] = () => Sum(10),
                }
            ),
            .. Banks.All,
        ];
        Read(rows).Save();

        rows.Find(row => row[0] == "58")![1] = "1";
        rows.Find(row => row[0] == "59")![1] = "0"; // a question that was withdrawn isn't reported
        rows.Add([$"{second}", "0"]);
        QuestionStock.Banks =
        [
            new Change(
                new()
                {
                    [first] = () => Sum(11),
                    [second] = () => Sum(10),
                    [third] = () => Sum(10, "another text"),
                    [inEnglish] = () => Sum(10, Language.IsArabic ? "q58" : "another text"),
                }
            ),
            .. Banks.All,
        ];
        var start = Stopwatch.GetTimestamp();
        Read(rows).Compare();
        TestContext.Current.TestOutputHelper!.WriteLine($"{rows.Count} questions in {Stopwatch.GetElapsedTime(start).TotalSeconds:0.0} s");

        Assert.Equal($"Count = 3\n{first},\n{third},\n{inEnglish}\n", Found("ModifiedQuestions"));
        Assert.Equal($"Count = 1\n{first}\n", Found("ModifiedQuestionsCritical"));
        Assert.Equal($"Count = 2\n{third},\n{inEnglish}\n", Found("ModifiedQuestionsView"));
        Assert.Equal($"Count = 1\n{second}\n", Found("NewQuestions"));
        Assert.Equal("Count = 1\n58\n", Found("QuestionsPublished"));
    }
}
