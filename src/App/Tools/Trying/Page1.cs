/*
 * Switches one content object between two views: a list of question kinds, and a question with its
 * choices. Create builds the page and shows the list; pressing a kind calls Ask, choice buttons
 * call PickChoice, and the button below them goes through FinishAndContinue back to the list. The
 * counters, the current question and the choices found so far are kept in the page object and
 * shared by these steps.
 */
using static Vantoq.Common.Widgets;
using Figure = Vantoq.Questions.Figure;

namespace Vantoq.App;

/// <summary>A small practice page with five questions. The user chooses the kind of each question, and the results aren't saved.</summary>
public sealed class Page1 : Component
{
    const int QuestionCount = 5;
    const double ChoiceHeight = 150,
        FigureHeight = 760;
    readonly SceneObject content = new("content")
    {
        Placement = Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight),
        Components = [new Column { Spacing = (0, Sizes.Spacing) }],
    };
    /// <summary>
    /// Names of the right choices already pressed for the current question. Ask empties it.
    /// </summary>
    readonly List<string> foundChoices = [];
    MyObjects.Question currentQuestion = null!;
    /// <summary>
    /// True once the current question has been counted as right or wrong. It blocks further presses
    /// on choices and keeps FinishAndContinue from counting the question twice.
    /// </summary>
    bool isAnswered;

    public int AskedCount { get; private set; }

    /// <summary>The number of questions with a right answer.</summary>
    public int Correct { get; private set; }

    /// <summary>The number of questions with a wrong answer or none.</summary>
    public int Wrong { get; private set; }

    public static SceneObject Create()
    {
        var page = new Page1();
        page.ShowQuestionKinds();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [page],
            Children = [Header("Page1", () => Screens.Open(CurrentUser.IsStaff ? Screens.Tools : Screens.SignIn)), page.content],
        };
    }

    /// <summary>
    /// Replaces the whole view. The counts are read at this moment, so a result recorded while a
    /// question is shown appears only in the next view.
    /// </summary>
    void ShowWidgets(params IEnumerable<SceneObject> widgets)
    {
        content.DestroyChildren();
        content
            .Add(
                Label(
                    Terms.Format("Page1_count", [.. new[] { AskedCount, QuestionCount, Correct, Wrong }.Select(NumberText.Format)]),
                    colour: Colours.Muted
                )
            )
            .Size = (0, 80);
        foreach (var widget in widgets)
            content.Add(widget);
    }

    /// <summary>
    /// Once five questions have been asked no kinds are offered, and only the line of counts is
    /// left.
    /// </summary>
    void ShowQuestionKinds() =>
        ShowWidgets(
            AskedCount == QuestionCount
                ? []
                : MyObjects.QuestionKinds.Select(kind => ListRow(Terms.Get(kind.Term), onPress: () => Ask(kind.Create())))
        );

    public void Ask(MyObjects.Question question)
    {
        (currentQuestion, isAnswered) = (question, false);
        foundChoices.Clear();
        // Must come before ShowWidgets, so that the counts above the first question already say 1
        // asked.
        AskedCount++;
        List<SceneObject> widgets = [Card(Label(question.Text, bold: true).Configure(text => text.Size = (0, 150)))];
        if (question.Figure is { } figure)
            widgets.Add(Figure.CreateWidget(figure).Configure(picture => picture.Size = (0, FigureHeight)));
        var choices = new SceneObject("choices")
        {
            Components =
            [
                new Grid
                {
                    Columns = 2,
                    CellSize = (470, ChoiceHeight),
                    Spacing = (30, 30),
                    Align = Align.Centre,
                    FitsHeightToChildren = true,
                },
            ],
        };
        foreach (var choice in question.Choices)
            choices.Add(CreateChoice(choice));
        ShowWidgets([.. widgets, choices, PrimaryButton("NextQuestion", FinishAndContinue)]);
    }

    SpecialButton CreateChoice(string choice)
    {
        // Declared before it is created, because OnPress refers to the button itself. The choice's
        // text serves as the name that PickChoice looks up in RightChoices.
        SpecialButton button = null!;
        button = new(choice)
        {
            CornerRadius = 28,
            OnPress = () => PickChoice(button),
            Children = [Label(choice, bold: true)],
        };
        return ApplyVerdict(button, Verdict.Open);
    }

    static SpecialButton ApplyVerdict(SpecialButton button, Verdict verdict)
    {
        var colours = VerdictColours.For(verdict);
        (button.Colour, button.BorderColour) = (colours.Background, colours.Border);
        return button;
    }

    void PickChoice(SpecialButton choiceButton)
    {
        // A right choice counts once: a second press on it must not bring foundChoices up to the
        // required number.
        if (isAnswered || foundChoices.Contains(choiceButton.Name))
            return;
        if (currentQuestion.RightChoices.Contains(choiceButton.Name))
        {
            ApplyVerdict(choiceButton, Verdict.Right);
            foundChoices.Add(choiceButton.Name);
            // With two right choices, the first press only colours its button, and the second
            // completes the question as right.
            if (foundChoices.Count == currentQuestion.RightChoices.Length)
                RecordResult(isRight: true);
            return;
        }
        // A wrong press ends the question, even after some right choices were found, and reveals
        // all right ones. This relies on the buttons being children of the same parent.
        foreach (
            var otherButton in choiceButton
                .Parent!.Children.OfType<SpecialButton>()
                .Where(otherButton => currentQuestion.RightChoices.Contains(otherButton.Name))
        )
            ApplyVerdict(otherButton, Verdict.Right);
        ApplyVerdict(choiceButton, Verdict.Wrong);
        RecordResult(isRight: false);
    }

    void RecordResult(bool isRight)
    {
        isAnswered = true;
        if (isRight)
            Correct++;
        else
            Wrong++;
    }

    /// <summary>Goes to the next question. A question without an answer counts as wrong.</summary>
    void FinishAndContinue()
    {
        // Also applies when only some of the right choices were found: one of two counts as wrong.
        if (!isAnswered)
            RecordResult(isRight: false);
        ShowQuestionKinds();
    }
}
