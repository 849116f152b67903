using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// By it a pupil's program knows that the school's server has heard which answers will be handed in (<see cref="ExamForms.Announce"/>).
/// Whoever only answers in the server's place, with a word that he has read before, doesn't have it.
/// </summary>
public static class ExamReceipt
{
    /// <param name="key">The attempt's.</param>
    /// <param name="answers">Their digest.</param>
    public static string For(string key, string answers) => Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(answers)));
}
