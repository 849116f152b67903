namespace Vantoq.Questions;

/// <summary>
/// A small tab, such as "My answer" or "Right answer", on the upper edge of an answer, for screens that show the pupil's answer and the right one
/// together.
/// </summary>
public static class AnswerTab
{
    public const string RightAnswerTerm = "CorrectAnswerTab";

    /// <summary>The key of the tab's text on a pupil's answer: "My answer" for pupils and parents, "Answer given" for school staff.</summary>
    public static string PupilsAnswerTerm =>
        CurrentUser.IsPupil || CurrentUser.Type is AccountType.Family or null ? "StudentAnswerTab" : "AnswerGiven";
    const string TabObjectName = "whose";
    public const double Height = 50;

    /// <summary>The distance from the answer's corner to the tab. It leaves space for the check mark or the cross on the corner.</summary>
    const double BadgeClearance = 64,
        SidePadding = 18;

    public static void AddTab(this SceneObject answer, string term)
    {
        answer.RemoveTab();
        var label = Widgets.TranslatedText(term, Sizes.SmallFontSize, Colours.Muted, bold: true).WithPlacement(Placement.Fill());
        var width = TextEngine.Current.Measure(label, (AnswerButtonsGUI.Width, 0)).Width + 2 * SidePadding;
        var tab = new Picture(TabObjectName)
        {
            Colour = Colours.CardBackground,
            CornerRadius = Height / 2,
            AcceptsClicks = false,
            Children = [label],
        };
        answer.Add(tab).Placement = Language.IsArabic
            ? Placement.AnchoredAt((1, 1), (1, .5), (-BadgeClearance, 0), (width, Height))
            : Placement.AnchoredAt((0, 1), (0, .5), (BadgeClearance, 0), (width, Height));
    }

    /// <summary>Makes a green background with the tab "Right answer". It is to be added to the right answer as its first child.</summary>
    public static Picture MakeRightAnswerBackground()
    {
        var colours = VerdictColours.For(Verdict.Right);
        var background = new Picture
        {
            Placement = Placement.Fill(),
            Colour = colours.Background,
            BorderColour = colours.Border,
            CornerRadius = 28,
            AcceptsClicks = false,
            Components = [new IgnoresLayout()],
        };
        background.AddTab(RightAnswerTerm);
        return background;
    }

    /// <summary>The width that an answer needs for its tab; 0 for an answer without a tab.</summary>
    public static double MinWidthFor(SceneObject answer) => answer.FindChild(TabObjectName) is { } tab ? tab.Width + 2 * BadgeClearance : 0;

    public static void RemoveTab(this SceneObject answer) => answer.FindChild(TabObjectName)?.Destroy();
}
