namespace Vantoq.Stock;

/// <summary>Grade 2: the number before and after, comparing, ordering, rounding.</summary>
public sealed partial class MainOld2
{
    static readonly Section ComparingThreeDigits = new()
    {
        // The number just before and just after
        [1423, Choose, Write] = () => Simple("q1423", [L(101, 200)],
            correct: "#@x0@ + 1#", wrong: ["#@x0@ - 1#", "#@x0@ + 10#", "#@x0@#"], picture: 569, labels: ["#@x0@#"]),
        [1424, FillTable] = () => Table("q1424", [F(400..650, 0, 1), F(100..400, 0, 1), F(650..900, 0, 1), F(1, 0, 1)],
            heads: [Term("nextNo"), Term("theNumber"), Term("previousNo")], rows: [[Box("#@f0@ + @f3@#"), "@f0@", Box("#@f0@ - @f3@#")],
                [Box("#@f1@ + @f3@#"), "@f1@", Box("#@f1@ - @f3@#")], [Box("#@f2@ + @f3@#"), "@f2@", Box("#@f2@ - @f3@#")]], fromRight: true),
        [1425, Fill] = () => Boxes("q1425", widget: 166, [L(100, 900)], answers: ["#@x0@#"], labels: ["#@x0@ - 1#", "#@x0@ + 1#"]),
        [1426, Either] = () => Simple("q1426", [L(100, 900)], correct: Yes, wrong: [No], labels: ["#@x0@ - 1#"]),
        [1427, Either] = () => Simple("q1427", [L(100, 900)], correct: No, wrong: [Yes], labels: ["#@x0@ - 10#"]),
        [1428, Fill] = () => Boxes("q1428", widget: 168, [L(100, 900)], answers: ["#@x0@#"], labels: ["#@x0@ + 1#"]),
        [1429, Fill] = () => Boxes("q1429", widget: 170, [L(100, 900)], answers: ["#@x0@#"], labels: ["#@x0@ - 1#"]),
        [1430, FillTable] = () => Table("q1430", [F(400..640, 0, 1), F(100..390, 0, 1), F(650..900, 0, 1), F(1, 0, 1), F(2, 0, 1)],
            heads: [Term("nextNo"), Term("theNumber"), Term("previousNo")], rows: [[Box("#@f0@ + @f3@#"), "@f0@", Box("#@f0@ - @f3@#")],
                [Box("#@f1@ + @f4@#"), Box("#@f1@ + @f3@#"), "@f1@"], ["@f2@", Box("#@f2@ - @f3@#"), Box("#@f2@ - @f4@#")]], fromRight: true),

        // Which of two numbers is greater
        [1471, Either] = () => Simple("q1471", [L(500, 600), L(400, 500)], correct: Word("childName5"), wrong: [Word("childName6")],
            picture: 599, labels: [Word("childName5"), Word("childName6"), Word("q1694_1") + " @x0@", Word("q1694_1") + " @x1@"]),
        [1472, Either] = () => Simple("q1472", [L(500, 600), L(400, 500)], correct: Word("childName6"), wrong: [Word("childName5")],
            picture: 599, labels: [Word("childName5"), Word("childName6"), Word("q1694_1") + " @x1@", Word("q1694_1") + " @x0@"]),
        [1473, Choose] = () => Compare("q1473", [L(700, 800), L(600, 700)], ">"),
        [3305, Choose] = () => Compare("q3305", [L(200, 700, 100), L(60, 90, 10), L(2, 6), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")], ">"),
        [1474, Choose] = () => Compare("q1474", [L(500, 600), L(600, 700)], "<"),
        [3304, Choose] = () => Compare("q3304", [L(200, 700, 100), L(20, 60, 10), L(6, 9), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")], "<"),
        [1475, Choose] = () => Compare("q1475", [L(200, 800)], "="),
        [1476, Either] = () => Variants(
            Simple("q1476_1", [L(300, 400), L(200, 300)], correct: Word("nPeriod"), wrong: [Word("mPeriod")]),
            Simple("q1476_2", [L(200, 300), L(300, 400)], correct: Word("mPeriod"), wrong: [Word("nPeriod")])),
        [3306, Either] = () => Variants(
            Simple("q3306_1", [L(200, 700, 100), L(60, 90, 10), L(2, 6), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")],
                correct: Word("nPeriod"), wrong: [Word("mPeriod")], picture: 2412),
            Simple("q3306_2", [L(200, 700, 100), L(60, 90, 10), L(2, 6), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")],
                correct: Word("mPeriod"), wrong: [Word("nPeriod")], picture: 2412)),

        // Putting numbers in order; the greatest and the smallest
        [1513, Fill] = () => Sort("q1513", Rising, widget: 172, [L(500, 700), L(200, 350), L(350, 500)]),
        [1514, Fill] = () => Sort("q1514", Rising, widget: 174, [L(500, 700), L(200, 350), L(350, 500)]),
        [1515, Fill] = () => Sort("q1515", Falling, widget: 174, [L(500, 700), L(200, 350), L(350, 500)]),
        [3309, Fill] = () => Sort("q3309", Rising, widget: 172,
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], items: 3),
        [3310, Fill] = () => Sort("q3310", Rising, widget: 174,
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], items: 3),
        [3311, Fill] = () => Sort("q3311", Falling, widget: 174,
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], items: 3),
        [1516, Fill] = () => Sort("q1516", Falling, widget: 176, [L(100, 400), L(100, 400), L(100, 400)]),
        [1517, Choose, Write] = () => Simple("q1517", [L(400, 480), L(200, 270), L(600, 700), L(480, 600), L(270, 330), L(100, 200), L(330, 400)],
            correct: "@x2@", wrong: ["@x0@", "@x1@", "@x3@", "@x4@", "@x5@"]),
        [1518, Choose, Write] = () => Simple("q1518", [L(400, 480), L(200, 270), L(600, 700), L(480, 600), L(270, 330), L(100, 200), L(330, 400)],
            correct: "@x5@", wrong: ["@x0@", "@x1@", "@x3@", "@x6@", "@x4@"]),
        [1519, Fill] = () => Sort("q1519", Rising, widget: 178, [L(100, 900), L(100, 900), L(100, 900), L(100, 900)]),
        [1520, Fill] = () => Sort("q1520", Falling, widget: 178, [L(100, 900), L(100, 900), L(100, 900), L(100, 900)]),
        [3307, Fill] = () => Sort("q3307", Rising, widget: 178,
            [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"),
                Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            items: 4),
        [3308, Fill] = () => Sort("q3308", Falling, widget: 178,
            [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"),
                Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            items: 4),
        [1521, Fill] = () => Sort("q1521", Rising, widget: 180, [L(100, 900), L(100, 900), L(100, 900), L(100, 900), L(100, 900)]),

        // Rounding to the nearest ten or hundred
        [1522, Choose, Write] = () => Simple("q1522", [L(100, 500, 100), L(10, 50)],
            correct: "@x0@", wrong: ["@x0@ + 100", "@x0@ + 200", "@x0@ + 300"], picture: 600, labels: ["#@x0@ + @x1@#"]),
        [1523, Choose, Write] = () => Simple("q1523", [L(10, 80, 10), L(1, 5)],
            correct: "@x0@", wrong: ["@x0@ - 10", "@x0@ + 10", "@x0@ + 20"], labels: ["#@x0@ + @x1@#"]),
        [1524, Choose, Write] = () => Simple("q1524", [L(10, 80, 10), L(5, 10)],
            correct: "@x0@ + 10", wrong: ["@x0@ - 10", "@x0@", "@x0@ + 20"], labels: ["#@x0@ + @x1@#"]),
        [1525, Choose, Write] = () => Simple("q1525", [L(100, 900, 100), L(1, 5)],
            correct: "@x0@", wrong: ["@x0@ - 10", "@x0@ + 10", "@x0@ + 20"], labels: ["#@x0@ + @x1@#"]),
        [1526, Choose, Write] = () => Simple("q1526", [L(100, 900, 100), L(5, 10)],
            correct: "@x0@ + 10", wrong: ["@x0@ - 10", "@x0@", "@x0@ + 20"], labels: ["#@x0@ + @x1@#"]),
        [1527, Choose, Write] = () => Simple("q1527", [L(100, 700, 100), L(10, 50)],
            correct: "@x0@", wrong: ["@x0@ - 100", "@x0@ + 100", "@x0@ - 10"], labels: ["#@x0@ + @x1@#"]),
        [1528, Choose, Write] = () => Simple("q1528", [L(2, 7), L(50, 100)],
            correct: "(@x0@*100) + 100", wrong: ["(@x0@*100) - 100", "(@x0@*100)", "(@x0@*100) + 10"], labels: ["#(@x0@*100) + @x1@#"]),
        [1529, Fill] = () => Boxes("q1529", widget: 182, [L(10, 80, 10), L(1, 5)], answers: ["@x0@"], labels: ["#@x0@ + @x1@#"]),
    };
}
