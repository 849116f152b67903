namespace Vantoq.Server;

/// <summary>
/// A table for whoever looks after a school: which kinds of accounts may call which script, and under which condition. The rules themselves fill it.
/// </summary>
static class Rights
{
    static readonly AccountType?[] kinds = [null, .. Enum.GetValues<AccountType>()];

    /// <summary>Opens in every spreadsheet.</summary>
    public static void Write(string file) => File.WriteAllLines(file, Table);

    public static IEnumerable<string> Table =>
        [
            $"Script,Changes something,{string.Join(',', kinds.Select(kind => kind?.ToString() ?? "Not signed in"))},Only",
            .. Script.All.OrderBy(script => script.Form.Name, StringComparer.OrdinalIgnoreCase).SelectMany(Rows),
        ];

    /// <summary>The general read has a rule for each thing that can be read.</summary>
    static IEnumerable<string> Rows(Script script) =>
        script.Form == TableForms.Read
            ? GeneralReads.Rules.Select(read => Row($"{script.Form.Name} {read.What}", script.Form.Writes, read.Who))
            : [Row(script.Form.Name, script.Form.Writes, script.Who)];

    static string Row(string name, bool writes, Rule who) =>
        $"\"{name}\",{Mark(writes)},{string.Join(',', kinds.Select(kind => Mark(who.Takes(kind, writes))))},\"{who.Condition}\"";

    static string Mark(bool isSo) => isSo ? "x" : "";
}
