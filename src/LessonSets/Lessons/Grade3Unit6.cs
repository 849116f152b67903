/*
 * Builds the lesson sets of one grade 3 unit and gives three picture questions fixed word answers.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The fourth set has an empty id list, so code walking the sets must accept one without
    /// questions.
    /// </summary>
    static LessonSet[] Grade3Unit6 =>
    [
        new("S1_C3_U6_L1", 156, [597, 598, 599, 600, 601, 602, 603, 604, 2130])
        {
            // All three builders share the text q597, so the picture decides the right word;
            // change them together.
            [599, Choose] = () => Simple("q597", [], correct: Word("wavy_ray"), wrong: [Word("ray"), Word("line"), Word("linesegment")], picture: 172),
            [601, Choose] = () => Simple("q597", [], correct: Word("wavy_line"), wrong: [Word("line"), Word("ray"), Word("linesegment")], picture: 174),
            [602, Choose] = () => Simple("q597", [], correct: Word("wavy_line"), wrong: [Word("linesegment"), Word("ray"), Word("line")], picture: 175),
        },
        new("S1_C3_U6_L2", 157, [606, 607, 608, 609, 610, 611, 612, 613, 614, 615]),
        new("S1_C3_U6_L3", 158, [616, 617, 618, 619, 620, 621, 622, 2131]),
        new("S1_C3_U6_L4", 159, []),
    ];
}
