/*
 * Draw settles which cells are coloured and in which colours, Store lists those values, and Show
 * builds the picture and the percentages from them. A pattern is kept in positions as cell indexes
 * joined by "&", while an empty text stands for a row that starts at cell 0. The counts first and
 * second go into x only in Show, so they have to be set before it runs. With numberOfanswer 2 the
 * second colour fills the rest and both shares are asked for.
 */
namespace Vantoq.App.Topics;

/// <summary>How many per cent of a square of a hundred cells are coloured? Either one colour in a row or in a pattern, or two colours that fill it.</summary>
public sealed class SpecifyPercentageColoring : TopicQuestion
{
    /// <summary>Where two colours have to be told apart by their names, only the first ones come.</summary>
    static readonly string[] colours = ["blue", "green", "purple", "orange", "red", "yellow", "pink", Colours.Lime, "#5BBBCB", "#2D399A"];
    /// <summary>
    /// Part can put a colour into a word key such as part_blue, so two-colour questions draw
    /// indexes 0 to 6 only; the entries after those are no plain names.
    /// </summary>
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

    /// <summary>
    /// Passing 0 for the order means a row of cells here. Part reads both names, so a question with
    /// numberOfanswer 2 needs them from this constructor.
    /// </summary>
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
        // Without given patterns, fewer than half of the cells are picked, without repeats: 1 to
        // 49 of 100.
        positions =
            orderedOrRandom != 2 ? ""
            : patterns.Count > 0 ? One(patterns)
            : string.Join('&', Different(Between(1, cells / 2 - 1), 0, cells - 1).Select(NumberText.Of));
        // The count follows from the pattern, "3&17&42" giving 3. A row leaves at least two cells
        // uncoloured.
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
        var coloured = positions == "" ? Enumerable.Range(0, first) : positions.Split('&').Select(int.Parse);
        Picture(new ColouredCellsFigure(cells, 10, [.. coloured], colours[colour], numberOfanswer == 2 ? colours[otherColour] : "white"));
        if (numberOfanswer != 2)
        {
            // The factor is 100.0 so that the division isn't cut to a whole number: 7 of 20 cells
            // give 35.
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
