using Avalonia;
using Avalonia.Controls;
using Avalonia.Rendering.Composition;

namespace Vantoq.Bench;

/// <summary>Real windows for measurements. Without a screen: xvfb-run -a dotnet run -c Release --project bench -- frames</summary>
static class Windows
{
    public const double Width = 562,
        Height = 1138;

    /// <summary>Runs the program's own kind of application until the work is done.</summary>
    public static void Run(AppBuilder builder, Func<Task> work)
    {
        builder.UsePlatformDetect().Start((application, _) => RunIn(application), []);

        void RunIn(Application application)
        {
            using var over = new CancellationTokenSource();
            async Task Work()
            {
                try
                {
                    await work();
                }
                finally
                {
                    over.Cancel();
                }
            }
            var working = Work();
            application.Run(over.Token);
            working.GetAwaiter().GetResult();
        }
    }

    /// <summary>Opens a window and returns once its first picture stands on the screen.</summary>
    public static async Task<Window> Open(Control? content)
    {
        var window = new Window
        {
            Width = Width,
            Height = Height,
            Content = content,
        };
        window.Show();
        await Painted(window);
        return window;
    }

    /// <summary>Waits until what the window shows now stands on the screen.</summary>
    public static Task Painted(Window window) =>
        ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;

    /// <summary>How many frames a second a window shows while each of them changes something.</summary>
    public static async Task<double> FramesPerSecond(Control content, Action<int> change, double seconds = 3)
    {
        var window = await Open(content);
        var finished = new TaskCompletionSource<double>();
        var (frames, from) = (-30, TimeSpan.Zero); // the first frames are still settling down
        void Tick(TimeSpan now)
        {
            if (frames == 0)
                from = now;
            if (frames > 0 && (now - from).TotalSeconds >= seconds)
            {
                finished.SetResult(frames / (now - from).TotalSeconds);
                return;
            }
            change(frames++);
            window.RequestAnimationFrame(Tick);
        }
        window.RequestAnimationFrame(Tick);
        var rate = await finished.Task;
        window.Close();
        return rate;
    }
}
