/*
 * Holds the measurement questions of MainOld: mass, length, capacity, time, perimeter and area,
 * each made on demand by the function stored under its number. Unit conversions are written as
 * arithmetic patterns, where the correct answer uses the right power of ten and the wrong ones
 * mostly use another power, the opposite operation or a forgotten step. The patterns know nothing
 * of units, so the text, the labels and the factor have to agree and must be changed together.
 * Questions that need more than such a pattern come from the Measure and MeasureTime classes.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade5Measurement = new()
    {
        // Units of mass
        [53, Choose, Write] = () => new Measure917(),
        [54, Choose] = () => new Measure915(),
        [55, Choose] = () => new Measure9114(),

        // Units of length and capacity
        [56, Choose, Write] = () => Simple("q56", [L(8, 15), L(1, 7), L(20, 91, 10)],
            correct: "(@x0@ + @x1@ + (@x2@ / 100)) * 2", wrong: ["@x0@ + @x1@ + (@x2@ / 100)", "(@x0@ + @x1@ + (@x2@ / 100)) / 2",
                "(@x0@ - @x1@ + (@x2@ / 100)) * 2", "(@x0@ - @x1@ + (@x2@ / 100))", "(@x0@ + @x1@ + (@x2@ / 100)) * 4"]),
        [57, Choose, Write] = () => Simple("q57", [Decimal(100000, 200000, 3, 5), L(50, 91), L(10, 91, 10)],
            correct: "(@x0@ + @x1@ + (@x2@ / 100)) * 2", wrong: ["(@x0@ + @x1@ + (@x2@ / 100))", "(@x0@ + @x1@ + (@x2@ / 100)) * 4",
                "(@x0@ - (@x1@ + (@x2@ / 100))) * 2", "(@x0@ - (@x1@ + (@x2@ / 100)))", "(@x0@ + @x1@) * 2"],
            picture: 3453),
        [58, Choose, Write] = () => Simple("q58", [L(100, 200, 5)],
            correct: "@x0@ / 1000", wrong: ["@x0@ * 1000", "@x0@ * 100", "@x0@ / 100", "@x0@ + 1000", "@x0@ / 10000"]),
        [59, Choose, Write] = () => Simple("q59", [L(10000, 50000, 1000)],
            correct: "@x0@ / 100", wrong: ["@x0@ * 1000", "@x0@ * 100", "@x0@ / 1000", "@x0@ + 1000", "@x0@ / 10000"]),
        [60, Choose, Write] = () => Simple("q60", [L(20, 100, 5)],
            correct: "@x0@ / 1000", wrong: ["@x0@ * 1000", "@x0@ * 100", "@x0@ / 100", "@x0@ + 1000", "@x0@ / 10000"]),
        [61, Choose, Write] = () => Simple("q61", [Decimal(1, 9, 1)],
            correct: "@x0@ * 100", wrong: ["@x0@ * 1000", "@x0@ / 10", "@x0@ / 100", "@x0@ * 10", "@x0@ * 10000"]),
        [62, Choose, Write] = () => Simple("q62", [L(20, 100, 5), L(1, 21)],
            correct: "(@x1@ * 1000) + @x0@",
            wrong: ["(@x1@ / 1000) + @x0@", "(@x1@ * 100) + @x0@", "(@x1@ / 100) + @x0@", "(@x1@ * 10000) + @x0@", "(@x1@ / 10000) + @x0@"],
            labels: ["## @x1@ L, @x0@ mL = .......... mL"]),
        [63, Choose, Write] = () => Simple("q63", [Decimal(100, 300, 2, 5)],
            correct: "@x0@ * 1000", wrong: ["@x0@ / 10", "@x0@ * 100", "@x0@ / 100", "@x0@ * 10", "@x0@ * 10000"]),
        [64, Choose, Write] = () => Simple("q64", [L(1, 10), L(200, 600, 10)],
            correct: "#@x0@ + (@x1@ / 1000)#0",
            wrong: ["#@x0@ + (@x1@ / 100)#0", "#@x0@ + (@x1@ / 10)#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ / 10000)#", "#@x0@ + (@x1@ * 10)#"],
            labels: ["##@x0@ km, @x1@ m = ...... km"]),
        [65, Choose, Write] = () => Simple("q65", [L(1, 10), L(200, 950, 10)],
            correct: "(@x0@ * 1000) + @x1@", wrong: ["(@x0@ * 100) + @x1@", "(@x0@ * 10) + @x1@", "(@x0@ / 1000) + @x1@", "@x0@ + @x1@", "(@x0@ / 100) + @x1@"],
            labels: ["##@x0@ km, @x1@ m = ...... m"]),
        [66, Choose, Write] = () => Simple("q66", [L(30, 61, 5), L(30, 61, 5)],
            correct: "(@x0@ * @x1@) / 100",
            wrong: ["(@x0@ * @x1@) / 1000", "(@x0@ * @x1@) / 10", "(@x0@ + @x1@) / 100", "(@x0@ + @x1@) / 1000", "(@x0@ + @x1@) / 10"], picture: 129),
        [67, Choose, Write] = () => Simple("q67", [L(10, 56, 5), L(100, 900, 10)],
            correct: "(@x0@ * @x1@) / 1000",
            wrong: ["(@x0@ * @x1@) / 100", "(@x0@ * @x1@) / 10", "(@x0@ + @x1@) / 100", "(@x0@ + @x1@) / 1000", "(@x0@ + @x1@) / 10"], picture: 1467),
        [68, Choose, Write] = () => Simple("q68", [L(10, 40, 10), L(10, 40, 10)],
            correct: "(@l0@ * 100) / @x1@", wrong: ["(@l0@ * 100) / @x1@ - 2", "(@l0@ * 100) / @x1@ + 2", "(@l0@ * 100) / @x1@ + 1"],
            labels: ["@x1@/100*@x0@"]),
        [71, Choose] = () => new Measure928(),
        [72, Choose] = () => new Measure9311(),
        [76, Choose] = () => new Measure9215(),

        // Units of time
        [69, Choose] = () => new MeasureTime1(),
        [70, Choose] = () => new MeasureTime2(),

        // Perimeter and area
        [75, Choose, Write] = () => new Measure94(),
    };
}
