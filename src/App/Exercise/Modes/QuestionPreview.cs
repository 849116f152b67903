namespace Vantoq.App;

/// <summary>A mode for trying out single questions. Answers are neither counted nor sent to the server.</summary>
public sealed class QuestionPreview : ExerciseSceneMode
{
    public override ExerciseProgress Progress { get; } = new();

    public override void Begin() { }
}
