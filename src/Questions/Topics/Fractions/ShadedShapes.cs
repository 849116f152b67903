namespace Vantoq.Questions.Topics;

/// <summary>
/// Which fraction of a shape is shaded? The number of its equal parts is given, or ("rndShapes" not 1) drawn up to a limit. "Integer_num" 1 may shade
/// all parts, 2 always does.
/// </summary>
public abstract class ShadedShape(string key, string template, int number_of_parts, int rndShapes, Limitation? xlmit, int Integer_num)
    : TopicQuestion
{
    static readonly string[] kinds = ["circle", "bar", "grid"];
    protected int Template { get; } = NumberIn(template);
    protected double Shaded => x[0];
    protected double Parts => x[1];

    protected override void Draw()
    {
        var parts = rndShapes == 1 ? number_of_parts : Between(3, (int)xlmit!.getNo(null));
        x = [Integer_num == 2 ? parts : Between(1, Integer_num == 1 ? parts : parts - 1), parts];
    }

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter().Also(rndShapes);

    protected void AskForPart()
    {
        Ask(key);
        Picture(new FractionFigures([new(kinds[Template % kinds.Length], (int)Parts, (int)Shaded)]));
    }
}

/// <summary>The fraction is chosen. Wrong ones name the white parts, or exchange above and below.</summary>
public sealed class Fraction_coloring(
    int number_of_parts,
    string qus_number,
    string img_number,
    int rndShapes,
    Limitation? xlmit,
    int Integer_num
) : ShadedShape(qus_number, img_number, number_of_parts, rndShapes, xlmit, Integer_num)
{
    readonly int rndShapes = rndShapes;

    protected override void Store(StoredValues stored)
    {
        if (x.Count < 2)
            x = [0, 0];
        var (shaded, parts) = (Shaded, Parts);
        stored.Letter().Number(ref shaded).Also(rndShapes).Number(ref parts);
        x = [shaded, parts];
    }

    protected override void Show()
    {
        var (shaded, parts) = (Shaded, Parts);
        AskForPart();
        if (shaded == parts)
            Answer(Frac(parts, parts), Frac(parts + 1, parts), Frac(parts, parts + 1), Frac(1, parts));
        else if (shaded == Math.Floor(parts / 2))
            Answer(Frac(shaded, parts), Frac(parts, shaded), Frac(parts + 1, shaded), Frac(shaded, parts + 1));
        else
            Answer(Frac(shaded, parts), Frac(parts - shaded, parts), Frac(parts, parts - shaded), Frac(parts, shaded));
    }
}

/// <summary>The fraction is typed.</summary>
public abstract class TypedShadedShape(
    string key,
    string template,
    string widget,
    int parts,
    int rndShapes,
    Limitation? xlmit,
    int Integer_num
) : ShadedShape(key, template, parts, rndShapes, xlmit, Integer_num)
{
    readonly int widget = NumberIn(widget);

    protected override void Show()
    {
        AskForPart();
        Boxes(widget, Shaded, Parts);
        questionState = "G";
    }
}

public sealed class coloring_FractionClass(
    int number_of_parts,
    string qus_number,
    string pic_number,
    string prefab_number,
    string prefab_number_Ans,
    int rndShapes,
    Limitation? xlmit,
    int Integer_num,
    float Xaxis
) : TypedShadedShape(qus_number, pic_number, prefab_number, number_of_parts, rndShapes, xlmit, Integer_num);

public sealed class Prefab_Fraction_coloring(
    int number_of_parts,
    string qus_number,
    string prefab_number,
    string prefab_number_Ans,
    int rndShapes,
    Limitation? xlmit,
    int Integer_num
) : TypedShadedShape(qus_number, prefab_number, prefab_number, number_of_parts, rndShapes, xlmit, Integer_num);

/// <summary>Of so many things some move away. How many are left? No bank asks for it yet.</summary>
public sealed class Move(int number_of_parts, string img_number, Limitation xlmit) : TopicQuestion
{
    public Move()
        : this(10, "qImg_7101", new(1, 10)) { }

    protected override void Draw() => x = [xlmit.getNo(null), number_of_parts];

    protected override void Show()
    {
        Ask("move");
        Picture(NumberIn(img_number));
        Answer(x[0], x[0] + 1, x[0] + 2, x[0] + 3);
    }
}
