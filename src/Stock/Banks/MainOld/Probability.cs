/*
 * Ties question 291 to a lambda that creates a new Statistics106 on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Probability = new()
    {
        [291, Choose] = () => new Statistics106(),
    };
}
