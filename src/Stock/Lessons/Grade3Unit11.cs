/*
 * Describes the seven lessons of a measurement unit: comparing amounts in two units, adding litres
 * and millilitres, and adding up the sides of shapes. Each LessonSet receives its question numbers
 * in the constructor, and the initializer then attaches lambdas that build some of them through
 * Simple, with Variants grouping several forms under one number. Lessons 3, 6 and 7 attach none
 * and consist of their number list alone. haveAnyOfThisQus and isAllQuestionExists check names
 * made from that list, so a new builder needs its number there as well.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade3Unit11 =>
    [
        new("S1_C3_U11_L1", 374, [2496, 2497, 2498, 2499, 2500, 2502, 2518, 2534, 2535, 2536, 2537, 2806, 2807, 2808, 2813, 2814, 2815, 2816, 2817, 3258])
        {
            // The six forms compare amounts at 100 to 1, and the offset in the second label
            // decides the sign. In q2499_1, 500 meets 500 / 100 - 1 = 4, worth 400, so the answer
            // is >. In q2499_4 to q2499_6, 3 is worth 300 and meets 200, 400 and 300, giving >, <
            // and =. An offset and its correct sign must therefore change together. Questions 3163
            // and 3196 follow the same pattern at 1000 to 1, where 3 meets 2500, 3500 and 3000;
            // their second forms stop at 9000, so adding 1 gives at most 10.
            [2499, Choose] = () => Variants(
                Simple("q2499_1", [L(200, 1000, 100)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1024, labels: ["#@x0@#",
                    "#(@x0@ / 100) - 1#"]),
                Simple("q2499_2", [L(1, 900, 100)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1024, labels: ["#@x0@#", "#(@x0@ / 100) + 1#"]),
                Simple("q2499_3", [L(1, 1000, 100)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1024, labels: ["#@x0@#", "#@x0@ / 100#"]),
                Simple("q2499_4", [L(1, 10)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1025, labels: ["#@x0@#", "#(@x0@ * 100) - 100#"]),
                Simple("q2499_5", [L(1, 10)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1025, labels: ["#@x0@#", "#(@x0@ * 100) + 100#"]),
                Simple("q2499_6", [L(1, 10)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1025, labels: ["#@x0@#", "#@x0@ * 100#"])),
            [2518, Choose, Write] = () => Simple("q2518", [L(1, 10).Counted("q2518_1", "q2518_2", "q2518_3"), L(1, 10)], correct: "#@x0@ * @x1@#",
                wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) + @x1@#", "#(@x0@ * @x1@) - @x0@ + 1#"], picture: 1231, labels: ["#@x1@#"]),
            [2535, Choose, Write] = () => Simple("q2535", [L(1, 4).Counted("q2535_1", "q2535_2", "q2535_3"), L(1, 4)], correct: "#(@x0@ * @x1@) *100#",
                wrong: ["#(@x0@ * (@x1@ - 1))  * 100#", "#((@x0@ + 1)* @x1@) *100#", "#((@x0@ * @x1@) *100) - 200#"], picture: 1235, labels: ["#@x1@#"]),
            [2813, Choose] = () => Simple("q2813", [L(1, 10).Counted("q2813_1", "q2813_2", "q2813_3"), L(1, 10)], correct: "#(@x0@ * @x1@) * 100#",
                wrong: ["#((@x0@ * @x1@)* 100) + 100#", "#(@x0@ * @x1@) * 1000#", "#@x0@ * @x1@#"], picture: 1231, labels: ["#@x1@#"], formulas: true),
        },
        new("S1_C3_U11_L2", 375, [3162, 3163, 3164, 3171, 3172, 3173, 3174, 3175, 3178, 3179, 3180])
        {
            [3163, Choose] = () => Variants(
                Simple("q3163_1", [L(1000, 10000, 1000)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1453, labels: ["#@x0@#",
                    "#(@x0@ / 1000) - 1#"]),
                Simple("q3163_2", [L(1000, 9000, 1000)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1453, labels: ["#@x0@#",
                    "#(@x0@ / 1000) + 1#"]),
                Simple("q3163_3", [L(1000, 10000, 1000)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1453, labels: ["#@x0@#", "#@x0@ / 1000#"]),
                Simple("q3163_4", [L(1, 10)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1454, labels: ["#@x0@#", "#(@x0@ * 1000) - 500#"]),
                Simple("q3163_5", [L(1, 10)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1454, labels: ["#@x0@#", "#(@x0@ * 1000) + 500#"]),
                Simple("q3163_6", [L(1, 10)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1454, labels: ["#@x0@#", "#@x0@ * 1000#"])),
        },
        new("S1_C3_U11_L3", 376, [3181, 3182, 3183, 3184, 3185, 3205, 3224]),
        new("S1_C3_U11_L4", 377, [3194, 3195, 3196, 3197, 3198, 3199])
        {
            [3194, Choose, Write] = () => Simple("q3194", [L(1, 10)], correct: "#(@x0@ * 1000)#", wrong: ["#(@x0@ * 100)#", "#(@x0@ * 1000) + 500#",
                "#(@x0@ * 100) + 50#"], picture: 1475, labels: ["#@x0@# L"]),
            [3196, Choose] = () => Variants(
                Simple("q3196_1", [L(1000, 10000, 1000)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1477, labels: ["#@x0@#",
                    "#(@x0@ / 1000) - 1#"]),
                Simple("q3196_2", [L(1000, 9000, 1000)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1477, labels: ["#@x0@#",
                    "#(@x0@ / 1000) + 1#"]),
                Simple("q3196_3", [L(1000, 10000, 1000)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1477, labels: ["#@x0@#", "#@x0@ / 1000#"]),
                Simple("q3196_4", [L(1, 10)], correct: "##>", wrong: ["##=", "##<", Neither], picture: 1478, labels: ["#@x0@#", "#(@x0@ * 1000) - 500#"]),
                Simple("q3196_5", [L(1, 10)], correct: "##<", wrong: ["##=", "##>", Neither], picture: 1478, labels: ["#@x0@#", "#(@x0@ * 1000) + 500#"]),
                Simple("q3196_6", [L(1, 10)], correct: "##=", wrong: ["##>", "##<", Neither], picture: 1478, labels: ["#@x0@#", "#@x0@ * 1000#"])),
            [3197, Either] = () => Variants(
                Simple("q3197", [L(600, 1000, 100), L(2, 10).Counted("q3197_4", "q3197_5", "q3197_3")], correct: "##@l0@", wrong: ["##@l1@"], picture: 1479,
                    labels: [Word("q3197_1"), Word("q3197_2"), "#@x0@# mL"]),
                Simple("q3197", [L(100, 300, 100), L(1, 5).Counted("q3197_4", "q3197_5", "q3197_3")], correct: "##@l1@", wrong: ["##@l0@"], picture: 1479,
                    labels: [Word("q3197_1"), Word("q3197_2"), "#@x0@# mL"])),
            [3198, Choose, Write] = () => Simple("q3198", [L(100, 600, 50), L(600, 1000, 50), L(1, 4), L(4, 6)],
                correct: "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000)#", wrong: ["#@x0@ + @x1@ + @x2@ + @x3@#",
                "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000) + 100#", "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000) - 100#"], picture: 1480,
                labels: ["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#"]),
            [3199, Choose, Write] = () => Simple("q3199", [L(100, 300, 50), L(300, 600, 50), L(600, 1000, 50), L(1, 9)],
                correct: "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000)#", wrong: ["#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) - 200#",
                "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) + 100#", "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) - 100#"], picture: 1481, labels: ["#@x0@# mL",
                "#@x1@# mL", "#@x2@# mL", "#@x3@# L"]),
        },
        new("S1_C3_U11_L5", 378, [3200, 3201, 3202, 3203, 3219, 3225, 3252, 3253, 3254, 3255, 3256, 3257])
        {
            [3200, Choose, Write] = () => Simple("q3200", [L(1, 20), L(20, 30)], correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#(@x0@ * 3) + @x1@#",
                "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"], picture: 1482, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3202, Choose, Write] = () => Simple("q3202", [L(1, 10), L(10, 20), L(20, 30), L(30, 41)], correct: "#@x0@+@x1@+@x2@+@x3@#",
                wrong: ["#(@x0@+@x1@+@x2@+@x3@) - 1#", "#(@x0@+@x1@+@x2@+@x3@) + 1#", "#(@x0@+@x1@+@x2@+@x3@) + 2#"], picture: 1484, labels: ["#@x0@# m",
                "#@x1@# m", "#@x2@# m", "#@x3@# m"]),
            [3225, Choose, Write] = () => Variants(
                Simple("q3225", [L(1, 100, 6)], correct: "#@x0@/6#", wrong: ["#@x0@/6 - 1#", "#@x0@/6 + 1#", "#@x0@/6 + 2#"], picture: 1488),
                Simple("q3227", [L(1, 100, 5)], correct: "#@x0@/5#", wrong: ["#@x0@/5 - 1#", "#@x0@/5 + 1#", "#@x0@/5 + 2#"], picture: 1489),
                Simple("q3228", [L(1, 100, 10)], correct: "#@x0@/10#", wrong: ["#@x0@/10 - 1#", "#@x0@/10 + 1#", "#@x0@/10 + 2#"], picture: 1490)),
            [3252, Choose, Write] = () => Simple("q3252", [L(20, 30), Is("@x0@")], correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#",
                "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"], picture: 1524, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3253, Choose, Write] = () => Simple("q3253", [L(20, 30), L(30, 40)], correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#",
                "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"], picture: 1525, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3254, Choose, Write] = () => Simple("q3254", [L(20, 40), L(5, 15), Is("@x0@+@x1@")], correct: "#(@x0@ * 2) + (@x2@ * 2)#",
                wrong: ["#@x0@ *@x2@#", "#(@x0@ + @x2@) * 2#", "#@x0@ + (@x2@ * 2)#"], picture: 1526, labels: ["#@x0@# cm", "#@x0@# cm", "#@x2@# cm",
                "#@x2@# cm"]),
            [3255, Choose, Write] = () => Simple("q3255", [L(20, 30), L(30, 40)], correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#",
                "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"], picture: 1527, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
            [3256, Choose, Write] = () => Simple("q3256", [L(20, 40), L(5, 15), Is("@x0@+@x1@")], correct: "#(@x0@ * 2) + (@x2@ * 2)#",
                wrong: ["#@x0@ *@x2@#", "#(@x0@ + @x2@) * 2#", "#@x0@ + (@x2@ * 2)#"], picture: 1528, labels: ["#@x0@# cm", "#@x0@# cm", "#@x2@# cm",
                "#@x2@# cm"]),
            [3257, Choose, Write] = () => Simple("q3257", [L(30, 45), L(45, 55)], correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#@x0@ *@x1@#",
                "#(@x0@ + @x1@) * 2#", "#@x0@ + (@x1@ * 2)#"], picture: 1529, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        },
        new("S1_C3_U11_L6", 379, [3231, 3233, 3234, 3235, 3237, 3260]),
        new("S1_C3_U11_L7", 380, [3238, 3239, 3240, 3261, 3262]),
    ];
}
