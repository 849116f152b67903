/*
 * Builds Grade 5 exercises on divisibility, prime factors, lowest common multiples, squares and
 * square roots, stored by question number and answer kinds. Answers are largely known by
 * construction: a product is divisible by its factor, a small addition breaks that, and numbers
 * with a chosen common factor have a multiple that can be written down directly. Changing a
 * number's range or step can therefore make a stated answer false without any error. Questions
 * with several possible solutions go through BoxesWhere, which is given a condition and one
 * example instead of a fixed answer. ModZero in those conditions takes a value and the divisor it
 * must be a multiple of.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In 3622, 9, 4 and 4 give 9×4×6 = 216, split into 2, 1 and 6; the middle digit is asked, and
    /// both 1 and 7 pass, as 216 and 276 divide by 4 and 6. The split needs a product below 1000.
    /// In 3663, &lt;&gt; rules out equal boxes, whose difference 0 would divide. In 1955 an odd
    /// x0+1 and a power of two share no factor, so 2, 4 and 5 give 15, 20 and multiple 60. In 3633,
    /// doubling 2 or 8 would give the squares 4 or 16 and make No false. In 3665, 8×9×2 = 144 would
    /// likewise be a square.
    /// </summary>
    static readonly Section Grade5PropertiesOfNumbers = new()
    {
        // Divisibility
        [3604, Either] = () => Variants(
            Simple("q3604_1", [L(25, 166), L(4, 7, 2)], correct: Word("q3605_3"), wrong: [Word("q3605_4")], picture: 587, labels: ["#@x0@*@x1@#"]),
            Simple("q3604_2", [L(25, 166), L(4, 7, 2)], correct: Word("q3605_4"), wrong: [Word("q3605_3")], picture: 587, labels: ["#(@x0@*@x1@)+1#"])),
        [3605, Either] = () => Variants(
            Simple("q3605_1", [L(35, 83), L(6, 12, 3)], correct: Word("q3605_3"), wrong: [Word("q3605_4")], picture: 587, labels: ["#@x0@*@x1@#"]),
            Simple("q3605_2", [L(35, 83), L(6, 12, 3)], correct: Word("q3605_4"), wrong: [Word("q3605_3")], picture: 587, labels: ["#(@x0@*@x1@)+1#"])),
        [3620, Either] = () => Variants(
            Simple("q3620_1", [L(25, 166), L(4, 7, 2)], correct: Yes, wrong: [No], picture: 588, labels: ["#@x0@*@x1@#"]),
            Simple("q3620_2", [L(25, 166), L(4, 7, 2)], correct: No, wrong: [Yes], picture: 588, labels: ["#(@x0@*@x1@)+1#"]),
            Simple("q3620_3", [L(35, 83), L(6, 12, 3)], correct: Yes, wrong: [No], picture: 588, labels: ["#@x0@*@x1@#"]),
            Simple("q3620_4", [L(25, 166), L(6, 12, 3)], correct: No, wrong: [Yes], picture: 588, labels: ["#(@x0@*@x1@)+1#"])),
        [3621, Either] = () => Variants(
            Simple("q3621_1", [L(250, 1666), L(4, 7, 2)], correct: Yes, wrong: [No], picture: 589, labels: ["#@x0@*@x1@#"]),
            Simple("q3621_2", [L(250, 1666), L(4, 7, 2)], correct: No, wrong: [Yes], picture: 589, labels: ["#(@x0@*@x1@)+2#"]),
            Simple("q3621_3", [L(250, 1666), L(6, 11, 3)], correct: Yes, wrong: [No], picture: 589, labels: ["#@x0@*@x1@#"]),
            Simple("q3621_4", [L(250, 1666), L(6, 11, 3)], correct: No, wrong: [Yes], picture: 589, labels: ["#(@x0@*@x1@)+2#"])),
        [3622, FillWhere] = () => Variants(
            BoxesWhere("q3622_1", 216, boxes: 1, [L(9, 19), L(4, 5, 2), L(4, 5, 2)],
                condition: "##ModZero,@l1@*100+@b0@*10+@l3@,@x1@!ModZero,@l1@*100+@b0@*10+@l3@,@l4@!@b0@<10!@b0@>-1!@b0@isInt", example: "##@l2@",
                labels: ["#@x0@*@x1@*(@x2@+2)#", "#((@x0@*@x1@*(@x2@+2))-((@x0@*@x1@*(@x2@+2))%100))/100#",
                    "#(((@x0@*@x1@*(@x2@+2))%100)-((@x0@*@x1@*(@x2@+2))%10))/10#", "#((@x0@*@x1@*(@x2@+2))%10)#", "#@x2@+2#"]),
            BoxesWhere("q3622_2", 216, boxes: 1, [L(9, 19), L(5, 7, 5), L(4, 5)],
                condition: "##ModZero,@l1@*100+@b0@*10+@l3@,@x1@!ModZero,@l1@*100+@b0@*10+@l3@,@l4@!@b0@<10!@b0@>-1!@b0@isInt", example: "##@l2@",
                labels: ["#@x0@*@x1@*(@x2@+5)#", "#((@x0@*@x1@*(@x2@+5))-((@x0@*@x1@*(@x2@+5))%100))/100#",
                    "#(((@x0@*@x1@*(@x2@+5))%100)-((@x0@*@x1@*(@x2@+5))%10))/10#", "#((@x0@*@x1@*(@x2@+5))%10)#", "#@x2@+5#"]),
            BoxesWhere("q3622_3", 216, boxes: 1, [L(9, 19), L(6, 7, 3), L(6, 8, 3)],
                condition: "##ModZero,@l1@*100+@b0@*10+@l3@,@x1@!ModZero,@l1@*100+@b0@*10+@l3@,@l4@!@b0@<10!@b0@>-1!@b0@isInt", example: "##@l2@",
                labels: ["#@x0@*@x1@*(@x2@+3)#", "#((@x0@*@x1@*(@x2@+3))-((@x0@*@x1@*(@x2@+3))%100))/100#",
                    "#(((@x0@*@x1@*(@x2@+3))%100)-((@x0@*@x1@*(@x2@+3))%10))/10#", "#((@x0@*@x1@*(@x2@+3))%10)#", "#@x2@+3#"])),
        [3658, Either] = () => Variants(
            Simple("q3658_1", [L(100, 900), Prime(2, 6)], correct: No, wrong: [Yes], labels: ["#(@x0@ * @x1@) + 1#"]),
            Simple("q3658_2", [L(100, 900), Prime(2, 6)], correct: Yes, wrong: [No], labels: ["#(@x0@ * @x1@)#"])),
        [3661, FillWhere] = () => BoxesWhere("q3661", 541, boxes: 1,
            [Prime(2, 4), L(50, 200), Is("@x0@*@x1@"), Is("digit(@x2@, 100)"), Is("digit(@x2@, 10)"), Is("digit(@x2@, 1)")],
            condition: "##ModZero,((@x3@*100) + (@b0@*10) + @x5@) , @x0@!@b0@isInt!@b0@ < 10!@b0@>-1", example: "##@x4@", labels: ["#@x3@#", "#@x5@#"]),
        [3662, FillWhere] = () => BoxesWhere("q3662", 542, boxes: 1,
            [Prime(2, 6), L(50, 200), Is("@x0@*@x1@"), Is("digit(@x2@, 100)"), Is("digit(@x2@, 10)"), Is("digit(@x2@, 1)")],
            condition: "##ModZero,(@x3@*100) + (@x4@*10) + @b0@ , @x0@!@b0@isInt!@b0@ < 10!@b0@>-1", example: "##@x5@", labels: ["#@x3@#", "#@x4@#"]),
        [3663, FillWhere] = () => BoxesWhere("q3663", 543, boxes: 2, [Prime(2, 6), L(50, 101), Is("@x0@*@x1@"), L(100, 201)],
            condition: "##ModZero,(@b0@ - @b1@),@x0@!@b0@<>@b1@", example: "##@l2@!@x3@", labels: ["#@x2@#", "#@x3@#", "#@x2@+@x3@#"]),
        [3666, FillWhere] = () => BoxesWhere("q3666", 544, boxes: 1, [Prime(2, 11), L(2, 11), Is("@x0@*@x1@")],
            condition: "##ModZero,@b0@ ,@x0@", example: "##@x2@", labels: ["#@x0@#", "#@x1@#", "#@x0@*@x1@#"]),

        // Prime factors
        [3639, FillInAnyOrder] = () => Variants(
            Boxes("q3639_1", 338, OneOf([2, 2, 2, 2], [2, 2, 2, 3], [2, 2, 3, 3], [2, 3, 3, 3], [2, 2, 2, 5]),
                answers: Values(0..4), labels: ["#@x0@*@x1@*@x2@*@x3@#"]),
            Boxes("q3639_2", 341, OneOf([2, 2, 2], [2, 2, 3], [2, 3, 3], [2, 2, 5], [3, 3, 3], [2, 3, 5]),
                answers: ["##@x0@", "##@x1@", "##@x2@"], labels: ["#@x0@*@x1@*@x2@#"])),
        [3647, Either] = () => Variants(
            Simple("q3647_1", [Prime(2, 8), Prime(2, 7), Prime(2, 7), Is("@x0@*@x1@*@x2@")], correct: Yes, wrong: [No], labels: [""]),
            Simple("q3647_2", [Prime(2, 7), Prime(2, 7), Prime(2, 8), L(4, 9, 2), Is("@x0@*@x1@*@x3@")], correct: No, wrong: [Yes], labels: [""])),

        // Lowest common multiple
        [1955, Choose, Write] = () => Simple("q1955", [L(2, 7, 2), L(2, 6, 2), L(2, 13)],
            correct: "#@l2@#", wrong: ["#@l0@*@l1@#", "#@x2@#", "#@l2@-5#"], labels: ["#(@x0@+1)*@x2@#", "#@x1@*@x2@#", "#(@x0@+1)*@x1@*@x2@#"]),
        [1956, Choose, Write] = () => Simple("q1956", [L(2, 7, 2), L(2, 6, 2), L(2, 13)], correct: "#@l2@#", wrong: ["#@l0@*@l1@#", "#@x2@#", "#@l2@-5#"],
            picture: 780, labels: ["#(@x0@+1)*@x2@#", "#@x1@*@x2@#", "#(@x0@+1)*@x1@*@x2@#"]),
        [1960, Choose, Write] = () => Simple("q1960", [L(2, 8, 2), L(4, 9, 4)], correct: "#@l2@#", wrong: ["#@l1@*@l2@#", "#@l2@+3#", "#@l2@+5#"],
            picture: 781, labels: ["#(@x0@+1)#", "#(@x1@)#", "#(@x0@+1)*@x1@#"]),
        [1961, Choose, Write] = () => Simple("q1961", [L(4, 7, 2), L(2, 4), L(1, 3)], correct: "#@l2@#", wrong: ["#@l1@*@l2@+2#", "#@l2@+@l1@#", "#@l2@+5#"],
            picture: 782, labels: ["#(@x0@+1)#", "#(@x1@)#", "#(@x0@+1)*@x1@#", "#((@x0@+1)*@x1@)+@x2@#"]),
        [1962, Choose, Write] = () => Simple("q1962", [L(2, 5), L(1, 3)], correct: "#@l2@#", wrong: ["#@l1@*@l2@+2#", "#@l2@+@l1@#", "#@l2@+4#"],
            picture: 783, labels: ["#(@x0@)*(@x1@)#", "#(@x0@+1)*(@x1@)#", "#(@x0@*(@x0@+1))*@x1@#"]),
        [1963, Choose] = () => Simple("q1963", [L(1, 4)],
            correct: "#(@x0@+1)*(@x0@+2)*(@x0@+3)#", wrong: ["#@l0@*@l1@*@l2@#", "#@l0@+@l1@+@l2@#", "#@l2@*@l0@#"],
            picture: 784, labels: ["#(@x0@+1)*(@x0@+3)#", "#(@x0@+2)*(@x0@+1)#", "#(@x0@+3)*(@x0@+2)#"]),
        [1964, Fill] = () => Boxes("q1964", 304, [L(1, 4)], answers: ["#@l3@#"],
            labels: ["#(@x0@+1)*(@x0@+3)#", "#(@x0@+2)*(@x0@+1)#", "#(@x0@+3)*(@x0@+2)#", "#(@x0@+1)*(@x0@+2)*(@x0@+3)#"]),
        [1965, Choose, Write] = () => Simple("q1965", [L(2, 7, 2), L(4, 9, 4)], correct: "#@l2@#", wrong: ["#@l1@*@l2@#", "#@l1@+3#", "#@x1@+5#"],
            picture: 33010, labels: ["#(@x0@+1)#", "#(@x1@)#", "#(@x0@+1)*@x1@#"]),
        [1968, Choose] = () => Simple("q1968", [], correct: Word("q1968_4"), wrong: [Word("q1968_2"), Word("q1968_1"), Word("q1968_3")]),
        [1969, Choose, Write] = () => Simple("q1969", [L(2, 5), L(1, 3)], correct: "#@l2@#", wrong: ["#@l1@*@l2@+2#", "#@l2@+@l1@#", "#@l2@-@l1@#"],
            picture: 33010, labels: ["#(@x0@)*(@x1@)#", "#(@x0@+1)*(@x1@)#", "#(@x0@*(@x0@+1))*@x1@#"]),
        [1970, Choose] = () => new Lcm(),

        // Squares and square roots
        [3625, Choose, Write] = () => Variants(
            Simple("q3625_1", [L(2, 6)], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#2+@x0@#"], picture: 598, labels: ["#1#", "#@x0@*@x0@#"]),
            Simple("q3625_2", [L(3, 6)], correct: "#@x0@*2#", wrong: ["#@x0@*3#", "#1+(@x0@*2)#", "#(@x0@*2)-1#"],
                picture: 598, labels: ["#4#", "#@x0@*@x0@#"])),
        [3633, Either] = () => Variants(
            Simple("q3633_1", [L(2, 10)], correct: Yes, wrong: [No], labels: ["#@x0@*@x0@#"]),
            Simple("q3633_2", [L(3, 8)], correct: No, wrong: [Yes], labels: ["#(@x0@*2)#"])),
        [3637, Choose, Write] = () => Simple("q3637", [L(4, 11)],
            correct: "#@x0@*2+1#", wrong: ["#(@x0@-2)*(@x0@-2)#", "#(@x0@-1)*(@x0@-1)#", "#@x0@*@x0@#"], picture: 601),
        [3665, Choose] = () => new SimpleQuestion(Template("q3665", [L(2, 8), Is("@x0@+1"), L(1, 3)],
            "#@x0@*@x1@*@x2@#", ["#@x0@*@x0@#", "#@x1@*@x1@#", "#(@x0@+2)*(@x0@+2)#"])),
    };
}
