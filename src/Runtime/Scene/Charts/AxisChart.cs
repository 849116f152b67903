namespace Vantoq.Runtime;

/// <summary>The base class of charts with a horizontal and a vertical axis.</summary>
public abstract class AxisChart : Chart
{
    const double TickLength = 10;

    protected AxisChart(string name)
        : base(name) => (HorizontalAxis, VerticalAxis) = (new(this), new(this));

    public ChartAxis HorizontalAxis { get; private set; }
    public ChartAxis VerticalAxis { get; private set; }

    /// <summary>The rectangle between the axes in which the data are drawn. It converts values to points of the canvas.</summary>
    protected readonly record struct Plot(Vec TopLeft, Vec Size, ChartAxis HorizontalAxis, ChartAxis VerticalAxis, double LabelHeight)
    {
        public double XOf(double value) => TopLeft.X + Size.X * HorizontalAxis.FractionOf(value);

        public double YOf(double value) => TopLeft.Y + Size.Y * (1 - VerticalAxis.FractionOf(value));

        public Vec PointOf(Vec value) => (XOf(value.X), YOf(value.Y));

        public double Right => TopLeft.X + Size.X;
        public double Bottom => TopLeft.Y + Size.Y;

        /// <summary>The length of one unit on the canvas, horizontally and vertically.</summary>
        public Vec UnitSize => (Math.Abs(Size.X / HorizontalAxis.Span), Math.Abs(Size.Y / VerticalAxis.Span));
    }

    /// <summary>
    /// Computes the data's rectangle, which leaves space for labels and titles. If the units of both axes are about equally long, the rectangle
    /// shrinks so that they are exactly equal.
    /// </summary>
    protected Plot LayOutPlot(Vec size, int labelLines = 1)
    {
        double topMargin = Margin + (VerticalAxis.Title == "" ? 0 : LineHeight * 1.3 + SpaceAboveData),
            rightMargin = Margin + FontSize * .5;
        var labelWidth = VerticalAxis.TickValues.Select(tick => VerticalAxis.LabelFor(tick).Length).DefaultIfEmpty().Max() * FontSize * .58; // the labels' width is estimated, because there is no canvas to measure texts when a tap is located
        var leftMargin = MarginForLabels(VerticalAxis, HorizontalAxis, size.X, labelWidth + TickLength * 2);
        var labelHeight = labelLines * LineHeight;
        var bottomMargin =
            MarginForLabels(HorizontalAxis, VerticalAxis, size.Y, labelHeight + TickLength) + (HorizontalAxis.Title == "" ? 0 : LineHeight);
        var plot = new Plot(
            (leftMargin, topMargin),
            (Math.Max(1, size.X - leftMargin - rightMargin), Math.Max(1, size.Y - topMargin - bottomMargin)),
            HorizontalAxis,
            VerticalAxis,
            labelHeight
        );
        if (plot.UnitSize is var unitSize && Math.Abs(unitSize.X / unitSize.Y - 1) > .25)
            return plot;
        var squareUnit = Math.Min(unitSize.X, unitSize.Y);
        Vec fittedSize = (squareUnit * Math.Abs(HorizontalAxis.Span), squareUnit * Math.Abs(VerticalAxis.Span));
        return plot with { TopLeft = plot.TopLeft + (plot.Size - fittedSize) * .5, Size = fittedSize };
    }

    /// <summary>Extra space between the data and the vertical axis's title.</summary>
    protected virtual double SpaceAboveData => 0;

    /// <summary>
    /// The space beside the data for an axis's labels. An axis that runs through the data needs less, because its labels are inside.
    /// </summary>
    static double MarginForLabels(ChartAxis axis, ChartAxis crossingAxis, double chartLength, double labelSpace) =>
        axis is { IsShown: true, HasLabels: true }
            ? Math.Max(Margin, labelSpace - chartLength * crossingAxis.FractionOf(crossingAxis.CrossingValue))
            : Margin;

    protected void DrawAxes(ICanvas canvas, Plot plot)
    {
        canvas.Rectangle(plot.TopLeft, plot.Size, BackgroundColour);
        double crossingX = plot.XOf(HorizontalAxis.CrossingValue),
            crossingY = plot.YOf(VerticalAxis.CrossingValue);
        if (VerticalAxis.IsShown)
        {
            foreach (var tick in VerticalAxis.TickValues)
                canvas.Line((plot.TopLeft.X, plot.YOf(tick)), (plot.Right, plot.YOf(tick)), GridColour, 2);
            if (HorizontalAxis.IsShown)
                foreach (var tick in HorizontalAxis.TickValues)
                    canvas.Line((plot.XOf(tick), plot.TopLeft.Y), (plot.XOf(tick), plot.Bottom), GridColour, 2);
            canvas.Line((crossingX, plot.Bottom), (crossingX, plot.TopLeft.Y), TextColour, 4);
        }
        if (HorizontalAxis.IsShown)
            canvas.Line((plot.TopLeft.X, crossingY), (plot.Right, crossingY), TextColour, 4);
    }

