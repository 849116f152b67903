namespace Vantoq.Server.Tests;

/// <summary>Staff's program marks again, and the teacher says which mark counts.</summary>
public class ExamMarkingTests : ExamSchool
{
    [Fact]
    public async Task Staff_mark_again_and_say_which_mark_counts()
    {
        var (teacher, _, exam) = await RunningExam(Exam with { Settings = Exam.Settings.With(ExamOption.WhenToDisplayResults, (int)ResultsShown.AtOnce) });
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        salma.Language = "en";
        await Begin(salma, salmaId, exam, program: "1.0.0");
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 3, score: 9, program: "1.0.0");
        await Begin(omar, omarId, exam, program: "0.9");
        await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2, program: "0.9"); // anybody can write that
        Task<string[][]> Open() => teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", "1.0.0"));
        var open = await Open();
        Assert.Equal([["2", "1", "58", "0"], ["2", "1", "60", "0"], ["2", "1", "63", "0"], ["1", "0", "58", "1"]],
            open.Select(row => (string[])[row[0], row[3], row[4], row[8]])); // hers in English, his by another version
        var (attempt, elsewhere) = (open[0][1], open[3][1]);

        // the first is right, the second isn't, and the third can't be drawn any more; his is right only in the other version
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{attempt},1,1?{attempt},2,2?{attempt},3,3?{elsewhere},1,5")));
        Assert.Empty(await Open());
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{attempt},1,2?{attempt},4,2"))); // too late; never called right
        async Task<string[][]> Found() => await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"));
        Assert.Equal([["9", "6", "0", "1", "1", "0", "0", "0", "0"], ["2", "2", "0", "0", "0", "0", "1", "0", "1"]], (await Found()).OrderBy(row => row[9]).Select(row => row[3..12]));

        var answers = await teacher.Rows("generalget", ("tableName", ExamTables.Results), ("columns", ExamTables.ResultColumns), ("cond", Conditions.ResultsOfExam(salmaId, exam)));
        Assert.Equal(["1", "0", "1", "0"], (await teacher.Rows("getExerciseDetails", ("exerciseID", answers[0][6]))).Select(row => row[5]));

        Task<string> Choose(string isFound) => teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", attempt), ("IsFound", isFound));
        async Task Counts(string mark, string right)
        {
            Assert.Equal(mark, (await teacher.Rows("GetReportData", ("ExamID", exam)))[0][5]);
            Assert.Contains([mark], await teacher.Rows("StudentsMark", ("ExamID", exam)));
            Assert.Equal(mark, (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == salmaId)[8]);
            Assert.Equal(mark, (await salma.Rows("GetStudentExam", ("Accid", salmaId), ("AccType", "3"))).Single(row => row[0] == exam)[5]);
            Assert.Equal(int.Parse(right) + 1, (await teacher.Rows("TryGetLessonsSkills", ("ExamID", exam))).Sum(row => int.Parse(row[6])));
            Assert.Equal([mark, "4", right, $"{4 - int.Parse(right)}"], (await teacher.Rows("generalget", ("tableName", ExamTables.Results),
                ("columns", ExamTables.ResultColumns), ("cond", Conditions.ResultsOfExam(salmaId, exam))))[0][1..5]);
        }
        await Counts("9", "3");
        Assert.Equal("success", await Choose("1"));
        await Counts("6", "2");
        Assert.Equal(["9", "6", "1"], (await Found()).Single(row => row[0] == attempt)[3..6]);
        Assert.Equal("success", await Choose("0"));
        await Counts("9", "3");

        // what was left alone comes back to the version that has marked it, and whenever somebody wishes so
        Task<string[][]> Left(string program, string isWished) => teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", program), ("IsWished", isWished));
        Assert.Equal(elsewhere, Assert.Single(await Left("0.9", ""))[1]);
        Assert.Equal("success", await teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", elsewhere), ("IsFound", "1"))); // there is no choice yet
        Assert.Equal([attempt, elsewhere], (await Left("1.0.0", "1")).Select(row => row[1]));
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", $"{elsewhere},1,2")));
        Assert.Equal(["2", "0", "0", "1", "0", "0", "0", "0", "1"], (await Found()).Single(row => row[0] == elsewhere)[3..12]);

        var (karim, _) = await school.As("karim");
        foreach (var stranger in new[] { karim, salma })
            foreach (var script in new[] { "GetExamAnswersToMark", "AddExamFindings", "GetExamFindings", "ChooseExamMark" })
                Assert.Equal("error: not allowed", await stranger.Ask(script, ("ExamID", exam)));
    }

    /// <summary>Only the pupil's program says that it couldn't show a question. Staff's program hears which one it was, and tries.</summary>
    [Theory]
    [InlineData("63 63 63 63", "2,3,4", "58 60 64")]
    [InlineData("58 60 63 58", "4", "64")]
    [InlineData("58 60 63 64", "", "")]
    [InlineData("58 60 63", "", "")] // nobody has said that it stands for anything
    public async Task What_others_stand_for_is_told(string answered, string substitutes, string replaced)
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var asked = await Begin(salma, id, exam, program: "1.0.0");
        int[] numbers = [.. answered.Split(' ').Select(int.Parse)];
        await HandIn(salma, id, exam, numbers, right: numbers.Length, score: 1, substitutes: substitutes, program: "1.0.0");
        var open = (await teacher.Rows("GetExamAnswersToMark", ("ExamID", exam), ("Program", "1.0.0"))).Select(row => new AnswerToMarkRow(row)).ToArray();
        Assert.All(open, answer => Assert.Equal(replaced, string.Join(' ', answer.Replaced.Select(question => question.Question).Order())));
        Assert.All(open[0].Replaced, question => Assert.Equal(new AskedRow(asked.Single(row => row[1] == $"{question.Question}")).Seed, question.Seed));

        var findings = ValueList.Rows(open.Select(answer => ValueList.Row(answer.Attempt, answer.Place, (int)Finding.InPlaceOfOthers)));
        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam), ("Findings", findings)));
        var found = new MarkedAgainRow(Assert.Single(await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"))));
        Assert.Equivalent(new { InPlaceOfOthers = numbers.Length, IsLeft = true, CanBeJudged = true, Wrong = 0, NotAsked = 0 }, found);
    }

    /// <summary>The server says what questions are drawn from, so that staff's program finds answers to others.</summary>
    [Fact]
    public async Task Right_answers_to_something_else_can_be_refused()
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        var asked = await Begin(salma, salmaId, exam, program: "1.0.0");
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 2, score: 5, program: "1.0.0");
        await Begin(omar, omarId, exam); // by an older program
        await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2, program: "1.0.0");
        Task<string[][]> Open(string program = "1.0.0", string isWished = "", string attempt = "") => teacher.Rows("GetExamAnswersToMark",
            ("ExamID", exam), ("Program", program), ("IsWished", isWished), ("Attempt", attempt));
        var open = (await Open()).Select(row => new AnswerToMarkRow(row)).ToArray();
        Assert.Equal([false, false, true], open.Select(answer => answer.IsDrawnElsewhere));
        var question = new AskedRow(asked.Single(row => row[1] == "58"));
        Assert.NotEqual(0, question.Seed);
        Assert.Equivalent(new { question.Question, question.Values, question.Methods, question.Seed }, open[0].Asked.Single());
        var (hers, his) = (open[0].Attempt, open[2].Attempt);

        Assert.Equal("success", await teacher.Ask("AddExamFindings", ("ExamID", exam),
            ("Findings", ValueList.Rows([ValueList.Row(hers, 1, (int)Finding.NotAsked), ValueList.Row(hers, 2, (int)Finding.Right), ValueList.Row(his, 1, (int)Finding.DrawnElsewhere)]))));
        async Task<MarkedAgainRow> Found(int attempt)
            => (await teacher.Rows("GetExamFindings", ("ExamID", exam), ("Program", "1.0.0"))).Select(row => new MarkedAgainRow(row)).Single(row => row.Attempt == $"{attempt}");
        Assert.Equivalent(new { SentMark = 5, FoundMark = 3, FoundCounts = false, Wrong = 0, NotAsked = 1, IsLeft = false, IsFromElsewhere = false }, await Found(hers));
        Assert.Equivalent(new { SentMark = 2, FoundMark = 2, DrawnElsewhere = 1, IsLeft = true, CanBeJudged = false }, await Found(his));
        Assert.Equal("success", await teacher.Ask("ChooseExamMark", ("ExamID", exam), ("Attempt", $"{hers}"), ("IsFound", "1")));
        Assert.Equal("3", (await teacher.Rows("ExamStudentsRapport", ("ExamID", exam))).Single(row => row[0] == salmaId)[8]);

        // what another version has drawn is judged by that one, or on a wish for this very attempt
        Assert.Empty(await Open());
        Assert.Empty(await Open(isWished: "1"));
        Assert.Single(await Open(program: ""));
        Assert.Single(await Open(isWished: "1", attempt: $"{his}"));
    }
}
