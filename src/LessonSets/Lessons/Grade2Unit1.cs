/*
 * Lists the four lessons of unit 1 in grade 2, each with its name, its id on the server and the
 * numbers of its questions. The entries in braces link a question number and one or two ways of
 * answering, Choose and Write, to a lambda that builds the question when it is called. Numbers
 * without an entry, such as 1431, still belong to the lesson, because LessonSet answers its checks
 * from the number list alone.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade2Unit1 =>
    [
        new("S1_C2_U1_L1", 254, [1431, 1432, 1433, 1434, 1435, 1436, 1437, 1438, 1439, 1440, 1441, 3337, 3338])
        {
            [1434, Choose, Write] = () => Simple("q1434", [L(2, 10)],
                correct: "#@x0@*100#", wrong: ["#@x0@*100+100#", "#@x0@*100+200#", "#@x0@*100-100#"], picture: 570, labels: ["#@x0@*100#"]),
            [1438, Choose, Write] = () => Simple("q1438", [L(200, 1000, 100)],
                correct: "#@x0@/100#", wrong: ["#(@x0@/10)-1#", "#(@x0@-100)/10#", "#(@x0@/10)+1#"], picture: 571),
            [1439, Choose, Write] = () => Simple("q1439", [L(2, 10)], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@+2#"], labels: ["#@x0@*10#"]),
            [1440, Choose, Write] = () => Simple("q1440", [L(100, 1000, 100)],
                correct: "#@x0@/10#", wrong: ["#@x0@*10#", "#(@x0@+100)/10#", "#(@x0@+100)*10#"]),
            [3337, Choose] = () => new FormQuestions(Template("q3337", [L(1, 8)], "@x0@", ["@x0@ * 1000", "@x0@ * 100", "@x0@ * 10"], picture: 1624)),
        },
        new("S1_C2_U1_L2", 255, [1460, 1461, 1477, 3339, 3342, 3379])
        {
            [3379, Choose] = () => Variants(
                Simple("q3379_1", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), Is("@x0@+@x1@+@x2@")],
                    correct: Word("q3379_equal"), wrong: [Word("q3379_upToTen"), Word("q3379_upToHundred"), Word("q3379_all")]),
                Simple("q3379_2", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), Is("@x0@+(@x1@/10)+(@x2@*10)")],
                    correct: Word("q3379_upToTen"), wrong: [Word("q3379_equal"), Word("q3379_upToHundred"), Word("q3379_all")]),
                Simple("q3379_3", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@"), Is("(@x0@/10)+(@x1@*10)+@x2@")],
                    correct: Word("q3379_upToHundred"), wrong: [Word("q3379_equal"), Word("q3379_upToTen"), Word("q3379_all")])),
        },
        new("S1_C2_U1_L3", 256, [1463, 1464, 1465, 1466, 1467, 1468, 1469, 1470, 3345, 3346, 3347])
        {
            [3346, Choose] = () => Simple("q3346", [L(4, 10), Is("@x0@*2")],
                correct: "(@x0@*100)+(@x0@*10)", wrong: ["((@x0@-1)*100)+((@x0@-1)*10)", "((@x0@-2)*100)+((@x0@-2)*10)", "((@x0@-3)*100)+((@x0@-3)*10)"]),
        },
        new("S1_C2_U1_L4", 257, [1462, 1530, 1531, 3315, 3316, 3317, 3348, 3351, 3352, 3353])
        {
            [3352, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q3352", [L(20000, 90000, 10000), L(100, 900, 100), L(10, 90, 10), L(1, 9),
                Is("@x0@+@x1@+@x2@+@x3@"), Is("@x0@+(@x1@/10)+(@x2@*10)+@x3@"), Is("@x0@+@x1@+(@x2@/10)+(@x3@*10)"), Is("(@x0@/10)+@x1@+@x2@+@x3@")], "@x4@",
                ["@x5@", "@x6@", "@x7@"])),
            [3353, Choose] = () => Variants(
                Simple("q3353_1", [L(100, 1000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"), Is("@x0@+@x1@")],
                    correct: Word("q3353_c"), wrong: [Word("q3353_d"), Word("q3353_correct"), Word("q3353_wrong")],
                    picture: 1631, labels: ["$@x2@", "$@x3@", Word("q3353_c"), Word("q3353_d")]),
                Simple("q3353_2", [L(100, 1000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"), Is("@x0@+@x1@")],
                    correct: Word("q3353_d"), wrong: [Word("q3353_c"), Word("q3353_correct"), Word("q3353_wrong")],
                    picture: 1631, labels: ["$@x3@", "$@x2@", Word("q3353_c"), Word("q3353_d")]),
                Simple("q3353_3", [L(100, 1000, 100), L(1, 10), Is("@x0@+@x1@"), Is("@x0@+(@x1@*10)"), Is("@x0@+@x1@")],
                    correct: Word("q3353_correct"), wrong: [Word("q3353_c"), Word("q3353_d"), Word("q3353_wrong")],
                    picture: 1631, labels: ["$@x2@", "$@x2@", Word("q3353_c"), Word("q3353_d")])),
        },
    ];
}
