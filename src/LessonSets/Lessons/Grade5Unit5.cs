/*
 * Defines six lessons, each with a name, a server id and its question numbers, and gives question
 * 571 a form of its own.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The values of 571 are numbered x0 to x9 by position, so inserting one shifts the points that
    /// the answers name; x8,x9 is the correct one.
    /// </summary>
    static LessonSet[] Grade5Unit5 =>
    [
        new("S1_C5_U5_L1", 142, [532, 533, 534, 535, 536, 581, 582, 623, 624, 625, 626]),
        new("S1_C5_U5_L2", 143, [569, 570, 571, 572, 573, 574, 575])
        {
            [571, Choose] = () => new ChartQuestions(Template("q571",
                [L(1, 3), L(5, 10), L(1, 3), L(1, 5), L(3, 7), L(1, 10), L(7, 10), L(1, 6), L(7, 10), L(6, 10)], "@x8@,@x9@",
                ["@x0@,@x1@", "@x4@,@x5@", "@x5@,@x4@", "@x2@,@x3@", "@x3@,@x2@"], labels: Values(0..10)),
                chartList: LetteredPoints(new("q569_x", 0, 10), new("q569_y", 0, 10))),
        },
        new("S1_C5_U5_L3", 144, [543, 544, 545, 549, 550, 551, 552, 553, 555]),
        new("S1_C5_U5_L4", 145, [556, 557, 558, 563, 564, 565]),
        new("S1_C5_U5_L5", 146, [9, 577, 578, 579, 580]),
        new("S1_C5_U5_L6", 165, [18, 89, 708]),
    ];
}
