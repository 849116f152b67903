namespace Vantoq.Questions;

/// <summary>
/// The screen that shows a question: an exercise, an exam or a preview. Questions and answer methods use its widgets. The widgets are null
/// where questions are only generated and marked, without a window.
/// </summary>
public interface IQuestionScreen
{
    /// <summary>The screen that is open now, if any.</summary>
    static IQuestionScreen? Current { get; set; }

    /// <summary>The question that is shown now, or null.</summary>
    Question? Question { get; }
    FatherOfTheAnswer? AnswerMethod { get; }

    /// <summary>Whether the screen replays a stored answer. Questions are then restored even if their definition has changed since.</summary>
    bool IsReplay { get; }

    /// <summary>Identifies the current question in messages to the support team.</summary>
    string Reference { get; }

    /// <summary>Removes the question from the screen, and resets and hides the shared widgets.</summary>
    void Clear(SceneObject? figures);

    /// <summary>
    /// Called when Enter is pressed in an answer box. Moves the focus to the next empty box. If the answer needs no further box, presses or focuses
    /// the button that continues.
    /// </summary>
    void AdvanceFrom(InputField box);

    /// <summary>
    /// Focuses the next empty answer box after the given one or, if there is none, the nearest before it: in written arithmetic, some pupils write a
    /// number from the left. Returns false if every box is filled.
    /// </summary>
    bool FocusEmptyBox(InputField? previousBox = null);

    // ---- shared widgets, which each question configures for itself

    /// <summary>The container for widgets that a question or an answer method creates.</summary>
    SceneObject? AnswerArea { get; }
    AnswerButtonsGUI? Choices { get; }

    /// <summary>The field in which the pupil types the answer. For a stored answer, it shows the right answer.</summary>
    InputField? UpperAnswerField { get; }

    /// <summary>The field that shows the right answer after a wrong one. For a stored answer, it shows the pupil's answer.</summary>
    InputField? LowerAnswerField { get; }
    SquaredPaper? SquaredPaper { get; }

    /// <summary>Two tables with the given number of columns: one for the pupil's answers, and one that shows the right answers.</summary>
    (NumberTable? PupilTable, NumberTable? RightAnswerTable) GetTables(int columnCount);
}
