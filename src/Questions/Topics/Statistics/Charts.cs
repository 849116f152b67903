namespace Vantoq.Questions.Topics;

// Questions about bar charts and line charts.

/// <summary>Shows the points of eight teams as a bar chart, and asks for their range.</summary>
public sealed class statistics11 : TopicQuestion
{
    protected override void DrawValues() =>
        x = DrawUntil(() => DrawMany(8, () => DrawMultiple(5, 5, 40)), points => points.Max() - points.Min() >= 10);

    protected override void StoreValues(StoredValues stored)
    {
        var sorted = x.Order().ToList();
        stored.WrongAnswerIndices().ScreenLetter().Numbers(sorted, 8).Numbers(x, 8);
    }

    protected override void Show()
    {
        SetQuestionText("q107");
        ShowPicture(
            new BarChartFigure([.. Enumerable.Range(1, 8).Select(i => NumberText.Format(i))], x)
            {
                ValueAxisTitle = Translate("q107_b"),
                NameAxisTitle = Translate("q107_a"),
            }
        );
        var range = x.Max() - x.Min();
        SetAnswers(range, range + 5, range - 5, range + 10, range - 10, range + 15);
    }
}

/// <summary>
/// Shows a bar chart of four kinds of animals. Asks which kind has the most animals, how many there are in all, or how many lions are left.
/// </summary>
public sealed class Statistics103() : TopicQuestion(variants: 4)
{
    static readonly string[] animals = ["monkeys", "lions", "bears", "elephants"];

    protected override void DrawValues() => x = DrawDistinctIntegers(4, 5, 19);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 4).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q282_{Variant}", x.Order().ElementAt(2));
        ShowPicture(
            new BarChartFigure([.. animals.Select(Translate)], x) { ShowsValues = true, ValueAxisTitle = Translate("animals count") }
        );
        var mostFrequentAnimal = animals[x.IndexOf(x.Max())];
        if (Variant <= 2)
            SetAnswers(
                Translate(mostFrequentAnimal),
                [.. animals.Where(animal => animal != mostFrequentAnimal).Select(animal => (FormattedText)Translate(animal))]
            );
        else if (Variant == 3)
            SetAnswers(x.Sum(), x.Sum() + 1, x.Sum() - 1, x.Sum() + 2);
        else
            SetAnswers(x[1] - 4, x[1] - 5, x[1] - 3, x[1] - 2);
    }
}

/// <summary>Shows the rain of a week in two cities as a bar chart. Asks for the most rain in one day, and in which city it fell.</summary>
public sealed class AmmanAjlounRain : TopicQuestion
{
    static readonly string[] days = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];

    protected override void DrawValues() => x = DrawUntil(DrawWeek, rain => Math.Min(rain[..7].Max(), rain[7..].Max()) >= 10);

    /// <summary>Draws the rain of seven days for each city. No amount occurs in both cities.</summary>
    List<double> DrawWeek()
    {
        var firstCity = DrawMany(7, DrawAmount);
        return [.. firstCity, .. DrawMany(7, () => DrawUntil(DrawAmount, amount => !firstCity.Contains(amount)))];
    }

    static double DrawAmount() => DrawInteger(0, 45) / 5 * 5;

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 14).ScreenLetter();

    protected override void Show()
    {
        var chart = new BarChart
        {
            Size = (1000, 660),
            Colour = "",
            FontSize = 42,
        };
        chart.SetRange(0, 45);
        chart.VerticalAxis.Divisions = 9;
        foreach (var day in days)
            chart.AddGroup(Translate(day));
        foreach (var (city, firstIndex, colour) in new[] { ("amman", 0, Colours.Blue), ("ajloun", 7, Colours.Pink) })
        {
            chart.AddCategory(Translate(city), colour);
            for (int i = 0; i < 7; i++)
                chart.SetValue(Translate(city), i, x[firstIndex + i]);
        }
        SetQuestionText("q9");
        ShowPicture(new ChartFigure(chart));
        double amman = x[..7].Max(),
            ajloun = x[7..].Max();
        var lowerAmounts = DrawWithInstanceSeed(() => DrawDistinctIntegers(2, 0, (int)Math.Min(amman, ajloun) / 5 - 1));
        FormattedText FormatRain(double amount, string city) => JoinWithCommas(NumberText.Format(amount), Translate(city));
        var (rightAnswer, wrongAnswer) =
            amman > ajloun
                ? (FormatRain(amman, "amman"), FormatRain(ajloun, "ajloun"))
                : (FormatRain(ajloun, "ajloun"), FormatRain(amman, "amman"));
        SetAnswers(rightAnswer, wrongAnswer, FormatRain(5 * lowerAmounts[0], "amman"), FormatRain(5 * lowerAmounts[1], "ajloun"));
    }
}

