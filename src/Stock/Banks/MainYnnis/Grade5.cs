/*
 * Holds the Grade5 section of the bank, one fraction question and one ordering question, each
 * behind a lambda that builds it when called.
 */
namespace Vantoq.Stock;

public sealed partial class MainYnnis
{
    static readonly Section Grade5 = new()
    {
        // Fractions and decimals
        [1503, ChooseFormula] = () => Fraction("q1503", [F(Decimal(5, 100, 2, 5), 0, 1), F(0, Is("##1"), Is("##2"))],
            correct: "#@f0@ dictofrc @f0@,@r0@ simply @f0@#",
            wrong: ["#@f0@ dictofrc @f0@,@r0@ + @f0@#", "#@f0@ dictofrc @f0@,@r0@ * @f1@#", "#@f0@ dictofrc @f0@,@r0@ * @f0@,@r1@ delzeroz @r1@#"]),

        // Comparing and ordering
        [3391, Order] = () => new AscendingAndDeAscendingQuestions(Template("q3384", [L(10000, 100000), L(10000, 100000), L(10000, 100000)], "00", ["01", "02"],
            picture: 1646, labels: [Word("q3384_JD"), "#@x0@#", "#@x1@#", "#@x2@#", .. Words("q3384", "month 4 5 6")], widget: 522, boxes: 3)),
    };
}
