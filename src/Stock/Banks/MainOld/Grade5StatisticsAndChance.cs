/*
 * Provides the statistics and chance questions of MainOld, covering mean, median, mode, range and
 * probability, through functions that run when a question is needed. Questions whose answer is a
 * fixed formula over drawn values are given here as patterns, and the others come from the
 * statistics classes. Nothing here sorts or inspects the drawn values, so a pattern is right only
 * because the ranges guarantee which value is largest, smallest or evenly divisible. A change to a
 * range therefore has to be checked against the correct and wrong patterns of the same entry.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade5StatisticsAndChance = new()
    {
        // The mean
        [77, Choose, Write] = () => Simple("q77", [L(8, 20, 4), L(8, 20, 4), L(8, 20, 4), L(20, 29, 4)],
            correct: "(@x0@ + @x1@ + @x2@ + @x3@) / 4",
            wrong: ["(@x0@ + @x1@ + @x2@) / 4", "(@x0@ + @x1@ + @x3@) / 4", "(@x0@ + @x2@ + @x3@) / 4", "(@x1@ + @x2@ + @x3@) / 4",
                "(@x0@ + @x1@ + @x2@ + @x3@) / 2"],
            picture: 3246),
        [81, Choose, Write] = () => Simple("q81", [L(1, 200, 4), L(1, 200, 4), L(1, 200, 4), L(1, 200, 4)],
            correct: "(@x0@ + @x1@ + @x2@ + @x3@) / 4",
            wrong: ["(@x0@ + @x1@ + @x2@) / 4", "(@x0@ + @x1@ + @x3@) / 4", "(@x0@ + @x2@ + @x3@) / 4", "(@x1@ + @x2@ + @x3@) / 4",
                "(@x0@ + @x1@ + @x2@ + @x3@) / 2"]),
        [82, Choose, Write] = () => Simple("q82", [L(40, 80, 4), L(40, 80, 4), L(40, 80, 4), L(20, 50, 4)],
            correct: "(@x0@ + @x1@ + @x2@ + @x3@) / 4",
            wrong: ["(@x0@ + @x1@ + @x2@) / 4", "(@x0@ + @x1@ + @x3@) / 4", "(@x0@ + @x2@ + @x3@) / 4", "(@x1@ + @x2@ + @x3@) / 4",
                "(@x0@ + @x1@ + @x2@ + @x3@) / 2"],
            picture: 3),
        [83, Choose] = () => Simple("q83",
            [Decimal(20, 40, 1, 6), Decimal(20, 40, 1, 6), Decimal(20, 40, 1, 6), Decimal(20, 40, 1, 6), Decimal(20, 40, 1, 6), Decimal(20, 40, 1, 6)],
            correct: "(@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@) / 6",
            // The first three leave one length out of the sum: 2.4, 3 or 3.6.
            wrong: ["(@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@ - 2.4) / 6", "(@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@ - 3) / 6",
                "(@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@ - 3.6) / 6", "(@x0@ + @x1@ + @x2@ + @x3@ + @x4@ + @x5@) / 3"],
            picture: 4),
        [84, Choose, Write] = () => new statistics1(),
        [87, Choose, Write] = () => new statistics2(),
        [88, Choose] = () => new statistics3(),
        [94, Choose, Write] = () => Variants(new statistics8(), new statistics81()),

        // Median and mode
        [90, Choose] = () => new statistics5(),
        [91, Choose, Write] = () => new statistics6(),
        [93, Choose] = () => new statistics7(),
        [108, Choose] = () => new statistics12(),

        // The range
        [96, Choose, Write] = () => Simple("q96", [L(10, 15), L(15, 20), L(25, 35), L(35, 40), L(20, 25)],
            correct: "@x3@ - @x0@", wrong: ["@x3@ - @x1@", "@x3@ - @x2@", "@x3@ - @x4@", "@x2@ - @x0@", "@x2@ - @x1@"], picture: 5),
        [97, Choose, Write] = () => Simple("q97", [L(600, 1000), L(1300, 1600), L(200, 400), L(100, 200), L(1700, 2000), L(400, 600)],
            correct: "@x4@ - @x3@", wrong: ["@x4@ - @x2@", "@x4@ - @x5@", "@x4@ - @x1@", "@x4@ - @x0@", "@x1@ - @x3@"]),
        [98, Write] = () => Simple("q98", [L(30, 35), L(20, 25)],
            correct: "@x0@ - @x1@", wrong: ["(@x0@ - @x1@) + 1", "(@x0@ - @x1@) + 2", "(@x0@ - @x1@) + 3", "(@x0@ - @x1@) - 1", "(@x0@ - @x1@) - 2"],
            picture: 6),
        [99, Choose, Write] = () => Simple("q99", [Decimal(41, 50, 1), L(4, 6), Decimal(31, 40, 1), Decimal(56, 60, 1), Decimal(51, 56, 1)],
            correct: "@x3@ - @x2@", wrong: ["@x3@ - @x1@", "@x3@ - @x0@", "@x3@ - @x4@", "@x4@ - @x2@", "@x4@ - @x1@"]),
        [100, Choose, Write] = () => Simple("q100", [L(21, 26), L(21, 26), L(26, 28), L(21, 26), L(19, 21), L(21, 26), L(21, 26), L(21, 26),
                L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26),
                L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26), L(21, 26)],
            correct: "@x2@ - @x4@", wrong: ["@x2@ - @x0@", "@x2@ - @x1@", "@x2@ - @x3@", "@x2@ - @x5@", "@x2@ - @x6@"]),
        [101, Choose, Write] = () => new statistics9(),
        [107, Choose, Write] = () => new statistics11(),

        // Probability
        [103, Choose] = () => new statistics10(),
        [703, Either] = () => new statistics13(),
    };
}
