using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// Makes requests idempotent. If a reply was lost on the way, the program repeats the request with the same key: the server then sends the stored
/// reply, and changes nothing a second time. Replies are stored for a day, together with the changes, and only for the same account.
/// </summary>
static class IdempotentReplies
{
    /// <summary>
    /// Only replies with up to this many characters are stored. Scripts with longer replies recognise repeated requests by themselves.
    /// </summary>
    const int MaxStoredLength = 2000;

    /// <summary>How many replies are stored for each account, and for all callers without an account together.</summary>
    const int MaxPerAccount = 100,
        MaxAnonymous = 1000;

    public static string GetOrCreate(Request r, Endpoint endpoint, Func<string> createReply)
    {
        if (r.IdempotencyKey == "" || !endpoint.RunsOnce)
            return createReply();
        var accountId = r.Caller?.Id ?? 0;
        var requestHash = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{endpoint.Name} {r.IdempotencyKey}")));
        var storedReply = r.Db.QueryFirst(
            $"SELECT reply FROM kept_answers WHERE account_id = {accountId} AND request = {requestHash} AND at > {r.Now.AddDays(-1)}"
        );
        if (storedReply != null)
            return storedReply[0];

        var changesBefore = CountChanges(r.Db);
        var reply = createReply();
        // if a request has changed nothing, it can simply run again, so its reply isn't stored
        if (CountChanges(r.Db) != changesBefore && r.NewSessionToken == null && reply.Length <= MaxStoredLength)
            Store(r, accountId, requestHash, reply);
        return reply;
    }

    static long CountChanges(Database db) => db.QueryNumber($"SELECT total_changes()");

    static void Store(Request r, long accountId, string requestHash, string reply)
    {
        // deletes up to ten expired replies, which are older than a day
        r.Db.Execute(
            $"DELETE FROM kept_answers WHERE id IN (SELECT id FROM kept_answers ORDER BY id LIMIT 10) AND at <= {r.Now.AddDays(-1)}"
        );
        // deletes the account's oldest replies, so that the new one doesn't exceed the maximum
        r.Db.Execute(
            $"""
            DELETE FROM kept_answers WHERE id IN
                (SELECT id FROM kept_answers WHERE account_id = {accountId} ORDER BY id DESC
                    LIMIT -1 OFFSET {(accountId == 0 ? MaxAnonymous : MaxPerAccount) - 1})
            """
        );
        r.Db.Execute($"INSERT INTO kept_answers (account_id, request, reply, at) VALUES ({accountId}, {requestHash}, {reply}, {r.Now})");
    }
}
