namespace Vantoq.Wire;

/// <summary>
/// The SQL conditions that requests for rows of a table ("generalget") can send. The server refuses all others.
/// Each argument of the methods is a whole number, or several whole numbers joined by commas.
/// </summary>
public static class Conditions
{
    public const string None = "";
    public const string SupportContact = "where id = 1";

    public static string ForLesson(object lessonId) => $"Where lessonid = {lessonId}";

    public static string ForQuestions(object questionIds) => $"Where qusid in ({questionIds})";

    public static string LessonsOfQuestions(object questionIds) =>
        $"INNER JOIN lessons ON questions.lessonid = lessons.id WHERE questions.qusid in({questionIds})";

    public const string AllFamilies = "where acctype = 1";

    public static string ForQuestionVariant(object questionId, object variant) => $"Where qusId = {questionId} AND stateNum = {variant}";

    public static string ForAccount(object accountId) => $"where accid = {accountId}";

    public static string SchoolOfAdministrator(object accountId) => $"where accid = {accountId} and roleid = 3";

    public static string ClassesOf(object accountId) => $"where accid = {accountId} ORDER BY gradeid, name";

    public static string ClassesOf(object accountId, object grade) =>
        $"where accid = {accountId} and gradeid = {grade} ORDER BY gradeid, name";

    public static string ForExam(object examId) => $"where ExamID = {examId}";

    public static string ResultsOfExam(object pupilId, object examId) =>
        $"where stdId = {pupilId} and examid = {examId} ORDER BY pDate DESC";
}
