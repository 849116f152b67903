/*
 * Ties three question numbers to lambdas that create a new question object on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Number 3 builds the same class as number 3 in Grade6More.
    /// </summary>
    static readonly Section Numbers = new()
    {
        [2, Choose] = () => new NumbersLine(),
        [3, Choose] = () => new OpositeNumbersLine(),
        [10, Choose] = () => new AnalyticValue(),
    };
}
