using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>How a question is solved: the question above, its steps below to scroll through.</summary>
public sealed class QuestionsSolutionPopup : Component
{
    static readonly string[] stepColours = ["#249ADE", "#A42727", "#2F8F6F", "#323232", "#B97F0B"];
    /// <summary>Above this share of the panel stands the question.</summary>
    const double Steps = .74, Edge = 44, TitleHeight = 130, ButtonHeight = 190;
    ScrollView steps = null!;
    SceneObject moreBelow = null!;

    public static QuestionsSolutionPopup Open(SceneObject question, List<string> solution, Action closed, Action? refresh = null)
    {
        var popup = new QuestionsSolutionPopup();
        var panel = new Picture("QuestionsSolutionPopup")
        {
            At = Place.Fill(36, 40, 36, 40), Colour = Colours.Card, Radius = Sizes.Radius, Components = [popup, new Popup()], Children = [
                Title("SolutionTitle").Placed(Place.Top(24, 760, 90)),
                question.Placed(new((0, Steps), (1, 1), (.5, .5), (0, -TitleHeight / 2), (-2 * Edge, -TitleHeight))),
                popup.steps = List("steps").Placed(new((0, 0), (1, Steps), (.5, .5), (0, (ButtonHeight - 20) / 2), (-2 * Edge, -ButtonHeight - 20))),
                popup.moreBelow = Icon("more-below", Colours.Blue, 60).Placed(Place.Bottom(ButtonHeight + 6, 60, 60)),
                MainButton("SolutionSeen", () => { Close(popup.Object); closed(); }).Placed(new((0, 0), (1, 0), (.5, 0), (0, Edge), (-2 * Edge, Sizes.Button)))],
        };
        if (refresh != null) panel.Add(IconButton("refresh", refresh).Placed(Side.End(Edge, Sizes.Touch, Sizes.Touch)).With(button => (button.AnchorMin, button.AnchorMax, button.Position) = ((button.AnchorMin.X, 1), (button.AnchorMax.X, 1), (button.Position.X, -75))));
        popup.Show(solution);
        Popup.Show(panel);
        return popup;
    }

    public void Show(List<string> solution)
    {
        steps.Content.DestroyChildren();
        for (int i = 0; i < solution.Count; i++) steps.Content.Add(Step(i + 1, solution[i], stepColours[i % stepColours.Length]));
        steps.VerticalPosition = 1;
    }
    protected override void LateFrame() => moreBelow.Active = steps.CanScroll && steps.VerticalPosition > .01;

    static Picture Step(int number, string text, string colour) => new($"step{number}")
    {
        Colour = Colours.Ground, Radius = 28, TakesClicks = false, Components = [new Column { FitHeight = true, Spacing = (0, 12), Padding = (30, 30, 30, 22) }], Children = [
            Label($"{Localised.Words("Step_txt")} {number}", Sizes.Text, colour, bold: true, align: Side.AtStart),
            new FormulaText(text) { FontSize = 46, Align = Side.AtStart }],
    };
}
