using Avalonia;

namespace Vantoq.Runtime;

/// <summary>What every window with a stage needs once in a process: templates, fonts and the measuring of texts.</summary>
public class ViewApplication : Application
{
    /// <summary>Where every program that draws starts from; it adds its own platform.</summary>
    public static AppBuilder Builder => AppBuilder.Configure<ViewApplication>().With(Fonts.Options);

    public override void Initialize()
    {
        PlainTheme.AddTo(this);
        AvaloniaTextEngine.Start();
    }
}
