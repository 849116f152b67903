namespace Vantoq.App;

public enum Verdict { Open, Right, Wrong }

/// <summary>The colours of an answer's letters, edge and ground.</summary>
public readonly record struct VerdictLook(string Ink, string Edge, string Ground)
{
    public static VerdictLook Of(Verdict verdict) => verdict switch
    {
        Verdict.Right => new("#2C7D4E", Colours.Green, "#EAF6EF"), Verdict.Wrong => new("#B8322C", "#EC8F8A", "#FDF0EF"), _ => new(Colours.Text, "#9CC3D8", Colours.Card),
    };
}

/// <summary>The check mark or the cross on the corner of an answer, for those who can't tell green from red.</summary>
public static class VerdictBadge
{
    /// <summary>It lies across the upper edge, so that it covers no letters.</summary>
    public static Picture Make(Verdict verdict, double size = 64)
    {
        var (icon, colour) = verdict == Verdict.Right ? ("check", Colours.Green) : ("close", Colours.Red);
        return new(icon)
        {
            At = Place.Held((1, 1), (.5, .5), (-size / 3, -size / 8), (size, size)), Colour = colour, Border = "#FFFFFF", BorderWidth = size / 16, Radius = size / 2, TakesClicks = false,
            Children = [Parts.Icon(icon, "#FFFFFF").Placed(Place.Fill(size / 8, size / 8, size / 8, size / 8))],
        };
    }
}
