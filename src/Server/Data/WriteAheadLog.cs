using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>
/// Checks SQLite's write-ahead log, which holds the latest changes. SQLite reads it up to the first damage and drops the rest without a word; this finds out
/// whether there was any. The log is a header, then pages, each with a header of its own.
/// </summary>
static class WriteAheadLog
{
    const int Header = 32,
        PageHeader = 24;

    /// <summary>A file that lies beside the log as long as changes may be in there. If only this file is left, the log was lost.</summary>
    public static string Mark(string file) => file + "-open";

    public static void Begin(Database db, DateTime now)
    {
        if (db.FileId == 0)
            db.FileId = NewFileId;
        db.Checkpoint();
        db.Run($"INSERT OR REPLACE INTO settings (name, value) VALUES ('started', {now})");
        using var mark = PrivateFile.Create(Mark(db.File));
        mark.Write(Bytes(db.FileId)); // not read from the file here: closing it would drop SQLite's locks, and other programs would delete the log
    }

    public static void End(Database db)
    {
        File.Delete(Mark(db.File));
        db.Checkpoint();
    }

    /// <summary>Closes the database after a command or a failed start. Changes that a server has left in the log stay there for its next start.</summary>
    public static void Leave(Database db)
    {
        db.LeavesChangesToServer = File.Exists(Mark(db.File));
        db.Dispose();
    }

    public static bool IsMissing(string file, ReadOnlySpan<byte> log) => log.Length <= Header && File.Exists(Mark(file));

    /// <summary>
    /// Whether the log belongs to a file that another one has replaced, such as a restored copy. It would damage that one, or bring back what people had left
    /// behind. Each file has a number of its own, and so has each copy; the marker holds the number of the log's file.
    /// </summary>
    public static bool IsOfAnotherFile(string file)
    {
        if (!File.Exists(file))
            return File.Exists(file + "-wal");
        return File.Exists(Mark(file))
            && File.ReadAllBytes(Mark(file)) is { Length: 4 } mark
            && mark.Any(part => part != 0)
            && !mark.SequenceEqual(FileIdOf(file));
    }

    const int FileIdPlace = 68;
    static int NewFileId => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    static byte[] FileIdOf(string file)
    {
        using var school = File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete);
        var fileId = new byte[4];
        return RandomAccess.Read(school, fileId, FileIdPlace) == fileId.Length ? fileId : [];
    }

    /// <summary>Gives a copy a number of its own, as long as nobody has it open.</summary>
    public static void RenewFileId(FileStream copy)
    {
        copy.Position = FileIdPlace;
        copy.Write(Bytes(NewFileId));
    }

    static byte[] Bytes(int fileId)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, fileId);
        return bytes;
    }

    /// <summary>Reads the log. Nobody may write meanwhile, so this needs a transaction.</summary>
    public static byte[] Read(string file)
    {
        if (!File.Exists(file))
            return [];
        using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
        var log = new byte[stream.Length];
        stream.ReadExactly(log);
        return log;
    }

    public static bool IsDamaged(ReadOnlySpan<byte> log)
    {
        if (log.Length <= Header)
            return false;
        var sum = Sum(log, log[..24], (0, 0));
        if (sum != Pair(log[24..]))
            return true;

        var (length, isWhole) = (PageHeader + (int)Number(log[8..]), true);
        for (var rest = log[Header..]; rest.Length >= length; rest = rest[length..])
        {
            if (Pair(rest[8..]) != Pair(log[16..]))
                isWhole = false; // a page from before the log was last begun anew, unless current ones follow
            else
            {
                sum = Sum(log, rest[PageHeader..length], Sum(log, rest[..8], sum));
                isWhole &= sum == Pair(rest[16..]);
                var endsChange = Number(rest[4..]) != 0;
                if (!isWhole && endsChange)
                    return true;
            }
        }
        return false;
    }

    static uint Number(ReadOnlySpan<byte> bytes) => BinaryPrimitives.ReadUInt32BigEndian(bytes);

    static (uint, uint) Pair(ReadOnlySpan<byte> bytes) => (Number(bytes), Number(bytes[4..]));

    /// <summary>
    /// SQLite's checksum, continued from that of the bytes before. The log's first number says whether it reads them as big-endian or little-endian.
    /// </summary>
    static (uint, uint) Sum(ReadOnlySpan<byte> log, ReadOnlySpan<byte> bytes, (uint A, uint B) sum)
    {
        var isBigEndian = (log[3] & 1) != 0;
        for (; bytes.Length >= 8; bytes = bytes[8..])
        {
            sum.A += Next(bytes) + sum.B;
            sum.B += Next(bytes[4..]) + sum.A;
        }
        return sum;
        uint Next(ReadOnlySpan<byte> four) =>
            isBigEndian ? BinaryPrimitives.ReadUInt32BigEndian(four) : BinaryPrimitives.ReadUInt32LittleEndian(four);
    }
}
