using Avalonia;
using Avalonia.Media;

namespace Vantoq.Runtime;

/// <summary>
/// Reads an SVG path, such as "M1 2h3v4z". The toolkit's own reader draws smooth curves ("S") wrongly if they follow
/// a straight line.
/// </summary>
sealed class SvgPathReader
{
    readonly string data;
    readonly StreamGeometryContext geometryContext;
    int position;
    Point currentPoint,
        figureStart;

    /// <summary>The previous curve's second control point, from which a smooth curve computes its first one; null behind other commands.</summary>
    Point? lastControlPoint;
    bool isFigureOpen;

    SvgPathReader(string data, StreamGeometryContext geometryContext) => (this.data, this.geometryContext) = (data, geometryContext);

    public static StreamGeometry Read(string data)
    {
        var geometry = new StreamGeometry();
        using var geometryContext = geometry.Open();
        geometryContext.SetFillRule(FillRule.NonZero); // overlapping outlines leave no hole if they run in the same direction
        new SvgPathReader(data, geometryContext).Read();
        return geometry;
    }

    void Read()
    {
        var command = 'M';
        while (SkipSeparators())
        {
            if (char.IsAsciiLetter(data[position]))
                command = data[position++];
            else if (command is 'Z' or 'z')
                throw CreateError();
            DrawCommand(command);
            // SVG treats further points behind those of "M" as lines
            command = command switch
            {
                'M' => 'L',
                'm' => 'l',
                _ => command,
            };
        }
        if (isFigureOpen)
            geometryContext.EndFigure(isClosed: false);
    }

    void DrawCommand(char command)
    {
        var origin = char.IsLower(command) ? currentPoint : default;
        Point ReadPoint() => new(origin.X + ReadNumber(), origin.Y + ReadNumber());
        var (previousControlPoint, absoluteCommand) = (lastControlPoint, char.ToUpperInvariant(command));
        lastControlPoint = null;
        switch (absoluteCommand)
        {
            case 'M':
                BeginFigure(ReadPoint());
                return;
            case 'Z':
                geometryContext.EndFigure(isClosed: true);
                (isFigureOpen, currentPoint) = (false, figureStart);
                return;
        }
        if (!isFigureOpen)
            BeginFigure(currentPoint);
        switch (absoluteCommand)
        {
            case 'L':
                LineTo(ReadPoint());
                break;
            case 'H':
                LineTo(currentPoint.WithX(origin.X + ReadNumber()));
                break;
            case 'V':
                LineTo(currentPoint.WithY(origin.Y + ReadNumber()));
                break;
            case 'C':
                CurveTo(ReadPoint(), ReadPoint(), ReadPoint());
                break;
            case 'S':
                CurveTo(
                    previousControlPoint is { } controlPoint ? currentPoint * 2 - controlPoint : currentPoint,
                    ReadPoint(),
                    ReadPoint()
                );
                break;
            // an elliptical arc: both radii, the ellipse's rotation, two flags and the end point
            case 'A':
                var (radii, angle, isLargeArc, isClockwise) = (new Size(ReadNumber(), ReadNumber()), ReadNumber(), ReadFlag(), ReadFlag());
                geometryContext.ArcTo(
                    currentPoint = ReadPoint(),
                    radii,
                    angle,
                    isLargeArc,
                    isClockwise ? SweepDirection.Clockwise : SweepDirection.CounterClockwise
                );
                break;
            default:
                throw CreateError();
        }
    }

    void BeginFigure(Point point)
    {
        if (isFigureOpen)
            geometryContext.EndFigure(isClosed: false);
        geometryContext.BeginFigure(currentPoint = figureStart = point, isFilled: true);
        isFigureOpen = true;
    }

    void LineTo(Point end) => geometryContext.LineTo(currentPoint = end);

    void CurveTo(Point firstControlPoint, Point secondControlPoint, Point end)
    {
        geometryContext.CubicBezierTo(firstControlPoint, secondControlPoint, end);
        (lastControlPoint, currentPoint) = (secondControlPoint, end);
    }

    // ---- numbers, which need no spaces between them: "1.5-.3" is 1.5 and -0.3, and an arc's "012" is the flags 0 and 1, and 2

    /// <summary>Skips spaces and commas. Returns whether anything follows.</summary>
    bool SkipSeparators()
    {
        while (position < data.Length && (char.IsWhiteSpace(data[position]) || data[position] == ','))
            position++;
        return position < data.Length;
    }

    double ReadNumber()
    {
        var start = SkipSeparators() ? position++ : throw CreateError();
        var hasDecimalPoint = data[start] == '.';
        for (; position < data.Length && (char.IsAsciiDigit(data[position]) || data[position] == '.' && !hasDecimalPoint); position++)
            hasDecimalPoint |= data[position] == '.';
        return double.TryParse(data.AsSpan(start..position), NumberText.Culture, out var number) ? number : throw CreateError();
    }

    bool ReadFlag() => SkipSeparators() && data[position] is '0' or '1' ? data[position++] == '1' : throw CreateError();

    FormatException CreateError() => new($"The outline can't be read at place {position}: {data}");
}
