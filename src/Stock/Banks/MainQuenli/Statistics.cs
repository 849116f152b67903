/*
 * Offers one question, id 6291, as Variants over two Statistics110 instances.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Statistics = new()
    {
        [6291, Choose] = () => Variants(new Statistics110(), new Statistics110()),
    };
}
