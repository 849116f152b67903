namespace Vantoq.Runtime;

/// <summary>
/// A picture that shows data. Its parts can be changed one by one, because all changes of a frame are drawn together. Labels find their own places: there
/// are no distances to set.
/// </summary>
public abstract class Chart : Picture, IDrawing
{
    protected const string Ink = "#3D4D65",
        Pale = "#D5DCE5",
        Background = "#FFFFFF";
    protected const double Margin = 16;
    string title = "";
    double fontSize = 28;

    protected Chart(string name)
        : base(name)
    {
        Drawing = this;
        TakesClicks = false;
    }

    public string Title
    {
        get => title;
        set => Set(ref title, value, Change.Look);
    }

    /// <summary>The size of numbers and names; the title is larger.</summary>
    public double FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value, Change.Look);
    }
    protected double LineHeight => FontSize * 1.45;
    protected double TitleHeight => Title == "" ? 0 : FontSize * 1.2 * 1.45;

    internal void Redraw() => Changed(Change.Look);

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        canvas.Text(Title, (size.X / 2, TitleHeight / 2), FontSize * 1.2, Ink, bold: true);
        using (canvas.Shift((0, TitleHeight)))
            DrawData(canvas, (size.X, size.Y - TitleHeight));
    }

    protected abstract void DrawData(ICanvas canvas, Vec size);

    /// <summary>The colour of letters that can be read on another colour.</summary>
    protected static string InkOn(string colour)
    {
        var rgb = Convert.ToInt32(colour[^6..], 16);
        return (rgb >> 16) * .3 + (rgb >> 8 & 255) * .59 + (rgb & 255) * .11 > 150 ? Ink : Background;
    }

    /// <summary>The size with which all of these have room, so that neighbours don't touch.</summary>
    protected double FittingSize(ICanvas canvas, IEnumerable<string> texts, double room)
    {
        var widest = texts.Select(text => canvas.Measure(text, FontSize).X).DefaultIfEmpty().Max();
        return widest <= room ? FontSize : Math.Max(FontSize * .6, Math.Floor(FontSize * room / widest));
    }

    /// <summary>Rows of coloured squares with names, centred and in reading direction; returns their height.</summary>
    protected double DrawLegend(ICanvas canvas, IReadOnlyCollection<(string Name, string Colour)> entries, double top, double width)
    {
        double square = FontSize * .8,
            gap = FontSize * .9;
        var fromRight = entries.Any(e => e.Name.Any(DisplayOrder.IsArabicLetter));
        var rows = new List<List<(string Name, string Colour, double Width)>> { new() };
        foreach (var (name, colour) in entries)
        {
            var wide = square * 1.4 + canvas.Measure(name, FontSize).X;
            if (rows[^1].Count > 0 && rows[^1].Sum(e => e.Width + gap) + wide > width)
                rows.Add([]);
            rows[^1].Add((name, colour, wide));
        }
        for (int r = 0; r < rows.Count; r++)
        {
            double x = (width - rows[r].Sum(e => e.Width) - gap * (rows[r].Count - 1)) / 2,
                y = top + (r + .5) * LineHeight;
            foreach (var (name, colour, wide) in rows[r])
            {
                canvas.Rectangle((fromRight ? width - x - square : x, y - square / 2), (square, square), colour, radius: 6);
                canvas.Text(
                    name,
                    (fromRight ? width - x - square * 1.4 : x + square * 1.4, y),
                    FontSize,
                    Ink,
                    align: fromRight ? Align.Right : Align.Left
                );
                x += wide + gap;
            }
        }
        return rows.Count * LineHeight;
    }
}
