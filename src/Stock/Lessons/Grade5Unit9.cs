/*
 * Defines four lessons, mostly about converting units of weight, length and volume and about
 * typing a number that lies in a range. Numbers without a form here are built by the banks; for
 * the others QuestionSet.Build first takes the bank's texts, if a bank holds the number, and then
 * runs the lambda. Variables, formulas, labels and pictures of a form belong together, because
 * formulas refer to variables and labels by their position. A number may have just one form in a
 * lesson, as the indexer adds it to a dictionary that throws on a second.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade5Unit9 =>
    [
        new("S1_C5_U9_L1", 85, [53, 54, 55, 2828, 2829, 2830, 2840, 2841, 2842, 2843, 2844, 2845])
        {
            [2841, Choose, Write] = () => Variants(
                Simple("q2841_1", [L(1, 4), L(100, 401, 5), L(100, 501, 5), Is("@x1@+@x2@")], correct: "#@x2@/1000#", wrong: ["##@x2@", "##@x3@",
                    "#@x2@*10#"], picture: 1277, labels: ["##@x0@ ton , @x1@ kg", "#@x3@/1000+@x0@# ton", "##@x0@ ton , @x2@ kg"], formulas: true),
                Simple("q2841_2", [L(1, 4), L(100, 401, 5), L(100, 501, 5), Is("@x1@+@x2@")], correct: "##@x2@", wrong: ["#@x2@/1000#", "##@x3@",
                    "#@x2@*10#"], picture: 1277, labels: ["##@x0@ ton , @x1@ kg", "#@x3@/1000+@x0@# ton", "##@x0@ ton , @x2@ kg"], formulas: true)),
        },
        new("S1_C5_U9_L2", 86, [56, 57, 58, 59, 60, 61, 62, 63, 64, 65, 66, 67, 68, 71, 72, 76, 2846, 2847, 2989, 2990, 2991, 2992, 2993, 2994, 2995])
        {
            [57, Choose, Write] = () => Simple("q57", [Decimal(100000, 200000, 3, 5), L(50, 91), L(10, 101, 10)], correct: "(@x0@ + @x1@ + (@x2@ / 100)) * 2",
                wrong: ["(@x0@ + @x1@ + (@x2@ / 100))", "(@x0@ + @x1@ + (@x2@ / 100)) * 4", "(@x0@ - (@x1@ + (@x2@ / 100))) * 2",
                "(@x0@ - (@x1@ + (@x2@ / 100)))", "(@x0@ + @x1@) * 2"]),
            [59, Choose, Write] = () => Simple("q59", [L(10000, 50000, 10)], correct: "@x0@ / 100", wrong: ["@x0@ * 1000", "@x0@ * 100", "@x0@ / 1000",
                "@x0@ + 1000", "@x0@ / 10000"]),
            [64, Choose, Write] = () => Simple("q64", [L(1, 10), L(200, 600, 10)], correct: "#@x0@ + (@x1@ / 1000)#0", wrong: ["#@x0@ + (@x1@ / 100)#0",
                "#@x0@ + (@x1@ / 10)#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ / 10000)#", "#@x0@ + (@x1@ * 10)#"]),
            [65, Choose, Write] = () => Simple("q65", [L(1, 10), L(200, 950, 5)], correct: "(@x0@ * 1000) + @x1@", wrong: ["(@x0@ * 100) + @x1@",
                "(@x0@ * 10) + @x1@", "(@x0@ / 1000) + @x1@", "(@x0@ / 10) + @x1@", "(@x0@ / 100) + @x1@"], labels: ["##@x0@ km , @x1@ m = ...... m"]),
            [66, Choose, Write] = () => Simple("q66", [L(20, 76, 5), L(10, 19)], correct: "(@x0@ * @x1@) / 100", wrong: ["(@x0@ * @x1@) / 1000",
                "(@x0@ * @x1@) / 10", "(@x0@ + @x1@) / 100", "(@x0@ + @x1@) / 1000", "(@x0@ + @x1@) / 10"], picture: 129),
            [2989, Choose, Write] = () => Variants(
                Simple("q2989_1", [L(2, 6), L(100, 1000, 5), Decimal(600, 1000, 2, 5)], correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"],
                    picture: 1333, labels: ["##@x0@ L, @x1@ mL", "##@x2@ L", "#(@x0@*1000)+(@x2@*1000)+@x1@#", "#(@x0@*100)+(@x2@*100)+@x1@#",
                    "#(@x0@*10000)+(@x2@*10000)+@x1@#", "#(@x0@)+(@x2@)+@x1@/1000#"], formulas: true),
                Simple("q2989_2", [L(2, 10), L(100, 1000, 5), Decimal(100, 1000, 1, 5)], correct: "##@l2@", wrong: ["##@l3@", "##@l4@", "##@l5@"],
                    picture: 1333, labels: ["##@x0@ L, @x1@ mL", "##@x2@ L", "#(@x0@)+(@x2@)+@x1@/1000#", "#(@x0@)+(@x2@)+@x1@/100#",
                    "#(@x0@)+(@x2@)+@x1@/10#", "#(@x0@*1000)+(@x2@*1000)+@x1@#"], formulas: true)),
        },
        new("S1_C5_U9_L3", 87, [69, 70, 2997, 2998, 2999]),
        new("S1_C5_U9_L4", 88, [75, 3000, 3001, 3002, 3003, 3004, 3005, 3006, 3007, 3008, 3009, 3010, 3011])
        {
            [3006, FillWhere] = () => Variants(
                BoxesWhere("q3006_1", 449, boxes: 1, [L(15)], condition: "##@b0@ >= 14!@b0@ <= 15", example: "##@x0@", picture: 1346,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3006_2", 449, boxes: 1, [L(8)], condition: "##@b0@ >= 8!@b0@ <= 9", example: "##@x0@", picture: 1347,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3006_3", 449, boxes: 1, [L(19)], condition: "##@b0@ >= 18!@b0@ <= 19", example: "##@x0@", picture: 1348,
                    labels: ["## : " + Term("q3011_4")])),
            [3007, FillWhere] = () => Variants(
                BoxesWhere("q3007_1", 449, boxes: 1, [L(30)], condition: "##@b0@ >= 30!@b0@ <= 31", example: "##@x0@", picture: 1349,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3007_2", 449, boxes: 1, [L(41)], condition: "##@b0@ >= 40!@b0@ <= 42", example: "##@x0@", picture: 1350,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3007_3", 449, boxes: 1, [L(54)], condition: "##@b0@ >= 53!@b0@ <= 54", example: "##@x0@", picture: 1351,
                    labels: ["## : " + Term("q3011_4")])),
            [3008, FillWhere] = () => Variants(
                BoxesWhere("q3008_1", 449, boxes: 1, [L(33)], condition: "##@b0@ >= 32!@b0@ <= 33", example: "##@x0@", picture: 1352,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3008_2", 449, boxes: 1, [L(44)], condition: "##@b0@ >= 43!@b0@ <= 44", example: "##@x0@", picture: 1353,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3008_2", 449, boxes: 1, [L(25)], condition: "##@b0@ >= 25!@b0@ <= 26", example: "##@x0@", picture: 1354,
                    labels: ["## : " + Term("q3011_4")])),
            [3009, FillWhere] = () => Variants(
                BoxesWhere("q3009_1", 449, boxes: 1, [L(12)], condition: "##@b0@ >= 12!@b0@ <= 12", example: "##@x0@", picture: 1355,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3009_2", 449, boxes: 1, [L(24)], condition: "##@b0@ >= 24!@b0@ <= 24", example: "##@x0@", picture: 1356,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3009_3", 449, boxes: 1, [L(18)], condition: "##@b0@ >= 18!@b0@ <= 18", example: "##@x0@", picture: 1357,
                    labels: ["## : " + Term("q3011_4")])),
            [3010, FillWhere] = () => Variants(
                BoxesWhere("q3010_1", 449, boxes: 1, [L(23)], condition: "##@b0@ >= 21!@b0@ <= 23", example: "##@x0@", picture: 1358,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3010_2", 449, boxes: 1, [L(12)], condition: "##@b0@ >= 11!@b0@ <= 12", example: "##@x0@", picture: 1359,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3010_3", 449, boxes: 1, [L(18)], condition: "##@b0@ >= 17!@b0@ <= 18", example: "##@x0@", picture: 1360,
                    labels: ["## : " + Term("q3011_4")])),
            [3011, FillWhere] = () => Variants(
                BoxesWhere("q3011_1", 449, boxes: 1, [L(41)], condition: "##@b0@ >= 40!@b0@ <= 41", example: "##@x0@", picture: 1361,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3011_2", 449, boxes: 1, [L(24)], condition: "##@b0@ >= 23!@b0@ <= 24", example: "##@x0@", picture: 1362,
                    labels: ["## : " + Term("q3011_4")]),
                BoxesWhere("q3011_3", 449, boxes: 1, [L(30)], condition: "##@b0@ >= 29!@b0@ <= 30", example: "##@x0@", picture: 1363,
                    labels: ["## : " + Term("q3011_4")])),
        },
    ];
}
