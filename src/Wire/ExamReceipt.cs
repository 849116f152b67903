using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// By it a pupil's program knows that the school's server has heard which answers will be handed in (<see cref="ExamForms.Announce"/>).
/// Whoever only answers in the server's place doesn't have it: he has read the attempt's key on its way, but not what is added to it.
/// </summary>
public static class ExamReceipt
{
    /// <param name="key">The attempt's.</param>
    /// <param name="answers">Their digest.</param>
    public static string For(string key, string answers) => Convert.ToHexString(HMACSHA256.HashData(Encoding.UTF8.GetBytes($"the receipt of an exam {key}"), Encoding.UTF8.GetBytes(answers)));
}
