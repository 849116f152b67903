namespace Vantoq.Common;

/// <summary>Requests for the questions of exams: those to choose from, those that a teacher has chosen, and those that a pupil gets.</summary>
public static partial class ExamController
{
    /// <summary>Loads the questions that a teacher can choose for an exam (<see cref="SelectableQuestionRow"/>).</summary>
    public static void TryGetAllExamQus(
        AS_AccountInfo accountInfo,
        IEnumerable<long> lessonIds,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.QuestionsOfLessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("LessonsID", string.Join(',', lessonIds)),
            ("CountryID", accountInfo["country"]),
            ("ExamID", "-1")
        );

    /// <summary>Loads an exam's sections with the questions that its author has chosen.</summary>
    public static void TryGetExamSectionsAndQus(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.Sections, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId));

    /// <summary>Makes the server choose random questions by an exam's settings.</summary>
    /// <param name="asPupil">
    /// True for a trial run of the exam: the questions come in the same form as for pupils. False for the exam's author, who gets details about each
    /// question.
    /// </param>
    public static void tryGetExamSectionsAndQusRandomly(
        AS_AccountInfo accountInfo,
        ExamContent exam,
        bool asPupil,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        // the last two values are an unused 1, and 1 for homework
        var selectionSettings = string.Join(
            ',',
            [.. ExamSettings.DrawingOptions.Select(option => exam.Settings[option]), 1, exam.Type == ExamType.HomeWork ? 1 : 0]
        );
        RequestRows(
            ExamEndpoints.SuggestQuestions,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("examID", ""),
            ("settings", selectionSettings),
            ("lessonsIDs", string.Join(',', exam.LessonIds)),
            ("IsNewExam", "1"),
            ("IsExecuting", asPupil ? "1" : "0"),
            ("marks", asPupil ? string.Join(',', ExamSettings.MarkOptions.Select(option => exam.Settings[option])) : "")
        );
    }

    /// <summary>Loads the questions of the attempt that a pupil has begun, and the key with which this computer encrypts the answers.</summary>
    public static void TryGetQusForExam(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(ExamEndpoints.AttemptQuestions, accountInfo, results, callback, phpScriptsLocation, ("examId", examId));

    public static void TryToGetExamLessonsData(
        AS_AccountInfo accountInfo,
        string examId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            ExamEndpoints.Lessons,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("examID", examId),
            ("devicetype", DeviceDateInfo.GetUserDeviceType())
        );
}
