namespace Vantoq.Wire;

/// <summary>The version of the program and of the server, which are released together. Users of older programs are asked to update them.</summary>
public static class ProgramVersion
{
    public static string Installed { get; } = typeof(ProgramVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>
    /// Whether a version such as "1.9" is older than another one, such as "1.10". A part that is missing or isn't a number counts as 0.
    /// </summary>
    public static bool IsOlder(string version, string otherVersion)
    {
        int[] parts = ParseParts(version),
            otherParts = ParseParts(otherVersion);
        for (int i = 0; i < Math.Max(parts.Length, otherParts.Length); i++)
            if (parts.ElementAtOrDefault(i) != otherParts.ElementAtOrDefault(i))
                return parts.ElementAtOrDefault(i) < otherParts.ElementAtOrDefault(i);
        return false;
        static int[] ParseParts(string text) => [.. text.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];
    }
}
