using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Rendering.Composition;
using Avalonia.Threading;

namespace Vantoq.Runtime;

/// <summary>Runs a stage's frames: at the screen's rate while something moves, and a few a second while a scene stands still and nobody touches it.</summary>
sealed class FrameLoop
{
    /// <summary>The longest time that a frame counts, so that nothing jumps after the machine was busy.</summary>
    const double LongestFrame = .3;

    readonly StageView view;
    readonly TopLevel window;
    readonly DispatcherTimer rest = new(DispatcherPriority.Input) { Interval = TimeSpan.FromSeconds(.25) };
    readonly Stopwatch clock = Stopwatch.StartNew();
    TimeSpan last;

    FrameLoop(StageView view, TopLevel window)
    {
        (this.view, this.window) = (view, window);
        rest.Tick += (_, _) => Run();
        WakeOn(InputElement.PointerPressedEvent);
        WakeOn(InputElement.PointerMovedEvent);
        WakeOn(InputElement.PointerReleasedEvent);
        WakeOn(InputElement.PointerWheelChangedEvent);
        WakeOn(InputElement.KeyDownEvent);

        // Comes before what the touch sets off: no movement may begin with the time that the scene stood still.
        void WakeOn<T>(RoutedEvent<T> touch)
            where T : RoutedEventArgs =>
            window.AddHandler(
                touch,
                (_, _) =>
                {
                    if (rest.IsEnabled)
                        Run(touched: true);
                },
                RoutingStrategies.Tunnel
            );
    }

    /// <summary>The first frame runs after the window has been painted once, so that it doesn't hold the first picture up.</summary>
    public static async void Begin(StageView view)
    {
        var window = TopLevel.GetTopLevel(view)!;
        await ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
        new FrameLoop(view, window).Run();
    }

    void Run(bool touched = false)
    {
        rest.Stop();
        if (TopLevel.GetTopLevel(view) != window)
            return;
        var now = clock.Elapsed;
        view.Stage.Frame(Math.Min(LongestFrame, (now - last).TotalSeconds));
        last = now;
        if (view.Refresh() || view.Stage.HasTasks || touched)
            window.RequestAnimationFrame(_ => Run());
        else
            rest.Start();
    }
}
