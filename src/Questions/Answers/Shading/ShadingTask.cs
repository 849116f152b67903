namespace Vantoq.Questions;

/// <summary>Where shaded parts have to lie, in rows of five.</summary>
public enum Arrangement
{
    Anywhere,

    /// <summary>In as many rows as the task says, exactly below one another. Answers are stored part by part.</summary>
    InRowsAndColumns,

    /// <summary>In as many rows as the task says, with the same number of parts anywhere in each. A right answer is stored as these two numbers.</summary>
    InRows,
}

/// <summary>How much of a picture is to be shaded, and how that is marked and written.</summary>
public sealed record ShadingTask(string Count, Arrangement Arrangement = Arrangement.Anywhere, int Rows = 1, int PerRow = 0)
{
    public const int RowLength = 5;
    const int FirstInRows = 10000;

    /// <summary>The arrangement is given by the picture's number, or by an "S" in answer4, which such questions don't use otherwise.</summary>
    public static ShadingTask Of(Question question)
    {
        var arrangement =
            Number(question.graphicShadingState) >= FirstInRows ? Arrangement.InRows
            : question.answer4.Contains('S') ? Arrangement.InRowsAndColumns
            : Arrangement.Anywhere;
        return arrangement == Arrangement.Anywhere
            ? new(question.theCorrectAnswer)
            : new(question.theCorrectAnswer, arrangement, Number(question.answerValue[2]), Number(question.answerValue[3]));
    }

    static int Number(string text) => int.Parse(text, NumberText.Culture);

    public bool IsRight(IReadOnlyList<bool> shaded)
    {
        if (Arrangement == Arrangement.Anywhere)
            return NumberText.Of(shaded.Count(part => part)) == Count;
        var rows = shaded.Chunk(RowLength).Where(row => row.Contains(true)).ToList();
        return rows.Count == Rows
            && rows.TrueForAll(row => row.Count(part => part) == PerRow)
            && (Arrangement == Arrangement.InRows || rows.TrueForAll(row => row.SequenceEqual(rows[0])));
    }

    /// <summary>The first parts that make a right answer.</summary>
    public bool[] Example(int parts) =>
        [
            .. Enumerable
                .Range(0, parts)
                .Select(i => Arrangement == Arrangement.Anywhere ? i < Number(Count) : i / RowLength < Rows && i % RowLength < PerRow),
        ];

    // ---- stored answers: a digit for each part, or the rows and the parts in each where they are right

    public string Stored(IReadOnlyList<bool> shaded) =>
        Arrangement == Arrangement.InRows && IsRight(shaded) ? $"{Rows},{PerRow}" : PartByPart(shaded);

    /// <summary>The stored answer with a digit for each part, whether it is right or not.</summary>
    public string PartByPart(IReadOnlyList<bool> shaded)
    {
        var digits = shaded.Select(part => part ? "1" : "0");
        return Arrangement == Arrangement.InRows ? "," + string.Join(',', digits) : string.Join('!', digits);
    }

    public bool[] Read(string stored, int parts) =>
        Arrangement == Arrangement.InRows && stored == $"{Rows},{PerRow}"
            ? Example(parts)
            : [.. stored.TrimStart(',').Split('!', ',').Select(digit => digit == "1")];
}
