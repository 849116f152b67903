namespace Vantoq.App;

/// <summary>How a question can be answered, in the words of those who build exams. Methods that are the same to pupils share a name.</summary>
static class AnswerWays
{
    static readonly Dictionary<string, int[]> methods = new()
    {
        ["AnswerOne"] = [1, 6],
        ["AnswerTwo"] = [2, 7],
        ["AnswerEither"] = [8],
        ["AnswerPicture"] = [3],
        ["AnswerRing"] = [21],
        ["AnswerWrite"] = [5],
        ["AnswerBlank"] = [15],
        ["AnswerBlanks"] = [11, 16],
        ["AnswerTable"] = [12, 19],
        ["AnswerSort"] = [20],
        ["AnswerNumberLine"] = [14, 23],
        ["AnswerChart"] = [4, 18, 24, 25],
        ["AnswerDraw"] = [9, 10, 13],
        ["AnswerClock"] = [17],
        ["AnswerTrace"] = [22],
    };

    /// <summary>The terms of a question's ways.</summary>
    public static IReadOnlyList<string> Of(IEnumerable<int> allowed) =>
        [.. methods.Where(way => way.Value.Intersect(allowed).Any()).Select(way => way.Key)];

    /// <summary>Where everybody gets the same numbers, nobody chooses what others have to write.</summary>
    public static int SameForAll(int question, IReadOnlyList<int> allowed) => Chance.Apart(question, () => Chance.One(allowed));

    /// <summary>A choice as exams keep it: ids joined by "!", nothing for all ways.</summary>
    public static string Write(string? term, IEnumerable<int> allowed) =>
        term == null ? "" : string.Join('!', methods[term].Intersect(allowed));

    /// <summary>The term of the only way that is left, if there is a choice at all.</summary>
    public static string? Read(string chosen) =>
        chosen == "" ? null
        : Of(chosen.Split('!').Select(ReplyRow.Whole)) is [var only] ? only
        : null;
}
