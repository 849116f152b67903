/*
 * Holds the Grade7 section of the bank, two number line questions whose lambdas both read Tenths,
 * which creates new line properties on each read.
 */
namespace Vantoq.Stock;

public sealed partial class MainYnnis
{
    /// <summary>
    /// For 0.4, question 1565 offers the wrong choices -0.4, 0.5 and 0.3: the sign turned, then one
    /// step of Tenths up and down. The 0.1 in those formulas has to follow the step if that
    /// changes.
    /// </summary>
    static readonly Section Grade7 = new()
    {
        // What is a rational number?
        [1532, MarkOnLine] = () => Fraction("q1532", [F(Decimal(-9, 9, 1), 0, 1)], correct: "@f0@", wrong: ["-1"])
            .On(MarkOnLine, Tenths),
        [1565, ChooseFormula] = () => new NumberLineSimpleQuestion(Template("q1565", OneOf([Decimal(-9, 0, 1)], [Decimal(1, 10, 1)]), "@x0@",
            ["#-1*@x0@#", "#@x0@+0.1#", "#@x0@-0.1#"]), Tenths),
    };

    /// <summary>From -1 to 1, with labels at whole numbers.</summary>
    static NumberLineAnswerProperties Tenths => new(start: -1, end: 1, step: 0.1f, whatToShow: "0,10,20", false, false, false, 0, false);
}
