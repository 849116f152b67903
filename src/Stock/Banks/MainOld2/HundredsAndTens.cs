/*
 * Maps question numbers and their answer formats to functions that build questions on three-digit
 * numbers. Each function lists its drawn numbers, then answers and labels as expressions over
 * them; the answers may point at a label by its place, so the order of the labels matters as much
 * as their content. The ranges do much of the work, since they decide which digits can be zero and
 * whether counting passes a ten or a hundred. Nothing is drawn when the table is made, only when a
 * function is called.
 */
namespace Vantoq.Stock;

/// <summary>Grade 2: hundreds and tens, digits, counting on and back, even and odd.</summary>
public sealed partial class MainOld2
{
    /// <summary>
    /// The first entries draw whole hundreds so that dividing by 100 and by 10 leaves no remainder:
    /// 300 is 3 hundreds or 30 tens. Entries 1432 and 1433 are mirror images, one showing the tens
    /// and asking for the hundreds, the other the reverse, so their two unit words change places as
    /// well. Entry 1438 starts at 200, which keeps its wrong answer (x0/100)-1 at 1 or more. Entry
    /// 1441 draws 51 to 99, all nearer to 100 than to 0, which is why its answer can be the
    /// constant 100.
    /// </summary>
    static readonly Section HundredsAndTens = new()
    {
        // How many hundreds or tens a number of hundreds has
        [1431, Fill] = () => Boxes("q1431", widget: 148, [L(100, 1000, 100)],
            answers: ["#@x0@/100#", "#@x0@/10#"], labels: ["#@x0@#", Word("q1431_1"), Word("q1431_2")]),
        [1432, Fill] = () => Boxes("q1432", widget: 150, [L(100, 1000, 100)], answers: ["#@x0@/100#"], labels: ["#@x0@/10#", Word("q1432_2"), Word("q1432_1")]),
        [1433, Fill] = () => Boxes("q1433", widget: 150, [L(100, 1000, 100)], answers: ["#@x0@/10#"], labels: ["#@x0@/100#", Word("q1432_1"), Word("q1432_2")]),
        [1434, Choose, Write] = () => Simple("q1434", [L(2, 10).Counted("q1434_1", "q1434_2", "q1434_3")],
            correct: "#@x0@*100#", wrong: ["#@x0@*1000#", "#@x0@*10#", "#@x0@#"], picture: 570, labels: ["#@x0@*100#"]),
        [1435, Fill] = () => Boxes("q1435", widget: 152, [L(100, 1000, 100)],
            answers: ["#@x0@#", "#@x0@/10#"], labels: ["#@x0@/100#", .. Words("q1435", "1 2 3")]),
        [1436, Fill] = () => Boxes("q1436", widget: 154, [L(100, 1000, 100)],
            answers: ["#@x0@#", "#@x0@/100#"], labels: ["#@x0@/10#", .. Words("q1436", "1 2 3")]),
        [1437, Fill] = () => Boxes("q1437", widget: 148, [L(100, 1000, 100)],
            answers: ["#@x0@/100#", "#@x0@/10#"], labels: ["#@x0@#", Word("q1437_1"), Word("q1437_2")]),
        [1438, Choose, Write] = () => Simple("q1438", [L(200, 1000, 100)],
            correct: "#@l0@#", wrong: ["#(@x0@/100)-1#", "#(@x0@/10)-1#", "#(@x0@/10)#"], picture: 571, labels: ["#@x0@/100#"]),
        [1439, Choose, Write] = () => Simple("q1439", [L(2, 10)], correct: "#@x0@#", wrong: ["#@x0@*10#", "#@x0@*100#", "#@x0@+1#"], labels: ["#@x0@*10#"]),
        [1440, Choose, Write] = () => Simple("q1440", [L(3, 10)], correct: "#@l0@#", wrong: ["#@x0@*100#", "#@x0@+10#", "#@x0@#"], labels: ["#@x0@*10#"]),
        [1441, Choose, Write] = () => Simple("q1441", [L(51, 100)], correct: "#100#", wrong: ["#@x0@#", "#0#", "#200#"], picture: 572),

        // The digits of a three-digit number
        [1460, Fill] = () => Boxes("q1460", widget: 200, [L(100, 1000)], answers: ["#@l4@#", "#@l5@#", "#@l6@#"],
            labels: [.. Words("q1460", "1 2 3"), "#@x0@#", Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#"]),
        [1461, Fill] = () => Boxes("q1461", widget: 200, [L(100, 1000)], answers: ["#@l4@#", "#@l5@#", "#@l6@#"],
            labels: [.. Words("q1460", "1 2 3"), "#@x0@#", Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#"]),
        [1477, Choose, Write] = () => Simple("q1477", [L(100, 1000)],
            correct: "#@x0@#", wrong: ["#(@l4@*100)+(@l3@*10)+@l5@#", "#(@l4@*100)+(@l5@*10)+@l3@#", "#(@l3@*100)+(@l5@*10)+@l4@#"],
            picture: 586, labels: [.. Words("q1477", "1 2 3"), Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#", Word("q1477_4"), "#@x0@#"]),

        // What a digit is worth, and the expanded form
        [1463, Fill] = () => Boxes("q1463", widget: 202, [L(100, 1000)], answers: ["#@l1@#"], labels: ["#@x0@#", Value("@x0@", 100)]),
        [1464, Fill] = () => Boxes("q1464", widget: 204, [L(100, 1000)], answers: ["#@x0@#"], labels: [Value("@x0@", 100), Value("@x0@", 10), "#@x0@%10#"]),
        [1465, FillInAnyOrder] = () => Boxes("q1465", widget: 206, [L(100, 1000)], answers: ["#@l1@#", "#@l2@#", "#@l3@#"],
            labels: ["#@x0@#", Value("@x0@", 100), Value("@x0@", 10), "#@x0@%10#"]).WithEmptyForNone(),
        [1466, Either] = () => Simple("q1466", [L(100, 1000)], correct: Word("q1466_1"), wrong: [Word("q1466_2")],
            picture: 585, labels: [Value("@x0@", 100), Value("@x0@", 10), "#@x0@%10#", "#@x0@#"]),
        // the tens digit is never 0, because the digit 0 and its value are the same
        [1467, Either] = () => Simple("q1467", [L(100, 1000, 100), L(10, 100)], correct: Word("q1466_2"), wrong: [Word("q1466_1")],
            picture: 585, labels: ["#@x0@#", Digit("@x1@", 10), "#@x1@%10#", "#@x0@+@x1@#"]),
        [1468, Fill] = () => Boxes("q1468", widget: 208, [L(100, 1000)], answers: ["#@l1@#", "#@l2@#", "#@l3@#"],
            labels: ["#@x0@#", Value("@x0@", 100), Value("@x0@", 10), "#@x0@%10#"]),
        [1469, Choose, Write] = () => Simple("q1469", [L(100, 1000)],
            correct: "#@x0@#", wrong: ["#(@l2@*100)+(@l1@*10)+@l3@#", "#(@l1@*100)+(@l3@*10)+@l2@#", "#(@l3@*100)+(@l1@*10)+@l2@#"],
            labels: ["#@x0@#", Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#", "#((@x0@-(@x0@%100))/100)+(((@x0@%100)-(@x0@%10))/10)+(@x0@%10)#"]),
        [1470, Fill] = () => Boxes("q1470", widget: 210, [L(100, 1000)], answers: ["#@l1@#"], labels: ["#@x0@#", Value("@x0@", 10)]),

        // Digits and their values where one of them is zero
        [1462, Fill] = () => Boxes("q1462", widget: 212, [L(100, 1000)], answers: ["#@l3@#", "#@l4@#", "#@l5@#"],
            labels: [Value("@x0@", 100), Value("@x0@", 10), "#@x0@%10#", Digit("@x0@", 100), Digit("@x0@", 10), "#@x0@%10#"]),
        [1530, Fill] = () => Boxes("q1530", widget: 214, [L(100, 1000, 10)], answers: ["#@l2@#", "#@l3@#", "##0"],
            labels: [Value("@x0@", 100), Value("@x0@", 10), Digit("@x0@", 100), Digit("@x0@", 10)]),
        [1531, Fill] = () => Boxes("q1531", widget: 214, [L(100, 1000, 100), L(1, 10)],
            answers: ["#@l2@#", "##0", "#@l3@#"], labels: ["#@x0@#", "#@x1@#", "#@x0@/100#", "#@x1@#"]),

        // Counting on and back by ones, tens and hundreds
        [1334, Choose] = () => Variants(
            Simple("q1334", [L(200, 400, 100)], correct: Word("childName9"), wrong: [Word("childName7"), Word("childName8"), Neither],
                picture: 507, labels: [Word("childName7"), "#@x0@#", "#@x0@ + 10#", "#@x0@ + 20#", "##.", "##.", Word("childName9"), "#@x0@#",
                    "#@x0@ + 100#", "#@x0@ + 200#", "##.", "##.", Word("childName8"), "#@x0@#", "#@x0@ + 1#", "#@x0@ + 2#", "##.", "##.", "#@x0@ * 3#"]),
            Simple("q1334", [L(200, 400, 100)], correct: Word("childName8"), wrong: [Word("childName7"), Word("childName9"), Neither],
                picture: 507, labels: [Word("childName7"), "#@x0@#", "#@x0@ + 10#", "#@x0@ + 20#", "##.", "##.", Word("childName9"), "#@x0@#",
                    "#@x0@ + 1#", "#@x0@ + 2#", "##.", "##.", Word("childName8"), "#@x0@#", "#@x0@ + 100#", "#@x0@ + 200#", "##.", "##.", "#@x0@ * 3#"]),
            Simple("q1334", [L(200, 400, 100)], correct: Word("childName7"), wrong: [Word("childName8"), Word("childName9"), Neither],
                picture: 507, labels: [Word("childName7"), "#@x0@#", "#@x0@ + 100#", "#@x0@ + 200#", "##.", "##.", Word("childName9"), "#@x0@#",
                    "#@x0@ + 10#", "#@x0@ + 20#", "##.", "##.", Word("childName8"), "#@x0@#", "#@x0@ + 1#", "#@x0@ + 2#", "##.", "##.", "#@x0@ * 3#"])),
        [1335, Fill] = () => Boxes("q1335", widget: 86, [L(100, 600, 10), L(0, 6), Is("@x0@+@x1@")],
            answers: ["#@x2@ + 2#", "#@x2@ + 3#", "#@x2@ + 4#"], labels: ["#@x2@#", "#@x2@ + 1#", Word("addOne")]),
        [1336, Fill] = () => Boxes("q1336", widget: 86, [L(100, 600, 100), L(10, 60), Is("@x0@+@x1@")],
            answers: ["#@x2@ + 20#", "#@x2@ + 30#", "#@x2@ + 40#"], labels: ["#@x2@#", "#@x2@ + 10#", Word("addTen")]),
        [1337, Fill] = () => Boxes("q1337", widget: 86, [L(100, 600)],
            answers: ["#@x0@ + 200#", "#@x0@ + 300#", "#@x0@ + 400#"], labels: ["#@x0@#", "#@x0@ + 100#", Word("addHundred")]),
        [1338, Fill] = () => Boxes("q1338", widget: 86, [L(600, 1000, 10), L(4, 10), Is("@x0@+@x1@")],
            answers: ["#@x2@ - 2#", "#@x2@ - 3#", "#@x2@ - 4#"], labels: ["#@x2@#", "#@x2@ - 1#", Word("addOne")]),
        [1339, Fill] = () => Boxes("q1339", widget: 86, [L(600, 1000, 100), L(40, 100), Is("@x0@+@x1@")],
            answers: ["#@x2@ - 20#", "#@x2@ - 30#", "#@x2@ - 40#"], labels: ["#@x2@#", "#@x2@ - 10#", Word("addTen")]),
        [1340, Fill] = () => Boxes("q1340", widget: 86, [L(600, 1000)],
            answers: ["#@x0@ - 200#", "#@x0@ - 300#", "#@x0@ - 400#"], labels: ["#@x0@#", "#@x0@ - 100#", Word("addHundred")]),
        [1341, Fill] = () => Boxes("q1341", widget: 88, [L(400, 700, 100), L(20, 61), Is("@x0@+@x1@")],
            answers: ["#@x2@ - 20#", "#@x2@ - 10#", "#@x2@ + 20#", "#@x2@ + 30#"], labels: ["#@x2@#", "#@x2@ + 10#"]),
        [1342, Choose, Write] = () => Simple("q1342", [L(600, 1000)],
            correct: "#@x0@ - 100#", wrong: ["#@x0@ - 10#", "#@x0@ -150#", "#@x0@ + 10#", "#@x0@ - 1#", "#@x0@ + 1#"],
            picture: 508, labels: ["#@x0@#", "#@x0@ - 200#", "#@x0@ - 300#"]),
        [1343, Fill] = () => Boxes("q1343", widget: 90, [L(200, 700, 10), L(0, 5), Is("@x0@+@x1@")],
            answers: ["#@x2@ + 1#", "#@x2@ + 2#", "#@x2@ + 3#", "#@x2@ + 4#", "#@x2@ + 5#"], labels: ["#@x2@#"]),
        [1344, Fill] = () => Boxes("q1344", widget: 90, [L(400, 900, 100), L(50, 100), Is("@x0@+@x1@")],
            answers: ["#@x2@ - 10#", "#@x2@ - 20#", "#@x2@ - 30#", "#@x2@ - 40#", "#@x2@ - 50#"], labels: ["#@x2@#"]),
        [1345, Choose, Write] = () => Simple("q1345", [L(2, 6).Counted("q1345_1", "q1345_2", "q1345_3"), L(600, 900)],
            correct: "#@x1@ - (@x0@ * 100)#", wrong: ["#@x1@ - (@x0@ * 10)#", "#@x1@ - (@x0@)#", "#@x1@ - ((@x0@ - 1) * 100)#"]),
        [1346, Choose, Write] = () => Simple("q1346", [L(2, 7).Counted("q1345_1", "q1345_2", "q1345_3"), L(300, 801, 100), L(10, 40), Is("@x1@+@x2@")],
            correct: "#@x3@ + (@x0@ * 10)#", wrong: ["#@x3@ + ((@x0@ + 1) * 10)#", "#@x3@ + ((@x0@ - 1) * 10)#", "#@x3@ + ((@x0@) * 100)#"]),

        // Even and odd numbers
        [1354, Fill] = () => Boxes("q1354", widget: 92, [L(400, 800, 2)],
            answers: ["#@x0@ + 2#", "#@x0@ + 4#", "#@x0@ + 6#", "#@x0@ + 8#"], labels: ["#@x0@#"]),
        [1355, Fill] = () => Boxes("q1355", widget: 92, [L(400, 800, 2), Is("@x0@ + 1")],
            answers: ["#@x1@ + 2#", "#@x1@ + 4#", "#@x1@ + 6#", "#@x1@ + 8#"], labels: ["#@x1@#"]),
        [1356, Fill] = () => Boxes("q1356", widget: 94, [L(400, 700, 100), L(1, 4), L(7, 11, 2), L(6, 10, 2)],
            answers: ["#@x1@#", "#@x3@#", "#@l0@#"], labels: ["#@x2@ - 1#"]),
        [1357, Either] = () => Simple("q1357", [L(200, 700, 2)], correct: Word("even"), wrong: [Word("odd")]),
        [1358, Either] = () => Simple("q1358", [L(200, 700, 2)], correct: Word("odd"), wrong: [Word("even")], labels: ["#@x0@ - 1#"]),
        [1359, Fill] = () => Boxes("q1359", widget: 94, [L(400, 700, 100), L(1, 4), L(7, 11, 2), L(6, 10, 2)],
            answers: ["#@x1@#", "#@l0@#", "#@x3@#"], labels: ["#@x2@ - 1#"]),
        [1360, Fill] = () => Boxes("q1360", widget: 96, [L(200, 800, 2), Is("@x0@ + 1"), Is("@x0@ + 9")],
            answers: ["#@x0@ + 2#", "#@x0@ + 4#", "#@x0@ + 6#", "#@x0@ + 8#"], labels: ["#@x1@#", "#@x2@#", "## @x2@, @x1@"]),
        [1361, Fill] = () => Boxes("q1361", widget: 96, [L(200, 800, 2), Is("@x0@"), Is("@x1@ + 8")],
            answers: ["#@x1@ + 1#", "#@x1@ + 3#", "#@x1@ + 5#", "#@x1@ + 7#"], labels: ["#@x1@#", "#@x2@#", "##@x2@, @x1@"]),
    };
}
