/*
 * Builds the lesson sets of one grade 3 unit on fractions and attaches builders to some of the
 * listed ids. A builder is a lambda stored under an id and an answer kind; calling it creates the
 * question with its ranges, text key and pictures. Shading and colouring questions name a prefab
 * for the question and usually a second one for the answer, while box, choice and number line
 * questions express their answers through drawn variables. Variants groups versions whose labels
 * or prefabs differ but which share one id.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 2439, x2 = x0 + x1, so 3 and 2 give the fractions 1/3 and 1/5; x1 starts at 1, which
    /// keeps them different. The second variant swaps the two labels and therefore the right word
    /// too. In 2418 the numerator is the answer: x2 = 3 and x3 = 5 show 3/5 and expect 3. Questions
    /// 2423 to 2425 expect the same number in both boxes, such as 8 and 8 for 8/8. Question 2488 is
    /// a Choose question with qus 2 and passes null as its answer prefab, unlike 2486 and 2487,
    /// which are Fill with qus 1.
    /// </summary>
    static LessonSet[] Grade3Unit9 =>
    [
        new("S1_C3_U9_L1", 360, [2390, 2391, 2392, 2393, 2395, 2396, 2398, 2399, 2400, 2404, 2405, 2406, 2407]),
        new("S1_C3_U9_L2", 361, [2410, 2411, 2412, 2413, 2414, 2415, 2416, 2417, 2418, 2419, 2513, 2514])
        {
            [2415, Fill] = () => Variants(
                new Prefab_Fraction_coloring(number_of_parts: 9, qus_number: "q2415_1", prefab_number: "TFPrefab_387Q",
                    prefab_number_Ans: "TFPrefab_387A", rndShapes: 0, xlmit: L(3, 10), Integer_num: 3),
                new Prefab_Fraction_coloring(number_of_parts: 9, qus_number: "q2415_2", prefab_number: "TFPrefab_445Q",
                    prefab_number_Ans: "TFPrefab_445A", rndShapes: 0, xlmit: L(3, 10), Integer_num: 3)),
            [2418, Shade] = () => ShadedPart("q2418", [L(29), L(5), L(1, 5), L(5)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@}"]),
            [2514, Fill] = () => new Prefab_Fraction_coloring(number_of_parts: 9, qus_number: "q2514",
                prefab_number: "TFPrefab_415Q", prefab_number_Ans: "TFPrefab_415A", rndShapes: 0, xlmit: L(3, 10), Integer_num: 3),
        },
        new("S1_C3_U9_L3", 362, [2420, 2421, 2422, 2423, 2424, 2425, 2426, 2427, 2428, 2429, 2430])
        {
            [2423, Fill] = () => Boxes("q2423", 391, [L(8)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]),
            [2424, Fill] = () => Boxes("q2424", 392, [L(8)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]),
            [2425, Fill] = () => Boxes("q2425", 393, [L(4)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]),
        },
        new("S1_C3_U9_L4", 363, [2672, 2673, 2674, 2675, 2704, 2709, 3023])
        {
            [2673, ChooseFormula] = () => new NumberLineFractionQuestion(Template("q2673", [L(2, 10)], "#@f0@#",
                ["#@f0@ - @f1@#", "#@f0@ + @f1@#", "#@f0@ * @f1@#"], fractions: [F(Decimal(0, 0, 1), 0..5, 4), F(0, 1, 4)]),
                properties: Line(0, 4, 0.25, "1", point: 0, fractions: true, endLabel: true)),
        },
        new("S1_C3_U9_L5", 364, [2431, 2470, 2471, 2472, 2482, 2483, 2484, 2485, 2705]),
        new("S1_C3_U9_L6", 365, [2439, 2486, 2487, 2488, 2489, 2490, 2491, 2501])
        {
            [2439, Either] = () => Variants(
                Simple("q2439_1", [L(2, 7), L(1, 5), Is("@x0@+@x1@")], correct: Word("q2439_b"), wrong: [Word("q2439_a")],
                    picture: 1007, labels: ["##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} "]),
                Simple("q2439_2", [L(2, 7), L(1, 5), Is("@x0@+@x1@")], correct: Word("q2439_a"), wrong: [Word("q2439_b")],
                    picture: 1007, labels: ["##\\frac{1}{@x2@} ", "##\\frac{1}{@x0@} "])),
            [2486, Fill] = () => new Lesson6Q2(qus_number: "q2486", prefab_number: "TFPrefab_411Q", prefab_number_Ans: "TFPrefab_411A",
                xlmit: L(10), number_pic: 8, minimum_part: 2, qus: 1, isSimilar: false, WriteNumTwice: false, letter: "C"),
            [2487, Fill] = () => new Lesson6Q2(qus_number: "q2487", prefab_number: "TFPrefab_412Q", prefab_number_Ans: "TFPrefab_412A",
                xlmit: L(8), number_pic: 2, minimum_part: 8, qus: 1, isSimilar: false, WriteNumTwice: false, letter: "C"),
            [2488, Choose] = () => new Lesson6Q2(qus_number: "q2488", prefab_number: "qImg_1017", prefab_number_Ans: null, xlmit: L(10), number_pic: 8,
                minimum_part: 2, qus: 2, isSimilar: false, WriteNumTwice: false, letter: "A"),
        },
        new("S1_C3_U9_L7", 366, [2440, 2492, 2494, 2515, 2519]),
        new("S1_C3_U9_L8", 367, [2432, 2433, 2434, 2435, 2436, 2437, 2438]),
    ];
}
