using Avalonia;

namespace Vantoq.Runtime;

/// <summary>The toolkit's application object. It loads what all windows need: the controls' templates and the fonts.</summary>
public class ViewApplication : Application
{
    /// <summary>Configures the application. The caller adds the platform, such as a desktop or a test without a screen.</summary>
    public static AppBuilder Builder => AppBuilder.Configure<ViewApplication>().With(Fonts.Options).With(LinuxOptions);

    /// <summary>
    /// Draws on the processor, because loading a graphics driver would delay the start. The retained framebuffer repaints only what has changed,
    /// which keeps large windows fast.
    /// </summary>
    static X11PlatformOptions LinuxOptions => new() { RenderingMode = [X11RenderingMode.Software], UseRetainedFramebuffer = true };

    public override void Initialize()
    {
        MinimalTheme.AddTo(this);
        AvaloniaTextEngine.Start();
    }
}
