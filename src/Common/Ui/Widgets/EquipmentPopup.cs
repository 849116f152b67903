using static Vantoq.Common.Widgets;

namespace Vantoq.Common;

/// <summary>A popup with an illustration and a text.</summary>
public sealed class EquipmentPopup : Component
{
    public Picture image = null!;
    public Text text = null!;

    public static SceneObject Create(string titleTerm)
    {
        var equipment = new EquipmentPopup { image = Illustration("gift"), text = Label("") };
        SceneObject panel = null!;
        return panel = PopupPanel(titleTerm, equipment.image, equipment.text, PrimaryButton("Ok", () => Close(panel)).AsCancel())
            .Configure(createdPanel => createdPanel.Attach(equipment));
    }

    public void SetInfo(string illustration, string description) => (image.ImageName, text.Value) = ("things/" + illustration, description);
}

/// <summary>Opens an <see cref="EquipmentPopup"/> with the illustration <c>iconSprite</c> and the text <c>iconText</c>.</summary>
public sealed class EquipmentPopupOpener : PopupOpener
{
    public string iconSprite = "",
        iconText = "";

    public override void OpenPopup() => OpenPopup2().GetRequired<EquipmentPopup>().SetInfo(iconSprite, iconText);
}

/// <summary>Opens a menu that doesn't dim the screen. All such menus have the same vertical position.</summary>
public sealed class PopupMune : Component
{
    /// <summary>The vertical position of all menus, in canvas units.</summary>
    public static double ypois { get; set; }
    public Func<SceneObject> popupPrefab = null!;
    public SceneObject? m_popup;
    public bool instantiateCopy = true;

    public void OpenPopup()
    {
        if (instantiateCopy || m_popup.AliveOrNull() == null)
            m_popup = PopupOpener.Canvas.Add(popupPrefab());
        m_popup!.Active = true;
        m_popup.Position = (0, ypois);
    }
}
