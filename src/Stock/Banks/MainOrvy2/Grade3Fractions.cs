using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Filling this table constructs no question, because the lambda bodies run only when called.
    /// Variable order matters, since expressions name positions and Is(...) derives a value from
    /// earlier ones. In 5495, drawing x0 = 3, x1 = 2 and x3 = 1 gives x2 = 5 and x4 = 6; the added
    /// steps are at least 1, so the denominators keep rising and 1/x4 is the smallest fraction,
    /// while 5496 takes 1/x0 as the largest. In 4342, 3/4 doubled gives 6/8 and the answer Yes, and
    /// the variant that subtracts 1 gives 5/8 and No.
    /// </summary>
    static readonly Section Grade3Fractions = new()
    {
        // Parts of a whole
        [4222, ChooseFormula] = () => Variants(
            new Fraction_coloring(3, "q4222_1", "qImg_1896", 1, null, 3),
            new Fraction_coloring(4, "q4222_2", "qImg_1897", 1, null, 3),
            new Fraction_coloring(6, "q4222_3", "qImg_1898", 1, null, 3),
            new Fraction_coloring(7, "q4222_4", "qImg_1899", 1, null, 3),
            new Fraction_coloring(9, "q4222_5", "qImg_1900", 1, null, 3),
            new Fraction_coloring(10, "q4222_6", "qImg_1901", 1, null, 3)),
        [4223, Fill] = () => Variants(
            new coloring_FractionClass(3, "q4223_1", "qImg_1896", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
            new coloring_FractionClass(4, "q4223_2", "qImg_1897", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
            new coloring_FractionClass(6, "q4223_3", "qImg_1898", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
            new coloring_FractionClass(7, "q4223_4", "qImg_1899", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
            new coloring_FractionClass(9, "q4223_5", "qImg_1900", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200),
            new coloring_FractionClass(10, "q4223_6", "qImg_1901", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1200)),
        [4231, ChooseFormula] = () => Variants(
            new Fraction_coloring(4, "q4231_1", "qImg_1906", 1, null, 3),
            new Fraction_coloring(4, "q4231_2", "qImg_1907", 1, null, 3),
            new Fraction_coloring(4, "q4231_3", "qImg_1908", 1, null, 3),
            new Fraction_coloring(8, "q4231_4", "qImg_1909", 1, null, 3),
            new Fraction_coloring(8, "q4231_5", "qImg_1910", 1, null, 3),
            new Fraction_coloring(6, "q4231_6", "qImg_1902", 1, null, 3)),
        [4232, Fill] = () => Variants(
            new coloring_FractionClass(4, "q4232_1", "qImg_1906", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1000),
            new coloring_FractionClass(4, "q4232_2", "qImg_1907", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1100),
            new coloring_FractionClass(4, "q4232_3", "qImg_1908", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1000),
            new coloring_FractionClass(8, "q4232_4", "qImg_1909", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1300),
            new coloring_FractionClass(8, "q4232_5", "qImg_1910", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1000),
            new coloring_FractionClass(6, "q4232_6", "qImg_1902", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 3, 1000)),
        [4361, Choose] = () => Variants(
            Simple("q4361_1", [L(93)], correct: "#2#", wrong: ["#3#", "#1#", "0"], picture: 2066),
            Simple("q4361_2", [L(93)], correct: "#3#", wrong: ["#2#", "#1#", "0"], picture: 2066),
            Simple("q4361_3", [L(93)], correct: "#1#", wrong: ["#2#", "#3#", "0"], picture: 2066),
            Simple("q4361_4", [L(93)], correct: "#3#", wrong: ["#2#", "#1#", "0"], picture: 2067),
            Simple("q4361_5", [L(93)], correct: "#2#", wrong: ["#3#", "#1#", "0"], picture: 2067),
            Simple("q4361_6", [L(93)], correct: "#1#", wrong: ["#2#", "#3#", "0"], picture: 2067)),
        [4364, Choose] = () => Variants(
            Simple("q4364_1", [L(93)], correct: "#5#", wrong: ["4", "#2#", "#3#"], picture: 2068),
            Simple("q4364_2", [L(93)], correct: "#4#", wrong: ["5", "#2#", "#3#"], picture: 2068),
            Simple("q4364_3", [L(93)], correct: "#4#", wrong: ["5", "#2#", "#3#"], picture: 2069),
            Simple("q4364_4", [L(93)], correct: "#5#", wrong: ["4", "#2#", "#3#"], picture: 2069)),
        [4374, Choose, Write] = () => Variants(
            Simple("q4374_1", [L(97)], correct: "##1", wrong: ["##2", "##3", Neither], picture: 2077, labels: [""]),
            Simple("q4374_2", [L(97)], correct: "##3", wrong: ["##2", "##1", Neither], picture: 2078, labels: [""]),
            Simple("q4374_3", [L(97)], correct: "##2", wrong: ["##3", "##1", Neither], picture: 2079, labels: [""]),
            Simple("q4374_4", [L(97)], correct: "##1", wrong: ["##3", "##2", Neither], picture: 2080, labels: [""]),
            Simple("q4374_5", [L(97)], correct: "##2", wrong: ["##3", "##1", Neither], picture: 2081, labels: [""]),
            Simple("q4374_6", [L(97)], correct: "##3", wrong: ["##2", "##1", Neither], picture: 2082, labels: [""])),

        // Showing fractions
        [3858, Shade] = () => Variants(
            ShadedPart("q3858_1", [L(54), L(8, 25, 4), Is("@x1@-4"), L(1, 4), Is("@x2@+@x3@")], correct: "#@x4@#", labels: ["##\\frac{@x4@}{4}"]),
            ShadedPart("q3858_2", [L(55), L(4, 13, 2), Is("@x1@-2"), L(1), Is("@x2@+@x3@")], correct: "#@x4@#", labels: ["##\\frac{@x4@}{2}"]),
            ShadedPart("q3858_3", [L(56), L(6, 19, 3), Is("@x1@-3"), L(1, 3), Is("@x2@+@x3@")], correct: "#@x4@#", labels: ["##\\frac{@x4@}{3}"]),
            ShadedPart("q3858_4", [L(57), L(16, 49, 8), Is("@x1@-8"), L(1, 8), Is("@x2@+@x3@")], correct: "#@x4@#", labels: ["##\\frac{@x4@}{8}"])),
        [4227, Shade] = () => Shaded("q4227", [L(65), L(6, 11, 2), L(1, 6)]),
        [4228, Shade] = () => Shaded("q4228", [L(26), L(6, 10, 3), L(1, 6)]),
        [4229, Shade] = () => Variants(
            Shaded("q4229_1", [L(61), L(6), L(1, 6)]),
            Shaded("q4229_2", [L(66), L(2), L(1)]),
            Shaded("q4229_3", [L(67), L(3), L(1, 3)]),
            Shaded("q4229_4", [L(68), L(4), L(1, 4)]),
            Shaded("q4229_5", [L(69), L(8), L(1, 8)])),
        [4230, Shade] = () => ShadedPart("q4230", [L(23), L(6, 10, 3), L(1, 6)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x1@}"]),
        [4233, Shade] = () => ShadedPart("q4233", [L(77), L(6, 11, 2), L(1, 6)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x1@}"]),
        [4234, Shade] = () => Variants(
            Shaded("q4234_1", [L(71), L(6, 10, 3), L(1, 6)]),
            Shaded("q4234_2", [L(72), L(6, 10, 3), L(1, 6)]),
            Shaded("q4234_3", [L(73), L(6, 10, 3), L(1, 6)]),
            Shaded("q4234_4", [L(74), L(6, 10, 3), L(1, 6)]),
            Shaded("q4234_5", [L(70), L(6, 10, 3), L(1, 6)])),
        [4357, Shade] = () => Variants(
            ShadedPart("q4357_1", [L(70, 75), L(6), L(4, 6)], correct: "#@x2@#"),
            ShadedPart("q4357_2", [L(34), L(6), L(4, 6)], correct: "#@x2@#"),
            ShadedPart("q4357_3", [L(44, 47, 2), L(6), L(4, 6)], correct: "#@x2@#")),
        [4358, Shade] = () => Variants(
            ShadedPart("q4358_1", [L(22), L(6), L(1, 4).Counted("q4358_11", "q4358_12", "q4358_13")], correct: "#@x2@#"),
            ShadedPart("q4358_2", [L(28), L(5), L(1, 4).Counted("q4358_21", "q4358_22", "q4358_23")], correct: "#@x2@#")),
        [4362, Shade] = () =>
        {
            SimpleQuestion Ask(string text, Variables vars) => ShadedPart(text, vars, correct: "#@x2@#");
            // The explicit return is needed because this entry has a block body to hold the local
            // function, unlike its expression-bodied neighbours. The variants differ only in text
            // key and first variable; the whole stays at 6 and the count is drawn from a range
            // starting at 4, so more than half of the whole is to be shaded: a draw of 4 means 4
            // of 6 parts. If the whole is changed in one variant, its count range has to change
            // with it, since nothing here ties the two together.
            return Variants(
                Ask("q4362_1", [L(76), L(6), L(4, 6)]),
                Ask("q4362_2", [L(27), L(6), L(4, 6)]),
                Ask("q4362_3", [L(96), L(6), L(4, 6)]),
                Ask("q4362_4", [L(35), L(6), L(4, 6)]),
                Ask("q4362_5", [L(33), L(6), L(4, 6)]));
        },
        [4363, Shade] = () => Variants(
            ShadedPart("q4363_1", [L(97), L(6), L(4, 6)], correct: "#@x2@#"),
            ShadedPart("q4363_2", [L(98), L(6), L(4, 6)], correct: "#@x2@#")),

        // Fractions and one whole
        [4235, ChooseFormula] = () => Variants(
            new Fraction_coloring(3, "q4235_1", "qImg_1896", 1, null, 2),
            new Fraction_coloring(4, "q4235_2", "qImg_1897", 1, null, 2),
            new Fraction_coloring(6, "q4235_3", "qImg_1898", 1, null, 2),
            new Fraction_coloring(7, "q4235_4", "qImg_1899", 1, null, 2),
            new Fraction_coloring(9, "q4235_5", "qImg_1900", 1, null, 2),
            new Fraction_coloring(10, "q4235_6", "qImg_1901", 1, null, 2)),
        [4236, Fill] = () => Variants(
            new coloring_FractionClass(3, "q4223_1", "qImg_1896", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200),
            new coloring_FractionClass(4, "q4223_2", "qImg_1897", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200),
            new coloring_FractionClass(6, "q4223_3", "qImg_1898", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200),
            new coloring_FractionClass(7, "q4223_4", "qImg_1899", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200),
            new coloring_FractionClass(9, "q4223_5", "qImg_1900", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200),
            new coloring_FractionClass(10, "q4223_6", "qImg_1901", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1200)).InThisForm(),
        [4237, ChooseFormula] = () => Variants(
            new Fraction_coloring(8, "q4237_1", "qImg_1911", 1, null, 2),
            new Fraction_coloring(4, "q4237_2", "qImg_1907", 1, null, 2),
            new Fraction_coloring(6, "q4237_3", "qImg_1912", 1, null, 2),
            new Fraction_coloring(8, "q4237_4", "qImg_1909", 1, null, 2),
            new Fraction_coloring(8, "q4237_5", "qImg_1910", 1, null, 2),
            new Fraction_coloring(6, "q4237_6", "qImg_1902", 1, null, 2),
            new Fraction_coloring(10, "q4237_6", "qImg_1913", 1, null, 2)),
        [4238, Fill] = () => Variants(
            new coloring_FractionClass(8, "q4238_1", "qImg_1911", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1300),
            new coloring_FractionClass(4, "q4238_2", "qImg_1907", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1100),
            new coloring_FractionClass(6, "q4238_3", "qImg_1912", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1300),
            new coloring_FractionClass(8, "q4238_4", "qImg_1909", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1300),
            new coloring_FractionClass(8, "q4238_5", "qImg_1910", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1000),
            new coloring_FractionClass(6, "q4238_6", "qImg_1902", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1000),
            new coloring_FractionClass(10, "q4238_7", "qImg_1913", "TFPrefab_728Q", "TFPrefab_728A", 1, null, 2, 1150)).InThisForm(),
        [4239, Shade] = () => Variants(
            Shaded("q4239_1", [L(75), L(2, 9, 2), Is("@x1@")], "##\\frac{@x2@}{@x2@} "),
            Shaded("q4239_2", [L(74), L(2, 9, 2), Is("@x1@")], "##\\frac{@x2@}{@x2@} "),
            Shaded("q4239_3", [L(61), L(6), Is("@x1@")], "##\\frac{@x2@}{@x2@} "),
            Shaded("q4239_4", [L(76), L(2, 11), Is("@x1@")], "##\\frac{@x2@}{@x2@} ")),

        // Fractions on a line
        [4241, FillWhere] = () => new Setting_line("q4241", "TFPrefab_729Q", "TFPrefab_729A", 2),
        [4248, MarkOnLine] = () => Variants(
            Simple("q4248_1", [L(1, 3), L(3)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
                .On(MarkOnLine, Line(0, 3, 1, "", fractions: true, endLabel: true)),
            Simple("q4248_2", [L(1, 4), L(4)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
                .On(MarkOnLine, Line(0, 4, 1, "", fractions: true, endLabel: true)),
            Simple("q4248_3", [L(1, 5), L(5)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
                .On(MarkOnLine, Line(0, 5, 1, "", fractions: true, endLabel: true)),
            Simple("q4248_4", [L(1, 6), L(6)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
                .On(MarkOnLine, Line(0, 6, 1, "", fractions: true, endLabel: true))),

        // Equivalent fractions
        [4240, FillInAnyOrder] = () => new EquivalentFractions(2, 10, "ALL", "q4240", "594").InThisForm(),

        // Comparing fractions
        [4242, FillWhere] = () => Variants(
            BoxesWhere("q4242_1", 730, boxes: 1, [L(4, 9), L(1, 3), Is("1+@x1@")],
                condition: "##@b0@>-1!@b0@isInt!(@b0@/@x0@) > (@x1@/@x0@)", example: "##@x2@", labels: ["##@x0@", "#@x1@#", "##@x0@", "##>"]),
            BoxesWhere("q4242_2", 730, boxes: 1, [L(5, 10), L(2, 4), Is("1+@x1@")],
                condition: "##@b0@>-1!@b0@isInt!(@b0@/@x0@) < (@x2@/@x0@)!@b0@<=@x0@", example: "##@x1@", labels: ["##@x0@", "#@x2@#", "##@x0@", "##<"])),
        [4243, Fill] = () => new Lesson6Q2("q4243", "TFPrefab_731Q", "TFPrefab_731A", L(10), "G", 8, 2, 1, true, false),
        [4244, Choose] = () => new Lesson6Q2("q4244", "qImg_1914", null, L(10), "A", 8, 2, 2, true, false),
        [4245, ChooseFormula, Write] = () => Simple("q4245", [L(2, 7), L(3, 10), L(10)],
            correct: "##@x1@", wrong: ["#@l0@*@x0@#", "#@x0@+@x1@#", "##\\frac{@x0@}{@x1@}"], labels: ["#@x0@*@x1@#", "##\\frac{1}{@x0@} "]),
        [4249, ShadeColumns] = () => Variants(
            ShadedColumns("q4249_1", [L(78), L(6), L(1, 3), Is("@x1@-@x2@"), L(1, 4)], ["#@x3@#", "#@x4@#"],
                ["##\\frac{@x3@}{@x1@}", "##\\frac{@x4@}{@x1@}", "##>"]),
            ShadedColumns("q4249_2", [L(79), L(5), L(1, 3), Is("@x1@-@x2@"), L(1, 3)], ["#@x4@#", "#@x3@#"],
                ["##\\frac{@x4@}{@x1@}", "##\\frac{@x3@}{@x1@}", "##<"]),
            ShadedColumns("q4249_3", [L(80), L(4), L(1, 3), Is("@x1@-@x2@"), Is("@x3@-1")], ["#@x4@#", "#@x3@#"],
                ["##\\frac{@x4@}{@x1@}", "##\\frac{@x3@}{@x1@}", "##<"])),
        [4251, ShadeColumns] = () => Variants(
            ThreeFractions("q4251_1", 81, 4, 3, 5),
            ThreeFractions("q4251_2", 82, 5, 6, 4),
            ThreeFractions("q4251_3", 83, 8, 10, 6),
            ThreeFractions("q4251_4", 84, 9, 10, 4)),
        [4252, Choose] = () => Variants(
            Simple("q4252_1", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l5@", wrong: ["##@l4@", "##@l3@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} ", "##\\frac{1}{@x4@} ", .. Words("q4252", "a b c")]),
            Simple("q4252_2", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l4@", wrong: ["##@l5@", "##@l3@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x2@} ", "##\\frac{1}{@x4@} ", "##\\frac{1}{@x0@} ", .. Words("q4252", "a b c")]),
            Simple("q4252_3", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l3@", wrong: ["##@l5@", "##@l4@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x4@} ", "##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} ", .. Words("q4252", "a b c")])),
        [4256, ShadeColumns] = () => Variants(
            ShadedColumns("q4256_1", [L(85), L(1, 4), L(1, 5)], ["#@x1@#", "#@x2@#"], ["##\\frac{@x1@}{4}", "##\\frac{@x2@}{5}"]),
            ShadedColumns("q4256_2", [L(86), L(1, 4), L(1, 6)], ["#@x1@#", "#@x2@#"], ["##\\frac{@x1@}{4}", "##\\frac{@x2@}{6}"]),
            ShadedColumns("q4256_3", [L(87), L(1, 8), L(1, 10)], ["#@x1@#", "#@x2@#"], ["##\\frac{@x1@}{8}", "##\\frac{@x2@}{10}"]),
            ShadedColumns("q4256_4", [L(88), L(1, 4), L(1, 10)], ["#@x1@#", "#@x2@#"], ["##\\frac{@x1@}{4}", "##\\frac{@x2@}{10}"])),
        [4342, Either] = () => Variants(
            Simple("q4342_1", [L(1), L(2), L(2), L(4)], correct: Yes, wrong: [No],
                picture: 1002, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q4342_2", [L(1), L(2), L(0, 3, 2), Is("@x2@+1"), L(4)], correct: No, wrong: [Yes],
                picture: 2029, labels: ["##\\frac{@x3@}{@x4@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q4342_3", [L(1, 4), L(4), L(2), Is("@x0@*@x2@"), L(8)], correct: Yes, wrong: [No],
                picture: 2029, labels: ["##\\frac{@x3@}{@x4@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q4342_4", [L(1, 4), L(4), L(2), Is("(@x0@*@x2@)-1"), L(8)], correct: No, wrong: [Yes],
                picture: 2029, labels: ["##\\frac{@x3@}{@x4@} ", "##\\frac{@x0@}{@x1@} "])),
        [5495, ChooseFormula] = () => Variants(
            Simple("q5495_1", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x4@}", wrong: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x2@}", Neither], picture: 2525),
            Simple("q5495_2", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x4@}", wrong: ["##\\frac{1}{@x2@}", "##\\frac{1}{@x0@}", Neither], picture: 2525),
            Simple("q5495_3", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x4@}", wrong: ["##\\frac{1}{@x2@}", "##\\frac{1}{@x0@}", Neither], picture: 2525)),
        [5496, ChooseFormula] = () => Variants(
            Simple("q5496_1", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{1}{@x2@}", "##\\frac{1}{@x4@}", Neither], picture: 2525),
            Simple("q5496_2", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{1}{@x2@}", "##\\frac{1}{@x4@}", Neither], picture: 2525),
            Simple("q5496_3", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")],
                correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{1}{@x4@}", "##\\frac{1}{@x2@}", Neither], picture: 2525)),

        // Ordering fractions
        [4261, Order] = () => Variants(
            new FracSorting_Setting_line(Template("q4261_1", [], "02", ["01", "00"],
                picture: 1956, labels: ["0", "0", "0"], widget: 734, boxes: 3, fractions: [F(0, 1..6, 6..11), F(0, 1..6, 6..11), F(0, 1..6, 6..11)]),
                setting_pic: 2),
            new FracSorting_Setting_line(Template("q4261_2", [], "00", ["01", "02"],
                picture: 1956, labels: ["0", "0", "0"], widget: 735, boxes: 3, fractions: [F(0, 1..6, 6..11), F(0, 1..6, 6..11), F(0, 1..6, 6..11)]),
                setting_pic: 2)),
        [4271, Order] = () => Variants(
            new FracSorting_Setting_line(Template("q4271_1", [], "02", ["01", "00"],
                picture: 1957, labels: ["0", "0", "0"], widget: 734, boxes: 3, fractions: [F(0, 1..6, 6..11), F(0, 1..6, 6..11), F(0, 1..6, 6..11)]),
                setting_pic: 1),
            new FracSorting_Setting_line(Template("q4271_2", [], "00", ["01", "02"],
                picture: 1957, labels: ["0", "0", "0"], widget: 735, boxes: 3, fractions: [F(0, 1..6, 6..11), F(0, 1..6, 6..11), F(0, 1..6, 6..11)]),
                setting_pic: 1)),
        [4272, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q4272_1", [], "02", ["01", "00"],
                picture: 1958, widget: 734, boxes: 3, fractions: [F(0, 1, 2..4), F(0, 1..4, L(4, 9, 4)), F(0, 1..5, L(5, 11, 5))])),
            new FracAndSimpleSortingQuestions(Template("q4272_2", [], "00", ["01", "02"],
                picture: 1958, widget: 735, boxes: 3, fractions: [F(0, 1..3, 3..6), F(0, 1..4, L(4, 8, 2)), F(0, 1..8, L(8, 11, 2))]))),
        [4273, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q4273_1", [], "02", ["01", "00"],
                picture: 1959, widget: 734, boxes: 3, fractions: [F(0, 1..4, L(4, 11, 2)), F(0, 1..5, L(5, 11, 5)), F(0, 1, 2..6)])),
            new FracAndSimpleSortingQuestions(Template("q4273_2", [], "00", ["01", "02"],
                picture: 1959, widget: 735, boxes: 3, fractions: [F(0, 1..3, 3..6), F(0, 1..4, L(4, 8, 2)), F(0, 1..8, L(8, 11, 2))]))),

        // A fraction of a set
        [4246, Choose, Write] = () => new Hide_show_pic(30, "q4246", "qImg_1915", L(30)),
        [4247, Choose, Write] = () => new Hide_show_pic(30, "q4247", "qImg_1916", L(30)),
    };
    /// <summary>Three columns with as many cells as their fractions have parts.</summary>
    static SimpleQuestion ThreeFractions(string text, int columns, int first, int second, int third) =>
        ShadedColumns(text, [L(columns), L(1, first), L(1, second), L(1, third)], ["#@x1@#", "#@x2@#", "#@x3@#"],
            [$@"##\frac{{@x1@}}{{{first}}}", $@"##\frac{{@x2@}}{{{second}}}", $@"##\frac{{@x3@}}{{{third}}}"]);

    /// <summary>So many parts (variable 2) of the whole (variable 1) are to be shaded, as the fraction says.</summary>
    static SimpleQuestion Shaded(string text, Variables vars, string fraction = "##\\frac{@x2@}{@x1@} ") => ShadedPart(text, vars,
        correct: "#@x2@#", labels: [fraction]);
}
