/*
 * Describes the eight lessons of a division unit, each as a LessonSet with its name, server
 * number, question numbers and builders for some of those questions. The constructor takes the
 * number list first and makes its lookup names from it; the initializer then assigns builders by
 * number and question kind. The lookup knows only the list, so a builder added without its number
 * is denied by haveAnyOfThisQus and logged as missing by isAllQuestionExists. The builders are
 * lambdas, so creating the array does not yet build a question.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Each read runs the whole expression again and returns a new array with new LessonSet
    /// objects, so a caller that needs the same objects must keep the result. Listed numbers such
    /// as 790 or 2253 get no builder here, yet still count as part of their lesson. In lesson 2,
    /// nine questions share the name q149, so a change behind that name reaches all nine. Lessons 4
    /// to 7 fix one factor: in question 162, 4 gives the label 4 * 3 = 12, the answer 12 / 3 = 4
    /// and the wrong choices 5, 3 and 6.
    /// </summary>
    static LessonSet[] Grade2Unit7 =>
    [
        new("S1_C2_U7_L1", 25, [145, 146, 147, 148, 784, 785, 786, 787, 788, 789, 790])
        {
            [145, Choose, Write] = () => Simple("groupsDevide", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 51, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [146, Choose, Write] = () => Simple("groupsDevide", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 52, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [147, Choose, Write] = () => Simple("groupsDevide", [L(2, 7), L(2)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ - 1#"], picture: 53, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [148, Choose, Write] = () => Simple("groupsDevide", [L(2, 7), L(2)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 54, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [784, Choose, Write] = () => Simple("groupsDevide", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 302, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [785, Choose, Write] = () => Simple("groupsDevide", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 303, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [786, Choose, Write] = () => Simple("groupsDevide", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 304, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [787, Choose, Write] = () => Simple("groupsDevide", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 305, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [788, Choose, Write] = () => Simple("groupsDevide", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 306, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [789, Choose, Write] = () => Simple("groupsDevide", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#",
                "#@l0@ / @x0@ + 2#", "#@l0@ / @x0@ - 1#"], picture: 307, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
        },
        new("S1_C2_U7_L2", 26, [134, 149, 150, 791, 792, 793, 794, 795, 796, 797, 798])
        {
            [134, Choose, Write] = () => Simple("q134", [L(12, 40, 4)], correct: "@x0@ / 4", wrong: ["@x0@ - 4", "@x0@ + 4", "(@x0@ / 4) - 1"]),
            [149, Choose, Write] = () => Simple("q149", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ - 1#"], picture: 55, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [150, Choose, Write] = () => Simple("q150", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 56, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [791, Choose, Write] = () => Simple("q149", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ - 1#",
                "#@l0@ / @x0@ + 2#"], picture: 309, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [792, Choose, Write] = () => Simple("q149", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 310, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [793, Choose, Write] = () => Simple("q149", [L(2, 4), L(2, 7)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 311, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [794, Choose, Write] = () => Simple("q149", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 312, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [795, Choose, Write] = () => Simple("q149", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 313, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [796, Choose, Write] = () => Simple("q149", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 314, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [797, Choose, Write] = () => Simple("q149", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ + 2#",
                "#@l0@ / @x0@ + 3#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ - 2#"], picture: 315, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [798, Choose, Write] = () => Simple("q149", [L(2, 6), L(2, 4)], correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ - 1#",
                "#@l0@ / @x0@ + 2#"], picture: 316, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
        },
        new("S1_C2_U7_L3", 27, [157, 166, 799])
        {
            [157, Choose, Write] = () => Simple("q157", [L(4, 21, 4), L(2, 5, 2)], correct: "@x0@ / @x1@", wrong: ["(@x0@ / @x1@) + 1", "(@x0@ / @x1@) - 1",
                "(@x0@ / @x1@) + 2", "(@x0@ / @x1@) - 2", "(@x0@ / @x1@) + 3"]),
        },
        new("S1_C2_U7_L4", 28, [135, 158, 159, 2253, 2254, 2255, 2256, 2257])
        {
            [135, Choose, Write] = () => Simple("q135", [L(11, 21, 2)], correct: "@x0@ / 2", wrong: ["(@x0@ / 2) + 1", "(@x0@ / 2) + 2", "(@x0@ / 2) - 1",
                "(@x0@ / 2) - 2", "(@x0@ / 2) + 3"]),
            [158, Choose, Write] = () => Simple("q158", [L(2, 10)], correct: "@l0@ / 2", wrong: ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2",
                "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"], picture: 62, labels: ["#@x0@ * 2#"], repeatPicture: true),
            [159, Choose, Write] = () => Simple("q159", [L(2, 10)], correct: "@l0@ / 2", wrong: ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2",
                "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"], picture: 63, labels: ["#@x0@ * 2#"], repeatPicture: true),
            [2255, Choose, Write] = () => Simple("q2255", [L(2, 6)], correct: "#@x0@ * 2#", wrong: ["#@x0@ * 3#", "#@x0@ * 1#", "#@x0@ * 4#"]),
            [2256, Choose, Write] = () => Simple("q2256", [L(4, 21, 2)], correct: "#@x0@ / 2#", wrong: ["#@x0@ / 2 + 2#", "#@x0@ - 2#", "#@x0@ / 2 - 2#"]),
            [2257, Choose, Write] = () => Simple("q2257", [L(4, 11, 2)], correct: "#@x0@ / 2#", wrong: ["#@x0@ / 2 + 2#", "#@x0@ - 2#", "#@x0@ / 2 - 1#"],
                picture: 931),
        },
        new("S1_C2_U7_L5", 29, [137, 160, 161, 2258, 2259, 2260, 2261])
        {
            [137, Choose, Write] = () => Simple("q137", [L(11, 26, 5)], correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 1", "(@x0@ / 5) + 2", "(@x0@ / 5) - 1",
                "(@x0@ / 5) + 4", "(@x0@ / 5) + 3"]),
            [160, Choose, Write] = () => Simple("q160", [L(1, 3)], correct: "@l0@ / 5", wrong: ["(@l0@ / 5) + 1", "(@l0@ / 5) - 1", "(@l0@ / 5) + 2"],
                picture: 64, labels: ["#@x0@ * 5#"], repeatPicture: true),
            [161, Choose, Write] = () => Simple("q161", [L(1, 3)], correct: "@l0@ / 5", wrong: ["(@l0@ / 5) + 1", "(@l0@ / 5) - 1", "(@l0@ / 5) + 2"],
                picture: 65, labels: ["#@x0@ * 5#"], repeatPicture: true),
            [2260, Choose, Write] = () => Simple("q2260", [L(11, 26, 5)], correct: "#@x0@ / 5#", wrong: ["#@x0@ / 5 + 1#", "#@x0@ / 5 + 2#",
                "#@x0@ / 5 - 1#"]),
            [2261, Choose, Write] = () => Simple("q2261", [L(11, 26, 5)], correct: "#@x0@ / 5#", wrong: ["#@x0@ / 5 + 1#", "#@x0@ / 5 + 2#",
                "#@x0@ / 5 - 1#"]),
        },
        new("S1_C2_U7_L6", 30, [138, 162, 163, 2262, 2263, 2264, 2265])
        {
            [138, Choose, Write] = () => Simple("q138", [L(11, 31, 3)], correct: "@x0@ / 3", wrong: ["(@x0@ / 3) + 1", "(@x0@ / 3) + 2", "(@x0@ / 3) - 1",
                "(@x0@ / 3) - 2", "(@x0@ / 3) + 3"]),
            [162, Choose, Write] = () => Simple("q162", [L(1, 5)], correct: "@l0@ / 3", wrong: ["(@l0@ / 3) + 1", "(@l0@ / 3) - 1", "(@l0@ / 3) + 2"],
                picture: 66, labels: ["#@x0@ * 3#"], repeatPicture: true),
            [163, Choose, Write] = () => Simple("q163", [L(1, 5)], correct: "@l0@ / 3", wrong: ["(@l0@ / 3) + 1", "(@l0@ / 3) - 1", "(@l0@ / 3) + 2"],
                picture: 67, labels: ["#@x0@ * 3#"], repeatPicture: true),
            [2264, Choose, Write] = () => Simple("q2264", [L(2, 8)], correct: "#@x0@ * 3#", wrong: ["#@x0@ + 3#", "#@x0@ - 3#", "#(@x0@ + 1) * 3#"]),
            [2265, Choose, Write] = () => Simple("q2265", [L(12, 30, 3)], correct: "#@x0@ / 3#", wrong: ["#@x0@ / 3 - 1#", "#@x0@ / 3 + 2#",
                "#@x0@ / 3 + 1#"]),
        },
        new("S1_C2_U7_L7", 31, [164, 165, 2266, 2267, 2268])
        {
            [164, Choose, Write] = () => Simple("q164", [L(1, 5)], correct: "@l0@ / 4", wrong: ["(@l0@ / 4) + 1", "(@l0@ / 4) - 1", "(@l0@ / 4) + 2"],
                picture: 68, labels: ["#@x0@ * 4#"], repeatPicture: true),
            [165, Choose, Write] = () => Simple("q165", [L(1, 5)], correct: "@l0@ / 4", wrong: ["(@l0@ / 4) + 1", "(@l0@ / 4) - 1", "(@l0@ / 4) + 2"],
                picture: 69, labels: ["#@x0@ * 4#"], repeatPicture: true),
            [2268, Choose, Write] = () => Simple("q2268", [L(12, 30, 4)], correct: "#@x0@ / 4#", wrong: ["#@x0@ + 4#", "#@x0@ - 4#", "#(@x0@ / 4) - 1#"]),
        },
        new("S1_C2_U7_L8", 32, [139, 140, 141, 142, 2269, 2270, 2271, 2272, 2273])
        {
            [139, Choose, Write] = () => Simple("q139", [L(5, 31, 5)], correct: "@x0@ / 5", wrong: ["(@x0@ / 5) + 2", "(@x0@ / 5) + 1", "(@x0@ / 5) - 1"],
                picture: 46),
            [140, Choose, Write] = () => Simple("q140", [L(3, 8)], correct: "@x0@ * 5", wrong: ["(@x0@ + 1) * 5", "(@x0@ + 2) * 5", "(@x0@ + 5) * 3",
                "(@x0@ - 1) * 5", "(@x0@ - 2) * 5"], picture: 47),
            [141, Choose, Write] = () => Simple("q141", [L(5, 40, 3)], correct: "@x0@ / 3", wrong: ["(@x0@ / 3) + 1", "(@x0@ / 3) + 2", "(@x0@ / 3) - 1",
                "(@x0@ / 3) - 2", "(@x0@ / 3) + 3"], picture: 48),
            [142, Choose, Write] = () => Simple("q142", [L(8, 40, 4)], correct: "@x0@ / 4", wrong: ["(@x0@ / 4) + 1", "(@x0@ / 4) + 2", "(@x0@ / 4) - 1",
                "(@x0@ / 4) - 2", "(@x0@ / 4) + 3"], picture: 49),
        },
    ];
}
