namespace Vantoq.Wire;

/// <summary>The accounts of those who maintain the questions. A setting lists them by user name or id, separated by commas.</summary>
public sealed class QuestionStaff(string accountList)
{
    readonly HashSet<string> accounts = new(
        accountList.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries),
        StringComparer.OrdinalIgnoreCase
    );

    /// <summary>
    /// Whether the list contains an account. A number in the list is only compared with ids, since anybody could choose the user name "12".
    /// </summary>
    public bool Contains(long id, string username) => accounts.Contains($"{id}") || ContainsName(username);

    public bool ContainsName(string username) => !long.TryParse(username, out _) && accounts.Contains(username);
}
