/*
 * Lists four lessons for LessonSets.All and builds questions 2826 and 2827 from ranges of numbers.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 2827, x0=3 and x1=5 give the label l0=15, the correct answer 5 and the wrong answers 45,
    /// 18 and 12.
    /// </summary>
    static LessonSet[] Grade5Unit7 =>
    [
        new("S1_C5_U7_L1", 1, [11, 12, 13, 14, 15, 16, 2820, 2821, 2822, 2823]),
        new("S1_C5_U7_L2", 2, [17, 18, 19, 21, 22, 2824, 2825, 2826])
        {
            [2826, Either] = () => Simple("q2826", [L(30, 40), L(10, 30)], correct: "#@x0@ - @x1@#", wrong: ["#@x0@ + @x1@#"]),
        },
        new("S1_C5_U7_L3", 78, [24, 25, 26, 27]),
        new("S1_C5_U7_L4", 79, [28, 29, 568, 2217, 2218, 2827])
        {
            [2827, Choose, Write] = () => Simple("q2827", [L(3, 8), L(4, 8)],
                correct: "#@x1@#", wrong: ["#@l0@ * @x0@#", "#@l0@ + @x0@#", "#@l0@ - @x0@#"], labels: ["#@x0@ * @x1@#"]),
        },
    ];
}
