/*
 * Builds one picture in two ways and sets their frame rates against each other: Tree makes it from
 * scene objects, PlainControls from Avalonia controls. Corner gives both the same places, at the
 * start and in each frame, so only the way of drawing differs. Measure collects three rates of
 * each in turns, then reports the medians and their ratio.
 */
using Avalonia;
using Avalonia.Controls;
using Avalonia.Layout;
using Avalonia.Media;

namespace Vantoq.Bench;

/// <summary>What the program's own tree of scene objects costs: the same picture is drawn once by a stage and once by plain Avalonia controls.</summary>
sealed class Frames : Measurement
{
    /// <summary>
    /// Count covers pictures and texts together, which makes 500 pairs. Moving refers to pairs and
    /// has to stay within those 500, since it is the bound for indexing them.
    /// </summary>
    const int Count = 1000,
        Moving = 100,
        Across = 25;
    const double Step = 45,
        Box = 40;

    public override string Name => "frames";
    public override string What => "frames a second of a window with 1,000 objects, of which 100 move";

    protected override void Measure(string[] options)
    {
        var (with, without) = (new List<double>(), new List<double>());
        // The lists are filled in here and read right after it, so the call may return only when
        // all runs are over.
        Windows.Run(ViewApplication.Builder, async () =>
        {
            for (int i = 0; i < 3; i++)
            {
                without.Add(await PlainControls());
                with.Add(await Tree());
            }
        });
        var plain = Tell("plain controls", Median(without), "frames a second");
        var tree = Tell("scene objects", Median(with), "frames a second");
        // Plain controls are the yardstick: at 60 frames a second for them, the scene objects need
        // at least 54.
        Tell("scene objects / plain controls", tree / plain, "times", atLeast: .9);
    }

    /// <summary>
    /// For i = 30 in frame 10, the column is 5 and the row 1, so x = 225 + 20 * sin(1), about
    /// 241.8, and y = 45. From i = 100 on, the frame changes nothing.
    /// </summary>
    static Vec Corner(int i, int frame) => (i % Across * Step + (i < Moving ? 20 * Math.Sin(frame * .1) : 0), i / Across * Step);

    static Task<double> Tree()
    {
        var stage = new Stage();
        var scene = stage.Show(new Picture("Canvas"));
        for (int i = 0; i < Count; i += 2)
        {
            var (x, y) = Corner(i / 2, 0);
            scene.Add(
                new Picture
                {
                    At = Place.Held((0, 1), (0, 1), (x, -y), (Box, Box)),
                    Colour = "#0779AC",
                    Radius = 8,
                    Children =
                    [
                        new Text((i % 100).ToString())
                        {
                            At = Place.Fill(),
                            FontSize = 20,
                            Colour = "#FFFFFF",
                        },
                    ],
                }
            );
        }
        return Windows.FramesPerSecond(new StageView(stage), frame =>
        {
            // Only the pictures are moved; their texts are children and go with them. The factor
            // (1, -1) turns the downward y of Corner into the scene's upward one.
            for (int i = 0; i < Moving; i++)
                scene.Children[i].Position = Corner(i, frame) * (Vec)(1, -1);
        });
    }

    static Task<double> PlainControls()
    {
        var canvas = new Canvas
        {
            Background = Brushes.White,
            Width = Stage.CanvasWidth,
            Height = Stage.DesignHeight,
            RenderTransformOrigin = RelativePoint.TopLeft,
            RenderTransform = new ScaleTransform(.5, .5),
        };
        var places = new List<TranslateTransform>();
        for (int i = 0; i < Count; i += 2)
        {
            var (x, y) = Corner(i / 2, 0);
            // The list keeps the transforms in the order of the borders, which lets the frame
            // handler reach the i-th border through places[i].
            places.Add(new(x, y));
            var letters = new TextBlock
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
                    Width = Box,
                    Height = Box,
                    CornerRadius = new(8),
                    Background = new SolidColorBrush(Color.Parse("#0779AC")),
                    RenderTransform = places[^1],
                    Child = letters,
                }
            );
        }
        return Windows.FramesPerSecond(canvas, frame =>
        {
            // No sign is turned here, because y already points down on a canvas.
            for (int i = 0; i < Moving; i++)
                (places[i].X, places[i].Y) = (Corner(i, frame).X, Corner(i, frame).Y);
        });
    }
}
