using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.App;

/// <summary>Groups the answer methods for authors of exams. Similar methods, such as the two kinds of choices, form one group.</summary>
static class AnswerMethodGroups
{
    /// <summary>The answer methods of each group. The dictionary's keys are also the keys of the groups' names in the texts.</summary>
    static readonly Dictionary<string, int[]> methodsByTerm = new()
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

    /// <summary>The groups to which at least one of these answer methods belongs, as keys of their names.</summary>
    public static IReadOnlyList<string> GroupTermsOf(IEnumerable<int> allowedMethods) =>
        [.. methodsByTerm.Where(group => group.Value.Intersect(allowedMethods).Any()).Select(group => group.Key)];

    /// <summary>
    /// The answer method for a question that the author has chosen for all pupils. All get the same method, because the question's id is the random
    /// seed.
    /// </summary>
    public static int CommonMethodFor(int questionId, IReadOnlyList<int> allowedMethods) =>
        RandomSource.RunWithSeed(questionId, () => RandomSource.Pick(allowedMethods));

    /// <summary>
    /// The methods of a group in the format that exams store, such as "1!5". Empty if no group was chosen, which allows all methods.
    /// </summary>
    public static string ToStoredMethods(string? term, IEnumerable<int> allowedMethods) =>
        term == null ? "" : string.Join('!', methodsByTerm[term].Intersect(allowedMethods));

    /// <summary>The group of stored answer methods such as "1!5", as the key of its name; null if they don't belong to exactly one group.</summary>
    public static string? GroupTermOfStoredMethods(string storedMethods) =>
        storedMethods == "" ? null
        : GroupTermsOf(storedMethods.Split('!').Select(ReplyRow.ParseInteger)) is [var term] ? term
        : null;
}
