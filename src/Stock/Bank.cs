namespace Vantoq.Stock;

/// <summary>A chapter of a bank: each question behind its number and the ways to answer it.</summary>
public sealed class Section
{
    internal QuestionTable Questions { get; } = [];
    internal Dictionary<int, string> AnswerTypes { get; } = [];

    public Func<Question> this[int number, params int[] ways]
    {
        set
        {
            Questions.Add(number, value);
            AnswerTypes.Add(number, string.Join(',', ways));
        }
    }
}

/// <summary>A bank made of sections. A number stands in one of them only.</summary>
public abstract class Bank(params Section[] sections) : IQuestionBank
{
    public IReadOnlyList<QuestionTable> Templates { get; } = [.. sections.Select(s => s.Questions)];
    public IReadOnlyDictionary<int, string> AnswerTypes { get; } = sections.SelectMany(s => s.AnswerTypes).ToDictionary();
}
