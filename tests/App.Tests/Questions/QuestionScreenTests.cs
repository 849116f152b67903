/*
 * Tests how a question fills the question area with pictures and widgets, and how it clears them
 * away again. The constructor makes a new TheMain the current one and registers small templates
 * under the names that the questions ask for. ShowQuestion then takes a question through clearUI,
 * getLimitations and prepareUI, and the tests look at the children of the question area and of
 * AnsParents.
 */
namespace Vantoq.App.Tests;

public class QuestionScreenTests
{
    /// <summary>
    /// The three texts lie two levels down, where LabelTextsOf reads them. A text that gets no
    /// label keeps its "?", which shows how many labels were filled in.
    /// </summary>
    static SceneObject CreateTemplate() =>
        new() { Children = [new SceneObject { Children = [new Text("?"), new Text("?"), new Text("?")] }] };

    /// <summary>
    /// The range from 13 to 13 leaves x0 only one value, so the results are fixed. Picture number 0
    /// means no picture, and widget number -1 means no widget.
    /// </summary>
    static SimpleQuestion CreateQuestion(int pictureNumber, int widgetNumber, bool repeatsPicture, params List<string> labels) =>
        new(
            "@x0@",
            1,
            1,
            [new(13, 13)],
            "@x0@",
            "##a",
            "##b",
            "##c",
            "",
            "",
            pictureNumber,
            pictureNumber == 0 ? 0 : 1,
            labels,
            repeatsPicture,
            0,
            widgetNumber
        );

    readonly SceneObject questionArea = new() { Components = [new Grid()] };
    /// <summary>
    /// The old child stands for the widget of an earlier question and must be gone once a new one
    /// is shown.
    /// </summary>
    readonly TheMain main = new() { AnsParents = new SceneObject { Children = [new SceneObject("old")] } };

    public QuestionScreenTests()
    {
        main.textQuestion = questionArea;
        main.BecomeCurrent();
        // The constructor runs before each test, so the static SceneTemplates gets the same names
        // repeatedly and has to accept that.
        foreach (var name in new[] { "qImg_901", "TFPrefab_99902Q", "TFPrefab_99902A" })
            SceneTemplates.Add(name, CreateTemplate);
    }

    /// <summary>
    /// clearUI comes first, since it would otherwise remove what prepareUI has just added.
    /// </summary>
    void ShowQuestion(Question question)
    {
        question.clearUI(questionArea);
        question.getLimitations();
        question.prepareUI(questionArea);
    }

    static string LabelTextsOf(SceneObject picture) => string.Join(' ', picture.Children[0].Children.Select(child => ((Text)child).Value));

    [Fact]
    public void A_picture_shows_the_labels_and_can_be_repeated()
    {
        ShowQuestion(CreateQuestion(901, -1, repeatsPicture: false, "@x0@", "##cm"));
        Assert.Equal("13 cm ?", LabelTextsOf(Assert.Single(questionArea.Children)));
        Assert.False(questionArea.Get<Grid>()!.Enabled);

        ShowQuestion(CreateQuestion(901, -1, repeatsPicture: true, "@x0@"));
        // There are 13 pictures, one for each unit of x0, and not 14, so the single picture from
        // before has been cleared.
        Assert.Equal((13, 150), (questionArea.Children.Count, questionArea.Get<Grid>()!.CellSize.X));
    }

    [Fact]
    public void Each_widget_has_a_hidden_copy_for_the_right_answer()
    {
        // The label is calculated, 13 * 2 = 26, and both copies must show it.
        ShowQuestion(CreateQuestion(0, 99902, repeatsPicture: false, "@x0@ * 2"));
        Assert.Equal(
            [("TFPrefab_99902Q(Clone)", true), ("TFPrefab_99902A(Clone)", false)],
            main.AnsParents!.Children.Select(child => (child.Name, child.Active))
        );
        Assert.All(main.AnsParents.Children, widget => Assert.Equal("26 ? ?", LabelTextsOf(widget)));
    }

    [Fact]
    public void The_error_about_a_missing_picture_names_it() =>
        Assert.Contains("qImg_99903", Assert.Throws<KeyNotFoundException>(() => ShowQuestion(CreateQuestion(99903, -1, false))).Message);

    sealed class CountingWidget : Component, ISharedWidget
    {
        public int ResetCount;

        public void Reset() => ResetCount++;
    }

    [Fact]
    public void The_question_area_is_reset_before_the_next_question()
    {
        var widget = new CountingWidget();
        main.bar = new SceneObject { Components = [widget] };
        var question = CreateQuestion(0, 99902, repeatsPicture: false);
        ShowQuestion(question);
        question.clearUI(questionArea);
        // The count is 2 because clearUI runs once inside ShowQuestion and once directly.
        Assert.Equal((2, false, 0), (widget.ResetCount, main.bar.Active, main.AnsParents!.Children.Count));
    }
}
