/*
 * Defines six lessons by name, server number and question numbers. Questions without a form here
 * come from the banks; a form given here wins over the bank's, and its lambda runs only when the
 * question is built.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The three forms have no variables and offer one wrong word beside the correct one, because
    /// Either asks for a choice of two.
    /// </summary>
    static LessonSet[] Grade4Unit5 =>
    [
        new("S1_C4_U5_L1", 149, [627, 628, 629, 630, 631, 632, 633, 634, 635, 636, 637, 638, 639, 640, 641, 642, 643, 644, 645, 646, 647, 648, 649, 650]),
        new("S1_C4_U5_L2", 150, [3273, 3274, 3275, 3276, 3277, 3278, 3279, 3280]),
        new("S1_C4_U5_L3", 151, [651, 652, 653, 654, 655, 656, 657, 658, 659, 660, 661, 662, 663, 664])
        {
            [659, Either] = () => Simple("q659", [], correct: Word("wrong"), wrong: [Word("correct")]),
        },
        new("S1_C4_U5_L4", 152, [665, 666, 667, 668, 669, 670, 671, 672, 673, 674, 675, 676, 677, 678, 679, 680, 681, 682, 683])
        {
            [681, Either] = () => Simple("q681", [], correct: Word("q681_dovar"), wrong: [Word("q681_mirut")], picture: 234),
        },
        new("S1_C4_U5_L5", 153, [684, 685, 686, 687, 688, 689, 690, 691, 692, 693, 694, 695])
        {
            [694, Either] = () => Simple("q694", [], correct: Word("verim"), wrong: [Word("kiset")], picture: 247),
        },
        new("S1_C4_U5_L6", 154, [700, 701, 702]),
    ];
}
