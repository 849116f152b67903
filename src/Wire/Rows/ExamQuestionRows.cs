namespace Vantoq.Wire;

/// <summary>A question that a pupil is asked (<see cref="ExamEndpoints.Questions"/>).</summary>
public sealed class AskedRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Question => Number(1);
    public Mastery Level => (Mastery)Number(2);
    public int Mark => Number(4);

    /// <summary>The question's numbers and state; empty if they are still to be drawn.</summary>
    public string[] Values => Parts(Text(5)) is { Length: > 1 } values ? values : [];

    /// <summary>The ways of answering that are allowed; if there are none, the question decides.</summary>
    public int[] Methods => [.. Parts(Text(6)).Select(Whole)];

    /// <summary>Empty if the exam's author only tries it out.</summary>
    public string Attempt => Text(7);

    /// <summary>The key for the copy of the attempt that the program keeps on its computer.</summary>
    public string Key => Text(8);

    static string[] Parts(string text) => text is "" or "NULL" ? [] : text.Split('!');
}

/// <summary>
/// What a teacher chooses from: the published questions of lessons, and before them the skills and levels that they belong to
/// (<see cref="ExamEndpoints.QuestionsOfLessons"/>).
/// </summary>
public sealed class ChoiceRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool IsSkill => Text(2) == "-1";
    public bool IsLevel => Text(2) == "-2";

    /// <summary>Of a skill or a level.</summary>
    public string Id => Text(0);
    public string Name => Text(1);

    public int Question => Number(0);
    public string Lesson => Text(1);
    public Mastery Level => (Mastery)Number(2);
    public string Skill => Text(3);
    public string LessonKey => Text(4);
    public string Grade => Text(5);
}

/// <summary>A question that the server suggests to an exam's author (<see cref="ExamEndpoints.Suggest"/>).</summary>
public sealed class SuggestedRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int Question => Number(2);
    public string LessonKey => Text(6);
    public string Skill => Text(8);
    public Mastery Level => (Mastery)Number(9);
    public string LevelName => Text(10);
    public string Grade => Text(11);
}
