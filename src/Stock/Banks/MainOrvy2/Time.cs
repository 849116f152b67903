/*
 * Questions on time, each built by its own lambda.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// The five MeasureTime3 entries differ by a running number from 1 to 5, and each number goes
    /// with its own picture name, so keep the two paired.
    /// </summary>
    static readonly Section Time = new()
    {
        [4275, Fill] = () => new TimeAndDecades("q4275", 1200),
        [4276, Choose] = () => new ClockHandsFall("q4276", 1200),
        [4279, Fill] = () => new ConverHoursNum("q4279", 1200),
        [4337, Choose] = () => new MeasureTime3("q4337", 1, "q69_1"),
        [4338, Choose] = () => new MeasureTime3("q4338", 2, "q69_2"),
        [4339, Choose] = () => new MeasureTime3("q4339", 3, "qImg_2087"),
        [4340, Choose] = () => new MeasureTime3("q4340", 4, "qImg_3290"),
        [4341, Choose] = () => new MeasureTime3("q4341", 5, "qImg_2086"),
    };
}
