/*
 * Pairs three question numbers with lambdas that build Decimals447 objects, the last one choosing
 * among three variants.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// In 4118 the right-hand digits mirror the first list, with q4118_2 as 0, q4118_3 as 1 and
    /// q4118_4 as 2. The second variant lists q4118_3 first, so its digits run 1, 0, 2; reorder
    /// both lists together.
    /// </summary>
    static readonly Section Decimals = new()
    {
        [4112, Fill] = () => new Decimals447("q4112", null, -1, 701, ["q4112_1", "q4112_2"], 4, true, false),
        [4114, Fill] = () => new Decimals447("q4114", null, -1, 1087, ["q4114_1", "q4114_2"], 3, false, true),
        [4118, ChooseFormula] = () => Variants(new Decimals447("q4118", ["q4118_2", "q4118_3", "q4118_4", "nothing"], 1858, -1, ["q4118_1", "q4118_2",
            "q4118_3", "q4118_4", "0", "1", "2"], -1, true, false), new Decimals447("q4118", ["q4118_3", "q4118_2", "q4118_4", "nothing"], 1858, -1,
            ["q4118_1", "q4118_2", "q4118_3", "q4118_4", "1", "0", "2"], -1, true, false), new Decimals447("q4118", ["q4118_4", "q4118_3", "q4118_2",
            "nothing"], 1858, -1, ["q4118_1", "q4118_2", "q4118_3", "q4118_4", "2", "1", "0"], -1, true, false)),
    };
}
