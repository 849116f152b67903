using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>A laid-out formula text: lines of boxes, wrapped in a width. Measured and drawn from the same layout, which is kept.</summary>
sealed class Formula
{
    /// <summary>As in plain texts: how far a line reaches at least above and below its baseline.</summary>
    const double Above = LaidText.LineStep / 2 + LaidText.BaselineDrop,
        Below = LaidText.LineStep - Above;

    /// <summary>The room around taller lines, and what two of them keep besides: fractions below each other would look like one.</summary>
    const double Between = .16,
        BetweenTall = .4;
    const double SmallestShare = .5;
    const int MostKept = 1000;

    readonly record struct Key(string Text, double Size, bool Bold, double Width);

    static readonly Dictionary<Key, Formula> known = [];

    public readonly record struct Line(Box Box, double Baseline, bool Centred);

    readonly List<Line> lines = [];
    readonly double letters;
    bool endsTall;

    public IReadOnlyList<Line> Lines => lines;
    public double Width { get; private set; }
    public double Height { get; private set; }

    /// <summary>The layout of a text; a width of 0 or less doesn't wrap. What can't be wrapped is shown smaller instead.</summary>
    public static Formula Of(string text, double size, bool bold = false, double width = 0)
    {
        var key = new Key(text, size, bold, width);
        if (known.TryGetValue(key, out var formula))
            return formula;
        formula = new Formula(text, size, bold, width, 1);
        if (width > 0 && formula.Width > width + .5)
            formula = new Formula(text, size, bold, width, Math.Max(SmallestShare, width / formula.Width));
        if (known.Count >= MostKept)
            known.Clear();
        return known[key] = formula;
    }

    public static void ForgetAll()
    {
        known.Clear();
        Letters.ForgetAll();
    }

    Formula(string text, double size, bool bold, double width, double scale)
    {
        letters = size *= scale;
        foreach (var line in new FormulaReader(DisplayOrder.WithUnits(text), new FormulaStyle(size, bold), scale).ReadLines())
        {
            Height += line.Above;
            foreach (var part in width > 0 ? new BrokenLine(line.Boxes, width).Lines() : [line.Boxes])
                Place(Compound.Row(part, size), line.IsCentred, size);
        }
        if (lines.Count == 0)
            Place(Compound.Row([], size), false, size);
    }

    void Place(Box box, bool centred, double size)
    {
        if (endsTall && box.Ascent > Above * size)
            Height += BetweenTall * size;
        endsTall = box.Descent > Below * size;
        var baseline = Height + Math.Max(Above * size, box.Ascent + Between * size);
        lines.Add(new(box, baseline, centred));
        Height = baseline + Math.Max(Below * size, box.Descent + Between * size);
        Width = Math.Max(Width, box.Width);
    }

    public void Draw(DrawingContext context, Rect area, IBrush? colour, Align align = Align.Centre, Stand stand = Stand.Middle)
    {
        var top =
            area.Y
            + stand switch
            {
                Stand.Top => 0,
                Stand.Bottom => area.Height - Height,
                _ => (area.Height - Height) / 2,
            };
        foreach (var (box, baseline, centred) in lines)
        {
            var room = area.Width - box.Width;
            var x = centred
                ? room / 2
                : align switch
                {
                    Align.Left => 0,
                    Align.Right => room,
                    _ => room / 2,
                };
            var start = new Point(area.X + x, top + baseline);
            box.Draw(context, start, colour);
            LaidText.ClaimMarks(context, start, box.Width, letters);
        }
    }
}
