/*
 * Defines five lessons whose generated questions cover prime factors, common factors, common
 * multiples and squares. The recipes work backwards: they draw the factors first and multiply them
 * into the numbers shown in the labels, so the answer is known without any factorising. Changing a
 * label expression therefore means checking the answer expressions that rely on it.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// With primes 2, 3 and 5, question 2193 shows 180, 45, 9 and 4 and expects the boxes 2, 2, 4,
    /// 3, 3, 5 in the listed order. In 1495 to 1497, values 4, 5 and 6 show 20 and 35, whose shared
    /// factor is x1 = 5. In 1955, values 2, 4 and 5 give the labels 15, 20 and 60, and l2 = 60 is
    /// the answer. In 1507, 5 gives 25 against 20, 32 and 30. The 3378 variants pair words b to f
    /// with pictures 1640 to 1644.
    /// </summary>
    static LessonSet[] Grade5Unit3 =>
    [
        new("S1_C5_U3_L1", 307, [1478, 1479, 1480, 1481, 1482, 1483, 1484, 1485, 1486, 1487, 1489, 1490, 1491, 1492, 1493, 1494, 1533, 1534, 1535, 1536, 1537,
            1538, 1539, 1540, 1541, 1542]),
        new("S1_C5_U3_L2", 308, [2187, 2188, 2189, 2193, 2194, 2205, 3376, 3377])
        {
            [2193, Fill] = () => Boxes("q2193", 344, [Prime(2, 4), Prime(2, 4), Prime(2, 8)],
                answers: ["##@x0@", "##@x0@", "#@x0@*@x0@#", "##@x1@", "##@x1@", "##@x2@"],
                labels: ["#@x0@*@x0@*@x1@*@x1@*@x2@#", "#@x1@*@x1@*@x2@#", "#@x1@*@x1@#", "#@x0@*@x0@#"]),
        },
        new("S1_C5_U3_L3", 309, [1495, 1496, 1497, 1498, 1499, 1500, 1501])
        {
            [1495, Choose, Write] = () => Simple("q1495", [L(2, 9, 2), L(2, 10), L(2, 10, 2)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], labels: ["#@x0@*@x1@#", "#@x1@*(@x2@+1)#"]),
            [1496, Choose, Write] = () => Simple("q1496", [L(2, 9, 2), L(2, 10), L(2, 10, 2)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 591, labels: ["#@x0@*@x1@#", "#@x1@*(@x2@+1)#"]),
            [1497, Choose, Write] = () => Simple("q1497", [L(2, 9, 2), L(2, 10), L(2, 10, 2)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 592, labels: ["#@x0@*@x1@#", "#@x1@*(@x2@+1)#"]),
        },
        new("S1_C5_U3_L4", 310, [1955, 1956, 1960, 1961, 1962, 1963, 1964, 1965, 1968, 1969, 1970])
        {
            [1955, Choose, Write] = () => Simple("q1955", [L(0, 7, 2), L(2, 7, 2), L(2, 13)],
                correct: "#@l2@#", wrong: ["#@l0@*@l1@#", "#@x2@#", "#@l2@-5#"], labels: ["#(@x0@+1)*@x2@#", "#@x1@*@x2@#", "#(@x0@+1)*@x1@*@x2@#"]),
        },
        new("S1_C5_U3_L5", 311, [1502, 1504, 1505, 1506, 1507, 1508, 1509, 1510, 1511, 1512, 3378])
        {
            [1507, Choose] = () => Simple("q1507", [L(3, 9)], correct: "#@x0@*@x0@#", wrong: ["#(@x0@-1)*@x0@#", "#(@x0@+2)*@x0@-3#", "#(@x0@+1)*@x0@#"]),
            [3378, Choose] = () => Variants(
                Simple("q3378_1", [L(3, 6)],
                    correct: Word("q3378_b"), wrong: [Word("q3378_a"), Word("q3378_c"), Word("q3378_d"), Word("q3378_e"), Word("q3378_f")], picture: 1640),
                Simple("q3378_2", [L(3, 6)],
                    correct: Word("q3378_c"), wrong: [Word("q3378_a"), Word("q3378_b"), Word("q3378_d"), Word("q3378_e"), Word("q3378_f")], picture: 1641),
                Simple("q3378_3", [L(3, 6)],
                    correct: Word("q3378_d"), wrong: [Word("q3378_g"), Word("q3378_b"), Word("q3378_c"), Word("q3378_e"), Word("q3378_f")], picture: 1642),
                Simple("q3378_4", [L(3, 6)],
                    correct: Word("q3378_e"), wrong: [Word("q3378_g"), Word("q3378_h"), Word("q3378_c"), Word("q3378_d"), Word("q3378_f")], picture: 1643),
                Simple("q3378_5", [L(3, 6)],
                    correct: Word("q3378_f"), wrong: [Word("q3378_g"), Word("q3378_h"), Word("q3378_c"), Word("q3378_d"), Word("q3378_e")], picture: 1644)),
        },
    ];
}
