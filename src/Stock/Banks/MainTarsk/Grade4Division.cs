/*
 * Holds the Grade 4 division questions, keyed by id and answer kind, with each value a lambda, so
 * a question is built when its entry is invoked. Most entries build the dividend by multiplying
 * the divisor by the intended quotient, which makes the division come out whole. The last entry
 * instead joins several three-variable groups from Division, and Shown turns each group into its
 * dividend and divisor labels. Those texts refer to variables by position, so the order of the
 * groups and of the labels has to match.
 */
namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// With x0 = 4 and x1 = 7, question 3608 shows 2800 and 4; the correct answer is 700 and the
    /// wrong ones are 70, 7 and 400. In 3617 and 3618 the answers are one more than the place of
    /// each quotient among the three listed: 700, 7 and 70 sit second, third and first in 70, 700,
    /// 7, giving 3, 4, 2. Reordering those labels means changing the answers too.
    /// </summary>
    static readonly Section Grade4Division = new()
    {
        // Dividing tens and hundreds
        [3608, Choose, Write] = () => Simple("q3608", [L(3, 10), L(4, 9)],
            correct: "#@x1@*100#", wrong: ["#@x1@*10#", "#@x1@#", "#@x0@*100#"], picture: 604, labels: ["#@x0@*@x1@*100#", "#@x0@#"]),
        [3609, Choose, Write] = () => Simple("q3609", [L(3, 10), L(4, 9)],
            correct: "#@x1@*100#", wrong: ["#@x1@*10#", "#@x1@#", "#@x0@*100#"], picture: 602, labels: ["#@x0@*@x1@*100#", "#@x0@#"]),
        [3610, Choose, Write] = () => Simple("q3610", [L(3, 10), L(4, 9)],
            correct: "#@x1@*10#", wrong: ["#@x1@*100#", "#@x1@#", "#@x0@*100#"], picture: 602, labels: ["#@x0@*@x1@*10#", "#@x0@#"]),
        [3611, Choose, Write] = () => Simple("q3611", [L(3, 10), L(4, 9)],
            correct: "#@x1@*100#", wrong: ["#@x1@*10#", "#@x1@#", "#@x0@*100#"], picture: 603, labels: ["#@x0@*@x1@*100#", "#@x0@#"]),
        [3612, Choose, Write] = () => Simple("q3612", [L(3, 10), L(4, 9)],
            correct: "#@x1@*10#", wrong: ["#@x1@*100#", "#@x1@#", "#@x1@/10#"], picture: 602, labels: ["#@x0@*@x1@*100#", "#@x0@*10#"]),
        [3613, Choose, Write] = () => Simple("q3613", [L(3, 10), L(4, 9)],
            correct: "#@x1@*10#", wrong: ["#@x1@*100#", "#@x1@#", "#@x0@*10#"], picture: 605, labels: ["#@x0@*@x1@*10#", "#@x0@#"]),
        [3614, Choose, Write] = () => Simple("q3614", [L(3, 10), L(4, 9)],
            correct: "#@x1@*10#", wrong: ["#@x1@*100#", "#@x1@#", "#@x0@*10#"], picture: 606, labels: ["#@x0@*@x1@*10#", "#@x0@#"]),
        [3615, Either] = () => Variants(
            Simple("q3615_1", [L(3, 10), L(4, 9)], correct: Yes, wrong: [No], picture: 607, labels: ["#@x0@*@x1@*100#", "#@x0@#", "#@x1@*100#"]),
            Simple("q3615_2", [L(3, 10), L(4, 9)], correct: No, wrong: [Yes], picture: 607, labels: ["#@x0@*@x1@*100#", "#@x0@#", "#@x1@*10#"])),
        [3616, Either] = () => Variants(
            Simple("q3616_1", [L(3, 10), L(4, 9)], correct: Yes, wrong: [No], labels: ["#@x0@*@x1@*10#", "#@x0@*10#", "#@x0@*@x1@*100#"]),
            Simple("q3616_2", [L(3, 10), L(4, 9)], correct: No, wrong: [Yes], labels: ["#@x0@*@x1@*10#", "#@x0@*10#", "#@x0@*@x1@*1000#"])),

        // Estimating quotients
        [3617, Fill] = () => Boxes("q1547", 220, [L(3, 10), L(4, 9)], answers: ["#3#", "#4#", "#2#"],
            labels: ["#@x0@*@x1@*100#", "#@x0@#", "#@x0@*@x1@#", "#@x0@#", "#@x0@*@x1@*10#", "#@x0@#",
                "#@x1@*10#", "#@x1@*100#", "#@x1@#", "#@x0@*(@x1@+1)*10#", "#@x0@#", "#(@x1@+1)*10#"]),
        [3618, Fill] = () => Boxes("q1547", 220, [L(3, 10), L(4, 9)], answers: ["#4#", "#2#", "#3#"],
            labels: ["#@x0@*@x1@*100#", "#@x0@#", "#@x0@*@x1@#", "#@x0@#", "#@x0@*@x1@*10#", "#@x0@#",
                "#@x1@#", "#@x1@*10#", "#@x1@*100#", "#@x0@*(@x1@+1)*10#", "#@x0@#", "#(@x1@+1)*10#"]),
        [3619, Fill] = () => Boxes("q1560", 68,
            [.. Division(L(10)), .. Division(L(30, 41, 10)), .. Division(L(80, 100, 10)), .. Division(L(50, 71, 10)), .. Division(L(20))],
            answers: ["#@l11@#", "#@l9@#", "#@l8@#", "#@l10@#"],
            labels: [.. Shown(0), .. Shown(3), .. Shown(6), .. Shown(9), "#@x6@#", "#@x3@#", "#@x9@#", "#@x0@#", .. Shown(12), "#@x12@#"]),
    };

    // ---- divisions with a remainder: the variables are the quotient, the divisor and the remainder

    static Limitation[] Division(Limitation quotient) => [quotient, L(4, 10), L(1, 4)];
    /// <summary>
    /// The argument is the index of a group's first variable, not the number of the division, so it
    /// goes up in threes: Shown(3) reads x3, x4 and x5. Quotient 30, divisor 7 and remainder 2 give
    /// 212 and 7. The quotient stays the whole part only while the remainder is below the divisor.
    /// In question 3619 the four Shown pairs fill labels 0 to 7, so l11, l9, l8 and l10 pick the
    /// quotients x0, x3, x6 and x9, in the order of the divisions.
    /// </summary>
    static string[] Shown(int division) => [$"#@x{division}@*@x{division + 1}@+@x{division + 2}@#", $"#@x{division + 1}@#"];
}
