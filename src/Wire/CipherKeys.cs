using System.Security.Cryptography;

namespace Vantoq.Wire;

/// <summary>Random keys that a program creates at its first start and stores in a file that only its user can read.</summary>
public static class CipherKeys
{
    public const string FileName = "cipher.keys";
    const string KeyCharacters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>Reads the keys for <see cref="AesEncryption"/>: key and initialisation vector for accounts, then for children.</summary>
    public static string[] ReadPasswordKeys(string dataFolder) => ReadOrCreate(Path.Combine(dataFolder, FileName), 32, 16, 32, 16);

    /// <summary>Reads a key of each given length from the file, and creates the file if it is missing.</summary>
    public static string[] ReadOrCreate(string file, params int[] lengths)
    {
        if (!File.Exists(file))
            CreateFile(file, lengths);
        var keys = File.ReadAllLines(file);
        // a damaged file isn't replaced: new keys couldn't decrypt what the old ones have encrypted
        return keys.Select(key => key.Length).SequenceEqual(lengths)
            ? keys
            : throw new InvalidDataException($"{file} is damaged. Put back a copy of it.");
    }

    static void CreateFile(string file, int[] lengths)
    {
        var temporaryFile = $"{file}.{Environment.ProcessId}";
        using (var stream = PrivateFile.Create(temporaryFile))
        {
            using (var writer = new StreamWriter(stream, leaveOpen: true))
                foreach (var length in lengths)
                    writer.WriteLine(RandomNumberGenerator.GetString(KeyCharacters, length));
            stream.Flush(flushToDisk: true); // without this, a power cut could leave an empty file
        }
        // if another program has created the file at the same moment, its keys are used
        try
        {
            File.Move(temporaryFile, file);
            PrivateFile.FlushFileName(file);
        }
        catch (IOException) when (File.Exists(file))
        {
            File.Delete(temporaryFile);
        }
    }
}
