namespace Vantoq.Wire;

/// <summary>What a pupil's home screen counts, what programs are told while they are open, and the server's clock.</summary>
public static class NotificationEndpoints
{
    public static readonly Endpoint Exams = new("GetExamNotification", "Accid Countryid Studentid token° isaccid"),
        Events = new("GetEventNotification", "Accid Countryid Studentid token° isaccid"),
        Messages = new("getmessages", "topic token°"),
        Now = new("DateNow");
}
