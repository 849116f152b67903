namespace Vantoq.App;

public sealed partial class TheMain
{
    /// <summary>Builds the questions asked for, or the whole stock. The first table that knows a number wins, class questions before templates.</summary>
    public void initQuestions(bool useFilter, IEnumerable<string>? neededQuestions)
    {
        (allQuestionsDictionary, questionsAnswersTypes) = ([], []);
        var needed = useFilter ? neededQuestions!.Select(n => int.TryParse(n, out var number) && number.ToString() == n ? number : -1).ToHashSet() : null;
        foreach (var table in Banks.SelectMany(b => b.ClassQuestions).Concat(Banks.SelectMany(b => b.Templates)))
            foreach (var number in needed ?? (IEnumerable<int>)table.Keys)
                if (!allQuestionsDictionary.ContainsKey(number) && table.TryGetValue(number, out var build)) allQuestionsDictionary.Add(number, build());
        foreach (var bank in Banks)
            foreach (var (number, methods) in bank.AnswerTypes) questionsAnswersTypes.TryAdd(number, methods);
    }
}
