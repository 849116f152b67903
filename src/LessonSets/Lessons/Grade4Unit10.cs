/*
 * Builds the lesson sets of one grade 4 unit on data, multiples and chance, with lambdas that
 * create questions on demand. HousesByMonth serves 736 and 737, and Multiples serves 3207 and
 * 3210, where the user fills boxes that are checked by a condition instead of fixed answers. For
 * 3207 with x0 = 2, x1 is 3, the lower limit x2 is 20 and x3 is 24, so the example answer is 24,
 * 48, 72, 96, 120, 144. Basing the example on x3 works because x3 contains both numbers as factors
 * and exceeds x2 throughout the range.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// Question 3208 uses OneOf because the range of x1 depends on the factor, so each factor from
    /// 2 to 5 gets its own variable list. Factor 4 with x1 = 3 gives x3 = 12 and x4 = 16. Boxes 0
    /// and 1 must divide 12, boxes 1 and 2 must divide 16, and each must be a whole number above 3;
    /// the example 12, 4, 16 passes. Questions 3191 to 3193 draw on one pool of q3191 words with a
    /// different one correct each time, so editing a word affects all three. The same holds for
    /// 3212 to 3214.
    /// </summary>
    static LessonSet[] Grade4Unit10 =>
    [
        new("S1_C4_U10_L1", 57, [279, 281, 724, 725, 3167, 3170, 3176, 3177, 3186])
        {
            // Variables are numbered by position, and L(47) takes index 0, so the values start at
            // x1. Here and in 3176 the later ones are offsets from x1: x1 = 4 gives 4, 5, 6, 7. In
            // 3170 and 3177 each adds 5 to the one before: x1 = 115 gives 115, 120, 125, 130.
            // Every Is refers to a lower index, so inserting or moving an entry means renumbering
            // the expressions after it. The digit strings are trailing arguments, and their number
            // differs between questions, six here and four in 3170.
            [3167, ShadeColumns] = () => MainOrvy.DotPlots("q3167", [L(47), L(1, 7), Is("@x1@+1"), Is("@x1@+2"),
                Is("@x1@+3")], "42412332143421", "414113321434234", "1231431214232414", "1341232144341", "1231431314233414", "1342232134342"),
            [3170, ShadeColumns] = () => MainOrvy.DotPlots("q3170", [L(47), L(110, 131, 5), Is("@x1@+5"), Is("@x2@+5"),
                Is("@x3@+5")], "42412332243421", "12213331143423", "42414312141213", "33412111343414"),
            [3176, ShadeColumns] = () => MainOrvy.DotPlots("q3176", [L(47), L(1, 7), Is("@x1@+1"), Is("@x1@+2"),
                Is("@x1@+3")], "42412332143421421", "423414113321434234", "12314312142324141", "13412321443411231", "431312311423341414", "32134223213434232"),
            [3177, ShadeColumns] = () => MainOrvy.DotPlots("q3177", [L(47), L(15, 31, 5), Is("@x1@+5"), Is("@x2@+5"),
                Is("@x3@+5")], "424123322434", "122331143423", "414312141213", "332111343414"),
        },
        new("S1_C4_U10_L2", 58, [282, 286, 731, 732, 733, 734, 735, 736, 737, 738, 739])
        {
            [286, Choose, Write] = () => Simple("q286", [L(6, 11), L(1, 4)], correct: "@x0@ - @x1@", wrong: ["@x0@", "@x0@ - @x1@ - 2", "@x0@ + @x1@"]),
            [736, Choose] = () => HousesByMonth("q736", "min_0", ["min_1", "min_2", "min_3"]),
            [737, Choose] = () => HousesByMonth("q737", "min_4", ["min_1", "min_2", "min_3"]),
        },
        new("S1_C4_U10_L3", 59, [287, 288, 740, 741, 742, 743, 744, 745, 746, 747, 748, 3191, 3192, 3193, 3207, 3208, 3210, 3211, 3212, 3213, 3214, 3215,
            3216, 3217])
        {
            [3191, Choose] = () => Variants(
                Simple("q3191_1", [L(0)], correct: Word("q3191_151"), wrong: [Word("q3191_141"), Word("q3191_131"), Word("q3191_16")],
                    picture: 1468, labels: [Word("q3191_11"), Word("q3191_12"), Word("q3191_13"), Word("q3191_14"), Word("q3191_15")]),
                Simple("q3191_2", [L(0)], correct: Word("q3191_251"), wrong: [Word("q3191_231"), Word("q3191_241"), Word("q3191_26")],
                    picture: 1468, labels: [Word("q3191_21"), Word("q3191_22"), Word("q3191_23"), Word("q3191_24"), Word("q3191_25")]),
                Simple("q3191_3", [L(0)], correct: Word("q3191_351"), wrong: [Word("q3191_331"), Word("q3191_36"), Word("q3191_341")],
                    picture: 1468, labels: [Word("q3191_31"), Word("q3191_32"), Word("q3191_33"), Word("q3191_34"), Word("q3191_35")]),
                Simple("q3191_4", [L(0)], correct: Word("q3191_451"), wrong: [Word("q3191_46"), Word("q3191_431"), Word("q3191_441")],
                    picture: 1468, labels: [Word("q3191_41"), Word("q3191_42"), Word("q3191_43"), Word("q3191_44"), Word("q3191_45")])),
            [3192, Choose] = () => Variants(
                Simple("q3192_1", [L(0)], correct: Word("q3191_141"), wrong: [Word("q3191_16"), Word("q3191_131"), Word("q3191_151")],
                    picture: 1468, labels: [Word("q3191_11"), Word("q3191_12"), Word("q3191_13"), Word("q3191_14"), Word("q3191_15")]),
                Simple("q3192_2", [L(0)], correct: Word("q3191_241"), wrong: [Word("q3191_251"), Word("q3191_26"), Word("q3191_231")],
                    picture: 1468, labels: [Word("q3191_21"), Word("q3191_22"), Word("q3191_23"), Word("q3191_24"), Word("q3191_25")]),
                Simple("q3192_3", [L(0)], correct: Word("q3191_331"), wrong: [Word("q3191_341"), Word("q3191_36"), Word("q3191_351")],
                    picture: 1468, labels: [Word("q3191_31"), Word("q3191_32"), Word("q3191_33"), Word("q3191_34"), Word("q3191_35")]),
                Simple("q3192_4", [L(0)], correct: Word("q3191_441"), wrong: [Word("q3191_451"), Word("q3191_46"), Word("q3191_431")],
                    picture: 1468, labels: [Word("q3191_41"), Word("q3191_42"), Word("q3191_43"), Word("q3191_44"), Word("q3191_45")])),
            [3193, Choose] = () => Variants(
                Simple("q3193_1", [L(0)], correct: Word("q3191_131"), wrong: [Word("q3191_151"), Word("q3191_16"), Word("q3191_141")],
                    picture: 1468, labels: [Word("q3191_11"), Word("q3191_12"), Word("q3191_13"), Word("q3191_14"), Word("q3191_15")]),
                Simple("q3193_2", [L(0)], correct: Word("q3191_231"), wrong: [Word("q3191_251"), Word("q3191_26"), Word("q3191_241")],
                    picture: 1468, labels: [Word("q3191_21"), Word("q3191_22"), Word("q3191_23"), Word("q3191_24"), Word("q3191_25")]),
                Simple("q3193_3", [L(0)], correct: Word("q3191_341"), wrong: [Word("q3191_351"), Word("q3191_36"), Word("q3191_331")],
                    picture: 1468, labels: [Word("q3191_31"), Word("q3191_32"), Word("q3191_33"), Word("q3191_34"), Word("q3191_35")]),
                Simple("q3193_4", [L(0)], correct: Word("q3191_431"), wrong: [Word("q3191_451"), Word("q3191_46"), Word("q3191_441")],
                    picture: 1468, labels: [Word("q3191_41"), Word("q3191_42"), Word("q3191_43"), Word("q3191_44"), Word("q3191_45")])),
            [3207, FillWhere] = () => Multiples("q3207", other: "@x0@+1"),
            [3208, FillWhere] = () => BoxesWhere("q3208", 467, boxes: 3,
                OneOf([.. Enumerable.Range(2, 4).Select<int, Variables>(factor => [L(factor), L(1, factor), Is("@x1@"), Is("@x0@*@x1@"), Is("@x0@*(@x1@+1)")])]),
                condition: "##" + string.Join('!', "ModZero,@x3@,@b0@", "ModZero,@x3@,@b1@", "ModZero,@x4@,@b1@", "ModZero,@x4@,@b2@",
                    string.Join('!', Enumerable.Range(0, 3).Select(box => $"@b{box}@>@x1@!@b{box}@isInt"))),
                example: "##@x3@!@x0@!@x4@", labels: Words("q3208", "a b c")),
            [3210, FillWhere] = () => Multiples("q3210", other: "@x0@+2"),
            [3211, Either] = () => Variants(
                Simple("q3211_1", [L(3, 10), L(35, 111)], correct: Word("q3211_6"), wrong: [Word("q3211_7")],
                    picture: 1502, labels: [Word("q3211_9"), Word("q3211_8"), Word("q3211_5"), Word("q3211_3"), Word("q3211_4")]),
                Simple("q3211_2", [L(3, 10), L(35, 111)], correct: Word("q3211_7"), wrong: [Word("q3211_6")],
                    picture: 1502, labels: [Word("q3211_9"), Word("q3211_8"), Word("q3211_5"), Word("q3211_3"), Word("q3211_4")])),
            [3212, Choose] = () => Variants(
                Simple("q3212_1", [L(3, 10)], correct: Word("q3212_5"), wrong: [Word("q3212_3"), Word("q3212_7"), Word("q3212_11")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_31"), Word("q3212_51"), Word("q3212_71")]),
                Simple("q3212_2", [L(3, 10)], correct: Word("q3212_6"), wrong: [Word("q3212_4"), Word("q3212_8"), Word("q3212_12")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_41"), Word("q3212_61"), Word("q3212_81")])),
            [3213, Choose] = () => Variants(
                Simple("q3213_1", [L(3, 10)], correct: Word("q3212_3"), wrong: [Word("q3212_5"), Word("q3212_7"), Word("q3212_11")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_31"), Word("q3212_51"), Word("q3212_71")]),
                Simple("q3213_2", [L(3, 10)], correct: Word("q3212_4"), wrong: [Word("q3212_6"), Word("q3212_8"), Word("q3212_12")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_41"), Word("q3212_61"), Word("q3212_81")])),
            [3214, Choose] = () => Variants(
                Simple("q3214_1", [L(3, 10)], correct: Word("q3212_7"), wrong: [Word("q3212_5"), Word("q3212_3"), Word("q3212_11")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_31"), Word("q3212_51"), Word("q3212_71")]),
                Simple("q3214_2", [L(3, 10)], correct: Word("q3212_8"), wrong: [Word("q3212_6"), Word("q3212_4"), Word("q3212_12")],
                    picture: 1502, labels: [Word("q3212_9"), Word("q3212_10"), Word("q3212_41"), Word("q3212_61"), Word("q3212_81")])),
            [3215, Choose] = () => Variants(
                Simple("q3215_1", [L(3, 10)],
                    correct: "##" + Term("q3217_3") + " \n " + Term("q3217_4"), wrong: [Word("q3217_3"), Word("q3217_4"), Word("q3217_11")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_31"), Word("q3217_41"), Word("q3217_51")]),
                Simple("q3215_2", [L(3, 10)],
                    correct: "##" + Term("q3217_6") + " \n " + Term("q3217_7"), wrong: [Word("q3217_7"), Word("q3217_6"), Word("q3217_12")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_61"), Word("q3217_71"), Word("q3217_81")])),
            [3216, Choose] = () => Variants(
                Simple("q3216_1", [L(3, 10)],
                    correct: "##" + Term("q3217_5") + " \n " + Term("q3217_4"), wrong: [Word("q3217_5"), Word("q3217_4"), Word("q3217_11")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_31"), Word("q3217_41"), Word("q3217_51")]),
                Simple("q3216_2", [L(3, 10)],
                    correct: "##" + Term("q3217_7") + " \n " + Term("q3217_8"), wrong: [Word("q3217_7"), Word("q3217_8"), Word("q3217_12")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_61"), Word("q3217_71"), Word("q3217_81")])),
            [3217, Choose] = () => Variants(
                Simple("q3217_1", [L(3, 10)], correct: Word("q3217_4"), wrong: [Word("q3217_5"), Word("q3217_3"), Word("q3217_11")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_31"), Word("q3217_41"), Word("q3217_51")]),
                Simple("q3217_2", [L(3, 10)], correct: Word("q3217_7"), wrong: [Word("q3217_8"), Word("q3217_6"), Word("q3217_12")],
                    picture: 1502, labels: [Word("q3217_9"), Word("q3217_10"), Word("q3217_61"), Word("q3217_71"), Word("q3217_81")])),
        },
        new("S1_C4_U10_L4", 60, [289, 290, 291, 749, 750, 751, 752, 753, 754, 755, 756, 757, 3222, 3223, 3226, 3229, 3232, 3236])
        {
            [290, Choose, Write] = () => Simple("q290", [L(15, 20), L(1, 12)],
                correct: "@x0@ - 1", wrong: ["@x0@", "@x0@ + 1", "@x1@", "@x0@ - 2", "@x0@ + 2"]),
            [3236, Choose] = () => Variants(
                Simple("q3236_1", [L(1, 10)], correct: Word("q291_impossible"), wrong: [Word("q291_maybe"), Word("q291_sure"), Neither], picture: 1495),
                Simple("q3236_2", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1495),
                Simple("q3236_3", [L(1, 10)], correct: Word("q291_sure"), wrong: [Word("q291_maybe"), Word("q291_impossible"), Neither], picture: 1495)),
        },
        new("S1_C4_U10_L5", 61, [292, 293, 294, 295, 758, 759, 760, 761])
        {
            [295, Choose, Write] = () => Simple("q295", [L(20, 30), L(10, 20), L(1, 10)],
                correct: "@x1@ - @x2@", wrong: ["@x0@ - @x2@", "@x1@", "(@x0@ - @x2@) + (@x1@ - @x2@) + @x2@", "@x0@ + @x1@ + @x2@", "@x1@ + @x2@"]),
            [758, Choose, Write] = () => Simple("q758", [L(6, 10), L(4, 7), L(2, 5)],
                correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"]),
            [759, Choose, Write] = () => Simple("q759", [L(7, 11), L(10, 15), L(2, 7)],
                correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"]),
            [760, Choose, Write] = () => Simple("q760", [L(4, 7), L(6, 10), L(2, 5)],
                correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"]),
        },
    ];

    /// <summary>
    /// Questions 736 and 737 share this chart and differ in the text key and the right answer, so a
    /// change here affects both. The heights are single-value entries, 2, 4, 6, 8 and 10, which
    /// means the drawn numbers do not vary and what differs between runs has to come from Shuffled.
    /// The correct and wrong strings go to Template unchanged. The axis ends at 12, above the
    /// tallest bar, and 12 over 6 parts gives steps of 2, so each height falls on a step; other
    /// heights would need parts and to reconsidered.
    /// </summary>
    static BarQuestions HousesByMonth(string text, string correct, string[] wrong)
    {
        string[] months = [Word("shubat"), Word("azar"), Word("nisan"), Word("ayyar"), Word("huzairan")], values = ["@x0@", "@x1@", "@x2@", "@x3@", "@x4@"];
        return new BarQuestions(Template(text, [L(2), L(4), L(6), L(8), L(10)], correct, wrong, labels: values),
            barList: Bars("whichMonth", "homes", groups: [.. months], sorts: [Word("homesChild")], parts: 6, to: "12"), checkLimInLabels: false)
            .Ranked([.. values.Select(value => $"#{value}#")], months).Shuffled(0, 1, 2, 3, 4);
    }

    /// <summary>Asks for two multiples of one number, two common multiples with another number, and two multiples of the other number.</summary>
    static SimpleQuestion Multiples(string text, string other) => BoxesWhere(text, 466, boxes: 6,
        [L(2, 6), Is(other), Is("(@x0@+1)*(@x0@+1)*@x0@+2"), Is("@x0@*@x1@*(@x1@+1)"), .. Enumerable.Range(2, 5).Select(times => Is($"@x3@*{times}"))],
        condition: "##" + string.Join('!', Enumerable.Range(0, 6).Select(box => $"ModZero,@b{box}@,@x{(box < 3 ? 0 : 1)}@!@b{box}@>@x2@!@b{box}@isInt"))
            + "!ModZero,@b2@,@x1@!@b0@<>@b1@!@b1@<>@b3@!@b2@<>@b3@!@b1@<>@b4@!@b2@<>@b4@",
        example: "##@x3@!@x4@!@x5@!@x6@!@x7@!@x8@", labels: Words(text, "2 1"));
}
