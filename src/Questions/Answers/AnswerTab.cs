namespace Vantoq.Questions;

/// <summary>
/// A tab that says whose answer this is, where the pupil's and the right one are shown together. It lies on the answer's upper edge, so the layout
/// stays as it is.
/// </summary>
public static class AnswerTab
{
    public const string Right = "CorrectAnswerTab";

    /// <summary>School staff read "Answer given" instead of "My answer", because it is somebody else's.</summary>
    public static string Pupils => SignedIn.IsPupil || SignedIn.Type is AccountType.Family or null ? "StudentAnswerTab" : "AnswerGiven";
    const string Tag = "whose";
    public const double Height = 50;

    /// <summary>Keeps the tab clear of the check mark or cross on the answer's corner.</summary>
    const double BesideVerdict = 64,
        Padding = 18;

    public static void AddTab(this SceneObject answer, string term)
    {
        answer.RemoveTab();
        var name = Parts.Words(term, Sizes.SmallText, Colours.Faint, bold: true).Placed(Place.Fill());
        var width = TextEngine.Current.Measure(name, (AnswerButtonsGUI.Width, 0)).Width + 2 * Padding;
        var tag = new Picture(Tag)
        {
            Colour = Colours.Card,
            Radius = Height / 2,
            TakesClicks = false,
            Children = [name],
        };
        answer.Add(tag).At = Language.IsArabic
            ? Place.Held((1, 1), (1, .5), (-BesideVerdict, 0), (width, Height))
            : Place.Held((0, 1), (0, .5), (BesideVerdict, 0), (width, Height));
    }

    /// <summary>The background of a right answer that is laid out line by line; it becomes that answer's first child.</summary>
    public static Picture BackgroundOfRight()
    {
        var look = VerdictLook.Of(Verdict.Right);
        var background = new Picture
        {
            At = Place.Fill(),
            Colour = look.Background,
            Border = look.Edge,
            Radius = 28,
            TakesClicks = false,
            Components = [new IgnoresLayout()],
        };
        background.AddTab(Right);
        return background;
    }

    /// <summary>The least width of an answer that has such a tab.</summary>
    public static double WidthFor(SceneObject answer) => answer.Child(Tag) is { } name ? name.Width + 2 * BesideVerdict : 0;

    public static void RemoveTab(this SceneObject answer) => answer.Child(Tag)?.Destroy();
}
