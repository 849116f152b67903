namespace Vantoq.Questions.Topics;

// Questions about how often things were counted or chosen.

/// <summary>Asks which thing was chosen by the most people (qusType 1) or the fewest (2), or how many people chose a certain thing (3).</summary>
public abstract class CountedThings(string qus, int number_object, Limitation xlimt, List<string> itemName, int qusType) : TopicQuestion
{
    protected int item = -1;

    protected override void DrawValues()
    {
        x = DrawDistinctIntegers(number_object, xlimt.minInt, xlimt.maxInt - 1);
        item = qusType == 3 ? DrawInteger(0, number_object - 1) : -1;
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().Number(ref item).NumbersWithCount(x);

    protected override void Show()
    {
        var askedThing = qusType switch
        {
            1 => x.IndexOf(x.Max()),
            2 => x.IndexOf(x.Min()),
            _ => item,
        };
        SetQuestionText(qus, NameOf(askedThing));
        List<FormattedText> choices =
            [.. qusType == 3 ? x.Select(count => (FormattedText)count) : itemName.Select(name => (FormattedText)Translate(name))],
            others = [.. choices.Where((_, i) => i != askedThing)];
        if (others.Count < 3)
            others.Add(Translate("Other"));
        SetAnswers(choices[askedThing], [.. others]);
    }

    protected FormattedText NameOf(int itemIndex) => Translate(itemName[itemIndex]);
}

/// <summary>Asks about the numbers in a table of counted things.</summary>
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
            ShowPicture(
                new TableFigure(
                    [
                        [Translate(labels[0]), Translate("theNumber")],
                        .. x.Select((count, i) => new List<string> { $"{NameOf(i)}", NumberText.Format(count) }),
                    ],
                    "both"
                )
            );
    }
}

/// <summary>
/// Asks about numbers shown as rows of pictures. With "qusItemType", the question asks what is true of a thing that the most or the fewest
/// people chose (1) or of another thing (3), or which thing a given number of people chose (2).
/// </summary>
public sealed class Data : CountedThings
{
    readonly string qus;
    readonly int pic,
        statementKind = -1;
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
        : this(qus, number_object, xlimt, pic, Label, itemName, -1) => (phrases, statementKind) = (qusItem, qusItemType);

    /// <summary>The indices of the things that neither the most nor the fewest people chose.</summary>
    List<int> MiddleThings => [.. Enumerable.Range(0, x.Count).Where(i => x[i] != x.Max() && x[i] != x.Min())];

    protected override void DrawValues()
    {
        base.DrawValues();
        if (statementKind == 1)
            item = x.IndexOf(DrawInteger(0, 1) == 0 ? x.Max() : x.Min());
        else if (statementKind > 1)
            item = PickOne(MiddleThings);
    }

    protected override void Show()
    {
        if (statementKind < 0)
            base.Show();
        else
            ShowStatements();
        SetLabels([.. labels.Take(x.Count + 1).Select(label => (FormattedText)Translate(label))]);
        if (pic > 0)
            ShowPicture(pic);
    }

    void ShowStatements()
    {
        if (statementKind == 2)
        {
            SetQuestionText(qus, x[item]);
            SetAnswers(NameOf(item), [.. Enumerable.Range(0, x.Count).Where(i => i != item).Select(NameOf)]);
            return;
        }
        SetQuestionText(qus, NameOf(item));
        FormattedText[] countStatements =
        [
            .. MiddleThings.OrderBy(i => i != item).Select(i => (FormattedText)Terms.Format(phrases["num"], [NumberText.Format(x[i])])),
        ];
        FormattedText mostStatement = Translate(phrases["more"]),
            fewestStatement = Translate(phrases["less"]);
        if (statementKind == 3)
            SetAnswers(countStatements[0], countStatements[1], mostStatement, fewestStatement);
        else if (x[item] == x.Max())
            SetAnswers(mostStatement, [fewestStatement, .. countStatements]);
        else
            SetAnswers(fewestStatement, [mostStatement, .. countStatements]);
    }
}

/// <summary>Shows a tally table. The pupil types the number for each row.</summary>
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

    protected override void DrawValues()
    {
        x = DrawMany(number_object, () => xlimt.getNo(null));
        names.Clear();
        names.AddRange(DrawDistinctIntegers(label.Count, 0, label.Count - 1).Select(i => label[(int)i]));
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x).TextsWithCount(names);

    protected override void Show()
    {
        SetQuestionText(qus);
        ShowPicture(
            new TallyTableFigure(
                Translate(Table_title),
                ["", Translate("signals")],
                names.ConvertAll(Translate),
                x.ConvertAll(count => (int)count)
            )
        );
        SetLabels([.. names.Select(name => (FormattedText)Translate(name))]);
        SetBoxAnswers(pic_number, [.. x.Select(count => (FormattedText)count)]);
    }
}

/// <summary>
/// Shows pictures of things in random order. The pupil counts each sort, and types the numbers or fills the columns of a bar chart.
/// </summary>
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
    /// <summary>The drawings of the things to count, by the names that question banks give them.</summary>
    static readonly Dictionary<string, string> drawingsByName = new()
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
    List<string> shuffledThings = [];
    public override bool OffersChoices => false;

    protected override void DrawValues()
    {
        x = DrawMany(number_object, () => xlimt.getNo(null));
        if (NumItems > 0)
            x[^1] = NumItems - x[..^1].Sum();
        List<string> things = [.. imgName.SelectMany((name, i) => Enumerable.Repeat(name, (int)x[i]))];
        shuffledThings = DrawDistinctIntegers(things.Count, 0, things.Count - 1).ConvertAll(i => things[(int)i]);
    }

    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x).TextsWithCount(shuffledThings);

    protected override void Show()
    {
        SetQuestionText(qus);
        // If the pupil fills columns, the rows of pictures are longer, which leaves more height to the columns.
        ShowPicture(
            new CountableThingsFigure(
                shuffledThings.ConvertAll(name => drawingsByName[name]),
                shuffledThings.ConvertAll(_ => 1),
                ["white"],
                prefibe > 0 ? 7 : 10
            )
        );
        SetLabels([.. labels.Take(number_object + 1).Select(label => (FormattedText)Translate(label))]);
        if (prefibe > 0)
        {
            SetBoxAnswers(prefibe, [.. x.Select(count => (FormattedText)count)]);
            return;
        }
        graphicShadingState = NumberText.Format(Figure_number);
        SetAnswers(x[0], [.. x[1..].Select(count => (FormattedText)count)]);
    }
}
