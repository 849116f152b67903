/*
 * Fills a table of decimal questions, from tenths and hundredths through place value and fractions
 * to comparing and money, each stored under a number and its answer modes as a lambda. A lambda
 * lists base values, derives further ones by formula, and hands them with answers and labels to a
 * builder for number lines, coloured shapes, bars, boxes or plain choices. Boxes takes fixed
 * answers, while BoxesWhere takes a condition and an example that meets it. Three entries use a
 * local Ask function so that their variants share one set of formulas. Calls chained after
 * Variants, such as AsDecimal, act on the joined question and not on a single variant.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>
    /// A value range and its number line must change together: in 2685, 31 to 40 with two places
    /// belongs to the line from 0.3 to 0.4. In box entries the list after the answer fills the
    /// remaining boxes, so in 4048 a 3 gives 0.3, 3, 10, and 0.4, 4, 10 in the second variant. In
    /// 4111 the formulas guarantee one solution, such as 3, 1, 1, 1, 0 for 3.85, while the
    /// condition admits other whole, non-negative counts with that sum. In 4115, the values 10, 2,
    /// 2, 0 lead to 65, hence 13 over 20 and a total of 10.65.
    /// </summary>
    static readonly Section Grade4Decimals = new()
    {
        // Tenths
        [2623, Choose, Write] = () => new NumberLineSimpleQuestion(Template("q2623", [Decimal(1, 10, 1)], "#@x0@#",
            ["#@x0@ - 0.1#", "#@x0@ + 0.1#", "#@x0@ - 0.05#"]), properties: Line(0, 1, 0.1, "", point: 0, decimals: true)),
        [2637, MarkOnLine] = () => Simple("q2637", [L(1, 10), L(10)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["##\\frac{@x0@}{@x1@}"])
            .On(MarkOnLine, Line(0, 1, 0.1, "", decimals: true)),
        [2638, MarkOnLine] = () => Simple("q2638", [L(1, 10), L(10)], correct: "#@x0@ / @x1@#", wrong: [], labels: ["#@x0@ / @x1@#"])
            .On(MarkOnLine, Line(0, 10, 1, "", fractions: true)),
        [2688, MarkOnLine] = () => Variants(
            new NumberLine1(Template("q2688", [L(1, 10), L(10)], "#@x0@ / @x1@#", []),
                numberLineAnswerProperties: Line(0, 1, 0.1, "a", point: 0, decimals: true)),
            new NumberLine1(Template("q2715", [L(1, 10), L(10)], "#(@x1@ - @x0@) / @x1@#", []),
                numberLineAnswerProperties: Line(0, 1, 0.1, "a", point: 0, decimals: true))),
        [4043, Choose, Write] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4043", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1813),
                color: "0779AC", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4043", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1814),
                color: "F4AAC7", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4043", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1815),
                color: "A6529A", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4043", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1816),
                color: "B89CCA", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1)).AsDecimal(),
        [4045, Choose] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4045", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1817),
                color: "69727A", partsToColorLimIndex: 0, isAnswerInWords: true, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4045", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1818),
                color: "F8D039", partsToColorLimIndex: 0, isAnswerInWords: true, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4045", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1819),
                color: "E73A33", partsToColorLimIndex: 0, isAnswerInWords: true, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4045", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1820),
                color: "EE7231", partsToColorLimIndex: 0, isAnswerInWords: true, isMoreThanOneColor: false, colorGroupNum: 1)),
        [4047, Choose] = () => Variants(
            Simple("q4047_1", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")],
                correct: "#@x1@#", wrong: ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1821, labels: [Word("q4047_3"), Word("q4047_4"), "##0", "##@x0@"]),
            new numbersToArabicAlphapetQuestion(Template("q4047_2", [L(3, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#",
                ["#@x0@#", "#@x2@#", "#@x3@#"], picture: 1821, labels: [Word("q4047_3"), Word("q4047_4"), "##0", "##@x0@"]))),
        [4048, Fill] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4048", [L(1, 6), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#", ["#@x0@#", "##10"],
                picture: 1825, labels: Words("q4048", "1 2 3"), widget: 687, boxes: 3),
                color: "EE7231", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4048", [L(1, 6), Is("#(7-@x0@)/10#"), Is("#(7-@x0@)/100#"), Is("#(7-@x0@)/1000#")], "#@x1@#",
                ["#7-@x0@#", "##10"], picture: 1825, labels: Words("q4048", "1 2 4"), widget: 687, boxes: 3),
                color: "EE7231", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1)).InThisForm().AsDecimal(),
        [4050, MarkOnLine] = () => Simple("q4050", [L(1, 10), L(10)], correct: "#@x0@ / @x1@#", wrong: [], picture: 1829)
            .On(MarkOnLine, Line(0, 1, 0.1, "5", decimals: true)),
        [4051, Either] = () => Variants(
            IsTrue("q4051", [L(1, 10)], answer: true, picture: 1830, labels: ["##0.@x0@"]),
            IsTrue("q4051", [L(1, 10)], answer: false, picture: 1830, labels: ["##@x0@.0"])),
        [4052, Fill] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4052", [L(1, 6), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#", ["#@x0@#", "##10"],
                picture: 1831, labels: [Word("q4052_1"), Word("q4052_2")], widget: 687, boxes: 3),
                color: "0779AC", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4052", [L(1, 6), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#", ["#@x0@#", "##10"],
                picture: 1832, labels: [Word("q4052_1"), Word("q4052_2")], widget: 687, boxes: 3),
                color: "F4AAC7", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4052", [L(1, 6), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#", ["#@x0@#", "##10"],
                picture: 1833, labels: [Word("q4052_1"), Word("q4052_2")], widget: 687, boxes: 3),
                color: "A6529A", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4052", [L(1, 6), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")], "#@x1@#", ["#@x0@#", "##10"],
                picture: 1834, labels: [Word("q4052_1"), Word("q4052_2")], widget: 687, boxes: 3),
                color: "F8D039", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1)).InThisForm().AsDecimal(),
        [4053, Fill] = () => Boxes("q4053", 688, [L(1, 10), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@/1000#")],
            answers: ["#@x1@#", "#@x0@#", "##10"], labels: [Word("q4053_4"), Word("q4053_5")]).AsDecimal(),
        [4054, Choose] = () =>
        {
            // Builds one bar chart question from a single starting value, so the variants differ
            // only in text and answers. The start is 0 or 2: 0 gives bars of 2, 5 and 3, and 2
            // gives 6, 3 and 1. Both sets add up to 10, so the tenths used as labels, such as 0.2,
            // 0.5 and 0.3, add up to 1. The step of 2 matters, because a start of 1 would give 4,
            // 4 and 2, and two groups with equal bars could not be told apart by value. Labels and
            // group words follow the same order.
            BarQuestionsFrac Ask(string text, string correct, string[] wrong) => new BarQuestionsFrac(Template(text,
                [L(0, 3, 2), Is("#(@x0@+1)*2#"), Is("#(10-@x1@)/2+1#"), Is("#(10-@x1@)/2-1#"), Is("#@x1@/10#"), Is("#@x2@/10#"), Is("#@x3@/10#")], correct,
                wrong, labels: ["#@x4@#", "#@x5@#", "#@x6@#"]),
                barList: Bars("", "", groups: Words("q4054", "7 8 9"), sorts: [""], parts: 5, to: "1", withValues: true), checkLimInLabels: false,
                FractionDigits: 1, changeBarObjColor: true, hideCategoryImage: true);
            // The three variants walk through the group words in bar order: the first has word 7
            // as correct, the second word 8, the third word 9. The two remaining words and Neither
            // are the wrong choices, so there are four options each time. A text key and its
            // correct word must move together, since nothing here checks the pairing. All three
            // questions are built before Variants receives them, and each call to Ask creates its
            // own value list.
            return Variants(
                Ask("q4054_1", Word("q4054_7"), [Word("q4054_8"), Word("q4054_9"), Neither]),
                Ask("q4054_2", Word("q4054_8"), [Word("q4054_7"), Word("q4054_9"), Neither]),
                Ask("q4054_3", Word("q4054_9"), [Word("q4054_7"), Word("q4054_8"), Neither]));
        },

        // Hundredths
        [2685, MarkOnLine] = () => Variants(
            Simple("q2685", [Decimal(1, 10, 1)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(0, 1, 0.1, "", decimals: true)),
            Simple("q2685", [Decimal(31, 40, 2)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(0.3, 0.4, 0.01, "", decimals: true)),
            Simple("q2685", [Decimal(81, 90, 2)], correct: "#@x0@#", wrong: []).On(MarkOnLine, Line(0.8, 0.9, 0.01, "", decimals: true))),
        [2686, Choose, Write] = () => Variants(
            new NumberLineSimpleQuestion(Template("q2686", [Decimal(61, 80, 2)], "#@x0@#", ["#@x0@ - 0.01#", "#@x0@ + 0.01#", "#@x0@ - 0.02#"]),
                properties: Line(0.6, 0.8, 0.01, "10", point: 0)),
            new NumberLineSimpleQuestion(Template("q2686", [Decimal(41, 60, 2)], "#@x0@#", ["#@x0@ - 0.01#", "#@x0@ + 0.01#", "#@x0@ - 0.02#"]),
                properties: Line(0.4, 0.6, 0.01, "10", point: 0)),
            new NumberLineSimpleQuestion(Template("q2686", [Decimal(21, 40, 2)], "#@x0@#", ["#@x0@ - 0.01#", "#@x0@ + 0.01#", "#@x0@ - 0.02#"]),
                properties: Line(0.2, 0.4, 0.01, "10", point: 0))),
        [2687, MarkOnLine] = () => Variants(
            Simple("q2687", [Decimal(31, 40, 2)], correct: "#@x0@#", wrong: [], labels: ["#@x0@#"])
                .On(MarkOnLine, Line(0.3, 0.4, 0.01, "a", decimals: true)),
            Simple("q2687", [Decimal(51, 60, 2)], correct: "#@x0@#", wrong: [], labels: ["#@x0@#"])
                .On(MarkOnLine, Line(0.5, 0.6, 0.01, "a", decimals: true)),
            Simple("q2687", [Decimal(71, 80, 2)], correct: "#@x0@#", wrong: [], labels: ["#@x0@#"])
                .On(MarkOnLine, Line(0.7, 0.8, 0.01, "a", decimals: true))),
        [4056, Choose, Write] = () => Variants(
            Simple("q4056_1", [L(11, 100), Is("#100 - @x0@#")], correct: "#@x1@/100#", wrong: ["#@x0@/100#", "#@x0@/1000#", "#@x1@/1000#"], picture: 1187),
            Simple("q4056_2", [L(11, 100), Is("#100 - @x0@#")], correct: "#@x0@/100#", wrong: ["#@x1@/100#", "#@x0@/1000#", "#@x1@/1000#"], picture: 1187)).AsDecimal(),
        [4057, Fill] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4057_1", [L(11, 50), L(11, 30), Is("#100-(@x0@+@x1@)#"), Is("#@x0@/100#")], "#@x3@#",
                ["#@x0@#", "##100"], picture: 1835, labels: [Word("q4057_7"), Word("q4057_8")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2],
                titles: [Word("q4057_4"), Word("q4057_5"), Word("q4057_6")], colorGroupNum: 0),
            new ShapesColoredPartsDecimalCount(Template("q4057_2", [L(11, 50), L(11, 30), Is("#100-(@x0@+@x1@)#"), Is("#@x1@/100#")], "#@x3@#",
                ["#@x1@#", "##100"], picture: 1835, labels: [Word("q4057_7"), Word("q4057_8")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2],
                titles: [Word("q4057_4"), Word("q4057_5"), Word("q4057_6")], colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4057_3", [L(11, 50), L(11, 30), Is("#100-(@x0@+@x1@)#"), Is("#@x2@/100#")], "#@x3@#",
                ["#@x2@#", "##100"], picture: 1835, labels: [Word("q4057_7"), Word("q4057_8")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2],
                titles: [Word("q4057_4"), Word("q4057_5"), Word("q4057_6")], colorGroupNum: 2)).InThisForm().AsDecimal(),
        [4063, Choose] = () => Simple("q4063", [L(3, 5), L(5, 10), Is("#(@x0@/10)+(@x1@/100)#")],
            correct: "##" + Term("q4063_1"), wrong: ["##" + Term("q4063_2"), "##" + Term("q4063_3"), "##" + Term("q4063_4")], picture: 1837),
        [4066, Fill] = () => Boxes("q4066", 725, [FullDecimal(11, 100, 2)], answers: ["#@x0@#"], labels: ["##@w0@"]),
        [4067, FillInAnyOrder] = () => Boxes("q4067", 693, [FullDecimal(1, 10, 1), FullDecimal(1, 10, 2), Is("#@x0@+@x1@#")],
            answers: ["#@x0@#", "#@x1@#"], labels: ["##@w2@"]),
        [4068, FillInAnyOrder] = () => Boxes("q4068", 693, [FullDecimal(1, 10, 1), FullDecimal(1, 10, 2), Is("#@x0@+@x1@#")],
            answers: ["#@x0@#", "#@x1@#"], labels: ["#@x2@#"]),
        [4069, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q4069",
            [FullDecimal(1, 10, 1), FullDecimal(1, 10, 2), Is("#@x0@+@x1@#"), Is("#1-@x2@#"), Is("#(@x0@+@x1@)/10#"), Is("#1-@x4@#")], "#@x2@#",
            ["#@x3@#", "#@x4@#", "#@x5@#"], labels: ["## @x2@"])),
        [4070, Fill] = () => Boxes("q4070", 725, [FullDecimal(1, 10, 1), FullDecimal(1, 10, 2), Is("#@x0@+@x1@#")],
            answers: ["#@x2@#"], labels: ["## @x0@ + @x1@"]),
        [4071, Choose] = () => new numbersToArabicAlphapetQuestion(Template("q4071",
            [FullDecimal(1, 6, 1), FullDecimal(6, 10, 2), Is("#@x0@+@x1@#"), Is("#@x2@/10#"), Is("#((@x1@*10)+(@x0@/10))#"), Is("#@x4@/10#")], "#@x2@#",
            ["#@x3@#", "#@x4@#", "#@x5@#"], labels: ["## @x0@ + @x1@"])),
        [4080, Choose] = () => Simple("q4080", [L(3, 5), L(5, 10), Is("#(@x0@/10)+(@x1@/100)#")],
            correct: "##" + Term("q4080_1"), wrong: ["##" + Term("q4080_2"), "##" + Term("q4080_3"), "##" + Term("q4080_4")]),
        [4083, Fill] = () => Variants(
            Boxes("q4083_1", 688, [L(11, 100), Is("#100 - @x0@#")], answers: ["#@x0@/100#", "#@x0@#", "##100"],
                labels: ["## " + Term("q4083_3"), "## " + Term("q4083_4")]),
            Boxes("q4083_2", 688, [L(11, 100), Is("#100 - @x0@#")], answers: ["#@x1@/100#", "#@x1@#", "##100"],
                labels: ["## " + Term("q4083_3"), "## " + Term("q4083_4")])).AsDecimal(),
        [4084, Fill] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4084_1", [L(11, 30), L(11, 30), L(11, 30), Is("#100-(@x0@+@x1@+@x2@)#"), Is("#@x0@/100#")], "#@x4@#",
                ["#@x0@#", "##100"], picture: 1839, labels: [Word("q4084_9"), Word("q4084_10")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2, 3],
                titles: [Word("q4084_5"), Word("q4084_6"), Word("q4084_7"), Word("q4084_8")], colorGroupNum: 0),
            new ShapesColoredPartsDecimalCount(Template("q4084_2", [L(11, 30), L(11, 30), L(11, 30), Is("#100-(@x0@+@x1@+@x2@)#"), Is("#@x1@/100#")], "#@x4@#",
                ["#@x1@#", "##100"], picture: 1839, labels: [Word("q4084_9"), Word("q4084_10")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2, 3],
                titles: [Word("q4084_5"), Word("q4084_6"), Word("q4084_7"), Word("q4084_8")], colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4084_3", [L(11, 30), L(11, 30), L(11, 30), Is("#100-(@x0@+@x1@+@x2@)#"), Is("#@x2@/100#")], "#@x4@#",
                ["#@x2@#", "##100"], picture: 1839, labels: [Word("q4084_9"), Word("q4084_10")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2, 3],
                titles: [Word("q4084_5"), Word("q4084_6"), Word("q4084_7"), Word("q4084_8")], colorGroupNum: 2),
            new ShapesColoredPartsDecimalCount(Template("q4084_4", [L(11, 30), L(11, 30), L(11, 30), Is("#100-(@x0@+@x1@+@x2@)#"), Is("#@x3@/100#")], "#@x4@#",
                ["#@x3@#", "##100"], picture: 1839, labels: [Word("q4084_9"), Word("q4084_10")], widget: 687, boxes: 3),
                color: "", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: true, limIndecies: [0, 1, 2, 3],
                titles: [Word("q4084_5"), Word("q4084_6"), Word("q4084_7"), Word("q4084_8")], colorGroupNum: 0)).InThisForm().AsDecimal(),

        // Decimal places
        [2692, Choose, Write] = () => new NumberLineSimpleQuestion(Template("q2692", [Decimal(35, 55, 1)], "#@x0@#",
            ["#@x0@ - 0.1#", "#@x0@ + 0.1#", "#@x0@ - 0.2#"]), properties: Line(3.5, 5.5, 0.1, "10", point: 0, decimals: true)),
        [4089, Choose, Write] = () => Variants(
            Simple("q4089", [L(1, 10), L(1, 10), Is("#(@x0@+(@x1@/10))/10#"), Is("#@x0@+(@x1@/100)#"), Is("#@x2@/10#")],
                correct: "#@x0@+(@x1@/10)#", wrong: ["#@x2@#", "#@x3@#", "#@x4@#"],
                picture: 1821, labels: [Word("q4089_1"), Word("q4089_2"), "##@x0@", "##@x1@"]),
            Simple("q4089", [L(1, 10), L(1, 10), L(1, 10), Is("#@x0@+((@x1@*10+@x2@)/1000)#"), Is("#(@x0@+(@x1@*10+@x2@)/100)/10#"), Is("#@x4@/10#")],
                correct: "#@x0@+((@x1@*10+@x2@)/100)#", wrong: ["#@x3@#", "#@x4@#", "#@x5@#"],
                picture: 1840, labels: [.. Words("q4089", "1 2 3"), "##@x0@", "##@x1@", "##@x2@"])),
        [4090, Fill] = () => Boxes("q4090", 695, [L(1, 26), L(1, 10), L(10), Is("#@x0@+(@x1@/@x2@)#")],
            answers: ["##@x3@"], labels: ["## cm", "##@x0@ \\frac{@x1@}{@x2@} cm"]).AsDecimal(),
        [4091, Choose] = () => Variants(
            Simple("q4091", [FullDecimal(333, 1000, 2), Is("#@x0@#"), Is("#@x0@*10#"), Is("#@x0@/10#"), Is("#@x0@/100#")],
                correct: "##@w1@", wrong: ["##@w2@", "##@w3@", "##@w4@"]),
            Simple("q4091", [FullDecimal(3333, 10000, 2), Is("#@x0@#"), Is("#@x0@*10#"), Is("#@x0@/10#"), Is("#@x0@*100#")],
                correct: "##@w1@", wrong: ["##@w2@", "##@w3@", "##@w4@"]),
            Simple("q4091", [FullDecimal(33333, 100000, 2), Is("#@x0@#"), Is("#@x0@*10#"), Is("#@x0@/10#"), Is("#@x0@*100#")],
                correct: "##@w1@", wrong: ["##@w2@", "##@w3@", "##@w4@"])),
        [4092, Fill] = () =>
        {
            // Builds three numbers that share their whole part. The first two values are tens and
            // ones, then come three pairs of tenths and hundredths, and positions 8 to 10 combine
            // them: 3, 6 with the pairs 5, 2 and 4, 5 and 7, 8 gives 36.52, 36.45 and 36.78. The
            // hundredths come from successive ranges, so the last digit does not fall from one
            // number to the next even where tenths coincide. The answers refer to digits by
            // position, so a value inserted early would break them as well as the labels. The
            // label words belong to q4093, so changing those texts affects both questions.
            SimpleQuestion Ask(string text, int widget, string[] answers) => Boxes(text, widget,
                [L(1, 10), L(1, 10), L(1, 10), L(1, 4), L(1, 10), L(4, 7), L(1, 10), L(7, 10), Is("#@x0@*10+@x1@+(@x2@/10+@x3@/100)#"),
                    Is("#@x0@*10+@x1@+(@x4@/10+@x5@/100)#"), Is("#@x0@*10+@x1@+(@x6@/10+@x7@/100)#"), L(80, 100)],
                answers, labels: [.. Words("q4093", "4 5 6"), "##@x8@", Word("q4093_7"), "##@x9@", Word("q4093_8"), "##@x10@"], picture: 1841);
            // Two layouts are asked for each of the three numbers. Widget 696 goes with three
            // answers, the whole part, the hundredths and 100, so 36.52 becomes 36, 52, 100.
            // Widget 697 goes with six, one for each part of the expanded form: 30, 6, 5, 10, 2,
            // 100, read as 30 + 6 + 5/10 + 2/100. Variants one and four use the first number, two
            // and five the second, three and six the third. Changing a widget means changing the
            // length of its answer list too.
            return Variants(
                Ask("q4092_1", 696, answers: ["#@x0@*10+@x1@#", "#@x2@*10+@x3@#", "##100"]),
                Ask("q4092_2", 696, answers: ["#@x0@*10+@x1@#", "#@x4@*10+@x5@#", "##100"]),
                Ask("q4092_3", 696, answers: ["#@x0@*10+@x1@#", "#@x6@*10+@x7@#", "##100"]),
                Ask("q4092_4", 697, answers: ["#@x0@*10#", "#@x1@#", "#@x2@#", "##10", "#@x3@#", "##100"]),
                Ask("q4092_5", 697, answers: ["#@x0@*10#", "#@x1@#", "#@x4@#", "##10", "#@x5@#", "##100"]),
                Ask("q4092_6", 697, answers: ["#@x0@*10#", "#@x1@#", "#@x6@#", "##10", "#@x7@#", "##100"])).InThisForm();
        },
        [4093, Choose] = () =>
        {
            SimpleQuestion Ask(string text, string correct, string[] wrong) => Simple(text,
                [L(1, 10), L(1, 10), L(1, 10), L(1, 4), L(1, 10), L(4, 7), L(1, 10), L(7, 10), Is("#@x0@*10+@x1@+(@x2@/10+@x3@/100)#"),
                    Is("#@x0@*10+@x1@+(@x4@/10+@x5@/100)#"), Is("#@x0@*10+@x1@+(@x6@/10+@x7@/100)#"), Is("#@x8@*10#"),
                    Is("#@x0@*10+@x1@+(@x2@/10+@x3@/100)#"), Is("#@x0@*10+@x1@+(@x4@/10+@x5@/100)#"), Is("#@x0@*10+@x1@+(@x6@/10+@x7@/100)#"), L(80, 100)],
                correct, wrong, picture: 1841, labels: [.. Words("q4093", "4 5 6"), "##@x12@", Word("q4093_7"), "##@x13@", Word("q4093_8"), "##@x14@"]);
            // Each variant makes one of the three labelled numbers correct and offers the other
            // two as wrong choices, so reading the wrong label leads to a plausible answer. The
            // fourth choice is the tenfold value, which comes from the first number in all three
            // variants: with 36.52, 36.45 and 36.78, the second variant has 36.45 as correct and
            // 36.52, 36.78 and 365.2 as wrong. The text key decides which number is asked for, so
            // its order must match positions 8, 9 and 10.
            return Variants(
                Ask("q4093_1", correct: "##@w8@", wrong: ["##@w9@", "##@w10@", "##@w11@"]),
                Ask("q4093_2", correct: "##@w9@", wrong: ["##@w8@", "##@w10@", "##@w11@"]),
                Ask("q4093_3", correct: "##@w10@", wrong: ["##@w8@", "##@w9@", "##@w11@"]));
        },
        [4096, FillWhere] = () => Variants(
            BoxesWhere("q4096", 698, boxes: 4, [L(1), L(2, 4), L(4, 6), L(6, 8), L(8, 10)],
                condition: "##@b0@=@x4@!@b1@=@x3@!@b2@=@x2@!@b3@=@x1@!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt", example: "##@x4@!@x3@!@x2@!@x1@",
                labels: [Word("q4096_1")]),
            BoxesWhere("q4096", 698, boxes: 4, [L(1), L(2, 4), L(4, 6), L(6, 8), L(8, 10)],
                condition: "##@b0@=@x0@!@b1@=@x1@!@b2@=@x2@!@b3@=@x3@!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt", example: "##@x0@!@x1@!@x2@!@x3@",
                labels: [Word("q4096_2")]),
            BoxesWhere("q4096", 698, boxes: 4,
                [L(1), L(2, 4), L(4, 6), L(6, 8), L(8, 10), Is("#(@x4@*10+@x2@+((@x1@*10+@x3@)/100))#"), Is("#(@x2@*10+@x1@+((@x3@*10+@x4@)/100))#")],
                condition: "##(@b0@=@x2@)or(@b0@=@x3@)or(@b0@=@x4@)!(@b1@=@x0@)or(@b1@=@x1@)or(@b1@=@x2@)or(@b1@=@x3@)or(@b1@=@x4@)!"
                    + "(@b2@=@x0@)or(@b2@=@x1@)or(@b2@=@x2@)or(@b2@=@x3@)or(@b2@=@x4@)!"
                    + "(@b3@=@x0@)or(@b3@=@x1@)or(@b3@=@x2@)or(@b3@=@x3@)or(@b3@=@x4@)!@b0@isInt!@b1@isInt!@b2@isInt!@b3@isInt!@b0@<>@b1@!"
                    + "@b0@<>@b2@!@b0@<>@b3@!@b1@<>@b2@!@b1@<>@b3@!@b2@<>@b3@",
                example: "##@x3@!@x0@!@x4@!@x1@", labels: [Word("q4096_3")]),
            BoxesWhere("q4096", 699, boxes: 3, [L(1), L(2, 4), L(4, 6), L(6, 8), L(8, 10), Is("#@x0@#"), Is("#@x0@+((@x2@+1)*10+(@x2@+1))/100#")],
                condition: "##@b0@=@x0@!(@b1@=@x1@)or(@b1@=@x2@)!" + "(@b2@=@x0@)or(@b2@=@x1@)or(@b2@=@x2@)or(@b2@=@x3@)or(@b2@=@x4@)!@b0@isInt!@b1@isInt!"
                    + "@b2@isInt!@b0@<>@b1@!@b0@<>@b2@!@b1@<>@b2@",
                example: "##@x0@!@x1@!@x4@", labels: [Word("q4096_4")])),
        [4101, Either] = () => Variants(
            IsTrue("q4101", [L(1, 5), L(5), Is("#@x0@+(@x1@/10)#"), Is("#@x0@*10+@x1@#"), Is("#@x3@/5#")], answer: true,
                picture: 1848, labels: ["##@x2@ = \\frac{@x3@}{10} = \\frac{@x3@ ÷ 5}{10 ÷ 5} = \\frac{@x4@}{2}"]),
            IsTrue("q4101", [L(2), L(5), Is("#@x0@+(@x1@/10)#"), Is("#(@x0@+@x1@/10)*10#"), Is("#@x3@/5#"), Is("#@x4@/5#")], answer: false,
                picture: 1848, labels: ["##@x2@ = \\frac{@x3@}{100} = \\frac{@x3@ ÷ 5}{100 ÷ 5} = \\frac{@x4@ ÷ 5}{20 ÷ 5} = \\frac{@x5@}{4}"])),

        // Fractions and decimals
        [4079, ChooseFormula] = () => Simple("q4079", [L(1, 10), Is("#@x0@/100#")],
            correct: "## \\frac{@x0@}{10}", wrong: ["##@x1@0", "##\\frac{@x0@0}{1000}", "## \\frac{@x0@}{100}"]).InThisForm(),
        [4081, Either] = () => Variants(
            Simple("q4081", [L(1, 10), Is("#@x0@/100#")], correct: Yes, wrong: [No], labels: ["## \\frac{@x0@}{100}"]),
            Simple("q4081", [L(1, 10), Is("#@x0@/10#")], correct: No, wrong: [Yes], labels: ["## \\frac{@x0@}{100}"])),
        [4094, ChooseFormula] = () => Simple("q4094",
            [L(1, 10), L(1, 10), L(1, 10), Is("#@x0@*10+@x1@+(@x2@/10)#"), Is("#@x0@*10+@x1@+(@x2@/100)#"), Is("#@x0@*10#"), Is("#@x2@/10#")],
            correct: "##@x4@", wrong: ["##@x3@0", "## @x5@ + @x1@ + @x6@", "##@x5@ + @x1@ + \\frac{@x2@}{10}"]),
        [4095, Either] = () => Variants(
            IsTrue("q4095", [L(1, 10), L(1, 10), Is("#@x0@+(@x1@/100)#")], answer: true, labels: ["##@x0@ \\frac{@x1@}{100} = @x2@"]),
            IsTrue("q4095", [L(1, 10), L(1, 10), Is("#@x0@+(@x1@/10)#")], answer: false, labels: ["##@x0@ \\frac{@x1@}{100} = @x2@"])),
        [4104, Fill] = () => Variants(
            Boxes("q4104", 725,
                [L(1, 10), L(1, 25), L(1, 3), L(25), Is("#(@x2@*@x3@)#"), Is("#(@x4@*4)/@x2@#"), Is("#(@x1@*4)/@x2@#"), Is("#@x0@+(@x6@/100)#")],
                answers: ["#@x7@#"], labels: ["##@x0@\\frac{@x1@}{@x4@}"]),
            Boxes("q4104", 725, [L(1, 10), L(1, 4), L(20, 26, 5), Is("#100/@x2@#"), Is("#(@x2@*@x3@)#"), Is("#(@x1@*@x2@)#"), Is("#@x0@+(@x5@/100)#")],
                answers: ["#@x6@#"], labels: ["##@x0@\\frac{@x1@}{@x3@}"])).AsDecimal(),
        [4106, Fill] = () => Variants(
            Boxes("q4106", 601, [L(1, 10), L(1, 10), L(2, 10, 2), Is("#(@x0@*10)+@x1@+(@x2@/10)#")],
                answers: ["#@x0@*10+@x1@#", "#@x2@/2#", "##5"], labels: ["#@x3@#"]),
            Boxes("q4106", 601, [L(1, 10), L(1, 10), L(24, 40, 4), Is("#(@x0@*10)+@x1@+(@x2@/100)#")],
                answers: ["#@x0@*10+@x1@#", "#@x2@/4#", "##25"], labels: ["#@x3@#"])).InThisForm(),
        [4107, Fill] = () => Variants(
            new ShapesColoredPartsDecimalCount(Template("q4107", [L(1, 5, 2)], "#@x0@/5#", ["#@x0@#", "##5"],
                picture: 1851, labels: [Word("q4107_1"), Word("q4107_2")], widget: 687, boxes: 3),
                color: "F8D039", partsToColorLimIndex: 0, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4107", [L(0, 3, 2), L(1), Is("#(@x0@+@x1@)*25#")], "#@x2@/100#", ["#@x2@/25#", "##4"],
                picture: 1852, labels: [Word("q4107_1"), Word("q4107_2")], widget: 687, boxes: 3),
                color: "E73A33", partsToColorLimIndex: 2, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4107", [L(1), L(1, 5)], "#@x0@+(@x1@/5)#", ["#@x0@#", "#@x1@#", "##5"],
                picture: 1853, labels: [Word("q4107_1"), Word("q4107_2")], widget: 701, boxes: 4),
                color: "EE7231", partsToColorLimIndex: 1, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1),
            new ShapesColoredPartsDecimalCount(Template("q4107", [L(1), L(1, 5)], "#@x0@+(@x1@/5)#", ["#@x0@#", "#@x1@#", "##5"],
                picture: 1854, labels: [Word("q4107_1"), Word("q4107_2")], widget: 701, boxes: 4),
                color: "0779AC", partsToColorLimIndex: 1, isAnswerInWords: false, isMoreThanOneColor: false, colorGroupNum: 1)).InThisForm().AsDecimal(),
        [4109, Fill] = () => Boxes("q4109", 601, [L(1, 10), L(2, 10, 2), Is("#@x0@+(@x1@/10)#")],
            answers: ["#@x0@#", "#@x1@/2#", "##5"], labels: ["#@x2@#"]).InThisForm(),
        [4112, Fill] = () => new Decimals447("q4112", null, -1, 701, ["q4112_1", "q4112_2"], 4, true, false).AsDecimal(),
        [4114, Fill] = () => new Decimals447("q4114", null, -1, 1087, ["q4114_1", "q4114_2"], 3, false, true).AsDecimal(),

        // Comparing decimals
        [2701, Choose] = () => new NumberLine2(Template("q2701", [Decimal(1, 10, 1), Decimal(1, 10, 1)], "##>", ["##<", "##=", Neither]),
            numberLineAnswerProperties: Line(0, 1, 0.1, "a", point: -1, decimals: true)),
        [4073, FillWhere] = () => BoxesWhere("q4073", 725, boxes: 1,
            [FullDecimal(11, 50, 2), FullDecimal(50, 100, 2), Is("#((@x1@-@x0@)/2)+@x0@#")], condition: "##@b0@>@x0@!@b0@<@x1@", example: "##@x2@").AsDecimal(),
        [4103, Order] = () => Variants(
            new AscendingAndDeAscendingQuestions(Template("q4103_1",
                [L(1, 10), Is("#@x0@*10#"), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@*10#"), Is("#@x0@*100#")], "02", ["03", "01", "00"],
                widget: 1116, boxes: 4), Index: [1, 3, 2, 0], strings: ["##@x1@", "##@x3@", "##@x2@0", "##@x0@"]),
            new AscendingAndDeAscendingQuestions(Template("q4103_2",
                [L(1, 10), Is("#@x0@*10#"), Is("#@x0@/10#"), Is("#@x0@/100#"), Is("#@x0@*10#"), Is("#@x0@*100#")], "00", ["01", "03", "02"],
                widget: 1116, boxes: 4), Index: [0, 2, 3, 1], strings: ["##@x0@", "##@x2@0", "##@x3@", "##@x1@"])),

        // Decimals and money
        [4111, FillWhere] = () => BoxesWhere("q4111", 702, boxes: 5,
            [L(1, 10), L(0, 2), Is("#2-@x1@#"), Is("#2*@x2@-1#"), L(0, 2), Is("#@x0@+((@x1@*50/100)+(@x2@*25/100)+(@x3@*10/100)+(@x4@*5/100))#")],
            condition: "##@b0@+@b1@*50/100+@b2@*25/100+@b3@*10/100+@b4@*5/100=@x5@!" + string.Join('!', Enumerable.Range(0, 5).Select(box => $"@b{box}@isInt!@b{box}@>-1")),
            example: "##@x0@!@x1@!@x2@!@x3@!@x4@",
            labels: ["##", .. Words("q4111", "1 2 3 4 5")]).WithEmptyForNone(),
        [4115, Fill] = () => Boxes("q4115", 701, [L(10, 100, 5).Counted("q4115_4", "q4115_5", "q4115_3"), L(1, 3), L(2, 5, 2), L(-1, 1),
                Is("#@x2@+@x3@#"), Is("#(((10*@x1@)-(5*(@x3@+1)))-@x4@)*5#").Counted("q4115_7", "q4115_8", "q4115_6"), Is("#@x0@+(@x5@/100)#")],
            answers: ["#@x6@#", "@x0@", "#@x5@/5#", "##20"], picture: 1859, labels: [Word("q4115_1"), Word("q4115_2")]),
    };
}
