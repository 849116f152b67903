/*
 * Builds one unit's lessons, whose generated questions deal mainly with number patterns, input and
 * output tables, and simple rules. Sequence recipes draw a start and a gap, then derive the
 * following terms from earlier positions in the value list, so the order of that list is part of
 * the logic. Variants holds sibling recipes under one id where the rule itself changes, and there
 * the text key, the correct answer and often the picture have to agree. Ids 314 and 705 are listed
 * under both the third and the fourth lesson.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The 3042 variants add, multiply, subtract and divide in turn, and the correct word must
    /// follow the operation. The last one starts from x0 to the fourth power so that three
    /// divisions stay whole: 4 gives 256, 64, 16, 4. In 3051 the fractions have numerator 0 and
    /// denominator 1, which makes them whole numbers; f0 is negative, so 20 with -5 gives 15. Its
    /// answers "2,0" to "5,0" are row and column, counted from zero, of the computed sums in
    /// textsTable. In 3264 the added amounts 1 to 5 go with pictures 1580 to 1584.
    /// </summary>
    static LessonSet[] Grade4Unit8 =>
    [
        new("S1_C4_U8_L1", 67, [301, 302, 303, 3037, 3038, 3041, 3042, 3043, 3044, 3045])
        {
            // An arithmetic sequence: x0 is the first term, x1 the gap, x2 and x3 the next two
            // terms, x4 the position asked for and x5 the term there. With 20, 3 and position 5
            // the terms run 20, 23, 26 and the answer is 20 + 4 * 3 = 32, while the wrong answers
            // lie one gap away, at 35 and 29. Inserting a value would shift the later positions
            // and break the expressions. Grade5Unit11 holds the same recipe under the same id, so
            // keep the two in step.
            [3038, Choose, Write] = () => Simple("q3038", [L(20, 35).Counted("q3037_1", "q3037_2", "q3037_3"), L(2, 8),
                Is("@x0@+@x1@").Counted("q3037_1", "q3037_2", "q3037_3"), Is("@x2@+@x1@").Counted("q3037_1", "q3037_2", "q3037_3"), L(5, 13),
                Is("@x0@+((@x4@-1)*@x1@)")],
                correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x0@+((@x4@-1)*@x1@)+@x1@#", "#@x0@+((@x4@-1)*@x1@)-@x1@#"],
                picture: 1382, labels: [Word("number_N")]),
            [3041, Choose, Write] = () => Simple("q3041", [L(3, 8).Counted("q3041_1", "q3041_2", "q3041_3"), Is("@x0@"),
                Is("@x0@+@x1@").Counted("q3041_1", "q3041_2", "q3041_3"), Is("@x2@+@x1@").Counted("q3041_1", "q3041_2", "q3041_3"),
                L(5, 13).Counted("q3041_1", "q3041_2", "q3041_3"), Is("(@x4@*@x1@)"), L(20, 31),
                Is("@x0@+((@x6@-1)*@x1@)").Counted("q3041_1", "q3041_2", "q3041_3")],
                correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x0@+((@x4@-1)*@x1@)+@x1@#", "#@x0@+((@x4@-1)*@x1@)-@x1@#"],
                picture: 1384, labels: ["#@x6@+3#"]),
            [3042, Choose] = () => Variants(
                Simple("q3042_A", [L(20, 35), L(2, 6), Is("@x0@+@x1@"), Is("@x2@+@x1@"), Is("@x3@+@x1@")],
                    correct: Word("q2228_1"), wrong: [Word("q2228_2"), Word("q2228_3"), Word("q2228_4")], picture: 1385, labels: ["##"]),
                Simple("q3042_B", [L(2, 6), L(2, 6), Is("@x0@*@x1@"), Is("@x2@*@x1@"), Is("@x3@*@x1@")],
                    correct: Word("q2228_3"), wrong: [Word("q2228_2"), Word("q2228_1"), Word("q2228_4")], picture: 1385, labels: ["##"]),
                Simple("q3042_C", [L(80, 110), L(8, 16), Is("@x0@-@x1@"), Is("@x2@-@x1@"), Is("@x3@-@x1@")],
                    correct: Word("q2228_2"), wrong: [Word("q2228_1"), Word("q2228_3"), Word("q2228_4")], picture: 1385, labels: ["##"]),
                Simple("q3042_D", [L(4, 8), Is("@x0@*@x0@*@x0@*@x0@"), Is("@x1@/@x0@"), Is("@x2@/@x0@"), Is("@x3@/@x0@")],
                    correct: Word("q2228_14"), wrong: [Word("q2228_12"), Word("q2228_11"), Word("q2228_13")], picture: 1385, labels: ["##"])),
            [3043, Choose, Write] = () => Simple("q3043", [L(20, 35), L(2, 8), Is("@x0@+@x1@"), Is("@x2@+@x1@"), L(5, 13), Is("@x0@+((@x4@-1)*@x1@)")],
                correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x0@+((@x4@-1)*@x1@)+@x1@#", "#@x0@+((@x4@-1)*@x1@)-@x1@#"],
                picture: 1385, labels: [Word("number_N")]),
            [3044, Choose, Write] = () => Simple("q3044", [L(3, 8), Is("@x0@").Counted("q3041_1", "q3041_2", "q3041_3"),
                Is("@x0@+@x1@").Counted("q3041_1", "q3041_2", "q3041_3"), Is("@x2@+@x1@").Counted("q3041_1", "q3041_2", "q3041_3"),
                L(5, 13).Counted("q3041_1", "q3041_2", "q3041_3"), Is("(@x4@*@x1@)")],
                correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x0@+((@x4@-1)*@x1@)+@x1@#", "#@x0@+((@x4@-1)*@x1@)-@x1@#"],
                picture: 1386, labels: ["#@x5@+3#"]),
        },
        new("S1_C4_U8_L2", 68, [304, 305, 726, 727, 728, 729, 3046, 3047, 3048, 3049, 3050, 3051, 3052, 3053, 3054, 3055, 3056, 3057, 3058, 3059, 3165])
        {
            [3051, FillTable] = () => new TableFractionQuestion(Template("q3051", [], "2,0", ["3,0", "4,0", "5,0"],
                boxes: 4, fractions: [F(L(-12, -4), 0, 1), F(14..25, 0, 1), F(25..40, 0, 1), F(40..56, 0, 1), F(58..71, 0, 1)]),
                textsTable: [[""], [Term("table_out"), Term("table_in")], ["#@f1@ + @f0@#", "@f1@"],
                    ["#@f2@ + @f0@#", "@f2@"], ["#@f3@ + @f0@#", "@f3@"], ["#@f4@ + @f0@#", "@f4@"]],
                inTextBoxs: true),
        },
        new("S1_C4_U8_L3", 69, [306, 307, 313, 314, 705, 3102, 3103, 3104, 3105, 3106, 3107, 3108, 3263, 3264])
        {
            [3264, Choose, Write] = () => Variants(
                Simple("q3264_1", [L(4, 12)], correct: "#@x0@ + 1#", wrong: ["#@x0@ + 2#", "#@x0@ + 3#", "#@x0@#"],
                    picture: 1580, labels: [Word("column1"), Word("column2"), Word("column3")]),
                Simple("q3264_2", [L(4, 12)], correct: "#@x0@ + 2#", wrong: ["#@x0@ + 3#", "#@x0@ + 4#", "#@x0@+1#"],
                    picture: 1581, labels: [Word("column1"), Word("column2"), Word("column3")]),
                Simple("q3264_3", [L(4, 12)], correct: "#@x0@ + 3#", wrong: ["#@x0@ + 2#", "#@x0@ + 4#", "#@x0@+1#"],
                    picture: 1582, labels: [Word("column1"), Word("column2"), Word("column3")]),
                Simple("q3264_4", [L(4, 12)], correct: "#@x0@ + 4#", wrong: ["#@x0@ + 5#", "#@x0@ + 3#", "#@x0@+2#"],
                    picture: 1583, labels: [Word("column1"), Word("column2"), Word("column3")]),
                Simple("q3264_5", [L(4, 12)], correct: "#@x0@ + 5#", wrong: ["#@x0@ + 6#", "#@x0@ + 3#", "#@x0@+4#"],
                    picture: 1584, labels: [Word("column1"), Word("column2"), Word("column3")])),
        },
        new("S1_C4_U8_L4", 70, [314, 315, 704, 705, 730, 3060, 3061, 3062, 3063, 3064, 3065, 3066, 3067, 3068, 3069, 3070, 3071, 3072, 3073, 3074, 3075, 3076,
            3077, 3078, 3079, 3080, 3081, 3082, 3083, 3084, 3085, 3086, 3087, 3088, 3089])
        {
            [3067, Choose, Write] = () => Simple("q3067", [L(2, 8), L(2, 11)],
                correct: "#@x1@*@x0@#", wrong: ["#@x0@+@x1@#", "#@x0@+@x1@+2#", "#@x1@*@x0@#"], picture: 938, labels: ["##y × @x1@", "##y = @x0@"]),
            [3085, Choose] = () => Simple("q3085", [L(10, 30)], correct: "##@x0@ + y", wrong: ["##@x0@ - y", "##@x0@ ÷ y", "##@x0@ × y"], picture: 1394),
            [3086, Choose, Write] = () => Simple("q3086", [L(10, 30), L(5, 13)],
                correct: "#@x0@+@x1@#", wrong: ["#@x1@+@x1@#", "#@x0@+@x1@#", "#@x0@*@x1@#"], picture: 1394, labels: ["##y = @x1@ "]),
        },
        new("S1_C4_U8_L5", 396, [3090, 3091, 3092, 3093, 3094, 3095, 3096, 3097, 3098, 3099, 3100, 3101]),
    ];
}
