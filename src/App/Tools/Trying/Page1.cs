using static Vantoq.Common.Parts;
using Figure = Vantoq.Questions.Figure;

namespace Vantoq.App;

/// <summary>A small practice page by itself: five questions of the kinds that one chooses. Nothing of it is kept.</summary>
public sealed class Page1 : Component
{
    const int Questions = 5;
    const double ChoiceHeight = 150,
        FigureHeight = 760;
    readonly SceneObject content = new("content")
    {
        At = Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header),
        Components = [new Column { Spacing = (0, Sizes.Gap) }],
    };
    readonly List<string> found = [];
    MyObjects.Question asked = null!;
    bool isOver;

    public int Asked { get; private set; }
    public int Correct { get; private set; }
    public int Wrong { get; private set; }

    public static SceneObject Make()
    {
        var page = new Page1();
        page.Choose();
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [page],
            Children = [Header("Page1", () => Screens.Open(SignedIn.IsStaff ? Screens.Tools : Screens.SignIn)), page.content],
        };
    }

    void Show(params IEnumerable<SceneObject> parts)
    {
        content.DestroyChildren();
        content
            .Add(
                Label(
                    Terms.Filled("Page1_count", [.. new[] { Asked, Questions, Correct, Wrong }.Select(NumberText.Of)]),
                    colour: Colours.Faint
                )
            )
            .Size = (0, 80);
        foreach (var part in parts)
            content.Add(part);
    }

    void Choose() =>
        Show(Asked == Questions ? [] : MyObjects.Kinds.Select(kind => ListRow(Terms.Get(kind.Term), press: () => Ask(kind.Draw()))));

    public void Ask(MyObjects.Question question)
    {
        (asked, isOver) = (question, false);
        found.Clear();
        Asked++;
        List<SceneObject> parts = [Card(Label(question.Text, bold: true).With(text => text.Size = (0, 150)))];
        if (question.Figure is { } figure)
            parts.Add(Figure.Shown(figure).With(picture => picture.Size = (0, FigureHeight)));
        var choices = new SceneObject("choices")
        {
            Components =
            [
                new Grid
                {
                    Columns = 2,
                    Cell = (470, ChoiceHeight),
                    Spacing = (30, 30),
                    Align = Align.Centre,
                    FitHeight = true,
                },
            ],
        };
        foreach (var choice in question.Choices)
            choices.Add(Button(choice));
        Show([.. parts, choices, MainButton("NextQuestion", Next)]);
    }

    SpecialButton Button(string choice)
    {
        SpecialButton button = null!;
        button = new(choice)
        {
            Radius = 28,
            OnPress = () => Pick(button),
            Children = [Label(choice, bold: true)],
        };
        return Wear(button, Verdict.Open);
    }

    static SpecialButton Wear(SpecialButton button, Verdict verdict)
    {
        var look = VerdictLook.Of(verdict);
        (button.Colour, button.Border) = (look.Background, look.Edge);
        return button;
    }

    void Pick(SpecialButton choice)
    {
        if (isOver || found.Contains(choice.Name))
            return;
        if (asked.Right.Contains(choice.Name))
        {
            Wear(choice, Verdict.Right);
            found.Add(choice.Name);
            if (found.Count == asked.Right.Length)
                End(isRight: true);
            return;
        }
        foreach (var other in choice.Parent!.Children.OfType<SpecialButton>().Where(other => asked.Right.Contains(other.Name)))
            Wear(other, Verdict.Right);
        Wear(choice, Verdict.Wrong);
        End(isRight: false);
    }

    void End(bool isRight)
    {
        isOver = true;
        if (isRight)
            Correct++;
        else
            Wrong++;
    }

    /// <summary>What was left open counts as wrong.</summary>
    void Next()
    {
        if (!isOver)
            End(isRight: false);
        Choose();
    }
}
