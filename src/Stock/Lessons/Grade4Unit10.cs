/*
 * Describes the five lessons of a unit, giving each its question numbers and, in lessons 2, 4 and
 * 5, lambdas that build some of them. The number list goes to the constructor and alone feeds the
 * lookup in haveAnyOfThisQus, so the number of a new builder must be in it too. Each read of the
 * property creates the lessons again.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade4Unit10 =>
    [
        new("S1_C4_U10_L1", 57, [279, 281, 724, 725, 3167, 3170, 3176, 3177, 3186]),
        new("S1_C4_U10_L2", 58, [282, 286, 731, 732, 733, 734, 735, 736, 737, 738, 739])
        {
            [286, Choose, Write] = () => Simple("q286", [L(6, 11), L(1, 4)], correct: "@x0@ - @x1@", wrong: ["@x0@", "@x0@ - @x1@ - 2", "@x0@ + @x1@"]),
        },
        new("S1_C4_U10_L3", 59, [287, 288, 740, 741, 742, 743, 744, 745, 746, 747, 748, 3191, 3192, 3193, 3207, 3208, 3210, 3211, 3212, 3213, 3214, 3215,
            3216, 3217]),
        new("S1_C4_U10_L4", 60, [289, 290, 291, 749, 750, 751, 752, 753, 754, 755, 756, 757, 3222, 3223, 3226, 3229, 3232, 3236])
        {
            [290, Choose, Write] = () => Simple("q290", [L(15, 20), L(1, 12)],
                correct: "@x0@ - 1", wrong: ["@x0@", "@x0@ + 1", "@x1@", "@x0@ - 2", "@x0@ + 2"]),
            [3236, Choose] = () => Variants(
                Simple("q3236_1", [L(1, 10)], correct: Word("q291_impossible"), wrong: [Word("q291_maybe"), Word("q291_sure"), Neither], picture: 1495),
                Simple("q3236_2", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1495),
                Simple("q3236_3", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1495)),
        },
        new("S1_C4_U10_L5", 61, [292, 293, 294, 295, 758, 759, 760, 761])
        {
            [758, Choose, Write] = () => Simple("q758", [L(6, 10), L(4, 7), L(2, 5)],
                correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"]),
            [760, Choose, Write] = () => Simple("q760", [L(4, 7), L(6, 10), L(2, 5)],
                correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"]),
        },
    ];
}
