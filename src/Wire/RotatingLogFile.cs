using System.Text;

namespace Vantoq.Wire;

/// <summary>A log file. When the file is full, it is renamed to end in ".old", and a new file begins. An earlier ".old" file is replaced.</summary>
public sealed class RotatingLogFile(string path) : IDisposable
{
    const long MaxBytes = 1 << 20;
    readonly Lock writeLock = new();
    FileStream file = Open(path);

    static FileStream Open(string path)
    {
        PrivateFile.CreateFolder(Path.GetDirectoryName(path)!);
        if (new FileInfo(path) is { Exists: true, Length: > MaxBytes })
            File.Move(path, path + ".old", overwrite: true);
        var options = new FileStreamOptions
        {
            Mode = FileMode.Append,
            Access = FileAccess.Write,
            Share = FileShare.ReadWrite | FileShare.Delete,
            BufferSize = 0,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite; // for the user only: the log contains names and addresses
        return new FileStream(path, options);
    }

    public void Write(string text)
    {
        lock (writeLock)
        {
            if (file.Length > MaxBytes)
            {
                var previousFile = file;
                file = Open(path);
                previousFile.Dispose();
            }
            file.Write(Encoding.UTF8.GetBytes($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {text}{Environment.NewLine}"));
        }
    }

    public void Dispose() => file.Dispose();
}
