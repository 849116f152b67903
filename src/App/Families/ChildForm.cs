/*
 * Builds one form for both adding and editing a child, with a null child meaning a new one. Save
 * turns the fields into the values to send and gives SendToServer to the list's ReloadItem, which
 * supplies either null, for an insert, or a merge with the child's current data, for an update.
 * Success closes the form and reloads the list, while a refusal because of a taken name is shown
 * at the field concerned.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>
/// The form in which parents add or edit a child. An existing password isn't shown, but can be replaced or removed. Only the school can change the
/// name and grade of its pupils.
/// </summary>
sealed class ChildForm
{
    readonly ListScreen<ChildRow> childList;
    readonly ChildRow? child;

    readonly InputField nameInput = NameInput("childName").Required(),
        usernameInput = NameInput("childUsername").WithValidator(new CheckField()).Accepting(AllowedCharacters.FamilyName),
        passwordInput = TextInput("childPassword").WithValidator(new CheckField { isPassword = true, passwordOwner = AccountType.Child });
    readonly Toggle noPasswordCheckBox;
    readonly string[] offeredGrades;
    readonly Dropdown gradeDropdown;
    readonly AvatarManager avatarPicker;
    readonly Picture form;

    /// <param name="child">The child to edit, or null to add one.</param>
    public static void Open(ListScreen<ChildRow> childList, ChildRow? child) => Popup.Show(new ChildForm(childList, child).form);

    ChildForm(ListScreen<ChildRow> childList, ChildRow? child)
    {
        (this.childList, this.child) = (childList, child);
        (nameInput.Value, usernameInput.Value) = (child?.Name ?? "", child?.Username ?? "");
        // HasPassword reads the child field, so the assignment of child has to come first.
        if (HasPassword)
            passwordInput.Placeholder = TextLocaliser.Translate("PasswordKept");
        // Offered only for a child that has a password, which is also why UpdateSignInFields can
        // rely on child not being null.
        noPasswordCheckBox = CheckBox("NoChildPassword", UpdateSignInFields).Configure(checkBox => checkBox.Active = HasPassword);
        // Union adds the child's own grade if it isn't among the usual ones and drops duplicates,
        // so the search for the selected entry below finds it.
        offeredGrades = [.. Terms.GradeNumbers.Union(child == null ? [] : [child.Grade])];
        gradeDropdown = DropdownField("grade", [TextLocaliser.Translate("ChooseGrade"), .. offeredGrades.Select(BadgeInfoMgr.GradeName)])
            .Required();
        // Entry 0 is the prompt to choose a grade, so grades are shifted by one: a child whose
        // grade is at index 2 of offeredGrades gets entry 3.
        gradeDropdown.SetWithoutNotifying(child == null ? 0 : Array.IndexOf(offeredGrades, child.Grade) + 1);
        // Editable for a new child or one with an empty ClassId; a ClassId such as "12" locks both
        // fields.
        nameInput.Interactable = gradeDropdown.Interactable = child is not { ClassId: not "" };
        form = FullScreenForm.Create(
            child == null ? "NewStudent" : "StudentEdit_Title",
            child == null ? "SaveStu" : "Students_Edit",
            Save,
            AvatarManager.Create(out avatarPicker, child?.Avatar ?? RandomSource.NextInteger(0, BadgeInfoMgr.Avatars.Length)),
            FormField("ChildName", nameInput),
            FormField("Grade", gradeDropdown),
            TranslatedText("ChildLoginHint", Sizes.SmallFontSize, Colours.Muted, align: LayoutDirection.AlignStart),
            FormField("UserName", usernameInput),
            FormField(HasPassword ? "NewPassword" : "Password", PasswordInput(passwordInput)),
            noPasswordCheckBox
        );
    }

    bool HasPassword => child is { HasPassword: true };

    /// <summary>
    /// Clears and disables the fields for signing in while the child is to have no password. Such a child signs in only through the family's account.
    /// </summary>
    void UpdateSignInFields()
    {
        passwordInput.Interactable = usernameInput.Interactable = !noPasswordCheckBox.IsOn;
        if (noPasswordCheckBox.IsOn)
            passwordInput.Value = "";
        // Clearing the tick brings back the saved user name, not one typed before ticking. The
        // password field stays empty, which then means that the old password is kept.
        usernameInput.Value = noPasswordCheckBox.IsOn ? "" : child!.Username;
    }

    void Save()
    {
        // the new password, an empty text to keep the old password, or the marker for a child without a password
        var encryptedPassword =
            passwordInput.Value != "" ? AesEncryption.Encrypt(passwordInput.Value)
            : HasPassword && !noPasswordCheckBox.IsOn ? ""
            : ChildRow.NoPassword;
        // A user name needs a password. A new child with the name "mia" and no password gets the
        // marker and is stopped here, whereas an existing child who keeps a password has the empty
        // text and passes.
        if (usernameInput.Value.Trim() != "" && encryptedPassword == ChildRow.NoPassword)
        {
            passwordInput.GetRequired<CheckField>().ShowMessage("Please enter password");
            return;
        }
        // Undoes the shift by the prompt entry. Save relies on the required dropdown having a
        // grade selected, because entry 0 would give index -1.
        var (chosenGrade, avatarNumber) = (
            offeredGrades[gradeDropdown.SelectedIndex - 1],
            NumberText.Format(avatarPicker.activeAvatarIndex)
        );
        childList.ReloadItem(child, SendToServer);

        void SendToServer(ThreeWayMerge<ChildRow>? merge) =>
            childList.loadingPanel.Send(
                merge == null ? Insert : callback => Update(merge, callback),
                CloseAndReload,
                handleRefusal: ShowTakenField
            );
        void Insert(Action<string> callback) =>
            StudentsController.TryToAddStudent(
                CurrentUser.Account,
                nameInput.Value.Trim(),
                chosenGrade,
                encryptedPassword,
                avatarNumber,
                usernameInput.Value.Trim(),
                [],
                callback
            );
        // Each selector must return a version's value in the same form as the value from the
        // fields, or an untouched field would look changed. For a kept password both sides are the
        // empty text, and for a child still without one both are the marker.
        void Update(ThreeWayMerge<ChildRow> merge, Action<string> callback) =>
            StudentsController.TryToEditStudent(
                CurrentUser.Account,
                merge.Current.Id,
                merge.Merge(nameInput.Value.Trim(), version => version.Name),
                merge.Merge(chosenGrade, version => version.Grade),
                merge.Merge(encryptedPassword, version => version.HasPassword ? "" : ChildRow.NoPassword),
                merge.Merge(avatarNumber, version => NumberText.Format(version.Avatar)),
                merge.Merge(usernameInput.Value.Trim(), version => version.Username),
                callback
            );
    }

    void CloseAndReload()
    {
        Close(form);
        childList.LoadItems();
    }

    /// <summary>
    /// Returns true only for the two messages it can place, the first at the name and the second at
    /// the user name. Others return false before a field is touched.
    /// </summary>
    bool ShowTakenField(string message)
    {
        if (message is not ("Error_Student_Already_Exist" or "Error_StudentUsername_Already_Exist"))
            return false;
        (message == "Error_Student_Already_Exist" ? nameInput : usernameInput).GetRequired<CheckField>().ShowMessage(message);
        return true;
    }
}
