namespace Vantoq.Questions;

/// <summary>Maps question numbers to functions that create the questions: <c>[2497] = () => new SimpleQuestion(…)</c>.</summary>
public sealed class QuestionTable : Dictionary<int, Func<Question>>;

/// <summary>
/// A collection of numbered questions. Several banks can have a question with the same number. Then a question with a class of its own takes
/// precedence over a template. Among questions of the same kind, the one in the earlier bank takes precedence.
/// </summary>
public interface IQuestionBank
{
    /// <summary>Questions that have a class of their own.</summary>
    IReadOnlyList<QuestionTable> ClassQuestions => [];

    /// <summary>Questions that are defined by data for a template class.</summary>
    IReadOnlyList<QuestionTable> Templates => [];

    /// <summary>Maps question numbers to the ids of suitable answer methods, such as "1,5". A question without an entry is never shown.</summary>
    IReadOnlyDictionary<int, string> AnswerTypes { get; }
}
