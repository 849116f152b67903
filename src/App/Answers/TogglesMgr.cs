namespace Vantoq.App;

/// <summary>Two tabs, of which one shows the pupil's answer and the other the right one in the same place.</summary>
public sealed class TogglesMgr : Component
{
    SceneObject stuAnsObj = null!, correctAnsObj = null!;
    readonly List<Toggle> switchToggle = [];

    public static SceneObject Make()
    {
        var pair = new TogglesMgr();
        var group = new ToggleGroup();
        pair.switchToggle.AddRange([Tab("StudentAnswerTab", group), Tab("CorrectAnswerTab", group)]);
        foreach (var tab in pair.switchToggle) tab.Pressed.Add(pair.Show);
        return new SceneObject { Size = (AnswerButtonsGUI.Width, 110), Components = [group, Side.Row(20), pair], Children = pair.switchToggle };
    }
    static Toggle Tab(string term, ToggleGroup group)
    {
        var chosen = new Picture { At = Place.Fill(), Colour = Colours.PaleBlue, Border = Colours.Blue, BorderWidth = 6, Radius = 50, TakesClicks = false };
        return new(term) { Size = (0, 100), Colour = Colours.Field, Radius = 50, Group = group, Mark = chosen, Children = [chosen, Parts.Words(term, 42, bold: true).Placed(Place.Fill(30, 0, 30)).With(text => text.LargestSize = 42)] };
    }

    /// <summary>The right answer comes first; the pupil has just seen the own one.</summary>
    public void Offer(SceneObject pupils, SceneObject correct)
    {
        (stuAnsObj, correctAnsObj) = (pupils, correct);
        switchToggle[1].On = true;
        Show();
    }
    void Show() => (stuAnsObj.Active, correctAnsObj.Active) = (switchToggle[0].On, !switchToggle[0].On);
}
