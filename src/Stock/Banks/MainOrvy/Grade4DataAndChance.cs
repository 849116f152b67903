/*
 * Builds the questions on reading dot plots, placing numbers in Venn diagrams and judging chance.
 * Its table pairs a question number and its answer modes with a lambda, so a question is built
 * when that lambda is invoked. Some lambdas call the shared builders directly, while others go
 * through two helpers here: one turns strings of digits into dot plot variants, the other turns a
 * region letter into a choice among four. Templates refer to variables by position, counted from
 * zero, so inserting or moving a variable means renumbering the references to those after it,
 * including the digits in dot plot rows.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// Dot plot digits 1 to 4 select x1 to x4, so x0 is never plotted: "42412332143421" gives
    /// heights 3, 4, 3, 4. Box conditions join clauses with "!", and the example must satisfy them:
    /// in 3209, x0=2 and x1=5 give 2, 10, 15, below the limit 60. In 3208 the box is the divisor:
    /// for 12 and 28 the example is 3, 4, 7. In 3215 to 3217, x1 is the overlap, so 9, 3, 5 give
    /// 12, 17 and 5. Questions 3220 and 3221 rely on ranges that don't overlap, which fixes the
    /// largest and smallest group.
    /// </summary>
    static readonly Section Grade4DataAndChance = new()
    {
        // Dot plots
        [3167, ShadeColumns] = () => DotPlots("q3167", [L(47), L(1, 7), Is("@x1@+1"), Is("@x1@+2"), Is("@x1@+3")], "42412332143421",
            "414113321434234", "1231431214232414", "1341232144341", "1231431314233414", "1342232134342", "4332232434342"),
        [3170, ShadeColumns] = () => DotPlots("q3170", [L(47), L(110, 131, 5), Is("@x1@+5"), Is("@x2@+5"), Is("@x3@+5")],
            "42412332243421", "12213331143423", "42414312141213", "33412111343414", "4112412414142"),
        [3176, ShadeColumns] = () => DotPlots("q3176", [L(47), L(1, 7), Is("@x1@+1"), Is("@x1@+2"), Is("@x1@+3")], "42412332143421421",
            "423414113321434234", "12314312142324141", "13412321443411231", "43131231423341414", "32134223213434232", "1232232132312"),
        [3177, ShadeColumns] = () => DotPlots("q3177", [L(47), L(15, 31, 5), Is("@x1@+5"), Is("@x2@+5"), Is("@x3@+5")],
            "424123322434", "122331143423", "414312141213", "332111343414", "331413143434"),
        [3186, Choose, Write] = () => new Statistics109(),

        // Venn diagrams
        [3191, Choose] = () => Variants(
            InVenn("q3191", 1942, "D", [L(1, 10), L(7), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1942, "B", [L(1, 10), L(0), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "B", [L(1, 5), L(7), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "C", [L(1, 5), L(2, 10, 2), Is("@x0@*10+@x1@")])),
        [3192, Choose] = () => Variants(
            InVenn("q3191", 1942, "C", [L(1, 10), L(5), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1942, "A", [L(1, 10), L(2, 10, 2), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "A", [L(5, 10), L(3), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "D", [L(5, 10), L(2, 10, 2), Is("@x0@*10+@x1@")])),
        [3193, Choose] = () => Variants(
            InVenn("q3191", 1942, "A", [L(1, 10), L(2, 10, 2), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1942, "C", [L(1, 10), L(5), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "D", [L(5, 10), L(2, 10, 2), Is("@x0@*10+@x1@")]),
            InVenn("q3191", 1943, "A", [L(5, 10), L(3), Is("@x0@*10+@x1@")])),
        [3207, FillWhere] = () => BoxesWhere("q3207", 466, boxes: 6,
            [L(2, 7, 2), Is("@x0@+1"), Is("(@x0@+2)"), Is("(@x1@+2)"), Is("(@x0@)*(@x0@)"), Is("(@x2@)*(@x0@)"),
                Is("(@x1@)*(@x0@)"), Is("(@x1@)*(@x0@)*2"), Is("(@x1@)*(@x1@)"), Is("(@x3@)*(@x1@)"), Is("((@x1@)*(@x0@)*3)+@x0@")],
            condition: "##ModZero,@b0@,@x0@!ModNotZero,@b0@,@x1@!ModZero,@b1@,@x0@!ModNotZero,@b1@,@x1@!ModZero,@b2@,@x0@!ModZero,@b2@,@x1@!"
                + "ModZero,@b3@,@x0@!ModZero,@b3@,@x1@!ModZero,@b4@,@x1@!ModNotZero,@b4@,@x0@!ModZero,@b5@,@x1@!ModNotZero,@b5@,@x0@!@b0@isInt!"
                + "@b1@isInt!@b2@isInt!@b3@isInt!@b4@isInt!@b5@isInt!@b0@<@x10@!@b1@<@x10@!@b2@<@x10@!@b3@<@x10@!@b4@<@x10@!@b5@<@x10@",
            example: "##@x4@!@x5@!@x6@!@x7@!@x8@!@x9@", labels: Words("q3207", "a b c")),
        [3208, FillWhere] = () => BoxesWhere("q3208", 467, boxes: 3,
            [L(4, 9, 4), Prime(3, 6), Prime(7, 12), Is("@x0@*(@x1@)"), Is("@x0@*(@x2@)"), Is("@x1@"), Is("@x0@")],
            condition: "##ModZero,@x3@,@b0@!ModNotZero,@x4@,@b0@!@b0@> 0!@b0@isInt!ModZero, @x3@, @b1@!"
                + "ModZero, @x4@, @b1@!@b1@> 0!@b1@isInt!ModZero, @x4@, @b2@!@b2@> 0!@b2@isInt!ModNotZero,@x3@,@b2@",
            example: "##@x1@!@x0@!@x2@", labels: Words("q3208", "a b c")),
        [3209, FillWhere] = () => BoxesWhere("q3209", 467, boxes: 3, [L(2, 5, 2), Prime(3, 8), Is("(@x1@+@x0@-1)*10"), Is("@x1@*@x0@"), Is("@x1@*(@x0@+1)")],
            condition: "##ModZero,@b0@,2!ModNotZero,@b0@,@x1@!@b0@> 0!@b0@isInt!ModZero,@b1@,2!ModZero,@b1@,@x1@!@b1@>-1!"
                + "@b1@ isInt!ModZero, @b2@,@x1@!@b2@> 0!@b2@ isInt!ModNotZero,@b2@,2!@b0@<@x2@!@b1@<@x2@!@b2@<@x2@",
            example: "##@x0@!@x3@!@x4@", labels: Words("q3209", "a b c")),
        [3210, FillWhere] = () => BoxesWhere("q3210", 466, boxes: 6,
            [Prime(2, 5), Prime(5, 10), Is("10*@x1@"), Is("@x0@*@x0@"), Is("@x0@*4"), Is("@x1@*@x0@"), Is("@x1@*@x0@*2"), Is("@x1@*@x1@"), Is("@x1@")],
            condition: "##ModZero,@b0@,@x0@!ModNotZero,@b0@,@x1@!@b0@<@x2@!@b0@isInt!ModZero,@b1@,@x0@!ModNotZero,@b1@,@x1@!"
                + "@b1@<@x2@!@b1@isInt!ModZero,@b2@,@x0@!ModZero,@b2@,@x1@!@b2@<@x2@!@b2@isInt!ModZero,@b3@,@x0@!"
                + "ModZero,@b3@,@x1@!@b3@<@x2@!@b3@isInt!ModZero,@b4@,@x1@!ModNotZero,@b4@,@x0@!@b4@<@x2@!@b4@isInt!"
                + "ModZero,@b5@,@x1@!ModNotZero,@b5@,@x0@!@b5@<@x2@!@b5@isInt!@b0@<>@b1@!@b2@<>@b3@!@b4@<>@b5@",
            example: "##@x3@!@x4@!@x5@!@x6@!@x7@!@x8@", labels: Words("q3207", "a b c")),
        [3211, Either] = () => Variants(
            Simple("q3211", [L(2, 10)], correct: Yes, wrong: [No], picture: 1944, labels: ["#@x0@*12#"]),
            Simple("q3211", [L(2, 10)], correct: No, wrong: [Yes], picture: 1944, labels: ["#@x0@*12+4#"])),
        [3212, Choose] = () => Variants(
            InVenn("q3212_1", 1945, "B", []),
            InVenn("q3212_2", 1945, "C", []),
            InVenn("q3212_3", 1945, "A", [])),
        [3213, Choose] = () => Variants(
            InVenn("q3213_1", 1945, "A", []),
            InVenn("q3213_2", 1945, "B", []),
            InVenn("q3213_3", 1945, "C", [])),
        [3214, Choose] = () => Variants(
            InVenn("q3214_1", 1945, "C", []),
            InVenn("q3214_2", 1945, "B", []),
            InVenn("q3214_3", 1945, "A", [])),
        [3215, Choose] = () => Variants(
            Simple("q3215", [L(8, 12), L(2, 4), L(4, 8)], correct: "#@x0@+@x1@#", wrong: ["#@x0@#", "#@x1@#", "#@x0@+@x1@+@x2@#"], picture: 2075),
            Simple("q3215_2", [L(2, 4), L(4, 8), L(8, 12)], correct: "#@x0@+@x1@#", wrong: ["#@x0@#", "#@x1@#", "#@x0@+@x1@+@x2@#"], picture: 2076)),
        [3216, Choose] = () => Variants(
            Simple("q3216", [L(8, 12), L(2, 4), L(4, 8)],
                correct: "#@x0@+@x1@+@x2@#", wrong: ["#@x0@+@x2@#", "#@x0@+@x1@#", "#@x0@+@x1@+@x1@+@x2@#"], picture: 2075),
            Simple("q3216", [L(2, 4), L(4, 8), L(8, 12)],
                correct: "#@x0@+@x1@+@x2@#", wrong: ["#@x0@+@x2@#", "#@x1@+@x2@#", "#@x0@+@x1@+@x1@+@x2@#"], picture: 2076)),
        [3217, Choose] = () => Variants(
            Simple("q3217", [L(8, 12), L(2, 4), L(4, 8)], correct: "#@x2@#", wrong: ["#@x1@+@x2@#", "#@x0@#", "#@x1@#"], picture: 2075),
            Simple("q3217_2", [L(2, 4), L(4, 8), L(8, 12)], correct: "#@x2@#", wrong: ["#@x1@+@x2@#", "#@x0@#", "#@x1@#"], picture: 2076)),

        // Probability
        [3220, Choose] = () => Variants(
            Simple("q3220", [L(8, 12), L(2, 4), L(4, 8)],
                correct: Word("q3215_onlyFootball"), wrong: [Word("q3215_onlySwimming"), Word("q3215_bothHobbies"), Neither], picture: 2075),
            Simple("q3220", [L(2, 4), L(4, 8), L(8, 12)],
                correct: Word("q3215_onlyReading"), wrong: [Word("q3215_onlyDrawing"), Word("q3215_bothHobbies"), Neither], picture: 2076)),
        [3221, Choose] = () => Variants(
            Simple("q3221", [L(8, 12), L(2, 4), L(4, 8)],
                correct: Word("q3215_bothHobbies"), wrong: [Word("q3215_onlyFootball"), Word("q3215_onlySwimming"), Word("q3221_one")], picture: 2075),
            Simple("q3221", [L(2, 4), L(4, 8), L(8, 12)],
                correct: Word("q3215_onlyDrawing"), wrong: [Word("q3215_onlyReading"), Word("q3215_bothHobbies"), Word("q3221_one")], picture: 2076)),
        [3222, Either] = () => Variants(
            Simple("q3222_1", [], correct: Yes, wrong: [No], picture: 1487),
            Simple("q3222_2", [], correct: No, wrong: [Yes], picture: 1487),
            Simple("q3222_3", [], correct: Yes, wrong: [No], picture: 1487),
            Simple("q3222_4", [], correct: No, wrong: [Yes], picture: 1487)),
        [3223, Choose] = () => Simple("q3223", [L(3, 10)], correct: Word("q3223_2"), wrong: [Word("q3223_3"), Word("q3223_4"), Word("q3223_5")], picture: 1487),
        [3226, Choose] = () => Variants(
            Simple("q3226_1", [L(1, 10)], correct: Word("q291_maybe"), wrong: [Word("q291_sure"), Word("q291_impossible"), Neither], picture: 1503),
            Simple("q3226_2", [L(1, 10)], correct: Word("q291_impossible"), wrong: [Word("q291_maybe"), Word("q291_sure"), Neither], picture: 1503),
            Simple("q3226_3", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1503)),
        [3229, Fill] = () => Boxes("q3229", 469, [L(3, 10)],
            answers: ["##@l0@", "##@l0@", "##@l0@", "##@l0@", "##@l0@", "##@l0@"], labels: ["#@x0@#", "#@x0@*6#"]),
        [3232, Choose] = () => Variants(
            Simple("q3232_1", [L(1, 10)], correct: Word("q291_impossible"), wrong: [Word("q291_maybe"), Word("q291_sure"), Neither], picture: 1495),
            Simple("q3232_2", [L(1, 10)], correct: Word("q291_maybe"), wrong: [Word("q291_impossible"), Word("q291_sure"), Neither], picture: 1495),
            Simple("q3232_3", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1495)),
        [3236, Choose] = () => Variants(
            Simple("q3236_1", [L(1, 10)], correct: Word("q291_maybe"), wrong: [Word("q291_sure"), Word("q291_impossible"), Neither], picture: 6981),
            Simple("q3236_2", [L(1, 10)], correct: Word("q291_impossible"), wrong: [Word("q291_sure"), Word("q291_maybe"), Neither], picture: 2070),
            Simple("q3236_3", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 2070)),
    };

    /// <summary>A variant for each row, which lists variables in the order of the data. Pupils shade a square for each value.</summary>
    public static MultiQuestions DotPlots(string text, Variables values, params string[] rows) =>
        Variants(
            [.. rows.Select(row => ShadedColumns(text, values, heights: [.. "1234".Select(value => $"#{row.Count(number => number == value)}#")],
                        labels: ["##" + string.Join(", ", row.Select(value => $"@x{value}@"))]))]);

    /// <summary>
    /// Makes the given region letter the correct answer and the remaining letters of A to D the
    /// wrong ones, so "D" yields wrong answers A, B and C. The letter must be one of those
    /// capitals, since any other value filters nothing out and leaves four wrong answers. Nothing
    /// here checks the number against the region, so the caller must pick variables whose whole
    /// range lands there. With picture 1942 the last digit decides: tens 3 and units 7 make 37 for
    /// D, while units 0 go to B, 5 to C and 2 to 8 in twos to A. An empty list suits a text without
    /// variables.
    /// </summary>
    static SimpleQuestion InVenn(string text, int picture, string part, Variables vars) =>
        Simple(text, vars, correct: $"##{part}", wrong: [.. new[] { "A", "B", "C", "D" }.Where(other => other != part).Select(other => $"##{other}")], picture);
}
