namespace Vantoq.Common;

/// <summary>
/// The addresses of the servers for maintaining questions. The settings can name up to three such servers. The school's usual server is used in place
/// of each missing one.
/// </summary>
public static class MaintenanceServers
{
    static string AddressFrom(string setting) =>
        Settings.GetText(setting) is { Length: > 0 } configuredAddress ? configuredAddress : AS_Credentials.phpScriptsLocation;

    /// <summary>The server on which new questions are first added to lessons.</summary>
    public static string DevelopmentAddress => AddressFrom("DevelopmentScripts");

    /// <summary>The addresses of all servers for maintaining questions, without duplicates.</summary>
    public static IReadOnlyList<string> AllAddresses =>
        [.. new[] { DevelopmentAddress, AddressFrom("AcceptanceScripts"), AddressFrom("ProductionScripts") }.Distinct()];
}
