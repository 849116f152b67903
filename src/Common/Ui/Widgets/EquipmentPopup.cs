using static Vantoq.Common.Parts;

namespace Vantoq.Common;

/// <summary>A popup that shows something with a line about it.</summary>
public sealed class EquipmentPopup : Component
{
    public Picture image = null!;
    public Text text = null!;

    public static SceneObject Make(string titleTerm)
    {
        var equipment = new EquipmentPopup { image = Illustration("gift"), text = Label("") };
        SceneObject panel = null!;
        return panel = PopupPanel(titleTerm, equipment.image, equipment.text, MainButton("Ok", () => Close(panel)).AsCancel())
            .With(o => o.Attach(equipment));
    }

    public void SetInfo(string illustration, string words) => (image.Source, text.Value) = ("things/" + illustration, words);
}

public sealed class EquipmentPopupOpener : PopupOpener
{
    public string iconSprite = "",
        iconText = "";

    public override void OpenPopup() => OpenPopup2().Need<EquipmentPopup>().SetInfo(iconSprite, iconText);
}

/// <summary>Opens a menu at a height that all such menus share, without dimming the screen.</summary>
public sealed class PopupMune : Component
{
    public static double ypois { get; set; }
    public Func<SceneObject> popupPrefab = null!;
    public SceneObject? m_popup;
    public bool instantiateCopy = true;

    public void OpenPopup()
    {
        if (instantiateCopy || m_popup.Alive() == null)
            m_popup = PopupOpener.Canvas.Add(popupPrefab());
        m_popup!.Active = true;
        m_popup.Position = (0, ypois);
    }
}
