namespace Vantoq.Questions;

/// <summary>
/// The questions that can be shown to pupils because their texts, pictures and widgets exist in both languages. Other questions are in the banks,
/// but pupils never get them.
/// </summary>
public static class ReadyQuestions
{
    static readonly Dictionary<int, bool> readinessCache = [];

    public static bool Contains(int number)
    {
        if (readinessCache.TryGetValue(number, out var isReady))
            return isReady;
        return readinessCache[number] = QuestionStock.FindBuilder(number) is { } build && FindMissingContent(build).Count == 0;
    }

    public static IEnumerable<int> Numbers => QuestionStock.Banks.SelectMany(bank => bank.AnswerTypes.Keys).Distinct().Where(Contains);

    /// <summary>Clears the cache. This is necessary after the content or the question banks have changed.</summary>
    public static void ClearCache() => readinessCache.Clear();

    /// <summary>
    /// Lists the content that a question still lacks: text keys, "picture 12", "widget 7". To find it, each variant of the question is generated
    /// once.
    /// </summary>
    public static List<string> FindMissingContent(Func<Question> build)
    {
        var (textKeys, missingDrawings) = (new HashSet<string>(), new HashSet<string>());
        var previousRequestedKeys = Terms.RequestedKeys;
        Terms.RequestedKeys = textKeys;
        try
        {
            var question = build();
            for (int variant = 1; variant <= question.numofstates; variant++)
                missingDrawings.UnionWith(
                    RandomSource.RunWithSeed(variant, () => FindMissingDrawings(GeneratedQuestion.Create(question, variant).Question))
                );
        }
        catch (Exception e)
        {
            Log.Warning($"A question fails when it is drawn; the exercise will report it: {e.Message}");
        }
        finally
        {
            Terms.RequestedKeys = previousRequestedKeys;
        }
        return [.. textKeys.Select(Terms.MissingTranslationOf).OfType<string>(), .. missingDrawings];
    }

    static IEnumerable<string> FindMissingDrawings(Question question)
    {
        if (question.PictureNumber is >= 0 and var picture && Terms.FindPicture(picture) == null)
            yield return $"picture {picture}";
        if (question.WidgetNumber is > 0 and var widget && Terms.FindWidget(widget) == null)
            yield return $"widget {widget}";
        foreach (var number in question.ShadingPictureNumbers)
            if (Terms.FindShading(number) == null)
                yield return $"shading {number}";
    }
}
