namespace Vantoq.Questions;

/// <summary>The pupil chooses among the exercise's buttons. The kinds differ in how a choice is written and in how many are right.</summary>
public abstract class ChoiceAnswer : FatherOfTheAnswer
{
    protected virtual bool AsPictures => false;
    protected virtual List<string> Correct => [Question.theCorrectAnswer.Split('!')[0]];

    protected virtual IEnumerable<string> Choices => [Question.solution1, Question.solution2, Question.solution3, Question.solution4];
    protected List<AnswerButton> Buttons => Screen.Choices!.buttons.ConvertAll(button => button.Need<AnswerButton>());
    protected List<string> Chosen => [.. Buttons.Where(button => button.isChosen).Select(button => button.Choice)];

    /// <summary>All right choices were chosen, and no others.</summary>
    public static bool IsRight<T>(IReadOnlyCollection<T> chosen, IReadOnlyCollection<T> correct) =>
        chosen.Count == correct.Count && chosen.All(correct.Contains);

    // ---- offering

    public override void storeAnswer()
    {
        clearUiA();
        foreach (var (button, choice) in Buttons.Zip(Choices))
            if (choice != "")
                button.Offer(choice, AsPictures);
        viewButtons();
    }

    public override void viewButtons() => Screen.Choices!.Arrange();

    public override void clearUiA()
    {
        foreach (var button in Buttons)
            button.btnImage.Active = false;
        base.clearUiA();
    }

    public override void checkTheButtons(Button clickedBtn)
    {
        foreach (var button in Buttons)
            if (button.btnImage == clickedBtn)
                button.setChosing();
            else
                button.removeChosing();
    }

    // ---- marking

    public override bool getResult() => IsRight(Chosen, Correct);

    public override bool checkResult(ref string studentAnswer)
    {
        var correct = Correct;
        foreach (var button in Buttons)
        {
            if (correct.Contains(button.Choice))
                button.displayRight();
            else if (button.isChosen)
                button.displayChoosedWrongButton();
            button.btnImage.Interactable = false;
        }
        studentAnswer = getStudentAnswer();
        return getResult();
    }

    // ---- stored answers

    protected virtual string ToStored(string choice) => ArabicForms.ToStored(choice);

    protected virtual string FromStored(string answer) => ArabicForms.FromStored(answer);

    public override string getStudentAnswer() => string.Join('!', Chosen.Select(ToStored));

    public override void setStudentAnswer(string stuAnswer)
    {
        var chosen = stuAnswer.Split('!');
        foreach (var button in Buttons)
            if (button.btnImage.Active && chosen.Contains(ToStored(button.Choice)))
                button.setChosing();
            else
                button.removeChosing();
    }

    /// <summary>The question's choices in the form in which answers are stored, in the same order for every language.</summary>
    public List<string> StoredChoices(Question question) => question.WrittenChoices.ConvertAll(ToStored);

    /// <summary>The right answer stands first, the pupil's beside it.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        var (correct, pupils) = (Buttons[0], Buttons[1]);
        correct.Offer(FromStored(correctAnswers[0]), AsPictures);
        correct.displayRight();
        OfferStored(pupils, stuAnswer[0]);
        if (isCorrect == "1")
            pupils.displayRight();
        else
            pupils.displayChoosedWrongButton();
        correct.Object.AddTab(AnswerTab.Right);
        pupils.Object.AddTab(AnswerTab.Pupils);
        ShowOnly();
    }

    protected void OfferStored(AnswerButton button, string answer)
    {
        if (NoAnswer.Is(answer))
            button.Offer(NoAnswer.Text);
        else
            button.Offer(FromStored(answer), AsPictures);
    }

    protected void ShowOnly()
    {
        foreach (var button in Buttons)
            button.btnImage.Interactable = false;
        viewButtons();
    }
}

/// <summary>One of four texts (method 1).</summary>
public sealed class SingleChoice : ChoiceAnswer
{
    public override bool NeedsDistinctNumbers => true;
}

/// <summary>One of four formulas (method 6).</summary>
public sealed class TexSingleChoice : ChoiceAnswer
{
    public override bool NeedsDistinctNumbers => true;

    protected override string ToStored(string choice) => replaceShahtat(base.ToStored(choice));

    protected override string FromStored(string answer) => base.FromStored(replaceBackShahtat(answer));

    /// <summary>Backslashes don't survive the way to the server, so three letters stand for them.</summary>
    public static string replaceShahtat(string texText) => texText.Replace(@"\", "SHT");

    public static string replaceBackShahtat(string texText) => texText.Replace("SHT", @"\");
}

/// <summary>
/// Yes or no, and the like, written as formulas or as plain text (method 8). Some questions have four different answers all the same;
/// they offer all of them, because the right one could be missing among two. Others fill up with the second choice, which is offered once.
/// </summary>
public sealed class TwoChoiceAnswerMethod : ChoiceAnswer
{
    public bool useTMPtxt;

    protected override IEnumerable<string> Choices => base.Choices.Distinct();

    protected override string ToStored(string choice) => TexSingleChoice.replaceShahtat(base.ToStored(choice));

    protected override string FromStored(string answer) => base.FromStored(TexSingleChoice.replaceBackShahtat(answer));
}

/// <summary>Two of four texts (method 2). Where the question names only one right answer, that one alone is right.</summary>
public class MultibleChoice : ChoiceAnswer
{
    protected override List<string> Correct
    {
        get
        {
            if (Question.theSecondCorrectAnswer == "")
                Question.checkAnswer(); // a replayed question knows its answers only when asked
            return [.. base.Correct.Append(Question.theSecondCorrectAnswer).Where(answer => answer != "")];
        }
    }

    /// <summary>Pupils know how many to choose, because the question's text says it.</summary>
    public override bool IsComplete => Chosen.Count >= Correct.Count;

    public override void checkTheButtons(Button clickedBtn)
    {
        if (Correct.Count > 1)
            clickedBtn.Need<AnswerButton>().ToggleChosing();
        else
            base.checkTheButtons(clickedBtn);
    }

    /// <summary>The right answers stand last, what the pupil chose wrongly before them.</summary>
    public override void setAnswerValues(string[] correctAnswers, string[] stuAnswer, string isCorrect)
    {
        clearUiA();
        var correct = correctAnswers.Length > 1 ? [.. correctAnswers[..2]] : Correct.ConvertAll(ToStored);
        foreach (var (button, answer) in Buttons.Zip(stuAnswer.Except(correct).Where(answer => answer != "NULL").Take(2)))
        {
            OfferStored(button, answer);
            button.displayChoosedWrongButton();
        }
        foreach (var (button, answer) in Buttons.Skip(2).Zip(correct))
        {
            button.Offer(FromStored(answer), AsPictures);
            button.displayRight();
        }
        ShowOnly();
    }
}

/// <summary>Two of four figures (method 3).</summary>
public sealed class ImageChoice : MultibleChoice
{
    protected override bool AsPictures => true;
}

/// <summary>Two of four formulas (method 7).</summary>
public sealed class TexMultibleChoice : MultibleChoice;
