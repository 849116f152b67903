/*
 * Draws a group size, a number of groups and a place for the fitting model, then builds three bar
 * models from the same numbers and asks for the letter of the fitting one. Show relies on the
 * order of the values in Draw.
 */
namespace Vantoq.App.Topics;

/// <summary>So many in each of several groups: which of three bar models fits the story? (RepeatNumChr 1 asks for the whole.)</summary>
public sealed class ChoosingModelU7L4(
    Limitation LimNum,
    string MultiplyDivide,
    string qus_number,
    int RepeatNumChr,
    List<string>? twoTextunderTenTextUperTenTextNum1,
    List<string>? twoTextunderTenTextUperTenTextNum2,
    List<string>? twoTextunderTenTextUperTenTextruseltName
) : TopicQuestion
{
    static readonly string[] letters = ["A", "B", "C"];

    /// <summary>
    /// In order: the size of a group, the number of groups, and the place of the fitting model,
    /// counted from 1.
    /// </summary>
    protected override void Draw() => x = [LimNum.getNo(null), Between(2, 10), Between(1, 3)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        var (each, groups) = (x[0], (int)x[1]);
        Ask(
            qus_number,
            Counted(each, twoTextunderTenTextUperTenTextNum1),
            Counted(groups, twoTextunderTenTextUperTenTextNum2),
            Counted(each * groups, twoTextunderTenTextUperTenTextruseltName)
        );
        string part = NumberText.Of(each),
            all = NumberText.Of(each * groups),
            unknown = "X";
        // For 3 groups of 4, the fitting model has the whole X and three parts of 4. The others
        // show 12 made of 4 and X, and 4 made of three X.
        WholeFigure fitting = new(unknown, Parts(part)),
            other = new(all, [part, unknown]),
            third = new(part, Parts(unknown));
        List<WholeFigure> models = [other, third];
        // Place 2 gives other, fitting, third, so B is right. The same index must choose the
        // letter below.
        models.Insert((int)x[2] - 1, fitting);
        Picture(new ColumnOfFigures(models.ConvertAll(Figure (model) => model), [.. letters]));
        var right = letters[(int)x[2] - 1];
        Answer(right, [.. letters.Where(letter => letter != right).Select(letter => (Phrase)letter), Word("nothing")]);

        List<string> Parts(string text) => [.. Enumerable.Repeat(text, groups)];
    }

    /// <summary>The forms are for 2, for 3 to 10, and for all others.</summary>
    static Phrase Counted(double number, List<string>? forms)
    {
        if (forms is null or [])
            return number;
        var noun = Word(
            forms[
                NounForms.For(number) switch
                {
                    NounForm.Two => 0,
                    NounForm.Few => 1,
                    _ => 2,
                }
            ]
        );
        // For 1 and 2 the noun stands without a number; 5 gives "5" and the noun's second form.
        return number is 1 or 2 ? noun : $"{number} {noun}";
    }
}
