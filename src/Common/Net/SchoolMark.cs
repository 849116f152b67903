using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Ends the names of files in which this computer keeps something of a school's people. Those of other schools have the same numbers, and nothing of one school
/// is shown at another.
/// </summary>
public static class SchoolMark
{
    /// <summary>Of the school that the settings name.</summary>
    public static string OfSettings => Of(Settings.Text("VersionServiceAddress"));

    /// <summary>Schools beyond this computer are known by their certificates, which stay when addresses change. The demonstration needs no name.</summary>
    public static string Of(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var place) || place.Scheme != Uri.UriSchemeHttps)
            return "";
        var school = Settings.Text("ServerFingerprint") is { Length: > 0 } certificate ? certificate : place.Host;
        return $"-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(school)))[..16]}";
    }
}
