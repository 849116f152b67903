namespace Vantoq.App;

/// <summary>
/// Marks stored answers again, by nothing but the question's number, its drawn values and what was given. Each question comes into the room for a moment
/// and takes its answer, so that it is marked as every other one.
/// </summary>
/// <param name="room">A question area that nobody sees.</param>
public sealed class MarkingAgain(TheMain room)
{
    public Finding Find(AnsweredQuestion answer, bool arabic) => Language.In(arabic, () => Find(answer));
    /// <summary>
    /// Somebody wishes for a verdict on what would be left alone. Nobody may know the language in which it was given. What can't be drawn isn't right either:
    /// whoever sends nonsense as a question's values would keep his mark for ever.
    /// </summary>
    public Finding Judge(AnsweredQuestion answer) => Find(answer, arabic: true) == Finding.Right || Find(answer, arabic: false) == Finding.Right ? Finding.Right : Finding.Wrong;

    /// <summary>Another version may see something else as right, and nobody has done anything wrong then.</summary>
    public Finding Compare(AnsweredQuestion answer) => Judge(answer) == Finding.Right ? Finding.Right : Finding.Elsewhere;

    Finding Find(AnsweredQuestion answer)
    {
        try
        {
            room.ShowAlone(answer.Number, answer.State, answer.Drawn, answer.Method);
            // some ways only ask whether something was finished, so another question's way would call anything right
            if (!room.MethodsFor(answer.Number).Contains(answer.Method)) return Finding.NotDrawn;
            var method = room.currentAnswer!;
            method.setStudentAnswer(answer.Given);
            // a text that names all that could be right is no answer: only what can stand on the screen is
            return method.getResult() && IsSame(method, answer.Given) ? Finding.Right
                : method is ChoiceAnswer choice && !IsOffered(choice, answer.Given) ? Finding.NoChoice : Finding.Wrong;
        }
        catch (Exception e)
        {
            Log.Warning($"Question {answer.Number} can't be marked again: {e.Message}");
            return Finding.NotDrawn;
        }
    }
    /// <summary>Whoever chooses several has them in another order on each screen.</summary>
    static bool IsSame(FatherOfTheAnswer taken, string given) => taken.getStuAnswerForDB() is var stored
        && (stored == given || taken is ChoiceAnswer && stored.Split('!').Order().SequenceEqual(given.Split('!').Order()));
    bool IsOffered(ChoiceAnswer choice, string given) => NoAnswer.Is(given) || given.Split('!').All(choice.StoredChoices(room.currentQuestion!).Contains);
}
