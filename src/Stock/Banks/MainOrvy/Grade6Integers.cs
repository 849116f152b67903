namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In 3425, x0 = -4, x1 = -1 and x2 = 1 give x3 = 4, so the correct answer is -4 and the wrong
    /// ones are 4, -3 and 5. In 3436 any integer up to 0 meets the condition, as in -7 + 7 = 0, so
    /// the example is just one solution. The answer words in 3441 are fixed, so the ranges must fix
    /// the sign of the total: the lowest draws of the first variant give 2 + 3 - 7 + 3 = 1, still a
    /// win. Labels there write + by hand, so a range must not change sign either.
    /// </summary>
    static readonly Section Grade6Integers = new()
    {
        // Opposite numbers
        [3420, MarkOnLine] = () => Simple("q3423", [L(-10, 10)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(-10, 20, 1, "10")),
        [3423, MarkOnLine] = () => Simple("q3423", [L(-10, 11, 2)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(-10, 10, 2, "a")),
        [3424, MarkOnLine] = () => Simple("q3424", [L(-5, 6)], correct: "#@x0@#", wrong: [], labels: ["#-1*@x0@#"])
            .On(MarkOnLine, Line(-5, 5, 1, "a")),
        [3425, Choose, Write] = () => new NumberLineSimpleQuestion(Template("q3425", [L(-10, -1), L(-1), L(1, 3), Is("#@x0@*(@x1@^@x2@)#")], "#@x3@*-1#",
            ["#@x3@#", "#@x3@*-1+1#", "#@x3@+1#"]), properties: Line(-10, 20, 1, "5,10,15", point: 3)),
        [3436, FillWhere] = () => BoxesWhere("q3436", 530, boxes: 1, [L(-30, 0)], condition: "##@b0@ + Abs(@b0@) = 0!@b0@isInt", example: "##@x0@"),

        // Comparing integers
        [3438, Either] = () => Variants(IsTrue("q3438_1", [], answer: true), IsTrue("q3438_2", [], answer: false)),
        [3439, Either] = () => IsTrue("q3439", [], answer: false),
        [3440, Either] = () => Variants(IsTrue("q3440_1", [], answer: true), IsTrue("q3440_2", [], answer: true)),
        [3444, Either] = () => IsTrue("q3444", [], answer: false),

        // Adding integers
        [3441, Either] = () => Variants(
            Simple("q3441", [L(2, 8), L(3, 10), L(-7, -1), L(3, 11)], correct: Word("winner"), wrong: [Word("Loser")],
                picture: 1667, labels: [Word("q3441_5"), "##+@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"]),
            Simple("q3441", [L(-5, 0), L(6, 13), L(6, 12), L(-3, 0)], correct: Word("winner"), wrong: [Word("Loser")],
                picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3441", [L(-12, -3), L(1, 4), L(1, 7), L(-12, -7)], correct: Word("Loser"), wrong: [Word("winner")],
                picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3441", [L(-10, -5), L(1, 5), L(-12, -5), L(1, 5)], correct: Word("Loser"), wrong: [Word("winner")],
                picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"])),
        [3442, Choose, Write] = () => Variants(
            Simple("q3442", [L(-12, -3), L(1, 10), L(1, 10), L(-12, -7)],
                correct: "#@x0@+@x1@+@x2@+@x3@#", wrong: ["#(@x0@*-1)+@x1@+@x2@+(@x3@*-1)#", "#@x1@+@x2@+(@x3@*-1)#", "#(@x0@)+@x1@+@x2@#"],
                picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3442", [L(-10, -5), L(1, 10), L(1, 10), L(1, 10)],
                correct: "#@x0@+@x1@+@x2@+@x3@#", wrong: ["#(@x0@*-1)+@x1@+@x2@+(@x3@*-1)#", "#@x1@+@x2@+(@x3@*-1)#", "#(@x0@)+@x1@+@x2@#"],
                picture: 1667,
                labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##+@x3@ m"])),

        // Subtracting integers
        [3421, Choose, Write] = () => Simple("q3421", [L(1, 11), L(1, 10), Is("@x0@+@x1@")],
            correct: "#@x1@+@x2@#", wrong: ["#@x2@-@x1@#", "#@x0@+@x2@#", "#@x0@+10#"], picture: 352, labels: ["##@x2@ m", "##@x1@ m"]),

        // Multiplying and dividing integers
        [3430, Choose, Write] = () => Simple("q3430", [L(3, 11), L(2, 11), Is("@x0@*@x1@")],
            correct: "#@x1@#", wrong: ["#@x0@+@x1@#", "#@x0@#", "#@x2@-@x0@#"], picture: 1665),
    };
}
