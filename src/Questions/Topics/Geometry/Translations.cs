namespace Vantoq.Questions.Topics;

/// <summary>Letters in the cells of a square: how does one get from one letter to another? x holds the cell of each letter.</summary>
public sealed class Shifting1 : GridQuestion
{
    const int Cells = 7;
    const string Letters = "ABCDEF";
    int from,
        to;

    protected override void Draw()
    {
        x = Different(Letters.Length, 0, Cells * Cells - 1);
        (from, to) = (Between(0, 2), Between(3, 5));
    }

    protected override void Store(StoredValues stored) => stored.Number(ref from).Number(ref to).Letter().Numbers(x, Letters.Length);

    protected override void Show()
    {
        var (across, down) = (x[to] % Cells - x[from] % Cells, Math.Floor(x[to] / Cells) - Math.Floor(x[from] / Cells));
        Ask("q832", Letters[from], Letters[to]);
        Picture(new LetteredCellsFigure(Cells, [.. x.Select((cell, i) => ((int)cell, Letters[i]))]));
        var (right, below) = (Math.Abs(across) + 1, Math.Abs(down) + 1); // too far, whatever the way
        Answer(Way(across, down), Way(right, below), Way(-right - 1, below + 1), Way(0, below));
    }

    static string Way(double across, double down)
    {
        List<string> moves = [];
        if (across != 0)
            moves.Add(Move(across < 0 ? "left" : "right", Math.Abs(across)));
        if (down != 0)
            moves.Add(Move(down < 0 ? "up" : "down", Math.Abs(down)));
        return string.Join('\n', moves);
    }
}

/// <summary>A figure is moved left and down, or only left. x holds its corners, then how far it is moved.</summary>
public sealed class Shifting2 : GridQuestion
{
    public Shifting2()
        : base(2) => DrawnOn(isCentred: true);

    protected override void Draw()
    {
        var top = Between(3, 4);
        x = [Between(1, 2), top, Between(3, 4), top, 1, Between(0, 1), Between(3, 4), Between(-1, 0), Between(4, 5), Between(2, 3)];
    }

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 10);

    protected override void Show()
    {
        List<Vec> corners = [(x[0], x[1]), (x[2], x[3]), (x[6], x[7]), (x[4], x[5])];
        Ask(Variant == 1 ? "q850" : "q851", Units(x[8]), Units(x[9]));
        Shape(Colours.Orange, corners);
        AnswerCorners(corners.ConvertAll(corner => corner - (x[8], Variant == 1 ? x[9] : 0)));
    }

    static string Units(double count) => Terms.Filled(count == 2 ? "q850_Two" : "q850_More", NumberText.Of(count));
}

/// <summary>A rectangle, moved to the right.</summary>
public abstract class MovedRectangle : GridQuestion
{
    readonly int stored;

    /// <summary>
    /// x holds the left, lower, right and upper side of the rectangle, how far it is moved, and perhaps which text says so. "stored" is how many of
    /// these numbers are stored.
    /// </summary>
    protected MovedRectangle(int stored)
    {
        this.stored = stored;
        DrawnOn(isCentred: false);
    }

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, this.stored);

    protected void AskToMove(string key)
    {
        List<Vec> corners = [(x[0], x[1]), (x[0], x[3]), (x[2], x[3]), (x[2], x[1])];
        Ask(key, x[4]);
        Shape(Colours.Orange, corners);
        AnswerCorners(corners.ConvertAll(corner => corner + (x[4], 0)));
    }
}

public sealed class EngShift1() : MovedRectangle(stored: 6)
{
    protected override void Draw() => x = [Between(1, 2), Between(1, 3), 3, Between(4, 6), Between(3, 5), Between(1, 2)];

    protected override void Show() => AskToMove($"q594_{x[5]}");
}

public sealed class chartTest1() : MovedRectangle(stored: 5)
{
    protected override void Draw() => x = [Between(1, 2), Between(1, 3), Between(3, 4), Between(4, 6), Between(3, 5)];

    protected override void Show() => AskToMove("q590");
}

/// <summary>How was the blue triangle moved to become the red one? x holds its lower left corner.</summary>
public sealed class Eng866() : GridQuestion(2)
{
    protected override void Draw() => x = Several(2, () => Between(1, 3));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        List<Vec> corners = [(x[0], x[1]), (x[0], x[1] + 2), (x[0] + 2, x[1])];
        var (way, other, units, wrong) = Variant == 1 ? ("right", "up", x[0], x[0] + 1) : ("up", "right", x[1] + 2, 2 * x[1] + 2);
        Ask("q38");
        Shape(Colours.Blue, corners);
        Shape(Colours.Red, corners.ConvertAll(corner => corner + (Variant == 1 ? (units, 0) : (0, units))));
        PicturePaper();
        Answer(Move(way, units), Move(way, wrong), Move(other, units), Move(other, wrong));
    }
}

/// <summary>
/// How did the point move: up, down, to the right or to the left? x holds the coordinate that stays the same, then the lower and the higher end of
/// the way.
/// </summary>
public sealed class Eng8612() : GridQuestion(4)
{
    protected override void Draw() => x = [Between(0, 4), Between(0, 3), Between(6, 8)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (way, back) = Variant switch
        {
            1 => ("up", "down"),
            2 => ("down", "up"),
            3 => ("right", "left"),
            _ => ("left", "right"),
        };
        var (start, end) = Variant is 1 or 3 ? (x[1], x[2]) : (x[2], x[1]);
        Vec At(double place) => Variant < 3 ? (x[0], place) : (place, x[0]);
        var units = x[2] - x[1];
        Ask("q37", $"{Told([At(start)])} → {Told([At(end)], mark: "'")}");
        Answer(Move(way, units), Move(way, units + 1), Move(back, units), Move(back, units + 1));
    }
}
