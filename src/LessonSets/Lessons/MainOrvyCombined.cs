/*
 * Builds one QuestionSet of the older questions from a MainOrvy bank and offers it as a property
 * on the bank itself. Reading Combined first gathers question numbers from the bank's AnswerTypes,
 * then runs the initializer, which sets forms under a question number and its ways to answer, and
 * last calls TakeForms with the lesson sets and asInBank. The numbers thus depend on the bank,
 * while the forms written here don't use it. Most of these forms come from shared helpers such as
 * Simple, Variants and Boxes; the area questions 3006 to 3011 go through the private method Areas.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

/// <summary>
/// Areas turns each range into one version of a question: the first range of 3006, 14 to 15, gets
/// the text key q3006_1, picture 1346, a condition that b0 is from 14 to 15, and the example 15.
/// The example is the upper end, so it meets its own condition as long as From is not above To; the
/// pair 12 and 12 accepts 12 alone. The index moves both key and picture, so the pictures of a
/// question must have consecutive numbers, and a fourth range for 3006 would take 1349, the first
/// picture of 3007.
/// </summary>
public static class MainOrvyCombined
{
    /// <summary>
    /// LastOfCombined is an inclusive limit on the bank's numbers: 3445 is taken and 3446 is left
    /// out. It is also the highest number with a form in the initializer, so a lower limit would
    /// drop numbers from the list whose forms are still set below. OnlyHere and Trial are appended
    /// after the filter, whatever the bank holds; Trial could not pass the limit anyway. OnlyHere
    /// could, and as nothing removes duplicates while the list is built, a bank that also had 2231
    /// would put it there twice. Neither of the two has a form in the initializer.
    /// </summary>
    const int LastOfCombined = 3445, OnlyHere = 2231, Trial = 12345678;
    /// <summary>
    /// Question numbers that go to TakeForms beside the lesson sets, which is their one use here.
    /// None of them has a form in the initializer of Combined, so before adding a number in one of
    /// the two places, look for it in the other. Five of them, 2783, 2788 and 2793 to 2795, also
    /// belong to lesson S1_C6_U8_L4, which lists them without defining a form. The array is created
    /// once and shared by all reads of Combined; readonly protects the reference and not the
    /// elements, so nothing may write to it.
    /// </summary>
    static readonly int[] asInBank =
    [
        1626, 1633, 1670, 1671, 1690, 1734, 2006, 2027, 2071, 2244, 2245, 2486, 2487, 2636, 2783, 2788, 2793, 2794, 2795, 3019,
        3067, 3131, 3141, 3142, 3143, 3144, 3147,
    ];

    /// <summary>
    /// Each read of Combined builds a new set and reads LessonSets.All again, so keep the result
    /// for repeated use. In the forms, x0 and l0 are the first value and the first label, so
    /// reordering either list changes the answers. With 5, 30 and 2, the label of 1597 and 1602 is
    /// 5*30+(5-2)=153; 1597 expects 31 and 1602 expects 30. In 1931, x0=500 and x1=200 make
    /// l4=600-200=400. In 3408, 250000, 4000 and 300 add up to x3=254300; the labels show 25 and
    /// 300, and the box between takes 4000/1000=4.
    /// </summary>
    extension(MainOrvy bank)
    {
        /// <summary>The older questions in one table. Those that differ from the bank's mostly have the form that their lesson defines.</summary>
        public QuestionSet Combined => new QuestionSet([.. bank.AnswerTypes.Keys.Where(number => number <= LastOfCombined), OnlyHere, Trial])
        {
            [1597, Choose] = () => Simple("q1597", [L(4, 10), L(25, 100), L(1, 4)],
                correct: "#@x1@+1#", wrong: ["#@x1@#", "#@x1@-1#", "#@x1@+2#"], picture: 624, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#"]),
            [1602, Choose] = () => Simple("q1602", [L(4, 10), L(25, 100), L(1, 4)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 627, labels: ["#(@x0@*@x1@)+(@x0@-@x2@)#"]),
            [1603, Choose] = () => Simple("q1603", [L(5, 10), L(25, 100), L(1, 4)],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@-1#", "#@x1@+2#"], picture: 628, labels: ["#(@x0@*@x1@)-@x2@#"]),
            [1607, Either] = () => Simple("q1607", [L(5, 10), L(25, 100), L(5, 21)],
                correct: No, wrong: [Yes], picture: 630, labels: ["#(@x0@*@x1@)+@x2@#", "#@x1@#"]),
            [1931, Choose, Write] = () => Simple("q1931", [L(400, 801, 100), L(100, 301, 100), L(50, 100, 10), L(10, 50, 10), L(5, 9), L(1, 5)],
                correct: "#@l4@#", wrong: ["#@l4@+10#", "#@l4@-10#", "#@l4@-5#", "#@l4@+100#", "#@l4@-100#"],
                picture: 720, labels: ["#(@x0@+@x2@+@x4@)#", "#(@x1@+@x3@+@x5@)#", "#(@x0@+100)#", "#(@x1@)#", "#(@x0@+100)-(@x1@)#"]),
            [2026, ChooseFormula] = () => Fraction("q2026", [F(10..23, 3..10, 10..22), F(3..8, 1..7, 8..13), F(4..7, 0, 1)],
                correct: "#@f0@ impfrac @f0@#", wrong: ["#@f1@ impfrac @f1@#", "#@f1@ + @f2@,r0 impfrac r0#", "#@f0@ + @f2,r0 impfrac r0@#"], picture: 819),
            [2074, Fill] = () => Boxes("q2074", 326, [L(4, 7), L(30, 61, 10)], answers: ["#@x0@*@x1@#", "#@x1@#"],
                labels: [Word("q2074_1"), Word("q2074_2"), "#(@x0@+1)*@x1@#"]),
            [2249, Shade] = () => ShadedPart("q2249", [L(20), L(9), L(1, 10)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x1@}"]),
            [2352, Choose, Write] = () => Simple("q2352", [L(2, 8), L(2, 9), Is("@x0@*@x1@")],
                correct: "#@x1@#", wrong: ["#@x2@+@x0@#", "#@x1@+2#", "#@x1@-2#"], picture: 938, labels: ["##@x0@n =@x2@", "## "]),
            [2559, Either] = () => Variants(
                Simple("q2559_1", [L(1000, 10000, 1000)], correct: Word("q2559_12"), wrong: [Word("q2559_11")],
                    picture: 1072, labels: ["#@x0@*((1.5)/100)##DF", "#@x0@*(5/100)##DF"]),
                Simple("q2559_2", [L(1000, 10000, 1000)], correct: Word("q2559_11"), wrong: [Word("q2559_12")],
                    picture: 1072, labels: ["#@x0@*((1.5)/100)##DF", "#@x0@*(5/100)##DF"])),
            [2583, Either] = () => Variants(
                IsTrue("q2583_1", [L(1, 11)], answer: true, picture: 1093, labels: ["##\\frac{5}{8} "]),
                IsTrue("q2583_2", [L(1, 11)], answer: false, picture: 1093, labels: ["##\\frac{5}{3} "]),
                IsTrue("q2583_3", [L(1, 11)], answer: true, picture: 1093, labels: ["##\\frac{3}{8} "]),
                IsTrue("q2583_4", [L(1, 11)], answer: false, picture: 1093, labels: ["##\\frac{3}{5} "])),
            [2989, Choose, Write] = () => Variants(
                Simple("q2989_1", [L(2, 6), L(100, 1000, 5), Decimal(600, 1000, 2, 5)],
                    correct: "#(@x0@*1000)+(@x2@*1000)+@x1@#", wrong: ["#(@x0@*100)+(@x2@*100)+@x1@#", "#(@x0@*10)+(@x2@*10)+@x1@#", "#(@x0@)+(@x2@)+@x1@/1000#"],
                    picture: 1333, labels: ["##@x0@ L, @x1@ mL", "##@x2@ L"]),
                Simple("q2989_2", [L(2, 10), L(100, 1000, 5), Decimal(100, 1000, 1, 5)],
                    correct: "#(@x0@)+(@x2@)+@x1@/1000#", wrong: ["#(@x0@)+(@x2@)+@x1@/100#", "#(@x0@)+(@x2@)+@x1@/10#", "#(@x0@*1000)+(@x2@*1000)+@x1@#"],
                    picture: 1333, labels: ["##@x0@ L, @x1@ mL", "##@x2@ L"])),
            [2994, Choose] = () => Variants(
                Simple("q2994_1", [L(100, 1000, 10), Is("#@x0@/100#"), Is("#@x0@/10#")],
                    correct: "## @x0@ cm ÷ 100 = @x1@ m", wrong: ["## @x0@ cm x 100 = @x0@00 m", "## @x0@ cm ÷ 10 = @x2@ m", "## @x0@ cm x 100 = @x2@ m"],
                    picture: 1334, labels: ["##@x0@ cm", "##100 = ....... m", "## "]),
                Simple("q2994_2", [L(10, 100, 10), Is("#@x0@/100#"), Is("#@x0@/10#")],
                    correct: "## @x0@ m x 100 = @x0@00 cm", wrong: ["## @x0@ m x 100 = @x1@ cm", "## @x0@ m x 100 = @x0@0 cm", "## @x0@ m x 100 = @x2@ cm"],
                    picture: 1334, labels: ["##@x0@ m", "##100 = .... cm", "## "])),
            [3006, FillWhere] = () => Areas(3006, 1346, (14, 15), (8, 9), (18, 19)),
            [3007, FillWhere] = () => Areas(3007, 1349, (30, 31), (40, 42), (53, 54)),
            [3008, FillWhere] = () => Areas(3008, 1352, (32, 33), (43, 44), (25, 26)),
            [3009, FillWhere] = () => Areas(3009, 1355, (12, 12), (24, 24), (18, 18)),
            [3010, FillWhere] = () => Areas(3010, 1358, (21, 23), (11, 12), (17, 18)),
            [3011, FillWhere] = () => Areas(3011, 1361, (40, 41), (23, 24), (29, 30)),
            [3072, Choose] = () => Simple("q3072", [L(2, 12).Counted("q3072_1", "q3072_2", "q3072_3")],
                correct: "##y + @x0@", wrong: ["##y - @x0@", "##y ÷ @x0@", "##@x0@ x y"], picture: 1393),
            [3085, Choose] = () => Simple("q3085", [L(10, 30)], correct: "##@x0@ + y", wrong: ["##@x0@ - y", "##@x0@ ÷ y", "##@x0@ x y"], picture: 1394),
            [3086, Choose, Write] = () => Simple("q3086", [L(10, 30), L(5, 13)],
                correct: "#@x0@+@x1@#", wrong: ["#@x1@+@x1@#", "#@x1@/@x0@##DF", "#@x0@*@x1@#"], picture: 1394, labels: ["##y = @x1@ "]),
            [3220, Choose] = () => Variants(
                Simple("q3220_1", [L(3, 10)], correct: Word("q3217_3"), wrong: [Word("q3217_5"), Word("q3217_4"), Word("q3217_11")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_31"), Word("q3217_41"), Word("q3217_51")]),
                Simple("q3220_2", [L(3, 10)], correct: Word("q3217_6"), wrong: [Word("q3217_7"), Word("q3217_8"), Word("q3217_12")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_61"), Word("q3217_71"), Word("q3217_81")])),
            [3221, Choose] = () => Variants(
                Simple("q3221_1", [L(3, 10)], correct: Word("q3217_5"), wrong: [Word("q3217_3"), Word("q3217_4"), Word("q3217_11")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_31"), Word("q3217_41"), Word("q3217_51")]),
                Simple("q3221_2", [L(3, 10)], correct: Word("q3217_8"), wrong: [Word("q3217_7"), Word("q3217_6"), Word("q3217_12")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_61"), Word("q3217_71"), Word("q3217_81")])),
            [3253, Choose, Write] = () => Simple("q3253", [L(15, 25), L(25, 40)],
                correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"],
                picture: 1525, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3257, Choose, Write] = () => Simple("q3257", [L(15, 25), L(30, 41)],
                correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#", "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"],
                picture: 1529, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3408, Fill] = () => Boxes("q3408", 526, [L(100000, 390001, 10000), L(1000, 10000, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@"), L(400000, 900001)],
                answers: ["#@x1@/1000#"], labels: ["#@x4@#", "#@x0@/10000#", "#@x2@#", "#@x4@-@x3@#"]),
            [3409, Fill] = () => Boxes("q3409", 525, [L(400000, 900001, 10000), L(1000, 10000, 1000), L(100, 1000), Is("@x0@+@x1@+@x2@"), L(100000, 390001)],
                answers: ["#@x1@/1000#"], labels: ["#@x0@/10000#", "#@x2@#", "#@x4@#", "#@x3@-@x4@#"]),
            [3417, Choose, Write] = () => Simple("q3417", [L(-2, 11).Counted("q3417_1", "q3417_2", "q3417_3", alwaysNumber: true),
                    L(2, 8).Counted("q3417_1", "q3417_2", "q3417_3", alwaysNumber: true), Is("@x0@+@x1@")],
                correct: "#@l0@#", wrong: ["#@l0@-1#", "#@x0@-@x1@#", "#@x0@+1#"], picture: 1662, labels: ["#@x0@-@x1@#"]),
            [3418, Choose, Write] = () => Simple("q3418", [L(-10, 3).Counted("q3417_1", "q3417_2", "q3417_3", alwaysNumber: true),
                    L(2, 9).Counted("q3417_1", "q3417_2", "q3417_3", alwaysNumber: true), Is("@x0@+@x1@")],
                correct: "#@l0@#", wrong: ["#@l0@-1#", "#@x0@-@x1@#", "#@x0@+1#"], picture: 1662, labels: ["#@x0@+@x1@#"]),
            [3425, Choose, Write] = () => new NumberLineSimpleQuestion(Template("q3425", [L(-10, 11)], "#@x0@*-1#", ["#@x0@#", "#@x0@*-1+1#", "#@x0@+1#"]),
                properties: Line(-10, 20, 1, "5,10,15", point: 0)),
            [3443, Choose] = () => Simple("q3443", [L(-18, -10, 2), L(1, 10, 2)],
                correct: "#((@x1@+1)+(@x0@-1))/2#", wrong: ["#((@x1@+1)+(@x0@-1))#", "#(@x1@+1)+(@x0@-1)/2#", "#((@x1@+1)-(@x0@-1))/2#"],
                picture: 1667, labels: ["#@x0@-1#", "#@x1@+1#"]),
            [3445, Choose, Write] = () => Simple("q3445",
                [L(-6, 0), L(7, 15).Counted("q3429_1", "q3429_4", "q3429_5", alwaysNumber: true), L(-5, -1), Is("@x0@+@x2@"), L(1, 6), Is("@x0@+@x1@+@x4@")],
                correct: "#@x0@+@x1@#", wrong: ["#@x5@-@x3@#", "#@x0@-@x1@#", "#@x0@-@x1@#"], picture: 786, labels: ["#@x1@#"]),
            [2781, ShadeColumns] = () => new Signal_frequency(qus: "q2781", Figure_number: 41, number_object: 4, xlimt: L(1, 7), pic: 1229,
                Figure_title: "q2781_6", Label: ["q2781_2", "q2781_3", "q2781_4", "q2781_5"], Table_title: "q2781_1", increase: false, questionState: "D"),
            [2800, ShadeColumns] = () => new Signal_frequency(qus: "q2800", Figure_number: 40, number_object: 4, xlimt: L(1, 7), pic: 1229,
                Figure_title: "q2800_6", Label: ["q2800_2", "q2800_3", "q2800_4", "q2800_5"], Table_title: "q2800_1", increase: false, questionState: "D"),
        }.TakeForms(LessonSets.All, asInBank);
    }

    /// <summary>Areas on squared paper, estimated between two numbers.</summary>
    static MultiQuestions Areas(int number, int picture, params (int From, int To)[] areas) => Variants([.. areas.Select((area, i) =>
        BoxesWhere($"q{number}_{i + 1}", 449, boxes: 1, [L(area.To)],
            condition: $"##@b0@>={area.From}!@b0@<={area.To}", example: "##@x0@", picture: picture + i))]);
}
