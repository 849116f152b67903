/*
 * Defines grade 5 questions on large numbers: place value, comparing and ordering, a bar chart sum
 * and a first step below zero. Each entry is a lambda that builds its question when invoked,
 * either through Simple, Compare and Variants or by handing a Template to a specialised question
 * class. Variable lists mix random draws (L) with values calculated from earlier ones (Is), and
 * the answer strings refer to both by position. Wrong options mostly come from moving a digit to
 * another place, so the formulas in a list have to be changed together.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Distractors reuse the draws of the right answer with another power of ten. In q3400, draws
    /// 345 and 67 give the correct 345000067 against 34500067, 3450067 and 34567. In q3437, 400000
    /// and 3 make 400003 or the misplaced 400030, while 700000, 40 and 2 make 700042 or 700024; the
    /// answer is 700042 - 400003 = 300039. In q3362 the third value decides the sign: 20000 and 5
    /// give 20005 against 20005, 2005 or 200005, so each formula must stay paired with its "=",
    /// "&gt;" or "&lt;".
    /// </summary>
    static readonly Section Grade5NumbersToTheMillions = new()
    {
        // Place value
        [3332, Write] = () => Simple("q3332", [L(1000000, 10000000)], correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ + 2", "@x0@ + 3"]),
        [3400, Choose, Write] = () => Simple("q3400",
            [L(100, 1000), L(10, 100), Is("(@x0@*1000000)+@x1@"), Is("(@x0@*100000)+@x1@"), Is("(@x0@*10000)+@x1@"), Is("(@x0@*100)+@x1@")],
            correct: "@x2@", wrong: ["@x3@", "@x4@", "@x5@"]),
        [3437, Choose, Write] = () => Simple("q3437", [L(300000, 600000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"),
                L(650000, 900000, 100), L(10, 100, 10), L(1, 10), Is("@x4@+@x5@+@x6@"), Is("@x4@+(@x5@/10)+(@x6@*10)")],
            correct: "#@x7@-@x2@#", wrong: ["#@x7@-@x3@#", "#@x8@-@x2@#", "#@x8@-@x3@#"]),
        [3447, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3447",
            [L(100000000, 999900000, 100000), L(60000, 99999, 10000), L(1000, 5001, 1000), L(100, 999, 100), L(60, 99, 10),
                L(1, 6), Is("@x0@+@x1@+@x2@+@x3@+@x4@+@x5@"), Is("@x0@+(@x1@/10)+(@x2@*10)+@x3@+@x4@+@x5@"),
                Is("@x0@+@x1@+@x2@+@x3@+(@x4@/10)+(@x5@*10)"), Is("@x0@+(@x1@/10)+(@x2@*10)+@x3@+(@x4@/10)+(@x5@*10)")],
            "#@x6@#", ["#@x7@#", "#@x8@#", "#@x9@#"])),
        [3448, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3448",
            [L(10000000, 99900000, 100000), L(1000, 9999, 1000), L(10, 99, 10), Is("@x0@+@x1@+@x2@"),
                Is("@x0@+(@x1@/10)+@x2@"), Is("@x0@+(@x1@*10)+(@x2@/10)"), Is("@x0@+@x1@+(@x2@/10)")],
            "#@x3@#", ["#@x4@#", "#@x5@#", "#@x6@#"])),
        [3751, Choose, Write] = () => Simple("q3751", [L(1000000, 9999999, 1000000), L(100000, 999999), Is("@x0@+@x1@")],
            correct: "#@x0@#", wrong: ["#@x0@/10#", "#@x0@/100#", "#@x0@*10#"], picture: 534, labels: ["#@x2@#"]),
        [3752, Choose, Write] = () => Simple("q3752", [L(1000000, 9999999, 100000), L(10000, 99999, 10000), L(1000, 9999), Is("@x0@+@x1@+@x2@")],
            correct: "#@x1@#", wrong: ["#@x1@/10#", "#@x1@*10#", "#@x1@*100#"], picture: 533, labels: ["#@x3@#"]),

        // Comparing and ordering
        [3362, Choose] = () => Variants(
            Compare("q3362_1", [L(10000, 90000, 10000), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+@x1@")], "="),
            Compare("q3362_2", [L(10000, 90000, 10000), L(1, 10), Is("@x0@+@x1@"), Is("(@x0@/10)+@x1@")], ">"),
            Compare("q3362_3", [L(10000, 90000, 10000), L(1, 10), Is("@x0@+@x1@"), Is("(@x0@*10)+@x1@")], "<")),
        [3390, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3390",
            [L(10000, 90000, 10000), L(500, 1000, 100), L(10, 50, 10), Is("@x0@+(@x1@*10)+(@x2@/10)"), Is("@x0@+(@x1@/10)+(@x2@*10)"), Is("@x0@+@x1@+@x2@")],
            "03", ["04", "05"], widget: 521, boxes: 3)),
        [3401, Choose] = () => Simple("q3401", [L(1000000, 9000000, 1000000), L(100000, 900000, 100000), L(20000, 50000, 10000),
                L(1000, 9000), Is("@x0@+@x1@+@x2@+@x3@"), Is("(@x0@+@x1@)/100000"), Is("(@x2@)/10000"), L(5, 10)],
            correct: "@x7@", wrong: ["@x6@", "0", "@x6@ - 1"], labels: ["#@x0@/1000000#", "#@x1@/100000#"]),

        // Adding and subtracting
        [1744, Choose] = () => new BarQuestions(Template("q1744", [L(150000, 200000, 1000), L(200000, 250000, 1000), L(150000, 200000, 1000)],
            "#(@x0@+@x2@)-@x1@#", ["#@x1@-@x0@#", "#@x1@-@x2@+100#", "#(@x2@+@x0@)-10000#"], labels: ["#@x0@#", "#@x1@#", "#@x2@#"]),
            barList: Bars("q1744_x", "q1744_y", groups: Words("q1744", "t1 t2 t3"),
                sorts: [Word("q1744_t4")], parts: 5, to: "250000", title: "q1744_t", withValues: true),
            checkLimInLabels: false),

        // Negative numbers
        [3363, Choose, Write] = () => new FormQuestions(Template("q3363", [L(1, 12)], "#@x0@-6#", ["#@x0@-5#", "#@x0@-4#", "#@x0@-7#"], picture: 1668)),
        [3364, Either] = () => new FormQuestions(Template("q3364", [L(1, 6)], Word("smallWrong"), [Word("smallCorrect")],
            picture: 1635, labels: ["@x0@", "##-1"])),
    };
}
