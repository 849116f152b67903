/*
 * Probability questions about red, green and yellow, asked by formula choice or by filling in.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>
    /// The same four entries stand in Grade7StatisticsAndProbability, so make an edit in both
    /// places to keep them alike.
    /// </summary>
    static readonly Section Probability = new()
    {
        [5392, ChooseFormula] = () => new Possibilities("q5392", 2484, L(1, 9), 18, 0, 3, ["red2", "green2", "yellow2"], 1, 1, 1, null),
        [5393, FillWhere] = () => new Possibilities("q5393", 872, L(1, 9), 18, 2, 3, ["red2", "green2", "yellow2"], 3, 1, 1, null),
        [5394, ChooseFormula] = () => new Possibilities("q5394", 2484, L(1, 9), 18, 0, 3, ["red2", "green2", "yellow2"], 1, 2, 1, null),
        [5395, FillWhere] = () => new Possibilities("q5395", 872, L(1, 9), 18, 2, 3, ["red2", "green2", "yellow2"], 3, 2, 2, null),
    };
}
