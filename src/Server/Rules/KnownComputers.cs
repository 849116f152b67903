using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>
/// The computers on which each account has signed in. They have their own limit for wrong passwords, so that an attacker on another computer can't
/// lock the owner out.
/// </summary>
static class KnownComputers
{
    /// <summary>How many computers are stored for each account: those that it used last. A pupil may use every computer of a school.</summary>
    const int MaxPerAccount = 100;

    /// <summary>
    /// Returns the id of a computer: the beginning of the hash of a secret that the computer's program sends. The id doesn't reveal the secret, so
    /// somebody who reads the database can't pose as this computer.
    /// </summary>
    public static string IdOf(string secret) =>
        secret == "" ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(secret)))[..16];

    public static bool Contains(Request r, long accountId) =>
        r.ComputerId != "" && r.Db.Exists($"SELECT 1 FROM known_computers WHERE account_id = {accountId} AND computer = {r.ComputerId}");

    public static void Add(Request r, long accountId)
    {
        if (r.ComputerId == "")
            return;
        r.Db.Execute(
            $"INSERT OR REPLACE INTO known_computers (account_id, computer, last_used) VALUES ({accountId}, {r.ComputerId}, {r.Now})"
        );
        r.Db.Execute(
            $"""
            DELETE FROM known_computers WHERE account_id = {accountId}
                AND computer NOT IN (SELECT computer FROM known_computers WHERE account_id = {accountId} ORDER BY last_used DESC LIMIT {MaxPerAccount})
            """
        );
    }

    public static void RemoveAll(Database db, long accountId) => db.Execute($"DELETE FROM known_computers WHERE account_id = {accountId}");
}
