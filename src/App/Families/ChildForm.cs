using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>
/// Parents add a child, or change one. Nobody reads a password again: they give a new one, or none. Name and grade of a school's pupil are
/// the school's business.
/// </summary>
sealed class ChildForm
{
    readonly ListScreen<ChildRow> children;
    readonly ChildRow? child;

    readonly InputField name = NameEntry("childName").Required(),
        username = NameEntry("childUsername").Validated(new CheckField()).Taking(AllowedCharacters.FamilyName),
        password = Entry("childPassword").Validated(new CheckField { isPassword = true });
    readonly Toggle noPassword;
    readonly string[] offered;
    readonly Dropdown grade;
    readonly AvatarManager avatar;
    readonly Picture form;

    /// <param name="child">Null for a new child.</param>
    public static void Open(ListScreen<ChildRow> children, ChildRow? child) => Popup.Show(new ChildForm(children, child).form);

    ChildForm(ListScreen<ChildRow> children, ChildRow? child)
    {
        (this.children, this.child) = (children, child);
        (name.Value, username.Value) = (child?.Name ?? "", child?.Username ?? "");
        if (HasPassword)
            password.Hint = Localised.Words("PasswordKept");
        noPassword = Tick("NoChildPassword", GiveUpPassword).With(tick => tick.Active = HasPassword);
        offered = [.. Terms.Grades.Union(child == null ? [] : [child.Grade])];
        grade = Choice("grade", [Localised.Words("ChooseGrade"), .. offered.Select(BadgeInfoMgr.GradeName)]).Required();
        grade.SetQuietly(child == null ? 0 : Array.IndexOf(offered, child.Grade) + 1);
        name.Interactable = grade.Interactable = child is not { Class: not "" };
        form = FormSheet.Make(
            child == null ? "NewStudent" : "StudentEdit_Title",
            child == null ? "SaveStu" : "Students_Edit",
            Save,
            AvatarManager.Make(out avatar, child?.Avatar ?? Chance.Integer(0, BadgeInfoMgr.Avatars.Length)),
            Field("ChildName", name),
            Field("Grade", grade),
            Words("ChildLoginHint", Sizes.SmallText, Colours.Faint, align: Side.AtStart),
            Field("UserName", username),
            Field(HasPassword ? "NewPassword" : "Password", Password(password)),
            noPassword
        );
    }

    bool HasPassword => child is { HasPassword: true };

    /// <summary>Without a password a child can't sign in alone, and needs no user name.</summary>
    void GiveUpPassword()
    {
        password.Interactable = username.Interactable = !noPassword.On;
        if (noPassword.On)
            password.Value = "";
        username.Value = noPassword.On ? "" : child!.Username;
    }

    void Save()
    {
        var given =
            password.Value != "" ? AesEncryption.Encrypt(password.Value)
            : HasPassword && !noPassword.On ? ""
            : ChildRow.NoPassword;
        if (username.Value.Trim() != "" && given == ChildRow.NoPassword)
        {
            password.Need<CheckField>().Say("Please enter password");
            return;
        }
        var (chosen, picture) = (offered[grade.Index - 1], NumberText.Of(avatar.activeAvatarIndex));
        children.ReloadItem(child, Send);

        void Send(ThreeWayMerge<ChildRow>? merge) =>
            children.panel.Send(merge == null ? Insert : callback => Update(merge, callback), Leave, refused: Refused);
        void Insert(Action<string> callback) =>
            StudentsController.TryToAddStudent(
                SignedIn.Account,
                name.Value.Trim(),
                chosen,
                given,
                picture,
                username.Value.Trim(),
                [],
                callback
            );
        void Update(ThreeWayMerge<ChildRow> merge, Action<string> callback) =>
            StudentsController.TryToEditStudent(
                SignedIn.Account,
                merge.Today.Id,
                merge.Keep(name.Value.Trim(), one => one.Name),
                merge.Keep(chosen, one => one.Grade),
                merge.Keep(given, one => one.HasPassword ? "" : ChildRow.NoPassword),
                merge.Keep(picture, one => NumberText.Of(one.Avatar)),
                merge.Keep(username.Value.Trim(), one => one.Username),
                callback
            );
    }

    void Leave()
    {
        Close(form);
        children.Load();
    }

    bool Refused(string message)
    {
        if (message is not ("Error_Student_Already_Exist" or "Error_StudentUsername_Already_Exist"))
            return false;
        (message == "Error_Student_Already_Exist" ? name : username).Need<CheckField>().Say(message);
        return true;
    }
}
