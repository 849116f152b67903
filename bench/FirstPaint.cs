using System.Diagnostics;
using Avalonia;

namespace Vantoq.Bench;

/// <summary>Starts this program anew for every window, so that the time counts from the start of a process.</summary>
sealed class FirstPaint : Measurement
{
    const string Painted = "painted";
    public override string Name => "first";
    public override string What => "from the program's start to the first picture, beside an empty window of the toolkit";

    protected override void Measure(string[] options)
    {
        if (options.Length > 0) { Show(options[0]); return; }
        var (bare, scene) = (new List<double>(), new List<double>());
        for (int i = 0; i < 9; i++) // in turns, so that a busy machine slows both
        {
            bare.Add(Start("bare"));
            scene.Add(Start("scene"));
        }
        var toolkit = Tell("empty window of the toolkit", Median(bare), "ms");
        var ours = Tell("first scene", Median(scene), "ms");
        Tell("first scene / empty window", ours / toolkit, "times", atMost: 1.2);
    }

    static double Start(string what)
    {
        var watch = Stopwatch.StartNew();
        using var child = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, ["first", what]) { RedirectStandardOutput = true })!;
        while (child.StandardOutput.ReadLine() is var line && line != Painted) if (line == null) throw new InvalidOperationException($"The window \"{what}\" was never painted.");
        var taken = watch.Elapsed.TotalMilliseconds;
        child.WaitForExit();
        return taken;
    }

    static void Show(string what) => Windows.Run(what == "bare" ? AppBuilder.Configure<Application>() : ViewApplication.Builder, async () =>
    {
        var stage = new Stage();
        if (what != "bare") stage.Show(WidgetScene.Arabic());
        var window = await Windows.Open(what == "bare" ? null : new StageView(stage));
        Console.WriteLine(Painted);
        window.Close();
    });
}
