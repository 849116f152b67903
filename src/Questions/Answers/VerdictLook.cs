namespace Vantoq.Questions;

public enum Verdict
{
    Open,
    Right,
    Wrong,
}

/// <summary>The colours of an answer's letters, border and background. All that is marked right or wrong takes its colours from here.</summary>
public readonly record struct VerdictLook(string Ink, string Edge, string Background)
{
    public static VerdictLook Of(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => new(Colours.Ink(Colours.Green), Mark(verdict), "#EAF6EF"),
            Verdict.Wrong => new(Colours.Ink(Colours.Red), "#EC8F8A", "#FDF0EF"),
            _ => new(Colours.Text, "#9CC3D8", Colours.Card),
        };

    /// <summary>The colour of marks without a background: lines, points, hands of a clock, signs.</summary>
    public static string Mark(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => Colours.Green,
            Verdict.Wrong => Colours.Red,
            _ => Colours.Blue,
        };

    public static string Mark(bool isRight) => Mark(isRight ? Verdict.Right : Verdict.Wrong);

    /// <summary>The colours of messages across the whole screen.</summary>
    public static VerdictLook OfMessage(Verdict verdict) =>
        verdict switch
        {
            Verdict.Right => new("#FFFFFF", "", "#23794A"),
            Verdict.Wrong => new("#B23B34", "", "#FCE4E1"),
            _ => new(Colours.Blue, "", Colours.PaleBlue),
        };
}
