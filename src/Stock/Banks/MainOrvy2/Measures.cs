/*
 * Builds the single measuring question, handing its eight text keys over in numbered order.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Measures = new()
    {
        [4335, Fill] = () => new Lesson1Q25("q4335", "746", ["q4335_1", "q4335_2", "q4335_3", "q4335_4", "q4335_5", "q4335_6", "q4335_7", "q4335_8"]),
    };
}
