namespace Vantoq.Wire;

/// <summary>
/// The conditions that the general read ("generalget") knows; the server answers no other ones.
/// Arguments are whole numbers, lists are joined by commas.
/// </summary>
public static class Conditions
{
    public const string None = "";
    public const string SupportContact = "where id = 1";

    public static string OfLesson(object lesson) => $"Where lessonid = {lesson}";

    public static string OfQuestions(object numbers) => $"Where qusid in ({numbers})";

    public static string LessonsOfQuestions(object numbers) =>
        $"INNER JOIN lessons ON questions.lessonid = lessons.id WHERE questions.qusid in({numbers})";

    public const string Families = "where acctype = 1";

    public static string OfQuestionState(object number, object state) => $"Where qusId = {number} AND stateNum = {state}";

    public static string OfAccount(object account) => $"where accid = {account}";

    public static string SchoolOfAdministrator(object account) => $"where accid = {account} and roleid = 3";

    public static string ClassesOf(object account) => $"where accid = {account} ORDER BY gradeid, name";

    public static string ClassesOf(object account, object grade) => $"where accid = {account} and gradeid = {grade} ORDER BY gradeid, name";

    public static string OfExam(object exam) => $"where ExamID = {exam}";

    public static string ResultsOfExam(object pupil, object exam) => $"where stdId = {pupil} and examid = {exam} ORDER BY pDate DESC";
}
