using Avalonia;
using Avalonia.Media.Imaging;

namespace Vantoq.Bench;

/// <summary>Draws a stage into a picture, without a window or a graphics card.</summary>
sealed class PaintedStage : IDisposable
{
    static readonly Size pictureSize = new(Stage.CanvasWidth, Stage.DesignCanvasHeight);

    readonly StageView view;
    readonly RenderTargetBitmap picture = new(PixelSize.FromSize(pictureSize, 1));

    public PaintedStage(Stage stage)
    {
        view = new StageView(stage) { RunsFrames = false };
        view.Measure(pictureSize);
        view.Arrange(new(pictureSize));
    }

    public void Paint()
    {
        view.Refresh();
        picture.Render(view);
    }

    /// <summary>Saves the last picture, if the command line names a file after the measurement. The picture shows what was measured.</summary>
    public void Save(string[] options)
    {
        if (options is [var file])
            picture.Save(file, PngBitmapEncoderOptions.Default);
    }

    public void Dispose() => picture.Dispose();
}
