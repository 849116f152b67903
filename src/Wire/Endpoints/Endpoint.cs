namespace Vantoq.Wire;

/// <summary>
/// One script of the server: its name, its fields in the order in which they travel, and whether it changes anything.
/// Program and server both speak by it. "°" marks a field that is escaped once; all others are escaped a second time inside the form.
/// </summary>
/// <param name="repeats">Sent again, the script runs again, and its reply isn't stored: it changes the session, or its reply holds a secret.</param>
public sealed class Endpoint(string name, string fields = "", bool writes = false, bool repeats = false)
{
    readonly Dictionary<string, bool> escapedTwice = fields
        .Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .ToDictionary(field => field.TrimEnd('°'), field => !field.EndsWith('°'));

    public string Name => name;
    public bool Writes => writes;

    /// <summary>Sent again with the same number, it is answered as before.</summary>
    public bool IsDoneOnce => writes && !repeats;
    public IEnumerable<string> Fields => escapedTwice.Keys;

    public bool IsEscapedTwice(string field) =>
        escapedTwice.TryGetValue(field, out var twice)
            ? twice
            : throw new ArgumentException($"The form of {name} has no field \"{field}\".");
}
