namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Grade 6, integers.</summary>
    static readonly Section Grade6Integers = new()
    {
        // Opposite numbers
        [3423, MarkOnLine] = () => Simple("q3423", [L(-10, 11, 2)], correct: "#@x0@#", wrong: [], labels: [Word("q3422_5"), "#@x0@+1000#", Word("q3422_6"),
            "#@x0@#"], formulas: true).On(MarkOnLine, new NumberLineAnswerProperties(start: -10, end: 10, step: 2, whatToShow: "a",
            numberLineSliderHasImage: false, isFracture: false, isNormalFracture: false)),
        [3424, MarkOnLine] = () => Simple("q3424", [L(-5, 6)], correct: "#@x0@#", wrong: [], labels: [Word("q3422_5"), "#@x0@+1000#", Word("q3422_6"),
            "#@x0@#"], formulas: true).On(MarkOnLine, new NumberLineAnswerProperties(start: -5, end: 5, step: 1, whatToShow: "a",
            numberLineSliderHasImage: false, isFracture: false, isNormalFracture: false)),
        [3425, Choose, Write] = () => new NumberLineSimpleQuestion(Template("q3425", [L(-10, -1), L(-1), L(1, 3), Is("#@x0@*(@x1@^@x2@)#")], "#@x3@*-1#",
            ["#@x3@#", "#@x3@*-1+1#", "#@x3@+1#"]), properties: new NumberLineAnswerProperties(start: -10, end: 20, step: 1, whatToShow: "5,10,15",
            numberLineSliderHasImage: false, isFracture: false, isNormalFracture: false, pointLimIndex: 3, isRandomEnd: false)),
        [3436, FillWhere] = () => BoxesWhere("q3436", 530, boxes: 1, [L(-30, 0)], condition: "##@b0@ + Abs(@b0@) = 0", example: "##@x0@",
            labels: ["##x + |x| = 0", "##:" + Term("q3436_1")]),

        // Comparing integers
        [3438, Either] = () => Variants(
            Simple("q3438_1", [L(5000, 9000, 1000)], correct: Word("correct"), wrong: [Word("wrong")], labels: ["##"]),
            Simple("q3438_2", [L(5000, 9000, 1000)], correct: Word("wrong"), wrong: [Word("correct")], labels: ["##"])),
        [3439, Either] = () => Simple("q3439", [L(5000, 9000, 1000)], correct: Word("wrong"), wrong: [Word("correct")], labels: ["##"]),
        [3440, Either] = () => Variants(
            Simple("q3440_1", [L(5000, 9000, 1000)], correct: Word("correct"), wrong: [Word("wrong")], labels: ["##"]),
            Simple("q3440_2", [L(5000, 9000, 1000)], correct: Word("correct"), wrong: [Word("wrong")], labels: ["##"])),
        [3444, Either] = () => Simple("q3444", [L(5000, 9000, 1000)], correct: Word("wrong"), wrong: [Word("correct")], labels: ["##"]),

        // Adding integers
        [3441, Either] = () => Variants(
            Simple("q3441_1", [L(2, 8), L(3, 10), L(-8, -1), L(3, 11)], correct: Word("winner"), wrong: [Word("Loser")], picture: 1667,
                labels: [Word("q3441_5"), "##+@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"]),
            Simple("q3441_2", [L(-5, 0), L(6, 13), L(6, 12), L(-3, 0)], correct: Word("winner"), wrong: [Word("Loser")], picture: 1667,
                labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3441_3", [L(-12, -3), L(1, 4), L(1, 7), L(-12, -7)], correct: Word("Loser"), wrong: [Word("winner")], picture: 1667,
                labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3441_4", [L(-10, -5), L(1, 5), L(-12, -5), L(1, 5)], correct: Word("Loser"), wrong: [Word("winner")], picture: 1667,
                labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m", Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"])),
        [3442, Choose, Write] = () => Variants(
            Simple("q3442_1", [L(-12, -3), L(1, 10), L(1, 10), L(-12, -7)], correct: "#@x0@+@x1@+@x2@+@x3@#", wrong: ["#(@x0@*-1)+@x1@+@x2@+(@x3@*-1)#",
                "#@x1@+@x2@+(@x3@*-1)#", "#(@x0@)+@x1@+@x2@#"], picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m",
                Word("q3441_7"), "##+@x2@ m", Word("q3441_8"), "##@x3@ m"]),
            Simple("q3442_2", [L(-10, -5), L(1, 10), L(1, 10), L(1, 10)], correct: "#@x0@+@x1@+@x2@+@x3@#", wrong: ["#(@x0@*-1)+@x1@+@x2@+(@x3@*-1)#",
                "#@x1@+@x2@+(@x3@*-1)#", "#(@x0@)+@x1@+@x2@#"], picture: 1667, labels: [Word("q3441_5"), "##@x0@ m", Word("q3441_6"), "##+@x1@ m",
                Word("q3441_7"), "##@x2@ m", Word("q3441_8"), "##+@x3@ m"])),

        // Subtracting integers
        [3421, Choose, Write] = () => Simple("q3421", [L(1, 11), L(1, 10), Is("@x0@+@x1@")], correct: "#@x1@+@x2@#", wrong: ["#@x2@-@x1@#", "#@x0@+@x2@#",
            "#@x0@+10#"], picture: 1386, labels: ["##@x2@ m", "##@x1@ m"]),

        // Multiplying and dividing integers
        [3430, Choose, Write] = () => Simple("q3430", [L(2, 11).Counted("q3430_1", "q3430_2", "q3430_3", alwaysNumber: true), L(2, 11), Is("@x0@*@x1@")],
            correct: "#@l0@#", wrong: ["#@l1@#", "#@l2@#", "#@l2@#"], picture: 1665, labels: ["#@x1@#", "#@x0@+@x1@#", "#@x0@#", "#@x2@-@x0@#"]),
    };
}
