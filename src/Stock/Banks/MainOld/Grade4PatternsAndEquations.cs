using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// In 726 to 729 the answers are cell positions, row then column, counted from 0. Row 0 is the
    /// blank line and row 1 the headings, so 2,1 to 5,1 are the four results in the right column,
    /// one for each box; a row added above them would shift these positions. In 730 the last result
    /// is asked for instead: f0 = 3 shows 3, 6 and 9, the right answer is 12, and the wrong ones
    /// are 13, 11 and 14. In 704, l1 and l2 are labels counted from 0: x0 = 4 and x1 = 5 give 20 /
    /// 4 * 8 = 40.
    /// </summary>
    static readonly Section Grade4PatternsAndEquations = new()
    {
        // Number patterns
        [301, Choose, Write] = () => new Patterns1(),
        [302, Choose] = () => new Patterns2(),
        [303, Choose, Write] = () => new Patterns3(),

        // Pattern tables
        [304, Choose, Write] = () => new Patterns4(),
        [305, Choose] = () => new Patterns5(),
        [726, FillTable] = () => new TableFractionQuestion(Template("q726", [], "2,1", ["3,1", "4,1", "5,1"],
            boxes: 4, fractions: [F(2..8, 0, 1), F(2, 0, 1), F(3, 0, 1), F(4..7, 0, 1), F(1, 0, 1)]),
            textsTable: [[""], [Term("table_in"), Term("table_out")], ["@f4@", "@f0@"],
                ["@f1@", "#@f0@ * @f1@#"], ["@f2@", "#@f0@ * @f2@#"], ["@f3@", "#@f0@ * @f3@#"]],
            inTextBoxs: true),
        [727, FillTable] = () => new TableFractionQuestion(Template("q727", [], "2,1", ["3,1", "4,1", "5,1"],
            boxes: 4, fractions: [F(20..40, 0, 1), F(1, 0, 1), F(2, 0, 1), F(3, 0, 1), F(4..7, 0, 1)]),
            textsTable: [[""], [Term("table_in"), Term("table_out")], ["@f1@", "#@f0@ + @f1@#"],
                ["@f2@", "#@f0@ + @f2@#"], ["@f3@", "#@f0@ + @f3@#"], ["@f4@", "#@f0@ + @f4@#"]],
            inTextBoxs: true),
        [728, FillTable] = () => new TableFractionQuestion(Template("q728", [], "2,1", ["3,1", "4,1", "5,1"],
            boxes: 4, fractions: [F(5..10, 0, 1), F(20..30, 0, 1), F(10..20, 0, 1), F(40..60, 0, 1), F(30..40, 0, 1)]),
            textsTable: [[""], [Term("table_in"), Term("table_out")], ["@f2@", "#@f2@ - @f0@#"],
                ["@f1@", "#@f1@ - @f0@#"], ["@f4@", "#@f4@ - @f0@#"], ["@f3@", "#@f3@ - @f0@#"]],
            inTextBoxs: true),
        [729, FillTable] = () => new TableFractionQuestion(Template("q729", [], "2,1", ["3,1", "4,1", "5,1"],
            boxes: 4, fractions: [F(2..6, 0, 1), F(6..10, 0, 1), F(10..15, 0, 1), F(2..6, 0, 1), F(15..20, 0, 1)]),
            textsTable: [[""], [Term("table_in"), Term("table_out")], ["#@f3@ * @f0@#", "@f3@"],
                ["#@f1@ * @f0@#", "@f1@"], ["#@f2@ * @f0@#", "@f2@"], ["#@f4@ * @f0@#", "@f4@"]],
            inTextBoxs: true),

        // The missing number
        [306, Choose] = () => new Patterns6(),
        [307, Choose] = () => new Patterns7(),
        [313, Choose, Write] = () => new Patterns8(),
        [314, Choose] = () => new Patterns9(),
        [705, Choose, Write] = () => Simple("q705", [L(4, 10)],
            correct: "#(4 * @x0@) + @x0@#", wrong: ["#(4 * (@x0@ + 1)) + @x0@#", "#(4 * (@x0@ - 1)) + @x0@#",
                "#(4 * (@x0@ + 2)) + @x0@#", "(4 * (@x0@ - 2)) + @x0@", "(4 * (@x0@ - 3)) + @x0@"],
            picture: 256),

        // Expressions
        [315, Choose, Write] = () => new Patterns10(),
        [704, Choose, Write] = () => Simple("q704", [L(3, 6), L(3, 9)],
            correct: "#(@l1@ / @l2@) * 8#", wrong: ["#(@l1@ / @l2@) * 8 + 2#", "#(@l1@ / @l2@) * 8 - 2#", "#(@l1@ / @l2@) * 8 + 4#"],
            picture: 255, labels: ["#@x0@# m", "@x0@ * @x1@", "@x0@"]),
        [730, ChooseFormula] = () => new TableFractionQuestion(Template("q730", [], "#@f0@ * @f4@#",
            ["#@f0@ * @f4@,r0 + @f1@#", "#@f0@ * @f4@,r0 - @f1@#", "#@f0@ * @f4@,r0 + @f2@#"],
            boxes: 0, fractions: [F(1..4, 0, 1), F(1, 0, 1), F(2, 0, 1), F(3, 0, 1), F(4, 0, 1)]),
            textsTable: [[""], [Term("q730_a"), Term("q730_b")], ["@f1@", "#@f1@ * @f0@#"],
                ["@f2@", "#@f2@ * @f0@#"], ["@f3@", "#@f3@ * @f0@#"], ["@f4@", "?"]],
            inTextBoxs: false),
    };
}
