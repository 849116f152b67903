using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup that shows a text as an exercise would: with line breaks and formulas, and with random numbers
/// for "@x0@" to "@x3@". The user enters a text, or keys of texts, of which each press shows the next one.
/// </summary>
public sealed class TexTextVisualizer(ErrorProvider loadingPanel)
{
    readonly InputField textInput = new InputField("text")
    {
        Size = (0, 230),
        FontSize = 36,
        TextColour = Colours.Text,
        IsMultiLine = true,
        Placeholder = TextLocaliser.Translate("TryTextHint"),
        IsRightToLeft = Language.IsArabic,
        Components = [new FixingArabicTyping()],
    }.WithFieldStyle();
    readonly ReplyRows solutionRows = [];
    TheMain questionScreen = null!;
    int solutionIndex,
        textIndex;

    public void Open()
    {
        var preview = ExerciseScene.MakePreview(out questionScreen);
        SceneObject popup = null!;
        popup = Popup.Show(
            FullScreenPopup(
                "TryTexts",
                () => Close(popup),
                preview,
                textInput,
                SideBySide(SecondaryButton("Measure", () => LogSizes(preview)), SecondaryButton("NextSolution", ShowSolution)),
                PrimaryButton("Show", ShowText)
            )
        );
    }

    void ShowText()
    {
        try
        {
            questionScreen.ShowSingleQuestion(CreateQuestion());
        }
        catch (Exception e)
        {
            Log.Warning($"A text that was tried out can't be shown: {e}");
            Popup.Show(MessagePopup("ProblemQuestions", e.Message));
        }
    }

    /// <summary>
    /// Creates a question with the entered text. A text with "#" becomes a label, because labels calculate what stands between two "#".
    /// </summary>
    SimpleQuestion CreateQuestion()
    {
        var currentText = GetCurrentText();
        var (questionText, labels) = currentText.Contains('#') ? ("@l0@", [currentText]) : (currentText, new List<string>());
        // four random numbers with their ranges, and the answers "1" to "4", of which the first one is right
        return new(questionText, 4, 1, [new(2, 10), new(2, 10), new(10, 100), new(10, 100)], "1", "2", "3", "4", "", "", labels: labels);
    }

    string GetCurrentText()
    {
        string[] texts =
        [
            .. textInput.Value.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(key => Terms.TryGet(key) ?? ""),
        ];
        return texts.Length == 0 || texts.Contains("") ? textInput.Value : texts[textIndex++ % texts.Length];
    }

    /// <summary>Shows the next of the stored solutions, with the random numbers of the question on the screen.</summary>
    void ShowSolution()
    {
        if (questionScreen.currentQuestion == null)
            ShowText();
        if (solutionRows.Count > 0)
        {
            ShowNextSolution();
            return;
        }
        loadingPanel.Send(
            callback =>
                GeneralModel.generalGet(
                    CurrentUser.Account,
                    "SolutionsOfQuestions",
                    "solutionText",
                    Conditions.None,
                    solutionRows,
                    callback,
                    MaintenanceServers.DevelopmentAddress
                ),
            ShowNextSolution
        );

        void ShowNextSolution()
        {
            if (solutionRows.Count == 0)
                return;
            var steps = SolutionText.CreateSteps(solutionRows[solutionIndex++ % solutionRows.Count][0], questionScreen.currentQuestion!);
            QuestionsSolutionPopup.Open(new SceneObject("Nothing"), steps, () => { });
        }
    }

    /// <summary>Writes the sizes of all visible texts and pictures into the log, with the names of the pictures.</summary>
    static void LogSizes(SceneObject preview)
    {
        foreach (var widget in preview.FindAll<SceneObject>(shownOnly: true).Where(widget => widget is Text or Picture))
            LogsHolderMgr.AddLine(
                $"{widget.Path}: {NumberText.Format(widget.Size.X, "0")} × {NumberText.Format(widget.Size.Y, "0")} {(widget as Picture)?.ImageName}"
            );
        LogsHolderMgr.OpenLog();
    }
}
