/*
 * Builds a small question section from lambdas keyed by a number and its question kinds. Nothing
 * is constructed until an entry's lambda runs, and each lambda returns a Variants set whose forms
 * ask the same thing with different data.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// In 4118 the three digits follow the order of the choices: q4118_2, q4118_3 and q4118_4 go
    /// with 0, 1 and 2, so the order 3, 2, 4 needs "1", "0", "2". Reorder both lists together.
    /// </summary>
    static readonly Section Grade2 = new()
    {
        // Dinars
        [4118, ChooseFormula] = () => Variants(
            new Decimals447("q4118", ["q4118_2", "q4118_3", "q4118_4", "nothing"], 1858, -1,
                ["q4118_1", "q4118_2", "q4118_3", "q4118_4", "0", "1", "2"], -1, true, false),
            new Decimals447("q4118", ["q4118_3", "q4118_2", "q4118_4", "nothing"], 1858, -1,
                ["q4118_1", "q4118_2", "q4118_3", "q4118_4", "1", "0", "2"], -1, true, false),
            new Decimals447("q4118", ["q4118_4", "q4118_3", "q4118_2", "nothing"], 1858, -1,
                ["q4118_1", "q4118_2", "q4118_3", "q4118_4", "2", "1", "0"], -1, true, false)),

        // Centimetres
        [3241, Choose, Write] = () => Variants(
            Simple("q3241", [L(5, 10)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1505),
            Simple("q3241", [L(11, 16)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1562)),

        // Just before and just after
        [4594, Either] = () => Variants(
            Simple("q4594", [L(600, 1000, 100), L(100, 400, 100), Is("#@x0@-100#"), Is("#@x1@+100#")],
                correct: Word("q4594_2"), wrong: [Word("q4594_1")], picture: 2514),
            Simple("q4594", [L(500, 900, 100), L(200, 500, 100), Is("#@x0@+100#"), Is("#@x1@-100#")],
                correct: Word("q4594_1"), wrong: [Word("q4594_2")], picture: 2514)),
    };
}
