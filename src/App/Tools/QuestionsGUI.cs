using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Sends a few requests and shows what comes back, to see whether a server answers as the program expects.</summary>
public sealed class QuestionsGUI(ErrorProvider panel)
{
    const int Shown = 12;
    static AS_AccountInfo Me => SignedIn.Account;

    /// <summary>One question, answered wrongly: it earns nothing.</summary>
    static PracticeRecord Practice =>
        new(Support.AccountId(Me), PracticeType.QuestionCheck, Grade: 0, Score: 0, Questions: 1, Right: 0, Seconds: 10)
        {
            Answers = [new(58, Values: "1", Given: "0", Right: "1", IsRight: false, Method: 1)],
        };

    public void Open()
    {
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "TryRequests",
                null,
                SecondButton("ReadAccounts", () => panel.Ask(ReadAccounts, Show)),
                SecondButton("SavePractice", () => panel.Ask(SavePractice, Show)),
                SecondButton("ReadPractices", () => panel.Ask(ReadPractices, Show)),
                QuietButton("Close", () => Close(popup)).AsCancel()
            )
        );
    }

    static void ReadAccounts(ReplyRows rows, Action<string> callback) =>
        QuestionsController.TryToGetQuestions2(Me, "accounts", "id,username,country,acctype", Conditions.Families, rows, callback);

    static void SavePractice(ReplyRows rows, Action<string> callback) =>
        ExerciseController.TryToAddExerciseResult(Me, Practice.Master, Practice.Details, "", Me["id"] ?? "", rows, callback);

    static void ReadPractices(ReplyRows rows, Action<string> callback) =>
        ExerciseController.TryToGetExerciseResult(Me, Me["id"] ?? "", "0", rows, callback);

    static void Show(ReplyRows rows)
    {
        var first = rows.Take(Shown).Select(row => $"\u2066{string.Join(" | ", row)}\u2069");
        Popup.Show(Message(Terms.Filled("Rows_read", NumberText.Of(rows.Count)), string.Join('\n', first)));
    }
}
