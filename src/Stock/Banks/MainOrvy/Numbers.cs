/*
 * Maps two question numbers to lambdas that build them; 12345678 also stands in Others.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    static readonly Section Numbers = new()
    {
        [1944, Choose, Write] = () => new Substract2(),
        [12345678, Choose] = () => new Substract1(),
    };
}
