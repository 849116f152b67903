/*
 * Colours some cells of a shape and expects their percentage on a number line. The number of parts
 * comes from one constructor, or is drawn from squares when the other is used. Draw and Store work
 * on the fields, and Show builds x, the picture and the answer from them.
 */
namespace Vantoq.App.Topics;

/// <summary>The coloured part of a shape is marked on a line from 0 to 100 per cent.</summary>
public sealed class NumbeLinePercentage : TopicQuestion
{
    static readonly int[] squares = [4, 5, 10, 20];
    readonly string qus;
    /// <summary>
    /// shape is an index into squares and stays 0 when the constructor gives the number of parts.
    /// </summary>
    int parts,
        coloured,
        shape;
    readonly bool anyShape;

    public NumbeLinePercentage(string pic, int NumberOfPart, string qus, int OrderedOrRandom, bool rndomColor) =>
        (this.qus, parts) = (qus, NumberOfPart);

    /// <summary>The shape is drawn, too.</summary>
    public NumbeLinePercentage(string pic, string qus, int OrderedOrRandom, bool rndomColor) => (this.qus, anyShape) = (qus, true);

    protected override void Draw()
    {
        // The right side runs from left to right, so shape has its new value before squares is
        // read with it.
        if (anyShape)
            (shape, parts) = (shape = Between(0, squares.Length - 1), squares[shape]);
        // Accepts only percentages that are multiples of 5, matching the 5 given to the number
        // line: 7 of 20 is 35, and of 4 parts any count will do.
        coloured = Until(() => Between(1, parts - 1), count => 100 * count % (5 * parts) == 0);
    }

    protected override void Store(StoredValues stored) =>
        stored.Number(ref coloured).Letter().Number(ref parts).Number(ref shape).Also("").Also(-1).Number(ref answerNum);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        // Any other answer way, null included, goes to the base class.
        if (answerWay is NumberLineAnswer line)
            line.Use(new NumberLineAnswerProperties(0, 100, 5, "0,10,20", false, true, false) { unit = "%" });
        else
            base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        x = [coloured, parts];
        Ask(qus);
        Picture(
            new ColouredCellsFigure(parts, parts == 100 ? 10 : Math.Min(parts, 5), [.. Enumerable.Range(0, coloured)], "blue", "white")
        );
        Answer(100.0 * coloured / parts);
        questionState = "D";
    }
}
