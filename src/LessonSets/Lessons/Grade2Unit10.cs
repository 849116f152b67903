/*
 * Lists the four lessons of unit 10 in grade 2, which ask for units of mass and volume. The first
 * two lessons have only question numbers; the other two also link each number to a lambda that
 * builds a question with fixed answers and a picture.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The value lists are empty, so the answers are the same each time. Several questions share
    /// one text key: q169 serves 169 to 172, so a change to that text reaches four questions. The
    /// picture then matters: 174 and 175 have the same text and answers and differ only in pictures
    /// 79 and 80.
    /// </summary>
    static LessonSet[] Grade2Unit10 =>
    [
        new("S1_C2_U10_L1", 41, [2661, 2664, 2669, 3241]),
        new("S1_C2_U10_L2", 42, [2660, 2665, 2666, 2667, 2668]),
        new("S1_C2_U10_L3", 43, [167, 168, 169, 170, 171, 172])
        {
            [167, Choose] = () => Simple("q167", [], correct: "'g'", wrong: ["'kg'", "'L'", "", "'m'"], picture: 71),
            [168, Choose] = () => Simple("q167", [], correct: "'g'", wrong: ["'kg'", "'L'", "'mL'"], picture: 73),
            [169, Choose] = () => Simple("q169", [], correct: "'2 kg'", wrong: ["'2 g'", "'2 L'", "'2 mL'"], picture: 74),
            [170, Choose] = () => Simple("q169", [], correct: "'3 kg'", wrong: ["'3 g'", "", "'3 mL'", "", "'3 cm'"], picture: 75),
            [171, Choose] = () => Simple("q169", [], correct: "'10 g'", wrong: ["'10 kg'", "", "'10 mL'", "", "'10 cm'"], picture: 76),
            [172, Choose] = () => Simple("q169", [], correct: "'20 g'", wrong: ["'20 kg'", "", "'20 mL'", "'20 m'"], picture: 77),
        },
        new("S1_C2_U10_L4", 44, [173, 174, 175, 176, 177, 178, 179])
        {
            [173, Choose] = () => Simple("q173", [], correct: "'L'", wrong: ["'mL'", "'m'", "'cm'"], picture: 78),
            [174, Choose] = () => Simple("q173", [], correct: "'mL'", wrong: ["'L'", "'m'", "'cm'"], picture: 79),
            [175, Choose] = () => Simple("q173", [], correct: "'mL'", wrong: ["'L'", "'m'", "'cm'"], picture: 80),
            [176, Choose] = () => Simple("q176", [], correct: "'1 L'", wrong: ["'10 mL'", "'20 L'", "", "", "'1 mL'"], picture: 81),
            [177, Choose] = () => Simple("q176", [], correct: "'2 L'", wrong: ["'2 mL'", "'200 L'", "'2 cm'", "", "'20 mL'"], picture: 82),
            [178, Choose] = () => Simple("q176", [], correct: "'5 L'", wrong: ["'5 mL'", "'500 L'", "'5 cm'", "", "'500 mL'"], picture: 83),
            [179, Choose] = () => Simple("q176", [], correct: "'5 mL'", wrong: ["'5 L'", "'50 L'", "'5 cm'", "", "'500 mL'"], picture: 84),
        },
    ];
}
