using Avalonia;

namespace Vantoq.Runtime;

/// <summary>Measures texts with the layouts that draw them.</summary>
public sealed class AvaloniaTextEngine : TextEngine
{
    /// <summary>Makes texts measurable. Without an application, as in a tool or a measurement, it starts the drawing libraries alone.</summary>
    public static void Start()
    {
        if (Application.Current == null)
            AppBuilder.Configure<Application>().With(Fonts.Options).UseStandardRuntimePlatformSubsystem().UseWindowingSubsystem(() => { }, "none").UseSkia().UseHarfBuzz().SetupWithoutStarting();
        Fonts.Add();
        // Fonts end with their application.
        Formula.ForgetAll();
        CanvasTexts.ForgetAll();
        Current = new AvaloniaTextEngine();
    }

    public override TextMeasure Measure(Text text, Vec room)
    {
        using var laid = LaidText.Make(text, room);
        return new(laid.LineStarts, laid.Width, laid.Height, laid.FontSize);
    }

    public override Vec Measure(FormulaText text, double width)
    {
        var formula = Formula.Of(text.Value, text.FontSize, text.Bold, width);
        return (formula.Width, formula.Height);
    }

    public override bool AddFont(string file) => Fonts.TryAdd(file);
}
