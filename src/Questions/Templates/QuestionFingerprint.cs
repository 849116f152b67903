using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>What an instance of a question shows, as a text without a screen. Two instances that look alike to the pupil have the same text.</summary>
public static partial class QuestionFingerprint
{
    public static string Of(Question question, IEnumerable<string> choices) =>
        string.Join(
            ' ',
            [
                question.ShownText.Trim(),
                Filled(EntryOf(question), question),
                .. OnPlainCard(question),
                .. question.AlsoShown,
                .. PointsAtChoices().IsMatch(question.ShownText) ? choices.Order() : Enumerable.Empty<string>(),
            ]
        );

    /// <summary>
    /// A text that speaks of the choices. Only then do they belong to the question's look, because other questions can also be typed. "The mean of
    /// these numbers" speaks of numbers beside the text.
    /// </summary>
    [GeneratedRegex(@"(Which|which|Three)( \w+)? of these|أيّ هذه|أيّ هذين")]
    private static partial Regex PointsAtChoices();

    /// <summary>The labels, if the picture is a card without lines of its own, which shows them.</summary>
    public static IEnumerable<string> OnPlainCard(Question question)
    {
        if (question.PictureNumber < 0 || Terms.Picture(question.PictureNumber) is not { } picture)
            return [];
        var isPlain = picture.GetProperty("kind").GetString() == "card" && !picture.TryGetProperty("lines", out _);
        return isPlain ? question.PictureValues.ShownLabels : [];
    }

    /// <summary>The entries of the picture and the widget, as they were written.</summary>
    public static string EntryOf(Question question)
    {
        var (picture, widget) = (question.PictureNumber, question.WidgetNumber);
        return $"{(picture < 0 ? null : Terms.Picture(picture))} {(widget < 0 ? null : Terms.Widget(widget))}";
    }

    /// <summary>Values take the place of "{0}", of "{x0}", and of x0 and l0 in the expressions for numbers.</summary>
    static string Filled(string entry, Question question)
    {
        entry = Label().Replace(entry, m => question.Labels.ElementAtOrDefault(int.Parse(m.Groups[1].Value)) ?? m.Value);
        return Value().Replace(entry, ValueOf);

        string ValueOf(Match m)
        {
            var i = int.Parse(m.Groups[2].Value);
            if (m.Groups[1].Value == "l")
                return question.Labels.ElementAtOrDefault(i) ?? m.Value;
            return i < question.Values.Count ? NumberText.Of(question.Values[i]) : m.Value;
        }
    }

    [GeneratedRegex(@"\{(\d+)\}")]
    private static partial Regex Label();

    [GeneratedRegex(@"\b([xl])(\d+)\b")]
    private static partial Regex Value();
}
