namespace Vantoq.App;

/// <summary>Names the pictures and widgets that the questions of lessons need.</summary>
public sealed class LessonDrawings
{
    /// <summary>All drawings that were found, each once, and the lessons with their questions.</summary>
    public SortedSet<string> All { get; } = new(StringComparer.Ordinal);
    public List<string> Lines { get; } = [];

    /// <summary>The drawings of each lesson.</summary>
    public Dictionary<string, SortedSet<string>> Lessons { get; } = [];

    /// <param name="rows">1 lesson name, 3 question and state (<see cref="ToolEndpoints.QuestionsForBundles"/>).</param>
    public IEnumerable<Wait> Collect(IEnumerable<List<string>> rows)
    {
        foreach (var lesson in rows.GroupBy(row => row[1]))
        {
            Lines.Add(lesson.Key);
            var drawings = Lessons[lesson.Key] = new(StringComparer.Ordinal);
            foreach (var number in lesson.Select(row => QuestionInstance.Read(row[3]).Number).Distinct())
                Lines.Add($"  {number}: {Named(number, drawings)}");
            yield return Wait.Frame;
        }
    }

    string Named(int number, SortedSet<string> lesson)
    {
        if (QuestionStock.Builder(number) is not { } build)
            return "not in the program";
        try
        {
            var question = build();
            string[] drawings =
            [
                .. Enumerable
                    .Range(1, question.numofstates)
                    .SelectMany(state => Of(GeneratedQuestion.Of(question, state).Question))
                    .Distinct(),
            ];
            All.UnionWith(drawings);
            lesson.UnionWith(drawings);
            return string.Join(", ", drawings);
        }
        catch (Exception e)
        {
            return $"can't be drawn: {e.Message}";
        }
    }

    static IEnumerable<string> Of(Question question) =>
        [
            .. question.PictureNumber >= 0 ? [$"qImg_{question.PictureNumber}"] : Array.Empty<string>(),
            .. question.WidgetNumber > 0 ? [$"TFPrefab_{question.WidgetNumber}"] : Array.Empty<string>(),
            .. question.ShadingNumbers.Select(number => $"Shading_{number}"),
        ];
}
