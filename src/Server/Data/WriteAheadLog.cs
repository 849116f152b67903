using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>
/// Checks SQLite's write-ahead log, which holds the latest changes. SQLite silently ignores everything after the first damaged part; this class
/// finds out whether there is one. The log is a header, followed by pages that each have a header of their own.
/// </summary>
static class WriteAheadLog
{
    const int HeaderLength = 32,
        PageHeaderLength = 24;

    /// <summary>
    /// The path of a marker file, which exists as long as the log may hold changes. If the marker is there but the log isn't, the log was lost.
    /// </summary>
    public static string MarkerPathOf(string databasePath) => databasePath + "-open";

    /// <summary>Marks the database as used by a server: creates the marker file, which later shows whether the log was lost.</summary>
    public static void MarkAsOpen(Database db, DateTime now)
    {
        if (db.FileId == 0)
            db.FileId = NewFileId;
        db.Checkpoint();
        db.Execute($"INSERT OR REPLACE INTO settings (name, value) VALUES ('started', {now})");
        using var markerFile = PrivateFile.Create(MarkerPathOf(db.FilePath));
        markerFile.Write(ToBytes(db.FileId)); // FileId asks SQLite, since opening and closing the file here would release SQLite's locks
    }

    /// <summary>
    /// Marks the database as no longer used by a server: removes the marker file, and moves all changes from the log into the database file.
    /// </summary>
    public static void MarkAsClosed(Database db)
    {
        File.Delete(MarkerPathOf(db.FilePath));
        db.Checkpoint();
    }

    /// <summary>
    /// Closes the database after a command or a failed start. If a server has left changes in the log, they stay there for its next start.
    /// </summary>
    public static void CloseDatabase(Database db)
    {
        db.KeepsLogOnClose = File.Exists(MarkerPathOf(db.FilePath));
        db.Dispose();
    }

    public static bool IsMissing(string databasePath, ReadOnlySpan<byte> log) =>
        log.Length <= HeaderLength && File.Exists(MarkerPathOf(databasePath));

    /// <summary>
    /// Whether the log belongs to another database file than this one, such as after a backup was restored. The log's changes would then damage this
    /// file. The marker file holds the id of the database to which the log belongs.
    /// </summary>
    public static bool BelongsToAnotherFile(string databasePath)
    {
        if (!File.Exists(databasePath))
            return File.Exists(databasePath + "-wal");
        return File.Exists(MarkerPathOf(databasePath))
            && File.ReadAllBytes(MarkerPathOf(databasePath)) is { Length: 4 } storedFileId
            && storedFileId.Any(byteOfId => byteOfId != 0)
            && !storedFileId.SequenceEqual(FileIdOf(databasePath));
    }

    /// <summary>Where SQLite keeps the "application_id" in a database file's header.</summary>
    const int FileIdOffset = 68;
    static int NewFileId => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    static byte[] FileIdOf(string databasePath)
    {
        using var databaseFile = File.OpenHandle(databasePath, share: FileShare.ReadWrite | FileShare.Delete);
        var fileId = new byte[4];
        return RandomAccess.Read(databaseFile, fileId, FileIdOffset) == fileId.Length ? fileId : [];
    }

    /// <summary>Gives a copy of the database an id of its own. Nobody may have the copy open as a database.</summary>
    public static void RenewFileId(FileStream copy)
    {
        copy.Position = FileIdOffset;
        copy.Write(ToBytes(NewFileId));
    }

    static byte[] ToBytes(int fileId)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, fileId);
        return bytes;
    }

    /// <summary>Reads the whole log. Call this in a transaction, so that nobody writes to the log meanwhile.</summary>
    public static byte[] Read(string logPath)
    {
        if (!File.Exists(logPath))
            return [];
        using var stream = new FileStream(logPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var log = new byte[stream.Length];
        stream.ReadExactly(log);
        return log;
    }

    public static bool IsDamaged(ReadOnlySpan<byte> log)
    {
        if (log.Length <= HeaderLength)
            return false;
        // the log's header: page size at byte 8, a random value at 16, checksum at 24
        var checksum = ContinueChecksum(log, log[..24], (0, 0));
        if (checksum != ReadPair(log[24..]))
            return true;

        var (pageLength, isIntact) = (PageHeaderLength + (int)ReadNumber(log[8..]), true);
        for (var remaining = log[HeaderLength..]; remaining.Length >= pageLength; remaining = remaining[pageLength..])
        {
            // a page's header: at byte 4 whether a transaction ends here, at 8 the log's random value, at 16 the checksum
            if (ReadPair(remaining[8..]) != ReadPair(log[16..]))
                isIntact = false; // an old page from before SQLite last restarted the log. This is only an error if a current page follows.
            else
            {
                checksum = ContinueChecksum(log, remaining[PageHeaderLength..pageLength], ContinueChecksum(log, remaining[..8], checksum));
                isIntact &= checksum == ReadPair(remaining[16..]);
                var isCommit = ReadNumber(remaining[4..]) != 0;
                if (!isIntact && isCommit)
                    return true;
            }
        }
        return false;
    }

    static uint ReadNumber(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);

    static (uint, uint) ReadPair(ReadOnlySpan<byte> bytes) => (ReadNumber(bytes), ReadNumber(bytes[4..]));

    /// <summary>
    /// Continues SQLite's checksum over further bytes. The lowest bit of the log's first number says whether the checksum reads big-endian numbers.
    /// </summary>
    static (uint, uint) ContinueChecksum(ReadOnlySpan<byte> log, ReadOnlySpan<byte> bytes, (uint A, uint B) checksum)
    {
        var isBigEndian = (log[3] & 1) != 0;
        for (; bytes.Length >= 8; bytes = bytes[8..])
        {
            checksum.A += ReadWord(bytes) + checksum.B;
            checksum.B += ReadWord(bytes[4..]) + checksum.A;
        }
        return checksum;
        uint ReadWord(ReadOnlySpan<byte> word) =>
            isBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(word) : BinaryPrimitives.ReadUInt32LittleEndian(word);
    }
}
