namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Grade2Division = new()
    {
        // Making equal groups
        [6837, Choose] = () => new GridItemRepeaterSimpleQuestion(Template("q6837", [L(2, 6), L(2), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#")],
            "##@x2@ − @x0@ − @x0@ = 0\n@x2@ ÷ @x0@ = 2",
            ["##@x2@ − @x0@ − @x0@ = 0\n@x2@ ÷ @x0@ = 0", "##@x3@ − @x0@ − @x0@ = 0\n@x3@ ÷ @x0@ = 2", "##@x2@ − @x0@ = 0\n@x2@ ÷ @x0@ = 1"], picture: 3417),
            index: "2", RowCount: "1"),
        [6838, Fill] = () => new GridItemRepeaterSimpleQuestion(Template("q6838", [L(2, 6), L(2), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#"), Is("#@x2@/7##Round")],
            "#@x2@-@x0@#", ["#@x2@-@x0@#", "#@x0@#", "#0#", "#@x1@#"], labels: ["##@x2@", "##@x0@", "##@x2@", "##@x0@"], widget: 1101, boxes: 5),
            index: "2", RowCount: "4"),
        [6839, FillWhere] = () => new GridItemRepeaterSimpleQuestion(Template("q6838",
            [L(2, 6), L(3), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#"), Is("#@x2@-@x0@#"), Is("#@x2@/7##Round")],
            "##@b0@ = @x4@!@b1@ = @x4@!@b2@ = @x0@!@b3@ = @x0@!@b4@ = @x0@!@b5@ = @x0@!@b6@ = 0!@b7@ = @x1@", ["##@x4@!@x4@!@x0@!@x0@!@x0@!@x0@!0!@x1@"],
            labels: ["##@x2@", "##@x0@", "##@x2@", "##@x0@"], widget: 1102, boxes: 8), index: "2", RowCount: "5"),
        [6840, FillWhere] = () => Variants(
            BoxesWhere("q6838", 1101, boxes: 5, [L(2, 6), L(2), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#"), Is("#@x2@/7##Round"), Is("#@x2@-@x0@#")],
                condition: "##@b0@ = @x5@!@b1@ = @x5@!@b2@ = @x0@!@b3@ = 0!@b4@ = @x1@", example: "##@x5@!@x5@!@x0@!0!@x1@",
                labels: ["##@x2@", "##@x0@", "##@x2@", "##@x0@"]),
            BoxesWhere("q6838", 1102, boxes: 8, [L(2, 6), L(3), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#"), Is("#@x2@-@x0@#"), Is("#@x2@/7##Round")],
                condition: "##@b0@ = @x4@!@b1@ = @x4@!@b2@ = @x0@!@b3@ = @x0@!@b4@ = @x0@!@b5@ = @x0@!@b6@ = 0!@b7@ = @x1@",
                example: "##@x4@!@x4@!@x0@!@x0@!@x0@!@x0@!0!@x1@", labels: ["##@x2@", "##@x0@", "##@x2@", "##@x0@"]),
            BoxesWhere("q6838", 1105, boxes: 10,
                [L(2, 6), L(4), Is("#@x0@ * @x1@#"), Is("#@x2@+@x0@#"), Is("#@x2@-@x0@#"), Is("#@x4@-@x0@#"), Is("#@x2@/7##Round")],
                condition: "##@b0@ = @x4@!@b1@ = @x4@!@b2@ = @x5@!@b3@ = @x5@!@b4@ = @x0@!@b5@ = @x0@!@b6@ = @x0@!@b7@ = @x0@!@b8@ = 0!@b9@ = @x1@",
                example: "##@x4@!@x4@!@x5@!@x5@!@x0@!@x0@!@x0@!@x0@!0!@x1@", labels: ["##@x2@", "##@x0@", "##@x0@", "##@x2@", "##@x0@"])),

        // Sharing equally
        [6832, Choose, Write] = () => Simple("q6832", [L(3, 6), L(3, 5), Is("@x0@ * @x1@")],
            correct: "#@x2@ / @x0@#", wrong: ["#@x2@ - @x0@#", "#@x2@ + @x0@#", "#@x2@ / @x0@ + 2#"], picture: 3413),
        [6833, Either] = () => Variants(
            Simple("q6833", [L(3, 6), L(3, 5), Is("@x0@ * @x1@")], correct: Yes, wrong: [No], picture: 3414),
            Simple("q6833", [L(3, 6), L(3, 5), Is("(@x0@ * @x1@)+1")], correct: No, wrong: [Yes], picture: 3414)),
        [6846, Choose, Write] = () => Variants(
            Simple("q6846_A", [L(3, 6), L(3, 6)],
                correct: "#@x0@ * @x1@#", wrong: ["#@x0@ * (@x1@+1)#", "#@x0@ * (@x1@-1)#", "#@x0@ * (@x1@+2)#"], picture: 1936),
            Simple("q6846_B", [L(3, 6), L(3, 6), Is("@x0@*@x1@")], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#"], picture: 1936)),

        // Multiplying and dividing
        [6841, Choose] = () => new GridItemRepeaterSimpleQuestion(Template("q6354",
            [L(2, 6), L(2, 4), Is("#@x0@ * @x1@#"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x0@+1"), Is("@x1@"), Is("@x4@+1")],
            "##@x0@ × @x1@ = @x2@\n@x2@ ÷ @x1@ = @x0@",
            ["##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x0@", "##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x6@", "##@x0@ × @x3@ = @x8@\n@x2@ ÷ @x1@ = @x0@"],
            picture: 3418, labels: ["##@x0@", "##@x2@", "##@x2@"]), index: "2", RowCount: "1"),
        [6842, Choose] = () => new GridItemRepeaterSimpleQuestion(Template("q6354",
            [L(2, 6), L(2, 4), Is("#@x0@ * @x1@#"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x0@+1"), Is("@x1@"), Is("@x4@+1")],
            "##@x0@ × @x1@ = @x2@\n@x2@ ÷ @x1@ = @x0@",
            ["##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x0@", "##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x6@", "##@x0@ × @x3@ = @x8@\n@x2@ ÷ @x1@ = @x0@"],
            picture: 3419, labels: ["##@x1@", "##@x2@", "##@x1@"]), index: "2", RowCount: "1"),
        [6843, Choose] = () => new GridItemRepeaterSimpleQuestion(Template("q6354",
            [L(2, 6), L(2, 4), Is("#@x0@ * @x1@#"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x0@+1"), Is("@x1@"), Is("@x4@+1")],
            "##@x0@ × @x1@ = @x2@\n@x2@ ÷ @x1@ = @x0@",
            ["##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x0@", "##@x0@ × @x3@ = @x4@\n@x2@ ÷ @x1@ = @x6@", "##@x0@ × @x3@ = @x8@\n@x2@ ÷ @x1@ = @x0@"],
            picture: 3420, labels: ["##@x0@", "##@x1@", "##@x2@", "##@x1@"]), index: "2", RowCount: "1"),
        [6844, Choose] = () => Simple("q6844",
            [L(2, 6), L(2, 4), Is("#@x0@ * @x1@#"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"), Is("@x1@+2"), Is("(@x0@*@x7@)")],
            correct: "##@x0@ × @x1@ = @x2@", wrong: ["##@x2@ ÷ @x1@ = @x0@", "##@x0@ × @x3@ = @x4@", "##@x0@ × @x7@ = @x8@"], labels: ["##@x2@ ÷ @x1@"]),
        [6845, Circle] = () => new WriterPrefabLabelSimpleQuestion(Template("q6845",
            [L(2, 6), L(2, 4), Is("#@x0@ * @x1@#"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@-1"), Is("@x2@*@x5@"), Is("@x1@+2"), Is("(@x0@*@x7@)"), L(0, 4)],
            "#@l5@#", ["#@l6@#"], widget: 1106, boxes: 2),
            index: 9,
            AllLabels: [["##@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@", "##@x0@ × @x3@ = @x4@", "##@x0@ × @x7@ = @x8@",
                    "##@x8@ ÷ @x7@ = @x0@", "#0#", "#1#"],
                ["##@x0@ × @x3@ = @x4@", "##@x0@ × @x1@ = @x2@", "##@x0@ × @x7@ = @x8@", "##@x2@ ÷ @x1@ = @x0@", "##@x8@ ÷ @x7@ = @x0@", "#1#", "#3#"],
                ["##@x0@ × @x1@ = @x2@", "##@x0@ × @x3@ = @x4@", "##@x6@ ÷ @x5@ = @x2@", "##@x8@ ÷ @x7@ = @x0@", "##@x2@ ÷ @x1@ = @x0@", "#0#", "#4#"],
                ["##@x0@ × @x3@ = @x4@", "##@x6@ ÷ @x5@ = @x2@", "##@x0@ × @x1@ = @x2@", "##@x8@ ÷ @x7@ = @x0@", "##@x2@ ÷ @x1@ = @x0@", "#2#", "#4#"]]),

        // Dividing by 2
        [6847, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q6847", [L(2, 6)], "@l0@ / 2",
            ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2", "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"], picture: 3421, labels: ["#@x0@ * 2#"]),
            index: "l0", RowCount: "0"),
        [6850, Fill] = () => Boxes("q1706", 1107, [L(1, 6), L(2)], answers: ["#@x0@ * @x1@#"], labels: ["#2#", "#@x0@#"]),

        // Dividing by 5
        [6849, Fill] = () => Boxes("q1706", 1107, [L(1, 6), L(5)], answers: ["#@x0@ * @x1@#"], labels: ["#5#", "#@x0@#"]),
        [6851, Choose] = () => Variants(
            Simple("q1722", [L(1, 6), L(5)], correct: "#@x0@ * @x1@#", wrong: ["#5#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)+2#"],
                picture: 3423, labels: ["#5#", "#@x0@#"]),
            Simple("q1722", [L(1, 6), L(5)], correct: "#@x1@#", wrong: ["#@x0@#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)#"],
                picture: 3424, labels: ["#@x0@ * @x1@#", "#@x0@#"])),
        [6852, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q6852", [L(2, 6)], "@l0@ / 5",
            ["(@l0@ / 5) + 1", "(@l0@ / 5) - 1", "(@l0@ / 5) + 2"], picture: 3433, labels: ["#@x0@ * 5#"]), index: "l0", RowCount: "0"),

        // Dividing by 3
        [6853, Fill] = () => Boxes("q1706", 1107, [L(1, 6), L(3)], answers: ["#@x0@ * @x1@#"], labels: ["#3#", "#@x0@#"]),
        [6854, Choose] = () => new GridItemRepeaterSimpleQuestion(Template("q6854", [L(2, 6)], "@l0@ / 3",
            ["(@l0@ / 3) + 1", "(@l0@ / 3) - 1", "(@l0@ / 3) + 2"], picture: 3434, labels: ["#@x0@ * 3#"]), index: "l0", RowCount: "0"),
        [6855, Choose] = () => Variants(
            Simple("q1722", [L(1, 6), L(3)], correct: "#@x0@ * @x1@#", wrong: ["#3#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)+2#"],
                picture: 3423, labels: ["#3#", "#@x0@#"]),
            Simple("q1722", [L(1, 6), L(3)], correct: "#@x1@#", wrong: ["#@x0@#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)#"],
                picture: 3424, labels: ["#@x0@ * @x1@#", "#@x0@#"])),

        // Dividing by 4
        [6856, Choose] = () => Variants(
            Simple("q1722", [L(1, 6), L(4)], correct: "#@x0@ * @x1@#", wrong: ["#4#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)+2#"],
                picture: 3423, labels: ["#4#", "#@x0@#"]),
            Simple("q1722", [L(1, 6), L(4)], correct: "#@x1@#", wrong: ["#@x0@#", "#(@x0@ * @x1@)+@x1@#", "#(@x0@ * @x1@)#"],
                picture: 3424, labels: ["#@x0@ * @x1@#", "#@x0@#"])),
        [6857, Fill] = () => Boxes("q1706", 1107, [L(1, 6), L(4)], answers: ["#@x0@ * @x1@#"], labels: ["#4#", "#@x0@#"]),

        // Division practice
        [6848, Circle] = () => new ImageChangerSimpleQuestion2(Template("q6848", OneOf([0, 1, 7], [1, 3, 6], [2, 0, 4], [3, 2, 5]), "#@x1@#", ["#@x2@#"],
            labels: ["#@x0@+2#"], widget: 1097, boxes: 2), Index: 0),
        [6858, Either] = () => Variants(
            Simple("q6858_1", [L(2, 4), L(4, 6), Is("@x0@*@x1@")], correct: "##@x2@ ÷ @x0@", wrong: ["##@x2@ ÷ @x1@"]),
            Simple("q6858_2", [L(2, 4), L(4, 6), Is("@x0@*@x1@")], correct: "##@x2@ ÷ @x1@", wrong: ["##@x2@ ÷ @x0@"])),
        [6859, Fill] = () => Boxes("q6859", 1108, [Is("2*2"), Is("3*3"), Is("4*4")], answers: ["##1", "##1", "##4", "##4", "##1"]),
        [6860, Either] = () => Variants(
            Simple("q6860_1", [L(10, 26, 5).Counted("q139_two", "q139_more", "q139_over10")],
                correct: Word("Division"), wrong: [Word("Multiplication")], picture: 46),
            Simple("q6860_2", [L(2, 6).Counted("q140_two", "q140_more", "q140_over10")],
                correct: Word("Multiplication"), wrong: [Word("Division")], picture: 47),
            Simple("q6860_3", [L(5, 16, 3).Counted("q141_two", "q141_more", "q141_over10")],
                correct: Word("Division"), wrong: [Word("Multiplication")], picture: 48),
            Simple("q6860_4", [L(8, 21, 4).Counted("q142_two", "q142_more", "q142_over10")],
                correct: Word("Division"), wrong: [Word("Multiplication")], picture: 49),
            Simple("q6860_5", [L(2, 6), L(2, 6), Is("@x0@ * @x1@").Counted("q2269_two", "q2269_more", "q2269_over10")],
                correct: Word("Division"), wrong: [Word("Multiplication")], picture: 932),
            Simple("q6860_6", [L(2, 6), L(3, 6)], correct: Word("Multiplication"), wrong: [Word("Division")], picture: 933)),
    };
}
