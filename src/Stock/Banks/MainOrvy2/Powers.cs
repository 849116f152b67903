/*
 * Questions on powers, each built by a lambda so that its ranges are set up when the question is
 * made.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// The first number must equal the length of each range list. The second is 1 when both lists
    /// are given and 2 when the first is null; the third is 2 for Fill and 1 for ChooseFormula.
    /// </summary>
    static readonly Section Powers = new()
    {
        [4596, Fill] = () => Variants(new powerPlaceCircleFillBlank("q4596_1", "768", 2, 1, 2, 1, [L(2, 9), L(2, 9)], [L(2, 6), L(2, 6)]),
            new powerPlaceCircleFillBlank("q4596_2", "769", 3, 1, 2, 1, [L(2, 9), L(2, 9), L(2, 9)], [L(2, 5), L(2, 5), L(2, 5)])),
        [4597, ChooseFormula] = () => new powerPlaceCircleFillBlank("q4597", "2185", 2, 1, 1, 1, [L(2, 9), L(2, 9)], [L(2, 6), L(2, 6)]),
        [4599, Fill] = () => Variants(new powerPlaceCircleFillBlank("q4599_1", "768", 2, 2, 2, 1, null, [L(2, 6), L(2, 6)]),
            new powerPlaceCircleFillBlank("q4599_2", "769", 3, 2, 2, 2, null, [L(2, 5), L(2, 5), L(2, 5)])),
        [4600, ChooseFormula] = () => new powerPlaceCircleFillBlank("q4600", "2185", 2, 2, 1, 1, null, [L(2, 5), L(2, 5)]),
        [4603, ChooseFormula] = () => new powerPlaceCircleFillBlank("q4603", "2185", 3, 2, 1, 2, null, [L(2, 5), L(2, 5), L(2, 5)]),
    };
}
