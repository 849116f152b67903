namespace Vantoq.Questions;

public enum Verdict
{
    /// <summary>The answer hasn't been marked yet, or nothing was answered.</summary>
    Open,
    Right,
    Wrong,
}

/// <summary>The colours of an answer's text, border and background. They show whether the answer is right, wrong or not marked.</summary>
public readonly record struct VerdictColours(string Text, string Border, string Background)
{
    public static VerdictColours For(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => new(Colours.ForText(Colours.Green), AccentFor(verdict), "#EAF6EF"),
            Verdict.Wrong => new(Colours.ForText(Colours.Red), "#EC8F8A", "#FDF0EF"),
            _ => new(Colours.Text, "#9CC3D8", Colours.CardBackground),
        };

    /// <summary>The colour for shapes without a background, such as lines, points, and the hands of a clock.</summary>
    public static string AccentFor(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => Colours.Green,
            Verdict.Wrong => Colours.Red,
            _ => Colours.Blue,
        };

    public static string AccentFor(bool isRight) => AccentFor(isRight ? Verdict.Right : Verdict.Wrong);

    /// <summary>The colours of a message that is as wide as the screen.</summary>
    public static VerdictColours ForMessage(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => new("#FFFFFF", "", "#23794A"),
            Verdict.Wrong => new("#B23B34", "", "#FCE4E1"),
            _ => new(Colours.Blue, "", Colours.PaleBlue),
        };
}
