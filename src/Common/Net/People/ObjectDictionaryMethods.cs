namespace Vantoq.Common;

/// <summary>Requests for managing a school's staff, pupils and classes, and for changing the user's own data.</summary>
public static class ObjectDictionaryMethods
{
    /// <summary>Removes the comma at the end of a list of ids such as "12,15,".</summary>
    static string TrimLastComma(string ids) => ids.TrimEnd(',');

    // ---- activating and deactivating people and classes

    /// <summary>Activates or deactivates teachers and supervisors.</summary>
    /// <param name="accid">The ids of the accounts, separated by commas.</param>
    /// <param name="Active">"1" to activate, "0" to deactivate.</param>
    public static void TryToSetActive(
        AS_AccountInfo accountInfo,
        string accid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateActivationRequest(
                AdministrationEndpoints.SetStaffActive,
                "user",
                Active,
                accid,
                phpScriptsLocation,
                ("accid", TrimLastComma(accid))
            )
            .ReadText(callback);

    /// <summary>Activates or deactivates pupils.</summary>
    /// <param name="accid">The ids of the pupils, separated by commas.</param>
    /// <param name="Active">"1" to activate, "0" to deactivate.</param>
    public static void SetStudntActive(
        AS_AccountInfo accountInfo,
        string accid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateActivationRequest(
                AdministrationEndpoints.SetPupilsActive,
                "Studnt",
                Active,
                accid,
                phpScriptsLocation,
                ("accid", TrimLastComma(accid))
            )
            .ReadText(callback);

    /// <summary>Activates or deactivates pupils, like <see cref="SetStudntActive"/>. The server ignores the ids of the classes.</summary>
    public static void TryActivateStudentAccount(
        AS_AccountInfo accountInfo,
        string accid,
        string classID,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateActivationRequest(
                AdministrationEndpoints.ActivatePupils,
                "Studnt",
                Active,
                accid,
                phpScriptsLocation,
                ("accid", TrimLastComma(accid)),
                ("classID", TrimLastComma(classID))
            )
            .ReadText(callback);

    public static void SetClassesActive(
        AS_AccountInfo accountInfo,
        string Classid,
        string Active,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateActivationRequest(
                AdministrationEndpoints.SetClassesActive,
                "Classes",
                Active,
                Classid,
                phpScriptsLocation,
                ("Classid", TrimLastComma(Classid))
            )
            .ReadText(callback);

    static Request CreateActivationRequest(
        Endpoint endpoint,
        string groupName,
        string active,
        string ids,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new(endpoint, [.. fields, ("isactive", active)])
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = active switch
            {
                "0" => $"The account has been suspended for {groupName} with id {ids}",
                "1" => $"The account has been activated for {groupName} with id {ids}",
                _ => "",
            },
        };

    // ---- a school's staff, pupils and classes

    /// <summary>Loads a teacher or supervisor with his classes (<see cref="StaffClassRow"/>).</summary>
    /// <param name="accountType">1 for a teacher, 2 for a supervisor.</param>
    public static void TryGetUser(
        AS_AccountInfo accountInfo,
        string accid,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            AdministrationEndpoints.StaffMember,
            ("accid", accid),
            ("accountType", NumberText.Format(accountType)),
            ("schoolid", schoolid)
        )
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = StartMessageFor(accountInfo),
        }.ReadRows(results, callback, "Successfully downloaded data from students as user with id " + accountInfo.Id);

    /// <summary>Loads the classes, and whether they have a teacher or supervisor (<see cref="ClassRow.IsAssigned"/>).</summary>
    /// <param name="accountType">1 for teachers, 2 for supervisors.</param>
    public static void TryGetClasses(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestClasses(AdministrationEndpoints.Classes, accountInfo, accountType, schoolid, results, callback, phpScriptsLocation);

    /// <summary>Loads the classes with their numbers of pupils (<see cref="ClassRow.PupilCount"/>).</summary>
    public static void TryGetAllClasses(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestClasses(
            AdministrationEndpoints.ClassesWithPupilCounts,
            accountInfo,
            accountType,
            schoolid,
            results,
            callback,
            phpScriptsLocation
        );

    /// <summary>Loads how many teachers each class has (<see cref="ClassRow.TeacherCount"/>).</summary>
    public static void TryGetnumberOfTeacher(
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestClasses(
            AdministrationEndpoints.ClassesWithTeacherCounts,
            accountInfo,
            accountType,
            schoolid,
            results,
            callback,
            phpScriptsLocation
        );

    static void RequestClasses(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        int accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation
    ) =>
        new Request(endpoint, ("accountType", NumberText.Format(accountType)), ("schoolid", schoolid))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "set data Classes ",
        }.ReadRows(results, callback, "Successfully downloaded data from Classes" + accountInfo.Id);

    /// <summary>Adds a teacher or supervisor to the school.</summary>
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
        CreateChangeRequest(
                AdministrationEndpoints.AddStaff,
                phpScriptsLocation,
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("newClass", TrimLastComma(newClass)),
                ("schoolid", schoolid),
                ("acountType", acountType)
            )
            .ReadText(callback);

    /// <summary>Changes the data of a teacher or supervisor.</summary>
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
        CreateChangeRequest(
                AdministrationEndpoints.EditStaff,
                phpScriptsLocation,
                ("accid", accid),
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("newClass", TrimLastComma(newClass)),
                ("oldClass", TrimLastComma(oldClass))
            )
            .ReadText(callback);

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
        CreateChangeRequest(
                AdministrationEndpoints.AddPupil,
                phpScriptsLocation,
                ("username", username),
                ("Name", Name),
                ("password", password),
                ("avtar", avtar),
                ("Classid", classid),
                ("gredid", gredid)
            )
            .ReadText(callback);

    /// <summary>Changes the data of a pupil.</summary>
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
        CreateChangeRequest(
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
            .ReadText(callback);

    public static void MovePupils(IEnumerable<string> ids, string classid, Action<string> callback) =>
        CreateChangeRequest(AdministrationEndpoints.MovePupils, null, ("accid", string.Join(',', ids)), ("Classid", classid))
            .ReadText(callback);

    public static void TryToInsertClass(
        AS_AccountInfo accountInfo,
        string schoolid,
        string gredid,
        string className,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateChangeRequest(
                AdministrationEndpoints.AddClass,
                phpScriptsLocation,
                ("schoolid", schoolid),
                ("gredid", gredid),
                ("className", className)
            )
            .ReadText(callback);

    public static void TryUpdateClass(
        AS_AccountInfo accountInfo,
        string classid,
        string className,
        string schoolid,
        string gredid,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        CreateChangeRequest(
                AdministrationEndpoints.EditClass,
                phpScriptsLocation,
                ("classid", classid),
                ("className", className),
                ("schoolid", schoolid),
                ("gredid", gredid)
            )
            .ReadText(callback);

    static Request CreateChangeRequest(Endpoint endpoint, string? phpScriptsLocation, params Field[] fields) =>
        new(endpoint, fields) { BaseAddress = phpScriptsLocation, ReportsConnectionError = true };

    /// <summary>Sets a pupil's mastery level.</summary>
    public static void tryToSetNewLevelForStd(
        AS_AccountInfo accountInfo,
        string stdID,
        string level,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.SetMastery, ("StudentID", stdID), ("Level", level)) { BaseAddress = phpScriptsLocation }.ReadReply(
            callback,
            _ => "Successfully changed level for student with id" + stdID
        );

    /// <summary>Loads which features the school has enabled (<see cref="SchoolsFeaturesSettings"/>).</summary>
    public static void tryToSchoolsFeatures(
        AS_AccountInfo accountInfo,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(SignInEndpoints.SchoolFeatures, ("schoolid", schoolid))
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = StartMessageFor(accountInfo),
        }.ReadRows(results, callback, "Successfully downloaded data from SchoolsFeatures " + accountInfo.Id);

    // ---- the user's own data

    /// <summary>
    /// Asks whether an account is linked with Facebook. If so, the reply's first row has exactly two fields. The last two rows are about maintenance
    /// and updates.
    /// </summary>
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
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = "trying to get if account connected to facebook!",
        }.ReadRows(results, callback, $"Successfully checked if account with id ={accountInfo.Id} connected to Facebook!");

    /// <summary>Checks the password that protects the parents' area, or a child's password.</summary>
    /// <param name="childId">The child whose password is checked; null for the parents' password.</param>
    public static void TryToCheckInternalPass(
        AS_AccountInfo accountInfo,
        string encryptedPass,
        string hashedPass,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        string? childId = null
    ) =>
        new Request(
            AccountEndpoints.CheckInternalPassword,
            ("accid", childId ?? accountInfo["id"]),
            ("EncryptedPass", encryptedPass),
            ("HashedPass", hashedPass)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.ReadRows(results, callback, "Successfully checked the internal password of user with id " + accountInfo.Id);

    /// <summary>Sets the password that protects the parents' area.</summary>
    public static void TryToSetAccountInternalPass(
        AS_AccountInfo accountInfo,
        long accid,
        string pass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(AccountEndpoints.SetInternalPassword, ("id", NumberText.Format(accid)), ("password", pass))
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            StartMessage = "Uploading Account Info for user with id " + accid,
            FormatFailure = (kind, text) => kind == Request.FailureKind.Server ? "ParentInternalPassError" : "error: " + text,
        }.ReadReply(callback, _ => "ParentInternalPass_Success");

    public static void TryToResendVerificationEmail(
        AS_AccountInfo accountInfo,
        string email,
        string displayname,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(AccountEndpoints.ResendConfirmationEmail, ("accid", accountInfo["id"]), ("displayname", displayname), ("email", email))
        {
            BaseAddress = phpScriptsLocation,
        }.ReadReply(callback, _ => "Successfully sent the verification email of user with id " + accountInfo.Id);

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
            BaseAddress = phpScriptsLocation,
        }.ReadText(callback);

    /// <summary>Stores an account's token for push messages on the server.</summary>
    /// <param name="isaccid">"1" if accid is the id of an account, "0" if it is the id of a pupil.</param>
    public static void TryToAddUserNotificationToken(
        AS_AccountInfo accountInfo,
        string accid,
        string isaccid,
        string token,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(SignInEndpoints.SavePushToken, ("accid", accid), ("isaccid", isaccid), ("token", token))
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
        }.ReadText(callback);

    static readonly string[] accountFieldNames = "id displayname username password email phonenumber country internalpass avatar".Split(
        ' '
    );

    public static void TryToUpdateAccountData(AS_AccountInfo accountInfo, Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(AccountEndpoints.ChangePersonalData, [.. accountFieldNames.Select(name => (name, accountInfo[name]))])
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = true,
            FormatFailure = (kind, text) => kind == Request.FailureKind.Server ? text : "error: " + text,
        }.ReadReply(callback, DataChangeMessage);

    /// <summary>
    /// Converts the reply to changed account data into a message. The reply is 0 if the user name is taken, and 1 if the e-mail address is.
    /// </summary>
    static string DataChangeMessage(string reply) =>
        reply.Contains('0') ? AS_ErrorHandling.AlreadyTakenMessage("username")
        : reply.Contains('1') ? AS_ErrorHandling.AlreadyTakenMessage("email")
        : "Success";

    /// <summary>Links an account with Facebook.</summary>
    public static void TryToFBConnect(
        string userId,
        string userEmail,
        string accid,
        string type,
        Action<string>? callback,
        string? phpScriptsLocation = null,
        LoginProof? proof = null
    ) => AS_Login.TryToFBConnect(userId, accid, type, callback, phpScriptsLocation, proof);

    /// <summary>Adds a user name and password to an account that could only sign in through an external service.</summary>
    public static void TryToConnectToOrdinary(AS_AccountInfo accountInfo, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToConnectToOrdinary(accountInfo, callback, phpScriptsLocation);

    public static void TryToRecoverInternalPassword(string email, Action<string>? callback, string? phpScriptsLocation = null) =>
        AS_Login.TryToRecoverInternalPassword(email, callback, phpScriptsLocation);

    static string StartMessageFor(AS_AccountInfo accountInfo) => "set data in user with id " + accountInfo.Id;
}
