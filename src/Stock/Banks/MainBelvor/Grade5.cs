/*
 * Registers the Grade5 questions of MainBelvor, covering shapes, doubling and halving, prime
 * factors and angle sums, as lambdas that build a question when invoked. Simple takes value ranges
 * plus one correct and several wrong templates, which refer to the drawn values by position, while
 * Boxes does the same with a list of answers. Variants puts several forms under one key, often
 * with the same text but other ranges, so that one key covers different cases. Where the right
 * choice is a fixed word, it does not adapt to the numbers: the ranges of that variant must keep
 * it true.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade5 = new()
    {
        // Regular polygons
        [3024, Either] = () => Variants(
            Simple("q3024_2", [], correct: Yes, wrong: [No], picture: 1371),
            Simple("q3024_1", [], correct: No, wrong: [Yes], picture: 1371)),

        // Triangles and their sides
        [3025, Choose] = () => Simple("q3025", [L(15, 21)],
            correct: Word("congruentTra"), wrong: [Word("scaleneTra"), Word("congruentSidesTra"), Word("nonOfChoises")], picture: 33018, labels: ["##@x0@ cm"]),
        [3026, Choose] = () => Simple("q3026", [],
            correct: Word("congruentSidesTra"), wrong: [Word("congruentTra"), Word("scaleneTra"), Word("nonOfChoises")], picture: 1373),

        // Triangles and their angles
        [3027, Choose] = () => Simple("q3027", [L(90)],
            correct: Word("rightAngledTra"), wrong: [Word("acuteAngledTra"), Word("obtuseTra"), Word("nonOfChoises")],
            picture: 1374, labels: ["##@x0@^\\circ"]),
        [3028, Choose] = () => Simple("q3028", [L(65, 81, 5), L(40, 61, 5)],
            correct: Word("acuteAngledTra"), wrong: [Word("rightAngledTra"), Word("obtuseTra"), Word("nonOfChoises")],
            picture: 1375, labels: ["##@x1@^\\circ", "##@x0@^\\circ"]),

        // Quadrilaterals
        [3112, Either] = () => Variants(
            Simple("q3112_1", [], correct: Word("smallCorrect"), wrong: [Word("smallWrong")]),
            Simple("q3112_2", [], correct: Word("smallWrong"), wrong: [Word("smallCorrect")]),
            Simple("q3112_3", [], correct: Word("smallCorrect"), wrong: [Word("smallWrong")]),
            Simple("q3112_4", [], correct: Word("smallWrong"), wrong: [Word("smallCorrect")]),
            Simple("q3112_5", [], correct: Word("smallCorrect"), wrong: [Word("smallWrong")]),
            Simple("q3112_6", [], correct: Word("smallWrong"), wrong: [Word("smallCorrect")]),
            Simple("q3112_7", [], correct: Word("smallCorrect"), wrong: [Word("smallWrong")]),
            Simple("q3112_8", [], correct: Word("smallWrong"), wrong: [Word("smallCorrect")])),
        [3113, Choose] = () => Simple("q3113", [],
            correct: "##" + Term("a33_c") + "\n" + Term("triangle"), wrong: ["##" + Term("Rhombus") + "\n" + Term("triangle"),
                "##" + Term("rectangle") + "\n" + Term("triangle"), "##" + Term("square") + "\n" + Term("triangle")],
            picture: 1414),
        [3114, Either] = () => Variants(
            Simple("q3114_1", [], correct: Yes, wrong: [No], picture: 1415),
            Simple("q3114_2", [], correct: No, wrong: [Yes], picture: 1415)),
        [3115, Choose] = () => Simple("q3115", [], correct: Word("Trapezoidal"), wrong: [Word("Rhombus"), Word("rectangle"), Word("square")], picture: 1416),

        // Doubles and halves
        [3328, Choose, Write] = () => Simple("q3328", [L(250, 500, 10)], correct: "#2*@x0@#", wrong: ["#2*@x0@-2#", "#2*@x0@+5#", "#3*@x0@#"]),
        [3329, Choose, Write] = () => Simple("q3329", [L(250, 500, 10)], correct: "#@l0@/2#", wrong: ["#@x0@#", "#@x0@*2+10#", "#@x0@*2#"], labels: ["#@x0@#"]),
        [3330, Choose, Write] = () => Simple("q3330", [L(250, 500, 10)], correct: "#2*@x0@#", wrong: ["#2*@x0@-2#", "#2*@x0@+5#", "#3*@x0@#"]),
        [3331, Choose, Write] = () => Simple("q3331", [L(250, 600, 10)],
            correct: "#@l0@/2#", wrong: ["#@l0@/2-1#", "#@l0@/2+10#", "#@l0@/2+1#"], labels: ["#@x0@#"]),

        // Prime factors
        [2187, FillInAnyOrder] = () => Boxes("q2187", 338, OneOf([2, 2, 2, 3], [2, 2, 3, 3], [2, 2, 3, 5], [2, 3, 3, 5], [2, 2, 2, 5], [3, 3, 3, 5]),
            answers: Values(0..4), labels: ["#@x0@*@x1@*@x2@*@x3@#"]),
        [2188, FillInAnyOrder] = () => Boxes("q2188", 341, OneOf([2, 2, 3], [2, 3, 3], [2, 3, 5], [2, 2, 5], [3, 3, 5], [2, 5, 5]),
            answers: ["##@x0@", "##@x1@", "##@x2@"], labels: ["#@x0@*@x1@*@x2@#"]),
        [2189, FillInAnyOrder] = () => Boxes("q2189", 342, OneOf([2, 2, 2, 3], [2, 2, 3, 3], [2, 2, 3, 5], [2, 3, 3, 5], [2, 2, 2, 5], [3, 3, 3, 5]),
            answers: Values(0..4), labels: ["#@x0@*@x1@*@x2@*@x3@#"]),
        [2193, Fill] = () => Boxes("q2193", 344, [Prime(2, 4), Prime(2, 4), Prime(2, 8)],
            answers: ["##@x0@", "##@x0@", "#@x0@*@x0@#", "##@x1@", "##@x1@", "##@x2@"],
            labels: ["#@x0@*@x0@*@x1@*@x1@*@x2@#", "#@x1@*@x1@*@x2@#", "#@x1@*@x1@#"]),
        [2194, Fill] = () => Boxes("q2194", 345, OneOf([L(2), L(3), Prime(2, 8)], [L(3), L(2), Prime(2, 8)]),
            answers: ["##@x0@", "##@x0@", "##@x1@", "##@x1@", "##@x2@"],
            labels: ["#@x0@*@x0@*@x1@*@x1@*@x2@#", "#@x1@*@x1@*@x2@#", "#@x1@*@x1@#", "#@x0@*@x0@#"]),
        [2205, FillInAnyOrder] = () => Variants(
            Boxes("q2205_1", 338, OneOf([2, 2, 2, 3], [2, 2, 3, 3], [2, 2, 3, 5], [2, 3, 3, 5], [2, 2, 2, 5], [3, 3, 3, 5]),
                answers: Values(0..4), labels: ["#@x0@*@x1@*@x2@*@x3@#"]),
            Boxes("q2205_2", 341, OneOf([2, 2, 3], [2, 3, 3], [2, 3, 5], [2, 2, 5], [3, 3, 5], [2, 5, 5]),
                answers: ["##@x0@", "##@x1@", "##@x2@"], labels: ["#@x0@*@x1@*@x2@#"])),

        // Sums of angles
        [2818, Either] = () => Variants(
            Simple("q2818", [L(30, 60), L(30, 60), L(160, 178), Is("#@x2@ - (@x0@ + @x1@)#")],
                correct: Word("q2818_2"), wrong: [Word("q2818_1")], labels: ["##@x0@°, @x1@°, @x3@°"]),
            Simple("q2818", [L(60, 116), L(30, 60), L(180), Is("#@x2@ - (@x0@ + @x1@)#")],
                correct: Word("q2818_1"), wrong: [Word("q2818_2")], labels: ["##@x0@°, @x1@°, @x3@°"]),
            Simple("q2818", [L(60, 106, 5), L(15, 26, 5), L(10, 21, 5), L(160, 178, 5), Is("#@x3@ - (@x0@ + @x1@ + @x2@)#")],
                correct: Word("q2818_2"), wrong: [Word("q2818_1")], labels: ["##@x0@°, @x1@°, @x2@°, @x4@°"]),
            Simple("q2818", [L(60, 130, 5), L(15, 26, 5), L(10, 21, 5), L(180), Is("#@x3@ - (@x0@ + @x1@ + @x2@)#")],
                correct: Word("q2818_1"), wrong: [Word("q2818_2")], labels: ["##@x0@°, @x1@°, @x2@°, @x4@°"]),
            Simple("q2818", [L(50, 70), L(10, 25), L(30, 45), L(10, 25), L(170, 180), Is("#@x4@ - (@x0@ + @x1@ + @x2@+ @x3@)#")],
                correct: Word("q2818_2"), wrong: [Word("q2818_1")], labels: ["##@x0@°, @x1@°, @x2@°, @x3@°, @x5@°"]),
            Simple("q2818", [L(50, 70), L(10, 25), L(30, 45), L(10, 25), L(180), Is("#@x4@ - (@x0@ + @x1@ + @x2@+ @x3@)#")],
                correct: Word("q2818_1"), wrong: [Word("q2818_2")], labels: ["##@x0@°, @x1@°, @x2@°, @x3@°, @x5@°"])),
        [2831, Choose, Write] = () => Simple("q2831", [L(94, 116, 5)], correct: "180-@x0@", wrong: ["360-@x0@", "270-@x0@", "160-@x0@"],
            picture: 1252, labels: ["##@x0@^\\circ"]),
        [2832, Choose, Write] = () => Variants(
            Simple("q2832", [L(74, 86, 5), L(25, 45)], correct: "180-@x0@-@x1@", wrong: ["360-@x0@-@x1@", "180-90-@x1@", "160-@x0@-@x1@"],
                picture: 1253, labels: ["##@x0@^\\circ", "##@x1@^\\circ"]),
            Simple("q2832", [L(74, 86, 5), L(10, 25)], correct: "180-@x0@-@x1@", wrong: ["360-@x0@-@x1@", "180-90-@x1@", "160-@x0@-@x1@"],
                picture: 1253, labels: ["##@x0@^\\circ", "##@x1@^\\circ"]),
            Simple("q2832", [L(91, 106, 5), L(50, 70)], correct: "180-@x0@-@x1@", wrong: ["360-@x0@-@x1@", "180-90-@x1@", "180-100-@x1@"],
                picture: 1253, labels: ["##@x0@^\\circ", "##@x1@^\\circ"])),
        [2833, Choose, Write] = () => Variants(
            Simple("q2833", [L(25, 46, 5)], correct: "180-90-@x0@", wrong: ["360-90-@x0@", "180-@x0@", "160-90-@x0@"],
                picture: 1256, labels: ["##@x0@^\\circ"]),
            Simple("q2833", [L(10, 25, 5)], correct: "180-90-@x0@", wrong: ["360-90-@x0@", "180-@x0@", "160-90-@x0@"],
                picture: 1256, labels: ["##@x0@^\\circ"]),
            Simple("q2833", [L(45, 70, 5)], correct: "180-90-@x0@", wrong: ["360-90-@x0@", "180-@x0@", "160-90-@x0@"],
                picture: 1256, labels: ["##@x0@^\\circ"])),
        [2834, Choose, Write] = () => Variants(
            Simple("q2834", [L(30, 66, 5)], correct: "180-@x0@", wrong: ["360-@x0@", "180-90-@x0@", "160-@x0@"], picture: 1252, labels: ["##@x0@^\\circ"]),
            Simple("q2834", [L(95, 121, 5)], correct: "180-@x0@", wrong: ["360-@x0@", "185-@x0@", "160-@x0@"], picture: 1252, labels: ["##@x0@^\\circ"]),
            Simple("q2834", [L(130, 160, 5)], correct: "180-@x0@", wrong: ["360-@x0@", "185-@x0@", "160-@x0@"], picture: 1252, labels: ["##@x0@^\\circ"])),
        [2835, Choose, Write] = () => Variants(
            Simple("q2835", [L(91, 101, 5), L(40, 56, 5), L(40, 56, 5), L(45, 76, 5)],
                correct: "360-@x0@-@x1@-@x2@-@x3@", wrong: ["360-@x0@-@x2@-@x3@", "360-@x0@-@x1@-@x2@", "350-@x0@-@x1@-@x2@-@x3@"],
                picture: 1262, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"]),
            Simple("q2835", [L(110, 151, 5), L(30, 51, 5), L(30, 51, 5), L(25, 56, 5)],
                correct: "360-@x0@-@x1@-@x2@-@x3@", wrong: ["360-@x0@-@x2@-@x3@", "360-@x0@-@x1@-@x2@", "350-@x0@-@x1@-@x2@-@x3@"],
                picture: 1262, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"]),
            Simple("q2835", [L(70, 86, 5), L(40, 61, 5), L(40, 61, 5), L(45, 66, 5)],
                correct: "360-@x0@-@x1@-@x2@-@x3@", wrong: ["360-@x0@-@x2@-@x3@", "360-@x0@-@x1@-@x2@", "350-@x0@-@x1@-@x2@-@x3@"],
                picture: 1262, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"])),
        [2836, Choose, Write] = () => Variants(
            Simple("q2836", [L(15, 41, 5)], correct: "180-90-@x0@", wrong: ["360-90-@x0@", "180-@x0@", "160-90-@x0@"],
                picture: 1265, labels: ["##@x0@^\\circ"]),
            Simple("q2836", [L(55, 81, 5)], correct: "180-90-@x0@", wrong: ["360-90-@x0@", "180-@x0@", "180-90-@x0@+10"],
                picture: 1265, labels: ["##@x0@^\\circ"])),
        [2837, Choose, Write] = () => Variants(
            Simple("q2837", [L(15, 46, 5)], correct: "(360-(2*@x0@))/2", wrong: ["##@x0@", "360-(2*@x0@)", "2*@x0@"], picture: 1267, labels: ["##@x0@^\\circ"]),
            Simple("q2837", [L(45, 76, 5)], correct: "(360-(2*@x0@))/2", wrong: ["##@x0@", "360-(2*@x0@)", "2*@x0@"],
                picture: 1267, labels: ["##@x0@^\\circ"])),
        [2838, Choose, Write] = () => Variants(
            Simple("q2838", [L(60, 86, 5), L(150, 170, 5), L(35, 46, 5)],
                correct: "360-@x0@-@x1@-@x2@", wrong: ["360-@x0@-@x2@", "360-@x0@-@x1@", "350-@x0@-@x1@-@x2@"],
                picture: 1269, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ"]),
            Simple("q2838", [L(35, 56, 5), L(130, 160, 5), L(30, 56, 5)],
                correct: "360-@x0@-@x1@-@x2@", wrong: ["360-@x0@-@x2@", "360-@x0@-@x1@", "350-@x0@-@x1@-@x2@"],
                picture: 1269, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ"]),
            Simple("q2838", [L(95, 106, 5), L(35, 50, 5), L(55, 71, 5)],
                correct: "360-@x0@-@x1@-@x2@", wrong: ["360-@x0@-@x2@", "360-@x0@-@x1@", "350-@x0@-@x1@-@x2@"],
                picture: 1269, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ"])),
        [2839, Either] = () => Variants(
            Simple("q2839", [L(95, 120), L(130, 150), L(310, 358, 5), Is("#@x2@ - (@x0@ + @x1@)#")],
                correct: Word("q2839_2"), wrong: [Word("q2839_1")], labels: ["##@x0@°, @x1@°, @x3@°"]),
            Simple("q2839", [L(95, 120), L(130, 150, 5), L(360), Is("#@x2@ - (@x0@ + @x1@)#")],
                correct: Word("q2839_1"), wrong: [Word("q2839_2")], labels: ["##@x0@°, @x1@°, @x3@°"]),
            Simple("q2839", [L(20, 40), L(90, 120, 5), L(40, 60, 5), L(270, 350, 5), Is("#@x3@ - (@x0@ + @x1@ + @x2@)#")],
                correct: Word("q2839_2"), wrong: [Word("q2839_1")], labels: ["##@x0@°, @x1@°, @x2@°, @x4@°"]),
            Simple("q2839", [L(20, 40), L(90, 120, 5), L(40, 60, 5), L(360), Is("#@x3@ - (@x0@ + @x1@ + @x2@)#")],
                correct: Word("q2839_1"), wrong: [Word("q2839_2")], labels: ["##@x0@°, @x1@°, @x2@°, @x4@°"]),
            Simple("q2839", [L(10, 15), L(10, 15, 5), L(40, 55), L(150, 176, 5), L(80, 100, 5), L(425, 465), Is("#@x5@ - (@x0@ + @x1@ + @x2@+ @x3@ + @x4@)#")],
                correct: Word("q2839_2"), wrong: [Word("q2839_1")], labels: ["##@x0@°, @x1@°, @x2@°, @x3@°, @x4@°, @x6@°"]),
            Simple("q2839", [L(10, 15), L(10, 15, 5), L(40, 50, 5), L(150, 170, 5), L(80, 90, 5), L(360), Is("#@x5@ - (@x0@ + @x1@ + @x2@+ @x3@+ @x4@)#")],
                correct: Word("q2839_1"), wrong: [Word("q2839_2")], labels: ["##@x0@°, @x1@°, @x2@°, @x3@°, @x4@°, @x6@°"])),
        [2996, Choose, Write] = () => Variants(
            Simple("q2996", [L(3), L(45, 55, 5), L(240, 270, 5)], correct: "360-@x1@-@x2@", wrong: ["360-@x1@", "360-@x2@", "350-@x1@-@x2@"],
                picture: 1272, labels: ["##@x1@^\\circ", "##@x2@^\\circ"]),
            Simple("q2996", [L(3), L(150, 166, 5), L(55, 76, 5)], correct: "360-@x1@-@x2@", wrong: ["360-@x1@", "360-@x2@", "350-@x1@-@x2@"],
                picture: 1273, labels: ["##@x1@^\\circ", "##@x2@^\\circ"]),
            Simple("q2996", [L(3), L(95, 111, 5), L(95, 111, 5)], correct: "360-@x1@-@x2@", wrong: ["360-@x1@", "360-@x2@", "350-@x1@-@x2@"],
                picture: 1273, labels: ["##@x1@^\\circ", "##@x2@^\\circ"]),
            Simple("q2996_4", [L(4), L(80, 96, 5), L(145, 176, 5), L(51, 76, 5)],
                correct: "360-@x1@-@x2@-@x3@", wrong: ["365-@x1@-@x2@-@x3@", "180-@x2@", "90 - @x3@"],
                picture: 1336, labels: ["##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"]),
            Simple("q2996_4", [L(4), L(110, 116, 5), L(110, 116, 5), L(61, 86, 5)],
                correct: "360-@x1@-@x2@-@x3@", wrong: ["365-@x1@-@x2@-@x3@", "180-@x2@", "90 - @x3@"],
                picture: 1336, labels: ["##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"]),
            Simple("q2996_4", [L(4), L(135, 150, 5), L(65, 86, 5), L(10, 25, 5)],
                correct: "360-@x1@-@x2@-@x3@", wrong: ["365-@x1@-@x2@-@x3@", "180-@x1@", "90 - @x3@"],
                picture: 1338, labels: ["##@x1@^\\circ", "##@x2@^\\circ", "##@x3@^\\circ"])),
        [3012, Choose, Write] = () => Simple("q3012", [L(40, 76, 5)], correct: "180-@x0@", wrong: ["360-@x0@", "180-90-@x0@", "160-@x0@"],
            picture: 1364, labels: ["##@x0@^\\circ"]),
        [3013, Either] = () => Variants(
            IsTrue("q3013", [L(100, 130, 5), Is("180 - @x0@"), L(30, 50, 5), Is("180 - @x2@")], answer: true,
                picture: 1365, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ"]),
            IsTrue("q3013", [L(100, 130, 5), Is("180 - @x0@"), L(30, 50, 5), Is("160 - @x2@")], answer: false,
                picture: 1365, labels: ["##@x0@^\\circ", "##@x1@^\\circ", "##@x2@^\\circ"])),
        [3014, Either] = () => Variants(
            Simple("q3014", [L(30, 56, 5)], correct: Word("yesAchieve"), wrong: [Word("noAchieve")],
                picture: 1366, labels: ["#180-@x0@#^\\circ"]),
            Simple("q3014", [L(30, 56, 5)], correct: Word("noAchieve"), wrong: [Word("yesAchieve")],
                picture: 1366, labels: ["#170-@x0@#^\\circ"])),
    };
}
