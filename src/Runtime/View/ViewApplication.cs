using Avalonia;

namespace Vantoq.Runtime;

/// <summary>What every window with a stage needs once in a process: templates, fonts and the measuring of texts.</summary>
public class ViewApplication : Application
{
    /// <summary>Where every program that draws starts from; it adds its own platform.</summary>
    public static AppBuilder Builder => AppBuilder.Configure<ViewApplication>().With(Fonts.Options).With(OnLinux);

    /// <summary>
    /// The processor draws: whoever opens the program would wait for a graphics driver, too. A picture keeps what hasn't changed since the one before,
    /// so large windows move as smoothly.
    /// </summary>
    static X11PlatformOptions OnLinux => new() { RenderingMode = [X11RenderingMode.Software], UseRetainedFramebuffer = true };

    public override void Initialize()
    {
        PlainTheme.AddTo(this);
        AvaloniaTextEngine.Start();
    }
}
