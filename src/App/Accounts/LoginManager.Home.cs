namespace Vantoq.App;

// After the server has accepted a login: what the home screens need is fetched, then the home of that kind of account opens.
public sealed partial class LoginManager
{
    // ---- pupils

    /// <summary>Fields of the reply: 0 and 1 the pupil's id, 2 name, 4 grade, 7 user name, 8 school.</summary>
    void tryToDownloadChildInfo(string id) =>
        panel.Ask(
            (rows, callback) => StudentsController.TryToGetStudentinfo(SignedIn.Account, id, SignedIn.TypeNumber, rows, callback),
            ChildInfoDownloaded
        );

    void ChildInfoDownloaded(ReplyRows rows)
    {
        if (rows is not [{ Count: >= 14 } pupil, _, ..])
        {
            Trouble("ChildInfoDownloaded", "child info is not enough!");
            return;
        }
        SignedIn.PupilRows = rows;
        (SignedIn.PupilId, SignedIn.Grade) = (pupil[0], pupil[4]);
        if (!SignedIn.Pupil.IsNoStaff)
            NoteStaff(pupil[7], email: pupil[7]);
        Save(pupil[1], pupil[7], pupil[2]);
        tryToSchoolsFeatures(SignedIn.IsSchoolPupil ? pupil[8] : "", rows);
    }

    // ---- everybody else

    void tryToDownloadAccountInfo(int id) =>
        panel.Send(
            callback => AS_MySQLFieldMethods.TryToDownload(SignedIn.Account, id, callback),
            () =>
            {
                string Of(string field) => SignedIn.Account[field] ?? "";
                NoteStaff(Of("username"), Of("email"));
                if (password != "")
                    Save(Of("id"), Of("username"), Of("displayname"));
                tryToCheckIfConnectedToFacebook();
            }
        );

    /// <summary>The first row has two fields where Facebook is linked; the last ones tell of maintenance and updates.</summary>
    void tryToCheckIfConnectedToFacebook() =>
        panel.Ask(
            (rows, callback) =>
                ObjectDictionaryMethods.TryToCheckIfConnectedToFaceBook(
                    SignedIn.Account,
                    ProgramVersion.Installed,
                    SignedIn.Account.Id,
                    rows,
                    callback
                ),
            rows =>
            {
                SignedIn.HasFacebook = rows[0].Count == 2;
                tryToSchoolsFeatures(SignedIn.SchoolId, rows);
            }
        );

    // ---- all

    void tryToSchoolsFeatures(string school, ReplyRows notices)
    {
        if (school == "")
            handleUpdateAndMaintenance(notices);
        else
            panel.Ask(
                (rows, callback) => ObjectDictionaryMethods.tryToSchoolsFeatures(SignedIn.Account, school, rows, callback),
                rows =>
                {
                    SchoolsFeaturesSettings.Take(rows);
                    handleUpdateAndMaintenance(notices);
                }
            );
    }

    /// <summary>The last two rows of the reply tell of maintenance (a flag and a text) and of updates ("0" for none).</summary>
    void handleUpdateAndMaintenance(ReplyRows notices)
    {
        if (notices is [.., [var isMaintained, var message, ..], [var isOld, ..]])
            versionReq.Let(isOld != "0", isMaintained == "1", message, () => Screens.Open(Screens.Home));
        else
            Trouble("checkIfReadyAndGo", "the notices are missing");
    }

    /// <summary>Remembers the login by the account's own user name, as people also type it in capitals.</summary>
    void Save(string id, string userName, string displayName)
    {
        if (RememberMe.remember)
            LastLogin.Keep(userName, password);
        else
            LastLogin.Delete();
        if (RememberMe.IsAllowed)
            LocalLoginManager.SaveLogin(new(id, userName, RememberMe.remember ? password : "", displayName));
    }

    /// <summary>Staff are known by their mail addresses or named in the settings.</summary>
    static void NoteStaff(string userName, string email)
    {
        var domain = Settings.Text("StaffMailDomain");
        SignedIn.ChecksQuestions =
            domain != "" && email.EndsWith('@' + domain, StringComparison.OrdinalIgnoreCase) || IsNamed("StaffUsers");
        SignedIn.ChecksContent = IsNamed("ContentCheckUsers");
        bool IsNamed(string setting) => new QuestionStaff(Settings.Text(setting)).Has(ReplyRow.Whole(SignedIn.AccountId), userName);
    }
}
