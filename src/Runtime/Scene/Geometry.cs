namespace Vantoq.Runtime;

/// <summary>A point, a size or a direction in canvas units. In scenes y grows upwards, in drawings (<see cref="ICanvas"/>) downwards.</summary>
public readonly record struct Vec(double X, double Y)
{
    public static implicit operator Vec((double X, double Y) p) => new(p.X, p.Y);

    public static Vec operator +(Vec a, Vec b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec operator -(Vec a, Vec b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec operator *(Vec a, Vec b) => new(a.X * b.X, a.Y * b.Y);

    public static Vec operator *(Vec a, double factor) => new(a.X * factor, a.Y * factor);

    public double Length => Math.Sqrt(X * X + Y * Y);

    /// <summary>The vector rotated by this angle: counter-clockwise in scenes, and clockwise in drawings, where y grows downwards.</summary>
    public Vec Rotated(double degrees)
    {
        if (degrees == 0)
            return this;
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return new(X * cos - Y * sin, X * sin + Y * cos);
    }
}

/// <summary>
/// Where a rectangle stands in its parent. Anchors and pivot are shares from (0, 0), the lower left corner, to (1, 1), the upper right corner.
/// SizeDelta is the rectangle's size, less the distance between its two anchors.
/// </summary>
public readonly record struct Placement(Vec AnchorMin, Vec AnchorMax, Vec Pivot, Vec Position, Vec SizeDelta)
{
    public static Placement Centre(double x, double y, double width, double height) =>
        AnchoredAt((.5, .5), (.5, .5), (x, y), (width, height));

    public static Placement Top(double offsetFromTop, double width, double height, double x = 0) =>
        AnchoredAt((.5, 1), (.5, 1), (x, -offsetFromTop), (width, height));

    public static Placement Bottom(double offsetFromBottom, double width, double height, double x = 0) =>
        AnchoredAt((.5, 0), (.5, 0), (x, offsetFromBottom), (width, height));

    public static Placement Left(double offsetFromLeft, double width, double height, double y = 0) =>
        AnchoredAt((0, .5), (0, .5), (offsetFromLeft, y), (width, height));

    public static Placement Right(double offsetFromRight, double width, double height, double y = 0) =>
        AnchoredAt((1, .5), (1, .5), (-offsetFromRight, y), (width, height));

    /// <summary>A rectangle as large as its parent, less these margins.</summary>
    public static Placement Fill(double left = 0, double bottom = 0, double right = 0, double top = 0) =>
        new((0, 0), (1, 1), (.5, .5), ((left - right) / 2, (bottom - top) / 2), (-left - right, -bottom - top));

    /// <summary>A rectangle of fixed size, whose pivot is tied to one point of the parent.</summary>
    public static Placement AnchoredAt(Vec anchor, Vec pivot, Vec position, Vec size) => new(anchor, anchor, pivot, position, size);
}
