namespace Vantoq.Common;

/// <summary>A form that slides in over its list and out again. Its object's animator holds the two movements.</summary>
public sealed class MessagesPopup : Component
{
    public void OpenDetailedView() => Object.Need<Animator>().Trigger("MoveLeft");

    public void CloseDetailedView() => Object.Need<Animator>().Trigger("MoveRight");
}
