namespace Vantoq.Questions;

/// <summary>Says whose answer it is, where the pupil's and the right one stand together. It lies on the upper edge and takes no room, so nothing moves for it.</summary>
public static class AnswerName
{
    public const string Right = "CorrectAnswerTab";

    /// <summary>Teachers read what others have answered.</summary>
    public static string Pupils => SignedIn.IsPupil || SignedIn.Type is AccountType.Family or null ? "StudentAnswerTab" : "AnswerGiven";
    const string Tag = "whose";
    public const double Height = 50;

    /// <summary>The verdict is on the corner.</summary>
    const double BesideVerdict = 64,
        Padding = 18;

    public static void Name(this SceneObject answer, string term)
    {
        answer.Unname();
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

    /// <summary>Lies behind a right answer that is laid out line by line, as its first child.</summary>
    public static Picture GroundOfRight()
    {
        var look = VerdictLook.Of(Verdict.Right);
        var ground = new Picture
        {
            At = Place.Fill(),
            Colour = look.Ground,
            Border = look.Edge,
            Radius = 28,
            TakesClicks = false,
            Components = [new FreePlace()],
        };
        ground.Name(Right);
        return ground;
    }

    /// <summary>The least width of what bears its name.</summary>
    public static double WidthFor(SceneObject answer) => answer.Child(Tag) is { } name ? name.Width + 2 * BesideVerdict : 0;

    public static void Unname(this SceneObject answer) => answer.Child(Tag)?.Destroy();
}
