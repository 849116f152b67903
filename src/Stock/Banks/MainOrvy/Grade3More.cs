namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Grade 3, units with few questions.</summary>
    static readonly Section Grade3More = new()
    {
        // What dividing means
        [1958, Choose, Write] = () => Simple("q1958", [L(2, 11), L(3, 6), Is("@x0@*@x1@").Counted("q1958_3", "q1958_4", "q1958_5")],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@+2#", "#@x1@-2#"], picture: 778),
        [1966, Fill] = () => Boxes("q1966", 305, [L(2, 8), L(2, 8)], answers: ["#@x0@#"], labels: ["#@x0@ * @x1@#", "#@x0@#", "#@x1@#"]),

        // Repeated subtraction
        [1959, Choose, Write] = () => Simple("q1959", [L(2, 11), L(2, 6)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@-2#", "#@x1@-1#"], labels: ["#@x0@*@x1@#"]),
        [1967, Fill] = () => Boxes("q1967", 306, [L(2, 6), L(2, 5)], answers: ["#@x0@#", "#@x0@#"],
            labels: ["#0#", "#@x1@#", "#@x1@*2#", "#@x1@*3#", "#@x1@*4#", "#@x1@*5#", "#@x1@*6#", "#@x1@*@x0@#", "#@x0@#", "#@x1@#", Word("q1967_2")]),
        [1979, Fill] = () => Boxes("q1979", 307, [L(2, 7), L(2, 7)], answers: ["#@l7@#", "#@x0@#", "#@x0@#"],
            labels: ["#0#", "#@x1@#", "#@x1@*2#", "#@x1@*3#", "#@x1@*4#", "#@x1@*5#", "#@x1@*6#", "#@x1@*@x0@#", "#@x0@#", "#@x1@#", Word("q1979_2")]),

        // Dividing with a remainder
        [2030, Fill] = () => Boxes("q2030", 309, [L(3, 6), L(1, 4), L(1, 3)],
            answers: ["#@x1@#", "#@x2@#"], picture: 820, labels: [Word("q2030_1"), "#(@x0@*@x1@)+@x2@#"]),
        [2031, Choose, Write] = () => Simple("q2031", [L(4, 9), L(1, 6), L(1, 4)],
            correct: "#@x1@+1#", wrong: ["#@x1@#", "#@x1@+2#", "#@x1@+3#"], picture: 821, labels: ["#(@x0@*@x1@)+@x2@#"]),
        [2032, Choose, Write] = () => Simple("q2032", [L(4, 9), L(1, 5), L(1, 4)],
            correct: "#@x1@+1#", wrong: ["#@x1@#", "#@x1@+2#", "#@x1@+3#"], picture: 821, labels: ["#(@x0@*@x1@)+@x2@#"]),

        // Adding a three-digit number
        [3623, FillWhere] = () => BoxesWhere("q3623", 82, boxes: 2, [L(200, 900, 100), L(2000, 8000, 1000), Is("@x0@+@x1@")],
            condition: "##@b0@=@x0@or@b0@=@x1@!@b1@=@x0@or@b1@=@x1@!(@b0@+@b1@)=@x2@", example: "##@x0@!@x1@",
            labels: ["#@x0@+@x1@#", Word("theResultEqual")]),

        // Ordering numbers
        [3641, Either] = () => Variants(
            Simple("q3641_1", [L(1500, 8800), L(100, 601)], correct: Word("q1379_2"), wrong: [Word("q1379_1")],
                picture: 546, labels: ["#@x0@+@x1@#", "#@x0@-(2*@x1@)#", "#@x0@#", "#@x0@+(2*@x1@)#",
                    "#@x0@-@x1@#", "#@x0@#", "#@x0@+(2*@x1@)#", "#@x0@-@x1@#", "#@x0@+@x1@#", "#@x0@-(2*@x1@)#"]),
            Simple("q3641_2", [L(1500, 8800), L(100, 601)], correct: Word("q1379_1"), wrong: [Word("q1379_2")],
                picture: 546, labels: ["#@x0@+@x1@#", "#@x0@-(2*@x1@)#", "#@x0@#", "#@x0@+(2*@x1@)#",
                    "#@x0@-@x1@#", "#@x0@+(2*@x1@)#", "#@x0@+@x1@#", "#@x0@#", "#@x0@-@x1@#", "#@x0@-(2*@x1@)#"])),

        // Number patterns
        [3426, Fill] = () => Boxes("q3426", 529, [L(1000, 8000, 100), L(100, 301, 100)], answers: ["#@l3@#", "#@l4@#", "#@l5@#"],
            labels: ["#@x0@#", "#@x0@+@x1@#", "#@x0@+(@x1@*2)#", "#@x0@+(@x1@*3)#", "#@x0@+(@x1@*4)#", "#@x0@+(@x1@*5)#"]),

        // Perimeter
        [3252, Choose, Write] = () => Simple("q3252", [L(5, 26, 5), Is("@x0@")],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ * 2)#"],
            picture: 1524, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        [3253, Choose, Write] = () => Simple("q3253", [L(5, 20), L(20, 41, 10)],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#@x0@ + @x1@#", "#(@x0@) + (@x1@ * 2)#"],
            picture: 1525, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        [3254, Choose, Write] = () => Simple("q3254", [L(10, 40, 10), L(5, 11, 5), Is("@x0@+@x1@")],
            correct: "#(@x0@ * 2) + (@x2@ * 2)#", wrong: ["#@x0@ *@x2@#", "#@x0@ + @x2@#", "#@x0@ + (@x2@ * 2)#"],
            picture: 1526, labels: ["#@x0@# cm", "#@x0@# cm", "#@x2@# cm", "#@x2@# cm"]),
        [3255, Choose, Write] = () => Simple("q3255", [L(5, 20), L(20, 41, 10)],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ * 2)#"],
            picture: 1527, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        [3256, Choose, Write] = () => Simple("q3256", [L(10, 31, 10), L(5, 11, 5), Is("@x0@+@x1@")],
            correct: "#(@x0@ * 2) + (@x2@ * 2)#", wrong: ["#@x0@ *@x2@#", "#@x0@ + @x2@#", "#@x0@ + (@x2@ * 2)#"],
            picture: 1528, labels: ["#@x0@# cm", "#@x0@# cm", "#@x2@# cm", "#@x2@# cm"]),
        [3257, Choose, Write] = () => Simple("q3257", [L(5, 16), L(20, 41, 10)],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ * 2)#"],
            picture: 1529, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),

        // Area
        [3260, Choose, Write] = () => Variants(
            Simple("q3260_1", [L(11)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1554),
            Simple("q3260_2", [L(16)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1555),
            Simple("q3260_3", [L(19)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1556),
            Simple("q3260_4", [L(14)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1557)),

        // Area of a rectangle
        [3261, Choose, Write] = () => Variants(
            Simple("q3261_1", [L(16)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1563),
            Simple("q3261_2", [L(15)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1564),
            Simple("q3261_3", [L(24)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1565),
            Simple("q3261_4", [L(20)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1566)),
        [3262, Fill] = () => Variants(
            Boxes("q3262_1", 482, [L(3), L(4)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3262_2", 483, [L(2), L(4)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3262_3", 484, [L(3), L(3)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3262_4", 485, [L(2), L(3)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3262_5", 486, [L(3), L(6)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"])),
    };
}
