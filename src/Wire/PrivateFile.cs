namespace Vantoq.Wire;

/// <summary>Files that only the user may read: keys, passwords, pupils' results.</summary>
public static class PrivateFile
{
    public static FileStream Create(string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        // elsewhere the user's own folder is closed to others
        if (!OperatingSystem.IsWindows()) options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        return new(file, options);
    }

    /// <summary>New content takes the old one's place when all of it is on the disk: a power cut leaves one of them whole.</summary>
    public static void Replace(string file, byte[] content)
    {
        var part = file + ".new";
        if (File.Exists(part)) File.Delete(part); // it would keep its rights
        using (var stream = Create(part))
        {
            stream.Write(content);
            stream.Flush(flushToDisk: true);
        }
        File.Move(part, file, overwrite: true);
        KeepName(file);
    }

    /// <summary>A new name reaches the disk seconds after its file, unless the file is flushed under it once more.</summary>
    public static void KeepName(string file)
    {
        using var renamed = File.OpenHandle(file, access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(renamed);
    }
}
