namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>Grade 6, working with fractions.</summary>
    static readonly Section Grade6WorkingWithFractions = new()
    {
        // Dividing fractions
        [5789, FillWhere] = () => BoxesWhere("q5789", 925, boxes: 2, [L(1, 5), L(5, 11), L(1, 4), L(4, 11), Is("@x0@*@x2@"), Is("@x1@*@x3@")],
            condition: "##@b0@isInt!@b1@isInt!(@b0@/@b1@)=(@x2@/@x3@)", example: "##@x2@!@x3@",
            labels: ["##\\frac{@x0@}{@x1@} ", "##(\\frac{@x4@}{@x5@}) simply"]),
        [5793, ChooseFormula] = () => Fraction("q5793",
            [F(2..8, 1, 2), F(0, 1..4, 4), F(Is("#@x0@-1#"), Is("#@x1@#"), Is("#@x2@#")), F(Is("#@x0@+1#"), Is("#@x1@#"), Is("#@x2@#"))],
            correct: "#@f0@ / @f1@,@r0@ simply @r0@,@r1@ impfrac @r1@#", wrong: ["#@f2@ / @f1@,@r0@ simply @r0@,@r1@ impfrac @r1@#",
                "#@f0@ wr* @f1@,@r0@ impfrac @r0@#", "#@f3@ / @f1@,@r0@ simply @r0@,@r1@ impfrac @r1@#"],
            simplified: true),
        [5794, ChooseFormula] = () => Fraction("q5794", [F(0, L(2, 10, 2), Is("@x1@")), F(0, Is("#@x1@+1#"), 2), F(0, 1..3, 4)],
            correct: "#@f1@ / @f2@,@r0@ simply @r0@,@r1@ impfrac @r1@#", wrong: ["#@f1@ * @f2@,@r0@ impfrac @r0@#",
                "#@f1@ / @f2@,@r0@ + @f0@,@r1@ simply @r1@,@r2@ impfrac @r2@#", "#@f1@ / @f2@,@r0@ - @f0@,@r1@ simply @r1@,@r2@ impfrac @r2@#"],
            simplified: true),
        [5795, ChooseFormula] = () => Fraction("q5795", [F(L(50, 70, 2), 0, 2..9), F(0, 3..5, 6), F(30, 0, 1)],
            correct: "#@f0@ / @f1@,@r0@ * @f2@#", wrong: ["#@f0@ * @f2@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ / @f1@,@r0@ * @f2@,@r1@ + @f0@,@r2@ + @f2@#"],
            picture: 3386, simplified: true),
        [5796, ChooseFormula] = () => Fraction("q5796", [F(6..10, 0, 1), F(0, 1..3, 3..9), F(3..6, 0, 1)],
            correct: "#@f0@ / @f1@,@r0@ * @f2@#", wrong: ["#@f0@ * @f2@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ / @f1@,@r0@ * @f2@,@r1@ + @f0@,@r2@ + @f2@#"],
            picture: 2657, simplified: true),
        [5799, ChooseFormula] = () => Fraction("q5799", [F(0, 2, 3..5), F(0, 1, 3..5)],
            correct: "#@f0@ / @f1@,@r0@ simply @r0@,@r1@ impfrac @r1@#",
            wrong: ["#@f0@ * @f1@,@r0@ impfrac @r0@#", "#@f0@ / @f1@,@r0@ + @r0@,@r1@ simply @r1@,@r2@ impfrac @r2@#", "#@f0@ + @f1@,@r0@ impfrac @r0@#"],
            simplified: true),
        [5810, ChooseFormula] = () => Fraction("q5810", [F(2..10, 0, 1..5), F(0, 1, 3..7)],
            correct: "#@f0@ / @f1@,@r0@ fractodic @r0@#",
            wrong: ["#@f0@ * @f1@,@r0@ impfrac @r0@#", "#@f0@ / @f1@,@r0@ + @r0@,@r1@ simply @r1@,@r2@ impfrac @r2@#", "#@f0@ + @f1@,@r0@ impfrac @r0@#"],
            picture: 2658, simplified: true),
        [5811, ChooseFormula] = () => Fraction("q5811", [F(FullDecimal(15, 76, 2, 5), 0, 1..5), F(0, 1..3, 5)],
            correct: "#@f0@ / @f1@,@r0@ fractodic @r0@#",
            wrong: ["#@f0@ * @f1@,@r0@ fractodic @r0@#", "#@f1@ / @f0@,@r0@ fractodic @r0@#", "#@f1@ wr* @f1@,@r0@ fractodic @r0@#"], simplified: true),
        [5812, ChooseFormula] = () => Fraction("q5812", [F(0, 1..10, 2..10), F(0, 1, Is("#@x1@*2#"))],
            correct: "#@f0@ / @f1@,@r0@ simply @r0@#",
            wrong: ["#@f0@ * @f1@,@r0@ mixfrac @r0@#", "#@f1@ / @f0@,@r0@ simply @r0@#", "#@f0@ + @f1@,@r0@ simply @r0@#"],
            rules: [Greater("0,2", "0,1")], simplified: true),
        [5816, ChooseFormula] = () => Fraction("q5816", [F(L(100, 501, 100), 0, 2..4), F(2..4, 1, Is("@x3@*1")), F(3..7, 0, 4..6)],
            correct: "#@f0@ / @f1@,@r0@ * @f2@#", wrong: ["#@f0@ / @f1@,@r0@ + @f2@#", "#@f0@ * @f2@#", "#@f0@ / @f1@#"], picture: 2663, simplified: true),
        [5817, ChooseFormula] = () => Fraction("q5817", [F(5..10, 1, 2..5), F(1..4, 1, 2..5)],
            correct: "#@f0@ / @f1@,@r0@ simply @r0@,@r1@ impfrac @r1@#",
            wrong: ["#@f0@ + @f1@,@r0@ mixfrac @r0@#", "#@f0@ wr* @f1@,@r0@ impfrac @r0@#", "#@f0@ * @f1@,@r0@ impfrac @r0@#"], simplified: true),
        [5821, Either] = () => Variants(
            Fraction("q5821", [F(0, 4..6, 3), F(0, 2, 3), F(0, 4..6, 8), F(0, 1, L(2, 4, 2))], correct: Word("q5821_1"), wrong: [Word("q5821_2")],
                simplified: true),
            Fraction("q5821", [F(0, 3, 4), F(0, 5, 6..8), F(0, 5, 8), F(0, 1, L(2, 5, 2))], correct: Word("q5821_2"), wrong: [Word("q5821_1")])),
        [5829, ChooseFormula] = () => Variants(
            Fraction("q5829_1", [F(0, 2..4, 5..10), F(0, 1, Is("@x2@*2")), F(1, 0..2, 3..6)],
                correct: "#@f0@ / @f1@#", wrong: ["#@f0@ * @f1@#", "#@f0@ + @f1@#", "#@f0@ / @f1@,@r0@ + @r0@#"], simplified: true),
            Fraction("q5829_2", [F(0, 2..4, 5..10), F(0, 1, Is("@x2@*2")), F(0, 1, 3..6)],
                correct: "#@f0@ / @f1@,@r0@ * @f2@,@r1@ impfrac @r1@#", wrong: ["#@f0@ + @f1@,@r0@ * @f2@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ * @f2@#"],
                simplified: true)),
        [5830, ChooseFormula] = () => Fraction("q5830", [F(0, 1, 2..6), F(0, 1, 4..7), F(0..2, 1..4, 8..11)],
            correct: "#@f0@ / @f1@,@r0@ * @f2@,@r1@ impfrac @r1@#", wrong: ["#@f0@ + @f1@,@r0@ * @f2@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ * @f2@#"],
            simplified: true),
        [5831, ChooseFormula] = () => Fraction("q5831", [F(1..4, 1, 2), F(0, 1, L(4, 9, 2)), F(3..6, 0, 8..11)],
            correct: "#@f0@ / @f1@,@r0@ * @f2@#", wrong: ["#@f0@ / @f1@#", "#@f0@ / @f1@,@r0@ + @f2@#", "#@f0@ / @f1@,@r0@ * @f2@,@r1@ + @f2@#"],
            simplified: true),
    };
}
