namespace Vantoq.Stock;

/// <summary>Grade 3: adding up to four-digit numbers.</summary>
public sealed partial class MainOld2
{
    static readonly Section AddingFourDigits = new()
    {
        // Adding tens, hundreds or thousands, and finding what was added
        [1282, Choose, Write] = () => Sum("q1282", [L(1100, 7000), L(40, 91, 10)]),
        [1290, Choose, Write] = () => Sum("q1290", [L(1100, 7000), L(200, 700, 100)]),
        [1291, Choose, Write] = () => Simple("q1291", [L(1100, 3001), L(2000, 5001, 1000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@ + 110#", "#@x0@ + @x1@ + 10#", "@x0@ + @x1@ + 100"], labels: ["##@x1@ + @x0@="]),
        [1287, Choose, Write] = () => Simple("q1287", [L(300, 901, 100), L(3100, 5000)],
            correct: "##@x1@", wrong: ["#@x0@ + @x1@#", "#@x1@-100#", "#@x1@ + 10#"], labels: ["#@x0@ + @x1@#"]),
        [1288, Choose, Write] = () => Sum("q1288", [L(1100, 2000), L(300, 901, 100)]),
        [1283, Fill] = () => Boxes("q1283", widget: 78, [L(300, 601, 100), L(1100, 5000)], answers: ["##@x0@"], labels: ["##@x1@", "#@x0@+@x1@#"]),
        [1292, Fill] = () => Boxes("q1292", widget: 80, [L(1100, 4000), L(1000, 6001, 1000)], answers: ["##@x0@"], labels: ["##@x1@", "#@x0@+@x1@#"]),
        [1284, Fill] = () => Boxes("q1284", widget: 82, [L(200, 900, 100), L(2000, 8000, 1000)],
            answers: ["##@x0@", "##@x1@"], labels: ["#@x0@+@x1@#", Word("theResultEqual")]),
        [1286, Fill] = () => Boxes("q1286", widget: 84, [L(300, 601, 100), L(1100, 5000)], answers: ["#@x0@ + @x1@#"], labels: ["##@x1@", "##@x0@"]),
        [1289, Either] = () => Simple("q1289", [L(1100, 5000), L(200, 601, 100), Is("@x1@ *10")],
            correct: Yes, wrong: [No], picture: 499, labels: Words("q1289", "1 2 3")),
        [1285, FillTable] = () => Table("q1285", [F(510..800, 0, 1), F(110..510, 0, 1), F(4000..8000, 0, 1), F(1100..4000, 0, 1), F(100, 0, 1)],
            heads: [Term("q1285_1"), Term("q1285_2")],
            rows: [["@f0@", Box("#@f0@ + @f4@#")], ["@f1@", Box("#@f1@ + @f4@#")], ["@f2@", Box("#@f2@ + @f4@#")], ["@f3@", Box("#@f3@ + @f4@#")]]),

        // Adding a three-digit number
        [1304, Fill] = () => Boxes("q1304", widget: 98, [L(1100, 8000), L(110, 800)], answers: ["#@x0@ + @x1@#"], labels: ["##@x0@", "##@x1@"]),
        [1311, Choose, Write] = () => Sum("q1311", [L(1100, 8000), L(110, 800)]),
        [1305, Choose, Write] = () => Sum("q1305", [L(1100, 8000), L(110, 800)], picture: 502),
        [1307, Choose, Write] = () => Sum("q1307", [L(1100, 8000), L(110, 800)], picture: 503),
        [1308, Choose, Write] = () => Simple("q1308", [L(1100, 2000, 100), L(110, 800)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ - @x1@#", "#@x0@ + @x1@ + 10#", "@x0@ + @x1@ + 100"], picture: 504, labels: ["#@x0@#", "#@x1@/10#"]),
        [1303, Choose, Write] = () => Simple("q1303", [L(110, 700), L(1000, 2000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ - @x0@#", "#@x0@ + @x1@ + 10#", "@x0@ + @x1@ + 100"], picture: 501, labels: ["##@x0@", "##@x1@"]),
        [1306, Fill] = () => Boxes("q1306", widget: 190, [L(1100, 2000), L(1100, 6000), L(4100, 5000), L(3100, 4000), L(1100, 6000), L(5100, 8000), L(999)],
            answers: ["#@x0@ + @x6@#", "#@x1@ + @x6@#", "#@x2@ + @x6@#", "#@x3@ + @x6@#", "#@x4@ + @x6@#", "#@x5@ + @x6@#"],
            labels: [.. Values(0..6), "##+@x6@"]),

        // Estimating a sum by rounding both numbers
        [1317, Fill] = () => Boxes("q1317", widget: 184, [L(1100, 3000, 100), L(5, 49), L(1100, 3000, 100), L(5, 49)],
            answers: ["##@x0@", "##@x2@", "#@x0@+@x2@#"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1316, Choose, Write] = () => Simple("q1316", [L(1600, 3000, 100), L(5, 49), L(700, 1500, 100), L(5, 49)],
            correct: "#@x0@+@x2@#", wrong: ["#@x0@+@x2@+100#", "#@x0@+@x2@+200#", "@x0@+@x2@-100"], picture: 505, labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1318, Fill] = () => Boxes("q1318", widget: 184, [L(1100, 3000, 100), L(55, 98), L(1100, 3000, 100), L(5, 49)],
            answers: ["#@x0@+100#", "#@x2@#", "#@x0@+@x2@+100#"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1322, Choose, Write] = () => Simple("q1322", [L(1100, 3000, 100), L(55, 98), L(1100, 3000, 100), L(5, 49)],
            correct: "#@x0@+@x2@+100#", wrong: ["#@x0@+@x2@#", "#@x0@+@x2@+200#", "@x0@+@x2@-100"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1315, Choose, Write] = () => Simple("q1315", [L(1100, 3000, 100), L(55, 98), L(1100, 3000, 100), L(5, 49)],
            correct: "#@x0@+@x2@+100#", wrong: ["#@x0@+@x2@#", "#@x0@+@x2@+200#", "@x0@+@x2@-100"], picture: 505, labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1323, Choose, Write] = () => Simple("q1323", [L(1100, 3000, 100), L(55, 98), L(1100, 3000, 100), L(55, 98)],
            correct: "#@x0@+@x2@+200#", wrong: ["#@x0@+@x2@#", "#@x0@+@x2@+100#", "@x0@+@x2@-100"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1321, Choose, Write] = () => Simple("q1321", [L(1100, 3000, 100), L(55, 98), L(1100, 3000, 100), L(55, 98)],
            correct: "#@x0@+@x2@+200#", wrong: ["#@x0@+@x2@#", "#@x0@+@x2@+100#", "@x0@+@x2@-100"], picture: 506, labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1319, Fill] = () => Boxes("q1319", widget: 184, [L(1000, 7000, 1000), L(50, 490), L(1000, 4000, 1000), L(50, 490)],
            answers: ["#@x0@#", "#@x2@#", "#@x0@+@x2@#"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1320, Fill] = () => Boxes("q1320", widget: 184, [L(1000, 5000, 1000), L(550, 950), L(1000, 4000, 1000), L(550, 950)],
            answers: ["#@x0@+1000#", "#@x2@+1000#", "#@x0@+@x2@+2000#"], labels: ["#@x0@ + @x1@#", "#@x2@ + @x3@#"]),
        [1324, Choose, Write] = () => Simple("q1324", [L(1000, 5000, 1000), L(1000, 4000, 1000), L(550, 950), L(550, 950)],
            correct: "#@x0@+@x1@+2000#", wrong: ["#@x0@+@x1@#", "#@x0@+@x1@+1000#", "@x0@+@x1@-1000"],
            labels: ["#@x0@ + @x2@#", "#@x1@ + @x3@#", "##@l0@ + @l1@="]),

        // Adding three-digit numbers, also in columns
        [1377, Choose, Write] = () => Simple("q1377", [L(500, 988, 2), L(500, 800, 2)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1#", "#@x0@ + @x1@+100#"], picture: 565),
        [1416, Choose, Write] = () => Simple("q1416", [L(500, 900, 10), L(500, 900, 5)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1#", "#@x0@ + @x1@+100#"], picture: 566),
        [1417, Either] = () => Simple("q1417_1", [L(100, 800), L(100, 900), L(20, 60)],
            correct: Yes, wrong: [No], picture: 567, labels: ["#@x0@ +@x1@ +@x2@#"]),
        [1418, Either] = () => Simple("q1417_2", [L(100, 800), L(100, 900), L(20, 60)], correct: No, wrong: [Yes], picture: 567, labels: ["#@x0@ +@x1@-@x2@#"]),
        [1413, Fill] = () => Boxes("q1413", widget: 98, [L(100, 500), L(100, 500)], answers: ["#@x0@ + @x1@#"], labels: ["#@x0@#", "#@x1@#"]),
        [1412, Choose, Write] = () => Simple("q1412", [L(100, 500), L(100, 500)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1#", "#@x0@ + @x1@+100#"], picture: 568, labels: ["#@x0@#", "#@x1@#"]),
        [1414, Fill] = () => Boxes("q1414", widget: 156, [L(500, 999), L(500, 999)], answers: ["##@l3@"],
            labels: ["#@x0@#", "#@x1@#", "#((@x0@+@x1@)-((@x0@+@x1@)%10))/10#", "#(@x0@+@x1@)%10#"]),
        [1415, Fill] = () => Boxes("q1415", widget: 158, [L(500, 999), L(500, 999)], answers: ["##@l4@"],
            labels: ["#@x0@#", "#@x1@#", "#((@x0@+@x1@)-((@x0@+@x1@)%100))/100#", "#(@x0@+@x1@)%10#", Digit("@x0@+@x1@", 10)]),
        [1411, Fill] = () => Boxes("q1411", widget: 160, [L(200, 400), L(100, 400)], answers: ["##@l3@", "##@l4@", "##@l5@"],
            labels: ["#((@x0@)-((@x0@)%10))/10##SN", "#@x1@##SN", "#(@x0@+@x1@)%10#", "#(@x0@)%10#", Digit("@x0@+@x1@", 10), Digit("@x0@+@x1@", 100)]),

        // Adding four-digit numbers, also in columns
        [1442, Choose, Write] = () => LargeSum("q1442", [L(2000, 4000), L(2000, 5000)], picture: 573),
        [1447, Choose, Write] = () => LargeSum("q1447", [L(1000, 5000, 10).Counted("q1447_1", "q1447_2"), L(1000, 5000, 10).Counted("q1447_1", "q1447_2")],
            picture: 575),
        [1445, Fill] = () => Boxes("q1445", widget: 156, [L(1000, 5000), L(1000, 5000)], answers: ["##@l3@"],
            labels: ["#@x0@##SN", "#@x1@##SN", "#((@x0@+@x1@)-((@x0@+@x1@)%10))/10##SN", "#(@x0@+@x1@)%10#"]),
        [1446, Fill] = () => Boxes("q1446", widget: 158, [L(1000, 5000), L(1000, 5000)], answers: ["##@l4@"],
            labels: ["#@x0@##SN", "#@x1@##SN", "#((@x0@+@x1@)-((@x0@+@x1@)%100))/100##SN", "#(@x0@+@x1@)%10#", Digit("@x0@+@x1@", 10)]),
        [1444, Fill] = () => Boxes("q1444", widget: 98, [L(3000, 7000), L(1000, 3000)], answers: ["#@x0@ + @x1@#"], labels: ["#@x0@#", "#@x1@#"]),
        [1443, Choose, Write] = () => Simple("q1443", [L(3000, 7000), L(1000, 3000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1#", "#@x0@ + @x1@+100#"], picture: 568, labels: ["#@x0@#", "#@x1@#"]),
        [1448, Fill] = () => Boxes("q1448", widget: 162, [L(2000, 5000), L(1000, 4000)], answers: ["##@l4@", "##@l5@"],
            labels: ["#@x1@##SN", "#((@x0@)-((@x0@)%10))/10##SN", "#(@x0@+@x1@)%10#",
                "#((@x0@+@x1@)-((@x0@+@x1@)%100))/100##SN", "#(@x0@)%10#", Digit("@x0@+@x1@", 10)]),
        [1449, Fill] = () => Boxes("q1449", widget: 164, [L(2000, 5000), L(1000, 4000)], answers: ["##@l4@", "##@l5@", "##@l6@"],
            labels: ["#@x0@##SN#DC4", "#(@x1@%100)##SN#DC2", Digit("@x1@", 1000), "#(((@x0@+@x1@)%1000)-((@x0@+@x1@)%10))/10##SN#DC2",
                Digit("@x1@", 100), "#(@x0@+@x1@)%10#", Digit("@x0@+@x1@", 1000)]),

        // Sums of four-digit numbers in stories, exact and estimated
        [1450, Choose, Write] = () => Simple("q1450", [L(1000, 3000, 1000), L(1000, 3000, 1000), L(100, 450), L(550, 990)],
            correct: "#@x0@ + @x1@+1000#", wrong: ["#@x0@ + @x1@#", "#@x0@ + @x1@+2000#", "#@x0@ + @x1@-1000#"],
            picture: 576, labels: ["#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [1452, Choose, Write] = () => Simple("q1452", [L(1000, 3000, 1000), L(1000, 3000, 1000), L(100, 450), L(550, 990)],
            correct: "#@x0@ + @x1@+1000#", wrong: ["#@x0@ + @x1@#", "#@x0@ + @x1@+2000#", "#@x0@ + @x1@-1000#"],
            picture: 578, labels: ["#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [1455, Choose, Write] = () => Simple("q1455", [L(1000, 3000, 1000), L(1000, 3000, 1000), L(550, 990), L(550, 990)],
            correct: "#@x0@ + @x1@+2000#", wrong: ["#@x0@ + @x1@+1000#", "#@x0@ + @x1@#", "#@x0@ + @x1@-1000#"],
            picture: 581, labels: ["#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [1451, Choose, Write] = () => LargeSum("q1451", [L(1000, 3000), L(1000, 3000)], picture: 577),
        [1453, Choose, Write] = () => LargeSum("q1453", [L(1000, 3000).Counted("q1453_1", "q1453_2"), L(1000, 3000).Counted("q1453_1", "q1453_2")],
            picture: 579),
        [1454, Choose, Write] = () => Simple("q1454", [L(1000, 3000), L(1000, 3000)],
            correct: "#@x0@ + @x0@#", wrong: ["#@x0@ + @x0@+10#", "#@x0@ + @x0@+1000#", "#@x0@ + @x0@+100#"], picture: 580, labels: ["#@x0@# m"]),
        [1456, Choose, Write] = () => LargeSum("q1456", [L(1000, 3000), L(1000, 3000)], picture: 582),
        [1457, Choose, Write] = () => Simple("q1457", [L(4000, 5000, 1000), L(2000, 4000, 1000), L(100, 450), L(100, 450)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+1000#", "#@x0@ + @x1@-1000#", "#@x0@ + @x1@+2000#"],
            picture: 583, labels: ["#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [1458, Choose, Write] = () => LargeSum("q1458", [L(1000, 3000), L(1000, 3000)], picture: 574),
        [1459, Choose, Write] = () => Simple("q1459", [L(1000, 3000), L(1000, 3000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1000#", "#@x0@ + @x1@+100#"], picture: 584, labels: ["#@x0@# m", "#@x1@# m"]),
    };

    /// <summary>The sum, among numbers that are wrong in one place.</summary>
    static SimpleQuestion Sum(string text, Variables vars, int picture = 0) =>
        Simple(text, vars, correct: "#@x0@ + @x1@#", wrong: ["#@x0@ - @x1@#", "#@x0@ + @x1@ + 10#", "@x0@ + @x1@ + 100"], picture: picture);

    /// <summary>The sum of two four-digit numbers, among numbers that are wrong in one place.</summary>
    static SimpleQuestion LargeSum(string text, Variables vars, int picture = 0) =>
        Simple(text, vars, correct: "#@x0@ + @x1@#", wrong: ["#@x0@ + @x1@+10#", "#@x0@ + @x1@+1000#", "#@x0@ + @x1@+100#"], picture: picture);
}
