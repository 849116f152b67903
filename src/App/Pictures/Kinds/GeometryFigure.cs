/*
 * Scales named points to the canvas and draws lines, angles, ticks and letters between them. The
 * constructor fills places, which the later steps look up by letter, so a letter used in lines,
 * angles, right or equal has to be among the points. Draw lays down the lines first, then the
 * marks, then the texts of the lines, and last the dots with their letters. Beside and FreeSide
 * keep texts off the drawing by looking away from the lines and from Middle, the average of
 * places.
 */
namespace Vantoq.App;

/// <summary>
/// Points with their letters, lines between them with their lengths, angles and equal parts: triangles and what is drawn in them.
/// A point is named by its first letter; small letters aren't shown.
/// </summary>
sealed class GeometryFigure : Figure
{
    const double Widest = 760, Highest = 520, Margin = 90, Text = 44;
    readonly Dictionary<char, Vec> places = [];
    readonly List<(string Letter, Vec At)> letters = [];
    readonly List<List<string>> lines, angles, equal;
    readonly List<string> right;
    readonly Vec size;

    /// <summary>Lines and angles are rows: the letters, then perhaps a text. Equal lines stand in one row.</summary>
    public GeometryFigure(List<(string Letter, Vec At)> points, List<List<string>> lines, List<List<string>> angles, List<string> right, List<List<string>> equal)
    {
        (this.lines, this.angles, this.right, this.equal) = (lines, angles, right, equal);
        Vec least = (points.Min(point => point.At.X), points.Min(point => point.At.Y)), most = (points.Max(point => point.At.X), points.Max(point => point.At.Y));
        // One scale for both directions keeps the angles true: a figure of 4 by 3 units takes the
        // smaller of 190 and 173.3. The 1e-9 avoids dividing by zero when the points lie on one
        // level or upright line.
        var scale = Math.Min(Widest / Math.Max(most.X - least.X, 1e-9), Highest / Math.Max(most.Y - least.Y, 1e-9));
        size = ((most.X - least.X) * scale + 2 * Margin, (most.Y - least.Y) * scale + 2 * Margin);
        foreach (var (letter, at) in points)
        {
            // A later point with the same first letter replaces the earlier one in places, though
            // both stay in letters.
            places[letter[0]] = (Margin + (at.X - least.X) * scale, Margin + (most.Y - at.Y) * scale);
            letters.Add((letter, places[letter[0]]));
        }
    }
    public override Vec Size => size;
    Vec Middle => places.Values.Aggregate((a, b) => a + b) * (1.0 / places.Count);

    public override void Draw(ICanvas canvas)
    {
        foreach (var line in lines) canvas.Line(places[line[0][0]], places[line[0][1]], Colours.Text, Line);
        foreach (var corner in right) RightAngle(canvas, corner);
        foreach (var angle in angles) Angle(canvas, angle[0], angle.ElementAtOrDefault(1) ?? "");
        for (int i = 0; i < equal.Count; i++) foreach (var line in equal[i]) Ticks(canvas, line, i + 1);
        foreach (var line in lines.Where(line => line.Count > 1)) Beside(canvas, line[0], line[1]);
        foreach (var (letter, at) in letters.Where(point => !char.IsAsciiLetterLower(point.Letter[0])))
        {
            canvas.Ellipse(at, (8, 8), Colours.Text);
            var free = FreeSide(at);
            // Makes the larger of the two parts 1, so the letter moves round its dot on a
            // rectangle that suits its width.
            free *= 1 / Math.Max(Math.Abs(free.X), Math.Abs(free.Y));
            Write(canvas, letter, at + (free.X * (WidthOf(letter, Text) / 2 + 22), free.Y * 38), Text, Colours.Purple, bold: true);
        }
    }

    /// <summary>Where a letter is farthest from the lines through its point, and rather outside the figure.</summary>
    Vec FreeSide(Vec at)
    {
        // A line passes through the point if the ways to both its ends are together hardly longer
        // than the line. An end that lies on the point itself gives no direction and drops out.
        List<Vec> taken = [.. lines.Select(line => (From: places[line[0][0]], To: places[line[0][1]]))
            .Where(line => (line.From - at).Length + (line.To - at).Length < (line.From - line.To).Length + 1)
            .SelectMany(line => new[] { line.From - at, line.To - at }).Where(way => way.Length > 1).Select(Unit)];
        var outward = Unit(at - Middle);
        // Tries 16 directions and takes the cheapest. The cosine to the nearest line counts, but
        // below .6, about 53 degrees off, it makes no more difference; the small terms then prefer
        // outward, and slightly downward.
        return Enumerable.Range(0, 16).Select(i => new Vec(Math.Cos(i * Math.PI / 8), Math.Sin(i * Math.PI / 8)))
            .MinBy(side => taken.Select(way => Math.Max(.6, Along(side, way))).DefaultIfEmpty(0).Max() - .2 * Along(side, outward) - .03 * side.Y);
    }
    static double Along(Vec one, Vec other) => one.X * other.X + one.Y * other.Y;

    static Vec Unit(Vec way) => way.Length < 1 ? (0, 1) : way * (1 / way.Length);
    (Vec At, Vec One, Vec Other) Corner(string letters)
        => (places[letters[1]], Unit(places[letters[0]] - places[letters[1]]), Unit(places[letters[2]] - places[letters[1]]));

    /// <summary>The text stands on the side that looks away from the middle of the figure.</summary>
    void Beside(ICanvas canvas, string line, string text)
    {
        Vec from = places[line[0]], to = places[line[1]], middle = (from + to) * .5, way = Unit(to - from), across = (way.Y, -way.X);
        if ((middle + across - Middle).Length < (middle - across - Middle).Length) across *= -1;
        var away = letters.Exists(point => (point.At - middle).Length < 20 && !char.IsAsciiLetterLower(point.Letter[0])) ? 84 : 38;
        Write(canvas, text, middle + across * (away + Math.Abs(across.X) * WidthOf(text, Text) / 2), Text, Colours.Blue, bold: true);
    }
    void RightAngle(ICanvas canvas, string corner)
    {
        const double side = 34;
        // Of the three letters the middle one is the corner itself: "ABC" is the angle at B.
        var (at, one, other) = Corner(corner);
        canvas.Polygon([at + one * side, at + (one + other) * side, at + other * side], "", Colours.Text, 4, closed: false);
    }
    void Angle(ICanvas canvas, string corner, string text)
    {
        const double radius = 62;
        var (at, one, other) = Corner(corner);
        canvas.Polygon([.. Enumerable.Range(0, 13).Select(i => at + Unit(one * (12 - i) + other * i) * radius)], "", Colours.Orange, 5, closed: false);
        var inside = Unit(one + other);
        // At 60 degrees the 92 holds; at 30 degrees the second value, about 97, takes over.
        var away = Math.Max(radius + 30, 26 * (one + other).Length / (one - other).Length); // far enough from the corner for its height
        Write(canvas, text, at + inside * (away + Math.Abs(inside.X) * WidthOf(text, 38) / 2), 38, Colours.Orange, bold: true);
    }
    void Ticks(ICanvas canvas, string line, int count)
    {
        Vec from = places[line[0]], to = places[line[1]], way = Unit(to - from), across = (way.Y, -way.X);
        for (int i = 0; i < count; i++)
        {
            // Centres the ticks on the middle of the line: two stand at -6.5 and 6.5, three at
            // -13, 0 and 13.
            var at = (from + to) * .5 + way * ((i - (count - 1) / 2.0) * 13);
            canvas.Line(at - across * 16, at + across * 16, Colours.Red, Line);
        }
    }
}
