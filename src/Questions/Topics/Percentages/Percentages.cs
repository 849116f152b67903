namespace Vantoq.Questions.Topics;

/// <summary>A part of a hundred as a percentage; the second variant may ask for the rest. x holds the part, and which of two stories is told.</summary>
public sealed class Decimals688() : TopicQuestion(variants: 2)
{
    protected override void Draw() => x = [One(Between(3, 8), 10 * Between(1, 8) + Between(1, 9)), Between(1, 2)];

    protected override void Store(StoredValues stored) => stored.Numbers(x, 2).Letter();

    protected override void Show()
    {
        var (named, others) = (x[0], x[1] == 2 && Variant == 2);
        var right = others ? 100 - named : named;
        Ask(x[1] == 1 ? "q120_1" : $"q120_2_{Variant}");
        Answer($"{right}%", $"{right * 10}%", $"{right / 10}%", $"{(x[1] == 1 ? right / 100 : 100 - right)}%");
    }
}

/// <summary>How many per cent of a shape's equal parts are coloured?</summary>
public sealed class ShapesColoredPartsPercentage(string imgName, string qus, string suffix, string color, int maxShapeItemsCount)
    : TopicQuestion
{
    protected override void Draw() => x = [Coloured(), maxShapeItemsCount];

    int Coloured() =>
        maxShapeItemsCount == 12
            ? 3 * Between(1, 3)
            : Until(() => Between(2, maxShapeItemsCount - 1), parts => 100 * parts % maxShapeItemsCount == 0);

    protected override void Store(StoredValues stored)
    {
        if (x.Count == 0)
            x = [0, maxShapeItemsCount];
        var coloured = x[0];
        stored.Number(ref coloured).Also(maxShapeItemsCount).Also(suffix).Also(imgName).Also(qus).Also(color).Letter();
        x = [coloured, maxShapeItemsCount];
    }

    protected override void Show()
    {
        Ask(qus);
        Picture(int.Parse(imgName["qImg_".Length..], NumberText.Culture), new(Colours: ["#" + color.TrimStart('#')]));
        double share = 100 * x[0] / maxShapeItemsCount,
            part = 100.0 / maxShapeItemsCount,
            more = (share + 2 * part) % 100;
        Answer(Whole(share), Whole(share - part), Whole(share + part), Whole(more < 1 ? 100 : more));
    }

    Phrase Whole(double share) => $"{Math.Floor(share + 1e-9)}{suffix}";
}

/// <summary>Some of a shape's equal cells are coloured: the first ones, or those that a list like "3&amp;17" names.</summary>
public abstract class ColouredCells : TopicQuestion
{
    /// <summary>Colours on which the lines between cells can be seen.</summary>
    protected static readonly string[] colours =
    [
        "blue",
        "green",
        "purple",
        "orange",
        "red",
        "yellow",
        "pink",
        Colours.Lime,
        "#5BBBCB",
        "#8E97E0",
    ];

    protected static string Anywhere(int count, int cells) => string.Join('&', Different(count, 0, cells - 1).Select(NumberText.Of));

    protected static List<int> Coloured(int count, string positions) =>
        [.. positions == "" ? Enumerable.Range(0, count) : positions.Split('&').Select(int.Parse)];
}

/// <summary>How many per cent of a square of a hundred cells are coloured? Either one colour in a row or in a pattern, or two colours that fill it.</summary>
public sealed class SpecifyPercentageColoring : ColouredCells
{
    /// <summary>Only this many colours have names. Questions with two colours take these, because texts name them.</summary>
    const int Named = 7;
    readonly string qus;
    readonly int widget,
        cells,
        numberOfanswer,
        orderedOrRandom;
    readonly bool rndomColor;
    readonly List<string> patterns,
        names;
    int first,
        second,
        colour,
        otherColour;
    string positions = "";

    public SpecifyPercentageColoring(
        string prabName,
        string pic,
        int NumberOfPart,
        string qus,
        int numberOfanswer,
        int OrderedOrRandom,
        bool rndomColor,
        List<string>? RandomCologing
    )
    {
        widget = int.Parse(prabName, NumberText.Culture);
        cells = NumberOfPart;
        this.qus = qus;
        this.numberOfanswer = numberOfanswer;
        orderedOrRandom = OrderedOrRandom;
        this.rndomColor = rndomColor;
        patterns = RandomCologing ?? [];
        names = [];
    }

