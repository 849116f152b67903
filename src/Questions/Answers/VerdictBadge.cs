namespace Vantoq.Questions;

/// <summary>The check mark or the cross on the corner of an answer, for those who can't tell green from red.</summary>
public static class VerdictBadge
{
    /// <summary>The badge lies across the answer's upper edge, so that it covers no letters.</summary>
    public static Picture Make(Verdict verdict, double size = 64)
    {
        var icon = verdict == Verdict.Right ? "check" : "close";
        return new(icon)
        {
            At = Place.Held((1, 1), (.5, .5), (-size / 3, -size / 8), (size, size)),
            TakesClicks = false,
            Colour = VerdictLook.Mark(verdict),
            Border = "#FFFFFF",
            BorderWidth = size / 16,
            Radius = size / 2,
            Components = [new Sign(verdict)],
            Children = [Parts.Icon(icon, "#FFFFFF").Placed(Place.Fill(size / 8, size / 8, size / 8, size / 8))],
        };
    }

    sealed class Sign(Verdict verdict) : Component
    {
        public Verdict Verdict => verdict;
    }

    /// <summary>Animates right answers: the check marks pop up, and what they sit on grows a little.</summary>
    public static void Cheer(SceneObject question)
    {
        foreach (var sign in question.All<Sign>(shownOnly: true).Where(sign => sign.Verdict == Verdict.Right).ToList())
        {
            Come(sign.Object, .3, from: .3);
            Come(sign.Object.Parent!, .25, from: .94);
        }
    }

    static void Come(SceneObject o, double seconds, double from) =>
        (Motion.Scale(seconds, o.Scale, from: o.Scale * from) with { Ease = Motion.EaseOutBack }).Play(o);
}
