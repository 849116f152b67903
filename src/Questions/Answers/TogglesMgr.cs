namespace Vantoq.Questions;

/// <summary>Two tabs that switch between the pupil's answer and the right one. Both answers take the same space on the screen.</summary>
public sealed class TogglesMgr : Component
{
    SceneObject stuAnsObj = null!,
        correctAnsObj = null!;

    /// <summary>The two tabs: the first shows the pupil's answer, the second the right one.</summary>
    readonly List<Toggle> switchToggle = [];

    public static SceneObject Make()
    {
        var tabs = new TogglesMgr();
        var group = new ToggleGroup();
        tabs.switchToggle.AddRange([
            Widgets.OptionButton(AnswerTab.PupilsAnswerTerm, group),
            Widgets.OptionButton(AnswerTab.RightAnswerTerm, group),
        ]);
        foreach (var tab in tabs.switchToggle)
            tab.Pressed.Add(tabs.Show);
        return new SceneObject
        {
            Size = (AnswerButtonsGUI.Width, 110),
            Components = [group, LayoutDirection.Row(20), tabs],
            Children = tabs.switchToggle,
        };
    }

    /// <summary>Sets the two answers, and shows the right one first, because pupils have just seen their own.</summary>
    public void ShowAnswers(SceneObject pupilsAnswer, SceneObject correctAnswer)
    {
        (stuAnsObj, correctAnsObj) = (pupilsAnswer, correctAnswer);
        switchToggle[1].IsOn = true;
        Show();
    }

    void Show() => (stuAnsObj.Active, correctAnsObj.Active) = (switchToggle[0].IsOn, !switchToggle[0].IsOn);
}
