using System.Text.RegularExpressions;
using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.Checks;

/// <summary>Gives the answer of a worked solution to its question, in the way in which pupils answer it.</summary>
static partial class SolvedAnswer
{
    public static bool IsRight(GeneratedQuestion drawn, List<string> answers)
    {
        if (drawn.Question.ways.FirstOrDefault() is var way && IsRightDrawing(way, drawn, string.Join(' ', answers)) is { } isRight)
            return isRight;
        if (drawn.Question.OffersChoices && drawn.Choices.Count > 0)
            return IsRightChoice(drawn, string.Join(", ", answers))
                || (answers.Count > 1 && IsRightChoice(drawn, string.Concat(answers)))
                || AreBothRight(drawn, answers);
        var right = drawn.RightAnswer.Split('!');
        if (drawn.IsRight(string.Join('!', answers)))
            return true;
        if (drawn.Question is SortingQuestion sorting && IsWritten(string.Join(", ", sorting.InOrder), string.Join(", ", answers)))
            return true;
        List<string> numbers = [.. answers.SelectMany(Numbers)];
        if (numbers.Count == right.Length && drawn.IsRight(string.Join('!', numbers)))
            return true;
        if (way != Circle)
            return InOrder(right.SelectMany(Numbers), answers);
        List<int> places = [.. right.Select(place => int.Parse(place, NumberText.Culture))];
        return InOrder(places.Select(place => $"{place + 1}"), answers)
            || string.Join(", ", places.Select(place => drawn.Labels.ElementAtOrDefault(place))) == string.Join(", ", answers);
    }

    /// <summary>
    /// Judges ways to answer by drawing, for which solutions give numbers: corners, a centre with the radius, two points of a line, "x ≤ 3", "≤" with two
    /// points of a region's line and one inside. Null for all other ways.
    /// </summary>
    static bool? IsRightDrawing(int way, GeneratedQuestion drawn, string answer)
    {
        var question = drawn.Question;
        return way switch
        {
            MoveShape => GridGeometry.IsShape(Points(answer), GridGeometry.Points(string.Join('!', question.answerValue))),
            MarkOnLine when !drawn.RightAnswer.Contains('^') => IsRightMark(drawn, answer), // "2^5" is a fraction typed below a mark
            DrawLine => Points(answer) is { Count: 2 } points && GridGeometry.IsLine(points, GridGeometry.Points(drawn.RightAnswer)),
            DrawCircle => string.Join(',', Numbers(answer)) == $"{question.solution1},{question.solution2},{question.solution3}",
            MarkRange => Signs().Replace(WithSigns(answer), "") == string.Concat(drawn.RightAnswer.Split('!').Chunk(2).Select(RangeOf)),
            ShadeRegion => Points(answer) is [var one, var other, var inside]
                && new HalfPlane([one, other], Questions.Half.None, WithSigns(answer).IndexOfAny(['≤', '≥']) < 0) is var half
                && (half with { Side = half.SideWith(inside) }).IsSameAs(HalfPlane.ReadCorrect(drawn.RightAnswer)),
            _ => null,
        };
    }

    static bool? IsRightMark(GeneratedQuestion drawn, string answer)
    {
        if (drawn.Question.propertiesHolder.GetValueOrDefault(MarkOnLine) is not NumberLineAnswerProperties line)
            return null;
        return ChoiceNumber.Read(answer) is { } number
            ? IsMark(NumberScale.Of(line), NumberText.Of(number.Value.AsDouble), drawn.RightAnswer)
            : null;
    }

    /// <summary>Whether an answer is the right mark of a number line. Pupils can only point at marks, so a number between two marks is wrong.</summary>
    static bool IsMark(NumberScale scale, string answer, string right) =>
        scale.PlaceOf(answer) is { } place && place == Math.Round(place) && scale.IsRight((int)place, right);

    static List<Vec> Points(string answer) =>
        [
            .. Numbers(answer)
                .Select(number => NumberText.Read(number)!.Value)
                .Chunk(2)
                .Where(pair => pair.Length == 2)
                .Select(pair => new Vec(pair[0], pair[1])),
        ];

    static string WithSigns(string answer) =>
        answer.Replace(@"\leq", "≤").Replace(@"\geq", "≥").Replace(@"\less", "<").Replace(@"\gtr", ">");

    /// <summary>"O,2" and "C,5" hold the numbers with 2 &lt; x ≤ 5.</summary>
    static string RangeOf(string[] right)
    {
        var ends = right.Select(end => end.Split(',')).Select(end => (IsOpen: end[0] == "O", At: end[1])).ToList();
        if (ends[0].At == "-inf")
            return (ends[1].IsOpen ? "<" : "≤") + ends[1].At;
        if (ends[1].At == "+inf")
            return (ends[0].IsOpen ? ">" : "≥") + ends[0].At;
        return $"{ends[0].At}{(ends[0].IsOpen ? "<" : "≤")}{(ends[1].IsOpen ? "<" : "≤")}{ends[1].At}";
    }

    [GeneratedRegex(@"[^-\d.<>≤≥]")]
    private static partial Regex Signs();

    /// <summary>Where several choices are right, steps name them all.</summary>
    static bool AreBothRight(GeneratedQuestion drawn, List<string> answers) =>
        answers is [var first, var second] && IsRightChoice(drawn, first) && second == drawn.Question.theSecondCorrectAnswer;

    /// <summary>Whether the answer names the right choice, and no other one.</summary>
    static bool IsRightChoice(GeneratedQuestion drawn, string answer)
    {
        if (drawn.Choices.Find(choice => IsWritten(choice, answer)) is { } written)
            return written == drawn.RightAnswer;
        return drawn.Choices.FindAll(choice => IsEqual(choice, answer)) is [var chosen] && chosen == drawn.RightAnswer;
    }

    static bool IsWritten(string choice, string answer) => string.Equals(Plain(choice), Plain(answer), StringComparison.OrdinalIgnoreCase);

    /// <summary>Solutions write × for \times.</summary>
    static string Plain(string text) => Blanks().Replace(text, "").Replace(@"\times", "×");

    static bool IsEqual(string choice, string answer) =>
        ChoiceNumber.Read(choice) is { } one
        && ChoiceNumber.Read(answer) is { } other
        && one.Value.CompareTo(other.Value) == 0
        && (one.Around == other.Around || other.Around == "");

    [GeneratedRegex(@"\\ |\\fontsize\{[^}]*\}|\s")]
    private static partial Regex Blanks();

    /// <summary>The numbers in a text. A fraction gives two, because each of its parts has a box.</summary>
    static IEnumerable<string> Numbers(string text) => Number().Matches(text.Replace('−', '-')).Select(match => match.Value);

    [GeneratedRegex(@"(?<![\d)])-?\d+(\.\d+)?")]
    private static partial Regex Number();

    /// <summary>What is drawn, shaded, set or put in order counts by its numbers; fractions among them by their value.</summary>
    static bool InOrder(IEnumerable<string> right, List<string> answers)
    {
        const double rounding = 1e-9;
        List<double> wanted = [.. right.Select(text => NumberText.Read(text) ?? double.NaN)];
        if (wanted.Count == 0)
            return false;
        List<double?> values =
        [
            .. answers.SelectMany(answer => answer.Split(", ")).Select(answer => ChoiceNumber.Read(answer)?.Value.AsDouble),
        ];
        if (values.Count != wanted.Count)
            values = [.. answers.SelectMany(Numbers).Select(NumberText.Read)];
        return values.Count == wanted.Count
            && values.Zip(wanted).All(pair => pair.First is { } value && Math.Abs(value - pair.Second) < rounding);
    }
}
