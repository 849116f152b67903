/*
 * Sends one of three sample requests at the press of a button and lists the rows that come back.
 * Open builds the popup, and each request button gives FetchRows a method that starts the request
 * and Show, which displays the rows. The requests run under the current user's account, and saving
 * and reading practices draw on the same sample, so both name the same type and grade.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that sends sample requests and shows the replies, to check whether a server answers as the program expects.</summary>
public sealed class QuestionsGUI(ErrorProvider loadingPanel)
{
    const int MaxRows = 12;
    /// <summary>
    /// Read anew at each use, so a request takes the account that is current when it is built.
    /// </summary>
    static AS_AccountInfo Me => CurrentUser.Account;

    /// <summary>A practice to save as a test: a single question with a wrong answer, which earns no points.</summary>
    static PracticeRecord SamplePractice =>
        new(
            Support.SenderIdOf(Me),
            PracticeType.QuestionCheck,
            Grade: 0,
            Score: 0,
            QuestionCount: 1,
            RightAnswerCount: 0,
            DurationSeconds: 10
        )
        {
            Answers = [new(58, DrawnValues: "1", PupilAnswer: "0", RightAnswer: "1", IsRight: false, AnswerMethod: 1)],
        };

    public void Open()
    {
        // Declared before it is assigned because the Close button's lambda captures it; the lambda
        // reads it only when pressed, after Popup.Show has returned.
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "TryRequests",
                null,
                SecondaryButton("ReadAccounts", () => loadingPanel.FetchRows(ReadAccounts, Show)),
                SecondaryButton("SavePractice", () => loadingPanel.FetchRows(SavePractice, Show)),
                SecondaryButton("ReadPractices", () => loadingPanel.FetchRows(ReadPractices, Show)),
                TextButton("Close", () => Close(popup)).AsCancel()
            )
        );
    }

    static void ReadAccounts(ReplyRows rows, Action<string> callback) =>
        QuestionsController.TryToGetQuestions2(Me, "accounts", "id,username,country,acctype", Conditions.AllFamilies, rows, callback);

    static void SavePractice(ReplyRows rows, Action<string> callback) =>
        ExerciseController.TryToAddExerciseResult(
            Me,
            SamplePractice.SummaryRow,
            SamplePractice.AnswerRows,
            "",
            Me["id"] ?? "",
            rows,
            callback
        );

    static void ReadPractices(ReplyRows rows, Action<string> callback) =>
        ExerciseController.TryToGetExerciseResult(
            Me,
            Me["id"] ?? "",
            "0",
            NumberText.Format((int)SamplePractice.Type),
            NumberText.Format(SamplePractice.Grade),
            rows,
            callback
        );

    static void Show(ReplyRows rows)
    {
        // The invisible marks isolate each row as left-to-right, so Arabic cells can't reorder the
        // columns. Of 20 rows, 12 are listed, while the title still says 20.
        var lines = rows.Take(MaxRows).Select(row => $"\u2066{string.Join(" | ", row)}\u2069");
        Popup.Show(MessagePopup(Terms.Format("Rows_read", NumberText.Format(rows.Count)), string.Join('\n', lines)));
    }
}
