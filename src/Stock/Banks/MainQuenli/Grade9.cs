/*
 * Supplies the section that the bank lists last.
 */
namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// Static because the lambda passed to the base constructor cannot read instance fields.
    /// </summary>
    static readonly Section Grade9 = new()
    {
        // Inequalities in x and y
        [5254, ShadeRegion] = () => Simple("q5254", [Decimal(5, 6, 1), L(1)],
            correct: "@x0@!@x1@!l!s", wrong: [], labels: ["##2y - x \\leq 2"]),
    };
}
