namespace Vantoq.Questions.Topics;

/// <summary>How large is the missing angle of a triangle? x holds the known angles: one outside a right triangle, or two inside.</summary>
public sealed class Eng825() : TopicQuestion(2)
{
    protected override void Draw() => x = Variant == 1 ? [Between(110, 129), 0] : Different(2, 40, 59);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q52");
        if (Variant == 1)
        {
            Picture(AnglesFigure.Of(90, 180 - x[0], ["90°", "?", ""], outside: $"{x[0]}°"));
            Answer(x[0] - 90, 270 - x[0], 180 - x[0], 170 - x[0]);
        }
        else
        {
            Picture(AnglesFigure.Of(x[1], x[0], [$"{x[1]}°", "?", $"{x[0]}°"]));
            Answer(180 - x[0] - x[1], 180 - x[0], 180 - x[1], 90 - x[0]);
        }
    }
}

/// <summary>The angles of a triangle with equal sides; the second variant asks for its kind as well. x holds the angles that wrong answers name.</summary>
public sealed class Eng834(int state) : TopicQuestion(2)
{
    /// <summary>The variant for which the bank lists the question. It isn't needed, because the exercise sets the variant.</summary>
    public int State => state;

    protected override void Draw() => x = [Until(() => Between(55, 64), angle => angle != 60), Between(65, 74), Between(75, 79)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 3).Letter();

    protected override void Show()
    {
        Ask($"q47_{Variant}");
        Picture(Shapes.Triangle(6, 6, 6, "cm"));
        if (Variant == 1)
            Answer(Angles(60), Angles(x[0]), Angles(x[1]), Angles(x[2]));
        else
            Answer(Angles(60, "acuteAngledTra"), Angles(60, "obtuseTra"), Angles(x[0], "acuteAngledTra"), Angles(x[1], "rightAngledTra"));
    }

    static Phrase Angles(double angle) => $"{angle}°, {angle}°, {angle}°";

    static Phrase Angles(double angle, string kind) => $"{Angles(angle)}\n{Word(kind)}";
}

/// <summary>The kind of a triangle by its sides and by its angles.</summary>
public sealed class Eng838() : TriangleKind(3)
{
    const string Acute = "acuteAngledTra",
        Right = "rightAngledTra",
        Obtuse = "obtuseTra";

    /// <summary>x holds the three sides, then the angles opposite them.</summary>
    protected override void Draw()
    {
        var first = Between(6, 20);
        IEnumerable<double> Sides(List<double> angles) => angles.Select(angle => Math.Round(first * Sine(angle) / Sine(angles[0]), 1));
        List<double> angles = Variant switch
        {
            1 => [60, 60, 60],
            2 => Until(AllDifferent, all => Sides(all).Distinct().Count() == 3),
            _ => Until(TwoEqual, all => all[0] != 60),
        };
        x = [.. Sides(angles), .. angles];
    }

    static List<double> AllDifferent()
    {
        var (first, last) = (Between(51, 130), Between(20, 49));
        return [first, 180 - first - last, last];
    }

    static List<double> TwoEqual()
    {
        var equal = Between(31, 80);
        return [equal, equal, 180 - 2 * equal];
    }

    static double Sine(double angle) => Math.Sin(angle * Math.PI / 180);

    protected override void Store(StoredValues stored) => stored.Numbers(x, 6).Also(Variant).Letter();

    protected override void Show()
    {
        Ask("q46", [.. x.Select(number => (Phrase)number)]);
        var largest = x.Skip(3).Max();
        var byAngles =
            largest > 90 ? Obtuse
            : largest == 90 ? Right
            : Acute;
        var otherAngles = byAngles == Acute ? Right : Acute;
        if (Variant == 1)
            Answer(Both(Equilateral, Acute), Both(Scalene, Acute), Both(Equilateral, Obtuse), Both(Isosceles, Acute));
        else if (Variant == 2)
            Answer(
                Both(Scalene, byAngles),
                Both(Scalene, otherAngles),
                Both(Equilateral, byAngles == Right ? Right : Obtuse),
                Both(Isosceles, Acute)
            );
        else
            Answer(Both(Isosceles, byAngles), Both(Isosceles, otherAngles), Both(Equilateral, Obtuse), Both(Scalene, Acute));
    }

    static Phrase Both(string bySides, string byAngles) => $"{Word(bySides)}\n{Word(byAngles)}";
}

/// <summary>One acute angle of a right triangle is given. How large is the other one? x holds both.</summary>
public sealed class Eng839 : TopicQuestion
{
    protected override void Draw()
    {
        var given = Between(20, 74);
        x = [given, 90 - given];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        Ask("q48");
        Answer($"{x[1]}°", $"{x[0] + 3}°", $"{x[1] - 10}°", $"{x[1] + 4}°");
    }
}
