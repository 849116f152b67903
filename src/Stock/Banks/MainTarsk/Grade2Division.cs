/*
 * Covers grade 2 division, from equal groups to dividing by 2, 3, 4 and 5 and mixed practice. Most
 * questions draw a small quotient first and multiply it by the divisor to get the total shown, so
 * the division comes out whole. Where the total is drawn directly, its range starts at a multiple
 * of the divisor and steps by it, as in L(10, 26, 5) divided by 5. Wrong answers are mostly the
 * right one shifted by 1 or 2, and the ranges start high enough to keep them above zero. Several
 * lessons share a text key and a widget and differ only in their numbers.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// In FormQuestions the count of equal variables must match the multiplier: 3933 has five of
    /// them and x0 * 5, and 4262 to 4269 have four and 4 * x0. Lessons 4140 and 4141 accept the
    /// factors in either order, and the product test rejects a factor used twice: for 3 and 4, the
    /// boxes 3 and 3 pass the single tests but make 9, not 12. Lesson 4141 asks for a
    /// multiplication in b0 to b2 and a division in b3 to b5. The texts q2253 and q2254 serve all
    /// four divisors, so a change to them reaches every one.
    /// </summary>
    static readonly Section Grade2Division = new()
    {
        // Making equal groups
        [3961, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q3961", [L(2, 6), L(2)], "#@x0@#",
            ["#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ - 1#"], picture: 1778, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [3962, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q3962", [L(2, 5), L(5)], "#@x0@#",
            ["#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ - 1#"], picture: 1779, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "x1"),
        [3963, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q3963", [L(2, 5), L(5)], "#@x0@#",
            ["#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ - 1#"], picture: 1780, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),
        [3964, Choose, Write] = () => new GridItemRepeaterSimpleQuestion(Template("q3964", [L(2, 7), L(3)], "#@x0@#",
            ["#@x0@ + 1#", "#@x0@ + 2#", "#@x0@ - 1#"], picture: 1781, labels: ["#@x0@ * @x1@#"]), index: "l0", RowCount: "0"),

        // Multiplying and dividing
        [3932, Fill] = () => new FormQuestions(Template("q3932", [L(2, 6), Is("@x0@")], "@x0@", ["@x0@*2"],
            picture: 1762, labels: ["##2"], widget: 615, boxes: 2)),
        [3933, Fill] = () => new FormQuestions(Template("q3933", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@"), Is("@x0@")], "@x0@", ["@x0@*5"],
            picture: 1763, labels: ["##5"], widget: 615, boxes: 2)),
        [3934, Fill] = () => new FormQuestions(Template("q3934", [L(2, 6), Is("@x0@"), Is("@x0@")], "@x0@", ["@x0@*3"],
            picture: 1764, labels: ["##3"], widget: 615, boxes: 2)),
        [3935, Fill] = () => new FormQuestions(Template("q3935", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "@x0@", ["@x0@*4"],
            picture: 1765, labels: ["##4"], widget: 615, boxes: 2)),
        [3965, Choose, Write] = () => Simple("q3965", [L(3, 6), L(2, 5), Is("@x0@*@x1@")],
            correct: "#@x1@#", wrong: ["#@x1@ + 1#", "#@x1@ + 2#", "#@x1@ - 1#"], picture: 1928),
        [3987, Fill] = () => new FormQuestions(Template("q3987", [L(2, 6), Is("@x0@"), Is("@x0@")], "3*@x0@", ["3"],
            picture: 1796, labels: ["##3", "#@x0@#", "#3*@x0@#", "#@x0@#"], widget: 634, boxes: 2)),
        [3993, Fill] = () => new FormQuestions(Template("q3987", [L(2, 6), Is("@x0@")], "2*@x0@", ["2"],
            picture: 1801, labels: ["##2", "#@x0@#", "#2*@x0@#", "#@x0@#"], widget: 634, boxes: 2)),
        [4140, FillWhere] = () => BoxesWhere("q4140", 708, boxes: 3, [L(2, 6), L(2, 6), Is("@x0@*@x1@")],
            condition: "##@b0@=@x2@!(@b1@=@x0@)or(@b1@=@x1@)!(@b2@=@x0@)or(@b2@=@x1@)!(@b1@*@b2@)=@x2@!@b0@isInt!@b1@isInt!@b2@isInt",
            example: "##@x2@!@x1@!@x0@", labels: ["#@x0@#", "#@x1@#", "#@x2@#"]),
        [4141, FillWhere] = () => BoxesWhere("q4141", 709, boxes: 6, [L(2, 6), L(2, 6), Is("@x0@*@x1@")],
            condition: "##@b3@=@x2@!(@b4@=@x0@)or(@b4@=@x1@)!(@b5@=@x0@)or(@b5@=@x1@)!(@b4@*@b5@)=@x2@!@b0@isInt!@b1@isInt!@b2@isInt!"
                + "@b3@isInt!@b4@isInt!@b5@isInt!@b2@=@x2@!(@b0@=@x0@)or(@b0@=@x1@)!(@b1@=@x0@)or(@b1@=@x1@)!(@b0@*@b1@)=@x2@",
            example: "##@x1@!@x0@!@x2@!@x2@!@x1@!@x0@", labels: ["#@x0@#", "#@x1@#", "#@x2@#"]),

        // Dividing by 2
        [2253, Fill] = () => Boxes("q2253", 361, [L(1, 6), L(2)], answers: ["#@x0@#"],
            labels: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x1@#"]),
        [2254, Fill] = () => Boxes("q2254", 362, [L(1, 6), L(2)], answers: ["##2"], labels: ["#@x0@ * @x1@#", "#@x0@#"]),
        [2255, Choose, Write] = () => Simple("q2255", [L(3, 6)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 3#", "#@x0@ * 1#", "#@x0@ * 4#"], picture: 1936),
        [2256, Choose, Write] = () => Simple("q2256", [L(4, 11, 2)],
            correct: "#@x0@ / 2#", wrong: ["#@x0@ / 2 + 1#", "#@x0@ / 2 - 1#", "#@x0@ / 2 + 2#"], picture: 1937),
        [2257, Choose, Write] = () => Simple("q2257", [L(4, 11, 2)],
            correct: "#@x0@ / 2#", wrong: ["#@x0@ / 2 + 1#", "#@x0@ / 2 - 1#", "#@x0@ / 2 + 2#"], picture: 931),
        [4088, Fill] = () => Boxes("q2253", 361, [L(1, 6), Is("@x0@*2")], answers: ["#@x0@#"], labels: ["#@x0@#", "##2", "#@x1@#", "#@x1@#", "##2"]),
        [4108, Choose, Write] = () => Simple("q4108", [L(4, 11, 2)], correct: "#@x0@/2#", wrong: ["#@x0@/2+1#", "#@x0@/2-1#", "#@x0@/2+2#"], picture: 1855),

        // Dividing by 5
        [2258, Fill] = () => Boxes("q2253", 361, [L(1, 6), L(5)], answers: ["#@x0@#"],
            labels: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x1@#"]),
        [2259, Fill] = () => Boxes("q2254", 362, [L(1, 6), L(5)], answers: ["##5"], labels: ["#@x0@ * @x1@#", "#@x0@#"]),
        [2260, Choose, Write] = () => Simple("q2260", [L(10, 26, 5).Counted("q2260_two", "q2260_more", "q2260_over10")],
            correct: "#@x0@ / 5#", wrong: ["#@x0@ / 5 + 1#", "#@x0@ / 5 + 2#", "#@x0@ / 5 - 1#"], picture: 1933),
        [2261, Choose, Write] = () => Simple("q2261", [L(10, 26, 5).Counted("q2261_two", "q2261_more", "q2261_over10")],
            correct: "#@x0@ / 5#", wrong: ["#@x0@ / 5 + 1#", "#@x0@ / 5 + 2#", "#@x0@ / 5 - 1#"], picture: 1739),

        // Dividing by 3
        [2262, Fill] = () => Boxes("q2253", 361, [L(1, 6), L(3)], answers: ["#@x0@#"],
            labels: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x1@#"]),
        [2263, Fill] = () => Boxes("q2254", 362, [L(1, 6), L(3)], answers: ["##3"], labels: ["#@x0@ * @x1@#", "#@x0@#"]),
        [2264, Choose, Write] = () => Simple("q2264", [L(3, 7)], correct: "#@x0@ * 3#", wrong: ["#@x0@ + 3#", "#@x0@ + 1#", "#(@x0@ + 1) * 3#"], picture: 1939),
        [2265, Choose, Write] = () => Simple("q2265", [L(6, 16, 3).Counted("q2265_two", "q2265_more", "q2265_one")],
            correct: "#@x0@ / 3#", wrong: ["#@x0@ / 3 - 1#", "#@x0@ / 3 + 2#", "#@x0@ / 3 + 1#"], picture: 1940),

        // Dividing by 4
        [2266, Fill] = () => Boxes("q2253", 361, [L(1, 6), L(4)], answers: ["#@x0@#"],
            labels: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x1@#"]),
        [2267, Fill] = () => Boxes("q2254", 362, [L(1, 6), L(4)], answers: ["##4"], labels: ["#@x0@ * @x1@#", "#@x0@#"]),
        [2268, Choose, Write] = () => Simple("q2268", [L(8, 21, 4).Counted("q2268_two", "q2268_more", "q2268_over10")],
            correct: "#@x0@ / 4#", wrong: ["#@x0@ + 4#", "#@x0@ - 4#", "#(@x0@ / 4) - 1#"], picture: 1941),
        [4262, Fill] = () => new FormQuestions(Template("q4262", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1947, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4263, Fill] = () => new FormQuestions(Template("q4263", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1948, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4264, Fill] = () => new FormQuestions(Template("q4264", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1949, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4265, Fill] = () => new FormQuestions(Template("q4265", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1950, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4266, Fill] = () => new FormQuestions(Template("q4266", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1951, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4267, Fill] = () => new FormQuestions(Template("q4267", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1952, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4268, Fill] = () => new FormQuestions(Template("q4268", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1953, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4269, Fill] = () => new FormQuestions(Template("q4269", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1954, labels: ["#4*@x0@#", "##4"], widget: 733)),
        [4270, Fill] = () => new FormQuestions(Template("q4270", [L(2, 6), Is("@x0@"), Is("@x0@"), Is("@x0@")], "#@x0@#", [],
            picture: 1955, labels: ["#4*@x0@#", "##4"], widget: 733)),

        // Division practice
        [2269, Choose, Write] = () => Simple("q2269", [L(3, 6), L(2, 6), Is("@x0@ * @x1@").Counted("q2269_two", "q2269_more", "q2269_over10")],
            correct: "#@x1@#", wrong: ["#@x1@ + 1#", "#@x1@ - 1#", "#@x1@ + 2#"], picture: 932),
        [2270, Choose, Write] = () => Simple("q2270", [L(3, 6), L(3, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ - 1) * @x1@#", "#(@x0@ + 2) * @x1@#"], picture: 933),
        [2271, Choose, Write] = () => Simple("q2271", [L(3, 6), L(2, 6), Is("@x0@ * @x1@").Counted("q2271_two", "q2271_more", "q2271_over10")],
            correct: "#@x1@#", wrong: ["#@x1@ + 1#", "#@x1@ - 1#", "#@x1@ + 2#"], picture: 934),
        [2272, Choose, Write] = () => Simple("q2272", [L(3, 6), L(2, 6), Is("@x0@ * @x1@").Counted("q2272_two", "q2272_more", "q2272_over10")],
            correct: "#@x1@#", wrong: ["#@x1@ + 1#", "#@x1@ - 1#", "#@x1@ + 2#"], picture: 935),
        [2273, Choose, Write] = () => Simple("q2273", [L(3, 6), L(3, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ - 1) * @x1@#", "#(@x0@ + 2) * @x1@#"], picture: 936),
    };
}
