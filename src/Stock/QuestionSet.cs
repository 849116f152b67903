namespace Vantoq.Stock;

/// <summary>
/// Questions by their numbers. They come from the banks, except for those to which the set gives a form of its own:
/// <code>new([1431, 1434]) { [1434, Choose, Write] = () => Simple(…) }</code>
/// Such a form uses the bank's texts and pictures, even if they don't suit it: pupils are only asked the bank's question.
/// </summary>
public class QuestionSet(IReadOnlyList<int> numbers)
{
    readonly Dictionary<int, (string Ways, Func<Question> Build)> own = [];
    public IReadOnlyDictionary<int, (string Ways, Func<Question> Build)> Own => own;

    public Func<Question> this[int number, params int[] ways]
    {
        set => own.Add(number, (string.Join(',', ways), value));
    }

    /// <summary>Takes over the forms that other sets define for its questions, except for the given numbers.</summary>
    public QuestionSet TakeForms(IEnumerable<QuestionSet> others, int[] besides)
    {
        foreach (var (number, form) in others.SelectMany(set => set.own))
            if (numbers.Contains(number) && !besides.Contains(number))
                own.TryAdd(number, form);
        return this;
    }

    /// <summary>The numbers for which the set or a bank has a question.</summary>
    public IEnumerable<int> Numbers => numbers.Where(number => own.ContainsKey(number) || Banks.Holding(number) != null);

    /// <summary>New questions, with texts in the current language.</summary>
    public Dictionary<int, Question> getQuestions() => Numbers.ToDictionary(number => number, Build);

    /// <summary>The ways to answer each question, as "1,5".</summary>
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
            Terms.TakeBank(bank.GetType().Name); // the set's form uses the bank's texts
        return form.Build();
    }
}
