namespace Vantoq.Stock;

/// <summary>
/// A set of questions, given by their numbers. The questions come from the question banks, unless the set defines its own version:
/// <code>new([1431, 1434]) { [1434, Choose, Write] = () => Simple(…) }</code>
/// The set's own version uses the bank's texts and pictures, which may not match it. Pupils only get the bank's version.
/// </summary>
public class QuestionSet(IReadOnlyList<int> numbers)
{
    /// <summary>The questions that the set defines itself, with the ids of their answer methods ("1,5").</summary>
    readonly Dictionary<int, (string AnswerMethodIds, Func<Question> Build)> ownQuestions = [];
    public IReadOnlyDictionary<int, (string AnswerMethodIds, Func<Question> Build)> OwnQuestions => ownQuestions;

    public Func<Question> this[int number, params int[] answerMethodIds]
    {
        set => ownQuestions.Add(number, (string.Join(',', answerMethodIds), value));
    }

    /// <summary>Copies the versions that other sets define for this set's questions, except for the excluded question numbers.</summary>
    public QuestionSet TakeForms(IEnumerable<QuestionSet> otherSets, int[] excludedNumbers)
    {
        foreach (var (number, question) in otherSets.SelectMany(set => set.ownQuestions))
            if (numbers.Contains(number) && !excludedNumbers.Contains(number))
                ownQuestions.TryAdd(number, question);
        return this;
    }

    /// <summary>The numbers of the set's questions, without those that neither the set nor a bank defines.</summary>
    public IEnumerable<int> Numbers => numbers.Where(number => ownQuestions.ContainsKey(number) || Banks.FindBankWith(number) != null);

    /// <summary>Creates all questions of the set, with texts in the current language.</summary>
    public Dictionary<int, Question> getQuestions() => Numbers.ToDictionary(number => number, Build);

    /// <summary>Returns the ids of suitable answer methods for each question, such as "1,5".</summary>
    public Dictionary<int, string> getQuestionsAnswerTypes() =>
        Numbers.ToDictionary(
            number => number,
            number =>
                ownQuestions.TryGetValue(number, out var ownQuestion)
                    ? ownQuestion.AnswerMethodIds
                    : Banks.FindBankWith(number)!.AnswerTypes[number]
        );

    public Question Build(int number)
    {
        var bank = Banks.FindBankWith(number);
        if (!ownQuestions.TryGetValue(number, out var ownQuestion))
            return Banks.Build(number);
        if (bank != null)
            Terms.LoadBank(bank.GetType().Name); // the set's own version uses the bank's texts
        return ownQuestion.Build();
    }
}
