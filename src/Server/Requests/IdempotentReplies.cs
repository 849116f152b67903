using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// Makes requests idempotent: one can have done its work while its answer was lost on the way. Programs number their requests, and "Try again"
/// sends the same number: then nothing is done a second time, and the answer is the one that was lost. It is stored together with what was changed,
/// for a day, and only its account gets it.
/// </summary>
static class IdempotentReplies
{
    /// <summary>Longer answers aren't kept: they hold data, and their scripts recognise by themselves a request that was sent before.</summary>
    const int Longest = 2000;

    /// <summary>How many answers are kept for an account, and for all who aren't signed in, such as families that register.</summary>
    const int Most = 100,
        MostOfStrangers = 1000;

    public static string Once(Request r, Endpoint endpoint, Func<string> answer)
    {
        if (r.RequestNumber == "" || !endpoint.IsDoneOnce)
            return answer();
        var account = r.Caller?.Id ?? 0;
        var request = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes($"{endpoint.Name} {r.RequestNumber}")));
        var known = r.Db.First(
            $"SELECT reply FROM kept_answers WHERE account_id = {account} AND request = {request} AND at > {r.Now.AddDays(-1)}"
        );
        if (known != null)
            return known[0];

        var before = Changes(r.Db);
        var reply = answer();
        // a request that has changed nothing can simply run again
        if (Changes(r.Db) != before && r.NewSession == null && reply.Length <= Longest)
            Keep(r, account, request, reply);
        return reply;
    }

    static long Changes(Database db) => db.Number($"SELECT total_changes()");

    static void Keep(Request r, long account, string request, string reply)
    {
        r.Db.Run($"DELETE FROM kept_answers WHERE id IN (SELECT id FROM kept_answers ORDER BY id LIMIT 10) AND at <= {r.Now.AddDays(-1)}");
        r.Db.Run(
            $"""
            DELETE FROM kept_answers WHERE id IN
                (SELECT id FROM kept_answers WHERE account_id = {account} ORDER BY id DESC
                    LIMIT -1 OFFSET {(account == 0 ? MostOfStrangers : Most) - 1})
            """
        );
        r.Db.Run($"INSERT INTO kept_answers (account_id, request, reply, at) VALUES ({account}, {request}, {reply}, {r.Now})");
    }
}
