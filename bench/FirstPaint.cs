using System.Diagnostics;
using System.Runtime.InteropServices;
using Avalonia;
using Avalonia.Controls;
using Avalonia.Threading;

namespace Vantoq.Bench;

/// <summary>
/// Runs the whole program, with its server and its first scene, in a process of its own each time, and beside it an empty
/// window. Both are published as users get the program: an ordinary build would mostly measure how it is compiled at each start.
/// </summary>
sealed class FirstPaint : Measurement
{
    const string Painted = "painted";
    public override string Name => "first";
    public override string What => "from the program's start to the first picture, beside an empty window of the toolkit";

    protected override void Measure(string[] options)
    {
        if (options.Length > 0) { Show(options[0]); return; }
        var place = Directory.CreateTempSubdirectory("vantoq");
        Environment.SetEnvironmentVariable("VANTOQ_DataFolder", place.CreateSubdirectory("data").FullName);
        var published = Publish(place.CreateSubdirectory("program").FullName);
        Start(published, "program"); // the very first one fills the school's database
        var (bare, program) = (new List<double>(), new List<double>());
        for (int i = 0; i < 15; i++) // in turns, so that a busy machine slows both
        {
            bare.Add(Start(published, "bare"));
            program.Add(Start(published, "program"));
        }
        place.Delete(recursive: true);
        var toolkit = Tell("empty window of the toolkit", Median(bare), "ms");
        var ours = Tell("first scene", Median(program), "ms");
        Tell("first scene / empty window", ours / toolkit, "times", atMost: 1.2);
    }

    static string Publish(string folder)
    {
        var project = Path.Combine(Content.Folder, "..", "bench");
        using var publishing = Process.Start("dotnet", ["publish", project, "-c", "Release", "-r", RuntimeInformation.RuntimeIdentifier, "--self-contained", "-p:PublishReadyToRun=true", "-p:PublishReadyToRunComposite=true", "-o", folder, "-v", "q", "-clp:NoSummary"]);
        publishing.WaitForExit();
        if (publishing.ExitCode != 0) throw new InvalidOperationException("The program could not be published.");
        return Path.Combine(folder, Path.GetFileName(Environment.ProcessPath!));
    }

    static double Start(string program, string what)
    {
        var watch = Stopwatch.StartNew();
        using var child = Process.Start(new ProcessStartInfo(program, ["first", what]) { RedirectStandardOutput = true })!;
        while (child.StandardOutput.ReadLine() is var line && line != Painted) if (line == null) throw new InvalidOperationException($"The window \"{what}\" was never painted.");
        var taken = watch.Elapsed.TotalMilliseconds;
        child.WaitForExit();
        return taken;
    }

    static void Show(string what)
    {
        Window.WindowOpenedEvent.AddClassHandler<Window>(async (window, _) =>
        {
            await Windows.Painted(window).ConfigureAwait(false); // the window's own thread may be at the next frame already
            Console.WriteLine(Painted);
            Dispatcher.UIThread.Post(window.Close);
        });
        if (what == "program") Desktop.Program.Main([]);
        else AppBuilder.Configure<Application>().UsePlatformDetect().StartWithClassicDesktopLifetime([], desktop => desktop.Startup += (_, _) => desktop.MainWindow = new Window());
    }
}
