/*
 * Holds Grade 5 exercises on mass, length, capacity, time, perimeter and area as one table that
 * maps a question number and its answer kinds to a function building the question. Building is put
 * off until that function is called, and Variants groups alternative forms under one number. In a
 * question, the correct answer, wrong answers and labels are templates that refer to the listed
 * numbers by position, so they stay consistent with each other. For shapes with a fixed area,
 * EstimatedArea works out a tolerance and passes it to Area, which writes the condition given to
 * BoxesWhere, so near answers can count.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    static readonly Section Grade5Measurement = new()
    {
        // Units of mass
        [2828, Choose, Write] = () => Simple("q2828", [L(2, 9), L(100, 1000, 5)],
            correct: "#@x1@+(@x0@*1000)#", wrong: ["#@x1@+(@x0@*100)#", "#@x1@+(@x0@*10000)#", "#@x1@+@x0@#"],
            picture: 1250, labels: ["##@x0@ kg @x1@ g"]),
        [2829, Choose, Write] = () => Simple("q2829", [L(1, 4), L(100, 451), L(500, 2000), Is("@x0@*1000+@x2@")],
            correct: "#(@x1@/1000)+(@x0@)+(@x3@/1000)#", wrong: ["#(@x1@/100)+(@x0@)+(@x3@/100)#", "#@x1@+(@x0@*1000)+@x3@#", "#@x1@+(@x0@)+@x3@#"],
            picture: 1251, labels: ["##@x0@ kg @x1@ g", "##@x3@ g"]),
        [2830, Choose] = () => Variants(
            Compare("q2830_1", [L(1, 4), L(100, 451), L(500, 2000), Is("@x0@*1000+@x2@")], ">",
                picture: 1274, labels: ["##@x0@ kg @x1@ g", "##@x3@ g"]),
            Compare("q2830_2", [L(1, 4), L(100, 451), Is("@x0@*1000+@x1@")], "=", picture: 1274, labels: ["##@x0@ kg @x1@ g", "##@x2@ g"]),
            Compare("q2830_3", [L(1, 4), L(100, 451), L(500, 2000), Is("@x0@*1000+@x2@")], ">",
                picture: 1275, labels: ["##@x3@ g", "##@x0@ kg @x1@ g"])),
        [2840, Choose, Write] = () => Simple("q2840", [L(2, 9), L(100, 1000, 10)],
            correct: "#@x1@/1000+(@x0@)#", wrong: ["#@x1@+(@x0@*1000)#", "#@x1@/100+(@x0@)#", "#@x1@+@x0@#"],
            picture: 1276, labels: ["##@x0@ kg @x1@ g"]),
        [2841, Choose, Write] = () => Variants(
            Simple("q2841_1", [L(1, 4), L(100, 401, 50), L(100, 501, 100), Is("@x1@+@x2@")], correct: "#@x2@/1000#",
                wrong: ["##@x2@", "##@x3@", "#@x2@*10#"],
                picture: 1277, labels: ["##@x0@ t @x1@ kg", "#@x3@/1000+@x0@# t", "##@x0@ t @x2@ kg"]),
            Simple("q2841_2", [L(1, 4), L(100, 401, 5), L(100, 501, 5), Is("@x1@+@x2@")], correct: "##@x2@", wrong: ["#@x2@/1000#", "##@x3@", "#@x2@*10#"],
                picture: 1277, labels: ["##@x0@ t @x1@ kg", "#@x3@/1000+@x0@# t", "##@x0@ t @x2@ kg"])),
        [2842, Either] = () => Variants(
            Simple("q2842_1", [L(1, 4), L(10, 100)], correct: No, wrong: [Yes], labels: ["##@x0@ kg @x1@ g", "#@x1@/100+@x0@# kg"]),
            Simple("q2842_2", [L(1, 4), L(10, 100, 5)], correct: Yes, wrong: [No], labels: ["##@x0@ kg @x1@ g", "#@x1@/1000+@x0@# kg"])),
        [2843, Fill] = () => Boxes("q2843", 446, [L(1000, 10000, 1000)], answers: ["#@x0@/1000#"], labels: ["##@x0@ kg =", "##t"]),
        [2844, Fill] = () => Boxes("q2844", 446, [L(10, 100, 5)], answers: ["#@x0@*1000#"], labels: ["##@x0@ t =", "##kg"]),
        [2845, Fill] = () => Boxes("q2845", 446, [Decimal(100, 1000, 1, 5)], answers: ["#@x0@*1000#"], labels: ["##@x0@ kg =", "##g"]),

        // Units of length and capacity
        [2846, Choose, Write] = () => Simple("q2846", [L(1000, 10000, 100), Decimal(10, 100, 1)],
            correct: "#@x0@+(@x1@*1000)#", wrong: ["#@x0@+(@x1@*100)#", "#@x0@+(@x1@*10000)#", "#@x0@+(@x1@)#"],
            picture: 1278, labels: ["##@x1@ L", "##@x0@ mL"]),
        [2847, Either] = () => Variants(
            Simple("q2847_1", [L(1, 6), L(10, 101, 10)], correct: No, wrong: [Yes], labels: ["##@x0@ L @x1@ mL", "#@x0@*100+@x1@# mL"]),
            Simple("q2847_2", [L(1, 6), L(10, 101, 10)], correct: Yes, wrong: [No], labels: ["##@x0@ L @x1@ mL", "#@x0@*1000+@x1@# mL"])),
        [2989, Choose, Write] = () => Variants(
            Simple("q2989_1", [L(2, 6), L(100, 1000, 5), Decimal(600, 1000, 2, 5)],
                correct: "#(@x0@*1000)+(@x2@*1000)+@x1@#", wrong: ["#(@x0@*100)+(@x2@*100)+@x1@#", "#(@x0@*1000)+(@x2@*100)+@x1@#", "#(@x0@)+(@x2@)+@x1@/1000#"],
                picture: 1333, labels: ["##@x0@ L @x1@ mL", "##@x2@ L"]),
            Simple("q2989_2", [L(2, 6), L(100, 1000, 5), Decimal(60, 100, 1, 5)],
                correct: "#(@x0@)+(@x2@)+@x1@/1000#", wrong: ["#(@x0@)+(@x2@)+@x1@/100#", "#(@x0@)+(@x2@)+@x1@/10#", "#(@x0@*1000)+(@x2@*1000)+@x1@#"],
                picture: 1333, labels: ["##@x0@ L @x1@ mL", "##@x2@ L"])),
        [2990, Fill] = () => Boxes("q2990", 447, [L(1000, 10000, 1000)], answers: ["#@x0@/1000#"], labels: ["##@x0@ mL =", "##L"]),
        [2991, Fill] = () => Boxes("q2991", 446, [Decimal(100, 1000, 1, 5)], answers: ["#@x0@*1000#"], labels: ["##@x0@ L =", "##mL"]),
        [2992, Fill] = () => Boxes("q2992", 447, [L(1, 10), L(100, 751, 5)],
            answers: ["#(@x0@*1000)+@x1@#"], labels: ["##@x0@ L @x1@ mL =", "##mL"]),
        [2993, Fill] = () => Boxes("q2993", 447, [L(1, 11), L(100, 751, 10)],
            answers: ["#(@x0@*1000)+@x1@#"], labels: ["##@x0@ L @x1@ mL =", "##mL"]),
        [2994, Choose] = () => Variants(
            Simple("q2994_1", [L(100, 1000, 10), Is("#@x0@/100#"), Is("#@x0@/10#")],
                correct: "##@x0@ ÷ 100 = @x1@", wrong: ["##@x0@ × 100 = @x0@00", "##@x0@ ÷ 10 = @x2@", "##@x0@ × 100 = @x2@"],
                picture: 1334, labels: ["##@x0@ cm", "##100 = ....... m", "## "]),
            Simple("q2994_2", [L(10, 100, 10), Is("#@x0@/100#"), Is("#@x0@/10#")],
                correct: "##@x0@ × 100 = @x0@00", wrong: ["##@x0@ × 100 = @x1@", "##@x0@ × 100 = @x0@0", "##@x0@ × 100 = @x2@"],
                picture: 1334, labels: ["##@x0@ m", "##100 = .... cm", "## "])),
        [2995, Choose] = () => Variants(
            Simple("q2995_1", [L(1000, 10000, 500), Is("@x0@/1000"), Is("@x0@/100")],
                correct: "##@x0@ ÷ 1000 = @x1@", wrong: ["##@x0@ × 1000 = @x0@000", "##@x0@ × 1000 = @x1@", "##@x0@ ÷ 1000 = @x2@"],
                picture: 1334, labels: ["##@x0@ mL"]),
            Simple("q2995_2", [L(2, 50)],
                correct: "##@x0@ × 1000 = @x0@000", wrong: ["##@x0@ × 1000 = @x0@00", "##@x0@ ÷ 1000 = @x0@00", "##@x0@ ÷ 1000 = @x0@000"],
                picture: 1334, labels: ["##@x0@ L"])),

        // Units of time
        [2997, Fill] = () => Boxes("q2997", 1133, [L(70, 281), Is("@x0@%60"), Is("(@x0@-@x1@)/60")],
            answers: ["##@x2@", "##@x1@"], labels: ["##@x0@ s = ", "##  min, ", "## s"]).WithEmptyForNone(),
        [2998, Fill] = () => Boxes("q2998", 448, [L(70, 281), Is("@x0@%24"), Is("(@x0@-@x1@)/24")],
            answers: ["##@x2@", "##@x1@"], labels: ["##@x0@ h = ", "##  day, ", "## h"]).WithEmptyForNone(),
        [2999, SetClock] = () => new ClockSimpleQuestion(Template("q2999", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", []),
            properties: new ClockAnswerProperties(isAnsInMinutes: false) { movingMultiplayerForMinArrow = 5 }),

        // Perimeter and area
        [3000, Either] = () => Variants(
            Simple("q3000_A", [L(5, 11), L(4, 11), Is("#@x1@+@x0@#"), L(3, 9), L(3, 9), Is("#@x3@+@x4@#"),
                    Is("#@x0@*@x1@#"), Is("#@x2@*@x3@#"), Is("#@x0@*@x4@#"), Is("#@x0@*@x5@#")],
                correct: "##@l4@", wrong: ["##@l5@"],
                picture: 1340, labels: ["##@x0@", "##@x2@", "##@x3@", "##@x5@", Word("q3000_1"), Word("q3000_2"), "##A = (@x2@ × @x3@) + (@x0@ × @x4@)",
                    "##@x7@ + @x8@", "#@x7@+@x8@# cm^2", "##A = (@x2@ × @x3@) + (@x0@ × @x5@)", "##@x7@ + @x9@", "#@x7@+@x9@# cm^2"]),
            Simple("q3000_B", [L(5, 11), L(4, 11), Is("#@x1@+@x0@#"), L(3, 9), L(3, 9), Is("#@x3@+@x4@#"),
                    Is("#@x0@*@x1@#"), Is("#@x2@*@x3@#"), Is("#@x0@*@x4@#"), Is("#@x0@*@x5@#")],
                correct: "##@l5@", wrong: ["##@l4@"],
                picture: 1340, labels: ["##@x0@", "##@x2@", "##@x3@", "##@x5@", Word("q3000_1"), Word("q3000_2"), "##A = (@x2@ × @x3@) + (@x0@ × @x5@)",
                    "##@x7@ + @x9@", "#@x7@+@x9@# cm^2", "##A = (@x2@ × @x3@) + (@x0@ × @x4@)", "##@x7@ + @x8@", "#@x7@+@x8@# cm^2"])),
        [3001, Choose, Write] = () => Simple("q3001",
            [L(7, 15), Is("@x0@"), L(2, 6), Is("@x1@+@x2@"), L(3, 7), Is("#@x3@+@x4@#"), Is("@x0@*@x1@"), Is("@x3@*@x4@")],
            correct: "##@l4@", wrong: ["#@x7@*@x5@#", "#@x0@*@x1@+@x3@+@x4@#", "#@l4@+10#"],
            picture: 1341, labels: ["##@x0@ m", "##@x1@ m", "##@x3@ m", "##@x4@ m", "#@x7@+@x6@#"]),
        [3002, Choose, Write] = () => Simple("q3002", [L(18, 30), L(2, 9), Is("@x0@+@x1@"), L(2, 8), L(6, 11), Is("@x3@+@x4@")],
            correct: "##@l4@", wrong: ["#(@x0@*@x2@)+(@x3@*@x5@)#", "#(@x0@*@x3@)+(@x4@*@x2@)#", "#@l4@+10#"],
            picture: 1342, labels: ["##@x0@ km", "##@x2@ km", "##@x3@ km", "##@x5@ km", "#(@x5@+@x2@)*2#"]),
        [3003, Choose, Write] = () => Simple("q3003", [L(18, 30), L(2, 9), Is("@x0@+@x1@"), L(1, 6), L(8, 16), Is("@x3@+@x4@")],
            correct: "##@l4@", wrong: ["#(@x0@*@x2@)+(@x3@*@x5@)#", "#(@x0@*@x3@)+(@x4@*@x2@)#", "#@l4@+10#"],
            picture: 1343, labels: ["##@x0@ m", "##@x2@ m", "##@x3@ m", "##@x5@ m", "#(@x5@+@x2@)*2#"]),
        [3004, Choose, Write] = () => Simple("q3004", [L(3, 11), L(2, 9), Is("@x0@+@x1@"), L(1, 6), L(6, 12), Is("@x3@+@x4@")],
            correct: "##@l5@", wrong: ["#(@x0@*@x3@)+(@x4@*@x2@)#", "#(@x0@*@x2@)+(@x3@*@x5@)#", "#@l5@+10#"],
            picture: 1344, labels: ["##@x0@ m", "##@x2@ m", "##@x3@ m", "##@x4@ m", "##@x5@ m", "#(@x5@+@x2@)*2#"]),
        [3005, Choose, Write] = () => Simple("q3005", [L(14, 26), L(7, 15), Is("@x0@+@x1@"), L(4, 11), L(4, 9), Is("@x3@+@x4@")],
            correct: "#(@x3@*@x2@)+(@x0@*@x4@)#", wrong: ["#(@x5@*@x2@)#", "#@x0@+@x1@+@x2@+@x3@+@x4@+@x5@#", "#@x0@+@x2@+@x3@+@x5@#"],
            picture: 1345, labels: ["##@x0@ m", "##@x2@ m", "##@x3@ m", "##@x5@ m"]),
        [3006, FillWhere] = () => Variants(
            EstimatedArea("q3006_1", 15, picture: 1346),
            EstimatedArea("q3006_2", 8, picture: 1347),
            EstimatedArea("q3006_3", 18, picture: 1348)),
        [3007, FillWhere] = () => Variants(
            EstimatedArea("q3007_1", 30, picture: 1349),
            EstimatedArea("q3007_2", 40, picture: 1350),
            EstimatedArea("q3007_3", 54, picture: 1351)),
        [3008, FillWhere] = () => Variants(
            EstimatedArea("q3008_1", 32, picture: 1352),
            EstimatedArea("q3008_2", 44, picture: 1353),
            EstimatedArea("q3008_2", 26, picture: 1354)),
        [3009, FillWhere] = () => Variants(
            Area("q3009_1", 12, picture: 1355),
            Area("q3009_2", 24, picture: 1356),
            Area("q3009_3", 18, picture: 1357)),
        [3010, FillWhere] = () => Variants(
            EstimatedArea("q3010_1", 21, picture: 1358),
            EstimatedArea("q3010_2", 12, picture: 1359),
            EstimatedArea("q3010_3", 18, picture: 1360)),
        [3011, FillWhere] = () => Variants(
            EstimatedArea("q3011_1", 40, picture: 1361),
            EstimatedArea("q3011_2", 24, picture: 1362),
            EstimatedArea("q3011_3", 30, picture: 1363)),
    };

    static SimpleQuestion Area(string text, int area, int picture, int away = 0) => BoxesWhere(text, 449, boxes: 1, [L(area)],
        condition: $"##@b0@ >= {area - away}!@b0@ <= {area + away}", example: "##@x0@", picture: picture);
    /// <summary>Estimates that are one square off are right, and in large shapes those that are 5% off.</summary>
    static SimpleQuestion EstimatedArea(string text, int area, int picture) => Area(text, area, picture, away: Math.Max(1, area / 20));
}
