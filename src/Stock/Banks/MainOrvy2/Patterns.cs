/*
 * Pattern questions, each built afresh by its lambda; in Patterns_Coloring the third argument is 2
 * where Write is also allowed and 1 where only Choose is.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Patterns = new()
    {
        [4049, Choose] = () => new RepetitionImgAlgebraic(L(1, 6), L(0, 7), "q4049", "1826"),
        [4177, Choose, Write] = () => new Patterns_Coloring("q4177", "1883", 2, L(6, 21, 2), false),
        [4178, Choose] = () => new Patterns_Coloring("q4178", "1884", 1, null, false),
        [4179, Choose, Write] = () => new Patterns_Coloring("q4179", "1885", 2, L(6, 11, 2), true),
        [4180, Choose] = () => new Patterns_Coloring("q4180", "1886", 1, L(6, 11, 2), false),
    };
}
