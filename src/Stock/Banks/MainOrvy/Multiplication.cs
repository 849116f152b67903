/*
 * Maps question 1947 to a lambda that builds a new Multiplication1 on each call.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    static readonly Section Multiplication = new()
    {
        [1947, Choose] = () => new Multiplication1(),
    };
}
