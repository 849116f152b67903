namespace Vantoq.Stock;

public sealed partial class MainYnnis
{
    /// <summary>Grade 7.</summary>
    static readonly Section Grade7 = new()
    {
        // What is a rational number?
        [1532, MarkOnLine] = () => Fraction("q1532", [F(Decimal(-9, 9, 1), 0, 1)], correct: "@f0@", wrong: ["-1"])
            .On(MarkOnLine, new NumberLineAnswerProperties(-1, 0.1f, 10, 1, 0, false)),
        [1565, ChooseFormula] = () => new NumberLineSimpleQuestion(Template("q1565", OneOf([Decimal(-9, 0, 1)], [Decimal(1, 10, 1)]), "@x0@",
            ["#-1*@x0@#", "#@x0@+0.1#", "#@x0@-0.1#"]), new NumberLineAnswerProperties(-1, 0.1f, 10, 1, 0, false)),
    };
}
