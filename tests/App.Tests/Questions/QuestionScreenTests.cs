namespace Vantoq.App.Tests;

public class QuestionScreenTests
{
    static SceneObject Labelled() => new() { Children = [new SceneObject { Children = [new Text("?"), new Text("?"), new Text("?")] }] };

    static SimpleQuestion Question(int picture, int widget, bool repeat, params List<string> labels) =>
        new("@x0@", 1, 1, [new(13, 13)], "@x0@", "##a", "##b", "##c", "", "", picture, picture == 0 ? 0 : 1, labels, repeat, 0, widget);

    readonly SceneObject questionArea = new() { Components = [new Grid()] };
    readonly TheMain main = new() { AnsParents = new SceneObject { Children = [new SceneObject("old")] } };

    public QuestionScreenTests()
    {
        main.textQuestion = questionArea;
        main.TakeOver();
        foreach (var name in new[] { "qImg_901", "TFPrefab_99902Q", "TFPrefab_99902A" })
            Resources.Add(name, Labelled);
    }

    void Show(Question question)
    {
        question.clearUI(questionArea);
        question.getLimitations();
        question.prepareUI(questionArea);
    }

    static string Labels(SceneObject o) => string.Join(' ', o.Children[0].Children.Select(c => ((Text)c).Value));

    [Fact]
    public void A_picture_shows_the_labels_and_is_repeated()
    {
        Show(Question(901, -1, repeat: false, "@x0@", "##cm"));
        Assert.Equal("13 cm ?", Labels(Assert.Single(questionArea.Children)));
        Assert.False(questionArea.Get<Grid>()!.Enabled);

        Show(Question(901, -1, repeat: true, "@x0@"));
        Assert.Equal((13, 150), (questionArea.Children.Count, questionArea.Get<Grid>()!.Cell.X));
    }

    [Fact]
    public void A_widget_comes_with_a_hidden_one_for_the_answers()
    {
        Show(Question(0, 99902, repeat: false, "@x0@ * 2"));
        Assert.Equal(
            [("TFPrefab_99902Q(Clone)", true), ("TFPrefab_99902A(Clone)", false)],
            main.AnsParents!.Children.Select(c => (c.Name, c.Active))
        );
        Assert.All(main.AnsParents.Children, widget => Assert.Equal("26 ? ?", Labels(widget)));
    }

    [Fact]
    public void A_missing_picture_is_an_error_that_names_it() =>
        Assert.Contains("qImg_99903", Assert.Throws<KeyNotFoundException>(() => Show(Question(99903, -1, false))).Message);

    sealed class Widget : Component, ISharedWidget
    {
        public int Resets;

        public void Reset() => Resets++;
    }

    [Fact]
    public void The_question_area_is_neutral_and_empty_before_the_next_question()
    {
        var widget = new Widget();
        main.bar = new SceneObject { Components = [widget] };
        var question = Question(0, 99902, repeat: false);
        Show(question);
        question.clearUI(questionArea);
        Assert.Equal((2, false, 0), (widget.Resets, main.bar.Active, main.AnsParents!.Children.Count));
    }
}
