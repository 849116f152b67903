/*
 * Maps question numbers, each with the answer formats it is offered in, to functions that build
 * the question. Each function names its number ranges, its answers and its labels; nothing in it
 * runs until the function is called. In the expressions, x0, x1 and so on stand for the drawn
 * numbers and l0, l1 and so on for the labels, both counted from zero in the order listed. The
 * common-factor entries go through CommonFactor, which fixes the ranges and answers and leaves
 * just the text, labels and picture to the entry.
 */
namespace Vantoq.Stock;

/// <summary>Grade 5: divisibility, common factors, squares.</summary>
public sealed partial class MainOld2
{
    /// <summary>
    /// Divisibility is built in, not tested: the number is x0*x1, where x1 is 4 or 6 for the even
    /// entries and 6 or 9 for the multiples of 3, since the end of a range is left out. The entries
    /// with +1 add 1 to such a product, so the remainder is 1 and the answer is turned round. For
    /// example 500*4 = 2000 is even and 2001 is not; 250*6 = 1500 is a multiple of 3 and 1501 is
    /// not. An x1 range that let in any other number would make the fixed answer wrong.
    /// </summary>
    static readonly Section Divisibility = new()
    {
        // What 2 and 3 divide
        [1478, Either] = () => Simple("q1478", [L(500, 1666), L(4, 7, 2)], correct: Word("q1478_1"), wrong: [Word("q1478_2")], labels: ["#@x0@*@x1@#"]),
        [1479, Either] = () => Simple("q1479", [L(250, 1666), L(6, 10, 3)], correct: Word("q1479_1"), wrong: [Word("q1479_2")], labels: ["#@x0@*@x1@#"]),
        [1533, Either] = () => Simple("q1533", [L(500, 1666), L(4, 7, 2)], correct: Word("q1533_2"), wrong: [Word("q1533_1")], labels: ["#(@x0@*@x1@)+1#"]),
        [1534, Either] = () => Simple("q1534", [L(250, 1666), L(6, 10, 3)], correct: Word("q1534_2"), wrong: [Word("q1534_1")], labels: ["#(@x0@*@x1@)+1#"]),
        [1480, Either] = () => Simple("q1480", [L(25, 166), L(4, 7, 2)],
            correct: Word("q1480_1"), wrong: [Word("q1480_2")], picture: 587, labels: ["#@x0@*@x1@#"]),
        [1481, Either] = () => Simple("q1481", [L(35, 83), L(6, 12, 3)],
            correct: Word("q1480_1"), wrong: [Word("q1480_2")], picture: 587, labels: ["#@x0@*@x1@#"]),
        [1535, Either] = () => Simple("q1535", [L(25, 166), L(4, 7, 2)],
            correct: Word("q1535_2"), wrong: [Word("q1535_1")], picture: 587, labels: ["#(@x0@*@x1@)+1#"]),
        [1536, Either] = () => Simple("q1536", [L(35, 83), L(6, 12, 3)],
            correct: Word("q1535_2"), wrong: [Word("q1535_1")], picture: 587, labels: ["#(@x0@*@x1@)+1#"]),
        [1482, Either] = () => Simple("q1482", [L(25, 166), L(4, 7, 2)], correct: Yes, wrong: [No], picture: 588, labels: ["#@x0@*@x1@#"]),
        [1483, Either] = () => Simple("q1483", [L(35, 83), L(6, 12, 3)], correct: Yes, wrong: [No], picture: 588, labels: ["#@x0@*@x1@#"]),
        [1537, Either] = () => Simple("q1537", [L(25, 166), L(4, 7, 2)], correct: No, wrong: [Yes], picture: 588, labels: ["#(@x0@*@x1@)+1#"]),
        [1538, Either] = () => Simple("q1538", [L(25, 166), L(6, 12, 3)], correct: No, wrong: [Yes], picture: 588, labels: ["#(@x0@*@x1@)+1#"]),
        [1486, Either] = () => Simple("q1486", [L(500000, 1666666), L(4, 7, 2)],
            correct: Word("q1486_1"), wrong: [Word("q1486_2")], picture: 590, labels: ["#@x0@*@x1@#"]),
        [1487, Either] = () => Simple("q1487", [L(400000, 1111111), L(6, 10, 3)],
            correct: Word("q1487_1"), wrong: [Word("q1487_2")], picture: 590, labels: ["#@x0@*@x1@#"]),
        [1488, Either] = () => Simple("q1488", [L(500000, 1666666), L(4, 7, 2)],
            correct: Word("q1488_2"), wrong: [Word("q1488_1")], picture: 590, labels: ["#(@x0@*@x1@)+1#"]),
        [1489, Either] = () => Simple("q1489", [L(400000, 1111111), L(6, 11, 3)],
            correct: Word("q1489_2"), wrong: [Word("q1489_1")], picture: 590, labels: ["#(@x0@*@x1@)+1#"]),
        [1490, Either] = () => Simple("q1490", [L(5000, 166666), L(4, 7, 2)],
            correct: Word("q1490_1"), wrong: [Word("q1490_2")], picture: 590, labels: ["#@x0@*@x1@#"]),
        [1491, Either] = () => Simple("q1491", [L(2500, 111111), L(6, 11, 3)],
            correct: Word("q1491_1"), wrong: [Word("q1491_2")], picture: 590, labels: ["#@x0@*@x1@#"]),
        [1539, Either] = () => Simple("q1539", [L(5000, 166666), L(4, 7, 2)],
            correct: Word("q1539_2"), wrong: [Word("q1539_1")], picture: 590, labels: ["#(@x0@*@x1@)+1#"]),
        [1540, Either] = () => Simple("q1540", [L(2500, 111111), L(6, 12, 3)],
            correct: Word("q1540_2"), wrong: [Word("q1540_1")], picture: 590, labels: ["#(@x0@*@x1@)+1#"]),
        [1484, Either] = () => Simple("q1484", [L(250, 1666), L(4, 7, 2)], correct: Yes, wrong: [No], picture: 589, labels: ["#@x0@*@x1@#"]),
        [1485, Either] = () => Simple("q1485", [L(250, 1666), L(6, 11, 3)], correct: Yes, wrong: [No], picture: 589, labels: ["#@x0@*@x1@#"]),
        [1541, Either] = () => Simple("q1541", [L(250, 1666), L(4, 7, 2)], correct: No, wrong: [Yes], picture: 589, labels: ["#(@x0@*@x1@)+1#"]),
        [1542, Either] = () => Simple("q1542", [L(250, 1666), L(6, 11, 3)], correct: No, wrong: [Yes], picture: 589, labels: ["#(@x0@*@x1@)+1#"]),
        [1492, Fill] = () => Boxes("q1492", widget: 216, [L(13, 166), L(4, 7, 2)], answers: ["#@l2@#"],
            labels: ["#@x0@*@x1@*(@x1@-2)#", "#((@x0@*@x1@*(@x1@-2))-((@x0@*@x1@*(@x1@-2))%100))/100#",
                "#(((@x0@*@x1@*(@x1@-2))%100)-((@x0@*@x1@*(@x1@-2))%10))/10#", "#((@x0@*@x1@*(@x1@-2))%10)#", "#@x1@-2#"]),
        [1493, Fill] = () => Boxes("q1493", widget: 216, [L(9, 19), L(4, 7, 2), L(2, 10, 2)], answers: ["#@l2@#"],
            labels: ["#@x0@*@x1@*(@x2@+1)#", "#((@x0@*@x1@*(@x2@+1))-((@x0@*@x1@*(@x2@+1))%100))/100#",
                "#(((@x0@*@x1@*(@x2@+1))%100)-((@x0@*@x1@*(@x2@+1))%10))/10#", "#((@x0@*@x1@*(@x2@+1))%10)#", "#@x2@+1#"]),
        [1494, Choose, Write] = () => Simple("q1494", [L(4, 8, 2), L(250, 1666), L(1, 4)],
            correct: "#@x0@*@x1@#", wrong: ["#@x0@*@x1@-(@x0@)#", "#@x0@*@x1@-9#", "#@x0@*@x1@+5#"], labels: ["#@x0@*@x1@-(@x0@-@x2@)#"]),

        // Common factors
        [1495, Choose, Write] = () => CommonFactor("q1495", labels: ["#@x0@*@x1@#", "#@x1@*(@x0@+1)#"]),
        [1496, Choose, Write] = () => CommonFactor("q1496", labels: ["#@x1@*@x0@#", "#@x1@*(@x0@+1)#"], picture: 591),
        [1497, Choose, Write] = () => CommonFactor("q1497", labels: ["#@x1@*@x0@#", "#@x1@*(@x0@+1)#"], picture: 592),
        [1498, Choose, Write] = () => CommonFactor("q1498", labels: ["#@x0@*@x1@#", "#@x1@*(@x2@+1)#"], picture: 593),
        [1499, Choose, Write] = () => CommonFactor("q1499", labels: ["#@x0@*@x1@#", "#@x1@*(@x2@+1)#", "#(2+@x0@)*@x1@#"], picture: 594),
        [1500, Choose, Write] = () => CommonFactor("q1500", labels: ["#@x0@*@x1@#", "#(@x2@+1)*@x1@#", "#(2+@x0@)*@x1@#"], picture: 594),
        [1501, Fill] = () => Boxes("q1501", widget: 218, [L(1, 4), L(2, 5, 2), L(2, 5, 2), L(2, 5, 2), L(2, 5, 2), L(2, 5, 2), L(2, 5, 2)],
            answers: ["#@l0@#", "#@l1@#", "#@l2@#", "#@l3@#", "#@l4@#", "#@l5@#"],
            labels: ["#@x0@#", "#@x0@*(@x1@-1)#", "#@x0@*@x2@#", "#@x0@*(@x1@-1)*(@x3@-1)#", "#@x0@*(@x1@-1)*@x2@#", "#@x0@*@x2@*@x4@#",
                "#@x0@*(@x1@-1)*(@x3@-1)*(@x5@-1)#", "#@x0@*(@x1@-1)*@x2@*(@x3@-1)#", "#@x0@*(@x1@-1)*@x2@*@x4@#", "#@x0@*@x2@*@x4@*@x6@#"]),

        // Squares
        [1502, Choose, Write] = () => Simple("q1502", [L(3, 10)],
            correct: "#@l0@#", wrong: ["#@x0@+@x0@#", "#@l0@+3#", "#@l0@+@x0@#"], labels: ["#@x0@*@x0@#"]),
        [1504, Choose, Write] = () => Simple("q1504", [L(2, 10)],
            correct: "#@x0@#", wrong: ["#@x0@+3#", "#@x0@-1#", "#1+@x0@#"], picture: 595, labels: ["#@x0@*@x0@#"]),
        [1505, Choose] = () => Simple("q1505", [L(2, 10)],
            correct: "#@x0@#", wrong: ["#@x0@+3#", "#@x0@-1#", "#1+@x0@#"], picture: 596, labels: ["#@x0@*@x0@#"]),
        [1506, Choose, Write] = () => Simple("q1506", [L(4, 9)],
            correct: "#@x0@*@x0@#", wrong: ["#(@x0@-1)*@x0@#", "#(@x0@+2)*@x0@#", "#(@x0@-2)*@x0@#"], picture: 601),
        [1507, Choose] = () => Simple("q1507", [L(3, 9)], correct: "#@x0@*@x0@#", wrong: ["#(@x0@-1)*@x0@#", "#(@x0@+2)*@x0@#", "#(@x0@+1)*@x0@#"]),
        [1508, Either] = () => Simple("q1508", [L(2, 10)], correct: Yes, wrong: [No], labels: ["#@x0@*@x0@#"]),
        [1509, Either] = () => Simple("q1509", [L(2, 10)], correct: No, wrong: [Yes], labels: ["#(@x0@*@x0@)+@x0@#"]),
        [1510, Choose, Write] = () => Simple("q1510", [L(3, 7)],
            correct: "#@l0@#", wrong: ["#@l0@+1#", "#@l0@-1#", "#2+@x0@#"], picture: 597, labels: ["#@x0@*@x0@#"]),
        [1511, Choose, Write] = () => Simple("q1511", [L(2, 6)],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#2+@x0@#"], picture: 598, labels: ["#1#", "#@x0@*@x0@#"]),
        [1512, Choose, Write] = () => Simple("q1512", [L(3, 6)],
            correct: "#@x0@*2#", wrong: ["#@x0@*3#", "#1+(@x0@*2)#", "#(@x0@*2)-1#"], picture: 598, labels: ["#4#", "#@x0@*@x0@#"]),
    };

    /// <summary>Two or three products with a factor in common.</summary>
    static SimpleQuestion CommonFactor(string text, string[] labels, int picture = 0) =>
        Simple(text, [L(2, 9, 2), L(2, 10), L(2, 10, 2)], correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: picture, labels: labels);
}
