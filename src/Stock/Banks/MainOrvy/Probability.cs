/*
 * Defines probability questions as a section of lambdas, each of which builds a topic class, with
 * its settings passed by position, when it is called. A key joins the question number with its
 * answer mode, and the settings have to agree with that mode. Inside this class the name
 * Probability is both this field and a question class: after new, C# looks only for types, so 2617
 * and 2619 build the class.
 */
using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In the Possibilities and Circular_sector entries the number before the name array is its
    /// length, such as 5 before five colours, so change both together; Lesson5_1_u12 follows the
    /// same rule. The first number after that array goes with the mode: 1 with ChooseFormula, 2
    /// with Either and 3 with FillWhere. The number before the length is 2 for FillWhere and 0
    /// otherwise, as 2574 and 2575 show with the same five colours. In 3242 and 3243 the two arrays
    /// have equal lengths, four and four, then three and three.
    /// </summary>
    static readonly Section Probability = new()
    {
        [2532, Choose] = () => new Lesson1Q13(),
        [2571, ChooseFormula] = () => new Possibilities("q2571", 1078, L(1, 9), 18, 0, 3, ["yellow2_1", "blue2_1", "pink2_1"], 1, 1, 1, null),
        [2572, FillWhere] = () => new Possibilities("q2572", 419, L(1, 9), 18, 2, 3, ["yellow2_1", "blue2_1", "pink2_1"], 3, 1, 1, null),
        [2573, Either] = () => new Possibilities("q2573", 1078, L(1, 9), 18, 0, 3, ["yellow1", "blue1", "pink1"], 2, 2, 1, null),
        [2574, ChooseFormula] = () => new Possibilities("q2574", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 1, null),
        [2575, FillWhere] = () => new Possibilities("q2575", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 1, 1, null),
        [2576, ChooseFormula] = () => new Possibilities("q2576", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 2, 1, null),
        [2577, FillWhere] = () => new Possibilities("q2577", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 2, 2, null),
        [2578, ChooseFormula] = () => new Possibilities("q2578", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 2, null),
        [2579, FillWhere] = () => new Possibilities("q2579", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 1, 2, null),
        [2580, Either] = () => new Possibilities("q2580", 1096, L(1, 10), 18, 0, 2, ["red2", "blue2"], 2, 2, 1, null),
        [2582, ChooseFormula] = () => new Possibilities("q2582", 1095, L(1, 10), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 1,
            "green2"),
        [2596, ChooseFormula] = () => new Circular_sector("q2596", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 1, 1),
        [2597, ChooseFormula] = () => new Circular_sector("q2597", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 3, 1),
        [2598, ChooseFormula] = () => new Circular_sector("q2598", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 2, 2),
        [2617, Choose] = () => new Probability("q2617", "qImg_1123", 1, 9, 2, "q2617_4", 3, "q2617_5", 4, "q2617_6", 0, "nothing", ["q2617_1", "q2617_2",
            "q2617_3", "nothing"]),
        [2619, Choose] = () => new Probability("q2619", "qImg_1125", 1, 10, 1, "q2619_2", 2, "q2619_3", 2, "q2619_4", 5, "q2619_5", ["circle", "not_circle",
            "yellow1", "not_yellow1"]),
        [2639, Choose] = () => new Lesson5_1_u12("q2639", 1131, L(3, 6), 4, ["red2", "blue2", "yellow2", "green2"]),
        [2640, Choose] = () => new Lesson5_1_u12("q2640", 1132, L(3, 6), 4, ["pink1", "blue1", "yellow1", "green1"]),
        [2641, Choose] = () => new Lesson5_1_u12("q2641", 1133, L(3, 6), 4, ["pink2", "blue2", "yellow2", "black2"]),
        [3242, Choose] = () => new Probabilitys("q3242", 1511, 8, ["qus_5", "qus_10", "qus_25", "qus_50"], ["a103_d", "a103_e", "a103_a", "a103_b"], 1),
        [3243, Choose] = () => new Probabilitys("q3243", 1515, 10, ["6-8-4-26-a", "6-8-4-26-b", "6-8-4-26-c"], ["red2", "blue2", "green2"], 2),
    };
}
