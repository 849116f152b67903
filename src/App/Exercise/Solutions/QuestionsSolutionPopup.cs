using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>How a question is solved: the question above, its steps below to scroll through.</summary>
public sealed class QuestionsSolutionPopup : Component
{
    static readonly string[] stepColours = ["#249ADE", "#A42727", "#2F8F6F", "#323232", "#B97F0B"];
    /// <summary>What of the panel, from below, is for the steps and the button. The question above gets what they don't need, and at least a part of a low panel.</summary>
    const double LeastShare = .56, ShareOfLowPanel = .62, QuestionHeight = 500;
    const double Margin = 36, Edge = 44, Padding = 30, TitleHeight = 130, ButtonHeight = 190, Gap = 20, Letters = 46;
    /// <summary>Tells where the Arabic lines of a step break. It is a little narrower, since formulas have wider signs.</summary>
    public static Text Lines => new() { Size = (.97 * (Stage.CanvasWidth - 2 * (Margin + Edge + Padding)), 0), FontSize = Letters };

    ScrollView steps = null!;
    SceneObject question = null!, moreBelow = null!;
    double shared;

    public static QuestionsSolutionPopup Open(SceneObject question, List<string> solution, Action closed, Action? refresh = null)
    {
        var popup = new QuestionsSolutionPopup { question = question };
        var panel = new Picture("QuestionsSolutionPopup")
        {
            At = Place.Fill(Margin, 40, Margin, 40), Colour = Colours.Card, Radius = Sizes.Radius, Components = [popup, new Popup()], Children = [
                Title("SolutionTitle").Placed(Place.Top(24, 760, 90)),
                question,
                popup.steps = List("steps"),
                popup.moreBelow = Icon("more-below", Colours.Blue, 60).Placed(Place.Bottom(ButtonHeight + 6, 60, 60)),
                MainButton("SolutionSeen", () => { Close(popup.Object); closed(); }).AsWayOut().Placed(new((0, 0), (1, 0), (.5, 0), (0, Edge), (-2 * Edge, Sizes.Button)))],
        };
        if (refresh != null) panel.Add(IconButton("refresh", refresh).Placed(Side.End(Edge, Sizes.Touch, Sizes.Touch)).With(button => (button.AnchorMin, button.AnchorMax, button.Position) = ((button.AnchorMin.X, 1), (button.AnchorMax.X, 1), (button.Position.X, -75))));
        popup.Share(LeastShare);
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
    protected override void LateFrame()
    {
        const double rounding = 1;
        var needed = (steps.Content.Height + rounding + ButtonHeight + Gap) / Object.Height;
        Share(Math.Clamp(needed, LeastShare, Math.Max(ShareOfLowPanel, 1 - QuestionHeight / Object.Height)));
        moreBelow.Active = steps.CanScroll && steps.VerticalPosition > .01;
    }
    void Share(double below)
    {
        if (below == shared) return;
        shared = below;
        question.At = new((0, below), (1, 1), (.5, .5), (0, -TitleHeight / 2), (-2 * Edge, -TitleHeight));
        steps.At = new((0, 0), (1, below), (.5, .5), (0, (ButtonHeight - Gap) / 2), (-2 * Edge, -ButtonHeight - Gap));
    }

    static Picture Step(int number, string text, string colour) => new($"step{number}")
    {
        Colour = Colours.Ground, Radius = 28, TakesClicks = false, Components = [new Column { FitHeight = true, Spacing = (0, 12), Padding = (Padding, 30, Padding, 22) }], Children = [
            Label($"{Localised.Words("Step_txt")} {number}", Sizes.Text, colour, bold: true, align: Side.AtStart),
            new FormulaText(text) { FontSize = Letters, Align = Side.AtStart }],
    };
}
