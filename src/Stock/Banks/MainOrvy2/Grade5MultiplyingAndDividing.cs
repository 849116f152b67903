/*
 * Defines grade 5 estimating, multiplying and dividing exercises as lambdas that call Simple once
 * an entry is invoked. The correct answer, the wrong options and the labels are computed from one
 * shared list of values, so changing a value's formula or position affects all three. Division
 * works backwards: the quotient is chosen first and multiplied by the divisor to get the dividend,
 * so the answer is a whole number without any check. Where OneOf supplies several value lists, one
 * set of answer formulas serves them all, and each position must keep the same meaning in every
 * list.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// In 5784, x0 is x2 rounded and x4 is x3 × 7 rounded (14 becomes 15, 42 becomes 40), so 207
    /// with x3 = 2 gives 200 × 15 = 3000. The second list adds 50 to x0 because its x2 lies near
    /// 250, not 200. In 5507 the dividend is x0 × x1 + (x0 - x2): 12, 11 and 5 give 139, which is
    /// 11 twelves and 7 over. There x2 must stay above 0 and not exceed x0; otherwise the remainder
    /// leaves the range 0 to x0 - 1 and x1 is no longer the quotient.
    /// </summary>
    static readonly Section Grade5MultiplyingAndDividing = new()
    {
        // Estimating products
        [5784, Choose, Write] = () => Simple("q5784",
            OneOf([L(200, 501, 100), L(1, 20), Is("@x0@+@x1@"), L(6).Counted("q1138_4", "q1138_5", "q1138_6"), L(40), Is("@x0@*@x4@")],
                [L(200, 201, 100), L(45, 60), Is("@x0@+@x1@"), L(6).Counted("q1138_4", "q1138_5", "q1138_6"), L(40), Is("(@x0@+50)*@x4@")],
                [L(200, 201, 100), L(1, 25), Is("@x0@+@x1@"), L(2).Counted("q1138_4", "q1138_5", "q1138_6"), L(15), Is("@x0@*@x4@")],
                [L(200, 201, 100), L(1, 21), Is("@x0@-@x1@"), L(2).Counted("q1138_4", "q1138_5", "q1138_6"), L(15), Is("@x0@*@x4@")],
                [L(200, 601, 100), L(1, 21), Is("@x0@-@x1@"), L(3).Counted("q1138_4", "q1138_5", "q1138_6"), L(20), Is("@x0@*@x4@")]),
            correct: "#@x5@#", wrong: ["#@x2@*@x3@*7#", "#@x0@*@x3@#", "#@x5@/@x4@*@x3@*7#"], picture: 473, labels: ["##"]),

        // Multiplying by one digit
        [5498, Choose, Write] = () => Simple("q5498", [L(300, 700), L(3, 8)],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@*@x1@)+10#", "#(@x0@*@x1@)-10#", "#(@x0@*@x1@)-100#"], picture: 2526, labels: ["#@x0@#", "#@x1@#"]),
        [5499, Choose, Write] = () => Simple("q5499", [L(300, 700), L(3, 8)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*(@x1@-1)#", "#@x0@*(@x1@+1)#", "#@x0@*@x1@+10#"], picture: 2527, labels: ["##@x0@ × @x1@", "#@x1@#"]),
        [5502, Choose, Write] = () => Simple("q5502", [L(300, 700), L(3, 8)],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@*@x1@)+10#", "#(@x0@*@x1@)-10#", "#(@x0@*@x1@)-100#"], picture: 2526, labels: ["#@x0@#", "#@x1@#"]),
        [5503, Choose, Write] = () => Simple("q5503", [L(300, 700), L(3, 8)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*(@x1@-1)#", "#@x0@*(@x1@+1)#", "#@x0@*@x1@+10#"], picture: 2527, labels: ["##@x0@ × @x1@", "#@x1@#"]),

        // Multiplying by two digits
        [5500, Choose, Write] = () => Simple("q5500", [L(20, 81), L(20, 81)],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@*@x1@)+10#", "#(@x0@*@x1@)-10#", "#(@x0@*@x1@)-100#"], picture: 2526, labels: ["#@x0@#", "#@x1@#"]),
        [5501, Choose, Write] = () => Simple("q5501", [L(20, 81), L(20, 81)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*(@x1@-1)#", "#@x0@*(@x1@+1)#", "#@x0@*@x1@+10#"], picture: 2527, labels: ["##@x0@ × @x1@", "#@x1@#"]),
        [5504, Choose, Write] = () => Simple("q5504", [L(20, 81), L(20, 81)],
            correct: "#@x0@*@x1@#", wrong: ["#(@x0@*@x1@)+10#", "#(@x0@*@x1@)-10#", "#(@x0@*@x1@)-100#"], picture: 2526, labels: ["#@x0@#", "#@x1@#"]),
        [5505, Choose, Write] = () => Simple("q5505", [L(200, 301, 10), L(20, 81)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*(@x1@-1)#", "#@x0@*(@x1@+1)#", "#@x0@*@x1@+10#"], picture: 2526, labels: ["#@x0@#", "#@x1@#"]),

        // Dividing without a remainder
        [5506, Choose, Write] = () => Simple("q5506", [L(3, 9), L(15, 111)],
            correct: "#@x1@#", wrong: ["#@x1@+10#", "#@x1@-10#", "#@x0@#"], picture: 2527, labels: ["#@x0@*@x1@# ÷ @x0@"]),
        [5507, Choose] = () => Simple("q5507", [L(11, 40), L(11, 25), L(1, 9)],
            correct: Term("q1249_1") + " #@x1@#", wrong: [Term("q1249_2") + " #@x1@#", Term("q1249_2") + " #@x1@-1#", Term("q1249_1") + " #@x1@+3#"],
            picture: 2527, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)# ÷ @x0@", "#(@x0@*@x1@)+(@x0@-@x2@)#", "#(@x0@-@x2@)#", "#(@x0@-@x2@)-2#"]),
    };
}
