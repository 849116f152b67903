namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>Grade 8.</summary>
    static readonly Section Grade8 = new()
    {
        // Scientific notation
        [6921, Fill] = () => Boxes("q6921", 1125, [L(2, 4), L(3, 6), Is("#(@x0@)^3#"), Is("#(@x1@)^2#"), Is("#@x2@*@x3@#"), Is("#(@x0@*@x1@)^3#")],
            answers: ["@x1@", "#(@x0@*@x1@)#"], labels: [Word("q6921_1"), Word("q6921_2")]),
        [6933, Choose, Write] = () => Simple("q6933", [FullDecimal(11, 50, 1), L(2, 4), Is("#@x1@-1#"), Is("#@x1@+1#"), Is("#(10)^(@x1@)#"),
            Is("#(10)^(@x2@)#"), Is("#(10)^(@x3@)#")], correct: "#@x0@*@x4@#", wrong: ["#@x0@*@x5@#", "#@x0@*@x6@#", "#@x0@#"], picture: 2100,
            labels: ["##@x0@ × 10^@x1@"]),

        // Common factors
        [6782, ChooseFormula] = () => Simple("q6782", [L(4, 11, 2), Is("#@x0@/2#")], correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"],
            picture: 2100, labels: ["##@x0@x^2y - @x0@y", "##@x0@y(x^2 -1)", "##(2x - @x1@)(2xy - @x1@)", "##@x0@x(y -1)(x + 1)", "##@x0@yx^2"]),

        // Difference of squares
        [6783, ChooseFormula] = () => new LabelSimpleQuestion(Template("q6783", [L(0, 11)], "##@l1@", ["##@l2@", "##@l3@", "##@l4@"], picture: 2100),
            index: 0,
            AllLabels: [["##(2x - 4)(2x + 4)", "##4x^2 - 16", "##2x^2 - 8", "##4x - 16", "##4x^2 + 16"], ["##(4x - 5)(4x + 5)", "##16x^2 - 25", "##4x^2 - 20",
            "##16x - 25", "##16x^2 + 25"], ["##(2x - 5)(2x + 5)", "##4x^2 - 25", "##2x^2 - 10", "##4x - 25", "##4x^2 + 25"], ["##(x - 5)(x + 5)",
            "##x^2 - 25", "##2x^2 - 5", "##x^2 - 10", "##x^2 + 25"], ["##(3x - 4)(3x + 4)", "##9x^2 - 16", "##3x^2 - 8", "##9x - 16", "##9x^2 + 16"],
            ["##(5y - 7)(5y + 7)", "##25y^2 - 49", "##5y^2 - 14", "##25y - 49", "##25y^2 + 49"], ["##(x - 3)(x + 3)", "##x^2 - 9", "##x^2 - 6", "##x - 9",
            "##x^2 + 9"], ["##(x - 5)(x + 5)", "##x^2 - 25", "##x^2 - 5", "##x - 25", "##x^2 + 25"], ["##(3x - 4)(3x + 4)", "##9x^2 - 16", "##3x^2 - 8",
            "##9x - 16", "##9x^2 + 16"], ["##(y - 2)(y + 2)", "##y^2 - 4", "##2y^2 - 4", "##y^2 - 2", "##y^2 + 4"], ["##(2y - 6)(2y + 6)", "##4y^2 - 36",
            "##y^2 - 36", "##4y - 36", "##4y^2 + 36"]]),

        // Writing inequalities
        [6962, Choose] = () => Variants(
            Simple("q6962", [L(2, 5)], correct: Word("AlwaysRight"), wrong: [Word("SometimesWrong"), Word("AlwaysWrong"), Neither],
                picture: 2100, labels: ["##m^2 > m^3"]),
            Simple("q6962", [L(2, 5)], correct: Word("AlwaysWrong"), wrong: [Word("AlwaysRight"), Word("SometimesWrong"), Neither],
                picture: 2100, labels: ["##m^3 > m^2"])),

        // Spheres
        [6402, Choose] = () => Simple("q6402", [L(3.14), L(7, 15, 2), Is("#(@x1@)^2#"), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#4*@x0@*(@x1@*2)##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3097),
        [6403, Choose] = () => Simple("q6402", [L(3.14), L(7, 15, 2), Is("#(@x1@)^2#"), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#4*@x0@*(@x1@*2)##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3097),
        [6404, Choose] = () => Simple("q6404", [L(3.14), L(6, 15, 2), Is("#(@x1@/2)^2#"), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#@x0@*@x2@##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3097),
        [6405, Choose] = () => Simple("q6402", [L(3.14), L(7, 15, 2), Is("#(@x1@)^2#"), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#4*@x0@*(@x1@*2)##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3097),
        [6406, Choose] = () => Simple("q6404", [L(3.14), L(10, 51, 10), Is("#(@x1@/2)^2#"), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#@x0@*@x2@##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3097),
        [6407, Choose] = () => Simple("q6407", [L(3.14), FullDecimal(10, 52, 1), Is("#(@x1@)^2#"), Is("#4*@x2@#"),
            Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp()], correct: "#@x1@*2#", wrong: ["#@x2@#", "##@x1@", "#@x1@*4#"], picture: 3097),
        [6421, Choose] = () => Simple("q6421", [L(3.14), L(1000, 4000, 100), Is("#2*@x0@*@x1@#"), Is("#(@x1@)^2#"),
            Is("#4*@x0@*@x3@##Round(0.1)").RoundedUp(), Is("#2*@x0@*@x3@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(),
            Is("#@x0@*@x3@##Round(0.1)").RoundedUp()], correct: "##@x4@", wrong: ["##@x5@", "##@x6@", "##@x7@"], picture: 3103),
        [6422, Choose] = () => Simple("q6422", [L(3.14), L(3, 11), Is("#(@x1@)^3#"), Is("#(4/3)*@x0@*@x2@##Round"), Is("#@x0@*@x2@##Round"), Is("#(@x1@)^2#"),
            Is("#(4/3)*@x0@*@x5@##Round"), Is("#(4/3)*@x0@*@x1@##Round")], correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x7@"], picture: 3104),
        [6423, Choose] = () => Simple("q6423", [L(3.14), L(3, 11), Is("#(@x1@)^3#"), Is("#(1/2)*(4/3)*@x0@*@x2@##Round"), Is("#(1/2)*@x0@*@x2@##Round"),
            Is("#(@x1@)^2#"), Is("#(1/2)*(4/3)*@x0@*@x5@##Round"), Is("#(4/3)*@x0@*@x2@##Round")], correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x7@"],
            picture: 3105),
        [6424, Choose] = () => Simple("q6424", [L(3.14), L(3, 11), Is("#(@x1@)^3#"), Is("#(4/3)*@x0@*@x2@##Round"), Is("#@x0@*@x2@##Round"), Is("#(@x1@)^2#"),
            Is("#(4/3)*@x0@*@x5@##Round"), Is("#(4/3)*@x0@*@x1@##Round")], correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x7@"], picture: 3104,
            labels: ["#@x1@*2# cm"]),
        [6425, Choose] = () => Simple("q6423", [L(3.14), L(3, 11), Is("#(@x1@)^3#"), Is("#(1/2)*(4/3)*@x0@*@x2@##Round"), Is("#(1/2)*@x0@*@x2@##Round"),
            Is("#(@x1@)^2#"), Is("#(1/2)*(4/3)*@x0@*@x5@##Round"), Is("#(4/3)*@x0@*@x2@##Round")], correct: "##@x3@", wrong: ["##@x4@", "##@x6@", "##@x7@"],
            picture: 3107),

        // Joined solids
        [6426, Choose] = () => Simple("q6426", [L(3.14), L(2, 11), Is("#@x1@#"), Is("#(@x1@)^2#"), Is("#(@x1@)^3#"), Is("#@x0@*@x3@*@x1@#"),
            Is("#(1/2)*(4/3)*@x0@*@x4@#"), Is("#@x5@-@x6@##Round(0.01)").RoundedUp(), Is("#@x5@+@x6@##Round(0.01)").RoundedUp(),
            Is("#@x5@##Round(0.01)").RoundedUp(), Is("#@x6@##Round(0.01)").RoundedUp()], correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"],
            picture: 3108),
        [6427, Choose] = () => Simple("q6427", [L(3.14), L(3, 11), Is("#@x1@*2#"), Is("#(@x1@)^2#"), Is("#(@x1@)^3#"), Is("#(1/3)*@x0@*@x3@*@x2@#"),
            Is("#(1/2)*(4/3)*@x0@*@x4@#"), Is("#@x5@+@x6@##Round(0.01)").RoundedUp(), Is("#(@x5@+@x6@)/10##Round(0.01)").RoundedUp(),
            Is("#@x5@##Round(0.01)").RoundedUp(), Is("#@x6@##Round(0.01)").RoundedUp()], correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"],
            picture: 3109),
        [6428, Choose] = () => Simple("q6428", [L(3.14), L(3, 11, 2), Is("@x1@+0.5"), Is("#(@x2@)^2#"), Is("#4*@x0@*@x3@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x3@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*(@x2@*2)##Round(0.1)").RoundedUp()],
            correct: "##@x4@", wrong: ["##@x5@", "##@x6@", "##@x7@"], picture: 3097),
        [6429, Choose] = () => Simple("q6429", [L(3.14), L(3, 11, 2), Is("#(@x1@)^2#"), Is("#2*@x0@*@x2@##Round(0.1)").RoundedUp(),
            Is("#4*@x0@*@x2@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#4*@x0@*(@x1@*2)##Round(0.1)").RoundedUp()],
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"], picture: 3111),
        [6430, Choose] = () => Simple("q6430", [L(3.14), L(2, 11), Is("#2*@x0@*@x1@#"), Is("#(@x1@)^2#"), Is("#4*@x0@*@x3@##Round(0.1)").RoundedUp(),
            Is("#2*@x0@*@x3@##Round(0.1)").RoundedUp(), Is("#4*@x0@*@x1@##Round(0.1)").RoundedUp(), Is("#@x0@*@x3@##Round(0.1)").RoundedUp()],
            correct: "##@x4@", wrong: ["##@x5@", "##@x6@", "##@x7@"], picture: 3112),
        [6431, Choose] = () => Simple("q6431", [L(3.14), L(3, 11, 2), Is("#@x1@^3#"), Is("#(@x1@/2)^3#"), Is("#(4/3)*@x0@*@x3@#"), Is("#(@x2@-@x4@)#"),
            Is("#(@x5@/@x2@)*100##Round"), Is("#@x2@-@x4@##Round"), Is("#(@x4@/@x2@)*100##Round"), Is("#(@x2@+@x4@)/@x2@##Round")], correct: "##@x6@%",
            wrong: ["##@x7@%", "##@x8@%", "##@x9@%"], picture: 3113),
        [6432, Choose] = () => Simple("q6432", [L(3.14), FullDecimal(15, 40, 1, 5), Is("#@x1@*2#"), Is("#(@x2@)^3#"), Is("#(1/2)*(4/3)*@x0@*@x1@*@x1@*@x1@#"),
            Is("#@x3@-@x4@##Round"), Is("#@x3@+@x4@##Round"), Is("#@x4@##Round"), Is("#@x3@##Round")], correct: "##@x5@", wrong: ["##@x6@", "##@x7@",
            "##@x8@"], picture: 3114),
        [6433, Choose] = () => Simple("q6433", [L(3.14), L(3, 8), L(13, 22), Is("#(@x1@)^2#"), Is("#(@x1@)^3#"), Is("#@x0@*@x3@*@x2@#"),
            Is("#(1/2)*(4/3)*@x0@*@x4@#"), Is("#@x5@+@x6@##Round(0.1)").RoundedUp(), Is("#@x5@-@x6@##Round(0.1)").RoundedUp(),
            Is("#@x5@##Round(0.1)").RoundedUp(), Is("#@x6@##Round(0.1)").RoundedUp()], correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"],
            picture: 3115),
        [6434, ChooseFormula] = () => Variants(
            Simple("q6434_1", [L(3.14), L(4, 11), Is("#(@x1@)^2#"), Is("#4*@x2@#"), Is("#4*@x0@*@x2@##Round"), Is("#(@x1@)^3#"), Is("#(4/3)*@x5@##Round"),
                Is("#2*@x1@*@x0@##Round")], correct: "##@x3@\\pi", wrong: ["##@x4@\\pi", "##@x6@\\pi", "##@x7@\\pi"]),
            Simple("q6434_2", [L(3.14), L(4, 11), Is("#(@x1@)^2#"), Is("#4*@x2@#"), Is("#4*@x0@*@x2@##Round"), Is("#(@x1@)^3#"), Is("#(4/3)*@x5@##Round"),
                Is("#2*@x1@*@x0@##Round")], correct: "##@x6@\\pi", wrong: ["##@x3@\\pi", "##@x4@\\pi", "##@x7@\\pi"])),
        [6435, ChooseFormula] = () => Variants(
            Simple("q6435_1", [L(3.14), L(4, 11), Is("#(@x1@)^2#"), Is("#4*@x2@#"), Is("#4*@x0@*@x2@##Round"), Is("#(@x1@)^3#"), Is("#(4/3)*@x5@##Round"),
                Is("#2*@x1@*@x0@#")], correct: "##@x3@\\pi", wrong: ["##@x4@\\pi", "##@x6@\\pi", "##@x1@\\pi"], labels: ["#@x1@*2#"]),
            Simple("q6435_2", [L(3.14), L(4, 11), Is("#(@x1@)^2#"), Is("#4*@x2@#"), Is("#4*@x0@*@x2@##Round"), Is("#(@x1@)^3#"), Is("#(4/3)*@x5@##Round"),
                Is("#2*@x1@*@x0@#")], correct: "##@x6@\\pi", wrong: ["##@x3@\\pi", "##@x4@\\pi", "##@x1@\\pi"], labels: ["#@x1@*2#"])),
        [6446, Choose, Write] = () => Simple("q6446", [L(3, 7), L(2, 3), L(9, 12), L(1, 3), Is("#@x0@+@x3@#"), L(5, 8), Is("#@x0@*@x5@#"),
            Is("#(@x4@-@x0@)*@x1@#"), Is("#(@x6@+@x7@)*@x2@#")], correct: "##@x8@", wrong: ["#(@x6@+@x7@)#", "#(@x6@*@x7@)#",
            "#((2*(@x0@+@x5@))+(2*((@x4@-@x0@)+@x1@)))*@x2@#"], picture: 3134),
        [6447, Choose, Write] = () => Simple("q6447", [L(6, 9), L(3, 6), L(3, 6), L(1, 3), L(9, 12), Is("#@x0@*@x1@#"), Is("#@x2@*@x3@#"),
            Is("#(@x5@+@x6@)*@x4@#")], correct: "##@x7@", wrong: ["#(@x5@+@x6@)#", "#(@x5@*@x6@)#", "#((2*(@x0@+@x1@))+(2*((@x6@+@x7@)+@x4@)))*@x4@#"],
            picture: 3135),
        [6449, Choose] = () => Simple("q6449", [L(8, 13), L(2, 7, 2), L(3, 6), L(3.14), Is("#@x0@*@x1@#"), Is("#(@x1@/2)^2#"), Is("#@x3@*@x5@#"),
            Is("#(@x4@+@x6@)*@x2@##Round(0.1)"), Is("#(@x4@+(@x6@*2))*@x2@##Round(0.1)"), Is("#(@x4@+@x6@)##Round(0.1)"),
            Is("#(@x4@*@x6@)*@x2@##Round(0.1)")], correct: "##@x7@", wrong: ["#@x8@#", "#@x9@#", "#@x10@#"], picture: 3143),
    };
}
