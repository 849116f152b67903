/*
 * Defines a question that turns a number in standard form into an ordinary one, with wrong answers
 * that are off by powers of ten.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    /// <summary>
    /// Tens from x0 and units from x1, divided by 10, give a factor with one decimal: 20 and 3 make
    /// 2.3. With x3 = 2 the answer is 230, and the wrong options are 23, 2300 and 23000. The text
    /// key is q6933 although the question number is 6813.
    /// </summary>
    static readonly Section Grade8 = new()
    {
        // Standard form
        [6813, Choose] = () => Simple("q6933", [L(20, 60, 10), L(1, 9), Is("(@x0@ + @x1@) /10"), L(2, 5), Is("#10^@x3@#")],
            correct: "#@x2@ * @x4@#", wrong: ["#@x2@ * @x4@/10#", "#@x2@ * @x4@*10#", "#@x2@ * @x4@*100#"], picture: 2100, labels: ["##@x2@ × 10^{@x3@}"]),
    };
}
