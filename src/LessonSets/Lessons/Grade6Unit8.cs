/*
 * Lists four lessons for LessonSets.All and defines forms for some of their questions, among them
 * proportions, pie slices and possibilities. Where a question comes in several versions, Variants
 * joins them under one number, and each version has its own text key with a suffix such as _1.
 * Values can be computed from earlier ones through Is, as x2 and x3 are from x0 and x1 in 2561, so
 * the order of the values matters.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 2542 and 2555 the labels are x0*x1 and x2*x0, and x2 is to be found: in 2542, the values
    /// 3, 12 and 70 show 36 and 210, the answer is 70, and the wrong ones are 210/36, 210/12 and
    /// 65. In 3206, 360/angle scales the part x4 up to the whole circle, so an angle of 40 and a
    /// part of 30 give 270, against 288, 261 and 279. The fourth angle is what the first three
    /// leave of 360; the last version has fixed angles, 45, 90, 135 and 90, which also add up to
    /// 360.
    /// </summary>
    static LessonSet[] Grade6Unit8 =>
    [
        new("S1_C6_U8_L1", 340, [2520, 2521, 2522, 2523, 2524, 2525, 2526, 2527, 2528, 2529, 2530, 2531, 2532, 2539, 2540, 2541, 2542, 2543, 2544, 2545, 2546,
            2547, 2548, 2549, 2550, 2551, 2552, 2553, 2554, 2555, 2556, 2557, 2558, 2559, 2560, 2561, 2562])
        {
            // The two versions of 2530 swap the correct and the wrong word, so neither word is
            // right in both; a change to the picture or the range has to be made in both versions.
            // 2559 swaps its words in the same way, and its labels are 1.5 and 5 percent of x0, so
            // 2000 gives 30 and 100. In 2561, q2561_3 is wrong in the first version and correct in
            // the second.
            [2530, Either] = () => Variants(
                Simple("q2530_1", [L(11, 100)], correct: Word("q2530_3"), wrong: [Word("q2530_4")], picture: 1052),
                Simple("q2530_2", [L(11, 100)], correct: Word("q2530_4"), wrong: [Word("q2530_3")], picture: 1052)),
            [2539, ChooseFormula] = () => Fraction("q2539",
                [F(2..7, 0, 1), F(11..21, 0, 1), F(Is("#(@x3@*@x0@)#"), 0, 1), F(0, 1, Is("#@x0@#")), F(0, 1, Is("#@x0@+1#"))],
                correct: "#@f3@ mixfrac @f3@#", wrong: ["#@f4@ mixfrac @f4@#", "#@f2@ / @f1@,r0 impfrac r0#", "#@f3@ + @f3@,r0 impfrac r0#"], picture: 1055),
            [2542, Choose, Write] = () => Simple("q2542", [L(2, 6), L(11, 21), L(60, 100)],
                correct: "##@x2@", wrong: ["#(@x2@*@x0@)/(@x0@*@x1@)##DF", "#(@x2@*@x0@)/(@x1@)##DF", "#@x2@-5#"],
                picture: 1056, labels: ["#@x0@*@x1@#", "#@x2@*@x0@#"]),
            [2555, Choose, Write] = () => Simple("q2555", [L(11, 21), L(3, 6), L(100, 500)],
                correct: "##@x2@", wrong: ["#(@x2@*@x0@)/(@x0@*@x1@)##DF", "#(@x2@*@x0@)/(@x1@)##DF", "#@x2@-5#"],
                picture: 1068, labels: ["#@x0@*@x1@#", "#@x2@*@x0@#"]),
            [2559, Either] = () => Variants(
                Simple("q2559_1", [L(1000, 10000, 1000)],
                    correct: Word("q2559_4"), wrong: [Word("q2559_3")], picture: 1072, labels: ["#@x0@*((1.5)/100)##DF", "#@x0@*(5/100)##DF"]),
                Simple("q2559_2", [L(1000, 10000, 1000)],
                    correct: Word("q2559_3"), wrong: [Word("q2559_4")], picture: 1072, labels: ["#@x0@*((1.5)/100)##DF", "#@x0@*(5/100)##DF"])),
            [2561, Choose] = () => Variants(
                Simple("q2561_1", [L(300, 501), L(100, 149), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                    correct: "## " + Term("q2561_5"), wrong: [Word("q2561_3"), "## " + Term("q2561_6"), "## " + Term("q2561_7")], picture: 1073),
                Simple("q2561_2", [L(300, 501), L(100, 149), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                    correct: Word("q2561_3"), wrong: ["## " + Term("q2561_6"), "## " + Term("q2561_7"), "## " + Term("q2561_5")], picture: 1073)),
        },
        new("S1_C6_U8_L2", 341, [2706, 2722, 2724, 2725, 2730, 2731]),
        new("S1_C6_U8_L3", 342, [3166, 3168, 3169, 3187, 3188, 3189, 3190, 3204, 3206, 3218])
        {
            [3206, Choose, Write] = () => Variants(
                new PieScript(Template("q3206_1", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"),
                    L(20, 60, 2)], "#360 / @x0@ * @x4@#", ["#360 / @x0@ * (@x4@ + 2)#", "#360 / @x0@ * (@x4@ - 1)#", "#360 / @x0@ * (@x4@ + 1)#"]),
                    pieList: Slices(Words("q3206", "brown pink white yellow"), colours: 5, unit: "°"), category: 1),
                new PieScript(Template("q3206_2", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"),
                    L(20, 60, 2)], "#360 / @x1@ * @x4@#", ["#360 / @x1@ * (@x4@ + 2)#", "#360 / @x1@ * (@x4@ - 1)#", "#360 / @x1@ * (@x4@ + 1)#"]),
                    pieList: Slices(Words("q3206", "brown pink white yellow"), colours: 5, unit: "°"), category: 1),
                new PieScript(Template("q3206_3", [L(20, 70, 20), L(50, 70, 20), L(20, 70, 20), Is("360-(@x0@+@x1@+@x2@)"),
                    L(20, 60, 2)], "#360 / @x2@ * @x4@#", ["#360 / @x2@ * (@x4@ + 2)#", "#360 / @x2@ * (@x4@ - 1)#", "#360 / @x2@ * (@x4@ + 1)#"]),
                    pieList: Slices(Words("q3206", "brown pink white yellow"), colours: 5, unit: "°"), category: 1),
                new PieScript(Template("q3206_4", [L(45), L(90), L(135), L(90), L(20, 60)], "#360 / @x3@ * @x4@#", ["#360 / @x3@ * (@x4@ + 2)#",
                    "#360 / @x3@ * (@x4@ - 1)#", "#360 / @x3@ * (@x4@ + 1)#"]),
                    pieList: Slices(Words("q3206", "brown pink white yellow"), colours: 5, unit: "°"), category: 1)),
        },
        new("S1_C6_U8_L4", 343, [2563, 2564, 2565, 2566, 2567, 2568, 2569, 2570, 2571, 2572, 2573, 2574, 2575, 2576, 2577, 2578, 2579, 2580, 2581, 2582, 2583,
            2596, 2597, 2598, 2783, 2788, 2793, 2794, 2795])
        {
            [2582, ChooseFormula] = () => new Possibilities(qus_number: "q2582", img_number: 1095, xlmit: L(1, 10),
                number_of_parts: 18, first_object: 0, number_objects: 5, label: ["black2", "blue2", "pink2", "purple2", "orange2"],
                answer_type: 1, color: 1, with_without: 1, Color_not_found: "yellow2"),
        },
    ];
}
