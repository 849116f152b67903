namespace Vantoq.Common;

/// <summary>The questions that an exam can ask, those that its teacher chose, and those that a pupil gets.</summary>
public static partial class ExamController
{
    public static void TryGetAllExamQus(
        AS_AccountInfo accountInfo,
        IEnumerable<long> lessons,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            ExamEndpoints.QuestionsOfLessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("LessonsID", string.Join(',', lessons)),
            ("CountryID", accountInfo["country"]),
            ("ExamID", "-1")
        );

    public static void TryGetExamSectionsAndQus(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Sections, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Draws questions at random by an exam's settings: with details for the teacher who chooses from them, or as a pupil would get them.</summary>
    public static void tryGetExamSectionsAndQusRandomly(
        AS_AccountInfo accountInfo,
        ExamContent exam,
        bool asPupil,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        var settings = string.Join(
            ',',
            [.. ExamSettings.ForDrawing.Select(option => exam.Settings[option]), 1, exam.Type == ExamType.HomeWork ? 1 : 0]
        );
        Rows(
            ExamEndpoints.Suggest,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("examID", ""),
            ("settings", settings),
            ("lessonsIDs", string.Join(',', exam.Lessons)),
            ("IsNewExam", "1"),
            ("IsExecuting", asPupil ? "1" : "0"),
            ("marks", asPupil ? string.Join(',', ExamSettings.ForMarks.Select(option => exam.Settings[option])) : "")
        );
    }

    /// <summary>The questions of the attempt that the pupil has begun, and the key with which this computer enciphers its answers.</summary>
    public static void TryGetQusForExam(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(ExamEndpoints.Questions, accountInfo, results, callback, phpScriptsLocation, ("examId", examId));

    public static void TryToGetExamLessonsData(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            ExamEndpoints.Lessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("examID", examId),
            ("devicetype", DeviceDateInfo.GetUserDeviceType())
        );
}
