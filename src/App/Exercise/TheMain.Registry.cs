namespace Vantoq.App;

public sealed partial class TheMain
{
    /// <summary>Builds the questions asked for, or the whole stock. The first table that knows a number wins, class questions before templates.</summary>
    public void initQuestions(bool useFilter, IEnumerable<string>? neededQuestions)
    {
        (allQuestionsDictionary, questionsAnswersTypes) = ([], []);
        var needed = useFilter ? neededQuestions!.ToHashSet() : null;
        foreach (var table in Banks.SelectMany(b => b.ClassQuestions).Concat(Banks.SelectMany(b => b.Templates)))
            foreach (var (number, build) in needed == null ? table : table.Of(needed))
                if (!allQuestionsDictionary.ContainsKey(number)) allQuestionsDictionary.Add(number, Named(build(), number));
        foreach (var bank in Banks)
            foreach (var (number, methods) in bank.AnswerTypes) questionsAnswersTypes.TryAdd(number, methods);
    }

    static Question Named(Question question, int number)
    {
        question.Name = $"{number}";
        var variants = question.getMultiQuestionList() ?? [];
        for (int i = 0; i < variants.Count; i++) variants[i].Name = $"{number}_{i + 1}";
        return question;
    }
}
