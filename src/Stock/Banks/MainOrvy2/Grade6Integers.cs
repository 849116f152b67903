/*
 * Provides grade 6 exercises on opposites, comparison and arithmetic with negative numbers, each
 * kept as a lambda until its entry is invoked. Value ranges fix the signs of the operands, and the
 * answers are formulas over those values. Labels write a negative second operand in brackets, as
 * in x0 + (x1), so that two signs never stand side by side; a range moved across zero would need
 * its label changed too.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// In 5511, x2 is x0 plus a positive x1, so x0 is the smaller: -6 and 3 give -6 &lt; -3, and
    /// the second variant swaps the labels along with the sign. Changing one without the other
    /// would make the answer false. In 5530 an x0 of -1 would turn the wrong option 1/x1 into the
    /// correct 1. In 5529 the absolute value is computed as x1 × -1, which holds only while x1 is
    /// negative: 4 and -7 give 7 + 4 = 11. In 5510, -3 and -5 give 15, against -15, 12 and 10.
    /// </summary>
    static readonly Section Grade6Integers = new()
    {
        // Opposite numbers
        [5530, Write, ChooseFormula] = () => Simple("q5530", [L(-10, -1), Is("@x0@*(-1)")],
            correct: "#@x1@#", wrong: ["#@x0@#", "##\\frac{1}{@x1@}", "##-\\frac{1}{@x1@}"], labels: ["## "]),

        // Comparing integers
        [5511, Choose] = () => Variants(
            Compare("q5511", [L(-10, -2), L(1, 4), Is("#@x0@+@x1@#")], "<", picture: 2529, labels: ["##@x0@", "##@x2@"]),
            Compare("q5511", [L(-10, -2), L(1, 4), Is("#@x0@+@x1@#")], ">", picture: 2529, labels: ["##@x2@", "##@x0@"])),
        [5512, Choose] = () => Variants(
            Compare("q5512", [L(-10, -2), L(2, 10)], "<", picture: 2529, labels: ["##@x0@", "##@x1@"]),
            Compare("q5512", [L(-10, -2), L(2, 10)], ">", picture: 2529, labels: ["##@x1@", "##@x0@"])),

        // Adding integers
        [5527, Choose, Write] = () => Simple("q5527", [L(-10, 0), L(1, 10)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ - @x1@#", "#@x0@ + @x1@ + 1#", "#@x0@ - @x1@ - 1#"], picture: 2527, labels: ["##@x1@ + (@x0@)"]),
        [5528, Choose, Write] = () => Simple("q5528", [L(-10, 0), L(-10, 0)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ - @x1@#", "#@x0@ + @x1@ - 1#", "#(-1 * @x0@) + (-1 * @x1@)#"], picture: 2527, labels: ["##@x0@ + (@x1@)"]),
        [5529, Choose, Write] = () => Simple("q5529", [L(1, 10), L(-10, -1)],
            correct: "#(@x1@ * -1) + @x0@#", wrong: ["#@x1@ + @x0@#", "#@x1@ + (@x0@ * -1)#", "#@x1@ + @x0@ + 1#"], picture: 2527, labels: ["##|@x1@| + @x0@"]),

        // Subtracting integers
        [5531, Choose, Write] = () => Simple("q5531", [L(2, 7), L(7, 11)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@+@x1@#", "#(@x1@*-1)+@x0@#", "#(@x0@-@x1@)*-1#"], picture: 2527, labels: ["##@x0@ - @x1@"]),
        [5532, Choose, Write] = () => Simple("q5532", [L(-10, -3), L(2, 7)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@+@x1@#", "#(@x1@*-1)+@x0@#", "#(@x0@-@x1@)*-1#"], picture: 2527, labels: ["##@x0@ - @x1@"]),
        [5533, Choose, Write] = () => Simple("q5533", [L(2, 7), L(-10, -3)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@+@x1@#", "#(@x1@*-1)+@x0@#", "#(@x0@-@x1@)*-1#"], picture: 2527, labels: ["##@x0@ - (@x1@)"]),

        // Multiplying and dividing integers
        [5510, Choose, Write] = () => Simple("q5510", [L(-8, -1), L(-8, -1)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*@x1@*(-1)#", "#@x0@*(@x1@+1)#", "#@x1@*(@x0@+1)#"], picture: 2527, labels: ["##@x0@ × (@x1@)"]),
    };
}
