/*
 * Turns the path text of an SVG file into a StreamGeometry. The static Read opens the geometry and
 * runs one reader over the text: its loop takes a command letter, then Follow fetches the numbers
 * which that command needs and draws with them. The methods share the place in the text, the
 * current point, the start of the figure and the last control point, so numbers must be read
 * strictly in the order of the text. Text that doesn't fit ends in a FormatException.
 */
using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>
/// Reads the outlines of SVG files: "M1 2h3v4z". The toolkit's own reader bends a smooth curve behind a straight line
/// as if it came behind another curve.
/// </summary>
sealed class VectorPath
{
    readonly string data;
    readonly StreamGeometryContext path;
    int at;
    Point here,
        start;

    /// <summary>The last control point of the curve before; a smooth curve goes on in its direction.</summary>
    Point? pull;
    bool isOpen;

    VectorPath(string data, StreamGeometryContext path) => (this.data, this.path) = (data, path);

    public static StreamGeometry Read(string data)
    {
        var geometry = new StreamGeometry();
        using var path = geometry.Open();
        path.SetFillRule(FillRule.NonZero); // where outlines overlap, both are filled
        new VectorPath(data, path).Read();
        return geometry;
    }

    void Read()
    {
        var command = 'M';
        while (HasMore())
        {
            // A command may be repeated without its letter, except Z: it takes no numbers, so
            // repeating it would never move on in the text.
            if (char.IsAsciiLetter(data[at]))
                command = data[at++];
            else if (command is 'Z' or 'z')
                throw Unreadable();
            Follow(command);
            // more points after the first are lines
            command = command switch
            {
                'M' => 'L',
                'm' => 'l',
                _ => command,
            };
        }
        if (isOpen)
            path.EndFigure(isClosed: false);
    }

    void Follow(char command)
    {
        // Small letters count from the current point, capitals from (0, 0). The origin is fixed
        // before any number is read, so all three points of a "c" count from where the curve
        // begins.
        var origin = char.IsLower(command) ? here : default;
        Point Place() => new(origin.X + Number(), origin.Y + Number());
        var (before, kind) = (pull, char.ToUpperInvariant(command));
        // Only Curve sets the pull again, so S finds one only directly behind C or S.
        pull = null;
        switch (kind)
        {
            case 'M':
                Begin(Place());
                return;
            case 'Z':
                path.EndFigure(isClosed: true);
                (isOpen, here) = (false, start);
                return;
        }
        // After Z, drawing may go on without an M; the new figure then begins where the closed one
        // did.
        if (!isOpen)
            Begin(here);
        switch (kind)
        {
            case 'L':
                Line(Place());
                break;
            case 'H':
                Line(here.WithX(origin.X + Number()));
                break;
            case 'V':
                Line(here.WithY(origin.Y + Number()));
                break;
            case 'C':
                Curve(Place(), Place(), Place());
                break;
            case 'S':
                // Mirrors the last control point at the current point: from (10, 10) with the pull
                // at (8, 7), the curve sets out towards (12, 13).
                Curve(before is { } last ? here * 2 - last : here, Place(), Place());
                break;
            case 'A':
                var (size, angle, isLarge, clockwise) = (new Size(Number(), Number()), Number(), Flag(), Flag());
                path.ArcTo(here = Place(), size, angle, isLarge, clockwise ? SweepDirection.Clockwise : SweepDirection.CounterClockwise);
                break;
            default:
                throw Unreadable();
        }
    }

    void Begin(Point point)
    {
        if (isOpen)
            path.EndFigure(isClosed: false);
        path.BeginFigure(here = start = point, isFilled: true);
        isOpen = true;
    }

    void Line(Point end) => path.LineTo(here = end);

    void Curve(Point first, Point second, Point end)
    {
        path.CubicBezierTo(first, second, end);
        (pull, here) = (second, end);
    }

    // ---- numbers, which may stand without blanks: "1.5-.3" or, in an arc, "0 012 3"

    bool HasMore()
    {
        while (at < data.Length && (char.IsWhiteSpace(data[at]) || data[at] == ','))
            at++;
        return at < data.Length;
    }

    double Number()
    {
        // The first character is taken unseen, since it may be a sign; TryParse refuses a wrong
        // one. A sign or a second point ends the number, so ".5.5" gives 0.5 twice.
        var from = HasMore() ? at++ : throw Unreadable();
        var hasPoint = data[from] == '.';
        for (; at < data.Length && (char.IsAsciiDigit(data[at]) || data[at] == '.' && !hasPoint); at++)
            hasPoint |= data[at] == '.';
        return double.TryParse(data.AsSpan(from..at), NumberText.Culture, out var number) ? number : throw Unreadable();
    }

    /// <summary>
    /// Takes a single character, where Number would take all of "012": the flags are 0 and 1, and
    /// the 2 is left for the end point.
    /// </summary>
    bool Flag() => HasMore() && data[at] is '0' or '1' ? data[at++] == '1' : throw Unreadable();

    FormatException Unreadable() => new($"The outline can't be read at place {at}: {data}");
}
