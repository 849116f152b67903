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
            .. Script.All.OrderBy(script => script.Endpoint.Name, StringComparer.OrdinalIgnoreCase).SelectMany(Rows),
        ];

    /// <summary>The general read has a rule for each thing that can be read.</summary>
    static IEnumerable<string> Rows(Script script) =>
        script.Endpoint == TableEndpoints.Read
            ? GeneralReads.Rules.Select(read => Row($"{script.Endpoint.Name} {read.What}", script.Endpoint.Writes, read.Who))
            : [Row(script.Endpoint.Name, script.Endpoint.Writes, script.Who)];

    static string Row(string name, bool writes, AccessRule who) =>
        $"\"{name}\",{Mark(writes)},{string.Join(',', kinds.Select(kind => Mark(who.AllowsKind(kind, writes))))},\"{who.Condition}\"";

    static string Mark(bool isSo) => isSo ? "x" : "";
}
