using System.Text;

namespace Vantoq.Wire;

/// <summary>A log on the disk. One that has grown long makes room for a new one; the one before it is kept.</summary>
public sealed class LogLines(string path) : IDisposable
{
    const long GreatestLength = 1 << 20;
    readonly Lock guard = new();
    FileStream file = Open(path);

    static FileStream Open(string path)
    {
        PrivateFile.CreateFolder(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true, Length: > GreatestLength })
            File.Move(path, path + ".old", overwrite: true);
        var options = new FileStreamOptions
        {
            Mode = FileMode.Append,
            Access = FileAccess.Write,
            Share = FileShare.ReadWrite | FileShare.Delete,
            BufferSize = 0,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite; // it names accounts and addresses
        return new FileStream(path, options);
    }

    public void Write(string text)
    {
        lock (guard)
        {
            if (file.Length > GreatestLength)
            {
                var full = file;
                file = Open(path);
                full.Dispose();
            }
            file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}{Environment.NewLine}"));
        }
    }

    public void Dispose() => file.Dispose();
}
