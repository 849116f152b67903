using System.Text.RegularExpressions;

namespace Vantoq.Questions;

/// <summary>
/// A line on the screen where the answer is missing, such as "5 + ? = 8", or its side with the gap. Some pupils write it out with the answer in its place:
/// "5 + 3 = 8", "5 + 3".
/// </summary>
public sealed partial record LineWithGap(string Text)
{
    public static List<LineWithGap> AllOf(Question question) =>
        [
            .. question
                .Labels.Concat([question.ShownText, InPicture(question)])
                .SelectMany(text => text.Split('\n'))
                .SelectMany(line => line.Split('=').Append(line))
                .Where(line => Gap().IsMatch(line))
                .Select(line => new LineWithGap(line)),
        ];

    static string InPicture(Question question)
    {
        if (Terms.Picture(question.PictureNumber) is not { } picture)
            return "";
        var entry = new PictureEntry(picture, question.PictureValues);
        return entry.Kind switch
        {
            "equation" => entry.Text("text"),
            "card" => string.Join('\n', entry.Texts("lines", [])),
            _ => "",
        };
    }

    public bool IsFilled(string typed, string answer) => Plain(typed) == Plain(Gap().Replace(Text, answer));

    static string Plain(string line) =>
        Blanks().Replace(AnswerText.Clean(line).ToLowerInvariant(), "").Replace('×', 'x').Replace('*', 'x').Replace('÷', '/');

    /// <summary>The sign for the missing answer. A question mark right behind a word only ends a sentence.</summary>
    [GeneratedRegex(@"(?<!\S)(?:\?|◻|_+)(?!\S)")]
    private static partial Regex Gap();

    /// <summary>Blanks, and commas that group thousands. The comma of "3,5" stays, because that isn't 35.</summary>
    [GeneratedRegex(@"\s|,(?=\d{3})")]
    private static partial Regex Blanks();
}
