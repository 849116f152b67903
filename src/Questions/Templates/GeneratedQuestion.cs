namespace Vantoq.Questions;

/// <summary>
/// An instance of a question, generated without a screen: the text that a pupil reads, the labels in the picture or the widget, the answer choices
/// and the right answer.
/// </summary>
public sealed record GeneratedQuestion(
    Question Question,
    string Text,
    List<string> Labels,
    List<string> Choices,
    string RightAnswer,
    List<string> StoredValues,
    IReadOnlyList<double> Variables,
    IReadOnlyList<string?> AdditionalContent
)
{
    /// <summary>Takes the place of a wrong answer in the definitions of questions without answer choices.</summary>
    const string UnusedChoice = ".";

    /// <summary>Marks an answer, which is the text of a choice, a typed text, or the contents of the answer boxes joined with "!".</summary>
    public bool IsRight(string answer) => markBoxes(answer.Split('!'), RightAnswer.Split('!')).IsRight;

    BoxJudge markBoxes = null!;

    /// <summary>Creates the answer method with this id. Returns null if the method needs a screen, such as drawing.</summary>
    static FatherOfTheAnswer? ScreenlessAnswerMethod(int answerMethodId) =>
        AnswerMethods.Factories.GetValueOrDefault(answerMethodId)?.Invoke() is { } method
        && method is ChoiceAnswer or TextBoxAnswerMethod or TextBoxPrefabAnswer
            ? method
            : null;

    /// <summary>
    /// Generates a new instance, or restores a stored one. Without an answer method's id, the first method that suits the question is used.
    /// </summary>
    public static GeneratedQuestion Create(Question definition, int variant = 1, List<string>? storedValues = null, int answerMethodId = 0)
    {
        var question = definition.SelectVariant(variant);
        if (storedValues == null)
            question.getLimitations();
        else
            question.setValues(Topics.ForeignAnswerConverter.ConvertValues(question, [.. storedValues, NumberText.Format(variant)]));
        var answerMethod = ScreenlessAnswerMethod(answerMethodId != 0 ? answerMethodId : question.answerMethodIds.FirstOrDefault());
        if (answerMethodId != 0 || question.answerMethodIds.Count > 0)
            question.fixAnswerWay(answerMethod);
        if (storedValues == null)
            question.RedrawWhileChoicesEqual();
        question.prepareUI(null!);
        var valuesToStore = question.getValues();
        (question.solution1, question.solution2, question.solution3, question.solution4) = ("", "", "", "");
        question.getAnswer();
        question.checkAnswer();
        List<string> choices = [question.solution1, question.solution2, question.solution3, question.solution4];
        if (choices.Contains(UnusedChoice) || answerMethod is TextBoxAnswerMethod)
            choices = []; // pupils draw or type the answer instead of choosing it
        return new(
            question,
            question.ReplacePicturesByWords(question.ShownText).Trim(),
            [.. question.Labels],
            [.. choices.Where(choice => choice != "")],
            question.theCorrectAnswer,
            valuesToStore,
            [.. question.Values],
            [.. question.AdditionalContent]
        )
        {
            markBoxes =
                answerMethod is TextBoxAnswerMethod
                    ? TextBoxAnswerMethod.CreateJudge(question)
                    : (answerMethod as TextBoxPrefabAnswer ?? BoxAnswerMethodOf(question)).CreateJudge(question),
        };
    }

    /// <summary>
    /// Returns the method that marks the question's answer boxes. If the second right answer is a condition such as "@b0@ + @b1@ = 10", the method
    /// tests this condition. Otherwise, the method compares the boxes with the right answers.
    /// </summary>
    static TextBoxPrefabAnswer BoxAnswerMethodOf(Question question) =>
        question.theSecondCorrectAnswer.Contains("b0@") ? new TextBoxPrefabRelativeAnswer() : new TextBoxPrefabAnswer();
}
