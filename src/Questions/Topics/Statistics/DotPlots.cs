namespace Vantoq.Questions.Topics;

// Questions about dot plots.

/// <summary>The base of questions about a dot plot whose columns all have different numbers of dots. The random values x are these numbers.</summary>
public abstract class DotPlot(int variants, double firstValue, double step, int columnCount, int maxDots, string titleKey)
    : TopicQuestion(variants)
{
    protected List<double> ColumnValues => [.. Enumerable.Range(0, columnCount).Select(i => firstValue + i * step)];

    /// <summary>The value on the axis below the column with the most dots.</summary>
    protected double HighestColumnValue => ColumnValues[x.IndexOf(x.Max())];
    protected double LowestColumnValue => ColumnValues[x.IndexOf(x.Min())];

    protected override void DrawValues() => x = DrawDistinctIntegers(columnCount, 1, maxDots);

    protected void ShowPlot(params FormattedText[] titleValues) =>
        ShowPicture(
            new DotPlotFigure(
                ColumnValues.Zip(x).ToDictionary(column => column.First, column => (int)column.Second),
                firstValue,
                firstValue + (columnCount - 1) * step,
                step,
                Terms.Format(titleKey, [.. titleValues.Select(value => $"{value}")])
            )
        );

    protected void AnswerColumnValue(double rightValue) =>
        SetAnswers(rightValue, [.. ColumnValues.Where(value => value != rightValue).Select(value => (FormattedText)value)]);
}

/// <summary>Shows a dot plot with a dot for each person, and asks how many people there are.</summary>
public sealed class Statistics101 : TopicQuestion
{
    protected override void DrawValues() => x = DrawMany(DrawInteger(12, 21), () => DrawInteger(0, 5));

    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().ScreenLetter().NumbersWithCount(x);

    protected override void Show()
    {
        SetQuestionText("q279");
        ShowPicture(new DotPlotFigure(x.CountBy(value => value).ToDictionary(), 0, 5, 1, Translate("q279_1")));
        SetAnswers(x.Count, x.Count + 3, x.Count - 1, x.Count + 1, x.Count - 2, x.Count + 2);
    }
}

/// <summary>
/// Asks about a dot plot with columns at 2, 4, 6 and 8: for the dots in a column, the greatest value, the most frequent value, or the difference of
/// two columns.
/// </summary>
public sealed class Statistics102() : DotPlot(4, 2, 2, 4, 6, "q281_a")
{
    protected override void StoreValues(StoredValues stored) => stored.WrongAnswerIndices().Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q281_{Variant}");
        ShowPlot();
        var difference = Math.Abs(x[3] - x[1]);
        if (Variant == 1)
            SetAnswers(x[1], x[0], x[2], x[3]);
        else if (Variant == 4)
            SetAnswers(difference, difference + 1, difference - 1, difference + 2);
        else
            AnswerColumnValue(Variant == 2 ? 8 : HighestColumnValue);
    }
}

/// <summary>
/// Asks about a dot plot with columns from 1 to 4: for the dots in a column, the highest or the lowest column, or the difference of two columns.
/// </summary>
public abstract class FourColumns(string key, int maxDots) : DotPlot(4, 1, 1, 4, maxDots, $"{key}_a")
{
    protected int column,
        otherColumn;

    /// <summary>More values for the placeholders in the question's text and in the plot's title.</summary>
    protected virtual FormattedText[] ExtraValues => [];

    protected override void DrawValues()
    {
        base.DrawValues();
        (column, otherColumn) = DrawDistinctIntegers(2, 1, 4) is [var a, var b] ? ((int)a, (int)b) : default;
    }

