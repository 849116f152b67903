namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Wrong answers are written relative to the right one, so they move with the drawn number. In
    /// 763, x0 = 4 gives 20 as correct and 25, 15 and 30 as wrong. In 129, x0 = 3 gives 9 against
    /// 12, 15, 18, 6 and 3; a range starting at 2 would let (x0 - 2) * 3 reach zero.
    /// </summary>
    static LessonSet[] Grade2Unit6 =>
    [
        new("S1_C2_U6_L1", 17, [113]),
        new("S1_C2_U6_L2", 18, [114, 115]),
        new("S1_C2_U6_L3", 19, [116, 762, 2250, 2251, 2252]),
        new("S1_C2_U6_L4", 20, [121, 122]),
        new("S1_C2_U6_L5", 21, [123, 124, 763])
        {
            [763, Choose, Write] = () => Simple("q763", [L(2, 7)], correct: "#@x0@ * 5#", wrong: ["#@x0@ * 5 + 5#", "#@x0@ * 5 - 5#", "#@x0@ * 5 + 10#"]),
        },
        new("S1_C2_U6_L6", 22, [125, 127, 767])
        {
            [767, Choose, Write] = () => Simple("q767", [L(2, 6)], correct: "#@x0@ * 3#", wrong: ["#@x0@ * 4#", "#@x0@ * 2#", "#@x0@ * 5#"]),
        },
        new("S1_C2_U6_L7", 23, [126, 768])
        {
            [768, Choose, Write] = () => Simple("q768", [L(3, 9)],
                correct: "#@x0@ * 4#", wrong: ["#(@x0@ + 1) * 4#", "#(@x0@ - 1) * 4#", "#(@x0@ + 2) * 4#"], picture: 293),
        },
        new("S1_C2_U6_L8", 24, [129, 130, 131, 132, 133, 764, 765, 766, 769, 770])
        {
            [129, Choose, Write] = () => Simple("q129", [L(3, 7)],
                correct: "@x0@ * 3", wrong: ["(@x0@ + 1) * 3", "(@x0@ + 2) * 3", "(@x0@ + 3) * 3", "(@x0@ - 1) * 3", "(@x0@ - 2) * 3"], picture: 41),
            [130, Choose, Write] = () => Simple("q130", [L(3, 7)],
                correct: "@x0@ * 3", wrong: ["(@x0@ + 1) * 3", "(@x0@ + 2) * 3", "(@x0@ + 3) * 3", "(@x0@ - 1) * 3", "(@x0@ - 2) * 3"], picture: 42),
            [131, Choose, Write] = () => Simple("q131", [L(3, 7)],
                correct: "@x0@ * 4", wrong: ["(@x0@ + 1) * 4", "(@x0@ + 2) * 4", "(@x0@ + 3) * 4", "(@x0@ - 1) * 4", "(@x0@ - 2) * 4"], picture: 43),
            [132, Choose, Write] = () => Simple("q132", [L(3, 7)],
                correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 3) * 5", "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 44),
            [133, Choose, Write] = () => Simple("q133", [L(3, 7)],
                correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 5) * 3", "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 45),
            [770, Choose, Write] = () => Simple("q770", [L(3, 6), L(3, 6)],
                correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ + 2) * @x1@#", "#(@x0@ - 1) * @x1@#"]),
        },
    ];
}
