namespace Vantoq.Stock;

/// <summary>Grade 5: multiplying and dividing several digits.</summary>
public sealed partial class MainOld2
{
    /// <summary>
    /// FullProduct needs the product as third variable, the two amounts to subtract as fourth and
    /// fifth, and the tens and ones of the second factor as the first two labels. In 1062, 20 and
    /// 347 give 6940, while labels 34 and 7 give the slip (34 + 7) * 20 = 820. Division starts from
    /// the quotient: in 1078, values 12, 20 and 5 show 12 * 20 + 7 = 247, and the answer rounds up
    /// to 21. Subtracting less than the divisor keeps that remainder above zero. Between 1065 and
    /// 1066, label pairs and the correct word swap together.
    /// </summary>
    static readonly Section LongMultiplication = new()
    {
        // Multiplying by a one-digit number
        [1046, Choose, Write] = () => Simple("q1046", [L(3, 9), L(100, 999)],
            correct: "#@x0@*@x1@#", wrong: ["#@x1@*@x0@+3#", "#@x1@*@x0@+3-2#", "#@x1@*@x0@-1#"]),
        [1047, Choose, Write] = () => Simple("q1047", [L(100, 1500), L(4, 10)],
            correct: "#@l0@#", wrong: ["#@l0@+4#", "#@l0@+1#", "#@l0@-1#"], picture: 442, labels: ["#@x0@*@x1@#"]),
        [1048, Choose, Write] = () => Variants(
            Simple("q1048_1", [L(3, 6), L(1100, 2000), L(10), L(100), L(1000)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-10#", "#@l0@-100#"], picture: 443, labels: ["#@x1@*@x0@#"]),
            Simple("q1048_2", [L(3, 6), L(1100, 2000), L(10), L(100), L(1000)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#@l0@-1000#"], picture: 443, labels: ["#@x1@*@x0@#"])),
        [1049, Choose, Write] = () => Variants(
            Simple("q1049_1", [L(3, 9), L(100, 500), L(10), L(100), L(50)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#@l0@+1000#"], picture: 444, labels: ["#@x1@*@x0@#"]),
            Simple("q1049_2", [L(3, 9), L(100, 500), L(10), L(100), L(50)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#@l0@+1000#"], picture: 444, labels: ["#@x1@*@x0@#"])),
        [1050, Choose, Write] = () => Variants(
            Simple("q1050_1", [L(200, 900), L(3, 10), L(10), L(100), L(50)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@+100#", "#@l0@-100#"], picture: 445, labels: ["#@x1@*@x0@#"]),
            Simple("q1050_2", [L(200, 900), L(3, 10), L(10), L(100), L(50)],
                correct: "#@l0@#", wrong: ["#@l0@-10#", "#@l0@-100#", "#@l0@+100#"], picture: 445, labels: ["#@x1@*@x0@#"])),
        [1051, Choose, Write] = () => Variants(
            Simple("q1051_1", [L(1000, 5000), L(4, 10), L(10), L(100), L(1000)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#@l0@+1000#"], picture: 446, labels: ["#@x1@*@x0@*2#"]),
            Simple("q1051_2", [L(1000, 5000), L(4, 10), L(10), L(100), L(1000)],
                correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#@l0@+1000#"], picture: 446, labels: ["#@x1@*@x0@*2#"])),
        [1052, Fill] = () => Boxes("q1052", widget: 58, [L(2, 9), L(1, 9), L(1, 9), L(3, 9)], answers: ["#@x1@#", "#@x3@#"],
            labels: ["#@x2@#", "#@x0@#", "#((@x0@*100)+(@x1@*10)+@x2@)*@x3@#"]).About("ضرب عدد من ثلاث منازل في رقم؛ الفراغات: #@x1@# ، #@x3@#"),
        [1053, Either] = () => Simple("q1053", [L(1000, 9000), L(3, 10)], correct: Yes, wrong: [No],
            picture: 447, labels: ["#@x0@#", "#@x1@#", "#@x1@*@x0@#"]).About("@x1@*@x0@"),
        [1054, Either] = () => Simple("q1054", [L(1000, 9000), L(3, 10), L(-30, 1, -10), L(-300, -1, -100)],
            correct: No, wrong: [Yes], picture: 447, labels: ["#@x0@#", "#@x1@#", "#(@x1@*@x0@)-@x3@#"]).About("@x1@*@x0@"),
        [1055, Fill] = () => Boxes("q1055", widget: 60, [L(1, 9), L(1, 9), L(1, 9), L(3, 9)],
            answers: ["#@x0@*100#", "#@x1@*10#", "#@x2@#", "#(@x0@*100)*@x3@#", "#@x2@*@x3@#", "#@l0@*@x3@#"],
            labels: ["#(@x0@*100)+(@x1@*10)+@x2@#", "#@x3@#", "#@x3@#", "#@x1@*10*@x3@#"])
            .About("ضرب عدد من ثلاث منازل في رقم بتجزئته؛ الفراغات بالترتيب: المئات والعشرات والآحاد، ثم النواتج الجزئية والناتج"),
        [1067, Fill] = () => Boxes("q1067", widget: 62, [L(1, 9), L(1, 9), L(1, 9), L(3, 9)], answers: ["#@x0@*100*@x3@#", "#@x1@*10*@x3@#", "#@x2@*@x3@#"],
            labels: ["#(@x0@*100)+(@x1@*10)+@x2@#", "#@x3@#", "#@x3@#", "#@x0@*100#", "#@x1@*10#", "#@x2@#"])
            .About("ضرب عدد من ثلاث منازل في رقم بتجزئته؛ الفراغات: النواتج الجزئية الثلاثة"),

        // Multiplying by a two-digit number
        [1056, Choose, Write] = () => Simple("q1056", [L(15, 400), L(15, 99)],
            correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#(@l1@+@l2@)*@x0@#"], labels: ["#@x1@*@x0@#", Digit("@x1@", 10), "#@x1@%10#"]),
        [1057, Choose, Write] = () => Simple("q1057", [L(150, 400), L(15, 30)], correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#(@l1@+@l2@)*@x0@#"],
            picture: 448, labels: ["#@x1@*@x0@#", Digit("@x1@", 10), "#@x1@%10#"]),
        [1058, Choose, Write] = () => Simple("q1058", [L(150, 400), L(10, 30)], correct: "#@l0@#", wrong: ["#@l0@+10#", "#@l0@-100#", "#(@l1@+@l2@)*@x0@#"],
            picture: 449, labels: ["#@x1@*@x0@#", Digit("@x1@", 10), "#@x1@%10#"]),
        [1059, Choose, Write] = () => FullProduct("q1059", [L(100, 400), L(10, 50), Is("@x1@*@x0@"), L(10, 51, 10), L(101, 301, 100)],
            labels: [Digit("@x1@", 10), "#@x1@%10#"], picture: 450),
        [1060, Choose, Write] = () => Simple("q1060", [L(20, 60), L(10, 51, 10), L(100, 201, 100)],
            correct: "#@l0@#", wrong: ["#@l0@-100#", "#@l0@+10#", "#(@l3@+@l4@)*@x0@#"],
            picture: 451, labels: ["#52*@x0@#", Digit("@x1@", 10), "#@x1@%10#", Digit("@x1@", 10), "#@x1@%10#"]),
        [1061, Choose, Write] = () => FullProduct("q1061", [L(100, 400), L(10, 90), Is("@x1@*@x0@"), L(10, 50, 10), L(101, 201)],
            labels: [Digit("@x1@", 10), "#@x1@%10#"], picture: 452),
        [1062, Choose, Write] = () => FullProduct("q1062", [L(18, 21), L(50, 365), Is("@x1@*@x0@"), L(10, 51, 10), L(101, 201)],
            labels: ["#(@x1@/10)-((@x1@%10)/10)#", "#@x1@%10#"], picture: 453),
        [1063, Choose, Write] = () => FullProduct("q1063", [L(100, 500), L(10, 50), Is("@x1@*@x0@"), L(10, 51, 10), L(201)],
            labels: [Digit("@x1@", 10), "#@x1@%10#"], picture: 454),
        [1064, Choose, Write] = () => Simple("q1064", [L(14, 40, 2), L(6, 12, 2), L(5, 20)],
            correct: "#@l0@#", wrong: ["#@l0@+5#", "#@l0@+10#", "#@l0@-10#"], picture: 455, labels: ["#@x1@*@x0@*@x2@#"]),
        [1065, Either] = () => Simple("q1065", [L(100, 400), L(1, 9), L(1, 9), L(10, 20)], correct: Word("q1066_2"), wrong: [Word("q1066_1")],
            picture: 456, labels: [Word("q1066_1"), Word("q1066_2"), "#@x0@#", "#@x0@#", "#(@x1@*10)+@x2@#", "#(@x1@*10)+@x2@#", "#(@x0@*@x2@)-@x3@#",
                "#@x0@*@x2@#", "#@x0@*@x1@#", "#@x0@*@x1@*10#", "#((@x0@*@x1@)-@x3@)+((@x0@*@x2@)-@x3@)#", "#@x0@*((@x1@*10)+@x2@)#"]),
        [1066, Either] = () => Simple("q1066", [L(100, 400), L(1, 9), L(1, 9), L(10, 20)], correct: Word("q1066_1"), wrong: [Word("q1066_2")],
            picture: 456, labels: [Word("q1066_1"), Word("q1066_2"), "#@x0@#", "#@x0@#", "#(@x1@*10)+@x2@#", "#(@x1@*10)+@x2@#", "#@x0@*@x2@#",
                "#(@x0@*@x2@)-@x3@#", "#@x0@*@x1@*10#", "#@x0@*@x1@#", "#@x0@*((@x1@*10)+@x2@)#", "#((@x0@*@x1@)-@x3@)+((@x0@*@x2@)-@x3@)#"]),

        // Dividing without a remainder
        [1068, Choose, Write] = () => Simple("q1068", [L(3, 9), L(15, 111)], correct: "#@x1@#", wrong: ["#@x1@+2#", "#@x1@-1#", "#@x1@+3#"],
            picture: 2527, labels: ["#@x0@*@x1@# ÷ @x0@ = ــــــ"]).About("#@x0@*@x1@# ÷ @x0@ ="),
        [1069, Choose, Write] = () => Simple("q1069", [L(10, 25).Counted("q1069_11", "q1069_21", "q1069_31"), L(11, 40)],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x0@+3#", "#@x1@-1#"], picture: 457, labels: ["#@x0@*@x1@#"]),
        [1070, Choose, Write] = () => Simple("q1070", [L(8, 16), L(30, 60)],
            correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@+3#", "#@x1@-1#"], picture: 458, labels: ["#@x0@*@x1@#"]),
        [1071, Fill] = () => Boxes("q1071", widget: 64, [L(15, 25), L(23, 40)],
            answers: ["#@x0@#"], labels: ["#@x0@*@x1@#", "#@x1@#"]).About("#@x0@*@x1@# ÷ @x1@ ="),
        [1072, Choose, Write] = () => Simple("q1072", [L(4, 10), L(27, 50)],
            correct: "#@x0@#", wrong: ["#@x0@-1#", "#@x0@+3#", "#@x0@+5#"], picture: 459, labels: ["#@x0@*@x1@#"]),
        [1073, Choose, Write] = () => Simple("q1073", [L(25, 71), L(6, 15)],
            correct: "#@x1@#", wrong: ["#@x1@-2#", "#@x1@+2#", "#@x1@-1#"], picture: 460, labels: ["#@x0@*@x1@#"]),
        [1074, Choose, Write] = () => Simple("q1074", [L(16, 25), L(10, 16), L(10, 35), L(1, 6)],
            correct: "#@x2@#", wrong: ["#@x2@+1#", "#@x0@+2#", "#@x1@+1#"], picture: 461, labels: ["#@x0@*(@x2@+@x3@)#", "#@x2@*@x1@#"]),
        [1075, Fill] = () => Boxes("q1075", widget: 66, [L(15, 111), L(3, 9)], answers: ["#@l2@#"],
            labels: ["#@x1@#", "#@x0@#", "#@x0@*@x1@#"]).About("----- ÷ @x1@ = @x0@"),
        [1076, Choose] = () => Variants(
            Simple("q1076_1", [L(10, 15), L(10, 66, 10)], correct: "#2#", wrong: ["#1#", "#3#", "#4#"], labels: ["#@x0@*@x1@#"]),
            Simple("q1076_2", [L(2, 9), L(10, 81, 10)], correct: "#1#", wrong: ["#2#", "#3#", "#4#"], labels: ["#@x0@*@x1@#"])),
        [1077, Choose] = () => Variants(
            Simple("q1077_1", [L(10, 15), L(10, 66, 10)], correct: "#2#", wrong: ["#1#", "#3#", "#4#"], labels: ["#@x0@*@x1@#"]),
            Simple("q1077_2", [L(2, 9), L(10, 81, 10)], correct: "#1#", wrong: ["#2#", "#3#", "#4#"], labels: ["#@x0@*@x1@#"])),

        // Dividing with a remainder
        [1078, Choose] = () => Simple("q1078", [L(11, 40), L(11, 25), L(1, 9)], correct: "#@x1@+1#", wrong: ["#@x1@+2#", "#@x1@-1#", "#@x1@+3#"],
            picture: 462, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#", "#@x0@-@x2@#"]),
        [1079, Choose] = () => Simple("q1079", [L(11, 40), L(11, 25), L(9)], correct: "#@x1@+1#", wrong: ["#@x1@+2#", "#@x1@-1#", "#@x1@+3#"],
            picture: 463, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#", "#@x0@-@x2@#"]),
        [1080, Choose] = () => Simple("q1080", [L(11, 40), L(11, 25), L(2, 9, 2)], correct: "#@x0@+1#", wrong: ["#@x0@+2#", "#@x0@-1#", "#@x0@-2#"],
            picture: 464, labels: ["#(@x0@*@x1@)+(@x1@-@x2@)# g", "#@x1@-@x2@#", "#@x1@# g"]),
        [1081, Choose, Write] = () => Simple("q1081", [L(11, 25), L(20, 40), L(2, 9)],
            correct: "#@x1@#", wrong: ["#@x1@+5#", "#@x1@-@x2@#", "#@x1@+2#"], picture: 465, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#", "#@x0@-@x2@#"]),
        [1146, Either] = () => Simple("q1146", [L(10, 40), L(10, 25), L(2, 9)], correct: Word("q1146_1"), wrong: [Word("q1146_2")],
            picture: 424, labels: [Word("q1146_1"), Word("q1146_2"), "#(@x0@*@x1@)+(@x1@-@x2@)#", "#(@x0@*@x1@)+(@x1@-@x2@)#",
                "#@x1@#", "#@x1@#", "#@x0@#", Digit("@x0@", 10), Word("q1146_3"), Word("q1146_3"), "#(@x1@-@x2@)#", "#(@x1@-@x2@)#"]),
        [1107, Either] = () => Simple("q1107", [L(11, 40), L(11, 25), L(1, 9)], correct: Word("q1107_2"), wrong: [Word("q1107_1")],
            picture: 424, labels: [Word("q1107_1"), Word("q1107_2"), "#(@x0@*@x1@)+(@x1@-@x2@)#", "#(@x0@*@x1@)+(@x1@-@x2@)#",
                "#@x1@#", "#@x1@#", Digit("@x0@", 10), "#@x0@#", Word("q1107_3"), Word("q1107_3"), "#(@x1@-@x2@)#", "#(@x1@-@x2@)#"]),
        [1108, Choose, Write] = () => Variants(
            Simple("q1108_1", [L(10, 41, 10), L(10, 33, 10), L(2, 13, 2), L(0)], correct: "#@x1@+1#", wrong: ["#@x1@+@x2@#", "#@x2@+7#", "#@x1@#"],
                picture: 467, labels: ["#((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@)#",
                    "#((@x0@*@x1@)+(@x0@-@x3@))-(((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@))#", "#(@x0@*@x1@)+(@x0@-@x3@)#", "#@x0@-@x3@#"]),
            Simple("q1108_2", [L(10, 41, 10), L(10, 33, 10), L(2, 13, 2), L(1, 9)], correct: "#@x1@+1#", wrong: ["#@x1@+@x2@#", "#@x2@+7#", "#@x1@#"],
                picture: 467, labels: ["#((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@)#",
                    "#((@x0@*@x1@)+(@x0@-@x3@))-(((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@))#", "#(@x0@*@x1@)+(@x0@-@x3@)#", "#@x0@-@x3@#"])),
        [1120, Choose] = () => Simple("q1120", [L(11, 40), L(11, 25), L(1, 9)], correct: "#@x1@+1#", wrong: ["#@x1@-2#", "#@x1@-1#", "#@x1@+2#"],
            picture: 468, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#", "#@x0@-@x2@#"]),
        [1121, Fill] = () => Boxes("q1121", widget: 129, [L(10, 40), L(10, 25), L(1, 9)],
            answers: ["#@x0@-1#", "#@x2@#"], labels: ["#@x1@*(@x0@-1)+@x2@#", "#@x1@#"]),
        [1249, Choose] = () => Simple("q1249", [L(11, 40), L(11, 25), L(1, 9)],
            correct: Term("q1249_1") + " #@x1@#", wrong: [Term("q1249_2") + " #@x1@#", Term("q1249_2") + " #@x1@-1#", Term("q1249_1") + " #@x1@+3#"],
            picture: 2527, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)# ÷ @x0@ = ــــــ", "#(@x0@*@x1@)+(@x0@-@x2@)#",
                "#(@x0@-@x2@)#", "#(@x0@-@x2@)-2#"]).About("#(@x0@*@x1@)+(@x0@-@x2@)# ÷ @x0@ = ــــــ"),
    };

    /// <summary>The whole product, among products that forget what a ten is worth.</summary>
    static SimpleQuestion FullProduct(string text, Variables vars, string[] labels, int picture = 0) =>
        Simple(text, vars, correct: "#@x2@#", wrong: ["#@x2@-@x3@#", "#@x2@-@x4@#", "#(@l0@*@x0@)+(@l1@*@x0@)#"], picture: picture, labels: labels);
}
