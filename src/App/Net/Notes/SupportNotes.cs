namespace Vantoq.App;

public static class SupportNotes
{
    /// <summary>Tells the makers of a fault that a screen caught. Nobody waits for the answer, and a note that fails is lost.</summary>
    public static void Report(string problem, string function, Exception? fault, string text = "", string? name = null)
    {
        var account = SignedIn.Account;
        var what = fault == null ? text : $"{fault.Message}\nStackTrace: {fault.StackTrace}";
        Log.Error($"{problem}, {function}: {AS_Methods.Masked(what)}");
        AS_MySQLFieldMethods.TryToAddNoteInfo(account, "null", NoteTables.General, NoteTables.GeneralColumns, ValueList.Row(
            AccountId(account), name ?? account["username"] ?? "", "000000000", account["email"] is { Length: > 0 } email ? email : "null",
            $"{SchoolNote.FaultBeginning}{DeviceInfoMgr.GetDeviceModel()}{problem} : Function Name ({function}) Exception ({AS_Methods.Masked(what)})"), null);
    }

    /// <summary>Notes from before a login come from nobody in particular.</summary>
    public static int AccountId(AS_AccountInfo account)
        => int.TryParse(account["id"], NumberText.Culture, out var id) ? id : int.Parse(Settings.Text("NoteAccount", "205"), NumberText.Culture);
}
