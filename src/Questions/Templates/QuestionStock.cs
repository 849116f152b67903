namespace Vantoq.Questions;

/// <summary>All questions that the program knows.</summary>
public static class QuestionStock
{
    /// <summary>In the order in which a number is looked for.</summary>
    public static IReadOnlyList<IQuestionBank> Banks { get; set; } = [];

    /// <summary>What builds the question that a number stands for: the first table that knows it, class questions before templates.</summary>
    public static Func<Question>? Builder(int number)
    {
        var tables = Banks.SelectMany(bank => bank.ClassQuestions).Concat(Banks.SelectMany(bank => bank.Templates));
        var first = tables.FirstOrDefault(table => table.ContainsKey(number));
        return first?[number] is { } build ? () => Named(build(), number) : null;
    }

    static Question Named(Question question, int number)
    {
        var variants = question.getMultiQuestionList() ?? [];
        for (int i = 0; i < variants.Count; i++)
            (variants[i].Name, variants[i].ways) = ($"{number}_{i + 1}", WaysOf(number));
        (question.Name, question.ways) = ($"{number}", WaysOf(number));
        return question;
    }

    /// <summary>The ids of the ways to answer a question. One without any is never shown.</summary>
    static List<int> WaysOf(int number)
    {
        var ids = Banks.FirstOrDefault(bank => bank.AnswerTypes.ContainsKey(number))?.AnswerTypes[number].Split(',') ?? [];
        return [.. ids.Select(id => int.TryParse(id, out var way) ? way : 0).Where(AnswerMethods.All.ContainsKey)];
    }
}
