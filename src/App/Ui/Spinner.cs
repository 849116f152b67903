namespace Vantoq.App;

/// <summary>Turns its object for as long as it is shown.</summary>
public sealed class Spinner : Component
{
    protected override void Frame() => Object.Rotation -= 300 * Stage.Current.FrameTime;
}
