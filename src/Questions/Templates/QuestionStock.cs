namespace Vantoq.Questions;

/// <summary>Gives access to the questions of all question banks.</summary>
public static class QuestionStock
{
    /// <summary>All question banks, in the order in which they are searched for a question number.</summary>
    public static IReadOnlyList<IQuestionBank> Banks { get; set; } = [];

    /// <summary>
    /// Returns the function that creates the question with this number, or null. Questions with a class of their own take precedence over templates.
    /// </summary>
    public static Func<Question>? FindBuilder(int number)
    {
        var tables = Banks.SelectMany(bank => bank.ClassQuestions).Concat(Banks.SelectMany(bank => bank.Templates));
        var firstMatch = tables.FirstOrDefault(table => table.ContainsKey(number));
        return firstMatch?[number] is { } build ? () => SetNameAndMethods(build(), number) : null;
    }

    static Question SetNameAndMethods(Question question, int number)
    {
        var variants = question.getMultiQuestionList() ?? [];
        for (int i = 0; i < variants.Count; i++)
            (variants[i].Name, variants[i].answerMethodIds) = ($"{number}_{i + 1}", AnswerMethodIdsOf(number));
        (question.Name, question.answerMethodIds) = ($"{number}", AnswerMethodIdsOf(number));
        return question;
    }

    /// <summary>The ids of the answer methods that suit a question. A question without any is never shown.</summary>
    static List<int> AnswerMethodIdsOf(int number)
    {
        var ids = Banks.FirstOrDefault(bank => bank.AnswerTypes.ContainsKey(number))?.AnswerTypes[number].Split(',') ?? [];
        return [.. ids.Select(id => int.TryParse(id, out var methodId) ? methodId : 0).Where(AnswerMethods.Factories.ContainsKey)];
    }
}
