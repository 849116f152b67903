using System.Text.RegularExpressions;
// the ids of the answer methods, such as Choose and FillWhere, and the functions that create them (Factories)
using static Vantoq.Questions.AnswerMethods;

namespace Vantoq.Checks;

/// <summary>
/// Checks whether a question works with all its random values: pupils can give the right answer, and a stored instance is the same when it is read
/// again. The question's texts aren't checked, and may still be missing.
/// </summary>
public static partial class QuestionCheck
{
    /// <summary>Creates many instances of a question, and returns the first fault of each variant.</summary>
    /// <param name="answerMethodIds">The answer methods to use in turn, as in "1,5".</param>
    public static List<string> FindFaults(Func<Question> createQuestion, string answerMethodIds, int instanceCount)
    {
        try
        {
            var (question, methodIds) = (createQuestion(), answerMethodIds.Split(','));
            return
            [
                .. from variant in Enumerable.Range(1, question.numofstates)
                let fault = Enumerable
                    .Range(0, instanceCount)
                    .Select(i => FindFault(question, variant, methodIds[i % methodIds.Length]))
                    .FirstOrDefault(fault => fault != null)
                where fault != null
                select $"variant {variant}: {fault}",
            ];
        }
        catch (Exception e)
        {
            return [$"it can't be built: {MessageOf(e)}"];
        }
    }

    /// <summary>
    /// The text to show for an exception: only its message if the fault is in the question's content, but also the stack trace for other exceptions.
    /// </summary>
    public static string MessageOf(Exception e) =>
        e is FormatException or InvalidDataException or NoValidValueException ? e.Message : e.ToString();

    /// <summary>Creates one instance with random values, and returns its first fault; null if there is none.</summary>
    static string? FindFault(Question question, int variant, string answerMethodIdText)
    {
        try
        {
            var answerMethodId = int.Parse(answerMethodIdText, NumberText.Culture);
            var instance = GeneratedQuestion.Create(question, variant, answerMethodId: answerMethodId);
            instance.Question.fixAnswerWay(Factories[answerMethodId]()); // lets the question configure the answer method that was just created
            var unfilledText = instance
                .Choices.Append(instance.RightAnswer)
                .Concat(instance.Labels)
                .FirstOrDefault(text => text.Contains('@'));
            if (unfilledText != null)
                return $"\"{unfilledText}\" is not filled";
            if (instance.RightAnswer == "")
                return "there is no right answer";
            // not checked in sorting questions, where pupils don't see the items' values
            if (
                answerMethodId != Order
                && instance.Choices.Append(instance.RightAnswer).FirstOrDefault(UnwritableNumberPattern().IsMatch) is { } unwritableNumber
            )
                return $"nobody would give or choose {unwritableNumber}";
            if (answerMethodId is Choose or ChooseFormula or Either)
            {
                if (!instance.Choices.Contains(instance.RightAnswer))
                    return $"{instance.RightAnswer} is not among {string.Join(" | ", instance.Choices)}";
                if (instance.Choices.Distinct().Count() < instance.Choices.Count)
                    return $"equal choices: {string.Join(" | ", instance.Choices)}";
            }
            if (FindAnswerFault(instance, answerMethodId) is { } answerFault)
                return answerFault;
            var restored = GeneratedQuestion.Create(question, variant, instance.StoredValues, answerMethodId);
            var (storedValues, restoredValues) = (string.Join('!', instance.StoredValues), string.Join('!', restored.StoredValues));
            if (restoredValues != storedValues)
                return $"{storedValues} is {restoredValues} when it is stored again";
            return VisibleContent(restored) == VisibleContent(instance)
                ? null
                : $"{storedValues} comes back as {VisibleContent(restored)}, not {VisibleContent(instance)}";
        }
        catch (Exception e)
        {
            return MessageOf(e);
        }
    }

    /// <summary>Matches numbers that no pupil would write, such as 0.33333, 1E-7, NaN and 3:-2.</summary>
    [GeneratedRegex(@"\.0*[1-9]\d{4}|\dE[+-]?\d|NaN|∞|\bInfinity\b|\d:-\d")]
    private static partial Regex UnwritableNumberPattern();

    /// <summary>Returns a fault if pupils can't type the right answer, or if it breaks the question's own conditions; otherwise null.</summary>
    static string? FindAnswerFault(GeneratedQuestion instance, int answerMethodId)
    {
        var (question, rightAnswer) = (instance.Question, instance.RightAnswer);
        // an answer for several boxes has parts that are separated by "!"
        var parts = rightAnswer.Split('!');
        if (answerMethodId == Write && rightAnswer.Split(@"\ \ \")[0].IndexOfAny(['!', '?', '^', '\\', '{']) >= 0)
            return $"nobody can type {rightAnswer}";
        if (answerMethodId is Fill or FillWhere or FillInAnyOrder && parts.Length != question.answerNum)
            return $"{question.answerNum} boxes can't hold {rightAnswer}";
        if (answerMethodId == FillWhere && BoxConditions.Judge(question.correctAnswer, parts) is { IsRight: false } verdict)
            return $"the example {rightAnswer} breaks {question.correctAnswer} ({string.Join(", ", verdict.Boxes)})";
        return null;
    }

    static string VisibleContent(GeneratedQuestion instance) =>
        string.Join(" | ", [instance.Text, instance.RightAnswer, .. instance.Labels, .. instance.Choices.Order()]);
}
