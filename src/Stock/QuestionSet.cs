namespace Vantoq.Stock;

/// <summary>
/// Questions by their numbers. They are the banks' own, but for those that the set asks in a form of its own, which stand behind it:
/// <code>new([1431, 1434]) { [1434, Choose, Write] = () => Simple(…) }</code>
/// Such a form has no texts and pictures of its own, and the bank's needn't suit it: pupils meet the bank's question.
/// </summary>
public class QuestionSet(IReadOnlyList<int> numbers)
{
    readonly Dictionary<int, (string Ways, Func<Question> Build)> own = [];
    public IReadOnlyDictionary<int, (string Ways, Func<Question> Build)> Own => own;

    public Func<Question> this[int number, params int[] ways]
    {
        set => own.Add(number, (string.Join(',', ways), value));
    }

    /// <summary>Asks its questions as other sets do, but for some.</summary>
    public QuestionSet TakeForms(IEnumerable<QuestionSet> others, int[] besides)
    {
        foreach (var (number, form) in others.SelectMany(set => set.own))
            if (numbers.Contains(number) && !besides.Contains(number))
                own.TryAdd(number, form);
        return this;
    }

    /// <summary>Numbers of questions that stand in the set or in a bank.</summary>
    public IEnumerable<int> Numbers => numbers.Where(number => own.ContainsKey(number) || Banks.Holding(number) != null);

    /// <summary>New questions, with texts in today's language.</summary>
    public Dictionary<int, Question> getQuestions() => Numbers.ToDictionary(number => number, Build);

    /// <summary>The ways to answer each of them, as "1,5".</summary>
    public Dictionary<int, string> getQuestionsAnswerTypes() =>
        Numbers.ToDictionary(
            number => number,
            number => own.TryGetValue(number, out var form) ? form.Ways : Banks.Holding(number)!.AnswerTypes[number]
        );

    public Question Build(int number)
    {
        var bank = Banks.Holding(number);
        if (!own.TryGetValue(number, out var form))
            return Banks.Build(number);
        if (bank != null)
            Terms.TakeBank(bank.GetType().Name); // the set's form speaks with the bank's texts
        return form.Build();
    }
}
