using System.Security.Cryptography;

namespace Vantoq.Wire;

/// <summary>Keeps the password cipher's keys of a program that runs its own server: made at the first start, readable for the user alone.</summary>
public static class CipherKeys
{
    const string FileName = "cipher.keys";
    const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    public static void UseThoseOf(string dataFolder)
    {
        var file = Path.Combine(dataFolder, FileName);
        if (!File.Exists(file)) Make(file);
        // new keys in place of damaged ones would lock every account out
        if (File.ReadAllLines(file) is not [var key, var iv, var key2, var iv2]) throw new InvalidDataException($"{file} is damaged. Put back a copy of it.");
        AesEncryption.UseKeys(key, iv, key2, iv2);
    }

    static void Make(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        var part = $"{file}.{Environment.ProcessId}";
        using (var writer = new StreamWriter(part, options))
            foreach (var length in new[] { 32, 16, 32, 16 }) writer.WriteLine(RandomNumberGenerator.GetString(Letters, length));
        File.Move(part, file);
    }
}
