namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks which fraction of a shape is shaded. x holds the shaded parts and all parts. rndShapes: 1 for a fixed number of parts, other values for a
/// random number. Integer_num: 1 if all parts can be shaded, 2 if all parts are always shaded.
/// </summary>
public abstract class ShadedShape(string key, string template, int number_of_parts, int rndShapes, Limitation? xlmit, int Integer_num)
    : TopicQuestion
{
    static readonly string[] shapeKinds = ["circle", "bar", "grid"];
    protected int TemplateNumber { get; } = NumberInName(template);
    protected double ShadedCount => x[0];
    protected double PartCount => x[1];

    protected override void DrawValues()
    {
        var partCount = rndShapes == 1 ? number_of_parts : DrawInteger(3, (int)xlmit!.getNo(null));
        x = [Integer_num == 2 ? partCount : DrawInteger(1, Integer_num == 1 ? partCount : partCount - 1), partCount];
    }

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter().ComputedValue(rndShapes);

    protected void SetTextAndPicture()
    {
        SetQuestionText(key);
        ShowPicture(new FractionShapesFigure([new(shapeKinds[TemplateNumber % shapeKinds.Length], (int)PartCount, (int)ShadedCount)]));
    }
}

/// <summary>The pupil chooses the shaded fraction. Most wrong answers count the white parts, or have numerator and denominator exchanged.</summary>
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

    protected override void StoreValues(StoredValues stored)
    {
        if (x.Count < 2)
            x = [0, 0];
        var (shadedCount, partCount) = (ShadedCount, PartCount);
        stored.ScreenLetter().Number(ref shadedCount).ComputedValue(rndShapes).Number(ref partCount);
        x = [shadedCount, partCount];
    }

    protected override void Show()
    {
        var (shadedCount, partCount) = (ShadedCount, PartCount);
        SetTextAndPicture();
        if (shadedCount == partCount)
            SetAnswers(
                FractionTex(partCount, partCount),
                FractionTex(partCount + 1, partCount),
                FractionTex(partCount, partCount + 1),
                FractionTex(1, partCount)
            );
        else if (shadedCount == Math.Floor(partCount / 2))
            SetAnswers(
                FractionTex(shadedCount, partCount),
                FractionTex(partCount, shadedCount),
                FractionTex(partCount + 1, shadedCount),
                FractionTex(shadedCount, partCount + 1)
            );
        else
            SetAnswers(
                FractionTex(shadedCount, partCount),
                FractionTex(partCount - shadedCount, partCount),
                FractionTex(partCount, partCount - shadedCount),
                FractionTex(partCount, shadedCount)
            );
    }
}

/// <summary>The pupil types the shaded fraction of a shape.</summary>
public abstract class TypedShadedShape(
    string key,
    string template,
    string widgetNumber,
    int partCount,
    int rndShapes,
    Limitation? xlmit,
    int Integer_num
) : ShadedShape(key, template, partCount, rndShapes, xlmit, Integer_num)
{
    readonly int widgetNumber = NumberInName(widgetNumber);

    protected override void Show()
    {
        SetTextAndPicture();
        SetBoxAnswers(widgetNumber, ShadedCount, PartCount);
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

/// <summary>Asks how many things are left after some have moved away. No question bank uses this class yet.</summary>
public sealed class Move(int number_of_parts, string img_number, Limitation xlmit) : TopicQuestion
{
    public Move()
        : this(10, "qImg_7101", new(1, 10)) { }

    protected override void DrawValues() => x = [xlmit.getNo(null), number_of_parts];

    protected override void Show()
    {
        SetQuestionText("move");
        ShowPicture(NumberInName(img_number));
        SetAnswers(x[0], x[0] + 1, x[0] + 2, x[0] + 3);
    }
}
