using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>Schools' pictures come from the server. The one that came last time is shown until the new one is there.</summary>
public static class SchoolImageDownloader
{
    /// <summary>Several screens may want the same picture before it has come.</summary>
    static readonly Dictionary<string, Task<(string File, string Fault)>> coming = [];

    public static IEnumerable<Wait> Show(Picture picture, string address)
    {
        // the address decides about the name, but must not be part of a path; another picture under the same address gets another name
        var (folder, key) = (Path.Combine(Settings.DataFolder, "pictures"), Name(Encoding.UTF8.GetBytes(address)));
        if (Known(folder, key) is [var last, ..])
            Put(last);
        if (!coming.TryGetValue(key, out var download) || download.IsCompleted)
            coming[key] = download = Fetch(address, folder, key);
        yield return Wait.For(download);
        if (download.Result is { File: not "" and var file })
            Put(file);
        else
            Log.Error("Failed to download image: " + download.Result.Fault);

        void Put(string file) => (picture.Source, picture.Colour, picture.Active) = (Path.ChangeExtension(file, null), "", true);
    }

    static async Task<(string File, string Fault)> Fetch(string address, string folder, string key)
    {
        var fresh = Path.Combine(folder, key + ".new");
        if (await Http.Download(address, fresh).ConfigureAwait(false) is { } fault)
            return ("", fault);
        try
        {
            var file = Path.Combine(folder, $"{key}-{Name(File.ReadAllBytes(fresh))}.png");
            File.Move(fresh, file, overwrite: true);
            foreach (var old in Known(folder, key))
                if (old != file)
                    File.Delete(old);
            return (file, "");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return ("", e.Message);
        }
    }

    static string[] Known(string folder, string key) => Directory.Exists(folder) ? Directory.GetFiles(folder, key + "-*.png") : [];

    static string Name(byte[] of) => Convert.ToHexString(SHA256.HashData(of))[..16];
}
