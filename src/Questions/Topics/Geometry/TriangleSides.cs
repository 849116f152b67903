namespace Vantoq.Questions.Topics;

/// <summary>
/// The base class for questions about equilateral, isosceles and scalene triangles. If a triangle is random, x begins with the lengths of its sides.
/// </summary>
public abstract class TriangleKind(int variants = 1) : TopicQuestion(variants)
{
    protected const string Equilateral = "congruentTra",
        Isosceles = "congruentSidesTra",
        Scalene = "scaleneTra";
    static readonly string[] kinds = [Equilateral, Scalene, Isosceles];

    protected void SetKindAnswers(string rightKind) =>
        SetAnswers(
            Translate(rightKind),
            [.. kinds.Where(kind => kind != rightKind).Select(kind => (FormattedText)Translate(kind)), Translate("nothing")]
        );

    protected void ShowTriangle(double leftLength, double rightLength, double baseLength, string unit = "m") =>
        ShowPicture(Shapes.Triangle(leftLength, rightLength, baseLength, unit));
}

/// <summary>Asks for the kind of an isosceles triangle, which is always the same.</summary>
public sealed class Eng8212 : TriangleKind
{
    protected override void DrawValues() { }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q35");
        ShowTriangle(5, 5, 6, "cm");
        SetKindAnswers(Isosceles);
    }
}

/// <summary>Asks for the kind of a triangle: equilateral in variant 1, scalene in variant 2, isosceles in variant 3.</summary>
public sealed class Eng827() : TriangleKind(3)
{
    protected override void DrawValues()
    {
        var (side, factor) = (DrawInteger(3, Variant == 3 ? 4 : 6), DrawInteger(2, 3));
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side + 3, side + 4, side + 2],
            _ => [5 * side * factor, 5 * side * factor, 5 * side],
        };
    }

    protected override void StoreValues(StoredValues stored) => stored.ComputedValue(Variant).Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q35");
        ShowTriangle(x[0], x[1], x[2], "cm");
        SetKindAnswers(
            Variant switch
            {
                1 => Equilateral,
                2 => Scalene,
                _ => Isosceles,
            }
        );
    }

    /// <summary>Sets the answer choices in a fixed order.</summary>
    public override void getAnswer()
    {
        base.getAnswer();
        (solution1, solution2, solution3) = (Translate(Equilateral), Translate(Scalene), Translate(Isosceles));
    }
}

/// <summary>Asks for the kind of an isosceles triangle, whose lengths are in the picture and in the text.</summary>
public sealed class Eng828 : TriangleKind
{
    protected override void DrawValues()
    {
        var side = DrawInteger(6, 20);
        x = [side, side, side - DrawInteger(1, 2)];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q49", x[0], x[2], x[1]);
        ShowTriangle(x[0], x[1], x[2]);
        SetKindAnswers(Isosceles);
    }
}

/// <summary>Asks for the kind of an equilateral triangle.</summary>
public sealed class Eng8211 : TriangleKind
{
    protected override void DrawValues()
    {
        var side = DrawInteger(8, 14);
        x = [side, side, side];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q35");
        ShowTriangle(x[0], x[1], x[2]);
        SetKindAnswers(Equilateral);
    }
}

/// <summary>Asks for the kind of a scalene triangle, and for its kind after the shortest side was made as long as the next one.</summary>
public sealed class Eng8210 : TriangleKind
{
    protected override void DrawValues()
    {
        var (longest, difference) = (DrawInteger(15, 20), DrawInteger(1, 2));
        x = [longest, longest - difference, longest - difference - 2];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 3).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q50", x[1]);
        ShowTriangle(x[0], x[1], x[2]);
        SetAnswers(
            TwoKindsText(Scalene, Isosceles),
            TwoKindsText(Equilateral, Isosceles),
            TwoKindsText(Scalene, Equilateral),
            Translate("nothing")
        );
    }

    static FormattedText TwoKindsText(string first, string second) => $"{Translate(first)}\n{Translate(second)}";
}

/// <summary>Asks for the kind of a triangle whose three lengths are in the text. In variant 4, the lengths have different units.</summary>
public sealed class Eng829() : TriangleKind(4)
{
    string[] Units =>
        Variant switch
        {
            1 => ["m", "m", "m"],
            2 => ["mm", "mm", "mm"],
            3 => ["cm", "cm", "cm"],
            _ => ["cm", "m", "cm"],
        };

    protected override void DrawValues()
    {
        var (side, difference, centimetres) = (DrawInteger(6, 20), DrawInteger(1, 3), DrawInteger(6, 12));
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side, side + difference, side - 1],
            3 => [side, side, side - difference],
            _ => [centimetres, centimetres / 100.0, centimetres + DrawInteger(3, 5)],
        };
    }

    protected override void StoreValues(StoredValues stored)
    {
        stored.Numbers(x, 3);
        foreach (var unit in Units)
            stored.ComputedValue($" {unit}");
        stored.ScreenLetter();
    }

    protected override void Show()
    {
        SetQuestionText("q34", [.. x.Zip(Units, (side, unit) => (FormattedText)$"{side} {unit}")]);
        SetKindAnswers(
            Variant switch
            {
                1 => Equilateral,
                2 => Scalene,
                _ => Isosceles,
            }
        );
    }
}

/// <summary>Asks for a possible length of a triangle's third side. The triangle's kind and its first two sides are given.</summary>
public sealed class Eng8215() : TriangleKind(3)
{
    public override bool AsksWhichOfThese => true;
    string Kind =>
        Variant switch
        {
            1 => Equilateral,
            2 => Scalene,
            _ => Isosceles,
        };

    protected override void DrawValues()
    {
        var side = DrawInteger(6, 20);
        x = Variant switch
        {
            1 => [side, side, side],
            2 => [side, side + DrawInteger(1, 3), side - 1],
            _ => DrawUntil(() => DrawMany(2, () => DrawInteger(10, 19)), lengths => Math.Abs(lengths[0] - lengths[1]) >= 3),
        };
        if (Variant == 3)
            x.Add(PickOne(x));
    }

    protected override void StoreValues(StoredValues stored) =>
        stored.Numbers(x, 3).ComputedValue(Variant).ComputedValue(Translate(Kind)).ScreenLetter();

    protected override void Show()
    {
        SetQuestionText("q44", Translate($"q44_{Kind}"), x[0], x[1]);
        if (Variant == 2)
            SetAnswers($"{x[2]} cm", $"{x[0]} cm", $"{x[1]} cm", Translate("nothing"));
        else
            SetAnswers($"{x[2]} cm", $"{x[2] - 1} cm", $"{x[2] + 2} cm", $"{x[2] - 2} cm");
    }
}
