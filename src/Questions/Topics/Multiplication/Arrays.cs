namespace Vantoq.Questions.Topics;

/// <summary>Asks which product the coloured cells of a grid represent.</summary>
public sealed class multibly4 : TopicQuestion
{
    const int CellsPerRow = 5;
    int colouredCellCount,
        singleRowLength;

    /// <summary>
    /// Draws the number of coloured cells. A single row never has two cells, because the wrong answer 2 × 1 would then be right, too.
    /// </summary>
    protected override void DrawValues() => (colouredCellCount, singleRowLength) = (4 * DrawInteger(1, 5), PickOne(1, 3, 4, 5));

    protected override void StoreValues(StoredValues stored) =>
        stored.WrongAnswerIndices().Number(ref colouredCellCount).ScreenLetter().Number(ref singleRowLength);

    (int Rows, int Columns) RowsAndColumns =>
        colouredCellCount switch
        {
            4 => (1, singleRowLength),
            8 => (4, 2),
            12 => (4, 3),
            16 => (4, 4),
            _ => (5, 4),
        };

    protected override void Show()
    {
        var (rows, columns) = RowsAndColumns;
        x = [rows, columns];
        SetQuestionText("q116");
        var colouredCells = Enumerable.Range(0, rows * columns).Select(i => i / columns * CellsPerRow + i % columns);
        ShowPicture(new ColouredGridFigure(CellsPerRow * CellsPerRow, CellsPerRow, [.. colouredCells], "yellow", "white"));
        if (rows == 1)
            SetAnswers(
                ProductText(1, columns),
                ProductText(1, columns - 1),
                ProductText(1, columns + 1),
                ProductText(1, columns + 2),
                ProductText(2, columns),
                ProductText(2, columns - 1)
            );
        else
            SetAnswers(
                ProductText(rows, columns),
                ProductText(rows - 1, columns - 1),
                ProductText(rows + 1, columns),
                ProductText(rows + 2, columns),
                ProductText(rows, columns - 1),
                ProductText(rows - 1, columns)
            );
    }

    static FormattedText ProductText(int rows, int columns) => $"{rows} × {columns} = {rows * columns}";
}

/// <summary>The base class for questions with rows of dots. Each row has ten dots in one colour and some more in another colour.</summary>
public abstract class TenAndMore : TopicQuestion
{
    protected override void DrawValues() => x = [10, DrawInteger(2, 4), DrawInteger(2, 4)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter().ComputedValue(1);

    protected double Ones => x[1];
    protected double Rows => x[2];
    protected Figure Dots => new DotArrayFigure((int)Rows, 10, (int)Ones);
}

/// <summary>The pupil computes a product in steps: first the tens, then the ones, then the sum.</summary>
public sealed class Lesson3_1 : TenAndMore
{
    protected override void Show()
    {
        SetQuestionText("q2233", Rows, 10 + Ones);
        ShowPicture(Dots);
        SetLabels(Rows, 10 + Ones);
        var (tens, ones, total) = (Rows * 10, Rows * Ones, Rows * (10 + Ones));
        SetBoxAnswers(353, Rows, 10, Rows, Ones, tens, ones, total);
        AlsoAcceptIf(
            $"@b0@={Rows} or @b1@={Rows}!@b2@={Rows} or @b3@={Rows}!@b0@*@b1@=@b4@!@b2@*@b3@=@b5@!@b4@={tens} or @b4@={ones}!(@b4@+@b5@)={total}!@b6@={total}"
        );
    }
}

public sealed class Lesson3_2 : TenAndMore
{
    protected override void Show()
    {
        SetQuestionText("q2234");
        ShowPicture(Dots);
        SetAnswers(
            ProductText(Rows, 10 + Ones),
            ProductText(Rows, 9 + Ones),
            ProductText(Rows - 1, 9 + Ones),
            ProductText(Rows - 1, 10 + Ones)
        );
    }

    static FormattedText ProductText(double rows, double columns) => $"{rows} × {columns}";
}

/// <summary>Asks which product equals a sum of equal numbers. x holds the number and how often it is added.</summary>
public sealed class Multiplication1 : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(7, 8), DrawInteger(2, 6)];

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 2).ComputedValue(SumText).ComputedValue(ProductText(x)).ComputedValue("+").ScreenLetter();

    string SumText => x.Count < 2 ? "" : string.Join(" + ", Enumerable.Repeat(NumberText.Format(x[0]), (int)x[1]));

    static FormattedText ProductText(List<double> numbers) => numbers.Count < 2 ? "" : $"{numbers[1]} × {numbers[0]}";

    protected override void Show()
    {
        SetQuestionText("q1947", SumText);
        SetAnswers(ProductText(x), $"{x[1] - 1} × {x[0]}", $"{x[0]} × {x[0]}", $"{x[1]} × {x[1]}");
    }
}
