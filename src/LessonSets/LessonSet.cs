namespace Vantoq.Stock;

/// <summary>
/// The questions of one lesson. The lesson's name contains its position in the curriculum: S1_C3_U4_L7 is lesson 7 in unit 4 of grade 3.
/// </summary>
public sealed class LessonSet(string name, int lessonId, IReadOnlyList<int> numbers) : QuestionSet(numbers)
{
    readonly HashSet<string> questionNumbers = [.. numbers.Select(number => NumberText.Format(number))];

    public string Name => name;

    public override string ToString() => name;

    /// <summary>The lesson's id on the server.</summary>
    public int LessonId => lessonId;

    /// <summary>Whether the lesson has the question with this number.</summary>
    public bool haveAnyOfThisQus(string qusNumToLoad) => questionNumbers.Contains(qusNumToLoad);

    /// <summary>Logs an error that lists those of the given questions that the lesson doesn't have.</summary>
    public void isAllQuestionExists(IEnumerable<string> qusNumToCheck)
    {
        var missing = string.Concat(
            qusNumToCheck
                .Where(number => !questionNumbers.Contains(number))
                .Select(number => $"{name} ---- Question Number = {number} is missing! \n")
        );
        if (missing != "")
            Log.Error(missing);
    }
}
