using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// Drawings of a lesson that were changed after programs were handed out: a ZIP file with "drawings.json", written like the content's files of questions,
/// the things that these drawings show, and the version of the program that they belong to. Whatever else it holds is passed over.
/// </summary>
public static class LessonArchive
{
    public const string Drawings = "drawings.json",
        MadeFor = "version.txt",
        Things = "things",
        Ending = ".zip";
    const string Checksum = "?sha256=";
    public const int Largest = 20_000_000;

    /// <summary>The same drawings make the same file, so programs only load what has changed.</summary>
    public static void Pack(string file, IEnumerable<KeyValuePair<string, byte[]>> files)
    {
        using (var archive = new ZipArchive(File.Create(file + ".part"), ZipArchiveMode.Create))
            foreach (var (name, content) in files.OrderBy(one => one.Key, StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(name);
                entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(content);
            }
        File.Move(file + ".part", file, overwrite: true);
    }

    /// <summary>What an archive says about its own sizes isn't believed.</summary>
    public static Dictionary<string, byte[]> Read(string file)
    {
        using var archive = ZipFile.OpenRead(file);
        var (files, left) = (new Dictionary<string, byte[]>(), Largest);
        foreach (var entry in archive.Entries)
        {
            using var stream = entry.Open();
            var content = files[entry.FullName] = Read(stream, left);
            left -= content.Length;
        }
        return files.ContainsKey(Drawings) && files.ContainsKey(MadeFor)
            ? files
            : throw new InvalidDataException("The archive lacks its drawings or their version.");
    }

    /// <summary>The version of the program that can use it.</summary>
    public static string VersionOf(string file) => Encoding.ASCII.GetString(Read(file)[MadeFor]);

    static byte[] Read(Stream stream, int most)
    {
        using var content = new MemoryStream();
        var buffer = new byte[81920];
        for (int read; (read = stream.Read(buffer)) > 0; )
            if (content.Length + read <= most)
                content.Write(buffer, 0, read);
            else
                throw new InvalidDataException("The archive is too large.");
        return content.ToArray();
    }

    /// <summary>What follows a file's address, so that whoever loads it can see whether it has come as it was sent.</summary>
    public static string ChecksumOf(string file)
    {
        using var stream = File.OpenRead(file);
        return Checksum + Convert.ToHexString(SHA256.HashData(stream));
    }

    /// <summary>Whether a loaded file has the checksum that its address names. An address without one fits every file.</summary>
    public static bool Fits(string address, string file) =>
        address.IndexOf(Checksum, StringComparison.Ordinal) is var place && (place < 0 || address[place..] == ChecksumOf(file));
}
