/*
 * Builds the questions on rounding large numbers and on finding a missing digit in a subtraction.
 * Numbers are assembled from separately drawn parts, a round base plus smaller places, so the
 * answer can be read from a part instead of being computed by a rounding step. Where the right
 * answer depends on which side of the halfway point a number lies, each side has its own variant
 * with its own range and answer. Those ranges and answers have to be changed together, because
 * nothing here compares them.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In 3404, 230000+4000+350 rounds to x0, 230000, while 7000 in the middle rounds to x0+10000,
    /// 240000; the ranges split at 5000 and rely on the upper bound being left out. Question 3422
    /// crosses both halves with both label orders, so swapping the labels swaps the correct word.
    /// For 4000, 3431 and 3432 give 3500 and 4499, the limits of rounding to thousands; 3433 and
    /// 3434 use 50 and 49 for hundreds. In 3408 and 3409 the hidden digit is x1/1000, so x1 must
    /// stay below 10000, and the ranges keep the first number larger than the one subtracted.
    /// </summary>
    static readonly Section Grade4LargeNumbers = new()
    {
        // Rounding numbers
        [3404, Choose, Write] = () => Variants(
            Simple("q3404", [L(100000, 900001, 10000), L(1000, 5000, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@#", wrong: ["#@x0@+@x1@#", "#@x0@-@x1@#", "@x0@+10000"], picture: 1655, labels: ["#@x3@#"]),
            Simple("q3404", [L(100000, 900001, 10000), L(5000, 9001, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@+10000#", wrong: ["#@x0@+@x1@#", "#@x0@-10000#", "#@x0@#"], picture: 1655, labels: ["#@x3@#"])),
        [3405, Choose, Write] = () => Variants(
            Simple("q3405", [L(100000, 900001, 1000), L(100, 500, 100), L(0, 100), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@#", wrong: ["#@x0@+@x1@#", "#@x0@-@x1@#", "@x0@+1000"], picture: 1656, labels: ["#@x3@#"]),
            Simple("q3405", [L(100000, 900001, 1000), L(500, 901, 100), L(0, 100), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@+1000#", wrong: ["#@x0@+@x1@#", "#@x0@-1000#", "#@x0@#"], picture: 1656, labels: ["#@x3@#"])),
        [3406, Choose, Write] = () => Variants(
            Simple("q3406", [L(10000, 90001, 10000), L(1000, 5000, 1000), L(1, 1000), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@#", wrong: ["#@x0@+@x1@#", "#@x0@-@x1@#", "@x0@+10000"], picture: 1657, labels: ["#@x3@#"]),
            Simple("q3406", [L(10000, 90001, 10000), L(5000, 9001, 1000), L(1, 1000), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@+10000#", wrong: ["#@x0@+@x1@#", "#@x0@-10000#", "#@x0@#"], picture: 1657, labels: ["#@x3@#"])),
        [3407, Choose, Write] = () => Variants(
            Simple("q3407", [L(10000, 90001, 1000), L(100, 500, 100), L(1, 100), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@#", wrong: ["#@x0@+@x1@#", "#@x0@-@x1@#", "@x0@+1000"], picture: 1658, labels: ["#@x3@#"]),
            Simple("q3407", [L(10000, 90001, 1000), L(500, 901, 100), L(1, 100), Is("@x0@+@x1@+@x2@")],
                correct: "#@x0@+1000#", wrong: ["#@x0@+@x1@#", "#@x0@-1000#", "#@x0@#"], picture: 1658, labels: ["#@x3@#"])),
        [3422, Either] = () => Variants(
            Simple("q3422", [L(1000, 9001, 1000), L(1, 500), Is("@x0@+@x1@")],
                correct: Word("q3472_11"), wrong: [Word("q3472_12")], picture: 1669, labels: ["", "", "#@x0@#", "#@x0@+1000#"]),
            Simple("q3422", [L(1000, 9001, 1000), L(1, 500), Is("@x0@+@x1@")],
                correct: Word("q3472_12"), wrong: [Word("q3472_11")], picture: 1669, labels: ["", "", "#@x0@+1000#", "#@x0@#"]),
            Simple("q3422", [L(1000, 9001, 1000), L(500, 1000), Is("@x0@+@x1@")],
                correct: Word("q3472_12"), wrong: [Word("q3472_11")], picture: 1669, labels: ["", "", "#@x0@#", "#@x0@+1000#"]),
            Simple("q3422", [L(1000, 9001, 1000), L(500, 1000), Is("@x0@+@x1@")],
                correct: Word("q3472_11"), wrong: [Word("q3472_12")], picture: 1669, labels: ["", "", "#@x0@+1000#", "#@x0@#"])),
        [3431, Choose, Write] = () => Simple("q3431", [L(1000, 10000, 1000)], correct: "#@x0@-500#", wrong: ["#@x0@#", "#@x0@-100#", "#@x0@-501#"]),
        [3432, Choose, Write] = () => Simple("q3432", [L(1000, 10000, 1000)], correct: "#@x0@+499#", wrong: ["#@x0@#", "#@x0@-100#", "#@x0@-500#"]),
        [3433, Choose, Write] = () => Simple("q3433", [L(10000, 100000, 1000)], correct: "#@x0@-50#", wrong: ["#@x0@#", "#@x0@-1#", "#@x0@-51#"]),
        [3434, Choose, Write] = () => Simple("q3434", [L(10000, 100000, 1000)], correct: "#@x0@+49#", wrong: ["#@x0@#", "#@x0@-1#", "#@x0@-50#"]),

        // Subtracting large numbers
        [3408, Fill] = () => Boxes("q3408", 526, [L(100000, 390001, 10000), L(1000, 10000, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@"), L(400000, 900001)],
            answers: ["#@x1@/1000#"], labels: ["#@x4@##SN", "#@x0@/10000##SN", "#@x2@##SN", "#@x4@-@x3@##SN"]),
        [3409, Fill] = () => Boxes("q3409", 525, [L(400000, 900001, 10000), L(1000, 10000, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@"), L(100000, 390001)],
            answers: ["#@x1@/1000#"], labels: ["#@x0@/10000##SN", "#@x2@##SN", "#@x4@##SN", "#@x3@-@x4@##SN"]),
    };
}
