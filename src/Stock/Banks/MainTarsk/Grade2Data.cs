/*
 * Supplies the grade 2 questions on showing data, reading tables, tallying and surveys. The
 * shading lessons go through ShadedPart with three variables, of which only x2 enters the answer.
 * The tally lessons give all their content to FrequencyTableQuestion as text and image keys, and
 * differ only in those keys and in number_of_elemant. The lessons on reading tables and surveys
 * pass no arguments, so their content is settled by their own classes. Each question is created
 * when its lambda is called, so no state is shared between lessons here.
 */
using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainTarsk
{
    /// <summary>
    /// Shading lessons come in two forms. Where x2 is even, the answer is x2 / 2, so 6 gives 3; the
    /// start of 4 and the step of 2 keep it whole. Otherwise x2 is the answer and the label shows
    /// x2 * 3, so 2 is asked through 6. In both forms the answer must not exceed x1: 8 / 2 reaches
    /// 4, and 2118 may go to 10 / 2 because its x1 is 5. In tally lessons label and Img hold the
    /// same four keys, one for each of number_of_rows, so a new row needs an entry in both. Lessons
    /// 3281 and 3282 share their title keys.
    /// </summary>
    static readonly Section Grade2Data = new()
    {
        // Showing data
        [2114, Shade] = () => ShadedPart("q2114", [L(10), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),
        [2118, Shade] = () => ShadedPart("q2118", [L(11), L(5), L(4, 11, 2)], correct: "#@x2@ / 2#"),
        [2124, Shade] = () => ShadedPart("q2124", [L(12), L(4), L(1, 4)], correct: "#@x2@#", labels: ["#@x2@ * 3#"]),
        [2125, Shade] = () => ShadedPart("q2125", [L(13), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),
        [2127, Shade] = () => ShadedPart("q2127", [L(14), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),
        [2128, Shade] = () => ShadedPart("q2128", [L(15), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),
        [2129, Shade] = () => ShadedPart("q2129", [L(16), L(4), L(1, 4)], correct: "#@x2@#", labels: ["#@x2@ * 3#"]),
        [2145, Shade] = () => ShadedPart("q2145", [L(17), L(4), L(1, 4)], correct: "#@x2@#", labels: ["#@x2@ * 3#"]),
        [2146, Shade] = () => ShadedPart("q2146", [L(18), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),
        [2147, Shade] = () => ShadedPart("q2147", [L(19), L(4), L(4, 9, 2)], correct: "#@x2@ / 2#"),

        // Reading tables
        [2165, Choose] = () => new DataProcessing1(),

        // Frequency tables
        [3281, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3281", Table_title: "favFruit",
            title_of_first_column: "fruit", label: ["q3281_a", "q3281_b", "q3281_c", "q3281_d"],
            Img: ["q3281_a", "q3281_b", "q3281_c", "q3281_d"], number_of_elemant: 10, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3282, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3282", Table_title: "favFruit",
            title_of_first_column: "fruit", label: ["q3282_a", "q3282_b", "q3282_c", "q3282_d"],
            Img: ["q3282_a", "q3282_b", "q3282_c", "q3282_d"], number_of_elemant: 10, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3283, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3283", Table_title: "q3283_1",
            title_of_first_column: "q3283_2", label: ["q3283_a", "q3283_b", "q3283_c", "q3283_d"],
            Img: ["q3283_a", "q3283_b", "q3283_c", "q3283_d"], number_of_elemant: 13, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3284, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3284", Table_title: "q3284_1",
            title_of_first_column: "q3284_2", label: ["q3284_a", "q3284_b", "q3284_c", "q3284_d"],
            Img: ["q3284_a", "q3284_b", "q3284_c", "q3284_d"], number_of_elemant: 11, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3285, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3285", Table_title: "q3285_1",
            title_of_first_column: "q3285_2", label: ["q3285_a", "q3285_b", "q3285_c", "q3285_d"],
            Img: ["q3285_a", "q3285_b", "q3285_c", "q3285_d"], number_of_elemant: 10, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3286, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3286", Table_title: "q3286_1",
            title_of_first_column: "q3286_2", label: ["q3286_a", "q3286_b", "q3286_c", "q3286_d"],
            Img: ["q3286_a", "q3286_b", "q3286_c", "q3286_d"], number_of_elemant: 11, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3287, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3287", Table_title: "q3287_1",
            title_of_first_column: "q3287_2", label: ["q3287_a", "q3287_b", "q3287_c", "q3287_d"],
            Img: ["q3287_a", "q3287_b", "q3287_c", "q3287_d"], number_of_elemant: 12, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3288, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3288", Table_title: "q3288_1",
            title_of_first_column: "q3288_2", label: ["q3288_a", "q3288_b", "q3288_c", "q3288_d"],
            Img: ["q3288_a", "q3288_b", "q3288_c", "q3288_d"], number_of_elemant: 10, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3289, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3289", Table_title: "q3289_1",
            title_of_first_column: "q3289_2", label: ["q3289_a", "q3289_b", "q3289_c", "q3289_d"],
            Img: ["q3289_a", "q3289_b", "q3289_c", "q3289_d"], number_of_elemant: 12, TextOrImage: 0, repeatName: "", questionState: "D"),
        [3290, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3290", Table_title: "q3290_1",
            title_of_first_column: "q3290_2", label: ["q3290_a", "q3290_b", "q3290_c", "q3290_d"],
            Img: ["q3290_a", "q3290_b", "q3290_c", "q3290_d"], number_of_elemant: 13, TextOrImage: 0, repeatName: "", questionState: "D"),

        // Surveys
        [2185, Choose] = () => new DataProcessing2(),
    };
}
