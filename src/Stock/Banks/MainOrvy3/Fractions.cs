/*
 * Two fraction questions; Fraction457 takes no arguments, so its id stands only in the key.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Fractions = new()
    {
        [6798, Fill] = () => new setting_line_New("q6798", "TFPrefab_729Q", "TFPrefab_729A", 2),
        [6885, Either] = () => new Fraction457(),
    };
}
