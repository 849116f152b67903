using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>All tools for those who make and check questions. The server lets nobody else use them.</summary>
public sealed class ToolsScene : Component
{
    ErrorProvider panel = null!;

    public static SceneObject Make()
    {
        var screen = new ToolsScene();
        var list = List();
        foreach (var row in screen.Rows)
            list.Content.Add(row);
        return new Picture("Canvas")
        {
            Colour = Colours.Background,
            Components = [screen],
            Children =
            [
                Header("Tools", () => Screens.Open(Screens.Home)),
                list.Placed(Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header)),
                LoadingCanvas(out screen.panel),
            ],
        };
    }

    IEnumerable<SceneObject> Rows =>
        [
            Row("TryQuestions", "pencil", () => PopupQATest.Open()),
            Row("ReportedQuestions", "envelope", () => Screens.Open(Screens.ReportedQuestions)),
            Row("QuestionInLessons", "books", ShowLessons),
            Row("QuestionsByAnswer", "puzzle", TryByAnswer),
            Row("CompareQuestions", "scales", () => new ComparisonPopup(panel).Open()),
            Row("TextsForReview", "paper", SaveTexts),
            Row("TryTexts", "open-book", () => new TexTextVisualizer(panel).Open()),
            Row("LessonBundles", "box", () => new AssetBundlesCollecterMgr(panel).Open()),
            Row("RewriteBank", "scissors", RewritingPopup.Open),
            Row("TryRequests", "computer", () => new QuestionsGUI(panel).Open()),
            Row("Page1", "cube", () => Screens.Open(Screens.SmallPractice)),
            Row("AccountSystem", "key", () => Screens.Open(Screens.AccountSystem)),
            Row("ToolLog", "paper", LogsHolderMgr.OpenLog),
        ];

    static SpecialButton Row(string term, string illustration, Action open) =>
        ListRow(Terms.Get(term), Terms.Get(term + "_d"), Illustration(illustration, 96), press: open);

    protected override void Start()
    {
        if (!SignedIn.IsStaff)
            Screens.Open(Screens.SignIn);
    }

    void ShowLessons() => AskForNumbers("QuestionInLessons", "Question", "", numbers => QuestionSheet.Open(panel, numbers[0]));

    static void TryByAnswer() =>
        AskForNumbers("QuestionsByAnswer", "AnswerWays", "1,5", ways => PopupQATest.Open(QuestionTexts.AnsweredBy(string.Join(',', ways))));

    static void SaveTexts()
    {
        static void Save(int[] numbers) => RepportExport.ExportToCSV(QuestionTexts.ForReview(numbers), areOwnTexts: true);
        AskForNumbers("TextsForReview", "QuestionNumbers", string.Join(", ", QuestionTexts.Usual), Save);
    }

    /// <summary>Most tools want to know one thing first.</summary>
    static void AskForNumbers(string titleTerm, string entryTerm, string usual, Action<int[]> go)
    {
        var entry = Entry("entry").Validated(new HoldsNumber());
        entry.Value = usual;
        SceneObject popup = null!;
        popup = Popup.Show(
            PopupPanel(
                titleTerm,
                null,
                Field(entryTerm, entry),
                MainButton("Show", Finish),
                SecondButton("Cancel", () => Close(popup)).AsCancel()
            )
        );

        void Finish()
        {
            if (!Validator.AllValid(popup))
                return;
            Close(popup);
            go([.. TriedQuestions.ReadNumbers(entry.Value)]);
        }
    }

    sealed class HoldsNumber : Validator
    {
        protected override string? Problem() => TriedQuestions.ReadNumbers(Object.Need<InputField>().Value).Any() ? null : "NumberNeeded";
    }
}
