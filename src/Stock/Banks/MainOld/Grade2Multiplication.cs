using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade2Multiplication = new()
    {
        // Equal groups
        [113, Choose] = () => new multibly1(),

        // Repeated addition
        [114, Choose] = () => new multibly2(),
        [115, Choose, Write] = () => new multibly3(),

        // Rows and columns
        [116, Choose] = () => new multibly4(),
        [762, Shade] = () => ShadedPart("q762", [L(10000), L(25), L(2, 6), L(2, 6)], correct: "#@x2@ * @x3@#"),

        // Multiplying by 2
        [121, Choose] = () => new multibly5(),
        [122, Choose, Write] = () => Simple("q122", [L(3, 8)],
            correct: "@x0@ * 2", wrong: ["(@x0@ + 1) * 2", "(@x0@ - 1) * 2", "(@x0@ - 2) * 2", "(@x0@ + 2) * 2", "(@x0@ + 3) * 2"], picture: 28),

        // Multiplying by 5
        [123, Choose] = () => new multibly6(),
        [124, Choose, Write] = () => Simple("q124", [L(2, 6)],
            correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ - 1) * 5", "(@x0@ + 4) * 5", "(@x0@ + 2) * 5", "(@x0@ + 3) * 5"], picture: 33),
        [763, Choose, Write] = () => Simple("q763", [L(3, 7)],
            correct: "#@x0@ * 5#", wrong: ["#@x0@ * 5 + 5#", "#@x0@ * 5 - 5#", "#@x0@ * 5 + 10#"], picture: 3398),

        // Multiplying by 3
        [125, Choose] = () => new multibly7(),
        [127, Choose, Write] = () => Simple("q127", [L(2, 9)],
            correct: "@x0@ * 3", wrong: ["(@x0@ + 1) * 3", "(@x0@ + 2) * 3", "(@x0@ + 3) * 3", "(@x0@ + 4) * 3", "(@x0@ + 5) * 3"], picture: 36),
        [767, Choose, Write] = () => Simple("q767", [L(2, 6)], correct: "#@x0@ * 3#", wrong: ["#@x0@ * 4#", "#@x0@ * 2#", "#@x0@ * 5#"], picture: 3402),

        // Multiplying by 4
        [126, Choose] = () => new multibly8(),
        [128, Choose, Write] = () => Simple("q128", [], correct: "4 * 4", wrong: ["4 * 3", "4 * 2", "4 * 1", "4 * 5", "4 * 6"], picture: 40),
        [768, Choose, Write] = () => Simple("q768", [L(3, 6)],
            correct: "#@x0@ * 4#", wrong: ["#(@x0@ + 1) * 4#", "#(@x0@ - 1) * 4#", "#(@x0@ + 2) * 4#"], picture: 293),

        // Multiplication practice
        [129, Choose, Write] = () => Simple("q129", [L(3, 6)],
            correct: "@x0@ * 3", wrong: ["(@x0@ + 1) * 3", "(@x0@ + 2) * 3", "(@x0@ + 3) * 3", "(@x0@ - 1) * 3", "(@x0@ - 2) * 3"], picture: 41),
        [130, Choose, Write] = () => Simple("q130", [L(3, 6)],
            correct: "@x0@ * 3", wrong: ["(@x0@ + 1) * 3", "(@x0@ + 2) * 3", "(@x0@ + 3) * 3", "(@x0@ - 1) * 3", "(@x0@ - 2) * 3"], picture: 42),
        [131, Choose, Write] = () => Simple("q131", [L(3, 6)],
            correct: "@x0@ * 4", wrong: ["(@x0@ + 1) * 4", "(@x0@ + 2) * 4", "(@x0@ + 3) * 4", "(@x0@ - 1) * 4", "(@x0@ - 2) * 4"], picture: 43),
        [132, Choose, Write] = () => Simple("q132", [L(3, 6)],
            correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 3) * 5", "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 44),
        [133, Choose, Write] = () => Simple("q133", [L(3, 6)],
            correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 5) * 3", "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 45),
        [764, Choose, Write] = () => Simple("q764", [L(2, 6)],
            correct: "#@x0@ * 2#", wrong: ["#@x0@ * 2 + 2#", "#@x0@ * 2 - 2#", "#@x0@ * 2 + 4#"], picture: 290),
        [765, Choose, Write] = () => Simple("q765", [L(3, 6), L(3, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ + 2) * @x1@#", "#(@x0@ - 1) * @x1@#"], picture: 291),
        [766, Choose, Write] = () => Simple("q766", [L(2, 6), L(2, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ + 2) * @x1@#", "#(@x0@ - 1) * @x1@#"], picture: 292),
        [769, Choose, Write] = () => Simple("q769", [L(3, 6), L(3, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ + 2) * @x1@#", "#(@x0@ - 1) * @x1@#"], picture: 294),
        [770, Choose, Write] = () => Simple("q770", [L(3, 6), L(3, 6)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ + 1) * @x1@#", "#(@x0@ + 2) * @x1@#", "#(@x0@ - 1) * @x1@#"], picture: 3409),
    };
}
