namespace Vantoq.Wire;

/// <summary>
/// A script of the server: its name, the names of its form fields, and whether it changes data. Program and server share these definitions.
/// Fields are URL-encoded twice, except for those marked with "°", which are encoded once.
/// </summary>
/// <param name="runsAgain">
/// Whether a repeated request runs the script again. Needed if the script changes the session or its reply contains a secret.
/// </param>
public sealed class Endpoint(string name, string fields = "", bool writes = false, bool runsAgain = false)
{
    readonly Dictionary<string, bool> isEncodedTwiceByField = fields
        .Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .ToDictionary(field => field.TrimEnd('°'), field => !field.EndsWith('°'));

    public string Name => name;
    public bool Writes => writes;

    /// <summary>Whether the server runs a request only once, and answers a repeated request with the same id from its stored replies.</summary>
    public bool RunsOnce => writes && !runsAgain;
    public IEnumerable<string> Fields => isEncodedTwiceByField.Keys;

    public bool IsEncodedTwice(string field) =>
        isEncodedTwiceByField.TryGetValue(field, out var isEncodedTwice)
            ? isEncodedTwice
            : throw new ArgumentException($"The form of {name} has no field \"{field}\".");
}
