namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>Grade 2, units with few questions.</summary>
    static readonly Section Grade2More = new()
    {
        // Surveys
        [6804, Either] = () => Variants(
            IsTrue("q6804_1", [L(1, 10)], answer: false, picture: 3387),
            IsTrue("q6804_2", [L(1, 10)], answer: true, picture: 3388)),
        [6805, Choose] = () => Simple("q6805", [L(1, 10)], correct: Word("q6805_1"), wrong: [Word("q6805_2"), Word("q6805_3"), Word("q6805_4")], picture: 3387),
        [6806, ShadeColumns] = () => ShadedColumns("q6806", [L(146), L(1, 8), L(1, 8), L(1, 8), L(1, 8), L(1, 8)],
            heights: ["@x1@", "@x2@", "@x3@", "@x4@", "@x5@"]),

        // Counting in 1s, 10s and 100s
        [6773, Choose] = () => new ImageHideSimpleQuestion2(Template("q6773", OneOf([L(0), L(110, 131), L(190, 210), Is("#@x1@+100#"), L(80, 100)],
                [L(1), L(280, 297), L(180, 200), Is("#@x1@+100#"), L(350, 380)], [L(2), L(450, 461), L(250, 281), Is("#@x1@+100#"), Is("#@x1@-100#")],
                [L(3), L(710, 731), L(610, 631), Is("#@x1@+100#"), Is("#@x1@-100#")], [L(4), L(870, 890), L(730, 770), Is("#@x1@+100#"), Is("#@x1@-100#")]),
            "##@x1@", ["##@x2@", "##@x3@", "##@x4@"], labels: ["##@x3@"], boxes: 3), Index: 0),

        // Even and odd numbers
        [6771, Circle] = () => new WriterPrefabSimpleQuestion2(Template("q6771", OneOf([L(2, 5, 2), Is("#@x0@+1#"), L(10, 15, 2),
                    Is("#@x2@+1#"), Is("#@x0@+2#"), Is("#@x4@+3#"), L(16, 21, 2), Is("#@x6@+1#"), L(0), L(2), L(4), L(6)],
                [L(8, 13, 2), L(16, 21, 2), Is("#@x1@-1#"), Is("#@x0@-1#"), L(2, 5, 2), Is("#@x4@+2#"), Is("#@x4@-1#"), Is("#@x1@+1#"), L(0), L(1), L(4), L(5)],
                [L(8, 13, 2), L(16, 21, 2), Is("#@x1@+1#"), L(2, 5, 2), Is("#@x3@+2#"), Is("#@x3@+1#"), Is("#@x5@+2#"), Is("#@x6@+2#"), L(0), L(1), L(3), L(4)],
                [L(8, 13, 2), Is("#@x0@-1#"), L(16, 21, 2), Is("#@x2@-1#"), L(2, 5, 2),
                    Is("#@x4@-1#"), Is("#@x2@+1#"), Is("#@x4@+2#"), L(0), L(2), L(4), L(7)]),
            "#@x8@#", ["#@x9@#", "#@x10@#", "#@x11@#"], labels: Values(0..8), widget: 1092, boxes: 4)).WithEmptyForNone(),
        [6772, Circle] = () => new WriterPrefabSimpleQuestion2(Template("q6772", OneOf([L(2, 5, 2), Is("#@x0@+1#"), L(10, 15, 2),
                    Is("#@x2@+1#"), Is("#@x0@+2#"), Is("#@x4@+3#"), L(16, 21, 2), Is("#@x6@+1#"), L(1), L(3), L(5), L(7)],
                [L(8, 13, 2), L(16, 21, 2), Is("#@x1@-1#"), Is("#@x0@-1#"), L(2, 5, 2), Is("#@x4@+2#"), Is("#@x4@-1#"), Is("#@x1@+1#"), L(2), L(3), L(6), L(7)],
                [L(8, 13, 2), L(16, 21, 2), Is("#@x1@+1#"), L(2, 5, 2), Is("#@x3@+2#"), Is("#@x3@+1#"), Is("#@x5@+2#"), Is("#@x6@+2#"), L(2), L(5), L(6), L(7)],
                [L(8, 13, 2), Is("#@x0@-1#"), L(16, 21, 2), Is("#@x2@-1#"), L(2, 5, 2),
                    Is("#@x4@-1#"), Is("#@x2@+1#"), Is("#@x4@+2#"), L(1), L(3), L(5), L(6)]),
            "#@x8@#", ["#@x9@#", "#@x10@#", "#@x11@#"], labels: Values(0..8), widget: 1092, boxes: 4)).WithEmptyForNone(),

        // Ordering numbers
        [6711, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447", [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"),
                Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            "00", ["01", "02", "03"], labels: Values(3..7), widget: 1076, boxes: 4), Index: [3, 4, 5, 6]),
        [6712, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449", [L(1, 4), L(4, 7), L(7, 9), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"),
                Is("(@x0@*10)+(@x1@*100)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*1)+(@x1@*10)+(@x2@*100)")],
            "03", ["02", "01", "00"], labels: Values(3..7), widget: 1076, boxes: 4), Index: [3, 4, 5, 6]),
        [6713, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "00",
            ["01", "02"], labels: ["#@x3@#", "#@x4@#", "#@x5@#"], widget: 1077, boxes: 3), Index: [3, 4, 5]),
        [6714, Order] = () => new FracAndSimpleSortingQuestions(Template("q5447",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "00",
            ["01", "02"], labels: ["#@x3@#", "#@x4@#", "#@x5@#"], widget: 1078, boxes: 3), Index: [3, 4, 5]),
        [6715, Order] = () => new FracAndSimpleSortingQuestions(Template("q5449",
            [L(5, 7), L(2, 5), L(7, 10), Is("(@x0@*100)+(@x1@*10)+(@x2@*1)"), Is("(@x0@*100)+(@x1@*1)+(@x2@*10)"), Is("(@x0@*100)+(@x1@*1)")], "02",
            ["01", "00"], labels: ["#@x3@#", "#@x4@#", "#@x5@#"], widget: 1078, boxes: 3), Index: [3, 4, 5]),

        // Adding with regrouping
        [6785, Either] = () => Variants(
            Simple("q5767", [L(400, 601, 100), L(100, 301, 100), L(1, 5), L(1, 5), L(5, 8), L(8, 10)], correct: Yes, wrong: [No],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x2@*10)+@x5@)#", "#(@x0@+(@x2@*10)+@x5@)#", "#(@x1@+(@x2@*10)+@x4@)#"]),
            Simple("q5767", [L(400, 601, 100), L(100, 301, 100), L(5, 10), L(1, 5), L(1, 5), L(5, 10)], correct: No, wrong: [Yes],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x3@*10)+@x5@)#", "#(@x0@+(@x3@*10)+@x5@)#", "#(@x1@+(@x4@*10)+@x2@)#"])),

        // Taking away a two-digit number
        [6784, Choose, Write] = () => Simple("q1905",
            [L(100, 1000, 100), L(50, 100, 10), L(1, 5), Is("@x0@+@x1@+@x2@"), L(10, 50, 10), L(5, 10), Is("@x4@+@x5@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 762, labels: ["#@x3@#", "#@x6@#", "#@x3@-@x6@#"]),
    };
}
