using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.App;

/// <summary>How a question can be answered, in the words of those who build exams. Methods that are the same to pupils share a name.</summary>
static class AnswerMethodGroups
{
    static readonly Dictionary<string, int[]> methods = new()
    {
        ["AnswerOne"] = [Choose, ChooseFormula],
        ["AnswerTwo"] = [ChooseSeveral, ChooseFormulas],
        ["AnswerEither"] = [Either],
        ["AnswerPicture"] = [ChoosePictures],
        ["AnswerRing"] = [Circle],
        ["AnswerWrite"] = [AnswerMethods.Write],
        ["AnswerBlank"] = [FillWhere],
        ["AnswerBlanks"] = [Fill, FillInAnyOrder],
        ["AnswerTable"] = [FillTable, Tally],
        ["AnswerSort"] = [Order],
        ["AnswerNumberLine"] = [MarkOnLine, MarkRange],
        ["AnswerChart"] = [MarkPoints, ShadeColumns, ShadeRegion, DrawLine],
        ["AnswerDraw"] = [DrawCircle, Shade, MoveShape],
        ["AnswerClock"] = [SetClock],
        ["AnswerTrace"] = [Trace],
    };

    /// <summary>The keys of the names of all ways that these answer methods allow.</summary>
    public static IReadOnlyList<string> Of(IEnumerable<int> allowed) =>
        [.. methods.Where(way => way.Value.Intersect(allowed).Any()).Select(way => way.Key)];

    /// <summary>The answer method where all get the same numbers. It follows from the question: nobody picks from choices what others have to write.</summary>
    public static int SameForAll(int question, IReadOnlyList<int> allowed) => Chance.WithSeed(question, () => Chance.One(allowed));

    /// <summary>A choice as exams store it: ids of methods joined by "!", empty for all ways.</summary>
    public static string Write(string? term, IEnumerable<int> allowed) =>
        term == null ? "" : string.Join('!', methods[term].Intersect(allowed));

    /// <summary>The key of the chosen way's name; null if all ways are allowed.</summary>
    public static string? Read(string chosen) =>
        chosen == "" ? null
        : Of(chosen.Split('!').Select(ReplyRow.Whole)) is [var only] ? only
        : null;
}
