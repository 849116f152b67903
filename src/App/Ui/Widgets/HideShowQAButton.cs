namespace Vantoq.App;

/// <summary>Shows the tools for questions to staff only.</summary>
public sealed class HideShowQAButton : Component
{
    public Button QAButton = null!;
    public SceneObject QA = null!;
    protected override void Start() => QAButton.Active = QA.Active = testing.IsStaff;
}
