namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Expression-bodied, so each read builds a new array with new sets and lambdas; a change made
    /// to one result does not reach the next read.
    /// </summary>
    static LessonSet[] Grade4Unit4 =>
    [
        new("S1_C4_U4_L1", 279, [1782, 1783, 1784, 1785, 1787, 1788, 1789, 1790, 1791, 1792, 1793, 1794, 1795, 1796, 1797, 1798])
        {
            // The nine values cover three groups by three sorts. Positions 0, 4 and 8 get 50 to
            // 300 and the rest are zero, so a group has a single nonzero bar whichever way the
            // grid is read. The axis must suit the values: 350 over 7 parts gives marks of 50, the
            // same as the step in L.
            [1792, Either] = () => new BarQuestions(Template("q1792", [L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50), L(0), L(0), L(0),
                L(50, 300, 50)], Yes, [No], labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#", "#@x6@#", "#@x7@#", "#@x8@#"]),
                barList: Bars("q1791_x", "q1791_y", groups: Words("q1791", "x1 x2 x3"),
                    sorts: Words("q1791", "x1 x2 x3"), parts: 7, to: "350", title: "q1791_t"),
                checkLimInLabels: false),
            [1797, Either] = () => Simple("q1797", [L(20, 80, 10)], correct: Yes, wrong: [No], picture: 723),
            [1798, Either] = () => Simple("q1798", [L(1, 10, 2), L(1, 10, 2), L(100, 1000, 100)],
                correct: Word("personC"), wrong: [Word("personD")], labels: ["#@x0@ + (@x1@ * 10 + 10) + @x2@#", "#@x0@#", "#@x1@ + 1#"]),
        },
        new("S1_C4_U4_L2", 280, [3291, 3292, 3293, 3294, 3295, 3296, 3297, 3298])
        {
            [3296, FillInAnyOrder] = () => new FactorsQuestion(Template("q3296", [L(11, 76, 5)], "@x0@", [], widget: 494)),
            [3297, FillInAnyOrder] = () => Boxes("q3297", 495, [L(4, 9, 2), L(4, 9, 2)], answers: ["@x0@", "@x1@"], labels: ["@x0@ * @x1@", "@x0@ + @x1@"]),
            [3298, Choose] = () => Simple("q3298", [L(2, 9, 2), L(8, 17, 2), L(4, 9), L(9, 15)],
                correct: "@x0@,@l0@", wrong: ["@x2@,@l1@", "@x3@,@l2@", "@x3@,@l3@"], labels: ["@x0@ * @x1@", "@x2@ + 2", "@x3@ + 2", "@x3@ + 3"]),
        },
        new("S1_C4_U4_L3", 281, [1833, 1834, 1835, 1836, 1837, 1838, 1839])
        {
            [1838, Choose] = () => Simple("q1838", [L(3, 6), L(1, 5)],
                correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + 1#", "#(@x0@ * @x1@) - 1#", "#(@x0@ * @x1@) + 2#", "#(@x0@ * @x1@) - 2#",
                    "#(@x0@ * @x1@) + 4#"],
                labels: ["#@x0@ * @x1@#"]),
        },
        new("S1_C4_U4_L4", 282, [1864, 1865, 1866, 1867, 1868, 1869, 1870, 1871, 1872, 1873, 1874, 1875, 1876]),
    ];
}
