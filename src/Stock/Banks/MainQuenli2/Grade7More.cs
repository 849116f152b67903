namespace Vantoq.Stock;

public sealed partial class MainQuenli2
{
    /// <summary>Grade 7, units with few questions.</summary>
    static readonly Section Grade7More = new()
    {
        // Multiplying expressions
        [5545, ChooseFormula] = () => Simple("q5545", [L(2, 10), L(2, 10), L(1, 10), Is("#@x0@*@x1@#"), Is("#@x0@*@x2@#")],
            correct: "##@x3@x^{3} + @x4@x", wrong: ["##@x3@x^{3} + @x2@", "##@x3@x^{2} + @x4@x", "##@x3@x^{2} + @x2@"],
            labels: ["##@x0@x(@x1@x^{2} + @x2@)"]),
    };
}
