namespace Vantoq.Questions.Topics;

/// <summary>Columns to fill, one for each row of a tally table or for each sort of things. Two of the rows can grow first.</summary>
public sealed class Signal_frequency : TopicQuestion
{
    static readonly Dictionary<string, string> drawings = new()
    {
        ["freq 5"] = "sun",
        ["freq 6"] = "cloud",
        ["freq 7"] = "rain",
        ["freq 8"] = "snow",
    };

    readonly string qus,
        figureTitle,
        tableTitle = "",
        letter;
    readonly int figure,
        rows,
        places;
    readonly bool increase;
    readonly Limitation counts;
    readonly List<string> names;

    /// <summary>The things in their order; or the rows that grow, and by how much.</summary>
    readonly List<string> elements = [];
    public override bool OffersChoices => false;

    public Signal_frequency(
        string qus,
        int Figure_number,
        int number_object,
        Limitation xlimt,
        int pic,
        string Figure_title,
        List<string> Label,
        string Table_title,
        bool increase,
        string questionState
    )
        : this(qus, Figure_number, number_object, xlimt, pic, Figure_title, Label, 0, questionState) =>
        (tableTitle, this.increase) = (Table_title, increase);

    public Signal_frequency(
        string qus,
        int Figure_number,
        int number_object,
        Limitation xlimt,
        int pic,
        string Figure_title,
        List<string> img,
        int nember_pic,
        string questionState
    )
    {
        this.qus = qus;
        figure = Figure_number;
        rows = number_object;
        counts = xlimt;
        figureTitle = Figure_title;
        names = img;
        places = nember_pic;
        letter = questionState == "" ? "D" : questionState;
    }

    protected override void Draw()
    {
        elements.Clear();
        if (places > 0)
        {
            var total = Between(8, places - 1);
            x = Until(() => Several(rows, () => Between(1, total / 2 - 1)), row => row.Sum() == total);
            elements.AddRange(x.SelectMany((count, i) => Enumerable.Repeat(names[i], (int)count)));
            Chance.Shuffle(elements);
            return;
        }
        x = Several(rows, () => counts.getNo(null));
        if (!increase)
            return;
        var (few, pair) = (counts.maxInt / 2 - 1, Different(2, 0, rows - 1).ConvertAll(row => (int)row));
        foreach (var row in pair)
            x[row] = Between(counts.minInt, few);
        elements.AddRange([names[pair[0]], names[pair[1]], NumberText.Of(Between(2, few)), NumberText.Of(Between(1, few - 1))]);
    }

    protected override void Store(StoredValues stored) => stored.Letter().Counted(x).CountedTexts(elements);

    protected override void Show()
    {
        List<int> more = increase ? [int.Parse(elements[2], NumberText.Culture), int.Parse(elements[3], NumberText.Culture)] : [0, 0];
        Ask(qus, increase ? [more.Sum(), more[0], Word(elements[0]), more[1], Word(elements[1])] : []);
        if (places > 0)
            Picture(new SortsFigure(elements.ConvertAll(name => drawings[name]), elements.ConvertAll(_ => 1), ["white"], 7));
        else
            Picture(new TallyRowFigure(Word(tableTitle), names.ConvertAll(Word), x.ConvertAll(count => (int)count)));
        Label([.. names.Select(name => (Phrase)Word(places > 0 ? $"weather_{drawings[name]}" : name)), Word(figureTitle)]);
        graphicShadingState = NumberText.Of(figure);
        answers =
        [
            .. x.Select(
                (count, row) => NumberText.Of(count + (increase && elements.IndexOf(names[row], 0, 2) is >= 0 and var i ? more[i] : 0))
            ),
        ];
        questionState = letter;
    }
}
