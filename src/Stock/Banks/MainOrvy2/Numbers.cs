/*
 * Builds one number question that can be answered by choosing or writing.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    static readonly Section Numbers = new()
    {
        [5544, Choose, Write] = () => new Class3Unit1Lesson2("q5544", "qImg_2551"),
    };
}
