/*
 * Maps question numbers to lambdas that create a new proportion question on each call; the way of
 * asking is picked per number from ChooseFormula, Either, or Choose with Write.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Class suffixes do not follow the question numbers throughout: 345 builds proportion6 and 346
    /// builds proportion5, so look up the class by its number here.
    /// </summary>
    static readonly Section Proportion = new()
    {
        [325, ChooseFormula] = () => new proportion1(),
        [326, ChooseFormula] = () => new proportion2(),
        [328, Either] = () => new proportion3(),
        [336, Choose, Write] = () => new proportion4(),
        [345, Either] = () => new proportion6(),
        [346, Either] = () => new proportion5(),
        [347, Either] = () => new proportion7(),
        [348, Choose, Write] = () => new proportion8(),
        [349, Either] = () => new proportion9(),
        [350, ChooseFormula] = () => new proportion10(),
        [351, ChooseFormula] = () => new proportion11(),
    };
}
