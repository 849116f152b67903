/*
 * Keeps two amounts of sales and four prices in one list, which the table, the equations and the
 * comparison read by index. Draw makes the needed divisions come out whole. Show then asks for an
 * equation in variant 1 and compares two counts in variant 2.
 */
namespace Vantoq.App.Topics;

/// <summary>A list of prices: which equation fits the story, or which pizza can be bought more often?</summary>
public sealed class Equations739() : TopicQuestion(variants: 2)
{
    /// <summary>
    /// In the order of the prices from x[2] on; the names also serve as keys for Word.
    /// </summary>
    static readonly string[] goods = ["bigPizza", "middlePizza", "smallPizza", "juice"];

    protected override void Draw() =>
        x = Until<List<double>>(
            () => [.. Sales(), Between(11, 13), Between(8, 10), Between(5, 7), Between(3, 4)],
            n => Variant == 1 ? n[0] % n[2] == 0 : n[0] % n[3] == 0 && n[1] % n[4] == 0
        );

    /// <summary>
    /// The 0 holds the second place, so that the prices have the same indices in both variants.
    /// </summary>
    List<double> Sales() => Variant == 1 ? [Between(200, 299), 0] : [Between(130, 149), Between(110, 129)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Letter();

    protected override void Show()
    {
        Ask($"q27_{Variant}");
        Picture(
            new TableFigure(
                [
                    [Word("listOfPrice"), "JD"],
                    .. goods.Select((name, i) => new List<string> { Word(name), NumberText.Of(x[i + 2]) }),
                ],
                "row"
            )
        );
        if (Variant == 1)
        {
            Answer($"{x[2]}y = {x[0]}", $"{x[3]}y = {x[0]}", $"y ÷ {x[2]} = {x[0]}", $"y ÷ {x[3]} = {x[0]}");
            return;
        }
        // 144 at 8 each makes 18 and 126 at 7 each makes 18 too, hence the third reply for equal
        // counts.
        var (middle, small) = (x[0] / x[3], x[1] / x[4]);
        string[] replies = ["middlePizza", "smallPizza", "toEqual"];
        var right =
            middle > small ? 0
            : middle < small ? 1
            : 2;
        // Two wrong replies remain, so this variant has three answers.
        Answer(Word(replies[right]), [.. replies.Where((_, i) => i != right).Select(key => (Phrase)Word(key))]);
    }
}
