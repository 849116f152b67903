namespace Vantoq.Stock;

/// <summary>A chapter of a bank: each question behind its number and the ways to answer it.</summary>
public sealed class Section
{
    internal List<(int Number, int[] Ways, Func<Question> Build)> Questions { get; } = [];
    public Func<Question> this[int number, params int[] ways]
    {
        set => Questions.Add((number, ways, value));
    }
}

/// <summary>
/// A bank made of sections, each in a file of its own. They come into being when a question is asked for, and the bank's
/// texts, pictures and widgets are read when the first one is built. A number stands in one section only.
/// </summary>
public abstract class Bank : IQuestionBank
{
    readonly Lazy<QuestionTable> templates;
    readonly Lazy<Dictionary<int, string>> answerTypes;

    protected Bank(Func<Section[]> sections)
    {
        templates = new(() =>
        {
            var table = new QuestionTable();
            foreach (var (number, _, build) in sections().SelectMany(section => section.Questions))
                table.Add(number, () =>
                {
                    Terms.TakeBank(GetType().Name);
                    return build();
                });
            return table;
        });
        answerTypes = new(() =>
            sections().SelectMany(section => section.Questions).ToDictionary(q => q.Number, q => string.Join(',', q.Ways))
        );
    }

    public IReadOnlyList<QuestionTable> Templates => [templates.Value];
    public IReadOnlyDictionary<int, string> AnswerTypes => answerTypes.Value;
}
