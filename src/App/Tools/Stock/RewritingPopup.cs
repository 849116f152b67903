using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>Asks for a file with a bank's source, and says where its new form lies. The file itself stays as it is.</summary>
static class RewritingPopup
{
    public static void Open()
    {
        InputField file = Code("file").Required(),
            lists = Code("lists");
        file.Value = Path.Combine(ToolFolder.Place, "orvyQuestonsFunc.txt");
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                "RewriteBank",
                null,
                Field("SourceFile", file),
                Field("SharedLists", lists),
                MainButton("Rewrite", Go),
                SecondButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void Go()
        {
            if (!Validator.AllValid(popup))
                return;
            Close(popup);
            Rewrite(file.Value.Trim(), lists.Value.Split([',', ' ', '،'], StringSplitOptions.RemoveEmptyEntries));
        }
    }

    /// <summary>Paths and names in code are read from left to right.</summary>
    static InputField Code(string name) => Entry(name).With(field => field.RightToLeft = false);

    static void Rewrite(string source, string[] lists)
    {
        var name = Path.GetFileNameWithoutExtension(source);
        var (blocks, functions) = ($"{name}-blocks.txt", $"{name}-functions.txt");
        ToolFolder.Try(
            () =>
            {
                var rewriter = new BankSourceRewriter(File.ReadAllText(source), lists);
                File.WriteAllText(ToolFolder.File(blocks), rewriter.Blocks());
                File.WriteAllText(ToolFolder.File(functions), rewriter.Functions());
            },
            () => ToolFolder.Tell([blocks, functions])
        );
    }
}
