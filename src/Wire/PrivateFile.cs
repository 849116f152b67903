using System.Runtime.Versioning;
using System.Security.AccessControl;
using System.Security.Principal;

namespace Vantoq.Wire;

/// <summary>Writes files that only the user may read, such as keys, passwords and pupils' results.</summary>
public static class PrivateFile
{
    public static FileStream Create(string path)
    {
        CreateFolder(Path.GetDirectoryName(path)!);
        if (OperatingSystem.IsWindows())
        {
            var rights = RestrictToUser(new FileSecurity());
            return new FileInfo(path).Create(FileMode.Create, FileSystemRights.Write, FileShare.Read, 4096, FileOptions.None, rights);
        }
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        };
        return new(path, options);
    }

    /// <summary>
    /// Creates a folder that only the user may open. On Windows its files inherit these rights, also those that the database creates. An existing
    /// folder keeps its rights.
    /// </summary>
    public static void CreateFolder(string folder)
    {
        if (!OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        else if (!Directory.Exists(folder))
            RestrictToUser(new DirectorySecurity(), InheritanceFlags.ContainerInherit | InheritanceFlags.ObjectInherit)
                .CreateDirectory(folder);
    }

    /// <summary>Gives full access to the user, the system and administrators, and to nobody else. Backups and updates need the last two.</summary>
    [SupportedOSPlatform("windows")]
    static T RestrictToUser<T>(T rights, InheritanceFlags inheritance = InheritanceFlags.None)
        where T : FileSystemSecurity
    {
        using var user = WindowsIdentity.GetCurrent();
        rights.SetAccessRuleProtection(isProtected: true, preserveInheritance: false);
        SecurityIdentifier[] allowed =
        [
            user.User!,
            new(WellKnownSidType.LocalSystemSid, null),
            new(WellKnownSidType.BuiltinAdministratorsSid, null),
        ];
        foreach (var account in allowed)
            rights.AddAccessRule(new(account, FileSystemRights.FullControl, inheritance, PropagationFlags.None, AccessControlType.Allow));
        return rights;
    }

    /// <summary>
    /// Replaces a file's content. The new content is written to a temporary file first, so a power cut leaves either the old content or the new one,
    /// never a part.
    /// </summary>
    public static void WriteAtomically(string path, byte[] content)
    {
        var temporaryPath = $"{path}.{Guid.NewGuid():N}.new";
        try
        {
            using (var stream = Create(temporaryPath))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            File.Move(temporaryPath, path, overwrite: true);
        }
        finally
        {
            File.Delete(temporaryPath);
        }
        FlushFileName(path);
    }

    /// <summary>
    /// Makes sure that a renamed file has its new name on the disk, too. Without this, a power cut within the next seconds could undo the renaming.
    /// </summary>
    public static void FlushFileName(string path)
    {
        using var handle = File.OpenHandle(path, access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(handle);
    }
}
