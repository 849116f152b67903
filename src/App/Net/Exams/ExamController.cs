namespace Vantoq.App;

/// <summary>The requests about exams.</summary>
public static class ExamController
{
    /// <summary>Sections: "Notification_Data" with a row for each exam that waits, "User_LeaderBoard_Data" with the pupil's own row.</summary>
    public static void GetExamNotification(AS_AccountInfo accountInfo, string Accid, string stdid, string countryid, string notificationToken, string isaccid, ReplyRows results, Action<string>? callback, string? phpScriptsLocation = null)
        => Notices(NoticeForms.Exams, accountInfo, Accid, stdid, countryid, notificationToken, isaccid, phpScriptsLocation).Rows(results, callback, "Successfully downloaded data from student Exams " + accountInfo.Id);

    internal static Request Notices(Form form, AS_AccountInfo accountInfo, string account, string pupil, string country, string token, string isaccid, string? phpScriptsLocation)
        => new(form, ("Accid", account), ("Countryid", country), ("Studentid", pupil), ("token", token), ("isaccid", isaccid)) { Base = phpScriptsLocation, Opening = "set data in user with id " + accountInfo.Id };
}
