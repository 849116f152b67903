namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Grade5 = new()
    {
        // The mean
        [6778, Choose] = () => Simple("q6778", [L(60, 81, 10), Is("#@x0@-5#"), L(90, 101, 10), Is("#@x0@+5#"), L(50, 91, 10)],
            correct: "#(@x0@+@x1@+@x2@+@x3@+@x4@)/5#", wrong: ["#(@x0@+@x1@+@x2@+@x3@)/4#", "##@x3@", "#(@x0@+@x1@+@x2@+@x3@+@x4@)#"],
            labels: ["##@x0@, @x1@, @x2@, @x3@, @x4@"]),

        // Comparing decimals
        [6703, Order] = () => Variants(
            new FracAndSimpleSortingQuestions(Template("q6703_1", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2),
                    Is("@x1@+@x0@"), FullDecimal(1, 91, 2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")],
                "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [4, 0, 2, 6]),
            new FracAndSimpleSortingQuestions(Template("q6703_2", [FullDecimal(1610, 2000, 2), FullDecimal(1, 91, 2),
                    Is("@x1@+@x0@"), FullDecimal(1, 91, 2), Is("@x0@+@x3@"), FullDecimal(1, 91, 2), Is("@x0@+@x5@")],
                "00", ["01", "02", "03"], widget: 682, boxes: 4), Index: [6, 4, 2, 0])),
        [6884, Either] = () => Variants(
            Simple("q6884_11", [FullDecimal(350, 600, 3), FullDecimal(100, 340, 3)], correct: Word("q6884_1"), wrong: [Word("q6884_2")]),
            Simple("q6884_11", [FullDecimal(100, 340, 3), FullDecimal(350, 600, 3)], correct: Word("q6884_2"), wrong: [Word("q6884_1")]),
            Simple("q6884_12", [FullDecimal(350, 600, 3), FullDecimal(100, 340, 3)], correct: Word("q6884_2"), wrong: [Word("q6884_1")]),
            Simple("q6884_12", [FullDecimal(100, 340, 3), FullDecimal(350, 600, 3)], correct: Word("q6884_1"), wrong: [Word("q6884_2")])),

        // Place value
        [6749, Choose] = () => Variants(
            Simple("q6749_1", [L(1000000, 4000001, 1000000), L(200000, 400001, 100000), L(10000, 20001, 10000), Is("@x0@+@x1@+@x2@"),
                    L(1000000, 4000001, 1000000), L(200000, 500001, 100000), L(30000, 70001, 10000), L(2000, 9001, 1000),
                    L(0, 91, 10), L(0, 9), Is("@x4@+@x5@+@x6@+@x7@+@x8@+@x9@"), Is("@x3@-100000"), L(100000), L(1)],
                correct: "#@x12@# " + Term("q6749_11"), wrong: ["#@x12@# " + Term("q6749_12"), "#@x13@# " + Term("q6749_11"), "#@x13@# " + Term("q6749_12")],
                labels: ["##@x10@+@x11@"]),
            Simple("q6749_2", [L(1000000, 4000001, 1000000), L(100000, 300001, 100000), L(10000, 20001, 10000), Is("@x0@+@x1@+@x2@"),
                    L(1000000, 4000001, 1000000), L(200000, 500001, 100000), L(30000, 70001, 10000), L(2000, 9001, 1000),
                    L(0, 91, 10), L(0, 9), Is("@x4@+@x5@+@x6@+@x7@+@x8@+@x9@"), Is("@x3@+100000"), L(100000), L(1)],
                correct: "#@x12@# " + Term("q6749_12"), wrong: ["#@x12@# " + Term("q6749_11"), "#@x13@# " + Term("q6749_11"), "#@x13@# " + Term("q6749_12")],
                labels: ["##@x10@+@x11@"])),

        // Comparing and ordering
        [6743, FillWhere] = () => BoxesWhere("q6743", 1083, boxes: 1,
            [L(10000000, 80000000), L(20, 61), Is("#@x0@+@x1@#"), L(1, 4), Is("#@x0@+(@x1@/2)+@x3@##DF")],
            condition: "##@b0@>@x0@!@b0@<@x2@!@b0@isInt", example: "##@x4@", labels: ["##"]),
        [6750, Choose] = () => Variants(
            Simple("q6750_1",
                [L(1, 5), L(5, 8), L(1, 3), Is("@x1@+@x2@"), Is("(@x0@*1000000)+(@x1@*100000)+(@x3@*10000)"), Is("(@x1@*1000000)+(@x0@*100000)+(@x3@*10000)"),
                    Is("(@x1@*1000000)+(@x3@*100000)+(@x0@*10000)"), Is("(@x3@*1000000)+(@x1@*100000)+(@x0@*10000)")],
                correct: "##@x4@ < @x5@", wrong: ["##@x4@ > @x6@", "##@x7@ < @x5@", "##@x4@ = @x6@"]),
            Simple("q6750_2",
                [L(1, 5), L(5, 8), L(1, 3), Is("@x1@+@x2@"), Is("(@x0@*1000000)+(@x1@*100000)+(@x3@*10000)"), Is("(@x1@*1000000)+(@x0@*100000)+(@x3@*10000)"),
                    Is("(@x1@*1000000)+(@x3@*100000)+(@x0@*10000)"), Is("(@x3@*1000000)+(@x1@*100000)+(@x0@*10000)")],
                correct: "##@x4@ = @x4@", wrong: ["##@x4@ > @x5@", "##@x4@ > @x6@", "##@x7@ < @x5@"]),
            Simple("q6750_3",
                [L(1, 5), L(5, 8), L(1, 3), Is("@x1@+@x2@"), Is("(@x0@*1000000)+(@x1@*100000)+(@x3@*10000)"), Is("(@x1@*1000000)+(@x0@*100000)+(@x3@*10000)"),
                    Is("(@x1@*1000000)+(@x3@*100000)+(@x0@*10000)"), Is("(@x3@*1000000)+(@x1@*100000)+(@x0@*10000)")],
                correct: "##@x5@ > @x4@", wrong: ["##@x4@ > @x6@", "##@x7@ < @x5@", "##@x4@ = @x6@"])),

        // Adding and subtracting
        [6740, Choose] = () => Variants(
            Simple("q6740_1", [L(1000000, 9999999), L(1000000, 9999999)],
                correct: Word("q6740_11"), wrong: [Word("q6740_12"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 3355, labels: [Word("q6740_11"), Word("q6740_12"), "#@x0@#", "#@x1@#", "#@x0@+@x1@#", "#@x0@#", "#@x1@#", "#@x0@+@x1@+10000#"]),
            Simple("q6740_2", [L(1000000, 9999999), L(1000000, 9999999)],
                correct: Word("q6740_12"), wrong: [Word("q6740_11"), Word("twoISCorrect"), Word("twoIsWrong")],
                picture: 3355, labels: [Word("q6740_11"), Word("q6740_12"), "#@x0@#", "#@x1@#", "#@x0@+@x1@+10000#", "#@x0@#", "#@x1@#", "#@x0@+@x1@#"])),
        [6744, Choose, Write] = () => Simple("q6744", [L(2015, 2017), L(2017, 2019), L(10000000, 20000000, 100000), L(30000000, 40000000, 100000)],
            correct: "#@x3@-@x2@#", wrong: ["#@x3@+@x2@#", "#@x3@-@x2@+1000#", "#@x3@-@x2@-1000#"],
            picture: 3357, labels: [Word("q1148_2"), Word("q1148_1"), .. Values(0..4)]),
        [6748, Choose] = () => Simple("q6748", [L(2000000, 8000001, 1000000), L(600000, 900000), Is("@x0@+@x1@"), L(100000, 400000),
                Is("@x0@+@x3@"), L(70000, 99999), Is("@x0@+@x5@"), L(10000000, 40000000, 10000000), Is("@x0@+@x7@"), Is("@x0@+1000000")],
            correct: "#@x2@#", wrong: ["#@x4@#", "#@x6@#", "#@x8@#"], labels: ["##"]),

        // Negative numbers
        [6747, Choose] = () => new PicSwapQus(Template("q6747",
            OneOf([L(0), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(11), L(12), L(13), L(14)],
                [L(1), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(21), L(22), L(23), L(24)],
                [L(2), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(31), L(32), L(33), L(34)]),
            "##@l6@@x8@", ["##@l6@@x7@", "##@l6@@x9@", "##@l6@@x10@"],
            picture: 3358, labels: [Word("q6747_1"), "##@x6@", "##@x5@", "##@x2@", "##@x3@", "##@x4@", "##q6747_"]),
            Index: 0, getTerminChoice: true, getTerminInLabel: false, IndexLabel: -1),
        [6751, Choose] = () => new PicSwapQus(Template("q6751",
            OneOf([L(0), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(15), L(16), L(17), L(12)],
                [L(1), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(25), L(26), L(27), L(22)],
                [L(2), L(4, 6), L(0), Is("@x2@-@x1@"), Is("@x3@-@x1@"), Is("@x2@+@x1@"), Is("@x5@+@x1@"), L(35), L(36), L(37), L(32)]),
            "##@l6@@x7@", ["##@l6@@x8@", "##@l6@@x9@", "##@l6@@x10@"],
            picture: 3359, labels: [Word("q6747_1"), "##@x6@", "##@x5@", "##@x2@", "##@x3@", "##@x4@", "##q6747_"]),
            Index: 0, getTerminChoice: true, getTerminInLabel: false, IndexLabel: -1),
        [6760, Choose, Write] = () => Simple("q6760", [L(10000, 15001, 10000), L(6000, 8001, 1000), Is("@x0@-@x1@")],
            correct: "##@x2@", wrong: ["#@x0@+@x1@#", "#@x2@+1000#", "#@x0@+@x1@-1000#"], picture: 3362, labels: ["##@x1@ m", "##@x0@ m"]),

        // Everyday problems
        [6739, Choose] = () => Simple("q6739",
            [L(3, 9), Is("#@x0@+1#"), Is("#@x0@+2#"), Is("#(@x0@*2)#"), Is("#(@x0@*2)+1#"), Is("#(@x1@*2)#"), Is("#(@x1@*2)+1#"), Is("#(@x2@*2)#")],
            correct: "##@x3@, @x4@, @x5@, @x6@, @x7@", wrong: ["##@x3@, @x5@, @x7@", "#@x3@+@x4@+@x5@+@x6@+@x7@#", "#@x3@-1#, @x3@, @x4@, @x5@, @x6@, @x7@"],
            picture: 438, labels: ["#@x2@#", "#@x2@#", "#@x1@#", "#@x1@#", "#@x0@#", "#@x0@#"]),
        [6745, FillWhere] = () => BoxesWhere("q6745", 1084, boxes: 6, [L(5), L(10), L(2), L(4), L(10), L(0), L(50)],
            condition: "##@b0@<>@b3@!@b2@=50!@b5@=50!((@x0@*@b0@)+(@x1@*@b1@))=50!"
                + "((@x0@*@b3@)+(@x1@*@b4@))=50!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt!@b4@isInt!" + "@b5@isInt",
            example: "##@x2@!@x3@!@x6@!@x4@!@x5@!@x6@", labels: [Word("q6745_1"), Word("q6745_2"), "##@x0@", "##@x1@", Word("q6745_3")]).WithEmptyForNone(),
        [6746, Either] = () => Variants(
            Simple("q6746_1", [L(3, 11)], correct: Yes, wrong: [No], labels: ["##"]),
            Simple("q6746_2", [L(3, 11)], correct: No, wrong: [Yes], labels: ["##"])),

        // Prime factors
        [6787, Choose] = () => Simple("q6787", OneOf([8, 3, 6, 4], [8, 5, 10, 4], [8, 7, 14, 4], [27, 5, 15, 9], [27, 7, 21, 9], [27, 2, 6, 9]),
            correct: PlatesAndCups("@x1@", "@x3@"),
            wrong: [PlatesAndCups("@x3@", "@x1@"), PlatesAndCups("@x0@", "@x2@"), PlatesAndCups("@x2@", "@x0@")], picture: 3379),

        // Squares and square roots
        [6788, Choose] = () => Simple("q6788", [L(2, 11), Is("#@x0@^2#")],
            correct: "##@x0@", wrong: ["#@x0@-1#", "#@x0@+2#", "#@x0@+1#"], picture: 2100, labels: ["##\\sqrt{@x1@}"]),
        [6789, Choose, Write] = () => Simple("q6789", [L(6, 16), Is("#@x0@^2#")],
            correct: "##@x0@", wrong: ["#@x0@-1#", "#@x0@+2#", "#@x0@+1#"], picture: 3380, labels: ["##@x1@ cm^2"]),
    };

    static string PlatesAndCups(string plates, string cups) => $"##{Term("q6787_plates")} {plates}\n{Term("q6787_cups")} {cups}";
}
