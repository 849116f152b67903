using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>The home of accounts whose own screens aren't built yet: it says so, and lets them out again.</summary>
public static class PlainHome
{
    public const string Scene = "StudentEnterScene";

    public static SceneObject Make() => new Picture("Canvas") { Colour = Colours.Ground, Children = [
        Header("ProductName", atEnd: MyAccountPopupMgr.Button()),
        Middle(0,
            new SceneObject { Size = (0, 260), Children = [Thing("owl").Placed(Place.Centre(0, 0, 240, 240))] },
            Label(Terms.Filled("Hello", LoginManager.accountInfo["displayname"] ?? ""), 64, bold: true),
            Words("HomeComesLater", colour: Colours.Faint))] };
}
