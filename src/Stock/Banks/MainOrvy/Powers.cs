/*
 * Defines questions on powers, with one entry each for Lcm and Root, as lambdas that build a topic
 * class when called. Entries that share a class differ in their number ranges, resource names and
 * text key, the string that repeats the question number.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// 2191, 2195 and 2201 share both prefab names and the closing numbers, so only the ranges and
    /// text key tell them apart. 2204 holds the first value at 10 and lets its three variants set
    /// the second to 9, 6 or 3, each with its own text key but the same image.
    /// </summary>
    static readonly Section Powers = new()
    {
        [1970, Choose] = () => new Lcm(),
        [2139, Choose] = () => new Root(),
        [2191, Fill] = () => new PowerToStandardPrabfa(L(3, 14), L(2, 9), "TFPrefab_343Q", "TFPrefab_343A", "q2191", 2, 1, 4, 3, 2),
        [2192, Fill] = () => new PowerToStandardPrabfa(L(97, 120), L(2, 9), "TFPrefab_346Q", "TFPrefab_346A", "q2192", 1, 2, 4, 3, 2),
        [2195, Fill] = () => new PowerToStandardPrabfa(L(-1, -14), L(2, 9), "TFPrefab_343Q", "TFPrefab_343A", "q2195", 2, 1, 4, 3, 2),
        [2196, Fill] = () => new power3(),
        [2197, Choose] = () => new PowerToStandardWithValQus(L(3, 10), L(2, 7), "B", "", "q2197"),
        [2198, Choose] = () => new PowerToStandardWithValQus(L(-3, -10), L(2, 6), "B", "", "q2198"),
        [2201, Fill] = () => new PowerToStandardPrabfa(L(-10, -1000), L(2, 6), "TFPrefab_343Q", "TFPrefab_343A", "q2201", 2, 1, 4, 3, 2),
        [2202, Fill] = () => new power7(),
        [2203, Choose] = () => new PowerToStandardWithValQus(L(3, 10), L(2, 7), "A", "qImg_906", "q2203"),
        [2204, Choose] = () => Variants(new PowerToStandardWithValQus(L(10), L(9), "A", "qImg_907", "q2204_1"), new PowerToStandardWithValQus(L(10), L(6),
            "A", "qImg_907", "q2204_2"), new PowerToStandardWithValQus(L(10), L(3), "A", "qImg_907", "q2204_3")),
        [2207, Fill] = () => new PowerToStandardPrabfa(L(10), L(2, 8), "TFPrefab_349Q", "TFPrefab_349A", "q2207", 1, 1, 5, 3, 2),
    };
}
