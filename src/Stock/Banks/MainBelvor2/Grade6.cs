namespace Vantoq.Stock;

public sealed partial class MainBelvor2
{
    /// <summary>
    /// In 6828, x0 = 2 and x3 = 3 give x1 = 2, x2 = 50, x4 = 6 and x5 = 12, so 6/50 is widened to
    /// 12/100 and the answer is 12%, against 14%, 24% and 6%. The multiplier x1 is whole only while
    /// 25 * x0 divides 100. Questions 6564 and 6590 share their texts and differ only in number
    /// range: 50 to 250 and 20 to 100.
    /// </summary>
    static readonly Section Grade6 = new()
    {
        // Percentages
        [6828, Choose] = () => Simple("q6828", [L(1, 3), Is("#100/(25*@x0@)#"), Is("#@x0@ * 25#"), L(1, 10), Is("#@x3@ * @x0@#"), Is("#@x4@ * @x1@#")],
            correct: "##@x5@%", wrong: ["#@x5@ + 2#%", "#@x5@ * 2#%", "##@x4@%"],
            picture: 3410, labels: ["##\\frac{@x4@}{@x2@}", "##=", "##\\frac{@x4@ x @x1@}{@x2@ x @x1@}", "##=", "##\\frac{@x5@}{100}", "##=", "##@x5@\\%"]),

        // Frequency tables
        [6564, Tally] = () => new FrequencyTableQuestion(number_of_rows: 5, qus: "q6564", Table_title: "q6564_1", title_of_first_column: "q6564_2",
            label: null, max: 250, Continuous_Discrete_data: 1, min: 50, number_of_elemant: 15, whole_Decimal: 1, repeatName: "", questionState: "D"),
        [6590, Tally] = () => new FrequencyTableQuestion(number_of_rows: 5, qus: "q6564", Table_title: "q6564_1", title_of_first_column: "q6564_2",
            label: null, max: 100, Continuous_Discrete_data: 1, min: 20, number_of_elemant: 15, whole_Decimal: 1, repeatName: "", questionState: "D"),
    };
}
