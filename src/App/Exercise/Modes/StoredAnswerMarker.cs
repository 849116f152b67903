namespace Vantoq.App;

/// <summary>
/// Marks stored answers again. Each question is built with its stored numbers in an invisible question area, where the stored answer is entered and
/// marked as usual.
/// </summary>
/// <param name="questionScreen">The controller of the invisible question area.</param>
public sealed class StoredAnswerMarker(TheMain questionScreen)
{
    /// <summary>
    /// Whether the answer is right in Arabic or in English. Null if the answer can't be marked, because the question or the chosen answer no longer
    /// exists.
    /// </summary>
    public bool? IsRight(AnsweredQuestion answer)
    {
        var isRightInArabic = Language.RunIn(true, () => MarkInCurrentLanguage(answer));
        return isRightInArabic == true ? true : Language.RunIn(false, () => MarkInCurrentLanguage(answer)) ?? isRightInArabic;
    }

    bool? MarkInCurrentLanguage(AnsweredQuestion answer)
    {
        try
        {
            questionScreen.ShowSingleQuestion(answer.QuestionId, answer.Variant, answer.DrawnValueList, answer.AnswerMethod);
            // the answer method must belong to the question, because some methods would mark any complete answer as right
            if (!questionScreen.MethodsFor(answer.QuestionId).Contains(answer.AnswerMethod))
                return null;
            var method = questionScreen.currentAnswer!;
            method.setStudentAnswer(answer.PupilAnswer);
            return method.getResult() ? true
                : method is ChoiceAnswer choice && !IsOffered(choice, answer.PupilAnswer) ? null
                : false;
        }
        catch (Exception e)
        {
            Log.Warning($"Question {answer.QuestionId} can't be marked again: {e.Message}");
            return null;
        }
    }

    bool IsOffered(ChoiceAnswer choice, string givenAnswer) =>
        NoAnswer.Is(givenAnswer) || givenAnswer.Split('!').All(choice.StoredChoicesOf(questionScreen.currentQuestion!).Contains);
}
