/*
 * Maps two question numbers to lesson classes that build their own questions, without templates
 * here.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    static readonly Section Multiplication = new()
    {
        [2233, Fill] = () => new Lesson3_1(),
        [2234, Choose] = () => new Lesson3_2(),
    };
}
