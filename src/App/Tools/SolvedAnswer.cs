using System.Text.RegularExpressions;

namespace Vantoq.App;

/// <summary>Gives the answer of a worked solution to its question, in the way in which pupils answer it.</summary>
static partial class SolvedAnswer
{
    const int Circling = 21;

    public static bool IsRight(DrawnQuestion drawn, List<string> answers)
    {
        if (drawn.Question.OffersChoices && drawn.Choices.Count > 0) return IsRightChoice(drawn, string.Join(", ", answers)) || (answers.Count > 1 && IsRightChoice(drawn, string.Concat(answers)));
        var right = drawn.RightAnswer.Split('!');
        if (drawn.IsRight(string.Join('!', answers))) return true;
        List<string> numbers = [.. answers.SelectMany(Numbers)];
        if (numbers.Count == right.Length && drawn.IsRight(string.Join('!', numbers))) return true;
        if (drawn.Question.ways.FirstOrDefault() != Circling) return InOrder(right.SelectMany(Numbers), answers);
        List<int> places = [.. right.Select(place => int.Parse(place, NumberText.Culture))];
        return InOrder(places.Select(place => $"{place + 1}"), answers) || string.Join(", ", places.Select(place => drawn.Labels.ElementAtOrDefault(place))) == string.Join(", ", answers);
    }

    /// <summary>The same choice, and no other one, says it.</summary>
    static bool IsRightChoice(DrawnQuestion drawn, string answer)
        => drawn.Choices.Where(choice => IsSame(choice, answer)).ToList() is [var chosen] && chosen == drawn.RightAnswer;
    static bool IsSame(string choice, string answer)
    {
        var (a, b) = (Blanks().Replace(choice, ""), Blanks().Replace(answer, ""));
        if (string.Equals(a, b, StringComparison.OrdinalIgnoreCase)) return true;
        return ChoiceNumber.Read(choice) is { } one && ChoiceNumber.Read(answer) is { } other && one.Value.CompareTo(other.Value) == 0 && (one.Around == other.Around || other.Around == "");
    }
    [GeneratedRegex(@"\\ |\\fontsize\{[^}]*\}|\s")] private static partial Regex Blanks();

    /// <summary>Boxes of a fraction take its parts one by one.</summary>
    static IEnumerable<string> Numbers(string text) => Number().Matches(text.Replace('−', '-')).Select(match => match.Value);
    [GeneratedRegex(@"(?<![\d)])-?\d+(\.\d+)?")] private static partial Regex Number();

    /// <summary>What is drawn, shaded, set or put in order counts by its numbers; fractions among them by their value.</summary>
    static bool InOrder(IEnumerable<string> right, List<string> answers)
    {
        const double rounding = 1e-9;
        List<double> wanted = [.. right.Select(text => NumberText.Read(text) ?? double.NaN)];
        if (wanted.Count == 0) return false;
        List<double?> values = [.. answers.SelectMany(answer => answer.Split(", ")).Select(answer => ChoiceNumber.Read(answer)?.Value.AsDouble)];
        if (values.Count != wanted.Count) values = [.. answers.SelectMany(Numbers).Select(NumberText.Read)];
        return values.Count == wanted.Count && values.Zip(wanted).All(pair => pair.First is { } value && Math.Abs(value - pair.Second) < rounding);
    }
}
