/*
 * Lists five lessons with their question ids; question 343 alone gets a builder here, which passes
 * the same id on to Banks.Build.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade4Unit6 =>
    [
        new("S1_C4_U6_L1", 62, [308, 309, 310, 311, 312]),
        new("S1_C4_U6_L2", 63, [329, 330, 331]),
        new("S1_C4_U6_L3", 64, [332, 333, 334]),
        new("S1_C4_U6_L4", 65, [337, 338, 339, 340]),
        new("S1_C4_U6_L5", 66, [341, 342, 343])
        {
            [343, Either] = () => Banks.Build(343),
        },
    ];
}
