namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>Grade 9.</summary>
    static readonly Section Grade9 = new()
    {
        // Radical equations
        [6340, Choose, Write] = () => Variants(
            Simple("q6340", [L(4, 9), L(10, 14), Is("#@x1@-@x0@#")], correct: "#@x2@*@x2@#", wrong: ["#@x2@*@x2@-1#", "#@x2@*@x2@+1#", "#@x2@*@x2@+2#"],
                labels: ["##\\sqrt{x} + @x0@ = @x1@"], formulas: true),
            Simple("q6340", [L(3, 10), Is("#@x0@-1#"), L(2), Is("#@x0@*2#")], correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@+2#"],
                labels: ["##@x2@\\sqrt{@x1@x + @x0@} = @x3@"], formulas: true),
            Simple("q6340", OneOf([L(2), L(2, 8), Is("#@x0@+@x1@#"), L(2, 10, 2), Is("#@x0@^3#"), Is("#(@x4@+@x3@)/@x0@#")],
                    [L(3), L(2, 7), Is("#@x0@+@x1@#"), L(3, 10, 3), Is("#@x0@^3#"), Is("#(@x4@+@x3@)/@x0@#")]),
                correct: "#@x5@#", wrong: ["#@x5@-1#", "#@x5@+1#", "#@x5@+2#"], labels: ["##\\sqrt[3]{@x0@x - @x3@} - @x2@ = -@x1@"], formulas: true)),
        [6341, ChooseFormula] = () => Variants(
            Simple("q6341", [L(2, 4), L(2, 10), Is("#@x0@^2#"), Is("#@x2@^2#"), Is("#@x3@+@x1@#")],
                correct: "#@x4@#", wrong: ["#@x4@-1#", "#@x4@+1#", "#@x4@+2#"], labels: ["##@x0@\\sqrt[4]{x - @x1@} = @x2@"], formulas: true),
            Simple("q6341",
                [L(3, 7), Is("#@x0@^2#"), L(1, 5), Is("#@x1@-@x2@#"), Is("#@x0@-1#"), Is("#@x0@+3#"), Is("#@x1@-@x4@#"), Is("#@x6@-1#"), Is("#@x6@+1#")],
                correct: "##\\frac{@x6@}{@x5@}", wrong: ["##\\frac{@x7@}{@x5@}", "##\\frac{@x8@}{@x5@}", "##\\frac{@x5@}{@x6@}"],
                labels: ["##@x0@\\sqrt{@x5@x + @x4@} - @x2@ = @x3@"], formulas: true),
            Simple("q6341", OneOf([L(2, 6), L(2, 5), Is("#@x0@+@x1@#"), Is("#@x0@^2#"), Is("#@x0@^3#"), Is("#@x0@/2#")],
                    [L(6, 10), L(2, 5), Is("#@x0@+@x1@#"), Is("#@x0@^2#"), Is("#@x0@^3#"), Is("#@x0@/2#")]),
                correct: "##@x3@", wrong: ["#@x3@+@x0@#", "##@x4@", "##@x5@"], labels: ["##@x1@ + \\sqrt{x} = @x2@"], formulas: true)),
        [6342, Choose, Write] = () => Simple("q6342", [L(2, 9), Is("#@x0@+1#"), Is("#@x0@*@x1@#")],
            correct: "#@x1@#", wrong: ["#@x0@-1#", "#@x0@#", "#@x0@+2#"], labels: ["##x = \\sqrt{x + @x2@}"], formulas: true),
        [6343, Choose, Write] = () => Simple("q6343", OneOf([L(4), L(3), L(2), L(9), L(2), Is("#@x3@+1#"), Is("#@x3@-1#")],
                [L(3), L(4), L(7), L(8), L(2), Is("#@x3@+1#"), Is("#@x3@-1#")], [L(2), L(5), L(4), L(8), L(1), Is("#@x3@+1#"), Is("#@x3@-1#")],
                [L(5), L(4), L(15), L(10), L(4), Is("#@x3@+1#"), Is("#@x3@-1#")], [L(4), L(3), L(8), L(8), L(3), Is("#@x3@+1#"), Is("#@x3@-1#")]),
            correct: "#@x3@#", wrong: ["#@x4@#", "#@x5@#", "#@x6@#"], labels: ["##x - @x0@ = \\sqrt{@x1@x - @x2@}"], formulas: true),
        [6344, Choose, Write] = () => Simple("q6344",
            OneOf([L(12), L(2), L(2, 6, 2), L(2, 10, 2), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/2#"), L(2)],
                [L(14), L(2), L(3), L(2), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/3#"), L(3)],
                [L(16), L(2), L(2, 5, 2), L(4, 17, 4), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/4#"), L(4)],
                [L(18), L(2), L(4), L(5, 20, 5), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/5#"), L(5)],
                [L(20), L(2), L(4), L(6, 20, 6), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/6#"), L(6)],
                [L(22), L(2), L(9), L(3), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/7#"), L(7)],
                [L(24), L(2), L(8), L(8, 20, 8), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/8#"), L(8)],
                [L(26), L(2), L(7), L(9, 20, 9), Is("#(@x0@/@x1@)-@x2@#"), Is("#@x4@^2#"), Is("#(@x5@+@x3@)/9#"), L(9)]),
            correct: "##@x6@", wrong: ["#@x6@-1#", "#@x6@+1#", "#@x6@+2#"], picture: 3066),
        [6349, Choose, Write] = () => Simple("q6349", [L(2, 8), Is("#@x0@+2#"), L(1, 4), Is("#@x2@^2#"), Is("#@x2@^2#"), Is("#@x4@*@x1@#")],
            correct: "##@x5@", wrong: ["#@x5@-1#", "#@x5@+1#", "#@x5@+2#"], labels: ["##\\sqrt{@x0@x + @x3@} = \\sqrt{@x1@x} - @x2@"], formulas: true),
        [6350, Choose, Write] = () => Simple("q6350", [L(2, 10, 2), L(2), L(2, 5, 2), Is("#@x2@^3#"), Is("#((-1*@x3@)-@x0@)/@x1@*-1#")],
            correct: "##@x4@", wrong: ["#@x4@-1#", "#@x4@+1#", "#@x4@+2#"], labels: ["##\\sqrt[3]{@x0@ - @x1@x} = -@x2@"], formulas: true),
        [6351, Choose, Write] = () => Simple("q6351", [L(2, 10), Is("#@x0@*2#"), L(1, 10), Is("#@x0@^2#"), Is("#@x3@+@x2@#")],
            correct: "##@x4@", wrong: ["#@x4@-1#", "#@x4@+1#", "#@x4@+2#"], labels: ["##@x1@ - \\sqrt{y-@x2@} = @x0@"], formulas: true),
        [6352, Choose, Write] = () => Simple("q6352", [L(2, 8), Is("#@x0@+2#"), L(2, 10)],
            correct: "##@x2@", wrong: ["#@x2@-1#", "#@x2@+1#", "#@x2@+2#"], labels: ["##\\sqrt{@x0@p + @x2@} = \\sqrt{@x1@p - @x2@}"], formulas: true),
        [6353, Choose, Write] = () => Simple("q6353", [L(3, 10, 2), Is("#@x0@-1#"), L(1)],
            correct: "#@x2@#", wrong: ["#@x2@-1#", "#@x2@+1#", "#@x2@-2#"], labels: ["##\\sqrt{x^{2} + @x1@x} = \\sqrt{@x0@}"], formulas: true),
    };
}
