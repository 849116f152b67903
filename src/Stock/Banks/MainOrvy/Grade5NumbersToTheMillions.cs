/*
 * Builds Grade 5 exercises on ordering, adding and subtracting large numbers and on steps across
 * zero, each made by a function stored under its question number and answer kinds. Missing-number
 * questions start from the parts and compute the total, so the answer is a number already at hand
 * and needs no solving. Wrong choices come from the same numbers, either as the right answer with
 * a small fixed offset or as the result of a wrong operation. Where a label holds the result, the
 * correct answer points to that label, so the two cannot drift apart.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In 3403, 250000, 300 and 40 give the bounds 250000 and 250300 and the example 250040; any
    /// whole number strictly between the bounds passes, and the example fits only while the third
    /// number is below the second. In 3410 the labels shuffle the numbers but the answers run x0,
    /// x1, x2, so those must already ascend; 3411 asks for the reverse. In 3414, 3000000 + 2000000
    /// = 5000000 and the answer is 2000000, beside 1999000, 2000020 and 2000010. In 3418, -7 and 4
    /// give -3, with -11 for subtracting instead. Question 3429 reuses the counted word forms of
    /// 3427, so changing those texts affects both.
    /// </summary>
    static readonly Section Grade5NumbersToTheMillions = new()
    {
        // Comparing and ordering
        [3403, FillWhere] = () => BoxesWhere("q3403", 524, boxes: 1, [L(100000, 900000), L(100, 901, 100), L(10, 100), Is("#@x0@+@x1@#"), Is("#@x0@+@x2@#")],
            condition: "##@x3@>@b0@!@b0@ >@x0@!@b0@isInt", example: "##@x4@", labels: ["## @x3@ >", "## > @x0@"]),
        [3410, Fill] = () => Variants(
            Boxes("q3410_1", 527, [L(100000, 200000), L(200000, 500000), L(500000, 900001)],
                answers: ["#@x0@#", "##@x1@", "##@x2@"], labels: ["##@x1@, @x2@, @x0@"]),
            Boxes("q3410_2", 527, [L(100000, 300000), L(300000, 600000), L(600000, 900001)],
                answers: ["#@x0@#", "##@x1@", "##@x2@"], labels: ["##@x2@, @x0@, @x1@"]),
            Boxes("q3410_3", 527, [L(100000, 250000), L(250000, 700000), L(700000, 900001)],
                answers: ["#@x0@#", "##@x1@", "##@x2@"], labels: ["##@x0@, @x2@, @x1@"])),
        [3411, Fill] = () => Variants(
            Boxes("q3411_1", 528, [L(100000, 200000), L(200000, 500000), L(500000, 900001), L(5, 26)], answers: ["#@x2@#", "#@x1@#", "#@x0@#"]),
            Boxes("q3411_2", 528, [L(100000, 300000), L(300000, 600000), L(600000, 900001), L(5, 26)], answers: ["#@x2@#", "#@x1@#", "#@x0@#"]),
            Boxes("q3411_3", 528, [L(100000, 250000), L(250000, 700000), L(700000, 900001), L(5, 26)], answers: ["#@x2@#", "#@x1@#", "#@x0@#"])),

        // Adding and subtracting
        [3412, Choose, Write] = () => Simple("q3412", [L(1000000, 7000000), L(1000000, 5000000)],
            correct: "#@x0@+@x1@#", wrong: ["#@x0@+@x1@-1000#", "#@x0@+@x1@+20#", "#@x0@+@x1@+10#"], picture: 1659, labels: ["#@x0@#", "#@x1@#", "##+"]),
        [3413, Choose, Write] = () => Simple("q3413", [L(5000000, 10000000), L(1000000, 4000000)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@-@x1@-1000#", "#@x0@+@x1@#", "#@x0@-@x1@+10#"], picture: 1659, labels: ["#@x0@#", "#@x1@#", "##−"]),
        [3414, Choose, Write] = () => Simple("q3414", [L(1000000, 7000000), L(1000000, 5000000), Is("@x0@+@x1@")],
            correct: "#@x1@#", wrong: ["#@x1@-1000#", "#@x1@+20#", "#@x1@+10#"], picture: 1660),
        [3415, Choose, Write] = () => Simple("q3415", [L(1000000, 7000000), L(1000000, 5000000), Is("@x0@+@x1@")],
            correct: "#@x0@#", wrong: ["#@x0@-1000#", "#@x0@+20#", "#@x0@+10#"], picture: 33008),
        [3416, Choose, Write] = () => Simple("q3416", [L(1000000, 7000000), L(100000, 3000001), Is("@x0@+@x1@")],
            correct: "#@x0@#", wrong: ["#@x0@-1000#", "#@x0@+20#", "#@x0@+10#"], picture: 1661, labels: ["##@x2@", "##@x1@"]),
        [3419, Choose, Write] = () => Variants(
            Simple("q3419_1", [L(10000, 88000), L(1000, 10000), Is("@x0@+@x1@")],
                correct: "#@x0@#", wrong: ["#@x0@-1000#", "#@x0@+20#", "#@x0@+10#"], picture: 1663, labels: ["## @x1@ + @x2@"]),
            Simple("q3419_2", [L(10000, 90000), L(10000, 90000), Is("@x0@+@x1@")],
                correct: "#@x0@#", wrong: ["#@x0@-1000#", "#@x0@+20#", "#@x0@+10#"], picture: 1663, labels: ["## @x1@ + @x2@"])),
        [3435, Either] = () => Variants(
            Simple("q3435_1", [L(10000, 200001), L(100000, 400000), L(100000, 400000), Is("@x0@+@x1@+@x2@")],
                correct: Yes, wrong: [No], picture: 33005, labels: ["#@x0@#"]),
            Simple("q3435_2", [L(1000, 30000), L(200000, 500000), L(200000, 500000), Is("@x2@+@x1@-@x0@")],
                correct: No, wrong: [Yes], picture: 33005, labels: ["#@x0@#"])),
        [3660, Choose, Write] = () => Simple("q3660", [Prime(5, 6), L(1000, 7000, 1000)],
            correct: "#@x0@+@x1@#", wrong: ["#@x0@+@x1@+@x1@#", "#@x1@-@x0@#", "#(@x1@+(@x1@*2)-2)#"]),

        // Negative numbers
        [3417, Choose, Write] = () => Simple("q3417", [L(-2, 11), L(2, 8), Is("@x0@+@x1@")],
            correct: "#@l0@#", wrong: ["#@l0@-1#", "#@x0@+@x1@#", "#@x0@+1#"], picture: 1662, labels: ["#@x0@-@x1@#"]),
        [3418, Choose, Write] = () => Simple("q3418", [L(-10, 3), L(2, 9), Is("@x0@+@x1@")],
            correct: "#@l0@#", wrong: ["#@l0@-1#", "#@x0@-@x1@#", "#@x0@+1#"], picture: 1662, labels: ["#@x0@+@x1@#"]),
        [3427, Choose, Write] = () => Simple("q3427", [L(-1, 8), L(1, 4).Counted("q3427_two", "q3427_few", "q3427_one")],
            correct: "#@l0@#", wrong: ["#@x0@+@x1@#", "#@l0@-1#", "#@l0@+1#"], picture: 1664, labels: ["#@x0@-@x1@#", "#@x1@-@x0@#", "#@x0@+@x0@#"]),
        [3428, Either] = () => Variants(
            Simple("q3428_1", [L(1, 5)], correct: Word("q3428_3"), wrong: [Word("q3428_4")], picture: 1664),
            Simple("q3428_2", [L(1, 8)], correct: Word("q3428_4"), wrong: [Word("q3428_3")], picture: 1664)),
        [3429, Choose, Write] = () => Simple("q3429", [L(-4, 5), L(1, 4).Counted("q3427_two", "q3427_few", "q3427_one")],
            correct: "#@l0@#", wrong: ["#@x0@-@x1@#", "#@l0@-1#", "#@l0@+1#"], picture: 1664, labels: ["#@x0@+@x1@#", "#@x1@+@x1@#", "#@x0@+@x0@#"]),
        [3445, Choose, Write] = () => Simple("q3445", [L(-6, 0), L(7, 15)],
            correct: "#@l0@#", wrong: ["#@x1@-@x0@#", "#@l0@-1#", "#@l0@+1#"], picture: 1662, labels: ["#@x0@+@x1@#"]),
    };
}
