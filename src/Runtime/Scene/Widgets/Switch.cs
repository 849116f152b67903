namespace Vantoq.Runtime;

/// <summary>A toggle whose knob slides from left to right when it goes on. A list can have hundreds of them, so both states are calm.</summary>
public sealed class Switch : Toggle
{
    const double Gap = 10,
        Seconds = .15;
    readonly Animator animator;

    static readonly (string Background, string Knob) on = ("#D3E8F3", "#0779AC"),
        off = ("#D5DCE5", "#5F6E82");

    public Switch(string name = "")
        : base(name)
    {
        (Size, Radius, Colour) = ((150, 88), 44, off.Background);
        Knob = Add(
            new Picture("Knob")
            {
                At = Place.Held((0, .5), (0, .5), (Gap, 0), (68, 68)),
                Colour = off.Knob,
                Radius = 34,
                TakesClicks = false,
            }
        );
        animator = Attach(
            new Animator
            {
                States =
                {
                    ["On"] = Slide(Seconds, on, 1),
                    ["OFF"] = Slide(Seconds, off, 0),
                    ["On_Fast"] = Slide(0, on, 1),
                    ["OFF_Fast"] = Slide(0, off, 0),
                },
            }
        );
    }

    public Picture Knob { get; }

    internal override void Show(bool value)
    {
        base.Show(value);
        animator.Play(value ? "On" : "OFF");
    }

    /// <summary>The knob is anchored to its end, so that it stays there when the switch gets another width.</summary>
    static Motion Slide(double seconds, (string Background, string Knob) colours, double end) =>
        Motion.Together(Motion.Tint(seconds, colours.Background), Motion.Tint(seconds, colours.Knob).Of("Knob"), new Motion(seconds, knob =>
            {
                var start = knob.AnchorMin.X;
                return share =>
                {
                    var x = start + (end - start) * share;
                    knob.At = knob.At with { AnchorMin = (x, .5), AnchorMax = (x, .5), Pivot = (x, .5), Position = (Gap * (1 - 2 * x), 0) };
                };
            }).Of("Knob"));
}
