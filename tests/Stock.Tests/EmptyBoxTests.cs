using Avalonia.Headless.XUnit;

namespace Vantoq.Tests;

/// <summary>Tests of answers in which a box is empty or another part is missing.</summary>
public sealed class EmptyBoxTests : WholeStockTest
{
    /// <summary>
    /// In some questions, an empty box is an answer: no coins of a kind, no minutes, or the exponent of 5¹. In others, a part of the answer is
    /// missing. Each line has the question's number, the answer method, the stored values, and the answer.
    /// </summary>
    [AvaloniaTheory]
    [InlineData(2728, 11, "4!2!8!25!25!2!25!8!25!1185!430!A!1", "6!", true, true)]
    [InlineData(2728, 11, "4!2!8!25!45!2!25!8!45!1185!430!A!1", "6!", true, false)]
    [InlineData(2728, 11, "4!2!8!25!25!2!25!8!25!1185!430!A!1", "!", false, false)]
    [InlineData(2997, 11, "4!2!0!C!!!3!180!0!3!1", "3!", true, true)]
    [InlineData(4111, 15, "1!4!0!C!!!6!9!0!2!3!1!9.85!1", "9!!2!3!1", true, true)]
    [InlineData(6745, 15, "1!2!3!C!!!7!5!10!2!4!10!0!50!1", "2!4!50!10!!50", true, true)]
    [InlineData(1465, 16, "1!2!4!C!!!1!901!1", "900!1!", true, true)]
    [InlineData(3901, 11, "3!1!1!C!6!1", "2!3!3!!5!", false, true)]
    [InlineData(4436, 11, "1!0!4!C!!!3!6!36!24!1", "6!", false, false)]
    [InlineData(466, 12, "3!4!1!A!0!1!4!0!1!2!0!3!4!1!0!1!12!0!1!2!0!1!3!0!1!4!0!1", "24 JD!36 دينارا!48", true, true)]
    public void An_empty_box_can_be_a_right_answer_or_a_missing_one(
        int number,
        int method,
        string stored,
        string answer,
        bool isComplete,
        bool isRight
    )
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowSingleQuestion(number, 1, stored.Split('!'), method);
        main.currentAnswer!.setStudentAnswer(answer);
        var draft = main.ReadAnswer();
        Assert.Equal((isComplete, isRight), (draft.IsComplete, draft.AnsweredQuestion.IsRight));
        Assert.Equal(isRight, main.HasCompleteAnswer); // in practices, pupils whose empty box is wrong first get a message that something is missing
    }

    [AvaloniaTheory]
    [InlineData(6745, 15, "2!4!50!10!!50", true)]
    [InlineData(1504, 5, "", false)]
    public void In_exams_Enter_goes_on_from_an_empty_box_but_not_from_an_empty_answer(int number, int method, string answer, bool goesOn)
    {
        TestWindow.Show(ExerciseScene.Make(new QuestionPreview()));
        var (main, isPressed) = (TheMain.theMainObj, false);
        main.ShowSingleQuestion(number, 1, methodId: method);
        main.currentAnswer!.setStudentAnswer(answer);
        main.nextButt = new() { OnPress = () => isPressed = true };
        main.AdvanceFrom(main.canvas.FindAll<InputField>(shownOnly: true).Single(box => box.Get<AnswerBox>() != null && box.Value == ""));
        Assert.Equal(goesOn, isPressed);
    }

    /// <summary>Before pupils hand in an exam, the program names the questions whose answers are unfinished. Each line has such an answer.</summary>
    [AvaloniaTheory]
    [InlineData(4280, 17, "03!!p")]
    [InlineData(2704, 14, "3^noAnswer^noAnswer^noAnswer")]
    [InlineData(352, 9, "1,2,no radius")]
    [InlineData(701, 13, "1,1,2,4,")]
    [InlineData(5245, 25, "1,2")]
    [InlineData(5749, 23, "O,-inf")]
    [InlineData(5257, 24, "0,1,2,3!!s")]
    [InlineData(5715, 21, "1")]
    [InlineData(2804, 18, "2!0!3!1")]
    [InlineData(5091, 23, "O,-inf!O,+inf", 3)]
    [InlineData(1504, 5, "تسعة")]
    public void An_unfinished_answer_is_not_complete(int number, int method, string answer, int variant = 1)
    {
        TestWindow.Show(ExerciseScene.MakePreview(out var main));
        main.ShowSingleQuestion(number, variant, methodId: method);
        main.currentAnswer!.setStudentAnswer(answer);
        Assert.Equal((answer, false), (main.ReadAnswer().Text, main.ReadAnswer().IsComplete));
    }
}
