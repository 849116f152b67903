namespace Vantoq.Questions.Topics;

// Questions about frequencies and intervals. No question bank uses them yet; their constructors without arguments make an example.

/// <summary>
/// The base of questions about how many numbers fall into each interval. The intervals have equal widths, and are continuous (1) or discrete (2).
/// </summary>
public abstract class IntervalTable(int number_of_rows, int min, int max, int Continuous_Discrete_data) : TopicQuestion
{
    const int Continuous = 1;
    protected List<string> label = [];

    protected override void DrawValues() =>
        (x, label) = (DrawFrequencies(number_of_rows, NumberCount), [.. Enumerable.Range(0, number_of_rows).Select(FormatInterval)]);

    /// <summary>How many numbers fall into all intervals together.</summary>
    protected abstract int NumberCount { get; }
    protected int RowCount => number_of_rows;

    /// <summary>Draws how many numbers fall into each interval. Each interval gets fewer than half of all numbers.</summary>
    List<double> DrawFrequencies(int rowCount, int total) =>
        DrawUntil(() => DrawMany(rowCount, () => DrawInteger(1, total / 2 - 1)), counts => counts.Sum() == total);

    protected override void StoreValues(StoredValues stored) =>
        stored.ScreenLetter().ComputedValue("").NumbersWithCount(x).TextsWithCount(label);

    bool IsContinuous => Continuous_Discrete_data == Continuous;

    /// <summary>The bounds of an interval. The first discrete interval has one number more than the others: 10 - 20, then 21 - 30.</summary>
    (int From, int To) Bounds(int row)
    {
        var width = (max - min) / number_of_rows;
        return (min + row * width + (IsContinuous || row == 0 ? 0 : 1), min + (row + 1) * width);
    }

    string FormatInterval(int row)
    {
        var (from, to) = Bounds(row);
        return IsContinuous ? $"{from} < h ≤ {to}" : $"{from} - {to}";
    }

    /// <summary>Draws a number in an interval. A continuous interval doesn't contain its lower bound.</summary>
    protected double DrawNumberIn(int row) => DrawInteger(Bounds(row).From + (IsContinuous ? 1 : 0), Bounds(row).To);
}

/// <summary>Shows a list of numbers, and asks how many of them are in each interval.</summary>
public sealed class HowManyNumbers(
    int number_of_rows,
    string qus,
    string Table_title,
    string title_of_first_column,
    int max,
    int Continuous_Discrete_data,
    int min,
    int number_of_elemant,
    int widget
) : IntervalTable(number_of_rows, min, max, Continuous_Discrete_data)
{
    const int NumbersPerLine = 8;

    public HowManyNumbers()
        : this(4, "howManyNumbers", "howManyNumbers_title", "howManyNumbers_head", 50, 2, 10, 24, 7100) { }

    protected override int NumberCount => number_of_elemant;

    protected override void Show()
    {
        SetQuestionText(qus, Translate(Table_title));
        ShowPicture(new TableFigure([.. DrawWithInstanceSeed(DrawNumbers).Chunk(NumbersPerLine).Select(line => line.ToList())], "none"));
        SetLabels([Translate(title_of_first_column), .. label.Select(name => (FormattedText)name)]);
        SetBoxAnswers(widget, [.. x.Select(count => (FormattedText)count)]);
    }

    List<string> DrawNumbers()
    {
        List<string> numbers = [.. x.SelectMany((count, row) => DrawMany((int)count, () => DrawNumberIn(row))).Select(NumberText.Format)];
        RandomSource.Shuffle(numbers);
        return numbers;
    }
}

/// <summary>Shows a tally table with the intervals in random order, and asks for the frequency of each interval.</summary>
public sealed class QuestionsFrequency(
    string qus,
    int pic_number,
    int number_of_rows,
    string Table_title,
    string title_of_first_column,
    int max,
    int Continuous_Discrete_data,
    int min,
    int number_of_elemant
) : IntervalTable(number_of_rows, min, max, Continuous_Discrete_data)
{
    public QuestionsFrequency()
        : this("questionsFrequency", 7100, 4, "questionsFrequency_title", "questionsFrequency_head", 180, 1, 140, 30) { }

    protected override int NumberCount => number_of_elemant;

    protected override void DrawValues()
    {
        base.DrawValues();
        RandomSource.Shuffle(label);
    }

    protected override void Show()
    {
        SetQuestionText(qus, x.Sum());
        ShowPicture(
            new TallyTableFigure(
                Translate(Table_title),
                [Translate(title_of_first_column), Translate("signals")],
                label,
                x.ConvertAll(count => (int)count)
            )
        );
        SetLabels([Translate(title_of_first_column), .. label.Select(name => (FormattedText)name)]);
        SetBoxAnswers(pic_number, [.. x.Select(count => (FormattedText)count)]);
    }
}

