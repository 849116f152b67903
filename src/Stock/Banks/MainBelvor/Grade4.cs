using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainBelvor
{
    static readonly Section Grade4 = new()
    {
        // Tenths
        [2516, ChooseFormula, Write] = () => Fraction("q2516", [F(0, 1..10, 10), F(0, 1, 10)],
            correct: "#@f0@ fractodic @f0@#",
            wrong: ["#@f0@ / @f1@,@r0@ fractodic @f0@#", "#@f0@ ds* @f1@,@r0@ fractodic @f0@#", "", "#@f0@ ds* @f1@,@r0@ ds* @f1@,@r1@ fractodic @f0@#"],
            asTexts: true).AsDecimal(),
        [2517, ChooseFormula] = () => Fraction("q2517", [F(Decimal(1, 10, 1), 0, 1), F(0, 1, 10)],
            correct: "#@f0@ dictofrc @f0@#",
            wrong: ["#@f0@ dictofrc @f1@,@r0@ / @f1@#", "#@f0@ dictofrc @f1@,@r0@ ds* @f1@#", "", "#@f0@ dictofrc @f1@,@r0@ ds* @f1@,@r1@ ds* @f1@#"]),

        // Decimal places
        [2594, Fill] = () => Boxes("q2594", 421, [L(2, 10), L(1, 8), L(1, 8)], answers: ["#@l4@#", "#@l5@#", "#@l6@#"],
            labels: ["##@x0@.@x1@@x2@", "##@x0@", "##0.@x1@", "##@x0@", "##0.0@x2@", "##@x1@", "##@x2@"]),
        [2595, Fill] = () => Boxes("q2595", 422, [L(10, 25, 10), L(1, 10), Is("#@x0@ + @x1@#"), L(0), L(1, 8)],
            answers: ["#@l5@#", "#@l6@#"], labels: ["##@x2@.@x3@@x4@", "##@x0@", "##@x0@", "#@x1@#", "#@x1@#", "##0.0@x4@", "##@x4@"]),

        // Fractions and decimals
        [2693, ChooseFormula, Write] = () => Fraction("q2693", [F(0, 1500..3000, 100), F(0, 1, 10)],
            correct: "#@f0@ fractodic @f0@#",
            wrong: ["#@f0@ / @f1@,@r0@ fractodic @f0@#", "#@f0@ ds* @f1@,@r0@ fractodic @f0@#", "", "#@f0@ ds* @f1@,@r0@ ds* @f1@,@r1@ fractodic @f0@#"],
            asTexts: true).AsDecimal(),
        [2734, ChooseFormula] = () => Fraction("q2734", [F(FullDecimal(500, 7000, 2), 0, 1), F(0, 1, 10)],
            correct: "#@f0@ dictofrc @f0@,@r0@ simply @r0@#",
            wrong: ["#@f0@ dictofrc @f1@,@r0@ simply @r0@,@r1@ / @f1@#", "#@f0@ dictofrc @f1@,@r0@ simply @r0@,@r1@ ds* @f1@#", "", "#@f0@ dictofrc @f1@#"]),

        // Comparing decimals
        [2694, FillWhere] = () => Variants(
            BoxesWhere("q2694", 427, boxes: 1, [L(0, 8), Decimal(20, 99, 2), Is("#@x0@ + @x1@#")],
                condition: "##@b0@<@x2@!@b0@isNotInt", example: "##@x2@ - 0.1", labels: ["##@x2@"]),
            BoxesWhere("q2694", 428, boxes: 1, [L(0, 8), Decimal(20, 99, 2), Is("#@x0@ + @x1@#")],
                condition: "##@b0@>@x2@!@b0@isNotInt", example: "##@x2@ + 0.01", labels: ["##@x2@"]),
            BoxesWhere("q2694", 429, boxes: 1, [L(0, 8), Decimal(20, 99, 2), Is("#@x0@ + @x1@#")],
                condition: "##@b0@=@x2@", example: "##@x2@", labels: ["##@x0@ + @x1@"])).AsDecimal(),
        [2695, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q2695", [L(0, 4), Decimal(10, 90, 2), Decimal(10, 90, 2),
                Decimal(2, 7, 2), Is("#@x0@ + @x1@#"), Is("#@x0@ + @x1@ + @x3@#"), Is("#@x0@ + @x1@ - @x3@#"), Is("#@x0@ + @x1@ + @x3@ + @x3@#")],
            "00", ["01", "02", "03"], labels: Values(4..8), widget: 74, boxes: 4), Index: [4, 5, 6, 7]),
        [2696, Fill] = () => new AscendingAndDeAscendingQuestions(Template("q2696", [L(0, 4), Decimal(10, 90, 2), Decimal(10, 90, 2),
                Decimal(2, 7, 2), Is("#@x0@ + @x1@#"), Is("#@x0@ + @x1@ + @x3@#"), Is("#@x0@ + @x1@ - @x3@#"), Is("#@x0@ + @x1@ + @x3@ + @x3@#")],
            "03", ["02", "01", "00"], labels: Values(4..8), widget: 76, boxes: 4), Index: [4, 5, 6, 7]),
        [2697, Either] = () => Variants(
            Simple("q2697_1", [L(16), L(13, 15), Decimal(20, 99, 2), Decimal(20, 99, 2), Is("#@x0@ + @x2@#"), Is("#@x1@ + @x3@#")],
                correct: "##@x4@ g", wrong: ["##@x5@ g"], picture: 1173, labels: ["##@x4@ g", "##@x5@ g"]),
            Simple("q2697_2", [L(16), L(13, 15), Decimal(20, 99, 2), Decimal(20, 99, 2), Is("#@x0@ + @x2@#"), Is("#@x1@ + @x3@#")],
                correct: "##@x5@ g", wrong: ["##@x4@ g"], picture: 1173, labels: ["##@x4@ g", "##@x5@ g"])),
        [2698, Fill] = () => Boxes("q2698", 102, [L(0, 4), Decimal(10, 30, 2), Decimal(70, 90, 2), Decimal(35, 60, 2),
                Is("#@x0@ + @x2@#"), Is("#@x0@ + @x1@#"), Is("#@x0@ + @x2@#"), Is("#@x0@ + @x3@#")],
            answers: ["#@l5@#", "#@l7@#", "#@l6@#"], labels: [.. Words("q2698", "1 2 3 4 5"), "#@x5@#", "#@x6@#", "#@x7@#"]),

        // Multiplying by tens and hundreds
        [3319, FillWhere] = () => BoxesWhere("q3319", 503, boxes: 3, [L(20, 90, 10), L(3, 8), Is("#@x0@ * @x1@#")],
            condition: "##@b0@>-1!@b0@<10!@b0@isInt!@b1@>-1!@b1@<10!@b1@isInt!@b2@>-1!@b2@<10!@b2@isInt!((@b0@*10)+@b1@)*@b2@=@x2@",
            example: "##@x0@/10!0!@x1@", labels: ["##@x2@"]),
        [3340, Choose] = () => Compare("q3340", [L(2, 7), Decimals(3000, 7000, upTo: 2, 1000), Is("#(@x0@ * @x1@) -20#")], ">",
            picture: 2647, labels: ["#@x2@#", "##@x1@ × @x0@"]),
        [3341, Choose] = () => Compare("q3341", [L(2, 7), Decimals(3000, 7000, upTo: 2, 1000), Is("##@x0@@x1@")], "<",
            picture: 2647, labels: ["#@x2@#", "##@x1@ × @x0@"]),

        // Estimating products
        [3320, FillWhere] = () => BoxesWhere("q3320", 504, boxes: 2, [L(20, 90, 10), L(20, 80, 10), L(6, 9), Is("#@x0@ * (@x1@+10)#")],
            condition: "##@b0@>-1!@b0@<10!@b0@isInt!@b1@>-1!@b1@<10!@b1@isInt!round(@x0@+@b0@, 10)*round(@b1@*10+@x2@, 10)=@x3@", example: "##2!(@x1@/10)",
            labels: ["#@x0@/10#", "##@x2@", "##@x3@"]),
        [3321, FillWhere] = () => BoxesWhere("q3321", 505, boxes: 2, [L(20, 80, 10), L(20, 80, 10)],
            condition: "##@b0@>-1!@b0@<5!@b0@isInt!@b1@>-1!@b1@<5!@b1@isInt", example: "##3!2", labels: ["#@x0@/10#", "#@x1@/10#"]),
        [3322, FillWhere] = () => BoxesWhere("q3322", 505, boxes: 2, [L(20, 80, 10), L(20, 80, 10)],
            condition: "##@b0@>4!@b0@<10!@b0@isInt!@b1@>4!@b1@<10!@b1@isInt", example: "##7!5", labels: ["#@x0@/10#", "#@x1@/10#", "#@x0@+10#", "#@x1@+10#"]),

        // Multiplying by one digit
        [3323, FillWhere] = () => BoxesWhere("q3323", 506, boxes: 7, [L(3, 9), L(200, 600, 100), L(20, 60, 10), L(2, 6)],
            condition: "##@b0@=@x1@or@b0@=@x2@or@b0@=@x3@!@b1@=@x1@or@b1@=@x2@or@b1@=@x3@!(@b0@+@b1@+@b2@)=(@x1@+@x2@+@x3@)!@b2@=@x1@or@b2@=@x2@or@b2@=@x3@"
                + "!@b3@=@x0@*@x1@or@b3@=@x0@*@x2@or@b3@=@x0@*@x3@!@b4@=@x0@*@x1@or@b4@=@x0@*@x2@or@b4@=@x0@*@x3@"
                + "!@b5@=@x0@*@x1@or@b5@=@x0@*@x2@or@b5@=@x0@*@x3@!@b3@+@b4@+@b5@=@x0@*(@x1@+@x2@+@x3@)!@b6@=@x0@*(@x1@+@x2@+@x3@)",
            example: "##@x1@!@x2@!@x3@!@x0@*@x1@!@x0@*@x2@!@x0@*@x3@!@x0@*(@x1@+@x2@+@x3@)", labels: ["#@x0@#", "#@x1@+@x2@+@x3@#", "#@x0@#"]),
        [3324, FillWhere] = () => BoxesWhere("q3324", 507, boxes: 2, [L(50, 95), L(4, 10)],
            condition: "##(@b0@+(@l0@*10))*@x1@=@l2@+(@b1@*10)+(@l3@*100)!@b0@<10!@b0@isInt!@b1@<10!@b1@isInt", example: "##@l4@!@l5@",
            labels: ["#(@x0@-(@x0@%10))/10#", "#@x1@#", "#(@x0@*@x1@)%10#", "#((@x0@*@x1@)-((@x0@*@x1@)%100))/100#",
                "#@x0@%10#", "#(((@x0@*@x1@)%100)-((@x0@*@x1@)%10))/10#"]),
        [3325, FillWhere] = () => BoxesWhere("q3325", 508, boxes: 2, [L(50, 95), L(4, 10)],
            condition: "##@b0@*@x0@=@l1@+(@b1@*10)+(@l2@*100)!@b0@<10!@b0@isInt!@b1@<10!@b1@isInt", example: "##@l3@!@l4@",
            labels: ["#@x0@#", "#(@x0@*@x1@)%10#", "#((@x0@*@x1@)-((@x0@*@x1@)%100))/100#", "#@x1@#", "#(((@x0@*@x1@)%100)-((@x0@*@x1@)%10))/10#"]),
        [3326, FillWhere] = () => BoxesWhere("q3326", 509, boxes: 2, [L(130, 395), L(3, 5)],
            condition: "##(@l1@+(@b0@*10)+(@l0@*100))*@b1@=@x0@*@x1@!@b0@<10!@b0@isInt!@b1@<10!@b1@isInt", example: "##@l3@!@l4@",
            labels: ["#(@x0@-(@x0@%100))/100#", "#@x0@%10#", "#@x0@*@x1@#", "#((@x0@%100)-(@x0@%10))/10#", "#@x1@#"]),
        [3327, FillWhere] = () => BoxesWhere("q3327", 510, boxes: 2, [L(310, 395), L(3, 5)],
            condition: "##((@b0@*100)+@l0@)*@x1@=((@l2@*100)+(@b1@*10)+@l3@)!@b0@<10!@b0@isInt!@b1@<10!@b1@isInt", example: "##@l4@!@l5@",
            labels: ["#@x0@%100#", "#@x1@#", "#((@x0@*@x1@) - (@x0@*@x1@)%100)/100#", "#(@x0@*@x1@)%10#",
                "#(@x0@-(@x0@%100))/100#", "#(((@x0@*@x1@)%100)-((@x0@*@x1@)%10))/10#"]),

        // Place value
        [3402, Choose] = () => Simple("q3402", [L(10000, 1000000), Is("@x0@ + 1"), Is("@x0@ + 2"), Is("@x0@ + 3")],
            correct: "##@w0@", wrong: ["##@w1@", "##@w3@", "##@w2@"]),

        // Decimals and money
        [2737, ChooseFormula] = () => new Decimals447("", null, -1, -1, null, -1, false, false),
        [2771, Either] = () => Variants(
            Simple("q2771_1", [L(100, 300, 15), Is("@x0@/100"), Is("@x0@/10")], correct: Word("q2771_3"), wrong: [Word("q2771_4")], picture: 3445),
            Simple("q2771_2", [L(100, 300, 15), Is("@x0@/100"), Is("@x0@/10")], correct: Word("q2771_4"), wrong: [Word("q2771_3")], picture: 3445)),
        [2772, Either] = () => Variants(
            Simple("q2772", [FullDecimal(5, 50, 2, 5), Is("(@x0@*100/5)+1")], correct: Word("q2772_2"), wrong: [Word("q2772_1")]),
            Simple("q2772", [FullDecimal(10, 50, 2, 5), Is("(@x0@*100/5)-1")], correct: Word("q2772_1"), wrong: [Word("q2772_2")])),
        [2773, ChooseFormula] = () => Fraction("q2773", [F(0, L(20, 81, 10), 100), F(0, Is("#@x1@#"), 10), F(0, Is("#@x1@/10#"), 10)],
            correct: "#@f1@ show @f1@#", wrong: ["#@f0@ show @f0@#", "#@f0@ fractodic @f0@#", "#@f2@ show @f2@#"], asTexts: true),
    };
}
