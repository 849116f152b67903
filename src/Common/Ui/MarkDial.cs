namespace Vantoq.Common;

/// <summary>A gauge for a mark out of 100: a half circle of ten segments, and a pointer.</summary>
public sealed class MarkDial : SceneObject
{
    // lengths are in canvas units, angles in degrees
    const int SegmentCount = 10;
    const double Radius = 58,
        SegmentAngle = 18,
        FirstSegmentAngle = 82,
        Thickness = 12;

    readonly List<Picture> segments = [];
    readonly Picture pointer;

    public MarkDial()
        : base("MarkDial")
    {
        Size = (2 * Radius + Thickness, Radius + Thickness);
        for (int i = 0; i < SegmentCount; i++)
            segments.Add(Add(CreateSegment(FirstSegmentAngle - SegmentAngle * i)));
        // the pointer turns around its lower end, which stands in the middle of the half circle's lower edge
        pointer = Add(
            new Picture("Hand")
            {
                Colour = Colours.Text,
                CornerRadius = 4,
                AcceptsClicks = false,
            }.WithPlacement(new((.5, 0), (.5, 0), (.5, 0), (0, 0), (8, Radius * .7)))
        );
    }

    /// <summary>Creates a segment of the half circle.</summary>
    /// <param name="angle">The segment's angle in degrees, counter-clockwise from the top.</param>
    static Picture CreateSegment(double angle)
    {
        var (x, y) = Math.SinCos(angle * Math.PI / 180);
        // placed on the half circle, whose centre is in the middle of the lower edge
        return new Picture
        {
            CornerRadius = 5,
            AcceptsClicks = false,
            Rotation = angle,
        }.WithPlacement(new((.5, 0), (.5, 0), (.5, .5), (-x * Radius, y * Radius), (14, Thickness)));
    }

    /// <summary>How many segments are filled for a mark. Null stands for no mark yet, and fills none.</summary>
    public static int ReachedSegmentCount(int? mark) => Math.Clamp(mark ?? 0, 0, 100) * SegmentCount / 100;

    /// <summary>The pointer's angle in degrees, counter-clockwise from the top. At 90 it points to the left, for no filled segments.</summary>
    public static double PointerAngle(int reachedSegmentCount) =>
        Math.Min(90, FirstSegmentAngle - SegmentAngle * (reachedSegmentCount - 1));

    public void Show(int? mark)
    {
        var reachedSegmentCount = ReachedSegmentCount(mark);
        foreach (var (i, segment) in segments.Index())
            segment.Colour = i < reachedSegmentCount ? Colours.ForMark(mark ?? 0) : Colours.Outline;
        (pointer.Active, pointer.Rotation) = (mark != null, PointerAngle(reachedSegmentCount));
    }
}
