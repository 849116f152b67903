using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Vantoq.Wire;

/// <summary>
/// Drawings of a lesson that were changed after programs were handed out: a ZIP file with "drawings.json", written like the content's files of questions,
/// the things that these drawings show, and the version of the program that they belong to. Whatever else it holds makes the whole file useless.
/// </summary>
public static partial class LessonArchive
{
    public const string Drawings = "drawings.json", MadeFor = "version.txt", Things = "things", Ending = ".zip";
    const string Checksum = "?sha256=";
    const int MostFiles = 1000;
    public const int Largest = 20_000_000;

    [GeneratedRegex(@"\A(drawings\.json|version\.txt|things/[a-z0-9-]{1,60}\.svg)\z")]
    private static partial Regex Allowed();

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

    /// <summary>Reads everything before anything is written; what an archive says about its own sizes isn't believed.</summary>
    public static Dictionary<string, byte[]> Read(string file)
    {
        using var archive = ZipFile.OpenRead(file);
        if (archive.Entries.Count > MostFiles) throw new InvalidDataException("The archive holds too many files.");
        var (files, left) = (new Dictionary<string, byte[]>(), Largest);
        foreach (var entry in archive.Entries)
        {
            if (!Allowed().IsMatch(entry.FullName)) throw new InvalidDataException($"\"{entry.FullName}\" can't be a part of a lesson's archive.");
            using var stream = entry.Open();
            var content = Read(stream, left);
            left -= content.Length;
            if (!files.TryAdd(entry.FullName, content)) throw new InvalidDataException($"\"{entry.FullName}\" is there twice.");
        }
        return files.ContainsKey(Drawings) && files.ContainsKey(MadeFor) ? files
            : throw new InvalidDataException("The archive lacks its drawings or their version.");
    }
    /// <summary>The version of the program that can use it.</summary>
    public static string VersionOf(string file) => Encoding.ASCII.GetString(Read(file)[MadeFor]);
    static byte[] Read(Stream stream, int most)
    {
        using var content = new MemoryStream();
        var buffer = new byte[81920];
        for (int read; (read = stream.Read(buffer)) > 0;)
            if (content.Length + read <= most) content.Write(buffer, 0, read); else throw new InvalidDataException("The archive is too large.");
        return content.ToArray();
    }

    /// <summary>What follows a file's address, so that whoever loads it can see whether it has come as it was sent.</summary>
    public static string ChecksumOf(string file)
    {
        using var stream = File.OpenRead(file);
        return Checksum + Convert.ToHexString(SHA256.HashData(stream));
    }
    /// <summary>An address without a checksum promises nothing.</summary>
    public static bool Fits(string address, string file)
        => address.IndexOf(Checksum, StringComparison.Ordinal) is var place && (place < 0 || address[place..] == ChecksumOf(file));
}
