/*
 * Maps question numbers to lambdas that create a new pattern question on each call, with the
 * allowed ways of asking beside the number.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Numbers run as 300 plus the class suffix up to Patterns7 at 307, then as 305 plus the
    /// suffix, so Patterns8 is 313.
    /// </summary>
    static readonly Section Patterns = new()
    {
        [301, Choose, Write] = () => new Patterns1(),
        [302, Choose] = () => new Patterns2(),
        [303, Choose, Write] = () => new Patterns3(),
        [304, Choose, Write] = () => new Patterns4(),
        [305, Choose] = () => new Patterns5(),
        [306, Choose] = () => new Patterns6(),
        [307, Choose] = () => new Patterns7(),
        [313, Choose, Write] = () => new Patterns8(),
        [314, Choose] = () => new Patterns9(),
        [315, Choose, Write] = () => new Patterns10(),
    };
}
