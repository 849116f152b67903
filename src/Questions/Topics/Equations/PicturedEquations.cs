namespace Vantoq.Questions.Topics;

/// <summary>Asks which equation a picture of algebra tiles represents, and for its solution.</summary>
public sealed class Equations724() : EquationQuestion("q22", 2)
{
    protected override List<double> DrawNumbers() => [DrawInteger(1, 4), DrawInteger(Variant == 1 ? 3 : 1, 6)];

    protected override bool AreValid(double a, double b) => Variant == 2 || b > a;

    protected override void Show()
    {
        SetQuestionText("q22");
        ShowPicture(new AlgebraTilesFigure(1, Variant == 1 ? '+' : '−', (int)A, (int)B));
        if (Variant == 1)
            SetAnswers(
                WithSolution($"x + {A} = {B}", B - A),
                WithSolution($"x + {A} = {B}", B + A),
                WithSolution($"x + {A} = {B + 1}", B - A),
                WithSolution($"x + {A} = {B + 1}", A + B)
            );
        else
            SetAnswers(
                WithSolution($"x - {A} = {B}", A + B),
                WithSolution($"x + {A} = {B}", A + B + 1),
                WithSolution($"x - {A} = {B + 1}", A + B),
                WithSolution($"x + {A} = {B + 1}", A + B)
            );
    }
}

/// <summary>Asks which equation a picture of a balance with an unknown mass represents.</summary>
public sealed class Equations726() : EquationQuestion("q18", 1)
{
    protected override List<double> DrawNumbers() => [DrawInteger(2, 14), DrawInteger(1, 10)];

    protected override bool AreValid(double a, double b) => a > b;

    protected override void Show()
    {
        SetVariantText();
        ShowPicture(new BalanceFigure(["x", $"{NumberText.Format(B)} kg"], [$"{NumberText.Format(A)} kg"]));
        SetDescription("q18_balance", A, B);
        SetAnswers($"x + {B} = {A}", $"x - {B} = {A}", $"x + {A} = {B}", $"x - {A} = {B}");
    }
}

/// <summary>Asks which equation a bar model represents, and for its solution. A bar model shows a whole above its parts.</summary>
public sealed class Equations744() : EquationQuestion("q29", 3)
{
    protected override List<double> DrawNumbers() =>
        Variant == 2 ? [DrawInteger(20, 39), DrawInteger(1, 19)] : [DrawMultiple(3, 12, 39), 0];

    protected override bool AreValid(double a, double b) => a != 2 * b;

    protected override void Show()
    {
        SetQuestionText("q29");
        string whole = NumberText.Format(A),
            part = NumberText.Format(B);
        ShowPicture(
            Variant switch
            {
                1 => new BarModelFigure(whole, ["x", "x", "x"]),
                2 => new BarModelFigure(whole, [part, "x"]),
                _ => new BarModelFigure("y", [whole, whole, whole]),
            }
        );
        switch (Variant)
        {
            case 1:
                SetAnswers($"3x = {A}, {A / 3}", $"x + 3 = {A}, {A - 3}", $"x ÷ 3 = {A}, {A / 3}", $"x - 3 = {A}, {A + 3}");
                break;
            case 2:
                SetAnswers($"{B} + x = {A}, {A - B}", $"{B} - x = {A}, {A + B}", $"{A} + x = {B}, {A - B}", $"{A} - x = {B}, {A + B}");
                break;
            default:
                SetAnswers($"y ÷ 3 = {A}, {3 * A}", $"y + 3 = {A}, {A - 3}", $"3y = {A}, {3 * A}", $"y - 3 = {A}, {A + 3}");
                break;
        }
    }
}

/// <summary>Shows a bar model with a whole and one known part, and asks for the equation and the value of the unknown part.</summary>
public sealed class Class5Unit7L2(Limitation LimPartONE, Limitation LimPartTwo, string qus_number, string pic) : TopicQuestion
{
    string letter = "a";

    protected override void DrawValues()
    {
        x = [LimPartONE.getNo(null), LimPartTwo.getNo(null)];
        letter = $"{(char)('a' + DrawInteger(0, 5))}";
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).Text(ref letter).ScreenLetter();

    protected override void Show()
    {
        var (unknownPart, knownPart, whole) = (x[0], x[1], x[0] + x[1]);
        SetQuestionText(qus_number, letter);
        SetLabels(letter);
        ShowPicture(new BarModelFigure(NumberText.Format(whole), [letter, NumberText.Format(knownPart)], [unknownPart, knownPart]));
        SetAnswers(
            $"{letter} + {knownPart} = {whole}, {letter} = {unknownPart}",
            $"{letter} + {knownPart} = {unknownPart}, {letter} = {whole}",
            $"{letter} + {whole} = {unknownPart}, {letter} = {knownPart}",
            $"{letter} - {unknownPart} = {whole}, {letter} = {knownPart}"
        );
    }
}

/// <summary>
/// Asks which of three bar models matches a word problem about equal groups. x holds the size of a group, the number of groups, and the position of
/// the right model. If RepeatNumChr is 1, the whole is unknown in the right model; otherwise, the right model shows the whole.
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

    protected override void DrawValues() => x = [LimNum.getNo(null), DrawInteger(2, 10), DrawInteger(1, 3)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        var (groupSize, groupCount) = (x[0], (int)x[1]);
        SetQuestionText(
            qus_number,
            WithNoun(groupSize, twoTextunderTenTextUperTenTextNum1),
            WithNoun(groupCount, twoTextunderTenTextUperTenTextNum2),
            WithNoun(groupSize * groupCount, twoTextunderTenTextUperTenTextruseltName)
        );
        string groupSizeText = NumberText.Format(groupSize),
            totalText = NumberText.Format(groupSize * groupCount),
            unknown = "X";
        BarModelFigure unknownWhole = new(unknown, EqualParts(groupSizeText)),
            rightModel = RepeatNumChr == 1 ? unknownWhole : new(totalText, EqualParts(""));
        List<BarModelFigure> models =
            RepeatNumChr == 1
                ? [new(totalText, [groupSizeText, unknown]), new(groupSizeText, EqualParts(unknown))]
                : [unknownWhole, new(groupSizeText, EqualParts($"{groupCount}{unknown}"))];
        models.Insert((int)x[2] - 1, rightModel);
        ShowPicture(new LetteredFigureColumn(models.ConvertAll(Figure (model) => model), [.. letters]));
        var rightLetter = letters[(int)x[2] - 1];
        SetAnswers(
            rightLetter,
            [.. letters.Where(letter => letter != rightLetter).Select(letter => (FormattedText)letter), Translate("nothing")]
        );

        List<string> EqualParts(string text) => [.. Enumerable.Repeat(text, groupCount)];
    }

    /// <summary>
    /// Returns a number with a noun in the right form. "forms" has the text keys of the forms for 2, for 3 to 10, and for all other numbers.
    /// </summary>
    static FormattedText WithNoun(double number, List<string>? forms)
    {
        if (forms is null or [])
            return number;
        var noun = Translate(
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
