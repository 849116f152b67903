/*
 * Fills the section on data, ordered pairs, line graphs and bar charts, mapping a question number
 * and its answer modes to a function that builds the question. A chart entry passes a flat list of
 * variables, and the answers, labels, ranking and shuffling all refer to them by position, so
 * inserting one variable means renumbering the rest. Line graphs store x and y in turn, which puts
 * the heights at odd positions; bar charts store one whole series after another. AmongPoints and
 * CarsSold build the lists that several entries share, and Variants offers alternative forms of
 * one question.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Ranked pairs expressions with names, and min_0 or max_0 then means the name with the lowest
    /// or highest value. The ranges must therefore fix the rank asked for: in 551 three heights lie
    /// below 30 and two above, so 30 is min_3. Shuffled moves only the heights, never the x values.
    /// In 579 the middle group has 8 in both series, with two groups lower and two higher in the
    /// first, and shuffling in pairs keeps both bars of a group together. Entry 555 draws y = x +
    /// 2; its x12 has no label and only feeds the question, so 10 gives 12.
    /// </summary>
    static readonly Section Grade5Data = new()
    {
        // Statistical questions
        [532, Either] = () => Simple("q532", [], correct: No, wrong: [Yes], picture: 162),
        [533, Either] = () => Simple("q533", [], correct: Yes, wrong: [No], picture: 163),
        [534, Either] = () => Simple("q534", [], correct: "##b", wrong: ["##a"]),
        [535, Either] = () => Simple("q535", [], correct: "##a", wrong: ["##b"], picture: 164),
        [536, Either] = () => Simple("q536", [], correct: No, wrong: [Yes]),
        [581, Choose, Write] = () => new BarQuestions(Template("q581", [L(2, 15, 2), L(2, 15, 2), L(8, 15, 2), L(2, 8, 2), L(0, 15, 2)], "#@x2@ - @x3@#",
            ["#@x2@ - @x3@ + 2#", "#@x2@ - @x3@ - 2#", "#@x2@ - @x3@ + 4#", "#@x2@ - @x3@ + 6#", "#@x2@ - @x3@ + 8#"], labels: Values(0..5)),
            barList: Bars("q581_x", "q581_y", groups: Words("q581", "bo f b n h"), sorts: [Word("q581_people")], parts: 7, to: "14", title: "q581_t"),
            checkLimInLabels: false),
        [582, Choose, Write] = () => new BarQuestions(Template("q582", [L(2, 15, 2), L(2, 15, 2), L(8, 15, 2), L(2, 8, 2), L(0, 15, 2)],
            "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@#", ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ - 2#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ - 4#",
                "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ - 6#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 2#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 4#"],
            labels: Values(0..5)),
            barList: Bars("q581_x", "q581_y", groups: Words("q581", "bo f b n h"), sorts: [Word("q581_people")], parts: 7, to: "14", title: "q581_t"),
            checkLimInLabels: false),
        [623, Either] = () => Simple("q623", [], correct: Yes, wrong: [No], picture: 193),
        [624, Either] = () => Simple("q624", [], correct: No, wrong: [Yes], picture: 194),
        [625, Either] = () => Simple("q625", [], correct: "##a", wrong: ["##b"], picture: 195),
        [626, Either] = () => Variants(
            Simple("q626", [], correct: Word("unStat"), wrong: [Word("stat")], picture: 196),
            Simple("q626_2", [], correct: Word("stat"), wrong: [Word("unStat")], picture: 33929)),

        // Ordered pairs
        [7, MarkPoints] = () => new ChartWithPoints(),
        [464, Choose] = () => Simple("q464", [], correct: "(8,9)", wrong: ["(7,8)", "(7,9)", "(9,10)", "(10,11)", "(8,10)"]),
        [569, Choose] = () => AmongPoints("q569", "(@x4@,@x5@)", ["(@x3@,@x2@)", "(@x0@,@x1@)", "(@x1@,@x0@)", "(@x8@,@x9@)"]),
        [570, Choose] = () => AmongPoints("q570", "##A", ["##B", "##C", "##D"]),
        [571, Choose] = () => AmongPoints("q571", "(@x8@,@x9@)", ["(@x0@,@x1@)", "(@x1@,@x0@)", "(@x0@,@x0@)"]),
        [572, Choose] = () => AmongPoints("q572", "(@x2@,@x3@)", ["(@x4@,@x5@)", "(@x0@,@x1@)", "(@x1@,@x0@)", "(@x6@,@x7@)"]),
        [573, Choose] = () => AmongPoints("q573", "##D", ["##B", "##C", "##A"]),
        [574, Choose] = () => AmongPoints("q574", "##C", ["##B", "##A", "##D"]),
        [575, Choose] = () => Simple("q575", [], correct: "(1,5)", wrong: ["(5,1)", "(1,1)", "(6,1)", "(1,6)", "(6,4)"], picture: 166),

        // Line graphs
        [540, Choose] = () =>
        {
            // Both variants share the text and axes but have lists of different length, so the
            // label range is taken from the number of points passed in: six labels for the first
            // call and eight for the second.
            ChartQuestions Ride(Variables points, string rest, params string[] wrong) => new(Template("q540", points, rest, wrong, labels: Values(0..points.Count)),
                chartList: OneLine(new("q540_x", 0, 10), new("q540_y", 0, 10)));
            // The answer is the width of the level stretch. The first variant, through (1,1),
            // (5,5) and (6,2), has none, so 0 is right. In the second, x5 copies x3, which makes
            // the line level from x2 to x4: with x2 = 2 and x4 = 7 the answer is 5, against 6, 7,
            // 2 and 0. The ranges keep the x values rising from 1 to 9, so the line never runs
            // backwards.
            return Variants(
                Ride([L(1), L(1), L(5), L(5), L(6), L(2)], "0", "1", "2", "3", "4", "5"),
                Ride([L(1), L(1), L(2, 4), L(3, 7), L(5, 8), Is("@x3@"), L(9), L(1, 3)], "#@x4@-@x2@#", "#@x4@-@x2@+1#", "##@x4@", "##@x2@", "0"));
        },
        [543, Choose, Write] = () => new ChartQuestions(Template("q543", [L(1), L(1, 7), L(3), L(1, 7), L(5), L(1, 7), L(7), L(1, 7), L(8), L(7, 10)], "max_0",
            ["max_1", "max_2", "max_3"], labels: Values(0..10)),
            chartList: OneLine(new("q543_x", 0, 10), new("q543_y", 0, 10), title: "q543_t"))
            .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#"], ["1", "3", "5", "7", "8"]).Shuffled(1, 3, 5, 7, 9),
        [544, Choose] = () =>
        {
            var twice = L(3, 6);
            // Two equal heights are wanted, and More adds 0 to the first to get the second. The
            // third height is 1 and the last two are higher than the pair, so in ascending order
            // the equal ones take ranks 1 and 2, which is why the right answer names both. With
            // heights 1, 4, 9, 4 and 6 after the shuffle, at x = 1, 3, 5, 6 and 8, the right
            // answer is 3 and 6. Changing a range so that it overlaps the pair would break these
            // ranks.
            return new ChartQuestions(Template("q544", [L(1), twice, L(3), More(0, 1, 1, twice), L(5), L(1), L(6), L(6, 8), L(8), L(8, 10)], "min_1^min_2",
                ["min_0^min_1", "min_2^min_3", "min_3^min_4"], labels: Values(0..10)),
                chartList: OneLine(new("q543_x", 0, 10), new("q543_y", 0, 10), title: "q543_t"))
                .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#"], ["1", "3", "5", "6", "8"]).Shuffled(1, 3, 5, 7, 9);
        },
        [545, Choose, Write] = () => new ChartQuestions(Template("q545", [L(1), L(1, 9), L(3), L(1, 5), L(5), L(1, 9), L(6), L(1, 9), L(9), L(5, 9)],
            "#@x9@ - @x3@#", ["#@x9@ - @x3@ + 2#", "#@x9@ - @x3@ - 1#", "#@x9@ - @x3@ + 1#", "#@x9@ - @x3@ + 3#", "#@x9@ - @x3@ + 4#"], labels: Values(0..10)),
            chartList: OneLine(new("q543_x", 0, 10), new("q543_y", 0, 10), title: "q543_t")),
        [549, Choose, Write] = () => new ChartQuestions(Template("q549",
            [L(1), L(28, 40, 2), L(3), L(28, 40, 2), L(4), L(28, 40, 2), L(5), L(28, 40, 2), L(6), L(28, 40, 2), L(9), L(24, 28, 2)], "min_0",
            ["min_1", "min_2", "min_3"], labels: Values(0..12)),
            chartList: OneLine(new("q549_x", 0, 10), new("q549_y", 20, 40, 2)))
            .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#", "#@x11@#"], ["1", "3", "4", "5", "6", "9"]).Shuffled(1, 3, 5, 7, 9, 11),
        [550, Choose] = () => new ChartQuestions(Template("q550",
            [L(1), L(24, 40, 2), L(2, 4), L(24, 40, 2), L(4), L(24, 40, 2), L(5), L(24, 40, 2), L(6, 8), L(24, 40, 2), L(9), L(24, 40, 2)], "#@x1@# mm",
            ["#@x1@ + 2# mm", "#@x1@ - 2# mm", "#@x1@ + 4# mm", "#@x1@ - 4# mm", "#@x1@ + 6# mm"], labels: Values(0..12)),
            chartList: OneLine(new("q549_x", 0, 10), new("q549_y", 20, 40, 2))),
        [551, Choose, Write] = () => new ChartQuestions(Template("q551",
            [L(2), L(34, 38, 2), L(3), L(24, 28, 2), L(4), L(30), L(5), L(24, 28, 2), L(6), L(34, 38, 2), L(9), L(24, 28, 2)], "min_3",
            ["min_0", "min_1", "min_2", "min_4", "min_5"], labels: Values(0..12)),
            chartList: OneLine(new("q549_x", 0, 10), new("q549_y", 20, 40, 2)))
            .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#", "#@x11@#"], ["2", "3", "4", "5", "6", "9"]).Shuffled(1, 3, 5, 7, 9, 11),
        [552, Choose, Write] = () => new ChartQuestions(Template("q552",
            [L(2), L(24, 34, 2), L(3), L(24, 34, 2), L(4), L(24, 34, 2), L(5), L(24, 34, 2), L(7), L(34, 40, 2), L(9), L(24, 34, 2)], "max_0",
            ["max_1", "max_2", "max_3", "max_4", "max_5"], labels: Values(0..12)),
            chartList: OneLine(new("q549_x", 0, 10), new("q549_y", 20, 40, 2)))
            .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#", "#@x11@#"], ["2", "3", "4", "5", "7", "9"]).Shuffled(1, 3, 5, 7, 9, 11),
        [553, Choose] = () => new ChartQuestions(Template("q553",
            [L(1), L(24, 40, 2), L(2, 4), L(24, 40, 2), L(4), L(30, 40, 2), L(5), L(24, 30, 2), L(7), L(24, 40, 2), L(9), L(24, 40, 2)], "#@x5@ - @x7@# mm",
            ["#@x5@ - @x7@ + 2# mm", "#@x5@ - @x7@ + 4# mm", "#@x5@ - @x7@ - 2# mm", "#@x5@ - @x7@ + 6# mm", "#@x5@ - @x7@ + 8# mm"], labels: Values(0..12)),
            chartList: OneLine(new("q549_x", 0, 10), new("q549_y", 20, 40, 2))),
        [555, Choose, Write] = () => new ChartQuestions(Template("q555", [L(1), L(3), L(2), L(4), L(3), L(5), L(4), L(6), L(5), L(7), L(6), L(8), L(8, 14)],
            "#@x12@ + 2#", ["#@x12@ + 1#", "#@x12@ + 3#", "#@x12@ + 4#"], labels: Values(0..12)),
            chartList: OneLine(new("q555_x", 0, 10), new("q555_y", 0, 20, 2), title: "q555_line1")),

        // Double line graphs
        [542, Choose] = () =>
        {
            // Works like the helper in 540, but the list holds two lines, one after the other,
            // with the same number of points in each. Its first half belongs to q540_b and its
            // second to q540_g, so a point added to one line needs a partner in the other.
            ChartQuestions Ways(Variables points, string rest, params string[] wrong) => new(Template("q542", points, rest, wrong, labels: Values(0..points.Count)),
                chartList: TwoLines(new("q540_x", 0, 10), new("q540_y", 0, 10), "q540_b", "q540_g"));
            // In the first variant the lines run from (1,4) to (8,1) and from (1,1) to (8,4),
            // neither has a level stretch, and 0 is right. In the second, only the second line has
            // one: x11 copies x9, so it is level from x8 to x10, which is 9. With x8 = 3 the
            // answer is 6, against 7, 9, 3 and 0. The range of x8 keeps it above 1 and below 9, so
            // the points stay in order and the width stays above 0.
            return Variants(
                Ways([L(1), L(4), L(8), L(1), L(1), L(1), L(8), L(4)], "0", "1", "2", "3", "4", "5"),
                Ways([L(1), L(8), L(4), L(7), L(9), L(1), L(1), L(1), L(2, 5), L(3, 6), L(9), Is("@x9@")],
                    "#@x10@-@x8@#", "#@x10@-@x8@+1#", "##@x10@", "##@x8@", "0"));
        },
        [556, Choose, Write] = () => CarsSold("q556", "min_0", ["min_1", "min_2", "min_3"], apart: (500, 501), others: (1000, 1501)),
        [557, Choose, Write] = () => CarsSold("q557", "max_0", ["max_1", "max_2", "max_3"], apart: (1500, 2001), others: (500, 1001)),
        [558, Choose] = () => new chart1(),
        [563, Choose, Write] = () => new ChartQuestions(Template("q563",
            [L(2011), L(260, 291, 10), L(2012), L(270, 301, 10), L(2013), L(280, 311, 10), L(2014), L(300, 321, 10), L(2015), L(310, 321, 10),
                L(2011), L(260, 301, 10), L(2012), L(260, 311, 10), L(2013), L(260, 321, 10), L(2014), L(280, 321, 10), L(2015), L(280, 321, 10)],
            "#@x3@#", ["#@x3@ + 10#", "#@x3@ - 10#", "#@x3@ - 20#", "#@x3@ - 30#", "#@x3@ + 20#"], labels: Values(0..20)),
            chartList: TwoLines(new("q563_x", 2010, 2016), new("q563_y", 250, 320, 10), "q563_b", "q563_r", title: "q563_t")),
        [564, Choose, Write] = () => new ChartQuestions(Template("q564",
            [L(2011), L(260, 291, 10), L(2012), L(270, 301, 10), L(2013), L(280, 311, 10), L(2014), L(300, 321, 10), L(2015), L(310, 321, 10),
                L(2011), L(260, 301, 10), L(2012), L(260, 311, 10), L(2013), L(260, 321, 10), L(2014), L(280, 321, 10), L(2015), L(280, 321, 10)],
            "#@x15@#", ["#@x15@ + 10#", "#@x15@ - 10#", "#@x15@ + 20#", "#@x15@ - 20#", "#@x15@ - 30#"], labels: Values(0..20)),
            chartList: TwoLines(new("q563_x", 2010, 2016), new("q563_y", 250, 320, 10), "q563_b", "q563_r", title: "q563_t")),
        [565, Choose, Write] = () => new ChartQuestions(Template("q565",
            [L(2011), L(270, 271, 10), L(2012), L(290, 321, 10), L(2013), L(290, 321, 10), L(2014), L(290, 321, 10), L(2015), L(290, 321, 10),
                L(2011), L(260, 321, 10), L(2012), L(260, 321, 10), L(2013), L(260, 321, 10), L(2014), L(260, 321, 10), L(2015), L(260, 321, 10)],
            "min_0", ["min_1", "min_2", "min_3"], labels: Values(0..20)),
            chartList: TwoLines(new("q563_x", 2010, 2016), new("q563_y", 250, 320, 10), "q563_b", "q563_r", title: "q563_t"))
            .Ranked(["#@x1@#", "#@x3@#", "#@x5@#", "#@x7@#", "#@x9@#"], ["2011", "2012", "2013", "2014", "2015"]).Shuffled(1, 3, 5, 7, 9),

        // Double bar charts
        [9, Choose] = () => new AmmanAjlounRain(),
        [576, Choose] = () => new BarQuestions(Template("q576", [L(10, 36, 5), L(10, 36, 5), L(40), L(10, 36, 5), L(10, 36, 5), L(10, 36, 5), L(10, 36, 5)],
            "max_0", ["max_1", "max_2", "max_3", "max_4", "max_5"], labels: Values(0..7)),
            barList: Bars("q576_x", "q576_y", groups: [.. Weekdays.Select(Word)], sorts: [Word("q576_y")], parts: 8, to: "40"), checkLimInLabels: false)
            .Ranked(["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#", "#@x6@#"], [.. Weekdays.Select(Word)]).Shuffled(0, 1, 2, 3, 4, 5, 6),
        [577, Choose] = () => new BarQuestions(Template("q577",
            [L(2, 10, 2), L(8, 15, 2), L(2, 15, 2), L(2, 3, 2), L(2, 11, 2), L(4, 13, 2), L(4, 13, 2), L(4, 13, 2), L(4, 13, 2), L(1, 4)], "min_0",
            ["min_1", "min_2", "min_3"], labels: Values(0..10)),
            barList: Bars("q577_x", "q577_y", groups: Words("q577", "m r g o a"), sorts: Words("q577", "b gi"), parts: 7, to: "14", title: "q577_t"),
            checkLimInLabels: false)
            .Ranked(["#@x5@#", "#@x6@#", "#@x7@#", "#@x8@#", "#@x9@#"], Words("q577", "m r g o a")).Shuffled(5, 6, 7, 8, 9),
        [578, Choose] = () => new BarQuestions(Template("q578",
            [L(0, 7, 2), L(8, 15, 2), L(0, 7, 2), L(0, 7, 2), L(0, 7, 2), L(2, 15, 2), L(2, 15, 2), L(2, 15, 2), L(2, 15, 2), L(2, 5, 2)], "max_0",
            ["max_1", "max_2", "max_3"], labels: Values(0..10)),
            barList: Bars("q577_x", "q577_y", groups: Words("q577", "m r g o a"), sorts: Words("q577", "b gi"), parts: 7, to: "14", title: "q577_t"),
            checkLimInLabels: false)
            .Ranked(["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], Words("q577", "m r g o a")).Shuffled(0, 1, 2, 3, 4),
        [579, Choose] = () => new BarQuestions(Template("q579",
            [L(0, 7, 2), L(9, 15, 2), L(8, 9, 2), L(0, 7, 2), L(9, 15, 2), L(9, 15, 2), L(0, 7, 2), L(8, 9, 2), L(9, 15, 2), L(0, 7, 2)], "min_2",
            ["min_0", "min_1", "min_3"], labels: Values(0..10)),
            barList: Bars("q577_x", "q577_y", groups: Words("q577", "m r g o a"), sorts: Words("q577", "b gi"), parts: 7, to: "14", title: "q577_t"),
            checkLimInLabels: false)
            .Ranked(["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], Words("q577", "m r g o a")).ShuffledInPairs("0 5", "1 6", "2 7", "3 8", "4 9"),
        [580, Choose, Write] = () => new BarQuestions(Template("q580",
            [L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2), L(0, 14, 2)],
            "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@#", ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 2#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ - 2#",
                "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 4#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ - 4#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 6#"],
            labels: Values(0..10)),
            barList: Bars("q577_x", "q577_y", groups: Words("q577", "m r g o a"), sorts: Words("q577", "b gi"), parts: 7, to: "14", title: "q577_t"),
            checkLimInLabels: false),

        // Mixed problems
        [18, Choose] = () => new Equations726(),
        [89, Choose, Write] = () => new statistics4(),
        [375, Choose, Write] = () => Simple("q375", [], correct: "15", wrong: ["14", "16", "17", "13", "18"]),
        [376, Choose, Write] = () => Simple("q376", [], correct: "100", wrong: ["120", "80", "140", "60", "110"]),
    };

    /// <summary>
    /// The keys for the seven bars of question 576, which uses them both as bar groups and as the
    /// names to rank. Bar x0 belongs to the first key and x6 to the last, so both uses need this
    /// same order. Before the shuffle x2, tuesday, holds the 40 that no other day reaches; the
    /// shuffle then lets the highest bar fall on any day. Each read builds a new array.
    /// </summary>
    static string[] Weekdays => ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"];

    /// <summary>A question on five points, A to E. No two are equal, but D or E can be C with its coordinates exchanged.</summary>
    static ChartQuestions AmongPoints(string text, string right, string[] wrong) => new(Template(text,
        [L(1, 3), L(5, 10), L(1, 3), L(3, 5), L(3, 6), L(6, 10), L(7, 10), L(3, 5), L(7, 10), L(5, 7)], right, wrong,
        labels: [.. Enumerable.Range(0, 10).Select(i => $"@x{i}@")]),
        chartList: LetteredPoints(new("q569_x", 0, 10), new("q569_y", 0, 10)));

    /// <summary>Another variable plus a drawn number, also after both have been shuffled.</summary>
    static LimitationAdditional More(int minimum, int maximum, int step, Limitation than) => new(minimum, maximum, 0, 0, step, false, [than]);

    /// <summary>Two lines over five years. In one year, chosen at random, their distance differs from the others.</summary>
    static ChartQuestions CarsSold(string text, string right, string[] wrong, (int Least, int End) apart, (int Least, int End) others)
    {
        // Starting values and distances are multiples of this step, which is also the step of the
        // vertical axis, so the points fall on its marks. The upper limits passed in, such as 501
        // or 1501, lie one above the last multiple that may be drawn.
        const int Step = 500;
        // These strings serve as x values, where int.Parse requires them to be whole numbers, and
        // as the names that Ranked gives as answers. There must be five, because the labels, the
        // ranked expressions and the shuffled pairs below are written for five years.
        string[] years = ["2010", "2011", "2012", "2013", "2014"];
        // The five variables are put in an array at once, since they are used twice: as the first
        // line and as the bases of the second. Left as a lazy query, they would be created anew on
        // each pass, and the second line would depend on variables that are not in the question.
        Limitation[] first = [.. years.Select(_ => L(500, 1501, Step))];
        // Only the first year gets the apart range, so its distance can't equal any other. For
        // q556 it is 500 and the others are 1000 or 1500; for q557 it is 1500 or 2000 and the
        // others are 500 or 1000. The highest possible point is 1500 + 2000 = 3500, the top of the
        // axis. This query is lazy but is read only once, by Line.
        var second = first.Select((sold, i) => i == 0 ? More(apart.Least, apart.End, Step, sold) : More(others.Least, others.End, Step, sold));
        // Turns five heights into the flat list the chart expects, with the fixed year before each
        // height: 2010, height, 2011, height and so on, ten variables in all. Zip stops at the
        // shorter input, so a missing height would drop a year without an error.
        Limitation[] Line(IEnumerable<Limitation> sold) => [.. sold.Zip(years, (cars, year) => new[] { L(int.Parse(year)), cars }).SelectMany(point => point)];
        // The first line takes x0 to x9 and the second x10 to x19, so the two heights of one year
        // are ten positions apart, as in x1 and x11. Ranked lists the distances in the order of
        // years. Shuffling in pairs moves both heights of a year together, which keeps each
        // distance intact while the year that stands out changes; shuffling them singly would mix
        // heights from different years and lose the single smallest or largest distance.
        return new ChartQuestions(Template(text, [.. Line(first), .. Line(second)], right, wrong, labels: [.. Enumerable.Range(0, 20).Select(i => $"@x{i}@")]),
            chartList: TwoLines(new("q556_x", 2009, 2015), new("q556_y", 0, 3500, 500), "q556_b", "q556_r", title: "q556_t"))
            .Ranked(["#@x1@ - @x11@#", "#@x3@ - @x13@#", "#@x5@ - @x15@#", "#@x7@ - @x17@#", "#@x9@ - @x19@#"],
            years).ShuffledInPairs("1 11", "3 13", "5 15", "7 17", "9 19");
    }
}
