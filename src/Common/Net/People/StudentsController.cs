namespace Vantoq.Common;

/// <summary>Requests about a family's children and about a school's pupils and staff.</summary>
public static class StudentsController
{
    // ---- a family's children

    /// <summary>Loads a family's children (<see cref="ChildRow"/>). The first row is the family's own account, with grade "0".</summary>
    /// <param name="isaccid">"1" if the push token is for an account, "0" if it is for a pupil.</param>
    public static void TryToGetStudents2(
        AS_AccountInfo accountInfo,
        string accid,
        string notificationToken,
        string isaccid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            PupilEndpoints.Children,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("token", notificationToken),
            ("isaccid", isaccid)
        );

    /// <summary>Adds a child to a family.</summary>
    /// <param name="pswd">The encrypted password, or "NULL" for none.</param>
    public static void TryToAddStudent(
        AS_AccountInfo accountInfo,
        string name,
        string grade,
        string pswd,
        string avatar,
        string username,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            PupilEndpoints.AddChild,
            ("name", name),
            ("grade", grade),
            ("id", accountInfo["id"]),
            ("pswd", pswd),
            ("avatar", avatar),
            ("username", username)
        )
        {
            BaseAddress = phpScriptsLocation,
        }.Execute(ChangeMessages.Add, callback, ChildRefusalMessage);

    /// <summary>Changes a child of a family.</summary>
    /// <param name="pswd">The encrypted new password, "NULL" for none, or an empty text to keep the old one.</param>
    public static void TryToEditStudent(
        AS_AccountInfo accountInfo,
        string studID,
        string name,
        string grade,
        string pswd,
        string avatar,
        string username,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            PupilEndpoints.EditChild,
            ("accid", accountInfo["id"]),
            ("studId", studID),
            ("name", name),
            ("grade", grade),
            ("pswd", pswd),
            ("avatar", avatar),
            ("username", username)
        )
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = UpdatingMessage(accountInfo),
        }.Execute(ChangeMessages.Edit, callback, ChildRefusalMessage);

    /// <summary>
    /// Converts the server's reply to a refused change into the key of an error text. The reply is 0 if the family has a child with this name, and -1
    /// if the user name is taken.
    /// </summary>
    static string ChildRefusalMessage(string reply) =>
        reply.Contains('0') ? "Error_Student_Already_Exist"
        : reply.Contains("-1") ? "Error_StudentUsername_Already_Exist"
        : "ParentInternalPassError";

    public static void TryToDeleteStudent(
        AS_AccountInfo accountInfo,
        string studentid,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.DeleteChild, ("studentid", studentid))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = UpdatingMessage(accountInfo),
        }.Execute(ChangeMessages.Edit, callback, RefusalMessage);

    public static void TryToChangeStudentPassword(
        AS_AccountInfo accountInfo,
        string accId,
        string pass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.ChangePassword, ("accid", accId), ("pass", AesEncryption.Encrypt(pass)))
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = UpdatingMessage(accountInfo),
        }.Execute(ChangeMessages.Edit, callback, RefusalMessage);

    static string RefusalMessage(string reply) => Request.ContainsIgnoringCase(reply, "cant") ? "cant" : ChangeMessages.Edit.Refusal;

    // ---- the pupil who is signed in

    /// <summary>
    /// Loads a pupil's data. The first row is about the pupil (<see cref="PupilRow"/>), the last two rows are about maintenance and updates.
    /// </summary>
    public static void TryToGetStudentinfo(
        AS_AccountInfo accountInfo,
        string stdID,
        string accType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    )
    {
        if (string.IsNullOrEmpty(stdID) || string.IsNullOrEmpty(accType))
            Request.ReportFailure("Error : stdID or accType is empty!", callback);
        else
            RequestRows(
                SignInEndpoints.PupilInformation,
                accountInfo,
                results,
                callback,
                phpScriptsLocation,
                reportsConnectionError: true,
                ("stdID", stdID),
                ("AccountType", accType),
                ("apkver", ProgramVersion.Installed),
                ("platform", "1")
            );
    }

    public static void GetStudentPointsAndLevels(
        AS_AccountInfo accountInfo,
        string stdId,
        string gradeid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(LevelEndpoints.PointsAndLevel, ("StdID", stdId), ("GradeID", gradeid)) { BaseAddress = phpScriptsLocation }.ReadRows(
            results,
            callback,
            "Successfully downloaded data for child id " + stdId
        );

    // ---- a school's staff and pupils

    /// <summary>Loads a school's teachers (<paramref name="accountType"/> 1) or its supervisors (2).</summary>
    public static void TryToGetUsersForAdmin(
        AS_AccountInfo accountInfo,
        string accid,
        int accountType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            AdministrationEndpoints.Staff,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("acctype", NumberText.Format(accountType))
        );

    /// <summary>Loads a school's classes and pupils for its administrator (<see cref="SchoolPupilRow"/>).</summary>
    public static void TryToGetStudents(
        AS_AccountInfo accountInfo,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(AdministrationEndpoints.Pupils, accountInfo, results, callback, phpScriptsLocation, ("accid", accid));

    /// <summary>Loads the pupils of a teacher's classes in one grade.</summary>
    public static void TryToGetTeacherCLassStudents(
        AS_AccountInfo accountInfo,
        string tchID,
        string grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.PupilsOfTeacher, ("TeacherID", tchID), ("GradeID", grade)) { BaseAddress = phpScriptsLocation }.ReadRows(
            results,
            callback,
            LoadedMessage
        );

    // ---- data for maintenance tools

    public static void TryToGetStudentNeedsFix(
        string classid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.PupilsToRepair, ("classid", classid)) { BaseAddress = phpScriptsLocation }.ReadRows(
            results,
            callback,
            LoadedMessage
        );

    public static void TryToGetAllSchoolData(
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(ToolEndpoints.AllSchoolData, ("schoolid", schoolid)) { BaseAddress = phpScriptsLocation }.ReadRows(
            results,
            callback,
            LoadedMessage
        );

    // ---- rows of tables, with the caller's columns and conditions

    public static void TryToGetStudents(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void TryToGetStudentType(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void TryToGetAdminSchool(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void TryToGetDataSchool(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    const string LoadedMessage = "Successfully downloaded data from ! as user with id ";

    static string UpdatingMessage(AS_AccountInfo accountInfo) => "Updating data in students as user with id " + accountInfo.Id;

    static void RequestRows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) => RequestRows(endpoint, accountInfo, results, callback, phpScriptsLocation, reportsConnectionError: false, fields);

    static void RequestRows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        bool reportsConnectionError,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            BaseAddress = phpScriptsLocation,
            ReportsConnectionError = reportsConnectionError,
            StartMessage = UpdatingMessage(accountInfo),
        }.ReadRows(results, callback, "Successfully downloaded data from students as user with id " + accountInfo.Id);
}
