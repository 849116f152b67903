using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A line of the question with a sign for the missing answer, such as "5 + ? = 8", or one side of such an equation, "5 + ?". Some pupils type the
/// whole line, "5 + 3 = 8", instead of "3", which is also marked right.
/// </summary>
public sealed partial record LineWithGap(string Text)
{
    public static List<LineWithGap> FindAll(Question question) =>
        [
            .. question
                .Labels.Concat([question.ShownText, PictureText(question)])
                .SelectMany(text => text.Split('\n'))
                .SelectMany(line => line.Split('=').Append(line))
                .Where(line => GapPattern().IsMatch(line))
                .Select(line => new LineWithGap(line)),
        ];

    /// <summary>The text in the question's picture, if the picture is an equation or a card with text.</summary>
    static string PictureText(Question question)
    {
        if (Terms.FindPicture(question.PictureNumber) is not { } picture)
            return "";
        var entry = new PictureEntry(picture, question.PictureValues);
        return entry.Kind switch
        {
            "equation" => entry.GetText("text"),
            "card" => string.Join('\n', entry.GetTexts("lines", [])),
            _ => "",
        };
    }

    /// <summary>Whether the pupil typed this line with the right answer in the gap.</summary>
    public bool MatchesWithAnswer(string typedText, string answer) => Normalise(typedText) == Normalise(GapPattern().Replace(Text, answer));

    static string Normalise(string line) =>
        IgnoredCharactersPattern()
            .Replace(AnswerText.Clean(line).ToLowerInvariant(), "")
            .Replace('×', 'x')
            .Replace('*', 'x')
            .Replace('÷', '/');

    /// <summary>
    /// Matches the sign for the missing answer: "?", "◻" or "__" between blanks. A question mark right behind a word only ends a sentence.
    /// </summary>
    [GeneratedRegex(@"(?<!\S)(?:\?|◻|_+)(?!\S)")]
    private static partial Regex GapPattern();

    /// <summary>Matches blanks, and commas that group thousands. The comma of "3,5" isn't matched, because 3.5 isn't 35.</summary>
    [GeneratedRegex(@"\s|,(?=\d{3})")]
    private static partial Regex IgnoredCharactersPattern();
}
