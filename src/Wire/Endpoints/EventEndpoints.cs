namespace Vantoq.Wire;

/// <summary>The server's scripts about events, in which classes of a school compete for points for some days.</summary>
public static class EventEndpoints
{
    // ---- creating and changing events
    public static readonly Endpoint EventsForStaff = new("GetEvents", "accountId"),
        ClassesOfStaff = new("TryGeGredeEventID", "accid accountType schoolid"),
        ClassesToInvite = new("GetClassesForEvent", "accountId roleID schoolid"),
        Insert = new("InsertEvent", "accId EventName StartDateTime° EndDateTime° schoolid avatar newClass", writes: true),
        Update = new("UpdateEvent", "accId EventsID EventName StartDateTime° EndDateTime° avatar oldClass newClass", writes: true),
        Delete = new("DropEvent", "EventID", writes: true),
        ChangeStatus = new("Change_event_status", "EventsID isactive", writes: true);

    // ---- results of events
    public static readonly Endpoint EventsForPupil = new("GetEventsForStudnt", "accid"),
        UpdateResults = new("UpdateResultsEvents", "EventsID"),
        ClassScores = new("EventScoresClasses", "EventID"),
        BestPupils = new("TopStudentsEvent", "EventID"),
        BestPupilsForPupil = new("TopStudentsEventForStudent", "EventID Student_ID"),
        PupilsOfClass = new("StudentsEventClass", "EventID Classid"),
        PupilsOfClassForPupil = new("EventClassStudents", "EventID Classid accid");

    /// <summary>The server's error message if another event of the school already has the same name.</summary>
    public const string NameTaken = "Error Events name not available";
}
