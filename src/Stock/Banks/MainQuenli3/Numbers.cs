/*
 * Creates two lesson questions from topic classes, which get only a flag and a number.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    static readonly Section Numbers = new()
    {
        [6723, Choose, Write] = () => new CounterClass3Unit1Lesson1(true, 1),
        [6724, Choose, Write] = () => new ForkClass3Unit1Lesson1(true, 2),
    };
}
