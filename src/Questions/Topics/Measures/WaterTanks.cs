/*
 * Builds a table of what two tanks hold at the start, gain and lose, and asks for their joint
 * content. DrawValues limits the amounts so that neither tank falls below zero, and Show relies on
 * their order in x.
 */
namespace Vantoq.Questions.Topics;

/// <summary>Asks how much water two tanks hold together after water was poured in and taken out. No question bank uses it yet.</summary>
public sealed class Lesson5Q28 : TopicQuestion
{
    protected override void DrawValues()
    {
        int first = DrawInteger(0, 10),
            poured = DrawInteger(0, 10),
            second = DrawUntil(() => DrawInteger(0, 10), litres => litres != first),
            taken = DrawInteger(0, second);
        // Math.Max keeps the range valid when poured or taken is 0. The order is start, in, out
        // for the first tank, but start, out, in for the second.
        x = [first, poured, DrawInteger(0, Math.Max(0, poured - 1)), second, taken, DrawInteger(0, Math.Max(0, taken - 1))];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q2770");
        ShowPicture(
            new TableFigure(
                [
                    ["", Translate("q2770_1"), Translate("q2770_2")],
                    Row("q2770_start", 0, 3),
                    Row("q2770_in", 1, 5),
                    Row("q2770_out", 2, 4),
                ],
                "both"
            )
        );
        // Example: x = [4, 6, 2, 7, 3, 1] leaves 8 and 5 litres, together 13.
        var litres = x[0] + x[1] - x[2] + x[3] - x[4] + x[5];
        SetAnswers(litres, litres + 1, litres + 2, litres + 3);
    }

    List<string> Row(string name, int firstIndex, int secondIndex) => [Translate(name), $"{x[firstIndex]} L", $"{x[secondIndex]} L"];
}
