namespace Vantoq.App.Topics;

/// <summary>The missing angle of a triangle: a right one with an angle outside, or one with two known angles.</summary>
public sealed class Eng825() : TopicQuestion(2)
{
    protected override void Draw() => x = Variant == 1 ? [Between(100, 119), 0] : Different(2, 40, 59);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q52");
        if (Variant == 1)
        {
            Picture(new AnglesFigure([(0, 0), (0, 7), (7 * Math.Tan((x[0] - 90) * Math.PI / 180), 0)], ["90°", "?", ""], $"{x[0]}°"));
            Answer(x[0] - 90, 270 - x[0], 180 - x[0], 170 - x[0]);
        }
        else
        {
            Picture(AnglesFigure.Of(x[1], x[0], [$"{x[1]}°", "?", $"{x[0]}°"]));
            Answer(180 - x[0] - x[1], 180 - x[0], 180 - x[1], 90 - x[0]);
        }
    }
}
