using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// The divisibility variants give both answers, and formula and answer must change together. In
    /// 3703 the total is x0 times x1 for Yes and one more for No: 100 and 2 give 200 or 201. As x1
    /// is at least 2, the extra one leaves a remainder. In 3706, 500 gives 1500 or 1501 in the same
    /// way.
    /// </summary>
    static readonly Section Grade5 = new()
    {
        // Quadrilaterals
        [3116, ChooseSeveral] = () => Simple("q3116", [L(10, 20), L(25, 36)], correct: Word("a33_b"), wrong: [Word("a33_c"), Word("a33_a"), Word("a33_d")],
            picture: 1417, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        [3121, Either] = () => Simple("q3121", [], correct: No, wrong: [Yes], picture: 1422),
        [3122, Choose] = () => Simple("q3122", [],
            correct: Word("Trapezoidal"), wrong: [Word("square"), Word("rectangle"), Word("Rhombus"), Word("a33_c")], picture: 1423),

        // Units of time
        [3955, Either] = () => Variants(
            new ColorBottles("qImg_1776", "q3955_1", "q3955_3", "q3955_4", true, true),
            new ColorBottles("qImg_1776", "q3955_2", "q3955_3", "q3955_4", false, true)),
        [4483, Fill] = () => new TimeToFraction(),

        // Divisibility
        [3667, Either] = () => Variants(
            IsTrue("q3667_1", [L(100, 900)], answer: false),
            IsTrue("q3667_2", [L(100, 900)], answer: true)),
        [3668, Either] = () => Variants(
            IsTrue("q3668_1", [L(2, 6), L(2), Is("@x0@*@x1@")], answer: false, labels: ["#(@x0@ * @x1@)#"]),
            IsTrue("q3668_2", [L(2, 6), L(2), Is("@x0@*@x1@")], answer: true, labels: ["#(@x0@ * @x1@)#"])),
        [3703, Either] = () => Variants(
            Simple("q3703", [L(100, 500), L(2, 4).Counted("q3703_TwoText", "q3703_UnderTen", "q3703_UpperTen"),
                    Is("#@x0@*@x1@#").Counted("q3703_two", "q3703_more", "q3703_over10")],
                correct: Yes, wrong: [No], picture: 33004),
            Simple("q3703", [L(100, 500), L(5, 11, 5).Counted("q3703_TwoText", "q3703_UnderTen", "q3703_UpperTen"),
                    Is("#@x0@*@x1@#").Counted("q3703_two", "q3703_more", "q3703_over10")],
                correct: Yes, wrong: [No], picture: 33004),
            Simple("q3703", [L(100, 500), L(3, 5).Counted("q3703_TwoText", "q3703_UnderTen", "q3703_UpperTen"),
                    Is("#@x0@*@x1@ + 1#").Counted("q3703_two", "q3703_more", "q3703_over10")],
                correct: No, wrong: [Yes], picture: 33004),
            Simple("q3703", [L(100, 500), L(5, 11, 5).Counted("q3703_TwoText", "q3703_UnderTen", "q3703_UpperTen"),
                    Is("#@x0@*@x1@ + 1#").Counted("q3703_two", "q3703_more", "q3703_over10")],
                correct: No, wrong: [Yes], picture: 33004)),
        [3706, Either] = () => Variants(
            Simple("q3706", [L(500, 3000)], correct: Yes, wrong: [No], labels: ["#@x0@ * 3#"]),
            Simple("q3706", [L(500, 3000)], correct: No, wrong: [Yes], labels: ["#@x0@ * 3 + 1#"])),
    };
}
