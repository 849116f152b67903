using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup with a question at the top, and the steps of its solution below in a scrollable list.</summary>
public sealed class QuestionsSolutionPopup : Component
{
    /// <summary>The height that a long list of steps gets at least, even if the question above it needs more room.</summary>
    const double MinStepsHeight = 480;
    const double Margin = 36,
        InnerMargin = 44,
        Padding = 30,
        TitleHeight = 118,
        ButtonAreaHeight = 206,
        Gap = Sizes.Spacing,
        ContentWidth = Stage.CanvasWidth - 2 * (Margin + InnerMargin + Padding),
        FontSize = 46;

    /// <summary>
    /// Font sizes of formulas: the usual one, a smaller one if the steps don't fit without scrolling, and the smallest one for long lines.
    /// </summary>
    const double LargeFontSize = 60,
        MediumFontSize = 50,
        MinFontSize = 40;

    ScrollView stepList = null!;
    SceneObject questionCopy = null!,
        moreBelowIcon = null!;

    /// <summary>The padding above and below each step, and the height that each step saves in the compact layout.</summary>
    const double StepPadding = 26,
        CompactStepSaving = 36;
    bool isCompact;

    public static QuestionsSolutionPopup Open(SceneObject questionCopy, List<string> steps, Action onClosed, Action? onRefresh = null)
    {
        var popup = new QuestionsSolutionPopup { questionCopy = questionCopy };
        var startSide = Language.IsArabic ? 1 : 0; // 1 is the right-hand side, where Arabic lines begin
        var closeButton = PrimaryButton("SolutionSeen", CloseSolution)
            .AsCancel()
            .WithPlacement(new((0, 0), (1, 0), (.5, 0), (0, InnerMargin), (-2 * InnerMargin, Sizes.ButtonHeight)));
        var panel = new Picture("QuestionsSolutionPopup")
        {
            Placement = Placement.Fill(Margin, Gap, Margin, Gap),
            Colour = Colours.CardBackground,
            CornerRadius = Sizes.CornerRadius,
            Components = [popup, new Popup { initialFocus = closeButton }],
            Children =
            [
                TitleText("SolutionTitle").WithPlacement(Placement.Top(18, 760, 90)),
                questionCopy,
                popup.stepList = ScrollableList("steps"),
                popup.moreBelowIcon = Icon("more-below", Colours.Blue, 60)
                    .WithPlacement(new((startSide, 0), (startSide, 0), (startSide, 0), (0, ButtonAreaHeight), (60, 60))),
                closeButton,
            ],
        };
        if (onRefresh != null)
        {
            var refreshButton = IconButton("refresh", onRefresh)
                .WithPlacement(LayoutDirection.AtEnd(InnerMargin, Sizes.TouchTarget, Sizes.TouchTarget, -75));
            // keeps the button's distance from the popup's upper edge when the popup changes its height
            refreshButton.AnchorMin = refreshButton.AnchorMax = (refreshButton.AnchorMin.X, 1);
            panel.Add(refreshButton);
        }
        popup.Show(steps);
        Popup.Show(panel);
        return popup;

        void CloseSolution()
        {
            Close(popup.Owner);
            onClosed();
        }
    }

    public void Show(List<string> steps)
    {
        stepList.Content.DestroyChildren();
        for (int i = 0; i < steps.Count; i++)
            stepList.Content.Add(CreateStep(i + 1, steps[i]));
        (stepList.VerticalPosition, isCompact) = (1, false);
    }

