namespace Vantoq.Wire;

/// <summary>Events: classes of a school collect points against each other for some days.</summary>
public static class EventEndpoints
{
    // ---- for those who make them
    public static readonly Endpoint OfStaff = new("GetEvents", "accountId"),
        ClassesOfStaff = new("TryGeGredeEventID", "accid accountType schoolid"),
        ClassesToInvite = new("GetClassesForEvent", "accountId roleID schoolid"),
        Insert = new("InsertEvent", "accId EventName StartDateTime° EndDateTime° schoolid avatar newClass", writes: true),
        Update = new("UpdateEvent", "accId EventsID EventName StartDateTime° EndDateTime° avatar oldClass newClass", writes: true),
        Drop = new("DropEvent", "EventID", writes: true),
        ChangeStatus = new("Change_event_status", "EventsID isactive", writes: true);

    // ---- how they stand
    public static readonly Endpoint OfPupil = new("GetEventsForStudnt", "accid"),
        UpdateResults = new("UpdateResultsEvents", "EventsID"),
        Classes = new("EventScoresClasses", "EventID"),
        BestPupils = new("TopStudentsEvent", "EventID"),
        BestPupilsForPupil = new("TopStudentsEventForStudent", "EventID Student_ID"),
        PupilsOfClass = new("StudentsEventClass", "EventID Classid"),
        PupilsOfClassForPupil = new("EventClassStudents", "EventID Classid accid");

    /// <summary>The server refuses with this text a name that another event of the school has.</summary>
    public const string NameTaken = "Error Events name not available";
}
