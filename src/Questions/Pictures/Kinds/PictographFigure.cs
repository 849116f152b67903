namespace Vantoq.Questions;

/// <summary>Rows of like pictures that stand for numbers, with a name before each, a title above and a key below: so much is one picture worth.</summary>
sealed class PictographFigure(
    string title,
    List<string> names,
    List<string> things,
    List<int> numbers,
    string worth,
    List<string>? colours = null
) : Figure
{
    const double Row = 110,
        Icon = 84,
        Key = 100;
    double NameWidth => field > 0 ? field : field = Math.Min(360, names.Max(name => WidthOf(name, 46)) + 50);
    double Icons => Math.Max(5, numbers.Max()) * (Icon + 12) + 30;
    double Top => title == "" ? 0 : Row;

    public override Vec Size => (NameWidth + Icons, Top + names.Count * Row + (worth == "" ? 0 : Key));

    public override void Draw(ICanvas canvas)
    {
        var arabic = Language.IsArabic;
        Card(canvas, (0, 0), (Size.X, Top + names.Count * Row));
        Write(canvas, title, (Size.X / 2, Row / 2), 50, bold: true, room: Size.X - 40);
        for (int i = 0; i < names.Count; i++)
        {
            var y = Top + i * Row;
            if (y > 0)
                canvas.Line((0, y), (Size.X, y), Colours.Line, 3);
            Write(canvas, names[i], (arabic ? Size.X - NameWidth / 2 : NameWidth / 2, y + Row / 2), 46, bold: true, room: NameWidth - 30);
            for (int k = 0; k < numbers[i]; k++)
                SortsFigure.DrawSort(
                    canvas,
                    things[i % things.Count],
                    NamedColours.Of(colours?[i % colours.Count] ?? "white"),
                    (arabic ? Icons - 15 - (k + 1) * (Icon + 12) : NameWidth + 15 + k * (Icon + 12), y + (Row - Icon) / 2),
                    (Icon, Icon)
                );
        }
        if (worth == "")
            return;
        if (things.Count > 1)
        {
            Write(canvas, $"{Terms.Get("eachPicture")} = {worth}", (Size.X / 2, Size.Y - Key / 2 + 8), bold: true, room: Size.X);
            return;
        }
        double middle = Size.X / 2,
            bottom = Size.Y - Key / 2 + 8,
            side = arabic ? 1 : -1;
        Thing(canvas, things[0], (middle + side * 100 - Icon / 2, bottom - Icon / 2), (Icon, Icon));
        Write(canvas, "=", (middle, bottom), 50, bold: true);
        Write(canvas, worth, (middle - side * (60 + WidthOf(worth) / 2), bottom), bold: true);
    }
}
