namespace Vantoq.Common;

/// <summary>
/// Requests about events, in which classes compete for points. This part of the class contains the requests that the school's staff send; pupils
/// use some of them, too.
/// </summary>
public static partial class EventsController
{
    /// <summary>
    /// Loads the classes that the user can invite to an event. Columns: 0 id, 1 name, 2 grade, 3 "1" if active, 4 "1" if it is the user's own.
    /// </summary>
    public static void TryGetClassesForEvent(
        AS_AccountInfo accountInfo,
        string accountId,
        int roleID,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.ClassesToInvite,
            accountInfo,
            "set data Classes ",
            "Successfully downloaded data from Classes",
            results,
            callback,
            phpScriptsLocation,
            ("accountId", accountId),
            ("roleID", NumberText.Format(roleID)),
            ("schoolid", schoolid)
        );

    /// <summary>
    /// Creates an event. The callback's message contains <see cref="EventEndpoints.NameTaken"/> if another event of the school has the same name.
    /// </summary>
    public static void TryToInsertEvent(
        string accId,
        string EventName,
        string StartDateTime,
        string EndDateTime,
        string schoolid,
        string avatar,
        string newClass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            EventEndpoints.Insert,
            callback,
            phpScriptsLocation,
            ("accId", accId),
            ("EventName", EventName),
            ("StartDateTime", StartDateTime),
            ("EndDateTime", EndDateTime),
            ("schoolid", schoolid),
            ("avatar", avatar),
            ("newClass", newClass.TrimEnd(','))
        );

    /// <param name="oldClass">The ids of the classes that no longer take part.</param>
    /// <param name="newClass">The ids of all classes that take part from now on.</param>
    public static void TryToUpdateEvent(
        string accId,
        string EventsID,
        string EventName,
        string StartDateTime,
        string EndDateTime,
        string avatar,
        string oldClass,
        string newClass,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        SendChange(
            EventEndpoints.Update,
            callback,
            phpScriptsLocation,
            ("accId", accId),
            ("EventsID", EventsID),
            ("EventName", EventName),
            ("StartDateTime", StartDateTime),
            ("EndDateTime", EndDateTime),
            ("avatar", avatar),
            ("oldClass", oldClass),
            ("newClass", newClass.TrimEnd(','))
        );

    /// <summary>Loads the events that a member of the school's staff can see (<see cref="EventRow"/>).</summary>
    public static void TryGetEvents(
        AS_AccountInfo accountInfo,
        string accountId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.EventsForStaff,
            accountInfo,
            UserStartMessage,
            EventsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("accountId", accountId)
        );

    public static void TryDropEvent(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.Delete,
            accountInfo,
            "set data Event ",
            "Successfully Drop Event for User : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID)
        );

    /// <summary>Switches events on or off.</summary>
    /// <param name="EventsID">The events' ids, separated by commas.</param>
    /// <param name="isactive">"1" for on, "0" for off.</param>
    public static void EventStatus_Active(
        AS_AccountInfo accountInfo,
        string EventsID,
        string isactive,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.ChangeStatus,
            accountInfo,
            "set data Event ",
            "Successfully change event status : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventsID", EventsID),
            ("isactive", isactive)
        );

    /// <summary>Loads the active classes: a teacher's own, or for other staff all of the school. Columns: 0 grade, 1 id, 2 name.</summary>
    public static void TryGeGredeEventID(
        AS_AccountInfo accountInfo,
        string accid,
        string accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.ClassesOfStaff,
            accountInfo,
            UserStartMessage,
            EventsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("accountType", accountType),
            ("schoolid", schoolid)
        );

    // ---- results of an event

    /// <summary>
    /// Asks the server to update an event's results. The server only confirms this, because it calculates the results whenever they are read.
    /// </summary>
    public static void UpdateResultsEvents(
        AS_AccountInfo accountInfo,
        string EventsID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.UpdateResults,
            accountInfo,
            "set data Event ",
            "Successfully Drop Event for User : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventsID", EventsID)
        );

    /// <summary>Loads the points of the classes in an event (<see cref="ClassScoreRow"/>).</summary>
    public static void EventScoresClasses(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.ClassScores,
            accountInfo,
            "set data Event ",
            ResultsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID)
        );

    /// <summary>Loads the best pupils of an event, for staff (<see cref="PupilScoreRow"/>).</summary>
    public static void TryGetTopStudentsEvent(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.BestPupils,
            accountInfo,
            "set data Event ",
            ResultsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID)
        );

    /// <summary>Loads the points of a class's pupils in an event, for staff (<see cref="PupilScoreRow"/>).</summary>
    public static void TryGetStudentsEventClass(
        AS_AccountInfo accountInfo,
        string EventID,
        string Classid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        RequestRows(
            EventEndpoints.PupilsOfClass,
            accountInfo,
            "set data Event ",
            ResultsLoadedMessage,
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID),
            ("Classid", Classid)
        );

    const string UserStartMessage = "set data in user with id ",
        EventsLoadedMessage = "Successfully downloaded data from GredeID as Grede with id ",
        ResultsLoadedMessage = "Successfully updet Event for User : ";

    static void RequestRows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string startMessage,
        string successMessage,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields) { BaseAddress = phpScriptsLocation, StartMessage = startMessage + accountInfo.Id }.ReadRows(
            results,
            callback,
            successMessage + accountInfo.Id
        );

    static void SendChange(Endpoint endpoint, Action<string>? callback, string? phpScriptsLocation, params Field[] fields) =>
        new Request(endpoint, fields) { BaseAddress = phpScriptsLocation, ReportsConnectionError = true }.ReadText(callback);
}
