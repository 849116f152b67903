/*
 * Shows one account in a panel and carries its data from and to the server. Create only builds
 * empty widgets; Init must follow with the account's id and starts the download that ends in
 * ShowAccount. The editor and the save button are added there, so they appear only after a
 * successful download. The editor changes accountInfo itself, and Upload sends that same object.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>Shows the account of the signed-in user as it is on the server, and lets the user edit a part of it.</summary>
public sealed class AS_AccountManagementGUI : Component
{
    public readonly AS_AccountInfo accountInfo = new();
    public int accountId;
    Text guiMessage = null!,
        accountText = null!;
    readonly SceneObject editArea = new("changes")
    {
        Components = [new Column { FitsHeightToChildren = true, Spacing = (0, Sizes.Spacing) }],
    };

    public static SceneObject Create(out AS_AccountManagementGUI management, Action onLogOut)
    {
        // A lambda may not capture an out parameter, so the lambda below uses this local variable
        // instead.
        var newManagement = management = new();
        return AS_CanvasUI
            .CreatePanel(
                newManagement.guiMessage = Label(""),
                newManagement.accountText = Label("", Sizes.SmallFontSize, align: LayoutDirection.AlignStart),
                newManagement.editArea,
                SecondaryButton("LogOut", onLogOut)
            )
            .Configure(createdPanel => createdPanel.Attach(newManagement));
    }

    public void Init(int _accountId)
    {
        accountId = _accountId;
        accountText.Value = "";
        // Without this, the editor of the previous account would stay, and ShowAccount would add a
        // second one below it.
        editArea.DestroyChildren();
        AS_MySQLFieldMethods.TryToDownload(accountInfo, accountId, ShowAccount);
    }

    void ShowAccount(string message)
    {
        if (!ShowResult(message, "Your info was successfully downloaded!"))
            return;
        // Empty and secret fields are left out, and so is custominfo, which gets its own editor
        // below.
        accountText.Value = string.Join(
            '\n',
            accountInfo
                .fields.Where(field => field.stringValue != "" && field.name != "custominfo" && !AS_MySQLFieldMethods.IsSecret(field.name))
                .Select(field => $"<b>{AS_Methods.UppercaseFirst(field.name)}</b>: {field.stringValue}")
        );
        editArea.Add(AS_CustomInfoMethods.CustomInfoOnGUI(accountInfo.customInfo!));
        editArea.Add(PrimaryButton("Save", Upload));
    }

    void Upload() =>
        AS_MySQLFieldMethods.TryToUpload(accountInfo, accountId, message => ShowResult(message, "Your info was successfully uploaded!"));

    /// <summary>Shows whether a request has succeeded. Returns true if it has, and if this panel still exists.</summary>
    bool ShowResult(string message, string successTerm)
    {
        // The reply can arrive after the panel was destroyed. Returning false also keeps
        // ShowAccount from filling it.
        if (Owner.IsDestroyed)
            return false;
        var failed = AS_ErrorHandling.IsAnError(message);
        AS_Methods.Log("Account System", failed ? LogLevel.Warning : LogLevel.Message, message);
        guiMessage.Value = TextLocaliser.Translate(failed ? "An error occured while Uploading your info. Try again later!" : successTerm);
        return !failed;
    }
}
