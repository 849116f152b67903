namespace Vantoq.Questions;

/// <summary>A balance at rest with boxes on both pans, each with a text.</summary>
sealed class BalanceFigure(List<string> left, List<string> right) : Figure
{
    const double Width = 900,
        Box = 170,
        Pan = 400,
        Beam = 250;
    public override Vec Size => (Width, Beam + 190);

    public override void Draw(ICanvas canvas)
    {
        canvas.Polygon([(Width / 2, Beam), (Width / 2 - 90, Beam + 180), (Width / 2 + 90, Beam + 180)], Colours.Blue);
        canvas.Line((Pan / 2, Beam), (Width - Pan / 2, Beam), Colours.Text, 14);
        Load(canvas, left, Pan / 2);
        Load(canvas, right, Width - Pan / 2);
    }

    static void Load(ICanvas canvas, List<string> boxes, double middle)
    {
        canvas.Line((middle, Beam), (middle, Beam - 30), Colours.Text, 10);
        canvas.Rectangle((middle - Pan / 2, Beam - 52), (Pan, 24), Colours.Orange, radius: 12);
        for (int i = 0; i < boxes.Count; i++)
        {
            var x = middle + (i - (boxes.Count - 1) / 2.0) * (Box + 14);
            canvas.Rectangle(
                (x - Box / 2, Beam - 52 - Box),
                (Box, Box),
                i == 0 && boxes.Count > 1 ? "#F9DDE8" : "#CFE6F2",
                Colours.Text,
                Line,
                18
            );
            Write(canvas, boxes[i], (x, Beam - 52 - Box / 2), bold: true, room: Box - 20);
        }
    }
}
