namespace Vantoq.Runtime;

/// <summary>The base class of charts. A chart is drawn at most once in a frame, however many of its settings have changed.</summary>
public abstract class Chart : Picture, IDrawing
{
    protected const string TextColour = "#3D4D65",
        GridColour = "#D5DCE5",
        BackgroundColour = "#FFFFFF";
    protected const double Margin = 16;
    string title = "";
    double fontSize = 28;

    protected Chart(string name)
        : base(name)
    {
        Drawing = this;
        AcceptsClicks = false;
    }

    public string Title
    {
        get => title;
        set => Set(ref title, value, Change.Appearance);
    }

    /// <summary>The font size of the chart's texts. The title is larger, and labels with too little space are smaller.</summary>
    public double FontSize
    {
        get => fontSize;
        set => Set(ref fontSize, value, Change.Appearance);
    }
    protected double LineHeight => FontSize * 1.45;
    protected double TitleHeight => Title == "" ? 0 : FontSize * 1.2 * 1.45;

    internal void Redraw() => MarkChanged(Change.Appearance);

    void IDrawing.Draw(ICanvas canvas, Vec size)
    {
        canvas.Text(Title, (size.X / 2, TitleHeight / 2), FontSize * 1.2, TextColour, isBold: true);
        using (canvas.PushTransform((0, TitleHeight)))
            DrawData(canvas, (size.X, size.Y - TitleHeight));
    }

    /// <summary>Draws everything except the title.</summary>
    protected abstract void DrawData(ICanvas canvas, Vec size);

    /// <summary>A text colour that is readable on this background: dark on light colours, white on dark ones.</summary>
    protected static string TextColourOn(string colour)
    {
        var rgb = Convert.ToInt32(colour[^6..], 16);
        // brightness from 0 to 255: the eye sees green as the brightest colour and blue as the darkest
        return (rgb >> 16) * .3 + (rgb >> 8 & 255) * .59 + (rgb & 255) * .11 > 150 ? TextColour : BackgroundColour;
    }

    /// <summary>The chart's font size, or a smaller one (down to 60 %) with which each of these texts fits the width.</summary>
    protected double FontSizeThatFits(ICanvas canvas, IEnumerable<string> texts, double availableWidth)
    {
        var greatestTextWidth = texts.Select(text => canvas.MeasureText(text, FontSize).X).DefaultIfEmpty().Max();
        return greatestTextWidth <= availableWidth
            ? FontSize
            : Math.Max(FontSize * .6, Math.Floor(FontSize * availableWidth / greatestTextWidth));
    }

    /// <summary>Draws a legend: a coloured square and a name for each entry, in centred rows. Returns its height.</summary>
    protected double DrawLegend(ICanvas canvas, IReadOnlyCollection<(string Name, string Colour)> entries, double top, double width)
    {
        double squareSize = FontSize * .8,
            entryGap = FontSize * .9;
        var isRightToLeft = entries.Any(e => e.Name.Any(DisplayOrder.IsArabicLetter));
        var rows = new List<List<(string Name, string Colour, double Width)>> { new() };
        foreach (var (name, colour) in entries)
        {
            var entryWidth = squareSize * 1.4 + canvas.MeasureText(name, FontSize).X;
            if (rows[^1].Count > 0 && rows[^1].Sum(e => e.Width + entryGap) + entryWidth > width)
                rows.Add([]);
            rows[^1].Add((name, colour, entryWidth));
        }
        for (int rowIndex = 0; rowIndex < rows.Count; rowIndex++)
        {
            double x = (width - rows[rowIndex].Sum(e => e.Width) - entryGap * (rows[rowIndex].Count - 1)) / 2,
                y = top + (rowIndex + .5) * LineHeight;
            foreach (var (name, colour, entryWidth) in rows[rowIndex])
            {
                canvas.Rectangle(
                    (isRightToLeft ? width - x - squareSize : x, y - squareSize / 2),
                    (squareSize, squareSize),
                    colour,
                    cornerRadius: 6
                );
                canvas.Text(
                    name,
                    (isRightToLeft ? width - x - squareSize * 1.4 : x + squareSize * 1.4, y),
                    FontSize,
                    TextColour,
                    align: isRightToLeft ? Align.Right : Align.Left
                );
                x += entryWidth + entryGap;
            }
        }
        return rows.Count * LineHeight;
    }
}
