/*
 * Lists eight lessons with their ids and question numbers for LessonSets.All, and defines question
 * 538 here as a choice between fraction formulas.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 538 the correct formula and the first wrong one differ just by the final simply step on
    /// r0, while f1 appears in wrong formulas alone.
    /// </summary>
    static LessonSet[] Grade5Unit6 =>
    [
        new("S1_C5_U6_L1", 5, [73, 74, 78, 79, 80, 85]),
        new("S1_C5_U6_L2", 10, [86, 92, 95, 537, 538, 539])
        {
            [538, ChooseFormula] = () => Fraction("q537", [F(new LimitationDecimal(30, 60, 1, 3, 1, domin: false), 0, 1), F(0..0, 1, 10)],
                correct: "#@f0@ dictofrc @f0@,@r0@ simply @r0@#", wrong: ["#@f0@ dictofrc @f0@#", "#@f0@ dictofrc @f0@,@r0@ / @f1@,@r1@ delzeroz @r1@#", "",
                    "#@f0@ dictofrc @f0@,@r0@ * @f1@#"],
                asTexts: true),
        },
        new("S1_C5_U6_L3", 11, [102, 104, 105, 541]),
        new("S1_C5_U6_L4", 12, [106, 566]),
        new("S1_C5_U6_L5", 13, [109, 110, 111, 112, 567]),
        new("S1_C5_U6_L6", 14, [117]),
        new("S1_C5_U6_L7", 15, [118, 119, 546, 554]),
        new("S1_C5_U6_L8", 16, [120, 547, 559, 560, 561, 562, 591, 592, 593]),
    ];
}
