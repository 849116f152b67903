/*
 * Draws the stand and a level beam, then calls DrawPan for each side with the x of that pan's
 * middle. The beam stays level whatever the boxes say, because their texts aren't read as numbers.
 * Heights are measured from BeamY, so pans and boxes move with it.
 */
namespace Vantoq.Questions;

/// <summary>A balance at rest with boxes on both pans, each with a text.</summary>
sealed class BalanceFigure(List<string> leftBoxes, List<string> rightBoxes) : Figure
{
    const double FigureWidth = 900,
        BoxSize = 170,
        PanWidth = 400,
        BeamY = 250;
    public override Vec Size => (FigureWidth, BeamY + 190);

    public override void Draw(ICanvas canvas)
    {
        canvas.Polygon([(FigureWidth / 2, BeamY), (FigureWidth / 2 - 90, BeamY + 180), (FigureWidth / 2 + 90, BeamY + 180)], Colours.Blue);
        canvas.Line((PanWidth / 2, BeamY), (FigureWidth - PanWidth / 2, BeamY), Colours.Text, 14);
        DrawPan(canvas, leftBoxes, PanWidth / 2);
        DrawPan(canvas, rightBoxes, FigureWidth - PanWidth / 2);
    }

    static void DrawPan(ICanvas canvas, List<string> boxes, double panX)
    {
        canvas.Line((panX, BeamY), (panX, BeamY - 30), Colours.Text, 10);
        canvas.Rectangle((panX - PanWidth / 2, BeamY - 52), (PanWidth, 24), Colours.Orange, cornerRadius: 12);
        for (int i = 0; i < boxes.Count; i++)
        {
            // Centres the row of boxes on the pan: two boxes stand 92 left and right of panX and
            // reach 177 to each side, within the pan's half width of 200. Dividing by 2.0 keeps
            // the half steps.
            var x = panX + (i - (boxes.Count - 1) / 2.0) * (BoxSize + 14);
            canvas.Rectangle(
                (x - BoxSize / 2, BeamY - 52 - BoxSize),
                (BoxSize, BoxSize),
                i == 0 && boxes.Count > 1 ? "#F9DDE8" : "#CFE6F2",
                Colours.Text,
                StrokeWidth,
                18
            );
            DrawText(canvas, boxes[i], (x, BeamY - 52 - BoxSize / 2), bold: true, maxWidth: BoxSize - 20);
        }
    }
}
