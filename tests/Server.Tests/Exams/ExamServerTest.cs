using System.Globalization;

namespace Vantoq.Server.Tests;

/// <summary>The base class of tests in which teachers hand out exams and pupils take them, with the same requests as their programs send.</summary>
public abstract class ExamServerTest : IAsyncLifetime
{
    private protected readonly SchoolFixture school = new();

    public ValueTask InitializeAsync() => school.InitializeAsync();

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// An exam for class A of grade 4 that begins now and ends in an hour. Its four questions have different marks, and are in two sections.
    /// </summary>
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
            LessonIds = [941, 942],
            ClassIds = [3],
            MasteryLevels = [1, 2, 3, 4],
            Sections =
            [
                new(0, "One, two", [new(58, 2, "1,5!7!1", "1!6"), new(60, 3, "", "")]),
                new(1, "Three", [new(63, 4, "", ""), new(64, 1, "", "")]),
            ],
        };

    /// <summary>Stores a new exam on the server, and returns its id.</summary>
    internal static async Task<string> CreateExam(TestClient teacher, string teacherId, ExamContent content)
    {
        Assert.Equal(
            "ok",
            await teacher.SendRequest("InsertExamSettings", [.. content.ToFormFields(teacherId, "1", "", ExamStatus.Draft, 10)])
        );
        return (await teacher.FetchRows("GetExams", ("Accid", teacherId))).Select(row => row[0]).MaxBy(int.Parse)!;
    }

    internal static Task<string> ActivateExam(TestClient teacher, string teacherId, string examId) =>
        teacher.SendRequest("MuneEditExams", ("ExamID", examId), ("value", "1"), ("Column", "ExamStatus"), ("Accid", teacherId));

    /// <summary>Signs the teacher huda in, and stores and activates an exam of hers.</summary>
    private protected async Task<(TestClient Teacher, string TeacherId, string ExamId)> StartExam(ExamContent? content = null)
    {
        var (teacher, teacherId) = await school.SignIn("huda");
        var examId = await CreateExam(teacher, teacherId, content ?? Exam);
        Assert.Equal("ok", await ActivateExam(teacher, teacherId, examId));
        return (teacher, teacherId, examId);
    }

    /// <summary>Begins an attempt at an exam, as the program does, and returns its questions.</summary>
    internal static async Task<string[][]> BeginAttempt(TestClient pupil, string pupilId, string examId)
    {
        Assert.Equal(
            ["1", "1", "1", "1"],
            (await pupil.FetchRows("getcheckesabilitytoattemptexam", ("stuId", pupilId), ("examId", examId)))[0][..4]
        );
        Assert.Equal("success", await EnterExam(pupil, pupilId, examId));
        Assert.Equal(
            "success",
            await pupil.SendRequest(
                "generaledit",
                ("tableName", ExamTables.ExamsTable),
                ("id", examId),
                ("columns", ExamTables.StartedColumn),
                ("vals", "1")
            )
        );
        var questions = await pupil.FetchRows("getexamqus", ("examId", examId));
        pupil.ExamAttemptId = new AskedQuestionRow(questions[0]).AttemptId;
        return questions;
    }

    private protected static Task<string> EnterExam(TestClient pupil, string pupilId, string examId) =>
        pupil.SendRequest(
            "generaladd",
            ("tableName", ExamTables.AttemptsTable),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.AttemptValues(examId, pupilId))
        );

    /// <summary>Fetches a pupil's attempts at an exam that were handed in.</summary>
    internal static Task<string> FetchResults(TestClient reader, string pupilId, string examId) =>
        reader.SendRequest(
            "generalget",
            ("tableName", ExamTables.ResultsTable),
            ("columns", ExamTables.ResultColumns),
            ("cond", Conditions.ResultsOfExam(pupilId, examId))
        );

    /// <summary>Finds an exam in the pupil's list of exams, or returns null.</summary>
    private protected static async Task<PupilExamRow?> FindInPupilsList(TestClient pupil, string pupilId, string examId) =>
        (await pupil.FetchRows<PupilExamRow>("GetStudentExam", ("Accid", pupilId), ("AccType", "3"))).SingleOrDefault(row =>
            row.Id == examId
        );

    /// <summary>Fetches a pupil's row of the teacher's report on an exam.</summary>
    internal static async Task<ExamPupilRow> FetchReportRow(TestClient teacher, string examId, string pupilId) =>
        (await teacher.FetchRows<ExamPupilRow>("ExamStudentsRapport", ("ExamID", examId))).Single(row => row.Id == pupilId);

    /// <summary>Hands in answers to these questions. The first ones are right, unless a function decides which.</summary>
    internal static Task<string> HandIn(
        TestClient pupil,
        string pupilId,
        string examId,
        int[] questionIds,
        int rightCount,
        int score,
        int seconds = 600,
        string? attemptId = null,
        string values = "2!7!1",
        string answer = "9",
        Predicate<int>? isRight = null
    )
    {
        var result = string.Create(
            CultureInfo.InvariantCulture,
            $"{pupilId},{score},{questionIds.Length},{rightCount},{questionIds.Length - rightCount},'00:{seconds / 60:00}:{seconds % 60:00}',null,3,4,{examId}"
        );
        var answers = questionIds.Select(
            (questionId, i) =>
                ValueList.FormatRow(questionId, $"{values}!1!0!1", answer, "9", isRight?.Invoke(questionId) ?? i < rightCount, 1)
        );
        return pupil.SendRequest(
            "addexerciseresult",
            ("masterVals", result),
            ("detailsVals", "?" + ValueList.JoinRows(answers)),
            ("lessonIDs", "941"),
            ("Accid", pupilId),
            ("attempt", attemptId ?? pupil.ExamAttemptId)
        );
    }

    /// <summary>The server's reply when it accepts the result of an exam. The first three columns are about points, which exams don't earn.</summary>
    private protected const string AcceptedReply = $"0{Separators.Field}0{Separators.Field}0{Separators.Field}success";
}
