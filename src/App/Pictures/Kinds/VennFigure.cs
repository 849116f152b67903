namespace Vantoq.App;

/// <summary>
/// Two or three circles that overlap, with texts in their parts: of two circles the first alone, both, the second alone, and what is in neither;
/// of three each alone, then the first with the second, the first with the third, the second with the third, and all.
/// </summary>
sealed class VennFigure(List<string> names, List<List<string>> parts) : Figure
{
    const double Wide = 1000, Radius = 255, Small = 40, Row = 50;
    bool HasThree => names.Count == 3;
    Vec[] Circles => HasThree ? [(340, 330), (660, 330), (500, 600)] : [(345, 340), (655, 340)];
    Vec[] Names => HasThree ? [(150, 40), (850, 40), (500, 895)] : [(250, 44), (750, 44)];
    Vec[] Parts => HasThree ? [(225, 270), (775, 270), (500, 730), (500, 245), (340, 500), (660, 500), (500, 420)]
        : [(215, 340), (500, 340), (785, 340), (500, 650)];

    public override Vec Size => (Wide, HasThree ? 930 : parts.Count > 3 ? 700 : 610);
    public override void Draw(ICanvas canvas)
    {
        if (!HasThree && parts.Count > 3) Card(canvas, default, Size);
        string[] colours = ["#330779AC", "#33EE7231", "#333FA66B"], lines = [Colours.Blue, Colours.Orange, Colours.Green];
        for (int i = 0; i < names.Count; i++)
        {
            canvas.Ellipse(Circles[i], (Radius, Radius), colours[i], lines[i], 6);
            Write(canvas, names[i], Names[i], 48, lines[i], bold: true, room: 460);
        }
        for (int i = 0; i < parts.Count; i++)
            for (int k = 0; k < parts[i].Count; k++) Write(canvas, parts[i][k], Parts[i] + (0, (k - (parts[i].Count - 1) / 2.0) * Row), Small, room: 250);
    }
}
