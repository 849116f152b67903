namespace Vantoq.Questions.Topics;

/// <summary>Tiles show an equation: which one is it, and what is its solution?</summary>
public sealed class Equations724() : EquationQuestion("q22", 2)
{
    protected override List<double> Numbers() => [Between(1, 4), Between(Variant == 1 ? 3 : 1, 6)];

    protected override bool Fits(double a, double b) => Variant == 2 || b > a;

    protected override void Show()
    {
        Ask("q22");
        Picture(new TilesFigure(1, Variant == 1 ? '+' : '−', (int)A, (int)B));
        if (Variant == 1)
            Answer(
                Solved($"x + {A} = {B}", B - A),
                Solved($"x + {A} = {B}", B + A),
                Solved($"x + {A} = {B + 1}", B - A),
                Solved($"x + {A} = {B + 1}", A + B)
            );
        else
            Answer(
                Solved($"x - {A} = {B}", A + B),
                Solved($"x + {A} = {B}", A + B + 1),
                Solved($"x - {A} = {B + 1}", A + B),
                Solved($"x + {A} = {B + 1}", A + B)
            );
    }
}

/// <summary>A balance with an unknown mass: which equation says the same?</summary>
public sealed class Equations726() : EquationQuestion("q18", 1)
{
    protected override List<double> Numbers() => [Between(2, 14), Between(1, 10)];

    protected override bool Fits(double a, double b) => a > b;

    protected override void Show()
    {
        AskVariant();
        Picture(new BalanceFigure(["x", $"{NumberText.Of(B)} kg"], [$"{NumberText.Of(A)} kg"]));
        Describe("q18_balance", A, B);
        Answer($"x + {B} = {A}", $"x - {B} = {A}", $"x + {A} = {B}", $"x - {A} = {B}");
    }
}

/// <summary>A bar as long as its parts: which equation says the same, and what is its solution?</summary>
public sealed class Equations744() : EquationQuestion("q29", 3)
{
    protected override List<double> Numbers() => Variant == 2 ? [Between(20, 39), Between(1, 19)] : [Multiple(3, 12, 39), 0];

    protected override bool Fits(double a, double b) => a != 2 * b;

    protected override void Show()
    {
        Ask("q29");
        string whole = NumberText.Of(A),
            part = NumberText.Of(B);
        Picture(
            Variant switch
            {
                1 => new WholeFigure(whole, ["x", "x", "x"]),
                2 => new WholeFigure(whole, [part, "x"]),
                _ => new WholeFigure("y", [whole, whole, whole]),
            }
        );
        switch (Variant)
        {
            case 1:
                Answer($"3x = {A}, {A / 3}", $"x + 3 = {A}, {A - 3}", $"x ÷ 3 = {A}, {A / 3}", $"x - 3 = {A}, {A + 3}");
                break;
            case 2:
                Answer($"{B} + x = {A}, {A - B}", $"{B} - x = {A}, {A + B}", $"{A} + x = {B}, {A - B}", $"{A} - x = {B}, {A + B}");
                break;
            default:
                Answer($"y ÷ 3 = {A}, {3 * A}", $"y + 3 = {A}, {A - 3}", $"3y = {A}, {3 * A}", $"y - 3 = {A}, {A + 3}");
                break;
        }
    }
}

/// <summary>A known part and a whole are shown: which equation leads to the missing part?</summary>
public sealed class Class5Unit7L2(Limitation LimPartONE, Limitation LimPartTwo, string qus_number, string pic) : TopicQuestion
{
    string letter = "a";

    protected override void Draw()
    {
        x = [LimPartONE.getNo(null), LimPartTwo.getNo(null)];
        letter = $"{(char)('a' + Between(0, 5))}";
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Text(ref letter).Letter();

    protected override void Show()
    {
        var (missing, known, whole) = (x[0], x[1], x[0] + x[1]);
        Ask(qus_number, letter);
        Label(letter);
        Picture(new WholeFigure(NumberText.Of(whole), [letter, NumberText.Of(known)], [missing, known]));
        Answer(
            $"{letter} + {known} = {whole}, {letter} = {missing}",
            $"{letter} + {known} = {missing}, {letter} = {whole}",
            $"{letter} + {whole} = {missing}, {letter} = {known}",
            $"{letter} - {missing} = {whole}, {letter} = {known}"
        );
    }
}

/// <summary>
/// Equal groups: which of three bar models fits the story? x holds how many are in a group, the number of groups, and the right model's place.
/// (RepeatNumChr 1 asks for the whole, others give it.)
/// </summary>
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
        WholeFigure unknownWhole = new(unknown, Parts(part)),
            fitting = RepeatNumChr == 1 ? unknownWhole : new(all, Parts(""));
        List<WholeFigure> models =
            RepeatNumChr == 1
                ? [new(all, [part, unknown]), new(part, Parts(unknown))]
                : [unknownWhole, new(part, Parts($"{groups}{unknown}"))];
        models.Insert((int)x[2] - 1, fitting);
        Picture(new ColumnOfFigures(models.ConvertAll(Figure (model) => model), [.. letters]));
        var right = letters[(int)x[2] - 1];
        Answer(right, [.. letters.Where(letter => letter != right).Select(letter => (Phrase)letter), Word("nothing")]);

        List<string> Parts(string text) => [.. Enumerable.Repeat(text, groups)];
    }

    /// <summary>A number with its noun. The noun's forms are for 2, for 3 to 10, and for all other numbers.</summary>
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
        return number is 1 or 2 ? noun : $"{number} {noun}";
    }
}
