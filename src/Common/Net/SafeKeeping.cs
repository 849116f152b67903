using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// What this computer keeps for somebody until the school has it. Each text has a file of its own, which nobody else can read; one that was changed,
/// or put in another one's place, is worth nothing; and it lies on the disk before it counts as kept. A slow disk takes a tenth of a second and more, so
/// the screen goes on meanwhile, and only whoever asks about the disk waits for it. What belongs to one school is never shown to another one, whose pupils
/// can have the same numbers. What was closed with a secret opens only with it, and the secret is kept nowhere.
/// </summary>
public static class SafeKeeping
{
    const int Nonce = 12,
        Tag = 16;
    static string Folder => Path.Combine(Settings.DataFolder, "kept");

    static string FileOf(string name) => Path.Combine(Folder, name + School);

    static string School => SchoolAt(AS_Credentials.phpScriptsLocation);

    /// <summary>Schools beyond this computer are known by their certificates, which stay when addresses change. The demonstration needs no name.</summary>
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
        /// <summary>Ends with what lies on the disk then, or nothing.</summary>
        public Task<byte[]?> Written = Task.FromResult<byte[]?>(null);

        /// <summary>Something newer has come, or nobody needs it any more: if it still waits for the disk, it isn't written.</summary>
        public volatile bool IsOver;
    }

    /// <summary>What this program has kept itself, by file. It goes on with that on a full disk, too, where nothing was written.</summary>
    static readonly Dictionary<string, Kept> known = [];

    /// <summary>What the disk didn't take ends with the program.</summary>
    public static bool IsOnDisk(string name) => !known.TryGetValue(FileOf(name), out var own) || own.Written.Result != null;

    /// <summary>Where the user's own folder lies on a server, the same file is there at each computer. Another one has kept something in it since this one did, and that counts.</summary>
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
            Opened(content, Path.GetFileName(file), own.Secret); // a damaged file takes nothing over
            return true;
        }
        catch (Exception e) when (IsTrouble(e))
        {
            return false;
        }
    }

    /// <summary>Something is there under this name, or one that begins with it and goes on with a hyphen.</summary>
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

    /// <returns>Ends when the disk has taken it, or can't.</returns>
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

    public static void GiveUp(string name)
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

    /// <summary>Before the program ends.</summary>
    public static void Finish() => Task.WaitAll(known.Values.Select(own => own.Written));

    /// <summary>Forgets what it has in memory, as the end of the program does; for tests.</summary>
    public static void Restart()
    {
        Finish();
        known.Clear();
    }

    static bool IsTrouble(Exception e) => e is IOException or UnauthorizedAccessException or CryptographicException or InvalidDataException;

    // ---- short secrets that are kept elsewhere, under this computer's own key

    public static string Sealed(string text, string name) => Convert.ToBase64String(Closed(text, name));

    /// <summary>Nothing, if this computer hasn't sealed it under this name.</summary>
    public static string? Unsealed(string text, string name)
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

    // ---- a fresh nonce, the seal, then the cipher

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
