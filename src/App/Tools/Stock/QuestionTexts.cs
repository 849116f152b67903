using System.Text;

namespace Vantoq.App;

/// <summary>What the program knows of its questions without showing them.</summary>
public static class QuestionTexts
{
    /// <summary>The numbers that are suggested for a review.</summary>
    public static readonly IReadOnlyList<int> Usual = [.. Enumerable.Range(3090, 12), .. Enumerable.Range(4213, 7), 4221];

    /// <summary>A table for somebody who reviews texts: each state of each question with its variables and answers. Unknown numbers are left out.</summary>
    public static IReadOnlyList<IReadOnlyList<string>> ForReview(IEnumerable<int> numbers) =>
        [
            ["Questions Text For AI"],
            ["QusID", "QusState", "QuestionText"],
            .. numbers.SelectMany(Rows),
        ];

    static IEnumerable<IReadOnlyList<string>> Rows(int number)
    {
        if (QuestionStock.Builder(number)?.Invoke() is not { } entry)
            yield break;
        for (int state = 1; state <= entry.numofstates; state++)
        {
            var question = entry.InState(state);
            question.getLimitations();
            yield return [NumberText.Of(number), NumberText.Of(state), question.getAIQuestion()];
        }
    }

    /// <summary>Writes texts by the names of their questions, such as "1586_2". Only the comma between the two stays a Latin one.</summary>
    public static void ExportToCSV(IReadOnlyDictionary<string, string> texts, string file)
    {
        static string Field(string text) => $"'{text.Replace(',', '،')}'";
        File.WriteAllLines(file, ["qusID_State,QusText", .. texts.Select(one => $"{Field(one.Key)},{Field(one.Value)}")], Encoding.UTF8);
    }

    /// <summary>Questions with one answer that can be given in exactly these ways, "1,5".</summary>
    public static IEnumerable<int> AnsweredBy(string ways) =>
        QuestionStock
            .Banks.SelectMany(bank => bank.AnswerTypes)
            .DistinctBy(entry => entry.Key)
            .Where(entry => entry.Value == ways)
            .Select(entry => entry.Key)
            .Where(HasOneAnswer)
            .Order();

    static bool HasOneAnswer(int number) =>
        QuestionStock.Builder(number)?.Invoke() is { } entry
        && (entry.getMultiQuestionList() ?? [entry]).Exists(question => question.answerNum == 1);
}
