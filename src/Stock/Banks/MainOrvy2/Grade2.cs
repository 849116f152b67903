using Vantoq.App.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 2.</summary>
    static readonly Section Grade2 = new()
    {
        // Rows and columns
        [4331, Choose, Write] = () => Variants(
            Simple("q4331_1", [L(8, 16)], correct: "#3*4#", wrong: ["#2*4#", "#3*3#", "#4*4#"], picture: 2002, labels: ["##"], formulas: true),
            Simple("q4331_2", [L(8, 16)], correct: "#2*9#", wrong: ["#2*11#", "#1*10#", "#10*2#"], picture: 2003, labels: ["##"], formulas: true),
            Simple("q4331_3", [L(8, 16)], correct: "#6*2#", wrong: ["#7*2*2#", "#8*2#", "#7*2#"], picture: 2004, labels: ["##"], formulas: true)),

        // Multiplying by 3
        [6354, Choose] = () => Variants(
            new NumberOfShapesSimpleQuestion(Template("q6354_1", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3067, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6354_2", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3068, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6354_3", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3069, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6354_4", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3070, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6354_5", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3071, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6354_6", [L(1, 7), L(3), Is("@x1@*@x0@"), Is("@x0@+1"), Is("@x3@*@x0@"), Is("@x0@+2"),
                Is("@x5@*@x0@"), Is("@x1@+3"), Is("@x1@*@x1@")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3072, labels: ["##@x0@ × @x1@ = @x2@",
                "##@x3@ × @x1@ = @x4@", "##@x5@ × @x1@ = @x6@", "##@x7@ × @x1@ = @x8@"]), countVarIndex: [0])),

        // Division practice
        [6355, Choose] = () => Variants(
            new NumberOfShapesSimpleQuestion(Template("q6355_1", [L(3, 6), L(2), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3073,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_2", [L(3, 6), L(2), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@+1"),
                Is("@x1@*@x0@-1"), Is("@x1@-1"), Is("(@x1@*@x1@)")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3074,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x7@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_3", [L(3, 6), L(2), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3075,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_4", [L(3, 6), L(3), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3076,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_5", [L(3, 6), L(3), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3077,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_6", [L(3, 6), L(5), Is("@x1@*@x0@"), Is("@x1@+2"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3078,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_7", [L(3, 6), L(5), Is("@x1@*@x0@"), Is("@x1@+2"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x1@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3079,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_8", [L(3, 6), L(4), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x0@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3080,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0]),
            new NumberOfShapesSimpleQuestion(Template("q6355_9", [L(3, 6), L(4), Is("@x1@*@x0@"), Is("@x1@+1"), Is("@x0@*@x3@"), Is("@x1@"), Is("@x2@-@x5@"),
                Is("@x1@"), Is("(@x0@*@x1@)-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture: 3081,
                labels: ["##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x1@ = @x2@", "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x4@", "##@x2@ ÷ @x1@ = @x6@\n@x0@ × @x3@ = @x4@",
                "##@x2@ ÷ @x1@ = @x0@\n@x0@ × @x3@ = @x8@"]), countVarIndex: [0])),

        // Mass
        [4335, Fill] = () => new Lesson1Q25("q4335", "746", ["q4335_1", "q4335_2", "q4335_3", "q4335_4", "q4335_5", "q4335_6", "q4335_7", "q4335_8"]),

        // Is it this shape?
        [4377, Choose] = () => Variants(
            Simple("q4377_1", [L(1, 11)], correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 1108, labels: [Word("q4377_a"), Word("q4377_b"),
                Word("q4377_c"), Word("q4377_d")]),
            Simple("q4377_2", [L(1, 11)], correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 2093, labels: [Word("q4377_e"), Word("q4377_f"),
                Word("q4377_g"), Word("q4377_h")]),
            Simple("q4377_3", [L(1, 11)], correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 1110, labels: [Word("q4377_i"), Word("q4377_j"),
                Word("q4377_k"), Word("q4377_l")]),
            Simple("q4377_4", [L(1, 11)], correct: "##@l0@", wrong: ["##@l1@", "##@l2@", "##@l3@"], picture: 2094, labels: [Word("q4377_m"), Word("q4377_n"),
                Word("q4377_p"), Word("q4377_q")])),

        // Even and odd numbers
        [5541, Choose] = () => Simple("q5541", [L(100, 900, 2), Is("@x0@+2"), Is("@x1@+2"), Is("@x2@+2"), Is("@x3@+2"), Is("@x4@+2"), Is("(@x0@+1)"),
            Is("@x6@+2"), Is("@x7@+2"), Is("@x8@+2"), Is("@x9@+2")], correct: "##@x1@ , @x2@ , @x3@ , @x4@", wrong: ["##@x2@ , @x3@ , @x4@ , @x5@",
            "##@x1@ , @x7@ , @x8@ , @x9@", "##@x7@ , @x8@ , @x9@ , @x10@"], picture: 2527, labels: ["##ـــــ , ــــــ , ــــــ , ـــــ"]),
        [5542, Choose] = () => Simple("q5542", [L(100, 900, 2), Is("@x0@+2"), Is("@x1@+2"), Is("@x2@+2"), Is("@x3@+2"), Is("@x4@+2"), Is("(@x0@+1)"),
            Is("@x6@+2"), Is("@x7@+2"), Is("@x8@+2"), Is("@x9@+2"), Is("@x10@+2")], correct: "##@x7@ , @x8@ , @x9@ , @x10@",
            wrong: ["##@x1@ , @x2@ , @x3@ , @x4@", "##@x7@ , @x3@ , @x4@ , @x5@", "##@x8@ , @x9@ , @x10@ , @x11@ "], picture: 2527,
            labels: ["## ـــــ , ـــــ , ـــــ , ـــــ"]),

        // Just before and just after
        [5538, Choose, Write] = () => Simple("q5538", [L(100, 900)], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x0@-2#"], picture: 2548,
            labels: ["#@x0@ - 1#", "#@x0@ + 1#"]),
        [5539, Choose] = () => Simple("q5539", [L(100, 900)], correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+2#", "#@x0@-2#"], picture: 2550,
            labels: ["#@x0@ + 1#"]),
        [5540, Choose] = () => Simple("q5540", [L(100, 900)], correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x0@-2#"], picture: 2549,
            labels: ["#@x0@ - 1#"]),

        // The number line
        [4901, Choose] = () => new NumberLineSimpleQuestion(Template("q4901", [L(30, 43), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4"),
            Is("@x0@+5"), Is("@x0@+6"), Is("@x0@+7"), Is("@x0@+8"), Is("@x0@+9"), Is("@x0@+10")], "##@x3@ , @x4@ , @x5@", ["##@x4@ , @x5@ , @x6@",
            "##@x3@ , @x4@ , @x6@ ", "## @x2@ , @x3@ , @x4@"], picture: 2100, labels: ["## @x0@ , @x1@ , @x2@ , .... , .... , .... "]),
            properties: new NumberLineAnswerProperties(35, 50, 1, "a", false, false, false)),
        [4903, Choose] = () => new NumberLineSimpleQuestion(Template("q4903", [L(30, 43), Is("@x0@+1"), Is("@x0@+2"), Is("@x0@+3"), Is("@x0@+4"),
            Is("@x0@+5"), Is("@x0@+6"), Is("@x0@+7"), Is("@x0@+8"), Is("@x0@+9"), Is("@x0@+10")], "##@x3@ , @x2@ , @x1@", ["##@x3@ , @x1@ , @x0@",
            "##@x3@ , @x2@ , @x0@ ", "## @x2@ , @x1@ , @x0@"], picture: 2100, labels: ["## @x6@ , @x5@ , @x4@, .... , .... , .... "]),
            properties: new NumberLineAnswerProperties(35, 50, 1, "a", false, false, false)),

        // Hundreds, tens and ones
        [5535, Choose, Write] = () => new NumberOfShapesSimpleQuestion(Template("q5535", [L(6, 10), L(6, 11), Is("@x0@+@x1@")], "##@x0@", ["#@x0@-1#",
            "#@x0@+2#", "#@x0@+1#"], picture: 2544), countVarIndex: [0, 1]),
        [5536, Choose, Write] = () => Simple("q5536", [L(100, 1000)], correct: "#@x0@#", wrong: ["#(@l4@*100)+(@l3@*10)+@l5@#", "#(@l4@*100)+(@l5@*10)+@l3@#",
            "#(@l3@*100)+(@l5@*10)+@l4@#"], picture: 2546, labels: [Word("q1477_1"), Word("q1477_2"), Word("q1477_3"), "#(@x0@-(@x0@%100))/100#",
            "#((@x0@%100)-(@x0@%10))/10#", "#@x0@%10#", Word("q1477_4"), "#@x0@#"]),
        [5537, Choose, Write] = () => Simple("q5537", [L(100, 1000)], correct: "#@x0@#", wrong: ["#(@l4@*100)+(@l3@*10)+@l5@#", "#(@l4@*100)+(@l5@*10)+@l3@#",
            "#(@l3@*100)+(@l5@*10)+@l4@#"], picture: 2547, labels: [Word("q1477_1"), Word("q1477_2"), Word("q1477_3"), "#(@x0@-(@x0@%100))/100#",
            "#((@x0@%100)-(@x0@%10))/10#", "#@x0@%10#", Word("q1477_4"), "#@x0@#"]),
        [5733, Either] = () => Simple("q5733", [L(100, 1000, 100), L(10, 100, 10), L(1, 10), Is("@x0@+@x1@+@x2@")], correct: "##@l4@", wrong: ["##@l5@"],
            picture: 585, labels: ["#@x0@#", "#@x1@/10#", "#@x2@#", "#@x3@#", Word("q1466_2"), Word("q1466_1")]),

        // Adding in your head
        [5767, Either] = () => Variants(
            Simple("q5767_1", [L(400, 601, 100), L(100, 301, 100), L(5, 10), L(1, 5), L(1, 5), L(5, 10)], correct: Yes, wrong: [No],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x3@*10)+@x5@)#", "#(@x0@+(@x3@*10)+@x5@)#", "#(@x1@+(@x2@*10)+@x4@)#"]),
            Simple("q5767_2", [L(400, 601, 100), L(100, 301, 100), L(5, 10), L(1, 5), L(1, 5), L(5, 10)], correct: No, wrong: [Yes],
                labels: ["#(@x0@+(@x2@*10)+@x4@)#", "#(@x1@+(@x3@*10)+@x5@)#", "#(@x0@+(@x3@*10)+@x5@)#", "#(@x1@+(@x4@*10)+@x2@)#"])),

        // Subtracting with regrouping
        [3754, Choose, Write] = () => Simple("q3754", [L(500, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4),
            Is("@x5@-@x6@")], correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 715, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#",
            "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3755, Fill] = () => Boxes("q3755", 280, [L(500, 999, 100), L(100, 401, 100), L(10, 51, 10), L(10, 50, 10), Is("@x3@+@x2@"), L(1, 6), L(1, 4),
            Is("@x5@+@x6@"), Is("@x0@+@x2@+@x5@"), Is("@x1@+@x4@+@x7@")], answers: ["#@l9@#", "#@l10@#", "#@l11@#"], labels: ["#(@x8@)%10#",
            "#(((@x8@)%100)-((@x8@)%10))/10#", "#((@x8@)-((@x8@)%100))/100#", "#(@x9@)%10#", "#(((@x9@)%100)-((@x9@)%10))/10#",
            "#(((@x9@))-((@x9@)%100))/100#", Word("q1780_1"), Word("q1780_2"), Word("q1780_3"), "#((@x8@)-(@x9@))%10#",
            "#((((@x8@)-(@x9@))%100)-(((@x8@)-(@x9@))%10))/10#", "#(((@x8@)-(@x9@))-(((@x8@)-(@x9@))%100))/100#"]),
        [3756, Fill] = () => Boxes("q3756", 295, [L(500, 999, 100), L(10, 51, 10), L(10, 50, 10), Is("@x1@+@x2@"), L(5, 10), L(1, 4), Is("@x4@-@x5@"),
            Is("@x0@+@x1@+@x4@"), Is("@x3@+@x6@")], answers: ["#@l8@#", "#@l9@#", "#@l10@#"], labels: ["#(@x7@)%10#", "#(((@x7@)%100)-((@x7@)%10))/10#",
            "#(((@x7@))-((@x7@)%100))/100#", "#(@x8@)%10#", "#(((@x8@)%100)-((@x8@)%10))/10#", Word("q1780_1"), Word("q1780_2"), Word("q1780_3"),
            "#(@x7@-@x8@)%10#", "#(((@x7@-@x8@)%100)-((@x7@-@x8@)%10))/10#", "#(((@x7@-@x8@))-(((@x7@)-(@x8@))%100))/100#"]),
        [3757, Choose, Write] = () => Simple("q3757", [L(500, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4),
            Is("@x5@-@x6@")], correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 756, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#",
            "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3758, Choose, Write] = () => Simple("q3758", [L(500, 999, 100), L(100, 401, 100), L(10, 50, 10), L(10, 40, 10), Is("@x2@+@x3@"), L(1, 6), L(1, 4),
            Is("@x5@+@x6@")], correct: "#@l2@#", wrong: ["#@l2@+10#", "#@l2@+20#", "#@x0@-9#"], picture: 716, labels: ["#@x0@+@x2@+@x5@#", "#@x1@+@x4@+@x7@#",
            "#(@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@)#"]),
        [3759, Fill] = () => Boxes("q3759", 296, [L(500, 999, 100), L(100, 401, 100), L(10, 50, 10), L(10, 40, 10), Is("@x2@+@x3@"), L(1, 6), L(1, 4),
            Is("@x5@+@x6@")], answers: ["#@l0@#", "#@l1@#", "#@l8@#"], labels: ["#(@x0@+@x2@+@x5@)%10#",
            "#(((@x0@+@x2@+@x5@)%100)-((@x0@+@x2@+@x5@)%10))/10#", "#((@x0@+@x2@+@x5@)-((@x0@+@x2@+@x5@)%100))/100#", "#(@x1@+@x4@+@x7@)%10#",
            "#(((@x1@+@x4@+@x7@)%100)-((@x1@+@x4@+@x7@)%10))/10#", "#((@x1@+@x4@+@x7@)-((@x1@+@x4@+@x7@)%100))/100#",
            "#((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10#", "#((((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100)-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10))/10#",
            "#(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100))/100#"]),
        [3760, Fill] = () => Boxes("q3760", 297, [L(500, 999, 100), L(100, 401, 100), L(10, 60, 10), L(10, 50, 10), Is("@x2@+@x3@"), L(4, 9), L(1, 4),
            Is("@x5@-@x6@")], answers: ["##@l1@", "##@l3@", "##@l8@"], labels: ["#(@x0@+@x2@+@x5@)%10#",
            "#(((@x0@+@x2@+@x5@)%100)-((@x0@+@x2@+@x5@)%10))/10#", "#((@x0@+@x2@+@x5@)-((@x0@+@x2@+@x5@)%100))/100#", "#(@x1@+@x4@+@x7@)%10#",
            "#(((@x1@+@x4@+@x7@)%100)-((@x1@+@x4@+@x7@)%10))/10#", "#((@x1@+@x4@+@x7@)-((@x1@+@x4@+@x7@)%100))/100#",
            "#((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10#", "#((((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100)-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%10))/10#",
            "#(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))-(((@x0@+@x2@+@x5@)-(@x1@+@x4@+@x7@))%100))/100#"]),
    };
}
