/*
 * Describes one unit's lessons and attaches question recipes to some of their ids. A recipe names
 * its random values first, derives others from them with Is, and then states the correct and wrong
 * answers as expressions or as looked-up words. Variants groups alternative recipes under one id,
 * so that the right answer is not tied to one fixed wording.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 261, x3 joins the first and third values, so 15 and 4 give 19 and the answer 19 / 100 =
    /// 0.19. In 2771 both variants derive the same numbers, 200 giving 2 and 20, but swap the right
    /// and wrong words. The 2772 variants also swap them, because the shown result is off by one in
    /// opposite directions: from 5, 5 * 100 / 5 is 100, shown as 101 or as 99. Edit such pairs
    /// together.
    /// </summary>
    static LessonSet[] Grade4Unit7 =>
    [
        new("S1_C4_U7_L1", 51, [192, 193, 194, 195, 196, 197, 198, 199, 200, 344, 2516, 2517, 2623, 2637, 2638, 2688]),
        new("S1_C4_U7_L2", 52, [261, 262, 263, 264, 265, 266, 267, 280, 2685, 2686, 2687])
        {
            [261, Choose, Write] = () => Simple("q261", [L(15, 90, 10), L(100), L(1, 10), Is("#@x0@+@x2@#")],
                correct: "@x3@ / @x1@", wrong: ["(@x3@*10 / @x1@)", "(@x3@ / @x1@*10)", "(@x3@*100) / @x1@"]),
        },
        new("S1_C4_U7_L3", 53, [283, 284, 285, 296, 2594, 2595, 2692]),
        new("S1_C4_U7_L4", 54, [297, 298, 2693, 2734]),
        new("S1_C4_U7_L5", 392, [299, 300, 2737, 2771, 2772, 2773])
        {
            [2771, Either] = () => Variants(
                Simple("q2771_1", [L(100, 300, 15), Is("@x0@/100"), Is("@x0@/10")], correct: Word("q2771_3"), wrong: [Word("q2771_4")]),
                Simple("q2771_2", [L(100, 300, 15), Is("@x0@/100"), Is("@x0@/10")], correct: Word("q2771_4"), wrong: [Word("q2771_3")])),
            [2772, Either] = () => Variants(
                Simple("q2772", [Decimal(5, 50, 2, 5), Is("(@x0@*100/5)+1")], correct: Word("q2772_2"), wrong: [Word("q2772_1")]),
                Simple("q2772", [Decimal(5, 50, 2, 5), Is("(@x0@*100/5)-1")], correct: Word("q2772_1"), wrong: [Word("q2772_2")])),
        },
        new("S1_C4_U7_L6", 55, [268, 269, 270, 271, 2694, 2695, 2696, 2697, 2698, 2701])
        {
            [270, Choose] = () => Simple("q271", [Decimal(50, 75, 2), Decimal(30, 49, 2)],
                correct: "'" + Term("secTime") + "'",
                wrong: ["'" + Term("firstTime") + " '", "'" + Term("equals") + "'", "", "'" + Term("nonOfChoises") + "'"]),
            [271, Choose] = () => Simple("q270", [Decimal(50, 72, 2), Decimal(30, 49, 2)],
                correct: "'" + Term("firstTime") + "'",
                wrong: ["'" + Term("secTime") + " '", "'" + Term("equals") + "'", "", "'" + Term("nonOfChoises") + "'"]),
        },
        new("S1_C4_U7_L7", 56, [273, 274]),
    ];
}
