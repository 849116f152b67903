using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// In 2539 each F fills three variable slots, so x0 belongs to f0 and x3 to f1: 4 and 13 make
    /// f2 = 52 and f3 = 1/4, the answer, against 1/5, 52 / 13 = 4 and 1/2. In 2540 the draws 4, 12
    /// and 60 give labels 48 and 240, answer 60 and wrong options 5, 20 and 55. In 2566 the answers
    /// are labels 6 to 8, so a label inserted before them would shift the answer. Its first variant
    /// draws 3 and 2 to get labels 3 to 8 and a last label of 10, outside them, hence impossible.
    /// </summary>
    static readonly Section Grade6StatisticsAndChance = new()
    {
        // Samples
        [2520, Choose] = () => Variants(
            Simple("q2520_1", [L(0, 3)], correct: Word("q2520_3"), wrong: [Word("q2520_4"), Word("q2520_5"), Neither], picture: 1041),
            Simple("q2520_2", [L(0, 3)], correct: Word("q2520_3"), wrong: [Word("q2520_4"), Word("q2520_5"), Neither], picture: 1042)),
        [2521, Choose] = () => Simple("q2521", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1043),
        [2522, Choose] = () => Simple("q2522", [L(0, 3)], correct: Word("q2520_4"), wrong: [Word("q2520_5"), Word("q2520_3"), Neither], picture: 1044),
        [2523, Choose] = () => Simple("q2523", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1045),
        [2524, Choose] = () => Simple("q2524", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1046),
        [2525, Choose] = () => Simple("q2525", [L(0, 3)], correct: Word("q2520_3"), wrong: [Word("q2520_4"), Word("q2520_5"), Neither], picture: 1047),
        [2526, Choose] = () => Simple("q2526", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1048),
        [2527, Choose] = () => Simple("q2527", [L(0, 3)], correct: Word("q2520_4"), wrong: [Word("q2520_5"), Word("q2520_3"), Neither], picture: 1049),
        [2528, Either] = () => Variants(
            Simple("q2528_1", [L(0, 3)], correct: Word("q2528_3"), wrong: [Word("q2528_4")], picture: 1050),
            Simple("q2528_2", [L(0, 3)], correct: Word("q2528_4"), wrong: [Word("q2528_3")], picture: 1050)),
        [2529, Either] = () => Variants(
            Simple("q2529_1", [L(3, 11)], correct: Word("q2529_3"), wrong: [Word("q2529_4")], picture: 1051),
            Simple("q2529_2", [L(3, 11)], correct: Word("q2529_4"), wrong: [Word("q2529_3")], picture: 1051)),
        [2530, Either] = () => Variants(
            Simple("q2530_1", [L(11, 100)], correct: Word("q2530_3"), wrong: [Word("q2530_4")], picture: 1052),
            Simple("q2530_2", [L(11, 100)], correct: Word("q2530_4"), wrong: [Word("q2530_3")], picture: 1052)),
        [2531, Either] = () => Variants(
            Simple("q2531_1", [L(11, 100)], correct: Word("q2531_3"), wrong: [Word("q2531_4")], picture: 1053),
            Simple("q2531_2", [L(11, 100)], correct: Word("q2531_4"), wrong: [Word("q2531_3")], picture: 1053)),
        [2532, Choose] = () => new Lesson1Q13(),
        [2539, ChooseFormula] = () => Fraction("q2539",
            [F(2..6, 0, 1), F(L(11, 21, 2), 0, 1), F(Is("#(@x3@*@x0@)#"), 0, 1), F(0, 1, Is("#@x0@#")), F(0, 1, Is("#@x0@+1#"))],
            correct: "#@f3@ mixfrac @f3@#", wrong: ["#@f4@ mixfrac @f4@#", "#@f2@ / @f1@,r0 impfrac r0#", "#@f3@ + @f3@,r0 impfrac r0#"], picture: 1055),
        [2540, Choose, Write] = () => Simple("q2540", [L(3, 6), L(11, 21), L(60, 100)],
            correct: "##@x2@", wrong: ["#(@x2@*@x0@)/(@x0@*@x1@)##DF", "#(@x2@*@x0@)/(@x1@)##DF", "#@x2@-5#"],
            picture: 1055, labels: ["#@x0@*@x1@#", "#@x2@*@x0@#"]),
        [2541, ChooseFormula] = () => Fraction("q2541",
            [F(2..7, 0, 1), F(11..21, 0, 1), F(Is("#(@x3@*@x0@)#"), 0, 1), F(0, 1, Is("#@x0@#")), F(0, 1, Is("#@x0@+1#"))],
            correct: "#@f3@ mixfrac @f3@#", wrong: ["#@f4@ mixfrac @f4@#", "#@f2@ / @f1@,r0 impfrac r0#", "#@f3@ + @f3@,r0 impfrac r0#"], picture: 1056),
        [2542, Choose, Write] = () => Simple("q2542", [L(3, 6), L(10, 31, 5), L(60, 100)],
            correct: "##@x2@", wrong: ["#(@x2@*@x0@)/(@x0@*@x1@)##DF", "#(@x2@*@x0@)/(@x1@)##DF", "#@x2@-5#"],
            picture: 1056, labels: ["#@x0@*@x1@#", "#@x2@*@x0@#"]),
        [2543, Choose] = () => Simple("q2543", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1057),
        [2544, Choose] = () => Simple("q2544", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1058),
        [2545, Choose] = () => Simple("q2545", [L(0, 3)], correct: Word("q2520_4"), wrong: [Word("q2520_5"), Word("q2520_3"), Neither], picture: 1059),
        [2546, Choose] = () => Simple("q2546", [L(0, 3)], correct: Word("q2520_5"), wrong: [Word("q2520_4"), Word("q2520_3"), Neither], picture: 1060),
        [2547, Either] = () => Variants(
            Simple("q2547_1", [L(11, 100)], correct: Word("q2547_4"), wrong: [Word("q2547_3")], picture: 1061),
            Simple("q2547_2", [L(11, 100)], correct: Word("q2547_3"), wrong: [Word("q2547_4")], picture: 1061)),
        [2548, Either] = () => Variants(
            Simple("q2548_1", [L(11, 100)], correct: Word("q2548_4"), wrong: [Word("q2548_3")], picture: 1062),
            Simple("q2548_2", [L(20, 41)], correct: Word("q2548_3"), wrong: [Word("q2548_4")], picture: 33920)),
        [2549, Either] = () => Variants(
            Simple("q2549_1", [L(11, 100)], correct: Word("q2549_4"), wrong: [Word("q2549_3")], picture: 1063),
            Simple("q2549_2", [L(11, 100)], correct: Word("q2549_3"), wrong: [Word("q2549_4")], picture: 1063)),
        [2550, Either] = () => Variants(
            Simple("q2550_1", [L(11, 100)], correct: Word("q2550_4"), wrong: [Word("q2550_3")], picture: 1064),
            Simple("q2550_2", [L(11, 100)], correct: Word("q2550_3"), wrong: [Word("q2550_4")], picture: 33921)),
        [2551, Either] = () => Simple("q2551", [L(50, 301), L(350, 1000, 50)], correct: Word("q2551_1"), wrong: [Word("q2551_2")], picture: 1065),
        [2552, Either] = () => Simple("q2552", [L(3, 11)], correct: Word("q2551_1"), wrong: [Word("q2551_2")], picture: 1066),
        [2553, Either] = () => Simple("q2553", [L(11, 100)], correct: Word("q2551_2"), wrong: [Word("q2551_1")], picture: 1067),
        [2554, ChooseFormula] = () => Fraction("q2554",
            [F(11..22, 0, 1), F(3..8, 0, 1), F(Is("#(@x3@*@x0@)#"), 0, 1), F(0, 1, Is("#@x0@#")), F(0, 1, Is("#@x0@+1#"))],
            correct: "#@f3@ mixfrac @f3@#", wrong: ["#@f4@ mixfrac @f4@#", "#@f2@ / @f1@,r0 impfrac r0#", "#@f3@ + @f3@,r0 impfrac r0#"], picture: 1068),
        [2555, Choose, Write] = () => Simple("q2555", [L(12, 21, 2), L(2, 6), L(100, 201, 10)],
            correct: "##@x2@", wrong: ["#(@x2@*@x0@)/(@x0@*@x1@)##DF", "#(@x2@*@x0@)/(@x1@)##DF", "#@x2@-5#"],
            picture: 1068, labels: ["#@x0@*@x1@#", "#@x2@*@x0@#"]),
        [2556, Either] = () => Variants(
            Simple("q2556_1", [L(3, 11), L(50, 201, 10)], correct: Word("q2556_4"), wrong: [Word("q2556_3")], picture: 1069),
            Simple("q2556_2", [L(3, 11), L(50, 201, 10)], correct: Word("q2556_3"), wrong: [Word("q2556_4")], picture: 1069)),
        [2557, Either] = () => Variants(
            Simple("q2557_1", [L(11, 21)], correct: Word("q2557_4"), wrong: [Word("q2557_3")], picture: 1070),
            Simple("q2557_2", [L(11, 21)], correct: Word("q2557_3"), wrong: [Word("q2557_4")], picture: 33922)),
        [2558, Either] = () => Variants(
            Simple("q2558_1", [L(11, 21)], correct: Word("q2558_4"), wrong: [Word("q2558_3")], picture: 1071),
            Simple("q2558_2", [L(11, 21)], correct: Word("q2558_3"), wrong: [Word("q2558_4")], picture: 1071)),
        [2559, Either] = () => Variants(
            Simple("q2559_1", [L(1000, 10000, 1000)], correct: Word("q2559_11"), wrong: [Word("q2559_12")],
                picture: 1072, labels: ["#@x0@/1000##DF", "#@x0@*(20/100)##DF"]),
            Simple("q2559_2", [L(1000, 10000, 1000)], correct: Word("q2559_12"), wrong: [Word("q2559_11")],
                picture: 1072, labels: ["#@x0@/1000##DF", "#@x0@*(20/100)##DF"]),
            Simple("q2559_3", [L(1000, 10000, 1000)], correct: Word("q2559_12"), wrong: [Word("q2559_11")],
                picture: 1072, labels: ["#@x0@*(90/100)##DF", "#@x0@*(20/100)##DF"])),
        [2560, Either] = () => Variants(
            IsTrue("q2560_1", [L(300, 501), L(100, 251)], answer: false),
            IsTrue("q2560_2", [L(300, 501), L(100, 251)], answer: true)),
        [2561, Choose] = () => Variants(
            Simple("q2561_1", [L(300, 501), L(100, 149), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                correct: "##" + Term("q2561_5"), wrong: [Word("q2561_3"), "##" + Term("q2561_6"), "##" + Term("q2561_7")], picture: 1073),
            Simple("q2561_2", [L(300, 501), L(100, 149), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                correct: Word("q2561_3"), wrong: ["##" + Term("q2561_6"), "##" + Term("q2561_7"), "##" + Term("q2561_5")], picture: 1073)),
        [2562, Either] = () => Variants(
            Simple("q2562_A", [L(30, 50), L(21, 50)], correct: "##@l1@", wrong: ["##@l0@"], picture: 1074, labels: Words("q2562", "1 2 4 3")),
            Simple("q2562_B", [L(30, 50), L(21, 50)], correct: "##@l0@", wrong: ["##@l1@"], picture: 1074, labels: Words("q2562", "1 2 3 4"))),

        // Frequency tables
        [2722, Tally] = () => new FrequencyTableQuestion(number_of_rows: 6, qus: "q2722", Table_title: "q2722_1", title_of_first_column: "q2722_2",
            label: null, max: 30, Continuous_Discrete_data: 1, min: 1, number_of_elemant: 18, whole_Decimal: 2, repeatName: "", questionState: "D"),
        [2724, Tally] = () => new FrequencyTableQuestion(number_of_rows: 6, qus: "q2724", Table_title: "q2724_1", title_of_first_column: "q2724_2",
            label: null, max: 31, Continuous_Discrete_data: 2, min: 4, number_of_elemant: 18, whole_Decimal: 1, repeatName: "", questionState: "D"),
        [2725, Tally] = () => new FrequencyTableQuestion(number_of_rows: 6, qus: "q2725", Table_title: "q2725_1", title_of_first_column: "q2725_2",
            label: null, max: 20, Continuous_Discrete_data: 2, min: 0, number_of_elemant: 16, whole_Decimal: 1, repeatName: "", questionState: "D"),
        [2730, Tally] = () => new FrequencyTableQuestion(number_of_rows: 5, qus: "q2730", Table_title: null, title_of_first_column: "q2730_2",
            label: null, max: 10, Continuous_Discrete_data: 1, min: 0, number_of_elemant: 18, whole_Decimal: 2, repeatName: "", questionState: "D"),
        [2731, Tally] = () => new FrequencyTableQuestion(number_of_rows: 5, qus: "q2731", Table_title: null, title_of_first_column: "q2731_2",
            label: null, max: 50, Continuous_Discrete_data: 2, min: 10, number_of_elemant: 18, whole_Decimal: 1, repeatName: "", questionState: "D"),

        // Probability
        [2563, Choose] = () => Simple("q2563", [L(0, 3)], correct: Word("q291_maybe"), wrong: [Word("impossible"), Word("sure"), Neither]),
        [2564, Choose] = () => Simple("q2564", [L(0, 3)], correct: Word("impossible"), wrong: [Word("q291_maybe"), Word("sure"), Neither]),
        [2565, Choose] = () => Simple("q2565", [L(0, 3)], correct: Word("q291_maybe"), wrong: [Word("impossible"), Word("sure"), Neither]),
        [2566, Choose] = () => Variants(
            Simple("q2566_1", [L(1, 5), L(1, 5)], correct: "##@l6@", wrong: ["##@l7@", "##@l8@", Neither],
                picture: 1075, labels: ["#@x0@#", "#@x0@+1#", "#@x0@+2#", "#@x0@+3#", "#@x0@+4#",
                    "#@x0@+5#", Word("impossible"), Word("q291_maybe"), Word("sure"), "#@x0@+@x1@+5#"]),
            Simple("q2566_2", [L(1, 5), L(0, 6)], correct: "##@l7@", wrong: ["##@l6@", "##@l8@", Neither],
                picture: 1075, labels: ["#@x0@#", "#@x0@+1#", "#@x0@+2#", "#@x0@+3#", "#@x0@+4#",
                    "#@x0@+5#", Word("impossible"), Word("q291_maybe"), Word("sure"), "#@x0@+@x1@#"]),
            Simple("q2566_3", [L(1, 11)], correct: "##@l8@", wrong: ["##@l6@", "##@l7@", Neither],
                picture: 1075,
                labels: ["#@x0@#", "#@x0@#", "#@x0@#", "#@x0@#", "#@x0@#", "#@x0@#", Word("impossible"), Word("q291_maybe"), Word("sure"), "#@x0@#"])),
        [2567, ChooseFormula] = () => Fraction("q2567", [F(3, 0, 1), F(0, 3, 6), F(0, 1, 6)],
            correct: "#@f1@ simply @f1@#", wrong: ["#@f0@ simply @f0@#", "#@f1@ + @f2@,r0 simply r0#", "#@f1@ - @f2@,r0 simply r0#"], picture: 1076),
        [2568, ChooseFormula] = () => Fraction("q2568", [F(3, 0, 1), F(0, 3, 6), F(0, 1, 6)],
            correct: "#@f1@ simply @f1@#", wrong: ["#@f0@ simply @f0@#", "#@f1@ + @f2@,r0 simply r0#", "#@f1@ - @f2@,r0 simply r0#"], picture: 1076),
        [2569, ChooseFormula] = () => Fraction("q2569", [F(1..6, 0, 1), F(0, Is("#6-@x0@#"), 6), F(0, 1, 6), F(6, 0, 1)],
            correct: "#@f1@ simply @f1@#", wrong: ["#@f3@ - @f0@#", "#@f1@ + @f2@,r0 simply r0#", "#@f1@ - @f2@,r0 simply r0#"], picture: 1076),
        [2570, ChooseFormula] = () => Fraction("q2570",
            [F(2..6, 0, 1), F(0, Is("#6-(6-(@x0@-1))#"), 6), F(0, Is("#6-(6-(@x0@))#"), 7), F(0, Is("#6-(6-@x0@)#"), 6), F(0, Is("#@x0@+1#"), 6)],
            correct: "#@f1@ simply @f1@#", wrong: ["#@f3@ simply @f3@#", "#@f2@ simply @f2@#", "#@f4@ simply @f4@#"], picture: 1076),
        [2572, FillWhere] = () => new Possibilities("q2572", 419, L(1, 9), 18, 2, 3, ["yellow2_1", "blue2_1", "pink2_1"], 3, 1, 1, null),
        [2573, Either] = () => new Possibilities("q2573", 1078, L(1, 9), 18, 0, 3, ["yellow1", "blue1", "pink1"], 2, 2, 1, null),
        [2574, ChooseFormula] = () => new Possibilities("q2574", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 1, null),
        [2575, FillWhere] = () => new Possibilities("q2575", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 1, 1, null),
        [2576, ChooseFormula] = () => new Possibilities("q2576", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 2, 1, null),
        [2577, FillWhere] = () => new Possibilities("q2577", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 2, 2, null),
        [2578, ChooseFormula] = () => new Possibilities("q2578", 1095, L(1, 9), 18, 0, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 2, null),
        [2579, FillWhere] = () => new Possibilities("q2579", 420, L(1, 9), 18, 2, 5, ["black2", "blue2", "pink2", "purple2", "orange2"], 3, 1, 2, null),
        [2580, Either] = () => new Possibilities("q2580", 1096, L(1, 10), 18, 0, 2, ["red2", "blue2"], 2, 2, 1, null),
        [2581, Either] = () => Variants(
            Simple("q2581_1", [L(1, 11)], correct: Yes, wrong: [No], picture: 1097, labels: ["#@x0@#"]),
            Simple("q2581_2", [L(1, 11)], correct: No, wrong: [Yes], picture: 1092, labels: ["#@x0@#"])),
        [2582, ChooseFormula] = () => new Possibilities("q2582", 1095, L(1, 10), 18, 0,
            5, ["black2", "blue2", "pink2", "purple2", "orange2"], 1, 1, 1, "green2"),
        [2583, Either] = () => Variants(
            Simple("q2583_1", [L(1, 11)], correct: Yes, wrong: [No], picture: 1093, labels: ["##\\frac{5}{8} "]),
            Simple("q2583_2", [L(1, 11)], correct: No, wrong: [Yes], picture: 1093, labels: ["##\\frac{5}{3} "]),
            Simple("q2583_3", [L(1, 11)], correct: Yes, wrong: [No], picture: 1093, labels: ["##\\frac{3}{8} "]),
            Simple("q2583_4", [L(1, 11)], correct: No, wrong: [Yes], picture: 1093, labels: ["##\\frac{3}{5} "])),
        [2596, ChooseFormula] = () => new Circular_sector("q2596", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 1, 1),
        [2597, ChooseFormula] = () => new Circular_sector("q2597", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 3, 1),
        [2598, ChooseFormula] = () => new Circular_sector("q2598", 1094, L(1, 6), 8, 0, 4, ["pink1", "blue1", "purple1", "green1"], 1, 2, 2),
        [2783, MarkOnLine] = () => new Probability_scale(qus: "q2783", pic_number: 1224, xlim: L(8, 19, 2), number_object: 3,
            label: ["q2783_1", "q2783_2", "q2783_3"], pic_name: ["6-8-4-26-a", "6-8-4-26-b", "6-8-4-26-c"], first_obj: 0, qus_number: 0),
        [2787, MarkOnLine] = () => new Probability_scale(qus: "q2787", pic_number: 1225, xlim: L(4), number_object: 4,
            label: ["yellow1", "pink1", "black1", "green1"],
            pic_name: ["Circular sector yellow", "Circular sector pink", "Circular sector black"], first_obj: 0, qus_number: 0),
        [2788, MarkOnLine] = () => new Probability_scale(qus: "q2788", pic_number: 1226, xlim: L(2, 11),
            number_object: 1, label: null, pic_name: null, first_obj: 0, qus_number: 0),
        [2793, MarkOnLine] = () => new Probability_scale(qus: "q2793", pic_number: 1227, xlim: L(3, 9),
            number_object: 8, label: null, pic_name: null, first_obj: 0, qus_number: 1),
        [2794, MarkOnLine] = () => new Probability_scale(qus: "q2794", pic_number: 1227, xlim: L(3, 9),
            number_object: 8, label: null, pic_name: null, first_obj: 0, qus_number: 2),
        [2795, MarkOnLine] = () => new Probability_scale(qus: "q2795", pic_number: 1227, xlim: L(4, 9),
            number_object: 8, label: null, pic_name: null, first_obj: 0, qus_number: 3),
    };
}
