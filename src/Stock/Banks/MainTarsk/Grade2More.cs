namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 2, units with few questions.</summary>
    static readonly Section Grade2More = new()
    {
        // The number line
        [1957, Choose] = () => new NumberLineSimpleQuestion(Template("q1957", [L(50, 1000, 50)], "#@x0@#", ["#@x0@ + 50#", "#@x0@ + 100#", "#@x0@ - 50#"]),
            start: 0, step: 50, labelsStep: 2, indecatorsStep: 2, pointLimIndex: 0, lastImage: false, isNormalFracture: false, isRandomAlphabet: true),
        [1971, MarkOnLine] = () => Simple("q1971", [L(100, 1000, 100)], correct: "#@x0@#", wrong: ["#@x0@ + 50#", "#@x0@ + 100#", "#@x0@ - 50#"])
            .On(MarkOnLine, Line(0, 1000, 50, "e")),
        [2538, MarkOnLine] = () => new NumberLineSimpleQuestion(Template("q1971", [L(100, 1000, 100)], "#@x0@#",
            ["#@x0@ + 50#", "#@x0@ + 100#", "#@x0@ - 50#"]),
            start: 0, step: 50, labelsStep: 2, indecatorsStep: 1, pointLimIndex: 0, lastImage: true, isNormalFracture: false, isRandomAlphabet: true),

        // Taking away tens and hundreds
        [3653, Choose, Write] = () => Simple("q1722", [L(100, 900, 100), L(50, 100, 10), Is("@x0@+@x1@"), L(10, 50, 10)],
            correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@+100#", "#@x0@+50#"], picture: 759, labels: ["#@x2@#", "#@x3@#", "#@x2@-@x3@#"]),
        [3654, Fill] = () => Boxes("q1706", 279, [L(100, 900, 100), L(50, 100, 10), Is("@x0@+@x1@"), L(10, 50, 10)],
            answers: ["#@l0@#"], labels: ["#@x2@#", "#@x3@#", "#@x2@-@x3@#"]),

        // Taking away a two-digit number
        [3649, Choose, Write] = () => Simple("q1903",
            [L(100, 1000, 100), L(50, 100, 10), L(1, 5), Is("@x0@+@x1@+@x2@"), L(10, 50, 10), L(5, 10), Is("@x4@+@x5@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 756, labels: ["#@x3@#", "#@x6@#", "#@x3@-@x6@#"]),
        [3650, Choose, Write] = () => Simple("q1904", [L(100, 500, 100), L(50, 100, 10), Is("@x0@+@x1@"), L(10, 50, 10), L(5, 10), Is("@x3@+@x4@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 761, labels: ["#@x2@#", "#@x5@#", "#@x2@-@x5@#"]),
        [3651, Choose, Write] = () => Simple("q1905", [L(100, 500, 100), L(50, 100, 10), Is("@x0@+@x1@"), L(10, 50, 10), L(5, 10), Is("@x3@+@x4@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 762, labels: ["#@x2@#", "#@x5@#", "#@x2@-@x5@#"]),
        [3652, Choose, Write] = () => Simple("q1906", [L(100, 500, 100), L(50, 100, 10), Is("@x0@+@x1@"), L(10, 50, 10), L(5, 10), Is("@x3@+@x4@")],
            correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 763, labels: ["#@x2@#", "#@x5@#", "#@x2@-@x5@#"]),
    };
}
