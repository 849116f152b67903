using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy2
{
    /// <summary>Grade 3, units with few questions.</summary>
    static readonly Section Grade3More = new()
    {
        // Repeated subtraction
        [5487, Choose, Write] = () => Simple("q5487", [L(5, 11), L(2, 8), Is("@x0@*@x1@")], correct: "##@x0@", wrong: ["#@x1@#", "#@x0@+1#", "#@x0@-1#"],
            picture: 33001,
            labels: ["##0", "#1*@x1@#", "#2*@x1@#", "#3*@x1@#", "#4*@x1@#", "#5*@x1@#", "#6*@x1@#", "#7*@x1@#", "#8*@x1@#", "#9*@x1@#", "#10*@x1@#"]),

        // Multiplying and dividing
        [5525, Choose] = () => Simple("q5525", [L(6, 10), L(2, 5), Is("@x1@*@x0@")],
            correct: "##@x0@", wrong: ["#@x0@-1#", "#@x0@+1#", "#@x2@*2#"], labels: ["#@x2@#"]),

        // Fact families
        [5484, Choose] = () => Simple("q5484", [L(2, 6), L(6, 10), Is("@x0@*@x1@")],
            correct: "##@x1@ × @x0@ = @x2@, @x2@ ÷ @x0@ = @x1@",
            wrong: ["##@x1@ ÷ @x0@ = @x2@, @x2@ × @x1@ = @x0@", "##@x1@ × @x0@ = @x2@, @x1@ ÷ @x2@ = @x0@", "##@x1@ × @x2@ = @x0@, @x2@ ÷ @x0@ = @x1@"],
            picture: 2520, labels: ["#@x1@#", "#@x0@#", "#@x1@#", "#@x0@#", "#@x0@*@x1@#"]),
        [5485, Choose] = () => Simple("q5485", [L(3, 6), L(6, 9), Is("@x0@*@x1@")],
            correct: "##@x1@ × @x0@ = @x2@, @x2@ ÷ @x1@ = @x0@",
            wrong: ["##@x1@ ÷ @x0@ = @x2@, @x2@ × @x1@ = @x0@", "##@x1@ × @x0@ = @x2@, @x1@ ÷ @x2@ = @x0@", "##@x1@ × @x2@ = @x0@, @x2@ ÷ @x1@ = @x0@"],
            picture: 2522, labels: ["#@x0@#", "#@x0@ * @x1@#", "#@x0@ * @x1@#", "#@x0@#"]),
        [5486, Choose] = () => Simple("q5486", [L(2, 5), L(5, 9), Is("@x0@*@x1@")],
            correct: "##@x1@ × @x0@ = @x2@, @x2@ ÷ @x1@ = @x0@",
            wrong: ["##@x1@ ÷ @x0@ = @x2@, @x2@ × @x1@ = @x0@", "##@x1@ × @x0@ = @x2@, @x1@ ÷ @x2@ = @x0@", "##@x1@ × @x2@ = @x0@, @x2@ ÷ @x1@ = @x0@"],
            picture: 2521, labels: ["#@x1@#", "#@x0@#", "#@x1@ * @x0@#", "#@x1@#"]),

        // Dividing with a remainder
        [3805, Fill] = () => new NumberOfShapesSimpleQuestion(Template("q3805",
            [L(3, 6).Counted("q3805_11", "q3805_12", "q3805_13"), L(3, 5), L(1, 3), Is("#(@x0@*@x1@)+@x2@#").Counted("q3805_1", "q3805_2", "q3805_3")],
            "#@x1@#", ["#@x2@#"], picture: 3086, labels: [Word("q3807_A1"), "#(@x0@*@x1@)+@x2@#"], widget: 309, boxes: 2), countVarIndex: [3]),
        [3806, Fill] = () => new NumberOfShapesSimpleQuestion(Template("q3806",
            [L(3, 6).Counted("q3806_11", "q3806_12", "q3806_13"), L(2, 4), L(1), Is("#(@x0@*@x1@)+@x2@#").Counted("q3806_1", "q3806_2", "q3806_3")], "#@x1@#",
            ["#@x2@#"], picture: 1702, labels: [Word("q3807_A1"), "#(@x0@*@x1@)+@x2@#"], widget: 309, boxes: 2), countVarIndex: [3]),
        [3807, Fill] = () => new NumberOfShapesSimpleQuestion(Template("q3807",
            [L(3, 6).Counted("q3807_11", "q3807_12", "q3807_13"), L(3, 5), L(1, 3), Is("#(@x0@*@x1@)+@x2@#").Counted("q3807_1", "q3807_2", "q3807_3")],
            "#@x1@#", ["#@x2@#"], picture: 1703, labels: [Word("q3807_A1"), "#(@x0@*@x1@)+@x2@#"], widget: 309, boxes: 2), countVarIndex: [3]),
        [3808, Fill] = () => new NumberOfShapesSimpleQuestion(Template("q3808",
            [L(3, 6).Counted("q3808_11", "q3808_12", "q3808_13"), L(3, 5), L(1, 3), Is("#(@x0@*@x1@)+@x2@#").Counted("q3808_1", "q3808_2", "q3808_3")],
            "#@x1@#", ["#@x2@#"], picture: 1704, labels: [Word("q3807_A1"), "#(@x0@*@x1@)+@x2@#"], widget: 309, boxes: 2), countVarIndex: [3]),

        // Adding four-digit numbers
        [5483, Choose, Write] = () => Variants(
            Simple("q5483_1", [L(2000, 4000, 100), L(100, 400), Is("@x0@+@x1@"), L(100, 400), Is("@x2@+@x3@"), L(100, 400), Is("@x4@+@x5@")],
                correct: "#@x6@-@x0@#", wrong: ["#@x6@-@x2@#", "#@x4@-@x0@#", "#@x6@-@x4@#"],
                picture: 2519, labels: [Word("q5483_11"), "@x4@", "@x0@", "@x6@", "@x2@"]),
            Simple("q5483_2", [L(2000, 4000, 100), L(100, 400), Is("@x0@+@x1@"), L(100, 400), Is("@x2@+@x3@"), L(100, 400), Is("@x4@+@x5@")],
                correct: "#@x6@-@x0@#", wrong: ["#@x6@-@x2@#", "#@x4@-@x0@#", "#@x6@-@x4@#"],
                picture: 2519, labels: [Word("q5483_11"), "@x6@", "@x0@", "@x2@", "@x4@"])),

        // Showing numbers
        [5544, Choose, Write] = () => new Class3Unit1Lesson2("q5544", "qImg_2551"),

        // Subtracting with regrouping
        [5480, Choose, Write] = () => Simple("q5480", [L(5000, 9000, 100), L(1000, 5000, 100), L(1, 50), L(50, 100)],
            correct: "#(@x0@+@x2@)-(@x1@+@x3@)#", wrong: ["#(@x0@+@x2@)+(@x1@+@x3@)#", "#(@x0@+@x2@)-(@x1@+@x3@)-10#", "#(@x0@+@x2@)-(@x1@+@x3@)+10#"],
            picture: 2517, labels: ["#@x0@+@x2@#", "#@x1@+@x3@#"]),
        [5481, Choose, Write] = () => Simple("q5481", [L(1000, 4000), L(5000, 10000)],
            correct: "##@l3@", wrong: ["#(@l3@+1)%10#", "#(@l3@+2)%10#", "#0#"],
            picture: 2518, labels: ["#@x1@#", "#@x0@#", "#((@x1@-@x0@)-((@x1@-@x0@)%10))/10#", "#(@x1@-@x0@)%10#"]),
        [5482, Choose, Write] = () => Simple("q5482", [L(5000, 9000, 1000), L(1000, 4900, 100), L(1, 50), L(5, 10)],
            correct: "#(@x0@)-(@x1@+@x3@)#", wrong: ["#(@x0@)+(@x1@+@x3@)#", "#(@x0@)-(@x1@+@x3@)-100#", "#(@x0@)-(@x1@+@x3@)-10#"],
            picture: 2517, labels: ["#@x0@#", "#@x1@+@x3@#"]),

        // Estimating quotients
        [5000, Order] = () => new FracAndSimpleSortingQuestions(Template("q5000",
            [L(40, 61, 10), L(2, 6), L(1, 5), Is("(@x0@*@x1@)+@x2@"), L(3, 10), L(10, 31, 10), L(1, 5), Is("(@x4@*@x5@)+@x6@"),
                L(4, 10), L(40, 61, 10), L(1, 5), Is("(@x8@*@x9@)+@x10@"), L(20, 61, 10), L(6, 10), L(1, 5), Is("(@x12@*@x13@)+@x14@")],
            "00", ["02", "03", "01"], widget: 926, boxes: 4), Index: [9, 13, 1, 5]),

        // Time to the minute
        [4274, SetClock] = () => new ClockSimpleQuestion(Template("q4274", [L(1, 12), L(1, 60)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 1, limVarIndexForHour: -1)),
        [4275, Fill] = () => new TimeAndDecades("q4275", 1200),
        [4276, Choose] = () => new ClockHandsFall("q4276", 1200),
        [4277, SetClock] = () => new ClockSimpleQuestion(Template("q4277", [L(1, 12), L(1, 60)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 1, limVarIndexForHour: -1)),
        [4278, SetClock] = () => new ClockSimpleQuestion(Template("q4278", [L(1, 12), L(1, 21)], "a", []),
            properties: new ClockAnswerProperties(changeQusTxt: true, after: true, showArrows: "", movingMultiplayerForMinArrow: 1, limVarIndexForHour: -1)),
        [4280, SetClock] = () => Variants(
            new ClockSimpleQuestion(Template("q4280_1", [L(6, 12), L(10, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "a", show_Am_Pm_Indecation: true, useDigitalClock: true)),
            new ClockSimpleQuestion(Template("q4280_2", [L(6, 12), L(10, 60)], "a", []),
                properties: new ClockAnswerProperties(time: "p", show_Am_Pm_Indecation: true, useDigitalClock: true))),

        // Hours and minutes
        [4279, Fill] = () => new ConverHoursNum("q4279", 1200),
        [4281, Choose, Write] = () => new ClockSimpleQuestion(Template("q4281", [L(1, 12), Is("#@x0@ + 0#"), L(1, 30), L(31, 60)], "a", []),
            properties: new ClockAnswerProperties(hasClockInQuestion: false, useQuestionAnswers: true, showNumbers: true, editValues: "p.m")),

        // Start and finish
        [4296, Fill] = () => new ClockSimpleQuestion(Template("q4296", [L(1, 6), L(7, 12), L(1, 60), L(1, 60)], "a", [], widget: 430, boxes: 2),
            properties: new ClockAnswerProperties(changeQusTxt: false, hasClockInQuestion: true, isTwoClocksInQus: true,
                time: "p.m", show_Am_Pm_Indecation: false, after: false, isAnsInMinutes: false, isTrueFalse: false)).WithEmptyForNone(),

        // Grams and kilograms
        [4336, Choose, Write] = () => Simple("q4336", [L(100, 1000, 10)],
            correct: "#@x0@/1000#", wrong: ["#(@x0@*100)#", "#@x0@/100#", "#@x0@/10#"], picture: 1276, labels: ["##@x0@ g"]),

        // Tally marks
        [4373, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q4373", Table_title: "q4373_6",
            title_of_first_column: "q4373_5", label: ["q4373_1", "q4373_2", "q4373_3", "q4373_4"],
            Img: ["sun", "cloud", "rain", "snow"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "H"),
    };
}
