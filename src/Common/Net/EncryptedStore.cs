using System.Security.Cryptography;
using System.Text;

namespace Vantoq.Common;

/// <summary>
/// Stores texts in encrypted files until the server has them, for example a pupil's answers in an exam. A file that was changed or renamed can't be
/// decrypted. A text can also be saved with a secret, which isn't stored and is needed again for reading. Files are written in the background.
/// </summary>
public static class EncryptedStore
{
    const int NonceSize = 12,
        TagSize = 16;
    static string Folder => Path.Combine(Settings.DataFolder, "kept");

    static string PathOf(string name) => Path.Combine(Folder, name + SchoolSuffix);

    static string SchoolSuffix => SchoolSuffixFor(AS_Credentials.phpScriptsLocation);

    /// <summary>
    /// The part of a file's name that identifies the school, because pupils of two schools can have the same ids. It is a hash of the server's
    /// certificate or, if the settings don't contain one, of its host name. Empty for a server without HTTPS, such as the one inside the program.
    /// </summary>
    public static string SchoolSuffixFor(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme != Uri.UriSchemeHttps)
            return "";
        var identity = Settings.GetText("ServerFingerprint") is { Length: > 0 } certificate ? certificate : uri.Host;
        return $"-{Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(identity)))[..16]}";
    }

    /// <summary>Returns the encryption key: this computer's own key, combined with the secret unless the secret is empty.</summary>
    static byte[] DeriveKey(string secret)
    {
        var computerKey = Encoding.ASCII.GetBytes(CipherKeys.ReadOrCreate(Path.Combine(Settings.DataFolder, "kept.keys"), 32)[0]);
        return secret == ""
            ? computerKey
            : HKDF.DeriveKey(HashAlgorithmName.SHA256, computerKey, outputLength: 32, Encoding.UTF8.GetBytes(secret));
    }

    sealed record SavedText(string Text, string Secret)
    {
        /// <summary>The task that writes the file. Its result is the file's content, or null if the file wasn't written.</summary>
        public Task<byte[]?> WriteTask = Task.FromResult<byte[]?>(null);

        /// <summary>Whether the text has been replaced or deleted, so that it needn't be written any more.</summary>
        public volatile bool IsObsolete;
    }

    /// <summary>The texts that were saved since the program's start, by their files' paths. They can still be read if the disk is full.</summary>
    static readonly Dictionary<string, SavedText> savedTexts = [];

    /// <summary>
    /// Whether a text is saved on the disk. Waits until the text is written. If writing has failed, the text is lost when the program ends.
    /// </summary>
    public static bool IsSavedOnDisk(string name) => !savedTexts.TryGetValue(PathOf(name), out var entry) || entry.WriteTask.Result != null;

    /// <summary>
    /// Whether another computer has changed a file since this computer wrote the file. This can happen if users' folders are on a file server. The
    /// file is then newer than the text in memory.
    /// </summary>
    public static bool WasChangedElsewhere(string name)
    {
        var path = PathOf(name);
        try
        {
            if (
                savedTexts.GetValueOrDefault(path) is not { WriteTask: { IsCompleted: true, Result: { } writtenBytes } } entry
                || !File.Exists(path)
            )
                return false;
            var content = File.ReadAllBytes(path);
            if (content.AsSpan().SequenceEqual(writtenBytes))
                return false;
            Decrypt(content, Path.GetFileName(path), entry.Secret); // throws an exception if the file is damaged or has another secret
            return true;
        }
        catch (Exception e) when (IsStorageError(e))
        {
            return false;
        }
    }

    /// <summary>Whether there is a text with this name, or with a name that continues after a hyphen: "exam" also finds "exam-12".</summary>
    public static bool HasTextNamed(string name)
    {
        if (
            savedTexts.Keys.Any(path => path == PathOf(name) || path.StartsWith(Path.Combine(Folder, $"{name}-"), StringComparison.Ordinal))
        )
            return true;
        try
        {
            return File.Exists(PathOf(name))
                || Directory.Exists(Folder) && Directory.EnumerateFiles(Folder, $"{name}-*{SchoolSuffix}").Any();
        }
        catch (Exception e) when (IsStorageError(e))
        {
            return false;
        }
    }

    /// <summary>
    /// The text saved under this name. Null if there is none, or if the file can't be read, for example because it was saved with another secret.
    /// </summary>
    public static string? Read(string name, string secret = "")
    {
        var path = PathOf(name);
        if (savedTexts.TryGetValue(path, out var entry) && entry.Secret == secret && !WasChangedElsewhere(name))
            return entry.Text;
        try
        {
            return File.Exists(path) ? Decrypt(File.ReadAllBytes(path), Path.GetFileName(path), secret) : null;
        }
        catch (AuthenticationTagMismatchException)
        {
            Log.Warning($"What was kept as {name} was closed with another secret, or changed.");
            return null;
        }
        catch (Exception e) when (IsStorageError(e))
        {
            Log.Error($"What was kept as {name} can't be read.", e);
            return null;
        }
    }

    /// <summary>Saves a text under a name.</summary>
    /// <returns>A task that ends when the text is written, or when writing has failed.</returns>
    public static Task Save(string name, string text, string secret = "")
    {
        var path = PathOf(name);
        var (previous, entry) = (savedTexts.GetValueOrDefault(path), new SavedText(text, secret));
        previous?.IsObsolete = true;
        savedTexts[path] = entry;
        return entry.WriteTask = (previous ?? entry).WriteTask.ContinueWith(
            _ => entry.IsObsolete ? null : Write(path, text, secret),
            TaskScheduler.Default
        );
    }

    static byte[]? Write(string path, string text, string secret)
    {
        try
        {
            var content = Encrypt(text, Path.GetFileName(path), secret);
            PrivateFile.WriteAtomically(path, content);
            return content;
        }
        catch (Exception e)
        {
            Log.Error($"{path} can't be kept on the disk.", e);
            return null;
        }
    }

    public static void Delete(string name)
    {
        var path = PathOf(name);
        if (savedTexts.Remove(path, out var entry))
        {
            entry.IsObsolete = true;
            entry.WriteTask.Wait();
        }
        try
        {
            File.Delete(path);
        }
        catch (Exception e) when (IsStorageError(e))
        {
            Log.Error($"{name} can't be deleted.", e);
        }
    }

    /// <summary>Waits until all texts are written. Called before the program ends.</summary>
    public static void WaitForWrites() => Task.WaitAll(savedTexts.Values.Select(entry => entry.WriteTask));

    /// <summary>Clears the texts in memory, like a restart of the program. For tests.</summary>
    public static void ClearMemory()
    {
        WaitForWrites();
        savedTexts.Clear();
    }

    static bool IsStorageError(Exception e) =>
        e is IOException or UnauthorizedAccessException or CryptographicException or InvalidDataException;

    // ---- encrypting short texts that are stored elsewhere, such as passwords

    public static string EncryptToText(string text, string name) => Convert.ToBase64String(Encrypt(text, name));

    /// <summary>Decrypts a text from <see cref="EncryptToText"/>. Null if it was encrypted on another computer or under another name.</summary>
    public static string? DecryptFromText(string text, string name)
    {
        try
        {
            return Decrypt(Convert.FromBase64String(text), name);
        }
        catch (Exception e) when (IsStorageError(e) || e is FormatException)
        {
            return null;
        }
    }

    // ---- format of the files: nonce, authentication tag, cipher text

    static byte[] Encrypt(string text, string name, string secret = "")
    {
        var plainBytes = Encoding.UTF8.GetBytes(text);
        var bytes = new byte[NonceSize + TagSize + plainBytes.Length];
        RandomNumberGenerator.Fill(bytes.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(DeriveKey(secret), TagSize);
        cipher.Encrypt(
            bytes.AsSpan(0, NonceSize),
            plainBytes,
            bytes.AsSpan(NonceSize + TagSize),
            bytes.AsSpan(NonceSize, TagSize),
            Encoding.UTF8.GetBytes(name)
        );
        return bytes;
    }

    static string Decrypt(byte[] bytes, string name, string secret = "")
    {
        if (bytes.Length < NonceSize + TagSize)
            throw new InvalidDataException("The file is too short.");
        var plainBytes = new byte[bytes.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(DeriveKey(secret), TagSize);
        cipher.Decrypt(
            bytes.AsSpan(0, NonceSize),
            bytes.AsSpan(NonceSize + TagSize),
            bytes.AsSpan(NonceSize, TagSize),
            plainBytes,
            Encoding.UTF8.GetBytes(name)
        );
        return Encoding.UTF8.GetString(plainBytes);
    }
}
