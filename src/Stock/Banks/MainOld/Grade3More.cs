using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>Grade 3, units with few questions.</summary>
    static readonly Section Grade3More = new()
    {
        // Showing numbers
        [1, Choose, Write] = () => new CubeQuestion(),
    };
}
