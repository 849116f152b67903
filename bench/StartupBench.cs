using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vantoq.Bench;

/// <summary>
/// Measures how long the published program takes until its first picture, compiled natively (AOT) and compiled ahead for .NET (ReadyToRun).
/// An option says how many times a question bank is built in, to see how a larger program behaves: <c>first 10</c>.
/// </summary>
sealed class StartupBench : Measurement
{
    static readonly string[] readyToRunOptions =
    [
        "-p:PublishAot=false",
        "--self-contained",
        "-p:PublishReadyToRun=true",
        "-p:PublishReadyToRunComposite=true",
    ];
    public override string Name => "first";
    public override string Description => "from the start of the native program to its first picture, and how long it takes to compile";

    protected override void Measure(string[] options)
    {
        var temporaryFolder = Directory.CreateTempSubdirectory("vantoq");
        var source = LargerStock.CreateCopy(
            temporaryFolder.CreateSubdirectory("source").FullName,
            options is [var copies] ? int.Parse(copies, NumberText.Culture) : 1
        );
        Publish(source, temporaryFolder.CreateSubdirectory("ahead").FullName, readyToRunOptions);
        var watch = Stopwatch.StartNew();
        Publish(source, temporaryFolder.CreateSubdirectory("native").FullName, []);
        PrintResult("compiling the native program", watch.Elapsed.TotalSeconds, "s", atMost: 180);

        var dataFolder = temporaryFolder.CreateSubdirectory("data").FullName;
        var (readyToRunTimes, nativeTimes) = (new List<double>(), new List<double>());
        for (int i = 0; i <= 15; i++) // both in turns; the fastest start of each counts, because a busy computer only slows starts
        {
            readyToRunTimes.Add(MeasureStart(Path.Combine(temporaryFolder.FullName, "ahead"), dataFolder));
            nativeTimes.Add(MeasureStart(Path.Combine(temporaryFolder.FullName, "native"), dataFolder));
            if (i > 0)
                continue;
            // the first starts don't count, because they also fill the school's database
            readyToRunTimes.Clear();
            nativeTimes.Clear();
        }
        temporaryFolder.Delete(recursive: true);
        var readyToRunTime = PrintResult("first picture, compiled ahead", readyToRunTimes.Min(), "ms");
        var nativeTime = PrintResult("first picture, native", nativeTimes.Min(), "ms");
        PrintResult("native / compiled ahead", nativeTime / readyToRunTime, "times", atMost: .5);
    }

    static void Publish(string source, string folder, string[] options)
    {
        var project = Path.Combine(source, "src", "Desktop");
        using var process = Process.Start(
            "dotnet",
            ["publish", project, "-r", RuntimeInformation.RuntimeIdentifier, "-o", folder, "-v", "q", "-clp:NoSummary", .. options]
        );
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException("The program could not be published.");
    }

    /// <summary>Starts the program, and returns the milliseconds until it logs that its first picture was drawn.</summary>
    static double MeasureStart(string folder, string dataFolder)
    {
        var logFile = Path.Combine(dataFolder, "vantoq.log");
        File.Delete(logFile);
        var watch = Stopwatch.StartNew();
        using var program = Process.Start(
            new ProcessStartInfo(Path.Combine(folder, "Vantoq"))
            {
                Environment = { ["VANTOQ_DataFolder"] = dataFolder, ["VANTOQ_FirstScene"] = Screens.SignIn },
            }
        )!;
        while (!File.Exists(logFile) || !ReadLog(logFile).Contains(Desktop.Program.FirstFrameMessage))
        {
            if (program.HasExited || watch.Elapsed.TotalMinutes > 1)
                throw new InvalidOperationException("The program shows no picture.");
            Thread.Sleep(1);
        }
        var milliseconds = watch.Elapsed.TotalMilliseconds;
        program.Kill();
        program.WaitForExit();
        return milliseconds;
    }

    static string ReadLog(string logFile)
    {
        using var reader = new StreamReader(new FileStream(logFile, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
