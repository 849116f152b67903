/*
 * Defines a section of early maths questions: clock times, coins, lengths, counting, parity and
 * comparing numbers. Each entry pairs a number and its accepted answer methods with a delegate,
 * which Bank copies into its question table and runs only when that question is requested. Bank
 * loads the terms just before that call, so Term, Word and Words must stay inside the lambdas;
 * evaluated in the field initialiser, they would run ahead of that load. The indexer appends
 * rather than replaces, so a repeated number survives here and makes Bank's ToDictionary throw
 * when AnswerTypes is first read.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade2 = new()
    {
        // Telling the time
        [2711, SetClock] = () => new ClockSimpleQuestion(Template("q2711", [L(1, 3), L(0, 46, 15), Is("#@x1@ + (@x0@*5)#"), L(1, 12)], "##@x3@!@x2@", [],
            picture: 1179, labels: ["#@x3@##AZ", "#@x2@##AZ"]),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "1", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [2713, Choose] = () => new TimeAndDecades2901(),

        // Quarter hours
        [2712, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q2712_1", [L(1, 12), L(15, 31, 15)], "a", []),
                properties: new ClockAnswerProperties(changeQusTxt: true, after: true,
                    showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
            new ClockSimpleQuestion(Template("q2712_2", [L(1, 12), L(45)], "a", []),
                properties: new ClockAnswerProperties(changeQusTxt: true, after: false,
                    showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1))),
        [2791, SetClock] = () => new ClockSimpleQuestion(Template("q2791", [L(1, 12), L(15, 46, 15)], "##@x0@!@x1@", [],
            picture: 1179, labels: ["#@x0@##AZ", "#@x1@##AZ"]),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "1", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),

        // Coins
        [2714, Choose, Write] = () => Variants(
            Simple("q2714", [], correct: "##2", wrong: ["##3", "##1", "##4", "##10"], picture: 1180),
            Simple("q2714", [], correct: "##4", wrong: ["##3", "##1", "##2", "##10"], picture: 1181),
            Simple("q2714", [], correct: "##10", wrong: ["##3", "##1", "##4", "##2"], picture: 1182)),
        [2792, Choose, Write] = () => Variants(
            Simple("q2792", [L(5)], correct: "20", wrong: ["10", "25", "50"], picture: 3442),
            Simple("q2792", [L(10)], correct: "10", wrong: ["20", "25", "5"], picture: 3442),
            Simple("q2792", [L(25)], correct: "4", wrong: ["2", "5", "8"], picture: 3442),
            Simple("q2792", [L(50)], correct: "2", wrong: ["1", "4", "8"], picture: 3442)),
        [2796, Choose] = () => Variants(
            Simple("q2796", [L(100)], correct: Word("equals"), wrong: [Word("q2796_1"), Word("q2796_2"), Neither], picture: 1228, labels: ["##@x0@"]),
            Simple("q2796", [L(500)], correct: Word("q2796_2"), wrong: [Word("q2796_1"), Word("equals"), Neither], picture: 1228, labels: ["##@x0@"])),

        // Dinars
        [2797, Fill] = () => Boxes("q2797", 437, [L(11, 25), L(5, 8), Is("@x0@-@x1@")], answers: ["#@x0@-@x2@#"]),

        // Centimetres
        [2661, Either] = () => Simple("q2661", [], correct: "##" + Term("q2660_1") + " 10 cm", wrong: ["##" + Term("q2660_1") + " 30 cm"], picture: 1151),
        [2664, Either] = () => IsTrue("q2664", [], answer: false, picture: 1154),
        [2669, Either] = () => IsTrue("q2669", [], answer: true, picture: 1504),
        [7050, Choose, Write] = () => Simple("q7050", [L(3, 11)], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#"], picture: 7050),
        [7051, Choose, Write] = () => Simple("q7051", [L(6, 11), L(2, 6)],
            correct: "#@x0@-@x1@#", wrong: ["#@x0@-@x1@+1#", "#@x0@#", "#@x1@#"], picture: 7051),

        // Metres
        [2660, Either] = () => Simple("q2660", [], correct: "##" + Term("q2660_1") + " 7 cm", wrong: ["##" + Term("q2660_1") + " 7 m"], picture: 1150),
        [2665, Either] = () => Simple("q2665", [L(0, 4)], correct: Word("q2665_1"), wrong: [Word("q2665_2")], picture: 6979,
            labels: Words("q2665", "bus train ship whale")),
        [2666, Either] = () => Simple("q2666", [L(5, 10)], correct: "##m", wrong: ["##cm"], picture: 1156),
        [2667, Either] = () => Simple("q2667", [], correct: "##" + Term("q2660_1") + " 20 cm", wrong: ["##" + Term("q2660_1") + " 20 m"], picture: 1157),
        [2668, Either] = () => Simple("q2668", [], correct: "##" + Term("q2660_1") + " 3 m", wrong: ["##" + Term("q2660_1") + " 3 cm"], picture: 1158),

        // Counting in 1s, 10s and 100s
        [3301, Fill] = () => Boxes("q3301", 496, [L(200, 700)], answers: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ - 10#", "#@x0@ + 10#"], labels: ["#@x0@#"]),
        [3349, FillTable] = () => new TableFractionQuestion(Template("q3349", [], "3,0", ["3,2", "4,0", "4,2"],
            boxes: 4, fractions: [F(350..550, 0, 1), F(200..350, 0, 1), F(550..700, 0, 1), F(100, 0, 1), F(200, 0, 1)]),
            textsTable: [[""], [Term("q3349_next100"), Term("q3349_theNumber"), Term("q3349_previous100")], ["#@f0@ + @f3@#", "@f0@", "#@f0@ - @f3@#"],
                ["#@f1@ + @f3@#", "@f1@", "#@f1@ - @f3@#"], ["#@f2@ + @f3@#", "@f2@", "#@f2@ - @f3@#"], []],
            inTextBoxs: true) { FromRight = true },
        [3350, Fill] = () => Variants(
            Boxes("q3350_1", 96, [L(200, 500)], answers: ["#@x0@ + 100#", "#@x0@ + 200#", "#@x0@ + 300#", "#@x0@ + 400#"],
                labels: ["#@x0@#", "#@x0@ + 5*(100)#"]),
            Boxes("q3350_2", 96, [L(200, 500, 100), L(0, 50), Is("@x0@+@x1@")],
                answers: ["#@x2@ + 10#", "#@x2@ + 20#", "#@x2@ + 30#", "#@x2@ + 40#"], labels: ["#@x2@#", "#@x2@ + 5*(10)#"]),
            Boxes("q3350_3", 96, [L(200, 500, 10), L(0, 5), Is("@x0@+@x1@")],
                answers: ["#@x2@ + 1#", "#@x2@ + 2#", "#@x2@ + 3#", "#@x2@ + 4#"], labels: ["#@x2@#", "#@x2@ + 5*(1)#"])),

        // Even and odd numbers
        [3302, FillWhere] = () => BoxesWhere("q3302", 497, boxes: 1, [L(10, 88)],
            condition: "##@b0@<10!@b0@>-1!@b0@/2isInt", example: "##2", labels: ["##@x0@"]),
        [3303, FillWhere] = () => BoxesWhere("q3303", 497, boxes: 1, [L(10, 88)],
            condition: "##@b0@<10!@b0@>-1!@b0@isInt!@b0@/2isNotInt", example: "##3", labels: ["##@x0@"]),

        // Comparing numbers
        [3312, FillWhere] = () => BoxesWhere("q3312", 499, boxes: 1, [L(150, 500)],
            condition: "##@b0@<@x0@!@b0@>99!@b0@<1000!@b0@isInt", example: "##@x0@ - 10", labels: ["##@x0@"]),
        [3313, FillWhere] = () => BoxesWhere("q3312", 500, boxes: 1, [L(150, 500)],
            condition: "##@b0@>@x0@!@b0@>99!@b0@<1000!@b0@isInt", example: "##@x0@ + 10", labels: ["##@x0@"]),
        [3314, FillWhere] = () => BoxesWhere("q3314", 501, boxes: 1, [L(150, 500), L(30, 50), Is("#@x0@+@x1@#")],
            condition: "##@b0@>@x0@!@b0@<@x2@!@b0@isInt", example: "##@x2@-10", labels: ["##@x0@", "##@x2@"]),
    };
}
