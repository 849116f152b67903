namespace Vantoq.App;

public enum Verdict { Open, Right, Wrong }

/// <summary>The check mark or the cross on the corner of an answer, for those who can't tell green from red.</summary>
public static class VerdictBadge
{
    public static Picture Make(Verdict verdict, double size = 64)
    {
        var (icon, colour) = verdict == Verdict.Right ? ("check", Colours.Green) : ("close", Colours.Red);
        return new(icon)
        {
            At = Place.Held((1, 1), (.5, .5), (-size / 3, -size / 3), (size, size)), Colour = "#FFFFFF", Border = colour, BorderWidth = size / 16, Radius = size / 2, TakesClicks = false,
            Children = [Parts.Icon(icon, colour).Placed(Place.Fill(size / 5, size / 5, size / 5, size / 5))],
        };
    }
}
