/*
 * Pairs each trigonometry question number with a lambda that builds its variants when called, one
 * for sine and one for cosine.
 */
namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    /// <summary>
    /// In 6774, x1 to x4 are positions in the label list, and l4 to l7 look them up: for 60 the row
    /// gives x1 = 2, so l4 shows l2, the right value. The cosine list swaps the first and third
    /// fractions, so both variants share the same rows. In 6775 the right angle must stay second in
    /// each row, because the correct answer is x1.
    /// </summary>
    static readonly Section Grade9 = new()
    {
        // Sine, cosine, tangent
        [6774, ChooseFormula] = () => Variants(
            Simple("q6774_1", OneOf([30, 0, 1, 2, 3], [45, 1, 0, 2, 3], [60, 2, 1, 0, 3]), correct: "##@l4@", wrong: ["##@l5@", "##@l6@", "##@l7@"],
                labels: ["##\\frac{1}{2}", "##\\frac{1}{\\sqrt{2}}", "##\\frac{\\sqrt{3}}{2}",
                    "##\\frac{1}{\\sqrt{3}}", "##@l@x1@@", "##@l@x2@@", "##@l@x3@@", "##@l@x4@@", "##sin @x0@^\\circ"]),
            Simple("q6774_2", OneOf([30, 0, 1, 2, 3], [45, 1, 0, 2, 3], [60, 2, 1, 0, 3]), correct: "##@l4@", wrong: ["##@l5@", "##@l6@", "##@l7@"],
                labels: ["##\\frac{\\sqrt{3}}{2}", "##\\frac{1}{\\sqrt{2}}", "##\\frac{1}{2}",
                    "##\\frac{1}{\\sqrt{3}}", "##@l@x1@@", "##@l@x2@@", "##@l@x3@@", "##@l@x4@@", "##cos @x0@^\\circ"])),
        [6775, ChooseFormula] = () => Variants(
            Simple("q6775_1", OneOf([Decimal(5, 6, 1), L(30), L(60), L(45), L(90)], [L(1), L(90), L(30), L(45), L(60)]),
                correct: "##@x1@", wrong: ["##@x2@", "##@x3@", "##@x4@"], labels: ["##sin B = @x0@"]),
            Simple("q6775_2", OneOf([Decimal(5, 6, 1), L(60), L(30), L(45), L(90)], [L(0), L(90), L(30), L(45), L(60)]),
                correct: "##@x1@", wrong: ["##@x2@", "##@x3@", "##@x4@"], labels: ["##cos B = @x0@"])),
    };
}
