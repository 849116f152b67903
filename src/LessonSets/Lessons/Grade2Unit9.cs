/*
 * Builds the lesson sets of one grade 2 unit and attaches builders to two of them, one dealing
 * with fixed facts and one with division. Each builder is a lambda stored under a listed id and
 * its answer kinds, and it creates the question when called. Where one id needs several fixed
 * versions, Variants groups complete Simple questions under that id.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 2792 the label and the answers belong together: q2792_1 goes with 20 and q2792_2 with 10,
    /// so move them as a pair. In 2796 the right word flips with the number, equals for 100 and
    /// q2796_2 for 1000. Questions 151 to 155 share the text q151 and differ in picture and
    /// divisor. The step in 151 keeps the quotient whole: x0 = 45 gives 9, with 10 and 8 among the
    /// wrong answers.
    /// </summary>
    static LessonSet[] Grade2Unit9 =>
    [
        new("S1_C2_U9_L1", 33, [136, 143]),
        new("S1_C2_U9_L2", 34, [800, 801, 2711, 2713]),
        new("S1_C2_U9_L3", 35, [802, 803, 2712, 2791]),
        new("S1_C2_U9_L4", 36, [144, 2714, 2792, 2796])
        {
            [2792, Choose, Write] = () => Variants(
                Simple("q2792", [], correct: "20", wrong: ["10", "25", "50"], labels: [Word("q2792_1")]),
                Simple("q2792", [], correct: "10", wrong: ["20", "25", "5"], labels: [Word("q2792_2")]),
                Simple("q2792", [], correct: "4", wrong: ["2", "5", "8"], labels: [Word("q2792_3")]),
                Simple("q2792", [], correct: "2", wrong: ["1", "4", "8"], labels: [Word("q2792_4")])),
            [2796, Either] = () => Variants(
                Simple("q2796", [L(100)], correct: Word("equals"), wrong: [Word("q2796_1")], picture: 1228, labels: ["##@x0@"]),
                Simple("q2796", [L(1000)], correct: Word("q2796_2"), wrong: [Word("equals")], picture: 1228, labels: ["##@x0@"])),
        },
        new("S1_C2_U9_L5", 37, [151, 152, 153, 154, 155, 156, 2797])
        {
            [151, Choose, Write] = () => Simple("q151", [L(20, 200, 5)],
                correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 1", "(@x0@ / 5) - 1", "@x0@ / 10", "(@x0@ / 10) + 1", "(@x0@ / 5) + 2"], picture: 57),
            [152, Choose] = () => Simple("q151", [L(20, 200, 10)],
                correct: "@x0@ / 10", wrong: ["(@x0@ / 10) + 1", "(@x0@ / 10) - 1", "@x0@ / 5", "(@x0@ / 5) + 1", "(@x0@ / 10) + 2"], picture: 58),
            [153, Choose] = () => Simple("q151", [L(20, 200, 20)],
                correct: "@x0@ / 20", wrong: ["(@x0@ / 20) + 1", "(@x0@ / 20) - 1", "@x0@ / 10", "(@x0@ / 10) + 1", "@x0@ / 5"], picture: 59),
            [154, Choose] = () => Simple("q151", [L(20, 300, 50)],
                correct: "@x0@ / 50", wrong: ["(@x0@ / 50) + 1", "(@x0@ / 50) - 1", "@x0@ / 20", "(@x0@ / 10) + 1", "(@x0@ / 50) + 2"], picture: 60),
            [155, Choose] = () => Simple("q151", [L(20, 200)],
                correct: "@x0@ / 1", wrong: ["(@x0@ / 1) + 1", "(@x0@ / 1) - 1", "@x0@ / 10", "(@x0@ / 5) + 1", "(@x0@ / 1) + 2"], picture: 61),
        },
    ];
}
