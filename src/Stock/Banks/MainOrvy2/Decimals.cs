/*
 * Registers two decimal questions as lambdas, so neither is built until its entry is called.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Decimals = new()
    {
        [3860, Fill] = () => new AnalyticalFormulaNumberDecimal("q3860", "596"),
        [4378, Choose, Write] = () => new Decimals438(),
    };
}
