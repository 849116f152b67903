namespace Vantoq.Wire;

/// <summary>
/// A question that a practice can ask. Those of one lesson come by <see cref="Columns"/>; those of several (<see cref="QuestionEndpoints.OfUnit"/>) begin with
/// their lesson.
/// </summary>
public sealed class PracticeQuestion(IReadOnlyList<string> fields, bool namesLesson) : ReplyRow(fields)
{
    public const string Columns = "id,qusid,IsPublished,difficulty";
    readonly int state = namesLesson ? 4 : 2;
    public string Lesson => namesLesson ? Text(0) : "";
    public int Question => Number(1);
    public Mastery Difficulty => (Mastery)Number(3);
    public bool IsPublished => Flag(state);
    public PublishState State => UnitRow.StateOf(Text(state));
}

/// <summary>A lesson in which a question stands (<see cref="Conditions.LessonsOfQuestions"/>).</summary>
public sealed class QuestionPlace(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "qusid,name,lessonid,number";
    public int Question => Number(0);
    public string LessonNameKey => Text(1);
    public string Lesson => Text(2);
}

/// <summary>What the server says of a question in one lesson (<see cref="ToolEndpoints.FindQuestion"/>).</summary>
public sealed class QuestionRegistration(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonNameKey => Text(1);
    public PublishState State => UnitRow.StateOf(Text(2));
    public Mastery Difficulty => (Mastery)Number(3);
}

/// <summary>A question that somebody has reported, newest first (<see cref="SupportTables.Questions"/>).</summary>
public sealed class ReportedQuestion(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "id,name,msg,qusnumber,qusstate,qusvariables,qusanswertype,createddate";
    public string Sender => Text(1);
    public string Message => Text(2);
    public int Question => Number(3);
    public int State => Number(4);

    /// <summary>What had been drawn, with "!" between.</summary>
    public string Values => Text(5);
    public int Method => Number(6);
    public string At => Text(7);
}
