namespace Vantoq.Runtime;

/// <summary>A chart between two axes.</summary>
public abstract class AxisChart : Chart
{
    const double Mark = 10;

    protected AxisChart(string name)
        : base(name) => (Horizontal, Vertical) = (new(this), new(this));

    public ChartAxis Horizontal { get; private set; }
    public ChartAxis Vertical { get; private set; }

    /// <summary>The rectangle of the data, y downwards.</summary>
    protected readonly record struct Plot(Vec Corner, Vec Size, ChartAxis Across, ChartAxis Up, double LabelHeight)
    {
        public double X(double value) => Corner.X + Size.X * Across.Share(value);

        public double Y(double value) => Corner.Y + Size.Y * (1 - Up.Share(value));

        public Vec At(Vec value) => (X(value.X), Y(value.Y));

        public double Right => Corner.X + Size.X;
        public double Bottom => Corner.Y + Size.Y;

        /// <summary>The lengths of one step in both directions.</summary>
        public Vec Step => (Math.Abs(Size.X / Across.Span), Math.Abs(Size.Y / Up.Span));
    }

    /// <summary>Leaves the room that labels and titles need beside the data. Nearly square steps become square, so that circles are round.</summary>
    protected Plot Lay(Vec size, int labelLines = 1)
    {
        double top = Margin + (Vertical.Title == "" ? 0 : LineHeight * 1.3 + AboveData),
            right = Margin + FontSize * .5;
        var widest = Vertical.Marks.Select(m => Vertical.Label(m).Length).DefaultIfEmpty().Max() * FontSize * .58; // taps are placed without a canvas to measure on
        var left = Room(Vertical, Horizontal, size.X, widest + Mark * 2);
        var labels = labelLines * LineHeight;
        var bottom = Room(Horizontal, Vertical, size.Y, labels + Mark) + (Horizontal.Title == "" ? 0 : LineHeight);
        var plot = new Plot(
            (left, top),
            (Math.Max(1, size.X - left - right), Math.Max(1, size.Y - top - bottom)),
            Horizontal,
            Vertical,
            labels
        );
        if (plot.Step is var step && Math.Abs(step.X / step.Y - 1) > .25)
            return plot;
        var square = Math.Min(step.X, step.Y);
        Vec fitted = (square * Math.Abs(Horizontal.Span), square * Math.Abs(Vertical.Span));
        return plot with { Corner = plot.Corner + (plot.Size - fitted) * .5, Size = fitted };
    }

    /// <summary>What the highest data need between them and the axis's title.</summary>
    protected virtual double AboveData => 0;

    /// <summary>An axis that stands inside the data has some or all of the room for its labels there.</summary>
    static double Room(ChartAxis axis, ChartAxis other, double size, double needed) =>
        axis is { IsShown: true, HasLabels: true } ? Math.Max(Margin, needed - size * other.Share(other.Crossing)) : Margin;

    protected void DrawAxes(ICanvas canvas, Plot plot)
    {
        canvas.Rectangle(plot.Corner, plot.Size, Background);
        double crossX = plot.X(Horizontal.Crossing),
            crossY = plot.Y(Vertical.Crossing);
        if (Vertical.IsShown)
        {
            foreach (var mark in Vertical.Marks)
                canvas.Line((plot.Corner.X, plot.Y(mark)), (plot.Right, plot.Y(mark)), Pale, 2);
            if (Horizontal.IsShown)
                foreach (var mark in Horizontal.Marks)
                    canvas.Line((plot.X(mark), plot.Corner.Y), (plot.X(mark), plot.Bottom), Pale, 2);
            canvas.Line((crossX, plot.Bottom), (crossX, plot.Corner.Y), Ink, 4);
        }
        if (Horizontal.IsShown)
            canvas.Line((plot.Corner.X, crossY), (plot.Right, crossY), Ink, 4);
    }

