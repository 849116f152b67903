using System.Buffers.Binary;
using System.Security.Cryptography;

namespace Vantoq.Server;

/// <summary>
/// The latest changes lie in a log beside the school's file until they are taken over. SQLite reads it up to the first damage
/// and drops the rest without a word; this finds out whether there was any. The log is a header, then pages, each with a header of its own.
/// </summary>
static class ChangeLog
{
    const int Header = 32,
        PageHeader = 24;

    /// <summary>Lies beside the log as long as that holds something, and so tells that it was lost.</summary>
    public static string Mark(string file) => file + "-open";

    public static void Begin(Database db, DateTime now)
    {
        if (db.Stamp == 0)
            db.Stamp = NewStamp;
        db.MoveIntoFile();
        db.Run($"INSERT OR REPLACE INTO settings (name, value) VALUES ('started', {now})");
        using var mark = PrivateFile.Create(Mark(db.File));
        mark.Write(Bytes(db.Stamp)); // whoever opened and closed the file for it would give up its locks, and other programs would delete the log
    }

    public static void End(Database db)
    {
        File.Delete(Mark(db.File));
        db.MoveIntoFile();
    }

    /// <summary>For a look from outside, and a start that fails. What a server has left waits for its next start; otherwise nothing stays beside the file.</summary>
    public static void Leave(Database db)
    {
        db.LeavesChangesToServer = File.Exists(Mark(db.File));
        db.Dispose();
    }

    public static bool IsMissing(string file, ReadOnlySpan<byte> log) => log.Length <= Header && File.Exists(Mark(file));

    /// <summary>
    /// Every school's file has a number of its own, and so has every copy. The mark holds that of the file with which the log was begun:
    /// where another file has taken its place, the log would damage that one, or bring back what people had left behind.
    /// </summary>
    public static bool IsOfAnotherFile(string file)
    {
        if (!File.Exists(file))
            return File.Exists(file + "-wal");
        return File.Exists(Mark(file))
            && File.ReadAllBytes(Mark(file)) is { Length: 4 } mark
            && mark.Any(part => part != 0)
            && !mark.SequenceEqual(StampOf(file));
    }

    const int StampPlace = 68;
    static int NewStamp => RandomNumberGenerator.GetInt32(1, int.MaxValue);

    static byte[] StampOf(string file)
    {
        using var school = File.OpenHandle(file, share: FileShare.ReadWrite | FileShare.Delete);
        var stamp = new byte[4];
        return RandomAccess.Read(school, stamp, StampPlace) == stamp.Length ? stamp : [];
    }

    /// <summary>For a copy that nobody has opened.</summary>
    public static void StampAnew(FileStream copy)
    {
        copy.Position = StampPlace;
        copy.Write(Bytes(NewStamp));
    }

    static byte[] Bytes(int stamp)
    {
        var bytes = new byte[4];
        BinaryPrimitives.WriteInt32BigEndian(bytes, stamp);
        return bytes;
    }

    /// <summary>Nobody may write meanwhile.</summary>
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
                isWhole = false; // left from an earlier round, if nothing of this one follows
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

    /// <summary>Goes on from the sum of what stands before. The log's first number says in which order the bytes of a number count.</summary>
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
