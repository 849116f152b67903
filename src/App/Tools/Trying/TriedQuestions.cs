using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>A question to try out: in one variant or in all variants (null), with new random values or with given values.</summary>
/// <param name="Values">The values for the question's random numbers, or null for new ones.</param>
/// <param name="AnswerMethod">The number of the way to answer, such as 1 for choices; 0 for a random way.</param>
public sealed record TriedQuestion(int Number, int? Variant, string[]? Values = null, int AnswerMethod = 0)
{
    public string Name => NameOf(Number, Variant);

    /// <summary>A question's name with its variant, such as "1586_2". Control characters keep the name from left to right among Arabic words.</summary>
    public static string NameOf(int number, int? variant) => variant == null ? $"{number}" : $"\u2066{number}_{variant}\u2069";

    public bool Matches(string id) =>
        QuestionVariant.ParseId(id) is var (number, variant) && number == Number && (Variant ?? variant) == variant;
}

/// <summary>The list of questions to try out, in the order in which they were added.</summary>
public sealed partial class TriedQuestions(params IEnumerable<TriedQuestion> questions)
{
    readonly List<TriedQuestion> list = [.. questions];
    public IReadOnlyList<TriedQuestion> Questions => list;

    /// <summary>Adds questions by their numbers. Any other characters separate the numbers.</summary>
    public void Add(string numbers, int? variant, int repeatCount)
    {
        foreach (var number in ReadNumbers(numbers))
            list.AddRange(Enumerable.Repeat(new TriedQuestion(number, variant), repeatCount));
    }

    /// <summary>Reads all whole numbers in a text, also those with Arabic digits. Numbers that are too long are left out.</summary>
    public static IEnumerable<int> ReadNumbers(string text) =>
        DigitsPattern()
            .Matches(text)
            .Select(digits =>
                int.TryParse(string.Concat(digits.Value.Select(AllowedCharacters.Digits.ToLatinDigit)), NumberText.Culture, out var number)
                    ? number
                    : 0
            )
            .Where(number => number > 0);

    [GeneratedRegex(@"\d+")]
    private static partial Regex DigitsPattern();

    /// <summary>The numbers of the questions, separated by commas, for the condition of a request.</summary>
    public string JoinedNumbers => string.Join(',', list.Select(question => question.Number).Distinct());

    /// <summary>The ids of the listed questions that exist. A question that is listed several times comes several times in a row.</summary>
    public IEnumerable<string> FindIds(IReadOnlyCollection<string> existingIds) =>
        list.SelectMany(question => existingIds.Where(question.Matches)).GroupBy(id => id).SelectMany(group => group);

    /// <summary>The names of the listed questions that don't exist, each once.</summary>
    public IEnumerable<string> FindMissingNames(IReadOnlyCollection<string> existingIds) =>
        list.Where(question => !existingIds.Any(question.Matches)).Select(question => question.Name).Distinct();
}
