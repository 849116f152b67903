namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 4, units with few questions.</summary>
    static readonly Section Grade4More = new()
    {
        // Estimating products
        [3842, FillWhere] = () => Variants(
            BoxesWhere("q3842_1", 504, boxes: 2, [L(20, 21, 20), L(40, 81, 40), L(6, 9), Is("@x1@-10"), Is("#@x0@ * @x1@#")],
                condition: "##@b0@>-1!@b0@<5!@b0@isInt!@b1@>-1!@b1@<10!@b1@isInt!@b1@ = (@x3@/10)", example: "##2!(@x3@/10)",
                labels: ["#@x0@/10#", "##@x2@", "##@x4@"]),
            BoxesWhere("q3842_2", 504, boxes: 2, [L(30, 31, 30), L(60, 91, 30), L(6, 9), Is("@x1@-10"), Is("#@x0@ * @x1@#")],
                condition: "##@b0@>-1!@b0@<5!@b0@isInt!@b1@>-1!@b1@<10!@b1@isInt!@b1@ = (@x3@/10)", example: "##2!(@x3@/10)",
                labels: ["#@x0@/10#", "##@x2@", "##@x4@"]),
            BoxesWhere("q3842_3", 504, boxes: 2, [L(40, 41, 40), L(80, 81, 40), L(6, 9), Is("@x1@-10"), Is("#@x0@ * @x1@#")],
                condition: "##@b0@>-1!@b0@<5!@b0@isInt!@b1@>-1!@b1@<10!@b1@isInt!@b1@ = (@x3@/10)", example: "##2!(@x3@/10)",
                labels: ["#@x0@/10#", "##@x2@", "##@x4@"])),

        // Multiplying by one digit
        [5781, FillWhere] = () => BoxesWhere("q5781", 920, boxes: 2, [L(100, 201, 100), L(0, 99, 10), L(0, 10), Is("@x0@+@x1@+@x2@"), L(2, 5)],
            condition: "##((@b0@*100)+@x1@+@x2@)*@x4@=((@l4@*100)+(@b1@*10)+@l3@)!@b0@isInt!@b1@isInt", example: "##@x0@/100!@l6@",
            labels: ["#@x2@#", "#@x1@/10#", "#@x4@#", "#(@x3@*@x4@)%10#", "#((@x3@*@x4@)-((@x3@*@x4@)%100))/100#",
                "##@x0@/100", "#(((@x3@*@x4@)%100)-((@x3@*@x4@)%10))/10#"]),

        // Factors
        [5493, Choose] = () => new CircleFactorsQuestion(Template("q5493", [L(11, 60, 2)], "0", ["1", "2", "3"], labels: ["#@x0@#"])),

        // Multiples
        [3717, Fill] = () => Boxes("q3717", 549, [L(1, 8)], answers: ["#@l6@#", "#@l7@#", "#@l8@#"],
            labels: ["#9#", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#(@x0@+3)#", "#(@x0@+3)*9#", "#@x0@*9#", "#(@x0@+1)*9#", "#(@x0@+2)*9#"]),
        [3719, Fill] = () => Boxes("q3719", 550, [L(1, 8)], answers: ["#@l6@#", "#@l7@#", "#@l8@#"],
            labels: ["#6#", "#@x0@#", "#(@x0@+1)#", "#(@x0@+2)#", "#(@x0@+3)#", "#@x0@*6#", "#(@x0@+1)*6#", "#(@x0@+2)*6#", "#(@x0@+3)*6#"]),

        // Order of operations
        [3824, Fill] = () => Variants(
            Boxes("q3824_1", 569, [L(3, 7), L(1, 3), L(2, 4)], answers: ["#(@x0@-@x1@)*@x2@#"], labels: ["#@x0@-@x1@#", "#@x0@#", "#@x0@*@x2@#", "#@x2@#"]),
            Boxes("q3824_2", 570, [L(3, 7), L(1, 3), L(2, 4)], answers: ["#@x0@*@x2@#"], labels: ["#@x0@-@x1@#", "#@x0@#", "#(@x0@-@x1@)*@x2@#", "#@x2@#"]),
            Boxes("q3824_3", 571, [L(3, 7), L(1, 3), L(2, 4)], answers: ["#@x0@#"], labels: ["#@x0@-@x1@#", "#(@x0@-@x1@)*@x2@#", "#@x0@*@x2@#", "#@x2@#"]),
            Boxes("q3824_4", 572, [L(3, 7), L(1, 3), L(2, 4)], answers: ["#@x0@-@x1@#"], labels: ["#@x0@#", "#(@x0@-@x1@)*@x2@#", "#@x0@*@x2@#", "#@x2@#"])),
    };
}
