using static Vantoq.App.Parts;

namespace Vantoq.App;

/// <summary>A family's children: added, edited and deleted by their parents.</summary>
public sealed class StudentsGui : ListScreen<ChildRow>
{
    static readonly int[] grades = [.. Enumerable.Range(1, 9)];
    /// <summary>The form for a new child is to open at once.</summary>
    static bool beginsWithNew;

    public static void OpenForNew()
    {
        beginsWithNew = true;
        Screens.Open(Screens.Children);
    }

    protected override string TitleTerm => "MyChildren";
    protected override string Home => Screens.FamilyHome;
    protected override IReadOnlyList<SceneObject> Above => [account = AccountRow(), link = FacebookRow()];
    SpecialButton account = null!, link = null!;
    SpecialButton FacebookRow() => ListRow(Localised.Words("LinkFacebook"), press: FBLogin)
        .With(row => (row.Name, row.Active) = ("LinkFacebook", OutsideServices.Have(OutsideKind.Facebook) && !SignedIn.HasFacebook));
    /// <summary>From then on the family comes in through Facebook, too.</summary>
    void FBLogin() => OutsideWay.Go(OutsideKind.Facebook, proof
        => panel.Send(told => ObjectDictionaryMethods.TryToFBConnect("", "", SignedIn.Account.Id, "1", told, proof: proof), FBConnectAttempted));
    void FBConnectAttempted(string reply)
    {
        SignedIn.HasFacebook = reply is "0" or "2";
        link.Active = !SignedIn.HasFacebook;
        Popup.Show(Message("LinkFacebook", reply switch { "2" => "FacebookLinked", "0" => "FacebookWasLinked", _ => "FacebookOfOther" }, Thing("family", 170)));
    }
    SpecialButton AccountRow() => ListRow(Localised.Words("AccountSettings"), SignedIn.Account["username"] ?? "", ParentAccountMgr.Likeness(100),
        press: () => AccountSettingsGUI.Open(panel, ShowAccount)).With(row => row.Name = "AccountSettings");
    void ShowAccount()
    {
        var (old, place) = (account, account.SiblingIndex);
        account = old.Parent!.Add(AccountRow());
        account.SiblingIndex = place;
        old.Destroy();
    }
    protected override ListPlan<ChildRow> Plan => new()
    {
        Term = "MyChildren", EmptyTerm = "NoChildren", EmptyThing = "family", Add = () => Edit(null), KeepsOrder = true, Open = ShowReport,
        Menu = child => [new("PupilDashboard", () => ShowReport(child)), new("Edit", () => Edit(child)), new("Delete", () => Delete(child), Colours.Red)],
        Row = child => new(child.Name, Side.Joined(BadgeInfoMgr.GradeName(child.Grade), child.Username), BadgeInfoMgr.AvatarPicture(child.Avatar)),
    };

    static void ShowReport(ChildRow child) => StudentDashboardReportGUI.Open(child.Id);

    protected override void Ask(Action<string> told) => StudentsController.TryToGetStudents2(SignedIn.Account, SignedIn.Account.Id,
        FirebaseNotification.NoToken, "1", results, told);
    protected override IEnumerable<ChildRow> Read(ReplyRows rows) => rows.Select(row => new ChildRow(row)).Where(child => !child.IsAccount);
    protected override void Start()
    {
        base.Start();
        if (beginsWithNew) Edit(null);
        beginsWithNew = false;
    }

    /// <summary>Nobody reads a password again: parents give a new one, or none. Name and grade of a school's pupil are the school's business.</summary>
    void Edit(ChildRow? child)
    {
        InputField name = NameEntry("childName").Required(),
            username = NameEntry("childUsername").Checked(new CheckField()).Taking(Allowed.FamilyName),
            password = Entry("childPassword").Checked(new CheckField { isPassword = true });
        (name.Value, username.Value) = (child?.Name ?? "", child?.Username ?? "");
        var hasPassword = child is { HasPassword: true };
        if (hasPassword) password.Hint = Localised.Words("PasswordKept");
        Toggle noPassword = null!;
        noPassword = Tick("NoChildPassword", () =>
        {
            password.Interactable = !noPassword.On;
            if (noPassword.On) password.Value = "";
        }).With(tick => tick.Active = hasPassword);
        string[] offered = [.. grades.Select(NumberText.Of).Union(child == null ? [] : [child.Grade])];
        var grade = Choice("grade", [Localised.Words("ChooseGrade"), .. offered.Select(BadgeInfoMgr.GradeName)]).Required();
        grade.SetQuietly(child == null ? 0 : Array.IndexOf(offered, child.Grade) + 1);
        name.Interactable = grade.Interactable = child is not { Class: not "" };
        var picture = AvatarManager.Make(out var avatar, child?.Avatar ?? Chance.Integer(0, BadgeInfoMgr.Avatars.Length));
        SceneObject form = null!;
        form = Popup.Show(FormSheet.Make(child == null ? "NewStudent" : "StudentEdit_Title", child == null ? "SaveStu" : "Students_Edit", Save,
            picture, Field("ChildName", name), Field("Grade", grade), Words("ChildLoginHint", Sizes.SmallText, Colours.Faint, align: Side.AtStart),
            Field("UserName", username), Field(hasPassword ? "NewPassword" : "Password", Password(password)), noPassword));

        void Save()
        {
            var given = password.Value != "" ? AesEncryption.Encrypt(password.Value) : hasPassword && !noPassword.On ? "" : ChildRow.NoPassword;
            if (username.Value.Trim() != "" && given == ChildRow.NoPassword) { password.Need<CheckField>().Say("Please enter password"); return; }
            string Grade() => offered[grade.Index - 1];
            string Avatar() => NumberText.Of(avatar.activeAvatarIndex);
            panel.Send(told =>
            {
                if (child == null) StudentsController.TryToAddStudent(SignedIn.Account, name.Value.Trim(), Grade(), given, Avatar(),
                    username.Value.Trim(), results, told);
                else StudentsController.TryToEditStudent(SignedIn.Account, child.Id, name.Value.Trim(), Grade(), given, Avatar(),
                    username.Value.Trim(), told);
            }, () =>
            {
                Close(form);
                Load();
            }, refused: Refused);
        }
        bool Refused(string message)
        {
            if (message is not ("Error_Student_Already_Exist" or "Error_StudentUsername_Already_Exist")) return false;
            (message == "Error_Student_Already_Exist" ? name : username).Need<CheckField>().Say(message);
            return true;
        }
    }
    void Delete(ChildRow child) => Popup.Show(Question("DeleteChild", Terms.Filled("DeleteChildText", child.Name), "Delete",
        () => panel.Send(told => StudentsController.TryToDeleteStudent(SignedIn.Account, child.Id, told), message =>
        {
            if (message == "cant") Popup.Show(Message("DeleteChild", "CantDeleteChild", Thing("lock", 170))); else Load();
        }), picture: Thing(BadgeInfoMgr.AvatarPicture(child.Avatar), 170), colour: Colours.Red));
}
