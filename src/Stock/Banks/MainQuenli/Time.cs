/*
 * Maps ids of time questions to lambdas, so that a question object is created only when its entry
 * is run.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// TimeAndDecades3407 serves 2782, 2784 and 3259 through its arguments alone, so a change to
    /// that class reaches all three ids.
    /// </summary>
    static readonly Section Time = new()
    {
        [2777, Choose] = () => new TimeAndDecades3403(),
        [2778, Choose, Write] = () => new TimeAndDecades3404(),
        [2779, Choose] = () => new TimeAndDecades3405(),
        [2780, Choose, Write] = () => new TimeAndDecades3406(),
        [2782, Choose, Write] = () => new TimeAndDecades3407(-1, -1, 0, "", true, -1, 0, 0),
        [2784, Choose, Write] = () => new TimeAndDecades3407(1, 25, 5, "q2784", false, -1, 0, 0),
        [2785, Choose, Write] = () => new TimeAndDecades3408(),
        [2798, Choose, Fill] = () => new TimeAndDecades3409(),
        [3259, Choose, Write] = () => new TimeAndDecades3407(-1, -1, 0, "q3259", true, 1, 1567, 1100),
        [4483, Fill] = () => new TimeToFraction(),
    };
}
