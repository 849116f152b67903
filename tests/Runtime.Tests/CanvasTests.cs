/*
 * Checks the canvas by drawing in a headless window and reading back the colours of single points.
 * SampleDrawing draws one example of each operation, which is saved as a picture for people to
 * look at, while a few points are compared with the expected colours. The second test checks that
 * a hidden object takes on its new size when it is shown again.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class CanvasTests
{
    /// <summary>
    /// These must be written just as ColourAt returns them, because the assertions compare the
    /// strings.
    /// </summary>
    const string Blue = "#0779AC",
        Red = "#E73A33",
        Yellow = "#F8D039",
        GuideLineColour = "#D5DCE5";

    /// <summary>Draws an example of everything that a canvas can draw, with guide lines that show where the texts belong.</summary>
    sealed class SampleDrawing : IDrawing
    {
        /// <summary>
        /// Positions count from the top left corner, with y growing downwards, in an area of 1060 x
        /// 800. The test below relies on these numbers, so move a shape and its test point
        /// together.
        /// </summary>
        public void Draw(ICanvas canvas, Vec size)
        {
            canvas.Rectangle((2, 2), size - (4, 4), "#FFFFFF", GuideLineColour, 4, 24);
            canvas.Line((60, 80), (360, 80), Blue, 8);
            canvas.Line((60, 120), (360, 120), Red, 6, isDashed: true);
            canvas.Ellipse((480, 100), (70, 50), Yellow, Blue);
            canvas.Slice((660, 100), (70, 70), 0, 90, Red, Blue);
            canvas.Slice((660, 100), (70, 70), 90, 240, Yellow, Blue);
            canvas.Arc((860, 100), (70, 70), 0, 135, Blue, 8);
            canvas.Arc((860, 100), (50, 20), 90, 180, Red, 4, isDashed: true);
            canvas.Polygon([(60, 330), (160, 180), (260, 330)], Yellow, Blue);
            canvas.Polygon([(300, 330), (350, 200), (400, 330), (450, 200)], "", Red, 6, isClosed: false);
            canvas.Path("M520,330 C560,160 640,160 680,330 Z", "#80A6529A", Blue);
            // The clip ends at y = 260, the centre of the circle, so only a part of its upper half
            // shows. The clip lasts until the returned object is disposed.
            using (canvas.PushClip((720, 190), (100, 70)))
                canvas.Ellipse((770, 260), (60, 60), Blue);
            // The square is drawn around its own origin, which the transform moves to (920, 260).
            // Stretching makes it 90 wide and 60 high before it is turned.
            using (canvas.PushTransform((920, 260), rotation: 30, scaleX: 1.5))
                canvas.Rectangle((-30, -30), (60, 60), Red, cornerRadius: 8);
            DrawLabel(canvas, 420, "الطول", Align.Right);
            DrawLabel(canvas, 500, "Length: 12 cm", Align.Centre);
            DrawLabel(canvas, 580, "\uFEEE\uFEEB \uFEAE\uFEB4\uFEDC\uFEDF\uFE8D", Align.Left); // Arabic letters that are already in display order
            canvas.Line((500, 690), (560, 690), GuideLineColour);
            canvas.Text(@"2\frac{3}{4}", (530, 690), 60);
            canvas.Image("things/apple", (700, 630), (120, 120));
        }

        /// <summary>
        /// Draws a cross of guide lines at x = 530 and the given y, so the picture shows on which
        /// side of that point the alignment puts the text.
        /// </summary>
        static void DrawLabel(ICanvas canvas, double y, string text, Align align)
        {
            canvas.Line((530, y - 35), (530, y + 35), GuideLineColour);
            canvas.Line((200, y), (860, y), GuideLineColour);
            canvas.Text(text, (530, y), 50, isBold: align == Align.Centre, align: align);
        }
    }

    [AvaloniaFact]
    public void Shapes_and_texts_are_drawn_at_their_positions()
    {
        var picture = new Picture { Placement = Placement.Top(40, 1060, 800), Drawing = new SampleDrawing() };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFF8EE", Children = [picture] });
        window.SavePicture("drawing");
        // Converts a position of the drawing to an offset from the picture's centre with y
        // upwards: (200, 80) becomes (-330, 320).
        string ColourAt(double x, double y) => window.ColourAt(picture, (x - 530, 400 - y));
        Assert.Equal((Blue, Red, Yellow), (ColourAt(200, 80), ColourAt(690, 70), ColourAt(630, 130))); // points on a line and in two slices of a circle
        Assert.Equal(("#FFFFFF", Blue), (ColourAt(770, 280), ColourAt(770, 250))); // outside and inside the area to which a circle is clipped
        // The first point is about 34 from the centre along the longer side, which only the
        // stretched square reaches. The second would be inside if the square weren't rotated.
        Assert.Equal((Red, "#FFFFFF"), (ColourAt(950, 277), ColourAt(950, 235))); // inside and outside a square that was rotated and stretched
    }

    [AvaloniaFact]
    public void An_object_that_was_resized_while_hidden_is_shown_at_its_new_size()
    {
        var edge = new Picture("edge") { Placement = Placement.Bottom(0, 400, 100), Colour = "#0779AC" };
        var card = new Picture("card")
        {
            Placement = Placement.Centre(0, 0, 400, 1000),
            Colour = "#FFFFFF",
            Children = [edge],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Children = [card] });
        card.Active = false;
        // Frames run after hiding and again after resizing, so the new height is handled while the
        // card is still hidden. The edge hangs on the bottom of the card, and its centre must move
        // from 450 to 150 below the middle.
        window.RunFrames();
        card.Height = 400;
        window.RunFrames();
        card.Active = true;
        Assert.Equal("#0779AC", window.ColourAt(edge));
    }
}
