/*
 * Maps question numbers to lambdas that create a new multiplication question, or for 166 a
 * Devide1, on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// The numbers have gaps, so a class cannot be found by counting: multibly4 is 116 but
    /// multibly5 is 121.
    /// </summary>
    static readonly Section Multiplication = new()
    {
        [113, Choose] = () => new multibly1(),
        [114, Choose] = () => new multibly2(),
        [115, Choose, Write] = () => new multibly3(),
        [116, Choose] = () => new multibly4(),
        [121, Choose] = () => new multibly5(),
        [123, Choose] = () => new multibly6(),
        [125, Choose] = () => new multibly7(),
        [126, Choose] = () => new multibly8(),
        [166, Choose] = () => new Devide1(),
    };
}
