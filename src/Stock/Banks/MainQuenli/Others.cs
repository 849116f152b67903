namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Questions that no lesson asks.</summary>
    static readonly Section Others = new()
    {
        // Others
        [10000, ChooseFormula] = () => Signed("q3546", F(1..5, 1, 2), F(1..5, 1, 4), Sum, Difference, form: "fractodic"),
    };
}