    /// <summary>
    /// Draws numbers and titles, and returns a placer that keeps the letters of points clear of the numbers. Lines of the data may run through these, which
    /// can still be read.
    /// </summary>
    protected LabelPlacer DrawNumbers(ICanvas canvas, Plot plot, Vec size)
    {
        var placer = new LabelPlacer(size);
        double crossX = plot.X(Horizontal.Crossing),
            crossY = plot.Y(Vertical.Crossing);
        DrawLabels(canvas, plot, crossX - Mark, crossY + LineHeight / 2, placer);
        DrawTitles(canvas, plot, crossX, crossY);
        if (Vertical.IsShown)
            placer.TakeLine([(crossX, plot.Bottom), (crossX, plot.Corner.Y)]);
        if (Horizontal.IsShown)
            placer.TakeLine([(plot.Corner.X, crossY), (plot.Right, crossY)]);
        return placer;
    }

    void DrawTitles(ICanvas canvas, Plot plot, double crossX, double crossY)
    {
        if (crossX > plot.Corner.X && crossY < plot.Bottom && Horizontal.Title.Length == 1) // "x" and "y" stand at the ends of their axes
        {
            canvas.Text(Vertical.Title, (crossX, plot.Corner.Y - LineHeight * .8), FontSize, Ink);
            canvas.Text(Horizontal.Title, (plot.Right, crossY - LineHeight / 2), FontSize, Ink, align: Align.Right);
            return;
        }
        canvas.Text(Vertical.Title, (Margin, plot.Corner.Y - LineHeight - AboveData), FontSize, Ink, align: Align.Left);
        var below = Math.Max(plot.Bottom, crossY + plot.LabelHeight) + LineHeight / 2 + 4;
        canvas.Text(Horizontal.Title, (plot.Corner.X + plot.Size.X / 2, below), FontSize, Ink);
    }

    void DrawLabels(ICanvas canvas, Plot plot, double x, double y, LabelPlacer placer)
    {
        var across = Horizontal is { IsShown: true, HasLabels: true } ? Horizontal.Marks.Where(m => !SharesZero || m != 0).ToList() : [];
        var share = Horizontal.LabelOf == null ? .62 : .95; // numbers need more room between them than names
        var room = plot.Size.X / Math.Max(1, Horizontal.Divisions) * share;
        var size = FittingSize(canvas, across.Select(Horizontal.Label), room);
        var hasNumbersUp = Vertical is { IsShown: true, HasLabels: true };
        if (hasNumbersUp && across.Contains(Horizontal.Crossing))
            y += Mark; // a number as long as 2009 would touch the one at the other axis's foot
        foreach (var mark in across)
            Number(Horizontal.Label(mark), (plot.X(mark), y), size);
        if (SharesZero)
            Number("0", (x, y), size, Align.Right);
        if (!hasNumbersUp)
            return;
        foreach (var mark in Vertical.Marks.Where(m => !SharesZero || m != 0))
            Number(Vertical.Label(mark), (x, plot.Y(mark)), SharesZero ? size : FontSize, Align.Right);

        void Number(string text, Vec at, double letters, Align align = Align.Centre)
        {
            var extent = LabelPlacer.SizeOf(canvas.Measure(text, letters).X, letters);
            var corner = at - (align == Align.Right ? extent.X : extent.X / 2, extent.Y / 2);
            if (corner.X + extent.X > plot.Corner.X && corner.Y < plot.Bottom)
                canvas.Rectangle(corner, extent, "#D0" + Background[1..]);
            canvas.Text(text, at, letters, Ink, align: align);
            placer.Take(corner + extent * .5, extent);
        }
    }

    /// <summary>Where the axes cross at 0, one 0 serves both.</summary>
    bool SharesZero => HasZero(Horizontal) && HasZero(Vertical);

    static bool HasZero(ChartAxis axis) => axis is { IsShown: true, HasLabels: true, LabelOf: null, Divisions: > 0, Crossing: 0 };
}
