namespace Vantoq.Stock;

/// <summary>The questions of one lesson. Its name says where it stands: S1_C3_U4_L7 is lesson 7 in unit 4 of grade 3.</summary>
public sealed class LessonSet(string name, int lesson, IReadOnlyList<int> numbers) : QuestionSet(numbers)
{
    readonly HashSet<string> named = [.. numbers.Select(number => NumberText.Of(number))];

    public string Name => name;

    public override string ToString() => name;

    /// <summary>The server's number for the lesson.</summary>
    public int Lesson => lesson;

    public bool haveAnyOfThisQus(string qusNumToLoad) => named.Contains(qusNumToLoad);

    /// <summary>Logs which of these questions the lesson lacks.</summary>
    public void isAllQuestionExists(IEnumerable<string> qusNumToCheck)
    {
        var missing = string.Concat(
            qusNumToCheck
                .Where(number => !named.Contains(number))
                .Select(number => $"{name} ---- Question Number = {number} is missing! \n")
        );
        if (missing != "")
            Log.Error(missing);
    }
}
