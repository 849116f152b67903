/*
 * Registers questions on dot plots, bar charts, Venn diagrams, probability and word problems in a
 * static Section, each built when its lambda is called. Most come from Simple or from a Statistics
 * topic object. The questions about houses go through the helpers below the Section: Houses asks
 * for an amount and HousesByRank for a month, and both pass their variables and answers to
 * HousesByMonth, which builds the chart. The five variables, five bar labels and five entries of
 * Months are matched by position, so their number and order must change together.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOld
{
    static readonly Section Grade4DataAndChance = new()
    {
        // Dot plots
        [279, Choose, Write] = () => new Statistics101(),
        [281, Choose, Write] = () => new Statistics102(),
        [724, Choose, Write] = () => new Statistics107(),
        [725, Choose, Write] = () => new Statistics108(),

        // Bar charts
        [282, Choose] = () => new Statistics103(),
        [286, Choose, Write] = () => Simple("q286", [L(7, 11), L(2, 5)],
            correct: "@x0@ - @x1@", wrong: ["@x0@", "@x0@ - @x1@ - 2", "@x0@ + @x1@"], picture: 1065),
        [731, Choose, Write] = () => Houses("q731", "@x0@"),
        [732, Choose, Write] = () => Houses("q732", "@x1@"),
        [733, Choose, Write] = () => Houses("q733", "@x2@"),
        [734, Choose, Write] = () => Houses("q734", "@x3@"),
        [735, Choose, Write] = () => Houses("q735", "@x4@"),
        [736, Choose] = () => HousesByRank("q736", "min_0"),
        [737, Choose] = () => HousesByRank("q737", "min_4"),
        [738, Choose, Write] = () => Houses("q738", "@x4@ + @x1@", "- 4"),
        [739, Choose, Write] = () => Houses("q739", "@x0@ + @x2@", "- 4"),

        // Venn diagrams
        [287, Choose] = () => new Statistics104(),
        [288, Choose] = () => new Statistics105(),
        [740, Choose] = () => Simple("q740", [], correct: "14", wrong: ["24", "6", "15"], picture: 265),
        [741, Choose] = () => Simple("q740", [], correct: "10", wrong: ["12", "15", "21"], picture: 265),
        [742, Choose] = () => Simple("q740", [], correct: "2", wrong: ["18", "15", "9"], picture: 265),
        [743, Choose] = () => Simple("q743", [], correct: "21", wrong: ["18", "4", "22"], picture: 265),
        [744, Choose] = () => Simple("q743", [], correct: "9", wrong: ["24", "16", "20"], picture: 265),
        [745, Choose] = () => Simple("q743", [], correct: "3", wrong: ["6", "8", "10"], picture: 265),
        [746, Choose] = () => Simple("q746", [], correct: "24", wrong: ["22", "3", "2"], picture: 265),
        [747, Choose] = () => Simple("q746", [], correct: "6", wrong: ["14", "8", "15"], picture: 265),
        [748, Choose] = () => Simple("q746", [], correct: "18", wrong: ["20", "16", "3"], picture: 265),

        // Probability
        [289, Choose, Write] = () => Simple("q289", [], correct: "3", wrong: ["6", "5", "4", "9", "7"], picture: 99),
        [290, Choose, Write] = () => Simple("q290", [L(15, 20), L(3, 12)],
            correct: "@x0@ - 1", wrong: ["@x0@", "@x0@ + 1", "@x1@", "@x0@ - 2", "@x0@ + 2"], picture: 2095),
        [291, Choose] = () => new Statistics106(),
        [749, Either] = () => Simple("q749", [], correct: No, wrong: [Yes], picture: 266),
        [750, Either] = () => Simple("q750", [], correct: No, wrong: [Yes], picture: 266),
        [751, Either] = () => Simple("q751", [], correct: Yes, wrong: [No], picture: 266),
        [752, Either] = () => Simple("q752", [], correct: No, wrong: [Yes], picture: 266),
        [753, Either] = () => Simple("q753", [], correct: No, wrong: [Yes], picture: 266),
        [754, Either] = () => Simple("q754", [], correct: Yes, wrong: [No], picture: 266),
        [755, Choose] = () => Simple("q755", [],
            correct: Word("q291_maybe"), wrong: [Word("q291_sure"), Word("q291_impossible"), Word("q291_nothing")], picture: 267),
        [756, Choose] = () => Simple("q756", [],
            correct: Word("q291_maybe"), wrong: [Word("q291_sure"), Word("q291_impossible"), Word("q291_nothing")], picture: 267),
        [757, Choose] = () => Simple("q757", [],
            correct: Word("q291_impossible"), wrong: [Word("q291_sure"), Word("q291_maybe"), Word("q291_nothing")], picture: 267),

        // Solving problems
        [292, Choose, Write] = () => Simple("q292", [L(20, 30), L(11, 20), L(3, 10)],
            correct: "(@x0@ + @x1@) - @x2@",
            wrong: ["(@x0@ + @x1@) - @x2@ + 1", "(@x0@ + @x1@) - @x2@ - 1", "(@x0@ + @x1@) - @x2@ + 2", "(@x0@ + @x1@) - @x2@ - 2", "(@x0@ + @x1@) - @x2@ + 3"],
            picture: 3340),
        [293, Choose, Write] = () => Simple("q293", [L(20, 30), L(11, 20), L(3, 10)],
            correct: "(@x0@ + @x1@) - @x2@",
            wrong: ["(@x0@ + @x1@) - @x2@ + 1", "(@x0@ + @x1@) - @x2@ - 1", "(@x0@ + @x1@) - @x2@ + 2", "(@x0@ + @x1@) - @x2@ - 2", "(@x0@ + @x1@) - @x2@ + 3"],
            picture: 725),
        [294, Choose, Write] = () => Simple("q294", [L(20, 30), L(11, 20), L(3, 10)],
            correct: "(@x0@ + @x1@) - @x2@",
            wrong: ["(@x0@ + @x1@) - @x2@ + 1", "(@x0@ + @x1@) - @x2@ - 1", "(@x0@ + @x1@) - @x2@ + 2", "(@x0@ + @x1@) - @x2@ - 2", "(@x0@ + @x1@) - @x2@ + 3"],
            picture: 2092),
        [295, Choose, Write] = () => Simple("q295", [L(20, 30), L(11, 20), L(3, 10)],
            correct: "@x1@ - @x2@", wrong: ["@x0@ - @x2@", "@x1@", "@x1@ + @x0@ - @x2@"], picture: 2091),
        [758, Choose, Write] = () => Simple("q758", [L(6, 10), L(6, 9), L(3, 6)],
            correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@)#", "#(@x0@ + @x1@) + @x2@#", "#(@x0@ - @x2@) + (@x1@ - @x2@)#"], picture: 2090),
        [759, Choose, Write] = () => Simple("q759", [L(7, 11), L(11, 15), L(3, 7)],
            correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@)#", "#(@x0@ + @x1@) + @x2@#", "#(@x0@ - @x2@) + (@x1@ - @x2@)#"], picture: 2089),
        [760, Choose, Write] = () => Simple("q760", [L(5, 8), L(6, 10), L(3, 5)],
            correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 1#", "#(@x0@ + @x1@) - @x2@ + 1#", "#(@x0@ + @x1@) - @x2@ + 2#"],
            picture: 2088),
        [761, Choose, Write] = () => Simple("q761", [L(50, 70), L(40, 60), L(20, 35)],
            correct: "#(@x0@ + @x1@) - @x2@#", wrong: ["#(@x0@ + @x1@) - @x2@ - 5#", "#(@x0@ + @x1@) - @x2@ + 5#", "#(@x0@ + @x1@) - @x2@ + 3#"], picture: 268),
    };

    static BarQuestions Houses(string text, string answer, string farther = "+ 4") =>
        HousesByMonth(text, [.. Enumerable.Repeat(L(4, 13, 2), 5)], $"#{answer}#", [$"#{answer} + 2#", $"#{answer} - 2#", $"#{answer} {farther}#"]);
    /// <summary>The answer is the month with the least number, "min_0", or the greatest, "min_4".</summary>
    static BarQuestions HousesByRank(string text, string rank) =>
        HousesByMonth(text, [L(1, 4), L(4, 6), L(6, 8), L(8, 10), L(10, 13)], rank, ["min_1", "min_2", "min_3"])
            .Ranked(["#@x0@#", "#@x1@#", "#@x2@#", "#@x3@#", "#@x4@#"], Months).Shuffled(0, 1, 2, 3, 4);
    static BarQuestions HousesByMonth(string text, Variables houses, string correct, string[] wrong) =>
        new(Template(text, houses, correct, wrong, labels: ["@x0@", "@x1@", "@x2@", "@x3@", "@x4@"]),
            barList: Bars("whichMonth", "homes", groups: [.. Months], sorts: [Word("homesChild1")], parts: 6, to: "12"), checkLimInLabels: false);
    static string[] Months => [Word("shubat"), Word("azar"), Word("nisan"), Word("ayyar"), Word("huzairan")];
}
