using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Server;

/// <summary>On which computers an account has signed in. Whoever guesses its password on another one can't use up the tries that its owner has there.</summary>
static class KnownComputers
{
    /// <summary>A pupil may sit at every computer of a school.</summary>
    const int MostOfAccount = 100;

    /// <summary>What a program sends proves which computer it is, so only a part of its hash is kept.</summary>
    public static string Name(string proof) => proof == "" ? "" : Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(proof)))[..16];

    /// <summary>The computer and its network. What proves a computer can be copied from it, and within a network addresses change.</summary>
    public static string PlaceOf(Request r) => PlaceIn(r, r.Computer);
    /// <summary>The same network, and a computer whose disk has no room for what tells it from others.</summary>
    public static string NamelessPlaceOf(Request r) => PlaceIn(r, computer: "");
    /// <summary>What proves a computer can also be moved away for a while.</summary>
    public static string AddressOf(Request r) => Name(r.From);
    static string PlaceIn(Request r, string computer) => Name($"{computer} in {Convert.ToHexString(NetworkOf(r.From))}");
    static byte[] NetworkOf(string address) => !IPAddress.TryParse(address, out var known) ? []
        : known.AddressFamily == AddressFamily.InterNetwork || known.IsIPv4MappedToIPv6 ? known.MapToIPv4().GetAddressBytes()[..2] : known.GetAddressBytes()[..6];

    public static bool Have(Request r, long account) => r.Computer != "" && r.Db.Any($"SELECT 1 FROM known_computers WHERE account_id = {account} AND computer = {r.Computer}");

    public static void Add(Request r, long account)
    {
        if (r.Computer == "") return;
        r.Db.Run($"INSERT OR REPLACE INTO known_computers (account_id, computer, last_used) VALUES ({account}, {r.Computer}, {r.Now})");
        r.Db.Run($"""
            DELETE FROM known_computers WHERE account_id = {account}
                AND computer NOT IN (SELECT computer FROM known_computers WHERE account_id = {account} ORDER BY last_used DESC LIMIT {MostOfAccount})
            """);
    }
    public static void Forget(Database db, long account) => db.Run($"DELETE FROM known_computers WHERE account_id = {account}");
}
