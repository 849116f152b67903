using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>Questions that no lesson asks.</summary>
    static readonly Section Others = new()
    {
        // Others
        [299, Choose, Write] = () => new Decimals446("q299").AsDecimal(),
        [548, Choose] = () => new ChartQuestions(Template("q548", [L(1), L(1), L(3), L(4), L(5), L(2), L(6), L(2), L(1), L(0)], "5", ["4", "6", "3", "2", "7"],
            labels: Values(0..10)), chartList: LetteredPoints(new("q569_x", 0, 10), new("q569_y", 0, 10))),
        [816, MarkPoints] = () => new ClickPoint(),
    };
}
