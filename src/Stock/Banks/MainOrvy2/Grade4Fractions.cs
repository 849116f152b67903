/*
 * Maps the numbers of fraction questions to lambdas that build them, grouped into equivalent
 * fractions, adding and subtracting, mixed numbers, and comparing and ordering. Many entries
 * describe their variables in a list and give answers, wrong answers and labels as LaTeX fractions
 * or formulas that refer to that list by position; others hand ranges, text keys and picture or
 * widget numbers to a ready-made question class. Variants joins several versions under one number,
 * often a true and a false one. Only question 3777 uses the helper after the table, UnitFractions,
 * which completes the variable list and turns pairs of positions into sums.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Each F(...) takes up three positions: whole, numerator, denominator. In 3839 the second
    /// fraction is therefore x3 to x5, and with x0 = 3 and x5 = 4 the sum is 1/4 + 3/12, while the
    /// wrong answers come from 4/16, 2/7 and 4/7. In 4031 and 4032 the entries of Index and strings
    /// pair up by place: x8 is the value of the first string, x4 of the second and x12 of the
    /// third. Conditions allow equal solutions: in 3831, with x0 = 3, both 4/12 with 3/12 and 8/24
    /// with 6/24 pass.
    /// </summary>
    static readonly Section Grade4Fractions = new()
    {
        // Equivalent fractions
        [3825, ChooseFormula] = () => new Fraction417("q3825", "1722"),
        [3831, FillWhere] = () => BoxesWhere("q3831", 576, boxes: 4, [L(2, 6), Is("@x0@+1"), L(1), Is("@x0@*@x1@*@x2@")],
            condition: "##(@b0@/@b1@)=(1/@x0@)!(@b2@/@b3@)=(1/@x1@)!@b1@=@b3@!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt",
            example: "##@x1@*@x2@!@x3@!@x0@*@x2@!@x3@",
            labels: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x1@}", "##\\frac{1}{@x0@}", "##\\frac{1}{@x1@}"]),
        [3832, Fill] = () => Boxes("q3832", 576, [L(2, 5), Is("@x0@-1"), Is("@x0@+1"), Is("@x2@-1"), L(2, 6), Is("@x0@*@x2@*@x4@")],
            answers: ["#@x1@*@x2@*@x4@#", "#@x5@#", "#@x0@*@x3@*@x4@#", "#@x5@#"],
            labels: ["##\\frac{@x1@}{@x0@}", "##\\frac{@x3@}{@x2@}", "##\\frac{@x1@}{@x0@}", "##\\frac{@x3@}{@x2@}"]).InThisForm(),
        [3833, Either] = () => Variants(
            IsTrue("q3833_1", [L(4, 10), L(2, 4), Is("@x0@*@x1@")], answer: true,
                labels: ["##\\frac{@x0@}{@x2@}", "##\\frac{@x0@}{@x2@} = \\frac{@x0@ ÷ @x0@}{@x2@ ÷ @x0@} = \\frac{1}{@x1@}"]),
            IsTrue("q3833_2", [L(4, 10), L(2, 4), Is("@x0@*@x1@")], answer: false,
                labels: ["##\\frac{@x0@}{@x2@}", "##\\frac{@x0@}{@x2@} = \\frac{@x0@ ÷ @x0@}{@x2@ ÷ @x1@} = \\frac{1}{@x0@}"])),
        [3838, FillWhere] = () => BoxesWhere("q3838", 579, boxes: 2, [L(4, 9, 2), L(2, 4), Is("@x0@*@x1@")],
            condition: "##(1/@x0@)+(@x1@/@x2@)=(@b0@/@b1@)!@b0@isInt!@b1@isInt", example: "##1!@x0@/2", labels: ["##1", "##@x0@", "##@x1@", "##@x2@"]),
        [3840, Fill] = () => Boxes("q3840", 580, [L(3, 7)], answers: ["##2", "##3", "##4"], labels: ["#@x0@#", "#@x0@*2#", "#@x0@*3#", "#@x0@*4#"]),
        [3856, FillInAnyOrder] = () => new EquivalentFractions(2, 10, "ALL", "q3856", "594").InThisForm(),
        [4173, Either] = () =>
        {
            // The variables only fill the fraction in the label. Whether the statement is true
            // depends on the picture and is given by hand as answer, not worked out from x0 and
            // x1. The same fraction 2/4 occurs once as true, with picture 1248, and once as false,
            // with picture 1245, so a new picture or fraction means checking the answer again. One
            // text key serves all the variants.
            SimpleQuestion Ask(Variables vars, bool answer, int picture) =>
                IsTrue("q4173_1", vars, answer, picture, labels: ["##\\frac{@x0@}{@x1@} "]);
            // The single-value L fixes numerator and denominator, so these variants hold no
            // chance: fraction, answer and picture belong together as one row. Three rows are true
            // (2/4 with 1248, 2/6 and 5/8) and six are false. Picture 1247 serves two rows, 5/7
            // and 6/9, both false; replacing that drawing touches both, and it must go on matching
            // neither fraction.
            return Variants(
                Ask([L(2), L(3)], answer: false, picture: 988),
                Ask([L(2), L(4)], answer: true, picture: 1248),
                Ask([L(2), L(6)], answer: true, picture: 1244),
                Ask([L(5), L(7)], answer: false, picture: 1247),
                Ask([L(5), L(8)], answer: true, picture: 990),
                Ask([L(2), L(4)], answer: false, picture: 1245),
                Ask([L(4), L(7)], answer: false, picture: 1246),
                Ask([L(6), L(9)], answer: false, picture: 1247),
                Ask([L(2), L(5)], answer: false, picture: 1249));
        },
        [4174, Either] = () => Variants(
            IsTrue("q4174_1", [L(4)], answer: true, picture: 998, labels: ["##\\frac{@x0@}{@x0@} "]),
            IsTrue("q4174_1", [L(4)], answer: false, picture: 999, labels: ["##\\frac{@x0@}{@x0@} "])),
        [5494, ChooseFormula] = () => Simple("q5494",
            OneOf([L(1, 3), Prime(3, 8), L(2, 4), Is("@x1@*@x2@"), Is("@x0@*@x2@"), Is("@x1@*@x2@-1"), Is("@x1@*@x2@+@x2@")],
                [L(1), L(2, 7), L(2, 4), Is("@x1@*@x2@"), Is("@x0@*@x2@"), Is("@x1@*@x2@-1"), Is("@x1@*@x2@+@x2@")]),
            correct: "##\\frac{@x4@}{@x3@}", wrong: ["##\\frac{@x0@}{@x3@}", "##\\frac{@x4@}{@x5@}", "##\\frac{@x4@}{@x6@}"],
            picture: 2523, labels: ["##\\frac{@x0@}{@x1@}"]),

        // Adding and subtracting fractions
        [3826, ChooseFormula] = () => new FractionSubtraction_addition("q3826", "-", "1723", 1, 3),
        [3827, ChooseFormula] = () => new FractionSubtraction_addition("q3827", "-", "1724", 1, 3),
        [3828, ChooseFormula] = () => new FractionSubtraction_addition("q3828", "", "1725", 1, 3),
        [3829, ChooseFormula] = () => new FractionSubtraction_addition("q3829", "", "1726", 1, 3),
        [3830, Fill] = () => Variants(
            new FractionSubtraction_addition("q3830_1", "", "573", 2, 1),
            new FractionSubtraction_addition("q3830_2", "-", "573", 2, 1),
            new FractionSubtraction_addition("q3830_3", "", "574", 2, 2),
            new FractionSubtraction_addition("q3830_4", "-", "574", 2, 2)),
        [3834, ChooseFormula] = () => Variants(
            new FractionSubtraction_addition("q3834_1", "", "549", 1, 3),
            new FractionSubtraction_addition("q3834_2", "-", "549", 1, 3)),
        [3835, Either] = () => Variants(
            IsTrue("q3835_1", [L(3, 10), L(1), L(1, 3), Is("@x0@+@x0@"), Is("@x1@+@x2@")], answer: true,
                labels: ["##\\frac{@x1@}{@x0@} + \\frac{@x2@}{@x0@} = \\frac{@x4@}{@x0@}"]),
            IsTrue("q3835_2", [L(3, 10), L(1), L(1, 3), Is("@x0@+@x0@"), Is("@x1@+@x2@")], answer: false,
                labels: ["##\\frac{@x1@}{@x0@} + \\frac{@x2@}{@x0@} = \\frac{@x4@}{@x3@}"])),
        [3836, FillWhere] = () => Variants(new FractionAddition("q3836_11", "", "577"), new FractionAddition("q3836_12", "-", "577")),
        [3837, FillWhere] = () => BoxesWhere("q3837", 578, boxes: 4, [L(2, 7), L(1), Is("@x0@-@x1@"), Is("@x0@")],
            condition: "##((@b0@/@b1@)+(@b2@/@b3@))=1!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt", example: "##@x1@!@x0@!@x2@!@x3@",
            labels: ["##1", "##@x0@", "##@x1@", "##@x2@"]),
        [3839, ChooseFormula] = () => Fraction("q3839", [F(2..5, 0, 1), F(0, 1, 2..6), F(0, Is("#@x4@*@x0@#"), Is("#@x5@*@x0@#")),
                F(0, Is("#@x4@+@x7@#"), Is("#@x5@+@x8@#")), F(0, 2, Is("#(@x5@+@x0@)#")), F(0, Is("#@x4@+@x7@#"), Is("#@x5@+@x7@#"))],
            correct: "#@f1@ + @f2@,r0 simply r0#",
            wrong: ["#@f3@ impfrac @f3@,r0 simply r0#", "#@f4@ impfrac @f4@,r0 simply r0#", "#@f5@ impfrac @f5@,r0 simply r0#"]),
        [3841, ChooseFormula] = () => Variants(
            Simple("q3841", [L(3, 10), L(1), L(1, 3), Is("@x0@+@x0@"), Is("@x1@+@x2@"), Is("@x1@+@x2@+1")],
                correct: Word("q3841_11"), wrong: ["##\\frac{@x5@}{@x3@}", "##\\frac{@x2@}{@x0@}", "##\\frac{@x4@}{@x3@}"],
                labels: ["##\\frac{@x1@}{@x0@} + \\frac{@x2@}{@x0@} = \\frac{@x4@}{@x0@}"]),
            Simple("q3841", [L(3, 10), L(1), L(1, 3), Is("@x0@+@x0@"), Is("@x1@+@x2@"), Is("@x1@+@x2@+1")],
                correct: "##\\frac{@x4@}{@x0@}", wrong: ["##\\frac{@x2@}{@x0@}", Word("q3841_11"), "##\\frac{@x5@}{@x3@}"],
                labels: ["##\\frac{@x1@}{@x0@} + \\frac{@x2@}{@x0@} = \\frac{@x4@}{@x3@}"])),
        [3852, ChooseFormula] = () => Simple("q3852",
            [L(10, 20, 10), L(6, 10), L(3, 5), Is("@x1@-@x2@"), Is("(@x1@*@x0@)"), Is("(@x3@*@x0@)"), Is("(@x1@-@x2@-1)*@x0@")],
            correct: "##\\frac{@x5@}{@x4@}", wrong: ["##\\frac{@x3@}{@x0@}", "##\\frac{@x3@}{@x4@}", "##\\frac{@x6@}{@x4@}"], picture: 1729),
        [3853, ChooseFormula] = () => Simple("q3853", [L(4, 7), L(2, 4), L(1, 8), Is("@x0@+@x1@+@x2@"), Is("@x0@+@x1@"), Is("@x0@+1"), Is("@x2@+1")],
            correct: "##\\frac{@x2@}{@x3@}", wrong: ["##\\frac{@x4@}{@x3@}", "##\\frac{@x5@}{@x3@}", "##\\frac{@x6@}{@x3@}"],
            picture: 1730, labels: ["##\\frac{@x0@}{@x3@} ", "##\\frac{@x1@}{@x3@} "]),
        [3854, FillWhere] = () => BoxesWhere("q3854", 593, boxes: 6, [L(1, 4), L(1, 4), L(1, 4), L(1, 3), Is("@x0@+@x1@+@x2@"), Is("@x0@+@x1@+@x2@+@x3@")],
            condition: "##(@b0@+@b2@+@b4@)=@x4@!@b1@=@x5@!@b3@=@x5@!@b5@=@x5@!@b0@isInt!@b2@isInt!@b4@isInt", example: "##@x0@!@x5@!@x1@!@x5@!@x2@!@x5@",
            labels: ["##\\frac{@x4@}{@x5@} "]),
        [3857, Fill] = () => new AddSameFractionsWithDrawing(2, 10, "ALL", "q3857", "595", 1, 2, 1),

        // Mixed numbers
        [3770, Choose] = () => Variants(
            Compare("q3770_1", [L(2, 7), L(1, 8), L(10, 16), Is("(@x1@+@x2@)")], ">",
                picture: 1691, labels: ["##@x0@\\frac{@x1@}{@x2@}", "##\\frac{@x3@}{@x2@}"]),
            Compare("q3770_2", [L(1, 7), L(1, 8), L(10, 16), Is("(@x2@*@x0@)+@x1@")], "=",
                picture: 1691, labels: ["##@x0@\\frac{@x1@}{@x2@}", "##\\frac{@x3@}{@x2@}"]),
            Compare("q3770_3", [L(1, 5), L(1, 8), L(10, 16), Is("(@x2@*(@x0@+1))+@x1@")], "<",
                picture: 1691, labels: ["##@x0@\\frac{@x1@}{@x2@}", "##\\frac{@x3@}{@x2@}"])),
        [3771, Choose] = () => Variants(
            Compare("q3771_1", [L(2, 9), L(4, 11, 2), Is("(@x1@*@x0@)-(@x1@/2)")], "<",
                picture: 1691, labels: ["##\\frac{@x2@}{@x1@}", "##@x0@"]),
            Compare("q3771_2", [L(2, 9), L(4, 11, 2), Is("(@x1@*@x0@)+(@x1@/2)")], ">",
                picture: 1691, labels: ["##\\frac{@x2@}{@x1@}", "##@x0@"]),
            Compare("q3771_3", [L(2, 9), L(4, 13, 2), Is("(@x1@*@x0@)")], "=", picture: 1691, labels: ["##\\frac{@x2@}{@x1@}", "##@x0@"])),
        [3772, Either] = () => Variants(
            IsTrue("q3772_1", [L(2, 7), L(4, 11, 2), L(2, 5, 2), Is("@x1@-(@x2@-1)"), Is("(@x1@*@x0@)+@x3@")],
                answer: true, labels: ["##@x0@\\frac{@x3@}{@x1@}", "##\\frac{@x4@}{@x1@}"]),
            IsTrue("q3772_2", [L(2, 7), L(4, 11, 2), L(2, 5, 2), Is("@x1@-(@x2@-1)"), Is("(@x1@*(@x0@-1))+@x3@")],
                answer: false, labels: ["##@x0@\\frac{@x3@}{@x1@}", "##\\frac{@x4@}{@x1@}"])),
        [3773, ChooseFormula] = () => Variants(
            Simple("q3773", [L(3), L(4), Is("#@x1@/2##DF"), Is("(@x1@*@x0@)+@x2@"), Is("(@x1@*@x0@)")],
                correct: "##\\frac{@x4@}{@x1@}+\\frac{@x1@}{@x1@}",
                wrong: ["##\\frac{@x3@}{@x1@}", "##\\frac{@x1@}{@x1@}+\\frac{@x1@}{@x1@}+\\frac{@x1@}{@x1@}+\\frac{@x2@}{@x1@}", "##@x0@\\frac{@x2@}{@x1@}"]),
            Simple("q3773", [L(3), L(6), Is("#@x1@/2##DF"), Is("(@x1@*@x0@)+@x2@"), Is("(@x1@*@x0@)")],
                correct: "##\\frac{@x1@}{@x1@} + \\frac{@x1@}{@x1@} + \\frac{@x1@}{@x1@} + \\frac{@x1@}{@x1@}",
                wrong: ["##\\frac{@x3@}{@x1@}", "##\\frac{@x4@}{@x1@} + \\frac{@x2@}{@x1@}", "##@x0@\\frac{@x2@}{@x1@}"]),
            Simple("q3773", [L(3), L(8), Is("#@x1@/2##DF"), Is("(@x1@*@x0@)+@x2@"), Is("(@x1@*@x0@)"), Is("(@x1@*@x0@)+@x1@")],
                correct: "##\\frac{@x5@}{@x1@}", wrong: ["##\\frac{@x1@}{@x1@}+\\frac{@x1@}{@x1@}+\\frac{@x1@}{@x1@}+\\frac{@x2@}{@x1@}",
                    "##\\frac{@x4@}{@x1@} + \\frac{@x2@}{@x1@}", "##@x0@\\frac{@x2@}{@x1@}"])),
        [3774, Fill] = () => Boxes("q3774", 552, [L(1, 7), L(1, 8), L(10, 16), Is("(@x2@*@x0@)+@x1@")],
            answers: ["##@x0@", "##@x1@"], labels: ["##@x3@", "##@x2@", "##@x2@"]),
        [3775, Fill] = () => Boxes("q3775", 553, [L(1, 7), L(1, 8), L(10, 16), Is("(@x2@*@x0@)+@x1@")],
            answers: ["##@x0@"], labels: ["##@x1@", "##@x2@", "##@x3@", "##@x2@"]),
        [3776, ChooseFormula] = () => Simple("q3776", [Prime(2, 6), L(2, 6), Is("@x1@+1"), Is("@x0@*2"), Is("@x0@*4"), Is("@x1@+@x2@")],
            correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"],
            labels: ["##@x1@\\frac{1}{@x4@} + @x2@\\frac{1}{@x3@}", "##@x2@\\frac{1}{@x0@} + @x1@\\frac{1}{@x4@}",
                "##@x2@\\frac{1}{@x4@} + @x1@\\frac{2}{@x3@}", "##@x1@\\frac{3}{@x4@} + @x2@\\frac{1}{@x3@}", "##@x5@\\frac{5}{@x4@}"]),
        [3777, ChooseFormula] = () => Variants(
            UnitFractions([Prime(2, 3), Prime(3, 6), L(2, 6), Is("@x0@*@x2@")], right: (4, 1), (0, 4), (1, 3), (0, 1)),
            UnitFractions([Prime(2, 3), Prime(3, 6), L(2, 6), Is("@x0@*@x2@")], right: (4, 1), (0, 3), (0, 4), (4, 3)),
            UnitFractions([Prime(2, 3), Prime(3, 6), L(2, 6), Is("@x1@*@x2@")], right: (4, 0), (1, 3), (1, 4), (4, 3))),
        [3778, FillWhere] = () => BoxesWhere("q3778", 554, boxes: 1,
            [Prime(2, 5), Prime(3, 6), L(2, 6), L(2, 6), Is("@x0@*@x1@"), Is("@x2@+@x3@+1"), Is("@x0@-1")],
            condition: "##(@x2@+@x3@+(@b0@ + @x1@)/@x4@) < @x5@!@b0@isInt", example: "##@x6@", labels: ["#@x2@#", "#1#", "#@x0@#", "#@x3@#", "#@x4@#", "#@x5@#"]),
        [3779, Either] = () => Variants(
            Simple("q3779_1", [L(3, 6), L(2), Is("@x0@*@x1@"), L(2, 6), L(1, 3), Is("@x3@+@x4@"), Is("@x0@-1"), Is("@x2@-@x0@")],
                correct: Word("q1310_2"), wrong: [Word("q1310_1")],
                labels: ["##@x5@\\frac{@x0@}{@x2@} - @x3@\\frac{1}{@x0@} ", "##@x4@\\frac{@x6@}{@x7@} "]),
            Simple("q3779_2", [L(3, 6), L(2, 4), Is("@x0@*@x1@"), L(2, 6), L(1, 3), Is("@x3@+@x4@"), Is("(@x0@*@x1@)-@x4@"), Is("@x6@-@x1@")],
                correct: Word("q1310_1"), wrong: [Word("q1310_2")],
                labels: ["##@x5@\\frac{@x6@}{@x2@} - @x3@\\frac{1}{@x0@} ", "##@x4@\\frac{@x7@}{@x2@} "])),
        [3780, Fill] = () => Boxes("q3780", 555, [L(3, 6), L(2, 4), Is("@x0@*@x1@"), L(2, 6), L(1, 3), Is("@x3@+@x4@"), Is("@x0@"), Is("(@x4@*@x1@)-@x4@")],
            answers: ["##@x3@", "##@x4@", "##@x2@"], labels: ["##@x5@", "##@x4@", "##@x0@", "##@x4@", "##@x7@", "##@x2@"]).InThisForm(),
        [3781, Fill] = () => Boxes("q3781", 556, [L(3, 6), L(2, 4), Is("@x0@*@x1@"), L(2, 6), L(1, 3), Is("@x3@+@x4@"), Is("(@x0@*@x1@)-@x4@")],
            answers: ["##@x1@"], labels: ["##@x5@", "##1", "##@x0@", "##@x3@", "##@x2@", "##@x4@"]),
        [3782, Fill] = () => Boxes("q3782", 557, [Prime(3, 8), L(1, 3), Is("@x0@+@x1@"), L(1), Is("@x0@-@x3@")],
            answers: ["#@x2@*@x4@#", "#@x0@#", "#@l3@#", "#(@x2@*@x4@)-(@l3@*@x0@)#", "#@x0@#"],
            labels: ["##@x2@", "##@x4@", "##@x0@", "#(@x4@*@x2@)/@x0@##DF"]),
        [3783, Fill] = () => Boxes("q3783", 558, [L(2, 6, 2), L(2, 4), Is("@x0@*@x1@"), Prime(3, 8), Is("@x3@*@x1@"), L(2, 5, 2), Is("@x4@-(@x5@-1)")],
            answers: ["#@x6@#"], labels: ["##@x2@", "##@x4@", "#@x6@*@x0@#", "##@x3@"]),
        [3784, Either] = () => Variants(
            Simple("q3784_1", [L(2, 7, 2), L(2, 4), Is("@x0@*@x1@"), Prime(2, 6), Is("@x2@+1"), Is("@x0@+1")],
                correct: Word("q3784_3"), wrong: [Word("q3784_4")], labels: ["##@x0@\\frac{@x0@}{@x2@}", "##@x5@\\frac{@x5@}{@x4@}"]),
            Simple("q3784_2", [L(2, 7, 2), L(2, 4), Is("@x0@*@x1@"), Prime(2, 6), Is("@x2@+1"), Is("@x0@+1")],
                correct: Word("q3784_4"), wrong: [Word("q3784_3")], labels: ["##@x0@\\frac{@x0@}{@x2@}", "##@x5@\\frac{@x5@}{@x4@}"])),
        [3843, ChooseFormula] = () => Simple("q3843", [L(4, 10), L(1, 4), L(2, 5), Is("(@x0@*@x2@)+@x1@")],
            correct: "#@x2@#\\frac{@x1@}{@x0@}", wrong: ["##\\frac{@x3@}{@x0@}", "#@x2@-1#\\frac{@x1@}{@x0@}", "#@x3@#\\frac{1}{@x0@}"],
            picture: 1727, labels: ["##\\frac{1}{@x0@} "]).InThisForm(),
        [3844, FillWhere] = () => BoxesWhere("q3844", 584, boxes: 5, [L(3, 8), L(1, 5), Is("@x0@-1"), Is("((@x0@*@x1@)+1)*@x2@")],
            condition: "##@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt!@b4@isInt!(@b0@/@b1@)=(@x3@/@x0@)!@b1@=@x0@!((@b2@*@b4@)+@b3@)/@b4@=(@x3@/@x0@)!@b4@=@x0@",
            example: "##@x3@!@x0@!@x2@*@x1@!@x2@!@x0@", labels: ["##", "##", "##@x1@\\frac{1}{@x0@}"]),
        [3846, Fill] = () => new Fraction_coloring_Prefab(2, 10, "ALL", "q3846", "585", 5, false),
        [3847, Fill] = () => Variants(
            new Fraction_coloring_Prefab(2, 6, "ALL", "q3847_1", "586", 3, false),
            new Fraction_coloring_Prefab(2, 10, "ALL", "q3847_2", "591", 3, false)),
        [3848, Fill] = () => new Fraction_coloring_Prefab(2, 8, "ALL", "q3848", "587", 3, true),

        // Comparing fractions
        [3845, ChooseFormula] = () => Variants(
            Simple("q3845_1", [L(2, 7), Is("@x0@+1"), L(2, 5), Is("(@x1@*@x2@)-(@x1@+1)")],
                correct: "##\\frac{@x3@}{@x0@}", wrong: ["##\\frac{@x3@}{@x1@}", Neither, Word("q3845_3")]),
            Simple("q3845_2", [L(2, 7), Is("@x0@+1"), L(2, 5), Is("(@x1@*@x2@)-(@x1@+1)")],
                correct: "##\\frac{@x3@}{@x1@}", wrong: ["##\\frac{@x3@}{@x0@}", Neither, Word("q3845_3")])),
        [3849, FillWhere] = () => Variants(
            BoxesWhere("q3849_1", 589, boxes: 1, [L(2, 4), L(2, 5), Is("@x1@+1"), Is("@x1@*@x0@")],
                condition: "##@b0@>-1!@b0@isInt!(@b0@/@x3@) > (1/@x0@)", example: "##@x2@", labels: ["#1#", "##@x0@", "##@x3@"]),
            BoxesWhere("q3849_2", 588, boxes: 1, [L(2, 7), L(1, 3), L(1), Is("@x1@+@x0@")],
                condition: "##@b0@>-1!@b0@isInt!(@x2@/@b0@) < (1/@x0@)", example: "##@x3@", labels: ["#1#", "##@x0@", "##@x2@"]),
            BoxesWhere("q3849_3", 588, boxes: 1, [L(2, 4), L(2, 5), Is("@x1@"), Is("@x1@*@x0@+1")],
                condition: "##@b0@>-1!@b0@isInt!(@x2@/@b0@) < (1/@x0@)", example: "##@x3@", labels: ["#1#", "##@x0@", "##@x2@"]),
            BoxesWhere("q3849_4", 590, boxes: 1, [L(2, 4), L(2, 5), Is("@x1@"), Is("@x0@+1"), L(1, 4)],
                condition: "##@b0@>-1!@b0@isInt!(@x4@+((@x0@-1)/@b0@)) > (@x4@+((@x0@-1)/@x3@))", example: "##@x0@",
                labels: ["#@x4@#", "#@x0@-1#", "#@x4@#", "#@x0@-1#", "##@x3@"])),
        [3850, Fill] = () => new Compare_Fractions_coloring(2, 10, "Even", "q3850", "592", 1, 6, true, true),
        [3851, Choose] = () => Variants(
            new Compare_Fractions_coloring(2, 10, "Even", "q3851", "1728", 2, 1, true, true),
            new Compare_Fractions_coloring(2, 10, "Even", "q3851", "1728", 2, 1, true, false)),
        [3855, Either] = () => new Lesson5Q6("q3855", "qImg_1731"),
        [4029, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q4029", [], "00", ["01", "02"],
                widget: 1115, boxes: 3, fractions: [F(0, 1..6, L(6, 11, 2)), F(0, 1..6, Is("@x2@")), F(0, 1..6, Is("@x2@"))])),
            new FracAndSimpleSortingQuestions(Template("q4029", [], "00", ["01", "02"],
                widget: 1115, boxes: 3, fractions: [F(0, 1..4, 5..11), F(0, Is("@x1@"), 5..11), F(0, Is("@x1@"), 5..11)])),
            new FracAndSimpleSortingQuestions(Template("q4029", [], "00", ["01", "02"],
                widget: 1115, boxes: 3,
                fractions: [F(1..4, 3..7, 7..11), F(Is("@x0@"), Is("#@x1@-1#"), Is("#@x2@+1#")), F(Is("@x0@"), Is("#@x1@-2#"), Is("#@x2@+2#"))])),
            new FracAndSimpleSortingQuestions(Template("q4029", [], "00", ["01", "02"],
                widget: 1115, boxes: 3, fractions: [F(1..5, 1..5, 7..11), F(1..5, 1..4, 5..11), F(1..5, 1..4, 5..11)]))),
        [4030, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q4030", [], "02", ["01", "00"],
                widget: 1118, boxes: 3, fractions: [F(0, 1..6, L(6, 11, 2)), F(0, 1..6, Is("@x2@")), F(0, 1..6, Is("@x2@"))])),
            new FracAndSimpleSortingQuestions(Template("q4030", [], "02", ["01", "00"],
                widget: 1118, boxes: 3, fractions: [F(0, 1..4, 5..11), F(0, Is("@x1@"), 5..11), F(0, Is("@x1@"), 5..11)])),
            new FracAndSimpleSortingQuestions(Template("q4030", [], "02", ["01", "00"],
                widget: 1118, boxes: 3,
                fractions: [F(1..4, 3..7, 7..11), F(Is("@x0@"), Is("#@x1@-1#"), Is("#@x2@+1#")), F(Is("@x0@"), Is("#@x1@-2#"), Is("#@x2@+2#"))]))),
        [4031, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4031_1", [L(2, 5), L(7, 10), L(1, 6), Is("@x1@-@x2@"), Is("@x0@+(@x3@/@x1@)"),
                    L(3, 6), L(1, 3), Is("@x6@"), Is("@x0@+(@x7@/@x5@)"), L(5, 10), L(1, 5), Is("@x10@"), Is("(@x0@-1)+(@x11@/@x9@)")],
                "00", ["01", "02"],
                picture: 1809, labels: ["##@x0@\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "#(@x0@-1)#\\frac{@x11@}{@x9@}"], widget: 685, boxes: 3), Index: [8, 4, 12], strings: ["##@x0@\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "#(@x0@-1)#\\frac{@x11@}{@x9@}"]),
            new AscendingAndDeAscendingQuestions(Template("q4031_2", [L(2, 5), L(7, 10), L(1, 6), Is("@x1@-@x2@"), Is("@x0@+(@x3@/@x1@)"),
                    L(3, 6), L(1, 3), Is("@x6@"), Is("(@x0@-1)+(@x7@/@x5@)"), L(5, 10), L(1, 5), Is("@x10@"), Is("@x0@+(@x11@/@x9@)")],
                "02", ["01", "00"],
                picture: 1809, labels: ["#(@x0@-1)#\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "##@x0@\\frac{@x11@}{@x9@}"], widget: 686, boxes: 3), Index: [8, 4, 12], strings: ["#(@x0@-1)#\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "##@x0@\\frac{@x11@}{@x9@}"])),
        [4032, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4032_1", [L(2, 5), L(8), L(1, 6), Is("@x1@-@x2@"), Is("@x0@+(@x3@/@x1@)"),
                    L(3, 6), L(1, 3), Is("@x6@"), Is("@x0@+(@x7@/@x5@)"), L(5, 11, 5), L(1, 5), Is("@x10@"), Is("(@x0@-1)+(@x11@/@x9@)")],
                "00", ["01", "02"],
                picture: 1810, labels: ["##@x0@\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "#(@x0@-1)#\\frac{@x11@}{@x9@}"], widget: 685, boxes: 3), Index: [8, 4, 12], strings: ["##@x0@\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "#(@x0@-1)#\\frac{@x11@}{@x9@}"]),
            new AscendingAndDeAscendingQuestions(Template("q4032_2", [L(2, 5), L(8), L(1, 6), Is("@x1@-@x2@"), Is("@x0@+(@x3@/@x1@)"),
                    L(3, 6), L(1, 3), Is("@x6@"), Is("(@x0@-1)+(@x7@/@x5@)"), L(5, 11, 5), L(1, 5), Is("@x10@"), Is("@x0@+(@x11@/@x9@)")],
                "02", ["01", "00"],
                picture: 1810, labels: ["#(@x0@-1)#\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "##@x0@\\frac{@x11@}{@x9@}"], widget: 686, boxes: 3), Index: [8, 4, 12], strings: ["#(@x0@-1)#\\frac{@x7@}{@x5@}", "##@x0@\\frac{@x3@}{@x1@}", "##@x0@\\frac{@x11@}{@x9@}"])),
    };

    /// <summary>Which two unit fractions make the sum? Each is given by the variable that is its denominator.</summary>
    static SimpleQuestion UnitFractions(Limitation[] vars, (int, int) right, params (int, int)[] wrong)
    {
        // The numbers in the pair are positions of variables, not denominators: (4, 1) becomes
        // 1/x4 + 1/x1, and the values are put in later. With x0 = 2, x1 = 3 and x2 = 4, x4 is 24,
        // so the pupil reads 1/24 + 1/3. The doubled braces are needed because the string is
        // interpolated; they come out as the single braces of \frac, while the inner single ones
        // insert the position.
        static string Sum((int First, int Second) of) => $"##\\frac{{1}}{{@x{of.First}@}} + \\frac{{1}}{{@x{of.Second}@}}";
        // Appends x4, the product of x0, x1 and x2, and x5 = 1 + x3, so the caller must pass
        // exactly four variables. The sum asked for is x5/x4. It equals 1/x4 + 1/x1 only if x3 is
        // x0*x2, and 1/x4 + 1/x0 only if x3 is x1*x2; nothing here checks that the right pair
        // fits. With 2, 3 and 4, the first case gives x3 = 8 and 9/24 = 1/24 + 1/3, the second x3
        // = 12 and 13/24 = 1/24 + 1/2.
        return Simple("q3777", [.. vars, Is("@x0@*@x1@*@x2@"), Is("1+@x3@")], Sum(right), [.. wrong.Select(Sum)], picture: 1692,
            labels: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x4@}", "##\\frac{1}{@x3@}", "##\\frac{1}{@x1@}", "##\\frac{@x5@}{@x4@}"]);
    }
}
