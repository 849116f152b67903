using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Questions that no lesson asks.</summary>
    static readonly Section Others = new()
    {
        // Others
        [1988, ChooseFormula] = () => Fraction("q1988", [F(L(1, 9, 2), 0, 1), F(0, 2, L(3, 9, 3)), F(0, 1..3, 3..6), F(1, 0, 1)],
            correct: "#@f0@ * @f1@,r0 mixfrac r0#", wrong: ["#@f0@ * @f1@,r0 + @f2@,r1 mixfrac r1#", "#@f0@ + @f1@,r0 + @f2@,r1 mixfrac r1#",
            "#@f0@ + @f2@,r0 mixfrac r0#"]),
        [3245, Either] = () => Variants(
            Simple("q3245_1", [L(3, 11), Is("@x0@"), Is("@x0@")], correct: "##@l0@", wrong: ["##@l1@"], picture: 1512, labels: [Word("q3245_3"),
                Word("q3245_4")]),
            Simple("q3245_2", [L(3, 9), Is("@x0@+2"), L(3, 11)], correct: "##@l0@", wrong: ["##@l1@"], picture: 1512, labels: [Word("q3245_4"),
                Word("q3245_3")])),
        [3246, Choose] = () => Variants(
            Simple("q3246_1", [L(2, 13).Counted("q3246_x0_1", "q3246_x0_2", "q3246_x0_3"), L(1, 6), Is("@x0@+@x1@").Counted("q3246_x1_1", "q3246_x1_2",
                "q3246_x1_3"), L(1, 6), Is("@x2@+@x3@").Counted("q3246_x2_1", "q3246_x2_2", "q3246_x2_3")], correct: "##@l0@", wrong: ["##@l1@", "##@l2@",
                "##@l3@"], picture: 1513, labels: [Word("q3246_4"), Word("q3246_5"), Word("q3246_6"), Word("q3246_7"), Word("q3246_8")]),
            Simple("q3246_2", [L(6, 13).Counted("q3246_x0_1", "q3246_x0_2", "q3246_x0_3"), L(1, 6), Is("@x0@+@x1@").Counted("q3246_x1_1", "q3246_x1_2",
                "q3246_x1_3"), L(1, 6), Is("@x3@").Counted("q3246_x2_1", "q3246_x2_2", "q3246_x2_3")], correct: "##@l0@", wrong: ["##@l1@", "##@l2@",
                "##@l3@"], picture: 1513, labels: [Word("q3246_7"), Word("q3246_5"), Word("q3246_6"), Word("q3246_8"), Word("q3246_4")]),
            Simple("q3246_3", [L(10, 15).Counted("q3246_x0_1", "q3246_x0_2", "q3246_x0_3"), L(1, 6), Is("@x1@").Counted("q3246_x1_1", "q3246_x1_2",
                "q3246_x1_3"), L(1, 6), Is("@x2@+@x3@").Counted("q3246_x2_1", "q3246_x2_2", "q3246_x2_3")], correct: "##@l0@", wrong: ["##@l1@", "##@l2@",
                "##@l3@"], picture: 1513, labels: [Word("q3246_6"), Word("q3246_5"), Word("q3246_4"), Word("q3246_7"), Word("q3246_8")])),
        [3247, Either] = () => Variants(
            Simple("q3247_1", [L(200, 500), L(100, 200)], correct: "##@l0@", wrong: ["##@l1@"], picture: 1514, labels: [Word("q3247_5"), Word("q3247_4")]),
            Simple("q3247_2", [L(100, 250), L(250, 500)], correct: "##@l0@", wrong: ["##@l1@"], picture: 1514, labels: [Word("q3247_5"), Word("q3247_4")]),
            Simple("q3247_3", [L(100, 500), Is("@x0@")], correct: "##@l0@", wrong: ["##@l1@"], picture: 1514, labels: [Word("q3247_4"), Word("q3247_5")])),
        [12345678, Choose] = () => new Substract1(),
    };
}
