using Avalonia;
using Avalonia.Media.Imaging;

namespace Vantoq.Bench;

/// <summary>Draws a stage into a picture, without a window or a graphics card.</summary>
sealed class PaintedStage : IDisposable
{
    static readonly Size window = new(Stage.CanvasWidth, Stage.DesignHeight);

    readonly StageView view;
    readonly RenderTargetBitmap picture = new(PixelSize.FromSize(window, 1));

    public PaintedStage(Stage stage)
    {
        view = new StageView(stage) { RunsFrames = false };
        view.Measure(window);
        view.Arrange(new(window));
    }

    public void Paint()
    {
        view.Refresh();
        picture.Render(view);
    }

    /// <summary>For those who want to see what was measured: a file can be named behind the measurement.</summary>
    public void Save(string[] options)
    {
        if (options is [var file])
            picture.Save(file, PngBitmapEncoderOptions.Default);
    }

    public void Dispose() => picture.Dispose();
}
