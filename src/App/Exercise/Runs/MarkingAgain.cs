namespace Vantoq.App;

/// <summary>
/// Marks stored answers again, by nothing but the question's number, its drawn values and what was given. Each question comes into the room for a moment
/// and takes its answer, so that it is marked as every other one.
/// </summary>
/// <param name="room">A question area that nobody sees.</param>
public sealed class MarkingAgain(TheMain room)
{
    /// <summary>Whether the answer is right, in whichever language it was given. Null if the question or the choice is gone: then the old mark stays.</summary>
    public bool? IsRight(AnsweredQuestion answer)
    {
        var inArabic = Language.In(true, () => Find(answer));
        return inArabic == true ? true : Language.In(false, () => Find(answer)) ?? inArabic;
    }

    bool? Find(AnsweredQuestion answer)
    {
        try
        {
            room.ShowAlone(answer.Number, answer.State, answer.Drawn, answer.Method);
            // some answer methods accept whatever is finished, so one that isn't the question's own could call anything right
            if (!room.MethodsFor(answer.Number).Contains(answer.Method))
                return null;
            var method = room.currentAnswer!;
            method.setStudentAnswer(answer.Given);
            return method.getResult() ? true
                : method is ChoiceAnswer choice && !IsOffered(choice, answer.Given) ? null
                : false;
        }
        catch (Exception e)
        {
            Log.Warning($"Question {answer.Number} can't be marked again: {e.Message}");
            return null;
        }
    }

    bool IsOffered(ChoiceAnswer choice, string given) =>
        NoAnswer.Is(given) || given.Split('!').All(choice.StoredChoices(room.currentQuestion!).Contains);
}
