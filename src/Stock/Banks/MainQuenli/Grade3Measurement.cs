namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// Placeholders go by position, so inserting or moving a value means renumbering the strings
    /// that use it, and an Is item here refers only to earlier positions. In 3164, x0 = 3, x1 = 100
    /// and x2 = 200 give x3 = 2000 and x4 = 2000 + (1000 - 300) = 2700, so x1 + x2 + x4 is 3000 m,
    /// matching the 3 km label. Where L holds a single number beside a picture, as in 3201, that
    /// number is the answer for that picture, so change them together. Lambda bodies run only when
    /// called, so initialising the field does not exercise these strings.
    /// </summary>
    static readonly Section Grade3Measurement = new()
    {
        // Metres and centimetres
        [2496, Choose, Write] = () => Simple("q2496", [L(1, 10)],
            correct: "#@x0@ * 100#", wrong: ["#(@x0@ * 100) + 50#", "#@x0@ * 1000#", "#(@x0@ * 1000) + 500#"], picture: 1026),
        [2497, Choose, Write] = () => Simple("q2497", [L(2, 100)],
            correct: "#@x0@ * 100#", wrong: ["#(@x0@ * 100) + 50#", "#(@x0@ * 100) - 100#", "#(@x0@ * 100) - 50#"], picture: 1022, labels: ["@x0@"]),
        [2498, Either] = () => Variants(
            Simple("q2498_1", [L(2, 10)], correct: Word("q2498_3"), wrong: [Word("q2498_4")], picture: 1023, labels: ["#(@x0@ * 100) - 100#"]),
            Simple("q2498_2", [L(1, 10)], correct: Word("q2498_4"), wrong: [Word("q2498_3")], picture: 1023, labels: ["#(@x0@ * 100) + 100#"])),
        [2499, Choose] = () => Variants(
            Compare("q2499_1", [L(200, 1000, 100)], ">", picture: 1024, labels: ["#@x0@#", "#(@x0@ / 100) - 1#"]),
            Compare("q2499_2", [L(1, 900, 100)], "<", picture: 1024, labels: ["#@x0@#", "#(@x0@ / 100) + 1#"]),
            Compare("q2499_3", [L(1, 1000, 100)], "=", picture: 1024, labels: ["#@x0@#", "#@x0@ / 100#"]),
            Compare("q2499_4", [L(2, 10)], ">", picture: 1025, labels: ["#@x0@#", "#(@x0@ * 100) - 100#"]),
            Compare("q2499_5", [L(1, 10)], "<", picture: 1025, labels: ["#@x0@#", "#(@x0@ * 100) + 100#"]),
            Compare("q2499_6", [L(1, 10)], "=", picture: 1025, labels: ["#@x0@#", "#@x0@ * 100#"])),
        [2500, Write] = () => Simple("q2500", [L(1, 10).Counted("q2500_2", "q2500_3", "q2500_1")],
            correct: "#@x0@ * 100#", wrong: ["#(@x0@ * 100) + 50#", "#@x0@ * 1000#", "#(@x0@ * 1000) + 500#"]),
        [2502, Choose] = () => Variants(
            Simple("q2502_1", [L(1, 10)], correct: "#@x0@ * 100# cm", wrong: ["#@x0@ + 1# m", "#(@x0@ * 100) + 50# cm", "#@x0@ + 2# m"]),
            Simple("q2502_2", [L(1, 10)], correct: "#@x0@# m", wrong: ["#(@x0@ * 100) + 50# cm", "#@x0@ + 1# m", "#(@x0@ * 100) + 100# cm"])),
        [2518, Choose, Write] = () => Simple("q2518", [L(2, 10).Counted("q2518_1", "q2518_2", "q2518_3"), L(1, 10)],
            correct: "#@x0@ * @x1@#",
            wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) + @x1@#", "#(@x0@ * @x1@) - @x0@ + 1#"], picture: 1231, labels: ["#@x1@#"]),
        [2533, Fill] = () => Boxes("q2533", 418, [L(2, 10).Counted("q2533_1", "q2533_2", "q2533_3"), L(1, 10)],
            answers: ["#(@x0@ * @x1@) *100#"], picture: 1231, labels: ["#@x1@#"]),
        [2534, Choose, Write] = () => Simple("q2534", [L(2, 10).Counted("q2534_1", "q2534_2", "q2534_3"), L(1, 10)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) - @x1@#", "#(@x0@ * @x1@) + 1#"], picture: 1235, labels: ["#@x1@#"]),
        [2535, Choose, Write] = () => Simple("q2535", [L(2, 5).Counted("q2535_1", "q2535_2", "q2535_3"), L(1, 4)],
            correct: "#(@x0@ * @x1@) *100#", wrong: ["#@x0@ * (@x1@ + 1)  * 100#", "#@x0@ * (@x1@+2) *100#", "#@x0@ * @x1@#"],
            picture: 1235, labels: ["#@x1@#"]),
        [2536, Choose, Write] = () => Simple("q2536", [L(3, 10), L(2, 5)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) - @x1@#", "#(@x0@ * @x1@) - 2#"], picture: 1232, labels: ["#@x1@#"]),
        [2537, Choose, Write] = () => Simple("q2537", [L(3, 10), L(3, 10)],
            correct: "#(@x0@ * @x1@)*100#", wrong: ["#(@x0@ * @x1@)*1000#", "#((@x0@ * @x1@)*100) - 50#", "#((@x0@ * @x1@)*1000)+ -500#"],
            picture: 1232, labels: ["#@x1@#"]),
        [2806, Write] = () => Simple("q2806", [L(1, 10)], correct: "#@x0@ * 100#", wrong: [], picture: 1026),
        [2807, Write] = () => Simple("q2807", [L(2, 100)], correct: "#@x0@ * 100#", wrong: [], picture: 1022, labels: ["@x0@"]),
        [2808, Write] = () => Simple("q2808", [L(2, 10).Counted("q2808_1", "q2808_2", "q2808_3"), L(1, 10)],
            correct: "#@x0@ * @x1@#", wrong: [], picture: 1231, labels: ["#@x1@#"]),
        [2813, Choose] = () => Simple("q2813", [L(2, 10).Counted("q2813_1", "q2813_2", "q2813_3"), L(1, 10)],
            correct: "#(@x0@ * @x1@) * 100#", wrong: ["#((@x0@ * @x1@)* 100) + 100#", "#(@x0@ * @x1@) * 1000#", "#@x0@ * @x1@#"],
            picture: 1231, labels: ["#@x1@#"]),
        [2814, Choose] = () => Simple("q2814", [L(2, 10).Counted("q2814_1", "q2814_2", "q2814_3"), L(2, 10)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) + 1#", "#(@x0@ * @x1@) - @x0@#"],
            picture: 1235, labels: ["#@x1@#"]),
        [2815, Choose] = () => Simple("q2815", [L(2, 5).Counted("q2815_1", "q2815_2", "q2815_3"), L(1, 4)],
            correct: "#(@x0@ * @x1@) * 100#", wrong: ["#((@x0@ * @x1@)* 100) + 100#", "#(@x0@ * @x1@) * 1000#", "#@x0@ * @x1@#"],
            picture: 1235, labels: ["#@x1@#"]),
        [2816, Choose] = () => Simple("q2816", [L(3, 10), L(2, 5)],
            correct: "#@x0@ * @x1@#", wrong: ["#(@x0@ * @x1@) + @x0@#", "#(@x0@ * @x1@) + @x1@#", "#(@x0@ * @x1@) - @x0@#"], picture: 1232, labels: ["#@x1@#"]),
        [2817, Choose] = () => Simple("q2817", [L(3, 10), L(3, 10)],
            correct: "#(@x0@ * @x1@) * 100#", wrong: ["#((@x0@ * @x1@)* 100) + 100#", "#(@x0@ * @x1@) * 1000#", "#@x0@ * @x1@#"],
            picture: 1232, labels: ["#@x1@#"]),
        [3258, Choose] = () => Variants(
            Simple("q3258_1", [L(3, 10)], correct: "#@x0@ * 100# cm", wrong: ["#@x0@ - 1# m", "#(@x0@ * 100) - 50# cm", "#@x0@ - 2# m"]),
            Simple("q3258_2", [L(3, 10)], correct: "#@x0@# m", wrong: ["#(@x0@ * 100) - 50# cm", "#@x0@ - 1# m", "#(@x0@ * 100) - 200# cm"])),

        // Kilometres and millimetres
        [3162, Choose, Write] = () => Simple("q3162", [L(2, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#@x0@ * 100#", "#(@x0@ * 100) + 50#", "#(@x0@ * 1000) + 500#"], picture: 1452, labels: ["@x0@"]),
        [3163, Choose] = () => Variants(
            Compare("q3163_1", [L(1000, 10000, 1000)], ">", picture: 1453, labels: ["#(@x0@ / 1000)# km", "#@x0@/10# m"]),
            Compare("q3163_2", [L(1000, 9000, 1000)], "<", picture: 1453, labels: ["#@x0@/10# m", "#(@x0@ / 1000)# km"]),
            Compare("q3163_3", [L(1000, 10000, 1000)], "=", picture: 1453, labels: ["#@x0@# m", "#@x0@ / 1000# km"]),
            Compare("q3163_4", [L(1, 10)], ">", picture: 1454, labels: ["#@x0@# km", "#(@x0@ * 1000) - 500# m"]),
            Compare("q3163_5", [L(1, 10)], "<", picture: 1454, labels: ["#@x0@# km", "#(@x0@ * 1000) + 500# m"]),
            Compare("q3163_6", [L(1, 10)], "=", picture: 1454, labels: ["#@x0@# km", "#@x0@ * 1000# m"])),
        [3164, Fill] = () => Boxes("q3164", 457, [L(2, 10), L(100, 300, 50), L(100, 500, 50), Is("#(@x0@ - 1) * 1000#"),
                Is("#@x3@ + (1000 - (@x1@ + @x2@))#"), L(100, 500, 50), Is("#(@x0@ - 1) * 1000#"), Is("#@x6@ + (1000 - (@x1@ + @x5@))#"),
                L(300, 500, 50), Is("#(@x0@ - 1) * 1000#"), Is("#@x9@ + (1000 - (@x5@ + @x8@))#")],
            answers: ["#@x1@#", "#@x2@#", "#@x8@#"], labels: ["#@x4@+@x1@#", "#@x7@#", "#@x5@#", "#@x10@#", "#@x0@# km"]),
        [3171, Choose] = () => Simple("q3171", [], correct: "##km", wrong: ["##m", "##cm", "##mm"], picture: 1456),
        [3172, Choose] = () => Simple("q3172", [], correct: "##m", wrong: ["##km", "##cm", "##mm"], picture: 1457),
        [3173, Choose] = () => Simple("q3173", [], correct: "##cm", wrong: ["##m", "##km", "##mm"], picture: 1458),
        [3174, Choose] = () => Simple("q3174", [], correct: "##km", wrong: ["##m", "##cm", "##mm"], picture: 1459),
        [3175, Either] = () => Simple("q3175", [], correct: No, wrong: [Yes], picture: 1460),
        [3178, Fill] = () => Variants(
            Boxes("q3178", 459, [L(1, 50), L(1, 50), L(1, 50), L(50, 100), L(50, 100), L(50, 100)],
                answers: ["#@x2@#", "#@x5@#", "#@x1@#", "#@x4@#", "#@x0@#", "#@x3@#"],
                labels: ["#@x0@# km", "#@x1@# m", "#@x2@# cm", "#@x3@# km", "#@x4@# m", "#@x5@# cm"]),
            Boxes("q3178_3", 33006, [L(1, 50), L(1, 50), L(1, 50), L(50, 100), L(50, 100), L(50, 100)],
                answers: ["#@x3@#", "#@x0@#", "#@x4@#", "#@x1@#", "#@x5@#", "#@x2@#"],
                labels: ["#@x0@# km", "#@x1@# m", "#@x2@# cm", "#@x3@# km", "#@x4@# m", "#@x5@# cm"])),
        [7053, Order] = () =>
        {
            // Compares mixed lengths by turning them into centimetres. Positions 0 to 5 hold the
            // numbers shown in the labels, while 6 to 9 hold the km and m values converted; x2 and
            // x5 are already in cm, so items uses them directly. With x0 = 3, x1 = 20, x2 = 7, x3
            // = 60, x4 = 70 and x5 = 80, items picks 300000, 2000, 7, 6000000, 7000 and 80, which
            // sort as 7 cm, 80 cm, 20 m, 70 m, 3 km, 60 km. The items and labels must stay in the
            // same order, or a label would be sorted by another length's value.
            static AscendingAndDeAscendingQuestions Ask(string text, int[] ranks) => Sort(text, 7053,
                [L(1, 50), L(1, 50), L(1, 50), L(50, 100), L(50, 100), L(50, 100), Is("@x0@*100000"), Is("@x1@*100"), Is("@x3@*100000"), Is("@x4@*100")],
                ranks, items: [6, 7, 2, 8, 9, 5], ["##@x0@ km", "##@x1@ m", "##@x2@ cm", "##@x3@ km", "##@x4@ m", "##@x5@ cm"]);
            // Both forms draw from the same value ranges and differ only in their text key and
            // ranks. The second ranks array is the first one reversed, so place i holds 5 - i:
            // place 0 has rank 0 in one form and 5 in the other. That makes the two forms ask for
            // opposite directions, so each text key has to stay with its own ranks. The arrays
            // have six entries to match the six items; adding or removing a length means changing
            // items, labels and both arrays together.
            return Variants(Ask("q7053_1", ranks: [0, 1, 2, 3, 4, 5]), Ask("q7053_2", ranks: [5, 4, 3, 2, 1, 0]));
        },
        [3179, Choose, Write] = () => Simple("q3179", [L(1, 5), L(5, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#@x1@ * 1000#", "#@x1@ * 100#", "#@x0@ * 100#"], picture: 1461),
        [3180, Choose, Write] = () => Simple("q3180", [L(1, 5), L(5, 10)],
            correct: "#@x1@ * 1000#", wrong: ["#@x0@ * 1000#", "#@x1@ * 100#", "#@x0@ * 100#"], picture: 1461),

        // Grams and kilograms
        [3181, Choose, Write] = () => Simple("q3181", [L(1, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#(@x0@ * 1000) + 500#", "#@x0@ * 100#", "#(@x0@ * 100) + 50#"], picture: 1462),
        [3182, Choose, Write] = () => Simple("q3182", [L(2, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#@x0@ * 100#", "#(@x0@ * 100) + 50#", "#(@x0@ * 1000) + 500#"], picture: 1463, labels: ["@x0@"]),
        [3183, Choose] = () => Variants(
            Compare("q3183_1", [L(2000, 10000, 1000)], ">", picture: 1464, labels: ["#@x0@#", "#(@x0@ / 1000) - 1#"]),
            Compare("q3183_2", [L(1000, 9000, 1000)], "<", picture: 1464, labels: ["#@x0@#", "#(@x0@ / 1000) + 1#"]),
            Compare("q3183_3", [L(1000, 10000, 1000)], "=", picture: 1464, labels: ["#@x0@#", "#@x0@ / 1000#"]),
            Compare("q3183_4", [L(1, 10)], ">", picture: 1465, labels: ["#@x0@#", "#(@x0@ * 1000) - 500#"]),
            Compare("q3183_5", [L(1, 10)], "<", picture: 1465, labels: ["#@x0@#", "#(@x0@ * 1000) + 500#"]),
            Compare("q3183_6", [L(1, 10)], "=", picture: 1465, labels: ["#@x0@#", "#@x0@ * 1000#"])),
        [3184, Choose, Write] = () => Simple("q3184", [L(1, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#@x0@ * 100#", "#(@x0@ * 100) + 50#", "#(@x0@ * 1000) + 500#"], picture: 1466, labels: ["@x0@"]),
        [3185, Fill] = () => Boxes("q3185", 460, [L(1, 10)], answers: ["#@x0@ * 1000#"], labels: ["@x0@"]),
        [3205, Choose, Write] = () => Variants(
            Simple("q3205_1", [L(1, 4), L(100, 1000, 100)],
                correct: "#(@x0@ * 2000) + (@x1@ * 4)#",
                wrong: ["#((@x0@ * 2000) + (@x1@ * 4)) + 100#", "#(@x0@ * 1000) + (@x1@ * 4)#", "#((@x0@ * 2000) + (@x1@ * 4)) - 100#"],
                picture: 1472, labels: ["#@x1@# g", "#@x1@# g", "#@x1@# g", "#@x1@# g", "#@x0@# kg", "#@x0@# kg"]),
            Simple("q3205_2", [L(1, 4), L(100, 500, 100), L(500, 900, 100)],
                correct: "#(@x0@ * 2000) + (@x1@ * 2) + (@x2@ * 2)#",
                wrong: ["#(@x0@ * 2000) + (@x1@ * 4)#", "#(@x0@ * 2000) + (@x2@ * 4)#", "#((@x0@ * 2000) + (@x1@ * 2) + (@x2@ * 2)) - 100#"],
                picture: 1473, labels: ["#@x1@# g", "#@x1@# g", "#@x2@# g", "#@x2@# g", "#@x0@# kg", "#@x0@# kg"]),
            Simple("q3205_3", [L(1, 400, 100), L(400, 700, 100), L(700, 1000, 100)],
                correct: "#(@x1@ * 2) + (@x0@ * 4) + (@x2@ * 2)#",
                wrong: ["#@x0@ + (@x1@ * 4) + (@x2@ * 2)#", "#(@x0@ * 2) + (@x1@ * 2) + (@x2@ * 2)#", "#(@x0@ * 3) + (@x1@ * 4) + (@x2@ * 2)#"],
                picture: 1474, labels: ["#@x1@# g", "#@x1@# g", "#@x2@# g", "#@x2@# g", "#@x0@# g", "#@x0@# g", "#@x0@# g", "#@x0@# g"])),
        [3224, Fill] = () => Variants(
            Boxes("q3224", 462, [L(1, 50), L(1, 50), L(100, 1000), L(50, 100), L(50, 100)],
                answers: ["#@x1@#", "#@x4@#", "#@x2@#", "#@x0@#", "#@x3@#"], labels: ["#@x0@# kg", "#@x1@# g", "#@x2@# g", "#@x3@# kg", "#@x4@# g"]),
            Boxes("q3224_3", 33007, [L(1, 50), L(1, 50), L(100, 1000), L(50, 100), L(50, 100)],
                answers: ["#@x3@#", "#@x0@#", "#@x2@#", "#@x4@#", "#@x1@#"], labels: ["#@x0@# kg", "#@x1@# g", "#@x2@# g", "#@x3@# kg", "#@x4@# g"])),
        [7054, Order] = () =>
        {
            // Compares mixed masses in grams. Only the two kg values need converting, so x0 * 1000
            // and x3 * 1000 are added at positions 5 and 6, and items takes those two in place of
            // 0 and 3 while the gram values at 1, 2 and 4 are used as they are. With x0 = 3, x1 =
            // 20, x2 = 400, x3 = 60 and x4 = 70, items picks 3000, 20, 400, 60000 and 70, so the
            // order is 20 g, 70 g, 400 g, 3 kg, 60 kg. Inserting a value before the Is items would
            // shift 5 and 6, and items would then point at the wrong numbers.
            static AscendingAndDeAscendingQuestions Ask(string text, int[] ranks) => Sort(text, 7053,
                [L(1, 50), L(1, 50), L(100, 1000), L(50, 100), L(50, 100), Is("@x0@*1000"), Is("@x3@*1000")],
                ranks, items: [5, 1, 2, 6, 4], ["##@x0@ kg", "##@x1@ g", "##@x2@ g", "##@x3@ kg", "##@x4@ g"]);
            // Five masses need ranks 0 to 4, and the second form reverses them, place i holding 4
            // - i, to turn the direction round. Ask is static and captures nothing, so the text
            // key and ranks passed here are the only things that separate the two forms; a change
            // to the ranges or labels inside Ask reaches both.
            return Variants(Ask("q7054_1", ranks: [0, 1, 2, 3, 4]), Ask("q7054_2", ranks: [4, 3, 2, 1, 0]));
        },

        // Litres and millilitres
        [3194, Choose, Write] = () => Simple("q3194", [L(1, 10)],
            correct: "#(@x0@ * 1000)#", wrong: ["#(@x0@ * 100)#", "#(@x0@ * 1000) + 500#", "#(@x0@ * 100) + 50#"], picture: 1475, labels: ["L #@x0@#"]),
        [3195, Choose, Write] = () => Simple("q3195", [L(2, 10)],
            correct: "#@x0@ * 1000#", wrong: ["#@x0@ * 100#", "#(@x0@ * 1000) + 500#", "#(@x0@ * 100) + 50#"], picture: 1476, labels: ["#@x0@#"]),
        [3196, Choose] = () => Variants(
            Compare("q3196_1", [L(1000, 10000, 1000)], "<", picture: 1477, labels: ["#@x0@/10# mL", "#(@x0@ / 1000)# L"]),
            Compare("q3196_2", [L(2000, 9000, 1000)], ">", picture: 1477, labels: ["#@x0@# mL", "#(@x0@-1000)/1000# L"]),
            Compare("q3196_3", [L(1000, 10000, 1000)], "=", picture: 1477, labels: ["#@x0@# mL", "#@x0@ / 1000# L"]),
            Compare("q3196_4", [L(1, 10)], ">", picture: 1478, labels: ["#@x0@# L", "#(@x0@ * 1000) - 500# mL"]),
            Compare("q3196_5", [L(1, 10)], "<", picture: 1478, labels: ["#@x0@# L", "#(@x0@ * 1000) + 500# mL"]),
            Compare("q3196_6", [L(1, 10)], "=", picture: 1478, labels: ["#@x0@# L", "#@x0@ * 1000# mL"])),
        [3197, Either] = () => Variants(
            Simple("q3197", [L(600, 1000, 100), L(2, 10).Counted("q3197_4", "q3197_5", "q3197_3")],
                correct: Word("q3197_1"), wrong: [Word("q3197_2")], picture: 1479, labels: [" mL #@x0@#"]),
            Simple("q3197", [L(100, 300, 100), L(1, 5).Counted("q3197_4", "q3197_5", "q3197_3")],
                correct: Word("q3197_2"), wrong: [Word("q3197_1")], picture: 1479, labels: [" mL #@x0@#"])),
        [3198, Choose, Write] = () => Simple("q3198", [L(100, 600, 50), L(100, 400, 50), L(1, 4), L(4, 6)],
            correct: "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000)#", wrong: ["#@x0@ + @x1@ + @x2@ + @x3@#",
                "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000) + 100#", "#(@x0@ + @x1@) + (@x2@ * 1000) + (@x3@ * 1000) - 100#"],
            picture: 1480, labels: Values(0..4)),
        [3199, Choose, Write] = () => Simple("q3199", [L(100, 200, 25), L(300, 600, 50), L(100, 500, 50), L(1, 9)],
            correct: "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000)#", wrong: ["#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) - 200#",
                "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) + 100#", "#(@x0@ + @x1@ + @x2@) + (@x3@ * 1000) - 100#"],
            picture: 1481, labels: ["#@x0@# mL", "#@x1@# mL", "#@x2@# mL", "#@x3@# L"]),

        // Perimeter
        [3200, Choose, Write] = () => Simple("q3200", [L(5, 20, 5), L(20, 31, 10)],
            correct: "#(@x0@ * 2) + (@x1@ * 2)#", wrong: ["#(@x0@ * 3) + @x1@#", "#@x0@ + @x1@#", "#@x0@ + (@x1@ * 2)#"],
            picture: 1482, labels: ["#@x0@# cm", "#@x0@# cm", "#@x1@# cm", "#@x1@# cm"]),
        [3201, Choose, Write] = () => Variants(
            Simple("q3201_1", [L(18)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1483),
            Simple("q3201_2", [L(24)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1530),
            Simple("q3201_3", [L(20)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1531),
            Simple("q3201_4", [L(22)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1532),
            Simple("q3201_5", [L(16)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1533),
            Simple("q3201_6", [L(24)], correct: "#@x0@#", wrong: ["#@x0@  + 1#", "#@x0@  - 1#", "#@x0@  + 2#"], picture: 1534)),
        [3202, Choose, Write] = () => Simple("q3202", [L(1, 7), Is("@x0@+1"), L(7, 11), Is("@x2@+1")],
            correct: "#@x0@+@x1@+@x2@+@x3@#", wrong: ["#(@x0@+@x1@+@x2@+@x3@) - 1#", "#(@x0@+@x1@+@x2@+@x3@) + 1#", "#(@x0@+@x1@+@x2@+@x3@) + 2#"],
            picture: 1484, labels: ["#@x0@# m", "#@x1@# m", "#@x2@# m", "#@x3@# m"]),
        [3203, Choose, Write] = () => Simple("q3203", [L(1, 7), Is("#@x0@ + 1#"), Is("#@x0@ + 2#"), Is("#@x0@ + 3#")],
            correct: "#@x1@+(@x0@ * 2)+(@x2@ * 2)+@x3@#",
            wrong: ["#@x1@+(@x0@ * 2)+(@x2@ * 2)#", "#@x0@+(@x1@ * 2)+(@x2@ * 2)+@x3@ + 1#", "#@x0@+(@x1@ * 2)+(@x2@ * 2)+@x3@ + 2#"],
            picture: 1485, labels: ["#@x1@# cm", "#@x0@# cm", "#@x0@# cm", "#@x2@# cm", "#@x2@# cm", "#@x3@# cm"]),
        [3219, Choose, Write] = () => Simple("q3219", [L(1, 10), L(1, 10), L(1, 10), L(1, 4), Is("#@x0@ + @x1@#"), Is("#@x4@ + @x2@#"), Is("#@x5@ + @x3@#")],
            correct: "#(@x0@ * 2)+@x4@+@x5@+@x6@#",
            wrong: ["#(@x0@ * 2)+@x4@+@x5@+@x6@ - 1#", "#(@x0@ * 2)+@x4@+@x5@+@x6@ + 1#", "#(@x0@ * 2)+@x4@+@x5@+@x6@ + 2#"],
            picture: 1486, labels: ["#@x4@# cm", "#@x0@# cm", "#@x5@# cm", "#@x0@# cm", "#@x6@# cm"]),
        [3225, Choose, Write] = () => Variants(
            Simple("q3225", [L(1, 67, 6)], correct: "#@x0@/6#", wrong: ["#@x0@/6 + 3#", "#@x0@/6 + 1#", "#@x0@/6 + 2#"], picture: 1488),
            Simple("q3227", [L(10, 56, 5)], correct: "#@x0@/5#", wrong: ["#@x0@/5 - 1#", "#@x0@/5 + 1#", "#@x0@/5 + 2#"], picture: 1489),
            Simple("q3228", [L(20, 101, 10)], correct: "#@x0@/10#", wrong: ["#@x0@/10 - 1#", "#@x0@/10 + 1#", "#@x0@/10 + 2#"], picture: 1490)),

        // Area
        [3231, Choose, Write] = () => Variants(
            Simple("q3231_1", [L(11)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1491),
            Simple("q3231_2", [L(14)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1535),
            Simple("q3231_3", [L(14)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1536),
            Simple("q3231_4", [L(17)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1537),
            Simple("q3231_5", [L(7)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1538)),
        [3233, Choose, Write] = () => Variants(
            Simple("q3233_1", [L(26)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1492),
            Simple("q3233_2", [L(29)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1539),
            Simple("q3233_3", [L(14)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1540),
            Simple("q3233_4", [L(28)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1541),
            Simple("q3233_5", [L(20)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1542)),
        [3234, Choose, Write] = () => Variants(
            Simple("q3234_1", [L(30)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1493),
            Simple("q3234_2", [L(20)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1543),
            Simple("q3234_3", [L(28)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1544),
            Simple("q3234_4", [L(25)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1545),
            Simple("q3234_5", [L(21)], correct: "#@x0@#", wrong: ["#@x0@ - 1#", "#@x0@ + 1#", "#@x0@ + 2#"], picture: 1546)),
        [3235, Fill] = () => Variants(
            Boxes("q3235_1", 473, [L(11)], answers: ["#@x0@#"], picture: 1494, labels: [Word("q3235_6"), Word("q3235_7")]),
            Boxes("q3235_2", 473, [L(10)], answers: ["#@x0@#"], picture: 1547, labels: [Word("q3235_6"), Word("q3235_7")]),
            Boxes("q3235_3", 473, [L(12)], answers: ["#@x0@#"], picture: 1548, labels: [Word("q3235_6"), Word("q3235_7")]),
            Boxes("q3235_4", 473, [L(16)], answers: ["#@x0@#"], picture: 1549, labels: [Word("q3235_6"), Word("q3235_7")]),
            Boxes("q3235_5", 473, [L(13)], answers: ["#@x0@#"], picture: 1550, labels: [Word("q3235_6"), Word("q3235_7")])),
        [3237, Choose] = () => Variants(
            Simple("q3237_1", [], correct: "##C", wrong: ["##A", "##B", "##D"], picture: 1497),
            Simple("q3237_2", [], correct: "##B", wrong: ["##A", "##C", "##D"], picture: 1551),
            Simple("q3237_3", [], correct: "##D", wrong: ["##A", "##C", "##B"], picture: 1552),
            Simple("q3237_4", [], correct: "##A", wrong: ["##D", "##C", "##B"], picture: 1553)),

        // Area of a rectangle
        [3238, Choose, Write] = () => Variants(
            Simple("q3238_1", [L(12)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1499),
            Simple("q3238_2", [L(18)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1558),
            Simple("q3238_3", [L(6)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1559),
            Simple("q3238_4", [L(20)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1560),
            Simple("q3238_5", [L(16)], correct: "#@x0@#", wrong: ["#@x0@ - 3#", "#@x0@ - 1#", "#@x0@ + 4#"], picture: 1561)),
        [3239, Fill] = () => Variants(
            Boxes("q3239_1", 470, [L(4), L(6)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3239_2", 474, [L(5), L(7)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3239_3", 475, [L(5), L(6)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3239_4", 476, [L(4), L(5)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3239_5", 477, [L(3), L(6)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"])),
        [3240, Fill] = () => Variants(
            Boxes("q3240_1", 471, [L(2), L(4)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3240_2", 478, [L(3), L(4)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3240_3", 479, [L(3), L(3)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3240_4", 480, [L(2), L(5)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"]),
            Boxes("q3240_5", 481, [L(2), L(3)], answers: ["#@x0@#", "#@x1@#", "#@x0@ * @x1@#"])),
    };
}
