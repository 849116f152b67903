namespace Vantoq.Questions.Topics;

// Dot plots to read.

/// <summary>A dot plot of several columns, which all have different numbers of dots. x holds these.</summary>
public abstract class DotPlot(int variants, double first, double step, int columns, int most, string title) : TopicQuestion(variants)
{
    protected List<double> Places => [.. Enumerable.Range(0, columns).Select(i => first + i * step)];
    protected double Highest => Places[x.IndexOf(x.Max())];
    protected double Lowest => Places[x.IndexOf(x.Min())];

    protected override void Draw() => x = Different(columns, 1, most);

    protected void Plot(params Phrase[] titleValues) =>
        Picture(
            new DotPlotFigure(
                Places.Zip(x).ToDictionary(column => column.First, column => (int)column.Second),
                first,
                first + (columns - 1) * step,
                step,
                Terms.Filled(title, [.. titleValues.Select(value => $"{value}")])
            )
        );

    protected void AnswerPlace(double right) => Answer(right, [.. Places.Where(place => place != right).Select(place => (Phrase)place)]);
}

/// <summary>How many were asked altogether?</summary>
public sealed class Statistics101 : TopicQuestion
{
    protected override void Draw() => x = Several(Between(12, 21), () => Between(0, 5));

    protected override void Store(StoredValues stored) => stored.Picks().Letter().Counted(x);

    protected override void Show()
    {
        Ask("q279");
        Picture(new DotPlotFigure(x.CountBy(value => value).ToDictionary(), 0, 5, 1, Word("q279_1")));
        Answer(x.Count, x.Count + 3, x.Count - 1, x.Count + 1, x.Count - 2, x.Count + 2);
    }
}

/// <summary>Columns at 2, 4, 6 and 8: one of them, the greatest value, the most frequent one, or how much two columns differ.</summary>
public sealed class Statistics102() : DotPlot(4, 2, 2, 4, 6, "q281_a")
{
    protected override void Store(StoredValues stored) => stored.Picks().Numbers(x, 4).Letter();

    protected override void Show()
    {
        Ask($"q281_{Variant}");
        Plot();
        var difference = Math.Abs(x[3] - x[1]);
        if (Variant == 1)
            Answer(x[1], x[0], x[2], x[3]);
        else if (Variant == 4)
            Answer(difference, difference + 1, difference - 1, difference + 2);
        else
            AnswerPlace(Variant == 2 ? 8 : Highest);
    }
}

/// <summary>Columns from 1 to 4: the dots of one, the highest, the lowest, or how much two of them differ.</summary>
public abstract class FourColumns(string key, int most) : DotPlot(4, 1, 1, 4, most, $"{key}_a")
{
    protected int column,
        other;

    /// <summary>Further values for the question's text.</summary>
    protected virtual Phrase[] Besides => [];

    protected override void Draw()
    {
        base.Draw();
        (column, other) = Different(2, 1, 4) is [var a, var b] ? ((int)a, (int)b) : default;
    }

    protected override void Show()
    {
        double Dots(int column) => x[column - 1];
        var (more, fewer) = Dots(column) > Dots(other) ? (column, other) : (other, column);
        var difference = Dots(more) - Dots(fewer);
        Ask(
            $"{key}_{Variant}",
            [
                .. Variant switch
                {
                    1 => [column],
                    4 => [more, fewer],
                    _ => Array.Empty<Phrase>(),
                },
                .. Besides,
            ]
        );
        Plot(Besides);
        if (Variant == 1)
            Answer(Dots(column), [.. x.Where(count => count != Dots(column)).Select(count => (Phrase)count)]);
        else if (Variant == 4)
            Answer(difference, difference + 1, difference + 2, difference + 3);
        else
            AnswerPlace(Variant == 2 ? Highest : Lowest);
    }
}

public sealed class Statistics107() : FourColumns("q724", 7)
{
    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter().Number(ref column).Number(ref other);
}

public sealed class Statistics109() : FourColumns("q3186", 6)
{
    int scale;
    protected override Phrase[] Besides => [scale];

    protected override void Draw()
    {
        base.Draw();
        scale = Multiple(10, 60, 150);
    }

    protected override void Store(StoredValues stored) =>
        stored.Numbers(x, 4).Number(ref scale).Letter().Number(ref column).Number(ref other);
}

/// <summary>Columns at 18, 21 and 24: which one has so many dots, how many has one, how many are there?</summary>
public sealed class Statistics108() : DotPlot(3, 18, 3, 3, 7, "q725_a")
{
    int column;

    protected override void Draw()
    {
        base.Draw();
        column = Between(1, 3);
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter().Number(ref column);

    protected override void Show()
    {
        var (place, dots, total) = (Places[column - 1], x[column - 1], x.Sum());
        Ask($"q725_{Variant}", Variant == 1 ? dots : place);
        Plot();
        if (Variant == 1)
            Answer(place, [.. Places.Where(other => other != place).Select(other => (Phrase)other), Word("nothing")]);
        else if (Variant == 2)
            Answer(dots, [.. x.Where(other => other != dots).Select(other => (Phrase)other), 0]);
        else
            Answer(total, total + 1, total - 1, total + 2);
    }
}

/// <summary>The median or the mean of ten dots. Four lie below the median's column, and at most four above it.</summary>
public sealed class Statistics110() : TopicQuestion(variants: 2)
{
    /// <summary>The columns of the plot. x holds the place of each, followed by its number of dots.</summary>
    IEnumerable<(double Place, double Dots)> Columns => x.Chunk(2).Select(column => (column[0], column[1]));

    protected override void Draw()
    {
        int median = Between(2, 4),
            below = Between(0, median - 1),
            above = Between(median + 1, 7),
            few = Between(1, 3),
            dots = Between(2, 4);
        var lowest = below switch
        {
            1 => 0,
            0 => 1,
            _ => Between(0, below - 1),
        };
        var highest = above switch
        {
            6 => 7,
            7 => 6,
            _ => Between(above + 1, 7),
        };
        x = [lowest, few, below, 4 - few, median, dots, above, 1, highest, 5 - dots];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 10).Letter();

    protected override void Show()
    {
        var mean = Columns.Sum(column => column.Place * column.Dots) / 10;
        Ask($"q6291_{Variant}");
        Picture(new DotPlotFigure(Columns.ToDictionary(column => column.Place, column => (int)column.Dots), 0, 7, 1, Word("q6291_3")));
        if (Variant == 1)
            Answer(x[4], x[0], x[2], x[6]);
        else
            Answer(mean, mean + 1, mean - 1, mean + 2);
    }
}
