/*
 * Defines four lessons and gives some of their questions a form that takes precedence over the
 * bank's. A form that only calls Banks.Build keeps the bank's question and changes just the ways
 * of answering, since getQuestionsAnswerTypes looks at the form first. The others build averages
 * from variables, or a choice of words, anew at every call of getQuestions.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    static LessonSet[] Grade5Unit10 =>
    [
        new("S1_C5_U10_L1", 6, [77, 81, 82, 83, 84, 87, 88, 94, 3015, 3016, 3017, 3018, 3019, 3020, 3021, 3022, 3029])
        {
            // With 8, 12, 16 and 16 the answer is 52 / 4 = 13. Four wrong answers leave out one
            // value but still divide by 4, such as 36 / 4 = 9; the fifth divides the full sum by
            // 2.
            [77, Choose, Write] = () => Simple("q77", [L(8, 20, 4), L(8, 20, 4), L(8, 20, 4), L(8, 20, 4)],
                correct: "(@x0@ + @x1@ + @x2@ + @x3@) / 4", wrong: ["((@x0@ + @x1@ + @x2@) / 4)", "((@x0@ + @x1@ + @x3@) / 4)",
                    "((@x0@ + @x2@ + @x3@) / 4)", "((@x1@ + @x2@ + @x3@) / 4)", "((@x0@ + @x1@ + @x2@ + @x3@) / 2)"],
                formulas: true),
            [3020, Choose, Write] = () => Simple("q3020", [L(4, 13, 2), L(3, 13, 2), L(1, 11), L(2, 10), L(5, 13), Is("6-((@x0@+@x1@+@x2@+@x3@+@x4@)%6)")],
                correct: "#(@x0@+@x1@+@x2@+@x3@+@x4@+@x5@)/6#",
                wrong: ["#(@x0@+@x1@+@x2@+@x3@+@x4@+@x5@)/5#", "#(@x0@+@x1@+@x2@+@x3@+@x4@)/3#", "#(@x0@+@x1@+@x3@+@x4@+@x5@)#"],
                picture: 1369, labels: [Word("q3020_1"), "##@x0@, @x1@, @x2@, @x3@, @x4@, @x5@"], formulas: true),
            [3021, Choose, Write] = () => Simple("q3021", [L(1, 6), L(1, 6), L(40, 80, 5), Is("@x2@-@x0@"), L(40, 80, 5),
                    Is("@x2@+@x1@"), L(40, 80, 5), Is("@x2@+@x0@"), L(40, 80, 5), Is("@x2@-@x1@"), L(40, 80, 5)],
                correct: "#(@x3@+@x5@+@x7@+@x9@+@x10@)/5#",
                wrong: ["#(@x3@+@x5@+@x7@+@x9@+@x10@)#", "#(@x3@+@x5@+@x7@+@x9@+@x10@)/5-10#", "#(@x3@+@x5@+@x7@+@x9@+@x10@)/4#"],
                picture: 1369, labels: [Word("q3021_1"), "##@x3@, @x5@, @x7@, @x9@, @x10@ "], formulas: true),
        },
        new("S1_C5_U10_L2", 7, [89, 90, 91, 93, 108, 3140, 3141, 3142, 3143, 3144, 3146, 3147, 3149])
        {
            [3141, Choose] = () => Banks.Build(3141),
            [3142, Choose] = () => Banks.Build(3142),
            [3143, Choose] = () => Banks.Build(3143),
            [3144, Choose, Write] = () => Banks.Build(3144),
            [3147, Choose] = () => Banks.Build(3147),
            [3149, Choose] = () => Variants(
                Simple("q3149_1", [L(16, 41)],
                    correct: Word("q3149_10"), wrong: [Word("q3149_7"), Word("q3149_8"), Word("q3149_9"), Word("q3149_6"), Word("q3149_11")]),
                Simple("q3149_2", [L(16, 41)],
                    correct: Word("q3149_9"), wrong: [Word("q3149_7"), Word("q3149_8"), Word("q3149_10"), Word("q3149_6"), Word("q3149_11")]),
                Simple("q3149_3", [L(16, 41)],
                    correct: Word("q3149_6"), wrong: [Word("q3149_7"), Word("q3149_8"), Word("q3149_10"), Word("q3149_9"), Word("q3149_11")]),
                Simple("q3149_4", [L(16, 41)],
                    correct: Word("q3149_8"), wrong: [Word("q3149_7"), Word("q3149_6"), Word("q3149_10"), Word("q3149_9"), Word("q3149_11")]),
                Simple("q3149_5", [L(16, 41)],
                    correct: Word("q3149_7"), wrong: [Word("q3149_8"), Word("q3149_6"), Word("q3149_10"), Word("q3149_9"), Word("q3149_11")]),
                Simple("q3149_12", [L(16, 41)],
                    correct: Word("q3149_13"), wrong: [Word("q3149_8"), Word("q3149_7"), Word("q3149_10"), Word("q3149_9"), Word("q3149_11")])),
        },
        new("S1_C5_U10_L3", 8, [96, 97, 98, 99, 100, 101, 107, 3129, 3130, 3131, 3133, 3135])
        {
            [3131, Fill] = () => Banks.Build(3131),
        },
        new("S1_C5_U10_L4", 9, [103, 703, 3242, 3243, 3244, 3245, 3246, 3247, 3248, 3249, 3250, 3251]),
    ];
}
