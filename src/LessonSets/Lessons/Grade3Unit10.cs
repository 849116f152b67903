/*
 * Builds the lesson sets of one grade 3 unit about time and attaches clock, true or false and
 * picture questions to some ids. Each builder is a lambda run on demand; the clock ones wrap a
 * Template holding text, variables and answers, and ClockAnswerProperties sets how the clock
 * behaves.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The two variants of 2786 differ in which of Word("correct") and Word("wrong") is the right
    /// answer, so a change to ranges or properties belongs in both. Question 3259 reuses
    /// TimeAndDecades3407 and names its own text through qsTerm.
    /// </summary>
    static LessonSet[] Grade3Unit10 =>
    [
        new("S1_C3_U10_L1", 368, [2301, 2360, 2716])
        {
            // The template gets the literal "a" as its answer and no wrong answers, so the
            // variables are what differ between draws: x0 from L(1, 13) and x1 from L(1, 60, 5).
            [2716, SetClock] = () => new ClockSimpleQuestion(Template("q2716", [L(1, 13), L(1, 60, 5)], "a", []),
                properties: new ClockAnswerProperties(changeQusTxt: true, after: true,
                    showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        },
        new("S1_C3_U10_L2", 369, [2368, 2401, 2402, 2403, 2408, 2786])
        {
            [2786, Either] = () => Variants(
                new ClockSimpleQuestion(Template("q2786", [L(2, 12), L(1, 26, 5)], Word("correct"), [Word("wrong")]),
                    properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true, after: false, isTrueFalse: true, showNumbers: true,
                        isAnsInMinutes: true)),
                new ClockSimpleQuestion(Template("q2786", [L(2, 12), L(1, 26, 5)], Word("wrong"), [Word("correct")]),
                    properties: new ClockAnswerProperties(changeQusTxt: true, hasClockInQuestion: true, after: false, isTrueFalse: true, showNumbers: true,
                        isAnsInMinutes: true))),
        },
        new("S1_C3_U10_L3", 370, [2374, 2717, 2718, 2790, 2799])
        {
            [2790, Either] = () => Simple("q2790", [L(5, 10), L(1, 5)], correct: Word("2790_1"), wrong: [Word("2790_2")]),
        },
        new("S1_C3_U10_L4", 371, [2707, 2708, 2719, 2720, 2735]),
        new("S1_C3_U10_L5", 372, [2721, 2723, 2726, 2727, 2728, 2729]),
        new("S1_C3_U10_L6", 373, [2777, 2778, 2779, 2780, 2782, 2784, 2785, 2798, 3259])
        {
            [3259, Choose, Write] = () => new TimeAndDecades3407(startDay: -1, endDay: -1, month: 0, qsTerm: "q3259", showImg: true, numofstates: 1,
                imgNum: 1567, Xaxis: 0),
        },
    ];
}
