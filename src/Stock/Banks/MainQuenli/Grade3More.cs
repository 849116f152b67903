namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 3, units with few questions.</summary>
    static readonly Section Grade3More = new()
    {
        // Multiplying and dividing
        [3696, Choose, Write] = () => Simple("q3696", [L(4, 10), L(3, 6).Counted("q3696_TwoText", "q3696_UnderTen", "q3696_UpperTen"), Is("#@x0@*@x1@#")],
            correct: "#@x0@#", wrong: ["#(@x0@)+2#", "#(@x0@)+1#", "(@x0@)-1"],
            picture: 1679, labels: ["#0#", "#@x1@#", "#@x1@*2#", "#@x1@*3#", "#@x1@*4#", "#@x1@*5#", "#@x1@*6#", "#(@x0@*@x1@)#", "#@x0@#"]),
        [3698, Fill] = () => Boxes("q3698", 548, [L(2, 6), L(2, 5), Is("#@x0@*@x1@#")], answers: ["#@x1@#", "#@x0@#", "#@x0@#"],
            labels: ["#0#", "#@x1@#", "#@x1@*2#", "#@x1@*3#", "#@x1@*4#", "#@x1@*5#", "#@x1@*6#", "#@x2@#", "#@x0@#", "#@x1@#", Word("q1967_2")]),
        [3700, Choose, Write] = () => Simple("q3700", [L(3, 9), L(3, 9).Counted("q3700_TwoText", "q3700_UnderTen", "q3700_UpperTen"),
                Is("#@x0@*@x1@#").Counted("q3700_TwoText", "q3700_UnderTen", "q3700_UpperTen")],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@ * @x1@#", "#@x0@ + @x1@#"], picture: 425),

        // Fractions on a line
        [2672, ChooseFormula] = () => new NumberLineFractionQuestion(Template("q2672", [L(2, 10)], "#@f0@#", ["@f0@ * @f1@"],
            fractions: [F(Decimal(0, 0, 1), 0..3, 2), F(0, 1, 2)]), properties: Line(0, 2, 0.5, "", point: 0, fractions: true)),
        [2673, ChooseFormula] = () => new NumberLineFractionQuestion(Template("q2673", [L(3, 10)], "#@f0@#",
            ["#@f0@ - @f1@#", "#@f0@ + @f1@#", "#@f0@ * @f1@#"], fractions: [F(Decimal(0, 0, 1), 2..4, 4), F(0, 1, 4)]),
            properties: Line(0, 4, 0.25, "1", point: 0, fractions: true, endLabel: true)),
        [2674, MarkOnLine] = () => Simple("q2674", [L(1, 5), L(5)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
            .On(MarkOnLine, Line(0, 5, 1, "", fractions: true, endLabel: true)),
        [2675, MarkOnLine] = () => Simple("q2675", [L(1, 6), L(6)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
            .On(MarkOnLine, Line(0, 6, 1, "", fractions: true)),
        [2704, MarkOnLine] = () => new NumberLineInputField(Template("q2704", [L(1, 6), L(6, 10), L(10)], "#@x0@,@x1@,@x2@#", []),
            properties: new NumberLineAnswerProperties(start: 0, end: 10, step: 1, whatToShow: "",
                numberLineSliderHasImage: false, isNormalFracture: true, hasInputField: true, twoInOne: false)),
        [2709, MarkOnLine] = () => Simple("q2709", [L(9).Counted("q2709_2", "q2709_3", "q2709_1"), L(1, 9).Counted("q2709_2", "q2709_3", "q2709_1")],
            correct: "#(@x0@ - @x1@) / @x0@#", wrong: [], picture: 1178).On(MarkOnLine, Line(0, 9, 1, "a", fractions: true)),
        [3023, MarkOnLine] = () => Simple("q3023", [L(9).Counted("q3023_2", "q3023_3", "q3023_1"), L(1, 9).Counted("q3023_2", "q3023_3", "q3023_1")],
            correct: "#(@x0@ - @x1@) / @x0@#", wrong: [], picture: 1178).On(MarkOnLine, Line(0, 9, 1, "a", fractions: true)),

        // Equivalent fractions
        [2705, MarkOnLine] = () => new NumberLineInputField(Template("q2705", [L(1, 3), L(3, 5), L(10)], "#@x0@#", []),
            properties: new NumberLineAnswerProperties(start: 0, end: 5, step: 1, whatToShow: "a",
                numberLineSliderHasImage: true, isNormalFracture: true, hasInputField: true, twoInOne: true)),
    };
}
