using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Shows a text exactly as the exercise would: with its line breaks and formulas, and with drawn numbers for "@x0@" to "@x3@". The keys of texts
/// can stand for them; then each press shows the next one.
/// </summary>
public sealed class TexTextVisualizer(ErrorProvider panel)
{
    readonly InputField text = new InputField("text")
    {
        Size = (0, 230),
        FontSize = 36,
        TextColour = Colours.Text,
        MultiLine = true,
        Hint = Localised.Words("TryTextHint"),
        RightToLeft = Language.IsArabic,
        Components = [new FixingArabicTyping()],
    }.AsField();
    readonly ReplyRows solutions = [];
    TheMain main = null!;
    int next,
        nextKey;

    public void Open()
    {
        var room = ExerciseScene.MakePreview(out main);
        SceneObject sheet = null!;
        sheet = Popup.Show(
            Sheet(
                "TryTexts",
                () => Close(sheet),
                room,
                text,
                Beside(SecondButton("Measure", () => Measure(room)), SecondButton("NextSolution", ShowSolution)),
                MainButton("Show", Show)
            )
        );
    }

    void Show()
    {
        try
        {
            main.ShowAlone(Question());
        }
        catch (Exception e)
        {
            Log.Warning($"A text that was tried out can't be shown: {e}");
            Popup.Show(Message("ProblemQuestions", e.Message));
        }
    }

    /// <summary>Between two "#" stands what is worked out, as in a label.</summary>
    SimpleQuestion Question()
    {
        var written = Written();
        var (shown, labels) = written.Contains('#') ? ("@l0@", [written]) : (written, new List<string>());
        return new(shown, 4, 1, [new(2, 10), new(2, 10), new(10, 100), new(10, 100)], "1", "2", "3", "4", "", "", labels: labels);
    }

    string Written()
    {
        string[] texts =
        [
            .. text.Value.Split([' ', ',', '\n'], StringSplitOptions.RemoveEmptyEntries).Select(key => Terms.TryGet(key) ?? ""),
        ];
        return texts.Length == 0 || texts.Contains("") ? text.Value : texts[nextKey++ % texts.Length];
    }

    /// <summary>One stored solution after the other, with the numbers of the text on show.</summary>
    void ShowSolution()
    {
        if (main.currentQuestion == null)
            Show();
        if (solutions.Count > 0)
        {
            ShowNext();
            return;
        }
        panel.Send(
            callback =>
                GeneralModel.generalGet(
                    SignedIn.Account,
                    "SolutionsOfQuestions",
                    "solutionText",
                    Conditions.None,
                    solutions,
                    callback,
                    ToolServers.Development
                ),
            ShowNext
        );

        void ShowNext()
        {
            if (solutions.Count == 0)
                return;
            var steps = SolutionText.Steps(solutions[next++ % solutions.Count][0], main.currentQuestion!);
            QuestionsSolutionPopup.Open(new SceneObject("Nothing"), steps, () => { });
        }
    }

    /// <summary>Writes the sizes of all texts and pictures on show into the log, with the pictures' names.</summary>
    static void Measure(SceneObject room)
    {
        foreach (var one in room.All<SceneObject>(shownOnly: true).Where(one => one is Text or Picture))
            LogsHolderMgr.Write(
                $"{one.Path}: {NumberText.Of(one.Size.X, "0")} × {NumberText.Of(one.Size.Y, "0")} {(one as Picture)?.Source}"
            );
        LogsHolderMgr.OpenLog();
    }
}
