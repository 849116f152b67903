namespace Vantoq.Questions;

/// <summary>Two tabs, of which one shows the pupil's answer and the other the right one in the same place.</summary>
public sealed class TogglesMgr : Component
{
    SceneObject stuAnsObj = null!,
        correctAnsObj = null!;
    readonly List<Toggle> switchToggle = [];

    public static SceneObject Make()
    {
        var pair = new TogglesMgr();
        var group = new ToggleGroup();
        pair.switchToggle.AddRange([Parts.Option(AnswerTab.Pupils, group), Parts.Option(AnswerTab.Right, group)]);
        foreach (var tab in pair.switchToggle)
            tab.Pressed.Add(pair.Show);
        return new SceneObject
        {
            Size = (AnswerButtonsGUI.Width, 110),
            Components = [group, Side.Row(20), pair],
            Children = pair.switchToggle,
        };
    }

    /// <summary>Shows the right answer first, because pupils have just seen their own.</summary>
    public void Offer(SceneObject pupils, SceneObject correct)
    {
        (stuAnsObj, correctAnsObj) = (pupils, correct);
        switchToggle[1].On = true;
        Show();
    }

    void Show() => (stuAnsObj.Active, correctAnsObj.Active) = (switchToggle[0].On, !switchToggle[0].On);
}
