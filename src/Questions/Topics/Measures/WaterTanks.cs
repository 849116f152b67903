namespace Vantoq.Questions.Topics;

/// <summary>Water is poured into a tank, and some taken out; from another one it is taken first. How much do both hold? No bank asks for it yet.</summary>
public sealed class Lesson5Q28 : TopicQuestion
{
    protected override void Draw()
    {
        int first = Between(0, 10),
            poured = Between(0, 10),
            second = Until(() => Between(0, 10), litres => litres != first),
            taken = Between(0, second);
        x = [first, poured, Between(0, Math.Max(0, poured - 1)), second, taken, Between(0, Math.Max(0, taken - 1))];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Letter();

    protected override void Show()
    {
        Ask("q2770");
        Picture(
            new TableFigure(
                [
                    ["", Word("q2770_1"), Word("q2770_2")],
                    Row("q2770_start", 0, 3),
                    Row("q2770_in", 1, 5),
                    Row("q2770_out", 2, 4),
                ],
                "both"
            )
        );
        var litres = x[0] + x[1] - x[2] + x[3] - x[4] + x[5];
        Answer(litres, litres + 1, litres + 2, litres + 3);
    }

    List<string> Row(string name, int first, int second) => [Word(name), $"{x[first]} L", $"{x[second]} L"];
}
