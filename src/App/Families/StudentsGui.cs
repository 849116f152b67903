/*
 * Lists the children of the signed-in family on top of the shared list screen, with two extra rows
 * above the list for the account settings and for linking Facebook. The base class gets its
 * request, its row parsing and its row layout from the overrides here, while adding, editing and
 * deleting start from the callbacks in the list definition. Server calls go through the loading
 * panel, and their reply strings decide which popup appears and whether the list is loaded again.
 * The two upper rows are kept in fields, because later replies and changed settings alter them in
 * place.
 */
using static Vantoq.Common.Widgets;

namespace Vantoq.App;

/// <summary>The list of a family's children, in which parents add, edit and delete them.</summary>
public sealed class StudentsGui : ListScreen<ChildRow>
{
    /// <summary>Whether the form for a new child opens together with this screen.</summary>
    static readonly PerUser<bool> opensNewChildForm = new(() => false);

    public static void OpenWithNewChildForm()
    {
        // Must be set before the screen opens, because OnStart reads it there and then clears it.
        opensNewChildForm.Value = true;
        Screens.Open(Screens.Children);
    }

    protected override TermOrLiteral Title => "MyChildren";
    protected override string ReturnScene => Screens.FamilyHome;
    /// <summary>
    /// Each read builds new rows and points both fields at them, so a second read would leave the
    /// fields referring to rows other than those from the first.
    /// </summary>
    protected override IReadOnlyList<SceneObject> WidgetsAboveList => [accountRow = CreateAccountRow(), facebookRow = CreateFacebookRow()];
    SpecialButton accountRow = null!,
        facebookRow = null!;

    /// <summary>
    /// The row is active only if Facebook login is available and the account isn't linked yet;
    /// FBConnectAttempted sets this again after an attempt.
    /// </summary>
    SpecialButton CreateFacebookRow() =>
        ListRow(TextLocaliser.Translate("LinkFacebook"), onPress: FBLogin)
            .Configure(row =>
                (row.Name, row.Active) = (
                    "LinkFacebook",
                    LoginProviders.IsAvailable(LoginProvider.Facebook) && !CurrentUser.HasFacebookLogin
                )
            );

    /// <summary>Links the account with Facebook, so that the family can also sign in that way.</summary>
    void FBLogin() =>
        BrowserLogin.Start(LoginProvider.Facebook, proof =>
            loadingPanel.Send(
                callback => ObjectDictionaryMethods.TryToFBConnect("", "", CurrentUser.Account.Id, "1", callback, proof: proof),
                FBConnectAttempted
            )
        );

    /// <summary>
    /// Reply "2" means newly linked and "0" already linked, so both set the flag and hide the row.
    /// With any other reply, the flag becomes false, the row stays for another try, and the popup
    /// shows "FacebookOfOther".
    /// </summary>
    void FBConnectAttempted(string reply)
    {
        CurrentUser.HasFacebookLogin = reply is "0" or "2";
        facebookRow.Active = !CurrentUser.HasFacebookLogin;
        Popup.Show(
            MessagePopup(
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

    SpecialButton CreateAccountRow() =>
        ListRow(
                TextLocaliser.Translate("AccountSettings"),
                CurrentUser.Account["username"] ?? "",
                ParentAccountMgr.CreateParentPicture(100),
                onPress: OpenAccountSettings
            )
            .Configure(row => row.Name = "AccountSettings");

    void OpenAccountSettings() => AccountSettingsGUI.Open(loadingPanel, ReplaceAccountRow);

    /// <summary>
    /// Builds the row anew, so that it picks up the current user name and picture.
    /// </summary>
    void ReplaceAccountRow()
    {
        // The old row supplies both the position and the parent, so it is destroyed last. The
        // field must point to the new row, or the next replacement would start from a destroyed
        // one.
        var (oldRow, index) = (accountRow, accountRow.SiblingIndex);
        accountRow = oldRow.Parent!.Add(CreateAccountRow());
        accountRow.SiblingIndex = index;
        oldRow.Destroy();
    }

    protected override ListDefinition<ChildRow> Definition =>
        new()
        {
            Term = "MyChildren",
            EmptyListTerm = "NoChildren",
            EmptyListIllustration = "family",
            IdOf = child => child.Id,
            OnAdd = () => OpenForm(null),
            KeepsOrder = true,
            OnOpen = ShowReport,
            MenuOf = child =>
                [
                    new("PupilDashboard", () => ShowReport(child)),
                    new("Edit", () => OpenForm(child)),
                    new("Delete", () => ConfirmDeletion(child), Colours.Red),
                ],
            ContentOf = child =>
                new(
                    child.Name,
                    LayoutDirection.JoinTexts(BadgeInfoMgr.GradeName(child.Grade), child.Username),
                    BadgeInfoMgr.AvatarIllustration(child.Avatar)
                ),
        };

    static void ShowReport(ChildRow child) => StudentDashboardReportGUI.Open(child.Id);

    protected override void SendRequest(Action<string> callback) =>
        StudentsController.TryToGetStudents2(
            CurrentUser.Account,
            CurrentUser.Account.Id,
            FirebaseNotification.NoToken,
            "1",
            replyRows,
            callback
        );

    /// <summary>
    /// The reply can also hold a row for the family account itself, which is no child and is left
    /// out.
    /// </summary>
    protected override IEnumerable<ChildRow> ReadItems(ReplyRows rows) =>
        rows.Select(row => new ChildRow(row)).Where(child => !child.IsFamilyAccount);

    protected override void OnStart()
    {
        base.OnStart();
        if (opensNewChildForm.Value)
            OpenForm(null);
        // Cleared on every start, so that the form opens once per request and not on later visits.
        opensNewChildForm.Value = false;
    }

    /// <summary>
    /// Null opens the form for a new child, as the list's add action does.
    /// </summary>
    void OpenForm(ChildRow? child) => ChildForm.Open(this, child);

    void ConfirmDeletion(ChildRow child)
    {
        Popup.Show(
            ConfirmationPopup(
                "DeleteChild",
                Terms.Format("DeleteChildText", child.Name),
                "Delete",
                SendDeletion,
                picture: Illustration(BadgeInfoMgr.AvatarIllustration(child.Avatar), 170),
                colour: Colours.Red
            )
        );

        void SendDeletion() =>
            loadingPanel.Send(callback => StudentsController.TryToDeleteStudent(CurrentUser.Account, child.Id, callback), HandleReply);
        void HandleReply(string reply)
        {
            // Only "cant" counts as a refusal and leaves the list as it is. After any other reply
            // the list is requested again, instead of the row being removed here.
            if (reply == "cant")
                Popup.Show(MessagePopup("DeleteChild", "CantDeleteChild", Illustration("lock", 170)));
            else
                LoadItems();
        }
    }
}
