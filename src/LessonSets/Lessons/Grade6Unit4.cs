/*
 * Lists six lessons for LessonSets.All and defines forms for questions on points, on moved points
 * and on halving or doubling a length. The key in brackets pairs a question number with the ways
 * to answer it, and its value is a function that builds the question. Inside a form, x0, x1 and so
 * on stand for the listed values by position.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The shifts in 819 to 821 are at least 3, so a wrong sign leads to a different point: with 1,
    /// 2, 3 and 4, question 819 has the correct answer -2,6 and the wrong ones -2,-2 and 4,6 and
    /// 4,-2. In 852, steps of 2 from 6 keep x0 even, so its half is whole. The last two lessons
    /// list no questions, but their entries keep ids 182 and 183 known to prepareQuestions, whose
    /// lookup throws for a missing id.
    /// </summary>
    static LessonSet[] Grade6Unit4 =>
    [
        new("S1_C6_U4_L1", 178, [804, 805, 806, 807, 808, 809, 810, 811, 812, 813, 814, 815, 816, 817, 818, 819, 820, 821, 822, 823])
        {
            // Questions 804 to 809 have no variable values, so their answers are fixed and must
            // match what picture 326 shows. Wrong answers swap the coordinates or change signs:
            // for 4,3 they are 3,4 and 4,-3 and 3,-4.
            [804, Choose] = () => Simple("q804", [], correct: "-3,3", wrong: ["3,-3", "-3,-3", "3,3"], picture: 326),
            [805, Choose] = () => Simple("q805", [], correct: "4,3", wrong: ["3,4", "4,-3", "3,-4"], picture: 326),
            [806, Choose] = () => Simple("q806", [], correct: "2,2", wrong: ["2,-2", "-2,2", "-2,-2"], picture: 326),
            [807, Choose] = () => Simple("q807", [], correct: "2,-4", wrong: ["2,4", "-2,4", "-2,-4"], picture: 326),
            [808, Choose] = () => Simple("q808", [], correct: "0,4", wrong: ["4,0", "0,-4", "-4,0"], picture: 326),
            [809, Choose] = () => Simple("q809", [], correct: "-4,-2", wrong: ["-2,-4", "-4,2", "2,-4"], picture: 326),
            [818, Choose] = () => new ChartQuestions(Template("q818", [L(0, 4), L(-3, 3), L(-3, 0), L(-3, 4)], "@x2@,@x3@", ["@x1@,@x0@", "@x0@ + 1,@x1@ + 1",
                "@x2@ + 1,@x3@ + 1"], labels: ["@x0@", "@x1@", "@x2@", "@x3@"]),
                chartList: LetteredPoints(new("q569_x", -4, 4), new("q569_y", -4, 4))),
            [819, Choose] = () => Simple("q819", [L(-3, 4), L(-3, 4), L(3, 8), L(3, 8)],
                correct: "@x0@ - @x2@,@x1@ + @x3@", wrong: ["@x0@ - @x2@,@x1@ - @x3@", "@x0@ + @x2@,@x1@ + @x3@", "@x0@ + @x2@,@x1@ - @x3@"]),
            [820, Choose] = () => Simple("q820", [L(-3, 4), L(-3, 4), L(3, 8), L(3, 8)],
                correct: "@x0@ + @x3@,@x1@ - @x2@", wrong: ["@x0@ - @x3@,@x1@ - @x2@", "@x0@ + @x3@,@x1@ + @x2@", "@x0@ - @x3@,@x1@ + @x2@"]),
            [821, Choose] = () => Simple("q821", [L(-3, 4), L(-3, 4), L(3, 8), L(3, 8)],
                correct: "@x0@ - @x2@,@x1@ - @x3@", wrong: ["@x0@ - @x2@,@x1@ + @x3@", "@x0@ + @x2@,@x1@ + @x3@", "@x0@ + @x2@,@x1@ - @x3@"]),
        },
        new("S1_C6_U4_L2", 179, [824, 825, 826, 832, 850])
        {
            [824, Choose] = () => Simple("q824", [L(3, 7), L(3, 7), L(-2, 7), L(-6, 7)],
                correct: "@x2@ - @x0@,@x3@ + @x1@", wrong: ["@x2@ - @x0@,@x3@ - @x1@", "@x2@ + @x0@,@x3@ + @x1@", "@x2@ + @x0@,@x3@ - @x1@"]),
        },
        new("S1_C6_U4_L3", 180, [869, 871, 872, 873, 874, 875, 876, 877, 878, 879, 888, 889]),
        new("S1_C6_U4_L4", 181, [852, 853, 854, 855, 856, 857, 858, 859, 860, 861, 862, 863, 864, 865, 866, 867, 868])
        {
            [852, Choose] = () => Simple("q852", [L(6, 21, 2)],
                correct: "#@x0@ / 2# mm", wrong: ["#@x0@ * 2# mm", "#@x0@ / 2 - 2# mm", "#@x0@ * 2 + 2# mm"], picture: 334, labels: ["#@x0@# mm"]),
            [853, Choose] = () => Simple("q853", [L(6, 21, 2)],
                correct: "#@x0@ * 2# km", wrong: ["#@x0@ / 2# km", "#@x0@ / 2 - 2# km", "#@x0@ * 2 + 2# km"], picture: 335, labels: ["#@x0@# km"]),
        },
        new("S1_C6_U4_L5", 182, []),
        new("S1_C6_U4_L6", 183, []),
    ];
}
