namespace Vantoq.Stock;

/// <summary>A part of a bank. Each question is listed under its number and the ways to answer it.</summary>
public sealed class Section
{
    internal List<(int Number, int[] Ways, Func<Question> Build)> Questions { get; } = [];
    public Func<Question> this[int number, params int[] ways]
    {
        set => Questions.Add((number, ways, value));
    }
}

/// <summary>
/// A bank made of sections, each in a file of its own. The sections are created when a question is first needed, and the bank's
/// texts, pictures and widgets are read when the first question is built. Each number is in one section only.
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
