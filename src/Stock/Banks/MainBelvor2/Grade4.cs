/*
 * Defines two bar chart questions whose answers are sums of five drawn bar heights, x0 to x4. Both
 * draw from the same ranges and reuse the q6648 texts for the bars, so editing those texts changes
 * 6650 as well.
 */
namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    /// <summary>
    /// With heights 1, 1, 8, 4, 1, question 6648 expects 15 and offers 10, 14 and 17 as wrong
    /// answers, while 6650 adds only the last two bars and expects 5 against 6, 11 and 15. There
    /// are five draws for five groups, and no draw has an upper bound above 10, which stays under
    /// the bars' limit of 12.
    /// </summary>
    static readonly Section Grade4 = new()
    {
        // Bar charts
        [6648, Choose] = () => new BarQuestions(Template("q6648", [L(1, 5, 2), L(1, 10, 2), L(8, 10, 2), L(4, 8, 2), L(1, 5, 2)],
            "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@#", ["#@x0@ + @x1@ + @x2@#", "#@x0@ + @x1@ + @x2@ + @x3@#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + 2#"],
            labels: Values(0..5)),
            barList: Bars("q6648_1", "q6648_2", groups: ["1-5", "6-15", "16-20", "21-35", "36-40"], sorts: [Word("q6648_3")], parts: 6, to: "12"),
            checkLimInLabels: false),
        [6650, Choose] = () => new BarQuestions(Template("q6650", [L(1, 5, 2), L(1, 10, 2), L(8, 10, 2), L(4, 8, 2), L(1, 5, 2)], "#@x3@ + @x4@#",
            ["#@x0@ + @x3@ + @x4@#", "#@x0@ + @x1@ + @x2@ + @x4@#", "#@x0@ + @x1@ + @x2@ + @x3@ + @x4@#"], labels: Values(0..5)),
            barList: Bars("q6648_1", "q6648_2", groups: ["1-5", "6-15", "16-20", "21-35", "36-40"], sorts: [Word("q6648_3")], parts: 6, to: "12"),
            checkLimInLabels: false),
    };
}
