/*
 * Maps question numbers to the classes that build the decimals questions of the MainOld bank. Each
 * key also lists the answer modes of its question, and each lambda creates a new question object
 * when it is called. Nothing is computed here: the content of a question lives in its class.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Most entries allow both Choose and Write; 85, 104, 105, 264 and 269 allow Choose alone, 95
    /// uses ChooseFormula and 102 uses Either. Keys rise down the list but class numbers don't, as
    /// 273 builds Decimals469 and 280 builds Decimals424, so neither can be worked out from the
    /// other. Decimals446 is the one class here that is given a text key.
    /// </summary>
    static readonly Section Decimals = new()
    {
        [20, Choose, Write] = () => new Decimals611(),
        [79, Choose, Write] = () => new Decimals619(),
        [80, Choose, Write] = () => new Decimals6110(),
        [85, Choose] = () => new Decimals6115(),
        [86, Choose, Write] = () => new Decimals624(),
        [92, Choose, Write] = () => new Decimals625(),
        [95, ChooseFormula] = () => new Decimals629(),
        [102, Either] = () => new Decimals634(),
        [104, Choose] = () => new Decimals635(),
        [105, Choose] = () => new Decimals636(),
        [106, Choose, Write] = () => new Decimals644(),
        [117, Choose, Write] = () => new Decimals664(),
        [200, Choose, Write] = () => new Decimals414(),
        [263, Choose, Write] = () => new Decimals427(),
        [264, Choose] = () => new Decimals428(),
        [268, Choose, Write] = () => new Decimals454(),
        [269, Choose] = () => new Decimals455(),
        [273, Choose, Write] = () => new Decimals469(),
        [274, Choose, Write] = () => new Decimals4610(),
        [280, Choose, Write] = () => new Decimals424(),
        [283, Choose, Write] = () => new Decimals434(),
        [284, Choose, Write] = () => new Decimals435(),
        [285, Choose, Write] = () => new Decimals436(),
        [296, Choose, Write] = () => new Decimals437(),
        [297, Choose, Write] = () => new Decimals444(),
        [298, Choose, Write] = () => new Decimals445(),
        [299, Choose, Write] = () => new Decimals446("q299"),
        [541, Choose, Write] = () => new Decimals637(),
        [566, Choose, Write] = () => new Decimals6410(),
    };
}
