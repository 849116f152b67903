namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>
    /// Several mean questions fix the mean first and compute the last number from the total. In
    /// 6189, x0 = 40 gives the total x1 = 280, and drawing 47, 42, 37, 36, 32 and 31 leaves x8 =
    /// 55, so the seven average exactly 40. 5369 balances pairs instead: with x0 = 7 and x1 = 5, x8
    /// is 9. Lists inside OneOf keep the same layout, because one set of answers serves whichever
    /// list is used. 6315 crosses seven parts with the four lists of Rolls, 28 variants; part 7 is
    /// the appended sum of x2, x3 and x5.
    /// </summary>
    static readonly Section Grade7StatisticsAndProbability = new()
    {
        // The mean
        [5369, Choose] = () => Simple("q5369", [L(6, 8), L(4, 10), L(3, 9), L(5, 11), L(4, 9), L(3, 10), L(4, 8), L(5, 10), Is("#2*@x0@-@x1@#"),
                Is("#2*@x0@-@x2@#"), Is("#2*@x0@-@x3@#"), Is("#2*@x0@-@x4@#"), Is("#2*@x0@-@x5@#"), Is("#2*@x0@-@x6@#"), Is("#2*@x0@-@x7@#")],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#"]),
        [6189, Choose, Write] = () => Simple("q6189",
            OneOf([L(38, 41), Is("@x0@*7"), L(45, 50), L(40, 45), L(35, 40), L(35, 40), L(30, 35), L(30, 35), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@-@x7@")],
                [L(46, 49), Is("@x0@*7"), L(55, 60), L(50, 55), L(45, 50), L(45, 50), L(40, 45), L(40, 45), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@-@x7@")]),
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#", "#@x0@-2#", "#@x0@+3#"]),
        [6190, ChooseFormula] = () => Variants(
            Simple("q6190", [L(40, 60), L(80, 85), L(85, 90), L(90, 93), L(93, 96), L(96, 100), L(90, 100), L(90, 100)],
                correct: "#@x0@#", wrong: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#"], labels: ["##@x2@, @x1@, @x0@, @x5@, @x4@, @x7@, @x6@, @x3@"]),
            Simple("q6190", [L(17, 20), L(1, 7), L(7), L(3, 5), L(1, 7), L(7), L(5), L(1, 7), L(7), L(6, 8), L(1, 7), L(7),
                    L(2), L(1, 7), L(8), L(1, 7)],
                correct: "##@x0@\\frac{@x1@}{@x2@}", wrong: ["##@x3@\\frac{@x4@}{@x5@}", "##@x6@\\frac{@x7@}{@x8@}", "##@x9@\\frac{@x10@}{@x11@}"],
                labels: ["##@x3@\\frac{@x4@}{@x5@}, @x12@\\frac{@x13@}{@x2@}, @x0@\\frac{@x1@}{@x2@}, "
                    + "@x6@\\frac{@x7@}{@x8@}, @x9@\\frac{@x10@}{@x11@}, @x14@\\frac{@x15@}{@x2@}"]),
            Simple("q6190", [L(80, 90), L(20, 25), L(25, 30), L(30, 40), L(30, 40), L(30, 40), L(30, 40), L(30, 40), L(40, 45), L(45, 50)],
                correct: "#@x0@#", wrong: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x8@#", "#@x9@#"],
                labels: ["##@x2@, @x1@, @x0@, @x5@, @x4@, @x7@, @x6@, @x3@, @x9@, @x8@"]),
            Simple("q6190", [L(5, 10), L(50, 60), L(50, 60), L(60, 70), L(60, 70), L(70, 75), L(70, 80), L(75, 80), L(80, 90), L(80, 90)],
                correct: "#@x0@#", wrong: ["#@x1@#", "#@x4@#", "#@x5@#", "#@x7@#", "#@x9@#"],
                labels: ["##@x2@, @x1@, @x0@, @x5@, @x4@, @x7@, @x6@, @x3@, @x9@, @x8@"])),
        [6191, Choose, Write] = () => Simple("q6191", OneOf([L(1.5), Is("@x0@*6"), FullDecimal(5, 9, 1), FullDecimal(5, 9, 1),
                    FullDecimal(10, 15, 1), FullDecimal(10, 15, 1), FullDecimal(20, 25, 1), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@")],
                [L(2.5), Is("@x0@*6"), FullDecimal(10, 15, 1), FullDecimal(10, 15, 1), FullDecimal(20, 25, 1),
                    FullDecimal(25, 30, 1), FullDecimal(30, 35, 1), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@")],
                [L(3.5), Is("@x0@*6"), FullDecimal(20, 25, 1), FullDecimal(30, 35, 1), FullDecimal(30, 35, 1),
                    FullDecimal(40, 45, 1), FullDecimal(40, 45, 1), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@")],
                [L(4.5), Is("@x0@*6"), FullDecimal(30, 35, 1), FullDecimal(35, 40, 1), FullDecimal(40, 45, 1),
                    FullDecimal(45, 50, 1), FullDecimal(50, 55, 1), Is("@x1@-@x2@-@x3@-@x4@-@x5@-@x6@")]),
            correct: "#@x7@#", wrong: ["#@x7@-0.1#", "#@x7@+0.1#", "#@x7@+0.2#", "#@x7@-0.2#", "#@x7@+0.3#"], picture: 2976),
        [6192, Choose, Write] = () => Simple("q6192",
            OneOf([L(30, 35), Is("#@x0@*7#"), L(25, 30), L(25, 30), L(25, 30), L(30, 35), L(30, 35), L(35, 40), Is("#@x1@-@x2@-@x3@-@x4@-@x5@-@x6@-@x7@#")],
                [L(35, 40), Is("#@x0@*7#"), L(30, 35), L(30, 35), L(30, 35), L(30, 35), L(35, 40), L(35, 40), Is("#@x1@-@x2@-@x3@-@x4@-@x5@-@x6@-@x7@#")],
                [L(40, 45), Is("#@x0@*7#"), L(30, 35), L(35, 40), L(40, 45), L(40, 45), L(40, 45), L(40, 45), Is("#@x1@-@x2@-@x3@-@x4@-@x5@-@x6@-@x7@#")]),
            correct: "#@x8@#", wrong: ["#@x8@-1#", "#@x8@+1#", "#@x8@+2#", "#@x8@-2#", "#@x8@+3#"], picture: 2977),
        [6193, Choose, Write] = () => Simple("q6193",
            OneOf([L(140, 145), Is("#@x0@*5#"), L(140, 145), L(145, 150), L(140, 145), L(160, 165), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")],
                [L(145, 150), Is("#@x0@*5#"), L(150, 155), L(145, 150), L(140, 145), L(150, 155), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")],
                [L(150, 155), Is("#@x0@*5#"), L(140, 150), L(140, 150), L(140, 150), L(140, 150), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")],
                [L(155, 160), Is("#@x0@*5#"), L(150, 160), L(150, 160), L(140, 150), L(140, 150), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")]),
            correct: "#@x6@#", wrong: ["#@x6@-1#", "#@x6@+1#", "#@x6@+2#", "#@x6@-2#", "#@x6@+3#"],
            labels: ["##@x2@, @x3@, \\triangle, @x4@, @x5@", "##\\triangle"]),
        [6194, Choose, Write] = () => Simple("q6194", [L(11, 30), L(2, 4), Is("#(@x0@-11)*6/@x1@#"), Is("#14-@x1@+@x2@#"), Is("#32+@x1@+@x2@#"),
                Is("#77+@x1@+@x2@#"), Is("#-1*(17-@x1@+@x2@)#"), Is("#-1*(52+@x1@+@x2@)#"), Is("#(@x0@*6)-(@x3@+@x4@+@x5@+@x6@+@x7@)#")],
            correct: "#@x8@#", wrong: ["#@x8@-1#", "#-1*(@x8@+1)#", "#@x8@+2#", "#-1*(@x8@-2)#", "#@x8@+3#"],
            labels: ["##@x3@, @x4@, \\square, @x5@, @x6@, @x7@", "##\\square"]),
        [6195, Choose, Write] = () => Simple("q6195", OneOf([L(4, 8), Is("#@x0@*5#"), L(0), L(2, 4), L(4, 6), L(6, 8), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")],
                [L(8, 12), Is("#@x0@*5#"), L(0), L(5, 10), L(10, 15), L(10, 15), Is("#@x1@-@x2@-@x3@-@x4@-@x5@#")]),
            correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@+2#", "#@x0@-2#", "#@x0@+3#"], picture: 2978),
        [6197, Choose, Write] = () => Simple("q6197", [L(3, 6), L(7, 10), Is("#(2*@x0@+3*@x1@)/5#")],
            correct: "#@x2@#", wrong: ["#@x0@+@x1@#", "#(@x0@+@x1@)/5#", "#@x2@+2#"]),
        [6198, Choose, Write] = () => Simple("q6198", [L(23, 30), L(2, 4), Is("#@x0@-23#"), Is("#20-@x1@+@x2@#"), Is("#19+@x1@+@x2@#"),
                Is("#25-@x1@+@x2@#"), Is("#23+@x1@+@x2@#"), Is("#24-@x1@+@x2@#"), Is("#(@x0@*6)-(@x3@+@x4@+@x5@+@x6@+@x7@)#")],
            correct: "#@x8@#", wrong: ["#@x8@-1#", "#@x8@+1#", "#@x8@+2#", "#@x8@-2#", "#@x8@+3#"], picture: 2980),

        // Median, mode and range
        [6283, Choose, Write] = () => Variants(
            Simple("q6283_1", [L(20, 26), L(26, 30), L(30, 35), L(35, 39), L(39, 41), L(41, 44), L(44, 46)],
                correct: "##@x3@", wrong: ["##@x2@", "##@x4@", "##@x1@", "##@x5@", "##@x6@"]),
            Simple("q6283_2", [L(20, 26), L(26, 30), L(30, 35), L(35, 39), L(39, 41), L(41, 44), L(44, 46), L(3), L(2), L(4), L(1)],
                correct: "##@x7@", wrong: ["##@x8@", "##@x9@", "##@x10@"])),
        [6284, Choose] = () =>
        {
            // Both lists put the results at the same positions, so the questions below work with
            // either. x9 is the average of x2 and x5, which are neighbours in size: 42 and 48 give
            // 45. x10 averages x4 and x5 instead and serves as a wrong answer. x11 is the value
            // that occurs twice: x4 through its copy x6 in the first list, x3 through its copy x7
            // in the second.
            var marks = OneOf([L(3, 10), L(20, 30), L(40, 46), L(50, 56), L(30, 40), L(46, 50),
                    Is("#@x4@#"), L(56, 60), L(90, 100), Is("#(@x2@+@x5@)/2#"), Is("#(@x4@+@x5@)/2#"), Is("#@x6@#")],
                [L(3, 10), L(20, 30), L(40, 46), L(50, 56), L(30, 35), L(46, 50), L(35, 40),
                    Is("#@x3@#"), L(90, 100), Is("#(@x2@+@x5@)/2#"), Is("#(@x4@+@x5@)/2#"), Is("#@x7@#")]);
            // The same limits feed a question on the median alone and one on median and mode
            // together. In the second, each wrong row gives a median and then a mode, in the order
            // of the two captions. The middle row pairs a wrong median with the right mode, x11,
            // so knowing the mode alone doesn't settle the answer.
            return Variants(
                Simple("q6284", marks, correct: "#@x9@#", wrong: ["#@x4@#", "#@x5@#", "#@x10@#"]),
                Each("q6284_all", marks, ["q6284_median", "q6284_mode"], ["@x9@", "@x11@"],
                    wrong: [["@x4@", "@x2@"], ["@x5@", "@x11@"], ["@x10@", "@x2@"]]));
        },
        [6285, Choose] = () =>
        {
            // x0 to x7 are eight values whose ranges fix their order in both lists: x7, x1, x0,
            // x4, x3, x2, x5, x6. The median is therefore x8, the average of x4 and x3; 42 and 46
            // give 44. The mode x10 is the doubled value, x0 copied into x4 in the first list and
            // x2 copied into x5 in the second. Moving a range past its neighbour would make x8
            // wrong.
            var masses = OneOf([L(40, 45), L(30, 35), L(50, 55), L(45, 50), Is("#@x0@#"),
                    L(56, 60), L(60, 65), L(20, 30), Is("#(@x3@+@x4@)/2#"), Is("#(@x4@+@x5@)/2#"), Is("#@x4@#")],
                [L(35, 40), L(30, 35), L(50, 55), L(45, 50), L(40, 45), Is("#@x2@#"), L(60, 65),
                    L(20, 30), Is("#(@x3@+@x4@)/2#"), Is("#(@x4@+@x5@)/2#"), Is("#@x5@#")]);
            // Here the single question asks for the mode, x10, and offers the median x8 as a wrong
            // answer. The combined question reuses the captions of 6284. Two of its wrong rows are
            // half right: one has the right mode with x4 as the median, the other the right median
            // with x1 as the mode.
            return Variants(
                Simple("q6285", masses, correct: "#@x10@#", wrong: ["#@x1@#", "#@x3@#", "#@x8@#"]),
                Each("q6285_all", masses, ["q6284_median", "q6284_mode"], ["@x8@", "@x10@"],
                    wrong: [["@x3@", "@x1@"], ["@x4@", "@x10@"], ["@x8@", "@x1@"]]));
        },
        [6286, Choose] = () =>
        {
            // Two rows of data, each followed by its range and that range plus 0.1: x0 to x7 with
            // x8 and x9, then x10 to x17 with x18 and x19. The limits decide which variable is
            // largest and smallest, x0 and x2 in the first row, x10 and x14 in the second; 47.5
            // and 24.0 give x8 = 23.5 and x9 = 23.6. The type is written out because a collection
            // expression needs a target type and can't be assigned to var.
            Variables lengths = [FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(21, 30, 1), FullDecimal(30, 40, 1),
                FullDecimal(30, 40, 1), FullDecimal(30, 40, 1), Is("#@x2@#"), FullDecimal(40, 45, 1), Is("#@x0@-@x2@#"), Is("#@x8@+0.1#"),
                FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(20, 30, 1), FullDecimal(40, 45, 1), FullDecimal(10, 15, 1),
                FullDecimal(30, 40, 1), Is("#@x15@#"), FullDecimal(30, 40, 1), Is("#@x10@-@x14@#"), Is("#@x18@+0.1#")];
            // The single question asks for the range of the second row and offers that of the
            // first, x8, as a wrong answer. The two can't coincide: x8 is at most 50 - 21 = 29,
            // while x18 is at least 45 - 15 = 30. BothRanges then asks for both with the same
            // variables.
            return Variants(
                Simple("q6286", lengths, correct: "#@x18@#", wrong: ["#@x19@#", "#@x8@#", "#@x18@+0.2#"], picture: 3033),
                BothRanges("q6286_all", lengths));
        },
        [6287, Either] = () => Variants(
            Simple("q6287", [FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(25, 30, 1), FullDecimal(30, 40, 1),
                    FullDecimal(30, 40, 1), FullDecimal(30, 40, 1), Is("#@x2@#"), FullDecimal(40, 45, 1), Is("#@x0@-@x2@#"), Is("#@x8@+0.1#"),
                    FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(20, 30, 1), FullDecimal(40, 45, 1), FullDecimal(10, 20, 1),
                    FullDecimal(30, 40, 1), Is("#@x15@#"), FullDecimal(30, 40, 1), Is("#@x10@-@x14@#"), Is("#@x18@+0.1#")],
                correct: "##A", wrong: ["##B"], picture: 3033),
            Simple("q6287", [FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(20, 30, 1), FullDecimal(30, 40, 1),
                    FullDecimal(30, 40, 1), FullDecimal(30, 40, 1), FullDecimal(10, 14, 1), FullDecimal(40, 45, 1), Is("#@x0@-@x6@#"),
                    Is("#@x8@+0.1#"), FullDecimal(45, 50, 1), FullDecimal(30, 40, 1), FullDecimal(25, 30, 1), FullDecimal(40, 45, 1),
                    FullDecimal(20, 25, 1), FullDecimal(30, 40, 1), Is("#@x15@#"), FullDecimal(30, 40, 1), Is("#@x10@-@x14@#"), Is("#@x18@+0.1#")],
                correct: "##B", wrong: ["##A"], picture: 3033)),
        [6288, Choose] = () =>
        {
            // Same layout as the lengths in 6286, with ranges at x8 and x18 and each range plus 1
            // right after it, but the extremes sit elsewhere: x5 and x3 in the first row, x13 and
            // x16 in the second. For example, 145 and 25 give x8 = 120, and 95 and 42 give x18 =
            // 53. Any new limits must keep those four the largest and smallest of their rows.
            Variables heights = [L(80, 90), L(40, 50), L(50, 60), L(20, 30), L(30, 40), L(140, 150), L(50, 60), L(30, 40), Is("#@x5@-@x3@#"), Is("#@x8@+1#"),
                L(70, 80), L(45, 50), L(50, 60), L(90, 100), L(60, 70), L(60, 70), L(40, 45), L(70, 80), Is("#@x13@-@x16@#"), Is("#@x18@+1#")];
            // BothRanges reads x8, x9, x18 and x19 by fixed position, so this list and the one in
            // 6286 must keep their results there. The wrong answer x8 can't equal x18, since the
            // first range is at least 110 and the second at most 60.
            return Variants(
                Simple("q6288", heights, correct: "#@x18@#", wrong: ["#@x19@#", "#@x8@#", "#@x18@+2#"], picture: 3033),
                BothRanges("q6288_all", heights));
        },
        [6289, Either] = () => Variants(
            Simple("q6289", [L(80, 90), L(40, 50), L(50, 60), L(20, 30), L(30, 40), L(140, 150), L(50, 60), L(30, 40), Is("#@x5@-@x3@#"), Is("#@x8@+1#"),
                    L(70, 80), L(45, 50), L(50, 60), L(90, 100), L(60, 70), L(60, 70), L(40, 45), L(70, 80), Is("#@x13@-@x16@#"), Is("#@x18@+1#")],
                correct: "##B", wrong: ["##A"], picture: 3033),
            Simple("q6289", [L(60, 70), L(40, 50), L(50, 60), L(20, 30), L(30, 40), L(70, 80), L(50, 60), L(30, 40), Is("#@x5@-@x3@#"), Is("#@x8@+1#"),
                    L(70, 80), L(40, 50), L(50, 60), L(110, 120), L(60, 70), L(60, 70), L(30, 40), L(70, 80), Is("#@x13@-@x16@#"), Is("#@x18@+1#")],
                correct: "##A", wrong: ["##B"], picture: 3033)),
        [6290, Choose] = () => Variants(
            [.. new[] { "7658", "8567", "7568" }.Select((order, i) => Simple($"q6290_{i + 1}", [],
                        correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], labels: [.. order.Select(word => Word($"q6290_{word}"))])),
                Simple("q6290_4", [L(13, 21), Is("#@x0@+1#"), Is("#@x0@+2#"), Is("#@x0@+4#"), Is("#@x0@+3#")],
                    correct: Word("q6290_5"), wrong: [Word("q6290_6"), Word("q6290_7"), Word("q6290_8")])]),
        [6292, Choose] = () => Variants(
            Simple("q6292_1", [L(27, 33), L(27, 33), L(27, 33), L(27, 33), L(27, 33), L(27, 33), L(30, 32), Is("#7*@x6@-(@x0@+@x1@+@x2@+@x3@+@x4@+@x5@)#")],
                correct: "#@x7@#", wrong: ["#@x7@-1#", "#@x7@+1#", "#@x7@+2#", "#@x7@-2#"]),
            Simple("q6292_2", OneOf([L(13), L(12), L(18), L(16), L(17), L(10), L(19, 29), Is("#@x6@-@x5@#")],
                    [L(23), L(22), L(28), L(26), L(27), L(20), L(29, 39), Is("#@x6@-@x5@#")],
                    [L(33), L(32), L(38), L(36), L(37), L(30), L(39, 49), Is("#@x6@-@x5@#")],
                    [L(43), L(42), L(48), L(46), L(47), L(40), L(49, 59), Is("#@x6@-@x5@#")],
                    [L(53), L(52), L(58), L(56), L(57), L(50), L(59, 69), Is("#@x6@-@x5@#")],
                    [L(34), L(28), L(79), L(56), L(61), L(10), L(80, 90), Is("#@x6@-@x5@#")],
                    [L(18), L(15), L(38), L(30), L(45), L(10), L(46, 56), Is("#@x6@-@x5@#")]),
                correct: "#@x6@#", wrong: ["##@x0@", "##@x1@", "##@x5@"]),
            Simple("q6292_3", OneOf([L(13), L(12), L(18), L(16), L(17), L(10), L(5, 10), Is("#@x2@-@x6@#")],
                    [L(23), L(22), L(28), L(26), L(27), L(20), L(15, 20), Is("#@x2@-@x6@#")],
                    [L(33), L(32), L(38), L(36), L(37), L(30), L(25, 30), Is("#@x2@-@x6@#")],
                    [L(43), L(42), L(48), L(46), L(47), L(40), L(35, 40), Is("#@x2@-@x6@#")],
                    [L(53), L(52), L(58), L(56), L(57), L(50), L(45, 50), Is("#@x2@-@x6@#")],
                    [L(34), L(28), L(79), L(56), L(61), L(10), L(5, 10), Is("#@x2@-@x6@#")],
                    [L(18), L(15), L(38), L(30), L(45), L(10), L(5, 10), Is("#@x4@-@x6@#")]),
                correct: "#@x6@#", wrong: ["#@x6@-1#", "#@x6@+1#", "#@x6@+2#"])),

        // Frequency tables
        [6196, Choose, Write] = () => Simple("q6196", [L(10, 20, 2), L(20, 30, 2), L(10, 17, 2), L(2, 7, 2), L(6, 11, 2),
                Is("#(0*@x0@+1*@x1@+2*@x2@+3*@x3@+4*@x4@)/(@x0@+@x1@+@x2@+@x3@+@x4@)##Round(0.1)").RoundedUp()],
            correct: "#@x5@#", wrong: ["#@x5@-0.1#", "#@x5@+0.1#", "#@x5@+0.2#", "#@x5@-0.2#", "#@x5@+0.3#"],
            picture: 2979, labels: [Word("q6196_1"), Word("q6196_2"), "##0", "##@x0@", "##1", "##@x1@", "##2", "##@x2@", "##3", "##@x3@", "##4", "##@x4@"]),

        // Dots, stems and leaves
        [6294, Choose] = () => Variants(
            OnStems(1, shown: 15, right: 9, wrong: [16, 17, 18],
                11..20, 21..23, 23..25, 25..27, 27..30, 30..34, 34..37, 37..40, 40..45, 45..50, 50..52, 52..54, 54..56, 56..58, 58..60, 0..15, 61..70, 71..80,
                81..90),
            OnStems(2, shown: 14, right: 0, wrong: [14, 16, 17],
                11..20, 21..23, 23..25, 25..27, 27..30, 30..34, 34..37, 37..40, 40..45, 45..50, 50..52, 52..54, 54..56, 56..58, 58..60, 0..14, 61..70, 71..80),
            OnStems(3, shown: 13, right: 7, wrong: [14, 15, 16],
                11..16, 16..20, 21..23, 23..25, 25..27, 27..30, 30..34, 34..37, 37..40, 40..50, 50..54, 54..57, 57..60, 0..13, 61..70, 71..80, 81..90),
            OnStems(4, shown: 12, right: 3, wrong: [13, 14, 15],
                11..14, 14..17, 17..20, 20..25, 25..30, 30..34, 34..37, 37..40, 40..50, 50..54, 54..57, 57..60, 0..12, 61..70, 71..80, 81..90),
            OnStems(5, shown: 11, right: 9, wrong: [12, 13, 14],
                11..14, 14..17, 17..20, 20..25, 25..30, 30..34, 34..37, 37..40, 40..50, 50..55, 55..60, 0..11, 61..70, 71..80, 81..90)),
        [6295, Fill] = () => new SimpleQuestion(Template("q6295",
            [.. WithLeaves(31..33, 33..35, 35..38, 38..40, 41..44, 44..47, 47..50, 50..55, 55..60, 60..70)], "##@x11@!4!@x14@!5", [],
            labels: ["##@x10@", "##@x12@ @x13@", "##@x15@ @x16@", "##@x17@ @x18@", "##@x19@"], widget: 949, boxes: 4)),
        [6296, Fill] = () => new SimpleQuestion(Template("q6296",
            [.. WithLeaves(21..24, 24..26, 26..28, 28..30, 30..35, 35..40, 40..45, 45..50, 50..52, 52..55, 55..58, 58..60, 60..65, 65..70, 70..75, 75..80)],
            "##2!@x21@!4!@x27@!6!@x30@", [],
            labels: ["##@x16@ @x17@ @x18@ @x19@", "##@x20@", "##@x22@ @x23@", "##@x24@ @x25@ @x26@", "##@x28@ @x29@", "##@x31@"], widget: 950, boxes: 6)),
        [6301, Fill] = () => new SimpleQuestion(Template("q6301",
            [.. WithLeaves(1..4, 4..7, 7..10, 10..13, 13..15, 15..18, 18..20, 20..22, 22..24, 24..26, 26..28, 28..30, 31..34, 34..36, 36..38, 38..40)],
            "##@x18@!@x19@!@x27@", [],
            labels: ["##@x16@ @x17@", "##@x20@ @x21@ @x22@", "##@x23@ @x24@ @x25@ @x26@", "##@x28@ @x29@ @x30@ @x31@"], widget: 951, boxes: 3)),
        [6302, Fill] = () => new SimpleQuestion(Template("q6302",
            [.. WithLeaves(31..33, 33..35, 35..37, 37..40, 40..43, 43..45, 45..48, 48..50, 50..53, 53..55, 55..57, 57..60, 60..63, 63..65, 65..68, 68..70)],
            "##@x21@!@x26@!@x31@", [],
            labels: ["##@x16@ @x17@ @x18@ @x19@", "##@x20@", "##@x22@ @x23@", "##@x24@ @x25@", "##@x27@", "##@x28@ @x29@ @x30@"], widget: 952, boxes: 3)),
        [6303, Fill] = () => new SimpleQuestion(Template("q6303",
            [FullDecimal(150, 153, 1), FullDecimal(153, 155, 1), FullDecimal(155, 157, 1), FullDecimal(157, 160, 1), FullDecimal(160, 162, 1),
                FullDecimal(162, 164, 1), FullDecimal(164, 166, 1), FullDecimal(166, 168, 1), FullDecimal(168, 170, 1), FullDecimal(170, 173, 1),
                FullDecimal(173, 175, 1), FullDecimal(175, 177, 1), FullDecimal(177, 180, 1), FullDecimal(180, 184, 1), FullDecimal(184, 187, 1),
                FullDecimal(187, 190, 1), Is("#(@x0@-15)*10#"), Is("#(@x1@-15)*10#"), Is("#(@x2@-15)*10#"), Is("#(@x3@-15)*10#"), Is("#(@x4@-16)*10#"),
                Is("#(@x5@-16)*10#"), Is("#(@x6@-16)*10#"), Is("#(@x7@-16)*10#"), Is("#(@x8@-16)*10#"), Is("#(@x9@-17)*10#"), Is("#(@x10@-17)*10#"),
                Is("#(@x11@-17)*10#"), Is("#(@x12@-17)*10#"), Is("#(@x13@-18)*10#"), Is("#(@x14@-18)*10#"), Is("#(@x15@-18)*10#")],
            "##@x17@!@x27@!@x29@", [],
            labels: ["##@x16@", "##@x18@ @x19@", "##@x20@ @x21@ @x22@ @x23@ @x24@", "##@x25@ @x26@", "##@x28@", "##@x30@ @x31@"], widget: 953, boxes: 3)),

        // Two-way tables
        [6305, Fill] = () => new SimpleQuestion(Template("q6305", [.. WithSums(columns: 2, L(3, 6), L(3, 6), L(3, 6), L(3, 6))],
            "##@l7@!@l8@!@l9@!@l10@!@l11@!@l12@!@l13@!@l14@!@l15@", [],
            labels: ["##", .. Words("q6305", "1 2 5 3 4 5"), .. Values(0..9)], widget: 954, boxes: 9)),
        [6306, Fill] = () => new SimpleQuestion(Template("q6306", [.. WithSums(columns: 2, L(5, 10), L(5, 10), L(5, 10), L(5, 10))],
            "##@l7@!@l8@!@l9@!@l10@!@l11@!@l12@!@l13@!@l14@!@l15@", [],
            labels: ["##", .. Words("q6306", "1 2 5 3 4 5"), .. Values(0..9)], widget: 955, boxes: 9)),
        [6307, ChooseFormula] = () => Variants(
            [.. new[] { 8, 9, 10, 3, 7, 7, 3, 0, 1, 2, 4, 5, 6 }.Select((part, i) => Chance($"q6307_{i + 1}",
                        [.. WithSums(columns: 3, L(10, 20, 2), L(2, 10, 2), L(2, 10, 2), L(2, 10, 2), L(10, 20, 2), L(2, 10, 2))], part, 11, 3046))]),
        [6310, Choose, Write] = () =>
        {
            // Builds one question about a table of two rows and two columns. WithSums lays it out
            // as x0, x1 and their sum x2, then x3, x4 and their sum x5, then the column sums x6
            // and x7 and the total x8. Cells 5, 12, 15 and 8 give x2 = 17, x5 = 23, x6 = 20, x7 =
            // 20 and x8 = 40. The caller passes four labels with the right one first, because the
            // correct answer is fixed at label 0 and the wrong ones at 1 to 3.
            SimpleQuestion Ask(string text, string[] labels) => Simple(text, [.. WithSums(columns: 2, L(3, 10), L(10, 20), L(10, 20), L(3, 10))],
                correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 3047, labels);
            // The three texts ask about different places in the same layout: x5 is the sum of the
            // second row, x6 the sum of the first column and x3 the first cell of the second row.
            // Each label list starts with the true value and goes on with that value plus 1, plus
            // 2 and minus 1, which keeps the four choices distinct.
            return Variants(
                Ask("q6310_1", labels: ["##@x5@", "#@x5@+1#", "#@x5@+2#", "#@x5@-1#"]),
                Ask("q6310_2", labels: ["##@x6@", "#@x6@+1#", "#@x6@+2#", "#@x6@-1#"]),
                Ask("q6310_3", labels: ["##@x3@", "#@x3@+1#", "#@x3@+2#", "#@x3@-1#"]));
        },
        [6311, ChooseFormula] = () => Variants(
            [.. new[] { 0, 1, 2, 4, 5, 6, 8, 9, 10 }.Select(
                    (part, i) => Chance($"q6311_{i + 1}", [.. WithSums(columns: 3, L(2, 6), L(2, 6), L(2, 6), L(5, 10), L(2, 6), L(5, 10))],
                        part, 11, 3048, isSimplified: false))]),
        [6312, Choose, Write] = () => Simple("q6312",
            OneOf([L(12), L(8), L(9), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")],
                [L(12), L(6), L(8), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")],
                [L(15), L(9), L(12), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")],
                [L(15), L(5), L(12), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")],
                [L(18), L(6), L(15), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")],
                [L(18), L(9), L(12), Is("#@x0@-((@x0@-@x1@)+(@x0@-@x2@))#"), Is("#@x3@+1#"), Is("#@x3@+2#"), Is("#@x3@-1#")]),
            correct: "##@x3@", wrong: ["##@x4@", "##@x5@", "##@x6@"],
            picture: 3049, labels: ["##(\\frac{@x1@}{@x0@}) simply,impfrac", "##(\\frac{@x2@}{@x0@}) simply,impfrac"]),
        [6313, ChooseFormula] = () => Variants(
            [.. new[] { 12, 13, 0, 3, 6, 9, 1, 4, 7, 10, 2, 5, 8, 11 }.Select((part, i) => Chance($"q6313_{i + 1}",
                        [.. WithSums(columns: 2, L(6, 10), L(2, 6), L(2, 6), L(6, 10), L(10, 20), L(2, 6), L(2, 6), L(2, 6))], part, 14, 3050))]),
        [6320, Fill] = () => new SimpleQuestion2(Template("q6320", OneOf([L(1), L(2), L(3), L(4), Is("#@x3@*10#"), Is("#@x3@*20#"), L(8, 12),
                    L(8, 12), L(10, 14), Is("#@x4@-(@x6@+@x7@+@x8@)#"), L(18, 22), L(18, 22), L(20, 24), Is("#@x5@-(@x10@+@x11@+@x12@)#")],
                [L(2), L(3), L(4), L(5), Is("#@x3@*10#"), Is("#@x3@*20#"), L(10, 14), L(10, 14), L(10, 14),
                    Is("#@x4@-(@x6@+@x7@+@x8@)#"), L(20, 24), L(20, 24), L(20, 24), Is("#@x5@-(@x10@+@x11@+@x12@)#")],
                [L(3), L(4), L(5), L(6), Is("#@x3@*10#"), Is("#@x3@*20#"), L(15, 20), L(15, 20), L(10, 15),
                    Is("#@x4@-(@x6@+@x7@+@x8@)#"), L(30, 34), L(30, 34), L(30, 34), Is("#@x5@-(@x10@+@x11@+@x12@)#")]),
            "##@x4@!@x5@", [], widget: 958, boxes: 2)),
        [6321, Fill] = () =>
        {
            // Splits a total into three parts that add up to it. x2, x3 and x4 are shares that
            // make ten, each is multiplied by x0, and the extra 5 goes to both the first part and
            // the total. With x0 = 4 and shares 2, 3 and 5, the parts are 13, 12 and 20 and the
            // total x1 is 45. Dropping the 5 from only one of the two formulas would break that
            // sum.
            SimpleQuestion Ask(string text, Limitation drawn, string correct) => new SimpleQuestion(Template(text,
                [drawn, Is("#@x0@*10+5#"), L(1, 3), L(3, 5), Is("#10-(@x2@+@x3@)#"), Is("#@x2@*@x0@+5#"), Is("#@x3@*@x0@#"), Is("#@x4@*@x0@#")], correct, [],
                widget: 959, boxes: 2));
            // Each text asks about another part, x5, x6 or x7, together with the total x1. The
            // exclamation mark separates the two answers, one for each of the two boxes, with the
            // part first. The first text draws x0 from 3 upward, the others from 2. InThisForm is
            // called on the whole group, not on the single questions.
            return Variants(Ask("q6321_1", L(3, 10), "##@x5@!@x1@"), Ask("q6321_2", L(2, 10), "##@x6@!@x1@"),
                Ask("q6321_3", L(2, 10), "##@x7@!@x1@")).InThisForm();
        },
        [6323, Fill] = () =>
        {
            // Works like the split in 6321 but without the extra 5, so the total is exactly ten
            // times x0. With x0 = 6 and shares 5, 3 and 2, the parts x5, x6 and x7 are 30, 18 and
            // 12 and add up to x1 = 60. The last share is computed as what is left of ten, so
            // wider limits for x2 and x3 must not let the two exceed 10.
            SimpleQuestion Ask(string text, string correct) => new SimpleQuestion(Template(text,
                [L(5, 10), Is("#@x0@*10#"), L(4, 6), L(2, 4), Is("#10-(@x2@+@x3@)#"), Is("#@x2@*@x0@#"), Is("#@x3@*@x0@#"), Is("#@x4@*@x0@#")], correct, [],
                widget: 960, boxes: 2));
            // One variant for each part, with the shared total x1 as the second answer. The number
            // of answers between exclamation marks has to match the two boxes set in Ask.
            return Variants(Ask("q6323_1", "##@x5@!@x1@"), Ask("q6323_2", "##@x6@!@x1@"), Ask("q6323_3", "##@x7@!@x1@")).InThisForm();
        },
        [6324, Fill] = () => new SimpleQuestion(Template("q6324",
            [L(200), L(30, 40, 2), L(50, 60, 2), L(70, 80, 2), Is("#@x0@-(@x1@+@x2@+@x3@)#"), Is("#@x1@/@x0@#"), Is("#@x4@/@x0@#")], "##@x2@!@x4@!@x5@!@x6@",
            [], labels: [.. Words("q6324", "1 2 3 4 5 6"), "##@x1@", "##@x3@", "#@x2@/@x0@#", "#@x3@/@x0@#"], widget: 961, boxes: 4)),

        // Probability
        [6308, Fill] = () => new FractionQuestion2(Template("q6308", [], "#@f1@ - @f0@,@r0@ impfrac @r0@#", [],
            widget: 956, boxes: 2, fractions: [F(0, 2..10, 3..10), F(1, 0, 1)], rules: [Greater("0,2", "0,1")])) { mustSimplifyQusNumbers = true },
        [6309, Fill] = () => new FractionQuestion2(Template("q6309", [], "#@f1@ - @f0@,@r0@ impfrac @r0@#", [],
            widget: 957, boxes: 2, fractions: [F(0, 2..9, 10..20), F(1, 0, 1)])) { mustSimplifyQusNumbers = true },

        // Experiments
        [6314, Choose, Write] = () => Simple("q6314", [L(2, 10), Is("#@x0@*10#"), L(1, 4), Is("#10-@x2@#"),
                Is("#5*@x0@+@x2@#"), Is("#5*@x0@-@x2@#"), Is("#@x4@-@x5@#"), Is("#@x6@-1#"), Is("#@x6@+1#"), Is("#@x6@+2#")],
            correct: "##@x6@", wrong: ["##@x7@", "##@x8@", "##@x9@"], picture: 3051),
        [6315, ChooseFormula] = () => Variants([.. from face in Enumerable.Range(1, 7) from rolls in Rolls() select Chance(face < 7 ? "q6315_1" : "q6315_2",
            [.. rolls, Is("#@x2@+@x3@+@x5@#")], face, 0, 3052, more: $"##{face}")]),
        [6316, ChooseFormula] = () => Variants(
            [.. Enumerable.Range(1, 3).Select(i => Chance($"q6316_{i}",
                        [L(2, 6), Is("#@x0@*10#"), L(1, 4), L(2, 5), Is("#10-(@x2@+@x3@)#"), Is("#@x2@*@x0@#"), Is("#@x3@*@x0@#"), Is("#@x4@*@x0@#")],
                        i + 4, 1, 3053))]),
        [6317, Choose, Write] = () => Simple("q6317", [L(20, 100, 20), L(3, 7), Is("#@x0@*@x1@#"), L(100, 150, 5), Is("#@x0@*@x3@#")],
            correct: "#@x3@#", wrong: ["#@x3@-@x0@#", "#@x3@+@x0@#", "#@x3@+@x0@*2#"], picture: 3056),
        [6318, Choose, Write] = () => Simple("q6318", [L(3, 5), L(3, 7, 3), Is("#@x0@*@x1@#"), L(30), Is("#30/@x1@#")],
            correct: "#@x4@#", wrong: ["#@x4@-1#", "#@x4@+1#", "#@x4@+2#"], picture: 3057),
        [6319, ChooseFormula] = () => Variants(
            [.. Enumerable.Range(1, 2).Select(i => Chance($"q6319_{i}",
                        [L(6, 11), Is("#@x0@*10#"), L(4, 8), Is("#10-(@x2@-1)#"), Is("#(@x2@-1)*@x0@#"), Is("#@x3@*@x0@#")], i + 3, 1, 3058))]),
        [6322, Choose, Write] = () => Simple("q6322", [L(10, 30, 10), L(3, 5), Is("#@x0@*@x1@#"), L(150, 400, 50), Is("#@x0@*@x3@#")],
            correct: "#@x3@#", wrong: ["#@x3@-@x0@#", "#@x3@+@x0@#", "#@x3@+@x0@*2#"], picture: 3059),
    };

    /// <summary>The probability of picking something from a part of the total. Both are indexes of variables.</summary>
    static SimpleQuestion Chance(string text, Limitation[] vars, int part, int total, int picture, bool isSimplified = true, params string[] more)
    {
        // Also the position of the first variable appended below, because positions count from 0.
        // With eight variables given, the three near misses become x8, x9 and x10.
        var n = vars.Length;
        // Writes a fraction with the given variable over the shared total, as text that refers to
        // both by position; no number is known yet here. The doubled braces are C# escapes for the
        // single braces the fraction needs. Without isSimplified, the parentheses and the words
        // after them are left out, which 6311 uses for its answers.
        string Of(int variable) =>
            isSimplified ? $"##(\\frac{{@x{variable}@}}{{@x{total}@}}) simply,impfrac" : $"##\\frac{{@x{variable}@}}{{@x{total}@}}";
        // Appends the part minus 1, plus 1 and plus 2, and puts them over the same total as the
        // right answer. Equal denominators with different numerators keep the four fractions
        // unequal even after simplifying. In 6316 a part of 12 out of 40 gives 3/10 as the answer,
        // against 11/40, 13/40 and 14/40. Extra labels from the caller start at position 4, after
        // the four fractions. Since the new variables go at the end, the positions inside the
        // caller's formulas stay valid.
        return Simple(text, [.. vars, Is($"#@x{part}@-1#"), Is($"#@x{part}@+1#"), Is($"#@x{part}@+2#")], correct: "##@l0@",
            wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: picture, labels: [Of(part), Of(n), Of(n + 1), Of(n + 2), .. more]);
    }

    /// <summary>How often a dice was rolled, and how often each number came.</summary>
    static Limitation[][] Rolls() =>
    [[L(30), L(6, 9), L(6, 9), Is("#20-(@x1@+@x2@)#"), L(2, 4), L(2, 4), Is("#10-(@x4@+@x5@)#")],
        [L(40), L(6, 9), L(6, 9), Is("#20-(@x1@+@x2@)#"), L(2, 6), L(5, 10), Is("#20-(@x4@+@x5@)#")],
        [L(50), L(7, 12), L(6, 10), Is("#25-(@x1@+@x2@)#"), L(10, 15), L(4, 8), Is("#25-(@x4@+@x5@)#")],
        [L(60), L(10, 16), L(5, 10), Is("#30-(@x1@+@x2@)#"), L(15, 20), L(3, 7), Is("#30-(@x4@+@x5@)#")]];

    /// <summary>The cells of a table row by row, each row with its sum, and at last a row with the sums of the columns.</summary>
    static Limitation[] WithSums(int columns, params Limitation[] cells)
    {
        static Limitation Sum(IEnumerable<int> variables) => Is($"#{string.Join('+', variables.Select(i => $"@x{i}@"))}#");
        // Cuts the flat list of cells into rows and notes the position of each row's first
        // variable in the result. A row takes up one place more than its columns because its sum
        // follows it, so with three columns the rows start at 0 and 4, not at 0 and 3. The number
        // of cells must be a multiple of the columns; a short last row would put the later
        // positions off. The list is materialised because it is walked twice and counted below.
        var rows = cells.Chunk(columns).Select((row, r) => (Cells: row, First: r * (columns + 1))).ToList();
        // Column offsets from 0, shared by the sums of the rows, the sums of the columns and the
        // total.
        var across = Enumerable.Range(0, columns);
        // The order of the parts here defines the positions that callers use. The column sums come
        // right after the last row, at rows * (columns + 1), and the total adds up those sums
        // instead of the cells. Two rows of two columns give x2 = x0 + x1, x5 = x3 + x4, x6 = x0 +
        // x3, x7 = x1 + x4 and x8 = x6 + x7. The total is the last variable: 11 for two rows of
        // three and 14 for four rows of two, the figures that 6307, 6311 and 6313 pass to Chance.
        return [.. rows.SelectMany(row => row.Cells.Append(Sum(across.Select(c => row.First + c)))),
            .. across.Select(c => Sum(rows.Select(row => row.First + c))), Sum(across.Select(c => rows.Count * (columns + 1) + c))];
    }

    /// <summary>Numbers in rising order, and then the ones digit of each: the leaves of their stem-and-leaf plot.</summary>
    static Limitation[] WithLeaves(params Range[] numbers) => [.. Numbers(numbers), .. numbers.Select((range, i) => Is(Leaf(range, i)))];
    /// <summary>
    /// Uses each Range merely as a pair of bounds for L. Only the values are read, so an index
    /// counted from the end with ^ would be taken as a plain number. The results must come first in
    /// a question's variables, since Leaf refers to the number from range i as x followed by i.
    /// </summary>
    static IEnumerable<Limitation> Numbers(Range[] ranges) => ranges.Select(range => L(range.Start.Value, range.End.Value));
    /// <summary>
    /// Takes the tens from the start of the range by integer division and subtracts them from the
    /// drawn number: for 27..30 that is 27 / 10 * 10 = 20, so 28 leaves 8. A range must therefore
    /// not yield a number from another ten, as 30 would leave 10 here. WithLeaves puts the leaves
    /// after the numbers, so with ten numbers the leaf of x1 is x11. OnStems calls this only for
    /// the numbers it shows, which is why its spare ranges, such as 0..15, may span several tens.
    /// </summary>
    static string Leaf(Range number, int variable) => $"#@x{variable}@-{number.Start.Value / 10 * 10}#";

    /// <summary>Which number is in the stem-and-leaf plot? The plot shows the first <paramref name="shown"/> numbers.</summary>
    static SimpleQuestion OnStems(int variant, int shown, int right, int[] wrong, params Range[] numbers) =>
        Simple($"q6294_{variant}", [.. Numbers(numbers)], correct: $"##@l{shown + 6}@", wrong: [.. wrong.Select((_, i) => $"##@l{shown + 7 + i}@")],
            picture: 3039 + variant,
            labels: ["##", "##1", "##2", "##3", "##4", "##5", .. numbers.Take(shown).Select(Leaf), .. wrong.Prepend(right).Select(i => $"##@x{i}@")]);

    /// <summary>The ranges of two rows of numbers.</summary>
    static SimpleQuestion BothRanges(string text, Variables rows) =>
        Simple(text, rows, "##A: @x8@, B: @x18@", wrong: ["##A: @x8@, B: @x19@", "##A: @x9@, B: @x19@", "##A: @x9@, B: @x18@"], picture: 3033);
}
