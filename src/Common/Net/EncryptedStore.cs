using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Enciphered files with what the school doesn't have yet, such as a pupil's answers in an exam. A file that was changed or renamed can't be opened, and
/// one that was kept with a secret opens only with that secret, which isn't stored. Disks can be slow, so files are written in the background.
/// </summary>
public static class EncryptedStore
{
    const int Nonce = 12,
        Tag = 16;
    static string Folder => Path.Combine(Settings.DataFolder, "kept");

    static string FileOf(string name) => Path.Combine(Folder, name + School);

    static string School => SchoolAt(AS_Credentials.phpScriptsLocation);

    /// <summary>
    /// A part of the files' names, because pupils of two schools can have the same ids. A school is known by the certificate that the settings name, which
    /// stays when its address changes, or else by its host. The demonstration needs no name.
    /// </summary>
    public static string SchoolAt(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var place) || place.Scheme != Uri.UriSchemeHttps)
            return "";
        var school = Settings.Text("ServerFingerprint") is { Length: > 0 } certificate ? certificate : place.Host;
        return $"-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(school)))[..16]}";
    }

    static byte[] Key(string secret)
    {
        var own = Encoding.ASCII.GetBytes(CipherKeys.Read(Path.Combine(Settings.DataFolder, "kept.keys"), 32)[0]);
        return secret == "" ? own : HKDF.DeriveKey(HashAlgorithmName.SHA256, own, outputLength: 32, Encoding.UTF8.GetBytes(secret));
    }

    sealed record Kept(string Text, string Secret)
    {
        /// <summary>Ends when the file is written, with its bytes, or with null if that failed.</summary>
        public Task<byte[]?> Written = Task.FromResult<byte[]?>(null);

        /// <summary>A newer text has come, or nobody needs this one any more: if it isn't written yet, it won't be.</summary>
        public volatile bool IsOver;
    }

    /// <summary>What this program has kept since its start, by file. On a full disk it goes on with these texts.</summary>
    static readonly Dictionary<string, Kept> known = [];

    /// <summary>False if the text couldn't be written: it is lost when the program ends.</summary>
    public static bool IsOnDisk(string name) => !known.TryGetValue(FileOf(name), out var own) || own.Written.Result != null;

    /// <summary>
    /// Whether another computer has changed the file since this one wrote it, as can happen where users' folders lie on a server. The other one's text
    /// counts then.
    /// </summary>
    public static bool IsTakenOver(string name)
    {
        var file = FileOf(name);
        try
        {
            if (known.GetValueOrDefault(file) is not { Written: { IsCompleted: true, Result: { } written } } own || !File.Exists(file))
                return false;
            var content = File.ReadAllBytes(file);
            if (content.AsSpan().SequenceEqual(written))
                return false;
            Opened(content, Path.GetFileName(file), own.Secret); // throws for a damaged file, which doesn't count
            return true;
        }
        catch (Exception e) when (IsTrouble(e))
        {
            return false;
        }
    }

    /// <summary>Whether there is a text of this name, or of one that begins with it and goes on with a hyphen.</summary>
    public static bool HasAny(string name)
    {
        if (known.Keys.Any(file => file == FileOf(name) || file.StartsWith(Path.Combine(Folder, $"{name}-"), StringComparison.Ordinal)))
            return true;
        try
        {
            return File.Exists(FileOf(name)) || Directory.Exists(Folder) && Directory.EnumerateFiles(Folder, $"{name}-*{School}").Any();
        }
        catch (Exception e) when (IsTrouble(e))
        {
            return false;
        }
    }

    public static string? Read(string name, string secret = "")
    {
        var file = FileOf(name);
        if (known.TryGetValue(file, out var own) && own.Secret == secret && !IsTakenOver(name))
            return own.Text;
        try
        {
            return File.Exists(file) ? Opened(File.ReadAllBytes(file), Path.GetFileName(file), secret) : null;
        }
        catch (AuthenticationTagMismatchException)
        {
            Log.Warning($"What was kept as {name} was closed with another secret, or changed.");
            return null;
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Error($"What was kept as {name} can't be read.", e);
            return null;
        }
    }

    /// <returns>Ends when the text is on the disk, or can't be written.</returns>
    public static Task Keep(string name, string text, string secret = "")
    {
        var file = FileOf(name);
        var (before, own) = (known.GetValueOrDefault(file), new Kept(text, secret));
        before?.IsOver = true;
        known[file] = own;
        return own.Written = (before ?? own).Written.ContinueWith(
            _ => own.IsOver ? null : Write(file, text, secret),
            TaskScheduler.Default
        );
    }

    static byte[]? Write(string file, string text, string secret)
    {
        try
        {
            var content = Closed(text, Path.GetFileName(file), secret);
            PrivateFile.Replace(file, content);
            return content;
        }
        catch (Exception e)
        {
            Log.Error($"{file} can't be kept on the disk.", e);
            return null;
        }
    }

    public static void Delete(string name)
    {
        var file = FileOf(name);
        if (known.Remove(file, out var own))
        {
            own.IsOver = true;
            own.Written.Wait();
        }
        try
        {
            File.Delete(file);
        }
        catch (Exception e) when (IsTrouble(e))
        {
            Log.Error($"{name} can't be deleted.", e);
        }
    }

    /// <summary>Waits until everything is written, before the program ends.</summary>
    public static void Finish() => Task.WaitAll(known.Values.Select(own => own.Written));

    /// <summary>Forgets what it has in memory, as the end of the program does; for tests.</summary>
    public static void Restart()
    {
        Finish();
        known.Clear();
    }

    static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException or CryptographicException or InvalidDataException;

    // ---- short secrets that are stored elsewhere, enciphered with this computer's key

    public static string Encrypted(string text, string name) => Convert.ToBase64String(Closed(text, name));

    /// <summary>Null if this computer hasn't encrypted the text under this name.</summary>
    public static string? Decrypted(string text, string name)
    {
        try
        {
            return Opened(Convert.FromBase64String(text), name);
        }
        catch (Exception e) when (IsTrouble(e) || e is FormatException)
        {
            return null;
        }
    }

    // ---- the format: a nonce, the authentication tag, the cipher text

    static byte[] Closed(string text, string name, string secret = "")
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var bytes = new byte[Nonce + Tag + plain.Length];
        RandomNumberGenerator.Fill(bytes.AsSpan(0, Nonce));
        using var cipher = new AesGcm(Key(secret), Tag);
        cipher.Encrypt(bytes.AsSpan(0, Nonce), plain, bytes.AsSpan(Nonce + Tag), bytes.AsSpan(Nonce, Tag), Encoding.UTF8.GetBytes(name));
        return bytes;
    }

    static string Opened(byte[] bytes, string name, string secret = "")
    {
        if (bytes.Length < Nonce + Tag)
            throw new InvalidDataException("The file is too short.");
        var plain = new byte[bytes.Length - Nonce - Tag];
        using var cipher = new AesGcm(Key(secret), Tag);
        cipher.Decrypt(bytes.AsSpan(0, Nonce), bytes.AsSpan(Nonce + Tag), bytes.AsSpan(Nonce, Tag), plain, Encoding.UTF8.GetBytes(name));
        return Encoding.UTF8.GetString(plain);
    }
}
