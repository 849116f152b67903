using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>How a question is solved: the question above, its steps below to scroll through.</summary>
public sealed class QuestionsSolutionPopup : Component
{
    /// <summary>The least height for the steps. They are scrolled in it if the question needs the rest to be readable.</summary>
    const double LeastSteps = 480;
    const double Margin = 36,
        Edge = 44,
        Padding = 30,
        TitleHeight = 118,
        ButtonHeight = 206,
        Gap = Sizes.Gap,
        Width = Stage.CanvasWidth - 2 * (Margin + Edge + Padding),
        Letters = 46;

    /// <summary>Sizes of calculations: the usual one, a smaller one that can save scrolling, and the least one for long lines.</summary>
    const double Large = 60,
        LessLarge = 50,
        Smallest = 40;

    ScrollView steps = null!;
    SceneObject question = null!,
        moreBelow = null!;

    /// <summary>The room above and below each step, and how much of both together a step can do without.</summary>
    const double StepPadding = 26,
        SavedPadding = 36;
    bool isTight;

    public static QuestionsSolutionPopup Open(SceneObject question, List<string> solution, Action closed, Action? refresh = null)
    {
        var popup = new QuestionsSolutionPopup { question = question };
        var start = Language.IsArabic ? 1 : 0; // the side where lines begin, whose margin is empty
        var seen = MainButton("SolutionSeen", Leave).AsCancel().Placed(new((0, 0), (1, 0), (.5, 0), (0, Edge), (-2 * Edge, Sizes.Button)));
        var panel = new Picture("QuestionsSolutionPopup")
        {
            At = Place.Fill(Margin, Gap, Margin, Gap),
            Colour = Colours.Card,
            Radius = Sizes.Radius,
            Components = [popup, new Popup { startsAt = seen }],
            Children =
            [
                Title("SolutionTitle").Placed(Place.Top(18, 760, 90)),
                question,
                popup.steps = List("steps"),
                popup.moreBelow = Icon("more-below", Colours.Blue, 60)
                    .Placed(new((start, 0), (start, 0), (start, 0), (0, ButtonHeight), (60, 60))),
                seen,
            ],
        };
        if (refresh != null)
        {
            var again = IconButton("refresh", refresh).Placed(Side.End(Edge, Sizes.Touch, Sizes.Touch, -75));
            again.AnchorMin = again.AnchorMax = (again.AnchorMin.X, 1); // measured from the upper edge
            panel.Add(again);
        }
        popup.Show(solution);
        Popup.Show(panel);
        return popup;

        void Leave()
        {
            Close(popup.Object);
            closed();
        }
    }

    public void Show(List<string> solution)
    {
        steps.Content.DestroyChildren();
        for (int i = 0; i < solution.Count; i++)
            steps.Content.Add(Step(i + 1, solution[i]));
        (steps.VerticalPosition, isTight) = (1, false);
    }

    /// <summary>Makes the panel as high as what it holds. Steps that don't fit move closer together first, and are scrolled only then.</summary>
    protected override void LateFrame()
    {
        const double rounding = 1,
            around = TitleHeight + Gap + ButtonHeight;
        double screen = Object.Parent!.Height - 2 * Gap,
            room = screen - around,
            needed = steps.Content.Height + rounding;
        var loose = needed;
        if (isTight)
            loose +=
                steps.Content.Children.Count * SavedPadding
                + WithLetters(LessLarge).Sum(formula => formula.Height) * (Large / LessLarge - 1);
        var layout = question.Get<QuestionLayout>(); // steps can be tried out without a question
        var most = Math.Max(room - loose, Math.Min(layout?.Least ?? 0, room - LeastSteps));
        Stand(question, TitleHeight, most);
        var taken = Math.Min(most, layout?.Reach ?? 0);
        Tighten(loose - rounding > room - taken);
        var shown = Math.Min(needed, room - taken);
        Stand(steps, TitleHeight + taken + Gap, shown);
        Object.At = new((0, .5), (1, .5), (.5, .5), (0, 0), (-2 * Margin, around + taken + shown));
        moreBelow.Active = steps.CanScroll && steps.VerticalPosition > .01;
    }

    void Tighten(bool now)
    {
        if (isTight == now)
            return;
        isTight = now;
        var high = now ? StepPadding - SavedPadding / 2 : StepPadding;
        foreach (var step in steps.Content.Children)
            step.Need<Column>().Padding = (Padding, high, Padding, high);
        var (before, after) = now ? (Large, LessLarge) : (LessLarge, Large);
        foreach (var formula in WithLetters(before))
            (formula.FontSize, formula.Width) = (after, formula.Width * after / before);
    }

    IEnumerable<Text> WithLetters(double size) => steps.Content.All<Text>().Where(formula => formula.FontSize == size);

    static void Stand(SceneObject part, double below, double height) =>
        part.At = new((0, 1), (1, 1), (.5, 1), (0, -below), (-2 * Edge, height));

    static Picture Step(int number, string text) =>
        new($"step{number}")
        {
            Colour = Colours.Background,
            Radius = 28,
            TakesClicks = false,
            Components =
            [
                new Column
                {
                    FitHeight = true,
                    Spacing = (0, 4),
                    Padding = (Padding, StepPadding, Padding, StepPadding),
                },
            ],
            Children =
            [
                Label($"{Localised.Words("Step_txt")} {number}", 40, Colours.Blue, bold: true, align: Side.AtStart),
                .. Parts(text),
            ],
        };

    /// <summary>Calculations and their results stand large in the middle, and begin below each other. Words keep their place.</summary>
    static IEnumerable<SceneObject> Parts(string text)
    {
        List<string> rest = [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries)];
        var calculates = rest.Exists(LargeFormula.IsCalculation);
        while (rest.Count > 0)
        {
            var areLarge = IsLarge(rest[0]);
            List<string> lines = [.. rest.TakeWhile(line => IsLarge(line) == areLarge)];
            rest.RemoveRange(0, lines.Count);
            var part = string.Join('\n', lines);
            if (areLarge && LargeFormula.Of(part, Large, Smallest, Width) is { } formula)
                yield return new SceneObject
                {
                    Components = [new Column { FitHeight = true, ChildWidth = false }],
                    Children = [formula.With(left => left.Align = Align.Left)],
                };
            else
                yield return Label(part, Letters, align: Side.AtStart);
        }

        bool IsLarge(string line) => calculates && LargeFormula.IsMathematics(line);
    }
}
