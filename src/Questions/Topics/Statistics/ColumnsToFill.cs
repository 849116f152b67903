/*
 * Builds a fill-in question whose column heights are computed from the drawn counts in x. A
 * positive pictureCount selects the picture mode; otherwise a tally table is shown, optionally
 * with increases. DrawValues fills x and details together, StoreValues passes both through the
 * store, and Show derives the picture, labels and answers from them. Show draws nothing at random,
 * so x and details must agree before it runs.
 */
namespace Vantoq.Questions.Topics;

/// <summary>
/// The pupil fills the columns of a bar chart, from a tally table or by counting pictures of the weather. With a tally table, the question's text can
/// add to the numbers of two rows.
/// </summary>
public sealed class Signal_frequency : TopicQuestion
{
    /// <summary>The drawings of the weather, by the names that question banks give them.</summary>
    static readonly Dictionary<string, string> drawingsByName = new()
    {
        ["freq 5"] = "sun",
        ["freq 6"] = "cloud",
        ["freq 7"] = "rain",
        ["freq 8"] = "snow",
    };

    readonly string qus,
        figureTitle,
        tableTitle = "",
        screenLetter;
    readonly int figureNumber,
        rowCount,
        pictureCount;
    readonly bool increase;
    readonly Limitation countLimits;
    readonly List<string> names;

    /// <summary>
    /// The pictures in the order in which they are shown. For a tally table: the names of the two rows to which the question's text adds, and how
    /// much it adds.
    /// </summary>
    readonly List<string> details = [];
    public override bool OffersChoices => false;

    /// <summary>
    /// Passes 0 as the picture count, which selects the tally table in DrawValues and Show.
    /// </summary>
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

    /// <summary>
    /// With a positive nember_pic, the names in img must be keys of drawingsByName, because Show
    /// looks each of them up.
    /// </summary>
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
        figureNumber = Figure_number;
        rowCount = number_object;
        countLimits = xlimt;
        figureTitle = Figure_title;
        names = img;
        pictureCount = nember_pic;
        screenLetter = questionState == "" ? "D" : questionState;
    }

    protected override void DrawValues()
    {
        // Show reads details by position, so entries left from an earlier draw would shift the new
        // ones.
        details.Clear();
        if (pictureCount > 0)
        {
            // Both bounds are inclusive, so pictureCount must be at least 9.
            var total = DrawInteger(8, pictureCount - 1);
            // Each row gets less than half of the total, so two rows could never reach it and at
            // least three are needed. A total of 8 allows 1 to 3 per row.
            x = DrawUntil(() => DrawMany(rowCount, () => DrawInteger(1, total / 2 - 1)), row => row.Sum() == total);
            details.AddRange(x.SelectMany((count, i) => Enumerable.Repeat(names[i], (int)count)));
            RandomSource.Shuffle(details);
            return;
        }
        x = DrawMany(rowCount, () => countLimits.getNo(null));
        if (!increase)
            return;
        // Halving the limit keeps a raised column below maxInt: with maxInt 20, count and increase
        // are at most 9 each, together 18.
        var (maxIncrease, increasedRows) = (
            countLimits.maxInt / 2 - 1,
            DrawDistinctIntegers(2, 0, rowCount - 1).ConvertAll(row => (int)row)
        );
        foreach (var row in increasedRows)
            x[row] = DrawInteger(countLimits.minInt, maxIncrease);
        details.AddRange([
            names[increasedRows[0]],
            names[increasedRows[1]],
            NumberText.Format(DrawInteger(2, maxIncrease)),
            NumberText.Format(DrawInteger(1, maxIncrease - 1)),
        ]);
    }

    /// <summary>
    /// The lengths are stored too, because details can be empty, hold four entries or hold one per
    /// picture.
    /// </summary>
    protected override void StoreValues(StoredValues stored) => stored.ScreenLetter().NumbersWithCount(x).TextsWithCount(details);

    protected override void Show()
    {
        List<int> increases = increase ? [int.Parse(details[2], NumberText.Culture), int.Parse(details[3], NumberText.Culture)] : [0, 0];
        SetQuestionText(qus, increase ? [increases.Sum(), increases[0], Translate(details[0]), increases[1], Translate(details[1])] : []);
        if (pictureCount > 0)
            ShowPicture(
                new CountableThingsFigure(details.ConvertAll(name => drawingsByName[name]), details.ConvertAll(_ => 1), ["white"], 7)
            );
        else
            ShowPicture(new TallyColumnsFigure(Translate(tableTitle), names.ConvertAll(Translate), x.ConvertAll(count => (int)count)));
        SetLabels([
            .. names.Select(name => (FormattedText)Translate(pictureCount > 0 ? $"weather_{drawingsByName[name]}" : name)),
            Translate(figureTitle),
        ]);
        graphicShadingState = NumberText.Format(figureNumber);
        // Only the first two details are searched, as the other two are amounts. Testing increase
        // first matters, since details can be empty and the search would then throw. A count of 6
        // in the second named row, with an increase of 3, gives 9.
        answers =
        [
            .. x.Select(
                (count, row) =>
                    NumberText.Format(count + (increase && details.IndexOf(names[row], 0, 2) is >= 0 and var i ? increases[i] : 0))
            ),
        ];
        questionState = screenLetter;
    }
}
