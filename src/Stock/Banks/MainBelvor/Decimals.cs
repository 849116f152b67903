/*
 * Supplies a section with one question, 2737, whose delegate creates a new Decimals447 per call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Decimals = new()
    {
        [2737, ChooseFormula] = () => new Decimals447("", null, -1, -1, null, -1, false, false),
    };
}
