/*
 * Fills a table of clock, duration and calendar questions, each stored under a number and one or
 * more answer modes as a lambda that builds the question when invoked. Clock entries pass a
 * Template, holding the text key, the value ranges and the answers, to ClockSimpleQuestion
 * together with ClockAnswerProperties, whose flags set apart entries that otherwise look alike.
 * Variants joins several wordings or opposite answers, such as the Yes and No forms of 3109, under
 * one number. The calendar entries skip templates and construct their own question types, some
 * sharing one type with different arguments. The lambdas capture no state, so no entry depends on
 * another having run first.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    static readonly Section Grade3Time = new()
    {
        // Time to the minute
        [2716, SetClock] = () => new ClockSimpleQuestion(Template("q2716", [L(1, 12), L(1, 60, 5)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [2741, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q2741_1", [L(1, 6), L(7, 12), L(1, 60), L(1, 60)], "a", []),
                properties: new ClockAnswerProperties(isAnsInMinutes: false)),
            new ClockSimpleQuestion(Template("q2741_2", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", []),
                properties: new ClockAnswerProperties(isAnsInMinutes: false) { movingMultiplayerForMinArrow = 5 })),
        [2774, SetClock] = () => new ClockSimpleQuestion(Template("q2774", [L(1, 12), L(1, 60, 5)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [2775, SetClock] = () => new ClockSimpleQuestion(Template("q2775", [L(1, 12), L(1, 60, 5)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [2776, SetClock] = () => new ClockSimpleQuestion(Template("q2776", [L(1, 12), L(1, 60, 5)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),

        // a.m. and p.m.
        [2717, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q2717", [L(6, 12), L(1, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "a", show_Am_Pm_Indecation: true, useDigitalClock: false)),
            new ClockSimpleQuestion(Template("q2717", [L(6, 12), L(1, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "p", show_Am_Pm_Indecation: true, useDigitalClock: false))),
        [2718, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q2718", [L(6, 12), L(10, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "a", show_Am_Pm_Indecation: true, useDigitalClock: true)),
            new ClockSimpleQuestion(Template("q2718", [L(6, 12), L(10, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "p", show_Am_Pm_Indecation: true, useDigitalClock: true))),
        [2790, Either] = () => Simple("q2790", [L(8, 11), Is("#@x0@-2#")],
            correct: "##" + Term("2790_3") + " " + Term("2790_1"), wrong: ["##" + Term("2790_4") + " " + Term("2790_2")]),
        [2799, Fill] = () => new ClockSimpleQuestion(Template("q2799", [L(1, 12), Is("#@x0@ + 1#"), L(35, 60, 5), Is("#60 - @x2@#")], "#@x0@#",
            ["#@x2@#", "#@x0@ + 1#", "#60 - @x2@#", "#@x0@#", "#@x2@#"], widget: 440, boxes: 6),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: false, showNumbers: false, time: "")),

        // How long it takes
        [2707, Choose, Write] = () => new ClockSimpleQuestion(Template("q2707", [L(1, 12), Is("#@x0@ + 0#"), L(1, 30), L(31, 60)], "a", []),
            properties: new ClockAnswerProperties(hasClockInQuestion: false, useQuestionAnswers: true, showNumbers: true, editValues: "a.m")),
        [2708, Write] = () => new ClockSimpleQuestion(Template("q2708", [L(6, 9), Is("#@x0@ + 1#"), L(1, 30), L(3, 30)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true, isTwoClocksInQus: false,
                time: "", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: true, isTrueFalse: false)),
        [2719, Choose, Write] = () => new ClockSimpleQuestion(Template("q2719", [L(1, 12), Is("#@x0@ + 0#"), L(1, 30), L(31, 60)], "a", []),
            properties: new ClockAnswerProperties(hasClockInQuestion: false, useQuestionAnswers: true, showNumbers: true, editValues: "p.m")),
        [2720, Choose, Write] = () => new ClockSimpleQuestion(Template("q2720", [L(1, 12), Is("#@x0@ + 1#"), L(1, 30), L(1, 30)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true, isTwoClocksInQus: false,
                time: "", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: true, isTrueFalse: false)),
        [2733, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q2733_1", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", []),
                properties: new ClockAnswerProperties(isAnsInMinutes: false) { movingMultiplayerForMinArrow = 5 }),
            new ClockSimpleQuestion(Template("q2733_2", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", []),
                properties: new ClockAnswerProperties(isAnsInMinutes: false) { movingMultiplayerForMinArrow = 5 })),
        [2735, Choose] = () => Variants(
            Simple("q2735_1", [L(8, 12), L(3, 28), L(31, 60), Is("#@x2@ - @x1@#").Counted("Min_Two", "Min_lessThanEleven", "q2735_many")],
                correct: "##@l0@:@l4@", wrong: ["##@l0@:@l1@", "##@l0@:@l2@", "##@l0@:@l3@"],
                picture: 1444, labels: ["#@x0@##AZ", "#@x1@ + 1##AZ", "#@x1@ - 1##AZ", "#@x1@ - 2##AZ", "#@x1@##AZ", "#@x2@##AZ"]),
            Simple("q2735_2", [L(4, 12), L(2, 28), L(31, 60), Is("#@x2@ - @x1@#").Counted("Min_Two", "Min_lessThanEleven", "q2735_many")],
                correct: "##@l0@:@l4@", wrong: ["##@l0@:@l1@", "##@l0@:@l2@", "##@l0@:@l3@"],
                picture: 1444, labels: ["#@x0@##AZ", "#@x1@ + 1##AZ", "#@x1@ - 1##AZ", "#@x1@ - 2##AZ", "#@x1@##AZ", "#@x2@##AZ"])),
        [2801, Fill] = () => Variants(
            new ClockSimpleQuestion(Template("q2801_1", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "#@x0@#", ["#@x1@#"],
                widget: 441, boxes: 2), properties: new ClockAnswerProperties(isAnsInMinutes: false)),
            new ClockSimpleQuestion(Template("q2801_2", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "#@x0@#", ["#@x1@#"],
                widget: 442, boxes: 2), properties: new ClockAnswerProperties(isAnsInMinutes: false))).WithEmptyForNone(),
        [2802, Choose] = () => new ClockSimpleQuestion(Template("q2802", [L(2, 13), L(1, 60, 5)], ".", []),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true,
                after: false, isTrueFalse: true, showNumbers: false, isAnsInMinutes: false)),
        [3109, Either] = () => Variants(
            new ClockSimpleQuestion(Template("q3109", [L(2, 12), L(1, 31, 5)], Yes, [No]),
                properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true,
                    after: true, isTrueFalse: true, showNumbers: true, isAnsInMinutes: true)),
            new ClockSimpleQuestion(Template("q3109", [L(2, 12), L(1, 31, 5)], No, [Yes]),
                properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true,
                    after: true, isTrueFalse: true, showNumbers: true, isAnsInMinutes: true))),

        // The calendar
        [2777, Choose] = () => new TimeAndDecades3403(),
        [2778, Choose, Write] = () => new TimeAndDecades3404(),
        [2779, Choose] = () => new TimeAndDecades3405(),
        [2780, Choose, Write] = () => new TimeAndDecades3406(),
        [2782, Choose, Write] = () => new TimeAndDecades3407(-1, -1, 0, "", true, -1, 0, 0),
        [2784, Choose, Write] = () => new TimeAndDecades3407(1, 25, 5, "q2784", false, -1, 0, 0),
        [2785, Choose, Write] = () => new TimeAndDecades3408(),
        [2798, Choose, Fill] = () => new TimeAndDecades3409(),
        [3259, Choose, Write] = () => new TimeAndDecades3407(-1, -1, 0, "q3259", true, 1, 1567, 1100),

        // Hours and minutes
        [2786, Either] = () => Variants(
            new ClockSimpleQuestion(Template("q2786", [L(2, 12), L(1, 21, 5)], Word("correct"), [Word("wrong")]),
                properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true,
                    after: false, isTrueFalse: true, showNumbers: true, isAnsInMinutes: true)),
            new ClockSimpleQuestion(Template("q2786", [L(2, 12), L(1, 21, 5)], Word("wrong"), [Word("correct")]),
                properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true,
                    after: false, isTrueFalse: true, showNumbers: true, isAnsInMinutes: true))),

        // Start and finish
        [2721, Choose] = () => Variants(
            new ClockSimpleQuestion(Template("q2721_1", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
                picture: 1443), properties: new ClockAnswerProperties(isAnsInMinutes: false)),
            new ClockSimpleQuestion(Template("q2721_2", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
                picture: 1443), properties: new ClockAnswerProperties(isAnsInMinutes: false))),
        [2723, Choose, Fill] = () => new ClockSimpleQuestion(Template("q2723", [L(1, 6), L(7, 12), L(1, 60), L(1, 60)], "a", [], widget: 430, boxes: 2),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: true,
                time: "a.m", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: false, isTrueFalse: false)).WithEmptyForNone(),
        [2726, Choose, Fill] = () => new ClockSimpleQuestion(Template("q2726", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [], widget: 430, boxes: 2),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: true,
                time: "p.m", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: false, isTrueFalse: false)).WithEmptyForNone(),
        [2727, Choose] = () => Variants(
            new ClockSimpleQuestion(Template("q2727_1", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
                picture: 1455), properties: new ClockAnswerProperties(isAnsInMinutes: false)),
            new ClockSimpleQuestion(Template("q2727_2", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
                picture: 1455), properties: new ClockAnswerProperties(isAnsInMinutes: false))),
        [2728, Choose, Fill] = () => new ClockSimpleQuestion(Template("q2728", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
            picture: 1185, widget: 430, boxes: 2),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: false,
                time: "a.m", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: false, isTrueFalse: true)).WithEmptyForNone(),
        [2729, Choose, Fill] = () => new ClockSimpleQuestion(Template("q2729", [L(1, 6), L(7, 12), L(1, 60, 5), L(1, 60, 5)], "a", [],
            picture: 1186, widget: 430, boxes: 2),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: false,
                time: "p.m", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: false, isTrueFalse: true)).WithEmptyForNone(),
    };
}
