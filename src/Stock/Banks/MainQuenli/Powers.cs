/*
 * Maps three ids to lambdas, so a root question is built only when asked for.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// 4226 and 3904 share a class and differ in text key and flag.
    /// </summary>
    static readonly Section Powers = new()
    {
        [3902, Choose, Write] = () => new SquareRootForPowerAddition("q3902"),
        [3904, Choose, Write] = () => new CubeRootForPowerAddition("q3904", false),
        [4226, Choose, Write] = () => new CubeRootForPowerAddition("q4226", true),
    };
}
