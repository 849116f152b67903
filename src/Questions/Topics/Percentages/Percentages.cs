namespace Vantoq.Questions.Topics;

/// <summary>
/// Asks for a part of 100 things as a percentage, or for the rest (variant 2 of the second word problem). x holds the part and the number of the word
/// problem.
/// </summary>
public sealed class Decimals688() : TopicQuestion(variants: 2)
{
    protected override void DrawValues() => x = [PickOne(DrawInteger(3, 8), 10 * DrawInteger(1, 8) + DrawInteger(1, 9)), DrawInteger(1, 2)];

    protected override void StoreValues(StoredValues stored) => stored.Numbers(x, 2).ScreenLetter();

    protected override void Show()
    {
        var (part, asksForRest) = (x[0], x[1] == 2 && Variant == 2);
        var rightAnswer = asksForRest ? 100 - part : part;
        SetQuestionText(x[1] == 1 ? "q120_1" : $"q120_2_{Variant}");
        SetAnswers(
            $"{rightAnswer}%",
            $"{rightAnswer * 10}%",
            $"{rightAnswer / 10}%",
            $"{(x[1] == 1 ? rightAnswer / 100 : 100 - rightAnswer)}%"
        );
    }
}

/// <summary>Asks which percentage of a shape's equal parts is coloured. x holds the coloured parts and all parts.</summary>
public sealed class ShapesColoredPartsPercentage(string imgName, string qus, string suffix, string color, int maxShapeItemsCount)
    : TopicQuestion
{
    protected override void DrawValues() => x = [DrawColouredCount(), maxShapeItemsCount];

    int DrawColouredCount() =>
        maxShapeItemsCount == 12
            ? 3 * DrawInteger(1, 3)
            : DrawUntil(() => DrawInteger(2, maxShapeItemsCount - 1), count => 100 * count % maxShapeItemsCount == 0);

    protected override void StoreValues(StoredValues stored)
    {
        if (x.Count == 0)
            x = [0, maxShapeItemsCount];
        var coloured = x[0];
        stored
            .Number(ref coloured)
            .ComputedValue(maxShapeItemsCount)
            .ComputedValue(suffix)
            .ComputedValue(imgName)
            .ComputedValue(qus)
            .ComputedValue(color)
            .ScreenLetter();
        x = [coloured, maxShapeItemsCount];
    }

    protected override void Show()
    {
        SetQuestionText(qus);
        ShowPicture(int.Parse(imgName["qImg_".Length..], NumberText.Culture), new(Colours: ["#" + color.TrimStart('#')]));
        double percentage = 100 * x[0] / maxShapeItemsCount,
            percentagePerPart = 100.0 / maxShapeItemsCount,
            greaterPercentage = (percentage + 2 * percentagePerPart) % 100;
        SetAnswers(
            PercentageText(percentage),
            PercentageText(percentage - percentagePerPart),
            PercentageText(percentage + percentagePerPart),
            PercentageText(greaterPercentage < 1 ? 100 : greaterPercentage)
        );
    }

    FormattedText PercentageText(double percentage) => $"{Math.Floor(percentage + 1e-9)}{suffix}";
}

/// <summary>
/// The base class for questions with a grid of coloured cells. Either the first cells are coloured, or the cells whose indices are in a text such as
/// "3&amp;17".
/// </summary>
public abstract class ColouredCells : TopicQuestion
{
    /// <summary>The possible colours of the cells. The lines between the cells are visible on each of these colours.</summary>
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

    protected static string DrawPositions(int count, int cellCount) =>
        string.Join('&', DrawDistinctIntegers(count, 0, cellCount - 1).Select(NumberText.Format));

    protected static List<int> ColouredPositions(int count, string positions) =>
        [.. positions == "" ? Enumerable.Range(0, count) : positions.Split('&').Select(int.Parse)];
}

/// <summary>
/// The pupil types which percentage of a square is coloured. The square has one colour on some of its cells, or two colours on all cells.
/// </summary>
public sealed class SpecifyPercentageColoring : ColouredCells
{
    /// <summary>The number of colours that have names. Questions with two colours use only these, because their texts contain the names.</summary>
    const int NamedColourCount = 7;
    readonly string qus;
    readonly int widgetNumber,
        cellCount,
        numberOfanswer,
        orderedOrRandom;
    readonly bool rndomColor;
    readonly List<string> positionTexts,
        partNameKeys;
    int firstCount,
        secondCount,
        firstColour,
        secondColour;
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
        widgetNumber = int.Parse(prabName, NumberText.Culture);
        cellCount = NumberOfPart;
        this.qus = qus;
        this.numberOfanswer = numberOfanswer;
        orderedOrRandom = OrderedOrRandom;
        this.rndomColor = rndomColor;
        positionTexts = RandomCologing ?? [];
        partNameKeys = [];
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
        : this(prabName, pic, NumberOfPart, qus, numberOfanswer, 0, rndomColor, null) =>
        partNameKeys = [shaded_part1Name, shaded_part2Name];

