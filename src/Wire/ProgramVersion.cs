namespace Vantoq.Wire;

/// <summary>Programs and server have the same one. Older programs are asked to be updated.</summary>
public static class ProgramVersion
{
    public static string Installed { get; } = typeof(ProgramVersion).Assembly.GetName().Version!.ToString(3);

    /// <summary>Compares part by part from the left; a missing part, or one that is no number, is 0.</summary>
    public static bool IsOlder(string version, string than)
    {
        int[] own = Numbers(version),
            other = Numbers(than);
        for (int i = 0; i < Math.Max(own.Length, other.Length); i++)
            if (own.ElementAtOrDefault(i) != other.ElementAtOrDefault(i))
                return own.ElementAtOrDefault(i) < other.ElementAtOrDefault(i);
        return false;
        static int[] Numbers(string text) => [.. text.Split('.').Select(part => int.TryParse(part, out var number) ? number : 0)];
    }
}
