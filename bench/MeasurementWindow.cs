using Avalonia;
using Avalonia.Controls;
using Avalonia.Rendering.Composition;

namespace Vantoq.Bench;

/// <summary>
/// Opens real windows for measurements. A computer without a display needs a virtual one:
/// <c>xvfb-run -a dotnet run -c Release --project bench -- frames</c>
/// </summary>
static class MeasurementWindow
{
    public const double Width = 562,
        Height = 1138;

    /// <summary>Runs the UI toolkit's application until the measurement has finished.</summary>
    public static void RunApplication(AppBuilder builder, Func<Task> measure)
    {
        builder.UsePlatformDetect().Start((application, _) => RunUntilMeasured(application), []);

        void RunUntilMeasured(Application application)
        {
            using var stop = new CancellationTokenSource();
            async Task MeasureAndStop()
            {
                try
                {
                    await measure();
                }
                finally
                {
                    stop.Cancel();
                }
            }
            var measuring = MeasureAndStop();
            application.Run(stop.Token);
            measuring.GetAwaiter().GetResult();
        }
    }

    /// <summary>Opens a window, and returns as soon as its first picture is on the screen.</summary>
    public static async Task<Window> Open(Control? content)
    {
        var window = new Window
        {
            Width = Width,
            Height = Height,
            Content = content,
        };
        window.Show();
        await WaitUntilPainted(window);
        return window;
    }

    /// <summary>Waits until the window's present content has been drawn on the screen.</summary>
    public static Task WaitUntilPainted(Window window) =>
        ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;

    /// <summary>Returns how many frames a second a window draws while something changes in each frame.</summary>
    public static async Task<double> MeasureFrameRate(Control content, Action<int> onFrame, double seconds = 3)
    {
        var window = await Open(content);
        var finished = new TaskCompletionSource<double>();
        var (frameIndex, startTime) = (-30, TimeSpan.Zero); // the first 30 frames aren't measured
        void Tick(TimeSpan now)
        {
            if (frameIndex == 0)
                startTime = now;
            if (frameIndex > 0 && (now - startTime).TotalSeconds >= seconds)
            {
                finished.SetResult(frameIndex / (now - startTime).TotalSeconds);
                return;
            }
            onFrame(frameIndex++);
            window.RequestAnimationFrame(Tick);
        }
        window.RequestAnimationFrame(Tick);
        var rate = await finished.Task;
        window.Close();
        return rate;
    }
}
