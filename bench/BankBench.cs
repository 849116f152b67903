using Vantoq.Stock;

namespace Vantoq.Bench;

sealed class BankBench : Measurement
{
    public override string Name => "banks";
    public override string What => "asking the question stock for an exercise";

    protected override void Measure(string[] options)
    {
        QuestionStock.Banks = Banks.All;
        var main = new TheMain();
        int[] all = [.. Banks.All.SelectMany(bank => bank.AnswerTypes.Keys)];
        string[] Exercise() => [.. Enumerable.Range(0, 10).Select(_ => Chance.One(all).ToString())];
        Time($"All {all.Length} questions", () => main.initQuestions(useFilter: false, null));
        Time($"Ten questions of {all.Length}", () => main.initQuestions(useFilter: true, Exercise()), times: 100, limit: 1);
    }
}
