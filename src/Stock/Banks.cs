/*
 * Turns a question number into a new question by searching the banks in list order. Build asks
 * FindBankWith for the first bank whose AnswerTypes has the number, takes the matching table from
 * that bank's Templates and invokes the stored delegate. That call loads the bank's terms before
 * the question is built. Each bank searched creates its sections on the way, so a late match or a
 * miss costs more than an early hit.
 */
global using static Vantoq.Questions.AnswerMethods;
global using static Vantoq.Stock.Authoring;

namespace Vantoq.Stock;

/// <summary>Lists all question banks, in the order in which they are searched for a question number.</summary>
public static class Banks
{
    public static IReadOnlyList<IQuestionBank> All { get; } =
    [
        new MainOld2(),
        new MainOld(),
        new MainTarsk(),
        new MainOrvy(),
        new MainOrvy2(),
        new MainOrvy3(),
        new MainBelvor(),
        new MainQuenli(),
        new MainQuenli2(),
        new MainQuenli3(),
        new MainYnnis(),
        new MainTarsk2(),
        new MainBelvor2(),
    ];

    /// <summary>
    /// If two banks hold the same number, the earlier one in All wins; null means that no bank has
    /// it.
    /// </summary>
    public static IQuestionBank? FindBankWith(int number) => All.FirstOrDefault(bank => bank.AnswerTypes.ContainsKey(number));

    public static Question Build(int number)
    {
        // A null bank carries through to a null table, so an unknown number ends in the exception
        // below.
        var table = FindBankWith(number)?.Templates.FirstOrDefault(table => table.ContainsKey(number));
        return (table ?? throw new KeyNotFoundException($"No bank has question {number}."))[number]();
    }
}