/// <summary>Shows two lines over five years. Asks between which years the first line rose above the second one, while the second fell.</summary>
public sealed class chart1 : TopicQuestion
{
    /// <summary>The index of the later one of the two years that are the right answer. The years are 2010 to 2014, so index 1 is 2011.</summary>
    int endIndex;

    protected override void DrawValues()
    {
        endIndex = DrawInteger(1, 4);
        List<double> firstLine =
        [
            250 * DrawInteger(4, 6),
            250 * DrawInteger(7, 10),
            250 * DrawInteger(2, 5),
            250 * DrawInteger(8, 12),
            250 * DrawInteger(4, 7),
        ];
        List<double> secondLine =
        [
            250 * DrawInteger(8, 12),
            250 * DrawInteger(4, 5),
            250 * DrawInteger(7, 9),
            250 * DrawInteger(10, 13),
            250 * DrawInteger(4, 7),
        ];
        x = [.. MoveRise(firstLine), .. MoveRise(secondLine)];
    }

    /// <summary>
    /// Moves the first two values of a line to the two years that are the right answer. From the first value to the second, one line rises and the
    /// other falls.
    /// </summary>
    List<double> MoveRise(List<double> line)
    {
        (line[1], line[endIndex]) = (line[endIndex], line[1]);
        (line[0], line[endIndex - 1]) = (line[endIndex - 1], line[0]);
        return line;
    }

    protected override void StoreValues(StoredValues stored)
    {
        stored.Number(ref endIndex).Numbers(x, 10);
        for (int year = 2010; year < 2015; year++)
            stored.ComputedValue(year);
    }

    protected override void Show()
    {
        var chart = new GraphChart
        {
            Size = (1000, 700),
            Colour = "",
            FontSize = 42,
            Title = Translate("q556_t"),
            HasLegend = true,
        };
        (chart.HorizontalAxis.Title, chart.HorizontalAxis.Origin, chart.HorizontalAxis.Span, chart.HorizontalAxis.Divisions) = (
            Translate("q556_x"),
            2009,
            6,
            6
        );
        (chart.VerticalAxis.Title, chart.VerticalAxis.Span, chart.VerticalAxis.Divisions) = (Translate("q556_y"), 3500, 7);
        foreach (var (name, firstIndex, colour) in new[] { ("q556_b", 0, Colours.Blue), ("q556_r", 5, Colours.Orange) })
        {
            var line = chart.Add(
                new(Translate(name))
                {
                    LineColour = colour,
                    PointColour = colour,
                    LineThickness = 7,
                    PointRadius = 10,
                }
            );
            for (int i = 0; i < 5; i++)
                line.Add(2010 + i, x[firstIndex + i]);
        }
        SetQuestionText("q558");
        ShowPicture(new ChartFigure(chart));
        SetAnswers(Period(endIndex), [.. Enumerable.Range(1, 4).Where(other => other != endIndex).Select(Period)]);
    }

    static FormattedText Period(int endIndex) => $"{2009 + endIndex},{2010 + endIndex}";
}

/// <summary>Shows the number of messages on five days as a bar chart, and asks for the mean.</summary>
public sealed class statistics1 : TopicQuestion
{
    protected override void DrawValues() => x = DrawMany(5, () => DrawMultiple(10, 10, 90));

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 5).WrongAnswerIndices().ScreenLetter();

    protected override void Show()
    {
        var mean = x.Average();
        SetQuestionText("q84");
        ShowPicture(
            new BarChartFigure([.. new[] { "friday", "saturday", "sunday", "monday", "tuesday" }.Select(Translate)], x)
            {
                ValueAxisTitle = Translate("messages"),
            }
        );
        SetAnswers(mean, mean + 5, mean - 5, mean + 10, mean - 10, mean + 15);
    }
}
