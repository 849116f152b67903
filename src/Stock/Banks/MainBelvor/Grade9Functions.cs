/*
 * Builds the Grade 9 function questions: evaluating a rule, domain and range, telling functions
 * from other relations, reading line charts, and parabolas with their vertex, axis and shifts.
 * Each entry pairs a question number with a lambda that makes one question or a set of variants
 * when called. Variables are drawn or derived first, labels are computed from them, and answers
 * may then refer to either by zero-based position. Line questions share OfLine and PointsOfLine,
 * while most of the early parabola questions go through Parabola, which fixes the order of
 * variables and labels. Reordering any of these shared lists changes the meaning of answers in
 * many entries.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>
    /// Some labels exist to carry intermediate results into the answer: in 5277, labels 2 and 3
    /// hold g(x4) and g(x5), so x3·g(x4) + g(x5) needs only l2 and l3. Chart entries list their
    /// labels as coordinate pairs; in 5444 the second and third points share a height and lie x4
    /// apart, so x4 is the length of the flat stretch. In 5287 the No variants repeat a first
    /// coordinate with a different second one, which breaks the rule of a function. Entries 5488 to
    /// 5492 set x3 = -2·x0·x1, placing the vertex at t = x1.
    /// </summary>
    static readonly Section Grade9Functions = new()
    {
        // Relations and functions
        [5275, Choose, Write] = () => Variants(
            Simple("q5275", [L(2, 5), L(3, 15), L(-5, 10)], correct: "#@x0@ * @x2@ + @x1@#", wrong: ["##@x2@", "#@x0@ * (@x2@ + @x1@)#", "#@x0@ * @x2@#"],
                labels: ["##f(x) = @x0@x + @x1@", "##f(@x2@)"]),
            Simple("q5275", [L(2, 5), L(3, 8), L(-5, 10), L(1, 12)],
                correct: "#(@x0@ * @x2@ + @x1@) + @x3@#", wrong: ["#(@x0@ * @x2@ + @x1@) * -1 + @x3@#", "#@x0@ * @x2@ + @x1@#", "#@x2@ + @x3@#"],
                labels: ["##f(x) = @x0@x + @x1@", "##f(@x2@) + @x3@"]),
            Simple("q5275", [L(5, 15), L(-5, 10)], correct: "#@x0@ - @x1@#", wrong: ["#@x1@#", "#(@x0@ - @x1@) * -1#", "#@x0@ + @x1@#"],
                labels: ["##g(x) = @x0@ - x", "##g(@x1@)"]),
            Simple("q5275", [L(5, 15), L(-5, 10), L(3, 10)],
                correct: "#@x0@ - @x1@ + @x2@#", wrong: ["##@x1@", "#(@x0@ - @x1@ + @x2@) * -1#", "#@x0@ + @x1@ + @x2@#"],
                labels: ["##g(x) = @x0@ - x", "##g(@x1@) + @x2@"]),
            Simple("q5275", [L(2, 5), L(3, 15), L(-5, 10)], correct: "#@x1@ - @x0@ * @x2@#", wrong: ["##@x2@", "#@x1@ - @x0@#", "#@x0@ * @x2@#"],
                labels: ["##f(x) = @x1@ - @x0@x", "##f(@x2@)"])),
        [5276, Choose, Write] = () => Variants(
            Simple("q5276", [L(2, 5), L(3, 15), L(-5, 10)], correct: "##@x2@", wrong: ["##@x1@", "#@x2@ + 1#", "#@x2@ * -1#"],
                labels: ["##f(x) = @x0@x + @x1@", "f(x) = #@x0@ * @x2@ + @x1@#"]),
            Simple("q5276", [L(2, 5), L(3, 25), L(-5, 10), L(1, 12)], correct: "##@x1@", wrong: ["##@x0@", "#(@x0@ - @x1@) * -1#", "#@x0@ + @x1@#"],
                labels: ["##g(x) = @x0@ - x", "g(x) = #@x0@ - @x1@#"]),
            Simple("q5276", [L(2, 5), L(3, 25), L(-5, 10)], correct: "##@x2@", wrong: ["##@x1@", "#(@x0@ - @x1@) * -1#", "#@x1@ - @x0@#"],
                labels: ["##f(x) = @x1@ - @x0@x", "f(x) = #@x1@ - @x0@ * @x2@#"])),
        [5277, Choose, Write] = () => Variants(
            Simple("q5277", [L(2, 4), L(2, 5), L(3, 9), L(-5, 0)],
                correct: "#@x0@ * @x3@ * @x3@ + @x1@ * @x3@ - @x2@#",
                wrong: ["#@x0@ * @x3@ * @x3@ + @x1@ * @x3@#", "#(@x0@ * @x3@ * @x3@ + @x1@ * @x3@ - @x2@) * -1#", "#@x0@ + @x1@ - @x2@#"],
                labels: ["##g(x) = @x0@x^2 + @x1@x - @x2@", "##g(@x3@)"]),
            Simple("q5277", [L(2, 4), L(2, 5), L(3, 9), L(2, 4), L(0, 3), L(-2, 0)],
                correct: "#@x3@ * @l2@ + @l3@#", wrong: ["#@l2@ + @l3@#", "#@x3@ * @l2@#", "#@x3@ * @l2@ + (@l3@*-1)#"],
                labels: ["##g(x) = @x0@x^2 + @x1@x - @x2@", "##@x3@g(@x4@) + g(@x5@)",
                    "#@x0@ * @x4@ * @x4@ + @x1@ * @x4@ - @x2@#", "#@x0@ * @x5@ * @x5@ + @x1@ * @x5@ - @x2@#"]),
            Simple("q5277", [L(2, 4)], correct: "#(@x0@ + 1) / (@x0@ - 1)#", wrong: ["#(@x0@ - 1)#", "#(@x0@ + 1)#", "#((@x0@ + 1) / (@x0@ - 1))*-1#"],
                labels: ["##h(x) = \\frac{x + 1}{x - 1}", "##h(@x0@)"]),
            Simple("q5277", [L(0), L(2, 4), L(2, 4)], correct: "#@x1@ * @l2@ - @l3@#", wrong: ["#@l2@ - @l3@#", "#@x1@ * @l2@#", "##@l2@"],
                labels: ["##h(x) = \\frac{x + 1}{x - 1}", "##@x1@h(@x0@) - h(@x2@)", "#(@x0@ + 1) / (@x0@ - 1)#", "#(@x2@ + 1) / (@x2@ - 1)#"]),
            Simple("q5277", [L(2, 4), L(4, 13), L(2, 5)],
                correct: "#(@x2@*@x2@) + (@x0@*@x2@) + @x1@#", wrong: ["#@x2@ + (@x0@*@x2@) + @x1@#", "#@x2@ + @x0@ + @x1@#", "#@x1@#"],
                labels: ["##f(x) = x^2 + @x0@x + @x1@", "##f(@x2@)"])),
        [5278, Choose, Write] = () => Variants(
            Simple("q5278", [L(2, 5), L(2, 9), L(-3, 3)],
                correct: "#@x2@ * @x2@ * @x2@ - @x0@ * @x2@ + @x1@#",
                wrong: ["#@x2@ * @x2@ - @x0@ * @x2@ + @x1@#", "#(@x2@ * @x2@ * @x2@ - @x0@ * @x2@ + @x1@) * -1#", "#@x2@ * @x2@ * @x2@ - @x0@ * @x2@#"],
                labels: ["##h(x) = x^3 - @x0@x + @x1@", "##h(@x2@)"]),
            Simple("q5278", [L(2, 4), L(2, 5), L(2, 4), L(2, 4), L(0, 3)],
                correct: "#@l2@ - @x2@ * @l3@#", wrong: ["#@l3@ - @x2@ * @l2@#", "#@l3@ + @x2@ * @l2@#", "#@l3@ - @l2@#"],
                labels: ["##g(x) = x^3 - @x0@x + @x1@", "##g(@x3@) - @x2@g(@x4@)",
                    "#@x3@ * @x3@ * @x3@ - @x0@ * @x3@ + @x1@#", "#@x4@ * @x4@ * @x4@ - @x0@ * @x4@ + @x1@#"])),
        [5279, Choose, Write] = () => Variants(
            Simple("q5279_1", [L(3, 11)], correct: "#343 * @x0@#", wrong: ["#343 * (@x0@ - 1)#", "#343 * @x0@ * 2#", "##343"],
                labels: ["##d(t) = 343t"]),
            Simple("q5279_2", [L(3, 15, 2), Is("@x0@ * 343")],
                correct: "##@x0@", wrong: ["#@x0@ + 2#", "#@x0@ - 2#", "#@x0@ + 1#"], labels: ["##d(t) = 343t"])),
        [5280, ChooseFormula] = () => Variants(
            Simple("q5280_1", [L(7, 15), L(10, 30, 5)], correct: "#@x0@ * @x1@#", wrong: ["#@x0@ * @x1@ + 10#", "#@x0@ * @x1@ - 10#", "#@x0@ + @x1@#"],
                picture: 3339, labels: ["##d(x) = @x0@x"]),
            Simple("q5280_2", [L(5, 15, 2), L(30, 50, 10), Is("@x0@ * @x1@")],
                correct: "##[0, @x1@]", wrong: ["##(-\\infty, @x1@]", "##(-\\infty, \\infty)", "[0, #@x1@ * @x0@#]"],
                picture: 3339, labels: ["##d(x) = @x0@x"]),
            Simple("q5280_3", [L(5, 15, 2), L(30, 50, 10), Is("@x0@ * @x1@")],
                correct: "##[0, @x2@]", wrong: ["##[0, @x1@]", "##(-\\infty, @x2@]", "##(-\\infty, \\infty)", "##[@x2@, 0]"],
                picture: 3339, labels: ["##d(x) = @x0@x"])),
        [5285, Choose] = () => Variants(
            Simple("q5285_1", OfLine,
                correct: "##\\{@l0@, @l2@, @l4@, @l6@, @l8@\\}",
                wrong: ["##\\{@l1@, @l3@, @l5@, @l7@, @l9@\\}", "##\\{@l1@, @l3@, @l5@, @l7@\\}", "##\\{@l0@, @l2@, @l4@, @l6@\\}"],
                picture: 2423, labels: PointsOfLine),
            Simple("q5285_2", OfLine,
                correct: "##\\{@l1@, @l3@, @l5@, @l7@, @l9@\\}",
                wrong: ["##\\{@l0@, @l2@, @l4@, @l6@, @l8@\\}", "##\\{@l1@, @l3@, @l5@, @l7@\\}", "##\\{@l0@, @l2@, @l4@, @l6@\\}"],
                picture: 2423, labels: PointsOfLine),
            Simple("q5285_3", OfLineWithPoints,
                correct: "##\\{@x3@, @x5@, @x7@, @x9@\\}", wrong: ["##\\{@x4@, @x6@, @x8@, @x10@\\}", "##\\{@x3@, @x5@, @x7@\\}", "##\\{@x4@, @x6@, @x8@\\}"],
                labels: ["##\\{(@x3@, @x4@), (@x5@, @x6@), (@x7@, @x8@), (@x9@, @x10@)\\}"]),
            Simple("q5285_4", OfLineWithPoints,
                correct: "##\\{@x4@, @x6@, @x8@, @x10@\\}", wrong: ["##\\{@x3@, @x5@, @x7@, @x9@\\}", "##\\{@x3@, @x5@, @x7@\\}", "##\\{@x4@, @x6@, @x8@\\}"],
                labels: ["##\\{(@x3@, @x4@), (@x5@, @x6@), (@x7@, @x8@), (@x9@, @x10@)\\}"])),
        [5287, Either] = () => Variants(
            Simple("q5287_1", OfLine, correct: Yes, wrong: [No], picture: 2423, labels: PointsOfLine),
            Simple("q5287_2", OfLineWithPoints, correct: Yes, wrong: [No],
                labels: ["##\\{(@x3@, @x4@), (@x5@, @x6@), (@x7@, @x8@), (@x9@, @x10@)\\}"]),
            Simple("q5287_1", OfLine, correct: No, wrong: [Yes], picture: 2423, labels: [.. PointsOfLine[..6], "##@x2@", .. PointsOfLine[7..]]),
            Simple("q5287_2", OfLineWithPoints, correct: No, wrong: [Yes],
                labels: ["##\\{(@x3@, @x4@), (@x5@, @x6@), (@x7@, @x8@), (@x3@, @x10@)\\}"])),
        [5296, ChooseFormula] = () => Variants(
            Simple("q5296_1", OfLine,
                correct: "##\\{@l0@, @l1@, @l2@\\}", wrong: ["##\\{@l3@, @l4@, @l5@, @l6@\\}", "##\\{@l1@, @l3@, @l5@\\}", "##\\{@l0@, @l2@, @l4@, @l6@\\}"],
                picture: 2425, labels: ["#@x2@#", "#@x2@ - 1#", "#@x2@ - 3#", "#@x0@ * (@x2@) - @x1@#",
                    "#@x0@ * (@x2@ - 1) - @x1@#", "#@x0@ * (@x2@ - 4) - @x1@#", "#@x0@ * (@x2@ - 3) - @x1@#"]),
            Simple("q5296_2", OfLine,
                correct: "##\\{@l3@, @l4@, @l5@\\}", wrong: ["##\\{@l0@, @l1@, @l2@\\}", "##\\{@l0@, @l1@, @l5@\\}", "##\\{@l0@, @l2@, @l4@\\}"],
                picture: 2426,
                labels: ["#@x2@#", "#@x2@ - 1#", "#@x2@ - 3#", "#@x0@ * (@x2@) - @x1@#", "#@x0@ * (@x2@ - 1) - @x1@#", "#@x0@ * (@x2@ - 3) - @x1@#"])),
        [5297, Either] = () => Variants(
            Simple("q5297", OfLine, correct: No, wrong: [Yes],
                picture: 2425, labels: ["#@x2@#", "#@x2@ - 1#", "#@x2@ - 3#", "#@x0@ * (@x2@) - @x1@#",
                    "#@x0@ * (@x2@ - 1) - @x1@#", "#@x0@ * (@x2@ - 4) - @x1@#", "#@x0@ * (@x2@ - 3) - @x1@#"]),
            Simple("q5297", OfLine, correct: Yes, wrong: [No],
                picture: 2426,
                labels: ["#@x2@#", "#@x2@ - 1#", "#@x2@ - 3#", "#@x0@ * (@x2@) - @x1@#", "#@x0@ * (@x2@ - 1) - @x1@#", "#@x0@ * (@x2@ - 3) - @x1@#"])),

        // Reading graphs

        // Reading graphs
        [5443, Choose, Write] = () => new ChartQuestions(Template("q5443",
            [L(0), L(0), L(4, 7, 2), L(6, 11, 2), L(4, 7, 2), Is("@x2@ + @x4@"), Is("@x3@"), L(4, 9, 2), Is("@x5@ + @x7@"), L(0)], "#@x8@-@x4@#",
            ["##@x4@", "##@x8@", "#@x8@ + 1#"], labels: [.. Values(0..4), "@x5@", "@x6@", "@x8@", "@x9@"]),
            chartList: OneLine(new("q5443_x", 0, 20, 2), new("q5443_y", 0, 14, 2))),
        [5444, Choose, Write] = () => new ChartQuestions(Template("q5444",
            [L(0), L(0), L(4, 7, 2), L(6, 11, 2), L(4, 7, 2), Is("@x2@ + @x4@"), Is("@x3@"), L(4, 9, 2), Is("@x5@ + @x7@"), L(0)], "##@x4@",
            ["#@x4@ + 1#", "#@x4@ - 1#", "##@x8@"], labels: [.. Values(0..4), "@x5@", "@x6@", "@x8@", "@x9@"]),
            chartList: OneLine(new("q5443_x", 0, 20, 2), new("q5443_y", 0, 14, 2))),
        [5445, Choose, Write] = () => new ChartQuestions(Template("q5445", [L(0), L(0), L(150), L(5), L(1, 5), L(30, 151, 30)], "#@x4@ * 30#",
            ["#(@x4@ - 1) * 30#", "#(@x4@ + 1) * 30#", "##@x4@"], labels: Values(0..4)),
            chartList: OneLine(new("q5445_x", 0, 150, 30), new("q5445_y", 0, 5))),
        [5446, Choose, Write] = () => new ChartQuestions(Template("q5446", [L(0), L(0), L(150), L(5), L(1, 5), L(30, 150, 30)], "#@x5@ / 30#",
            ["#(@x5@ - 30) / 30#", "#(@x5@ + 30) / 30#", "##@x5@"], labels: Values(0..4)),
            chartList: OneLine(new("q5445_x", 0, 150, 30), new("q5445_y", 0, 5))),
        [5459, Choose, Write] = () => new ChartQuestions(Template("q5459",
            [L(0), L(0), L(1), L(200, 401, 200), L(2), L(600, 801, 200), L(3, 5), Is("@x5@"), L(5), L(1000, 1201, 200), L(2, 8)],
            "##@x9@", ["##@x5@", "#@x9@+200#", "##@x3@"],
            labels: Values(0..10)),
            chartList: OneLine(new("q5459_x", 0, 5), new("q5459_y", 0, 1200, 200))),
        [5460, Choose, Write] = () => new ChartQuestions(Template("q5460",
            [L(0), L(0), L(1), L(200, 401, 200), L(2), L(600, 801, 200), L(3, 5), Is("@x5@"), L(5), L(1200), L(2, 8)], "#@x6@ - @x4@#",
            ["##@x6@", "##@x4@", "##5"], labels: Values(0..10)),
            chartList: OneLine(new("q5459_x", 0, 5), new("q5459_y", 0, 1200, 200))),
        [5461, Choose, Write] = () => new ChartQuestions(Template("q5461",
            [L(0), L(0), L(1), L(200, 401, 200), L(2), L(600, 801, 200), L(3, 5), Is("@x5@"), L(5), L(1200), L(2, 8)], "#(1200 - @x7@) / (@x8@ - @x6@)#",
            ["##1200", "#(1200 - @x7@) / (@x8@ - @x6@) + 300#", "#(@x5@ - @x3@) / (@x4@ - @x2@)#"], labels: Values(0..10)),
            chartList: OneLine(new("q5459_x", 0, 5), new("q5459_y", 0, 1200, 200))),
        [5467, Choose, Write] = () => new ChartQuestions(Template("q5467", [L(0), L(0), L(4, 7), L(5, 16, 5), L(10), L(50, 61, 5),
                L(15), Is("@x5@"), L(0), L(20, 36, 5), Is("@x2@"), Is("@x9@"), L(10), Is("@x5@"), L(15), Is("@x5@")],
            "##@x9@", ["#@x9@ - 5#", "#@x9@ + 5#", "##0"], labels: Values(0..16)),
            chartList: TwoLines(new("q5467_x", 0, 15, 5), new("q5467_y", 0, 70, 10),
                "q5467_b", "q5467_r", title: "q5467_t")),
        [5468, Choose, Write] = () => new ChartQuestions(Template("q5468", [L(0), L(0), L(4, 7), L(5, 16, 5), L(10), L(50, 61, 5),
                L(15), Is("@x5@"), L(0), L(20, 36, 5), Is("@x2@"), Is("@x9@"), L(10), Is("@x5@"), L(15), Is("@x5@")],
            "#10-@x2@#", ["#(10-@x2@) + 2#", "#(10-@x2@) + 5#", "#(10-@x2@) - 2#"], labels: Values(0..16)),
            chartList: TwoLines(new("q5467_x", 0, 15), new("q5467_y", 0, 70, 10),
                "q5467_b", "q5467_r", title: "q5467_t")),

        // Quadratic functions
        [5475, ChooseFormula] = () => Variants(
            Parabola("q5475", L(2, 6), L(1, 4), "@x0@x^2", correct: "##x = @x1@", wrong: ["x = #-@x1@#", "x = #-2 * @x1@#", "x = #@x1@ * @x0@#"]),
            Parabola("q5475", L(1), L(1, 4), "x^2", correct: "##x = @x1@", wrong: ["x = #-@x1@#", "x = #2 * @x1@#", "x = #-2 * @x1@#"])),
        [5476, ChooseFormula] = () => Variants(
            Parabola("q5476", L(2, 6), L(1, 4), "@x0@x^2", correct: "##(@x1@, @l1@)", wrong: ["(#-@x1@#, @l1@)", "(#@x1@ - 1#, @l1@)", "(@x1@, #@l1@ + 1#)"]),
            Parabola("q5476", L(1), L(1, 4), "x^2", correct: "##(@x1@, @l1@)", wrong: ["(#-@x1@#, @l1@)", "(#@x1@ - 1#, @l1@)", "(@x1@, #@l1@ + 1#)"])),
        [5477, ChooseFormula] = () => Variants(
            Parabola("q5477", L(2, 6), L(1, 4), "@x0@x^2", correct: "##@l1@", wrong: ["#@l1@ + 1#", "#@l1@ - 1#", "#@l1@ - @x2@#"]),
            Parabola("q5477", L(1), L(1, 4), "x^2", correct: "##@l1@", wrong: ["#@l1@ + 1#", "#@l1@ - 1#", "#@l1@ - @x2@#"]),
            Parabola("q5477", L(-5, -1), L(1, 4), "@x0@x^2",
                correct: "##@l1@", wrong: ["#@l1@ + 1#", "#@l1@ - 1#", "#@x0@*@x1@*@x1@ - @x3@*@x1@#"], down: true),
            Parabola("q5477", Decimal(-5, -5, 1), L(2, 7, 2), "-\\frac{1}{2}x^2",
                correct: "##@l1@", wrong: ["#@l1@ + 1#", "#@l1@ - 1#", "#@l1@ - @x2@#"], down: true),
            Parabola("q5477", Decimal(25, 25, 2), L(4, 7, 2), "\\frac{1}{4}x^2", correct: "##@l1@", wrong: ["#@l1@ + 1#", "#@l1@ - 1#", "#@l1@ - 2#"])),
        [5478, ChooseFormula] = () => Variants(
            Parabola("q5478", L(2, 6), L(1, 4), "@x0@x^2", correct: "##(-\\infty, \\infty)", wrong: ["##[@x1@, \\infty)", "##(-\\infty, @x1@]", "##[0, @x1@]"]),
            Parabola("q5478", L(1), L(1, 4), "x^2", correct: "##(-\\infty, \\infty)", wrong: ["##[@x1@, \\infty)", "##(-\\infty, @x1@]", "##[0, @x1@]"]),
            Parabola("q5478", L(-5, -1), L(1, 4), "@x0@x^2",
                correct: "##(-\\infty, \\infty)", wrong: ["##[@x1@, \\infty)", "##(-\\infty, @x1@]", "##[0, @x1@]"], down: true),
            Parabola("q5478", Decimal(-25, -25, 2), L(4, 7, 2), "-\\frac{1}{4}x^2",
                correct: "##(-\\infty, \\infty)", wrong: ["##[@x1@, \\infty)", "##(-\\infty, @x1@]", "##[0, @x1@]"], down: true)),
        [5479, ChooseFormula] = () => Variants(
            Parabola("q5479", L(2, 6), L(1, 4), "@x0@x^2",
                correct: "##[@l1@, \\infty)", wrong: ["##(-\\infty, \\infty)", "##(-\\infty, @l1@]", "(-\\infty, #@l1@ + 1#]"]),
            Parabola("q5479", L(1), L(1, 4), "x^2",
                correct: "##[@l1@, \\infty)", wrong: ["##(-\\infty, \\infty)", "##(-\\infty, @l1@]", "(-\\infty, #@l1@ + 1#]"]),
            Parabola("q5479", L(-5, -1), L(1, 4), "@x0@x^2",
                correct: "##(-\\infty, @l1@]", wrong: ["##[@l1@, \\infty)", "##(-\\infty, \\infty)", "(-\\infty, #@l1@ + 1#]"], down: true)),
        [5488, ChooseFormula] = () => Simple("q5488", [L(-6, -2), L(3, 6), L(60, 121, 10), Is("@x0@*@x1@*-2")],
            correct: "##t = @x1@", wrong: ["t = #-@x1@#", "t = #2 * @x1@#", "t = #@x0@ * @x1@#"],
            picture: 2524, labels: ["##h(t) = @x0@t^2 + @x3@t + @x2@", "#@x0@*@x1@*@x1@ + @x3@*@x1@ + @x2@#"]),
        [5489, ChooseFormula] = () => Simple("q5489", [L(-6, -2), L(3, 6), L(60, 121, 10), Is("@x0@*@x1@*-2")],
            correct: "##(@x1@, @l1@)", wrong: ["(#-@x1@#, @l1@)", "(#@x1@ - 1#, @l1@)", "(@x1@, #@l1@ + 1#)"],
            picture: 2524, labels: ["##h(t) = @x0@t^2 + @x3@t + @x2@", "#@x0@*@x1@*@x1@ + @x3@*@x1@ + @x2@#"]),
        [5490, ChooseFormula] = () => Simple("q5490", [L(-6, -2), L(3, 6), L(60, 121, 10), Is("@x0@*@x1@*-2")],
            correct: "##@l1@", wrong: ["##@x2@", "#-@l1@#", "#@l1@ - @x2@#"],
            picture: 2524, labels: ["##h(t) = @x0@t^2 + @x3@t + @x2@", "#@x0@*@x1@*@x1@ + @x3@*@x1@ + @x2@#"]),
        [5491, ChooseFormula] = () => Simple("q5491", [L(-6, -2), L(3, 6), L(60, 121, 10), Is("@x0@*@x1@*-2")],
            correct: "##(-\\infty, \\infty)", wrong: ["##[@x1@, \\infty)", "##(-\\infty, @x1@]", "##[0, @x1@]"],
            picture: 2524, labels: ["##h(t) = @x0@t^2 + @x3@t + @x2@", "#@x0@*@x1@*@x1@ + @x3@*@x1@ + @x2@#"]),
        [5492, ChooseFormula] = () => Simple("q5492", [L(-6, -2), L(3, 6), L(60, 121, 10), Is("@x0@*@x1@*-2")],
            correct: "##(-\\infty, @l1@]", wrong: ["##[@l1@, \\infty)", "##(-\\infty, \\infty)", "(-\\infty, #@l1@ + 1#]"],
            picture: 2524, labels: ["##h(t) = @x0@t^2 + @x3@t + @x2@", "#@x0@*@x1@*@x1@ + @x3@*@x1@ + @x2@#"]),
        [5497, ChooseFormula] = () => Variants(
            Simple("q5497", [L(2, 6).Counted("unit_01", "unit_02", "unit_03"), Is("@x0@ - 1").Counted("unit_04", "unit_05", "unit_06")],
                correct: Word("q5497_1"), wrong: [Word("q5497_2"), Word("q5497_3"), Word("q5497_4")],
                labels: ["##f(x) = x^2", "##g(x) = x^2 + @x0@"]),
            Simple("q5497", [L(2, 6).Counted("unit_01", "unit_02", "unit_03"), Is("@x0@ - 1").Counted("unit_04", "unit_05", "unit_06")],
                correct: Word("q5497_2"), wrong: [Word("q5497_1"), Word("q5497_3"), Word("q5497_4")],
                labels: ["##f(x) = x^2", "##g(x) = x^2 - @x0@"])),
        [5516, ChooseFormula] = () => Variants(
            Simple("q5516", [L(2, 6).Counted("unit_01", "unit_02", "unit_03"), Is("@x0@ - 1").Counted("unit_04", "unit_05", "unit_06")],
                correct: Word("q5516_1"), wrong: [Word("q5516_2"), Word("q5516_3"), Word("q5497_1")],
                labels: ["##f(x) = x^2", "##g(x) = (x - @x0@)^2"]),
            Simple("q5516", [L(2, 6).Counted("unit_01", "unit_02", "unit_03"), Is("@x0@ - 1").Counted("unit_04", "unit_05", "unit_06")],
                correct: Word("q5516_2"), wrong: [Word("q5516_1"), Word("q5516_3"), Word("q5497_2")],
                labels: ["##f(x) = x^2", "##g(x) = (x + @x0@)^2"])),
        [5517, ChooseFormula] = () => Variants(
            Simple("q5517", [L(2, 5).Counted("unit_01", "unit_02", "unit_03")],
                correct: Word("q5517_5"), wrong: [Word("q5517_1"), Word("q5517_3"), Word("q5517_4")],
                labels: ["##f(x) = x^2", "##g(x) = \\frac{1}{@x0@}x^2", "##\\frac{1}{@x0@}", "\\frac{1}{#@x0@ + 1#}"]),
            Simple("q5517", [L(2, 5).Counted("unit_01", "unit_02", "unit_03")],
                correct: Word("q5517_1"), wrong: [Word("q5517_2"), Word("q5517_3"), Word("q5517_4")],
                labels: ["##f(x) = x^2", "##g(x) = @x0@x^2", "##@x0@", "#@x0@ + 1#"])),
        [5518, ChooseFormula] = () => Variants(
            Simple("q5518", [], correct: "##x = 0", wrong: ["##x = -1", "##x = 1", "##x = -2"], picture: 2530),
            Simple("q5518", [], correct: "##x = 2", wrong: ["##x = -1", "##x = 0", "##x = -2"], picture: 2534),
            Simple("q5518", [], correct: "##x = 3", wrong: ["##x = -1", "##x = 2", "##x = -3"], picture: 2533)),
        [5519, ChooseFormula] = () => Variants(
            Simple("q5519", [], correct: "##(0, 4)", wrong: ["##(1, 4)", "##(0, 2)", "##(4, 0)"], picture: 2531),
            Simple("q5519", [], correct: "##(1, 0)", wrong: ["##(1, 1)", "##(0, 1)", "##(0, 3)"], picture: 2536),
            Simple("q5519", [], correct: "##(3, -1)", wrong: ["##(1, 3)", "##(-1, 3)", "##(3, 1)"], picture: 2533)),
        [5520, ChooseFormula] = () => Variants(
            Simple("q5520", [], correct: "##-1", wrong: ["##0", "##-2", "##1"], picture: 2535),
            Simple("q5520", [], correct: "##3", wrong: ["##1", "##0", "##2"], picture: 2538),
            Simple("q5520", [], correct: "##0", wrong: ["##-1", "##4", "##1"], picture: 2536)),
        [5521, ChooseFormula] = () => Variants(
            Simple("q5521", [], correct: "##(-\\infty, \\infty)", wrong: ["##[4, \\infty)", "##(-\\infty, 2]", "##[0, 4]"], picture: 2537),
            Simple("q5521", [], correct: "##(-\\infty, \\infty)", wrong: ["##[4, \\infty)", "##(-\\infty, 2]", "##[0, 4]"], picture: 2530),
            Simple("q5521", [], correct: "##(-\\infty, \\infty)", wrong: ["##[4, \\infty)", "##(-\\infty, 2]", "##[0, 4]"], picture: 2533)),
        [5522, ChooseFormula] = () => Variants(
            Simple("q5522", [], correct: "##(-\\infty, 3]", wrong: ["##[3, \\infty)", "##(-\\infty, \\infty)", "##(-\\infty, 0]"],
                picture: 2539),
            Simple("q5522", [], correct: "##[-1, \\infty)", wrong: ["##(-\\infty, -1]", "##[1, \\infty)", "##[0, \\infty)"], picture: 2530),
            Simple("q5522", [], correct: "##(-\\infty, 4]", wrong: ["##[4, \\infty)", "##(-\\infty, \\infty)", "##(-\\infty, 0]"],
                picture: 2537)),
        [5523, ChooseFormula] = () => Variants(
            Simple("q5523", [], correct: "##-(x - 2)^2 + 3", wrong: ["##(x - 2)^2 + 3", "##-(x - 3)^2 + 2", "##-(x + 3)^2 - 2"], picture: 2538),
            Simple("q5523", [], correct: "##(x - 2)^2 - 1", wrong: ["##-(x - 2)^2 - 1", "##(x - 2)^2 + 1", "##(x + 2)^2 + 1"], picture: 2535),
            Simple("q5523", [], correct: "##-x^2 + 3", wrong: ["##x^2 + 3", "##-x^2 - 3", "##x^2 - 3"], picture: 2532)),
        [5524, ChooseFormula] = () => Variants(
            Simple("q5524", [], correct: "##2(x - 1)^2 - 1", wrong: ["##-2(x - 1)^2 - 1", "##\\frac{1}{2}(x - 1)^2 + 1", "##2x^2 - 1"],
                picture: 2540),
            Simple("q5524", [], correct: "##-2(x + 1)^2 + 3", wrong: ["##-2(x + 3)^2 + 1", "##\\frac{1}{2}(x + 1)^2 - 1", "##2(x + 1)^2 + 3", "##2x^2 + 3"],
                picture: 2541),
            Simple("q5524", [],
                correct: "##\\frac{1}{2}(x - 1)^2 + 1", wrong: ["##-\\frac{1}{2}(x - 1)^2 + 1", "##-\\frac{1}{2}(x - 1)^2 - 1", "##2(x - 1)^2 - 1"],
                picture: 2542),
            Simple("q5524", [], correct: "##-\\frac{1}{2}x^2 + 4", wrong: ["##\\frac{1}{2}x^2 + 4", "##-\\frac{1}{2}x^2", "##2(x - 1)^2 + 4"],
                picture: 2543)),
    };

    // ---- functions

    /// <summary>Points of the line y = x0 · x + x1: the one at x = x2, and others on its left.</summary>
    static Variables OfLine => [L(2, 5), L(3, 15), L(4, 7)];
    /// <summary>
    /// Gives ten labels, a first and a second coordinate for each step back from x2, so even labels
    /// are first coordinates and odd ones second. With x0 = 2, x1 = 5, x2 = 6 they are 6, 17, 5,
    /// 15, 3, 11, 2, 9, 0, 5. The order matters: 5285 picks the domain from even labels, and 5287
    /// replaces label 6, which is x2 - 4, with x2 to repeat a first coordinate. OfLineWithPoints
    /// strips the outer # signs to reuse the same expressions as variables x3 to x12, so each
    /// string must stay a single expression between one pair of signs.
    /// </summary>
    static string[] PointsOfLine => [.. new[] { 0, 1, 3, 4, 6 }.SelectMany(back => new[] { $"#@x2@ - {back}#", $"#@x0@ * (@x2@ - {back}) + @x1@#" })];
    /// <summary>The same line, its points among the variables.</summary>
    static Variables OfLineWithPoints => [.. OfLine, .. PointsOfLine.Select(number => Is(number.Trim('#')))];

    /// <summary>A function a · (x - x1)² + …: its rule is label 0, the second coordinate of its vertex label 1.</summary>
    static SimpleQuestion Parabola(string text, Limitation a, Limitation vertex, string square, string correct, string[] wrong, bool down = false)
    {
        // Picks the sign so that x3, the size of the middle coefficient, comes out positive and
        // the rule never shows a doubled sign such as "- -12x". This needs a positive vertex and a
        // down flag that matches the sign of a. Opening up, a = 3 and x1 = 2 give x3 = 3·2·2 = 12,
        // written "- 12x". Opening down, a = -2 and x1 = 3 give x3 = -2·3·-2 = 12, written "+
        // 12x". In both cases the middle coefficient equals -2·a·x1, which is what puts the vertex
        // at x1.
        var (sign, two) = down ? ("+", "-2") : ("-", "2");
        // The order is fixed: a is x0, the vertex x1, the constant term x2 and the middle
        // coefficient x3, and callers' answers use these positions and label 1. Label 1 puts x1
        // into the rule and equals x2 - a·x1²: for a = 3, x1 = 2, x2 = 5 it is 12 - 24 + 5 = -7.
        // The square text is only shown, while the arithmetic uses x0, so the two must agree, as
        // with ¼ and 0.25. Fractional callers pass even vertices to keep results whole: a = 0.25,
        // x1 = 6 gives x3 = 3 and a vertex height of x2 - 9.
        return Simple(text, [a, vertex, L(2, 10), Is($"@x0@*@x1@*{two}")], correct, wrong,
            labels: [$"##f(x) = {square} {sign} @x3@x + @x2@", $"#@x0@*@x1@*@x1@ {sign} @x3@*@x1@ + @x2@#"]);
    }
}
