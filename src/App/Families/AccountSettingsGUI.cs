using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// A family's account: names, passwords, phone number and picture. An e-mail address is added once; passwords that are left empty stay as they are.
/// </summary>
public sealed class AccountSettingsGUI
{
    readonly ErrorProvider panel;
    readonly InputField displayName = NameEntry("displayname").Required(),
        username = NameEntry("username")
            .Validated(new CheckField { isRequired = !SignedIn.HasNoPassword })
            .Taking(AllowedCharacters.FamilyName),
        password = Entry("password"),
        email = Entry("email"),
        phoneNumber = Entry("phonenumber"),
        internalPassword = Entry("internalpass");
    readonly AvatarManager userAvatar;
    readonly SceneObject form;
    static AS_AccountInfo Me => SignedIn.Account;

    readonly Action? saved;

    public static void Open(ErrorProvider panel, Action? saved = null) => _ = new AccountSettingsGUI(panel, saved);

    public static void OpenAtEmail(ErrorProvider panel)
    {
        var settings = new AccountSettingsGUI(panel, null);
        settings.form.Need<Popup>().startsAt = settings.email;
    }

    AccountSettingsGUI(ErrorProvider panel, Action? saved)
    {
        (this.panel, this.saved) = (panel, saved);
        foreach (var field in new[] { displayName, username, email, phoneNumber })
            field.Value = Me[field.Name] ?? "";
        foreach (var field in new[] { password, internalPassword })
        {
            field.Validated(new CheckField { isPassword = true });
            if (Me[field.Name] == "1" || !SignedIn.HasNoPassword)
                field.Hint = Localised.Words("PasswordKept");
        }
        email.Validated(new CheckField { isEmail = true }).Interactable = email.Value == "";
        phoneNumber.Validated(new CheckField { isPhoneNumber = true });
        var picture = AvatarManager.Make(
            out userAvatar,
            int.TryParse(Me["avatar"], NumberText.Culture, out var avatar) ? avatar : 0,
            TeacherGUI.Avatars
        );
        SceneObject parentsPassword = Field("ParentsPassword", Password(internalPassword)),
            locked = Words("ParentsPasswordLocked", Sizes.SmallText, Colours.Faint);
        Unlock(email.Value != "" || !ServerMail.IsThere);
        if (email.Value != "")
            AccountEmailHandler.AskWhetherConfirmed(panel, Unlock);
        form = Popup.Show(
            FormSheet.Make(
                "AccountSettings",
                "SaveEdit",
                saveInfo,
                picture,
                Field("FullName", displayName),
                Field("UserName", username),
                Field("HelpEmail", email),
                QuietButton("ChangeEmail", () => ChangeEmail.Open(TakeEmail)).With(way => way.Active = !email.Interactable),
                Field("HelpPhone", phoneNumber),
                Field("NewPassword", Password(password)),
                parentsPassword,
                locked,
                QuietButton("DeleteAccount", () => DeletAaccount.Open(panel), Colours.Red)
            )
        );

        // a forgotten parents' password is replaced by mail, so the address has to be confirmed first
        void Unlock(bool isConfirmed) => (parentsPassword.Active, locked.Active) = (isConfirmed, !isConfirmed);
    }

    void TakeEmail(string address)
    {
        Me["email"] = email.Value = address;
        AccountEmailHandler.TellIfUnconfirmed(panel);
    }

    void saveInfo()
    {
        // families from Facebook or Apple can choose a user name and a password for signing in here, but only both together
        if (SignedIn.HasNoPassword && username.Value.Trim() == "" != (password.Value == ""))
        {
            (password.Value == "" ? password : username).Need<CheckField>().Say("FieldNeeded");
            return;
        }
        var today = new AS_AccountInfo();
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(today, int.Parse(Me.Id, NumberText.Culture), callback),
            () => Send(new(Me, today))
        );
    }

    /// <summary>The record of whoever is signed in changes only once the server has taken the new one.</summary>
    void Send(ThreeWayMerge<AS_AccountInfo> merge)
    {
        var changed = merge.Today;
        var getsEmail = changed["email"] is null or "" && email.Value.Trim() != "";
        foreach (var field in new[] { displayName, username, email, phoneNumber })
            changed[field.Name] = merge.Keep(field.Value.Trim(), one => one[field.Name] ?? "");
        foreach (var field in new[] { password, internalPassword })
            changed[field.Name] = field.Value == "" ? "" : AesEncryption.Encrypt(field.Value);
        changed["avatar"] = merge.Keep(NumberText.Of(userAvatar.activeAvatarIndex), one => one["avatar"] ?? "");
        panel.Send(
            callback =>
            {
                if (!getsEmail)
                    ObjectDictionaryMethods.TryToUpdateAccountData(changed, callback);
                else
                    ObjectDictionaryMethods.TryToConnectToOrdinary(changed, message =>
                    {
                        // this request stores only a part of the record, without the phone number
                        if (AS_ErrorHandling.IsAnError(message))
                            callback(message);
                        else
                            ObjectDictionaryMethods.TryToUpdateAccountData(changed, callback);
                    });
            },
            () => Take(changed, getsEmail),
            refused: Refused
        );
    }

    bool Refused(string message)
    {
        var taken = new[] { username, email }.FirstOrDefault(field => message == AS_ErrorHandling.TakenText(field.Name));
        taken?.Need<CheckField>().Say(message);
        return taken != null;
    }

    void Take(AS_AccountInfo changed, bool getsEmail)
    {
        // the record doesn't hold the password, only whether there is one
        changed["password"] = password.Value == "" ? Me["password"] : "";
        changed["internalpass"] = Me["internalpass"];
        changed["isactive"] = Me["isactive"];
        Me.fields = changed.fields;
        LoginManager.Relearn(Me.Id, Me["username"] ?? "", password.Value);
        Close(form);
        saved?.Invoke();
        if (getsEmail)
            AccountEmailHandler.TellIfUnconfirmed(panel);
    }
}
