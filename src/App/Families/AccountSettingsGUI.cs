using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The form for a family's account: names, passwords, e-mail address, phone number and picture. Passwords stay as they are if their fields are empty.
/// </summary>
public sealed class AccountSettingsGUI
{
    readonly ErrorProvider loadingPanel;
    readonly InputField displayName = NameInput("displayname").Required(),
        username = NameInput("username")
            .WithValidator(new CheckField { isRequired = !CurrentUser.HasNoPassword })
            .Accepting(AllowedCharacters.FamilyName),
        password = TextInput("password"),
        email = TextInput("email"),
        phoneNumber = TextInput("phonenumber"),
        // the parents' password, which keeps children from changing these settings
        internalPassword = TextInput("internalpass");
    readonly AvatarManager userAvatar;
    readonly SceneObject form;
    static AS_AccountInfo Me => CurrentUser.Account;

    readonly Action? onSaved;

    public static void Open(ErrorProvider loadingPanel, Action? onSaved = null) => _ = new AccountSettingsGUI(loadingPanel, onSaved);

    public static void OpenWithEmailFocused(ErrorProvider loadingPanel)
    {
        var settings = new AccountSettingsGUI(loadingPanel, null);
        settings.form.GetRequired<Popup>().initialFocus = settings.email;
    }

    AccountSettingsGUI(ErrorProvider loadingPanel, Action? onSaved)
    {
        (this.loadingPanel, this.onSaved) = (loadingPanel, onSaved);
        foreach (var field in new[] { displayName, username, email, phoneNumber })
            field.Value = Me[field.Name] ?? "";
        foreach (var field in new[] { password, internalPassword })
        {
            field.WithValidator(new CheckField { isPassword = true, passwordOwner = field == password ? AccountType.Family : null });
            if (Me[field.Name] == "1" || !CurrentUser.HasNoPassword)
                field.Placeholder = TextLocaliser.Translate("PasswordKept");
        }
        email.WithValidator(new CheckField { isEmail = true }).Interactable = email.Value == "";
        phoneNumber.WithValidator(new CheckField { isPhoneNumber = true });
        var picture = AvatarManager.Create(
            out userAvatar,
            int.TryParse(Me["avatar"], NumberText.Culture, out var avatar) ? avatar : 0,
            TeacherGUI.Avatars
        );
        SceneObject parentsPasswordField = FormField("ParentsPassword", PasswordInput(internalPassword)),
            lockedHint = TranslatedText("ParentsPasswordLocked", Sizes.SmallFontSize, Colours.Muted);
        ShowParentsPassword(email.Value != "" || !ServerMail.IsAvailable);
        if (email.Value != "")
            AccountEmailHandler.CheckConfirmation(loadingPanel, ShowParentsPassword);
        form = Popup.Show(
            FullScreenForm.Create(
                "AccountSettings",
                "SaveEdit",
                saveInfo,
                picture,
                FormField("FullName", displayName),
                FormField("UserName", username),
                FormField("HelpEmail", email),
                TextButton("ChangeEmail", () => ChangeEmail.Open(ShowNewEmail)).Configure(button => button.Active = !email.Interactable),
                FormField("HelpPhone", phoneNumber),
                FormField("NewPassword", PasswordInput(password)),
                parentsPasswordField,
                lockedHint,
                TextButton("DeleteAccount", () => DeletAaccount.Open(loadingPanel), Colours.Red)
            )
        );

        // if the server can send e-mails, this form sets the parents' password only with a confirmed address: links for a new password go there
        void ShowParentsPassword(bool isConfirmed) => (parentsPasswordField.Active, lockedHint.Active) = (isConfirmed, !isConfirmed);
    }

    void ShowNewEmail(string newEmail)
    {
        Me["email"] = email.Value = newEmail;
        AccountEmailHandler.RemindIfUnconfirmed(loadingPanel);
    }

    /// <summary>Checks the form, loads the account from the server again, and then saves the changes.</summary>
    void saveInfo()
    {
        // families who sign in through Facebook or Apple can set a user name and a password here, but only both together
        if (CurrentUser.HasNoPassword && username.Value.Trim() == "" != (password.Value == ""))
        {
            (password.Value == "" ? password : username).GetRequired<CheckField>().ShowMessage("FieldNeeded");
            return;
        }
        var currentAccount = new AS_AccountInfo();
        loadingPanel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(currentAccount, int.Parse(Me.Id, NumberText.Culture), callback),
            () => SendChanges(new(Me, currentAccount))
        );
    }

    /// <summary>Sends the changes. The signed-in user's own record is updated only after the server has accepted them.</summary>
    void SendChanges(ThreeWayMerge<AS_AccountInfo> merge)
    {
        var newAccount = merge.Current;
        var isEmailAdded = newAccount["email"] is null or "" && email.Value.Trim() != "";
        foreach (var field in new[] { displayName, username, email, phoneNumber })
            newAccount[field.Name] = merge.Merge(field.Value.Trim(), account => account[field.Name] ?? "");
        foreach (var field in new[] { password, internalPassword })
            newAccount[field.Name] = field.Value == "" ? "" : AesEncryption.Encrypt(field.Value);
        newAccount["avatar"] = merge.Merge(NumberText.Format(userAvatar.activeAvatarIndex), account => account["avatar"] ?? "");
        loadingPanel.Send(
            callback =>
            {
                if (!isEmailAdded)
                    ObjectDictionaryMethods.TryToUpdateAccountData(newAccount, callback);
                else
                    ObjectDictionaryMethods.TryToConnectToOrdinary(newAccount, message =>
                    {
                        // this request doesn't save all fields (the phone number, for example), so a second request follows if it succeeds
                        if (AS_ErrorHandling.IsAnError(message))
                            callback(message);
                        else
                            ObjectDictionaryMethods.TryToUpdateAccountData(newAccount, callback);
                    });
            },
            () => ApplySavedAccount(newAccount, isEmailAdded),
            handleRefusal: ShowTakenField
        );
    }

    bool ShowTakenField(string message)
    {
        var takenField = new[] { username, email }.FirstOrDefault(field => message == AS_ErrorHandling.AlreadyTakenMessage(field.Name));
        takenField?.GetRequired<CheckField>().ShowMessage(message);
        return takenField != null;
    }

    void ApplySavedAccount(AS_AccountInfo newAccount, bool isEmailAdded)
    {
        // the record holds no password, only a marker for accounts without one; a new password removes the marker
        newAccount["password"] = password.Value == "" ? Me["password"] : "";
        newAccount["internalpass"] = Me["internalpass"];
        newAccount["isactive"] = Me["isactive"];
        Me.fields = newAccount.fields;
        LoginManager.UpdateRememberedLogin(Me.Id, Me["username"] ?? "", password.Value);
        Close(form);
        onSaved?.Invoke();
        if (isEmailAdded)
            AccountEmailHandler.RemindIfUnconfirmed(loadingPanel);
    }
}
