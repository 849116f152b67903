/*
 * Draw picks a small base, its sixth power and the order of the two roots; Show writes both roots
 * and compares their values in that order.
 */
namespace Vantoq.App.Topics;

/// <summary>Which is greater, the square root or the cube root of a number?</summary>
public sealed class Root : TopicQuestion
{
    protected override void Draw()
    {
        var number = Between(1, 4);
        // A sixth power has both roots whole: 64 gives 8 and 4. For 1 they are equal.
        x = [number, Math.Pow(number, 6), Between(1, 2)];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        string square = $@"\sqrt{{{NumberText.Of(x[1])}}}",
            cube = $@"\sqrt[3]{{{NumberText.Of(x[1])}}}";
        var squareFirst = x[2] == 1;
        AskFormula("q2139", squareFirst ? square : cube, squareFirst ? cube : square);
        Label(x[1]);
        var (root, cubeRoot) = (Math.Pow(x[0], 3), x[0] * x[0]);
        AnswerSign(squareFirst ? root : cubeRoot, squareFirst ? cubeRoot : root);
    }
}
