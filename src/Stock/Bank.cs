namespace Vantoq.Stock;

/// <summary>
/// A part of a question bank. The indexer adds a question with its number and its answer methods: <c>[1218, Choose, Write] = …</c>.
/// </summary>
public sealed class Section
{
    internal List<(int Number, int[] AnswerMethodIds, Func<Question> Build)> Questions { get; } = [];
    public Func<Question> this[int number, params int[] answerMethodIds]
    {
        set => Questions.Add((number, answerMethodIds, value));
    }
}

/// <summary>
/// A question bank that consists of sections, each in its own file. The sections are created when a question is first needed; the bank's texts,
/// pictures and widgets are loaded when the first question is created. No two sections may have the same question number.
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
                    Terms.LoadBank(GetType().Name);
                    return build();
                });
            return table;
        });
        answerTypes = new(() =>
            sections()
                .SelectMany(section => section.Questions)
                .ToDictionary(question => question.Number, question => string.Join(',', question.AnswerMethodIds))
        );
    }

    public IReadOnlyList<QuestionTable> Templates => [templates.Value];
    public IReadOnlyDictionary<int, string> AnswerTypes => answerTypes.Value;
}
