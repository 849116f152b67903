namespace Vantoq.Common;

/// <summary>The requests of school administration, and those about a user's own data.</summary>
public static class ObjectDictionaryMethods
{
    /// <summary>Callers build lists of ids by appending "12," for each one; the last comma has to go.</summary>
    static string Trimmed(string ids) => ids.TrimEnd(',');

    // ---- switching people and classes on and off

    public static void TryToSetActive(
        AS_AccountInfo accountInfo,
        string accid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Switch(AdministrationEndpoints.SwitchStaff, "user", Active, accid, phpScriptsLocation, ("accid", Trimmed(accid))).Text(callback);

    public static void SetStudntActive(
        AS_AccountInfo accountInfo,
        string accid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Switch(AdministrationEndpoints.SwitchPupils, "Studnt", Active, accid, phpScriptsLocation, ("accid", Trimmed(accid))).Text(callback);

    public static void TryActivateStudentAccount(
        AS_AccountInfo accountInfo,
        string accid,
        string classID,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Switch(
                AdministrationEndpoints.ActivatePupils,
                "Studnt",
                Active,
                accid,
                phpScriptsLocation,
                ("accid", Trimmed(accid)),
                ("classID", Trimmed(classID))
            )
            .Text(callback);

    public static void SetClassesActive(
        AS_AccountInfo accountInfo,
        string Classid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Switch(AdministrationEndpoints.SwitchClasses, "Classes", Active, Classid, phpScriptsLocation, ("Classid", Trimmed(Classid)))
            .Text(callback);

    static Request Switch(Endpoint endpoint, string whom, string active, string ids, string? phpScriptsLocation, params Field[] fields) =>
        new(endpoint, [.. fields, ("isactive", active)])
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = active switch
            {
                "0" => $"The account has been suspended for {whom} with id {ids}",
                "1" => $"The account has been activated for {whom} with id {ids}",
                _ => "",
            },
        };

    // ---- a school's people and classes

    public static void TryGetUser(
        AS_AccountInfo accountInfo,
        string accid,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(AdministrationEndpoints.Person, ("accid", accid), ("accountType", NumberText.Of(accountType)), ("schoolid", schoolid))
        {
            Base = phpScriptsLocation,
            Opening = SettingData(accountInfo),
        }.Rows(results, callback, "Successfully downloaded data from students as user with id " + accountInfo.Id);

    public static void TryGetClasses(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Classes(AdministrationEndpoints.Classes, accountInfo, accountType, schoolid, results, callback, phpScriptsLocation);

    public static void TryGetAllClasses(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Classes(AdministrationEndpoints.AllClasses, accountInfo, accountType, schoolid, results, callback, phpScriptsLocation);

    public static void TryGetnumberOfTeacher(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Classes(AdministrationEndpoints.TeachersOfClasses, accountInfo, accountType, schoolid, results, callback, phpScriptsLocation);

    static void Classes(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(endpoint, ("accountType", NumberText.Of(accountType)), ("schoolid", schoolid))
        {
            Base = phpScriptsLocation,
            Opening = "set data Classes ",
        }.Rows(results, callback, "Successfully downloaded data from Classes" + accountInfo.Id);

    public static void TryToInsertUser(
        AS_AccountInfo accountInfo,
        string username,
        string Name,
        string password,
        string avtar,
        string newClass,
        string schoolid,
        string acountType,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
                AdministrationEndpoints.AddStaff,
                phpScriptsLocation,
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("newClass", Trimmed(newClass)),
                ("schoolid", schoolid),
                ("acountType", acountType)
            )
            .Text(callback);

    public static void TryToUpdetDataUser(
        AS_AccountInfo accountInfo,
        string accid,
        string username,
        string Name,
        string password,
        string avtar,
        string newClass,
        string oldClass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
                AdministrationEndpoints.EditStaff,
                phpScriptsLocation,
                ("accid", accid),
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("newClass", Trimmed(newClass)),
                ("oldClass", Trimmed(oldClass))
            )
            .Text(callback);

    public static void TryToInsertStudnt(
        AS_AccountInfo accountInfo,
        string username,
        string Name,
        string password,
        string avtar,
        string classid,
        string gredid,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
                AdministrationEndpoints.AddPupil,
                phpScriptsLocation,
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("Classid", classid),
                ("gredid", gredid)
            )
            .Text(callback);

    public static void TryToSetDataStudnt(
        AS_AccountInfo accountInfo,
        string accid,
        string username,
        string Name,
        string password,
        string avtar,
        string classid,
        string gredid,
        bool classChange,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
                AdministrationEndpoints.EditPupil,
                phpScriptsLocation,
                ("accid", accid),
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("Classid", classid),
                ("gredid", gredid),
                ("classChange", classChange ? "1" : "0")
            )
            .Text(callback);

    public static void MovePupils(IEnumerable<string> ids, string classid, Action<string> callback) =>
        Change(AdministrationEndpoints.MovePupils, null, ("accid", string.Join(',', ids)), ("Classid", classid)).Text(callback);

    public static void TryToInsertClass(
        AS_AccountInfo accountInfo,
        string schoolid,
        string gredid,
        string className,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(AdministrationEndpoints.AddClass, phpScriptsLocation, ("schoolid", schoolid), ("gredid", gredid), ("className", className))
            .Text(callback);

    public static void TryUpdateClass(
        AS_AccountInfo accountInfo,
        string classid,
        string className,
        string schoolid,
        string gredid,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Change(
                AdministrationEndpoints.EditClass,
                phpScriptsLocation,
                ("classid", classid),
                ("className", className),
                ("schoolid", schoolid),
                ("gredid", gredid)
            )
            .Text(callback);

    static Request Change(Endpoint endpoint, string? phpScriptsLocation, params Field[] fields) =>
        new(endpoint, fields) { Base = phpScriptsLocation, NamesFault = true };

    public static void tryToSetNewLevelForStd(
        AS_AccountInfo accountInfo,
        string stdID,
        string level,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.SetMastery, ("StudentID", stdID), ("Level", level)) { Base = phpScriptsLocation }.Read(callback, _ =>
            "Successfully changed level for student with id" + stdID
        );

    public static void tryToSchoolsFeatures(
        AS_AccountInfo accountInfo,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(SignInEndpoints.SchoolFeatures, ("schoolid", schoolid))
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = SettingData(accountInfo),
        }.Rows(results, callback, "Successfully downloaded data from SchoolsFeatures " + accountInfo.Id);

    // ---- the user's own data

    /// <summary>A first row of exactly two fields means "linked". The last two rows tell of maintenance and updates.</summary>
    public static void TryToCheckIfConnectedToFaceBook(
        AS_AccountInfo accountInfo,
        string appVersion,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(SignInEndpoints.LinkedService, ("apkver", appVersion), ("accid", accid), ("platform", "1"))
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = "trying to get if account connected to facebook!",
        }.Rows(results, callback, $"Successfully checked if account with id ={accountInfo.Id} connected to Facebook!");

    /// <param name="child">Whose password it is, if not that of the parents.</param>
    public static void TryToCheckInternalPass(
        AS_AccountInfo accountInfo,
        string encryptedPass,
        string hashedPass,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        string? child = null
    ) =>
        new Request(
            AccountEndpoints.CheckInternalPassword,
            ("accid", child ?? accountInfo["id"]),
            ("EncryptedPass", encryptedPass),
            ("HashedPass", hashedPass)
        )
        {
            Base = phpScriptsLocation,
        }.Rows(results, callback, "Successfully checked the internal password of user with id " + accountInfo.Id);

    public static void TryToSetAccountInternalPass(
        AS_AccountInfo accountInfo,
        long accid,
        string pass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(AccountEndpoints.SetInternalPassword, ("id", NumberText.Of(accid)), ("password", pass))
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            Opening = "Uploading Account Info for user with id " + accid,
            OnFailure = (kind, text) => kind == Request.Failure.Server ? "ParentInternalPassError" : "error: " + text,
        }.Read(callback, _ => "ParentInternalPass_Success");

    public static void TryToResendVerificationEmail(
        AS_AccountInfo accountInfo,
        string email,
        string displayname,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(AccountEndpoints.ConfirmEmail, ("accid", accountInfo["id"]), ("displayname", displayname), ("email", email))
        {
            Base = phpScriptsLocation,
        }.Read(callback, _ => "Successfully sent the verification email of user with id " + accountInfo.Id);

    public static void TryToChangeEmail(
        AS_AccountInfo accountInfo,
        string email,
        string password,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            AccountEndpoints.ChangeEmail,
            ("id", accountInfo["id"]),
            ("email", email),
            ("password", AesEncryption.Encrypt(password))
        )
        {
            Base = phpScriptsLocation,
        }.Text(callback);

    public static void TryToAddUserNotificationToken(
        AS_AccountInfo accountInfo,
        string accid,
        string isaccid,
        string token,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(SignInEndpoints.KeepPushToken, ("accid", accid), ("isaccid", isaccid), ("token", token))
        {
            Base = phpScriptsLocation,
            NamesFault = true,
        }.Text(callback);

    static readonly string[] accountData = "id displayname username password email phonenumber country internalpass avatar".Split(' ');

    public static void TryToUpdateAccountData(AS_AccountInfo accountInfo, Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(AccountEndpoints.ChangeData, [.. accountData.Select(name => (name, accountInfo[name]))])
        {
            Base = phpScriptsLocation,
            NamesFault = true,
            OnFailure = (kind, text) => kind == Request.Failure.Server ? text : "error: " + text,
        }.Read(callback, ToldOfData);

    static string ToldOfData(string reply) =>
        reply.Contains('0') ? AS_ErrorHandling.TakenText("username")
        : reply.Contains('1') ? AS_ErrorHandling.TakenText("email")
        : "Success";

    public static void TryToFBConnect(
        string userId,
        string userEmail,
        string accid,
        string type,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        LoginProof? proof = null
    ) => AS_Login.TryToFBConnect(userId, accid, type, callback, phpScriptsLocation, proof);

    public static void TryToConnectToOrdinary(AS_AccountInfo accountInfo, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToConnectToOrdinary(accountInfo, callback, phpScriptsLocation);

    public static void TryToRecoverInternalPassword(string email, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToRecoverInternalPassword(email, callback, phpScriptsLocation);

    static string SettingData(AS_AccountInfo accountInfo) => "set data in user with id " + accountInfo.Id;
}
