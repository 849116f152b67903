/*
 * Draws each requested question repeatedly and prints one line for each fault found. Run checks up
 * to 100 questions in this process through FaultsOf; more go to ShareOut, which runs the same
 * command on chunks in child processes and passes their output lines on. Both sequences are lazy,
 * so questions are checked while Run prints and counts.
 */
using System.Diagnostics;

namespace Vantoq.Tools;

/// <summary>Draws questions many times and names what is wrong with them. Many questions are shared out among processes, since a process keeps one language and one stage.</summary>
sealed class Check : Tool
{
    /// <summary>
    /// InOneProcess is both the threshold and the chunk size, so a child that gets one chunk stays
    /// within the threshold and starts no processes of its own.
    /// </summary>
    const int UsualDraws = 200,
        InOneProcess = 100,
        Shown = 6;
    public override string Name => "check";
    public override string Usage => "QUESTIONS";
    public override string Description =>
        "draws each question 200 times in both languages and names its faults; without questions, the whole stock";

    public override bool Run(ToolOptions options)
    {
        var numbers = QuestionNames.Numbers(options.Arguments);
        var faults = numbers.Count > InOneProcess ? ShareOut(numbers, options) : numbers.SelectMany(number => FaultsOf(number, options));
        var faulty = new HashSet<string>();
        foreach (var fault in faults)
        {
            // Each line begins with the question's name, so a question with three faults is
            // counted once.
            faulty.Add(fault.Split(' ')[0]);
            Console.WriteLine(fault);
        }
        Console.Error.WriteLine($"{numbers.Count} questions, {faulty.Count} of them with faults.");
        return faulty.Count == 0;
    }

    static IEnumerable<string> FaultsOf(int number, ToolOptions options)
    {
        // Seeding anew for each question keeps its draws independent of the questions checked
        // before it, and so of how they are shared out.
        Chance.Seed(options.Seed);
        var (build, draws) = (QuestionStock.Builder(number)!, options.Draws ?? UsualDraws);
        var faults = QuestionCheck.Of(
            build,
            QuestionStock.Banks.First(bank => bank.AnswerTypes.ContainsKey(number)).AnswerTypes[number],
            draws
        );
        if (faults.Count == 0 && QuestionNames.Trial.HasOwnWords(number))
            faults = ReadyQuestions.Missing(build) is { Count: > 0 } missing
                ? [$"isn't ready, and no pupil gets it. To be written: {string.Join(", ", missing)}"]
                : ContentCheck.Of(build, draws);
        // Nine faults become the first six and the line "and 3 more".
        if (faults.Count > Shown)
            faults = [.. faults.Take(Shown), $"and {faults.Count - Shown} more"];
        return faults.Select(fault => $"{QuestionNames.Trial.NameOf(number)} {fault.ReplaceLineEndings(" ")}");
    }

    static IEnumerable<string> ShareOut(List<int> numbers, ToolOptions options) =>
        numbers
            .Chunk(InOneProcess)
            .AsParallel()
            .AsOrdered()
            .WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .SelectMany(chunk =>
            {
                string[] order =
                [
                    typeof(Check).Assembly.Location,
                    "check",
                    .. chunk.Select(QuestionNames.Trial.NameOf),
                    "--seed",
                    $"{options.Seed}",
                    "--draws",
                    $"{options.Draws ?? UsualDraws}",
                ];
                using var part = Process.Start(
                    new ProcessStartInfo("dotnet", order) { RedirectStandardOutput = true, RedirectStandardError = true }
                )!;
                // Reading the errors asynchronously while the output is read keeps a child from
                // blocking on a full error pipe.
                var trouble = part.StandardError.ReadToEndAsync();
                var faults = part.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
                part.WaitForExit();
                return part.ExitCode is 0 or 1 ? faults : throw new InvalidOperationException(trouble.Result);
            });
}
