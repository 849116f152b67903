/*
 * Supplies the grade 6 questions on powers, roots, order of operations, expressions and sequences.
 * An entry maps a number and its answer kinds to a lambda, which builds the question only when
 * called. The value list comes first: L gives the starting numbers, and Is computes further ones
 * from entries before it. The answers, wrong options and labels then read those entries by
 * zero-based position, so inserting a value shifts the references after it. Simple, Compare and
 * Boxes cover the questions described by such data alone, while the power and root classes receive
 * settings instead. Variants joins versions that share one number.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Grade6PowersAndEquations = new()
    {
        // Powers
        [3888, Choose] = () => Variants(
            new PowerToStandardWithValQus(xLimParm: L(2, 10), yLimParm: L(2, 8), state: "B", imgName: "", qus: "q3888_1"),
            new PowerToStandardWithValQus(xLimParm: L(-9, -1), yLimParm: L(3, 8), state: "B", imgName: "", qus: "q3888_2"),
            Simple("q3888_3", [L(2, 10), L(0, 3, 2), Is("#@x0@*(@x1@-1)#")],
                correct: "#@x2@#", wrong: ["#@x2@ * -1#", "#0#", "#1#"], labels: ["##(@x2@)^1"]),
            Simple("q3888_4", [L(0), L(2, 10)], correct: "#0#", wrong: ["#1#", "#@x1@#", "#@x1@ * -1#"], labels: ["##@x0@^@x1@"])),
        [3893, Choose, Write] = () => Variants(
            Simple("q3893", [L(4, 100), L(0, 3, 2), Is("#@x0@*(@x1@-1)#")],
                correct: "#@x0@*(@x1@-1)#", wrong: ["#@x0@*(1-@x1@)#", "#@x0@*3*(@x1@-1)#", "#@x0@*@x0@*@x0@*(@x1@-1)#"],
                labels: ["##\\sqrt[3]{(@x2@)^3}"]),
            Simple("q3893", [L(4, 100)], correct: "#@x0@#", wrong: ["#@x0@*@x0@#", "#@x0@*2#", "#@x0@ * -1#"], labels: ["##\\sqrt{(@x0@)^2}"])),
        [3901, Fill] = () => new NumberAnalysisByPower(qus: "q3901", qusPrefabNumber: 609, isBig: false),
        [4163, ChooseFormula] = () => Variants(
            Simple("q4163_1", [L(2, 8), L(2, 6), L(2, 5), L(10, 20), L(1, 10, 2), Is("#@x0@+2#"), Is("#@x1@^(@x2@-1)#")],
                correct: "##@x1@^@x2@ = @x6@", wrong: ["##@x0@^5 > @x5@^2", "##@x3@^2 = (-@x3@)^2", "##@x4@^0 = (-1)^@x4@"]),
            Simple("q4163_2", [L(2, 8), L(2, 6), L(2, 5), L(10, 20), L(1, 10, 2), Is("#@x0@+2#"), Is("#@x1@^(@x2@-1)#")],
                correct: "##@x0@^5 > @x5@^2", wrong: ["##@x1@^@x2@ = @x6@", "##@x3@^2 = (-@x3@)^3", "##@x4@^0 = (-1)^1"])),
        [4165, Choose] = () => Variants(
            Simple("q4165", [L(1, 10, 2), Is("#@x0@+1#")], correct: Word("q4165_3"), wrong: [Word("q4165_2"), Word("q4165_1"), Neither],
                labels: ["##n^@x0@ > n^@x1@", "##"]),
            Simple("q4165", [L(1, 10, 2), Is("#@x0@+1#"), Is("#@x0@-1#")],
                correct: Word("q4165_2"), wrong: [Word("q4165_1"), Word("q4165_3"), Neither], labels: ["##n^@x1@ > n^@x2@", "##"]),
            Simple("q4165", [L(1, 10, 2), Is("#@x0@+1#")], correct: Word("q4165_1"), wrong: [Word("q4165_2"), Word("q4165_3"), Neither],
                labels: ["##n^@x1@ > n^@x1@", "##"])),
        [4220, Fill] = () => new NumberAnalysisByPower(qus: "q4220", qusPrefabNumber: 609, isBig: true),

        // Square roots and cube roots
        [3898, Choose, Write] = () => Variants(
            Simple("q3898", [L(2, 22), L(0, 3, 2), Is("#@x0@*@x0@*@x0@ * (@x1@ - 1)#")],
                correct: "#@x0@*@x0@*@x0@* (@x1@ - 1)#", wrong: ["#@x0@*@x0@*@x0@*3#", "#@x0@*@x0@*@x0@+@x0@#", "#@x0@*3#"],
                labels: ["##(\\sqrt[3]{@x2@})^3"]),
            Simple("q3898", [L(3, 22), Is("#@x0@*@x0@#")], correct: "#@x0@*@x0@#", wrong: ["#@x0@*@x0@*2#", "#@x0@*@x0@+@x0@#", "#@x0@*2#"],
                labels: ["##(\\sqrt{@x1@})^2"])),
        [3902, Choose, Write] = () => new SquareRootForPowerAddition("q3902"),
        [3904, Choose, Write] = () => new CubeRootForPowerAddition("q3904", false),
        [3906, Choose] = () => Variants(
            Compare("q3906_1", [L(2, 6), Is("#@x0@*@x0@*@x0@#"), Is("#@x0@*@x0@*@x0@*-1#")], ">", picture: 1749, labels: ["##(@x1@)^3", "##{\\sqrt[3]{@x2@}}"]),
            Compare("q3906_2", [L(2, 6), Is("#@x0@*@x0@*@x0@*-1#"), Is("#@x0@*@x0@*@x0@#")], "<", picture: 1749, labels: ["##(@x1@)^3", "##{\\sqrt[3]{@x2@}}"]),
            Compare("q3906_3", [L(-1)], "=", picture: 1749, labels: ["##(@x0@)^3", "##{\\sqrt[3]{@x0@}}"])),
        [4169, Choose, Write] = () => Simple("q4169", [L(2, 4), Is("#@x0@^3*@x0@^3#"), Is("#@x0@^3#"), Is("#@x1@^(0.5)#")],
            correct: "#@x1@/@x2@#", wrong: ["##2", "#@x1@/@x2@+@x2@#", "#@x1@/@x2@-@x2@#"], picture: 1879),
        [4172, Fill] = () => Boxes("q4172", 725, [L(2, 10), Is("#@x0@^2#")], answers: ["##@x1@"], labels: ["##\\sqrt{0000}", "## = @x0@"]),
        [4199, Fill] = () => Boxes("q4199", 726, [L(2, 10), L(1, 5, 2), Is("#@x0@^2#"), Is("#@x2@*@x1@#")],
            answers: ["##@x0@"], labels: ["## (0000)^2 =", "## @x3@ ÷ @x1@", "##"]),
        [4201, Fill] = () => Boxes("q4201", 726, [L(2, 10), Is("#@x0@^2#")], answers: ["##@x0@"], labels: ["## (0000)^2 =", "## @x1@", "##"]),
        [4202, Fill] = () => Boxes("q4202", 725, [L(10, 100, 10), Is("#@x0@^3#")], answers: ["##@x1@"], labels: ["##\\sqrt[3]{0000}", "## = @x0@"]),
        [4203, Fill] = () => Boxes("q4203", 726, [L(2, 5), L(2, 9), Is("#@x0@^3#"), Is("#@x2@*@x1@#")],
            answers: ["##@x0@"], labels: ["## (0000)^3 =", "## @x3@ ÷ @x1@", "##"]),
        [4204, Fill] = () => Boxes("q4204", 726, [L(2, 10), L(1, 10, 2), Is("#@x0@^2#"), Is("#@x2@*@x1@#")],
            answers: ["##@x0@"], labels: ["## (0000)^2 =", "## @x3@", "## @x1@ x"]),
        [4205, Fill] = () => Boxes("q4205", 725, [L(2, 5), Is("#@x0@^2#"), Is("#@x1@^2#")], answers: ["##@x2@"], labels: ["##\\sqrt{0000}", "## = @x0@^2"]),
        [4207, Choose, Write] = () => Simple("q4207", [L(50, 100, 10), L(2, 5), L(1, 10), L(1, 10), Is("#@x1@*@x2@+@x3@#"), Is("#@x0@-@x3@#")],
            correct: "#@x4@#", wrong: ["#@x4@+@x1@#", "#@x4@-@x1@#", "#-1*(@x4@+@x1@)#"], picture: 1891, labels: ["##@x0@ - ( ____ - @x1@ × @x2@) = @x5@"]),
        [4208, Choose, Write] = () => Simple("q4208", [L(10, 16), L(2, 5), L(1, 10), L(8, 11), Is("#(@x1@*@x3@)-@x0@#"), Is("#(@x0@+@x4@)/@x1@+@x2@#")],
            correct: "#@x4@#", wrong: ["#@x4@+@x1@#", "#@x4@-@x1@#", "#(@x4@+@x1@+@x1@)#"], picture: 1891, labels: ["##(@x0@ + ____ ) ÷ @x1@ + @x2@ = @x5@"]),
        [4209, Choose, Write] = () => Simple("q4209", [L(2, 6), L(2, 6), L(2, 6), L(3, 10), L(1, 16), Is("#(@x0@*@x1@)+@x2@#"), Is("#(@x3@+@x4@)*@x2@#")],
            correct: "#@x3@#", wrong: ["#@x3@+1#", "#@x3@-1#", "#@x3@-2#"], picture: 1891, labels: ["##( ____ + @x4@) × (@x5@ - @x0@ × @x1@) = @x6@"]),
        [4210, Choose, Write] = () => Simple("q4210",
            [L(2, 10), L(10, 21), L(6, 10), L(1, 10), Is("#@x1@-@x0@#"), Is("#(@x0@*@x2@)-@x3@#"), Is("#(@x5@+@x3@)/(@x1@-@x4@)#")],
            correct: "#@x4@#", wrong: ["#@x4@+1#", "#@x4@-1#", "#@x4@-2#"], picture: 1891, labels: ["##(@x5@ + @x3@) ÷ (@x1@ - ____ ) = @x6@"]),
        [4211, Choose, Write] = () => Simple("q4211", [L(2, 5), L(2, 5), L(2, 5), L(2, 5), L(2, 5), Is("#@x0@+(@x1@*(@x2@+@x3@*@x4@))#")],
            correct: "#@x3@#", wrong: ["#@x3@+1#", "#@x3@-1#", "#@x3@+2#"], picture: 1891, labels: ["##@x0@ + @x1@ × (@x2@ + ____ × @x4@) = @x5@"]),
        [4226, Choose, Write] = () => new CubeRootForPowerAddition("q4226", true),

        // Order of operations
        [3917, Fill] = () => Boxes("q3917", 614, [L(3, 6), L(6, 9), L(2, 8)], answers: ["#@x0@#", "#@l13@#", "#@l13@#", "#@l11@#", "#@l14@#"],
            labels: ["##", "##", "##", "##", "#@x0@#", "#@x0@#", "##", "#@x1@#", "#@x1@#",
                "##", "#1#", "#@x2@#", "#@x1@#", "#2#", "#(@x0@*@x0@)+(@x1@*@x1@)+@x2@#"]),
        [3922, Choose] = () => Simple("q3922", [L(-22, -9, 2), L(4, 11, 2)], correct: "#(@x0@+@l2@)/2#", wrong: ["#@l2@#", "#@x1@+1#", "#@x0@+@x1@+@l2@#"],
            labels: ["#@x0@-1#", "#((@x0@-1)*-1)+@x1@#", "#((((@x0@-1)*-1)+@x1@)+((@x0@-1)*-1))/2#"]),
        [4212, Choose, Write] = () => Simple("q4212", [L(1, 10), L(1, 10), L(1, 11), L(1, 10), Is("#@x0@+@x1@#"), Is("#@x1@*@x2@-@x3@#"), Is("#-1*@x3@#")],
            correct: "#@x4@#", wrong: ["#@x4@+1#", "#@x4@-1#", "#@x4@-2#"], picture: 1891, labels: ["##@x5@ - ( ____ - @x0@) × @x2@ = @x6@"]),

        // Expressions
        [3939, Choose] = () => Simple("q3939", [], correct: Word("q3939_1"), wrong: [Word("q3939_2"), Word("q3939_3"), Word("q3939_4")]),
        [3940, Choose] = () => Simple("q3940", [L(2, 5), Is("@x0@+1"), L(5, 12)],
            correct: "##" + Term("q3940_a") + "\n##" + Term("q3940_b"), wrong: ["##" + Term("q3940_c") + "\n##" + Term("q3940_d"),
                "##" + Term("q3940_e") + "\n##" + Term("q3940_f"), "##" + Term("q3940_g") + "\n##" + Term("q3940_h")],
            picture: 1772, labels: ["#(@x0@ + @x1@) * @x2@#", "#@x2@ * @x0@#", "#@x2@ * @x1@#", "#@x2@ * (@x0@ + 1)#",
                "#@x2@ * @x1@#", "#@x2@ * @x0@#", "#@x2@ * (@x1@ + 1)#", "#@x2@ * (@x0@ - 1)#", "#@x2@ * @x1@#"]),
        [3942, Either] = () => Variants(
            IsTrue("q3942_1", [L(2, 9), L(2, 9), L(4, 7), L(7, 10)], answer: true, labels: ["#@x0@ * @x2@#", "#@x1@ * @x2@#"]),
            IsTrue("q3942_2", [L(2, 9), L(2, 9), L(4, 7), L(7, 10)], answer: false, labels: ["#@x0@ * @x2@#", "#@x1@ * @x3@#"])),

        // Sequences
        [3921, Choose, Write] = () => Simple("q3921", [L(3, 12), L(1, 6), Is("#@x0@+@x1@#"), Is("#@x0@+(@x1@*2)#")],
            correct: "#@x0@+(@x1@*6)#", wrong: ["#@x0@+(@x1@*7)#", "#@x0@*7#", "#@x1@*@x0@#"],
            picture: 1759, labels: ["#@x0@#", "#@x2@#", "#@x3@#", "#@x0@+(@x1@*3)#", "#@x0@+(@x1@*4)#"]),
    };
}
