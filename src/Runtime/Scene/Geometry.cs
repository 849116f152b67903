namespace Vantoq.Runtime;

/// <summary>A point, a size or a direction in canvas units; y grows upwards.</summary>
public readonly record struct Vec(double X, double Y)
{
    public static implicit operator Vec((double X, double Y) p) => new(p.X, p.Y);

    public static Vec operator +(Vec a, Vec b) => new(a.X + b.X, a.Y + b.Y);

    public static Vec operator -(Vec a, Vec b) => new(a.X - b.X, a.Y - b.Y);

    public static Vec operator *(Vec a, Vec b) => new(a.X * b.X, a.Y * b.Y);

    public static Vec operator *(Vec a, double f) => new(a.X * f, a.Y * f);

    public double Length => Math.Sqrt(X * X + Y * Y);

    /// <summary>The same vector, turned counter-clockwise.</summary>
    public Vec Turned(double degrees)
    {
        if (degrees == 0)
            return this;
        var (sin, cos) = Math.SinCos(degrees * Math.PI / 180);
        return new(X * cos - Y * sin, X * sin + Y * cos);
    }
}

/// <summary>How a rectangle stands in its parent's: what it is pinned to, by which point, how far off and how large.</summary>
public readonly record struct Place(Vec AnchorMin, Vec AnchorMax, Vec Pivot, Vec Position, Vec Extra)
{
    public static Place Centre(double x, double y, double width, double height) => Held((.5, .5), (.5, .5), (x, y), (width, height));

    public static Place Top(double below, double width, double height, double x = 0) =>
        Held((.5, 1), (.5, 1), (x, -below), (width, height));

    public static Place Bottom(double above, double width, double height, double x = 0) =>
        Held((.5, 0), (.5, 0), (x, above), (width, height));

    public static Place Left(double inside, double width, double height, double y = 0) =>
        Held((0, .5), (0, .5), (inside, y), (width, height));

    public static Place Right(double inside, double width, double height, double y = 0) =>
        Held((1, .5), (1, .5), (-inside, y), (width, height));

    /// <summary>As large as the parent, less the given margins.</summary>
    public static Place Fill(double left = 0, double bottom = 0, double right = 0, double top = 0) =>
        new((0, 0), (1, 1), (.5, .5), ((left - right) / 2, (bottom - top) / 2), (-left - right, -bottom - top));

    /// <summary>Pinned to one point of the parent.</summary>
    public static Place Held(Vec anchor, Vec pivot, Vec position, Vec size) => new(anchor, anchor, pivot, position, size);
}
