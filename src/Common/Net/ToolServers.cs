namespace Vantoq.Common;

/// <summary>The servers on which staff looks after the questions: up to three from the settings, or else the one that everybody uses.</summary>
public static class ToolServers
{
    static string Of(string setting) => Settings.Text(setting) is { Length: > 0 } named ? named : AS_Credentials.phpScriptsLocation;

    /// <summary>Where questions are put into lessons.</summary>
    public static string Development => Of("DevelopmentScripts");

    /// <summary>Each server once, even if several settings name it.</summary>
    public static IReadOnlyList<string> All => [.. new[] { Development, Of("AcceptanceScripts"), Of("ProductionScripts") }.Distinct()];
}
