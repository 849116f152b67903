using System.Security.Cryptography;

namespace Vantoq.Wire;

/// <summary>Keys that a program makes for itself at its first start and keeps in a file that only its user can read.</summary>
public static class CipherKeys
{
    public const string FileName = "cipher.keys";
    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>The password cipher's keys, for a program that runs its own server.</summary>
    public static string[] Of(string dataFolder) => Read(Path.Combine(dataFolder, FileName), 32, 16, 32, 16);

    /// <summary>The keys in the file, one of each length; a missing file is made.</summary>
    public static string[] Read(string file, params int[] lengths)
    {
        if (!File.Exists(file))
            Make(file, lengths);
        var keys = File.ReadAllLines(file);
        // new keys in place of damaged ones would lock away what the old ones protect
        return keys.Select(key => key.Length).SequenceEqual(lengths)
            ? keys
            : throw new InvalidDataException($"{file} is damaged. Put back a copy of it.");
    }

    static void Make(string file, int[] lengths)
    {
        var part = $"{file}.{Environment.ProcessId}";
        using (var stream = PrivateFile.Create(part))
        {
            using (var writer = new StreamWriter(stream, leaveOpen: true))
                foreach (var length in lengths)
                    writer.WriteLine(RandomNumberGenerator.GetString(Letters, length));
            stream.Flush(flushToDisk: true); // or a power cut could leave the name without the keys
        }
        // a program that was opened at the same moment may have been faster: its keys count
        try
        {
            File.Move(part, file);
            PrivateFile.FlushName(file);
        }
        catch (IOException) when (File.Exists(file))
        {
            File.Delete(part);
        }
    }
}
