using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>Schools' pictures come from the server. The one that came last time is shown until the new one is there.</summary>
public static class SchoolLogo
{
    public static IEnumerable<Wait> Show(Picture picture, string address)
    {
        // the address decides about the name, but must not be part of a path
        var name = Path.Combine(Settings.DataFolder, "pictures", Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(address)))[..16]);
        if (File.Exists(name + ".png")) Put();
        var download = Http.Download(address, name + ".png");
        yield return Wait.For(download);
        if (download.Result is { } fault) Log.Error("Failed to download image: " + fault); else Put();

        void Put() => (picture.Source, picture.Colour, picture.Active) = (name, "", true);
    }
}
