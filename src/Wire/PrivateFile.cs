using System.Runtime.Versioning;
using System.Security.AccessControl;
using System.Security.Principal;

namespace Vantoq.Wire;

/// <summary>Files that only the user may read: keys, passwords, pupils' results.</summary>
public static class PrivateFile
{
    public static FileStream Create(string file)
    {
        CreateFolder(Path.GetDirectoryName(file)!);
        if (OperatingSystem.IsWindows())
        {
            var rights = UserOnly(new FileSecurity());
            return new FileInfo(file).Create(FileMode.Create, FileSystemRights.Write, FileShare.Read, 4096, FileOptions.None, rights);
        }
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite,
        };
        return new(file, options);
    }

    /// <summary>
    /// On Windows a file has the rights of its folder, also one that the database puts beside a private one; and in a folder outside the user's own,
    /// everybody may read. On Linux many schools let a class write into new folders, and whoever may do that can take a classmate's files away. A folder that
    /// is there already keeps the rights that somebody gave it.
    /// </summary>
    public static void CreateFolder(string folder)
    {
        if (!OperatingSystem.IsWindows())
            Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        else if (!Directory.Exists(folder))
            UserOnly(new DirectorySecurity(), InheritanceFlags.ContainerInherit | InheritanceFlags.ObjectInherit).CreateDirectory(folder);
    }

    /// <summary>The system and its administrators may do everything in the user's own folder, too: copies and updates need it.</summary>
    [SupportedOSPlatform("windows")]
    static T UserOnly<T>(T rights, InheritanceFlags handedDown = InheritanceFlags.None)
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
        foreach (var who in allowed)
            rights.AddAccessRule(new(who, FileSystemRights.FullControl, handedDown, PropagationFlags.None, AccessControlType.Allow));
        return rights;
    }

    /// <summary>New content takes the old one's place when all of it is on the disk: a power cut leaves one of them whole. Two programs may do so at once.</summary>
    public static void Replace(string file, byte[] content)
    {
        var part = $"{file}.{Guid.NewGuid():N}.new";
        try
        {
            using (var stream = Create(part))
            {
                stream.Write(content);
                stream.Flush(flushToDisk: true);
            }
            File.Move(part, file, overwrite: true);
        }
        finally
        {
            File.Delete(part);
        }
        FlushName(file);
    }

    /// <summary>A new name reaches the disk seconds after its file, unless the file is flushed under it once more.</summary>
    public static void FlushName(string file)
    {
        using var renamed = File.OpenHandle(file, access: FileAccess.ReadWrite, share: FileShare.ReadWrite | FileShare.Delete);
        RandomAccess.FlushToDisk(renamed);
    }
}
