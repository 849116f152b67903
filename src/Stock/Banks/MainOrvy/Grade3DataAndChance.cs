/*
 * Builds the data-and-chance questions: outcomes, probability tables, tally marks, pictograms and
 * certainty. Invoking an entry's lambda either constructs a topic class or goes through Simple,
 * Boxes or ShadedPart, which take variables, answers and labels as templates. Cell and the
 * three-argument NumberCell both end in the five-argument NumberCell, which derives the wrong
 * letters and calls Simple; NumberCard calls Simple directly. Templates refer to variables and
 * labels by position, so the order inside those lists is part of each question's meaning.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    static readonly Section Grade3DataAndChance = new()
    {
        // Possible outcomes
        [2599, Choose] = () => Variants(
            Simple("q2599_1", [L(1, 11)], correct: Word("q2599_a"), wrong: [Word("q2599_b"), Word("q2599_c"), Word("q2599_d")], picture: 1108),
            Simple("q2599_2", [L(1, 11)], correct: Word("q2599_e"), wrong: [Word("q2599_f"), Word("q2599_g"), Word("q2599_h")], picture: 1109),
            Simple("q2599_3", [L(1, 11)], correct: Word("q2599_i"), wrong: [Word("q2599_j"), Word("q2599_k"), Word("q2599_l")], picture: 1110),
            Simple("q2599_4", [L(1, 11)], correct: Word("q2599_m"), wrong: [Word("q2599_n"), Word("q2599_p"), Word("q2599_q")], picture: 1111)),
        [2600, Choose, Write] = () => Variants(
            Simple("q2600_a", [], correct: "##5", wrong: ["##3", "##2", "##8"], picture: 1112),
            Simple("q2600_b", [], correct: "##6", wrong: ["##4", "##2", "##10"], picture: 1113)),
        [2601, Choose, Write] = () => Variants(
            Simple("q2601_a", [], correct: "##2", wrong: ["##3", "##4", "##5"], picture: 1112),
            Simple("q2601_b", [], correct: "##2", wrong: ["##4", "##6", "##5"], picture: 1113)),
        [2602, Choose] = () => Variants(
            Simple("q2602_a", [], correct: Word("q2602_1"), wrong: [Word("q2602_2"), Word("q2602_3"), Word("q2602_4")], picture: 3385),
            Simple("q2602_b", [], correct: Word("q2602_5"), wrong: [Word("q2602_6"), Word("q2602_7"), Word("q2602_8")], picture: 3384)),
        [2603, Choose, Write] = () => Variants(
            Simple("q2603_a", [], correct: "##3", wrong: ["##5", "##2", "##4"], picture: 1112),
            Simple("q2603_b", [], correct: "##4", wrong: ["##6", "##2", "##3"], picture: 1113)),
        [2604, Choose, Write] = () => Variants(
            Simple("q2604_a", [], correct: "##8", wrong: ["##6", "##5", "##10"], picture: 1112),
            Simple("q2604_b", [], correct: "##10", wrong: ["##8", "##6", "##12"], picture: 1113)),
        [2605, Choose] = () => Simple("q2605", [], correct: Word("q2605_4"), wrong: [Word("q2605_5"), Word("q2605_6"), Word("q2605_7")], picture: 1114),
        [2606, Choose] = () => Simple("q2606", [], correct: Word("q2606_1"), wrong: [Word("q2606_2"), Word("q2606_3"), Word("q2606_4")], picture: 1114),
        [2607, Choose] = () => Simple("q2607", [], correct: Word("q2607_1"), wrong: [Word("q2607_2"), Word("q2607_3"), Word("q2607_4")], picture: 1114),
        [2608, Choose] = () => Simple("q2608", [], correct: Word("q2608_1"), wrong: [Word("q2608_2"), Word("q2608_3"), Word("q2608_4")], picture: 1114),
        [2609, Choose] = () => Simple("q2609", [], correct: Word("q2609_1"), wrong: [Word("q2609_2"), Word("q2609_3"), Word("q2609_4")], picture: 1114),
        [2617, Choose] = () => new Probability("q2617", "qImg_1123", 1, 9, 2, "q2617_4", 3,
            "q2617_5", 4, "q2617_6", 0, "nothing", ["q2617_1", "q2617_2", "q2617_3", "nothing"]),
        [2618, Choose] = () => Variants(
            NumberCard("q2618_1", "@x2@+@x3@", "q2618_7"),
            NumberCard("q2618_2", "@x0@+@x3@", "q2618_6"),
            NumberCard("q2618_3", "@x2@-@x3@", "q2618_8")),
        [2622, Fill] = () => Variants(
            Boxes("q2622_1", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                answers: ["##@l3@", "##@l5@", "##@l4@"], labels: [.. Words("q2622", "6 4 5"), "#@x4@#", "#@x6@#", "#@x5@#"]),
            Boxes("q2622_2", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                answers: ["##@l4@", "##@l3@", "##@l5@"], labels: [.. Words("q2622", "6 4 5"), "#@x5@#", "#@x4@#", "#@x6@#"]),
            Boxes("q2622_3", 424, [L(60, 101, 10), L(10, 41, 10), Is("@x0@"), L(1, 10, 2), Is("@x0@-@x1@+@x3@"), Is("@x0@-@x1@"), Is("@x0@+@x1@")],
                answers: ["##@l5@", "##@l4@", "##@l3@"], labels: [.. Words("q2622", "6 4 5"), "#@x6@#", "#@x5@#", "#@x4@#"])),

        // Probability
        [2610, Choose] = () => Variants(Cell("q2610_1", 1115, 'A'), Cell("q2610_2", 1116, 'A'), Cell("q2610_3", 1117, 'B')),
        [2611, Choose] = () => Variants(Cell("q2611_1", 1115, 'B'), Cell("q2611_2", 1116, 'B'), Cell("q2611_3", 1117, 'C')),
        [2612, Choose] = () => Variants(Cell("q2612_1", 1115, 'C'), Cell("q2612_2", 1116, 'C'), Cell("q2612_3", 1117, 'A')),
        [2613, Choose] = () => Variants(Cell("q2613_1", 1115, 'D'), Cell("q2613_2", 1116, 'D'), Cell("q2613_3", 1117, 'D')),
        [2614, Choose] = () => Variants(Cell("q2614_1", 1115, 'B'), Cell("q2614_2", 1116, 'A'), Cell("q2614_3", 1117, 'C')),
        [2615, Choose] = () => Variants(Cell("q2615_1", 1118, 'A'), Cell("q2615_2", 1119, 'C'), Cell("q2615_3", 1120, 'B')),
        [2616, Either] = () => Variants(
            Simple("q2616_1", [L(6, 14, 2), Is("@x0@+1"), L(22, 30, 2), L(22, 30, 2)], correct: No, wrong: [Yes],
                picture: 1121, labels: [Word("odd1"), Word("even1"), Word("q2616_3"), Word("q2616_4"), "#@x1@#", "#@x1@+2#",
                    "#@x1@+4#", "#@x1@+6#", "#@x0@#", "#@x0@+2#", "#@x0@+4#", "#@x0@+6#", "#@x2@#", "#@x3@+1#"]),
            Simple("q2616_2", [L(6, 14, 2), Is("@x0@+1"), L(22, 30, 2), L(22, 30, 2)], correct: Yes, wrong: [No],
                picture: 1122, labels: [Word("odd1"), Word("even1"), Word("q2616_3"), Word("q2616_4"), "#@x1@#", "#@x1@+2#",
                    "#@x1@+4#", "#@x1@+6#", "#@x0@#", "#@x0@+2#", "#@x0@+4#", "#@x0@+6#", "#@x2@#", "#@x3@+1#"])),
        [2619, Choose] = () => new Probability("q2619", "qImg_1125", 1, 10, 1, "q2619_2", 2, "q2619_3",
            2, "q2619_4", 5, "q2619_5", ["circle", "not_circle", "yellow1", "not_yellow1"]),
        [2620, Choose] = () => Variants(
            NumberCell("q2620_1", "@x0@-@x1@", 'A'),
            NumberCell("q2620_2", "@x0@+@x1@", 'C'),
            NumberCell("q2620_3", "@x0@-@x1@-1", 'B'),
            NumberCell("q2620_4", "@x0@+@x1@-1", 'D')),
        [2621, Fill] = () => Variants(
            Boxes("q2621_1", 423, [L(400, 701, 100), L(100, 300, 2), Is("@x0@+@x1@-1"), Is("@x0@+@x1@"), Is("@x0@-@x1@"), Is("@x0@-@x1@-7")],
                answers: ["##@l6@", "##@l7@", "##@l4@", "##@l5@"],
                labels: [Word("even1"), Word("odd1"), Word("q2620_5"), Word("q2620_6"), "#@x5@#", "#@x2@#", "#@x4@#", "#@x3@#"]),
            Boxes("q2621_2", 423, [L(400, 701, 100), L(100, 300, 2), Is("@x0@+@x1@-3"), Is("@x0@+@x1@"), Is("@x0@-@x1@"), Is("@x0@-@x1@-1")],
                answers: ["##@l5@", "##@l6@", "##@l7@", "##@l4@"],
                labels: [Word("even1"), Word("odd1"), Word("q2620_5"), Word("q2620_6"), "#@x2@#", "#@x4@#", "#@x3@#", "#@x5@#"]),
            Boxes("q2621_3", 423, [L(400, 701, 100), L(100, 300, 2), Is("@x0@+@x1@-7"), Is("@x0@+@x1@"), Is("@x0@-@x1@"), Is("@x0@-@x1@-3")],
                answers: ["##@l6@", "##@l4@", "##@l5@", "##@l7@"],
                labels: [Word("even1"), Word("odd1"), Word("q2620_5"), Word("q2620_6"), "#@x3@#", "#@x5@#", "#@x4@#", "#@x2@#"])),

        // Tally marks
        [2642, Fill] = () => new Signals("q2642", 426, 2, 4, L(2, 11), "q2642_1", ["q2642_2", "q2642_3", "q2642_4", "q2642_5"]),
        [2643, Fill] = () => new Signals("q2643", 426, 2, 4, L(2, 11), "q2643_1", ["q2643_2", "q2643_3", "q2643_4", "q2643_5"]),
        [2710, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q2710", Table_title: "q2710_6",
            title_of_first_column: "q2710_5", label: ["q2710_1", "q2710_2", "q2710_3", "q2710_4"],
            Img: ["apple", "banana", "orange", "strawberry"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "H"),
        [2781, ShadeColumns] = () => new Signal_frequency(qus: "q2781", Figure_number: 41, number_object: 4, xlimt: L(1, 7), pic: 1229,
            Figure_title: "q2781_6", Label: ["q2781_2", "q2781_3", "q2781_4", "q2781_5"], Table_title: "q2781_1", increase: false, questionState: "H"),
        [2800, ShadeColumns] = () => new Signal_frequency(qus: "q2800", Figure_number: 40, number_object: 4, xlimt: L(1, 7), pic: 1229,
            Figure_title: "q2800_6", Label: ["q2800_2", "q2800_3", "q2800_4", "q2800_5"], Table_title: "q2800_1", increase: false, questionState: "H"),
        [2804, ShadeColumns] = () => new Signal_frequency(qus: "q2804", Figure_number: 42, number_object: 4, xlimt: L(1, 7),
            pic: 1230, Figure_title: "q2804_1", img: ["freq 5", "freq 6", "freq 7", "freq 8"], nember_pic: 14, questionState: "H"),
        [2809, ShadeColumns] = () => new Signal_frequency(qus: "q2809", Figure_number: 43, number_object: 4, xlimt: L(2, 9), pic: 1234,
            Figure_title: "q2809_6", Label: ["q2809_2", "q2809_3", "q2809_4", "q2809_5"], Table_title: "q2809_1", increase: true, questionState: "H"),

        // Pictograms
        [2624, Choose] = () => new Diagrams("q2624", 1127, 1, L(2, 8), ["q2624_1", "q2624_2", "q2624_3", "q2624_4"], 1, "q2624_5", false),
        [2625, Choose] = () => new Diagrams("q2625", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 2, "q2625_5", false),
        [2626, Choose] = () => new Diagrams("q2626", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 1, "q2625_5", false),
        [2627, Choose] = () => new Diagrams("q2627", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 6, "q2625_5", false),
        [2628, Choose, Write] = () => new Diagrams("q2628", 1129, 1, L(2, 7), ["q2625_1", "q2625_2", "q2625_3", "q2625_4"], 4, "q2625_5", false),
        [2629, Choose, Write] = () => new Diagrams("q2629", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 7, "q2629_5", false),
        [2630, Choose, Write] = () => new Diagrams("q2630", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 3, "q2629_5", false),
        [2631, Choose, Write] = () => new Diagrams("q2631", 1128, 1, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 5, "q2629_5", false),
        [2632, Choose] = () => new Diagrams("q2632", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 1, "q2632_1", true),
        [2633, Choose, Write] = () => new Diagrams("q2633", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 3, "q2632_1", true),
        [2634, Choose, Write] = () => new Diagrams("q2634", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 5, "q2632_1", true),
        [2635, Choose, Write] = () => new Diagrams("q2635", 1130, 1, L(2, 7), ["blue11", "red11", "green11", "yellow11"], 4, "q2632_1", true),
        [2636, Fill] = () => new Diagrams("q2636", 425, 2, L(2, 10), ["q2629_1", "q2629_2", "q2629_3", "q2629_4"], 9, "q2629_5", false),

        // Certain, possible, impossible?
        [2639, Choose] = () => new Lesson5_1_u12("q2639", 1131, L(3, 6), 4, ["red2", "blue2", "yellow2", "green2"]),
        [2640, Choose] = () => new Lesson5_1_u12("q2640", 1132, L(3, 6), 4, ["pink1", "blue1", "yellow1", "green1"]),
        [2641, Choose] = () => new Lesson5_1_u12("q2641", 1133, L(3, 6), 4, ["pink2", "blue2", "yellow2", "black2"]),
        [2810, Shade] = () => ShadedPart("q2810", [L(44), L(3, 7)], correct: "#@x1@#"),
        [2811, Shade] = () => ShadedPart("q2811", [L(45), L(3, 7)], correct: "#@x1@#"),
        [2812, Shade] = () => ShadedPart("q2812", [L(46), L(3, 7)], correct: "#@x1@#"),
    };
    /// <summary>One of the four lettered cells of a table.</summary>
    static SimpleQuestion Cell(string text, int table, char cell) => NumberCell(text, [], [], table, cell);
    /// <summary>Even or odd, less or greater than x0?</summary>
    static SimpleQuestion NumberCell(string text, string number, char cell) =>
        NumberCell(text, [L(400, 701, 100), L(100, 300, 2), Is(number)], [Word("even1"), Word("odd1"), Word("q2620_5"), Word("q2620_6"), "#@x2@#"], 1126, cell);
    /// <summary>
    /// Makes the given letter correct and the rest of ABCD wrong: 'B' yields ##B against ##A, ##C
    /// and ##D. The letter must be an upper-case one of these four, because the comparison is
    /// case-sensitive and another character would leave four wrong choices. The shorter overload
    /// supplies table 1126 and the tested number as x2. With x0=500 and x1=120, entry 2620 asks
    /// about 380 for A, 379 for B, 620 for C and 619 for D, so its letters encode parity and side
    /// of x0.
    /// </summary>
    static SimpleQuestion NumberCell(string text, Variables vars, string[] labels, int table, char cell) =>
        Simple(text, vars, correct: $"##{cell}",
            wrong: [.. "ABCD".Where(other => other != cell).Select(other => $"##{other}")], picture: table, labels: labels);

    /// <summary>A number that is at least x0, at most x2, or between them.</summary>
    static SimpleQuestion NumberCard(string text, string number, string box) =>
        Simple(text, [L(60, 101, 10), L(10, 41, 10), Is("@x0@-@x1@"), L(2, 10, 2)],
            correct: Word(box), wrong: [.. new[] { "q2618_6", "q2618_7", "q2618_8" }.Where(other => other != box).Select(Word), Neither],
            picture: 1124, labels: [$"#{number}#"]);
}
