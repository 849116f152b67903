using System.Text.RegularExpressions;
using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.Checks;

/// <summary>
/// Finds out whether a question works, whatever it draws: it has a right answer that pupils can give, and a stored instance comes back as it was. Its texts
/// may still be missing.
/// </summary>
public static partial class QuestionCheck
{
    /// <summary>The first fault of each variant. The ids of the ways to answer stand in one text, "1,5", and take turns.</summary>
    public static List<string> Of(Func<Question> build, string ways, int draws)
    {
        try
        {
            var (entry, each) = (build(), ways.Split(','));
            return
            [
                .. from state in Enumerable.Range(1, entry.numofstates)
                let fault = Enumerable
                    .Range(0, draws)
                    .Select(i => Fault(entry, state, each[i % each.Length]))
                    .FirstOrDefault(fault => fault != null)
                where fault != null
                select $"variant {state}: {fault}",
            ];
        }
        catch (Exception e)
        {
            return [$"it can't be built: {Told(e)}"];
        }
    }

    /// <summary>
    /// A fault in the content has a message for the writer who can mend it. Any other exception is a fault of the program, and comes with its stack
    /// trace.
    /// </summary>
    public static string Told(Exception e) =>
        e is FormatException or InvalidDataException or NothingFitsException ? e.Message : e.ToString();

    static string? Fault(Question entry, int state, string id)
    {
        try
        {
            var way = int.Parse(id, NumberText.Culture);
            var drawn = GeneratedQuestion.Of(entry, state, way: way);
            drawn.Question.fixAnswerWay(All[way]()); // the way to answer gets its settings from the question
            var open = drawn.Choices.Append(drawn.RightAnswer).Concat(drawn.Labels).FirstOrDefault(text => text.Contains('@'));
            if (open != null)
                return $"\"{open}\" is not filled";
            if (drawn.RightAnswer == "")
                return "there is no right answer";
            // things to put in order have values that nobody sees
            if (way != Order && drawn.Choices.Append(drawn.RightAnswer).FirstOrDefault(Endless().IsMatch) is { } endless)
                return $"nobody would give or choose {endless}";
            if (way is Choose or ChooseFormula or Either)
            {
                if (!drawn.Choices.Contains(drawn.RightAnswer))
                    return $"{drawn.RightAnswer} is not among {string.Join(" | ", drawn.Choices)}";
                if (drawn.Choices.Distinct().Count() < drawn.Choices.Count)
                    return $"equal choices: {string.Join(" | ", drawn.Choices)}";
            }
            if (NotAccepted(drawn, way) is { } refused)
                return refused;
            var again = GeneratedQuestion.Of(entry, state, drawn.Stored, way);
            var (row, next) = (string.Join('!', drawn.Stored), string.Join('!', again.Stored));
            if (next != row)
                return $"{row} is {next} when it is stored again";
            return Seen(again) == Seen(drawn) ? null : $"{row} comes back as {Seen(again)}, not {Seen(drawn)}";
        }
        catch (Exception e)
        {
            return Told(e);
        }
    }

    [GeneratedRegex(@"\.0*[1-9]\d{4}|\dE[+-]?\d|NaN|∞|\bInfinity\b|\d:-\d")]
    private static partial Regex Endless();

    /// <summary>What counts as right must be accepted when a pupil types it.</summary>
    static string? NotAccepted(GeneratedQuestion drawn, int way)
    {
        var (question, right) = (drawn.Question, drawn.RightAnswer);
        var parts = right.Split('!');
        if (way == Write && right.Split(@"\ \ \")[0].IndexOfAny(['!', '?', '^', '\\', '{']) >= 0)
            return $"nobody can type {right}";
        if (way is Fill or FillWhere or FillInAnyOrder && parts.Length != question.answerNum)
            return $"{question.answerNum} boxes can't hold {right}";
        if (way == FillWhere && BoxConditions.Judge(question.correctAnswer, parts) is { IsRight: false } verdict)
            return $"the example {right} breaks {question.correctAnswer} ({string.Join(", ", verdict.Boxes)})";
        return null;
    }

    static string Seen(GeneratedQuestion q) => string.Join(" | ", [q.Text, q.RightAnswer, .. q.Labels, .. q.Choices.Order()]);
}
