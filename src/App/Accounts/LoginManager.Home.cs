namespace Vantoq.App;

// This part runs after the server has accepted a login: it loads the user's data, and opens the home screen for the kind of account.
public sealed partial class LoginManager
{
    // ---- pupils

    void tryToDownloadChildInfo(string id) =>
        panel.FetchRows(
            (rows, callback) =>
                StudentsController.TryToGetStudentinfo(CurrentUser.Account, id, CurrentUser.AccountTypeNumber, rows, callback),
            ChildInfoDownloaded
        );

    void ChildInfoDownloaded(ReplyRows rows)
    {
        if (rows is not [{ Count: >= 14 }, _, ..])
        {
            ReportLoginFailure("ChildInfoDownloaded", "child info is not enough!");
            return;
        }
        CurrentUser.PupilReply = rows;
        var pupil = CurrentUser.Pupil;
        (CurrentUser.PupilId, CurrentUser.Grade) = (pupil.Id, pupil.Grade);
        if (!pupil.IsNotStaff)
            SetStaffRights(pupil.Username, email: pupil.Username);
        SaveLogin(pupil.AccountId, pupil.Username, pupil.Name);
        tryToSchoolsFeatures(CurrentUser.IsSchoolPupil ? pupil.SchoolId : "", rows);
    }

    // ---- other users

    void tryToDownloadAccountInfo(int id) =>
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(CurrentUser.Account, id, callback),
            () =>
            {
                string ValueOf(string field) => CurrentUser.Account[field] ?? "";
                SetStaffRights(ValueOf("username"), ValueOf("email"));
                if (password != "")
                    SaveLogin(ValueOf("id"), ValueOf("username"), ValueOf("displayname"));
                tryToCheckIfConnectedToFacebook();
            }
        );

    /// <summary>
    /// Requests whether the account is linked with Facebook. If so, the first row of the reply has two columns. The last two rows are about
    /// maintenance and updates.
    /// </summary>
    void tryToCheckIfConnectedToFacebook() =>
        panel.FetchRows(
            (rows, callback) =>
                ObjectDictionaryMethods.TryToCheckIfConnectedToFaceBook(
                    CurrentUser.Account,
                    ProgramVersion.Installed,
                    CurrentUser.Account.Id,
                    rows,
                    callback
                ),
            rows =>
            {
                CurrentUser.HasFacebookLogin = rows[0].Count == 2;
                tryToSchoolsFeatures(CurrentUser.SchoolId, rows);
            }
        );

    // ---- all users

    /// <summary>Loads the school's settings if the user belongs to a school, and continues with the notices about maintenance and updates.</summary>
    void tryToSchoolsFeatures(string schoolId, ReplyRows notices)
    {
        if (schoolId == "")
            handleUpdateAndMaintenance(notices);
        else
            panel.FetchRows(
                (rows, callback) => ObjectDictionaryMethods.tryToSchoolsFeatures(CurrentUser.Account, schoolId, rows, callback),
                rows =>
                {
                    SchoolsFeaturesSettings.ReadReply(rows);
                    handleUpdateAndMaintenance(notices);
                }
            );
    }

    /// <summary>
    /// Opens the home screen if the server's notices about maintenance and updates allow it. In the second to last row, field 0 is "1" during
    /// maintenance, and field 1 is the message about it. In the last row, field 0 is "0" if no update is required.
    /// </summary>
    void handleUpdateAndMaintenance(ReplyRows notices)
    {
        if (notices is [.., [var isUnderMaintenance, var message, ..], [var isOutdated, ..]])
            versionReq.ContinueIfAllowed(isOutdated != "0", isUnderMaintenance == "1", message, () => Screens.Open(Screens.Home));
        else
            ReportLoginFailure("checkIfReadyAndGo", "the notices are missing");
    }

    /// <summary>
    /// Saves the login on this computer, with the password only if the user wants it remembered. The user name comes from the account, because users
    /// may type it in capital letters.
    /// </summary>
    void SaveLogin(string id, string userName, string displayName)
    {
        if (RememberMe.remember)
            LastLogin.Save(userName, password);
        else
            LastLogin.Delete();
        if (RememberMe.IsAllowed)
            LocalLoginManager.SaveLogin(new(id, userName, RememberMe.remember ? password : "", displayName));
    }

    /// <summary>
    /// Sets whether the user may check questions and content. The settings list the names or ids of such staff. For checking questions, an e-mail
    /// address of the staff's domain is enough.
    /// </summary>
    static void SetStaffRights(string userName, string email)
    {
        var staffMailDomain = Settings.GetText("StaffMailDomain");
        CurrentUser.ChecksQuestions =
            staffMailDomain != "" && email.EndsWith('@' + staffMailDomain, StringComparison.OrdinalIgnoreCase) || IsListedIn("StaffUsers");
        CurrentUser.ChecksContent = IsListedIn("ContentCheckUsers");
        bool IsListedIn(string setting) =>
            new QuestionStaff(Settings.GetText(setting)).Contains(ReplyRow.ParseInteger(CurrentUser.AccountId), userName);
    }
}
