namespace Vantoq.Runtime;

/// <summary>Finds places for letters beside the points of a drawing, where they hide neither numbers, lines nor one another. The drawing can have borders.</summary>
public sealed class LabelPlacer(Vec? borders = null)
{
    const double HighestLetter = .8;

    /// <summary>How far a letter turns away from where it would stand best.</summary>
    static readonly double[] turns = [0, 30, -30, 60, -60, 90, -90, 180, 130, -130];

    readonly List<(Vec Middle, Vec Size)> texts = [];
    readonly List<(Vec From, Vec To)> lines = [];

    /// <summary>The room that a line of letters needs.</summary>
    public static Vec SizeOf(double width, double letters) => (width, letters * HighestLetter);

    public void Take(Vec middle, Vec size) => texts.Add((middle, size));

    public void TakeLine(IReadOnlyList<Vec> course) => lines.AddRange(course.Zip(course.Skip(1)));

    /// <summary>
    /// Finds a place for a text at this distance from a point, in this direction or one near it. Returns the text's middle; its place then counts as
    /// taken.
    /// </summary>
    public Vec Beside(Vec point, double distance, Vec size, Vec towards) =>
        First(turns.Select(turn => (Place(point, distance, size, towards.Turned(turn)), size))).Middle;

    /// <summary>The first place where a text hides nothing, or else the one where it hides least. The place then counts as taken.</summary>
    public (Vec Middle, Vec Size, bool IsFree) First(IEnumerable<(Vec Middle, Vec Size)> places)
    {
        var (best, least) = (default((Vec Middle, Vec Size)), int.MaxValue);
        foreach (var place in places)
        {
            if (Hidden(place.Middle, place.Size) is var hidden && hidden < least)
                (best, least) = (place, hidden);
            if (least == 0)
                break;
        }
        texts.Add(best);
        return (best.Middle, best.Size, least == 0);
    }

    /// <summary>Whether a text can stand exactly in this direction. Place such texts first, so that the others make room for them.</summary>
    public bool IsFree(Vec point, double distance, Vec size, Vec towards) => Hidden(Place(point, distance, size, towards), size) == 0;

    static Vec Place(Vec point, double distance, Vec size, Vec way)
    {
        way *= 1 / way.Length;
        return point + way * (distance + (Math.Abs(way.X) * size.X + Math.Abs(way.Y) * size.Y) / 2);
    }

    int Hidden(Vec middle, Vec size) =>
        4 * texts.Count(text => AreClose(text.Middle - middle, (text.Size + size) * .5))
        + 4 * (borders is not { } room || AreClose(middle - room * .5, (room - size) * .5) ? 0 : 1)
        + lines.Count(line => Crosses(line.From - middle, line.To - middle, size * .5));

    static bool AreClose(Vec apart, Vec reach) => Math.Abs(apart.X) < reach.X && Math.Abs(apart.Y) < reach.Y;

    /// <summary>Whether a line goes through a rectangle around 0.</summary>
    static bool Crosses(Vec from, Vec to, Vec half)
    {
        var way = to - from;
        return Math.Min(from.X, to.X) < half.X
            && Math.Max(from.X, to.X) > -half.X
            && Math.Min(from.Y, to.Y) < half.Y
            && Math.Max(from.Y, to.Y) > -half.Y
            && Math.Abs(way.X * from.Y - way.Y * from.X) < Math.Abs(way.X) * half.Y + Math.Abs(way.Y) * half.X;
    }
}
