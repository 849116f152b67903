using Avalonia.Headless.XUnit;

namespace Vantoq.Runtime.Tests;

public class CanvasTests
{
    const string Blue = "#0779AC",
        Red = "#E73A33",
        Yellow = "#F8D039",
        Guide = "#D5DCE5";

    /// <summary>Draws everything that a canvas can draw, with guide lines where it should be.</summary>
    sealed class Sampler : IDrawing
    {
        public void Draw(ICanvas canvas, Vec size)
        {
            canvas.Rectangle((2, 2), size - (4, 4), "#FFFFFF", Guide, 4, 24);
            canvas.Line((60, 80), (360, 80), Blue, 8);
            canvas.Line((60, 120), (360, 120), Red, 6, dashed: true);
            canvas.Ellipse((480, 100), (70, 50), Yellow, Blue);
            canvas.Slice((660, 100), (70, 70), 0, 90, Red, Blue);
            canvas.Slice((660, 100), (70, 70), 90, 240, Yellow, Blue);
            canvas.Arc((860, 100), (70, 70), 0, 135, Blue, 8);
            canvas.Arc((860, 100), (50, 20), 90, 180, Red, 4, dashed: true);
            canvas.Polygon([(60, 330), (160, 180), (260, 330)], Yellow, Blue);
            canvas.Polygon([(300, 330), (350, 200), (400, 330), (450, 200)], "", Red, 6, closed: false);
            canvas.Path("M520,330 C560,160 640,160 680,330 Z", "#80A6529A", Blue);
            using (canvas.Clip((720, 190), (100, 70)))
                canvas.Ellipse((770, 260), (60, 60), Blue);
            using (canvas.Shift((920, 260), turn: 30, scaleX: 1.5))
                canvas.Rectangle((-30, -30), (60, 60), Red, radius: 8);
            Labels(canvas, 420, "الطول", Align.Right);
            Labels(canvas, 500, "Length: 12 cm", Align.Centre);
            Labels(canvas, 580, "\uFEEE\uFEEB \uFEAE\uFEB4\uFEDC\uFEDF\uFE8D", Align.Left); // already in display order
            canvas.Line((500, 690), (560, 690), Guide);
            canvas.Text(@"2\frac{3}{4}", (530, 690), 60);
            canvas.Image("things/apple", (700, 630), (120, 120));
        }

        static void Labels(ICanvas canvas, double y, string text, Align align)
        {
            canvas.Line((530, y - 35), (530, y + 35), Guide);
            canvas.Line((200, y), (860, y), Guide);
            canvas.Text(text, (530, y), 50, bold: align == Align.Centre, align: align);
        }
    }

    [AvaloniaFact]
    public void Marks_and_texts_lie_where_they_are_put()
    {
        var sheet = new Picture { At = Place.Top(40, 1060, 800), Drawing = new Sampler() };
        var window = TestWindow.Show(new Picture("Canvas") { Colour = "#FFF8EE", Children = [sheet] });
        window.Save("drawing");
        string At(double x, double y) => window.ColourAt(sheet, (x - 530, 400 - y));
        Assert.Equal((Blue, Red, Yellow), (At(200, 80), At(690, 70), At(630, 130))); // a line, and two slices of one circle
        Assert.Equal(("#FFFFFF", Blue), (At(770, 280), At(770, 250))); // outside the clip and inside it
        Assert.Equal((Red, "#FFFFFF"), (At(950, 277), At(950, 235))); // a square that was rotated and stretched
    }

    [AvaloniaFact]
    public void What_was_resized_while_it_was_hidden_is_shown_in_its_new_size()
    {
        var edge = new Picture("edge") { At = Place.Bottom(0, 400, 100), Colour = "#0779AC" };
        var card = new Picture("card")
        {
            At = Place.Centre(0, 0, 400, 1000),
            Colour = "#FFFFFF",
            Children = [edge],
        };
        var window = TestWindow.Show(new Picture("Canvas") { Children = [card] });
        card.Active = false;
        window.Settle();
        card.Height = 400;
        window.Settle();
        card.Active = true;
        Assert.Equal("#0779AC", window.ColourAt(edge));
    }
}
