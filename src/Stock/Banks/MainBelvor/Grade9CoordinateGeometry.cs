/*
 * Builds the Grade 9 coordinate geometry questions: distance and midpoint, distance from a line,
 * and vertices of shapes on a grid. The section maps question numbers to lambdas, and a question
 * is put together only when its lambda is called. Most numbers are chosen backwards: the answer or
 * a convenient sum is drawn first, and the points or line coefficients shown to the pupil are
 * derived from it, so no formula has to be solved. Distance, EndsAround and FromLine hold the
 * patterns that several entries share. All of them rely on position, with x0 the first variable
 * and l0 the first label, so lists and templates must change together.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>
    /// A derived variable uses only variables listed before it, so new ones belong at the end
    /// unless every index is renumbered. In 5642, x = x1 + x3 makes both expressions equal label 2:
    /// with x0 = 2, x1 = 3, x3 = 4, x2 is 3, x is 7, and 2·7 + 3 = 3·7 - 4 = 17. In 5646, A and B
    /// lie on y = -x + x7, and C is x4 steps from it both across and down, giving √(2·x4²). In
    /// 5688, equal additions make a square; the extra 2 makes the height differ from the width,
    /// hence a rectangle.
    /// </summary>
    static readonly Section Grade9CoordinateGeometry = new()
    {
        // Distance and midpoint
        [5638, ChooseFormula] = () => Variants(
            Distance("q5638", [L(-6, 10), Is("4 + @x0@"), L(-6, 10), Is("3 + @x2@")], "5", "10", "\\sqrt{7}", "7"),
            Distance("q5638", [L(-6, 10), Is("8 + @x0@"), L(-6, 10), Is("6 + @x2@")], "10", "14", "\\sqrt{14}", "100"),
            Distance("q5638", [L(-6, 10), Is("12 + @x0@"), L(-6, 10), Is("5 + @x2@")], "13", "169", "\\sqrt{17}", "17"),
            Distance("q5638_1", [L(0, 3), Is("4 + @x0@"), L(0, 3), Is("3 + @x2@")], "5", "10", "\\sqrt{7}", "7")),
        [5639, ChooseFormula] = () => Variants(
            Simple("q5639", [L(1, 10, 2), L(-4, -1), Is("@x0@ - @x1@"), Is("@x0@ - @x2@")],
                correct: "#@x0@ / 2#", wrong: ["##@x0@", "#@x0@ * 2#", "#@x0@ * -1#"], picture: 5639),
            Simple("q5639", [L(1, 10, 2), L(9, 15), Is("@x0@ - @x1@"), Is("@x0@ - @x2@")],
                correct: "#@x0@ / 2#", wrong: ["##@x0@", "#@x0@ * 2#", "#@x0@ * -1#"], picture: 5639)),
        [5640, ChooseFormula] = () => Variants(
            [.. EndsOfSegment.Select(ends => Simple("q5640", ends, correct: "##(@x8@, @x9@)", wrong: ["##(@x8@, @x4@)", "##(@x0@, @x9@)", "##(@x0@, @x4@)"],
                        labels: ["##C(@x2@, @x7@), D(@x3@, @x6@)"]))]),
        [5641, ChooseFormula] = () => Variants(
            [.. EndsOfSegment.Select(ends => Simple("q5641", ends, correct: "##(@x3@, @x7@)", wrong: ["##(@x2@, @x7@)", "##(@x3@, @x6@)", "##(@x2@, @x6@)"],
                        labels: ["##M(@x8@, @x9@), Q(@x2@, @x6@)"]))]),
        [5642, ChooseFormula] = () => Simple("q5642", [L(2, 4), L(1, 5), Is("@x0@ + 1"), L(1, 8)],
            correct: "#@l2@#", wrong: ["#@l2@ * 2#", "#@x1@ + @x3@#", "#@x2@ * (@x1@ + @x3@)#"],
            picture: 2611, labels: ["##@x0@x + @x1@", "##@x2@x - @x3@", "#@x2@ * (@x1@ + @x3@) - @x3@#"]),
        [5646, ChooseFormula] = () => Simple("q5646", [L(1), L(2, 5, 2), L(-3, 5, 2), Is("@x0@ * @x2@ + @x1@"), L(1, 5, 2),
                Is("@x2@ + @x4@"), Is("@x0@ * @x5@ + @x1@"), Is("@x6@ - ((@x0@ * -1) * @x5@)"), L(1, 4), Is("@x5@ + @x8@"),
                Is("(@x0@ * -1) * @x9@ + @x7@"), L(1, 4), Is("@x5@ - @x11@"), Is("(@x0@ * -1) * @x12@ + @x7@")],
            correct: "\\sqrt{#2 * @x4@ * @x4@#}", wrong: ["\\sqrt{#@x4@ * @x4@#}", "#2 * @x4@#", "#2 * @x4@ * @x4@#"],
            labels: ["##A(@x9@, @x10@), B(@x12@, @x13@), C(@x2@, @x3@)"]),
        [5647, ChooseFormula] = () => Variants(
            FromLine("q5647", [L(4), L(3), L(5), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ - @x5@*@x1@")],
                "##(@x4@, @x5@)", "@x0@x + @x1@y = #@x6@ * -1#"),
            FromLine("q5647", [L(-12), L(5), L(13), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ - @x5@*@x1@")],
                "##(@x4@, @x5@)", "@x0@x + @x1@y = #@x6@ * -1#"),
            FromLine("q5647", [L(8), L(6), L(10), L(2, 5), L(-2, 5), L(-2, 5), Is("@x3@*@x2@ - @x4@*@x0@ + @x5@*@x1@")],
                "##(@x4@, @x5@)", "@x0@x - @x1@y = #@x6@ * -1#")),
        [5648, ChooseFormula] = () => Variants(
            FromLine("q5648", [L(4), L(3), L(5), L(2, 5), L(2, 5), L(2, 5), Is("@x3@*@x2@ - @x5@")], "##@x0@x + @x1@y = @x5@", "@x0@x + @x1@y = #@x6@ * -1#"),
            FromLine("q5648", [L(-8), L(6), L(10), L(2, 5), L(2, 5), L(2, 5), Is("@x3@*@x2@ - @x5@")], "##@x0@x + @x1@y = @x5@", "@x0@x + @x1@y = #@x6@ * -1#"),
            FromLine("q5648", [L(12), L(5), L(13), L(2, 5), L(2, 5), L(2, 5), Is("@x3@*@x2@ - @x5@")],
                "##@x0@x - @x1@y = @x5@", "@x0@x - @x1@y = #@x6@ * -1#")),
        [5682, ChooseFormula] = () => Variants(
            Simple("q5682", [L(-6, -3)], correct: "##5", wrong: ["##6", "##4", "##3"], picture: 3605, labels: ["##AC"]),
            Simple("q5682", [L(-6, -3)], correct: "##4", wrong: ["##5", "##6", "##3"], picture: 3605, labels: ["##BD"]),
            Simple("q5682", [L(-6, -3)], correct: "##3", wrong: ["##5", "##6", "##4"], picture: 3605, labels: ["##AB"])),

        // Shapes on a coordinate grid

        // Shapes on a coordinate grid
        [5685, ChooseFormula] = () => Variants(
            Simple("q5685", [], correct: "##(a, 0)", wrong: ["##(-a, 0)", "##(a, a)", "##(0, 0)"], picture: 2614, labels: ["##G"]),
            Simple("q5685", [L(2, 5)], correct: "##(@x0@a, 0)", wrong: ["##(-@x0@a, 0)", "##(a, b)", "##(a, 0)"], picture: 2615, labels: ["##C"])),
        [5686, ChooseFormula] = () => Variants(
            Simple("q5686", [], correct: "##(a, a)", wrong: ["##(a, 0)", "##(-a, 0)", "##(0, 0)"], picture: 2616, labels: ["##P"]),
            Simple("q5686", [], correct: "##(c, a)", wrong: ["##(2c, a)", "##(c, 2a)", "##(a, c)"], picture: 2617, labels: ["##C"])),
        [5687, ChooseFormula] = () => Variants(
            Simple("q5687", [], correct: "##(a + b, c)", wrong: ["##(a, c)", "##(b, c)", "##(a + b, a + c)"], picture: 2618, labels: ["##R"]),
            Simple("q5687", [], correct: "##(3c, a)", wrong: ["##(2c, a)", "##(c, a)", "##(c, 3c)"], picture: 2619, labels: ["##K"])),
        [5688, ChooseFormula] = () => Variants(
            Simple("q5688", [L(-2, 5), L(-2, 5), L(2, 5), Is("@x0@ + @x2@"), Is("@x1@ + @x2@")],
                correct: Word("square"), wrong: [Word("rectangle"), Word("triangle"), Word("Rhombus")],
                labels: ["##A(@x0@, @x1@), B(@x0@, @x4@), C(@x3@, @x4@), D(@x3@, @x1@)"]),
            Simple("q5688", [L(-2, 5), L(-2, 5), L(2, 5), Is("@x0@ + @x2@"), Is("@x1@ + @x2@+2")],
                correct: Word("rectangle"), wrong: [Word("square"), Word("triangle"), Word("Rhombus")],
                labels: ["##A(@x0@, @x1@), B(@x0@, @x4@), C(@x3@, @x4@), D(@x3@, @x1@)"])),
    };

    // ---- points and lines

    static SimpleQuestion Distance(string text, Variables vars, string correct, params string[] wrong)
        => Simple(text, vars, "##" + correct, [.. wrong.Select(answer => "##" + answer)], labels: ["##G(@x0@, @x2@), H(@x1@, @x3@)"]);
    /// <summary>The ends (x2, x7) and (x3, x6) of a segment and its middle (x8, x9).</summary>
    static Variables[] EndsOfSegment => [EndsAround(1, 10, -6, -1), EndsAround(-6, -1, 4, 8)];
    /// <summary>
    /// Draws the coordinate sums x0 and x4 first, then splits each in two: x3 comes back to x1 and
    /// x7 to x5, so x2 + x3 = x0 and x6 + x7 = x4. The middle is therefore half of each sum,
    /// whichever way the coordinates are paired, which lets 5641 use (x2, x6) and (x3, x7). With x0
    /// = 5, x1 = -3, x4 = 7, x5 = -2, the ends are (8, -2) and (-3, 9) and the middle is (2.5,
    /// 3.5). Both callers give the sum and the part opposite signs, which keeps the two ends apart.
    /// </summary>
    static Variables EndsAround(int from, int to, int least, int most) => [L(from, to, 2), L(least, most), Is("@x0@ - @x1@"),
        Is("@x0@ - @x2@"), L(from, to, 2), L(least, most), Is("@x4@ - @x5@"), Is("@x4@ - @x6@"), Is("@x0@ / 2"), Is("@x4@ / 2")];
    /// <summary>Asks for the distance, x3, of a point or a parallel line from a line.</summary>
    static SimpleQuestion FromLine(string text, Variables vars, string other, string line)
        => Simple(text, vars, correct: "##@x3@", wrong: ["#@x3@ * @x2@#", "#@x3@ * 2#", "\\sqrt{@x3@}"], labels: [other, line]);
}
