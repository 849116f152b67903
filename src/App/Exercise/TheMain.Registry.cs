namespace Vantoq.App;

public sealed partial class TheMain
{
    /// <summary>Creates the questions with the given ids or, without the filter, all questions of the program.</summary>
    public void initQuestions(bool useFilter, IEnumerable<string>? neededQuestions)
    {
        (allQuestionsDictionary, questionsAnswersTypes) = ([], new(QuestionStock.Banks.Sum(bank => bank.AnswerTypes.Count)));
        var allIds = QuestionStock.Banks.SelectMany(bank => bank.ClassQuestions.Concat(bank.Templates)).SelectMany(table => table.Keys);
        foreach (var questionId in (useFilter ? neededQuestions!.Select(ParseQuestionId).OfType<int>() : allIds).Distinct())
            if (QuestionStock.FindBuilder(questionId) is { } createQuestion)
                allQuestionsDictionary.Add(questionId, createQuestion());
        foreach (var bank in QuestionStock.Banks)
        foreach (var (questionId, methods) in bank.AnswerTypes)
            questionsAnswersTypes.TryAdd(questionId, methods);
    }

    /// <summary>Reads a question's id, such as "42". Returns null for other spellings, such as "042" or "42_1".</summary>
    static int? ParseQuestionId(string text) =>
        int.TryParse(text, out var questionId) && text == NumberText.Format(questionId) ? questionId : null;
}
