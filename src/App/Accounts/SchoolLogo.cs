using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>Schools' pictures come from the server. The one that came last time is shown until the new one is there.</summary>
public static class SchoolLogo
{
    public static IEnumerable<Wait> Show(Picture picture, string address)
    {
        // the address decides about the name, but must not be part of a path; another picture under the same address gets another name
        var (folder, key) = (Path.Combine(Settings.DataFolder, "pictures"), Name(Encoding.UTF8.GetBytes(address)));
        var known = Directory.Exists(folder) ? Directory.GetFiles(folder, key + "-*.png") : [];
        if (known is [var last, ..]) Put(last);
        var fresh = Path.Combine(folder, key + ".new");
        var download = Http.Download(address, fresh);
        yield return Wait.For(download);
        if (download.Result is { } fault) { Log.Error("Failed to download image: " + fault); yield break; }
        var file = Path.Combine(folder, $"{key}-{Name(File.ReadAllBytes(fresh))}.png");
        File.Move(fresh, file, overwrite: true);
        foreach (var old in known) if (old != file) File.Delete(old);
        Put(file);

        void Put(string file) => (picture.Source, picture.Colour, picture.Active) = (Path.ChangeExtension(file, null), "", true);
    }
    static string Name(byte[] of) => Convert.ToHexString(SHA256.HashData(of))[..16];
}
