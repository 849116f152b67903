namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 6, units with few questions.</summary>
    static readonly Section Grade6More = new()
    {
        // The coordinate plane
        [3711, Choose] = () => Simple("q3711", [L(1, 6), L(1, 6), L(0), L(-6, 0), L(1, 6), L(0), L(0), L(0)],
            correct: "(@x0@,@x1@)", wrong: ["(@x2@,@x3@)", "(@x4@,@x5@)", "(@x6@,@x7@)"]),

        // Adding and subtracting fractions
        [3546, ChooseFormula] = () => Fraction("q3546",
            [F(0, 3..8, 4..9), F(0, L(1, 9, 2), L(1, 9, 2)), F(0, 1, 2), F(Is("#@x0@ + @x3@#"), Is("#@x1@ + @x4@#"), Is("#@x2@ + @x5@#")),
                F(Is("#@x0@ + @x3@#"), Is("#@x1@ + @x4@#"), Is("#@x2@ * @x5@#")), F(Is("#@x0@ + @x3@#"), Is("#@x1@ * @x4@#"), Is("#@x2@ * @x5@#"))],
            correct: "#@f0@ + @f1@,@r0@ impfrac @r0@#", wrong: ["#@f3@ show @f3@#", "#@f4@ show @f4@#", "#@f5@ show @f5@#"],
            rules: [Greater("0,2", "0,1"), Greater("1,2", "1,1")], simplified: true, asTexts: true),
        [3547, ChooseFormula] = () => Fraction("q3547", [F(0, 1..9, 1..9), F(0, 1..9, 1..9), F(1..9, 1, 2),
                F(0, Is("#@x1@ + @x4@#"), Is("#@x2@ + @x5@#")), F(Is("#@x0@ + 2#"), Is("#@x1@#"), Is("#@x2@#"))],
            correct: "#@f0@ - @f1@,@r0@ impfrac @r0@#", wrong: ["#@f4@ - @f1@,@r0@ impfrac @r0@#", "#@f3@ impfrac @f3@#", "#@f0@ + @f1@,@r0@ impfrac @r0@#"],
            rules: [Differ], simplified: true, asTexts: true),

        // Adding and subtracting mixed numbers
        [3548, ChooseFormula] = () => Fraction("q3548", [F(2, 1, 3..5), F(1, 3..5, 5), F(0, 1, 2),
                F(Is("#@x0@ + @x3@#"), Is("#@x1@ + @x4@#"), Is("#@x2@ * @x5@#")), F(Is("#@x0@ + @x3@#"), Is("#@x1@ * @x4@#"), Is("#@x2@ * @x5@#"))],
            correct: "#@f0@ + @f1@,@r0@ mixfrac @r0@#",
            wrong: ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ mixfrac @r0@#", "#@f3@ mixfrac @f3@#", "#@f4@ mixfrac @f4@#"]),
        [3549, ChooseFormula] = () => Fraction("q3549",
            [F(2..25, 0, 1), F(1..12, 1..9, 1..9), F(1, 1, 2), F(0, 1, 2), F(0, 3, 4), F(Is("#@x0@#"), Is("#@x1@#"), Is("#@x2@#"))],
            correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ * @f3@,@r1@ mixfrac @r0@#",
                "#@f5@ + @f2@,@r0@ - @f1@,@r1@ mixfrac @r1@#", "#@f0@ + @f4@,@r0@ - @f1@,@r1@ mixfrac @r1@#"],
            rules: [Differ], simplified: true),
        [3550, ChooseFormula] = () => Fraction("q3550",
            [F(3..9, 0, 1), F(1..9, 1..4, 4), F(1, 1, 2), F(0, 1, 2), F(Is("#@x0@ + 2#"), Is("#@x1@#"), Is("#@x2@#"))],
            correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#",
            wrong: ["#@f0@ ds- @f1@,@r0@ * @f3@,@r1@ mixfrac @r0@#", "#@f0@ - @f1@,@r0@ + @f3@,@r1@ mixfrac @r1@#", "#@f4@ mixfrac @f4@#"],
            picture: 399, rules: [Differ], simplified: true),

        // Multiplying fractions
        [3551, ChooseFormula] = () => Fraction("q3551", [F(L(4, 21, 5), 0, 1), F(4..9, 1..5, 5..10), F(Is("#@x0@ * @x3@#"), Is("#@x4@#"), Is("#@x5@#"))],
            correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#",
            wrong: ["#@f0@ wr* @f1@,@r0@ mixfrac @r0@#", "#@f2@ mixfrac @f2@#", "#@f0@ ds+ @f1@,@r0@ mixfrac @r0@#"]),
    };
}
