/*
 * Lists the questions of eight lessons and gives them no forms, so a number that no bank holds is
 * left out unless TakeForms brings a form for it.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade5Unit6 =>
    [
        new("S1_C5_U6_L1", 5, [73, 74, 78, 79, 80, 85]),
        new("S1_C5_U6_L2", 10, [86, 92, 95, 537, 538, 539]),
        new("S1_C5_U6_L3", 11, [102, 104, 105, 541]),
        new("S1_C5_U6_L4", 12, [106, 566]),
        new("S1_C5_U6_L5", 13, [109, 110, 111, 112, 567]),
        new("S1_C5_U6_L6", 14, [117]),
        new("S1_C5_U6_L7", 15, [118, 119, 546, 554]),
        new("S1_C5_U6_L8", 16, [120, 547, 559, 560, 561, 562, 591, 592, 593]),
    ];
}
