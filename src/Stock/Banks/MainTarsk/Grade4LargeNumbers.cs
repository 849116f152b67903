namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 4, large numbers.</summary>
    static readonly Section Grade4LargeNumbers = new()
    {
        // Place value
        [1566, Write] = () => Simple("q1566", [L(100000, 900000, 100000), L(10000, 90000, 10000), L(1000, 9000, 1000), L(100, 900, 100), L(10, 90, 10), L(1,
            9)], correct: "#@x0@#", wrong: ["#@x1@#", "#@x2@#", "#@x3@#"], picture: 651, labels: ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@#"]),
        [1567, Write] = () => Simple("q1567", [L(100000, 900000, 100000), L(10000, 90000, 10000), L(1000, 9000, 1000), L(100, 900, 100), L(10, 90, 10), L(1,
            9)], correct: "#@x1@#", wrong: [], picture: 652, labels: ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@#"]),
        [1568, Write] = () => Simple("q1568", [L(100000, 900000, 100000), L(10000, 90000, 10000), L(1000, 9000, 1000), L(100, 900, 100), L(10, 90, 10), L(1,
            9)], correct: "#@x2@#", wrong: [], picture: 653, labels: ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@#"]),
        [1569, Choose] = () => Simple("q1569", [L(1, 7), L(1, 7), L(1, 7), L(7, 10), L(1, 7), L(1, 7)], correct: Word("q1569_singlesT"),
            wrong: [Word("q1569_tensT"), Word("q1569_hundredsT"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds")], picture: 654,
            labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), Word("q1569_singles"),
            Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"]),
        [1570, Choose] = () => Simple("q1570", [L(1, 7), L(1, 7), L(1, 7), L(1, 7), L(1, 7), L(7, 10)], correct: Word("q1569_hundredsT"),
            wrong: [Word("q1569_tensT"), Word("q1569_singlesT"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds")], picture: 654,
            labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), Word("q1569_singles"),
            Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"]),
        [1571, Write] = () => Simple("q1571", [L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10)], correct: "#@x5@#", wrong: ["#@x4@#", "#@x3@#",
            "#@x2@#"], picture: 654, labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"),
            Word("q1569_hundreds"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#",
            "#@x5@#"]),
        [1572, Write] = () => Simple("q1572", [L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10)], correct: "#@x1@#", wrong: ["#@x4@#", "#@x3@#",
            "#@x2@#"], picture: 654, labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"),
            Word("q1569_hundreds"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#",
            "#@x5@#"]),
        [1573, Write] = () => Simple("q1573", [L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10)], correct: "#@x2@#", wrong: ["#@x4@#", "#@x3@#",
            "#@x1@#"], picture: 654, labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"),
            Word("q1569_hundreds"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#",
            "#@x5@#"]),
        [1574, Write] = () => Simple("q1574", [L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10), L(1, 10)], correct: "#@x4@#", wrong: ["#@x2@#", "#@x3@#",
            "#@x1@#"], picture: 654, labels: [Word("q1569_singleC"), Word("q1569_thousandC"), Word("q1569_singles"), Word("q1569_tens"),
            Word("q1569_hundreds"), Word("q1569_singles"), Word("q1569_tens"), Word("q1569_hundreds"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#",
            "#@x5@#"]),
        [1575, Fill] = () => Boxes("q1575", 186, [L(1, 10), L(10, 100, 10), L(100, 1000, 100), L(1000, 10000, 1000), L(10000, 100000, 10000), L(100000,
            1000000, 100000)], answers: ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@#"], labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"]),
        [1576, Fill] = () => Boxes("q1576", 188, [L(1, 10), L(10, 100, 10), L(100, 1000, 100), L(1000, 10000, 1000), L(10000, 100000, 10000), L(100000,
            1000000, 100000)], answers: ["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"], labels: ["#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@#"]),
        [1577, Either] = () => Simple("q1577", [L(1, 10), L(100, 1000), L(100, 1000), L(100000, 1000000, 100000)], correct: No, wrong: [Yes],
            labels: ["#@x0@#", "#(@x0@ * 1000) + @x1@#", "#@x0@#", "#(@x0@ * 1000) + @x2@ + @x3@#"]),
        [1578, Either] = () => Simple("q1578", [L(1, 10), L(100, 1000), L(100, 1000), L(100000, 1000000, 100000)], correct: Yes, wrong: [No],
            labels: ["#@x0@#", "#(@x0@ * 1000) + @x1@#", "#@x0@#", "#(@x0@ * 10000) + @x2@ + @x3@#"]),
        [3333, Write] = () => Simple("q3333", [L(10000, 1000000)], correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ + 2", "@x0@ + 3"], picture: 1621),
        [3334, Write] = () => Simple("q3334", [L(10000, 1000000)], correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ + 2", "@x0@ + 3"], picture: 1622),
        [3335, Write] = () => Simple("q3335", [L(10000, 1000000)], correct: "@x0@", wrong: ["@x0@ + 1", "@x0@ + 2", "@x0@ + 3"]),
        [3336, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3336", [L(200000, 800000, 100000), L(20000, 80000, 10000), Is("@x0@ + @x1@"),
            Is("(@x0@ / 10) + (@x1@ / 10)"), Is("(@x0@ / 10) + (@x1@ * 10)"), Is("(@x0@ / 100) + @x1@")], "@x2@", ["@x3@", "@x4@", "@x5@"], picture: 1623)),
        [3343, Fill] = () => Boxes("q3343", 511, [L(10000, 100000, 10000), L(1000, 10000, 1000), L(100, 1000, 100), L(10, 100, 10), L(1, 10),
            Is("@x0@+@x1@+@x2@+@x3@+@x4@")], answers: ["@x0@", "@x1@", "@x2@", "@x3@", "@x4@"], picture: 1621),
        [3344, Fill] = () => Boxes("q3344", 511, [L(10000, 100000, 10000), L(1000, 10000, 1000), L(100, 1000, 100), L(10, 100, 10), L(1, 10),
            Is("@x0@+@x1@+@x2@+@x3@+@x4@")], answers: ["@x0@", "@x1@", "@x2@", "@x3@", "@x4@"], picture: 1622),

        // Comparing numbers
        [3357, Choose] = () => Variants(
            Simple("q3357_1", [L(200000, 900000, 100000), L(10, 100, 10), L(1, 10), Is("(@x0@/10)+@x1@+@x2@")], correct: "##>", wrong: ["##<", "##=",
                Neither]),
            Simple("q3357_2", [L(20000, 90000, 10000), L(10, 100, 10), L(1, 10), Is("(@x0@*10)+@x1@+@x2@")], correct: "##<", wrong: ["##>", "##=", Neither]),
            Simple("q3357_3", [L(20000, 90000, 10000), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@")], correct: "##=", wrong: ["##>", "##<", Neither])),
        [3358, Choose] = () => Simple("q3358", [L(200000, 900000, 100000), L(100, 900, 10), Is("@x0@+@x1@")], correct: "@x2@-1", wrong: ["@x2@+1", "@x2@+10",
            "@x2@+11"]),
        [3359, Choose] = () => Simple("q3359", [L(100, 900, 10), Is("@x0@*1000")], correct: "@x1@+1", wrong: ["@x1@-1", "@x1@-10", "@x1@-11"]),
        [3360, Choose] = () => Simple("q3360", [L(10000, 100000)], correct: "@x0@-1, @x0@+1", wrong: ["@x0@+10, @x0@+1", "@x0@+11, @x0@+1",
            "@x0@-10, @x0@-1"]),
        [3361, Choose] = () => Simple("q3361", [L(20000, 30000), L(32000, 40000)], correct: "@x0@+1", wrong: ["@x0@-1", "@x1@+10", "@x1@+1"]),
        [3384, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3384", [L(10000, 100000), L(10000, 100000), L(10000, 100000)], "00", ["01",
            "02"], picture: 1646, labels: [Word("q3384_JD"), "#@x0@#", "#@x1@#", "#@x2@#", Word("q3384_month"), Word("q3384_4"), Word("q3384_5"),
            Word("q3384_6")], widget: 515, boxes: 3)),
        [3385, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3385", [L(100000, 400000), L(100000, 400000), L(100000, 400000)], "02", ["01",
            "00"], picture: 1647, labels: [Word("q3385_count"), "#@x0@#", "#@x1@#", "#@x2@#", Word("q3385_city"), Word("q3385_zarqa"), Word("q3385_tafileh"),
            Word("q3385_karak")], widget: 516, boxes: 3)),
        [3386, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3386", [L(500000, 900000), L(500000, 900000), L(500000, 900000), L(500000,
            900000)], "00", ["01", "02", "03"], picture: 1648, labels: [Word("q3386_area"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", Word("q3386_island"),
            Word("q3386_A"), Word("q3386_B"), Word("q3386_C"), Word("q3386_D")], widget: 517, boxes: 4)),
        [3387, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3387", [L(30000, 80000), L(30000, 80000), L(100000, 400000), L(30000, 80000)],
            "03", ["02", "01", "00"], picture: 1649, labels: [Word("q3387_area"), "#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", Word("q3387_lake"), Word("q3387_A"),
            Word("q3387_B"), Word("q3387_C"), Word("q3387_D")], widget: 518, boxes: 4)),

        // Rounding numbers
        [3449, Fill] = () => Boxes("q3449", 531, [L(10000, 100000, 100), L(10000, 100000, 100), L(10000, 100000, 100), L(10000, 100000, 100), L(50, 100),
            L(50, 100), L(1, 50), L(1, 50)], answers: ["#@x0@+100#", "#@x1@#", "#@x2@#", "#@x3@+100#"], labels: ["#@x0@+@x4@#", "#@x1@+@x6@#", "#@x2@+@x7@#",
            "#@x3@+@x5@#"]),

        // Estimating sums and differences
        [3383, Choose, Write] = () => Variants(
            Simple("q3383_1", [L(100000, 300000, 10000), L(400000, 700000, 10000), L(1000, 5000), L(1000, 5000), Is("@x0@+@x2@"), Is("@x1@+@x3@")],
                correct: "@x1@-@x0@", wrong: ["(@x1@+10000)-@x0@", "@x1@-(@x0@+10000)", "(@x1@+20000)-@x0@"]),
            Simple("q3383_2", [L(100000, 300000, 10000), L(400000, 700000, 10000), L(5000, 10000), L(1000, 5000), Is("@x0@+@x2@"), Is("@x1@+@x3@")],
                correct: "@x1@-(@x0@+10000)", wrong: ["(@x1@+10000)-@x0@", "@x1@-@x0@", "(@x1@+20000)-@x0@"]),
            Simple("q3383_3", [L(100000, 300000, 10000), L(400000, 700000, 10000), L(1000, 5000), L(5000, 10000), Is("@x0@+@x2@"), Is("@x1@+@x3@")],
                correct: "(@x1@+10000)-@x0@", wrong: ["@x1@-(@x0@+10000)", "@x1@-@x0@", "(@x1@+20000)-@x0@"]),
            Simple("q3383_4", [L(100000, 300000, 10000), L(400000, 700000, 10000), L(5000, 10000), L(5000, 10000), Is("@x0@+@x2@"), Is("@x1@+@x3@")],
                correct: "@x1@-@x0@", wrong: ["@x1@-(@x0@+10000)", "(@x1@+10000)-@x0@", "(@x1@+20000)-@x0@"])),

        // Adding large numbers
        [3381, Fill] = () => Boxes("q3381", 513, [L(600000, 1000000), L(100000, 500000)], answers: ["#@l3@#", "#@l6@#", "#@l7@#"], labels: ["#@x0@-@x1@##SN",
            "#@x1@%10#", "#((@x1@%100)-(@x1@%10))/10#", "#((@x1@-(@x1@-(@x1@%1000)))-((@x1@-(@x1@-(@x1@%100)))%100))/100#",
            "#((@x1@%10000)-(@x1@%1000))/1000#", "#((@x1@%100000)-(@x1@%10000))/10000#",
            "#((@x1@-(@x1@-(@x1@%1000000)))-((@x1@-(@x1@-(@x1@%100000)))%100000))/100000#", "#@x0@%10#", "#(@x0@-(@x0@%10))/10##SN"]),

        // Subtracting large numbers
        [3382, Fill] = () => Boxes("q3382", 514, [L(500000, 1000000), L(100000, 400000)], answers: ["##@l3@", "##@l6@", "##@l7@"], labels: ["#@x0@##SN",
            "#(@x1@%10)#", "#((@x1@%100)-(@x1@%10))/10#", "#((@x1@%1000)-(@x1@%100))/100#", "#((@x1@%10000)-(@x1@%1000))/1000##SN",
            "#((@x1@%100000)-(@x1@%10000))/10000##SN", "#((@x1@%1000000)-(@x1@%100000))/100000#", "#(@x0@-@x1@)%10#",
            "#((@x0@-@x1@)-(@x0@-@x1@)%10)/10##SN"]),
        [3624, Choose, Write] = () => Simple("q3624", [L(5000, 10000, 1000), L(0, 100, 10), L(0, 10), Is("@x0@+@x1@+@x2@"), L(1000, 5000, 1000), L(100, 1000,
            100), L(10, 100, 10), L(1, 10), Is("@x4@+@x5@+@x6@+@x7@")], correct: "#@x3@-@x8@#", wrong: ["#@x3@-@x8@+10#", "#@x3@-@x8@-10#", "#@x3@-@x8@+5#"],
            picture: 673),
    };
}
