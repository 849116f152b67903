/*
 * Holds the Grade 4 questions on bar charts, missing numbers in patterns and measuring angles,
 * each built by a lambda when its entry is invoked. Most pattern questions go through Patterns,
 * which turns a short list of rules and a picture number into one variant each. The angle
 * questions take the difference of two variables as the answer, and their wrong answers are that
 * difference plus 10, 20 and 15: 40 and 180 give 140 against 150, 160 and 155. In 3277 and 3278
 * the second variable is derived from the first, so the difference stays 60 or 110 while the
 * directions change.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>Grade 4, units with few questions.</summary>
    static readonly Section Grade4More = new()
    {
        // Bar charts
        [2655, ShadeColumns] = () => ShadedColumns("q2655", [L(39), L(1, 7), L(1, 7), L(1, 7), L(1, 7)], heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"]),
        [3798, ShadeColumns] = () => ShadedColumns("q3798", [L(48), L(1, 7), L(1, 7), L(1, 7), L(1, 7), L(1, 7), L(1, 7)],
            heights: ["#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#", "#@x5@#", "#@x6@#"], above: 1699),

        // The missing number
        [3102, Choose, Write] = () => Patterns("q3102", L(20, 100, 10), ("*7 *6 *4 *5", 1404),
            ("*5 *3 *4 *7", 1568), ("*3 *5 *4 *2", 1569), ("*4 *5 *6 *2", 1570), ("*6 *4 *7 *5", 1571), ("*2 *3 *4 *5", 1572)),
        [3103, Choose, Write] = () => Patterns("q3103", L(5, 13),
            ("+1 +2 +3 +0", 1405), ("+2 +3 +4 +1", 1577), ("+3 +2 +4 +1", 1578), ("+4 +5 +3 +2", 1579)),
        [3104, Choose] = () => Variants(
            Simple("q3104", [], correct: "##m × 2", wrong: ["##m + 1", "##m + 2", "##m × 1"], picture: 1406),
            Simple("q3104", [], correct: "##m × 3", wrong: ["##m + 2", "##m + 3", "##m × 2"], picture: 1585),
            Simple("q3104", [], correct: "##m × 4", wrong: ["##m + 3", "##m + 4", "##m × 3"], picture: 1586),
            Simple("q3104", [], correct: "##m × 5", wrong: ["##m + 4", "##m + 5", "##m × 6"], picture: 1587),
            Simple("q3104", [], correct: "##m + 1", wrong: ["##m + 3", "##m + 2", "##m × 1"], picture: 1588),
            Simple("q3104", [], correct: "##m + 2", wrong: ["##m × 2", "##m + 1", "##m × 1"], picture: 1589),
            Simple("q3104", [], correct: "##m + 3", wrong: ["##m × 3", "##m + 2", "##m × 2"], picture: 1590),
            Simple("q3104", [], correct: "##m + 4", wrong: ["##m × 4", "##m + 3", "##m × 3"], picture: 1591),
            Simple("q3104", [], correct: "##m + 5", wrong: ["##m × 5", "##m + 4", "##m × 6"], picture: 1592)),
        [3105, Either] = () => Variants(
            IsTrue("q3105_1", [], answer: false, picture: 1407),
            IsTrue("q3105_2", [], answer: true, picture: 1407)),
        [3106, Choose, Write] = () => Patterns("q3106", L(5, 21), ("*2 +1 *3 +2", 1408),
            ("*3 +3 *2 +2", 1593), ("+1 +3 *2 +2", 1594), ("+2 +3 *2 +1", 1595), ("+3 *3 *2 +2", 1596)),
        [3107, Choose, Write] = () => Patterns("q3107", L(5, 16), ("+1 *2 *3 +2", 1409), ("+2 *2 *3 +1", 1602), ("+3 *2 *3 +2", 1603)),
        [3108, Choose, Write] = () => Patterns("q3108", L(5, 16), ("+1 *2 *3 +2", 1410),
            ("+2 *2 *3 +3", 1597), ("+3 *2 *3 +2", 1598), ("+4 *2 *3 +5", 1599), ("*2 +2 *3 +4", 1600), ("*3 +3 *2 +4", 1601)),
        [3263, Choose, Write] = () => Patterns("q3263", L(20, 100, 10),
            ("*4 *6 *3 *5", 1573), ("*2 *3 *4 *5", 1574), ("*5 *6 *4 *3", 1575), ("*3 *5 *2 *4", 1576)),
        [3264, Choose, Write] = () => Patterns("q3264", L(5, 13), ("+1 +2 +3 +0", 1580),
            ("+2 +3 +4 +1", 1581), ("+3 +2 +4 +1", 1582), ("+4 +5 +3 +2", 1583), ("+6 +5 +3 +4", 1584)),

        // Measuring angles
        [3273, Write] = () => new VectorQuestions(Template("q3273", [L(10, 161, 5), L(180)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3274, Write] = () => new VectorQuestions(Template("q3274", [L(0), L(20, 161, 5)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3275, Write] = () => new VectorQuestions(Template("q3275", [L(0), L(95, 161, 5)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3276, Write] = () => new VectorQuestions(Template("q3276", [L(0), L(20, 90, 5)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3277, Write] = () => new VectorQuestions(Template("q3277", [L(10, 50, 10), Is("@x0@ + 60")],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3278, Write] = () => new VectorQuestions(Template("q3278", [L(20, 60, 10), Is("@x0@ + 110")],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3279, Write] = () => new VectorQuestions(Template("q3279", [L(10, 40, 5), L(150, 171, 5)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
        [3280, Write] = () => new VectorQuestions(Template("q3280", [L(20, 60, 5), L(90, 121, 5)],
            "#@x1@ - @x0@#", ["#@x1@ - @x0@ + 10#", "#@x1@ - @x0@ + 20#", "#@x1@ - @x0@ + 15#"])),
    };

    /// <summary>A picture shows the first three figures of a pattern; the variable is the number of a later one.</summary>
    static MultiQuestions Patterns(string text, Limitation figure, params (string Rules, int Picture)[] patterns) =>
        Variants(
            [.. patterns.Select(pattern =>
                    {
                        // Each rule is pasted straight after the variable, so it has to begin with
                        // an operator, and the first rule is the correct answer. With the figure
                        // at 6, "+1 +2 +3 +0" gives 7 as correct and 8, 9 and 6 as wrong; "+0"
                        // offers the figure itself. Rules need exactly one space between them,
                        // because Split keeps empty pieces and a double space would add the bare
                        // figure as an option. Since the picture is passed by position after two
                        // named arguments, correct and wrong have to stay in their own places in
                        // the call for it to compile.
                        string[] answers = [.. pattern.Rules.Split(' ').Select(rule => $"#@x0@{rule}#")];
                        return Simple(text, [figure], correct: answers[0], wrong: answers[1..], pattern.Picture);
                    })]);
}
