namespace Vantoq.Questions.Topics;

// Rows of pictures of which each stands for one, two or three people.

/// <summary>Four rows, all of different lengths.</summary>
public abstract class PictureTable(string title, string[] names, string[] things, int kinds, int leastWorth, int most) : TopicQuestion
{
    protected int worth,
        kind;

    /// <summary>The pictures of each row, and how many people one of them stands for.</summary>
    public override IReadOnlyList<double> Values => [.. x, worth];
    public override IEnumerable<string?> AlsoShown => base.AlsoShown.Append(NumberText.Of(worth));

    protected override void Draw()
    {
        (x, kind, worth) = (Different(4, 1, most), Between(1, kinds), Between(leastWorth, 3));
        var longest = DrawLongest();
        if (x[longest] < x.Max())
            x[longest] = Between((int)x.Max() + 1, most + 1);
    }

    protected virtual int DrawLongest() => Between(0, 3);

    protected override void Store(StoredValues stored) =>
        stored.Also(x.Count == 0 ? 0 : x.IndexOf(x.Max()) + 1).Numbers(x, 4).Number(ref worth).Number(ref kind).Letter();

    private protected void Table() =>
        Picture(
            new PictographFigure(
                Word(title),
                [.. names.Select(Word)],
                [.. things],
                x.ConvertAll(count => (int)count),
                Word($"people_{worth}")
            )
        );

    protected Phrase Row(int row) => Word(names[row]);
}

/// <summary>Which row has the most pictures, which the fewest?</summary>
public abstract class LongestRow(string key, string title, string[] names, string[] things) : PictureTable(title, names, things, 2, 1, 5)
{
    protected override void Show()
    {
        Ask($"{key}_{kind}");
        Table();
        var asked = x.IndexOf(kind == 1 ? x.Max() : x.Min());
        Answer(Row(asked), [.. Enumerable.Range(0, 4).Where(row => row != asked).Select(Row)]);
    }
}

/// <summary>How many people do these rows stand for? The last kind of question can ask how many more the last row has than the one before it.</summary>
public abstract class PeopleInRows(string key, string title, string[] names, string[] things, bool compares, int[][] rows)
    : PictureTable(title, names, things, rows.Length + (compares ? 1 : 0), 2, 4)
{
    bool Compares => kind > rows.Length;

    protected override int DrawLongest() => Compares ? 3 : base.DrawLongest();

    protected override void Show()
    {
        Ask($"{key}_{kind}");
        Table();
        if (Compares)
            AnswerDifference(x[3] - x[2]);
        else
            AnswerSum(rows[kind - 1]);
    }

    void AnswerDifference(double more) => Answer(worth * more, more, worth * more - 1, worth * more + 1);

    void AnswerSum(int[] asked)
    {
        var all = x.Sum();
        switch (asked)
        {
            case [var row]:
                var other = row is 0 or 2 ? 1 : 3 - row;
                Answer(worth * x[row], x[row], worth + x[row], worth * x[other]);
                break;
            case [var row, var second]:
                Answer(worth * (x[row] + x[second]), x[row] + x[second], worth * x[row] + x[second], worth * x[second == 3 ? second : row]);
                break;
            case { Length: 3 } three:
                Answer(worth * three.Sum(row => x[row]), all, worth * all - 1, worth * all);
                break;
            default:
                Answer(worth * all, all, worth * all - 1, worth * (all - x[3]));
                break;
        }
    }
}

static class PictureTableRows
{
    public static readonly string[] Eyes = ["q696_red", "q696_black", "q696_gold", "q696_brawn"],
        Fruits = ["q698_manga", "q698_apple", "q698_strw", "q698_moz"];
    public static readonly string[] Pupil = ["pupil"],
        FruitDrawings = ["peach", "apple", "strawberry", "banana"];
}

public sealed class Data1() : LongestRow("q696", "q696_eye", PictureTableRows.Eyes, PictureTableRows.Pupil);

public sealed class Data2()
    : PeopleInRows(
        "q697",
        "q696_eye",
        PictureTableRows.Eyes,
        PictureTableRows.Pupil,
        false,
        [
            [0],
            [1],
            [2],
            [3],
            [1, 2],
            [0, 3],
            [0, 1, 2],
        ]
    );

public sealed class Data3() : LongestRow("q698", "q698_fruits", PictureTableRows.Fruits, PictureTableRows.FruitDrawings);

public sealed class Data4()
    : PeopleInRows(
        "q699",
        "q698_fruits",
        PictureTableRows.Fruits,
        PictureTableRows.FruitDrawings,
        true,
        [
            [0],
            [1],
            [2],
            [3],
            [0, 2],
            [1, 3],
            [1, 2, 3],
            [0, 1, 2, 3],
        ]
    );
