using System.IO.Compression;
using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Wire;

/// <summary>
/// A ZIP file with changed drawings for a lesson's questions, so that installed programs needn't be updated. It contains "drawings.json" in the
/// format of the question banks, the folder "things" with the pictures used in the drawings, and "version.txt" with the version of the program for
/// which the drawings were made.
/// </summary>
public static class LessonArchive
{
    public const string DrawingsFile = "drawings.json",
        VersionFile = "version.txt",
        PicturesFolder = "things",
        FileExtension = ".zip";
    const string ChecksumParameter = "?sha256=";
    public const int MaxBytes = 20_000_000;

    /// <summary>Writes an archive. Equal content always gives an equal file, so that its checksum shows whether anything has changed.</summary>
    public static void Pack(string file, IEnumerable<KeyValuePair<string, byte[]>> files)
    {
        using (var archive = new ZipArchive(File.Create(file + ".part"), ZipArchiveMode.Create))
            foreach (var (name, content) in files.OrderBy(entry => entry.Key, StringComparer.Ordinal))
            {
                var entry = archive.CreateEntry(name);
                // a fixed date, since the present one would change the checksum
                entry.LastWriteTime = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
                using var stream = entry.Open();
                stream.Write(content);
            }
        File.Move(file + ".part", file, overwrite: true);
    }

    /// <summary>
    /// Reads all files of an archive. The sizes stated in the archive can be false, so the bytes are counted during unpacking, and an archive that is
    /// too large is rejected.
    /// </summary>
    public static Dictionary<string, byte[]> Read(string file)
    {
        using var archive = ZipFile.OpenRead(file);
        var (files, remainingBytes) = (new Dictionary<string, byte[]>(), MaxBytes);
        foreach (var entry in archive.Entries)
        {
            using var stream = entry.Open();
            var content = files[entry.FullName] = Read(stream, remainingBytes);
            remainingBytes -= content.Length;
        }
        return files.ContainsKey(DrawingsFile) && files.ContainsKey(VersionFile)
            ? files
            : throw new InvalidDataException("The archive lacks its drawings or their version.");
    }

    /// <summary>The version of the program for which the archive was made.</summary>
    public static string VersionOf(string file) => Encoding.ASCII.GetString(Read(file)[VersionFile]);

    static byte[] Read(Stream stream, int maxBytes)
    {
        using var content = new MemoryStream();
        var buffer = new byte[81920];
        for (int count; (count = stream.Read(buffer)) > 0; )
            if (content.Length + count <= maxBytes)
                content.Write(buffer, 0, count);
            else
                throw new InvalidDataException("The archive is too large.");
        return content.ToArray();
    }

    /// <summary>The file's checksum as a query for its download address, such as "?sha256=09AF…".</summary>
    public static string ChecksumQueryOf(string file)
    {
        using var stream = File.OpenRead(file);
        return ChecksumParameter + Convert.ToHexString(SHA256.HashData(stream));
    }

    /// <summary>Whether a downloaded file has the checksum in its address. Without a checksum in the address every file is accepted.</summary>
    public static bool MatchesChecksum(string address, string file) =>
        address.IndexOf(ChecksumParameter, StringComparison.Ordinal) is var index
        && (index < 0 || address[index..] == ChecksumQueryOf(file));
}
