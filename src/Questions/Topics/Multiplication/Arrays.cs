namespace Vantoq.Questions.Topics;

/// <summary>Some squares of a grid are coloured: which product do they show?</summary>
public sealed class multibly4 : TopicQuestion
{
    const int Grid = 5;
    int cells,
        single;

    /// <summary>In a row of two, 2 × 1 would be as right as 1 × 2.</summary>
    protected override void Draw() => (cells, single) = (4 * Between(1, 5), One(1, 3, 4, 5));

    protected override void Store(StoredValues stored) => stored.Picks().Number(ref cells).Letter().Number(ref single);

    (int Rows, int Columns) Shape =>
        cells switch
        {
            4 => (1, single),
            8 => (4, 2),
            12 => (4, 3),
            16 => (4, 4),
            _ => (5, 4),
        };

    protected override void Show()
    {
        var (rows, columns) = Shape;
        x = [rows, columns];
        Ask("q116");
        var coloured = Enumerable.Range(0, rows * columns).Select(i => i / columns * Grid + i % columns);
        Picture(new ColouredCellsFigure(Grid * Grid, Grid, [.. coloured], "yellow", "white"));
        if (rows == 1)
            Answer(
                Product(1, columns),
                Product(1, columns - 1),
                Product(1, columns + 1),
                Product(1, columns + 2),
                Product(2, columns),
                Product(2, columns - 1)
            );
        else
            Answer(
                Product(rows, columns),
                Product(rows - 1, columns - 1),
                Product(rows + 1, columns),
                Product(rows + 2, columns),
                Product(rows, columns - 1),
                Product(rows - 1, columns)
            );
    }

    static Phrase Product(int rows, int columns) => $"{rows} × {columns} = {rows * columns}";
}

/// <summary>Rows of dots, each with ten in one colour and some more in another.</summary>
public abstract class TenAndMore : TopicQuestion
{
    protected override void Draw() => x = [10, Between(2, 4), Between(2, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter().Also(1);

    protected double Ones => x[1];
    protected double Rows => x[2];
    protected Figure Dots => new DotArrayFigure((int)Rows, 10, (int)Ones);
}

/// <summary>The product is split into tens and ones, step by step.</summary>
public sealed class Lesson3_1 : TenAndMore
{
    protected override void Show()
    {
        Ask("q2233", Rows, 10 + Ones);
        Picture(Dots);
        Label(Rows, 10 + Ones);
        var (tens, ones, all) = (Rows * 10, Rows * Ones, Rows * (10 + Ones));
        Boxes(353, Rows, 10, Rows, Ones, tens, ones, all);
        OrWhere(
            $"@b0@={Rows} or @b1@={Rows}!@b2@={Rows} or @b3@={Rows}!@b0@*@b1@=@b4@!@b2@*@b3@=@b5@!@b4@={tens} or @b4@={ones}!(@b4@+@b5@)={all}!@b6@={all}"
        );
    }
}

public sealed class Lesson3_2 : TenAndMore
{
    protected override void Show()
    {
        Ask("q2234");
        Picture(Dots);
        Answer(Product(Rows, 10 + Ones), Product(Rows, 9 + Ones), Product(Rows - 1, 9 + Ones), Product(Rows - 1, 10 + Ones));
    }

    static Phrase Product(double rows, double columns) => $"{rows} × {columns}";
}

/// <summary>The same number is added several times: which product is it? x holds the number and how many times it is added.</summary>
public sealed class Multiplication1 : TopicQuestion
{
    protected override void Draw() => x = [Between(7, 8), Between(2, 6)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Sum).Also(Product(x)).Also("+").Letter();

    string Sum => x.Count < 2 ? "" : string.Join(" + ", Enumerable.Repeat(NumberText.Of(x[0]), (int)x[1]));

    static Phrase Product(List<double> numbers) => numbers.Count < 2 ? "" : $"{numbers[1]} × {numbers[0]}";

    protected override void Show()
    {
        Ask("q1947", Sum);
        Answer(Product(x), $"{x[1] - 1} × {x[0]}", $"{x[0]} × {x[0]}", $"{x[1]} × {x[1]}");
    }
}
