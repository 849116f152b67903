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
}
