/*
 * Draws the same grid of boxes with numbers twice, once as scene objects on a stage and once as
 * Avalonia controls on a canvas, and compares the frame rates. Both versions take their positions
 * from TopLeftOf, for the first picture as well as for each frame, so they show the same movement.
 * Measure runs them in turns and judges the ratio of the medians, because a rate alone depends on
 * the machine.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Vantoq.Bench;

/// <summary>Compares the frame rate of scene objects with that of plain Avalonia controls that show the same picture.</summary>
sealed class FrameRateBench : Measurement
{
    /// <summary>
    /// ObjectCount includes the texts, so there are 500 boxes. MovingCount counts boxes and must
    /// not exceed that number, as the frame handlers use it to index them.
    /// </summary>
    const int ObjectCount = 1000,
        MovingCount = 100,
        Columns = 25;
    const double CellSize = 45,
        BoxSize = 40;

    public override string Name => "frames";
    public override string Description => "frames a second of a window with 1,000 objects, of which 100 move";

    protected override void Measure(string[] options)
    {
        var (sceneRates, controlRates) = (new List<double>(), new List<double>());
        MeasurementWindow.RunApplication(ViewApplication.Builder, async () =>
        {
            // In turns, so that a slow spell of the machine is likelier to touch both sides, and
            // three times, so that one odd run doesn't decide the median.
            for (int i = 0; i < 3; i++)
            {
                controlRates.Add(await MeasurePlainControls());
                sceneRates.Add(await MeasureSceneObjects());
            }
        });
        var controlRate = PrintResult("plain controls", Median(controlRates), "frames a second");
        var sceneRate = PrintResult("scene objects", Median(sceneRates), "frames a second");
        PrintResult("scene objects / plain controls", sceneRate / controlRate, "times", atLeast: .9);
    }

    /// <summary>
    /// Whole-number division gives the row and the remainder the column: index 27 in frame 0 is
    /// column 2, row 1, so (90, 45). The first 100 boxes swing sideways by up to 20, all in step.
    /// </summary>
    static Vec TopLeftOf(int index, int frame) =>
        (index % Columns * CellSize + (index < MovingCount ? 20 * Math.Sin(frame * .1) : 0), index / Columns * CellSize);

    static Task<double> MeasureSceneObjects()
    {
        var stage = new Stage();
        var scene = stage.ShowScene(new Picture("Canvas"));
        // each round adds two objects: a picture and the text on it
        for (int i = 0; i < ObjectCount; i += 2)
        {
            var (x, y) = TopLeftOf(i / 2, 0);
            // The scene's y axis points up, so y is negated here, and again in the frame handler
            // by the factor (1, -1).
            scene.Add(
                new Picture
                {
                    Placement = Placement.AnchoredAt((0, 1), (0, 1), (x, -y), (BoxSize, BoxSize)),
                    Colour = "#0779AC",
                    CornerRadius = 8,
                    Children =
                    [
                        new Text((i % 100).ToString())
                        {
                            Placement = Placement.Fill(),
                            FontSize = 20,
                            Colour = "#FFFFFF",
                        },
                    ],
                }
            );
        }
        return MeasurementWindow.MeasureFrameRate(new StageView(stage), frame =>
        {
            for (int i = 0; i < MovingCount; i++)
                scene.Children[i].Position = TopLeftOf(i, frame) * (Vec)(1, -1);
        });
    }

    static Task<double> MeasurePlainControls()
    {
        // Scaled from the top left corner, so that the point (0, 0) stays in place while the
        // picture shrinks to half.
        var canvas = new Canvas
        {
            Background = Brushes.White,
            Width = Stage.CanvasWidth,
            Height = Stage.DesignCanvasHeight,
            RenderTransformOrigin = RelativePoint.TopLeft,
            RenderTransform = new ScaleTransform(.5, .5),
        };
        var transforms = new List<TranslateTransform>();
        // each round adds two controls: a border and the text in it
        for (int i = 0; i < ObjectCount; i += 2)
        {
            var (x, y) = TopLeftOf(i / 2, 0);
            // Each border gets a transform of its own, kept at the border's index, so that the
            // frame handler can move it without searching the controls.
            transforms.Add(new(x, y));
            var textBlock = new TextBlock
            {
                Text = (i % 100).ToString(),
                FontSize = 20,
                Foreground = Brushes.White,
                HorizontalAlignment = HorizontalAlignment.Center,
                VerticalAlignment = VerticalAlignment.Center,
            };
            canvas.Children.Add(
                new Border
                {
                    Width = BoxSize,
                    Height = BoxSize,
                    CornerRadius = new(8),
                    Background = new SolidColorBrush(Color.Parse("#0779AC")),
                    RenderTransform = transforms[^1],
                    Child = textBlock,
                }
            );
        }
        return MeasurementWindow.MeasureFrameRate(canvas, frame =>
        {
            for (int i = 0; i < MovingCount; i++)
                (transforms[i].X, transforms[i].Y) = (TopLeftOf(i, frame).X, TopLeftOf(i, frame).Y);
        });
    }
}
