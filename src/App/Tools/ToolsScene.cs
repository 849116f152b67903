using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>All tools for those who make and check questions. The server lets nobody else use them.</summary>
public sealed class ToolsScene : Component
{
    public const string Name = "ToolsScene";
    ErrorProvider panel = null!;

    public static SceneObject Make()
    {
        var screen = new ToolsScene();
        var list = List();
        foreach (var row in screen.Rows) list.Content.Add(row);
        return new Picture("Canvas")
        {
            Colour = Colours.Ground, Components = [screen], Children = [
                Header("Tools", () => Transition.LoadLevel(LoginManager.HomeScene)),
                list.Placed(Place.Fill(Sizes.Margin, 30, Sizes.Margin, Sizes.Header)), LoadingCanvas(out screen.panel)],
        };
    }

    IEnumerable<SceneObject> Rows =>
    [
        Row("TryQuestions", "pencil", PopupQATest.Open),
        Row("ReportedQuestions", "envelope", () => Transition.LoadLevel(ReportedQuestions.Scene)),
        Row("QuestionInLessons", "open-book", AskForNumber),
    ];
    static SpecialButton Row(string term, string thing, Action open) => ListRow(Terms.Get(term), Terms.Get(term + "_d"), Thing(thing, 96), press: open);

    protected override void Start() { if (!testing.IsStaff) Transition.LoadLevel(LoginScene.Name); }

    void AskForNumber()
    {
        var number = Entry("number").Taking(Allowed.Digits).Required();
        SceneObject popup = null!;
        popup = Popup.Show(PopupPanel("QuestionInLessons", null, Field("Question", number), MainButton("Show", () =>
        {
            if (!FormCheck.AllFine(popup) || !int.TryParse(number.Value, out var question)) return;
            Close(popup);
            QuestionSheet.Open(panel, question);
        }), QuietButton("Cancel", () => Close(popup)).AsWayOut()));
    }
}
