/*
 * Builds the lesson sets of one grade 2 unit about solids and attaches builders to a few of the
 * listed ids. Each builder is a lambda stored by id and answer kind, run when a question is
 * needed, and most use fixed answers with an empty variable list.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The text key need not match the id: 483 and 486 share q480, and 506 and 507 share q492, so
    /// editing such a text changes both questions. The picture number tells them apart and must
    /// agree with the answer.
    /// </summary>
    static LessonSet[] Grade2Unit8 =>
    [
        new("S1_C2_U8_L1", 135, [467, 468, 469, 470, 471, 472, 473, 474, 771, 772])
        {
            // The right option is fixed to Word("correct") and does not follow from the fraction
            // arguments, so changing them or the picture means rechecking it.
            [473, Either] = () => Fraction("q473", [F(0, 1, 5)], correct: Word("correct"), wrong: [Word("wrong")], picture: 133),
        },
        new("S1_C2_U8_L2", 136, [475, 476, 477, 478, 479, 773, 774, 775, 776, 777]),
        new("S1_C2_U8_L3", 137, [480, 481, 482, 483, 484, 485, 486, 487, 488, 489, 778, 779])
        {
            [483, Choose] = () => Simple("q480", [],
                correct: Word("cylinder"), wrong: [Word("sphere"), Word("pyramid"), Word("rectangular prism"), Word("cone"), Word("cube")], picture: 142),
            [486, Choose] = () => Simple("q480", [],
                correct: Word("cube"), wrong: [Word("sphere"), Word("pyramid"), Word("cylinder"), Word("cone"), Word("rectangular prism")], picture: 145),
        },
        new("S1_C2_U8_L4", 138, [490, 491, 492, 493, 494, 495, 496, 497, 498, 499, 500, 501, 502, 503, 504, 505, 506, 507, 508, 509, 510])
        {
            [506, Choose, Write] = () => Simple("q492", [], correct: "12", wrong: ["1", "2", "3", "0", "4"], picture: 144),
            [507, Choose, Write] = () => Simple("q492", [], correct: "12", wrong: ["1", "2", "3", "0", "4"], picture: 145),
        },
        new("S1_C2_U8_L5", 139, [511, 512, 513, 514, 515, 516, 780, 781, 782, 783]),
        new("S1_C2_U8_L6", 140, [517, 518, 519, 520, 521, 522, 523, 524, 525, 526, 527, 528, 529, 530, 531])
        {
            [531, Either] = () => Simple("q531", [], correct: Yes, wrong: [No]),
        },
        new("S1_C2_U8_L7", 141, [2290, 2291, 2292, 2293, 2294, 2295, 2296, 2297, 2298, 2299]),
    ];
}
