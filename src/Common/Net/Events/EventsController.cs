namespace Vantoq.Common;

/// <summary>The requests about events and levels: here those of staff, who make events and follow them.</summary>
public static partial class EventsController
{
    /// <summary>The classes that the account may invite: 0 id, 1 name, 2 grade, 3 "1" active, 4 "1" its own.</summary>
    public static void TryGetClassesForEvent(
        AS_AccountInfo accountInfo,
        string accountId,
        int roleID,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.ClassesToInvite,
            accountInfo,
            "set data Classes ",
            "Successfully downloaded data from Classes",
            results,
            callback,
            phpScriptsLocation,
            ("accountId", accountId),
            ("roleID", NumberText.Of(roleID)),
            ("schoolid", schoolid)
        );

    /// <summary>A name that another event of the school has is refused with <see cref="EventEndpoints.NameTaken"/>.</summary>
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
        Change(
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

    /// <param name="oldClass">The classes that no longer take part.</param>
    /// <param name="newClass">All that take part from now on.</param>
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
        Change(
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

    public static void TryGetEvents(
        AS_AccountInfo accountInfo,
        string accountId,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(EventEndpoints.OfStaff, accountInfo, OfUser, Events, results, callback, phpScriptsLocation, ("accountId", accountId));

    public static void TryDropEvent(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.Drop,
            accountInfo,
            "set data Event ",
            "Successfully Drop Event for User : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID)
        );

    /// <param name="EventsID">One id, or several joined by commas.</param>
    /// <param name="isactive">"1" or "0".</param>
    public static void EventStatus_Active(
        AS_AccountInfo accountInfo,
        string EventsID,
        string isactive,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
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

    /// <summary>The classes that the account follows: 0 grade, 1 id, 2 name.</summary>
    public static void TryGeGredeEventID(
        AS_AccountInfo accountInfo,
        string accid,
        string accountType,
        string schoolid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.ClassesOfStaff,
            accountInfo,
            OfUser,
            Events,
            results,
            callback,
            phpScriptsLocation,
            ("accid", accid),
            ("accountType", accountType),
            ("schoolid", schoolid)
        );

    // ---- how an event stands

    /// <summary>Has the results worked out anew; the requests below then read them.</summary>
    public static void UpdateResultsEvents(
        AS_AccountInfo accountInfo,
        string EventsID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.UpdateResults,
            accountInfo,
            "set data Event ",
            "Successfully Drop Event for User : ",
            results,
            callback,
            phpScriptsLocation,
            ("EventsID", EventsID)
        );

    public static void EventScoresClasses(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Rows(EventEndpoints.Classes, accountInfo, "set data Event ", Results, results, callback, phpScriptsLocation, ("EventID", EventID));

    public static void TryGetTopStudentsEvent(
        AS_AccountInfo accountInfo,
        string EventID,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.BestPupils,
            accountInfo,
            "set data Event ",
            Results,
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID)
        );

    public static void TryGetStudentsEventClass(
        AS_AccountInfo accountInfo,
        string EventID,
        string Classid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Rows(
            EventEndpoints.PupilsOfClass,
            accountInfo,
            "set data Event ",
            Results,
            results,
            callback,
            phpScriptsLocation,
            ("EventID", EventID),
            ("Classid", Classid)
        );

    const string OfUser = "set data in user with id ",
        Events = "Successfully downloaded data from GredeID as Grede with id ",
        Results = "Successfully updet Event for User : ";

    static void Rows(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string opening,
        string success,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation,
        params Field[] fields
    ) =>
        new Request(endpoint, fields) { Base = phpScriptsLocation, Opening = opening + accountInfo.Id }.Rows(
            results,
            callback,
            success + accountInfo.Id
        );

    static void Change(Endpoint endpoint, Action<string>? callback, string? phpScriptsLocation, params Field[] fields) =>
        new Request(endpoint, fields) { Base = phpScriptsLocation, NamesFault = true }.Text(callback);
}
