namespace Vantoq.Questions;

/// <summary>Questions by number, each behind the function that builds it: <c>[2497] = () => new SimpleQuestion(…)</c>.</summary>
public sealed class QuestionTable : Dictionary<int, Func<Question>>;

/// <summary>
/// A part of the question stock. If several questions have the same number, class questions of any bank win over templates, and otherwise the earlier
/// bank and the earlier table.
/// </summary>
public interface IQuestionBank
{
    /// <summary>Questions that have a class of their own.</summary>
    IReadOnlyList<QuestionTable> ClassQuestions => [];
    IReadOnlyList<QuestionTable> Templates => [];

    /// <summary>For each number the answer methods that suit it, as "1,5". A number without an entry is never shown.</summary>
    IReadOnlyDictionary<int, string> AnswerTypes { get; }
}
