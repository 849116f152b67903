/*
 * Draw keeps only an index into the table of pairs, and Show computes the root and the wrong
 * replies from that pair.
 */
namespace Vantoq.App.Topics;

/// <summary>The cube root of two squares' sum, which is a whole number.</summary>
public sealed class CubeRootForPowerAddition(string qus, bool isHard) : TopicQuestion
{
    /// <summary>
    /// The squares of each pair add up to a cube: 11² + 2² = 125 = 5³. Draw and x refer to pairs by
    /// position, so their order matters.
    /// </summary>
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

    protected override void Draw() => x = [isHard ? Until(() => Between(3, pairs.Length - 1), i => pairs[i].Second > 0) : One(1, 3)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 1).Letter().Number(ref answerNum);

    protected override void Show()
    {
        var (first, second) = pairs[(int)x[0]];
        // Rounding removes the tiny error a floating-point cube root can leave.
        var root = Math.Round(Math.Cbrt(first * first + second * second));
        AskFormula(qus, $@"\sqrt[3]{{{first}^2 + {second}^2}}");
        Label(first, second);
        Answer(root, root - 1, root + 1, first + second == root + 1 ? root + 2 : first + second);
    }
}
