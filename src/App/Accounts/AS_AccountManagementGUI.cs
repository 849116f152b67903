using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>The account that has just been signed in to, as the server keeps it.</summary>
public sealed class AS_AccountManagementGUI : Component
{
    public readonly AS_AccountInfo accountInfo = new();
    public int accountId;
    Text guiMessage = null!,
        record = null!;
    readonly SceneObject changes = new("changes") { Components = [new Column { FitHeight = true, Spacing = (0, Sizes.Gap) }] };

    public static SceneObject Make(out AS_AccountManagementGUI management, Action logOut)
    {
        var panel = management = new();
        return AS_CanvasUI
            .Panel(
                panel.guiMessage = Label(""),
                panel.record = Label("", Sizes.SmallText, align: Side.AtStart),
                panel.changes,
                SecondButton("LogOut", logOut)
            )
            .With(o => o.Attach(panel));
    }

    public void Init(int _accountId)
    {
        accountId = _accountId;
        record.Value = "";
        changes.DestroyChildren();
        AS_MySQLFieldMethods.TryToDownload(accountInfo, accountId, Downloaded);
    }

    void Downloaded(string message)
    {
        if (!Told(message, "Your info was successfully downloaded!"))
            return;
        record.Value = string.Join(
            '\n',
            accountInfo
                .fields.Where(field => field.stringValue != "" && field.name != "custominfo" && !AS_MySQLFieldMethods.IsSecret(field.name))
                .Select(field => $"<b>{AS_Methods.UppercaseFirst(field.name)}</b>: {field.stringValue}")
        );
        changes.Add(AS_CustomInfoMethods.CustomInfoOnGUI(accountInfo.customInfo!));
        changes.Add(MainButton("Save", Upload));
    }

    void Upload() =>
        AS_MySQLFieldMethods.TryToUpload(accountInfo, accountId, message => Told(message, "Your info was successfully uploaded!"));

    /// <summary>Says how a request went.</summary>
    bool Told(string message, string done)
    {
        if (Object.IsDestroyed)
            return false;
        var failed = AS_ErrorHandling.IsAnError(message);
        AS_Methods.Log("Account System", failed ? LogLevel.Warning : LogLevel.Message, message);
        guiMessage.Value = Localised.Words(failed ? "An error occured while Uploading your info. Try again later!" : done);
        return !failed;
    }
}
