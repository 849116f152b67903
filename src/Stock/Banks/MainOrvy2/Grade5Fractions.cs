namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Answers hold because the values are tied together. In 3787, x0 = 4 and x2 = 2 give x1 = 5
    /// and x3 = 3; with x4 = 7, x5 is 21 and 3/5 × 5/21 = 1/7. In 3793 and 3801 the three wrong
    /// divisions share one value and the correct one differs: x0 = 1 and x1 = 4 make them 20
    /// against 19 in 3793. In 3800 the mixed number is twice the sum of both fractions, so 2/3 and
    /// 2/9 give 16/9, shown as 1 7/9. The b1 &gt; 0 and b3 &gt; 0 tests in 3788 reject zeros, which
    /// would otherwise pass as 0 = 0.
    /// </summary>
    static readonly Section Grade5Fractions = new()
    {
        // Whole numbers times fractions
        [3785, FillWhere] = () => BoxesWhere("q3785", 559, boxes: 1, [L(2, 7)],
            condition: "##ModZero,@b0@,@x0@", example: "##2*@x0@", labels: ["##1", "##@x0@"]),
        [3786, Either] = () => Variants(
            IsTrue("q3786_1", [L(3, 6), L(2, 6), Is("@x0@*@x1@")], answer: false,
                picture: 1693, labels: ["##\\frac{1}{@x0@} × @x1@", "##= \\frac{@x1@}{@x2@} "]),
            IsTrue("q3786_2", [L(3, 6), L(2, 6)], answer: true,
                picture: 1693, labels: ["##\\frac{1}{@x0@} × @x1@", "##= \\frac{@x1@}{@x0@} "])),
        [3787, ChooseFormula] = () => Simple("q3787", [L(2, 7, 2), Is("@x0@+1"), L(2), Is("(@x0@+1)-@x2@"),
                L(4, 9), Is("@x3@*@x4@"), Is("@x1@+@x4@"), Is("@x1@+@x2@"), Is("@x1@*@x2@"), Is("@x1@*@x4@")],
            correct: "##\\frac{1}{@x4@}", wrong: ["##\\frac{@x6@}{@x7@}", "##\\frac{@x8@}{@x9@}", "##\\frac{@x5@}{@x4@}"],
            picture: 1694, labels: ["##\\frac{@x3@}{@x1@}", "##\\frac{@x1@}{@x5@}"]),
        [3788, FillWhere] = () => Variants(
            BoxesWhere("q3788_1", 560, boxes: 4, [L(4, 11, 2), L(2, 5, 2), Is("@x0@-(@x1@-1)")],
                condition: "##@b0@*@x0@*5=@b1@*@x2@*4!@b2@*@x0@*5=@b3@*@x2@!@b1@>0!@b3@>0", example: "##@x2@*4!@x0@*5!@x2@*1!@x0@*5",
                picture: 1695, labels: ["##\\frac{4}{5}", "##\\frac{1}{5}", Word("Pomegranate"), Word("apple"), "##\\frac{@x2@}{@x0@}"]),
            BoxesWhere("q3788_2", 560, boxes: 4, [L(4, 11, 2), L(2, 5, 2), Is("@x0@-(@x1@-1)")],
                condition: "##@b0@*@x0@*4=@b1@*@x2@*3!@b2@*@x0@*4=@b3@*@x2@!@b1@>0!@b3@>0", example: "##@x2@*3!@x0@*4!@x2@*1!@x0@*4",
                picture: 1696, labels: ["##\\frac{3}{4}", "##\\frac{1}{4}", Word("Pomegranate"), Word("apple"), "##\\frac{@x2@}{@x0@}"]),
            BoxesWhere("q3788_3", 560, boxes: 4, [L(4, 11, 2), L(2, 5, 2), Is("@x0@-(@x1@-1)")],
                condition: "##@b0@*@x0@*2=@b1@*@x2@!@b2@*@x0@*2=@b3@*@x2@!@b1@>0!@b3@>0", example: "##@x2@*1!@x0@*2!@x2@*1!@x0@*2",
                picture: 1697, labels: ["##\\frac{1}{2}", "##\\frac{1}{2}", Word("Pomegranate"), Word("apple"), "##\\frac{@x2@}{@x0@}"])),
        [3789, ChooseFormula] = () => Simple("q3789", [L(25, 151, 25), Is("@x0@-1"), Is("2*3*4*5*@x0@"), Is("2*3*4*@x1@")],
            correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x3@}{@x2@}", "##\\frac{1}{@x2@}"],
            labels: ["##\\frac{1}{2} × \\frac{2}{3} × \\frac{3}{4} × \\frac{4}{5} × ... × \\frac{@x1@}{@x0@} "]),
        [3790, Either] = () => Variants(
            IsTrue("q3790_1", [L(3, 7), L(2, 4), Is("@x0@*@x1@"), Is("@x0@-1")], answer: false,
                labels: ["##\\frac{@x3@}{@x0@} × \\frac{1}{@x2@} =  \\frac{@x3@}{@x1@}"]),
            IsTrue("q3790_2", [L(2, 7, 2), L(2, 4), Is("@x0@*@x1@"), Is("@x0@-1"), Is("@x0@*@x2@")], answer: true,
                labels: ["##\\frac{@x3@}{@x0@} × \\frac{1}{@x2@} =  \\frac{@x3@}{@x4@}"])),
        [3791, FillWhere] = () => BoxesWhere("q3791", 561, boxes: 5, [L(3, 7), L(2, 6), Is("@x0@*@x1@")],
            condition: "##(@x0@/(@b0@/@b1@))=@x2@!(@x0@*(@b3@/@b4@))=@x2@!@b2@=@x0@", example: "##@x0@!@x2@!@x0@!@x2@!@x0@",
            labels: ["##@x0@", "##1", "##@x2@"]),
        [3792, FillWhere] = () => BoxesWhere("q3792", 562, boxes: 2, [L(3, 7), L(2, 6), Is("@x0@*@x1@")],
            condition: "##@x0@/(@b0@/@b1@)=@x2@", example: "##@x0@!@x2@", labels: ["##@x0@", "##@x2@"]),

        // Multiplying fractions
        [3793, ChooseFormula] = () => Variants(
            Simple("q3793_1", [L(1, 4), L(4, 8), Is("@x1@+1"), Is("@x0@+1"), Is("@x0@*@x1@"), Is("@x1@*@x2@-1"), Is("@x1@*@x3@")],
                correct: "##@x3@ ÷ \\frac{@x3@}{@x5@}", wrong: ["##@x2@ ÷ \\frac{1}{@x1@}", "##@x4@ ÷ \\frac{@x0@}{@x2@}", "##@x6@ ÷ \\frac{@x3@}{@x2@}"]),
            Simple("q3793_2", [L(1, 4), L(4, 8), Is("@x1@+1"), Is("@x0@+1"), Is("@x0@*@x1@"), Is("@x1@*@x2@-1"), Is("@x1@*@x3@")],
                correct: "##@x3@ ÷ \\frac{@x3@}{@x5@}", wrong: ["##@x4@ ÷ \\frac{@x0@}{@x2@}", "##@x2@ ÷ \\frac{1}{@x1@}", "##@x6@ ÷ \\frac{@x3@}{@x2@}"])),
        [3794, FillWhere] = () => BoxesWhere("q3794", 563, boxes: 4, [L(2, 4), L(4, 9), L(1, 4), Is("@x0@*@x2@")],
            condition: "##(@b0@/@b1@)*(@b2@/@b3@)=@x2@", example: "##@x1@!@x0@!@x3@!@x1@", labels: ["##@x2@"]),
        [3795, Fill] = () => Boxes("q3795", 564, [L(2, 6), Is("@x0@+1"), Is("@x1@+1")],
            answers: ["##@x2@"], labels: ["##@x0@", "##@x1@", "##@x0@", "#@x1@*@x2@#"]),
        [3796, Fill] = () => Boxes("q3796", 565, [L(2, 5), Is("@x0@+1"), L(2, 6), Is("@x0@*@x2@")], answers: ["##@x0@", "#@x1@*@x3@#"],
            labels: ["#@x0@#", "##@x1@", "##@x3@", "##1", "#@x2@*@x1@#"]).InThisForm(),

        // Dividing by a fraction
        [3799, ChooseFormula] = () => Simple("q3799", [], correct: "##\\frac{1}{4}", wrong: ["##\\frac{1}{8}", "##\\frac{3}{4}", "##3"],
            picture: 1700, labels: ["##\\frac{1}{4}", "##\\frac{1}{2}"]),
        [3800, ChooseFormula] = () => Simple("q3800", [L(2, 5, 2), Is("@x0@+1"), L(2, 4, 2), Is("@x1@*(@x2@+1)"), Is("#@x2@#"),
                Is("#(((@x0@*(@x2@+1))+@x4@)*2)/@x3@##DF"), Is("#(((@x0@*(@x2@+1))+@x4@)*2)%@x3@##DF"), Is("(@x2@+1)")],
            correct: "##\\frac{@x4@}{@x3@}", wrong: ["##\\frac{@x7@}{@x3@}", "##\\frac{1}{@x7@}", "##\\frac{@x0@}{@x1@}"],
            picture: 1701, labels: ["##\\frac{@x0@}{@x1@}", "##@x5@\\frac{@x6@}{@x3@}"]),
        [3801, ChooseFormula] = () => Variants(
            Simple("q3801_1", [L(2, 5, 2), L(2, 5, 2), Is("@x1@+1"), Is("@x0@+1"), Is("@x1@*@x3@"), Is("@x2@*@x3@"), Is("@x1@*@x2@"), Is("@x3@+2")],
                correct: "##\\frac{1}{@x7@} ÷ @x6@", wrong: ["##\\frac{1}{@x4@} ÷ @x2@", "##\\frac{1}{@x1@} ÷ @x5@", "##\\frac{1}{@x3@} ÷ @x6@"]),
            Simple("q3801_2", [L(2, 5, 2), L(2, 5, 2), Is("@x1@+1"), Is("@x0@+1"), Is("@x1@*@x3@"), Is("@x2@*@x3@"), Is("@x1@*@x2@"), Is("@x3@+2")],
                correct: "##\\frac{1}{@x7@} ÷ @x6@", wrong: ["##\\frac{1}{@x1@} ÷ @x5@", "##\\frac{1}{@x4@} ÷ @x2@", "##\\frac{1}{@x3@} ÷ @x6@"])),
        [3802, FillWhere] = () => BoxesWhere("q3802", 566, boxes: 1, [Prime(2, 7), Is("@x0@-1"), L(2, 6), Is("@x2@-1")],
            condition: "##((@x2@+(@x1@/@x0@))/@b0@) > 1!@b0@>0!@b0@isInt", example: "##@x3@", labels: ["#@x2@#", "#@x1@#", "#@x0@#"]),
        [3803, Fill] = () => Boxes("q3803", 567, [L(2, 5), Is("@x0@+1"), Is("@x0@+1"), Is("@x1@*@x2@"), Is("#(@x3@)/@x0@##DF"), Is("#(@x3@)%@x0@##DF")],
            answers: ["##@x2@", "##@x0@", "##1", "##@x0@"], labels: ["##@x4@\\frac{@x5@}{@x0@}", "##@x1@", "##@x2@", "##@x3@"]),
    };
}
