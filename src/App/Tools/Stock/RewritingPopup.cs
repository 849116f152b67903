using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>A popup that asks for a file with a question bank's source code, and writes the rewritten code to new files.</summary>
static class RewritingPopup
{
    public static void Open()
    {
        InputField fileInput = CreateCodeInput("file").Required(),
            listsInput = CreateCodeInput("lists");
        fileInput.Value = Path.Combine(ToolFolder.FolderPath, "orvyQuestonsFunc.txt");
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "RewriteBank",
                null,
                FormField("SourceFile", fileInput),
                FormField("SharedLists", listsInput),
                PrimaryButton("Rewrite", CloseAndRewrite),
                SecondaryButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void CloseAndRewrite()
        {
            if (!Validator.ValidateAll(popup))
                return;
            Close(popup);
            Rewrite(fileInput.Value.Trim(), listsInput.Value.Split([',', ' ', '،'], StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>Creates an input for a path or for names in code, which run from left to right.</summary>
    static InputField CreateCodeInput(string name) => TextInput(name).Configure(field => field.IsRightToLeft = false);

    static void Rewrite(string sourceFile, string[] sharedLists)
    {
        var name = Path.GetFileNameWithoutExtension(sourceFile);
        var (blocksFile, functionsFile) = ($"{name}-blocks.txt", $"{name}-functions.txt");
        ToolFolder.TryFileAction(
            () =>
            {
                var rewriter = new BankSourceRewriter(File.ReadAllText(sourceFile), sharedLists);
                File.WriteAllText(ToolFolder.PathOf(blocksFile), rewriter.CreateQuestionBlocks());
                File.WriteAllText(ToolFolder.PathOf(functionsFile), rewriter.CreateSharedFunctions());
            },
            () => ToolFolder.ShowFiles([blocksFile, functionsFile])
        );
    }
}
