namespace Vantoq.Questions.Topics;

/// <summary>A quadrilateral and its image in a mirror line. x holds the coordinates of the corners.</summary>
public abstract class Reflection(int variants) : GridQuestion(variants)
{
    protected override void Draw() => x = Until(Quadrilateral, drawn => IsPlain(drawn) && Area(Points(drawn)) >= 3);

    protected abstract List<double> Quadrilateral();

    protected override void Store(StoredValues stored) => stored.Letter().Numbers(x, 8).Also(0);

    protected static Vec InDiagonal(Vec point) => (point.Y, point.X);

    protected static List<double> BesideDiagonal() =>
        [Between(1, 2), Between(3, 4), Between(3, 5), Between(5, 7), Between(2, 3), Between(7, 8), Between(0, 1), Between(4, 5)];
}

/// <summary>Reflected in the y-axis or in the x-axis.</summary>
public sealed class Reflecting1 : Reflection
{
    public Reflecting1()
        : base(2) => DrawnOn(isCentred: true);

    protected override List<double> Quadrilateral() =>
        Variant == 1
            ? [Between(3, 4), Between(-2, 2), Between(3, 4), -4, Between(1, 2), Between(-2, 2), Between(1, 2), Between(3, 4)]
            : [Between(3, 4), Between(3, 4), Between(-2, 2), 1, Between(-4, -3), 1, Between(-2, 2), 3];

    protected override void Show()
    {
        Ask($"q889_{Variant}");
        Shape(Colours.Purple, Corners);
        AnswerCorners(Corners.ConvertAll(corner => corner * (Variant == 1 ? (-1, 1) : (1, -1))));
    }
}

/// <summary>Reflected in an upright, a level or a slanting line.</summary>
public sealed class Reflect1 : Reflection
{
    public Reflect1()
        : base(3) => DrawnOn(isCentred: false);

    protected override List<double> Quadrilateral()
    {
        int low = Between(1, 3),
            high = Between(4, 6);
        return Variant switch
        {
            1 => [1, low, 1, high, 3, high, 3, low],
            2 => [Between(1, 3), 1, Between(1, 3), Between(3, 4), high, Between(3, 4), Between(4, 6), 1],
            _ => BesideDiagonal(),
        };
    }

    protected override void Show()
    {
        Ask("q701");
        Shape(Colours.Purple, Corners);
        if (Variant == 1)
            Mirror((5, 0), (5, 10));
        else if (Variant == 2)
            Mirror((0, 5), (10, 5));
        else
            Mirror((0, 0), (10, 10));
        AnswerCorners(Corners.ConvertAll(Reflected));
    }

    Vec Reflected(Vec corner) =>
        Variant switch
        {
            1 => (10 - corner.X, corner.Y),
            2 => (corner.X, 10 - corner.Y),
            _ => InDiagonal(corner),
        };
}

/// <summary>Is the second figure the mirror image of the first? In the second variant it was only moved.</summary>
public sealed class Reflect2() : Reflection(2)
{
    protected override List<double> Quadrilateral() => Variant == 1 ? BesideDiagonal() : Until(Upright, HasAnotherImage);

    static List<double> Upright() =>
        [Between(1, 2), Between(1, 4), Between(1, 2), Between(5, 7), Between(3, 4), Between(5, 7), Between(3, 4), Between(1, 4)];

    /// <summary>The mirror image differs from the figure that was only moved.</summary>
    static bool HasAnotherImage(List<double> drawn) =>
        !GridGeometry.IsShape(Moved(Points(drawn)), Points(drawn).ConvertAll(corner => new Vec(10 - corner.X, corner.Y)));

    static List<Vec> Moved(List<Vec> corners) => corners.ConvertAll(corner => corner + (5, 0));

    protected override void Show()
    {
        Ask("q702");
        Shape(Colours.Red, Corners);
        Shape(Colours.Blue, Variant == 1 ? Corners.ConvertAll(InDiagonal) : Moved(Corners));
        if (Variant == 1)
            Mirror((0, 0), (10, 10));
        else
            Mirror((5, 0), (5, 10));
        PicturePaper(hasNumbers: false);
        AnswerWhether(Variant == 1);
    }
}

/// <summary>Reflected in an upright line; the second variant is a trapezium.</summary>
public sealed class EngShift2 : Reflection
{
    public EngShift2()
        : base(2) => DrawnOn(isCentred: false);

    protected override List<double> Quadrilateral()
    {
        int low = Between(1, 3),
            high = Between(4, 6);
        return Variant == 1 ? [1, low, 1, high, 3, Between(6, 7), 4, Between(1, 3)] : Slanted(low, high);
    }

    static List<double> Slanted(double low, double high) => [1, low, 2, high, 4, high, 3, low];

    protected override void Show()
    {
        if (Variant == 2)
            x = Slanted(x[1], x[3]); // rows of other programs can hold corners that weren't shown
        Ask("q701");
        Shape(Colours.Orange, Corners);
        Mirror((5, 0), (5, 10));
        AnswerCorners(Corners.ConvertAll(corner => new Vec(10 - corner.X, corner.Y)));
    }
}

/// <summary>Where do the corners lie after a reflection?</summary>
public sealed class Eng8722 : GridQuestion
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () => [Between(1, 2), Between(2, 4), Between(3, 4), Between(5, 7), Between(5, 6), 1, Between(3, 4), Between(2, 4)],
            IsPlain
        );

    protected override void Store(StoredValues stored) => stored.Numbers(x, 8).Letter();

    protected override void Show()
    {
        Ask("q45");
        Shape(Colours.Orange, Corners, "A", "B", "C", "D");
        Mirror((7, 0), (7, 14));
        PicturePaper(0, 14);
        Answer(Image(-1), Image(2), Image(1), Image(3));
    }

    /// <summary>The corners of the image. In wrong answers one of them lies a unit too far.</summary>
    Phrase Image(int wrong) => Told(Corners.Select((corner, i) => new Vec((i == wrong ? 15 : 14) - corner.X, corner.Y)));
}

/// <summary>A triangle and its image: which corners and sides belong together, and where do the corners lie?</summary>
public sealed class Eng877() : GridQuestion(3)
{
    protected override void Draw() =>
        x = Until<List<double>>(
            () => [Between(1, 2), Between(1, 2), Between(1, 2), Between(3, 5), 4, Between(7, 9)],
            drawn => Area(Points(drawn)) > 1
        );

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Letter();

    protected override void Show()
    {
        var image = Corners.ConvertAll(corner => new Vec(10 - corner.X, corner.Y));
        Ask($"q42_{Variant}");
        Shape(Colours.Red, Corners, "A", "B", "C");
        Shape(Colours.Blue, image, "A'", "B'", "C'");
        Mirror((5, 0), (5, 10));
        PicturePaper();
        if (Variant == 1)
            Answer("A → A'\nB → B'", "A → C'", "B → C'", "C → C'\nA → B'");
        else if (Variant == 2)
            Answer("AB → A'B'", "CB → C'A'", "AC → A'B'", "BC → B'A'");
        else
            Answer(
                Image(image),
                Image([image[0], image[2], image[1]]),
                Image([image[0] + (1, 0), image[1], image[2]]),
                Image([image[0], image[1] + (1, 0), image[2]])
            );
    }

    static Phrase Image(List<Vec> corners) => Told(corners, mark: "'");
}
