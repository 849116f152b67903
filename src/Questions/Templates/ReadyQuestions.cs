namespace Vantoq.Questions;

/// <summary>
/// The questions that can be shown: those whose texts, pictures and widgets have all been written, in both languages.
/// The others wait in the stock, and nobody meets them.
/// </summary>
public static class ReadyQuestions
{
    static readonly Dictionary<int, bool> known = [];

    public static bool Contains(int number)
    {
        if (known.TryGetValue(number, out var ready))
            return ready;
        return known[number] = QuestionStock.Builder(number) is { } build && Missing(build).Count == 0;
    }

    public static IEnumerable<int> All => QuestionStock.Banks.SelectMany(bank => bank.AnswerTypes.Keys).Distinct().Where(Contains);

    /// <summary>Clears the cache after the content or the stock has changed.</summary>
    public static void Forget() => known.Clear();

    /// <summary>
    /// What is still to be written for a question: keys of texts, "picture 12", "widget 7". Each of its variants is drawn once, as a pupil would meet it.
    /// </summary>
    public static List<string> Missing(Func<Question> build)
    {
        var (texts, drawings) = (new HashSet<string>(), new HashSet<string>());
        var asked = Terms.Asked;
        Terms.Asked = texts;
        try
        {
            var question = build();
            for (int state = 1; state <= question.numofstates; state++)
                drawings.UnionWith(Chance.WithSeed(state, () => MissingDrawings(GeneratedQuestion.Of(question, state).Question)));
        }
        catch (Exception e)
        {
            Log.Warning($"A question fails when it is drawn; the exercise will report it: {e.Message}");
        }
        finally
        {
            Terms.Asked = asked;
        }
        return [.. texts.Select(Terms.Lacking).OfType<string>(), .. drawings];
    }

    static IEnumerable<string> MissingDrawings(Question question)
    {
        if (question.PictureNumber is >= 0 and var picture && Terms.Picture(picture) == null)
            yield return $"picture {picture}";
        if (question.WidgetNumber is > 0 and var widget && Terms.Widget(widget) == null)
            yield return $"widget {widget}";
        foreach (var number in question.ShadingNumbers)
            if (Terms.Shading(number) == null)
                yield return $"shading {number}";
    }
}
