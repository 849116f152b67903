/*
 * Defines grade 6 questions on integers: opposites, comparing, number lines and the four
 * operations with negative numbers. Each entry is a lambda that builds its question when invoked,
 * with Variants grouping alternative forms under one number. Entries answered on a number line add
 * it with On(MarkOnLine, Line(...)), and its ends have to cover the values that can be correct.
 * Several quotients are kept whole by first multiplying the draws into a product and then dividing
 * by one of the factors, so those formulas depend on each other.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Some answers depend on a relation between the draws. In q3398, x0 = 4 makes all three wrong
    /// expressions equal 8, the label's value, while the correct one is 16 + 4 = 20; x0 = 1 would
    /// make all four equal 2, so the range starts at 2. In q3397 the correct quotient is the only
    /// positive one, which needs x1, x4 and x7 negative and x10 positive. q3371 to q3373 divide by
    /// draws from L(-6, 0), so zero must stay out of that range. In q3399 the answer equals the
    /// mean of the five labels.
    /// </summary>
    static readonly Section Grade6Integers = new()
    {
        // Opposite numbers
        [3392, MarkOnLine] = () => Simple("q3392", [L(-9, 10)], correct: "#@x0@#", wrong: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 2#"])
            .On(MarkOnLine, Line(-9, 9, 1, "e")),
        [3398, Choose] = () => Simple("q3398", [L(2, 6), Is("@x0@*-1"), Is("@x0@+1"), Is("(@x0@-1)*-1"), Is("(@x0@+@x0@)*-1"), Is("@x0@*@x0@")],
            correct: "##@x5@ + |@x1@|", wrong: ["##|@x1@| + @x0@", "##@x2@ + |@x3@|", "##|@x4@|"], labels: ["#@x0@*2#"]),

        // Comparing integers
        [3365, Choose] = () => Variants(
            Compare("q3365", [L(15, 30), L(1, 9), Is("@x0@+@x1@")], "<"),
            Compare("q3365", [L(15, 30), L(1, 9), Is("@x0@-@x1@")], ">")),
        [3366, Choose] = () => Variants(
            Compare("q3366", [L(-30, -15), L(-60, -40)], ">"),
            Compare("q3366", [L(-30, -15), L(40, 60)], "<")),
        [3367, Choose] = () => Simple("q3367", [L(-80, -30), L(5, 15), Is("@x0@+@x1@")],
            correct: Word("q3367_yes"), wrong: [Word("q3367_no"), Word("q3367_equal"), Word("q3367_nothing")]),
        [3388, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3388", [L(-90, -60), L(1, 30), L(-60, -30), L(30, 60), L(-30, 0), L(60, 90)], "05",
            ["04", "03", "02", "01", "00"], widget: 519, boxes: 6)),
        [3389, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q3389", [L(-90, -45), L(1, 45), L(-45, 0), L(45, 90)], "00", ["01", "02", "03"],
            widget: 520, boxes: 4)),
        [3393, MarkOnLine] = () =>
        {
            // Builds one variant from its text key and the expression for the right mark; the six
            // draws, the picture and the number line are the same for each call. The line runs
            // from -3 to 15 and the draws lie between -3 and 11, so whichever draw is asked for
            // can be marked. Widening a range past either end needs a wider Line as well. The
            // wrong values are derived from x0, whatever the correct expression is.
            SimpleQuestion Ask(string text, string correct) => Simple(text, [L(-1, 3), L(5, 11), L(-3, 0), L(0, 7), L(-3, 0), L(1, 9)], correct,
                wrong: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 2#"], picture: 1650).On(MarkOnLine, Line(-3, 15, 1, "e"));
            return Variants(
                Ask("q3393_1", "#@x0@#"),
                Ask("q3393_2", "#@x1@#"),
                Ask("q3393_3", "#@x2@#"),
                Ask("q3393_4", "#@x3@#"),
                Ask("q3393_5", "#@x4@#"),
                Ask("q3393_6", "#@x5@#"));
        },
        [3394, MarkOnLine] = () => Variants(
            Simple("q3394_1", [L(1, 10), L(-9, 0)], correct: "#@x1@#", wrong: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 2#"], picture: 1651)
                .On(MarkOnLine, Line(-9, 9, 1, "3,6,9,12,15")),
            Simple("q3394_2", [L(1, 10), L(-9, 0)], correct: "#@x0@#", wrong: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 2#"], picture: 1651)
                .On(MarkOnLine, Line(-9, 9, 1, "3,6,9,12,15"))),
        [3395, FillWhere] = () => BoxesWhere("q3395", 523, boxes: 1, [L(-20, -15), L(-14, -9)],
            condition: "##@b0@ > @x0@!@b0@ < @x1@!@b0@isInt", example: "#@x0@+1#", labels: ["#@x0@#", "#@x1@#"]),

        // Subtracting integers
        [3368, Either] = () => Variants(
            IsTrue("q3368", [L(-10, 0), L(-10, 0)], answer: false, picture: 1636, labels: ["@x0@", "@x1@", "@x0@", "@x1@", "@x0@+@x1@"]),
            IsTrue("q3368", [L(-10, 0), L(-10, 0)], answer: true, picture: 1636, labels: ["@x0@", "@x1@", "@x0@", "@x1@*-1", "@x0@+(@x1@*-1)"])),
        [3446, Choose, Write] = () => Simple("q3446", [L(1, 20), L(21, 41)],
            correct: "#@x1@-@x0@#", wrong: ["#@x1@+@x0@-42#", "#@x1@-@x0@+19#", "#@x1@-21#"], picture: 1666, labels: ["#@x0@-21#", "#@x1@-21#"]),

        // Multiplying and dividing integers
        [3369, Choose, Write] = () => Simple("q3369", [L(2, 10), L(2, 5), Is("@x0@*-10"), Is("@x1@*@x1@")],
            correct: "#@x2@/@x0@*(@x1@*@x1@)#", wrong: ["#@x2@/@x0@*(@x1@)#", "#@x2@/@x0@*(@x1@*2)#", "#@x2@/@x0@#"]),
        [3370, Choose, Write] = () => Simple("q3370", [L(-7, -1), L(-6, -1), L(1, 10), Is("@x1@*@x1@")],
            correct: "#@x0@*(@x1@*@x1@)+@x2@#", wrong: ["#@x0@*(@x1@*@x1@)-@x2@#", "#@x0@*(@x1@)+@x2@#", "#@x0@*(@x1@*2)+@x2@#"]),
        [3371, Choose, Write] = () => Simple("q3371", [L(-6, 0), L(-6, 0), Is("@x0@*@x1@")],
            correct: "#@x2@/@x0@#", wrong: ["#@x2@/@x1@#", "#@x2@+@x0@#", "#@x2@/@x0@*-1#"], picture: 1637),
        [3372, Choose, Write] = () => Simple("q3372", [L(-6, 0), L(-6, 0), Is("@x0@")],
            correct: "#(@x0@*@x1@)/(-1*@x2@)#",
            wrong: ["#((@x0@*@x1@)/(-1*@x2@))*-1#", "#((-1*@x0@*@x1@)/(-1*@x2@))+1#", "#(((-1*@x0@*@x1@)/(-1*@x2@))+1)*-1#"],
            picture: 1638, labels: ["#-1*@x2@#"]),
        [3373, Choose, Write] = () => Simple("q3373", [L(-6, 0), L(-6, 0), Is("@x0@*@x1@*2"), L(-6, 0)],
            correct: "#(@x3@*@x2@)/(@x0@*@x1@)#",
            wrong: ["#((@x3@*@x2@)/(@x0@*@x1@))*-1#", "#((@x3@*@x2@)/(@x0@*@x1@))+1#", "#(((@x3@*@x2@)/(@x0@*@x1@))+1)*-1#"], picture: 1639),
        [3374, Write] = () => new TableFractionQuestion(Template("q3374", [], "#@f0@ - @f1@,r0 + @f2@,r1 + @f3@,r2 - @f4@#",
            ["#@f0@ - @f1@,r0 - @f2@,r1 + @f3@,r2 - @f4@#", "#@f0@ - @f1@,r0 + @f2@,r1 - @f3@,r2 + @f4@#", "#@f0@ - @f1@,r0 - @f2@,r1 - @f3@,r2 - @f4@#"],
            fractions: [F(L(200, 800, 100), 0, 1), F(10..30, 0, 1), F(10..30, 0, 1), F(10..30, 0, 1), F(10..30, 0, 1)]),
            textsTable: [[""], [Term("q3374_day"), Term("q3374_change")], [Term("q3374_r1c1"), "-@f1@"],
                [Term("q3374_r2c1"), "@f2@"], [Term("q3374_r3c1"), "@f3@"], [Term("q3374_r4c1"), "-@f4@"]],
            inTextBoxs: false),
        [3375, Write] = () => new TableFractionQuestion(Template("q3375", [], "#@f2@ -Signed @f1@,r0 +Signed @f3@,r1 -Signed @f4@,r2 /Signed @f5@#",
            ["#@f1@ - @f2@,r0 + @f3@,r1 + @f4@,r2 / @f5@#", "#@f1@ + @f2@,r0 - @f3@,r1 - @f4@,r2 / @f5@#", "#@f1@ + @f2@,r0 + @f3@,r1 + @f4@,r2 / @f5@#"],
            fractions: [F(L(200, 800, 100), 0, 1), F(L(10, 50, 4), 0, 1), F(L(10, 50, 4), 0, 1), F(L(10, 50, 4), 0, 1), F(L(10, 50, 4), 0, 1), F(4, 0, 1)]),
            textsTable: [[""], [Term("q3374_day"), Term("q3374_change")], [Term("q3374_r1c1"), "-@f1@"],
                [Term("q3374_r2c1"), "@f2@"], [Term("q3374_r3c1"), "@f3@"], [Term("q3374_r4c1"), "-@f4@"]],
            inTextBoxs: false),
        [3396, Choose] = () => Simple("q3396", [L(-7, -4), L(2, 5), L(5, 8), L(-9, -6), L(-3, 0)],
            correct: "@x0@,@x3@", wrong: ["@x0@,@x2@", "@x1@,@x2@", "@x2@,@x3@", "@x3@,@x4@", "@x2@,@x4@"]),
        [3397, Choose] = () => Simple("q3397",
            [L(2), L(-11, -7), Is("@x0@*@x1@"), L(-3), L(-7, -4), Is("@x3@*@x4@"), L(4), L(-4, -1), Is("@x6@*@x7@"), L(-6, -4), L(3, 6), Is("@x9@*@x10@")],
            correct: "##@x11@ ÷ (@x9@)", wrong: ["##@x2@ ÷ @x0@", "##@x5@ ÷ (@x3@)", "##@x8@ ÷ @x6@"]),
        [3399, Choose, Write] = () => Simple("q3399", [L(1, 19), L(1, 19), L(1, 19), L(1, 19), L(1, 19)],
            correct: "#-1*(@x0@+@x1@+@x2@+@x3@+@x4@)#",
            wrong: ["#5-(@x0@+@x1@+@x2@+@x3@+@x4@)#", "#-5-(@x0@+@x1@+@x2@+@x3@+@x4@)#", "#10-(@x0@+@x1@+@x2@+@x3@+@x4@)#"],
            picture: 1652, labels: ["#@x4@*-5#", "#@x3@*-5#", "#@x2@*-5#", "#@x1@*-5#", "#@x0@*-5#"]),
    };
}
