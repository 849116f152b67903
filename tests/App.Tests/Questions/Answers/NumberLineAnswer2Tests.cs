/*
 * Checks how a clicked mark on a number line becomes a stored answer and is judged. The test
 * registers a question, swaps in a line set up by the data row and shows the question again. It
 * then checks an untouched line, a wrong mark, the same wrong answer restored from its text, and
 * the right mark.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class NumberLineAnswer2Tests : AnswerTest
{
    /// <summary>
    /// A decimal line has ten steps, so with an end of 2 mark 6 gives 1.2. A fraction line has as
    /// many steps as the denominator, so mark 1 of 4 gives 0.25.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(false, 1, "0.3", 4, "0.4", 3, "0.3")]
    [InlineData(false, 2, "0.6", 6, "1.2", 3, "0.6")]
    [InlineData(true, 4, @"\frac{ 3 }{ 4 }", 1, "0.25", 3, "0.75")]
    [InlineData(true, 3, @"\frac{1}{3}", 2, "0.67", 1, "0.33")] // no decimal is exactly a third
    public void A_mark_is_compared_with_a_number_or_a_fraction(
        bool showsFractions,
        int lastNumber,
        string rightAnswer,
        int wrongMark,
        string wrongAnswer,
        int rightMark,
        string storedRightAnswer
    )
    {
        Language.SetLanguage(isArabic: false);
        bank.Add(1, "14", () => CreateQuestion(rightAnswer));
        listedQuestions.Add((1, 1));
        var window = StartExercise(1700);
        main.answersTypes[14] = new NumberLineAnswer2
        {
            end = lastNumber,
            isNormalfracture = showsFractions,
            whatToShow = "all",
        };
        ShowQuestionAgain();
        Assert.Equal((false, main.currentAnswer!.getNoAnswerString()), CheckAnswer());

        ShowQuestionAgain();
        ClickMark(window, wrongMark);
        Assert.Equal((false, wrongAnswer), CheckAnswer());
        window.SavePicture($"second-line-{lastNumber}");
        ShowWithAnswer(wrongAnswer);
        Assert.Equal((false, wrongAnswer), CheckAnswer());

        ShowQuestionAgain();
        ClickMark(window, rightMark);
        Assert.Equal((true, storedRightAnswer), CheckAnswer());
    }

    static SimpleQuestion CreateQuestion(string rightAnswer)
    {
        var question = new SimpleQuestion("Mark the number on the line.", 1, 1, [new(1, 1)], "##" + rightAnswer, ".", ".", ".", ".", ".");
        question.setAnswerProperties(14, new NumberLineAnswerProperties(0, 1, 1, "", false, false, false));
        return question;
    }

    void ClickMark(Avalonia.Controls.Window window, int mark)
    {
        window.RunFrames();
        var numberLine = main.AnsParents!.Find<NumberLine>()!;
        // XOfTick counts from the left edge but click offsets from the centre, hence half the
        // width is subtracted.
        window.Click(numberLine.Owner, (numberLine.Drawing.XOfTick(mark) - numberLine.Owner.Width / 2, 0));
    }
}
