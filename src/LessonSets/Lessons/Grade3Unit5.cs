/*
 * Builds the lesson sets of one grade 3 unit on division and attaches builders to some of the
 * listed ids. Each lambda creates its question when called. Most draw the factors first and show
 * their product as a label, so the number asked for is already known and comes out whole.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 386, x0 = 3 and x1 = 4 give the labels 0, 4, 8 up to 24, then the product 12, then 3, and
    /// the box expects 4. Questions 2031 and 2032 show the same label: 5, 3 and 2 give 17, where
    /// 2031 asks for the 3 and 2032 for the 2.
    /// </summary>
    static LessonSet[] Grade3Unit5 =>
    [
        new("S1_C3_U5_L1", 111, [363, 365, 367, 368, 458, 1012, 1013, 1966, 1958])
        {
            // Questions 1012 and 1013 in this set mirror each other. Both label the picture with
            // x0 * x1, but 1012 asks for x0 and 1013 for x1, so 4 and 3 show 12 and expect 4 or 3
            // respectively.
            [368, Choose, Write] = () => Simple("q368", [L(5, 22, 3)],
                correct: "#@x0@/3#", wrong: ["#(@x0@/3)+3#", "#(@x0@/3)+1#", "#(@x0@/3)-1#", "#(@x0@/3)+2#", "@x0@"], picture: 116),
            [1012, Choose, Write] = () => Simple("q1012", [L(2, 6), L(1, 5)],
                correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@+2#"], picture: 428, labels: ["#@x0@*@x1@#"], repeatPicture: true),
            [1013, Choose, Write] = () => Simple("q1013", [L(1, 5), L(2, 5)],
                correct: "#@x1@#", wrong: ["#@x1@-1#", "#@x1@+1#", "#@x1@+2#"], picture: 791, labels: ["#@x0@*@x1@#"], repeatPicture: true),
        },
        new("S1_C3_U5_L2", 112, [385, 386, 1967, 1979, 1959])
        {
            [386, Fill] = () => Boxes("q386", 308, [L(2, 8), L(2, 7)], answers: ["#@x1@#"],
                labels: ["#0#", "#@x1@#", "#@x1@*2#", "#@x1@*3#", "#@x1@*4#", "#@x1@*5#", "#@x1@*6#", "#@x1@*@x0@#", "#@x0@#", "#@x1@#"]),
        },
        new("S1_C3_U5_L3", 113, [388, 1001, 1002, 1003, 1004, 1005, 1006])
        {
            [1005, Choose] = () => Simple("q1005", [L(2, 7), L(2, 7)],
                correct: Word("q1005_1"), wrong: [Word("q1005_2"), Word("q1005_3"), Word("q1005_4")], labels: ["#@x0@*@x1@#", "#@x0@*@x1@+@x1@#"]),
        },
        new("S1_C3_U5_L4", 114, [1007, 1008, 1009, 1010, 1011, 1014]),
        new("S1_C3_U5_L5", 115, [396, 397, 401, 402, 403])
        {
            [396, Choose, Write] = () => Simple("q396", [L(3, 10), L(1, 3)],
                correct: "#@x1@#", wrong: ["#@x1@+3#", "#@x1@+1#", "#@x1@-1#", "#@x1@+2#", "@x1@-2"], picture: 120, labels: ["#(@x0@*@x1@)#"]),
            [401, Choose, Write] = () => Simple("q401", [L(2, 11), L(1)], correct: "@x0@", wrong: ["#@x0@+1#", "#@x0@-1#", "@x0@+2", "#@x0@+3#", "#@x0@+3#"]),
        },
        new("S1_C3_U5_L6", 116, [404, 2030, 2031, 2032])
        {
            [2031, Choose, Write] = () => Simple("q2031", [L(4, 9), L(1, 5), L(1, 4)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@+3#"], picture: 821, labels: ["#(@x0@*@x1@)+@x2@#"]),
            [2032, Choose, Write] = () => Simple("q2032", [L(4, 9), L(1, 5), L(1, 4)],
                correct: "#@x2@#", wrong: ["#@x2@+1#", "#@x2@+2#", "#@x2@+3#"], picture: 821, labels: ["#(@x0@*@x1@)+@x2@#"]),
        },
    ];
}
