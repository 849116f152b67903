/*
 * Maps question 6589, a pictogram exercise, to a lambda that builds it.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    static readonly Section Grade3 = new()
    {
        // Pictograms
        [6589, Choose] = () => new DataProcessing3(),
    };
}
