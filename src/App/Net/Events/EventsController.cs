/*
 * Builds the request for event notices with the same helper as the exam notices, changing only the
 * form and the success text, and passes the caller's rows and callback on.
 */
namespace Vantoq.App;

/// <summary>The requests about events, competitions and levels.</summary>
public static class EventsController
{
    public static void GetEventNotification(AS_AccountInfo accountInfo, string Accid, string stdid, string countryid, string notificationToken, string isaccid,
        ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => ExamController.Notices(NoticeForms.Events, accountInfo, Accid, stdid, countryid, notificationToken, isaccid, phpScriptsLocation)
            .Rows(results, callback, "Successfully downloaded data for Event " + accountInfo.Id);
}
