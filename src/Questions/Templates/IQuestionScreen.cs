namespace Vantoq.Questions;

/// <summary>
/// What questions and answers find on the screen that shows them, whether that is an exercise, an exam or a preview.
/// Its parts are absent where questions are only drawn and marked.
/// </summary>
public interface IQuestionScreen
{
    /// <summary>The screen that is open now, if any.</summary>
    static IQuestionScreen? Current { get; set; }

    /// <summary>What is asked now, and how it is answered.</summary>
    Question? Question { get; }
    FatherOfTheAnswer? AnswerMethod { get; }

    /// <summary>The screen shows a stored answer again. Questions are restored then even if they ask for something else by now.</summary>
    bool IsReplay { get; }

    /// <summary>How messages to the support team name the current question.</summary>
    string Reference { get; }

    /// <summary>Empties the screen and puts its shared parts back into their neutral state, hidden.</summary>
    void Clear(SceneObject? figures);

    /// <summary>Moves on to the next empty box, and after the last one presses the button that goes on.</summary>
    void GoOnFrom(InputField box);

    /// <summary>Moves to the next empty box after the given one; after the last one it begins again. False if every box is filled.</summary>
    bool FocusEmptyBox(InputField? after = null);

    // ---- shared parts; each question changes them as it likes

    /// <summary>Holds the widgets that a question or an answer builds.</summary>
    SceneObject? AnswerArea { get; }
    AnswerButtonsGUI? Choices { get; }

    /// <summary>A field for the pupil's answer, and one for the right one.</summary>
    InputField? TypedAnswer { get; }
    InputField? RightAnswer { get; }
    SquaredPaper? Paper { get; }

    /// <summary>A table with so many columns, and the one that shows its right answers.</summary>
    (NumberTable? Pupils, NumberTable? Right) Tables(int columns);
}
