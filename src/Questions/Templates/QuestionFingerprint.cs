using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// Computes a text from the visible content of a question's instance. Two instances that look the same to pupils have the same text.
/// </summary>
public static partial class QuestionFingerprint
{
    public static string Compute(Question question, IEnumerable<string> choices) =>
        string.Join(
            ' ',
            [
                question.ShownText.Trim(),
                FillEntry(PictureAndWidgetEntry(question), question),
                .. PlainCardLabels(question),
                .. question.AdditionalContent,
                .. MentionsChoicesPattern().IsMatch(question.ShownText) ? choices.Order() : Enumerable.Empty<string>(),
            ]
        );

    /// <summary>
    /// Matches question texts that refer to the answer choices, such as "Which of these …". The fingerprints of such questions include the choices.
    /// Other questions can also be answered by typing, without choices.
    /// </summary>
    [GeneratedRegex(@"(Which|which|Three)( \w+)? of these|أيّ هذه|أيّ هذين")]
    private static partial Regex MentionsChoicesPattern();

    /// <summary>The labels that a picture of the kind "card" shows because it has no texts of its own. Empty for all other pictures.</summary>
    public static IEnumerable<string> PlainCardLabels(Question question)
    {
        if (question.PictureNumber < 0 || Terms.FindPicture(question.PictureNumber) is not { } picture)
            return [];
        var isPlain = picture.GetProperty("kind").GetString() == "card" && !picture.TryGetProperty("lines", out _);
        return isPlain ? question.PictureValues.VisibleLabels : [];
    }

    /// <summary>The JSON entries of the question's picture and widget, as text.</summary>
    public static string PictureAndWidgetEntry(Question question)
    {
        var (picture, widget) = (question.PictureNumber, question.WidgetNumber);
        return $"{(picture < 0 ? null : Terms.FindPicture(picture))} {(widget < 0 ? null : Terms.FindWidget(widget))}";
    }

    /// <summary>Replaces references in a picture's or widget's entry by values: "{0}" and "l0" are labels, "x0" is a variable.</summary>
    static string FillEntry(string entry, Question question)
    {
        entry = LabelPlaceholderPattern()
            .Replace(entry, match => question.Labels.ElementAtOrDefault(int.Parse(match.Groups[1].Value)) ?? match.Value);
        return VariablePattern().Replace(entry, ReplacementFor);

        string ReplacementFor(Match match)
        {
            var index = int.Parse(match.Groups[2].Value);
            if (match.Groups[1].Value == "l")
                return question.Labels.ElementAtOrDefault(index) ?? match.Value;
            return index < question.Values.Count ? NumberText.Format(question.Values[index]) : match.Value;
        }
    }

    [GeneratedRegex(@"\{(\d+)\}")]
    private static partial Regex LabelPlaceholderPattern();

    [GeneratedRegex(@"\b([xl])(\d+)\b")]
    private static partial Regex VariablePattern();
}
