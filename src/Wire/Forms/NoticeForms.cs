namespace Vantoq.Wire;

/// <summary>What a pupil's home screen counts, and the server's clock.</summary>
public static class NoticeForms
{
    public static readonly Form
        Exams = new("GetExamNotification", "Accid Countryid Studentid token° isaccid"),
        Events = new("GetEventNotification", "Accid Countryid Studentid token° isaccid"),
        Now = new("DateNow");
}
