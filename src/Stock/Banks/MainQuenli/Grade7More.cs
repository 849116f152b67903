using Vantoq.Questions.Topics;

namespace Vantoq.Stock;

public sealed partial class MainQuenli
{
    /// <summary>Grade 7, units with few questions.</summary>
    static readonly Section Grade7More = new()
    {
        // Pairs of angles
        [5298, ChooseFormula] = () => Variants(
            Simple("q5298_1", [],
                correct: "##\\angle ADB, \\angle FDG", wrong: ["##\\angle ADC, \\angle FDG", "##\\angle ADB, \\angle EDG", "##\\angle ADC, \\angle ADE"],
                picture: 2427),
            Simple("q5298_2", [],
                correct: "##\\angle ADC, \\angle ADE", wrong: ["##\\angle ADB, \\angle FDG", "##\\angle ADC, \\angle FDG", "##\\angle ADC, \\angle EDG"],
                picture: 2427),
            Simple("q5298_3", [],
                correct: "##\\angle BDC, \\angle CDG", wrong: ["##\\angle ADB, \\angle FDG", "##\\angle ADC, \\angle FDG", "##\\angle ADC, \\angle EDG"],
                picture: 2427)),

        // Dots, stems and leaves
        [6291, Choose] = () => Variants(new Statistics110(), new Statistics110()),
        [6297, Choose, Write] = () => Variants(
            new LeaveAndPaperChartQuestions(qusText: "q6297_1", dataCount: 22, saqMin: 0, saqMax: 6,
                qusType: LeaveAndPaperChartQuestions.QusType.LessThan, correctOrWrongAns: "true-less"),
            new LeaveAndPaperChartQuestions(qusText: "q6297_2", dataCount: 22, saqMin: 0, saqMax: 6,
                qusType: LeaveAndPaperChartQuestions.QusType.BiggerThan, correctOrWrongAns: "true-less"),
            new LeaveAndPaperChartQuestions(qusText: "q6297_3", dataCount: 22, saqMin: 0, saqMax: 6,
                qusType: LeaveAndPaperChartQuestions.QusType.Range, correctOrWrongAns: "true-less")),
        [6298, Choose, Write] = () => Variants(
            new LeaveAndPaperChartQuestions(qusText: "q6298_1", dataCount: 20, saqMin: 2, saqMax: 5,
                qusType: LeaveAndPaperChartQuestions.QusType.LessThan, correctOrWrongAns: "true-less"),
            new LeaveAndPaperChartQuestions(qusText: "q6298_2", dataCount: 20, saqMin: 2, saqMax: 5,
                qusType: LeaveAndPaperChartQuestions.QusType.BiggerThan, correctOrWrongAns: "true-less"),
            new LeaveAndPaperChartQuestions(qusText: "q6298_3", dataCount: 20, saqMin: 2, saqMax: 5,
                qusType: LeaveAndPaperChartQuestions.QusType.Range, correctOrWrongAns: "true-less"),
            new LeaveAndPaperChartQuestions(qusText: "q6298_4", dataCount: 20, saqMin: 2, saqMax: 5,
                qusType: LeaveAndPaperChartQuestions.QusType.Median, correctOrWrongAns: "true-less")),
        [6299, Either] = () => Variants(
            new LeaveAndPaperChartQuestions(qusText: "q6299", dataCount: 18, saqMin: 2, saqMax: 5,
                qusType: LeaveAndPaperChartQuestions.QusType.CorrectOrWrong, correctOrWrongAns: "true"),
            new LeaveAndPaperChartQuestions(qusText: "q6299", dataCount: 18, saqMin: 3, saqMax: 6,
                qusType: LeaveAndPaperChartQuestions.QusType.CorrectOrWrong, correctOrWrongAns: "false")),
        [6300, Choose] = () => new LeaveAndPaperChartQuestions(qusText: "q6300", dataCount: 18, saqMin: 2, saqMax: 5,
            qusType: LeaveAndPaperChartQuestions.QusType.GetNumberOfChart, correctOrWrongAns: "true-less"),

        // Probability
        [6304, ChooseFormula] = () => new Possibilities("q6304", 3045, L(1, 7), 16, 0, 3, ["q6304_1", "q6304_2", "q6304_3"], 1, 1, 1, null),
    };
}
