namespace Vantoq.Questions.Topics;

// Numbers in intervals, and how often each number comes. No bank asks for these yet; their constructors without arguments give an example.

/// <summary>Intervals of equal width, continuous (1) or discrete (2), and how many numbers fall into each.</summary>
public abstract class IntervalTable(int number_of_rows, int min, int max, int Continuous_Discrete_data) : TopicQuestion
{
    const int Continuous = 1;
    protected List<string> label = [];

    protected override void Draw() =>
        (x, label) = (Frequencies(number_of_rows, Total), [.. Enumerable.Range(0, number_of_rows).Select(Interval)]);

    protected abstract int Total { get; }
    protected int Rows => number_of_rows;

    /// <summary>No interval holds half of the numbers or more.</summary>
    List<double> Frequencies(int rows, int total) =>
        Until(() => Several(rows, () => Between(1, total / 2 - 1)), counts => counts.Sum() == total);

    protected override void Store(StoredValues stored) => stored.Letter().Also("").Counted(x).CountedTexts(label);

    bool IsContinuous => Continuous_Discrete_data == Continuous;

    /// <summary>The first discrete interval holds a number more than the others.</summary>
    (int From, int To) Bounds(int row)
    {
        var width = (max - min) / number_of_rows;
        return (min + row * width + (IsContinuous || row == 0 ? 0 : 1), min + (row + 1) * width);
    }

    string Interval(int row)
    {
        var (from, to) = Bounds(row);
        return IsContinuous ? $"{from} < h ≤ {to}" : $"{from} - {to}";
    }

    /// <summary>The lower bound of a continuous interval belongs to the one below it.</summary>
    protected double NumberIn(int row) => Between(Bounds(row).From + (IsContinuous ? 1 : 0), Bounds(row).To);
}

/// <summary>Numbers in disorder: how many are there in each interval?</summary>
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
    const int InALine = 8;

    public HowManyNumbers()
        : this(4, "howManyNumbers", "howManyNumbers_title", "howManyNumbers_head", 50, 2, 10, 24, 7100) { }

    protected override int Total => number_of_elemant;

    protected override void Show()
    {
        Ask(qus, Word(Table_title));
        Picture(new TableFigure([.. Same(Numbers).Chunk(InALine).Select(line => line.ToList())], "none"));
        Label([Word(title_of_first_column), .. label.Select(name => (Phrase)name)]);
        Boxes(widget, [.. x.Select(count => (Phrase)count)]);
    }

    List<string> Numbers()
    {
        List<string> numbers = [.. x.SelectMany((count, row) => Several((int)count, () => NumberIn(row))).Select(NumberText.Of)];
        Chance.Shuffle(numbers);
        return numbers;
    }
}

/// <summary>The tally of each interval, in any order. The pupil writes the frequencies.</summary>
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

    protected override int Total => number_of_elemant;

    protected override void Draw()
    {
        base.Draw();
        Chance.Shuffle(label);
    }

    protected override void Show()
    {
        Ask(qus, x.Sum());
        Picture(
            new TallyFigure(Word(Table_title), [Word(title_of_first_column), Word("signals")], label, x.ConvertAll(count => (int)count))
        );
        Label([Word(title_of_first_column), .. label.Select(name => (Phrase)name)]);
        Boxes(pic_number, [.. x.Select(count => (Phrase)count)]);
    }
}

/// <summary>How far are the greatest and the smallest frequency apart?</summary>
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

    protected override int Total => Between(3 * Rows, 7 * Rows);

    protected override void Show()
    {
        Ask(qus, Word(word_increases), Word(word_decrease), Word(Table_title));
        Picture(
            new TableFigure(
                [
                    [Word(title_of_first_column), Word("repeat")],
                    .. label.Select((name, i) => new List<string> { name, NumberText.Of(x[i]) }),
                ],
                "row"
            )
        );
        var range = x.Max() - x.Min();
        Answer(range, range + 1, range + 2, range + 3);
    }
}

/// <summary>Numbers and how often each comes. What is their mean? The last one makes it whole.</summary>
public sealed class U10Lesson1Q11(string qus_number, string PicNum, Limitation LimValue, Limitation LimRepet, int NumRows) : TopicQuestion
{
    const int Tens = 10;
    List<double> value = [],
        repetition = [];

    public U10Lesson1Q11()
        : this("u10Lesson1Q11", "qImg_7100", new(4, 13), new(2, 8), 4) { }

    protected override void Draw()
    {
        (value, repetition) = Until(Rows, rows => rows.Value.Distinct().Count() == NumRows);
        x = [.. value, .. repetition];
    }

    /// <summary>All frequencies together are a multiple of ten. Not every draw has a last number that makes the mean whole.</summary>
    (List<double> Value, List<double> Repetition) Rows()
    {
        List<double> value = Several(NumRows - 1, () => LimValue.getNo(null)),
            repetition = Several(NumRows - 1, () => LimRepet.getNo(null));
        repetition.Add(Tens - repetition.Sum() % Tens);
        var (all, before) = (repetition.Sum(), Total(value, repetition));
        var fitting = Enumerable.Range(LimValue.minInt, (int)all).Where(last => (before + last * repetition[^1]) % all == 0);
        value.AddRange(fitting.Take(1).Select(last => (double)last));
        return (value, repetition);
    }

    static double Total(List<double> value, List<double> repetition) => value.Zip(repetition, (number, times) => number * times).Sum();

    protected override void Store(StoredValues stored)
    {
        stored.Letter().Counted(value).Counted(repetition);
        x = [.. value, .. repetition];
    }

    /// <summary>Wrong answers forget the frequencies, the last row, or both.</summary>
    protected override void Show()
    {
        double all = repetition.Sum(),
            others = all - repetition[^1],
            total = Total(value, repetition);
        Ask(qus_number, all);
        Picture(NumberIn(PicNum));
        Label([.. value.Zip(repetition, (number, times) => new Phrase[] { number, times }).SelectMany(row => row)]);
        Answer(total / all, Math.Floor(value.Sum() / all), Math.Floor(total / others), Math.Floor(value.Sum() / others));
    }
}
