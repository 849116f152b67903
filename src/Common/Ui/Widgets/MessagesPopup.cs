namespace Vantoq.Common;

/// <summary>Slides a form in over a list and out again, with the animations "MoveLeft" and "MoveRight".</summary>
public sealed class MessagesPopup : Component
{
    public void OpenDetailedView() => Owner.GetRequired<Animator>().Trigger("MoveLeft");

    public void CloseDetailedView() => Owner.GetRequired<Animator>().Trigger("MoveRight");
}
