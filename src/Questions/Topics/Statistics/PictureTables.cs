/*
 * Builds questions about a table with four rows of pictures, where a key says how many people one
 * picture stands for. PictureTable draws the row lengths, the people per picture and the kind of
 * question, stores them and shows the table. LongestRow and PeopleInRows turn questionKind into a
 * text and its answers in Show. The sealed classes supply text keys, pictures and the groups of
 * rows to ask for. Values must be drawn or restored before Show reads them.
 */
namespace Vantoq.Questions.Topics;

// Questions about pictographs, in which a picture stands for one, two or three people.

/// <summary>The base of questions about a pictograph with four rows of different lengths.</summary>
public abstract class PictureTable(
    string titleKey,
    string[] nameKeys,
    string[] pictures,
    int questionKindCount,
    int minPeoplePerPicture,
    int maxPictures
) : TopicQuestion
{
    /// <summary>
    /// questionKind counts from 1. Subclasses use it both as the suffix of the text key and to
    /// choose the answer.
    /// </summary>
    protected int peoplePerPicture,
        questionKind;

    /// <summary>The number of pictures in each row, and last the number of people that a picture stands for.</summary>
    public override IReadOnlyList<double> Values => [.. x, peoplePerPicture];
    public override IEnumerable<string?> AdditionalContent => base.AdditionalContent.Append(NumberText.Format(peoplePerPicture));

    protected override void DrawValues()
    {
        (x, questionKind, peoplePerPicture) = (
            DrawDistinctIntegers(4, 1, maxPictures),
            DrawInteger(1, questionKindCount),
            DrawInteger(minPeoplePerPicture, 3)
        );
        // DrawLongestRow can depend on questionKind, so it has to run after the assignment above.
        var longestRow = DrawLongestRow();
        // The chosen row grows only if another row is longer. Its new length exceeds all others,
        // so the lengths stay distinct: with maxPictures 4, lengths 4, 1, 3, 2 and row 3 chosen
        // become 4, 1, 3, 5.
        if (x[longestRow] < x.Max())
            x[longestRow] = DrawInteger((int)x.Max() + 1, maxPictures + 1);
    }

    protected virtual int DrawLongestRow() => DrawInteger(0, 3);

    /// <summary>
    /// The first value is the longest row's number, counted from 1. It is evaluated while reading
    /// too, when x can be empty, and Max would throw on an empty list.
    /// </summary>
    protected override void StoreValues(StoredValues stored) =>
        stored
            .ComputedValue(x.Count == 0 ? 0 : x.IndexOf(x.Max()) + 1)
            .Numbers(x, 4)
            .Number(ref peoplePerPicture)
            .Number(ref questionKind)
            .ScreenLetter();

    private protected void ShowTable() =>
        ShowPicture(
            new PictographFigure(
                Translate(titleKey),
                [.. nameKeys.Select(Translate)],
                [.. pictures],
                x.ConvertAll(count => (int)count),
                Translate($"people_{peoplePerPicture}")
            )
        );

    protected FormattedText RowName(int row) => Translate(nameKeys[row]);
}

/// <summary>Asks which row of a pictograph has the most pictures, or which has the fewest.</summary>
public abstract class LongestRow(string key, string title, string[] names, string[] pictures)
    : PictureTable(title, names, pictures, 2, 1, 5)
{
    protected override void Show()
    {
        SetQuestionText($"{key}_{questionKind}");
        ShowTable();
        // The lengths are distinct, so exactly one row matches and the other three are wrong.
        var askedRow = x.IndexOf(questionKind == 1 ? x.Max() : x.Min());
        SetAnswers(RowName(askedRow), [.. Enumerable.Range(0, 4).Where(row => row != askedRow).Select(RowName)]);
    }
}

