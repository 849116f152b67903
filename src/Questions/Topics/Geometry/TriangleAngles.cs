namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for the missing angle of a triangle. x holds the exterior angle of a right triangle (variant 1) or two interior angles (variant 2).
/// </summary>
public sealed class Eng825() : TopicQuestion(2)
{
    protected override void DrawValues() => x = Variant == 1 ? [DrawInteger(110, 129), 0] : DrawDistinctIntegers(2, 40, 59);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q52");
        if (Variant == 1)
        {
            ShowPicture(TriangleFromAngles.Create(90, 180 - x[0], ["90°", "?", ""], exteriorText: $"{x[0]}°"));
            SetAnswers(x[0] - 90, 270 - x[0], 180 - x[0], 170 - x[0]);
        }
        else
        {
            ShowPicture(TriangleFromAngles.Create(x[1], x[0], [$"{x[1]}°", "?", $"{x[0]}°"]));
            SetAnswers(180 - x[0] - x[1], 180 - x[0], 180 - x[1], 90 - x[0]);
        }
    }
}

/// <summary>Asks for the angles of an equilateral triangle, and in variant 2 also for its kind. x holds the angles in wrong answers.</summary>
public sealed class Eng834(int state) : TopicQuestion(2)
{
    /// <summary>The variant with which the question bank creates the question. It isn't used, because the exercise sets the variant.</summary>
    public int State => state;

    protected override void DrawValues() =>
        x = [DrawUntil(() => DrawInteger(55, 64), angle => angle != 60), DrawInteger(65, 74), DrawInteger(75, 79)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText($"q47_{Variant}");
        ShowPicture(Shapes.Triangle(6, 6, 6, "cm"));
        if (Variant == 1)
            SetAnswers(AnglesText(60), AnglesText(x[0]), AnglesText(x[1]), AnglesText(x[2]));
        else
            SetAnswers(
                AnglesText(60, "acuteAngledTra"),
                AnglesText(60, "obtuseTra"),
                AnglesText(x[0], "acuteAngledTra"),
                AnglesText(x[1], "rightAngledTra")
            );
    }

    static FormattedText AnglesText(double angle) => $"{angle}°, {angle}°, {angle}°";

    static FormattedText AnglesText(double angle, string kind) => $"{AnglesText(angle)}\n{Translate(kind)}";
}

/// <summary>Asks for the kind of a triangle by its sides and by its angles, such as isosceles and acute.</summary>
public sealed class Eng838() : TriangleKind(3)
{
    const string Acute = "acuteAngledTra",
        Right = "rightAngledTra",
        Obtuse = "obtuseTra";

    /// <summary>Draws x: the lengths of the three sides, and then the angles opposite them.</summary>
    protected override void DrawValues()
    {
        var firstSide = DrawInteger(6, 20);
        IEnumerable<double> SidesOpposite(List<double> angles) =>
            angles.Select(angle => Math.Round(firstSide * Sine(angle) / Sine(angles[0]), 1));
        List<double> angles = Variant switch
        {
            1 => [60, 60, 60],
            2 => DrawUntil(DrawDifferentAngles, drawnAngles => SidesOpposite(drawnAngles).Distinct().Count() == 3),
            _ => DrawUntil(DrawTwoEqualAngles, drawnAngles => drawnAngles[0] != 60),
        };
        x = [.. SidesOpposite(angles), .. angles];
    }

    static List<double> DrawDifferentAngles()
    {
        var (first, last) = (DrawInteger(51, 130), DrawInteger(20, 49));
        return [first, 180 - first - last, last];
    }

    static List<double> DrawTwoEqualAngles()
    {
        var equalAngle = DrawInteger(31, 80);
        return [equalAngle, equalAngle, 180 - 2 * equalAngle];
    }

    static double Sine(double angle) => Math.Sin(angle * Math.PI / 180);

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 6).ComputedValue(Variant).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q46", [.. x.Select(number => (FormattedText)number)]);
        var largest = x.Skip(3).Max();
        var kindByAngles =
            largest > 90 ? Obtuse
            : largest == 90 ? Right
            : Acute;
        var wrongKindByAngles = kindByAngles == Acute ? Right : Acute;
        if (Variant == 1)
            SetAnswers(
                KindsText(Equilateral, Acute),
                KindsText(Scalene, Acute),
                KindsText(Equilateral, Obtuse),
                KindsText(Isosceles, Right)
            );
        else if (Variant == 2)
            SetAnswers(
                KindsText(Scalene, kindByAngles),
                KindsText(Scalene, wrongKindByAngles),
                KindsText(Equilateral, kindByAngles == Right ? Right : Obtuse),
                KindsText(Isosceles, Acute)
            );
        else
            SetAnswers(
                KindsText(Isosceles, kindByAngles),
                KindsText(Isosceles, wrongKindByAngles),
                KindsText(Equilateral, Obtuse),
                KindsText(Scalene, Acute)
            );
    }

    static FormattedText KindsText(string kindBySides, string kindByAngles) => $"{Translate(kindBySides)}\n{Translate(kindByAngles)}";
}

/// <summary>Asks for the second acute angle of a right triangle. x holds the given angle and the right answer.</summary>
public sealed class Eng839 : TopicQuestion
{
    protected override void DrawValues()
    {
        var givenAngle = DrawInteger(20, 74);
        x = [givenAngle, 90 - givenAngle];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q48");
        SetAnswers($"{x[1]}°", $"{x[0] + 3}°", $"{x[1] - 10}°", $"{x[1] + 4}°");
    }
}
