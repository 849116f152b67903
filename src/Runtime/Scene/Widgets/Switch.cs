namespace Vantoq.Runtime;

/// <summary>A toggle that looks like a sliding switch: its knob is on the right while it is on.</summary>
public sealed class Switch : Toggle
{
    const double KnobGap = 10,
        SlideSeconds = .15;
    readonly Animator animator;

    static readonly (string Background, string Knob) onColours = ("#D3E8F3", "#0779AC"),
        offColours = ("#D5DCE5", "#5F6E82");

    public Switch(string name = "")
        : base(name)
    {
        (Size, CornerRadius, Colour) = ((150, 88), 44, offColours.Background);
        Knob = Add(
            new Picture("Knob")
            {
                Placement = Placement.AnchoredAt((0, .5), (0, .5), (KnobGap, 0), (68, 68)),
                Colour = offColours.Knob,
                CornerRadius = 34,
                AcceptsClicks = false,
            }
        );
        animator = Attach(
            new Animator
            {
                Animations =
                {
                    ["On"] = CreateSlideMotion(SlideSeconds, onColours, 1),
                    ["OFF"] = CreateSlideMotion(SlideSeconds, offColours, 0),
                    ["On_Fast"] = CreateSlideMotion(0, onColours, 1),
                    ["OFF_Fast"] = CreateSlideMotion(0, offColours, 0),
                },
            }
        );
    }

    public Picture Knob { get; }

    internal override void ApplyState(bool value)
    {
        base.ApplyState(value);
        animator.Play(value ? "On" : "OFF");
    }

    /// <summary>The movement of the knob to one side: 0 is left, 1 is right. It changes the colours of knob and background, too.</summary>
    static Motion CreateSlideMotion(double seconds, (string Background, string Knob) colours, double targetSide) =>
        Motion.Parallel(
            Motion.ChangeColour(seconds, colours.Background),
            Motion.ChangeColour(seconds, colours.Knob).ForChild("Knob"),
            new Motion(seconds, knob =>
            {
                var startSide = knob.AnchorMin.X;
                return progress =>
                {
                    var x = startSide + (targetSide - startSide) * progress;
                    // moves the knob's anchors, too, so that the knob stays at its side when the switch gets another width
                    knob.Placement = knob.Placement with
                    {
                        AnchorMin = (x, .5),
                        AnchorMax = (x, .5),
                        Pivot = (x, .5),
                        Position = (KnobGap * (1 - 2 * x), 0),
                    };
                };
            }).ForChild("Knob")
        );
}
