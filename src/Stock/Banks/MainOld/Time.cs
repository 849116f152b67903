/*
 * Maps question numbers on time to lambdas that create a new question object on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Numbers 801 and 803 are asked with Fill and the others with Choose, so the mode has to match
    /// the class built.
    /// </summary>
    static readonly Section Time = new()
    {
        [69, Choose] = () => new MeasureTime1(),
        [70, Choose] = () => new MeasureTime2(),
        [136, Choose] = () => new TimeAndDecades114(),
        [143, Choose] = () => new TimeAndDecades115(),
        [800, Choose] = () => new TimeAndDecades125(),
        [801, Fill] = () => new TimeAndDecades126(),
        [802, Choose] = () => new TimeAndDecades134(),
        [803, Fill] = () => new TimeAndDecades135(),
    };
}
