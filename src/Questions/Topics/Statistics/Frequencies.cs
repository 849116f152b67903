namespace Vantoq.Questions.Topics;

// Tables that say how often things were counted.

/// <summary>How many chose which thing? Asks for the most (1), the fewest (2) or the number of one (3).</summary>
public abstract class CountedThings(string qus, int number_object, Limitation xlimt, List<string> itemName, int qusType) : TopicQuestion
{
    protected int item = -1;

    protected override void Draw()
    {
        x = Different(number_object, xlimt.minInt, xlimt.maxInt - 1);
        item = qusType == 3 ? Between(0, number_object - 1) : -1;
    }

    protected override void Store(StoredValues stored) => stored.Letter().Number(ref item).Counted(x);

    protected override void Show()
    {
        var asked = qusType switch
        {
            1 => x.IndexOf(x.Max()),
            2 => x.IndexOf(x.Min()),
            _ => item,
        };
        Ask(qus, NameOf(asked));
        List<Phrase> choices = [.. qusType == 3 ? x.Select(count => (Phrase)count) : itemName.Select(name => (Phrase)Word(name))],
            others = [.. choices.Where((_, i) => i != asked)];
        if (others.Count < 3)
            others.Add(Word("Other"));
        Answer(choices[asked], [.. others]);
    }

    protected Phrase NameOf(int item) => Word(itemName[item]);
}

/// <summary>The counts stand in a table.</summary>
public sealed class FrequencyInsights(
    string qus,
    int number_object,
    Limitation xlimt,
    int pic,
    List<string> labels,
    List<string> itemName,
    int qusType
) : CountedThings(qus, number_object, xlimt, itemName, qusType)
{
    protected override void Show()
    {
        base.Show();
        if (pic > 0)
            Picture(
                new TableFigure(
                    [
                        [Word(labels[0]), Word("repeat")],
                        .. x.Select((count, i) => new List<string> { $"{NameOf(i)}", NumberText.Of(count) }),
                    ],
                    "both"
                )
            );
    }
}

/// <summary>
/// The counts are rows of pictures. It can also ask what is true: of the most or the fewest (1), of what so many chose (2), or of one thing (3).
/// </summary>
public sealed class Data : CountedThings
{
    readonly string qus;
    readonly int pic,
        kind = -1;
    readonly List<string> labels;
    readonly Dictionary<string, string> phrases = [];

    public Data(string qus, int number_object, Limitation xlimt, int pic, List<string> Label, List<string> itemName, int qusType)
        : base(qus, number_object, xlimt, itemName, qusType) => (this.qus, this.pic, labels) = (qus, pic, Label);

    public Data(
        string qus,
        int number_object,
        Limitation xlimt,
        int pic,
        List<string> Label,
        List<string> itemName,
        Dictionary<string, string> qusItem,
        int qusItemType
    )
        : this(qus, number_object, xlimt, pic, Label, itemName, -1) => (phrases, kind) = (qusItem, qusItemType);

    /// <summary>Things that neither the most nor the fewest chose.</summary>
    List<int> Middle => [.. Enumerable.Range(0, x.Count).Where(i => x[i] != x.Max() && x[i] != x.Min())];

    protected override void Draw()
    {
        base.Draw();
        if (kind == 1)
            item = x.IndexOf(Between(0, 1) == 0 ? x.Max() : x.Min());
        else if (kind > 1)
            item = One(Middle);
    }

    protected override void Show()
    {
        if (kind < 0)
            base.Show();
        else
            ShowStatements();
        Label([.. labels.Take(x.Count + 1).Select(label => (Phrase)Word(label))]);
        if (pic > 0)
            Picture(pic);
    }

    void ShowStatements()
    {
        Ask(qus, kind == 2 ? x[item] : NameOf(item));
        var other = Middle.Find(i => i != item);
        Phrase Is(int thing) => Terms.Filled(phrases["Items"], [$"{NameOf(thing)}"]);
        Phrase Chosen(int thing) => Terms.Filled(phrases["num"], [NumberText.Of(x[thing])]);
        Phrase most = Word(phrases["more"]),
            fewest = Word(phrases["less"]);
        if (kind == 2)
            Answer(Is(item), Chosen(other), most, fewest);
        else if (kind == 3)
            Answer(Chosen(item), Is(other), most, fewest);
        else if (x[item] == x.Max())
            Answer(most, fewest, Is(other), Chosen(other));
        else
            Answer(fewest, most, Is(other), Chosen(other));
    }
}

/// <summary>A tally table: the pupil writes the numbers.</summary>
public sealed class Signals(
    string qus,
    int pic_number,
    int first_object,
    int number_object,
    Limitation xlimt,
    string Table_title,
    List<string> label
) : TopicQuestion
{
    readonly List<string> names = [];

    protected override void Draw()
    {
        x = Several(number_object, () => xlimt.getNo(null));
        names.Clear();
        names.AddRange(Different(label.Count, 0, label.Count - 1).Select(i => label[(int)i]));
    }

    protected override void Store(StoredValues stored) => stored.Letter().Counted(x).CountedTexts(names);

    protected override void Show()
    {
        Ask(qus);
        Picture(new TallyFigure(Word(Table_title), ["", Word("signals")], names.ConvertAll(Word), x.ConvertAll(count => (int)count)));
        Label([.. names.Select(name => (Phrase)Word(name))]);
        Boxes(pic_number, [.. x.Select(count => (Phrase)count)]);
    }
}

/// <summary>Things in disorder: the pupil counts each sort, and writes the numbers or fills columns.</summary>
public sealed class Tabel_frequency(
    string qus,
    int number_object,
    int NumItems,
    Limitation xlimt,
    int pic,
    int prefibe,
    List<string> labels,
    List<string> imgName,
    int Figure_number
) : TopicQuestion
{
    static readonly Dictionary<string, string> drawings = new()
    {
        ["Football"] = "ball",
        ["shuttlecock"] = "volleyball",
        ["Basketball"] = "basketball",
        ["Cow"] = "cow",
        ["Rabbit"] = "rabbit",
        ["Dog"] = "dog",
        ["Pineapple"] = "pineapple",
        ["mango"] = "peach",
        ["guava"] = "pear",
    };
    List<string> shown = [];
    public override bool OffersChoices => false;

    protected override void Draw()
    {
        x = Several(number_object, () => xlimt.getNo(null));
        if (NumItems > 0)
            x[^1] = NumItems - x[..^1].Sum();
        List<string> things = [.. imgName.SelectMany((name, i) => Enumerable.Repeat(name, (int)x[i]))];
        shown = Different(things.Count, 0, things.Count - 1).ConvertAll(i => things[(int)i]);
    }

    protected override void Store(StoredValues stored) => stored.Letter().Counted(x).CountedTexts(shown);

    protected override void Show()
    {
        Ask(qus);
        Picture(new SortsFigure(shown.ConvertAll(name => drawings[name]), shown.ConvertAll(_ => 1), ["white"], prefibe > 0 ? 7 : 10)); // columns need the height
        Label([.. labels.Take(number_object + 1).Select(label => (Phrase)Word(label))]);
        if (prefibe > 0)
        {
            Boxes(prefibe, [.. x.Select(count => (Phrase)count)]);
            return;
        }
        graphicShadingState = NumberText.Of(Figure_number);
        Answer(x[0], [.. x[1..].Select(count => (Phrase)count)]);
    }
}
