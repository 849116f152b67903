namespace Vantoq.App;

/// <summary>Single questions that somebody wants to see and try out. Nothing is marked, counted or sent.</summary>
public sealed class Preview : ExerciseSceneMode
{
    public override ExerciseRun Run { get; } = new();

    public override void Begin() { }
}
