namespace Vantoq.Common;

public static class Support
{
    /// <summary>
    /// Logs an error and reports the error to the school's support. If the report can't be sent, the program doesn't try again.
    /// </summary>
    public static void Report(string problem, string functionName, Exception? exception, string details = "", string? senderName = null)
    {
        Log.Error($"{problem}, {functionName}: {DescribeError(exception, details)}");
        Send(problem, functionName, exception, details, senderName);
    }

    /// <summary>Reports an error to the school's support without logging it.</summary>
    internal static void Send(string problem, string functionName, Exception? exception, string details = "", string? senderName = null)
    {
        var account = CurrentUser.Account;
        AS_MySQLFieldMethods.TryToAddNoteInfo(
            account,
            "null",
            SupportTables.GeneralTable,
            SupportTables.GeneralColumns,
            ValueList.FormatRow(
                SenderIdOf(account),
                senderName ?? account["username"] ?? "",
                // in place of a phone number
                "000000000",
                account["email"] is { Length: > 0 } email ? email : "null",
                $"{SupportMessage.ErrorReportPrefix}{DeviceInfoMgr.GetDeviceModel()}{problem} : Function Name ({functionName}) Exception ({DescribeError(exception, details)})"
            ),
            null
        );
    }

    /// <summary>Describes an error for the log and the support, without passwords and with a limited length.</summary>
    static string DescribeError(Exception? exception, string details)
    {
        var description = AS_Methods.MaskSecrets(exception == null ? details : $"{exception.Message}\nStackTrace: {exception.StackTrace}");
        return description.Length > MaxErrorLength ? description[..MaxErrorLength] + "…" : description;
    }

    const int MaxErrorLength = 5000;

    /// <summary>The id of the account that sends a message. Before a login, and for pupils, it is a special account from the settings.</summary>
    public static int SenderIdOf(AS_AccountInfo account) =>
        int.TryParse(account["id"], NumberText.Culture, out var id)
            ? id
            : int.Parse(Settings.GetText("NoteAccount", "205"), NumberText.Culture);
}
