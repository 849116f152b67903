using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Asks the server for its questions, compares the program's with them and with an earlier state, and says in which files the results lie.</summary>
public sealed class ComparisonPopup(ErrorProvider panel)
{
    public void Open()
    {
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "CompareQuestions",
                null,
                MainButton("CompareWithSaved", () => Start(comparison => comparison.Compare()))
                    .With(button => button.Interactable = QuestionComparison.HasSaved),
                SecondButton("SaveToCompare", () => Start(comparison => comparison.Save())),
                SecondButton("FindUnknownToServer", () => Ask(FindUnknown)),
                QuietButton("Close", () => Close(popup)).AsCancel()
            )
        );

        void Start(Action<QuestionComparison> end) =>
            Ask(
                (comparison, rows) => panel.Wait(comparison.Read(rows), () => ToolFolder.Try(() => end(comparison), () => Tell(comparison)))
            );
        void FindUnknown(QuestionComparison comparison, ReplyRows rows) =>
            ToolFolder.Try(() => comparison.FindUnknown(rows), () => Tell(comparison));
        void Tell(QuestionComparison comparison)
        {
            Close(popup);
            ToolFolder.Tell(comparison.Written.Select(one => $"{one.File}: {NumberText.Of(one.Count)}"));
        }
    }

    void Ask(Action<QuestionComparison, ReplyRows> then) =>
        panel.Ask(
            (rows, callback) => AS_MySQLFieldMethods.TryToGetAllQuestions(SignedIn.Account, rows, callback, ToolServers.Development),
            rows => then(new(), rows)
        );
}
