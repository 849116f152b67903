using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>On which computers an account has signed in. Whoever guesses its password on another one can't use up the tries that its owner has there.</summary>
static class KnownComputers
{
    /// <summary>A pupil may sit at every computer of a school.</summary>
    const int MostOfAccount = 100;

    /// <summary>A name for the computer: part of the hash of a secret that its program sends. Whoever reads the stored name can't pose as that computer.</summary>
    public static string Name(string proof) => proof == "" ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(proof)))[..16];

    public static bool Have(Request r, long account) =>
        r.Computer != "" && r.Db.Any($"SELECT 1 FROM known_computers WHERE account_id = {account} AND computer = {r.Computer}");

    public static void Add(Request r, long account)
    {
        if (r.Computer == "")
            return;
        r.Db.Run($"INSERT OR REPLACE INTO known_computers (account_id, computer, last_used) VALUES ({account}, {r.Computer}, {r.Now})");
        r.Db.Run(
            $"""
            DELETE FROM known_computers WHERE account_id = {account}
                AND computer NOT IN (SELECT computer FROM known_computers WHERE account_id = {account} ORDER BY last_used DESC LIMIT {MostOfAccount})
            """
        );
    }

    public static void Forget(Database db, long account) => db.Run($"DELETE FROM known_computers WHERE account_id = {account}");
}
