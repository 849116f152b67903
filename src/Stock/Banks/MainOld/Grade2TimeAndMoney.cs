/*
 * Registers questions on the calendar, the clock, coins and dinars in a static Section keyed by
 * question number and answer mode. Most calendar, clock and coin lambdas only create a topic
 * object, while five of the dinar entries use Simple with a drawn amount and division formulas.
 * Each lambda builds its question when called, not when the field is initialised.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Entries 151 to 155 share the text q151 and differ in divisor and picture, so those two must
    /// be changed together. The range starts at a multiple of the divisor and steps by it, or by a
    /// whole multiple, which keeps the division exact: 153 draws 40, 60, 80 and so on, and 40 gives
    /// 2 as correct with 3, 1, 4, 5 and 8 as wrong. Another start or step could leave a fraction.
    /// Calling the lambda of 144 creates seven separate objects of one type before Variants
    /// receives them.
    /// </summary>
    static readonly Section Grade2TimeAndMoney = new()
    {
        // Months and the calendar
        [136, Choose] = () => new TimeAndDecades114(),
        [143, Choose] = () => new TimeAndDecades115(),

        // Telling the time
        [800, Choose] = () => new TimeAndDecades125(),
        [801, Fill] = () => new TimeAndDecades126(),

        // Quarter hours
        [802, Choose] = () => new TimeAndDecades134(),
        [803, Fill] = () => new TimeAndDecades135(),

        // Coins
        [144, Choose] = () => Variants(
            new TimeAndDecades124(),
            new TimeAndDecades124(),
            new TimeAndDecades124(),
            new TimeAndDecades124(),
            new TimeAndDecades124(),
            new TimeAndDecades124(),
            new TimeAndDecades124()),

        // Dinars
        [151, Choose, Write] = () => Simple("q151", [L(20, 101, 5)],
            correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 1", "(@x0@ / 5) - 1", "#@x0@ / 10##DF", "#@x0@ / 10 + 1##DF", "(@x0@ / 5) + 2"], picture: 57),
        [152, Choose] = () => Simple("q151", [L(20, 101, 10)],
            correct: "@x0@ / 10", wrong: ["(@x0@ / 10) + 1", "(@x0@ / 10) - 1", "@x0@ / 5", "(@x0@ / 5) + 1", "(@x0@ / 10) + 2"], picture: 58),
        [153, Choose] = () => Simple("q151", [L(40, 101, 20)],
            correct: "@x0@ / 20", wrong: ["(@x0@ / 20) + 1", "(@x0@ / 20) - 1", "@x0@ / 10", "(@x0@ / 10) + 1", "@x0@ / 5"], picture: 59),
        [154, Choose] = () => Simple("q151", [L(100, 251, 50)],
            correct: "@x0@ / 50", wrong: ["(@x0@ / 50) + 1", "(@x0@ / 50) - 1", "@x0@ / 10", "(@x0@ / 10) + 1", "(@x0@ / 50) + 2"], picture: 60),
        [155, Choose] = () => Simple("q151", [L(20, 101)],
            correct: "@x0@ / 1", wrong: ["(@x0@ / 1) + 1", "(@x0@ / 1) - 1", "(@x0@ / 1) + 2", "(@x0@ / 1) + 3", "(@x0@ / 1) - 2"], picture: 61),
        [156, Choose] = () => new TimeAndDecades155(),
    };
}
