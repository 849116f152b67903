using System.Diagnostics;
using Avalonia.Controls;
using Avalonia.Input;
using Avalonia.Interactivity;
using Avalonia.Rendering.Composition;
using Avalonia.Threading;

namespace Vantoq.Runtime;

/// <summary>
/// Runs a stage's frames: at the screen's refresh rate while something changes, and only four times a second while nothing changes.
/// </summary>
sealed class FrameLoop
{
    /// <summary>The longest time that a frame may count. Without this limit, animations would jump after the computer was busy.</summary>
    const double MaxFrameSeconds = .3;

    readonly StageView view;
    readonly TopLevel window;
    readonly DispatcherTimer idleTimer = new(DispatcherPriority.Input) { Interval = TimeSpan.FromSeconds(.25) };
    readonly Stopwatch stopwatch = Stopwatch.StartNew();
    TimeSpan lastFrameTime;

    FrameLoop(StageView view, TopLevel window)
    {
        (this.view, this.window) = (view, window);
        idleTimer.Tick += (_, _) => RunFrame();
        RunFrameOn(InputElement.PointerPressedEvent);
        RunFrameOn(InputElement.PointerMovedEvent);
        RunFrameOn(InputElement.PointerReleasedEvent);
        RunFrameOn(InputElement.PointerWheelChangedEvent);
        RunFrameOn(InputElement.KeyDownEvent);

        // Runs a frame before the input is handled, so that an animation started by the input doesn't count the idle time before it.
        void RunFrameOn<T>(RoutedEvent<T> inputEvent)
            where T : RoutedEventArgs =>
            window.AddHandler(
                inputEvent,
                (_, _) =>
                {
                    if (idleTimer.IsEnabled)
                        RunFrame(hasInput: true);
                },
                RoutingStrategies.Tunnel
            );
    }

    /// <summary>Starts the frames once the window has been painted for the first time, so that the window appears sooner.</summary>
    public static async void StartAfterFirstPaint(StageView view)
    {
        var window = TopLevel.GetTopLevel(view)!;
        await ElementComposition.GetElementVisual(window)!.Compositor.RequestCompositionBatchCommitAsync().Rendered;
        new FrameLoop(view, window).RunFrame();
    }

    void RunFrame(bool hasInput = false)
    {
        idleTimer.Stop();
        if (TopLevel.GetTopLevel(view) != window)
            return;
        var frameTime = stopwatch.Elapsed;
        view.Stage.RunFrame(Math.Min(MaxFrameSeconds, (frameTime - lastFrameTime).TotalSeconds));
        lastFrameTime = frameTime;
        if (view.Refresh() || view.Stage.HasTasks || hasInput)
            window.RequestAnimationFrame(_ => RunFrame());
        else
            idleTimer.Start();
    }
}
