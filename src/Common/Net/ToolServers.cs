namespace Vantoq.Common;

/// <summary>Where the stock of questions is looked after: up to three servers that the settings name. By default it is the one that everybody uses.</summary>
public static class ToolServers
{
    static string Of(string setting) => Settings.Text(setting) is { Length: > 0 } named ? named : AS_Credentials.phpScriptsLocation;

    /// <summary>Where questions are put into lessons.</summary>
    public static string Development => Of("DevelopmentScripts");

    /// <summary>Each once.</summary>
    public static IReadOnlyList<string> All => [.. new[] { Development, Of("AcceptanceScripts"), Of("ProductionScripts") }.Distinct()];
}
