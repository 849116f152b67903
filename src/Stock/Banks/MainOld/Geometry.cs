/*
 * Maps question numbers to the classes that build the geometry questions of the MainOld bank,
 * including reflection and shifting. Each lambda creates its question when called, and a
 * constructor argument lets one class serve more than one question or variant.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Eng816 serves two separate numbers, 39 with argument 1 and 2805 with argument 2, while
    /// Eng834 has both of its forms joined under 47 through Variants. A change to either class
    /// therefore reaches both uses. Only 52 allows Choose with Write; 23, 41 and 702 use Either.
    /// </summary>
    static readonly Section Geometry = new()
    {
        [23, Either] = () => new Eng812(1),
        [30, Choose] = () => new Eng844(),
        [31, Choose] = () => new Eng846(),
        [32, Choose] = () => new Eng854(),
        [33, Choose] = () => new Eng856(),
        [34, Choose] = () => new Eng829(),
        [35, Choose] = () => new Eng827(),
        [36, Choose] = () => new Eng8510(),
        [37, Choose] = () => new Eng8612(),
        [38, Choose] = () => new Eng866(),
        [39, Choose] = () => new Eng816(1),
        [40, Choose] = () => new Eng818(),
        [41, Either] = () => new Eng826(),
        [42, Choose] = () => new Eng877(),
        [43, Choose] = () => new Eng8212(),
        [44, Choose] = () => new Eng8215(),
        [45, Choose] = () => new Eng8722(),
        [46, Choose] = () => new Eng838(),
        [47, Choose] = () => Variants(new Eng834(1), new Eng834(2)),
        [48, Choose] = () => new Eng839(),
        [49, Choose] = () => new Eng828(),
        [50, Choose] = () => new Eng8210(),
        [51, Choose] = () => new Eng8211(),
        [52, Choose, Write] = () => new Eng825(),
        [702, Either] = () => new Reflect2(),
        [832, Choose] = () => new Shifting1(),
        [2805, Choose] = () => new Eng816(2),
    };
}
