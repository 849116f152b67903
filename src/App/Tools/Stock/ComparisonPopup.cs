using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup that compares the program's questions with those of the server and with a saved earlier state, and shows to which files the results were
/// written.
/// </summary>
public sealed class ComparisonPopup(ErrorProvider loadingPanel)
{
    public void Open()
    {
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "CompareQuestions",
                null,
                PrimaryButton("CompareWithSaved", () => ReadAndRun(comparison => comparison.Compare()))
                    .Configure(button => button.Interactable = QuestionComparison.HasSavedFiles),
                SecondaryButton("SaveToCompare", () => ReadAndRun(comparison => comparison.Save())),
                SecondaryButton("FindUnknownToServer", () => FetchQuestions(FindMissingOnServer)),
                TextButton("Close", () => Close(popup)).AsCancel()
            )
        );

        void ReadAndRun(Action<QuestionComparison> action) =>
            FetchQuestions(
                (comparison, rows) =>
                    loadingPanel.RunWithLoadingPanel(comparison.ReadDefinitions(rows), () =>
                        ToolFolder.TryFileAction(() => action(comparison), () => ShowFiles(comparison))
                    )
            );
        void FindMissingOnServer(QuestionComparison comparison, ReplyRows rows) =>
            ToolFolder.TryFileAction(() => comparison.FindMissingOnServer(rows), () => ShowFiles(comparison));
        void ShowFiles(QuestionComparison comparison)
        {
            Close(popup);
            ToolFolder.ShowWrittenFiles(
                comparison.WrittenFiles.Select(writtenFile => $"{writtenFile.File}: {NumberText.Format(writtenFile.Count)}")
            );
        }
    }

    void FetchQuestions(Action<QuestionComparison, ReplyRows> onFetched) =>
        loadingPanel.FetchRows(
            (rows, callback) =>
                AS_MySQLFieldMethods.TryToGetAllQuestions(CurrentUser.Account, rows, callback, MaintenanceServers.DevelopmentAddress),
            rows => onFetched(new(), rows)
        );
}
