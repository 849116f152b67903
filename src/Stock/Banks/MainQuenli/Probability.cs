/*
 * Maps two ids to lambdas that build their questions on demand.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// The two ColorBottles share a picture, but q3955_1 goes with true and q3955_2 with false.
    /// </summary>
    static readonly Section Probability = new()
    {
        [3955, Either] = () => Variants(new ColorBottles("qImg_1776", "q3955_1", "q3955_3", "q3955_4", true, true), new ColorBottles("qImg_1776", "q3955_2",
            "q3955_3", "q3955_4", false, true)),
        [6304, ChooseFormula] = () => new Possibilities("q6304", 3045, L(1, 7), 16, 0, 3, ["q6304_1", "q6304_2", "q6304_3"], 1, 1, 1, null),
    };
}
