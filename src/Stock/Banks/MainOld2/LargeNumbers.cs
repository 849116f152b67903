/*
 * Maps question numbers and their answer formats to functions that build questions on numbers
 * mostly of four to six digits. The right answer is written into each entry rather than found by
 * checking the drawn numbers, so the ranges must guarantee it: they settle which number is larger,
 * which way a number rounds and that differences stay positive. Most entries call the shared
 * builders directly, while the plain two-number subtractions go through Difference, which supplies
 * the answer and three near misses. Numbers are drawn when an entry's function is called, not when
 * the table is made.
 */
namespace Vantoq.Stock;

/// <summary>Grade 4: comparing, rounding, adding and subtracting large numbers.</summary>
public sealed partial class MainOld2
{
    /// <summary>
    /// Each comparison states its sign, so the two ranges must not overlap: in 1267 x0 is at least
    /// 50000 and x1 is below it, which makes &gt; true for each draw. Entries 1271 to 1274 draw one
    /// number; in the last three the labels multiply it by 100 or 1000, so 200 becomes 20000
    /// against 200000. The sorting entries draw one of their four numbers from a range ten times
    /// smaller, 3000 to 7000 beside 30000 to 70000, so it has one digit fewer and its place in the
    /// order is certain.
    /// </summary>
    static readonly Section LargeNumbers = new()
    {
        // Comparing large numbers and putting them in order
        [1267, Choose] = () => Compare("q1267", [L(50000, 90000), L(20000, 50000)], ">"),
        [1268, Choose] = () => Compare("q1268", [L(20000, 50000), L(50000, 90000)], "<"),
        [1269, Choose] = () => Compare("q1269", [L(500000, 900000), L(200000, 500000)], ">"),
        [1270, Choose] = () => Compare("q1270", [L(200000, 500000), L(500000, 900000)], "<"),
        [1271, Choose] = () => Compare("q1271", [L(200000, 500000)], "="),
        [1272, Choose] = () => Compare("q1272", [L(200, 500)], "<", labels: ["#@x0@ * 100#", "#@x0@ * 1000#"]),
        [1273, Choose] = () => Compare("q1273", [L(200, 500)], ">", labels: ["#@x0@ * 1000#", "#@x0@ * 100#"]),
        [1274, Choose] = () => Compare("q1274", [L(200, 500)], "=", labels: ["#@x0@ * 100#", "#@x0@ * 100#"]),
        [1275, Fill] = () => Sort("q1275", Rising, widget: 74, [L(30000, 70000), L(30000, 70000), L(3000, 7000), L(30000, 70000)]),
        [1276, Fill] = () => Sort("q1276", Falling, widget: 76, [L(800000, 900000), L(80000, 90000), L(800000, 900000), L(800000, 900000)]),

        // Rounding large numbers
        [1250, Choose, Write] = () => Simple("q1250", [L(400000, 800000, 10000), L(5000, 10000)],
            correct: "#@x0@ + 10000#", wrong: ["#@x0@#", "#@x0@ - 10000#", "#@x0@ + 20000#"], labels: ["#@x0@ + @x1@#"]),
        [1251, Choose, Write] = () => Simple("q1251", [L(20000, 80000, 10000), L(1000, 5000)],
            correct: "#@x0@#", wrong: ["#@x0@ + 10000#", "#@x0@ - 10000#", "#@x0@ + 20000#"], labels: ["#@x0@ + @x1@#"]),
        [1252, Choose, Write] = () => Simple("q1252", [L(200000, 500000, 1000), L(100, 500)],
            correct: "#@x0@#", wrong: ["#@x0@ + 1000#", "#@x0@ - 1000#", "#@x0@ + 2000#"], picture: 493, labels: ["#@x0@ + @x1@#"]),
        [1253, Choose, Write] = () => Simple("q1253", [L(6000, 9000, 100), L(50, 100)],
            correct: "#@x0@ + 100#", wrong: ["#@x0@#", "#@x0@ - 100#", "#@x0@ + 200#"], picture: 494, labels: ["#@x0@ + @x1@#"]),
        // no rounded number here has one more 0 at its end, because two ways of rounding would lead to it
        [1254, Choose] = () => Simple("q1254", [L(610000, 700000, 10000), L(1000, 5000)],
            correct: Word("tenT"), wrong: [Word("oneH"), Word("oneT"), Word("tenHT")], labels: ["#@x0@ + @x1@#", "#@x0@#"]),
        [1255, Choose] = () => Simple("q1255", [L(61000, 70000, 1000), L(100, 500)],
            correct: Word("oneT"), wrong: [Word("oneH"), Word("tenT"), Word("tenHT")], labels: ["#@x0@ + @x1@#", "#@x0@#"]),
        [1256, Choose, Write] = () => Simple("q1256", [L(40000, 90000, 10000), L(1000, 5000)],
            correct: "#@x0@#", wrong: ["#@x0@ + 10000#", "#@x0@ - 10000#", "#@x0@ + 20000#"], picture: 495, labels: ["#@x0@ + @x1@#"]),
        [1257, Choose, Write] = () => Simple("q1257", [L(10000, 30000, 1000), L(500, 1000)],
            correct: "#@x0@ + 1000#", wrong: ["#@x0@#", "#@x0@ - 1000#", "#@x0@ + 2000#"], picture: 496, labels: ["#@x0@ + @x1@#"]),
        [1258, Choose, Write] = () => Simple("q1258", [L(100000, 300000, 10000), L(5000, 10000)],
            correct: "#@x0@ + 10000#", wrong: ["#@x0@#", "#@x0@ - 10000#", "#@x0@ + 20000#"], picture: 497, labels: ["#@x0@ + @x1@#"]),
        [1259, Choose, Write] = () => Simple("q1259", [L(1000, 5000, 100), L(10, 50)],
            correct: "#@x0@#", wrong: ["#@x0@ + 100#", "#@x0@ - 100#", "#@x0@ + 200#"], picture: 498, labels: ["#@x0@ + @x1@#"]),
        [1260, Either] = () => Simple("q1260", [L(100000, 500000, 10000), L(1000, 5000)], correct: Yes, wrong: [No], labels: ["#@x0@ + @x1@#", "#@x0@#"]),
        [1261, Either] = () => Simple("q1261", [L(100000, 500000, 10000), L(1000, 5000)],
            correct: No, wrong: [Yes], labels: ["#@x0@ + @x1@#", "#@x0@ + 10000#"]),

        // Adding large numbers
        [1167, Choose, Write] = () => Simple("q1167", [L(200000, 300000), L(300000, 400000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ - @x0@#", "#@x0@ + @x1@ + 10000#", "#@x0@ + @x1@ - 10000#"]),
        [1168, Choose, Write] = () => Simple("q1168", [L(7000, 10000), L(11000, 13000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ - @x0@#", "#@x0@ + @x1@ + 1000#", "#@x0@ + @x1@ - 1000#"], picture: 419),
        [1169, Choose, Write] = () => Simple("q1169", [L(6000, 8000).Counted("q1169_1", "q1169_2"), L(20000, 40000).Counted("q1169_1", "q1169_2")],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ - @x0@#", "#@x0@ + @x1@ + 1000#", "#@x0@ + @x1@ - 1000#"], picture: 420),
        [1170, Choose, Write] = () => Simple("q1170", [L(200000, 400000), L(20000, 60000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ + @x0@ - 5000#", "#@x0@ + @x1@ + 10000#", "#@x0@ + @x1@ - 10000#"],
            picture: 1689, labels: ["#@x0@##SN", "#@x1@##SN"]),
        [1171, Choose, Write] = () => Simple("q1171", [L(200000, 600000), L(200000, 400000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ + @x0@ - 5000#", "#@x0@ + @x1@ + 10000#", "#@x0@ + @x1@ - 10000#"],
            picture: 1690, labels: ["#@x0@##SN", "#@x1@##SN"]),
        [1172, Choose, Write] = () => Simple("q1172", [L(300000, 400000), L(300000, 400000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ + @x0@ - 5000#", "#@x0@ + @x1@ + 10000#", "#@x0@ + @x1@ - 10000#"], picture: 421),
        [1173, Choose, Write] = () => Simple("q1173", [L(70000, 100000), L(100000, 200000), L(300000, 400000)],
            correct: "#@x0@ + @x1@ + @x2@#", wrong: ["#@x1@ + @x0@ + @x2@ - 5000#", "#@x0@ + @x1@ + @x2@ + 10000#", "#@x0@ + @x1@ + @x2@ - 10000#"],
            picture: 422),
        [1174, Choose, Write] = () => Simple("q1174", [L(2000, 4000), L(1000, 3000)],
            correct: "#@x0@ + @x1@#", wrong: ["#@x1@ + @x0@ - 500#", "#@x0@ + @x1@ + 1000#", "#@x0@ + @x1@ - 1000#"]),
        [1178, Choose] = () => Simple("q1178", [L(400000, 800000), L(100000, 400000)],
            correct: Word("personA"), wrong: [Word("personB"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 1653, labels: [Word("personA"), Word("personB"), "#@x1@#", "#@x0@#", "#@x1@#", "#@x0@#", "#@x0@ + @x1@#", "#@x0@ + @x1@ - 100000#"]),
        [1179, Choose] = () => Simple("q1179", [L(400000, 800000), L(100000, 400000)],
            correct: Word("personB"), wrong: [Word("personA"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 1653, labels: [Word("personA"), Word("personB"), "#@x1@#", "#@x0@#", "#@x1@#", "#@x0@#", "#@x0@ + @x1@ - 100000#", "#@x0@ + @x1@#"]),

        // Subtracting large numbers
        [1214, Choose, Write] = () => Difference("q1214", [L(700000, 900000), L(200000, 400000)]),
        [1215, Choose, Write] = () => Difference("q1215", [L(200000, 400000), L(60000, 90000)], picture: 486),
        [1216, Choose, Write] = () => Difference("q1216", [L(70000, 90000), L(30000, 50000)], picture: 487),
        [1217, Choose, Write] = () => Difference("q1217", [L(700000, 900000), L(100000, 400000)]),
        [1218, Choose, Write] = () => Difference("q1218", [L(100000, 400000), L(10000, 50000)]),
        [1219, Choose, Write] = () => Simple("q1219", [L(70000, 100000), L(10000, 20000), L(20000, 30000)],
            correct: "#@x0@ - @x1@ - @x2@#", wrong: ["#@x0@ - @x1@ - @x2@ - 500#", "#@x0@ - @x1@ - @x2@ + 1000#", "#@x0@ - @x1@ - @x2@ - 1000#"]),
        [1220, Choose, Write] = () => Simple("q1220", [L(1700, 2000), L(1500, 1650)],
            correct: "#@x0@ - @x1@#", wrong: ["#@x0@ - @x1@ - 5#", "#@x0@ - @x1@ + 10#", "#@x0@ - @x1@ - 10#"], picture: 488),
        [1221, Choose] = () => Table("q1221", [F(80000..90000, 0, 1), F(70000..80000, 0, 1), F(200000..300000, 0, 1), F(100000..200000, 0, 1)],
            heads: [Term("q1222_col2"), Term("q1222_col1")],
            rows: [[Term("q1222_row1"), "@f0@"], [Term("q1222_row2"), "@f1@"], [Term("q1222_row3"), "@f2@"], [Term("q1222_row4"), "@f3@"]],
            correct: "#@f2@ - @f1@#", wrong: ["#@f2@ - @f0@#", "#@f2@ - @f3@#", "#@f0@ - @f1@#"]),
        [1222, Choose] = () => Table("q1222", [F(80000..90000, 0, 1), F(70000..80000, 0, 1), F(200000..300000, 0, 1), F(100000..200000, 0, 1)],
            heads: [Term("q1222_col2"), Term("q1222_col1")],
            rows: [[Term("q1222_row1"), "@f0@"], [Term("q1222_row2"), "@f1@"], [Term("q1222_row3"), "@f2@"], [Term("q1222_row4"), "@f3@"]],
            correct: "#@f3@ - @f0@#", wrong: ["#@f3@ - @f1@#", "#@f2@ - @f0@#", "#@f2@ - @f1@#"]),
        [1223, Choose] = () => Table("q1223", [F(10000..30000, 0, 1), F(4000..8000, 0, 1), F(50, 0, 1), F(100, 0, 1)],
            title: Term("q1223_title"), heads: [Term("q1223_col2"), Term("q1223_col1")], rows: [[Term("q1223_row1"), "@f0@"], [Term("q1223_row2"), "@f1@"]],
            correct: "#@f0@ - @f1@#", wrong: ["#@f0@ - @f1@,r0 - @f2@#", "#@f0@ - @f1@,r0 - @f3@#", "#@f0@ - @f1@,r0 + @f3@#"]),
        [1224, Choose] = () => Simple("q1224", [L(400000, 800000), L(100000, 400000)],
            correct: Word("childName1"), wrong: [Word("childName2"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 1654, labels: [Word("childName1"), Word("childName2"), "#@x0@#", "#@x1@#", "#@x0@#", "#@x1@#", "#@x0@ - @x1@#", "#@x0@ - @x1@ + 10000#"]),
        [1225, Choose] = () => Simple("q1225", [L(400000, 800000), L(100000, 400000)],
            correct: Word("childName2"), wrong: [Word("childName1"), Word("twoISCorrect"), Word("twoIsWrong")],
            picture: 1654, labels: [Word("childName1"), Word("childName2"), "#@x0@#", "#@x1@#", "#@x0@#", "#@x1@#", "#@x0@ - @x1@ + 10000#", "#@x0@ - @x1@#"]),
    };

    /// <summary>The difference, among numbers that are wrong in one place.</summary>
    static SimpleQuestion Difference(string text, Variables vars, int picture = 0) =>
        Simple(text, vars, correct: "#@x0@ - @x1@#", wrong: ["#@x0@ - @x1@ - 500#", "#@x0@ - @x1@ + 1000#", "#@x0@ - @x1@ - 1000#"], picture: picture);
}
