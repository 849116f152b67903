/*
 * Holds the Grade2 section of the bank, three subtraction questions kept as lambdas, so a question
 * is built only when its lambda is called.
 */
namespace Vantoq.Stock;

public sealed partial class MainYnnis
{
    static readonly Section Grade2 = new()
    {
        // Taking away tens and hundreds
        [3648, Choose, Write] = () => Simple("q1895", [L(100, 901, 100), L(50, 91, 10), L(0, 9), L(10, 51, 10), Is("#@x0@ + @x1@ + @x2@#")],
            correct: "@l2@", wrong: ["#@l2@+10#", "#@l2@-10#", "#@x3@ + @x4@#", "#@l2@-@x2@#"], picture: 756, labels: ["#@x4@#", "#@x3@#", "#@x4@-@x3@#"]),
        [3655, Choose, Write] = () => Simple("q1722", [L(100, 901, 100), L(50, 91, 10), L(0, 9), L(10, 51, 10), Is("#@x0@ + @x1@ + @x2@#")],
            correct: "#@l1@#", wrong: ["#@l1@+10#", "#@l1@-10#", "#@l0@+@l2@#", "#@x3@+@x2@#"], picture: 757, labels: ["#@x4@#", "#@x3@#", "#@x4@-@x3@#"]),
        [3656, Fill] = () => Boxes("q1706", 278, [L(100, 901, 100), L(50, 91, 10), L(0, 9), L(10, 51, 10), Is("#@x0@ + @x1@ + @x2@#")],
            answers: ["#@l1@#"], labels: ["#@x4@#", "#@x3@#", "#@x4@-@x3@#"]),
    };
}
