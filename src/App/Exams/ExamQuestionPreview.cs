/*
 * Shows one question in a popup and reports changes through two optional callbacks. The
 * constructor builds the controls, and the first frame calls ShowQuestion, which also serves later
 * redraws and changes of method. The current state is in the pick field, which is replaced by a
 * changed copy. A new choice of methods is reported at once through onChanged, but new numbers
 * only when the author keeps them; onNewValues hears of each newly generated set.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// A popup that shows a question as pupils will see it. The exam's author can answer the question, generate new numbers and keep them for the exam,
/// and restrict the answer methods.
/// </summary>
sealed class ExamQuestionPreview
{
    readonly Action<PickedQuestion>? onChanged;
    readonly Action<string>? onNewValues;
    readonly IReadOnlyList<int> allowedMethods;
    readonly IReadOnlyList<string> methodTerms;
    readonly Dropdown methodDropdown;
    readonly TheMain questionScreen;
    readonly Picture popup;
    PickedQuestion pick;

    /// <param name="onChanged">Called with the changed question; null if the preview doesn't change the exam.</param>
    /// <param name="onNewValues">Called with the question's new numbers whenever some were generated.</param>
    public static void Open(PickedQuestion pick, Action<PickedQuestion>? onChanged = null, Action<string>? onNewValues = null) =>
        Popup.Show(new ExamQuestionPreview(pick, onChanged, onNewValues).popup);

    ExamQuestionPreview(PickedQuestion pick, Action<PickedQuestion>? onChanged, Action<string>? onNewValues)
    {
        (this.pick, this.onChanged, this.onNewValues) = (pick, onChanged, onNewValues);
        var question = ExamQuestionPool.Find(pick.QuestionId);
        // Stays empty if the question isn't in the pool. Then there are no method terms, and the
        // dropdown is left out.
        allowedMethods = question?.Methods ?? [];
        methodTerms = AnswerMethodGroups.GroupTermsOf(allowedMethods);
        methodDropdown = DropdownField("way", [TextLocaliser.Translate("AllAnswerWays"), .. methodTerms.Select(TextLocaliser.Translate)]);
        // Index 0 means all methods, so the terms are shifted by one: the second term has index 2.
        // A stored term that isn't offered gives -1 + 1, which is also 0.
        methodDropdown.SelectedIndex = AnswerMethodGroups.GroupTermOfStoredMethods(pick.AnswerMethods) is { } chosenTerm
            ? methodTerms.ToList().IndexOf(chosenTerm) + 1
            : 0;
        // Added after the initial index is set, so that this first selection isn't treated as a
        // change by the author.
        methodDropdown.SelectionChanged.Add(ChangeMethods);
        var previewArea = ExerciseScene.MakePreview(out questionScreen);
        // Without stored numbers it passes null, so new ones are generated and reported to
        // onNewValues.
        previewArea.Attach(new FirstFrameAction(() => ShowQuestion(pick.DrawnValues == "" ? null : pick.DrawnValues.Split('!'))));
        // The dropdown and the button for keeping numbers are added only if onChanged is given,
        // which is why their handlers can call it without a null check. The dropdown also needs at
        // least two groups to choose from.
        popup = FullScreenPopup(
            question?.LessonName ?? "ExamLook",
            ClosePreview,
            previewArea,
            [
                .. CurrentUser.IsStaff
                    ? [Label(TriedQuestion.NameOf(pick.QuestionId, pick.Variant), Sizes.SmallFontSize, Colours.Purple)]
                    : Array.Empty<SceneObject>(),
                .. onChanged == null || methodTerms.Count < 2 ? [] : new[] { methodDropdown },
                SideBySide([
                    SecondaryButton("ExamDrawAnew", () => ShowQuestion(null)),
                    .. onChanged == null ? [] : new[] { SecondaryButton("ExamKeepNumbers", ApplyValues) },
                ]),
                PrimaryButton("Close", ClosePreview).AsCancel(),
            ]
        );
    }

    void ClosePreview() => Close(popup);

    /// <param name="values">The question's numbers; null to generate new ones.</param>
    void ShowQuestion(string[]? values)
    {
        // If the question can't be shown, the error is reported and a message takes the place of
        // the preview.
        try
        {
            questionScreen.ShowSingleQuestion(pick.QuestionId, pick.Variant, values, ChooseMethod());
            if (values == null)
                onNewValues?.Invoke(ShownValues);
        }
        catch (Exception e)
        {
            Support.Report($"Question {pick.QuestionId}_{pick.Variant} can't be shown", "ExamQuestionLook", e);
            ClosePreview();
            Popup.Show(MessagePopup("ExamLook", "CannotShowQuestion", Illustration("books", 170)));
        }
    }

    /// <summary>
    /// Uses the methods stored in the pick, such as "1!5" for 1 and 5, or all allowed ones if none
    /// are stored. Returns 0 if that leaves no method.
    /// </summary>
    int ChooseMethod()
    {
        int[] methods = pick.AnswerMethods == "" ? [.. allowedMethods] : [.. pick.AnswerMethods.Split('!').Select(ReplyRow.ParseInteger)];
        return methods.Length == 0 ? 0 : AnswerMethodGroups.CommonMethodFor(pick.QuestionId, methods);
    }

    /// <summary>
    /// Reads the numbers from the question on screen, so one must have been shown before. Numbers 4
    /// and 9 in variant 1 give "4!9!1".
    /// </summary>
    string ShownValues => string.Join('!', [.. questionScreen.currentQuestion!.getValues(), NumberText.Format(pick.Variant)]);

    void ChangeMethods()
    {
        pick = pick with
        {
            AnswerMethods = AnswerMethodGroups.ToStoredMethods(
                methodDropdown.SelectedIndex == 0 ? null : methodTerms[methodDropdown.SelectedIndex - 1],
                allowedMethods
            ),
        };
        onChanged!(pick);
        // Passes the numbers on show instead of null, so the question keeps them while its answer
        // method changes.
        ShowQuestion(ShownValues.Split('!'));
    }

    void ApplyValues()
    {
        pick = pick with { DrawnValues = ShownValues };
        ClosePreview();
        onChanged!(pick);
    }

    /// <summary>Runs an action in the first frame, because the question area has no size before.</summary>
    sealed class FirstFrameAction(Action action) : Component
    {
        bool hasRun;

        protected override void OnFrame()
        {
            if (hasRun)
                return;
            // Set before the action runs, so that an exception in it can't make it run again in
            // the next frame.
            hasRun = true;
            action();
        }
    }
}
