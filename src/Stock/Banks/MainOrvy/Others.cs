using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Questions that no lesson asks.</summary>
    static readonly Section Others = new()
    {
        // Others
        [1988, ChooseFormula] = () => Fraction("q1988", [F(3..9, 0, 1), F(0, 2, Prime(3, 8)), F(0, 1, 2)],
            correct: "#@f0@ * @f1@,r0 mixfrac r0#",
            wrong: ["#@f0@ * @f1@,r0 + @f2@,r1 mixfrac r1#", "#@f0@ + @f1@,r0 + @f2@,r1 mixfrac r1#", "#@f0@ + @f2@,r0 mixfrac r0#"]),
        [3245, Either] = () => Variants(
            Simple("q3245", [L(3, 11), Is("@x0@"), Is("@x0@")], correct: Yes, wrong: [No], picture: 1512),
            Simple("q3245", [L(3, 9), Is("@x0@+2"), L(3, 8)], correct: No, wrong: [Yes], picture: 1512)),
        // apples, bananas and oranges
        [3246, Choose] = () => Variants(
            Fruit([L(2, 13), L(1, 6), Is("@x0@+@x1@"), L(1, 6), Is("@x2@+@x3@")], "abo", "oba", "bao", "oab"),
            Fruit([L(6, 13), L(1, 6), Is("@x0@+@x1@"), L(1, 6), Is("@x3@")], "oab", "bao", "abo", "boa"),
            Fruit([L(11, 15), L(1, 6), Is("@x1@"), L(1, 6), Is("@x2@+@x3@")], "boa", "aob", "abo", "oab")),
        [3247, Either] = () => Variants(
            Simple("q3247", [L(200, 500), L(100, 200)], correct: No, wrong: [Yes], picture: 1514),
            Simple("q3247", [L(100, 250), L(250, 500)], correct: No, wrong: [Yes], picture: 1514),
            Simple("q3247", [L(100, 500), Is("@x0@")], correct: Yes, wrong: [No], picture: 1514)),
        [12345678, Choose] = () => new Substract1(),
    };

    /// <summary>In which order are the fruits, from the fewest to the most?</summary>
    static SimpleQuestion Fruit(Variables vars, string order, params string[] others) =>
        Simple("q3246", vars, Word($"q3246_{order}"), [.. others.Select(other => Word($"q3246_{other}"))], picture: 1513);
}
