namespace Vantoq.App;

// What happens when the main button is pressed.
public sealed partial class TheMain
{
    const double FeedbackTime = 1;
    readonly List<string> details = [];
    string lastMessage = "";
    /// <summary>The pupil has seen that the answer was wrong. The next press goes on, unless the answer has been put right.</summary>
    bool okToGoAfterWrong;

    public void nextButton() => activeMode.goToNextQuestion();
    public void backQuestion() => activeMode.goToBackQuestion();

    /// <summary>Marks the answer on the screen, tells the pupil, and goes on by itself when it was right.</summary>
    public IEnumerable<Wait> displayQuewstionResultThenGoNext()
    {
        if (settings.showReport)
        {
            currentDisplayesQIndex++;
            display(false);
            yield break;
        }
        if (currentQuestion == null || Mark() is not { } isRight)
        {
            goToNextQuestion();
            yield break;
        }
        nextButt.Interactable = false;
        solutionBtn.Active = false;
        correctUI.FadeIn(isRight, changeMessage(isRight));
        yield return Wait.Seconds(FeedbackTime);
        correctUI.FadeOut();
        if (isRight) { goToNextQuestion(); yield break; }
        okToGoAfterWrong = true;
        NextTerm = "NextQuestion";
        OfferSolution();
        nextButt.Interactable = true;
        nextButt.TakeFocus();
    }

    /// <summary>Nothing, where the pupil only goes on from an answer that stayed wrong, or where marking fails.</summary>
    bool? Mark()
    {
        var answer = "";
        bool isRight;
        try { isRight = currentAnswer!.checkResult(ref answer); }
        catch (Exception e)
        {
            activeMode.sendErrorToDatabase(e, $"{value}_{currentQuestion!.getState()}");
            return null;
        }
        if (!isRight && okToGoAfterWrong) return null;
        if (isRight) numberOfCorrectAnswer++;
        progress.Mark(numberOfAnsweredQuestion - 1, isRight);
        details.Add(DetailsRow(answer, isRight));
        return isRight;
    }

    /// <summary>As results keep an answer. Both right answers of a question that has two are named; the question itself stays as it is.</summary>
    string DetailsRow(string answer, bool isRight)
    {
        var question = currentQuestion!;
        var hasTwo = question is { answerNum: 2, theSecondCorrectAnswer: not "" } && currentAnswer is not TextBoxPrefabRelativeAnswer;
        var right = hasTwo ? $"{question.theCorrectAnswer}!{question.theSecondCorrectAnswer}" : question.theCorrectAnswer;
        return ValueList.Row(value, string.Join('!', question.getValues().Append(NumberText.Of(question.getState()))),
            answer == "" ? getTranslatedTerm("NoAnswer") : answer, right, isRight, selectedAnswer);
    }

    /// <summary>Praise grows with the share of right answers. No message comes twice in a row.</summary>
    string changeMessage(bool isRight)
    {
        double asked = settings.numberOfExerciseQuestions, done = numberOfAnsweredQuestion, share = numberOfCorrectAnswer / done;
        var messages = !isRight ? wrongAnsMsg : done <= .3 * asked || share < .5 ? lowestAnsMsg : done <= .6 * asked || share < .8 ? middleAnsMsg : highestAnsMsg;
        if (messages.Count == 0) return Localised.Words(isRight ? "RightAnswer" : "WrongAnswer");
        return lastMessage = Chance.One(messages.Count > 1 ? messages.FindAll(message => message != lastMessage) : messages);
    }
}