/// <summary>
/// Asks how many people some rows of a pictograph stand for. If "compares" is true, it can also ask how many more people the last row has than the
/// third.
/// </summary>
public abstract class PeopleInRows(string key, string title, string[] names, string[] pictures, bool compares, int[][] rows)
    : PictureTable(title, names, pictures, rows.Length + (compares ? 1 : 0), 2, 4)
{
    /// <summary>
    /// Kinds up to rows.Length select an entry of rows. The one kind beyond them exists only if
    /// compares is true.
    /// </summary>
    bool AsksForDifference => questionKind > rows.Length;

    /// <summary>
    /// A comparison needs row 3 to be the longest, so that x[3] - x[2] is positive.
    /// </summary>
    protected override int DrawLongestRow() => AsksForDifference ? 3 : base.DrawLongestRow();

    protected override void Show()
    {
        SetQuestionText($"{key}_{questionKind}");
        ShowTable();
        if (AsksForDifference)
            AnswerDifference(x[3] - x[2]);
        else
            AnswerSum(rows[questionKind - 1]);
    }

    void AnswerDifference(double difference) =>
        SetAnswers(peoplePerPicture * difference, difference, peoplePerPicture * difference - 1, peoplePerPicture * difference + 1);

    void AnswerSum(int[] askedRows)
    {
        var total = x.Sum();
        switch (askedRows)
        {
            case [var row]:
                // Picks a different row for a wrong answer: rows 0 and 2 take row 1, row 1 takes
                // row 2, and row 3 takes row 0.
                var otherRow = row is 0 or 2 ? 1 : 3 - row;
                SetAnswers(peoplePerPicture * x[row], x[row], peoplePerPicture + x[row], peoplePerPicture * x[otherRow]);
                break;
            case [var row, var secondRow]:
                // With 2 people per picture and rows of 3 and 4 pictures, the answer is 14. The
                // wrong ones are 7 (pictures only), 10 (only the first row multiplied) and 6 (one
                // row only).
                SetAnswers(
                    peoplePerPicture * (x[row] + x[secondRow]),
                    x[row] + x[secondRow],
                    peoplePerPicture * x[row] + x[secondRow],
                    peoplePerPicture * x[secondRow == 3 ? secondRow : row]
                );
                break;
            case { Length: 3 } threeRows:
                // The wrong answers are built from all four rows, as if the row left out had been
                // counted.
                SetAnswers(peoplePerPicture * threeRows.Sum(row => x[row]), total, peoplePerPicture * total - 1, peoplePerPicture * total);
                break;
            default:
                SetAnswers(peoplePerPicture * total, total, peoplePerPicture * total - 1, peoplePerPicture * (total - x[3]));
                break;
        }
    }
}

static class PictureTableRows
{
    public static readonly string[] EyeColourKeys = ["q696_red", "q696_black", "q696_gold", "q696_brawn"],
        FruitKeys = ["q698_manga", "q698_apple", "q698_strw", "q698_moz"];
    public static readonly string[] PupilDrawings = ["pupil"],
        FruitDrawings = ["peach", "apple", "strawberry", "banana"];
}

public sealed class Data1() : LongestRow("q696", "q696_eye", PictureTableRows.EyeColourKeys, PictureTableRows.PupilDrawings);

/// <summary>
/// An entry's position, counted from 1, is its questionKind and the suffix of its text key, so
/// reordering the entries would pair texts with the wrong rows.
/// </summary>
public sealed class Data2()
    : PeopleInRows(
        "q697",
        "q696_eye",
        PictureTableRows.EyeColourKeys,
        PictureTableRows.PupilDrawings,
        false,
        [
            [0],
            [1],
            [2],
            [3],
            [1, 2],
            [0, 3],
            [0, 1, 2],
        ]
    );

public sealed class Data3() : LongestRow("q698", "q698_fruits", PictureTableRows.FruitKeys, PictureTableRows.FruitDrawings);

public sealed class Data4()
    : PeopleInRows(
        "q699",
        "q698_fruits",
        PictureTableRows.FruitKeys,
        PictureTableRows.FruitDrawings,
        true,
        [
            [0],
            [1],
            [2],
            [3],
            [0, 2],
            [1, 3],
            [1, 2, 3],
            [0, 1, 2, 3],
        ]
    );
