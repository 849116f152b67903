/*
 * Ties question 120 to a lambda that creates a new Decimals688 on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Percentages = new()
    {
        [120, Choose] = () => new Decimals688(),
    };
}
