namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// Mostly x0 holds the ones and x1 the tens, so 7 and 3 give 7 + 3*10 = 37, but 4906 and 4969
    /// swap them. In 4892 x0 is a number from 11 up: 14 with x1 = 3 counts 10*3 + 4 = 34. The false
    /// variant of 4920 counts 6 more, and its ones start at 5, so the sum passes into the next ten:
    /// 37 becomes 43. 4932 checks a rule, not one answer: for x0 = 3 the example is 13, but 23
    /// meets it too. Odd variants count x0 - 1, so their countVarIndex is 1.
    /// </summary>
    static readonly Section Grade1NumbersTo99 = new()
    {
        // Tens
        [4829, Choose] = () => new FruitCountSimpleQuestion(Template("q4829", [L(20, 90, 10)], "#@x0@/10#", ["#@x0@/10+1#", "#@x0@/10-1#", "#@x0@/10+2#"],
            picture: 2283), countVarIndex: 0),
        [4831, Choose] = () => new FruitCountSimpleQuestion(Template("q4831", [L(20, 90, 10)], "#@x0@/10#", ["#@x0@/10+1#", "#@x0@/10-1#", "#@x0@/10+2#"],
            picture: 2285), countVarIndex: 0),
        [4832, Choose] = () => new FruitCountSimpleQuestion(Template("q4832", [L(20, 90, 10)], "#@x0@/10#", ["#@x0@/10+1#", "#@x0@/10-1#", "#@x0@/10+2#"],
            picture: 2286), countVarIndex: 0),
        [4833, Choose] = () => Simple("q4833", [L(20, 40, 10), L(40, 70, 10), L(80, 100, 10), Is("#@x0@-10#"), Is("#@x1@-10#"), Is("#@x2@-10#")],
            correct: Word("q4833_1"), wrong: [Word("q4833_2"), Word("q4833_3"), Word("q4833_4")], picture: 2297, labels: Values(0..6)),
        [4885, Choose] = () => new FruitCountSimpleQuestion(Template("q4885", [L(3, 9)], "#@x0@*10#", ["#(@x0@-1)*10#", "#(@x0@-2)*10#", "#(@x0@+1)*10#"],
            picture: 2298), countVarIndex: 0),
        [4886, Shade] = () => ShadedTens("q4886", L(20, 61, 10)),
        [4887, Shade] = () => ShadedTens("q4887", L(30, 91, 10)),

        // Tens and ones
        [4892, Choose, Write] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4892", [L(11, 20), L(1, 4), Is("#10*@x1@+(@x0@-10)#")], "#@x1@#", ["#@x1@-1#", "#@x1@+1#", "#@x1@+2#"],
                picture: 2302), countVarIndex: 2),
            new FruitCountSimpleQuestion(Template("q4892_1", [L(11, 20)], "#@x0@-10#", ["#@x0@-10-1#", "#@x0@-10+1#", "#@x0@-10+2#"],
                picture: 2302), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4892", [L(11, 20), L(1, 4), Is("#10*@x1@+(@x0@-10)#")], "#@x1@#", ["#@x1@-1#", "#@x1@+1#", "#@x1@+2#"],
                picture: 2303), countVarIndex: 2),
            new FruitCountSimpleQuestion(Template("q4892_2", [L(11, 20)], "#@x0@-10#", ["#@x0@-10-1#", "#@x0@-10+1#", "#@x0@-10+2#"],
                picture: 2303), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4892", [L(11, 20), L(1, 4), Is("#10*@x1@+(@x0@-10)#")], "#@x1@#", ["#@x1@-1#", "#@x1@+1#", "#@x1@+2#"],
                picture: 2304), countVarIndex: 2),
            new FruitCountSimpleQuestion(Template("q4892_3", [L(11, 20)], "#@x0@-10#", ["#@x0@-10-1#", "#@x0@-10+1#", "#@x0@-10+2#"],
                picture: 2304), countVarIndex: 0)),
        [4893, Choose] = () => new FruitCountSimpleQuestion(Template("q4893", [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#")], Word("q4893_1"),
            [Word("q4893_2"), Word("q4893_3"), Word("q4893_4")], picture: 2305), countVarIndex: 2),
        [4896, Choose] = () => new FruitCountSimpleQuestion(Template("q4896",
            [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#"), Is("#@x3@+(@x1@*10)#")], Word("q4896_1"),
            [Word("q4896_2"), Word("q4896_3"), Word("q4896_4")], picture: 2308), countVarIndex: 2),
        [4898, Choose] = () => new FruitCountSimpleQuestion(Template("q4898",
            [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#"), Is("#@x3@+(@x1@*10)#")], Word("q4898_1"),
            [Word("q4898_2"), Word("q4898_3"), Word("q4898_4")], picture: 2309), countVarIndex: 2),
        [4899, Choose] = () => new FruitCountSimpleQuestion(Template("q4899", [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#"), Is("#@x1@-1#")],
            Word("q4899_1"), [Word("q4899_2"), Word("q4899_3"), Word("q4899_4")], picture: 2310), countVarIndex: 2),
        [4918, Choose] = () => new FruitCountSimpleQuestion(Template("q4918", [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#"), Is("#@x2@+6#")],
            Word("q4918_1"), [Word("q4918_2"), Word("q4918_3"), Word("q4918_4")], picture: 2315), countVarIndex: 4),
        [4919, Choose] = () => Simple("q4919", [L(6, 10), L(2, 5), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-1#")],
            correct: Word("q4919_1"), wrong: [Word("q4919_2"), Word("q4919_3"), Word("q4919_4")], picture: 2316, labels: ["##@x2@"]),
        [4920, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4920", [L(2, 10), L(2, 6), Is("#@x0@+(@x1@*10)#")], Word("correct"), [Word("wrong")],
                picture: 2317), countVarIndex: 2),
            new FruitCountSimpleQuestion(Template("q4920", [L(5, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x2@+6#")], Word("wrong"), [Word("correct")],
                picture: 2317), countVarIndex: 3)),
        [4925, Either] = () => Simple("q4925", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#"), Is("#@x0@*10#")],
            correct: "##@x3@ + @x0@", wrong: ["##@x4@ + @x1@"], picture: 2318, labels: ["##@x2@", "##@x1@", "##@x0@", "##@x2@", "##", "##+", "##"]),
        [4929, Either] = () => new FruitCountSimpleQuestion(Template("q4929", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")], "##@x3@",
            ["##@x1@"], picture: 2319, labels: ["##@x2@"]), countVarIndex: 2),
        [4930, Either] = () => new FruitCountSimpleQuestion(Template("q4930", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x0@*10#")], "##@x0@",
            ["##@x3@"], picture: 2320, labels: ["##@x2@"]), countVarIndex: 2),
        [4931, Either] = () => Simple("q4931", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")],
            correct: "##@x3@ + @x0@", wrong: ["##@x1@ + @x0@"]),
        [4932, FillWhere] = () => BoxesWhere("q4932", 781, boxes: 1, [L(1, 10), Is("#10+@x0@#")], condition: "##(@b0@%10)=@x0@!@b0@>10", example: "##@x1@"),
        [4933, FillInAnyOrder] = () => Variants(
            Boxes("q4933_tens", 782, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")], answers: ["##@x3@", "##@x0@"], labels: ["##@x2@"]),
            Boxes("q4933", 783, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")], answers: ["##@x2@"], labels: ["##@x3@", "##@x0@"])),
        [4934, FillWhere] = () => BoxesWhere("q4934", 784, boxes: 5, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")],
            condition: "##@b0@=@x1@!@b1@=@x0@!" + SumIn(2, "@x3@", "@x0@"), example: "##@x1@!@x0@!@x3@!@x0@!@x2@", labels: ["##@x2@", Word("q4934_1"), Word("q4934_2"), "##+", "##="]),
        [4988, Fill] = () => new FruitCountSimpleQuestion(Template("q4988", [L(5, 10), L(2, 5), Is("#@x0@+(@x1@*10)#")], "##@x0@", ["##@x1@"],
            picture: 3367, labels: [Word("q4988_1"), Word("q4988_2")], widget: 808, boxes: 2), countVarIndex: 2),
        [4989, Fill] = () => new FruitCountSimpleQuestion(Template("q4989", [L(5, 10), L(2, 5), Is("#@x0@+(@x1@*10)#")], "##@x2@", ["##@x0@", "##@x1@"],
            picture: 2308, labels: Words("q4989", "1 2 3"), widget: 809, boxes: 3), countVarIndex: 2),
        [4990, Fill] = () => new FruitCountSimpleQuestion(Template("q4990", [L(5, 10), L(2, 5), Is("#@x0@+(@x1@*10)#")], "##@x2@", ["##@x0@", "##@x1@"],
            picture: 3370, labels: Words("q4990", "1 2 3"), widget: 809, boxes: 3), countVarIndex: 2),
        [4991, Fill] = () => new FruitCountSimpleQuestion(Template("q4991", [L(5, 10), L(2, 5), Is("#@x0@+(@x1@*10)#")], "##@x0@", ["##@x1@"],
            picture: 3371, labels: [Word("q4991_1"), Word("q4991_2")], widget: 808, boxes: 2), countVarIndex: 2),
        [4992, Fill] = () => Boxes("q4992", 808, [L(6, 10), L(6, 10), Is("#@x0@+@x1@#"), Is("#@x2@%10#"), L(1)],
            answers: ["##@x3@", "##@x4@"], picture: 2313, labels: [Word("q4992_1"), Word("q4992_2")]),
        [4993, Fill] = () => Boxes("q4993", 810, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#")],
            answers: ["##@x0@", "##@x1@"], picture: 2316, labels: ["##@x2@", Word("q4993_1"), Word("q4993_2")]),
        [4994, FillInAnyOrder] = () => Boxes("q4994", 811, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")],
            answers: ["##@x3@", "##@x0@"], labels: ["##@x2@", "##@x1@", "##@x0@", "##@x2@", "##+"]),
        [5015, Fill] = () => Boxes("q5015", 813, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@*10#")],
            answers: ["##@x3@", "##@x0@"], labels: ["##@x2@ =", "##+"]).InThisOrder(),

        // Reading numbers
        [4906, Choose, Write] = () => Simple("q4906",
            [L(1, 6), L(1, 9), Is("#@x1@+(@x0@*10)#"), Is("#@x0@+(@x1@*10)#"), Is("#(@x1@+1)+(@x0@*10)#"), Is("#@x0@+((@x1@+1)*10)#")],
            correct: "##@x2@", wrong: ["##@x3@", "##@x4@", "##@x5@"]),
        [4936, Either] = () => Simple("q4936", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")],
            correct: "##@x2@", wrong: ["##@x3@"], picture: 2321),
        [4937, Either] = () => new FruitCountSimpleQuestion(Template("q4937", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], "##@x2@",
            ["##@x3@"], picture: 2322), countVarIndex: 2),
        [4941, Either] = () => Variants(
            IsTrue("q4941_1", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], answer: true),
            IsTrue("q4941_2", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], answer: false)),
        [4942, Fill] = () => Boxes("q4942", 785, [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], answers: ["##@x2@"]),
        [4943, Write] = () => new FruitCountSimpleQuestion(Template("q4943", [L(6, 10), L(2, 6), Is("#@x0@+(@x1@*10)#"), Is("#@x1@+(@x0@*10)#")], "##@x2@",
            ["##@x3@"], picture: 2323), countVarIndex: 2),

        // Before, after, between
        [4960, Fill] = () => Boxes("q4960", 791, EndingIn9(Is("#@x0@-1#"), Is("#@x0@-2#"), Is("#@x0@-3#"), Is("#@x0@+10#"),
                Is("#@x4@-1#"), Is("#@x4@-2#"), Is("#@x4@-3#"), Is("#@x0@+20#"), Is("#@x8@-1#"), Is("#@x8@-2#"), Is("#@x8@-3#")),
            answers: ["##@x2@", "##@x5@", "##@x7@", "##@x10@"], labels: ["##@x0@", "##@x1@", "##@x3@", "##@x4@", "##@x6@", "##@x8@", "##@x9@", "##@x11@"]),
        [4963, Write] = () => Simple("q4963", [L(20, 81), Is("#@x0@-1#")], correct: "##@x1@", wrong: [], picture: 2331),
        [4964, Write] = () => Simple("q4964", [L(20, 81), Is("#@x0@+1#")], correct: "##@x1@", wrong: [], picture: 2331),
        [4965, Write] = () => Simple("q4965", [L(20, 81), Is("#@x0@-10#")], correct: "##@x1@", wrong: [], picture: 2331),
        [4966, Write] = () => Simple("q4966", [L(20, 81), Is("#@x0@+10#")], correct: "##@x1@", wrong: [], picture: 2331),
        [4969, Fill] = () => Boxes("q4969", 798, [L(1, 7), L(1, 10), Is("#@x1@*10+@x0@#"), Is("#@x2@+1#"), Is("#@x2@+2#"), Is("#@x2@+3#")],
            answers: ["##@x3@", "##@x5@"], labels: ["##@x2@", "##@x4@"], picture: 2331),
        [4970, Fill] = () => Boxes("q4970", 799, [L(10, 70), Is("#@x0@+10#"), Is("#@x0@+20#"), Is("#@x0@+30#")],
            answers: ["##@x2@", "##@x3@"], labels: ["##@x0@", "##@x1@"], picture: 2331),
        [4971, Fill] = () => Boxes("q4971", 800, [L(3, 10), L(1, 10), Is("#@x1@*10+@x0@#"), Is("#@x2@-1#"), Is("#@x2@-2#"), Is("#@x2@-3#")],
            answers: ["##@x5@", "##@x4@"], labels: ["##@x3@", "##@x2@"], picture: 2331),
        [4977, Choose, Write] = () => Simple("q4977", OneOf([L(30, 80), L(1).Counted("q4977_2", "q4977_3", "q4977_1"),
                    Is("#@x0@-(@x1@*10)#"), Is("#@x0@+(@x1@*10)#"), Is("#@x0@-(@x1@*10)-10#"), Is("#@x0@+(@x1@*10)+10#")],
                [L(40, 70), L(2).Counted("q4977_2", "q4977_3", "q4977_1"), Is("#@x0@-(@x1@*10)#"),
                    Is("#@x0@+(@x1@*10)#"), Is("#@x0@-(@x1@*10)-10#"), Is("#@x0@+(@x1@*10)+10#")],
                [L(50, 60), L(3).Counted("q4977_2", "q4977_3", "q4977_1"), Is("#@x0@-(@x1@*10)#"),
                    Is("#@x0@+(@x1@*10)#"), Is("#@x0@-(@x1@*10)-10#"), Is("#@x0@+(@x1@*10)+10#")]),
            correct: "##@x2@", wrong: ["##@x3@", "##@x4@", "##@x5@"], picture: 2335),
        [4978, Fill] = () => Boxes("q4978", 801, [L(10, 90), Is("#@x0@+10#")], answers: ["##@x1@"], labels: ["##@x0@"]),
        [4981, Fill] = () => Boxes("q4981", 803, InsideARow(Is("#@x0@-10#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+10#")),
            answers: ["##@x1@", "##@x2@"], labels: ["##@x0@", "##@x3@", "##@x4@"]),
        [4982, Fill] = () => Boxes("q4982", 804,
            InsideARow(Is("#@x0@-10#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+10#")),
            answers: ["##@x1@", "##@x2@", "##@x0@"], labels: ["##@x3@", "##@x4@"]),
        [4983, Fill] = () => Boxes("q4983", 805, InsideARow(Is("#@x0@-10#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+10#")),
            answers: ["##@x3@", "##@x4@"], labels: ["##@x1@", "##@x2@", "##@x0@"]),
        [4984, Fill] = () => Boxes("q4984", 806, InsideARow(Is("#@x0@-10#"), Is("#@x0@-1#"), Is("#@x0@+1#"), Is("#@x0@+10#")),
            answers: Values(1..5), labels: ["##@x0@"]),

        // Even and odd
        [4946, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4946", [L(4, 20, 2)], Yes, [No], picture: 2324), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4946", [L(4, 20, 2), Is("#@x0@-1#")], No, [Yes], picture: 2324), countVarIndex: 1)),
        [4954, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4954", [L(4, 20, 2)], Word("even"), [Word("odd")], picture: 2325, labels: ["##@x0@"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4954", [L(4, 20, 2), Is("#@x0@-1#")], Word("odd"), [Word("even")],
                picture: 2325, labels: ["##@x1@"]), countVarIndex: 1)),
        [4955, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4955", [L(4, 20, 2)], Word("even"), [Word("odd")], picture: 2326, labels: ["##@x0@"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4955", [L(4, 20, 2), Is("#@x0@-1#")], Word("odd"), [Word("even")],
                picture: 2326, labels: ["##@x1@"]), countVarIndex: 1)),
        [4956, Choose] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4956", [L(4, 20, 2)], Word("q4956_1"), [Word("q4956_2"), Word("q4956_3"), Word("q4956_4")],
                picture: 2327, labels: ["##@x0@", "#@x0@-1#"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4956", [L(4, 20, 2), Is("#@x0@-1#")], Word("q4956_2"), [Word("q4956_1"), Word("q4956_3"), Word("q4956_4")],
                picture: 2327, labels: ["##@x1@", "#@x1@-1#"]), countVarIndex: 1)),
        [4957, Choose] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4957", [L(4, 20, 2)], Word("q4957_1"), [Word("q4957_2"), Word("q4957_3"), Word("q4957_4")],
                picture: 2328, labels: ["##@x0@", "#@x0@-1#"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4957", [L(4, 20, 2), Is("#@x0@-1#")], Word("q4957_2"), [Word("q4957_1"), Word("q4957_3"), Word("q4957_4")],
                picture: 2328, labels: ["##@x1@", "#@x1@-1#"]), countVarIndex: 1)),
        [4958, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4958", [L(4, 20, 2)], Word("even"), [Word("odd")], picture: 2329, labels: ["##@x0@"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4958", [L(4, 20, 2), Is("#@x0@-1#")], Word("odd"), [Word("even")],
                picture: 2329, labels: ["##@x1@"]), countVarIndex: 1)),
        [4959, Either] = () => Variants(
            new FruitCountSimpleQuestion(Template("q4959", [L(4, 20, 2)], Word("even"), [Word("odd")], picture: 2330, labels: ["##@x0@"]), countVarIndex: 0),
            new FruitCountSimpleQuestion(Template("q4959", [L(4, 20, 2), Is("#@x0@-1#")], Word("odd"), [Word("even")],
                picture: 2330, labels: ["##@x1@"]), countVarIndex: 1)),
    };

    /// <summary>A circle is coloured for each ten.</summary>
    static SimpleQuestion ShadedTens(string text, Limitation number) =>
        ShadedPart(text, [L(108), number], correct: "#@x1@/10#");

    // The number chart has a row for each ten, from 0 to 9
    static Variables EndingIn9(params Limitation[] others) => OneOf([.. new[] { 29, 39, 49, 59, 69 }.Select(last => Variables.Of([L(last), .. others]))]);
    /// <summary>
    /// Makes one variable list per ten and lets OneOf pick among them, with the chart number at x0
    /// and the caller's expressions after it. Callers pass -10, -1, +1 and +10 in that order, so x1
    /// to x4 are the cells above, left, right and below: 24 gives 14, 23, 25 and 34. Starting at
    /// ten + 1 keeps the left cell in the row, and the bound of ten + 9 keeps the right one there
    /// only if L leaves that bound out. Tens stop at 80 because a row at 90 would put the cell
    /// below past 99.
    /// </summary>
    static Variables InsideARow(params Limitation[] others)
        => OneOf([.. new[] { 20, 30, 40, 50, 60, 70, 80 }.Select(ten => Variables.Of([L(ten + 1, ten + 9), .. others]))]);
}
