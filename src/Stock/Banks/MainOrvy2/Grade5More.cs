using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 5, units with few questions.</summary>
    static readonly Section Grade5More = new()
    {
        // Units of time
        [4337, Choose] = () => new MeasureTime3("q4337", 1, "q69_1"),
        [4338, Choose] = () => new MeasureTime3("q4338", 2, "q69_2"),
        [4339, Choose] = () => new MeasureTime3("q4339", 3, "qImg_2087"),
        [4340, Choose] = () => new MeasureTime3("q4340", 4, "qImg_3290"),
        [4341, Choose] = () => new MeasureTime3("q4341", 5, "qImg_2086"),

        // Divisibility
        [3718, Choose] = () => Simple("q3718", [Prime(2, 6), L(50, 101), Is("@x0@*@x1@"), L(100, 201), L(2, 6)],
            correct: "##@l2@ − @x3@", wrong: ["##@l3@ − @x3@", "##@l2@ − @l4@", "##@l6@ − @l7@"],
            labels: ["#@x2@#", "#@x3@#", "#@x2@+@x3@#", "#@x2@+@x3@-(@x0@*(@x4@+1))-1#", "#@x3@-@x0@-1#",
                "#@x3@-(@x0@*(@x4@-2))-1#", "#@x2@+@x3@-(@x0@*@x4@)#", "#@x3@-(@x0@*(@x4@-1))-1#"]),
        [5791, FillWhere] = () => BoxesWhere("q5791", 927, boxes: 1,
            OneOf([L(8, 20), L(3, 5), L(5), Is("@x0@*@x1@*@x2@")], [L(8, 19), L(4, 7), L(9), Is("@x0@*@x1@*@x2@")],
                [L(8, 20), L(2, 5, 2), L(9), Is("@x0@*@x1@*@x2@")]),
            condition: "##ModZero,((@l0@*100)+@l2@+(@b0@*10)),@x1@!ModZero,((@l0@*100)+@l2@+(@b0@*10)),@x2@!@b0@<10!@b0@>-1!@b0@isInt", example: "##@l1@",
            labels: ["#(@x3@-(@x3@%100))/100#", "#((@x3@%100)-(@x3@%10))/10#", "#@x3@%10#"]),

        // Prime factors
        [5508, Choose] = () => Simple("q5508", [Prime(2, 4), Prime(2, 4), Prime(5, 11), Is("@x0@*@x0@*@x1@*@x2@")],
            correct: "##@x0@", wrong: ["#@x2@+1#", "#@x0@*@x2@#", "#@x0@*@x0@#"], labels: ["#@x0@*@x0@*@x1@*@x2@#", "#@x1@*@x1@*@x2@#", "#@x1@*@x1@#"]),
        [5509, Choose] = () => Simple("q5509", [Prime(2, 3), Prime(3, 4), Prime(5, 12), Prime(1, 3), Is("#(@x0@^@x3@)*@x1@*@x2@#")],
            correct: "##@x0@", wrong: ["#@x0@*@x1@#", "#@x0@*@x2@#", "#@x0@+1#"], picture: 2528, labels: ["", "#@x1@*@x1@*@x2@#", "#@x1@*@x1@#"]),
        [5790, Choose, Write] = () => Simple("q5790", OneOf([Is("2*3*5"), Is("5*3"), Is("2*3*5*7"), Is("4*3*5"), L(3)],
                [Is("2*3*5*7"), Is("2*3"), Is("2*3*5"), Is("4*3*5"), L(4)], [Is("2*3*5*7*11"), Is("2*3*5"), Is("2*3*5*7"), Is("4*3*5*7*11"), L(5)]),
            correct: "##@x0@", wrong: ["##@x1@", "##@x2@", "##@x3@"]),

        // Highest common factor
        [5526, Choose, Write] = () => Simple("q5526",
            OneOf([L(2, 9, 2), L(3, 11, 3), L(2, 10, 2), Is("@x1@/3")], [L(2, 9, 2), L(3, 11, 2), L(2, 10, 2), Is("@x1@/2")]),
            correct: "#@x1@#", wrong: ["#@x3@#", "#@x1@+1#", "#@x1@+2#"], labels: ["#@x0@*@x1@#", "#@x1@*(@x0@+1)#"]),
    };
}
