namespace Vantoq.Questions;

/// <summary>The pupil chooses among up to four buttons. Derived classes differ in how the choices are shown, and in how many are right.</summary>
public abstract class ChoiceAnswer : FatherOfTheAnswer
{
    protected virtual bool ShowsPictures => false;
    protected virtual List<string> CorrectChoices => [Question.theCorrectAnswer.Split('!')[0]];

    protected virtual IEnumerable<string> Choices => [Question.solution1, Question.solution2, Question.solution3, Question.solution4];
    protected List<AnswerButton> AnswerButtons => Screen.Choices!.buttons.ConvertAll(button => button.GetRequired<AnswerButton>());
    protected List<string> PupilsChoices => [.. AnswerButtons.Where(button => button.isChosen).Select(button => button.Choice)];

    /// <summary>Whether all right choices were chosen, and no others.</summary>
    public static bool IsRight<T>(IReadOnlyCollection<T> pupilsChoices, IReadOnlyCollection<T> correctChoices) =>
        pupilsChoices.Count == correctChoices.Count && pupilsChoices.All(correctChoices.Contains);

    // ---- showing the choices

    /// <summary>Shows the question's choices on the buttons.</summary>
    public override void storeAnswer()
    {
        clearUiA();
        foreach (var (button, choice) in AnswerButtons.Zip(Choices))
            if (choice != "")
                button.ShowChoice(choice, ShowsPictures);
        viewButtons();
    }

    /// <summary>Lays out the choice buttons.</summary>
    public override void viewButtons() => Screen.Choices!.Arrange();

    /// <summary>Hides the choice buttons, and removes all answers from the screen.</summary>
    public override void clearUiA()
    {
        foreach (var button in AnswerButtons)
            button.btnImage.Active = false;
        base.clearUiA();
    }

    /// <summary>Chooses the pressed button's choice, and no other.</summary>
    public override void checkTheButtons(Button clickedBtn)
    {
        foreach (var button in AnswerButtons)
            if (button.btnImage == clickedBtn)
                button.setChosing();
            else
                button.removeChosing();
    }

    // ---- marking

    public override bool getResult() => IsRight(PupilsChoices, CorrectChoices);

    /// <summary>Marks the buttons, and returns whether the pupil's choice is right. The parameter receives this choice.</summary>
    public override bool checkResult(ref string studentAnswer)
    {
        var correctChoices = CorrectChoices;
        foreach (var button in AnswerButtons)
        {
            if (correctChoices.Contains(button.Choice))
                button.displayRight();
            else if (button.isChosen)
                button.displayChoosedWrongButton();
            button.btnImage.Interactable = false;
        }
        studentAnswer = getStudentAnswer();
        return getResult();
    }

    // ---- stored answers

    protected virtual string ToStored(string choice) => StoredAnswerFormat.ToStored(choice);

    protected virtual string FromStored(string answer) => StoredAnswerFormat.FromStored(answer);

    public override string getStudentAnswer() => string.Join('!', PupilsChoices.Select(ToStored));

    public override void setStudentAnswer(string stuAnswer)
    {
        var chosenTexts = stuAnswer.Split('!');
        foreach (var button in AnswerButtons)
            if (button.btnImage.Active && chosenTexts.Contains(ToStored(button.Choice)))
                button.setChosing();
            else
                button.removeChosing();
    }

    /// <summary>The question's choices in the form in which answers are stored. Their order is the same in Arabic and English.</summary>
    public List<string> StoredChoicesOf(Question question) => question.UnshuffledChoices.ConvertAll(ToStored);

    /// <summary>Shows a stored answer: the first button has the right answer, the second the pupil's.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        var (correctButton, pupilsButton) = (AnswerButtons[0], AnswerButtons[1]);
        correctButton.ShowChoice(FromStored(correctAnswers[0]), ShowsPictures);
        correctButton.displayRight();
        ShowStoredChoice(pupilsButton, stuAnswer[0]);
        if (isCorrect == "1")
            pupilsButton.displayRight();
        else
            pupilsButton.displayChoosedWrongButton();
        correctButton.Owner.AddTab(AnswerTab.RightAnswerTerm);
        pupilsButton.Owner.AddTab(AnswerTab.PupilsAnswerTerm);
        LockButtons();
    }

    protected void ShowStoredChoice(AnswerButton button, string answer)
    {
        if (NoAnswer.Is(answer))
            button.ShowChoice(NoAnswer.Text);
        else
            button.ShowChoice(FromStored(answer), ShowsPictures);
    }

    protected void LockButtons()
    {
        foreach (var button in AnswerButtons)
            button.btnImage.Interactable = false;
        viewButtons();
    }
}

