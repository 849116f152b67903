/*
 * Times initQuestions for the whole stock without a filter, and then for ten numbers picked at
 * random, with the banks set before TheMain is made.
 */
using Vantoq.Stock;

namespace Vantoq.Bench;

sealed class BankBench : Measurement
{
    public override string Name => "banks";
    public override string Description => "asking the question stock for an exercise";

    protected override void Measure(string[] options)
    {
        QuestionStock.Banks = Banks.All;
        var main = new TheMain();
        int[] questionNumbers = [.. Banks.All.SelectMany(bank => bank.AnswerTypes.Keys)];
        // Runs inside the timed action, so the picking counts too. The ten picks are independent,
        // so a number can come twice.
        string[] PickExercise() => [.. Enumerable.Range(0, 10).Select(_ => RandomSource.Pick(questionNumbers).ToString())];
        MeasureTime($"All {questionNumbers.Length} questions", () => main.initQuestions(useFilter: false, null));
        MeasureTime(
            $"Ten questions of {questionNumbers.Length}",
            () => main.initQuestions(useFilter: true, PickExercise()),
            repetitions: 100,
            limitMilliseconds: 1
        );
    }
}
