using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    /// <summary>
    /// Answers are mostly formulas, and the wrong ones repeat the right one shifted by a factor of
    /// ten or by one unit. In 261, x0 = 25 and x2 = 3 give x3 = 28, so 28 / 100 is right against
    /// 2.8, 0.028 and 28. Entry 262 lists 100 first, so its indexes differ from 261; its x3 stays
    /// below 100, which keeps 100 - x3 positive. Entries 270 and 271 draw the first decimal from a
    /// range wholly above the second's, which is why a fixed word can be the right answer. Entries
    /// 265 to 267 share one picture and swap answers.
    /// </summary>
    static readonly Section Grade4Decimals = new()
    {
        // Tenths
        [192, Choose, Write] = () => Simple("q192", [L(3, 9), L(10)],
            correct: "@x0@ / @x1@", wrong: ["(@x0@ + 1) / @x1@", "(@x0@ / @x1@) * 10", "@x0@ / (@x1@ * 10)", "(@x0@ / @x1@*100)", "(@x0@ - 1) / @x1@"],
            picture: 1183).AsDecimal(),
        [193, Choose, Write] = () => Simple("q193", [], correct: "4 / 10", wrong: ["5 / 10", "3 / 10", "6/ 10", "4 / 100", "40 / 10"], picture: 86).AsDecimal(),
        [194, Choose, Write] = () => Simple("q193", [], correct: "1 / 10", wrong: ["2 / 10", "9 / 10", "", "1 / 100"], picture: 88).AsDecimal(),
        [195, Choose, Write] = () => Simple("q193", [], correct: "3 / 10", wrong: ["4 / 10", "2 / 10", "7/ 10"], picture: 89).AsDecimal(),
        [196, Choose, Write] = () => Simple("q193", [], correct: "6 / 10", wrong: ["7 / 10", "", "", "4 / 10", "60 / 10"], picture: 90).AsDecimal(),
        [197, Choose, Write] = () => Simple("q193", [], correct: "7 / 10", wrong: ["8 / 10", "6 / 10", "3/ 10", "7 / 100"], picture: 91).AsDecimal(),
        [198, Choose, Write] = () => Simple("q193", [], correct: "9 / 10", wrong: ["8 / 10", "1 / 10", "", "9 / 100"], picture: 92).AsDecimal(),
        [199, Choose, Write] = () => Simple("q193", [], correct: "2 / 10", wrong: ["3 / 10", "1 / 10", "8 /10"], picture: 93).AsDecimal(),
        [200, Choose, Write] = () => new Decimals414().AsDecimal(),
        [344, Choose, Write] = () => Simple("q193", [], correct: "4 / 10", wrong: ["5 / 10", "3 / 10", "6/ 10", "4 / 100", "40 / 10"], picture: 87).AsDecimal(),

        // Hundredths
        [261, Choose, Write] = () => Simple("q261", [L(15, 90, 10), L(100), L(1, 10), Is("#@x0@+@x2@#")],
            correct: "@x3@ / @x1@", wrong: ["(@x3@*10 / @x1@)", "@x3@ / (@x1@*10)", "(@x3@*100) / @x1@"], picture: 1857),
        [262, Choose, Write] = () => Simple("q262", [L(100), L(15, 90, 10), L(1, 10), Is("#@x1@+@x2@#")],
            correct: "(100 - @x3@) / @x0@", wrong: ["(100 - @x3@)*10 / @x0@", "(100 - @x3@) / (@x0@*10)", "((100 - @x3@)*100) / @x0@"], picture: 1187).AsDecimal(),
        [263, Choose, Write] = () => new Decimals427(),
        [264, Choose] = () => new Decimals428(),
        [265, Choose, Write] = () => Simple("q265", [], correct: "0.17", wrong: ["0.36", "0.47", "0.017"], picture: 98),
        [266, Choose, Write] = () => Simple("q266", [], correct: "0.36", wrong: ["0.17", "0.47", "0.036"], picture: 98),
        [267, Choose, Write] = () => Simple("q267", [], correct: "0.47", wrong: ["0.36", "0.17", "0.047"], picture: 98),
        [280, Choose, Write] = () => new Decimals424().AsDecimal(),

        // Decimal places
        [283, Choose, Write] = () => new Decimals434().AsDecimal(),
        [284, Choose, Write] = () => new Decimals435().AsDecimal(),
        [285, Choose, Write] = () => new Decimals436().AsDecimal(),
        [296, Choose, Write] = () => new Decimals437(),

        // Fractions and decimals
        [297, Choose, Write] = () => new Decimals444().AsDecimal(),
        [298, Choose, Write] = () => new Decimals445().AsDecimal(),

        // Comparing decimals
        [268, Choose, Write] = () => new Decimals454(),
        [269, Choose] = () => new Decimals455(),
        [270, Choose] = () => Simple("q271", [Decimal(50, 75, 2), Decimal(30, 49, 2)],
            correct: Word("secTime"), wrong: [Word("firstTime"), Word("equals"), Word("nonOfChoises")], picture: 2083),
        [271, Choose] = () => Simple("q270", [Decimal(50, 72, 2), Decimal(30, 49, 2)],
            correct: Word("firstTime"), wrong: [Word("secTime"), Word("equals"), Word("nonOfChoises")], picture: 2083),

        // Rounding decimals
        [273, Choose, Write] = () => new Decimals469(),
        [274, Choose, Write] = () => new Decimals4610(),

        // Decimals and money
        [300, Choose, Write] = () => Simple("q300", [L(11, 50), L(11, 99)],
            correct: "@x0@ + (@x1@/100)", wrong: ["(@x0@ + (@x1@/100))/10", "@x1@ + (@x0@/100)", "(@x0@ + (@x1@/100))*10"], picture: 1221),
    };
}
