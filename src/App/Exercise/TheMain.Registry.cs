namespace Vantoq.App;

public sealed partial class TheMain
{
    /// <summary>Builds the questions asked for, or the whole stock.</summary>
    public void initQuestions(bool useFilter, IEnumerable<string>? neededQuestions)
    {
        (allQuestionsDictionary, questionsAnswersTypes) = ([], new(QuestionStock.Banks.Sum(bank => bank.AnswerTypes.Count)));
        var stock = QuestionStock.Banks.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates)).SelectMany(table => table.Keys);
        foreach (var number in (useFilter ? neededQuestions!.Select(PlainNumber).OfType<int>() : stock).Distinct())
            if (QuestionStock.Builder(number) is { } build)
                allQuestionsDictionary.Add(number, build());
        foreach (var bank in QuestionStock.Banks)
        foreach (var (number, methods) in bank.AnswerTypes)
            questionsAnswersTypes.TryAdd(number, methods);
    }

    /// <summary>Only "42" is question 42, not "042" or "42_1".</summary>
    static int? PlainNumber(string text) => int.TryParse(text, out var number) && text == NumberText.Of(number) ? number : null;
}
