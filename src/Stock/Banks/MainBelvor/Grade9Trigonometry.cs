/*
 * Holds a table of trigonometry questions: ratios in right triangles, values of sine, cosine and
 * tangent, their inverses, and unknown sides and angles. Variables and labels do the computing, by
 * sending a result through a named function such as SIN or INVSIN and then through a rounding. The
 * helpers take the right function first and the ones for wrong answers after it, so one template
 * serves all three ratios.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>
    /// The entries on unknown sides work in pairs: a ratio, then the rounded side, first with the
    /// right function and then with a wrong one. In 6154, a side of 30 and an angle of 30 degrees
    /// give 30 / 0.5 = 60. Question 6059 relies on cos(90 - x) = sin x, so the value shown is also
    /// the answer: 0.643 for both sin 40 and cos 50.
    /// </summary>
    static readonly Section Grade9Trigonometry = new()
    {
        // Sine, cosine, tangent
        [6055, ChooseFormula] = () => Variants(
            Ratio("sin", "Z", [L(3), L(4), L(5)], "@x0@", "@x2@", "@x1@", 2815, "##@x2@", "##@x0@"),
            Ratio("cos", "Z", [L(6), L(8), L(10)], "@x1@", "@x2@", "@x0@", 2815, "##@x2@", "##@x0@"),
            Ratio("tan", "Z", [L(3, 6), L(9, 13)], "@x0@", "@l3@", "@x1@", 2815, "##@x1@", "##@x0@"),
            Ratio("cos", "A", [L(12), L(5), L(13)], "@x1@", "@x2@", "@x0@", 2816, "##@x2@", "##@x1@"),
            Ratio("sin", "A", [L(12), L(5), L(13)], "@x0@", "@x2@", "@x1@", 2816, "##@x2@", "##@x1@"),
            Ratio("sin", "A", [L(4, 6), L(7, 10)], "@l3@", "@x1@", "@x0@", 2816, "##@x1@", "##@x0@")),
        [6056, ChooseFormula] = () => Variants(OfAngle("SIN", "COS", "TAN"), OfAngle("COS", "SIN", "TAN"), OfAngle("TAN", "COS", "SIN")),
        [6057, ChooseFormula] = () => Variants(
            AngleOf("sin", "INVSIN", "INVCOS", "INVTAN"),
            AngleOf("cos", "INVCOS", "INVSIN", "INVTAN"),
            AngleOf("tan", "INVTAN", "INVCOS", "INVSIN")),
        [6058, ChooseFormula] = () => Variants(OtherRatio("cos T", 2817), OtherRatio("sin B", 2818)),
        [6059, ChooseFormula] = () => Variants(
            Simple("q6059", [L(31, 60), Is("90 - @x0@"), Is("#@x0@##SIN"), Is("#@x2@##Round(0.001)")],
                correct: "##@x3@", wrong: ["#1 - @x3@#", "#@x3@ + 0.1#", "#@x3@ - 0.2#"],
                labels: ["##sin @x0@^\\circ = @x3@", "##cos @x1@^\\circ"]),
            Simple("q6059", [L(31, 60), Is("90 - @x0@"), Is("#@x0@##COS"), Is("#@x2@##Round(0.001)")],
                correct: "##@x3@", wrong: ["#1 - @x3@#", "#@x3@ + 0.1#", "#@x3@ - 0.2#"],
                labels: ["##cos @x0@^\\circ = @x3@", "##sin @x1@^\\circ"])),

        // Solving right-angled triangles
        [6154, ChooseFormula] = () => Simple("q6154",
            [L(20, 60, 5), Decimal(20, 60, 1), Is("#@x1@##SIN"), Is("#@x0@ / @x2@##Round"), Is("#@x1@##COS"), Is("#@x0@ / @x4@##Round")],
            correct: "##@x3@", wrong: ["##@x5@", "#@x3@ - 10#", "#@x3@ + 10#"], picture: 2923),
        [6155, ChooseFormula] = () => Simple("q6155",
            [L(4, 10), L(60, 71), Is("#@x1@##TAN"), Is("#@x0@ * @x2@##Round"), Is("#@x1@##SIN"), Is("#@x0@ / @x4@##Round")],
            correct: "##@x3@", wrong: ["##@x5@", "#@x3@ - 5#", "#@x5@ - 2#"], picture: 2924),
        [6156, ChooseFormula] = () => Variants(
            AngleOfTriangle("INVSIN", "INVCOS", "INVTAN", 2925, "C"),
            AngleOfTriangle("INVCOS", "INVSIN", "INVTAN", 2926, "C"),
            AngleOfTriangle("INVTAN", "INVSIN", "INVCOS", 2927, "S")),
        [6157, ChooseFormula] = () => Variants(
            Simple("q6157", [L(70, 121, 10)], correct: "#@x0@ / 2#\\sqrt{3}", wrong: ["#@x0@ * 2#\\sqrt{3}", "##@x0@\\sqrt{3}", "#@x0@ / 2#"], picture: 2928),
            Simple("q6157", [L(5, 12)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 4#", "##@x0@", "#@x0@ * 3#"], picture: 2929)),
        [6158, ChooseFormula] = () => Simple("q6158",
            [L(20, 50, 10), L(30, 50), Is("#@x1@##TAN"), Is("#@x0@ / @x2@##Round"), Is("#@x1@##COS"), Is("#@x0@ / @x4@##Round")],
            correct: "##@x3@", wrong: ["#@x3@ - 3#", "#@x3@ + 2#", "#@x3@ + 5#"], picture: 2930),
        [6159, ChooseFormula] = () => Simple("q6159",
            [Decimal(20, 50, 1, 10), L(30, 50), Is("#@x1@##TAN"), Is("#@x2@ * @x0@##Round"), Is("#@x1@##COS"), Is("#@x0@ * @x4@##Round")],
            correct: "##@x3@", wrong: ["#@x3@ + 3#", "#@x3@ + 1#", "#@x3@ + 2#"], picture: 2931),
    };

    // ---- trigonometry

    /// <summary>A ratio of an angle in a right triangle, of which two sides are given. Label 3 is the third side, for questions without a variable for it.</summary>
    static SimpleQuestion Ratio(string ratio, string angle, Variables vars, string above, string below, string other, int picture, string first, string second)
    {
        // For the cosine the side above is the adjacent one, so the two swap. For the tangent,
        // other is the hypotenuse, so adjacent holds that instead, and the second wrong answer
        // becomes the sine.
        var (opposite, adjacent) = ratio == "cos" ? (other, above) : (above, other);
        // For a sine with sides 3, 4 and 5, the right answer is 3/5 and the wrong ones are 4/5,
        // 3/4 and 5/3. Callers that use label 3 need x1 to be the hypotenuse and larger than x0: 4
        // and 9 give the root of 65.
        return Simple("q6055", vars, correct: Over(above, below), wrong: [Over(other, below), Over(opposite, adjacent), Over(below, opposite)],
            picture: picture, labels: [$"##{ratio} {angle}", first, second, "\\sqrt{#(@x1@ * @x1@) - (@x0@ * @x0@)#}"]);
    }
    static string Over(string above, string below) => $"##\\frac{{{above}}}{{{below}}}";

    /// <summary>Not 45 degrees, where sine and cosine are equal.</summary>
    static SimpleQuestion OfAngle(string ratio, string second, string third)
        => Simple("q6056", OneOf(Rounded(ratio, 20, 45), Rounded(ratio, 46, 85)), correct: "##@x2@", wrong: ["#@l2@##Round3", "#@l3@##Round3", "#@l1@##Round3"],
            labels: [$"##{ratio.ToLowerInvariant()} @x0@^\\circ", "#@x0@+1##SIN", $"#@x0@##{second}", $"#@x0@##{third}"]);
    /// <summary>An angle, its ratio, and the ratio rounded to thousandths. Rounding the label could differ, as labels are cut off after four places.</summary>
    static Variables Rounded(string ratio, int from, int to) => [L(from, to), Is($"#@x0@##{ratio}"), Is("#@x1@##Round(0.001)")];
    /// <summary>
    /// The first range lies below the second, so the ratio is less than 1, as the inverse sine and
    /// cosine require. For 3/6 the inverse sine is 30 degrees, and the wrong answers are 60, about
    /// 26.6 and 30 + 5.
    /// </summary>
    static SimpleQuestion AngleOf(string ratio, string right, string second, string third)
        => Simple("q6057", [L(1, 4), L(5, 7), Is("@x0@ + @x1@")], correct: "#@l1@##Round1", wrong: ["#@l2@##Round1", "#@l3@##Round1", "#@l1@ + 5##Round1"],
            labels: [$"##{ratio} A = \\frac{{@x0@}}{{@x1@}}", $"#@x0@ / @x1@##{right}", $"#@x0@ / @x1@##{second}", $"#@x0@ / @x1@##{third}"]);
    /// <summary>
    /// The third side comes from Pythagoras, left as a root: hypotenuse 4 and x2 = 1 give a side of
    /// 3 and x5 = 16 - 9 = 7, so the answer is √7/4. Both asked ratios, cos T and sin B, share it.
    /// The wrong answers leave out the root or take one of the hypotenuse.
    /// </summary>
    static SimpleQuestion OtherRatio(string asked, int picture)
        => Simple("q6058", [L(3, 5), Is("@x0@ * @x0@"), L(1, 3), Is("(@x0@ - @x2@)"), Is("@x3@ * @x3@"), Is("@x1@ - @x4@")],
            correct: Over("\\sqrt{@x5@}", "@x0@"), wrong: [Over("@x5@", "@x1@"), Over("@x5@", "\\sqrt{@x0@}"), Over("\\sqrt{@x5@}", "\\sqrt{@x0@}")],
            picture: picture, labels: ["##sin T = \\frac{@x3@}{@x0@}", $"##{asked}"]);
    /// <summary>
    /// Subtracting x1 makes the side x2 shorter than x0 but still positive, so each inverse
    /// function has a value. Each angle is followed by its rounding to tenths, and the answers use
    /// those: x4, x6 and x8. With 10 and 3 the ratio is 0.7, the inverse sine 44.4, the cosine 45.6
    /// and the tangent 35.
    /// </summary>
    static SimpleQuestion AngleOfTriangle(string right, string second, string third, int picture, string angle)
        => Simple("q6156", [L(5, 12), L(2, 4), Is("#@x0@ - @x1@#"), Is($"#@x2@ / @x0@##{right}"), Is("#@x3@##Round(0.1)"),
                Is($"#@x2@ / @x0@##{second}"), Is("#@x5@##Round(0.1)"), Is($"#@x2@ / @x0@##{third}"), Is("#@x7@##Round(0.1)")],
            correct: "##@x4@^\\circ", wrong: ["#@x4@ - 5#^\\circ", "##@x6@^\\circ", "##@x8@^\\circ"], picture: picture, labels: ["##" + angle]);
}
