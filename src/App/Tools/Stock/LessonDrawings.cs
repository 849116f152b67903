namespace Vantoq.App;

/// <summary>Collects the names of the pictures and widgets that the questions of lessons need.</summary>
public sealed class LessonDrawings
{
    /// <summary>The names of all drawings that were found.</summary>
    public SortedSet<string> AllDrawings { get; } = new(StringComparer.Ordinal);
    public List<string> ReportLines { get; } = [];

    public Dictionary<string, SortedSet<string>> DrawingsByLesson { get; } = [];

    public IEnumerable<Wait> Collect(IEnumerable<PackedQuestionRow> questions)
    {
        foreach (var lesson in questions.GroupBy(question => question.LessonNameKey))
        {
            ReportLines.Add(lesson.Key);
            var drawings = DrawingsByLesson[lesson.Key] = new(StringComparer.Ordinal);
            foreach (var questionNumber in lesson.Select(question => QuestionVariant.ParseId(question.VariantId).QuestionId).Distinct())
                ReportLines.Add($"  {questionNumber}: {AddDrawingsOf(questionNumber, drawings)}");
            yield return Wait.Frame;
        }
    }

    /// <summary>Adds the drawings of a question to the lesson's. Returns their names for the report, or why the question can't be created.</summary>
    string AddDrawingsOf(int questionNumber, SortedSet<string> lessonDrawings)
    {
        if (QuestionStock.FindBuilder(questionNumber) is not { } createQuestion)
            return "not in the program";
        try
        {
            var question = createQuestion();
            string[] drawings =
            [
                .. Enumerable
                    .Range(1, question.numofstates)
                    .SelectMany(variant => DrawingNamesOf(GeneratedQuestion.Create(question, variant).Question))
                    .Distinct(),
            ];
            AllDrawings.UnionWith(drawings);
            lessonDrawings.UnionWith(drawings);
            return string.Join(", ", drawings);
        }
        catch (Exception e)
        {
            return $"can't be drawn: {e.Message}";
        }
    }

    static IEnumerable<string> DrawingNamesOf(Question question) =>
        [
            .. question.PictureNumber >= 0 ? [$"qImg_{question.PictureNumber}"] : Array.Empty<string>(),
            .. question.WidgetNumber > 0 ? [$"TFPrefab_{question.WidgetNumber}"] : Array.Empty<string>(),
            .. question.ShadingPictureNumbers.Select(number => $"Shading_{number}"),
        ];
}
