namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Questions that no lesson asks.</summary>
    static readonly Section Others = new()
    {
        // Others
        [10000, ChooseFormula] = () => Fraction("q3546", [F(L(-1, -2), 1, 2), F(L(-1, -2), 24564, 100000), F(1, 3, 4), F(1, 55, 1000), F(-1, 0, 1),
            F(Is("#@x0@ + @x3@#"), Is("#@x1@ * @x4@#"), Is("#@x2@ * @x5@#"))], correct: "#@f0@ fractodic @f0@,@r0@ round @r0@#",
            wrong: ["#@f1@ round(4) @f1@#", "#@f2@ round @f2@#", "#@f3@ *Signed @f4@,r0 round(2) r0#"], rules: [Greater("0,2", "0,1"), Greater("1,2",
            "1,1")]),
    };
}
