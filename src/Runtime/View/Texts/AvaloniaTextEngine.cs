using System.Collections.Concurrent;
using Avalonia;

namespace Vantoq.Runtime;

/// <summary>Measures texts with the layouts that draw them.</summary>
public sealed class AvaloniaTextEngine : TextEngine
{
    /// <summary>Makes texts measurable. Without an application, as in a tool or a measurement, it starts the drawing libraries alone.</summary>
    public static void Start()
    {
        if (Application.Current == null)
            AppBuilder
                .Configure<Application>()
                .With(Fonts.Options)
                .UseStandardRuntimePlatformSubsystem()
                .UseWindowingSubsystem(() => { }, "none")
                .UseSkia()
                .UseHarfBuzz()
                .SetupWithoutStarting();
        Fonts.Add();
        // Fonts end with their application.
        Formula.ForgetAll();
        CanvasTexts.ForgetAll();
        Current = new AvaloniaTextEngine();
    }

    readonly record struct Asked(
        string Text,
        double Size,
        double LargestSize,
        bool Bold,
        bool Wraps,
        string Font,
        TextDirection Direction,
        double Width,
        double Height,
        bool IsEvened
    );

    readonly ConcurrentDictionary<Asked, TextMeasure> measured = [];
    const int Remembered = 1000;

    /// <summary>Measures are cached, because a screen that is opened or laid out again asks for the same ones.</summary>
    public override TextMeasure Measure(Text text, Vec room) => Measure(text, room, LaidText.IsEvened(text));

    /// <summary>Leaves the lines uneven: evening them takes ten times as long, and whoever looks for a good width tries many.</summary>
    public override double Height(Text text, double width) => Measure(text, (width, 0), isEvened: false).Height;

    TextMeasure Measure(Text text, Vec room, bool isEvened)
    {
        var asked = new Asked(
            text.Value,
            text.FontSize,
            text.LargestSize,
            text.Bold,
            text.Wraps,
            text.Font,
            text.Direction,
            room.X,
            text.LargestSize > 0 ? room.Y : 0,
            isEvened
        );
        if (measured.TryGetValue(asked, out var known))
            return known;
        using var laid = isEvened ? LaidText.Make(text, room) : LaidText.Lay(text, room);
        if (measured.Count >= Remembered)
            measured.Clear();
        return measured[asked] = new(laid.LineStarts, laid.Width, laid.Height, laid.FontSize, laid.IsWhole);
    }

    public override bool AddFont(string file)
    {
        var isNew = Fonts.TryAdd(file);
        measured.Clear();
        return isNew;
    }
}