/// <summary>Asks for the difference between the greatest and the smallest frequency in a table.</summary>
public sealed class Tabel_Freq(
    string qus,
    string Table_title,
    int number_of_rows,
    string title_of_first_column,
    int max,
    int min,
    string word_increases,
    string word_decrease
) : IntervalTable(number_of_rows, min, max, Continuous_Discrete_data: 2)
{
    public Tabel_Freq()
        : this("tabelFreq", "tabelFreq_title", 4, "tabelFreq_head", 40, 0, "tabelFreq_increases", "tabelFreq_decrease") { }

    protected override int NumberCount => DrawInteger(3 * RowCount, 7 * RowCount);

    protected override void Show()
    {
        SetQuestionText(qus, Translate(word_increases), Translate(word_decrease), Translate(Table_title));
        ShowPicture(
            new TableFigure(
                [
                    [Translate(title_of_first_column), Translate("repeat")],
                    .. label.Select((name, i) => new List<string> { name, NumberText.Format(x[i]) }),
                ],
                "row"
            )
        );
        var range = x.Max() - x.Min();
        SetAnswers(range, range + 1, range + 2, range + 3);
    }
}

/// <summary>Asks for the mean of numbers that are given with their frequencies. The last number is chosen so that the mean is whole.</summary>
public sealed class U10Lesson1Q11(string qus_number, string PicNum, Limitation LimValue, Limitation LimRepet, int NumRows) : TopicQuestion
{
    const int FrequencySumFactor = 10;
    List<double> value = [],
        repetition = [];

    public U10Lesson1Q11()
        : this("u10Lesson1Q11", "qImg_7100", new(4, 13), new(2, 8), 4) { }

    protected override void DrawValues()
    {
        (value, repetition) = DrawUntil(DrawRows, rows => rows.Value.Distinct().Count() == NumRows);
        x = [.. value, .. repetition];
    }

    /// <summary>
    /// Draws numbers and their frequencies, whose sum is a multiple of ten. The last number is chosen so that the mean is whole. If there is no such
    /// number, it is missing in the list.
    /// </summary>
    (List<double> Value, List<double> Repetition) DrawRows()
    {
        List<double> value = DrawMany(NumRows - 1, () => LimValue.getNo(null)),
            repetition = DrawMany(NumRows - 1, () => LimRepet.getNo(null));
        repetition.Add(FrequencySumFactor - repetition.Sum() % FrequencySumFactor);
        var (frequencySum, sumWithoutLast) = (repetition.Sum(), WeightedSum(value, repetition));
        var validNumbers = Enumerable
            .Range(LimValue.minInt, (int)frequencySum)
            .Where(candidate => (sumWithoutLast + candidate * repetition[^1]) % frequencySum == 0);
        value.AddRange(validNumbers.Take(1).Select(candidate => (double)candidate));
        return (value, repetition);
    }

    static double WeightedSum(List<double> value, List<double> repetition) =>
        value.Zip(repetition, (number, times) => number * times).Sum();

    protected override void StoreValues(StoredValues stored)
    {
        stored.ScreenLetter().NumbersWithCount(value).NumbersWithCount(repetition);
        x = [.. value, .. repetition];
    }

    /// <summary>
    /// Shows the question. Each wrong answer is the result of a typical mistake: adding the numbers without their frequencies, dividing by a sum of
    /// frequencies that lacks the last one, or both.
    /// </summary>
    protected override void Show()
    {
        double frequencySum = repetition.Sum(),
            frequencySumWithoutLast = frequencySum - repetition[^1],
            total = WeightedSum(value, repetition);
        SetQuestionText(qus_number, frequencySum);
        ShowPicture(NumberInName(PicNum));
        SetLabels([.. value.Zip(repetition, (number, times) => new FormattedText[] { number, times }).SelectMany(row => row)]);
        SetAnswers(
            total / frequencySum,
            Math.Floor(value.Sum() / frequencySum),
            Math.Floor(total / frequencySumWithoutLast),
            Math.Floor(value.Sum() / frequencySumWithoutLast)
        );
    }
}
