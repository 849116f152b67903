/*
 * Plays a teacher and a pupil against a test school, so that derived test classes can go through
 * an exam in a few calls. The usual path is RunningExam, which signs a teacher in, stores an exam
 * and switches it on, then Begin for a pupil and HandIn for the answers. Begin keeps the attempt's
 * id in the Visitor, and HandIn reads it from there, so the same Visitor has to do both. Results,
 * Listed and Reported then show the outcome to the pupil or the teacher. Times come from the
 * school's own clock, which tests can move.
 */
using System.Globalization;

namespace Vantoq.Server.Tests;

/// <summary>A school in which teachers hand out exams and pupils take them, with the requests that their programs send.</summary>
public abstract class ExamSchool : IAsyncLifetime
{
    /// <summary>
    /// xUnit makes a new instance of the class for each test, so tests don't share this school, its
    /// data or its clock.
    /// </summary>
    private protected readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>Four questions for class A of grade 4, each with a mark of its own, in two sections; it lasts from nine to ten.</summary>
    private protected ExamContent Exam =>
        new(
            "Fractions, part 1",
            ExamType.Normal,
            4,
            school.Now,
            school.Now.AddHours(1),
            ExamSettings
                .Default.With(ExamOption.DisplaySameQus, 1)
                .With(ExamOption.QusCount, 4)
                .With(ExamOption.MarkNature, 1)
                .With(ExamOption.UseSameOrderForQus, 1)
                .With(ExamOption.AllowedAttemptsCount, 2)
        )
        {
            Lessons = [941, 942],
            Classes = [3],
            Levels = [1, 2, 3, 4],
            Sections =
            [
                new(0, "One, two", [new(58, 2, "1,5!7!1", "1!6"), new(60, 3, "", "")]),
                new(1, "Three", [new(63, 4, "", ""), new(64, 1, "", "")]),
            ],
        };

    /// <summary>Stores an exam as the program does, and returns its id.</summary>
    internal static async Task<string> Insert(Visitor teacher, string id, ExamContent exam)
    {
        // A refused exam fails the test here, before the list below could yield the id of an older
        // exam.
        Assert.Equal("ok", await teacher.Ask("InsertExamSettings", [.. exam.Write(id, "1", "", ExamStatus.Draft, 10)]));
        // The reply to the insertion has no id, so the highest one in the teacher's list is taken
        // as the new exam's. Ids are compared as numbers, because as text "9" would come after
        // "10".
        return (await teacher.Rows("GetExams", ("Accid", id))).Select(row => row[0]).MaxBy(int.Parse)!;
    }

    /// <summary>
    /// Returns the reply unchecked, so that a caller can also expect a refusal.
    /// </summary>
    internal static Task<string> SwitchOn(Visitor teacher, string id, string exam) =>
        teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "1"), ("Column", "ExamStatus"), ("Accid", id));

    /// <summary>
    /// Without an argument it takes Exam, which is built at this moment and so starts at the
    /// school's current time; a pupil can begin at once.
    /// </summary>
    private protected async Task<(Visitor Teacher, string Id, string Exam)> RunningExam(ExamContent? exam = null)
    {
        var (teacher, id) = await school.As("huda");
        var stored = await Insert(teacher, id, exam ?? Exam);
        Assert.Equal("ok", await SwitchOn(teacher, id, stored));
        return (teacher, id, stored);
    }

    /// <summary>
    /// The steps depend on each other: the attempt has to be entered before the questions are
    /// fetched, because their rows carry its id.
    /// </summary>
    internal static async Task<string[][]> Begin(Visitor pupil, string id, string exam)
    {
        // Compares the first four columns of the first row; further columns don't matter here.
        Assert.Equal(["1", "1", "1", "1"], (await pupil.Rows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][..4]);
        Assert.Equal("success", await Enter(pupil, id, exam));
        Assert.Equal(
            "success",
            await pupil.Ask("generaledit", ("tableName", ExamTables.Exams), ("id", exam), ("columns", ExamTables.Started), ("vals", "1"))
        );
        var asked = await pupil.Rows("getexamqus", ("examId", exam));
        // HandIn sends this id unless it gets another one. A second Begin with the same Visitor
        // overwrites it.
        pupil.Attempt = new AskedRow(asked[0]).Attempt;
        return asked;
    }

    private protected static Task<string> Enter(Visitor pupil, string id, string exam) =>
        pupil.Ask(
            "generaladd",
            ("tableName", ExamTables.Attempts),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.Attempt(exam, id))
        );

    /// <summary>The attempts that somebody has handed in.</summary>
    internal static Task<string> Results(Visitor reader, string pupil, string exam) =>
        reader.Ask(
            "generalget",
            ("tableName", ExamTables.Results),
            ("columns", ExamTables.ResultColumns),
            ("cond", Conditions.ResultsOfExam(pupil, exam))
        );

    /// <summary>An exam in a pupil's list, if it is there.</summary>
    private protected static async Task<PupilExamRow?> Listed(Visitor pupil, string id, string exam) =>
        (await pupil.Rows<PupilExamRow>("GetStudentExam", ("Accid", id), ("AccType", "3"))).SingleOrDefault(row => row.Id == exam);

    /// <summary>A pupil's row in the teacher's report on an exam.</summary>
    internal static async Task<ExamPupilRow> Reported(Visitor teacher, string exam, string pupil) =>
        (await teacher.Rows<ExamPupilRow>("ExamStudentsRapport", ("ExamID", exam))).Single(row => row.Id == pupil);

    /// <summary>Hands in the given questions, of which the first ones are right.</summary>
    internal static Task<string> HandIn(
        Visitor pupil,
        string id,
        string exam,
        int[] questions,
        int right,
        int score,
        int seconds = 600,
        string? attempt = null,
        string values = "2!7!1",
        string given = "9",
        Predicate<int>? isRight = null
    )
    {
        // The duration is written as minutes and seconds: 600 becomes '00:10:00' and 75 becomes
        // '00:01:15'. The count of wrong answers is the rest, so 4 questions with 2 right give 2
        // wrong.
        var master = string.Create(
            CultureInfo.InvariantCulture,
            $"{id},{score},{questions.Length},{right},{questions.Length - right},'00:{seconds / 60:00}:{seconds % 60:00}',null,3,4,{exam}"
        );
        // With right = 2, the questions at positions 0 and 1 count as right. If isRight is given,
        // it decides alone, while the totals above still come from right and score, so the caller
        // has to keep them in agreement.
        var answers = questions.Select(
            (number, i) => ValueList.Row(number, $"{values}!1!0!1", given, "9", isRight?.Invoke(number) ?? i < right, 1)
        );
        return pupil.Ask(
            "addexerciseresult",
            ("masterVals", master),
            ("detailsVals", "?" + ValueList.Rows(answers)),
            ("lessonIDs", "941"),
            ("Accid", id),
            ("attempt", attempt ?? pupil.Attempt)
        );
    }

    private protected const string Taken = $"0{Separators.Field}0{Separators.Field}0{Separators.Field}success";
}