    protected override void DrawValues()
    {
        positions =
            orderedOrRandom != 2 ? ""
            : positionTexts.Count > 0 ? PickOne(positionTexts)
            : DrawPositions(DrawInteger(1, cellCount / 2 - 1), cellCount);
        firstCount = positions != "" ? positions.Split('&').Length : DrawInteger(1, cellCount - 2);
        secondCount = numberOfanswer == 2 ? cellCount - firstCount : 0;
        (firstColour, secondColour) =
            rndomColor
            && DrawDistinctIntegers(2, 0, (numberOfanswer == 2 ? NamedColourCount : colours.Length) - 1)
                is [var firstIndex, var secondIndex]
                ? ((int)firstIndex, (int)secondIndex)
                : (0, 1);
    }

    protected override void StoreValues(StoredValues stored) =>
        stored
            .Number(ref firstCount)
            .Number(ref secondCount)
            .Text(ref positions)
            .Number(ref firstColour)
            .Number(ref secondColour)
            .ScreenLetter();

    protected override void Show()
    {
        x = [firstCount, secondCount];
        SetQuestionText(qus);
        var otherCellsColour = numberOfanswer == 2 ? colours[secondColour] : "white";
        ShowPicture(
            new ColouredGridFigure(cellCount, 10, ColouredPositions(firstCount, positions), colours[firstColour], otherCellsColour)
        );
        if (numberOfanswer != 2)
        {
            SetBoxAnswers(widgetNumber, 100.0 * firstCount / cellCount);
            return;
        }
        SetLabels(PartName(0, firstColour), PartName(1, secondColour));
        SetBoxAnswers(widgetNumber, 100.0 * firstCount / cellCount, 100.0 * secondCount / cellCount);
        questionState = "D";
    }

    /// <summary>Returns the name of a coloured part. Parts without different names are named after their colour.</summary>
    FormattedText PartName(int partIndex, int colourIndex) =>
        Translate(partNameKeys[0] == partNameKeys[1] ? $"part_{colours[colourIndex]}" : partNameKeys[partIndex]);
}

/// <summary>The pupil marks the percentage of a grid's coloured cells on a number line from 0 to 100.</summary>
public sealed class NumbeLinePercentage : ColouredCells
{
    static readonly int[] possibleCellCounts = [4, 5, 10, 20];
    readonly string qus;
    int cellCount,
        colouredCount,
        cellCountIndex,
        colourIndex;
    string positions = "";
    readonly bool hasRandomCellCount,
        hasRandomPositions,
        rndomColor;

    public NumbeLinePercentage(string pic, int NumberOfPart, string qus, int OrderedOrRandom, bool rndomColor) =>
        (this.qus, cellCount, hasRandomPositions, this.rndomColor) = (qus, NumberOfPart, OrderedOrRandom == 2, rndomColor);

    /// <summary>Creates a question with a random number of cells.</summary>
    public NumbeLinePercentage(string pic, string qus, int OrderedOrRandom, bool rndomColor)
        : this(pic, 0, qus, OrderedOrRandom, rndomColor) => hasRandomCellCount = true;

    protected override void DrawValues()
    {
        if (hasRandomCellCount)
            (cellCountIndex, cellCount) = (
                cellCountIndex = DrawInteger(0, possibleCellCounts.Length - 1),
                possibleCellCounts[cellCountIndex]
            );
        colouredCount = DrawUntil(
            () => DrawInteger(1, (hasRandomPositions ? cellCount / 2 : cellCount) - 1),
            count => 100 * count % (5 * cellCount) == 0
        );
        positions = hasRandomPositions ? DrawPositions(colouredCount, cellCount) : "";
        colourIndex = rndomColor ? DrawInteger(0, colours.Length - 1) : 0;
    }

    /// <summary>Stores or restores the instance's values. In older answers, the colour can be -1, which means blue.</summary>
    protected override void StoreValues(StoredValues stored) =>
        stored
            .Number(ref colouredCount)
            .ScreenLetter()
            .Number(ref cellCount)
            .Number(ref cellCountIndex)
            .Text(ref positions)
            .Number(ref colourIndex)
            .Number(ref answerNum);

    public override void fixAnswerWay(FatherOfTheAnswer? answerWay)
    {
        if (answerWay is NumberLineAnswer numberLineAnswer)
            numberLineAnswer.SetLine(new NumberLineAnswerProperties(0, 100, 5, "0,10,20", false, true, false) { unit = "%" });
        else
            base.fixAnswerWay(answerWay);
    }

    protected override void Show()
    {
        x = [colouredCount, cellCount];
        SetQuestionText(qus);
        ShowPicture(
            new ColouredGridFigure(
                cellCount,
                cellCount == 100 ? 10 : Math.Min(cellCount, 5),
                ColouredPositions(colouredCount, positions),
                colours[Math.Max(colourIndex, 0)],
                "white"
            )
        );
        SetAnswers(100.0 * colouredCount / cellCount);
        questionState = "D";
    }
}
