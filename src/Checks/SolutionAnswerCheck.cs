using System.Text.RegularExpressions;
// the ids of the answer methods, such as Circle and DrawLine
using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.Checks;

/// <summary>Checks the final answer of a worked solution against its question, as if a pupil had given it.</summary>
static partial class SolutionAnswerCheck
{
    public static bool IsRight(GeneratedQuestion instance, List<string> answers)
    {
        if (
            instance.Question.answerMethodIds.FirstOrDefault() is var answerMethodId
            && IsRightDrawing(answerMethodId, instance, string.Join(' ', answers)) is { } isRight
        )
            return isRight;
        if (instance.Question.OffersChoices && instance.Choices.Count > 0)
            return IsRightChoice(instance, string.Join(", ", answers))
                || (answers.Count > 1 && IsRightChoice(instance, string.Concat(answers)))
                || AreBothRightChoices(instance, answers);
        var rightAnswers = instance.RightAnswer.Split('!');
        if (instance.IsRight(string.Join('!', answers)))
            return true;
        if (
            instance.Question is SortingQuestion sorting
            && IsSameText(string.Join(", ", sorting.ItemTextsInOrder), string.Join(", ", answers))
        )
            return true;
        List<string> numbers = [.. answers.SelectMany(NumbersIn)];
        if (numbers.Count == rightAnswers.Length && instance.IsRight(string.Join('!', numbers)))
            return true;
        if (answerMethodId != Circle)
            return HasSameNumbers(rightAnswers.SelectMany(NumbersIn), answers);
        List<int> rightIndexes = [.. rightAnswers.Select(index => int.Parse(index, NumberText.Culture))];
        return HasSameNumbers(rightIndexes.Select(index => $"{index + 1}"), answers)
            || string.Join(", ", rightIndexes.Select(index => instance.Labels.ElementAtOrDefault(index))) == string.Join(", ", answers);
    }

    /// <summary>
    /// Whether the solution's answer is the right drawing; null if pupils don't draw the answer, or if it can't be checked as a drawing. Solutions
    /// write a drawing as a text: the corners of a shape, the centre and radius of a circle, two points of a line, or a range such as "x ≤ 3". A
    /// region is written as its sign, such as "≤", two points of its edge and one point inside.
    /// </summary>
    static bool? IsRightDrawing(int answerMethodId, GeneratedQuestion instance, string answer)
    {
        var question = instance.Question;
        return answerMethodId switch
        {
            MoveShape => GridGeometry.IsSamePolygon(PointsIn(answer), GridGeometry.ParsePoints(string.Join('!', question.answerValue))),
            MarkOnLine when !instance.RightAnswer.Contains('^') => IsRightMark(instance, answer), // an answer such as "2^5" is a fraction that pupils type below a mark
            DrawLine => PointsIn(answer) is { Count: 2 } points
                && GridGeometry.IsSameLine(points, GridGeometry.ParsePoints(instance.RightAnswer)),
            // solution1, solution2 and solution3 are the x and y of the circle's centre, and the radius
            DrawCircle => string.Join(',', NumbersIn(answer)) == $"{question.solution1},{question.solution2},{question.solution3}",
            MarkRange => NonRangeCharacterPattern().Replace(ReplaceTexSigns(answer), "")
                == string.Concat(instance.RightAnswer.Split('!').Chunk(2).Select(FormatRange)),
            ShadeRegion => PointsIn(answer) is [var firstPoint, var secondPoint, var insidePoint]
                && new HalfPlane([firstPoint, secondPoint], Questions.LineSide.None, ReplaceTexSigns(answer).IndexOfAny(['≤', '≥']) < 0)
                    is var halfPlane
                && (halfPlane with { Side = halfPlane.SideContaining(insidePoint) }).IsSameAs(
                    HalfPlane.ParseCorrectAnswer(instance.RightAnswer)
                ),
            _ => null,
        };
    }

    static bool? IsRightMark(GeneratedQuestion instance, string answer)
    {
        if (instance.Question.propertiesHolder.GetValueOrDefault(MarkOnLine) is not NumberLineAnswerProperties numberLine)
            return null;
        return ChoiceNumber.Parse(answer) is { } number
            ? MatchesMark(NumberScale.FromSettings(numberLine), NumberText.Format(number.Value.AsDouble), instance.RightAnswer)
            : null;
    }

    /// <summary>
    /// Whether an answer is the right mark on a number line. A number between two marks is wrong, because pupils can only choose marks.
    /// </summary>
    static bool MatchesMark(NumberScale scale, string answer, string rightAnswer) =>
        scale.PositionOf(answer) is { } markIndex && markIndex == Math.Round(markIndex) && scale.IsRight((int)markIndex, rightAnswer);

