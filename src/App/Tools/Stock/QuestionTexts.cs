using System.Text;

namespace Vantoq.App;

/// <summary>Lists questions of the program by their texts and answers.</summary>
public static class QuestionTexts
{
    /// <summary>The numbers of the questions that are suggested for a review of texts.</summary>
    public static readonly IReadOnlyList<int> SuggestedNumbers = [.. Enumerable.Range(3090, 12), .. Enumerable.Range(4213, 7), 4221];

    /// <summary>Creates a table for a review of texts: a row for each variant of each question. Numbers without a question are left out.</summary>
    public static IReadOnlyList<IReadOnlyList<string>> CreateReviewTable(IEnumerable<int> numbers) =>
        [
            ["Questions Text For AI"],
            ["QusID", "QusState", "QuestionText"],
            .. numbers.SelectMany(RowsOf),
        ];

    static IEnumerable<IReadOnlyList<string>> RowsOf(int number)
    {
        if (QuestionStock.FindBuilder(number)?.Invoke() is not { } question)
            yield break;
        for (int variantNumber = 1; variantNumber <= question.numofstates; variantNumber++)
        {
            var variant = question.SelectVariant(variantNumber);
            variant.getLimitations();
            yield return [NumberText.Format(number), NumberText.Format(variantNumber), variant.getAIQuestion()];
        }
    }

    /// <summary>
    /// Writes texts to a CSV file, each with its question and variant ("1586_2").
    /// Commas in a text become Arabic ones, as a Latin comma separates fields.
    /// </summary>
    public static void ExportToCSV(IReadOnlyDictionary<string, string> texts, string file)
    {
        static string ToField(string text) => $"'{text.Replace(',', '،')}'";
        File.WriteAllLines(
            file,
            ["qusID_State,QusText", .. texts.Select(entry => $"{ToField(entry.Key)},{ToField(entry.Value)}")],
            Encoding.UTF8
        );
    }

    /// <summary>Finds the questions with exactly these answer methods, such as "1,5", and a single answer in at least one variant.</summary>
    public static IEnumerable<int> FindByAnswerMethods(string answerMethods) =>
        QuestionStock
            .Banks.SelectMany(bank => bank.AnswerTypes)
            .DistinctBy(entry => entry.Key)
            .Where(entry => entry.Value == answerMethods)
            .Select(entry => entry.Key)
            .Where(HasOneAnswer)
            .Order();

    static bool HasOneAnswer(int number) =>
        QuestionStock.FindBuilder(number)?.Invoke() is { } question
        && (question.getMultiQuestionList() ?? [question]).Exists(variant => variant.answerNum == 1);
}
