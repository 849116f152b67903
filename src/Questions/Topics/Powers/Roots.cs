namespace Vantoq.Questions.Topics;

/// <summary>Which of four roots is the square root?</summary>
public sealed class TexQus : TopicQuestion
{
    protected override void Draw() => x = [];

    protected override void Show()
    {
        Ask("testtex");
        Answer(Root(2), Root(3), Root(4), Root(5));
    }

    static Phrase Root(int degree) => $@"\sqrt[{degree}]{{x}}";
}

/// <summary>
/// Which is greater, the square root or the cube root of a number? x holds a small number, its sixth power, whose roots are both whole, and which
/// root stands first.
/// </summary>
public sealed class Root : TopicQuestion
{
    protected override void Draw()
    {
        var number = Between(1, 4);
        x = [number, Math.Pow(number, 6), Between(1, 2)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        string square = $@"\sqrt{{{NumberText.Of(x[1])}}}",
            cube = $@"\sqrt[3]{{{NumberText.Of(x[1])}}}";
        var squareFirst = x[2] == 1;
        Ask("q2139", squareFirst ? square : cube, squareFirst ? cube : square);
        Label(x[1]);
        var (root, cubeRoot) = (Math.Pow(x[0], 3), x[0] * x[0]);
        AnswerSign(squareFirst ? root : cubeRoot, squareFirst ? cubeRoot : root);
    }
}

/// <summary>The square root of a sum of two squares, which is a whole number: with n in x, the squares are those of 3n and 4n.</summary>
public sealed class SquareRootForPowerAddition(string qus) : TopicQuestion
{
    protected override void Draw() => x = [Between(1, 4)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter().Number(ref answerNum);

    protected override void Show()
    {
        Ask(qus, $@"\sqrt{{{3 * x[0]}^2 + {4 * x[0]}^2}}");
        Answer(5 * x[0], 5 * x[0] - 1, 5 * x[0] + 1, 7 * x[0]);
    }
}

/// <summary>The cube root of a sum of two squares, which is a whole number. x picks the pair.</summary>
public sealed class CubeRootForPowerAddition(string qus, bool isHard) : TopicQuestion
{
    static readonly (double First, double Second)[] pairs =
    [
        (1, 0),
        (2, 2),
        (8, 0),
        (11, 2),
        (10, 5),
        (16, 16),
        (27, 0),
        (30, 10),
        (18, 26),
    ];

    protected override void Draw() => x = [isHard ? Between(3, pairs.Length - 1) : Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter().Number(ref answerNum);

    protected override void Show()
    {
        var (first, second) = pairs[(int)x[0]];
        var root = Math.Round(Math.Cbrt(first * first + second * second));
        Ask(qus, $@"\sqrt[3]{{{first}^2 + {second}^2}}");
        Label(first, second);
        Answer(root, root - 1, root + 1, first + second);
    }
}