    /// <summary>
    /// Adapts the popup's height to its content. If the steps don't fit, they get the compact layout; if that isn't enough, the list scrolls.
    /// </summary>
    protected override void OnLateFrame()
    {
        const double roundingTolerance = 1,
            fixedHeight = TitleHeight + Gap + ButtonAreaHeight;
        double screenHeight = Owner.Parent!.Height - 2 * Gap,
            availableHeight = screenHeight - fixedHeight,
            stepsHeight = stepList.Content.Height + roundingTolerance;
        // the height of the steps in the normal layout; if the compact layout is on, the height that it saves is added
        var normalStepsHeight = stepsHeight;
        if (isCompact)
            normalStepsHeight +=
                stepList.Content.Children.Count * CompactStepSaving
                + FormulasOfSize(MediumFontSize).Sum(formula => formula.Height) * (LargeFontSize / MediumFontSize - 1);
        var layout = questionCopy.Get<QuestionLayout>(); // null if the popup shows steps without a question
        var maxQuestionHeight = Math.Max(
            availableHeight - normalStepsHeight,
            Math.Min(layout?.MinimumReadableHeight ?? 0, availableHeight - MinStepsHeight)
        );
        PlaceBelowTop(questionCopy, TitleHeight, maxQuestionHeight);
        var questionHeight = Math.Min(maxQuestionHeight, layout?.ContentBottom ?? 0);
        SetCompact(normalStepsHeight - roundingTolerance > availableHeight - questionHeight);
        var visibleStepsHeight = Math.Min(stepsHeight, availableHeight - questionHeight);
        PlaceBelowTop(stepList, TitleHeight + questionHeight + Gap, visibleStepsHeight);
        Owner.Placement = new((0, .5), (1, .5), (.5, .5), (0, 0), (-2 * Margin, fixedHeight + questionHeight + visibleStepsHeight));
        moreBelowIcon.Active = stepList.CanScroll && stepList.VerticalPosition > .01;
    }

    void SetCompact(bool compact)
    {
        if (isCompact == compact)
            return;
        isCompact = compact;
        var verticalPadding = compact ? StepPadding - CompactStepSaving / 2 : StepPadding;
        foreach (var step in stepList.Content.Children)
            step.GetRequired<Column>().Padding = (Padding, verticalPadding, Padding, verticalPadding);
        var (oldFontSize, newFontSize) = compact ? (LargeFontSize, MediumFontSize) : (MediumFontSize, LargeFontSize);
        foreach (var formula in FormulasOfSize(oldFontSize))
            (formula.FontSize, formula.Width) = (newFontSize, formula.Width * newFontSize / oldFontSize);
    }

    IEnumerable<Text> FormulasOfSize(double size) => stepList.Content.FindAll<Text>().Where(formula => formula.FontSize == size);

    static void PlaceBelowTop(SceneObject part, double distanceFromTop, double height) =>
        part.Placement = new((0, 1), (1, 1), (.5, 1), (0, -distanceFromTop), (-2 * InnerMargin, height));

    static Picture CreateStep(int number, string text) =>
        new($"step{number}")
        {
            Colour = Colours.Background,
            CornerRadius = 28,
            AcceptsClicks = false,
            Components =
            [
                new Column
                {
                    FitsHeightToChildren = true,
                    Spacing = (0, 4),
                    Padding = (Padding, StepPadding, Padding, StepPadding),
                },
            ],
            Children =
            [
                Label($"{TextLocaliser.Translate("Step_txt")} {number}", 40, Colours.Blue, bold: true, align: LayoutDirection.AlignStart),
                .. CreateStepParts(text),
            ],
        };

    /// <summary>
    /// Splits a step into formulas, which are shown large and centred, and sentences, which are shown as normal text. A step without a calculation is
    /// shown as normal text.
    /// </summary>
    static IEnumerable<SceneObject> CreateStepParts(string text)
    {
        List<string> remainingLines = [.. text.Split('\n', StringSplitOptions.RemoveEmptyEntries)];
        var hasCalculation = remainingLines.Exists(LargeFormula.IsCalculation);
        while (remainingLines.Count > 0)
        {
            var isFormulaPart = IsFormulaLine(remainingLines[0]);
            List<string> lines = [.. remainingLines.TakeWhile(line => IsFormulaLine(line) == isFormulaPart)];
            remainingLines.RemoveRange(0, lines.Count);
            var part = string.Join('\n', lines);
            if (isFormulaPart && LargeFormula.Create(part, LargeFontSize, MinFontSize, ContentWidth) is { } formula)
                yield return new SceneObject
                {
                    Components = [new Column { FitsHeightToChildren = true, ChildrenFillWidth = false }],
                    Children = [formula.Configure(label => label.Align = Align.Left)],
                };
            else
                yield return Label(part, FontSize, align: LayoutDirection.AlignStart);
        }

        bool IsFormulaLine(string line) => hasCalculation && LargeFormula.IsMathematics(line);
    }
}