/// <summary>The pupil chooses one of four texts (answer method 1).</summary>
public sealed class SingleChoice : ChoiceAnswer
{
    public override bool NeedsDistinctNumbers => true;
}

/// <summary>The pupil chooses one of four formulas (answer method 6).</summary>
public sealed class TexSingleChoice : ChoiceAnswer
{
    public override bool NeedsDistinctNumbers => true;

    protected override string ToStored(string choice) => replaceShahtat(base.ToStored(choice));

    protected override string FromStored(string answer) => base.FromStored(replaceBackShahtat(answer));

    /// <summary>Replaces backslashes by "SHT", because backslashes get lost on the way to the server.</summary>
    public static string replaceShahtat(string texText) => texText.Replace(@"\", "SHT");

    public static string replaceBackShahtat(string texText) => texText.Replace("SHT", @"\");
}

/// <summary>
/// The pupil chooses between two answers, such as yes and no (answer method 8). Equal choices are shown only once, so a question that names four
/// different choices shows all four.
/// </summary>
public sealed class TwoChoiceAnswerMethod : ChoiceAnswer
{
    /// <summary>Whether the choices are plain texts instead of formulas. Nothing reads this setting.</summary>
    public bool useTMPtxt;

    protected override IEnumerable<string> Choices => base.Choices.Distinct();

    protected override string ToStored(string choice) => TexSingleChoice.replaceShahtat(base.ToStored(choice));

    protected override string FromStored(string answer) => base.FromStored(TexSingleChoice.replaceBackShahtat(answer));
}

/// <summary>The pupil chooses two of four texts (answer method 2), or only one if the question has a single right answer.</summary>
public class MultibleChoice : ChoiceAnswer
{
    protected override List<string> CorrectChoices
    {
        get
        {
            if (Question.theSecondCorrectAnswer == "")
                Question.checkAnswer(); // works out the right answers, in case this hasn't happened yet
            return [.. base.CorrectChoices.Append(Question.theSecondCorrectAnswer).Where(answer => answer != "")];
        }
    }

    /// <summary>Whether the pupil has chosen as many answers as are right. The question's text says how many.</summary>
    public override bool IsComplete => PupilsChoices.Count >= CorrectChoices.Count;

    /// <summary>Chooses the pressed button's choice, or cancels it. If only one answer is right, chooses this choice and no other.</summary>
    public override void checkTheButtons(Button clickedBtn)
    {
        if (CorrectChoices.Count > 1)
            clickedBtn.GetRequired<AnswerButton>().ToggleChosing();
        else
            base.checkTheButtons(clickedBtn);
    }

    /// <summary>Shows a stored answer: the first two buttons have the pupil's wrong choices, the last two the right answers.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        var shownCorrectAnswers = correctAnswers.Length > 1 ? [.. correctAnswers[..2]] : CorrectChoices.ConvertAll(ToStored);
        foreach (var (button, answer) in AnswerButtons.Zip(stuAnswer.Except(shownCorrectAnswers).Where(answer => answer != "NULL").Take(2)))
        {
            ShowStoredChoice(button, answer);
            button.displayChoosedWrongButton();
        }
        foreach (var (button, answer) in AnswerButtons.Skip(2).Zip(shownCorrectAnswers))
        {
            button.ShowChoice(FromStored(answer), ShowsPictures);
            button.displayRight();
        }
        LockButtons();
    }
}

/// <summary>The pupil chooses two of four pictures (answer method 3).</summary>
public sealed class ImageChoice : MultibleChoice
{
    protected override bool ShowsPictures => true;
}

/// <summary>The pupil chooses two of four formulas (answer method 7).</summary>
public sealed class TexMultibleChoice : MultibleChoice;
