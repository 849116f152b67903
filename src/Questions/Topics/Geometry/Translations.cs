namespace Vantoq.Questions.Topics;

/// <summary>Shows letters in a grid, and asks for the movement from one letter to another. x holds the index of each letter's cell.</summary>
public sealed class Shifting1 : GridQuestion
{
    const int CellsPerRow = 7;
    const string Letters = "ABCDEF";
    int startIndex,
        endIndex;

    protected override void DrawValues()
    {
        x = DrawDistinctIntegers(Letters.Length, 0, CellsPerRow * CellsPerRow - 1);
        (startIndex, endIndex) = (DrawInteger(0, 2), DrawInteger(3, 5));
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.Number(ref startIndex).Number(ref endIndex).ScreenLetter().Numbers(x, Letters.Length);

    protected override void Show()
    {
        var (columns, rows) = (
            x[endIndex] % CellsPerRow - x[startIndex] % CellsPerRow,
            Math.Floor(x[endIndex] / CellsPerRow) - Math.Floor(x[startIndex] / CellsPerRow)
        );
        SetQuestionText("q832", Letters[startIndex], Letters[endIndex]);
        ShowPicture(new LetteredGridFigure(CellsPerRow, [.. x.Select((cell, i) => ((int)cell, Letters[i]))]));
        var (wrongColumns, wrongRows) = (Math.Abs(columns) + 1, Math.Abs(rows) + 1); // wrong distances, each too long by 1
        SetAnswers(
            RouteText(columns, rows),
            RouteText(wrongColumns, wrongRows),
            RouteText(-wrongColumns - 1, wrongRows + 1),
            RouteText(0, wrongRows)
        );
    }

    static string RouteText(double columns, double rows)
    {
        List<string> movements = [];
        if (columns != 0)
            movements.Add(MovementText(columns < 0 ? "left" : "right", Math.Abs(columns)));
        if (rows != 0)
            movements.Add(MovementText(rows < 0 ? "up" : "down", Math.Abs(rows)));
        return string.Join('\n', movements);
    }
}

/// <summary>
/// The pupil moves a figure to the left and down (variant 1), or only to the left. x holds the corners, and then the two distances.
/// </summary>
public sealed class Shifting2 : GridQuestion
{
    public Shifting2()
        : base(2) => ConfigurePaper(isCentred: true);

    protected override void DrawValues()
    {
        var top = DrawInteger(3, 4);
        x =
        [
            DrawInteger(1, 2),
            top,
            DrawInteger(3, 4),
            top,
            1,
            DrawInteger(0, 1),
            DrawInteger(3, 4),
            DrawInteger(-1, 0),
            DrawInteger(4, 5),
            DrawInteger(2, 3),
        ];
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, 10);

    protected override void Show()
    {
        List<Vec> corners = [(x[0], x[1]), (x[2], x[3]), (x[6], x[7]), (x[4], x[5])];
        SetQuestionText(Variant == 1 ? "q850" : "q851", UnitsText(x[8]), UnitsText(x[9]));
        DrawShape(Colours.Orange, corners);
        ExpectCorners(corners.ConvertAll(corner => corner - (x[8], Variant == 1 ? x[9] : 0)));
    }

    static string UnitsText(double count) => Terms.Format(count == 2 ? "q850_Two" : "q850_More", NumberText.Format(count));
}

/// <summary>The base class for questions in which the pupil moves a rectangle to the right.</summary>
public abstract class MovedRectangle : GridQuestion
{
    readonly int storedCount;

    /// <summary>
    /// x holds the coordinates of the rectangle's left, lower, right and upper side, the distance, and optionally the number of the text.
    /// storedCount is the number of values in x.
    /// </summary>
    protected MovedRectangle(int storedCount)
    {
        this.storedCount = storedCount;
        ConfigurePaper(isCentred: false);
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Numbers(x, this.storedCount);

    protected void SetTextAndAnswer(string key)
    {
        List<Vec> corners = [(x[0], x[1]), (x[0], x[3]), (x[2], x[3]), (x[2], x[1])];
        SetQuestionText(key, x[4]);
        DrawShape(Colours.Orange, corners);
        ExpectCorners(corners.ConvertAll(corner => corner + (x[4], 0)));
    }
}

public sealed class EngShift1() : MovedRectangle(storedCount: 6)
{
    protected override void DrawValues() =>
        x = [DrawInteger(1, 2), DrawInteger(1, 3), 3, DrawInteger(4, 6), DrawInteger(3, 5), DrawInteger(1, 2)];

    protected override void Show() => SetTextAndAnswer($"q594_{x[5]}");
}

public sealed class chartTest1() : MovedRectangle(storedCount: 5)
{
    protected override void DrawValues() =>
        x = [DrawInteger(1, 2), DrawInteger(1, 3), DrawInteger(3, 4), DrawInteger(4, 6), DrawInteger(3, 5)];

    protected override void Show() => SetTextAndAnswer("q590");
}

/// <summary>Asks how a blue triangle was moved to the place of a red one. x holds the blue triangle's lower left corner.</summary>
public sealed class Eng866() : GridQuestion(2)
{
    protected override void DrawValues() => x = DrawMany(2, () => DrawInteger(1, 3));

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        List<Vec> corners = [(x[0], x[1]), (x[0], x[1] + 2), (x[0] + 2, x[1])];
        var (direction, wrongDirection, units, wrongUnits) =
            Variant == 1 ? ("right", "up", x[0], x[0] + 1) : ("up", "right", x[1] + 2, 2 * x[1] + 2);
        SetQuestionText("q38");
        DrawShape(Colours.Blue, corners);
        DrawShape(Colours.Red, corners.ConvertAll(corner => corner + (Variant == 1 ? (units, 0) : (0, units))));
        ShowPaperAsPicture();
        SetAnswers(
            MovementText(direction, units),
            MovementText(direction, wrongUnits),
            MovementText(wrongDirection, units),
            MovementText(wrongDirection, wrongUnits)
        );
    }
}

/// <summary>
/// Asks in which direction and how far a point was moved. x holds the coordinate that doesn't change, and the smaller and greater value of the other
/// coordinate.
/// </summary>
public sealed class Eng8612() : GridQuestion(4)
{
    protected override void DrawValues() => x = [DrawInteger(0, 4), DrawInteger(0, 3), DrawInteger(6, 8)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (direction, oppositeDirection) = Variant switch
        {
            1 => ("up", "down"),
            2 => ("down", "up"),
            3 => ("right", "left"),
            _ => ("left", "right"),
        };
        var (start, end) = Variant is 1 or 3 ? (x[1], x[2]) : (x[2], x[1]);
        Vec PointAt(double coordinate) => Variant < 3 ? (x[0], coordinate) : (coordinate, x[0]);
        var units = x[2] - x[1];
        SetQuestionText("q37", $"{CoordinatesText([PointAt(start)])} → {CoordinatesText([PointAt(end)], letterSuffix: "'")}");
        SetAnswers(
            MovementText(direction, units),
            MovementText(direction, units + 1),
            MovementText(oppositeDirection, units),
            MovementText(oppositeDirection, units + 1)
        );
    }
}
