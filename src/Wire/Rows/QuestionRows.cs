namespace Vantoq.Wire;

/// <summary>
/// A question that a practice can ask. Requests for one lesson return <see cref="Columns"/>. Requests for several lessons, such as
/// <see cref="QuestionEndpoints.QuestionsOfUnit"/>, return the lesson's id in column 0 and the state in column 4.
/// </summary>
public sealed class PracticeQuestion(IReadOnlyList<string> fields, bool hasLessonColumn) : ReplyRow(fields)
{
    public const string Columns = "id,qusid,IsPublished,difficulty";
    readonly int stateColumn = hasLessonColumn ? 4 : 2;
    public string LessonId => hasLessonColumn ? TextAt(0) : "";
    public int QuestionId => NumberAt(1);
    public Mastery Difficulty => (Mastery)NumberAt(3);
    public bool IsPublished => FlagAt(stateColumn);
    public PublishState State => UnitRow.ParseState(TextAt(stateColumn));
}

/// <summary>A question and a lesson that contains the question (<see cref="Conditions.LessonsOfQuestions"/>).</summary>
public sealed class QuestionLessonRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "qusid,name,lessonid,number";
    public int QuestionId => NumberAt(0);
    public string LessonNameKey => TextAt(1);
    public string LessonId => TextAt(2);
}

/// <summary>A question's state and difficulty in one lesson (<see cref="ToolEndpoints.FindQuestion"/>).</summary>
public sealed class QuestionRegistration(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonNameKey => TextAt(1);
    public PublishState State => UnitRow.ParseState(TextAt(2));
    public Mastery Difficulty => (Mastery)NumberAt(3);
}

/// <summary>A question that the server knows (<see cref="ToolEndpoints.AllQuestions"/>).</summary>
public sealed class KnownQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string Number => TextAt(0);
    public string PublishState => TextAt(1);
}

/// <summary>A question of a lesson whose drawings are packed for downloading (<see cref="ToolEndpoints.QuestionsForBundles"/>).</summary>
public sealed class PackedQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public string LessonId => TextAt(0);

    /// <summary>The key of the lesson's name, after which its archive is called.</summary>
    public string LessonNameKey => TextAt(1);

    /// <summary>The id of the question's first variant, such as "1586_1".</summary>
    public string VariantId => TextAt(3);
}

/// <summary>A message about a question, sent by a user or automatically, newest first (<see cref="SupportTables.QuestionTable"/>).</summary>
public sealed class ReportedQuestion(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "id,name,msg,qusnumber,qusstate,qusvariables,qusanswertype,createddate";
    public string SenderName => TextAt(1);
    public string Message => TextAt(2);
    public int QuestionId => NumberAt(3);
    public int Variant => NumberAt(4);

    /// <summary>The random values of the question that the user saw, joined by "!".</summary>
    public string DrawnValues => TextAt(5);
    public int AnswerMethod => NumberAt(6);
    public string ReportedAt => TextAt(7);
}
