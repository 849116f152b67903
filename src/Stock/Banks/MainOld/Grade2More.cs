using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>Grade 2, units with few questions.</summary>
    static readonly Section Grade2More = new()
    {
        // Reading tables
        [696, Choose] = () => new Data1(),
        [697, Choose, Write] = () => new Data2(),
        [698, Choose] = () => new Data3(),
        [699, Choose, Write] = () => new Data4(),
    };
}
