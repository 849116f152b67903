namespace Vantoq.Questions.Topics;

/// <summary>The pupil taps the point that the text names.</summary>
public abstract class PointToTap(int least, int most, int from, int to) : GridQuestion
{
    protected override void Draw() => x = Several(2, () => Between(least, most));

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q816", Told(Corners));
        AnswerPoint(Corners[0], from, to);
    }
}

/// <summary>The point can lie in any quadrant.</summary>
public sealed class ClickPoint() : PointToTap(-4, 4, -5, 5);

/// <summary>The point lies in the first quadrant.</summary>
public sealed class ClickPoint1() : PointToTap(0, 10, 0, 10);

/// <summary>A quadrilateral with a corner in each quadrant, drawn from its coordinates.</summary>
public sealed class DrawShape : GridQuestion
{
    public DrawShape() => DrawnOn(isCentred: true);

    protected override void Draw() => x = Until(ACornerInEachQuarter, IsPlain);

    static List<double> ACornerInEachQuarter() =>
        [Between(1, 4), Between(1, 4), Between(-4, -1), Between(1, 4), Between(-4, -1), Between(-4, -1), Between(1, 4), Between(-4, -1)];

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 8).Also(0);

    protected override void Show()
    {
        Ask("q823", Told(Corners));
        AnswerCorners(Corners);
    }
}
