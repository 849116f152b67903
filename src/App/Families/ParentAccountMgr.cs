using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// The door to what only parents should change, since children use the same account. It asks for the parents' password; a family without one chooses it here.
/// </summary>
public sealed class ParentAccountMgr : NewPasswordPopup
{
    const string Account = "internalpass";

    public InputField pass = Entry("pass");

    /// <summary>The account's own password. Without it, a child at the open program could choose the parents' password.</summary>
    readonly InputField accountPassword = Entry("accountPassword");
    Action toMainSceneParent = () => { };
    static AS_AccountInfo Me => SignedIn.Account;
    static bool HasLock => Me[Account] is { Length: > 0 };

    /// <summary>
    /// Lets families from Facebook or Apple choose the parents' password first of all, as they have no account password that keeps a child from doing so.
    /// </summary>
    public static void ChooseFirst(ErrorProvider panel, Action then)
    {
        if (HasLock || !SignedIn.HasNoPassword)
            then();
        else
            Enter(panel, then);
    }

    public static void Enter(ErrorProvider panel, Action then)
    {
        var door = new ParentAccountMgr { panel = panel, toMainSceneParent = then };
        // the other parent can have changed the account or chosen the parents' password meanwhile
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(Me, int.Parse(Me.Id, NumberText.Culture), callback),
            () => Popup.Show(HasLock ? door.MakeEntrance() : door.MakeChoice())
        );
    }

    /// <summary>The picture that the parents have chosen for themselves.</summary>
    internal static Picture ParentPicture(double size) =>
        Illustration(TeacherGUI.AvatarPicture(int.TryParse(Me["avatar"], NumberText.Culture, out var avatar) ? avatar : 0), size);

    Picture MakeEntrance()
    {
        pass.Entered.Add(checkInternalPass);
        return PopupPanel(
                "ParentsArea",
                ParentPicture(150),
                Label(Me["displayname"] is { Length: > 0 } name ? name : Me["username"] ?? "", colour: Colours.Faint),
                Words("passwordWord"),
                Password(pass),
                Line(),
                MainButton("Enter", checkInternalPass),
                QuietButton("ForgotPassword", () => Popup.Show(PasswordRecovery.Make(isInternalPass: true))),
                CancelButton()
            )
            .With(popup => popup.Attach(this));
    }

    Picture MakeChoice()
    {
        SceneObject[] proof = SignedIn.HasNoPassword ? [] : [Field("AccountPassword", Password(accountPassword)), DemoPassword()],
            ways = SignedIn.HasNoPassword
                ? [QuietButton("LogOut", () => MyAccountSettings.LogOut()).AsCancel()]
                : [QuietButton("ForgotPassword", () => Popup.Show(PasswordRecovery.Make())), CancelButton()];
        return PopupPanel(
                "ParentsArea",
                Illustration("lock", 150),
                [Words("UserInternalPassMessage"), .. proof, .. NewPasswords, Line(), MainButton("Save", createInternalPass), .. ways]
            )
            .With(popup => popup.Attach(this));
    }

    SpecialButton CancelButton() => SecondButton("Cancel", () => Close(Object)).AsCancel();

    public void checkInternalPass() => Check(panel, pass, infoTxt, "ParentInternalPassError_WrongPass", Go);

    /// <summary>
    /// Has the server check a password, as it counts the wrong ones. It expects the parents' password or, as long as there is none, that of the account.
    /// </summary>
    internal static void Check(ErrorProvider panel, InputField field, MessageLine line, string wrongTerm, Action then, string? child = null)
    {
        var typed = field.Value;
        panel.Send(
            callback =>
                ObjectDictionaryMethods.TryToCheckInternalPass(
                    Me,
                    AesEncryption.Encrypt(typed),
                    AS_Methods.Hash(typed),
                    [],
                    callback,
                    child: child
                ),
            then,
            refused: message =>
            {
                var term =
                    message.Contains("wrongpass") ? wrongTerm
                    : AS_ErrorHandling.AreTooManyTries(message) ? AS_ErrorHandling.TooManyTries
                    : "";
                if (term == "")
                    return false;
                field.SetQuietly("");
                line.Show(term);
                field.TakeFocus();
                return true;
            }
        );
    }

    public void createInternalPass()
    {
        InputField[] proof = SignedIn.HasNoPassword ? [] : [accountPassword];
        if (!AreFilled("ParentInternalPassError_Empty", "ParentInternalPassError_MissMatch", proof))
            return;
        if (SignedIn.HasNoPassword)
            Store();
        else
            Check(panel, accountPassword, infoTxt, "Error: Invalid Password", Store);

        void Store() =>
            panel.Send(
                callback =>
                    ObjectDictionaryMethods.TryToSetAccountInternalPass(
                        Me,
                        long.Parse(Me.Id, NumberText.Culture),
                        AesEncryption.Encrypt(newPassword.Value),
                        callback
                    ),
                () =>
                {
                    Me[Account] = "1";
                    Go();
                }
            );
    }

    void Go()
    {
        Close(Object);
        toMainSceneParent();
    }
}
