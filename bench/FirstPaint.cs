using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Vantoq.Bench;

/// <summary>
/// Starts the published program, with its server and its first scene, in turns compiled natively (AOT) and compiled ahead for .NET (ReadyToRun). The option
/// is how many times today's stock of questions to build in: <c>first 10</c>.
/// </summary>
sealed class FirstPaint : Measurement
{
    static readonly string[] ahead =
    [
        "-p:PublishAot=false",
        "--self-contained",
        "-p:PublishReadyToRun=true",
        "-p:PublishReadyToRunComposite=true",
    ];
    public override string Name => "first";
    public override string What => "from the start of the native program to its first picture, and how long it takes to compile";

    protected override void Measure(string[] options)
    {
        var place = Directory.CreateTempSubdirectory("vantoq");
        var source = LargerStock.Make(
            place.CreateSubdirectory("source").FullName,
            options is [var times] ? int.Parse(times, NumberText.Culture) : 1
        );
        Publish(source, place.CreateSubdirectory("ahead").FullName, ahead);
        var watch = Stopwatch.StartNew();
        Publish(source, place.CreateSubdirectory("native").FullName, []);
        Tell("compiling the native program", watch.Elapsed.TotalSeconds, "s", atMost: 180);

        var data = place.CreateSubdirectory("data").FullName;
        var (before, now) = (new List<double>(), new List<double>());
        for (int i = 0; i <= 15; i++) // in turns, and the best of each counts: a busy machine only ever slows them
        {
            before.Add(Start(Path.Combine(place.FullName, "ahead"), data));
            now.Add(Start(Path.Combine(place.FullName, "native"), data));
            if (i > 0)
                continue;
            // the first start of each also filled the school's database, so it doesn't count
            before.Clear();
            now.Clear();
        }
        place.Delete(recursive: true);
        var slower = Tell("first picture, compiled ahead", before.Min(), "ms");
        var native = Tell("first picture, native", now.Min(), "ms");
        Tell("native / compiled ahead", native / slower, "times", atMost: .5);
    }

    static void Publish(string source, string folder, string[] options)
    {
        var project = Path.Combine(source, "src", "Desktop");
        using var publishing = Process.Start(
            "dotnet",
            ["publish", project, "-r", RuntimeInformation.RuntimeIdentifier, "-o", folder, "-v", "q", "-clp:NoSummary", .. options]
        );
        publishing.WaitForExit();
        if (publishing.ExitCode != 0)
            throw new InvalidOperationException("The program could not be published.");
    }

    /// <summary>The milliseconds from the start until the program logs that its first picture was drawn.</summary>
    static double Start(string folder, string data)
    {
        var log = Path.Combine(data, "vantoq.log");
        File.Delete(log);
        var watch = Stopwatch.StartNew();
        using var program = Process.Start(
            new ProcessStartInfo(Path.Combine(folder, "Vantoq"))
            {
                Environment = { ["VANTOQ_DataFolder"] = data, ["VANTOQ_FirstScene"] = Screens.SignIn },
            }
        )!;
        while (!File.Exists(log) || !Said(log).Contains(Desktop.Program.FirstPicture))
        {
            if (program.HasExited || watch.Elapsed.TotalMinutes > 1)
                throw new InvalidOperationException("The program shows no picture.");
            Thread.Sleep(1);
        }
        var taken = watch.Elapsed.TotalMilliseconds;
        program.Kill();
        program.WaitForExit();
        return taken;
    }

    static string Said(string log)
    {
        using var reader = new StreamReader(new FileStream(log, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        return reader.ReadToEnd();
    }
}
