/*
 * Registers the Grade3 questions of MainBelvor in a static table keyed by a question number and
 * one or more answer kinds. The values are lambdas, so a question is built when its entry is
 * invoked, not when the field is initialised. Some entries pass number ranges and text templates
 * to shared helpers such as Boxes and Simple, while the time entries construct dedicated question
 * classes.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade3 = new()
    {
        // Points, lines and rays
        [2130, Fill] = () => Boxes("q2130", 335, [], answers: ["##1", "##0", "##2"], labels: [Word("ray"), Word("line"), Word("linesegment")]),

        // Pairs of lines
        [2131, Choose] = () => Simple("q2131", [L(0, 360, 15)], correct: Word("parallel"), wrong: [Word("perpendicular"), Word("intersecting"), Neither], picture: 865),

        // Adding four-digit numbers
        [3318, FillWhere] = () => BoxesWhere("q3318", 502, boxes: 2, [L(7000, 9999)],
            condition: "##@b0@>999!@b0@<@x0@-999!@b0@isInt!@b1@>999!@b1@<@x0@-999!@b1@isInt!@b0@+@b1@=@x0@", example: "##2000!@x0@-2000", labels: ["##@x0@"]),

        // Time to the minute
        [2301, Choose] = () => new TimeAndDecades3101(),
        [2360, Fill] = () => new TimeAndDecades3102(),

        // Hours and minutes
        [2368, Choose, Write] = () => new TimeAndDecades3201(),
        [2401, Choose] = () => new TimeAndDecades3204(),
        [2402, Fill] = () => new TimeAndDecades3203(),
        [2403, Choose] = () => new TimeAndDecades3202(),
        [2408, Fill] = () => new TimeAndDecades3205(),

        // a.m. and p.m.
        [2374, Either] = () => new TimeAndDecades3301(),

        // How long it takes
        [2409, Either, Write] = () => new TimeAndDecades3302(),
        [2493, Choose] = () => new TimeAndDecades3401(),
        [2495, Choose] = () => new TimeAndDecades3402(),
    };
}
