using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>Staff gives somebody else a new password, typed twice. The old one is neither asked nor shown.</summary>
public sealed class ChangeAccountAdmin : Component
{
    public InputField newPassword = Entry("newPassword"), newPasswordRepeat = Entry("newPasswordRepeat");
    public MessageLine infoTxt = null!;
    public string accId = "";
    public ErrorProvider panel = null!;

    /// <summary>Accounts that are switched off have to be switched on first.</summary>
    public static void Open(ErrorProvider panel, string accId, string name, bool isActive, string activateFirstTerm)
        => Popup.Show(isActive ? Make(panel, accId, name) : Message("NotEditable", activateFirstTerm, Thing("lock", 170)));

    static Picture Make(ErrorProvider panel, string accId, string name)
    {
        var change = new ChangeAccountAdmin { panel = panel, accId = accId };
        var line = MessageLine();
        change.infoTxt = line.Need<MessageLine>();
        return PopupPanel("NewPassword", Thing("key", 150), Label(name, colour: Colours.Faint),
            Field("NewPassword", Password(change.newPassword)), Field("RepeatPassword", Password(change.newPasswordRepeat)), line,
            MainButton("Save", change.changeAccountPassword), QuietButton("Cancel", () => Close(change.Object)).AsWayOut()).With(popup => popup.Attach(change));
    }

    public void changeAccountPassword()
    {
        if (newPassword.Value == "" || newPasswordRepeat.Value == "") infoTxt.Show("ChangePassword_EmptyFields2");
        else if (newPassword.Value != newPasswordRepeat.Value) infoTxt.Show("ChangePassword_NotMatch");
        else panel.Send(told => AS_MySQLFieldMethods.TryToChangeAccountPasswordAdmin(LoginManager.accountInfo, accId, AesEncryption.Encrypt(newPassword.Value), told), onPasswordChanged);
    }
    void onPasswordChanged(string message)
    {
        Close(Object);
        Popup.Show(Parts.Message(message, "PasswordChangedText", Thing("key", 150)));
    }
}
