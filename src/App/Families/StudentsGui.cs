using static Vantoq.Common.Parts;

namespace Vantoq.App;

/// <summary>A family's children: added, edited and deleted by their parents.</summary>
public sealed class StudentsGui : ListScreen<ChildRow>
{
    /// <summary>The form for a new child is to open at once.</summary>
    static readonly PerUser<bool> beginsWithNew = new(() => false);

    public static void OpenForNew()
    {
        beginsWithNew.Value = true;
        Screens.Open(Screens.Children);
    }

    protected override TermOrName TitleTerm => "MyChildren";
    protected override string Home => Screens.FamilyHome;
    protected override IReadOnlyList<SceneObject> Above => [account = AccountRow(), link = FacebookRow()];
    SpecialButton account = null!,
        link = null!;

    SpecialButton FacebookRow() =>
        ListRow(Localised.Words("LinkFacebook"), press: FBLogin)
            .With(row => (row.Name, row.Active) = ("LinkFacebook", LoginProviders.Have(LoginProvider.Facebook) && !SignedIn.HasFacebook));

    /// <summary>Links the account with Facebook, so that the family can sign in that way, too.</summary>
    void FBLogin() =>
        BrowserLogin.Go(LoginProvider.Facebook, proof =>
            panel.Send(
                callback => ObjectDictionaryMethods.TryToFBConnect("", "", SignedIn.Account.Id, "1", callback, proof: proof),
                FBConnectAttempted
            )
        );

    void FBConnectAttempted(string reply)
    {
        SignedIn.HasFacebook = reply is "0" or "2";
        link.Active = !SignedIn.HasFacebook;
        Popup.Show(
            Message(
                "LinkFacebook",
                reply switch
                {
                    "2" => "FacebookLinked",
                    "0" => "FacebookWasLinked",
                    _ => "FacebookOfOther",
                },
                Illustration("family", 170)
            )
        );
    }

    SpecialButton AccountRow() =>
        ListRow(
                Localised.Words("AccountSettings"),
                SignedIn.Account["username"] ?? "",
                ParentAccountMgr.ParentPicture(100),
                press: OpenAccount
            )
            .With(row => row.Name = "AccountSettings");

    void OpenAccount() => AccountSettingsGUI.Open(panel, ShowAccount);

    void ShowAccount()
    {
        var (old, place) = (account, account.SiblingIndex);
        account = old.Parent!.Add(AccountRow());
        account.SiblingIndex = place;
        old.Destroy();
    }

    protected override ListPlan<ChildRow> Plan =>
        new()
        {
            Term = "MyChildren",
            EmptyTerm = "NoChildren",
            EmptyIllustration = "family",
            Id = child => child.Id,
            Add = () => Edit(null),
            KeepsOrder = true,
            Open = ShowReport,
            Menu = child =>
                [
                    new("PupilDashboard", () => ShowReport(child)),
                    new("Edit", () => Edit(child)),
                    new("Delete", () => Delete(child), Colours.Red),
                ],
            Row = child =>
                new(child.Name, Side.Joined(BadgeInfoMgr.GradeName(child.Grade), child.Username), BadgeInfoMgr.AvatarPicture(child.Avatar)),
        };

    static void ShowReport(ChildRow child) => StudentDashboardReportGUI.Open(child.Id);

    protected override void Ask(Action<string> callback) =>
        StudentsController.TryToGetStudents2(SignedIn.Account, SignedIn.Account.Id, FirebaseNotification.NoToken, "1", results, callback);

    protected override IEnumerable<ChildRow> Read(ReplyRows rows) => rows.Select(row => new ChildRow(row)).Where(child => !child.IsAccount);

    protected override void Start()
    {
        base.Start();
        if (beginsWithNew.Value)
            Edit(null);
        beginsWithNew.Value = false;
    }

    void Edit(ChildRow? child) => ChildForm.Open(this, child);

    void Delete(ChildRow child)
    {
        Popup.Show(
            Question(
                "DeleteChild",
                Terms.Filled("DeleteChildText", child.Name),
                "Delete",
                Send,
                picture: Illustration(BadgeInfoMgr.AvatarPicture(child.Avatar), 170),
                colour: Colours.Red
            )
        );

        void Send() => panel.Send(callback => StudentsController.TryToDeleteStudent(SignedIn.Account, child.Id, callback), Hear);
        void Hear(string reply)
        {
            if (reply == "cant")
                Popup.Show(Message("DeleteChild", "CantDeleteChild", Illustration("lock", 170)));
            else
                Load();
        }
    }
}
