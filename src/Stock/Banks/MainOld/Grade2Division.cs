using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// In 145, drawing 3 and 4 makes l0 = 12, so the answer is 12 / 3 = 4 and the wrong options are
    /// 5, 6 and 3. The product must stay the first label, since the formulas and the index argument
    /// both name l0; 795 has three labels and still keeps it first. Where the divisor is fixed, the
    /// label multiplies by that same number, so the two must change together. Question 134 draws
    /// the total itself, starting at 8 in steps of 4 to keep it divisible by 4.
    /// </summary>
    static readonly Section Grade2Division = new()
    {
        // Making equal groups
        [145, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q145", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 51, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [146, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q146", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 52, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [147, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q147", [L(2, 6), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 53, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [148, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q148", [L(2, 6), L(3, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 54, labels: ["#@x0@ * @x1@#"]),
            index: "l0", RowCount: "0"),
        [784, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q784", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 302, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [785, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q785", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 303, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [786, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q786", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 304, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [787, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q787", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 305, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [788, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q788", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 306, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [789, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q789", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 307, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [790, Choose, Write] = () => Simple("q790", [L(4, 6), L(3, 5)],
            correct: "#@l0@ / @x0@#", wrong: ["#@l0@ - @l1@#", "#@l0@ + @l1@#", "#@l0@ / @x0@ + 2#"], picture: 308, labels: ["#@x0@ * @x1@#", "#@x0@#"]),

        // Sharing equally
        [134, Choose, Write] = () => Simple("q134", [L(8, 21, 4).Counted("q134_two", "q134_more", "q134_over10")],
            correct: "@x0@ / 4", wrong: ["@x0@ - 4", "@x0@ + 4", "(@x0@ / 4) - 1"], picture: 1927),
        [149, Choose, Write] = () => new DuplicateObjectSimpleQuestion(Template("q149", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 55, labels: ["#@x0@ * @x1@#"]), VarIndexString: ["l0"]),
        [150, Choose, Write] = () => new DuplicateObjectSimpleQuestion(Template("q150", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 56, labels: ["#@x0@ * @x1@#"]),
            VarIndexString: ["l0"]),
        [791, Choose, Write] = () => new DuplicateObjectSimpleQuestion(Template("q791", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ + 2#"], picture: 309, labels: ["#@x0@ * @x1@#"]), VarIndexString: ["l0"]),
        [792, Choose, Write] = () => new DuplicateObjectSimpleQuestion(Template("q792", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 310, labels: ["#@x0@ * @x1@#"]),
            VarIndexString: ["l0"]),
        [793, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q793", [L(2, 4), L(2, 6)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 311, labels: ["#@x0@ * @x1@#"]),
            index: "l0", RowCount: "0"),
        [794, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q794", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 312, labels: ["#@x0@ * @x1@#"]),
            index: "l0", RowCount: "1"),
        [795, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q795", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"],
            picture: 313, labels: ["#@x0@ * @x1@#", "##@l0@ × @x0@ =", "#@x0@ * @x1@#"]), index: "l0", RowCount: "1"),
        [796, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q796", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 314, labels: ["#@x0@ * @x1@#"]),
            index: "l0", RowCount: "1"),
        [797, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q797", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 315, labels: ["#@x0@ * @x1@#"]),
            index: "l0", RowCount: "1"),
        [798, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q798", [L(2, 6), L(2, 4)], "#@l0@ / @x0@#",
            ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ + 2#"], picture: 316, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "1"),

        // Multiplying and dividing
        [157, Choose, Write] = () => Simple("q157", [L(2, 6), L(2, 6), Is("@x0@*@x1@")],
            correct: "@x0@", wrong: ["@x0@+1", "@x0@-1", "@x0@+2", "@x0@-2", "@x0@+3"]),
        [166, Choose] = () => new Devide1(),
        [799, Choose, Write] = () => Simple("q799", [L(2, 5), L(2, 5)],
            correct: "#@x1@#", wrong: ["#@x1@ + 1#", "#@x1@ + 2#", "#@x1@ + 3#", "#@x1@ - 1#", "#@x1@ - 2#"], labels: ["#@x0@#", "#@x0@ * @x1@#"]),

        // Dividing by 2
        [135, Choose, Write] = () => Simple("q135", [L(4, 11, 2)],
            correct: "@x0@ / 2", wrong: ["(@x0@ / 2) + 1", "(@x0@ / 2) + 2", "(@x0@ / 2) - 1", "(@x0@ / 2) - 2", "(@x0@ / 2) + 3"], picture: 1935),
        [158, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q158", [L(2, 6)], "@l0@ / 2",
            ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2", "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"], picture: 62, labels: ["#@x0@ * 2#"]),
            index: "l0", RowCount: "0"),
        [159, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q159", [L(2, 6)], "@l0@ / 2",
            ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2", "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"], picture: 63, labels: ["#@x0@ * 2#"]),
            index: "l0", RowCount: "0"),

        // Dividing by 5
        [137, Choose, Write] = () => Simple("q137", [L(10, 26, 5).Counted("q137_two", "q137_more", "q137_over10")],
            correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 1", "(@x0@ / 5) + 2", "(@x0@ / 5) - 1", "(@x0@ / 5) + 4", "(@x0@ / 5) + 3"], picture: 3500),
        [160, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q160", [L(2, 6)], "@l0@ / 5",
            ["(@l0@ / 5) + 1", "(@l0@ / 5) - 1", "(@l0@ / 5) + 2"], picture: 64, labels: ["#@x0@ * 5#"]), index: "l0", RowCount: "0"),
        [161, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q161", [L(2, 6)], "@l0@ / 5",
            ["(@l0@ / 5) + 1", "(@l0@ / 5) - 1", "(@l0@ / 5) + 2"], picture: 65, labels: ["#@x0@ * 5#"]), index: "l0", RowCount: "0"),

        // Dividing by 3
        [138, Choose, Write] = () => Simple("q138", [L(6, 16, 3).Counted("q138_two", "q138_more", "q138_over10")],
            correct: "@x0@ / 3", wrong: ["(@x0@ / 3) + 1", "(@x0@ / 3) + 2", "(@x0@ / 3) - 1", "(@x0@ / 3) - 2", "(@x0@ / 3) + 3"], picture: 1938),
        [162, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q162", [L(2, 6)], "@l0@ / 3",
            ["(@l0@ / 3) + 1", "(@l0@ / 3) - 1", "(@l0@ / 3) + 2"], picture: 66, labels: ["#@x0@ * 3#"]), index: "l0", RowCount: "0"),
        [163, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q163", [L(2, 6)], "@l0@ / 3",
            ["(@l0@ / 3) + 1", "(@l0@ / 3) - 1", "(@l0@ / 3) + 2"], picture: 67, labels: ["#@x0@ * 3#"]), index: "l0", RowCount: "0"),

        // Dividing by 4
        [164, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q164", [L(2, 6)], "@l0@ / 4",
            ["(@l0@ / 4) + 1", "(@l0@ / 4) - 1", "(@l0@ / 4) + 2"], picture: 68, labels: ["#@x0@ * 4#"]), index: "l0", RowCount: "0"),
        [165, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q165", [L(2, 6)], "@l0@ / 4",
            ["(@l0@ / 4) + 1", "(@l0@ / 4) - 1", "(@l0@ / 4) + 2"], picture: 69, labels: ["#@x0@ * 4#"]), index: "l0", RowCount: "0"),

        // Division practice
        [139, Choose, Write] = () => Simple("q139", [L(10, 26, 5).Counted("q139_two", "q139_more", "q139_over10")],
            correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 2", "(@x0@ / 5) + 1", "(@x0@ / 5) - 1"], picture: 46),
        [140, Choose, Write] = () => Simple("q140", [L(2, 6).Counted("q140_two", "q140_more", "q140_over10")],
            correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 5) * 3", "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 47),
        [141, Choose, Write] = () => Simple("q141", [L(5, 16, 3).Counted("q141_two", "q141_more", "q141_over10")],
            correct: "@x0@ / 3", wrong: ["(@x0@ / 3) + 1", "(@x0@ / 3) + 2", "(@x0@ / 3) - 1", "(@x0@ / 3) - 2", "(@x0@ / 3) + 3"], picture: 48),
        [142, Choose, Write] = () => Simple("q142", [L(8, 21, 4).Counted("q142_two", "q142_more", "q142_over10")],
            correct: "@x0@ / 4", wrong: ["(@x0@ / 4) + 1", "(@x0@ / 4) + 2", "(@x0@ / 4) - 1", "(@x0@ / 4) - 2", "(@x0@ / 4) + 3"], picture: 49),
    };
}
