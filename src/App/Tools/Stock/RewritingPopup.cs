/*
 * Asks for a source file and the names of shared lists, and has BankSourceRewriter turn them into
 * two text files in the tool folder. Open shows the popup, and RewriteFile runs once the entries
 * are valid and the popup is closed. ToolFolder reports the written files or a failure.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that asks for a file with a question bank's source code, and writes the rewritten code to new files.</summary>
static class RewritingPopup
{
    public static void Open()
    {
        // Only the file is required. Without list names, the rewriter gets an empty array.
        InputField fileInput = CreateCodeInput("file").Required(),
            listNamesInput = CreateCodeInput("lists");
        fileInput.Value = Path.Combine(ToolFolder.FolderPath, "orvyQuestonsFunc.txt");
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "RewriteBank",
                null,
                FormField("SourceFile", fileInput),
                FormField("SharedLists", listNamesInput),
                PrimaryButton("Rewrite", CloseAndRewrite),
                SecondaryButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void CloseAndRewrite()
        {
            if (!Validator.ValidateAll(popup))
                return;
            Close(popup);
            // Empty parts are removed, so "a, b" gives "a" and "b" although it has two separators
            // in a row.
            RewriteFile(fileInput.Value.Trim(), listNamesInput.Value.Split([',', ' ', '،'], StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>Creates an input for a path or for names in code, which run from left to right.</summary>
    static InputField CreateCodeInput(string name) => TextInput(name).Configure(field => field.IsRightToLeft = false);

    static void RewriteFile(string sourceFile, string[] sharedListNames)
    {
        // Drops folder and extension: "bank.txt" leads to "bank-blocks.txt" and
        // "bank-functions.txt". Existing files with these names are overwritten.
        var sourceName = Path.GetFileNameWithoutExtension(sourceFile);
        var (blocksFile, functionsFile) = ($"{sourceName}-blocks.txt", $"{sourceName}-functions.txt");
        ToolFolder.TryFileAction(
            () =>
            {
                var rewriter = new BankSourceRewriter(File.ReadAllText(sourceFile), sharedListNames);
                File.WriteAllText(ToolFolder.PathOf(blocksFile), rewriter.CreateQuestionBlocks());
                File.WriteAllText(ToolFolder.PathOf(functionsFile), rewriter.CreateSharedFunctions());
            },
            () => ToolFolder.ShowWrittenFiles([blocksFile, functionsFile])
        );
    }
}
