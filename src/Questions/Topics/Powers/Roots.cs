namespace Vantoq.Questions.Topics;

/// <summary>Asks which of four roots is the square root.</summary>
public sealed class TexQus : TopicQuestion
{
    protected override void DrawValues() => x = [];

    protected override void Show()
    {
        SetQuestionText("testtex");
        SetAnswers(RootTex(2), RootTex(3), RootTex(4), RootTex(5));
    }

    static FormattedText RootTex(int degree) => $@"\sqrt[{degree}]{{x}}";
}

/// <summary>
/// Asks for the comparison sign between the square root and the cube root of a number. x holds a small number, its sixth power, whose roots are both
/// integers, and 1 if the square root is on the left.
/// </summary>
public sealed class Root : TopicQuestion
{
    protected override void DrawValues()
    {
        var number = DrawInteger(1, 4);
        x = [number, Math.Pow(number, 6), DrawInteger(1, 2)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        string squareRootTex = $@"\sqrt{{{NumberText.Format(x[1])}}}",
            cubeRootTex = $@"\sqrt[3]{{{NumberText.Format(x[1])}}}";
        var isSquareRootFirst = x[2] == 1;
        SetQuestionText("q2139", isSquareRootFirst ? squareRootTex : cubeRootTex, isSquareRootFirst ? cubeRootTex : squareRootTex);
        SetLabels(x[1]);
        var (squareRoot, cubeRoot) = (Math.Pow(x[0], 3), x[0] * x[0]);
        SetComparisonSignAnswers(isSquareRootFirst ? squareRoot : cubeRoot, isSquareRootFirst ? cubeRoot : squareRoot);
    }
}

/// <summary>Asks for the square root of the sum (3n)² + (4n)², which is 5n. x holds n.</summary>
public sealed class SquareRootForPowerAddition(string qus) : TopicQuestion
{
    protected override void DrawValues() => x = [DrawInteger(1, 4)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter().Number(ref answerNum);

    protected override void Show()
    {
        SetQuestionText(qus, $@"\sqrt{{{3 * x[0]}^2 + {4 * x[0]}^2}}");
        SetAnswers(5 * x[0], 5 * x[0] - 1, 5 * x[0] + 1, 7 * x[0]);
    }
}

/// <summary>Asks for the cube root of a sum of two squares, which is an integer. x holds the index of the pair of numbers.</summary>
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

    protected override void DrawValues() => x = [isHard ? DrawInteger(3, pairs.Length - 1) : DrawInteger(1, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 1).ScreenLetter().Number(ref answerNum);

    protected override void Show()
    {
        var (first, second) = pairs[(int)x[0]];
        var root = Math.Round(Math.Cbrt(first * first + second * second));
        SetQuestionText(qus, $@"\sqrt[3]{{{first}^2 + {second}^2}}");
        SetLabels(first, second);
        SetAnswers(root, root - 1, root + 1, first + second);
    }
}
