namespace Vantoq.App.Topics;

/// <summary>
/// A power is completed: its exponent is typed, or (numberOfanswer 2) its base as well. The base is a number, or (num_char 2) a letter by its code.
/// "power", "dis1" and "dis2" name what the text and the widget show: 0 and 2 the base, 1 the exponent, 3 the value, 4 the product, 5 nothing.
/// </summary>
public sealed class PowerToStandardPrabfa(
    Limitation xLimParm,
    Limitation yLimParm,
    string prabNameQ,
    string prabNameA,
    string qus1,
    int numberOfanswer,
    int num_char,
    int power,
    int dis1,
    int dis2
) : TopicQuestion
{
    protected override void Draw() => x = [xLimParm.getNo(null), yLimParm.getNo(null)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Also(Product).Letter().Number(ref answerNum);

    string Base => num_char == 2 ? $"{(char)(int)x[0]}" : NumberText.Of(x[0]);
    string Product => string.Join(" × ", Enumerable.Repeat(x[0] < 0 ? $"({Base})" : Base, (int)x[1]));

    Phrase Named(int place) =>
        place switch
        {
            1 => x[1],
            3 => num_char == 2 ? Product : Math.Pow(x[0], x[1]),
            4 => Product,
            5 => "",
            _ => Base,
        };

    protected override void Show()
    {
        Ask(qus1, Named(power));
        Label(Named(dis1), Named(dis2));
        var widget = NumberIn(prabNameQ);
        if (numberOfanswer == 2)
            Boxes(widget, x[1], Base);
        else
            Boxes(widget, x[1]);
    }
}
