namespace Vantoq.Questions;

/// <summary>
/// Which parts of a picture must be shaded: any parts, or parts in a pattern of rows. In pictures for such patterns, each row has five parts.
/// </summary>
public enum Arrangement
{
    Anywhere,

    /// <summary>A certain number of rows, with the same parts shaded in each. Answers are stored part by part.</summary>
    InRowsAndColumns,

    /// <summary>
    /// A certain number of rows, with the same number of parts shaded in each. A right answer is stored as these two numbers, such as "2,3".
    /// </summary>
    InRows,
}

/// <summary>
/// How many parts of a picture the pupil must shade, and in which arrangement. Marks answers, and converts them to and from stored texts.
/// </summary>
public sealed record ShadingTask(
    string ShadedCount,
    Arrangement Arrangement = Arrangement.Anywhere,
    int ShadedRowCount = 1,
    int ShadedPartsPerRow = 0
)
{
    /// <summary>How many parts a picture has in each row, shaded or not.</summary>
    public const int PictureRowLength = 5;

    /// <summary>Pictures with this number or a higher one have the arrangement "InRows".</summary>
    const int MinPictureNumberForRows = 10000;

    /// <summary>
    /// Reads the task from a question. A high picture number means the arrangement "InRows", and an "S" in the field answer4 means
    /// "InRowsAndColumns".
    /// </summary>
    public static ShadingTask ForQuestion(Question question)
    {
        var arrangement =
            ParseNumber(question.graphicShadingState) >= MinPictureNumberForRows ? Arrangement.InRows
            : question.answer4.Contains('S') ? Arrangement.InRowsAndColumns
            : Arrangement.Anywhere;
        return arrangement == Arrangement.Anywhere
            ? new(question.theCorrectAnswer)
            : new(question.theCorrectAnswer, arrangement, ParseNumber(question.answerValue[2]), ParseNumber(question.answerValue[3]));
    }

    static int ParseNumber(string text) => int.Parse(text, NumberText.Culture);

    public bool IsRight(IReadOnlyList<bool> areShaded)
    {
        if (Arrangement == Arrangement.Anywhere)
            return NumberText.Format(areShaded.Count(part => part)) == ShadedCount;
        var rows = areShaded.Chunk(PictureRowLength).Where(row => row.Contains(true)).ToList();
        return rows.Count == ShadedRowCount
            && rows.TrueForAll(row => row.Count(part => part) == ShadedPartsPerRow)
            && (Arrangement == Arrangement.InRows || rows.TrueForAll(row => row.SequenceEqual(rows[0])));
    }

    /// <summary>An example of a right answer: for each part, whether it is shaded.</summary>
    public bool[] MakeExample(int partCount) =>
        [
            .. Enumerable
                .Range(0, partCount)
                .Select(i =>
                    Arrangement == Arrangement.Anywhere
                        ? i < ParseNumber(ShadedCount)
                        : i / PictureRowLength < ShadedRowCount && i % PictureRowLength < ShadedPartsPerRow
                ),
        ];

    // ---- stored answers: "1!0!1" has a digit for each part; "2,3" means two rows with three shaded parts in each

    public string ToStored(IReadOnlyList<bool> areShaded) =>
        Arrangement == Arrangement.InRows && IsRight(areShaded) ? $"{ShadedRowCount},{ShadedPartsPerRow}" : FormatPartByPart(areShaded);

    /// <summary>The shading as a text with a digit for each part: 1 for shaded, 0 for empty.</summary>
    public string FormatPartByPart(IReadOnlyList<bool> areShaded)
    {
        var digits = areShaded.Select(part => part ? "1" : "0");
        return Arrangement == Arrangement.InRows ? "," + string.Join(',', digits) : string.Join('!', digits);
    }

    public bool[] ParseStored(string stored, int partCount) =>
        Arrangement == Arrangement.InRows && stored == $"{ShadedRowCount},{ShadedPartsPerRow}"
            ? MakeExample(partCount)
            : [.. stored.TrimStart(',').Split('!', ',').Select(digit => digit == "1")];
}
