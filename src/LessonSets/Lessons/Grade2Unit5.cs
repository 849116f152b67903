/*
 * Builds the lesson sets of one grade 2 unit and supplies question builders for the third of them.
 * Each LessonSet is constructed from a text key, a number and a list of question ids. The third
 * set is then filled through its indexer, which stores one lambda under each listed id together
 * with Tally. Reading the property creates the sets and the delegates but no question: a
 * FrequencyTableQuestion is made when its lambda is called, and every call makes a new one. The
 * remaining sets hold ids with no builder attached here.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// The expression body runs on each read, so two reads give separate arrays and sets. The ten
    /// builders follow one pattern: number_of_rows is 4, and label and Img each hold four keys
    /// formed from the question id, so 3284 uses q3284_a to q3284_d for both. Keep the row count
    /// and the two arrays in step when changing one. Questions 3281 and 3282 share the title
    /// favFruit and the column heading fruit, while 3283 onwards take theirs from their own _1 and
    /// _2 keys. number_of_elemant varies from 10 to 13, for example 13 for 3283 and 11 for 3284.
    /// </summary>
    static LessonSet[] Grade2Unit5 =>
    [
        new("S1_C2_U5_L1", 161, [2114, 2118, 2124, 2125, 2127, 2128, 2129, 2145, 2146, 2147]),
        new("S1_C2_U5_L2", 162, [696, 697, 698, 699, 2165]),
        new("S1_C2_U5_L3", 163, [3281, 3282, 3283, 3284, 3285, 3286, 3287, 3288, 3289, 3290])
        {
            [3281, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3281", Table_title: "favFruit",
                title_of_first_column: "fruit", label: ["q3281_a", "q3281_b", "q3281_c", "q3281_d"],
                Img: ["q3281_a", "q3281_b", "q3281_c", "q3281_d"], number_of_elemant: 10, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3282, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3282", Table_title: "favFruit",
                title_of_first_column: "fruit", label: ["q3282_a", "q3282_b", "q3282_c", "q3282_d"],
                Img: ["q3282_a", "q3282_b", "q3282_c", "q3282_d"], number_of_elemant: 10, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3283, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3283", Table_title: "q3283_1",
                title_of_first_column: "q3283_2", label: ["q3283_a", "q3283_b", "q3283_c", "q3283_d"],
                Img: ["q3283_a", "q3283_b", "q3283_c", "q3283_d"], number_of_elemant: 13, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3284, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3284", Table_title: "q3284_1",
                title_of_first_column: "q3284_2", label: ["q3284_a", "q3284_b", "q3284_c", "q3284_d"],
                Img: ["q3284_a", "q3284_b", "q3284_c", "q3284_d"], number_of_elemant: 11, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3285, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3285", Table_title: "q3285_1",
                title_of_first_column: "q3285_2", label: ["q3285_a", "q3285_b", "q3285_c", "q3285_d"],
                Img: ["q3285_a", "q3285_b", "q3285_c", "q3285_d"], number_of_elemant: 10, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3286, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3286", Table_title: "q3286_1",
                title_of_first_column: "q3286_2", label: ["q3286_a", "q3286_b", "q3286_c", "q3286_d"],
                Img: ["q3286_a", "q3286_b", "q3286_c", "q3286_d"], number_of_elemant: 11, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3287, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3287", Table_title: "q3287_1",
                title_of_first_column: "q3287_2", label: ["q3287_a", "q3287_b", "q3287_c", "q3287_d"],
                Img: ["q3287_a", "q3287_b", "q3287_c", "q3287_d"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3288, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3288", Table_title: "q3288_1",
                title_of_first_column: "q3288_2", label: ["q3288_a", "q3288_b", "q3288_c", "q3288_d"],
                Img: ["q3288_a", "q3288_b", "q3288_c", "q3288_d"], number_of_elemant: 10, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3289, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3289", Table_title: "q3289_1",
                title_of_first_column: "q3289_2", label: ["q3289_a", "q3289_b", "q3289_c", "q3289_d"],
                Img: ["q3289_a", "q3289_b", "q3289_c", "q3289_d"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3290, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q3290", Table_title: "q3290_1",
                title_of_first_column: "q3290_2", label: ["q3290_a", "q3290_b", "q3290_c", "q3290_d"],
                Img: ["q3290_a", "q3290_b", "q3290_c", "q3290_d"], number_of_elemant: 13, TextOrImage: 1, repeatName: "", questionState: "D"),
        },
        new("S1_C2_U5_L4", 164, [2185]),
    ];
}
