namespace Vantoq.Common;

/// <summary>A pupil's events, and its levels.</summary>
public static partial class EventsController
{
    public static void GetEventNotification(
        AS_AccountInfo accountInfo,
        string Accid,
        string stdid,
        string countryid,
        string notificationToken,
        string isaccid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        ExamController
            .Notices(NotificationEndpoints.Events, accountInfo, Accid, stdid, countryid, notificationToken, isaccid, phpScriptsLocation)
            .Rows(results, callback, "Successfully downloaded data for Event " + accountInfo.Id);

    public static void TryGetEventsForStudnt(
        AS_AccountInfo accountInfo,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(EventEndpoints.OfPupil, accountInfo, OfUser, Events, results, callback, phpScriptsLocation, ("accid", accid));

    /// <summary>The best of all classes, and last the pupil who asks.</summary>
    public static void TryGetTopEventStudents(
        AS_AccountInfo accountInfo,
        string EventID,
        string Student_ID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.BestPupilsForPupil,
            accountInfo,
            "set data Event ",
            "Successfully get Event for User : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID),
            ("Student_ID", Student_ID)
        );

    public static void TryGetEventClassStudents(
        AS_AccountInfo accountInfo,
        string EventID,
        string Classid,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.PupilsOfClassForPupil,
            accountInfo,
            "set data Event ",
            "Successfully to Download Event for student : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID),
            ("Classid", Classid),
            ("accid", accid)
        );

    // ---- levels

    const string OfLevel = "set data student level ",
        Levels = "successful to download student level : ";

    public static void TryGetJewelsName(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(LevelEndpoints.Names, accountInfo, "set data Event ", Levels, results, callback, phpScriptsLocation);

    public static void StudentLevelsSemester(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string countryId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            LevelEndpoints.Periods,
            accountInfo,
            "set data Event ",
            Levels,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("countryId", countryId)
        );

    public static void TryGetStudentsLevels(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string countryID,
        string Grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            LevelEndpoints.Group,
            accountInfo,
            OfLevel,
            Levels,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("countryID", countryID),
            ("Grade", Grade)
        );

    public static void TryGetStudentsLevelsHistory(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string Grade,
        string LeaderBoard_ID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            LevelEndpoints.GroupOfPeriod,
            accountInfo,
            OfLevel,
            Levels,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("Grade", Grade),
            ("LeaderBoard_ID", LeaderBoard_ID)
        );

    /// <summary>Days, hours and minutes until the period ends, joined by "!".</summary>
    public static void GetDataLeaderBoard(
        AS_AccountInfo accountInfo,
        string countryID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            LevelEndpoints.TimeLeft,
            accountInfo,
            "set data Event ",
            "successful to download  Date LeaderBoard : ",
            results,
            callback,
            phpScriptsLocation,
            ("countryID", countryID)
        );
}
