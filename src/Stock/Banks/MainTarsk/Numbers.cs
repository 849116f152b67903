/*
 * Maps question numbers to factories for questions on numbers, each made by its own class rather
 * than from a template here.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// The words after the number are the ways of answering, so 1644, 1645, 1654 and 1743 can be
    /// both chosen and written.
    /// </summary>
    static readonly Section Numbers = new()
    {
        [1644, Choose, Write] = () => new BoxesClass3Unit1Lesson1(),
        [1645, Choose, Write] = () => new CounterClass3Unit1Lesson1(false, 0),
        [1654, Choose, Write] = () => new ForkClass3Unit1Lesson1(false, 0),
        [1684, Choose] = () => new indianNumbersClass3Unit1Lesson7(),
        [1743, Choose, Write] = () => new ArabicNumbersClass3Unit1Lesson7(),
        [1873, Either] = () => new PrimeNumber1(),
        [1875, Choose] = () => new PrimeNumber2(),
    };
}
