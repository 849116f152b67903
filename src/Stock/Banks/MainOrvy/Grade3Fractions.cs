/*
 * Supplies the fraction questions, from parts of a whole through equivalence and comparison to
 * fractions of a set. A lambda, when invoked, constructs a topic class or calls Simple, Boxes or
 * ShadedPart, and some results pass through On or InThisForm before being returned. Numbers are
 * drawn in list order and then placed into labels and answers by position, so a question holds
 * together only while the variables, the labels and any fixed picture agree. Variants collects the
 * versions whose correct answers or layouts differ.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>
    /// The first variable of the ShadedPart entries is used by no label or answer, yet it takes the
    /// place x0, so the amounts start at x1. Most numerators are drawn up to the denominator: 2393
    /// draws x2 from L(1, 10), that is 1 to 9, over 9. In 2416 and 2417 the range ends one sooner,
    /// which keeps the fraction below a whole, while 2427 to 2429 fix both numbers equal so that
    /// the answer is the whole figure. Changing a denominator means changing the numerator's range
    /// too.
    /// </summary>
    static readonly Section Grade3Fractions = new()
    {
        // Parts of a whole
        [2390, ChooseFormula] = () => Simple("q2390", [L(3, 10), Is("@x0@-1")],
            correct: "##\\frac{@x1@}{@x0@}", wrong: ["##\\frac{1}{@x0@}", "##\\frac{1}{@x1@}", "##\\frac{@x0@}{@x1@}"], picture: 986),
        [2391, ChooseFormula] = () => new Fraction_coloring(8, "q2391", "qImg_987", 1, null, 1),
        [2392, Fill] = () => new Prefab_Fraction_coloring(8, "q2392", "TFPrefab_381Q", "TFPrefab_381A", 1, null, 1),
        [2393, Shade] = () => ShadedPart("q2393", [L(23), L(9), L(1, 10), L(9)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2395, Shade] = () => ShadedPart("q2395", [L(25), L(8), L(1, 9), L(8)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2396, Either] = () => Variants(
            Simple("q2396_1", [L(2), L(3)], correct: No, wrong: [Yes], picture: 988, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_2", [L(2), L(4)], correct: Yes, wrong: [No], picture: 1248, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_3", [L(2), L(6)], correct: Yes, wrong: [No], picture: 1244, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_4", [L(5), L(7)], correct: No, wrong: [Yes], picture: 1247, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_5", [L(5), L(8)], correct: Yes, wrong: [No], picture: 990, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_6", [L(2), L(4)], correct: No, wrong: [Yes], picture: 1245, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_7", [L(4), L(7)], correct: No, wrong: [Yes], picture: 1246, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_8", [L(6), L(9)], correct: No, wrong: [Yes], picture: 1247, labels: ["##\\frac{@x0@}{@x1@} "]),
            Simple("q2396_9", [L(2), L(5)], correct: No, wrong: [Yes], picture: 1249, labels: ["##\\frac{@x0@}{@x1@} "])),
        [2398, ChooseFormula] = () => new Fraction_coloring(9, "q2398", "qImg_991", 1, null, 1),
        [2399, Fill] = () => new Prefab_Fraction_coloring(9, "q2399", "TFPrefab_382Q", "TFPrefab_382A", 1, null, 1),
        [2400, ChooseFormula] = () => new Fraction_coloring(7, "q2400", "qImg_992", 1, null, 1),
        [2404, Fill] = () => new Prefab_Fraction_coloring(7, "q2404", "TFPrefab_383Q", "TFPrefab_383A", 1, null, 1),
        [2405, ChooseFormula] = () => new Fraction_coloring(8, "q2405", "qImg_993", 1, null, 1),
        [2406, Fill] = () => new Prefab_Fraction_coloring(8, "q2406", "TFPrefab_384Q", "TFPrefab_384A", 1, null, 1),
        [2407, Shade] = () => ShadedPart("q2407", [L(26), L(9), L(1, 10), L(9)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),

        // Showing fractions
        [2249, Shade] = () => ShadedPart("q2249", [L(20), L(9), L(1, 10)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x1@}"]),
        [2394, Shade] = () => ShadedPart("q2394", [L(24), L(4), L(1, 5), L(4)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2410, ChooseFormula] = () => Variants(
            new Fraction_coloring(9, "q2410_1", "qImg_994", 0, L(3, 10), 3),
            new Fraction_coloring(9, "q2410_2", "qImg_1240", 0, L(3, 10), 3)),
        [2411, Fill] = () => Variants(
            new Prefab_Fraction_coloring(9, "q2411_1", "TFPrefab_385Q", "TFPrefab_385A", 0, L(3, 10), 3),
            new Prefab_Fraction_coloring(9, "q2411_2", "TFPrefab_443Q", "TFPrefab_443A", 0, L(3, 10), 3)),
        [2412, ChooseFormula] = () => Variants(
            new Fraction_coloring(9, "q2412_1", "qImg_995", 0, L(3, 10), 3),
            new Fraction_coloring(9, "q2412_2", "qImg_1241", 0, L(3, 10), 3)),
        [2413, Fill] = () => Variants(
            new Prefab_Fraction_coloring(9, "q2413_1", "TFPrefab_386Q", "TFPrefab_386A", 0, L(3, 10), 3),
            new Prefab_Fraction_coloring(9, "q2413_2", "TFPrefab_444Q", "TFPrefab_444A", 0, L(3, 10), 3)),
        [2414, ChooseFormula] = () => Variants(
            new Fraction_coloring(9, "q2414_1", "qImg_996", 0, L(3, 10), 3),
            new Fraction_coloring(9, "q2414_2", "qImg_1242", 0, L(3, 10), 3)),
        [2415, Fill] = () => Variants(
            new Prefab_Fraction_coloring(10, "q2415_1", "TFPrefab_387Q", "TFPrefab_387A", 0, L(3, 11), 3),
            new Prefab_Fraction_coloring(10, "q2415_2", "TFPrefab_445Q", "TFPrefab_445A", 0, L(3, 11), 3)),
        [2416, Shade] = () => ShadedPart("q2416", [L(27), L(9), L(1, 9), L(9)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2417, Shade] = () => ShadedPart("q2417", [L(28), L(6), L(1, 6), L(6)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2418, Shade] = () => ShadedPart("q2418", [L(117), L(5), L(1, 5), L(5)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@}"]),
        [2419, ChooseFormula] = () => Simple("q2419", [L(5, 8), L(3, 5), L(2, 6), Is("@x0@+@x1@"), Is("@x0@+@x1@+@x2@"), Is("@x4@-@x3@")],
            correct: "##\\frac{@x5@}{@x4@}", wrong: ["##\\frac{@x3@}{@x4@}", "##\\frac{@x0@}{@x3@}", "##\\frac{@x1@}{@x3@}"], picture: 997),
        [2513, ChooseFormula] = () => new Fraction_coloring(9, "q2513", "qImg_1039", 0, L(3, 10), 3),
        [2514, Fill] = () => new Prefab_Fraction_coloring(10, "q2514", "TFPrefab_415Q", "TFPrefab_415A", 0, L(3, 11), 3),

        // Fractions and one whole
        [2420, Fill] = () => new Prefab_Fraction_coloring(9, "q2420", "TFPrefab_388Q", "TFPrefab_388A", 0, L(3, 10), 2).InThisForm(),
        [2421, Fill] = () => new Prefab_Fraction_coloring(9, "q2421", "TFPrefab_389Q", "TFPrefab_389A", 0, L(3, 10), 2).InThisForm(),
        [2422, Fill] = () => new Prefab_Fraction_coloring(9, "q2422", "TFPrefab_390Q", "TFPrefab_390A", 0, L(3, 10), 2).InThisForm(),
        [2423, Fill] = () => Boxes("q2423", 391, [L(8)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]).InThisForm(),
        [2424, Fill] = () => Boxes("q2424", 392, [L(8)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]).InThisForm(),
        [2425, Fill] = () => Boxes("q2425", 393, [L(4)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]).InThisForm(),
        [2426, Either] = () => Variants(
            Simple("q2426_1", [L(4)], correct: Yes, wrong: [No], picture: 998, labels: ["##\\frac{@x0@}{@x0@} "]),
            Simple("q2426_2", [L(4)], correct: No, wrong: [Yes], picture: 999, labels: ["##\\frac{@x0@}{@x0@} "])),
        [2427, Shade] = () => ShadedPart("q2427", [L(30), L(8), L(8), L(8)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2428, Shade] = () => ShadedPart("q2428", [L(31), L(8), L(8), L(8)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2429, Shade] = () => ShadedPart("q2429", [L(32), L(10), L(10), L(10)], correct: "#@x2@#", labels: ["##\\frac{@x2@}{@x3@} "]),
        [2430, Fill] = () => Boxes("q2430", 394, [L(8)], answers: ["##@x0@", "##@x0@"], labels: ["##\\frac{@x0@}{@x0@} "]).InThisForm(),

        // Fractions on a line
        [2397, MarkOnLine] = () => Simple("q2397", [L(1, 10)], correct: "#@x0@#", wrong: ["#@x0@ + 1#", "#@x0@ - 1#", "#@x0@ + 2#"])
            .On(MarkOnLine, Line(0, 20, 1, "a")),

        // Equivalent fractions
        [2431, Either] = () => Variants(
            Simple("q2431_1", [L(1), L(2), L(2), L(4)], correct: Yes, wrong: [No],
                picture: 1002, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q2431_2", [L(2), L(4), L(3), L(6)], correct: Yes, wrong: [No],
                picture: 1001, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q2431_3", [L(4), L(8), L(5), L(10)], correct: Yes, wrong: [No],
                picture: 1000, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q2431_4", [L(1), L(2), L(3), L(4)], correct: No, wrong: [Yes],
                picture: 1002, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q2431_5", [L(2, 4), L(4), L(4), L(6)], correct: No, wrong: [Yes],
                picture: 1001, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "]),
            Simple("q2431_6", [L(4), L(8), L(6), L(10)], correct: No, wrong: [Yes],
                picture: 1000, labels: ["##\\frac{@x2@}{@x3@} ", "##\\frac{@x0@}{@x1@} "])),
        [2470, FillWhere] = () => new Hide_show_pic1(4, "q2470", "TFPrefab_405Q", "TFPrefab_405A", 2, L(2, 5), 0),
        [2471, FillWhere] = () => new Hide_show_pic1(4, "q2471", "TFPrefab_406Q", "TFPrefab_406A", 3, L(4), 1),
        [2472, Choose] = () => new Shading(),
        [2482, FillWhere] = () => new Setting_line("q2482", "TFPrefab_407Q", "TFPrefab_407A", 2),
        [2483, Fill] = () => new Setting_line("q2483", "TFPrefab_408Q", "TFPrefab_408A", 1).InThisForm(),
        [2484, Fill] = () => Variants(
            Boxes("q2484_1", 409, [L(1, 3)], answers: ["##@l3@", "##@l4@"],
                labels: ["##\\frac{@x0@}{2} ", "##4", "##8", "#2*@x0@#", "#4*@x0@#"]),
            Boxes("q2484_2", 410, [L(1, 4)], answers: ["##@l3@", "##@l4@"],
                labels: ["##\\frac{@x0@}{3} ", "##6", "##9", "#2*@x0@#", "#3*@x0@#"])),
        [2485, Choose] = () => new Lesson5Q8(),

        // Comparing fractions
        [2439, Either] = () => Variants(
            Simple("q2439_1", [L(2), L(2, 3, 2), Is("@x0@+@x1@")], correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{1}{@x2@}"],
                picture: 1007, labels: ["##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} "]),
            Simple("q2439_2", [L(2), L(2, 3, 2), Is("@x0@+@x1@")], correct: "##\\frac{1}{@x0@}", wrong: ["##\\frac{1}{@x2@}"],
                picture: 1007, labels: ["##\\frac{1}{@x2@} ", "##\\frac{1}{@x0@} "])),
        [2486, Fill] = () => new Lesson6Q2("q2486", "TFPrefab_411Q", "TFPrefab_411A", L(10), "G", 8, 2, 1, false, false),
        [2487, Fill] = () => new Lesson6Q2("q2487", "TFPrefab_412Q", "TFPrefab_412A", L(8), "G", 2, 8, 1, false, false),
        [2488, Choose] = () => new Lesson6Q2("q2488", "qImg_1017", null, L(10), "A", 8, 2, 2, false, true),
        [2489, Choose] = () => new Lesson6Q2("q2489", "qImg_1018", null, L(8), "A", 2, 8, 2, false, false),
        [2490, Choose] = () => new Lesson6Q6("q2490", "qImg_1019"),
        [2491, Choose] = () => new Lesson6Q7("q2491", "qImg_1021"),
        [2501, Shade] = () =>
        {
            // Fixes what the seven variants share: the label shows x2 over x1 and x2 is the amount
            // to shade. Callers must therefore pass three variables in the order figure,
            // denominator, numerator. That differs from entries such as 2393, where the
            // denominator of the label is x3. Being local to the lambda, the helper is visible to
            // this question only, and a change to its templates reaches all seven variants.
            SimpleQuestion Ask(string text, Variables vars) => ShadedPart(text, vars, correct: "@x2@", labels: ["##\\frac{@x2@}{@x1@} "]);
            // Numerator and denominator are separate ranges, so the variants are split to keep the
            // fraction from exceeding one. In each of them the largest numerator equals the
            // smallest denominator: the first draws 6 or 7 below and 1 to 6 above, and the fourth
            // draws 2 to 6 below and 1 or 2 above. Merging them into one wide range could produce
            // something like 5/3. A new variant should keep the numerator's upper bound at one
            // more than its lowest denominator.
            return Variants(
                Ask("q2501_1", [L(36), L(6, 8), L(1, 7)]),
                Ask("q2501_2", [L(36), L(8), L(1, 9)]),
                Ask("q2501_3", [L(36), L(9, 11), L(1, 10)]),
                Ask("q2501_4", [L(37), L(2, 7), L(1, 3)]),
                Ask("q2501_5", [L(37), L(3, 5), L(1, 4)]),
                Ask("q2501_6", [L(37), L(4, 7), L(1, 5)]),
                Ask("q2501_7", [L(37), L(5, 7), L(1, 6)]));
        },

        // Ordering fractions
        [2440, Choose] = () => Variants(
            Simple("q2440_1", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l3@", wrong: ["##@l4@", "##@l5@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} ", "##\\frac{1}{@x4@} ", .. Words("q2440", "a b c")]),
            Simple("q2440_2", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l3@", wrong: ["##@l4@", "##@l5@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x2@} ", "##\\frac{1}{@x4@} ", "##\\frac{1}{@x0@} ", .. Words("q2440", "c a b")]),
            Simple("q2440_3", [L(2, 5), L(1, 4), Is("@x0@+@x1@"), L(1, 3), Is("@x2@+@x3@")], correct: "##@l3@", wrong: ["##@l4@", "##@l5@", Neither],
                picture: 1008, labels: ["##\\frac{1}{@x4@} ", "##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} ", .. Words("q2440", "b a c")])),
        [2492, Fill] = () => new sort_Setting_line("q2492", "TFPrefab_413Q", "TFPrefab_413A", 7, 1),
        [2494, Fill] = () => new Lesson7Q3("q2494", "TFPrefab_414Q", "TFPrefab_414A"),
        [2515, Fill] = () => new sort_Setting_line("q2515", "TFPrefab_416Q", "TFPrefab_416A", 7, 2),
        [2519, FillWhere] = () => new Lesson7Q5("q2519", "TFPrefab_472Q", "TFPrefab_472A"),

        // A fraction of a set
        [2432, ChooseFormula, Write] = () => Simple("q2432", [L(2, 7), L(3, 10), L(10)],
            correct: "##@x1@", wrong: ["#@l0@*@x0@#", "#@x0@+@x1@#", "##\\frac{@x0@}{@x1@}"],
            picture: 1003, labels: ["#@x0@*@x1@#", "##\\frac{1}{@x0@} "]),
        [2433, ChooseFormula, Write] = () => Simple("q2433", [L(2, 7), L(3, 10), L(10)],
            correct: "##@x1@", wrong: ["#@l0@*@x0@#", "#@x0@+@x1@#", "##\\frac{@x0@}{@x1@}"], labels: ["#@x0@*@x1@#", "##\\frac{1}{@x0@} "]),
        [2434, Shade] = () => Variants(
            ShadedPart("q2434_1", [L(33, 36), L(4, 11, 2)], correct: "@x1@/2", labels: ["##\\frac{1}{2} "]),
            ShadedPart("q2434_2", [L(33, 36), L(3, 11, 3)], correct: "@x1@/3", labels: ["##\\frac{1}{3} "]),
            ShadedPart("q2434_3", [L(33, 36), L(4, 11, 4), L(4)], correct: "@x1@/4", labels: ["##\\frac{1}{@x2@} "])),
        [2435, Either] = () => Variants(
            Simple("q2435_1", [L(2)], correct: Yes, wrong: [No], picture: 1004, labels: ["##\\frac{1}{@x0@} "]),
            Simple("q2435_2", [L(4)], correct: Yes, wrong: [No], picture: 1243, labels: ["##\\frac{1}{@x0@} "]),
            Simple("q2435_3", [L(4, 9, 4)], correct: No, wrong: [Yes], picture: 1004, labels: ["##\\frac{1}{@x0@} "]),
            Simple("q2435_4", [L(8, 9, 2)], correct: No, wrong: [Yes], picture: 1243, labels: ["##\\frac{1}{@x0@} "])),
        [2436, Choose, Write] = () => new Hide_show_pic(20, "q2436", "qImg_1005", L(20)),
        [2437, Choose, Write] = () => new Hide_show_pic(25, "q2437", "qImg_1006", L(25)),
        [2438, Fill] = () => Boxes("q2438", 396, [L(2, 6), L(2, 11), L(6, 9), L(2, 8)],
            answers: ["#@x1@*@x0@#", "#@x0@#", "#@x1@#", "#@x3@*@x2@#", "#@x2@#", "#@x3@#"],
            labels: [.. Words("q2438", "1 2 3"), "#@x0@*@x1@#", "#@x2@*@x3@#", "##\\frac{1}{@x0@} ", "##\\frac{1}{@x2@} "]),
    };
}
