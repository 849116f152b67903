namespace Vantoq.Wire;

/// <summary>The server's scripts for notifications about exams and events, and for the server's time.</summary>
public static class NotificationEndpoints
{
    public static readonly Endpoint ExamNotifications = new("GetExamNotification", "Accid Countryid Studentid token° isaccid"),
        EventNotifications = new("GetEventNotification", "Accid Countryid Studentid token° isaccid"),
        OpenExams = new("getmessages", "topic token°"),
        ServerTime = new("DateNow");
}
