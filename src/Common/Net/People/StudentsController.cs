namespace Vantoq.Common;

/// <summary>The requests about pupils and the people of a school.</summary>
public static class StudentsController
{
    // ---- a family's children

    /// <summary>Row 0 is the account itself, with grade "0".</summary>
    public static void TryToGetStudents2(
        AS_AccountInfo accountInfo,
        string accid,
        string notificationToken,
        string isaccid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            PupilEndpoints.Children,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("token", notificationToken),
            ("isaccid", isaccid)
        );

    /// <summary>The password comes as a cipher text, or as "NULL" for none. When a child is edited, an empty text leaves the password as it is.</summary>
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
            Base = phpScriptsLocation,
        }.Do(Command.Add, callback, Taken);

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
            Base = phpScriptsLocation,
            Opening = Updating(accountInfo),
        }.Do(Command.Edit, callback, Taken);

    static string Taken(string reply) =>
        reply.Contains('0') ? "Error_Student_Already_Exist"
        : reply.Contains("-1") ? "Error_StudentUsername_Already_Exist"
        : "ParentInternalPassError";

    public static void TryToDeleteStudent(
        AS_AccountInfo accountInfo,
        string studentid,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.DeleteChild, ("studentid", studentid)) { Base = phpScriptsLocation, Opening = Updating(accountInfo) }.Do(
            Command.Edit,
            callback,
            NotAllowed
        );

    public static void TryToChangeStudentPassword(
        AS_AccountInfo accountInfo,
        string accId,
        string pass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.ChangePassword, ("accid", accId), ("pass", AesEncryption.Encrypt(pass)))
        {
            Base = phpScriptsLocation,
            Opening = Updating(accountInfo),
        }.Do(Command.Edit, callback, NotAllowed);

    static string NotAllowed(string reply) => Request.Says(reply, "cant") ? "cant" : Command.Edit.Refused;

    // ---- the pupil who is logged in

    /// <summary>Row 0 is the pupil; the last two rows tell of maintenance and updates.</summary>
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
            Request.Refuse("Error : stdID or accType is empty!", callback);
        else
            Data(
                SignInEndpoints.PupilInformation,
                accountInfo,
                results,
                callback,
                phpScriptsLocation,
                namesFault: true,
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
        new Request(LevelEndpoints.PointsAndLevel, ("StdID", stdId), ("GradeID", gradeid)) { Base = phpScriptsLocation }.Rows(
            results,
            callback,
            "Successfully downloaded data for child id " + stdId
        );

    // ---- a school's people

    /// <summary>Account type 1 lists the school's teachers, 2 its supervisors.</summary>
    public static void TryToGetUsersForAdmin(
        AS_AccountInfo accountInfo,
        string accid,
        int accountType,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Data(
            AdministrationEndpoints.Staff,
            accountInfo,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("acctype", NumberText.Of(accountType))
        );

    public static void TryToGetStudents(
        AS_AccountInfo accountInfo,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Data(AdministrationEndpoints.Pupils, accountInfo, results, callback, phpScriptsLocation, ("accid", accid));

    public static void TryToGetTeacherCLassStudents(
        AS_AccountInfo accountInfo,
        string tchID,
        string grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(PupilEndpoints.OfTeacher, ("TeacherID", tchID), ("GradeID", grade)) { Base = phpScriptsLocation }.Rows(
            results,
            callback,
            Unnamed
        );

    // ---- upkeep tools

    public static void TryToGetStudentNeedsFix(
        string classid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => new Request(ToolEndpoints.PupilsToMend, ("classid", classid)) { Base = phpScriptsLocation }.Rows(results, callback, Unnamed);

    public static void TryToGetAllSchoolData(
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => new Request(ToolEndpoints.AllSchoolData, ("schoolid", schoolid)) { Base = phpScriptsLocation }.Rows(results, callback, Unnamed);

    // ---- reads of tables, with columns and conditions of the caller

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

    const string Unnamed = "Successfully downloaded data from ! as user with id ";

    static string Updating(AS_AccountInfo accountInfo) => "Updating data in students as user with id " + accountInfo.Id;

    static void Data(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) => Data(endpoint, accountInfo, results, callback, phpScriptsLocation, namesFault: false, fields);

    static void Data(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        bool namesFault,
        params Field[] fields
    ) =>
        new Request(endpoint, fields)
        {
            Base = phpScriptsLocation,
            NamesFault = namesFault,
            Opening = Updating(accountInfo),
        }.Rows(results, callback, "Successfully downloaded data from students as user with id " + accountInfo.Id);
}
