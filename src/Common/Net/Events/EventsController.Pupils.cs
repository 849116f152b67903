namespace Vantoq.Common;

/// <summary>Requests of pupils about events, in which classes compete for points, and about their levels in the weekly competition.</summary>
public static partial class EventsController
{
    /// <summary>Loads a pupil's running events, and the pupil's points (<see cref="PointsRow"/>).</summary>
    /// <param name="isaccid">"1" if the push token is for an account, "0" if it is for a pupil.</param>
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
            .CreateNotificationRequest(
                NotificationEndpoints.EventNotifications,
                accountInfo,
                Accid,
                stdid,
                countryid,
                notificationToken,
                isaccid,
                phpScriptsLocation
            )
            .ReadRows(results, callback, "Successfully downloaded data for Event " + accountInfo.Id);

    /// <summary>Loads the events in which a pupil takes part (<see cref="EventRow"/>).</summary>
    public static void TryGetEventsForStudnt(
        AS_AccountInfo accountInfo,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.EventsForPupil,
            accountInfo,
            UserStartMessage,
            EventsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid)
        );

    /// <summary>Loads the best pupils of an event. The last row is about the pupil who sends the request.</summary>
    public static void TryGetTopEventStudents(
        AS_AccountInfo accountInfo,
        string EventID,
        string Student_ID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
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

    /// <summary>Loads the points of a class's pupils in an event, for a pupil (<see cref="PupilScoreRow"/>).</summary>
    public static void TryGetEventClassStudents(
        AS_AccountInfo accountInfo,
        string EventID,
        string Classid,
        string accid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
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

    const string LevelStartMessage = "set data student level ",
        LevelsLoadedMessage = "successful to download student level : ";

    /// <summary>Loads the names and colours of all levels (<see cref="LevelRow"/>).</summary>
    public static void TryGetJewelsName(
        AS_AccountInfo accountInfo,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => RequestRows(LevelEndpoints.LevelNames, accountInfo, "set data Event ", LevelsLoadedMessage, results, callback, phpScriptsLocation);

    /// <summary>Loads the competition's weeks in which a pupil had a level (<see cref="LevelPeriodRow"/>).</summary>
    public static void StudentLevelsSemester(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string countryId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            LevelEndpoints.Periods,
            accountInfo,
            "set data Event ",
            LevelsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("countryId", countryId)
        );

    /// <summary>Loads the group in which a pupil competes now (<see cref="LevelMemberRow"/>).</summary>
    public static void TryGetStudentsLevels(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string countryID,
        string Grade,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            LevelEndpoints.LevelGroup,
            accountInfo,
            LevelStartMessage,
            LevelsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("countryID", countryID),
            ("Grade", Grade)
        );

    /// <summary>Loads the group in which a pupil competed in an earlier week (<see cref="LevelMemberRow"/>).</summary>
    public static void TryGetStudentsLevelsHistory(
        AS_AccountInfo accountInfo,
        string Student_ID,
        string Grade,
        string LeaderBoard_ID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            LevelEndpoints.LevelGroupOfPeriod,
            accountInfo,
            LevelStartMessage,
            LevelsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("Student_ID", Student_ID),
            ("Grade", Grade),
            ("LeaderBoard_ID", LeaderBoard_ID)
        );

    /// <summary>Loads the time until the end of the competition's current week: days, hours and minutes, joined by "!".</summary>
    public static void GetDataLeaderBoard(
        AS_AccountInfo accountInfo,
        string countryID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            LevelEndpoints.RemainingTime,
            accountInfo,
            "set data Event ",
            "successful to download  Date LeaderBoard : ",
            results,
            callback,
            phpScriptsLocation,
            ("countryID", countryID)
        );
}
