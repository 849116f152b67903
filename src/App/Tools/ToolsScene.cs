/*
 * Builds a screen with a row for each tool, which opens a popup or another screen when pressed.
 * Create makes the component first, because the rows call its methods and the loading panel is
 * stored in it. Tools that need numbers go through AskForNumbers, which checks the entry, closes
 * its popup and only then hands the numbers on. When the component starts, users who aren't staff
 * are sent to the sign-in screen.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The screen with all tools for the staff who write and check questions. Requests that only these tools send are refused by the server if they
/// come from anybody else.
/// </summary>
public sealed class ToolsScene : Component
{
    /// <summary>
    /// Set at the end of Create, after the rows have been built. The rows must therefore read it
    /// inside their actions, when they are pressed, and not while they are created.
    /// </summary>
    ErrorProvider loadingPanel = null!;

    public static SceneObject Create()
    {
        var screen = new ToolsScene();
        var list = ScrollableList();
        foreach (var row in screen.ToolRows)
            list.Content.Add(row);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen],
            Children =
            [
                Header("Tools", () => Screens.Open(Screens.Home)),
                list.WithPlacement(Placement.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.HeaderHeight)),
                ScreenLoadingPanel(out screen.loadingPanel),
            ],
        };
    }

    /// <summary>
    /// Creates new rows each time it is read, so Create goes through it just once.
    /// </summary>
    IEnumerable<SceneObject> ToolRows =>
        [
            CreateToolRow("TryQuestions", "pencil", () => PopupQATest.Open()),
            CreateToolRow("ReportedQuestions", "envelope", () => Screens.Open(Screens.ReportedQuestions)),
            CreateToolRow("QuestionInLessons", "books", ShowLessonsOfQuestion),
            CreateToolRow("QuestionsByAnswer", "puzzle", TryQuestionsByAnswer),
            CreateToolRow("CompareQuestions", "scales", () => new ComparisonPopup(loadingPanel).Open()),
            CreateToolRow("TextsForReview", "paper", ExportTexts),
            CreateToolRow("TryTexts", "open-book", () => new TexTextVisualizer(loadingPanel).Open()),
            CreateToolRow("LessonBundles", "box", () => new AssetBundlesCollecterMgr(loadingPanel).Open()),
            CreateToolRow("RewriteBank", "scissors", RewritingPopup.Open),
            CreateToolRow("TryRequests", "computer", () => new QuestionsGUI(loadingPanel).Open()),
            CreateToolRow("Page1", "cube", () => Screens.Open(Screens.SmallPractice)),
            CreateToolRow("AccountSystem", "key", () => Screens.Open(Screens.AccountSystem)),
            CreateToolRow("ToolLog", "paper", LogsHolderMgr.OpenLog),
        ];

    /// <summary>
    /// Each tool needs two terms: "TryTexts" for the title and "TryTexts_d" for the line below it.
    /// </summary>
    static SpecialButton CreateToolRow(string term, string illustration, Action onOpen) =>
        ListRow(Terms.Get(term), Terms.Get(term + "_d"), Illustration(illustration, 96), onPress: onOpen);

    protected override void OnStart()
    {
        if (!CurrentUser.IsStaff)
            Screens.Open(Screens.SignIn);
    }

    /// <summary>
    /// Only the first number counts. It exists because the popup doesn't accept an entry without a
    /// number.
    /// </summary>
    void ShowLessonsOfQuestion() =>
        AskForNumbers("QuestionInLessons", "Question", "", numbers => QuestionSheet.Open(loadingPanel, numbers[0]));

    /// <summary>
    /// The numbers are joined again without spaces, because FindByAnswerMethods compares the whole
    /// text, such as "1,5".
    /// </summary>
    static void TryQuestionsByAnswer() =>
        AskForNumbers("QuestionsByAnswer", "AnswerWays", "1,5", answerMethods =>
            PopupQATest.Open(QuestionTexts.FindByAnswerMethods(string.Join(',', answerMethods)))
        );

    static void ExportTexts()
    {
        static void Export(int[] numbers) => RepportExport.ExportToCSV(QuestionTexts.CreateReviewTable(numbers), areOwnTexts: true);
        AskForNumbers("TextsForReview", "QuestionNumbers", string.Join(", ", QuestionTexts.SuggestedNumbers), Export);
    }

    /// <summary>Shows a popup in which the user enters numbers for a tool.</summary>
    static void AskForNumbers(string titleTerm, string labelTerm, string initialValue, Action<int[]> onEntered)
    {
        var input = TextInput("entry").WithValidator(new NumberRequired());
        input.Value = initialValue;
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                titleTerm,
                null,
                FormField(labelTerm, input),
                PrimaryButton("Show", CloseAndContinue),
                SecondaryButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void CloseAndContinue()
        {
            // With an invalid entry the popup stays open and the tool isn't started.
            if (!Validator.ValidateAll(popup))
                return;
            // Closed before the tool starts, as the tool may show a popup of its own.
            Close(popup);
            onEntered([.. TriedQuestions.ReadNumbers(input.Value)]);
        }
    }

    sealed class NumberRequired : Validator
    {
        /// <summary>
        /// Returns the term of the message, or null if the entry is fine. It uses the same
        /// ReadNumbers as CloseAndContinue, so an accepted entry gives the tool at least one
        /// number.
        /// </summary>
        protected override string? FindProblem() =>
            TriedQuestions.ReadNumbers(Owner.GetRequired<InputField>().Value).Any() ? null : "NumberNeeded";
    }
}
