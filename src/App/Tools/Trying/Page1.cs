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
    readonly List<string> foundChoices = [];
    MyObjects.Question currentQuestion = null!;
    bool isAnswered;

    public int AskedCount { get; private set; }
    public int Correct { get; private set; }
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

    void Show(params IEnumerable<SceneObject> widgets)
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

    void ShowQuestionKinds() =>
        Show(
            AskedCount == QuestionCount
                ? []
                : MyObjects.QuestionKinds.Select(kind => ListRow(Terms.Get(kind.Term), onPress: () => Ask(kind.Create())))
        );

    public void Ask(MyObjects.Question question)
    {
        (currentQuestion, isAnswered) = (question, false);
        foundChoices.Clear();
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
        Show([.. widgets, choices, PrimaryButton("NextQuestion", FinishAndContinue)]);
    }

    SpecialButton CreateChoice(string choice)
    {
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

    void PickChoice(SpecialButton choice)
    {
        if (isAnswered || foundChoices.Contains(choice.Name))
            return;
        if (currentQuestion.RightChoices.Contains(choice.Name))
        {
            ApplyVerdict(choice, Verdict.Right);
            foundChoices.Add(choice.Name);
            if (foundChoices.Count == currentQuestion.RightChoices.Length)
                RecordResult(isRight: true);
            return;
        }
        foreach (
            var other in choice.Parent!.Children.OfType<SpecialButton>().Where(other => currentQuestion.RightChoices.Contains(other.Name))
        )
            ApplyVerdict(other, Verdict.Right);
        ApplyVerdict(choice, Verdict.Wrong);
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
        if (!isAnswered)
            RecordResult(isRight: false);
        ShowQuestionKinds();
    }
}
