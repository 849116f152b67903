namespace Vantoq.Wire;

/// <summary>The accounts that look after the stock of questions, as settings name them: by user names or ids.</summary>
public sealed class QuestionStaff(string accounts)
{
    readonly HashSet<string> named = new(
        accounts.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries),
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>A number is always an id: anybody could call themselves "12".</summary>
    public bool Has(long id, string username) => named.Contains($"{id}") || IsNamed(username);

    public bool IsNamed(string username) => !long.TryParse(username, out _) && named.Contains(username);
}
