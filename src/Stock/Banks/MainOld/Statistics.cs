/*
 * Maps question numbers on statistics, charts and data to lambdas that create the question when
 * called, so each call gets new objects. The names beside a number say how it can be asked, and
 * Write appears only together with Choose.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Class names differ in case, and C# treats statistics10 and Statistics101 as unrelated names,
    /// so keep the first letter as it stands. Suffixes do not give the question number: 90 builds
    /// statistics5 and 703 builds statistics13. Number 94 constructs both statistics8 and
    /// statistics81 on a call and passes them to Variants.
    /// </summary>
    static readonly Section Statistics = new()
    {
        [9, Choose] = () => new AmmanAjlounRain(),
        [84, Choose, Write] = () => new statistics1(),
        [87, Choose, Write] = () => new statistics2(),
        [88, Choose] = () => new statistics3(),
        [90, Choose] = () => new statistics5(),
        [91, Choose, Write] = () => new statistics6(),
        [93, Choose] = () => new statistics7(),
        [94, Choose, Write] = () => Variants(new statistics8(), new statistics81()),
        [101, Choose, Write] = () => new statistics9(),
        [103, Choose] = () => new statistics10(),
        [107, Choose, Write] = () => new statistics11(),
        [108, Choose] = () => new statistics12(),
        [279, Choose, Write] = () => new Statistics101(),
        [281, Choose, Write] = () => new Statistics102(),
        [282, Choose] = () => new Statistics103(),
        [287, Choose] = () => new Statistics104(),
        [288, Choose] = () => new Statistics105(),
        [558, Choose] = () => new chart1(),
        [696, Choose] = () => new Data1(),
        [697, Choose, Write] = () => new Data2(),
        [698, Choose] = () => new Data3(),
        [699, Choose, Write] = () => new Data4(),
        [703, Either] = () => new statistics13(),
        [724, Choose, Write] = () => new Statistics107(),
        [725, Choose, Write] = () => new Statistics108(),
    };
}
