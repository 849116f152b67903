/*
 * Maps twelve question numbers about time to the classes that build them, as one section of the
 * MainBelvor bank. Each key pairs a number with one or two answer modes, and the lambda behind it
 * creates the question when it is called.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    /// <summary>
    /// Class numbers don't follow key order: 2401 builds TimeAndDecades3204 and 2403 builds 3202,
    /// so look a question up by its key. Initialising this field stores the lambdas only; no
    /// question constructor runs until a lambda is invoked.
    /// </summary>
    static readonly Section Time = new()
    {
        [2301, Choose] = () => new TimeAndDecades3101(),
        [2360, Fill] = () => new TimeAndDecades3102(),
        [2368, Choose, Write] = () => new TimeAndDecades3201(),
        [2374, Either] = () => new TimeAndDecades3301(),
        [2401, Choose] = () => new TimeAndDecades3204(),
        [2402, Fill] = () => new TimeAndDecades3203(),
        [2403, Choose] = () => new TimeAndDecades3202(),
        [2408, Fill] = () => new TimeAndDecades3205(),
        [2409, Either, Write] = () => new TimeAndDecades3302(),
        [2493, Choose] = () => new TimeAndDecades3401(),
        [2495, Choose] = () => new TimeAndDecades3402(),
        [2713, Choose] = () => new TimeAndDecades2901(),
    };
}
