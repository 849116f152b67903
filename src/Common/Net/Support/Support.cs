namespace Vantoq.Common;

public static class Support
{
    /// <summary>
    /// Logs a fault that a screen caught, and reports it to those who look after the school. Nobody waits for the answer, and a report that fails is lost.
    /// </summary>
    public static void Report(string problem, string function, Exception? fault, string text = "", string? name = null)
    {
        Log.Error($"{problem}, {function}: {Said(fault, text)}");
        Send(problem, function, fault, text, name);
    }

    /// <summary>Reports a fault that is in the log already.</summary>
    internal static void Send(string problem, string function, Exception? fault, string text = "", string? name = null)
    {
        var account = SignedIn.Account;
        AS_MySQLFieldMethods.TryToAddNoteInfo(
            account,
            "null",
            SupportTables.General,
            SupportTables.GeneralColumns,
            ValueList.Row(
                AccountId(account),
                name ?? account["username"] ?? "",
                "000000000",
                account["email"] is { Length: > 0 } email ? email : "null",
                $"{SupportMessage.FaultBeginning}{DeviceInfoMgr.GetDeviceModel()}{problem} : Function Name ({function}) Exception ({Said(fault, text)})"
            ),
            null
        );
    }

    /// <summary>The fault as text: without secrets, and no longer than a message can be.</summary>
    static string Said(Exception? fault, string text)
    {
        var said = AS_Methods.Masked(fault == null ? text : $"{fault.Message}\nStackTrace: {fault.StackTrace}");
        return said.Length > Longest ? said[..Longest] + "…" : said;
    }

    const int Longest = 5000;

    /// <summary>Messages that are sent before a login belong to an account set aside for them.</summary>
    public static int AccountId(AS_AccountInfo account) =>
        int.TryParse(account["id"], NumberText.Culture, out var id)
            ? id
            : int.Parse(Settings.Text("NoteAccount", "205"), NumberText.Culture);
}