    public SpecifyPercentageColoring(
        string prabName,
        string pic,
        int NumberOfPart,
        string qus,
        int numberOfanswer,
        string shaded_part1Name,
        string shaded_part2Name,
        bool rndomColor
    )
        : this(prabName, pic, NumberOfPart, qus, numberOfanswer, 0, rndomColor, null) => names = [shaded_part1Name, shaded_part2Name];

    protected override void Draw()
    {
        positions =
            orderedOrRandom != 2 ? ""
            : patterns.Count > 0 ? One(patterns)
            : Anywhere(Between(1, cells / 2 - 1), cells);
        first = positions != "" ? positions.Split('&').Length : Between(1, cells - 2);
        second = numberOfanswer == 2 ? cells - first : 0;
        (colour, otherColour) =
            rndomColor && Different(2, 0, (numberOfanswer == 2 ? Named : colours.Length) - 1) is [var one, var other]
                ? ((int)one, (int)other)
                : (0, 1);
    }

    protected override void Store(StoredValues stored) =>
        stored.Number(ref first).Number(ref second).Text(ref positions).Number(ref colour).Number(ref otherColour).Letter();

    protected override void Show()
    {
        x = [first, second];
        Ask(qus);
        var others = numberOfanswer == 2 ? colours[otherColour] : "white";
        Picture(new ColouredCellsFigure(cells, 10, Coloured(first, positions), colours[colour], others));
        if (numberOfanswer != 2)
        {
            Boxes(widget, 100.0 * first / cells);
            return;
        }
        Label(Part(0, colour), Part(1, otherColour));
        Boxes(widget, 100.0 * first / cells, 100.0 * second / cells);
        questionState = "D";
    }

    /// <summary>Parts without a name of their own are called by their colour.</summary>
    Phrase Part(int part, int colour) => Word(names[0] == names[1] ? $"part_{colours[colour]}" : names[part]);
}

/// <summary>The coloured part of a shape is marked on a line from 0 to 100 per cent.</summary>
public sealed class NumbeLinePercentage : ColouredCells
{
    static readonly int[] squares = [4, 5, 10, 20];
    readonly string qus;
    int parts,
        coloured,
        shape,
        colour;
    string positions = "";
    readonly bool anyShape,
        anywhere,
        rndomColor;

    public NumbeLinePercentage(string pic, int NumberOfPart, string qus, int OrderedOrRandom, bool rndomColor) =>
        (this.qus, parts, anywhere, this.rndomColor) = (qus, NumberOfPart, OrderedOrRandom == 2, rndomColor);

    /// <summary>For questions in which the shape is random, too.</summary>
    public NumbeLinePercentage(string pic, string qus, int OrderedOrRandom, bool rndomColor)
        : this(pic, 0, qus, OrderedOrRandom, rndomColor) => anyShape = true;

    protected override void Draw()
    {
        if (anyShape)
            (shape, parts) = (shape = Between(0, squares.Length - 1), squares[shape]);
        coloured = Until(() => Between(1, (anywhere ? parts / 2 : parts) - 1), count => 100 * count % (5 * parts) == 0);
        positions = anywhere ? Anywhere(coloured, parts) : "";
        colour = rndomColor ? Between(0, colours.Length - 1) : 0;
    }

    /// <summary>Older rows say -1 for blue.</summary>
    protected override void Store(StoredValues stored) =>
        stored
            .Number(ref coloured)
            .Letter()
            .Number(ref parts)
            .Number(ref shape)
            .Text(ref positions)
            .Number(ref colour)
            .Number(ref answerNum);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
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
            new ColouredCellsFigure(
                parts,
                parts == 100 ? 10 : Math.Min(parts, 5),
                Coloured(coloured, positions),
                colours[Math.Max(colour, 0)],
                "white"
            )
        );
        Answer(100.0 * coloured / parts);
        questionState = "D";
    }
}
