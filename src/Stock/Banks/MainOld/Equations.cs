/*
 * Maps question numbers to the classes that build the equations questions of the MainOld bank. The
 * lambdas delay construction, so a question object is made only when its entry is invoked.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Only 11 and 25 add Write to Choose. The gaps at 20 and 23 are numbers used by the Decimals
    /// and Geometry sections of this same class, so check those sections too before giving a
    /// question a new number.
    /// </summary>
    static readonly Section Equations = new()
    {
        [11, Choose, Write] = () => new Equations717(),
        [12, Choose] = () => new Equations716(),
        [13, Choose] = () => new Equations719(),
        [14, Choose] = () => new Equations7118(),
        [15, Choose] = () => new Equations714(),
        [16, Choose] = () => new Equations7110(),
        [17, Choose] = () => new Equations727(),
        [18, Choose] = () => new Equations726(),
        [19, Choose] = () => new Equations7213(),
        [21, Choose] = () => new Equations728(),
        [22, Choose] = () => new Equations724(),
        [24, Choose] = () => new Equations735(),
        [25, Choose, Write] = () => new Equations736(),
        [26, Choose] = () => new Equations7314(),
        [27, Choose] = () => new Equations739(),
        [28, Choose] = () => new Equations743(),
        [29, Choose] = () => new Equations744(),
    };
}
