namespace Vantoq.Server;

/// <summary>
/// A table for those who run a school's server: which types of accounts may call which script, and under which condition. It is built from the
/// access rules themselves.
/// </summary>
static class RightsTable
{
    static readonly AccountType?[] accountTypes = [null, .. Enum.GetValues<AccountType>()];

    /// <summary>Writes the table as a CSV file, for spreadsheet programs.</summary>
    public static void Write(string file) => File.WriteAllLines(file, Lines);

    public static IEnumerable<string> Lines =>
        [
            $"Script,Changes something,{string.Join(',', accountTypes.Select(accountType => accountType?.ToString() ?? "Not signed in"))},Only",
            .. Script.All.OrderBy(script => script.Endpoint.Name, StringComparer.OrdinalIgnoreCase).SelectMany(LinesOf),
        ];

    /// <summary>
    /// Returns a script's lines in the table: usually one. The script for general reads (<see cref="GeneralReads"/>) has a line for each kind of
    /// data, since each kind has its own access rule.
    /// </summary>
    static IEnumerable<string> LinesOf(Script script) =>
        script.Endpoint == TableEndpoints.Read
            ? GeneralReads.AccessRules.Select(readRule =>
                FormatLine($"{script.Endpoint.Name} {readRule.Key}", script.Endpoint.Writes, readRule.AccessRule)
            )
            : [FormatLine(script.Endpoint.Name, script.Endpoint.Writes, script.AccessRule)];

    static string FormatLine(string name, bool writes, AccessRule rule) =>
        $"\"{name}\",{FormatFlag(writes)},{string.Join(',', accountTypes.Select(accountType => FormatFlag(rule.AllowsAccountType(accountType, writes))))},\"{rule.Condition}\"";

    static string FormatFlag(bool flag) => flag ? "x" : "";
}