    /// <summary>The points in an answer: each pair of numbers is one point.</summary>
    static List<Vec> PointsIn(string answer) =>
        [
            .. NumbersIn(answer)
                .Select(number => NumberText.ParseOrNull(number)!.Value)
                .Chunk(2)
                .Where(pair => pair.Length == 2)
                .Select(pair => new Vec(pair[0], pair[1])),
        ];

    static string ReplaceTexSigns(string answer) =>
        answer.Replace(@"\leq", "≤").Replace(@"\geq", "≥").Replace(@"\less", "<").Replace(@"\gtr", ">");

    /// <summary>
    /// Writes a stored range with signs: "C,2" and "C,5" become "2≤≤5", for 2 ≤ x ≤ 5. "C" stands for a closed end, "O" for an open one.
    /// </summary>
    static string FormatRange(string[] storedEnds)
    {
        // At: the number at which the range ends, or "-inf" or "+inf"
        var ends = storedEnds.Select(endText => endText.Split(',')).Select(fields => (IsOpen: fields[0] == "O", At: fields[1])).ToList();
        if (ends[0].At == "-inf")
            return (ends[1].IsOpen ? "<" : "≤") + ends[1].At;
        if (ends[1].At == "+inf")
            return (ends[0].IsOpen ? ">" : "≥") + ends[0].At;
        return $"{ends[0].At}{(ends[0].IsOpen ? "<" : "≤")}{(ends[1].IsOpen ? "<" : "≤")}{ends[1].At}";
    }

    /// <summary>Matches everything except the numbers and signs of a range.</summary>
    [GeneratedRegex(@"[^-\d.<>≤≥]")]
    private static partial Regex NonRangeCharacterPattern();

    /// <summary>Whether the solution names both right choices of a question that has two.</summary>
    static bool AreBothRightChoices(GeneratedQuestion instance, List<string> answers) =>
        answers is [var firstAnswer, var secondAnswer]
        && IsRightChoice(instance, firstAnswer)
        && secondAnswer == instance.Question.theSecondCorrectAnswer;

    /// <summary>Whether the answer is the right choice. The choice is found by its text, or by its value if only one choice has that value.</summary>
    static bool IsRightChoice(GeneratedQuestion instance, string answer)
    {
        if (instance.Choices.Find(choice => IsSameText(choice, answer)) is { } matchingChoice)
            return matchingChoice == instance.RightAnswer;
        return instance.Choices.FindAll(choice => HasSameValue(choice, answer)) is [var equalChoice] && equalChoice == instance.RightAnswer;
    }

    static bool IsSameText(string choice, string answer) =>
        string.Equals(Normalise(choice), Normalise(answer), StringComparison.OrdinalIgnoreCase);

    /// <summary>Removes spaces and font sizes, and replaces \times by ×, so that choices and answers can be compared.</summary>
    static string Normalise(string text) => SpacingPattern().Replace(text, "").Replace(@"\times", "×");

    static bool HasSameValue(string choice, string answer) =>
        ChoiceNumber.Parse(choice) is { } choiceNumber
        && ChoiceNumber.Parse(answer) is { } answerNumber
        && choiceNumber.Value.CompareTo(answerNumber.Value) == 0
        && (choiceNumber.SurroundingText == answerNumber.SurroundingText || answerNumber.SurroundingText == "");

    [GeneratedRegex(@"\\ |\\fontsize\{[^}]*\}|\s")]
    private static partial Regex SpacingPattern();

    /// <summary>The numbers in a text. A fraction gives two numbers, because pupils type them into two boxes.</summary>
    static IEnumerable<string> NumbersIn(string text) => NumberPattern().Matches(text.Replace('−', '-')).Select(match => match.Value);

    [GeneratedRegex(@"(?<![\d)])-?\d+(\.\d+)?")]
    private static partial Regex NumberPattern();

    /// <summary>
    /// Whether the answers contain exactly these numbers in this order. A fraction such as 1/2 counts as 0.5, or as the numbers 1 and 2 if there
    /// would be too few numbers otherwise.
    /// </summary>
    static bool HasSameNumbers(IEnumerable<string> rightNumbers, List<string> answers)
    {
        const double tolerance = 1e-9;
        List<double> rightValues = [.. rightNumbers.Select(text => NumberText.ParseOrNull(text) ?? double.NaN)];
        if (rightValues.Count == 0)
            return false;
        List<double?> answerValues =
        [
            .. answers.SelectMany(answer => answer.Split(", ")).Select(answer => ChoiceNumber.Parse(answer)?.Value.AsDouble),
        ];
        if (answerValues.Count != rightValues.Count)
            answerValues = [.. answers.SelectMany(NumbersIn).Select(NumberText.ParseOrNull)];
        return answerValues.Count == rightValues.Count
            && answerValues.Zip(rightValues).All(pair => pair.First is { } value && Math.Abs(value - pair.Second) < tolerance);
    }
}
