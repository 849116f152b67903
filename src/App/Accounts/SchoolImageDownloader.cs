using System.Security.Cryptography;
using System.Text;

namespace Vantoq.App;

/// <summary>Downloads schools' logos. Until the download is finished, the logo from the last download is shown.</summary>
public static class SchoolImageDownloader
{
    /// <summary>The running downloads, by the hash of their address, so that several screens can wait for the same download.</summary>
    static readonly Dictionary<string, Task<(string File, string Error)>> runningDownloads = [];

    public static IEnumerable<Wait> ShowPicture(Picture picture, string address)
    {
        // the name of the file begins with a hash of the address, because an address isn't a valid file name
        var (folder, addressHash) = (Path.Combine(Settings.DataFolder, "pictures"), HashOf(Encoding.UTF8.GetBytes(address)));
        if (CachedFiles(folder, addressHash) is [var cachedFile, ..])
            ShowFile(cachedFile);
        if (!runningDownloads.TryGetValue(addressHash, out var download) || download.IsCompleted)
            runningDownloads[addressHash] = download = DownloadPicture(address, folder, addressHash);
        yield return Wait.For(download);
        if (download.Result is { File: not "" and var file })
            ShowFile(file);
        else
            Log.Error("Failed to download image: " + download.Result.Error);

        void ShowFile(string file) => (picture.ImageName, picture.Colour, picture.Active) = (Path.ChangeExtension(file, null), "", true);
    }

    static async Task<(string File, string Error)> DownloadPicture(string address, string folder, string addressHash)
    {
        var downloadedFile = Path.Combine(folder, addressHash + ".new");
        if (await Http.Download(address, downloadedFile).ConfigureAwait(false) is { } error)
            return ("", error);
        try
        {
            var file = Path.Combine(folder, $"{addressHash}-{HashOf(File.ReadAllBytes(downloadedFile))}.png");
            File.Move(downloadedFile, file, overwrite: true);
            foreach (var cachedFile in CachedFiles(folder, addressHash))
                if (cachedFile != file)
                    File.Delete(cachedFile);
            return (file, "");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return ("", e.Message);
        }
    }

    static string[] CachedFiles(string folder, string addressHash) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, addressHash + "-*.png") : [];

    static string HashOf(byte[] data) => Convert.ToHexString(SHA256.HashData(data))[..16];
}
