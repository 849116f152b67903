/*
 * Defines three lessons that mix computed questions, a number line and a frequency table. Ids 557,
 * 577, 594 and 1089 are listed in both the first and the second lesson, while recipes are stored
 * per lesson, so one added to a lesson does not serve the other.
 */
namespace Vantoq.Stock;

static partial class LessonSets
{
    /// <summary>
    /// In 791 the answer is recovered from the label: 3 and 5 show 15, and 15 / 3 gives back 5.
    /// Question 804 draws no values, so its fixed coordinates must match picture 326. In 2673 the
    /// fractions are quarters to fit the 0.25 step of the line, and the wrong answers combine f0
    /// with a fixed one quarter. In 2710 four rows go with four labels and four images.
    /// </summary>
    static LessonSet[] Grade5Unit11 =>
    [
        new("S1_C5_U11_L1", 313, [59, 468, 557, 570, 577, 594, 626, 791, 804, 878, 1089, 1424, 1432, 1515, 1971])
        {
            // The wrong answers use other powers of ten or an addition: 20000 gives 200 as the
            // correct answer, against 20 for / 1000 and 2 for / 10000.
            [59, Choose, Write] = () => Simple("q59", [L(10000, 50000, 10)],
                correct: "@x0@ / 100", wrong: ["@x0@ * 1000", "@x0@ * 100", "@x0@ / 1000", "@x0@ + 1000", "@x0@ / 10000"]),
            [791, Choose, Write] = () => Simple("q149", [L(2, 4), L(2, 7)],
                correct: "#@l0@ / @x0@#", wrong: ["#@l0@ / @x0@ + 1#", "#@l0@ / @x0@ - 1#", "#@l0@ / @x0@ + 2#"],
                picture: 309, labels: ["#@x0@ * @x1@#"], repeatPicture: true),
            [804, Choose] = () => Simple("q804", [], correct: "-3,3", wrong: ["3,-3", "-3,-3", "3,3"], picture: 326),
        },
        new("S1_C5_U11_L2", 108, [159, 557, 577, 594, 698, 1089, 1376, 2395, 2571, 2712])
        {
            [159, Choose, Write] = () => Simple("q159", [L(2, 10)],
                correct: "@l0@ / 2", wrong: ["(@l0@ / 2) + 1", "(@l0@ / 2) - 1", "(@l0@ / 2) + 2", "(@l0@ / 2) - 2", "(@l0@ / 2) + 3"],
                picture: 63, labels: ["#@x0@ * 2#"], repeatPicture: true),
        },
        new("S1_C5_U11_L3", 109, [2672, 2673, 2674, 2675, 2704, 2705, 2706, 2707, 2710, 3038])
        {
            [2673, ChooseFormula] = () => new NumberLineFractionQuestion(Template("q2673", [L(2, 10)], "#@f0@#",
                ["#@f0@ - @f1@#", "#@f0@ + @f1@#", "#@f0@ * @f1@#"], fractions: [F(Decimal(0, 0, 1), 0..5, 4), F(0, 1, 4)]),
                properties: Line(0, 4, 0.25, "1", point: 0, fractions: true, endLabel: true)),
            [2710, Tally] = () => new FrequencyTableQuestion(number_of_rows: 4, qus: "q2710", Table_title: "q2710_6",
                title_of_first_column: "q2710_5", label: ["q2710_1", "q2710_2", "q2710_3", "q2710_4"],
                Img: ["apple", "banana", "orange", "strawberry"], number_of_elemant: 12, TextOrImage: 1, repeatName: "", questionState: "D"),
            [3038, Choose, Write] = () => Simple("q3038", [L(20, 35).Counted("q3037_1", "q3037_2", "q3037_3"), L(2, 8),
                Is("@x0@+@x1@").Counted("q3037_1", "q3037_2", "q3037_3"), Is("@x2@+@x1@").Counted("q3037_1", "q3037_2", "q3037_3"), L(5, 13),
                Is("@x0@+((@x4@-1)*@x1@)")],
                correct: "##@x5@", wrong: ["#@x0@+(@x4@*@x1@)#", "#@x0@+((@x4@-1)*@x1@)+@x1@#", "#@x0@+((@x4@-1)*@x1@)-@x1@#"],
                picture: 1382, labels: [Word("number_N")]),
        },
    ];
}
