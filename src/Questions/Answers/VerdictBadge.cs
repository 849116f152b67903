namespace Vantoq.Questions;

/// <summary>A check mark or a cross on the corner of an answer. It also helps people who can't tell green from red.</summary>
public static class VerdictBadge
{
    /// <summary>Makes a badge for the upper right corner of an answer. It lies partly outside, so that it covers no text.</summary>
    public static Picture Make(Verdict verdict, double size = 64)
    {
        var icon = verdict == Verdict.Right ? "check" : "close";
        return new(icon)
        {
            Placement = Placement.AnchoredAt((1, 1), (.5, .5), (-size / 3, -size / 8), (size, size)),
            AcceptsClicks = false,
            Colour = VerdictColours.AccentFor(verdict),
            BorderColour = "#FFFFFF",
            BorderWidth = size / 16,
            CornerRadius = size / 2,
            Components = [new BadgeVerdict(verdict)],
            Children = [Widgets.Icon(icon, "#FFFFFF").WithPlacement(Placement.Fill(size / 8, size / 8, size / 8, size / 8))],
        };
    }

    sealed class BadgeVerdict(Verdict verdict) : Component
    {
        public Verdict Verdict => verdict;
    }

    /// <summary>Animates the right answers on a question's screen: their check marks pop up, and the answers grow a little.</summary>
    public static void AnimateRightAnswers(SceneObject question)
    {
        foreach (var badge in question.FindAll<BadgeVerdict>(shownOnly: true).Where(badge => badge.Verdict == Verdict.Right).ToList())
        {
            PopUp(badge.Owner, .3, startScale: .3);
            PopUp(badge.Owner.Parent!, .25, startScale: .94);
        }
    }

    static void PopUp(SceneObject target, double seconds, double startScale) =>
        (Motion.Scale(seconds, target.Scale, fromScale: target.Scale * startScale) with { Ease = Motion.EaseOutBack }).Play(target);
}
