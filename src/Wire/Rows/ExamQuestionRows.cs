namespace Vantoq.Wire;

/// <summary>A question of a pupil's attempt at an exam (<see cref="ExamEndpoints.AttemptQuestions"/>).</summary>
public sealed class AskedQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int QuestionId => NumberAt(1);
    public Mastery Difficulty => (Mastery)NumberAt(2);
    public int Mark => NumberAt(4);

    /// <summary>The question's random values and the number of its variant; empty if the program has to choose them.</summary>
    public string[] DrawnValues => SplitList(TextAt(5)) is { Length: > 1 } values ? values : [];

    /// <summary>The numbers of the allowed answer methods, such as choosing or writing; empty if all methods of the question are allowed.</summary>
    public int[] AnswerMethods => [.. SplitList(TextAt(6)).Select(ParseInteger)];

    /// <summary>The id of the attempt; empty if the exam's author is only trying the exam out.</summary>
    public string AttemptId => TextAt(7);

    /// <summary>The key with which the program encrypts its own copy of the attempt on the pupil's computer.</summary>
    public string AttemptKey => TextAt(8);

    static string[] SplitList(string text) => text is "" or "NULL" ? [] : text.Split('!');
}

/// <summary>
/// A question that a teacher can choose for an exam (<see cref="ExamEndpoints.QuestionsOfLessons"/>). Before the questions, the reply has rows with
/// the names of skills and difficulties.
/// </summary>
public sealed class SelectableQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public bool IsSkill => TextAt(2) == "-1";
    public bool IsDifficulty => TextAt(2) == "-2";
    public bool IsQuestion => !IsSkill && !IsDifficulty;

    /// <summary>The id of the skill or difficulty, in a row that names one.</summary>
    public string GroupId => TextAt(0);
    public string GroupName => TextAt(1);

    public int QuestionId => NumberAt(0);
    public string LessonId => TextAt(1);
    public Mastery Difficulty => (Mastery)NumberAt(2);
    public string SkillId => TextAt(3);
    public string LessonNameKey => TextAt(4);
    public string Grade => TextAt(5);
}

/// <summary>A random question that the server suggests to an exam's author (<see cref="ExamEndpoints.SuggestQuestions"/>).</summary>
public sealed class SuggestedQuestionRow(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public int QuestionId => NumberAt(2);
    public string LessonNameKey => TextAt(6);
    public string SkillName => TextAt(8);
    public Mastery Difficulty => (Mastery)NumberAt(9);
    public string DifficultyName => TextAt(10);
    public string Grade => TextAt(11);
}
