namespace Vantoq.App;

/// <summary>The check mark or the cross on the corner of an answer, for those who can't tell green from red.</summary>
public static class VerdictBadge
{
    /// <summary>It lies across the upper edge, so that it covers no letters.</summary>
    public static Picture Make(Verdict verdict, double size = 64)
    {
        var icon = verdict == Verdict.Right ? "check" : "close";
        return new(icon)
        {
            At = Place.Held((1, 1), (.5, .5), (-size / 3, -size / 8), (size, size)), TakesClicks = false,
            Colour = VerdictLook.Mark(verdict), Border = "#FFFFFF", BorderWidth = size / 16, Radius = size / 2,
            Children = [Parts.Icon(icon, "#FFFFFF").Placed(Place.Fill(size / 8, size / 8, size / 8, size / 8))],
        };
    }
}
