using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>A question that somebody wants to see: one of its states or all of them, drawn anew or with the values of an earlier time.</summary>
public sealed record TriedQuestion(int Number, int? State, string[]? Values = null, int Method = 0)
{
    public string Name => NameOf(Number, State);

    /// <summary>Such as "1586_2", also between Arabic words.</summary>
    public static string NameOf(int number, int? state) => state == null ? $"{number}" : $"\u2066{number}_{state}\u2069";

    public bool Fits(string id) => QuestionInstance.Read(id) is var (number, state) && number == Number && (State ?? state) == state;
}

/// <summary>What a run of chosen questions asks, in the order in which it was listed.</summary>
public sealed partial class TriedQuestions(params IEnumerable<TriedQuestion> questions)
{
    readonly List<TriedQuestion> all = [.. questions];
    public IReadOnlyList<TriedQuestion> All => all;

    /// <summary>Whatever stands between the numbers separates them.</summary>
    public void Add(string numbers, int? state, int repeats)
    {
        foreach (var number in ReadNumbers(numbers))
            all.AddRange(Enumerable.Repeat(new TriedQuestion(number, state), repeats));
    }

    /// <summary>Finds the numbers in a text, also those in Arabic digits. What is too long for a number is left out.</summary>
    public static IEnumerable<int> ReadNumbers(string text) =>
        WholeNumber()
            .Matches(text)
            .Select(digits =>
                int.TryParse(string.Concat(digits.Value.Select(AllowedCharacters.Digits.Plain)), NumberText.Culture, out var number)
                    ? number
                    : 0
            )
            .Where(number => number > 0);

    [GeneratedRegex(@"\d+")]
    private static partial Regex WholeNumber();

    /// <summary>The numbers with commas between them, for a request's condition.</summary>
    public string Numbers => string.Join(',', all.Select(question => question.Number).Distinct());

    /// <summary>The ids of listed questions that exist. Repeated ones follow each other.</summary>
    public IEnumerable<string> Among(IReadOnlyCollection<string> there) =>
        all.SelectMany(question => there.Where(question.Fits)).GroupBy(id => id).SelectMany(same => same);

    /// <summary>The names of listed questions that don't exist, each once.</summary>
    public IEnumerable<string> Missing(IReadOnlyCollection<string> there) =>
        all.Where(question => !there.Any(question.Fits)).Select(question => question.Name).Distinct();
}
