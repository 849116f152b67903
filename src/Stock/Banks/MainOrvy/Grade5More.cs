using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainOrvy
{
    /// <summary>Grade 5, units with few questions.</summary>
    static readonly Section Grade5More = new()
    {
        // Second review
        [2571, ChooseFormula] = () => new Possibilities("q2571", 1078, L(1, 9), 18, 0, 3, ["yellow2_1", "blue2_1", "pink2_1"], 1, 1, 1, null),

        // Third review
        [2706, Tally] = () => new FrequencyTableQuestion(number_of_rows: 6, qus: "q2706", Table_title: "q2706_1", title_of_first_column: "q2706_2",
            label: null, max: 30, Continuous_Discrete_data: 1, min: 15, number_of_elemant: 18, whole_Decimal: 1, repeatName: "", questionState: "D"),

        // Multiplying by two digits
        [3583, Choose, Write] = () => Simple("q3583", [L(15, 400), L(15, 99), Is("@x1@*@x0@"), L(10, 50, 10), L(101, 201, 100)],
            correct: "#@x2@#", wrong: ["#@x2@-@x3@#", "#@x2@-@x4@#", "#(@l0@*@x0@)+(@l1@*@x0@)#"], labels: ["#(@x1@/10)-((@x1@%10)/10)#", "#@x1@%10#"]),
        [3584, Choose, Write] = () => Simple("q3584", [L(150, 400), L(15, 30), Is("@x1@*@x0@"), L(10, 50, 10), L(101, 201, 100)],
            correct: "#@x2@#", wrong: ["#@x2@-@x3@#", "#@x2@-@x4@#", "#(@l0@*@x0@)+(@l1@*@x0@)#"],
            picture: 448, labels: ["#(@x1@/10)-((@x1@%10)/10)#", "#@x1@%10#"]),
        [3585, Choose, Write] = () => Simple("q3585", [L(150, 400), L(11, 30), Is("@x1@*@x0@"), L(10, 50, 10), L(101, 201, 100)],
            correct: "#@x2@#", wrong: ["#@x2@-@x3@#", "#@x2@-@x4@#", "#(@l0@*@x0@)+(@l1@*@x0@)#"],
            picture: 449, labels: ["#(@x1@/10)-((@x1@%10)/10)#", "#@x1@%10#"]),

        // Dividing without a remainder
        [3578, Choose, Write] = () => Simple("q3578", [L(3, 6).Counted("q3578_1", "q3578_2", "q3578_3", alwaysNumber: true), L(60, 110, 5), Is("@x0@*@x1@")],
            correct: "##@x1@", wrong: ["#@x1@+5#", "#@x1@-5#", "#@x1@+10#"], picture: 1675, labels: ["## "]),
        [3626, Choose, Write] = () => Simple("q3626", [L(2, 9, 2), L(3, 10), L(2, 10, 2), Is("@x1@*@x0@"), Is("@x1@*(@x0@+1)")],
            correct: "#@x1@#", wrong: ["#@x1@+1#", "#@x1@+2#", "#@x1@-1#"], picture: 593, labels: ["@x3@"]),
        [3627, Choose, Write] = () => Variants(
            Simple("q3627_1",
                [L(2, 7, 2), L(2, 7, 2), Is("@x1@+1").Counted("q3627_11", "q3627_12", "q3627_13"), Is("@x0@").Counted("q3627_21", "q3627_22", "q3627_23")],
                correct: "#(@x2@)*(@x3@)#", wrong: ["#(@x2@+1)*(@x3@)#", "#@x2@*@x2@*@x3@#", "#@x3@*@x3@*@x2@#"], picture: 728),
            Simple("q3627_2",
                [L(4, 10, 2), L(4, 11, 2), Is("@x1@").Counted("q3627_11", "q3627_12", "q3627_13"), Is("@x0@+1").Counted("q3627_21", "q3627_22", "q3627_23")],
                correct: "#(@x2@)*(@x3@)#", wrong: ["#(@x2@+1)*(@x3@)#", "#@x2@*@x2@*@x3@#", "#@x3@*@x3@*@x2@#"], picture: 728)),

        // What the remainder tells
        [3638, Choose, Write] = () => Simple("q3638", [L(10, 31, 10), L(20, 43, 10), L(2, 13, 2), L(1, 9)],
            correct: "#@x1@+1#", wrong: ["#@x1@+@x2@#", "#@x2@+7#", "#@x1@#"],
            picture: 467, labels: ["#((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@)#",
                "#((@x0@*@x1@)+(@x0@-@x3@))-(((@x0@*@x1@)+(@x0@-@x3@))-(@x0@*@x2@))#", "#(@x0@*@x1@)+(@x0@-@x3@)#", "#@x0@-@x3@#"]),
    };
}
