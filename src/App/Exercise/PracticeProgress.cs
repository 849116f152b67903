namespace Vantoq.App;

/// <summary>A mark for each question of the run, which turns green or red, from where reading begins.</summary>
public sealed class PracticeProgress : SceneObject
{
    public const string Open = "#E4E9EF";
    readonly Row row = Side.Row();

    public PracticeProgress() : base("Progress") => Attach(row);

    public void Begin(int questions)
    {
        DestroyChildren();
        row.Spacing = (questions > 30 ? 2 : 10, 0);
        for (int i = 0; i < questions; i++) Add(new Picture { Colour = Open, Radius = 13, TakesClicks = false });
    }
    /// <summary>Questions count from 0.</summary>
    public void Mark(int question, bool isRight) => Colour(question, VerdictLook.Of(isRight ? Verdict.Right : Verdict.Wrong).Edge);
    public void Colour(int question, string colour)
    {
        if (Children.ElementAtOrDefault(question) is Picture mark) Motion.Tint(.3, colour).Play(mark);
    }
}