    /// <summary>
    /// Draws the axes' labels and titles. Returns a placer for the points' labels, which keeps them from covering the axes and the axes' labels.
    /// </summary>
    protected LabelPlacer DrawLabelsAndTitles(ICanvas canvas, Plot plot, Vec size)
    {
        var placer = new LabelPlacer(size);
        double crossingX = plot.XOf(HorizontalAxis.CrossingValue),
            crossingY = plot.YOf(VerticalAxis.CrossingValue);
        DrawLabels(canvas, plot, crossingX - TickLength, crossingY + LineHeight / 2, placer);
        DrawTitles(canvas, plot, crossingX, crossingY);
        if (VerticalAxis.IsShown)
            placer.OccupyLine([(crossingX, plot.Bottom), (crossingX, plot.TopLeft.Y)]);
        if (HorizontalAxis.IsShown)
            placer.OccupyLine([(plot.TopLeft.X, crossingY), (plot.Right, crossingY)]);
        return placer;
    }

    void DrawTitles(ICanvas canvas, Plot plot, double crossingX, double crossingY)
    {
        if (crossingX > plot.TopLeft.X && crossingY < plot.Bottom && HorizontalAxis.Title.Length == 1) // "x" and "y" stand at the ends of their axes
        {
            canvas.Text(VerticalAxis.Title, (crossingX, plot.TopLeft.Y - LineHeight * .8), FontSize, TextColour);
            canvas.Text(HorizontalAxis.Title, (plot.Right, crossingY - LineHeight / 2), FontSize, TextColour, align: Align.Right);
            return;
        }
        canvas.Text(VerticalAxis.Title, (Margin, plot.TopLeft.Y - LineHeight - SpaceAboveData), FontSize, TextColour, align: Align.Left);
        var titleY = Math.Max(plot.Bottom, crossingY + plot.LabelHeight) + LineHeight / 2 + 4;
        canvas.Text(HorizontalAxis.Title, (plot.TopLeft.X + plot.Size.X / 2, titleY), FontSize, TextColour);
    }

    void DrawLabels(ICanvas canvas, Plot plot, double verticalLabelsX, double horizontalLabelsY, LabelPlacer placer)
    {
        var horizontalTicks = HorizontalAxis is { IsShown: true, HasLabels: true }
            ? HorizontalAxis.TickValues.Where(tick => !SharesZeroLabel || tick != 0).ToList()
            : [];
        var usableShare = HorizontalAxis.CustomLabel == null ? .62 : .95; // numbers need more space between them than names
        var availableWidth = plot.Size.X / Math.Max(1, HorizontalAxis.Divisions) * usableShare;
        var fontSize = FontSizeThatFits(canvas, horizontalTicks.Select(HorizontalAxis.LabelFor), availableWidth);
        var hasVerticalLabels = VerticalAxis is { IsShown: true, HasLabels: true };
        if (hasVerticalLabels && horizontalTicks.Contains(HorizontalAxis.CrossingValue))
            horizontalLabelsY += TickLength; // moves the labels down, because a long number would touch the vertical axis's lowest label
        foreach (var tick in horizontalTicks)
            DrawLabel(HorizontalAxis.LabelFor(tick), (plot.XOf(tick), horizontalLabelsY), fontSize);
        if (SharesZeroLabel)
            DrawLabel("0", (verticalLabelsX, horizontalLabelsY), fontSize, Align.Right);
        if (!hasVerticalLabels)
            return;
        foreach (var tick in VerticalAxis.TickValues.Where(tick => !SharesZeroLabel || tick != 0))
            DrawLabel(VerticalAxis.LabelFor(tick), (verticalLabelsX, plot.YOf(tick)), SharesZeroLabel ? fontSize : FontSize, Align.Right);

        void DrawLabel(string text, Vec position, double fontSize, Align align = Align.Centre)
        {
            var textSize = LabelPlacer.LetterSizeOf(canvas.MeasureText(text, fontSize).X, fontSize);
            var topLeft = position - (align == Align.Right ? textSize.X : textSize.X / 2, textSize.Y / 2);
            if (topLeft.X + textSize.X > plot.TopLeft.X && topLeft.Y < plot.Bottom)
                // a nearly opaque background ("#D0" is the alpha value) makes the number readable on grid lines
                canvas.Rectangle(topLeft, textSize, "#D0" + BackgroundColour[1..]);
            canvas.Text(text, position, fontSize, TextColour, align: align);
            placer.OccupyText(topLeft + textSize * .5, textSize);
        }
    }

    /// <summary>Whether the axes cross at 0, so that a single label "0" is drawn for both.</summary>
    bool SharesZeroLabel => HasZeroLabel(HorizontalAxis) && HasZeroLabel(VerticalAxis);

    static bool HasZeroLabel(ChartAxis axis) =>
        axis is { IsShown: true, HasLabels: true, CustomLabel: null, Divisions: > 0, CrossingValue: 0 };
}
