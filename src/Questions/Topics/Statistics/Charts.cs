namespace Vantoq.Questions.Topics;

// Bars and lines to read.

/// <summary>The points of eight teams as bars: what is their range?</summary>
public sealed class statistics11 : TopicQuestion
{
    protected override void Draw() => x = Until(() => Several(8, () => Multiple(5, 5, 40)), points => points.Max() - points.Min() >= 10);

    protected override void Store(StoredValues stored)
    {
        var sorted = x.Order().ToList();
        stored.Picks().Letter().Numbers(sorted, 8).Numbers(x, 8);
    }

    protected override void Show()
    {
        Ask("q107");
        Picture(
            new BarsFigure([.. Enumerable.Range(1, 8).Select(i => NumberText.Of(i))], x)
            {
                Counted = Word("q107_b"),
                Named = Word("q107_a"),
            }
        );
        var range = x.Max() - x.Min();
        Answer(range, range + 5, range - 5, range + 10, range - 10, range + 15);
    }
}

/// <summary>Four kinds of animals: which are the most, how many are there, how many lions are left?</summary>
public sealed class Statistics103() : TopicQuestion(variants: 4)
{
    static readonly string[] animals = ["monkeys", "lions", "bears", "elephants"];

    protected override void Draw() => x = Different(4, 5, 19);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 4).Letter();

    protected override void Show()
    {
        Ask($"q282_{Variant}", x.Order().ElementAt(2));
        Picture(new BarsFigure([.. animals.Select(Word)], x) { WritesValues = true, Counted = Word("animals count") });
        var most = animals[x.IndexOf(x.Max())];
        if (Variant <= 2)
            Answer(Word(most), [.. animals.Where(animal => animal != most).Select(animal => (Phrase)Word(animal))]);
        else if (Variant == 3)
            Answer(x.Sum(), x.Sum() + 1, x.Sum() - 1, x.Sum() + 2);
        else
            Answer(x[1] - 4, x[1] - 5, x[1] - 3, x[1] - 2);
    }
}

/// <summary>The rain of a week in two cities: where and how much did it rain most in one day?</summary>
public sealed class AmmanAjlounRain : TopicQuestion
{
    static readonly string[] days = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];

    protected override void Draw() => x = Until(Week, rain => Math.Min(rain[..7].Max(), rain[7..].Max()) >= 10);

    /// <summary>The second city has none of the first one's amounts.</summary>
    List<double> Week()
    {
        var first = Several(7, Amount);
        return [.. first, .. Several(7, () => Until(Amount, amount => !first.Contains(amount)))];
    }

    static double Amount() => Between(0, 45) / 5 * 5;

    protected override void Store(StoredValues stored) => stored.Numbers(x, 14).Letter();

    protected override void Show()
    {
        var chart = new BarChart
        {
            Size = (1000, 660),
            Colour = "",
            FontSize = 42,
        };
        chart.SetRange(0, 45);
        chart.Vertical.Divisions = 9;
        foreach (var day in days)
            chart.AddGroup(Word(day));
        foreach (var (city, first, colour) in new[] { ("amman", 0, Colours.Blue), ("ajloun", 7, Colours.Pink) })
        {
            chart.AddCategory(Word(city), colour);
            for (int i = 0; i < 7; i++)
                chart.SetValue(Word(city), i, x[first + i]);
        }
        Ask("q9");
        Picture(new ChartFigure(chart));
        double amman = x[..7].Max(),
            ajloun = x[7..].Max();
        var lower = Same(() => Different(2, 0, (int)Math.Min(amman, ajloun) / 5 - 1));
        Phrase Rain(double amount, string city) => Listed(NumberText.Of(amount), Word(city));
        var (more, less) = amman > ajloun ? (Rain(amman, "amman"), Rain(ajloun, "ajloun")) : (Rain(ajloun, "ajloun"), Rain(amman, "amman"));
        Answer(more, less, Rain(5 * lower[0], "amman"), Rain(5 * lower[1], "ajloun"));
    }
}

/// <summary>Two lines over five years: between which years did the first grow and overtake the second, while that one fell?</summary>
public sealed class chart1 : TopicQuestion
{
    int end;

    protected override void Draw()
    {
        end = Between(1, 4);
        List<double> first = [250 * Between(4, 6), 250 * Between(7, 10), 250 * Between(2, 5), 250 * Between(8, 12), 250 * Between(4, 7)];
        List<double> second = [250 * Between(8, 12), 250 * Between(4, 5), 250 * Between(7, 9), 250 * Between(10, 13), 250 * Between(4, 7)];
        x = [.. Moved(first), .. Moved(second)];
    }

    List<double> Moved(List<double> line)
    {
        (line[1], line[end]) = (line[end], line[1]);
        (line[0], line[end - 1]) = (line[end - 1], line[0]);
        return line;
    }

    protected override void Store(StoredValues stored)
    {
        stored.Number(ref end).Numbers(x, 10);
        for (int year = 2010; year < 2015; year++)
            stored.Also(year);
    }

    protected override void Show()
    {
        var chart = new GraphChart
        {
            Size = (1000, 700),
            Colour = "",
            FontSize = 42,
            Title = Word("q556_t"),
            HasLegend = true,
        };
        (chart.Horizontal.Title, chart.Horizontal.Origin, chart.Horizontal.Span, chart.Horizontal.Divisions) = (Word("q556_x"), 2009, 6, 6);
        (chart.Vertical.Title, chart.Vertical.Span, chart.Vertical.Divisions) = (Word("q556_y"), 3500, 7);
        foreach (var (name, first, colour) in new[] { ("q556_b", 0, Colours.Blue), ("q556_r", 5, Colours.Orange) })
        {
            var line = chart.Add(
                new(Word(name))
                {
                    Line = colour,
                    PointColour = colour,
                    Thickness = 7,
                    PointSize = 10,
                }
            );
            for (int i = 0; i < 5; i++)
                line.Add(2010 + i, x[first + i]);
        }
        Ask("q558");
        Picture(new ChartFigure(chart));
        Answer(Period(end), [.. Enumerable.Range(1, 4).Where(other => other != end).Select(Period)]);
    }

    static Phrase Period(int end) => $"{2009 + end},{2010 + end}";
}

/// <summary>Messages on five days as a bar chart: how many were there on average?</summary>
public sealed class statistics1 : TopicQuestion
{
    protected override void Draw() => x = Several(5, () => Multiple(10, 10, 90));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 5).Picks().Letter();

    protected override void Show()
    {
        var mean = x.Average();
        Ask("q84");
        Picture(
            new BarsFigure([.. new[] { "friday", "saturday", "sunday", "monday", "tuesday" }.Select(Word)], x)
            {
                Counted = Word("messages"),
            }
        );
        Answer(mean, mean + 5, mean - 5, mean + 10, mean - 10, mean + 15);
    }
}
