/*
 * Fills the third-grade table of questions on fractions, measures, perimeter and chance, keyed by
 * number and way of answering. Its entries are lambdas that build a question when called, and many
 * return Variants, a set of wordings or cases of one question. Entries 6690 to 6693 go through
 * Shaded or AllShaded, which turn a text key, a number of parts and a picture number into a
 * finished question. Pictures 3320 to 3331 are used by both methods, so the part count passed with
 * a picture has to agree in the two: 3320 goes with 3 parts and 3330 with 8 in either.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy3
{
    static readonly Section Grade3 = new()
    {
        // Multiplying and dividing
        [6795, Choose, Write] = () => Simple("q6795",
            [L(4, 9, 2), L(3, 10), Is("@x1@*@x0@").Counted("q6795_1", "q6795_2", "q6795_3"), Is("@x1@*(@x0@+1)").Counted("q6795_11", "q6795_12", "q6795_13")],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 6795, labels: ["#@x2@#", "#@x3@#"]),

        // Parts of a whole
        [6690, ChooseFormula] = () => Variants(
            Shaded("q6690_1", 3, 3320),
            Shaded("q6690_2", 4, 3321),
            Shaded("q6690_3", 6, 3322),
            Shaded("q6690_4", 7, 3323),
            Shaded("q6690_5", 9, 3324),
            Shaded("q6690_6", 10, 3325)),
        [6691, ChooseFormula] = () => Variants(
            Shaded("q6691_1", 4, 3327),
            Shaded("q6691_2", 4, 3328),
            Shaded("q6691_3", 4, 3329),
            Shaded("q6691_4", 8, 3330),
            Shaded("q6691_5", 8, 3331),
            Shaded("q6691_6", 6, 3326)),

        // Fractions and one whole
        [6692, ChooseFormula] = () => Variants(
            AllShaded("q6692_1", 3, 3320),
            AllShaded("q6692_2", 4, 3321),
            AllShaded("q6692_3", 6, 3322),
            AllShaded("q6692_4", 7, 3323),
            AllShaded("q6692_5", 9, 3324),
            AllShaded("q6692_6", 10, 3325)),
        [6693, ChooseFormula] = () => Variants(
            AllShaded("q6693_1", 8, 3332),
            AllShaded("q6693_2", 4, 3327),
            AllShaded("q6693_3", 4, 3328),
            AllShaded("q6693_4", 4, 3329),
            AllShaded("q6693_5", 8, 3330),
            AllShaded("q6693_6", 8, 3331),
            AllShaded("q6693_7", 6, 3326),
            AllShaded("q6693_8", 6, 3334),
            AllShaded("q6693_9", 10, 3333)),

        // Fractions on a line
        [6798, FillWhere] = () => new setting_line_New("q6798", "TFPrefab_729Q", "TFPrefab_729A", 2),

        // Ordering fractions
        [6803, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6803", OneOf([0, 0, 3], [1, 1, 3], [2, 1, 3], [3, 1, 2], [4, 0, 3], [5, 1, 3]),
            "#@x1@#", ["#@x2@#"], widget: 1096, boxes: 2), Index: 0),

        // Kilometres and millimetres
        [6869, Either] = () => Variants(
            Simple("q6869_1", [L(3, 5)], correct: Yes, wrong: [No], picture: 3441, labels: ["##"]),
            Simple("q6869_2", [L(3, 5)], correct: No, wrong: [Yes], picture: 3441, labels: ["##"])),
        [6870, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6870", OneOf([0, 3, 2], [1, 5, 0], [2, 4, 1], [3, 6, 0]), "#@x2@#", [],
            widget: 1112), Index: 0),
        [6871, Either] = () => new ImageChangerSimpleQuestion(Template("q6871", [L(7, 13), L(0, 14)], "##" + Term("q2660_1") + " @x0@ cm",
            ["##" + Term("q2660_1") + " @x0@ m"], picture: 3443), Index: 1),
        [6872, Either] = () => new ImageChangerSimpleQuestion(Template("q6872", [L(1), L(0, 6), L(1, 5)], "##" + Term("q2660_1") + " @x0@ m",
            ["##" + Term("q2660_1") + " @x2@ cm"], picture: 3444), Index: 1),
        [6873, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6873", OneOf([0, 0, 2], [1, 1, 3], [2, 2, 3], [3, 1, 3]), "#@x1@#", ["#@x2@#"],
            widget: 1113, boxes: 2), Index: 0),
        [6874, Either] = () => Variants(
            Simple("q6874_11", [L(2, 5).Counted("q6874_1", "q6874_2", "q6874_3"), L(10, 51, 10), Is("(@x0@*100)-@x1@")],
                correct: Yes, wrong: [No], picture: 3446, labels: ["##"]),
            Simple("q6874_12", [L(2, 5).Counted("q6874_1", "q6874_2", "q6874_3"), L(30, 71, 10), Is("(@x0@*100)+@x1@")],
                correct: No, wrong: [Yes], picture: 3446, labels: ["##"])),
        [6875, Either] = () => Variants(
            Simple("q6875_1", [L(7, 16), Is("@x0@*100"), Is("@x0@*1000")], correct: Word("q6875_11"), wrong: [Word("q6875_12")]),
            Simple("q6875_2", [L(7, 16), Is("@x0@*1000"), Is("@x0@*100")], correct: Word("q6875_12"), wrong: [Word("q6875_11")])),
        [6876, Circle] = () => new WriterPrefabImgChangerLabelSimpleQ2(Template("q6876",
            OneOf([0, 0], [1, 2], [2, 1], [3, 0], [4, 2], [5, 1], [6, 0], [7, 2], [8, 1], [9, 0], [10, 2], [11, 1], [12, 0]), "#@x1@#", [],
            picture: 33002, widget: 1117),
            AllLabels: [["##2 g", "##2000 kg", "##2 kg"], ["##200 g", "##50 kg", "##2000 kg"], ["##5 g", "##5 kg", "##3000 kg"],
                ["##200 kg ", "##5 kg", "##2000 kg"], ["##5 kg", "##2000 kg", "##5 g"], ["##50 g", "##2000 kg", "##20 kg"], ["##400 kg", "##3 kg", "##100 g"],
                ["##20 kg", "##500 g", "##9000 kg"], ["##5000 kg", "##500 g", "##50 kg"], ["##20 g", "##5000 kg", "##2 kg"],
                ["##5000 kg", "##500 g", "##400 kg"], ["##50 kg", "##9000 kg", "##100 g"], ["##8 g", "##5000 kg", "##3 kg"]],
            Index: 0),
        [6883, Choose] = () => Variants(
            Compare("q6883_1", [L(2, 10), L(100, 999), Is("(@x0@*1000)+@x1@")], ">", picture: 3454, labels: ["#@x2@# m", "#@x0@# km"]),
            Compare("q6883_2", [L(2, 10), L(100, 900, 50), Is("(@x0@*1000)+@x1@")], "<", picture: 3454, labels: ["#@x0@# L", "#@x2@# mL"]),
            Compare("q6883_3", [L(3, 10), L(1, 10), L(20, 90), Is("(@x0@*10)+@x2@")], "<", picture: 3454, labels: ["##@x0@ cm, @x1@ mm", "#@x3@# mm"]),
            Compare("q6883_4", [L(3, 10), L(10, 90), L(10, 100), Is("(@x0@*100)+@x1@+@x2@")], ">", picture: 3454, labels: ["#@x3@# cm", "##@x0@ m, @x1@ cm"]),
            Compare("q6883_5", [L(3, 10), L(10, 90), Is("(@x0@*100)+@x1@")], "=", picture: 3454, labels: ["#@x2@# cm", "##@x0@ m, @x1@ cm"])),

        // Grams and kilograms
        [6799, Either] = () => Variants(
            new weightChangeSimpleQuestion(Template("q6799_1", [L(1, 10), Is("@x0@"), Is("@x0@*100")], Word("wrong"), [Word("correct")],
                picture: 3383), index1: 0, index2: 1),
            new weightChangeSimpleQuestion(Template("q6799_2", [L(1, 10), Is("@x0@"), Is("@x0@*100")], Word("correct"), [Word("wrong")],
                picture: 3383), index1: 0, index2: 1)),

        // Litres and millilitres
        [6877, Choose, Write] = () => Simple("q6877", [L(5, 10), L(2, 5), L(100, 551, 50), Is("(@x0@*1000)+(@x1@*1000)+@x2@"),
                Is("(@x0@*100)+(@x1@*100)+@x2@"), Is("(@x0@*10)+(@x1@*10)+@x2@"), Is("@x0@+@x1@+@x2@")],
            correct: "#@x3@#", wrong: ["#@x4@#", "#@x5@#", "#@x6@#"], picture: 3447, labels: ["##@x0@ L", "##@x1@ L", "##@x2@ mL"]),

        // Perimeter
        [6878, Choose, Write] = () => Simple("q6878", [L(20, 31), L(10, 19), Is("(@x0@*2)+(@x1@*2)"), Is("@x0@+@x1@"), Is("@x0@*@x1@"), Is("2+@x0@+@x1@")],
            correct: "#@x2@#", wrong: ["#@x3@#", "#@x4@#", "#@x5@#"], picture: 3448, labels: ["##@x0@ cm", "##@x1@ cm"]),
        [6879, Choose, Write] = () => Variants(
            Simple("q6879_1", [L(11, 19), L(3, 10), Is("(@x0@*2)+(@x1@*2)")],
                correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@-1#", "#@x0@#"], picture: 3450, labels: ["##P=@x2@ m", "##@x0@ m"]),
            Simple("q6879_2", [L(10, 21), Is("4*@x0@")], correct: "#@x0@#", wrong: ["#@x0@+1#", "#@x0@-1#", "#@x1@/2#"],
                picture: 3449, labels: ["##P=@x1@ m", "##@x0@ m"])),

        // Certain, possible, impossible?
        [6694, Choose] = () => Variants(
            Simple("q6694_1", [L(2)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Word("q291_nothing")], picture: 3336),
            Simple("q6694_2", [L(2)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Word("q291_nothing")], picture: 3337),
            Simple("q6694_3", [L(2)], correct: Word("q291_impossible"), wrong: [Word("q291_maybe"), Word("q291_sure"), Word("q291_nothing")], picture: 3337),
            Simple("q6694_4", [L(2)], correct: Word("q291_maybe"), wrong: [Word("q291_sure"), Word("q291_impossible"), Word("q291_nothing")], picture: 3338)),
    };
    /// <summary>Which fraction is shaded, of a shape with so many parts?</summary>
    static SimpleQuestionShowHiddenParts Shaded(string text, int parts, int picture) =>
        new(Template(text, [L(parts), L(1, parts), Is("@x0@+1"), Is("@x1@+1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture,
            [@"##\frac{@x1@}{@x0@}", @"##\frac{@x0@}{@x1@}", @"##\frac{@x3@}{@x0@}", @"##\frac{@x1@}{@x2@}"]), Index: 1);
    static SimpleQuestionShowHiddenParts AllShaded(string text, int parts, int picture) =>
        new(Template(text, [L(parts), L(parts), Is("@x0@+1"), Is("@x0@-1")], "##@l0@", ["##@l1@", "##@l2@", "##@l3@"], picture,
            [@"##\frac{@x1@}{@x0@}", @"##\frac{@x1@}{@x3@}", @"##\frac{@x3@}{@x0@}", @"##\frac{@x1@}{@x2@}"]), Index: 1);
}
