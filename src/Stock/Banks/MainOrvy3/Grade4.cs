/*
 * Fills the fourth-grade table of questions, largely on putting decimals in order, with others on
 * bar charts, fractions, pattern tables and remainders. A decimal ordering entry lists its
 * variables, then ranks such as "00" and "01", and passes in Index the positions of the variables
 * to be sorted; the others mostly serve to compute them. The first rank given is the one to place
 * first, so "00" leads a rising order and the highest rank a falling one. InOrders builds the
 * variants where only the starting order differs; 6707 and 6708 write them out because their
 * labels change with it.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Grade4 = new()
    {
        // Units of length
        [6696, Choose] = () => Variants(
            Simple("q6696_1", [L(3)], correct: "##@l0@ km", wrong: ["##@l1@ m", "##@l2@ cm", "##@l3@ mm"],
                labels: ["#@x0@*1000#", "#@x0@*1000#", "#@x0@*1000#", "#@x0@*1000#"]),
            Simple("q6696_2", [L(2)], correct: "##@l0@ mm", wrong: ["##@l1@ km", "##@l2@ m", "##@l3@ cm"],
                labels: ["#@x0@*100#", "#@x0@*100#", "#@x0@*100#", "#@x0@*100#"]),
            Simple("q6696_3", [L(2)], correct: "##@l0@ cm", wrong: ["##@l1@ km", "##@l2@ m", "##@l3@ mm"],
                labels: ["#@x0@*100#", "#@x0@*100#", "#@x0@*100#", "#@x0@*100#"]),
            Simple("q6696_4", [L(2)], correct: "##@l0@ m", wrong: ["##@l1@ km", "##@l2@ cm", "##@l3@ mm"],
                labels: ["#@x0@*10#", "#@x0@*10#", "#@x0@*10#", "#@x0@*10#"])),

        // Comparing decimals
        [6697, Order] = () => new FracAndSimpleSortingQuestions(Template("q6697",
            [L(1, 25), FullDecimal(100, 1000, 3), Is("@x0@+@x1@"), FullDecimal(10, 100, 2), Is("@x0@+@x3@"), FullDecimal(100, 999, 3),
                Is("@x0@+@x5@"), FullDecimal(1, 10, 1), Is("@x0@+@x7@"), FullDecimal(100, 999, 3), Is("@x0@+@x9@")],
            "00", ["01", "02", "03", "04"], labels: Values(0..5), widget: 679, boxes: 5), Index: [2, 4, 6, 8, 10]),
        [6698, Order] = () => new FracAndSimpleSortingQuestions(Template("q6698",
            [L(1, 25), FullDecimal(100, 999, 3), Is("@x0@+@x1@"), FullDecimal(100, 999, 3), Is("@x0@+@x3@"), FullDecimal(100, 999, 3),
                Is("@x0@+@x5@"), FullDecimal(100, 999, 3), Is("@x0@+@x7@"), FullDecimal(100, 999, 3), Is("@x0@+@x9@")],
            "04", ["03", "02", "01", "00"], widget: 680, boxes: 5), Index: [2, 4, 6, 8, 10]),
        [6699, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6699_1", [L(1, 11), FullDecimal(100, 1000, 3), Is("@x0@+@x1@"), FullDecimal(10, 100, 2),
                    Is("@x0@+@x3@"), FullDecimal(100, 999, 3), Is("@x0@+@x5@"), FullDecimal(1, 10, 1), Is("@x0@+@x7@")],
                "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [2, 4, 6, 8]),
            new FracAndSimpleSortingQuestions(Template("q6699_2", [L(0, 6), L(1, 10), Is("@x0@+(@x1@/10)+(@x1@/100)"),
                    FullDecimal(10, 100, 3), Is("@x0@+@x3@"), FullDecimal(1, 10, 1), Is("@x0@+@x5@"), FullDecimal(1, 10, 3), Is("@x0@+@x7@")],
                "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [2, 4, 6, 8])),
        [6700, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6700_1", [L(1, 25), FullDecimal(100, 999, 3), Is("@x0@+@x1@"), FullDecimal(100, 999, 3),
                    Is("@x0@+@x3@"), FullDecimal(100, 999, 3), Is("@x0@+@x5@"), FullDecimal(100, 999, 3), Is("@x0@+@x7@")],
                "03", ["02", "01", "00"], widget: 681, boxes: 4), Index: [2, 4, 6, 8]),
            new FracAndSimpleSortingQuestions(Template("q6700_1", [L(1, 25), FullDecimal(10, 99, 2), Is("@x0@+@x1@"), FullDecimal(100, 999, 3),
                    Is("@x0@+@x3@"), FullDecimal(100, 999, 3), Is("@x0@+@x5@"), FullDecimal(1, 10, 1), FullDecimal(1, 10, 3), Is("@x0@+@x7@+@x8@")],
                "03", ["02", "01", "00"], widget: 681, boxes: 4), Index: [2, 4, 6, 9])),
        [6701, Order] = () => new FracAndSimpleSortingQuestions(Template("q6701",
            [L(0, 1), FullDecimal(1, 10, 1), Is("@x0@+@x1@"), FullDecimal(100, 999, 3), Is("@x0@+@x3@"), FullDecimal(10, 99, 2), Is("@x0@+@x5@")], "02",
            ["01", "00"], picture: 634, labels: ["##@x2@ Kg", "##@x4@ Kg", "##@x6@ Kg"], widget: 685, boxes: 3), Index: [2, 4, 6]),
        [6702, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6702_1", [L(1, 6), FullDecimal(100, 999, 3), Is("@x0@+@x1@"), FullDecimal(100, 999, 3),
                    Is("@x0@+@x3@"), FullDecimal(100, 999, 3), Is("@x0@+@x5@"), FullDecimal(100, 999, 3), Is("@x0@+@x7@")],
                "00", ["01", "02", "03"], picture: 6702, widget: 682, boxes: 4), Index: [2, 4, 6, 8]),
            new FracAndSimpleSortingQuestions(Template("q6702_2", [L(0, 1), FullDecimal(100, 999, 3), Is("@x0@+@x1@"), FullDecimal(100, 999, 3),
                    Is("@x0@+@x3@"), FullDecimal(100, 999, 3), Is("@x0@+@x5@"), FullDecimal(100, 999, 3), Is("@x0@+@x7@")],
                "00", ["01", "02", "03"], picture: 6702, widget: 682, boxes: 4), Index: [2, 4, 6, 8])),
        [6704, Order] = () => InOrders("q6704", Falling, 681,
            [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"),
                FullDecimal(1, 91, 2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")],
            [4, 0, 2, 6], [6, 4, 2, 0]),
        [6705, Order] = () => InOrders("q6705", Rising, 679,
            [FullDecimal(1610, 1700, 2), FullDecimal(1700, 1770, 2), Is("@x1@"), FullDecimal(1770, 1840, 2),
                Is("@x3@"), FullDecimal(1840, 1895, 2), Is("@x5@"), FullDecimal(1895, 2001, 2), Is("@x7@")],
            [8, 4, 0, 2, 6], [6, 4, 2, 8, 0]),
        [6706, Order] = () => InOrders("q6706", Falling, 680,
            [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91, 2),
                Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@"), FullDecimal(1, 91, 2), Is("@x0@+@x7@")],
            [8, 4, 0, 2, 6], [6, 4, 2, 8, 0]),
        [6707, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6707_1", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2),
                    Is("@x1@+@x0@"), FullDecimal(10, 71, 2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)],
                "00", ["01", "02", "03"],
                picture: 1860,
                labels: [.. Words("q4134", "11 12 13"), "#@x4@#", Word("q4134_14"), "#@x0@#", Word("q4134_15"), "#@x2@#", Word("q4134_16"), "#@x6@#"],
                widget: 908, boxes: 4), Index: [4, 0, 2, 6]),
            new FracAndSimpleSortingQuestions(Template("q6707_2", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2),
                    Is("@x1@+@x0@"), FullDecimal(10, 71, 2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)],
                "00", ["01", "02", "03"],
                picture: 1860,
                labels: [.. Words("q4134", "11 12 13"), "#@x6@#", Word("q4134_14"), "#@x0@#", Word("q4134_15"), "#@x4@#", Word("q4134_16"), "#@x2@#"],
                widget: 908, boxes: 4), Index: [6, 0, 4, 2])),
        [6708, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6708_1", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2),
                    Is("@x1@+@x0@"), FullDecimal(10, 71, 2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)],
                "00", ["01", "02", "03"],
                picture: 1860,
                labels: [.. Words("q4137", "11 12 13"), "#@x4@#", Word("q4137_14"), "#@x0@#", Word("q4137_15"), "#@x2@#", Word("q4137_16"), "#@x6@#"],
                widget: 705, boxes: 4), Index: [4, 0, 2, 6]),
            new FracAndSimpleSortingQuestions(Template("q6708_2", [FullDecimal(110, 200, 2), FullDecimal(10, 71, 2),
                    Is("@x1@+@x0@"), FullDecimal(10, 71, 2), Is("@x2@+@x3@"), FullDecimal(10, 71, 2), Is("@x4@+@x5@"), L(200, 401)],
                "00", ["01", "02", "03"],
                picture: 1860,
                labels: [.. Words("q4137", "11 12 13"), "#@x6@#", Word("q4137_14"), "#@x0@#", Word("q4137_15"), "#@x4@#", Word("q4137_16"), "#@x2@#"],
                widget: 705, boxes: 4), Index: [6, 0, 4, 2])),
        [6709, Order] = () => InOrders("q6709", Rising, 679,
            [FullDecimal(10, 401, 2), FullDecimal(1, 51, 2), Is("@x1@+@x0@"), FullDecimal(1, 51, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 51, 2), Is("@x4@+@x5@"), FullDecimal(1, 51, 2), Is("@x6@+@x7@")],
            [8, 4, 0, 2, 6], [6, 4, 2, 8, 0]),
        [6710, Order] = () => InOrders("q6710", Falling, 680,
            [FullDecimal(10, 401, 2), FullDecimal(1, 91, 2), Is("@x1@+@x0@"), FullDecimal(1, 91, 2),
                Is("@x2@+@x3@"), FullDecimal(1, 91, 2), Is("@x4@+@x5@"), FullDecimal(1, 91, 2), Is("@x6@+@x7@")],
            [8, 4, 0, 2, 6], [6, 4, 2, 8, 0]),

        // Bar charts
        [6695, Choose, Write] = () => Variants(
            new BarQuestions(Template("q6695_1", [L(2, 13, 2), L(2, 13, 2), L(2, 13, 2), L(2, 13, 2), L(2, 13, 2)], "#@x0@ + @x2@#",
                ["#@x0@ + @x2@ + 2#", "#@x0@ + @x2@ - 2#", "#@x0@ + @x2@ - 4#"], labels: Values(0..5)),
                barList: Bars("whichMonth", "homes", groups: [Word("January"), Word("May"), Word("June"), Word("July"), Word("November")],
                    sorts: [Word("homesChildA")], parts: 6, to: "12"),
                checkLimInLabels: false),
            new BarQuestions(Template("q6695_2", [L(2, 13, 2), L(2, 13, 2), L(2, 13, 2), L(2, 13, 2), L(2, 13, 2)], "#@x2@ + @x4@#",
                ["#@x2@ + @x4@ + 2#", "#@x2@ + @x4@ - 2#", "#@x2@ + @x4@ - 4#"], labels: Values(0..5)),
                barList: Bars("whichMonth", "homes", groups: [Word("January"), Word("May"), Word("June"), Word("July"), Word("November")],
                    sorts: [Word("homesChildA")], parts: 6, to: "12"),
                checkLimInLabels: false)),

        // Comparing fractions
        [6716, Order] = () => Variants(
            new TexFracAndSimpleSortingQuestions(Template("q6716_1", [], "00", ["01", "02"],
                picture: 1809, widget: 686, boxes: 3, fractions: [F(1..4, 1..3, 3..5), F(1..4, 1..5, 5..9), F(1..4, 1..5, 5..10)])),
            new TexFracAndSimpleSortingQuestions(Template("q6716_2", [], "02", ["01", "00"],
                picture: 1809, widget: 685, boxes: 3, fractions: [F(1..4, 1..3, 3..5), F(1..4, 1..5, 5..9), F(1..4, 1..5, 5..10)]))),
        [6717, Order] = () => Variants(
            new TexFracAndSimpleSortingQuestions(Template("q6717_1", [], "00", ["01", "02"],
                picture: 1810, widget: 686, boxes: 3, fractions: [F(1..4, 1..3, 3..5), F(1..4, 1..5, 5..9), F(1..4, 1..5, 5..10)])),
            new TexFracAndSimpleSortingQuestions(Template("q6717_2", [], "02", ["01", "00"],
                picture: 1810, widget: 685, boxes: 3, fractions: [F(1..4, 1..3, 3..5), F(1..4, 1..5, 5..9), F(1..4, 1..5, 5..10)]))),
        [6885, Either] = () => new Fraction457(),

        // Pattern tables
        [6880, ShadeColumns] = () => ShadedColumns("q6880", [L(147), L(1, 7), L(1, 7), L(1, 7), L(1, 7)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"],
            above: 3451, labels: [Word("Today_q6880"), Word("Distance_q6880"), Word("Saturday_q6880"), Word("Sunday_q6880"),
                Word("Monday_q6880"), Word("Tuesday_q6880"), "#@x1@*5#", "#@x2@*5#", "#@x3@*5#", "#@x4@*5#"]),
        [6881, ShadeColumns] = () => ShadedColumns("q6881", [L(148), L(1, 10), L(1, 10), L(1, 10), L(1, 10)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"],
            above: 3451, labels: [.. Words("q6881", "1 2 3 4 5 6"), "#@x1@*2#", "#@x2@*2#", "#@x3@*2#", "#@x4@*2#"]),
        [6882, Fill] = () => Boxes("q6882", 1114, [L(1), L(2, 8), Is("@x1@+1"), Is("@x1@+2"), Is("@x1@+3")],
            answers: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], labels: ["#@x1@*2#", "#@x2@*2#", "#@x3@*2#", "#@x4@*2#"]),

        // Dividing with a remainder
        [6796, Either] = () => Variants(
            IsTrue("q6796_1", [L(4, 7), L(10, 14), Is("@x1@*@x0@"), Is("@x1@*@x0@+2")], answer: true, picture: 3381),
            IsTrue("q6796_2", [L(4, 7), L(10, 14), Is("@x1@*@x0@"), Is("@x1@*@x0@-@x0@")], answer: false, picture: 3381)),
        [6797, Choose] = () => new LabelTexSimpleQuestion(Template("q6797", [L(17, 21), L(3, 5), Is("@x1@*@x0@+2"), L(7, 11), L(7, 11),
                Is("@x3@*@x4@"), L(7, 11), L(7, 11), Is("@x6@*@x7@+4"), L(15, 20), L(5, 7), Is("@x9@*@x10@+2"), L(0, 3)],
            "##@x5@ ÷ @x3@", ["##@x11@ ÷ @x10@", "##@x8@ ÷ @x6@", "##@x2@ ÷ @x1@"], picture: 3382),
            index: 12, AllLabels: [["##@x2@ ÷ @x1@", "##@x5@ ÷ @x3@", "##@x8@ ÷ @x6@", "##@x11@ ÷ @x10@"],
                ["##@x5@ ÷ @x3@", "##@x2@ ÷ @x1@", "##@x8@ ÷ @x6@", "##@x11@ ÷ @x10@"],
                ["##@x2@ ÷ @x1@", "##@x8@ ÷ @x6@", "##@x11@ ÷ @x10@", "##@x5@ ÷ @x3@"]]),
    };

    /// <summary>The same numbers to sort, with a variant for each order in which they are first shown.</summary>
    static MultiQuestions InOrders(string text, bool rising, int widget, Limitation[] vars, params int[][] orders)
    {
        // The ranks come from the length of the first order: five positions give "00", "01", "02",
        // "03", "04", the same form as in the entries written out in the table. At least one order
        // with at least one position is needed, because orders[0] and later ranks[0] are read.
        // Further orders must be as long as the first, since the ranks are shared while boxes is
        // taken from each order's own length; the calls here pass two orders of five, or of four
        // for 6704. The fixed leading zero keeps a rank at two characters up to position 9.
        string[] ranks = [.. Enumerable.Range(0, orders[0].Length).Select(rank => $"0{rank}")];
        // The template takes the first rank as the right one and the rest as the others, so the
        // order of this array sets the direction of sorting. Falling turns it round in place: four
        // ranks become "03", "02", "01", "00", as in 6700, while Rising leaves "00" in front, as
        // in 6697. This has to happen before the variants are built, because they all read this
        // one array. The numbers and starting orders stay as they are, and the caller picks the
        // widget to go with the direction: 679 comes with Rising, 680 and 681 with Falling.
        if (!rising) Array.Reverse(ranks);
        return Variants([.. orders.Select((order, i) => new FracAndSimpleSortingQuestions(
            Template($"{text}_{i + 1}", [.. vars], ranks[0], ranks[1..], widget: widget, boxes: order.Length), Index: [.. order]))]);
    }
}
