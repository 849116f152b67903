using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli3
{
    static readonly Section Grade1TimeAndMoney = new()
    {
        // Days of the week
        [6455, Choose] = () =>
        {
            SimpleQuestion Ask(string[] labels) => Simple("q6455", [], correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"], labels: labels);
            // There is one variant for each weekday, and the right answer is the day before the
            // first word: Saturday gives Friday, Sunday gives Saturday. The words are handed over
            // as keys, so Thuresday has to keep its spelling here unless the key changes with it.
            return Variants(
                Ask(labels: Words("1st", "Saturday Friday Sunday Monday Thuresday")),
                Ask(labels: Words("1st", "Sunday Saturday Friday Monday Tuesday")),
                Ask(labels: Words("1st", "Monday Sunday Saturday Tuesday Wednesday")),
                Ask(labels: Words("1st", "Tuesday Monday Sunday Thuresday Wednesday")),
                Ask(labels: Words("1st", "Wednesday Tuesday Monday Thuresday Friday")),
                Ask(labels: Words("1st", "Thuresday Wednesday Tuesday Saturday Friday")),
                Ask(labels: Words("1st", "Friday Thuresday Wednesday Saturday Sunday")));
        },
        [6456, Choose] = () =>
        {
            SimpleQuestion Ask(string[] labels) => Simple("q6456", [], correct: "##@l1@", wrong: ["##@l2@", "##@l3@", "##@l4@"], labels: labels);
            // Here the second word is the day after the first: Saturday gives Sunday, and Friday
            // gives Saturday. The day before also stands among the wrong answers each time, which
            // catches a pupil who counts in the wrong direction.
            return Variants(
                Ask(labels: Words("1st", "Saturday Sunday Friday Monday Thuresday")),
                Ask(labels: Words("1st", "Sunday Monday Saturday Friday Tuesday")),
                Ask(labels: Words("1st", "Monday Tuesday Sunday Saturday Wednesday")),
                Ask(labels: Words("1st", "Tuesday Wednesday Sunday Monday Thuresday")),
                Ask(labels: Words("1st", "Wednesday Thuresday Tuesday Monday Friday")),
                Ask(labels: Words("1st", "Thuresday Friday Wednesday Tuesday Saturday")),
                Ask(labels: Words("1st", "Friday Saturday Thuresday Wednesday Sunday")));
        },

        // Parts of the day
        [6463, Fill] = () => Boxes("q6463", 998, [], answers: ["##1", "##4", "##2", "##3"]),
        [6464, Choose] = () => Simple("q6464", [], correct: Word("order_213"), wrong: [Word("order_123"), Word("order_321"), Word("order_231")],
            picture: 3153, labels: ["##", "##1", "##2", "##3"]),
        [6465, Choose] = () => Simple("q6465", [], correct: Word("order_213"), wrong: [Word("order_123"), Word("order_321"), Word("order_231")],
            picture: 3154, labels: ["##", "##1", "##2", "##3"]),
        [6467, Choose] = () => Simple("q6467", [], correct: Word("q6467_1"), wrong: [Word("q6467_2"), Word("q6467_3"), Word("q6467_4")], picture: 3155),
        [6469, Choose] = () => Simple("q6469", [],
            correct: Word("Grade_1_Morning"), wrong: [Word("Grade_1_Afternoon"), Word("Grade_1_Evening"), Word("Grade_1_NothingTrue")], picture: 3156),
        [6470, Choose] = () => Simple("q6470", [],
            correct: Word("Grade_1_Evening"), wrong: [Word("Grade_1_Afternoon"), Word("Grade_1_Morning"), Word("Grade_1_NothingTrue")], picture: 3157),
        [6471, Choose] = () => Simple("q6471", [], correct: Word("q6471_2"), wrong: [Word("q6471_3"), Word("q6471_1"), Word("q6471_4")], picture: 3158),
        [6472, Choose] = () => Simple("q6472", [], correct: Word("q6472_3"), wrong: [Word("q6472_2"), Word("q6472_1"), Word("q6472_4")], picture: 3159),
        [6473, Choose] = () => Simple("q6473", [],
            correct: Word("Grade_1_Evening"), wrong: [Word("Grade_1_Morning"), Word("Grade_1_Afternoon"), Word("q6473_noon")], picture: 3160),
        [6474, Choose] = () => Simple("q6474", [],
            correct: Word("Grade_1_Morning"), wrong: [Word("Grade_1_Afternoon"), Word("Grade_1_Evening"), Word("Grade_1_NothingTrue")], picture: 3161),
        [6476, Choose] = () => Simple("q6476", [], correct: Word("q6476_2"), wrong: [Word("q6476_3"), Word("q6476_1"), Word("q6476_4")], picture: 3163),
        [6477, Choose] = () => Simple("q6477", [], correct: Word("q6477_1"), wrong: [Word("q6477_2"), Word("q6477_3"), Word("q6477_4")], picture: 3163),
        [6478, Choose] = () => Simple("q6478", [], correct: Word("q6478_1"), wrong: [Word("q6478_2"), Word("q6478_3"), Word("q6478_4")], picture: 3163),

        // Hours and half hours
        [6479, Either] = () => Simple("q6479", [L(1, 10), L(0)],
            correct: "##" + Term("q6479_1") + " 12\n" + Term("q6479_2") + " @x0@", wrong: ["##" + Term("q6479_1") + " @x0@\n" + Term("q6479_2") + " 12"],
            picture: 3601),
        [6480, Choose] = () => new ClockSimpleQuestion(Template("q6480",
            [L(1, 10), L(0), Is("@x0@%9+1"), Is("(@x0@+3)%9+1"), Is("(@x0@+6)%9+1")], "@l13@",
            ["@l14@", "@l15@", "@l16@"],
            labels: ["##", .. Words("HourWordTxt", "1 2 3 4 5 6 7 8 9 1 2 3"), "##@l@x0@@", "##@l@x2@@", "##@l@x3@@", "##@l@x4@@"]),
            properties: new ClockAnswerProperties(hasClockInQuestion: true, useQuestionAnswers: true, showNumbers: true, editValues: "yes")),
        [6481, SetClock] = () => new ClockSimpleQuestion(Template("q6481", [L(1, 10), L(0)], "##@x0@!@x1@", [], picture: 3167),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [6490, SetClock] = () => new ClockSimpleQuestion(Template("q6490", [L(1, 12), L(0)], "##@x0@!@x1@", [], picture: 3167),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [6493, Fill] = () => new WriteTimeUsingDigitalClock(qusText: "q6493", qusImgNumber: 3170, ansPrefabNumber: 1005, set30Min: false),
        [6494, Fill] = () => new WriteTimeUsingDigitalClock(qusText: "q6494", qusImgNumber: 3171, ansPrefabNumber: 1006, set30Min: false),
        [6503, Choose] = () => new WrongClockArrowsQuestion(qusText: "q6503", qusImgNumber: 3179,
            options: [Word("q6503_3"), Word("q6503_1"), Word("q6503_2"), Word("q6503_4")]),
        [6504, Choose] = () => new ClockSimpleQuestion(Template("q6504", [L(1, 12), L(30), Is("#@x0@+1#")], "@l0@", ["@l1@", "@l2@", "@l3@"],
            labels: Words("q6504", "1 2 3 4")),
            properties: new ClockAnswerProperties(hasClockInQuestion: true, useQuestionAnswers: true, showNumbers: true, editValues: "yes")),
        [6505, Choose] = () => new ClockSimpleQuestion(Template("q6505", [L(1, 11), L(30), Is("#@x0@+1#")], "@l0@", ["@l1@", "@l2@", "@l3@"],
            labels: Words("q6505", "1 2 3 4")),
            properties: new ClockAnswerProperties(hasClockInQuestion: true, useQuestionAnswers: true, showNumbers: true, editValues: "yes")),
        [6506, Choose] = () => new ClockSimpleQuestion(Template("q6506", [L(1, 6), L(30), Is("#@x0@+1#")], "@l0@", ["@l1@", "@l2@", "@l3@"],
            labels: Words("q6506", "1 2 3 4")),
            properties: new ClockAnswerProperties(hasClockInQuestion: true, useQuestionAnswers: true, showNumbers: true, editValues: "yes")),
        [6507, Choose] = () => new ClockSimpleQuestion(Template("q6507",
            [L(1, 10), L(30), Is("@x0@%9+1"), Is("(@x0@+3)%9+1"), Is("(@x0@+6)%9+1")], "@l13@",
            ["@l14@", "@l15@", "@l16@"], labels: ["##", .. Words("q6507", "1 2 3 4 5 6 7 8 9 1 2 3"), "##@l@x0@@", "##@l@x2@@", "##@l@x3@@", "##@l@x4@@"]),
            properties: new ClockAnswerProperties(hasClockInQuestion: true, useQuestionAnswers: true, showNumbers: true, editValues: "yes")),
        [6508, Either] = () => Simple("q6508", [L(7, 12), L(30)],
            correct: "##" + Term("q6508_1") + " 6\n" + Term("q6508_2") + " @x0@", wrong: ["##" + Term("q6508_1") + " @x0@\n" + Term("q6508_2") + " 6"],
            picture: 3602),
        [6510, Fill] = () => new WriteTimeUsingDigitalClock(qusText: "q6510", qusImgNumber: 3180, ansPrefabNumber: 1011, set30Min: true),
        [6511, Fill] = () => new WriteTimeUsingDigitalClock(qusText: "q6511", qusImgNumber: 3181, ansPrefabNumber: 1012, set30Min: true),
        [6512, SetClock] = () => new ClockSimpleQuestion(Template("q6512", [L(1, 10), L(30)], "##@x0@!@x1@", [], picture: 3182),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [6513, SetClock] = () => new ClockSimpleQuestion(Template("q6513", [L(1, 12), L(30)], "##@x0@!@x1@", [], picture: 3182),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 5, limVarIndexForHour: -1)),
        [6514, Choose] = () => Simple("q6514", [L(2, 9), Is("#@x0@+9#"), Is("#@x1@-1#"), Is("#@x1@+1#"), Is("#@x1@+2#")],
            correct: "##@l23@", wrong: ["##@l24@", "##@l25@", "##@l26@"],
            labels: ["##", .. Words("HourWordTxt", "1 2 3 4 5 6 7 8 9"), .. Words("q6514", "1 2 3 4 5 6 7 8 9 10 11 12"),
                "##@l@x0@@", "##@l@x1@@", "##@l@x2@@", "##@l@x3@@", "##@l@x4@@"]),
        [6515, SetClock] = () => new ClockSimpleQuestion(Template("q6515", [L(1, 10), L(30)], "##@x0@!@x1@", [],
            labels: ["##", .. "One two three four five six seven eight nine".Split(' ').Select(hour => Word(hour + "Hour")), "##@l@x0@@"]),
            properties: new ClockAnswerProperties(showArrows: "", changeQusTxt: true, after: true, useQuestionAnswers: true) { movingMultiplayerForMinArrow = 5 }),
        [6516, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6516", OneOf([0, 0]), "#@x1@#", [], labels: ["##", Word("q6516_1")], widget: 1013), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6516", OneOf([0, 1]), "#@x1@#", [], labels: ["##", Word("q6516_2")], widget: 1013), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6516", OneOf([1, 0]), "#@x1@#", [], labels: ["##", Word("q6516_3")], widget: 1013), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6516", OneOf([1, 1]), "#@x1@#", [], labels: ["##", Word("q6516_4")], widget: 1013), Index: 0)),

        // Coins
        [6524, Choose] = () => Simple("q6524", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3192, labels: Words("q6524_q6525", "3 2 1 4")),
        [6525, Choose] = () => Simple("q6525", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3193, labels: Words("q6524_q6525", "4 1 2 3")),
        [6526, Choose] = () => Variants(
            Simple("q6526", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3194, labels: Words("q6524_q6525", "1 2 3 4")),
            Simple("q6526", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3195, labels: Words("q6524_q6525", "2 1 3 4")),
            Simple("q6526", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3192, labels: Words("q6524_q6525", "3 1 2 4")),
            Simple("q6526", [], correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], picture: 3193, labels: Words("q6524_q6525", "4 1 2 3"))),
        [6527, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6527", OneOf([0, 0]), "#@x1@#", [], labels: [Word("q6527_1")], widget: 1016), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6527", OneOf([0, 1]), "#@x1@#", [], labels: [Word("q6527_2")], widget: 1016), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6527", OneOf([0, 2]), "#@x1@#", [], labels: [Word("q6527_3")], widget: 1016), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6527", OneOf([0, 3]), "#@x1@#", [], labels: [Word("q6527_4")], widget: 1016), Index: 0)),
        [6528, Choose] = () =>
        {
            Limitation[] rest = [Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")];
            return new CoinsTotalQuestion(Template("q6528", OneOf([L(1), L(1), L(0), L(0), .. rest], [L(1), L(0), L(1), L(0), .. rest],
                    [L(1), L(0), L(0), L(1), .. rest], [L(0), L(1), L(1), L(0), .. rest], [L(0), L(1), L(0), L(1), .. rest], [L(0), L(0), L(1), L(1), .. rest]),
                "@l0@", ["@l1@", "@l2@", "@l3@"],
                picture: 3196, labels: ["##" + Term("q6528_1") + " @x4@", "##" + Term("q6528_1") + " @x5@",
                    "##" + Term("q6528_1") + " @x6@", "##" + Term("q6528_1") + " @x7@"]),
                varCountToUse: 4);
        },
        [6529, Choose] = () =>
        {
            Limitation[] rest = [Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")];
            // Each row adds up to three coins: three rows use three different ones, and eight use
            // two of one kind and one of another. Totals run from 20, for two 5s and a 10, to 85,
            // for a 10, a 25 and a 50. No row has two 50s, so the total stays below 100.
            return new CoinsTotalQuestion(Template("q6529",
                OneOf([L(1), L(1), L(1), L(0), .. rest], [L(1), L(1), L(0), L(1), .. rest], [L(0), L(1), L(1), L(1), .. rest],
                    [L(2), L(1), L(0), L(0), .. rest], [L(2), L(0), L(1), L(0), .. rest], [L(2), L(0), L(0), L(1), .. rest], [L(1), L(2), L(0), L(0), .. rest],
                    [L(0), L(2), L(1), L(0), .. rest], [L(0), L(2), L(0), L(1), .. rest], [L(1), L(0), L(2), L(0), .. rest], [L(0), L(1), L(2), L(0), .. rest]),
                "@l0@", ["@l1@", "@l2@", "@l3@"],
                picture: 3197, labels: ["##" + Term("q6529_1") + " @x4@", "##" + Term("q6529_1") + " @x5@",
                    "##" + Term("q6529_1") + " @x6@", "##" + Term("q6529_1") + " @x7@"]),
                varCountToUse: 4);
        },
        [6530, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6530",
                OneOf([L(0), L(1), L(1), L(0), L(0), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(0), L(1)],
                    [L(0), L(1), L(0), L(1), L(0), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(0), L(2)],
                    [L(0), L(1), L(0), L(0), L(1), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(0), L(3)],
                    [L(0), L(0), L(1), L(1), L(0), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(1), L(2)],
                    [L(0), L(0), L(1), L(0), L(1), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(1), L(3)],
                    [L(0), L(0), L(0), L(1), L(1), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(2), L(3)]),
                "#@x6@#", ["#@x7@#"], labels: ["##" + Term("q6530_1") + " @x5@"], widget: 1017, boxes: 2), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6530",
                OneOf([L(0), L(1), L(1), L(1), L(0), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(0), L(1), L(2)],
                    [L(0), L(0), L(1), L(1), L(1), Is("#@x1@*5 + @x2@*10 + @x3@*25 + @x4@*50#"), L(1), L(2), L(3)]),
                "#@x6@#", ["#@x7@#", "#@x8@#"], labels: ["##" + Term("q6530_1") + " @x5@"], widget: 1017, boxes: 3), Index: 0)).WithEmptyForNone(),
        [6531, Choose] = () =>
        {
            Limitation[] rest = [Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")];
            // Every row holds five coins. Ten rows have four small coins with one 25 or one 50,
            // and the last has three small coins with both. Together they give each multiple of 5
            // from 45 to 95 exactly once, so a new row is bound to repeat a total or leave that
            // range. The largest wrong amount is 95 + 10 = 105.
            return new CoinsTotalQuestion(Template("q6531",
                OneOf([L(4), L(0), L(1), L(0), .. rest], [L(4), L(0), L(0), L(1), .. rest], [L(1), L(3), L(1), L(0), .. rest],
                    [L(1), L(3), L(0), L(1), .. rest], [L(2), L(2), L(1), L(0), .. rest], [L(2), L(2), L(0), L(1), .. rest], [L(3), L(1), L(1), L(0), .. rest],
                    [L(3), L(1), L(0), L(1), .. rest], [L(0), L(4), L(1), L(0), .. rest], [L(0), L(4), L(0), L(1), .. rest], [L(2), L(1), L(1), L(1), .. rest]),
                "@l0@", ["@l1@", "@l2@", "@l3@"],
                picture: 3198, labels: ["##" + Term("q6531_1") + " @x4@", "##" + Term("q6531_1") + " @x5@",
                    "##" + Term("q6531_1") + " @x6@", "##" + Term("q6531_1") + " @x7@"]),
                varCountToUse: 4);
        },
        [6532, Choose] = () =>
        {
            // The nearest wrong amounts lie 5 away on either side, which is the value of the
            // smallest coin here, so miscounting by one 5 leads to an offered answer. For three 5s
            // and a 25 the total is 40, and the wrong amounts are 35, 45 and 50.
            Limitation[] rest = [Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")];
            // Every row holds four coins, and the nine totals all differ, from 40 for three 5s and
            // a 25 to 95 for two 10s, a 25 and a 50. When adding a row, keep the count at four
            // coins and check that its total isn't taken already.
            return new CoinsTotalQuestion(Template("q6532", OneOf([L(3), L(0), L(1), L(0), .. rest], [L(3), L(0), L(0), L(1), .. rest],
                    [L(2), L(1), L(1), L(0), .. rest], [L(2), L(1), L(0), L(1), .. rest], [L(2), L(0), L(1), L(1), .. rest], [L(0), L(3), L(1), L(0), .. rest],
                    [L(0), L(3), L(0), L(1), .. rest], [L(0), L(2), L(1), L(1), .. rest], [L(1), L(1), L(1), L(1), .. rest]),
                "@l0@", ["@l1@", "@l2@", "@l3@"],
                picture: 3199, labels: ["##" + Term("q6532_1") + " @x4@", "##" + Term("q6532_1") + " @x5@",
                    "##" + Term("q6532_1") + " @x6@", "##" + Term("q6532_1") + " @x7@"]),
                varCountToUse: 4);
        },
        [6533, Choose] = () =>
        {
            // The leading zero is the fourth count, so rows in this question give only three
            // counts before the spread. The coins are worth 1, 5, 10 and 25 here, and the zero
            // means that the 25 never appears. Three 1s and a 10 give 13, with 8, 18 and 23 as the
            // wrong amounts.
            Limitation[] rest = [L(0), Is("#@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")];
            return new CoinsTotalQuestion(Template("q6533", OneOf([L(3), L(0), L(1), .. rest], [L(0), L(4), L(0), .. rest],
                    [L(5), L(1), L(0), .. rest], [L(0), L(0), L(3), .. rest], [L(0), L(0), L(4), .. rest], [L(5), L(0), L(1), .. rest]),
                "@l0@", ["@l1@", "@l2@", "@l3@"],
                picture: 3200, labels: ["##" + Term("q6533_1") + " @x4@", "##" + Term("q6533_1") + " @x5@",
                    "##" + Term("q6533_1") + " @x6@", "##" + Term("q6533_1") + " @x7@"]),
                varCountToUse: 4);
        },
        [6534, Choose] = () => Variants(
            MoreMoney(3201, 2),
            MoreMoney(3202, 2),
            MoreMoney(3203, 2),
            MoreMoney(3204, 2),
            MoreMoney(3205, 1),
            MoreMoney(3206, 1),
            MoreMoney(3207, 1),
            MoreMoney(3208, 3)),
        [6535, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6535", OneOf([0, 0, 2], [1, 1, 3], [2, 0, 3], [3, 1, 2]), "#@x1@#", ["#@x2@#"],
                widget: 1018, boxes: 2), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6535", OneOf([0, 0, 2], [1, 1, 3], [2, 0, 3], [3, 1, 2]), "#@x1@#", ["#@x2@#"],
                widget: 1019, boxes: 2), Index: 0)),
        [6536, Choose] = () =>
        {
            // only older texts use the first two variables
            SimpleQuestion Ask(int laylas, int khaleds, params string[] coins) => Simple("q6536", [L(1), L(1), L(laylas), L(khaleds)],
                correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], labels: Words("q6536", "6 4 5 7")).Pictured(coins);
            SimpleQuestion Others(string names, Limitation laylas, Limitation khaleds, params string[] coins) => Simple("q6536_others", [laylas, khaleds],
                correct: "@l0@", wrong: ["@l1@", "@l2@", "@l3@"], labels: Words("q6536", names)).Pictured(coins);
            // The five Ask calls all have option 6 as the right answer, and the three others have
            // 4, 5 and 7, so each option is right at least once. Ask takes fixed amounts, while
            // Others takes a Limitation for each and so allows ranges. Each call names four coin
            // pictures, and a coin may occur twice, as coin-10 does in the fourth call. Nothing
            // here checks that the amounts, the coins and the right option agree, so change them
            // together.
            return Variants(
                Ask(4, 7, "coin-50", "coin-25", "coin-10", "coin-5"),
                Ask(1, 3, "coin-50", "coin-5", "coin-25", "coin-10"),
                Ask(1, 7, "coin-50", "coin-10", "coin-25", "coin-5"),
                Ask(3, 1, "coin-50", "coin-10", "coin-10", "coin-5"),
                Ask(2, 2, "coin-25", "coin-5", "coin-10", "coin-5"),
                Others("4 6 5 7", L(3, 10), L(3, 10), "coin-25", "coin-50", "coin-5", "coin-1"),
                Others("5 4 6 7", L(6, 10), L(3, 10), "coin-10", "coin-25", "coin-5", "coin-1"),
                Others("7 4 5 6", L(3, 5), L(3, 10), "coin-10", "coin-25", "coin-5", "coin-10"));
        },
        [6537, Circle] = () => Variants(
            new ImageChangerListSimpleQuestion2(Template("q6537", OneOf([0, 0, 2, 30], [1, 1, 3, 35], [2, 0, 3, 40], [3, 1, 2, 45]), "#@x1@#", ["#@x2@#"],
                widget: 1020, boxes: 2), Index: 0),
            new ImageChangerListSimpleQuestion2(Template("q6537", OneOf([0, 0, 2, 40], [1, 1, 3, 45], [2, 0, 3, 60], [3, 1, 2, 65]), "#@x1@#", ["#@x2@#"],
                widget: 1021, boxes: 2), Index: 0)),
        [6538, Either] = () => Variants(
            Simple("q6538", [], correct: "@l0@", wrong: ["@l1@"], labels: ["##" + Term("q6538_2") + " 5", "##" + Term("q6538_2") + " 10"]),
            Simple("q6538_1", [], correct: "@l0@", wrong: ["@l1@"], labels: ["##" + Term("q6538_2") + " 10", "##" + Term("q6538_2") + " 5"])),
        [6539, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6539", OneOf([0, 0, 65], [1, 1, 60], [2, 2, 45]), "#@x1@#", [],
            labels: ["##", "##" + Term("q6539_1") + " @x2@"], widget: 1022), Index: 0),
        [6541, Choose] = () => new CoinsTotalQuestion(Template("q6541",
            OneOf([L(1, 4), L(2), L(0), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 4), L(1, 3), L(1, 3), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(1, 4), L(0, 3), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3209,
            labels: ["##" + Term("q6541_1") + " @x4@", "##" + Term("q6541_1") + " @x5@", "##" + Term("q6541_1") + " @x6@", "##" + Term("q6541_1") + " @x7@"]),
            varCountToUse: 4),
        [6542, Either] = () =>
        {
            CoinsTotalQuestion Ask(string[] labels) => new CoinsTotalQuestion(Template("q6542",
                OneOf([L(1, 4), L(2), L(0), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0, 4), L(1, 3), L(1, 3), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(1, 4), L(0, 3), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
                "@l2@", ["@l3@"], picture: 3210, labels), varCountToUse: 4);
            return Variants(
                Ask(labels: ["##", "##" + Term("q6542_3") + " @x5@", Word("q6542_1"), Word("q6542_2")]),
                Ask(labels: ["##", "##" + Term("q6542_3") + " @x7@", Word("q6542_2"), Word("q6542_1")]));
        },
        [6543, Choose] = () => new CoinsTotalQuestion(Template("q6543",
            OneOf([L(1, 4), L(2), L(0), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 4), L(1, 3), L(1, 3), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(1, 4), L(0, 3), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3211,
            labels: ["##" + Term("q6543_1") + " @x4@", "##" + Term("q6543_1") + " @x5@", "##" + Term("q6543_1") + " @x6@", "##" + Term("q6543_1") + " @x7@"]),
            varCountToUse: 4),
        [6544, Either] = () =>
        {
            CoinsTotalQuestion Ask(string[] labels) => new CoinsTotalQuestion(Template("q6544",
                OneOf([L(1, 4), L(2), L(0), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0, 4), L(1, 3), L(1, 3), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(1, 4), L(0, 3), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
                "@l2@", ["@l3@"], picture: 3212, labels), varCountToUse: 4);
            return Variants(
                Ask(labels: ["##", "##" + Term("q6544_3") + " @x5@", Word("q6544_1"), Word("q6544_2")]),
                Ask(labels: ["##", "##" + Term("q6544_3") + " @x7@", Word("q6544_2"), Word("q6544_1")]));
        },
        [6545, Choose] = () => new CoinsTotalQuestion(Template("q6545",
            OneOf([L(2, 5), L(2), L(0), L(0), Is("#@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 4), L(1, 3), L(1, 3), L(0), Is("#@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3213,
            labels: ["##" + Term("q6545_1") + " @x4@", "##" + Term("q6545_1") + " @x5@", "##" + Term("q6545_1") + " @x6@", "##" + Term("q6545_1") + " @x7@"]),
            varCountToUse: 4),
        [6546, Either] = () =>
        {
            // As in 6533, the zero fills the place of the 25s, so each row gives three counts. The
            // offsets are smaller here, at 1 less, 1 more and 2 more, which fits a question that
            // has coins worth 1. Two 1s and two 5s make 12, with 11, 13 and 14 around it.
            Limitation[] rest = [L(0), Is("#@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25#"), Is("#@x4@-1#"), Is("#@x4@+1#"), Is("#@x4@+2#")];
            return Variants(
                new CoinsTotalQuestion(Template("q6546", OneOf([L(2, 5), L(2), L(0), .. rest], [L(0, 4), L(1, 3), L(1, 3), .. rest]), "@l2@", ["@l3@"],
                    picture: 3214, labels: ["##", "##" + Term("q6546_3") + " @x5@", Word("q6546_1"), Word("q6546_2")]), varCountToUse: 4),
                new CoinsTotalQuestion(Template("q6546", OneOf([L(2, 5), L(2), L(0), .. rest], [L(0, 4), L(1, 3), L(1, 3), .. rest]), "@l2@", ["@l3@"],
                    picture: 3214, labels: ["##", "##" + Term("q6546_3") + " @x7@", Word("q6546_2"), Word("q6546_1")]), varCountToUse: 4));
        },
        [6548, Circle] = () => new ImageChangerListSimpleQuestion2(Template("q6548", OneOf([0, 0, 65], [1, 1, 60], [2, 2, 45]), "#@x1@#", [],
            labels: ["##", "##" + Term("q6548_1") + " @x2@"], widget: 1025), Index: 0),
        [6549, Either] = () => Variants(
            new CoinsTotalQuestion(Template("q6549", OneOf([L(0, 3), L(1), L(1), L(0), Is("#(@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25)-1#")],
                    [L(2, 4), L(0), L(1), L(0), Is("#(@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25)-1#")]),
                "@l0@", ["@l1@"], picture: 3215, labels: [Word("q6549_1"), Word("q6549_2")]), varCountToUse: 4),
            new CoinsTotalQuestion(Template("q6549", OneOf([L(0, 3), L(1), L(1), L(0), Is("#(@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25)+5#")],
                    [L(1, 3), L(0), L(1), L(0), Is("#(@x0@*1 + @x1@*5 + @x2@*10 + @x3@*25)+5#")]),
                "@l1@", ["@l0@"], picture: 3215, labels: [Word("q6549_1"), Word("q6549_2")]), varCountToUse: 4)),
        [6555, Choose] = () => new CoinsTotalQuestion(Template("q6555",
            OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3217,
            labels: ["##" + Term("q6555_1") + " @x4@", "##" + Term("q6555_1") + " @x5@", "##" + Term("q6555_1") + " @x6@", "##" + Term("q6555_1") + " @x7@"]),
            varCountToUse: 4),
        [6556, Either] = () =>
        {
            // The rows describe three kinds of purse: one 50 and one 10 with some 5s, mainly 25s
            // with no 50, and one each of 25 and 50 with some 10s. The low ends of the ranges give
            // 65, 50 and 85. The second kind may have neither 5s nor 10s, and the sum then rests
            // on the 25s alone.
            CoinsTotalQuestion Ask(string[] labels) => new CoinsTotalQuestion(Template("q6556",
                OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
                "@l2@", ["@l3@"], picture: 3218, labels), varCountToUse: 4);
            // With one 5, one 10 and one 50 the total is 65, so the first version shows 60 and the
            // second 75. Neither amount can equal the total, which leaves no case in which the
            // choice between the two words would be unclear.
            return Variants(
                Ask(labels: ["##", "##" + Term("q6556_3") + " @x5@", Word("q6556_1"), Word("q6556_2")]),
                Ask(labels: ["##", "##" + Term("q6556_3") + " @x7@", Word("q6556_2"), Word("q6556_1")]));
        },
        [6557, Choose] = () => new CoinsTotalQuestion(Template("q6557",
            OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3219,
            labels: ["##" + Term("q6557_1") + " @x4@", "##" + Term("q6557_1") + " @x5@", "##" + Term("q6557_1") + " @x6@", "##" + Term("q6557_1") + " @x7@"]),
            varCountToUse: 4),
        [6558, Either] = () =>
        {
            // The rows repeat those of 6556 in full, while the text, the picture and the label
            // keys belong to this question alone. A change to the coin ranges there doesn't reach
            // this copy. The four formulas are written out in each row, so a new offset must be
            // entered three times to keep the rows alike.
            CoinsTotalQuestion Ask(string[] labels) => new CoinsTotalQuestion(Template("q6558",
                OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
                "@l2@", ["@l3@"], picture: 3220, labels), varCountToUse: 4);
            return Variants(
                Ask(labels: ["##", "##" + Term("q6558_3") + " @x5@", Word("q6558_1"), Word("q6558_2")]),
                Ask(labels: ["##", "##" + Term("q6558_3") + " @x7@", Word("q6558_2"), Word("q6558_1")]));
        },
        [6559, Choose] = () => new CoinsTotalQuestion(Template("q6559",
            OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
            "@l0@", ["@l1@", "@l2@", "@l3@"],
            picture: 3221,
            labels: ["##" + Term("q6559_1") + " @x4@", "##" + Term("q6559_1") + " @x5@", "##" + Term("q6559_1") + " @x6@", "##" + Term("q6559_1") + " @x7@"]),
            varCountToUse: 4),
        [6560, Either] = () =>
        {
            // OneOf keeps the counts of a row together, so a range from one kind of purse never
            // mixes with a range from another. That matters in the third row, where the 5s are
            // fixed at zero while the 25 and the 50 are both fixed at one.
            CoinsTotalQuestion Ask(string[] labels) => new CoinsTotalQuestion(Template("q6560",
                OneOf([L(1, 4), L(1), L(0), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0, 2), L(0, 2), L(2, 4), L(0), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")],
                    [L(0), L(1, 3), L(1), L(1), Is("#@x0@*5 + @x1@*10 + @x2@*25 + @x3@*50#"), Is("#@x4@-5#"), Is("#@x4@+5#"), Is("#@x4@+10#")]),
                "@l2@", ["@l3@"], picture: 3222, labels), varCountToUse: 4);
            // Two 25s alone make 50, and the versions then show 45 and 60. For one 10, one 25 and
            // one 50 the total is 85, and they show 80 and 95. In both cases the first version has
            // q6560_1 as the right word and the second has q6560_2.
            return Variants(
                Ask(labels: ["##", "##" + Term("q6560_3") + " @x5@", Word("q6560_1"), Word("q6560_2")]),
                Ask(labels: ["##", "##" + Term("q6560_3") + " @x7@", Word("q6560_2"), Word("q6560_1")]));
        },
    };

    /// <summary>The picture's right side is worth more (1), the left one (2), or both are worth the same (3).</summary>
    static SimpleQuestion MoreMoney(int picture, int right)
    {
        // Splits the four options into one group that matches right and one that doesn't, and
        // turns each number into its word on the way. For right = 2, the true group holds option 2
        // and the false group holds 1, 3 and 4, in that order. Option 4 is always offered, but no
        // call in 6534 makes it the right one.
        var options = Enumerable.Range(1, 4).ToLookup(option => option == right, option => Word($"compare_option_{option}"));
        // Single needs exactly one match, so right must lie between 1 and 4. Any other number
        // leaves the true group empty, and Single throws when the question is built. The picture
        // isn't compared with right, so the caller has to pass a pair that belongs together.
        return Simple("q6534", [], correct: options[true].Single(), wrong: [.. options[false]], picture: picture);
    }
}
