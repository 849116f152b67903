/*
 * Registers equation questions by id, each behind a lambda that builds it on call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// Row 4121 passes null where 4119 and 4120 pass their first text list, so its only list starts
    /// at _1 instead of _11. The arguments are positional, so the nulls must stay.
    /// </summary>
    static readonly Section Equations = new()
    {
        [4072, Choose] = () => new Class5Unit7L2(L(1, 9), L(1, 9), "q4072", "1843"),
        [4119, Choose] = () => new ChoosingModelU7L4(L(11, 45), "*", "q4119", 1, ["q4119_1", "q4119_2", "q4119_3"], ["q4119_11", "q4119_12", "q4119_13"],
            null),
        [4120, Choose] = () => new ChoosingModelU7L4(L(11, 21), "*", "q4120", 1, ["q4120_1", "q4120_2", "q4120_3"], ["q4120_11", "q4120_12", "q4120_13"],
            null),
        [4121, Choose] = () => new ChoosingModelU7L4(L(3, 11), "*", "q4121", 1, null, ["q4121_1", "q4121_2", "q4121_3"], null),
    };
}
