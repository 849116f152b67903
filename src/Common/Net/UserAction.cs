using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// An action of the user, such as pressing a button, with all the requests that it causes. If the user repeats the action after an error, its
/// requests get the same ids as the first time. So the server doesn't execute a request twice if only the reply was lost.
/// </summary>
public sealed class UserAction
{
    static UserAction? current;

    readonly string actionId = Convert.ToHexString(RandomNumberGenerator.GetBytes(16));
    int requestCount;

    /// <summary>The action that is running. If none is running, the request gets a new action of its own.</summary>
    internal static UserAction Current => current ?? new();

    /// <summary>Runs the action. If the user repeats the action, its requests get the same ids as the first time.</summary>
    public void Run(Action action)
    {
        requestCount = 0;
        Continue(action);
    }

    /// <summary>Runs the callback of a request as part of this action, so that the requests sent by the callback belong to the action, too.</summary>
    internal void Continue(Action action)
    {
        var previous = current;
        current = this;
        try
        {
            action();
        }
        finally
        {
            current = previous;
        }
    }

    /// <summary>
    /// Creates the id of the action's next request. It contains a hash of the fields, so a request with other values gets another id.
    /// </summary>
    internal string CreateRequestId(IEnumerable<KeyValuePair<string, string>> fields)
    {
        var fieldsHash = SHA256.HashData(Encoding.UTF8.GetBytes(string.Join('\n', fields)));
        return $"{actionId}-{NumberText.Format(++requestCount)}-{Convert.ToHexString(fieldsHash)}";
    }
}