    protected override void Show()
    {
        double DotsIn(int column) => x[column - 1];
        var (higherColumn, lowerColumn) = DotsIn(column) > DotsIn(otherColumn) ? (column, otherColumn) : (otherColumn, column);
        var difference = DotsIn(higherColumn) - DotsIn(lowerColumn);
        SetQuestionText(
            $"{key}_{Variant}",
            [
                .. Variant switch
                {
                    1 => [column],
                    4 => [higherColumn, lowerColumn],
                    _ => Array.Empty<FormattedText>(),
                },
                .. ExtraValues,
            ]
        );
        ShowPlot(ExtraValues);
        if (Variant == 1)
            SetAnswers(DotsIn(column), [.. x.Where(count => count != DotsIn(column)).Select(count => (FormattedText)count)]);
        else if (Variant == 4)
            SetAnswers(difference, difference + 1, difference + 2, difference + 3);
        else
            AnswerColumnValue(Variant == 2 ? HighestColumnValue : LowestColumnValue);
    }
}

public sealed class Statistics107() : FourColumns("q724", 7)
{
    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 4).ScreenLetter().Number(ref column).Number(ref otherColumn);
}

public sealed class Statistics109() : FourColumns("q3186", 6)
{
    int scale;
    protected override FormattedText[] ExtraValues => [scale];

    protected override void DrawValues()
    {
        base.DrawValues();
        scale = DrawMultiple(10, 60, 150);
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 4).Number(ref scale).ScreenLetter().Number(ref column).Number(ref otherColumn);
}

/// <summary>
/// Asks about a dot plot with columns at 18, 21 and 24: which column has a given number of dots, how many dots a column has, or how many there are in
/// all.
/// </summary>
public sealed class Statistics108() : DotPlot(3, 18, 3, 3, 7, "q725_a")
{
    int column;

    protected override void DrawValues()
    {
        base.DrawValues();
        column = DrawInteger(1, 3);
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter().Number(ref column);

    protected override void Show()
    {
        var (columnValue, dots, total) = (ColumnValues[column - 1], x[column - 1], x.Sum());
        SetQuestionText($"q725_{Variant}", Variant == 1 ? dots : columnValue);
        ShowPlot();
        if (Variant == 1)
            SetAnswers(
                columnValue,
                [.. ColumnValues.Where(other => other != columnValue).Select(other => (FormattedText)other), Translate("nothing")]
            );
        else if (Variant == 2)
            SetAnswers(dots, [.. x.Where(other => other != dots).Select(other => (FormattedText)other), 0]);
        else
            SetAnswers(total, total + 1, total - 1, total + 2);
    }
}

/// <summary>
/// Asks for the median or the mean of ten numbers in a dot plot. Four of them are less than the median, and at most four are greater.
/// </summary>
public sealed class Statistics110() : TopicQuestion(variants: 2)
{
    /// <summary>The columns of the plot: their positions on the axis, and their numbers of dots. The random values x have both in turn.</summary>
    IEnumerable<(double Value, double Dots)> Columns => x.Chunk(2).Select(column => (column[0], column[1]));

    protected override void DrawValues()
    {
        int median = DrawInteger(2, 4),
            lowerValue = DrawInteger(0, median - 1),
            higherValue = DrawInteger(median + 1, 7),
            lowestDots = DrawInteger(1, 3),
            dots = DrawInteger(2, 4);
        var lowest = lowerValue switch
        {
            1 => 0,
            0 => 1,
            _ => DrawInteger(0, lowerValue - 1),
        };
        var highest = higherValue switch
        {
            6 => 7,
            7 => 6,
            _ => DrawInteger(higherValue + 1, 7),
        };
        x = [lowest, lowestDots, lowerValue, 4 - lowestDots, median, dots, higherValue, 1, highest, 5 - dots];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 10).ScreenLetter();

    protected override void Show()
    {
        var mean = Columns.Sum(column => column.Value * column.Dots) / 10;
        SetQuestionText($"q6291_{Variant}");
        ShowPicture(
            new DotPlotFigure(Columns.ToDictionary(column => column.Value, column => (int)column.Dots), 0, 7, 1, Translate("q6291_3"))
        );
        if (Variant == 1)
            SetAnswers(x[4], x[0], x[2], x[6]);
        else
            SetAnswers(mean, mean + 1, mean - 1, mean + 2);
    }
}
