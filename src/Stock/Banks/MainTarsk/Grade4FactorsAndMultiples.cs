/*
 * Holds the Grade 4 questions on divisibility, factors, multiples and prime numbers, each built by
 * a lambda when its entry is invoked. Answers are mostly fixed by construction rather than tested:
 * a label is written as a multiple, or as a multiple plus one, and the matching Yes or No is
 * stated beside it. A change to a label's formula therefore needs a check of the stated answer.
 * Simple, Boxes and IsTrue cover the plain cases, while bar charts, factor lists and two of the
 * prime questions go through their own question classes.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Question 1795 shows a gap around a multiple of five: x0 = 6 gives 26 and 34, where only 30
    /// fits, against 31, 29 and 32. In 3298 the wrong options are the true factor pairs: x1 = 3
    /// shows 90, with 9,10 and 15,6 and 5,18 as wrong, and 8,8 as correct because its product is
    /// 64. In 1838, x0 has to stay above 2, or adding x0 + 2 would reach another multiple. In 1833,
    /// 1835, 1836 and 1839, x1 has to stay above 2 to keep the option with x1 - 2 positive.
    /// </summary>
    static readonly Section Grade4FactorsAndMultiples = new()
    {
        // Divisibility
        [1782, Either] = () => Simple("q1782", [L(100, 500), L(3, 4)], correct: Yes, wrong: [No], picture: 722, labels: ["#@x0@ * @x1@#"]),
        [1783, Either] = () => Simple("q1783", [L(500, 5000)], correct: Yes, wrong: [No], labels: ["#@x0@ * 2#"]),
        [1784, Either] = () => Simple("q1784", [L(500, 4500)], correct: No, wrong: [Yes], labels: ["#(@x0@ * 2) + 1#"]),
        [1785, Either] = () => Simple("q1785", [L(500, 3000)], correct: Yes, wrong: [No], labels: ["#@x0@ * 3#"]),
        [1787, Either] = () => Simple("q1787", [L(200, 2000)], correct: Yes, wrong: [No], labels: ["#@x0@ * 5#"]),
        [1788, Either] = () => Simple("q1788", [L(200, 1500)], correct: No, wrong: [Yes], labels: ["#(@x0@ * 5) + 1#"]),
        [1789, Either] = () => Simple("q1789", [L(100, 900)], correct: Yes, wrong: [No], labels: ["#@x0@ * 10#"]),
        [1790, Either] = () => Simple("q1790", [L(100, 900)], correct: No, wrong: [Yes], labels: ["#(@x0@ * 10) + 1#"]),
        [1791, Either] = () => new BarQuestions(Template("q1791", [L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50)], Yes,
            [No], labels: Values(0..9)),
            barList: Bars("q1791_x", "q1791_y", groups: Words("q1791", "x1 x2 x3"), sorts: Words("q1791", "x1 x2 x3"), parts: 7, to: "350", title: "q1791_t"),
            checkLimInLabels: false),
        [1792, Either] = () => Variants(
            new BarQuestions(Template("q1792_1", [L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50), L(0), L(0), L(0), L(50, 300, 50)], Yes, [No],
                labels: Values(0..9)),
                barList: Bars("q1791_x", "q1791_y", groups: Words("q1791", "x1 x2 x3"),
                    sorts: Words("q1791", "x1 x2 x3"), parts: 7, to: "350", title: "q1791_t", withValues: true),
                checkLimInLabels: false),
            new BarQuestions(Template("q1792_2", [L(50, 300, 50), L(0), L(0), L(0), Is("@x0@+25"), L(0), L(0), L(0), L(50, 300, 50)], No, [Yes],
                labels: Values(0..9)),
                barList: Bars("q1791_x", "q1791_y", groups: Words("q1791", "x1 x2 x3"),
                    sorts: Words("q1791", "x1 x2 x3"), parts: 7, to: "350", title: "q1791_t", withValues: true),
                checkLimInLabels: false)),
        [1793, Choose] = () => Simple("q1793", [L(6, 45)], correct: "#@x0@ * 2#", wrong: ["#(@x0@ * 2) + 1#", "#(@x0@ * 2) - 1#", "#(@x0@ * 2) + 3#"],
            labels: ["#@x0@ * 2 - 2#", "#@x0@ * 2 + 2#"]),
        [1794, Either] = () => Simple("q1794", [L(1, 8, 2), L(1, 10, 2), L(100, 1000, 100)],
            correct: Word("pupilName3"), wrong: [Word("pupilName4")], labels: ["#@x0@ + (@x1@ + 1) * 10 + @x2@#", "#@x0@#", "#@x1@ + 1#"]),
        [1795, Choose] = () => Simple("q1795", [L(6, 45)], correct: "#@x0@ * 5#", wrong: ["#(@x0@ * 5) + 1#", "#(@x0@ * 5) - 1#", "#(@x0@ * 5) + 2#"],
            labels: ["#@x0@ * 5 - 4#", "#@x0@ * 5 + 4#"]),
        [1796, Choose] = () => Simple("q1796", [L(6, 45)], correct: "#@x0@ * 10#", wrong: ["#(@x0@ * 10) + 1#", "#(@x0@ * 10) - 1#", "#(@x0@ * 10) + 2#"],
            labels: ["#@x0@ * 10 - 7#", "#@x0@ * 10 + 7#"]),
        [1797, Either] = () => Variants(
            Simple("q1797_1", [L(20, 80, 10)], correct: Yes, wrong: [No], picture: 723),
            Simple("q1797_2", [L(20, 80, 10), Is("@x0@+1")], correct: No, wrong: [Yes], picture: 723)),
        [1798, Either] = () => Variants(
            Simple("q1798_1", [L(1, 10, 2), L(1, 8, 2), L(100, 1000, 100)], correct: Word("pupilName1"), wrong: [Word("pupilName2")],
                labels: ["#@x0@ + 1 + @x1@ * 10 + @x2@#", "#@x0@ + 1#", "#@x1@#"]),
            Simple("q1798_2", [L(1, 10, 2), L(1, 8, 2), L(100, 1000, 100)], correct: Word("pupilName2"), wrong: [Word("pupilName1")],
                labels: ["#@x0@ + 1 + @x1@ * 10 + @x2@#", "#@x0@ + 1#", "#@x2@/100#"])),

        // Factors
        [3291, FillInAnyOrder] = () => new FactorsQuestion(Template("q3291", [L(12, 50, 2)], "@x0@", [], widget: 489)),
        [3292, FillInAnyOrder] = () => new FactorsQuestion(Template("q3292", [L(12, 70, 5)], "@x0@", [], widget: 490)),
        [3293, FillInAnyOrder] = () => new FactorsQuestion(Template("q3293", [L(12, 60, 2)], "@x0@", [], labels: ["#@x0@#"], widget: 491)),
        [3294, FillInAnyOrder] = () => new FactorsQuestion(Template("q3294", [L(12, 76, 5)], "@x0@", [], widget: 492)),
        [3295, FillInAnyOrder] = () => new FactorsQuestion(Template("q3295", [L(13, 76, 5)], "@x0@", [], widget: 493)),
        [3296, FillInAnyOrder] = () => new FactorsQuestion(Template("q3296", [L(20, 76, 10)], "@x0@", [], widget: 494)),
        [3297, FillInAnyOrder] = () => Boxes("q3297", 495, [L(2, 5), L(5, 10)], answers: ["@x0@", "@x1@"], labels: ["@x0@ * @x1@", "@x0@ + @x1@"]),
        [3298, Choose] = () => Simple("q3298", [L(3), L(2, 4), L(2), L(5), Is("@x0@ * @x1@"), Is("@x2@ * @x3@"),
                Is("@x0@ * @x3@"), Is("@x1@ * @x2@"), Is("@x0@ * @x1@ * @x2@"), Is("@x4@ - 1"), Is("@x5@ - 2")],
            correct: "@x9@,@x10@", wrong: ["@x4@,@x5@", "@x6@,@x7@", "@x3@,@x8@"], labels: ["#@x4@ * @x5@#"]),

        // Multiples
        [1833, Choose, Write] = () => Simple("q1833", [L(20, 60), L(3, 11)],
            correct: "#@x0@ * @x1@#",
            wrong: ["#@x0@ * (@x1@ + 1)#", "#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 2)#", "#@x0@ * (@x1@ - 2)#", "#@x0@ * (@x1@ + 3)#"], picture: 737),
        [1834, Fill] = () => Boxes("q1834", 192, [L(2, 11)], answers: ["#@x0@ * 5#", "#@x0@ * 6#", "#@x0@ * 7#", "#@x0@ * 8#", "#@x0@ * 9#", "#@x0@ * 10#"],
            labels: ["5", "#@x0@#", "6", "#@x0@#", "7", "#@x0@#", "8", "#@x0@#", "9", "#@x0@#", "10", "#@x0@#"]),
        [1835, Choose, Write] = () => Simple("q1835", [L(3, 11), L(3, 11)],
            correct: "#@x0@ * @x1@#",
            wrong: ["#@x0@ * (@x1@ + 1)#", "#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 2)#", "#@x0@ * (@x1@ - 2)#", "#@x0@ * (@x1@ + 3)#"], picture: 738),
        [1836, Choose, Write] = () => Simple("q1836", [L(3, 11), L(3, 11)],
            correct: "#@x0@ * @x1@#",
            wrong: ["#@x0@ * (@x1@ + 1)#", "#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 2)#", "#@x0@ * (@x1@ - 2)#", "#@x0@ * (@x1@ + 3)#"], picture: 739),
        [1837, Fill] = () => Boxes("q1837", 192, [L(2, 11)], answers: ["#@x0@ * 1#", "#@x0@ * 2#", "#@x0@ * 3#", "#@x0@ * 4#", "#@x0@ * 5#", "#@x0@ * 6#"],
            labels: ["1", "#@x0@#", "2", "#@x0@#", "3", "#@x0@#", "4", "#@x0@#", "5", "#@x0@#", "6", "#@x0@#"]),
        [1838, Choose] = () => Simple("q1838", [L(3, 6), L(2, 5)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + (@x0@-1)#", "#(@x0@ * @x1@) + (@x0@+1)#", "#(@x0@ * @x1@) + (@x0@+2)#"],
            labels: ["#@x0@ * @x1@ - 1#"]),
        [1839, Choose, Write] = () => Simple("q1839", [L(100, 200), L(3, 11)],
            correct: "#@x0@ * @x1@#",
            wrong: ["#@x0@ * (@x1@ + 1)#", "#@x0@ * (@x1@ - 1)#", "#@x0@ * (@x1@ + 2)#", "#@x0@ * (@x1@ - 2)#", "#@x0@ * (@x1@ + 3)#"]),

        // Prime numbers
        [1864, Either] = () => IsTrue("q1864", [], answer: false),
        [1865, Either] = () => IsTrue("q1865", [], answer: true),
        [1866, Either] = () => IsTrue("q1866", [], answer: true),
        [1867, Either] = () => IsTrue("q1867", [], answer: false),
        [1868, Either] = () => IsTrue("q1868", [], answer: false),
        [1869, Either] = () => IsTrue("q1869", [], answer: true),
        [1870, Either] = () => IsTrue("q1870", [], answer: false),
        [1871, Either] = () => IsTrue("q1871", [], answer: true),
        [1872, Either] = () => IsTrue("q1872", [], answer: true),
        [1873, Either] = () => new PrimeNumber1(),
        [1874, Either] = () => Simple("q1874", [L(2, 11)], correct: Yes, wrong: [No], picture: 748, labels: ["#@x0@ * @x0@#"]),
        [1875, Choose] = () => new PrimeNumber2(),
        [1876, Either] = () => IsTrue("q1876", [], answer: false),
    };
}
