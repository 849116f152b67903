/*
 * Maps question numbers on measures to lambdas that build new question objects on each call, so no
 * question object is kept in the table. The names beside a number are the ways it can be asked;
 * here Write appears only together with Choose.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Number 144 hands seven new instances of one class to Variants, so one call constructs all
    /// seven, while the other entries construct a single object.
    /// </summary>
    static readonly Section Measures = new()
    {
        [1, Choose, Write] = () => new CubeQuestion(),
        [53, Choose, Write] = () => new Measure917(),
        [54, Choose] = () => new Measure915(),
        [55, Choose] = () => new Measure9114(),
        [71, Choose] = () => new Measure928(),
        [72, Choose] = () => new Measure9311(),
        [75, Choose, Write] = () => new Measure94(),
        [76, Choose] = () => new Measure9215(),
        [144, Choose] = () => Variants(new TimeAndDecades124(), new TimeAndDecades124(), new TimeAndDecades124(), new TimeAndDecades124(),
            new TimeAndDecades124(), new TimeAndDecades124(), new TimeAndDecades124()),
        [156, Choose] = () => new TimeAndDecades155(),
        [272, Choose] = () => new Measure1(),
        [275, Choose] = () => new Measure2(),
        [276, Choose, Write] = () => new Measure3(),
        [277, Choose, Write] = () => new Measure4(),
        [278, Choose, Write] = () => new Measure5(),
    };
}
