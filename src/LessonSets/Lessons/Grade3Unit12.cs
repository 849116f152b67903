/*
 * Builds the lesson sets of one grade 3 unit on sorting, data tables, charts and shading, and
 * attaches question builders to many of the listed ids. Each builder is a lambda stored under an
 * id and an answer kind, so a question object is created when the lambda is called and not when
 * the property is read. Sorting questions mostly group complete Simple versions with Variants,
 * because words, picture and labels have to change together. Table, chart and diagram questions go
 * to their own classes, which receive text keys, ranges and picture numbers. Answers are either
 * fixed words or expressions over variables numbered from zero.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Questions 2610 to 2614 repeat three picture and label pairings: 1115 with green2, 1116 with
    /// red2 and 1117 with orange2. Keep each pairing when copying a variant. In 2616 the even start
    /// and step of 2 fix parity: x0 = 8 gives x1 = 9, labels 9, 11, 13, 15 and 8, 10, 12, 14, then
    /// an even x2 and an odd x3 + 1. Its answer is No with picture 1121 and Yes with 1122. In 2800,
    /// 2781 and 2809 the four Label keys match number_object, while 2804 passes four img names.
    /// Question 2812 expects 0 although x1 is drawn.
    /// </summary>
    static LessonSet[] Grade3Unit12 =>
    [
        new("S1_C3_U12_L1", 381, [2599, 2600, 2601, 2602, 2603, 2604, 2605, 2606, 2607, 2608, 2609, 2617, 2618, 2622])
        {
            [2602, Choose] = () => Variants(
                Simple("q2602_a", [L(1, 11)], correct: Word("q2602_1"), wrong: [Word("q2602_2"), Word("q2602_3"), Word("q2602_4")],
                    picture: 1112, labels: [Word("q2600_1"), Word("q2600_2"), Word("q2600_3")]),
                Simple("q2602_b", [L(1, 11)], correct: Word("q2602_5"), wrong: [Word("q2602_6"), Word("q2602_7"), Word("q2602_8")],
                    picture: 1113, labels: [Word("q2600_1"), Word("q2600_2"), Word("q2600_3")])),
            [2622, Fill] = () => Variants(
                Boxes("q2622_1", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                    answers: ["##@l3@", "##@l5@", "##@l4@"], labels: [.. Words("q2622", "6 4 5"), "#@x4@#", "#@x6@#", "#@x5@#"]),
                Boxes("q2622_2", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                    answers: ["##@l4@", "##@l3@", "##@l5@"], labels: [.. Words("q2622", "6 4 5"), "#@x5@#", "#@x4@#", "#@x6@#"]),
                Boxes("q2622_3", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                    answers: ["##@l5@", "##@l4@", "##@l3@"], labels: [.. Words("q2622", "6 4 5"), "#@x6@#", "#@x5@#", "#@x4@#"])),
        },
        new("S1_C3_U12_L2", 382, [2610, 2611, 2612, 2613, 2614, 2615, 2616, 2619, 2620, 2621])
        {
            [2610, Choose] = () => Variants(
                Simple("q2610_1", [L(1, 11)], correct: Word("q2610_1_1"), wrong: [Word("q2610_1_2"), Word("q2610_1_3"), Word("q2610_1_4")],
                    picture: 1115, labels: [Word("not_a_fruit"), Word("fruit"), Word("green2"), Word("not_green")]),
                Simple("q2610_2", [L(1, 11)], correct: Word("q2610_2_1"), wrong: [Word("q2610_2_2"), Word("q2610_2_3"), Word("q2610_2_4")],
                    picture: 1116, labels: [Word("not_a_fruit"), Word("fruit"), Word("red2"), Word("not_red")]),
                Simple("q2610_3", [L(1, 11)], correct: Word("q2610_3_1"), wrong: [Word("q2610_3_2"), Word("q2610_3_3"), Word("q2610_3_4")],
                    picture: 1117, labels: [Word("not_a_fruit"), Word("fruit"), Word("orange2"), Word("not_orange")])),
            [2611, Choose] = () => Variants(
                Simple("q2611_1", [L(1, 11)], correct: Word("q2611_1_1"), wrong: [Word("q2611_1_2"), Word("q2611_1_3"), Word("q2611_1_4")],
                    picture: 1115, labels: [Word("not_a_fruit"), Word("fruit"), Word("green2"), Word("not_green")]),
                Simple("q2611_2", [L(1, 11)], correct: Word("q2611_2_1"), wrong: [Word("q2611_2_2"), Word("q2611_2_3"), Word("q2611_2_4")],
                    picture: 1116, labels: [Word("not_a_fruit"), Word("fruit"), Word("red2"), Word("not_red")]),
                Simple("q2611_3", [L(1, 11)], correct: Word("q2611_3_1"), wrong: [Word("q2611_3_2"), Word("q2611_3_3"), Word("q2611_3_4")],
                    picture: 1117, labels: [Word("not_a_fruit"), Word("fruit"), Word("orange2"), Word("not_orange")])),
            [2612, Choose] = () => Variants(
                Simple("q2612_1", [L(1, 11)], correct: Word("q2612_1_1"), wrong: [Word("q2612_1_2"), Word("q2612_1_3"), Word("q2612_1_4")],
                    picture: 1115, labels: [Word("not_a_fruit"), Word("fruit"), Word("green2"), Word("not_green")]),
                Simple("q2612_2", [L(1, 11)], correct: Word("q2612_2_1"), wrong: [Word("q2612_2_2"), Word("q2612_2_3"), Word("q2612_2_4")],
                    picture: 1116, labels: [Word("not_a_fruit"), Word("fruit"), Word("red2"), Word("not_red")]),
                Simple("q2612_3", [L(1, 11)], correct: Word("q2612_3_1"), wrong: [Word("q2612_3_2"), Word("q2612_3_3"), Word("q2612_3_4")],
                    picture: 1117, labels: [Word("not_a_fruit"), Word("fruit"), Word("orange2"), Word("not_orange")])),
            [2613, Choose] = () => Variants(
                Simple("q2613_1", [L(1, 11)], correct: Word("q2613_1_1"), wrong: [Word("q2613_1_2"), Word("q2613_1_3"), Word("q2613_1_4")],
                    picture: 1115, labels: [Word("not_a_fruit"), Word("fruit"), Word("green2"), Word("not_green")]),
                Simple("q2613_2", [L(1, 11)], correct: Word("q2613_2_1"), wrong: [Word("q2613_2_2"), Word("q2613_2_3"), Word("q2613_2_4")],
                    picture: 1116, labels: [Word("not_a_fruit"), Word("fruit"), Word("red2"), Word("not_red")]),
                Simple("q2613_3", [L(1, 11)], correct: Word("q2613_3_1"), wrong: [Word("q2613_3_2"), Word("q2613_3_3"), Word("q2613_3_4")],
                    picture: 1117, labels: [Word("not_a_fruit"), Word("fruit"), Word("orange2"), Word("not_orange")])),
            [2614, Choose] = () => Variants(
                Simple("q2614_1", [L(1, 11)], correct: Word("q2614_1_1"), wrong: [Word("q2614_1_2"), Word("q2614_1_3"), Word("q2614_1_4")],
                    picture: 1115, labels: [Word("not_a_fruit"), Word("fruit"), Word("green2"), Word("not_green")]),
                Simple("q2614_2", [L(1, 11)], correct: Word("q2614_2_1"), wrong: [Word("q2614_2_2"), Word("q2614_2_3"), Word("q2614_2_4")],
                    picture: 1116, labels: [Word("not_a_fruit"), Word("fruit"), Word("red2"), Word("not_red")]),
                Simple("q2614_3", [L(1, 11)], correct: Word("q2614_3_1"), wrong: [Word("q2614_3_2"), Word("q2614_3_3"), Word("q2614_3_4")],
                    picture: 1117, labels: [Word("not_a_fruit"), Word("fruit"), Word("orange2"), Word("not_orange")])),
            [2615, Choose] = () => Variants(
                Simple("q2615_1", [L(1, 11)], correct: Word("q2615_1_1"), wrong: [Word("q2615_1_2"), Word("q2615_1_3"), Word("q2615_1_4")],
                    picture: 1118, labels: [Word("triangle"), Word("not_triangle"), Word("blue1"), Word("not_blue1")]),
                Simple("q2615_2", [L(1, 11)], correct: Word("q2615_2_1"), wrong: [Word("q2615_2_2"), Word("q2615_2_3"), Word("q2615_2_4")],
                    picture: 1119, labels: [Word("circle"), Word("not_circle"), Word("yellow1"), Word("not_yellow1")]),
                Simple("q2615_3", [L(1, 11)], correct: Word("q2615_3_1"), wrong: [Word("q2615_3_2"), Word("q2615_3_3"), Word("q2615_3_4")],
                    picture: 1120, labels: [Word("square"), Word("not_square"), Word("red1"), Word("not_red1")])),
            [2616, Either] = () => Variants(
                Simple("q2616_1", [L(6, 14, 2), Is("@x0@+1"), L(22, 30, 2), L(22, 30, 2)], correct: No, wrong: [Yes],
                    picture: 1121, labels: [Word("odd1"), Word("even1"), Word("q2616_3"), Word("q2616_4"), "#@x1@#", "#@x1@+2#",
                        "#@x1@+4#", "#@x1@+6#", "#@x0@#", "#@x0@+2#", "#@x0@+4#", "#@x0@+6#", "#@x2@#", "#@x3@+1#"]),
                Simple("q2616_2", [L(6, 14, 2), Is("@x0@+1"), L(22, 30, 2), L(22, 30, 2)], correct: Yes, wrong: [No],
                    picture: 1122, labels: [Word("odd1"), Word("even1"), Word("q2616_3"), Word("q2616_4"), "#@x1@#", "#@x1@+2#",
                        "#@x1@+4#", "#@x1@+6#", "#@x0@#", "#@x0@+2#", "#@x0@+4#", "#@x0@+6#", "#@x2@#", "#@x3@+1#"])),
        },
        new("S1_C3_U12_L3", 383, [2642, 2643, 2710, 2781, 2800, 2804, 2809])
        {
            [2710, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q2710", Table_title: "q2710_6",
                title_of_first_column: "q2710_5", label: ["q2710_1", "q2710_2", "q2710_3", "q2710_4"],
                Img: ["apple", "banana", "orange", "strawberry"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "D"),
            [2800, ShadeColumns] = () => new Signal_frequency(qus: "q2800", Figure_number: 40, number_object: 4, xlimt: L(2, 11), pic: 1229,
                Figure_title: "q2800_6", Label: ["q2800_2", "q2800_3", "q2800_4", "q2800_5"], Table_title: "q2800_1", increase: false, questionState: "D"),
            [2781, ShadeColumns] = () => new Signal_frequency(qus: "q2781", Figure_number: 41, number_object: 4, xlimt: L(2, 11), pic: 1229,
                Figure_title: "q2781_6", Label: ["q2781_2", "q2781_3", "q2781_4", "q2781_5"], Table_title: "q2781_1", increase: false, questionState: "D"),
            [2804, ShadeColumns] = () => new Signal_frequency(qus: "q2804", Figure_number: 42, number_object: 4, xlimt: L(1, 7),
                pic: 1230, Figure_title: "q2804_1", img: ["freq 5", "freq 6", "freq 7", "freq 8"], nember_pic: 14, questionState: "D"),
            [2809, ShadeColumns] = () => new Signal_frequency(qus: "q2809", Figure_number: 43, number_object: 4, xlimt: L(2, 9), pic: 1234,
                Figure_title: "q2809_6", Label: ["q2809_2", "q2809_3", "q2809_4", "q2809_5"], Table_title: "q2809_1", increase: true, questionState: "D"),
        },
        new("S1_C3_U12_L4", 384, [2624, 2625, 2626, 2627, 2628, 2629, 2630, 2631, 2632, 2633, 2634, 2635, 2636])
        {
            [2636, Fill] = () => new Diagrams(qus_nember: "q2636", pic_number: 425, first_obj: 2, xlim: L(2, 7),
                label: ["blue11", "red11", "green11", "yellow11"], question: 9, table_name: "q2629_5", color: false),
        },
        new("S1_C3_U12_L5", 395, [2639, 2640, 2641, 2810, 2811, 2812])
        {
            [2810, Shade] = () => ShadedPart("q2810", [L(44), L(3, 7)], correct: "#@x1@#"),
            [2811, Shade] = () => ShadedPart("q2811", [L(45), L(3, 7)], correct: "#@x1@#"),
            [2812, Shade] = () => ShadedPart("q2812", [L(46), L(3, 7)], correct: "#0#"),
        },
    ];
}
