/*
 * Defines five lessons on adding, subtracting, multiplying and dividing fractions and mixed
 * numbers. Their forms describe the operands with F and the answers as short chains of steps,
 * which are worked out for the values of the question being built. Correct and wrong chains use
 * the same operands, so a change to an operand moves the wrong answers as well. The last lesson
 * has no forms here and relies on the banks, as do the numbers without a form in the other four.
 * The lesson numbers must stay unique, because LessonsGeneralMgr uses them as dictionary keys and
 * ToDictionary throws on a repeated one.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade6Unit2 =>
    [
        new("S1_C6_U2_L1", 191, [954, 955, 956, 957, 958, 959, 960, 965, 966, 971, 972])
        {
            [954, ChooseFormula] = () => Fraction("q954", [F(0, 3..5, L(5, 7, 2)), F(0, 3..5, 9..13), F(0, 1, 2)], correct: "#@f0@ + @f1@,@r0@ impfrac @r0@#",
                wrong: ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ impfrac @r0@#", "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ impfrac @r1@#",
                "#@f0@ ds+ @f1@,@r0@ impfrac @r0@#"]),
            [955, ChooseFormula] = () => Fraction("q955", [F(0, 4..6, 6), F(0, 1..3, L(4, 6, 2)), F(0, 1, 2)], correct: "#@f0@ - @f1@,@r0@ impfrac @r0@#",
                wrong: ["#@f0@ ds- @f1@,@r0@ impfrac @r0@#", "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ impfrac @r1@#",
                "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ impfrac @r1@#"]),
        },
        new("S1_C6_U2_L2", 192, [973, 974, 975, 976, 977, 978, 979, 980, 981, 982, 983, 984])
        {
            [973, ChooseFormula] = () => Fraction("q973", [F(1, 1, 2), F(1, 1, L(3, 9, 2)), F(0, 1, 2)], correct: "#@f0@ + @f1@,@r0@ mixfrac @r0@#",
                wrong: ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ mixfrac @r0@#", "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ ds+ @f1@,@r0@ mixfrac @r0@#"]),
            [974, ChooseFormula] = () => Fraction("q974", [F(2, 1, 2..5), F(1, 3..5, 5), F(0, 1, 2)], correct: "#@f0@ + @f1@,@r0@ mixfrac @r0@#",
                wrong: ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ mixfrac @r0@#", "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ - @f1@,@r0@ mixfrac @r0@#"]),
            [975, ChooseFormula] = () => Fraction("q975", [F(2..4, 2..4, L(4, 7, 2)), F(1, 4..6, L(6, 9, 2)), F(1, 1, 2)],
                correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ mixfrac @r0@#", "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ ds- @f1@,@r0@ + @r0@,@r1@ mixfrac @r1@#"]),
            [976, ChooseFormula] = () => Fraction("q976", [F(8..11, 5..7, L(7, 10, 2)), F(5..7, 1..3, L(4, 7, 2)), F(1, 1, 2)],
                correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ mixfrac @r0@#", "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ ds- @f1@,@r0@ + @r0@,@r1@ mixfrac @r1@#"]),
            [978, ChooseFormula] = () => Fraction("q978", [F(25..35, 1..3, 4), F(12..20, 12..14, L(14, 18, 2)), F(1, 1, 2)],
                correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ mixfrac @r0@#", "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ ds- @f1@,@r0@ + @r0@,@r1@ mixfrac @r1@#"]),
            [979, ChooseFormula] = () => Fraction("q979", [F(L(15, 25, 2), 0, 1), F(7..12, 1..4, L(4, 9, 2)), F(1, 1, 2), F(0, 1, 2)],
                correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ * @f3@,@r1@ mixfrac @r0@#",
                "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#", "#@f0@ ds- @f1@,@r0@ + @r0@,@r1@ mixfrac @r1@#"]),
            [980, ChooseFormula] = () => Fraction("q980", [F(3..6, 0, 1), F(1..3, 1..4, 4), F(1, 1, 2), F(0, 1, 2)],
                correct: "#@f0@ - @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds- @f1@,@r0@ * @f3@,@r1@ mixfrac @r0@#",
                "#@f0@ ds- @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#", "#@f0@ ds- @f1@,@r0@ + @r0@,@r1@ mixfrac @r1@#"], picture: 399),
            [981, ChooseFormula] = () => Fraction("q981", [F(20..25, 1..4, L(4, 7, 2)), F(30..40, 5..8, L(8, 13, 2)), F(0, 1, 2)],
                correct: "#@f0@ + @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ mixfrac @r0@#",
                "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#", "#@f1@ - @f0@,@r0@ mixfrac @r0@#"], picture: 400),
            [983, ChooseFormula] = () => Fraction("q983", [F(4..6, 1..4, L(4, 7, 2)), F(2..4, 1, 2), F(0, 1, 2)],
                correct: "#@f0@ + @f1@,@r0@ + @r0@,@r1@ mixfrac @r0@#", wrong: ["#@f0@ + @f1@,@r0@ mixfrac @r0@#",
                "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#", "#@f0@ ds+ @f1@,@r0@ - @f2@,@r1@ mixfrac @r0@#"]),
            [984, ChooseFormula] = () => new TableFractionQuestion(Template("q984", [], "#@f0@ + @f1@,@r0@ mixfrac @r0@#",
                ["#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ * @f2@,@r2@ mixfrac @r0@#", "#@f0@ ds+ @f1@,@r0@ * @f2@,@r1@ mixfrac @r1@#",
                "#@f0@ - @f1@,@r0@ mixfrac @r0@#"], fractions: [F(20..30, 1..4, L(4, 7, 2)), F(2..4, 1, L(2, 5, 2)), F(0, 1, 2)]), textsTable: [[""],
                [Term("q984_a"), Term("q984_b")], ["@f0@", "A"], [], [], ["?", "B"]], inTextBoxs: false),
        },
        new("S1_C6_U2_L3", 193, [1089, 1090, 1091, 1092, 1093, 1094, 1095, 1096, 1097, 1098, 1099, 1100, 1101, 1102, 1103])
        {
            [1092, ChooseFormula] = () => Fraction("q1092", [F(0, 1..5, 70..90), F(30..60, 0, 1), F(1, 1, 2)], correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#",
                wrong: ["#@f0@ * @f2@,@r0@ mixfrac @r0@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ ds+ @f1@,@r0@ simply @r0@#"]),
            [1096, ChooseFormula] = () => Fraction("q1096", [F(0, 1..4, 4), F(2..5, 1..3, 3), F(1, 1..4, 4), F(0, 1, L(4, 9, 4))],
                correct: "#@f3@ * @f0@,@r0@ mixfrac @r0@#", wrong: ["#@f3@ * @f1@,@r0@ mixfrac @r0@#", "#@f3@ * @f2@,@r0@ mixfrac @r0@#",
                "#@f0@ * @f1@,@r0@ * @f2@#"]),
            [1097, ChooseFormula] = () => Fraction("q1097", [F(15..30, 1..3, 3..5), F(0, 1..3, 5..9), F(1, 1, 2)], correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#",
                wrong: ["#@f0@ wr* @f1@,@r0@ mixfrac @r0@#", "#@f0@ * @f1@,@r0@ * @f2@#", "#@f0@ wr* @f1@,@r0@ simply @r0@#"], picture: 402),
            [1099, ChooseFormula] = () => Fraction("q1099", [F(3..7, 3..6, 9..15), F(0, 18..25, L(25, 30, 5)), F(1, 1, 2)],
                correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ wr* @f1@,@r0@ mixfrac @r0@#", "#@f0@ * @f1@,@r0@ * @f2@#",
                "#@f0@ wr* @f1@,@r0@ simply @r0@#"]),
            [1100, ChooseFormula] = () => Fraction("q1100", [F(2..5, 3..6, L(10, 16, 5)), F(1, 1..5, 5..7), F(1, 1, 2)],
                correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ wr* @f1@,@r0@ mixfrac @r0@#", "#@f0@ * @f1@,@r0@ impfrac @r0@#",
                "#@f0@ wr* @f1@,@r0@ simply @r0@#"], picture: 404),
            [1101, ChooseFormula] = () => Fraction("q1101", [F(0, 5..10, L(10, 16, 5)), F(L(15, 36, 5), 0, 1), F(1, 1, 2)],
                correct: "#@f0@ * @f1@,@r0@ mixfrac @r0@#", wrong: ["#@f0@ * @f2@,@r0@ mixfrac @r0@#", "#@f0@ * @f1@,@r0@ * @f2@#",
                "#@f0@ ds+ @f1@,@r0@ simply @r0@#"], picture: 405),
        },
        new("S1_C6_U2_L4", 194, [1151, 1152, 1153, 1154, 1155, 1156, 1157, 1158, 1159, 1160, 1161, 1162, 1163, 1164, 1165, 1166])
        {
            [1151, Either] = () => Fraction("q1151", [F(0, 1, 1), F(7..20, 0, 1)], correct: "#@f0@ / @f1@#", wrong: ["#@f1@ / @f0@#"]),
            [1152, Either] = () => Fraction("q1152", [F(0, 1, 1), F(0, 1, 3..9)], correct: "#@f0@ / @f1@#", wrong: ["#@f1@ / @f0@#"]),
            [1153, Either] = () => Fraction("q1153", [F(0, 1, 1), F(0, 2..5, 5..10)], correct: "#@f0@ / @f1@,@r0@ impfrac @r0@#", wrong: ["#@f1@ / @f0@#"]),
            [1154, ChooseFormula] = () => Fraction("q1154", [F(0, 3..6, 6..12), F(0, 1..3, 3..10), F(0, 1, 2)], correct: "#@f0@ / @f1@,@r0@ mixfrac @r0@#",
                wrong: ["#@f1@ / @f0@,@r0@ mixfrac @r0@#", "#@f1@ / @f0@,@r0@ * @f2@#", "#@f1@ * @f0@,@r0@ mixfrac @r0@#"]),
            [1160, ChooseFormula] = () => Fraction("q1160", [F(0, L(9, 20, 3), 100), F(0, L(3, 9, 3), L(200, 401, 100)), F(0, 1, 2), F(1, 0, 1)],
                correct: "#@f0@ / @f1@,@r0@ simply @r0@,@r1@ mixfrac @r0@#", wrong: ["#@f0@ / @f1@,@r0@ simply @r0@,@r1@ - @f3@#",
                "#@f0@ / @f1@,@r0@ simply @r0@,@r1@ + @f3@#", "#@f1@ * @f0@,@r0@ mixfrac @r0@#"], picture: 476),
        },
        new("S1_C6_U2_L5", 195, [1175, 1176, 1177, 1180, 1181, 1182, 1183, 1184, 1185, 1198, 1199, 1200, 1201, 1202, 1203, 1204, 1205, 1206, 1207, 1226,
            1227]),
    ];
}
