/*
 * Maps two question numbers to data processing classes, each created when its lambda runs.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    static readonly Section Statistics = new()
    {
        [2165, Choose] = () => new DataProcessing1(),
        [2185, Choose] = () => new DataProcessing2(),
    };
}
