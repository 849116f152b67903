/*
 * Checks questions by drawing them many times, writes their faults to the standard output and
 * reports success only if there are none. Run gets its lines from FaultsOf directly or, above 100
 * questions, from CheckInSeveralProcesses, which starts this same tool for each chunk. Parent and
 * child therefore share a format: one fault per line, with the question's name first.
 */
using System.Diagnostics;

namespace Vantoq.Tools;

/// <summary>
/// Draws questions many times and lists their faults. Many questions are divided among several processes instead of threads, because a process has
/// only one current language and one stage.
/// </summary>
sealed class CheckTool : Tool
{
    const int DefaultDrawCount = 200,
        QuestionsPerProcess = 100,
        MaxPrintedFaults = 6;
    public override string Name => "check";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "draws each question 200 times in both languages and names its faults; without questions, the whole stock";

    public override bool Run(ToolOptions options)
    {
        var numbers = QuestionFinder.FindNumbers(options.Arguments);
        var faults =
            numbers.Count > QuestionsPerProcess
                ? CheckInSeveralProcesses(numbers, options)
                : numbers.SelectMany(number => FaultsOf(number, options));
        var faultyQuestions = new HashSet<string>();
        foreach (var fault in faults)
        {
            faultyQuestions.Add(fault.Split(' ')[0]);
            Console.WriteLine(fault);
        }
        // The summary goes to the error output because a parent process takes each line of the
        // standard output for a fault.
        Console.Error.WriteLine($"{numbers.Count} questions, {faultyQuestions.Count} of them with faults.");
        return faultyQuestions.Count == 0;
    }

    static IEnumerable<string> FaultsOf(int number, ToolOptions options)
    {
        RandomSource.Seed(options.Seed);
        var (build, drawCount) = (QuestionStock.FindBuilder(number)!, options.DrawCount ?? DefaultDrawCount);
        var faults = QuestionCheck.FindFaults(
            build,
            QuestionStock.Banks.First(bank => bank.AnswerTypes.ContainsKey(number)).AnswerTypes[number],
            drawCount
        );
        // The content is examined only if the first check found nothing, and missing content is
        // reported as a single fault instead of running ContentCheck.
        if (faults.Count == 0 && QuestionFinder.TrialQuestions.HasOwnContent(number))
            faults = ReadyQuestions.FindMissingContent(build) is { Count: > 0 } missing
                ? [$"isn't ready, and no pupil gets it. To be written: {string.Join(", ", missing)}"]
                : ContentCheck.FindFaults(build, drawCount);
        if (faults.Count > MaxPrintedFaults)
            faults = [.. faults.Take(MaxPrintedFaults), $"and {faults.Count - MaxPrintedFaults} more"];
        // Line breaks within a fault become spaces, since the parent splits a child's output into
        // faults at line breaks.
        return faults.Select(fault => $"{QuestionFinder.TrialQuestions.NameOf(number)} {fault.ReplaceLineEndings(" ")}");
    }

    /// <summary>
    /// With 250 questions, three processes get 100, 100 and 50. AsOrdered keeps the faults in the
    /// order of the questions, and NotBuffered passes them on without collecting the whole result
    /// first.
    /// </summary>
    static IEnumerable<string> CheckInSeveralProcesses(List<int> numbers, ToolOptions options) =>
        numbers
            .Chunk(QuestionsPerProcess)
            .AsParallel()
            .AsOrdered()
            .WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .SelectMany(chunk =>
            {
                string[] arguments =
                [
                    typeof(CheckTool).Assembly.Location,
                    "check",
                    .. chunk.Select(QuestionFinder.TrialQuestions.NameOf),
                    "--seed",
                    $"{options.Seed}",
                    "--draws",
                    $"{options.DrawCount ?? DefaultDrawCount}",
                ];
                using var process = Process.Start(
                    new ProcessStartInfo("dotnet", arguments) { RedirectStandardOutput = true, RedirectStandardError = true }
                )!;
                var errorOutput = process.StandardError.ReadToEndAsync();
                var faults = process.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
                process.WaitForExit();
                // the exit code is 0 without faults and 1 with faults; other codes mean that the process has crashed
                return process.ExitCode is 0 or 1 ? faults : throw new InvalidOperationException(errorOutput.Result);
            });
}
