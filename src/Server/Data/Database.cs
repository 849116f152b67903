using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>
/// The school's database. Statements are interpolated texts whose holes are always bound as values, never pasted,
/// so nothing from a request can become SQL. A list in a hole stands for its rows: <c>WHERE id IN {ids}</c>.
/// Another statement in a hole is a part of this one, and its holes are bound, too: <c>FROM {Membership.Today} m</c>.
/// </summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> prepared = [];

    /// <summary>
    /// Keeps SQLite's log when this connection closes. Otherwise the last one to close moves the log into the school's file, and the server's next start
    /// would miss it.
    /// </summary>
    public bool LeavesChangesToServer
    {
        set => SQLitePCL.raw.sqlite3_db_config(connection.Handle, SQLitePCL.raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, value ? 1 : 0, out _);
    }
    public string File { get; }
    public bool OnlyReads { get; }

    /// <summary>Switches off SQLite's count of its memory: that needs a lock, at which connections that read at the same time would wait for each other.</summary>
    static Database()
    {
        SQLitePCL.Batteries_V2.Init();
        SQLitePCL.raw.sqlite3_config(SQLitePCL.raw.SQLITE_CONFIG_MEMSTATUS, 0);
    }

    /// <param name="onlyReads">Refuses changes, and lets others write meanwhile.</param>
    public Database(string file, bool onlyReads = false)
    {
        (File, OnlyReads) = (file, onlyReads);
        connection = new($"Data Source={file};Pooling=False;Mode={(onlyReads ? "ReadOnly" : "ReadWriteCreate")}");
        connection.Open();
        connection.CreateCollation("numbered", NameComparison.Comparer.Compare); // ORDER BY name COLLATE numbered
        try
        {
            Run($"PRAGMA cache_size = -8000"); // 8 MB of cache: what a whole grade has practised doesn't fit into the usual 2 MB
            if (onlyReads)
                return;
            // "FULL" has every answered result on the disk before the answer leaves
            Run($"PRAGMA journal_mode = WAL");
            Run($"PRAGMA synchronous = FULL");
            Run($"PRAGMA foreign_keys = ON");
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Ends what is being read. Other threads may call it.</summary>
    public void Interrupt() => SQLitePCL.raw.sqlite3_interrupt(connection.Handle);

    public List<Row> Read(FormattableString sql)
    {
        using var reader = Bind(sql).ExecuteReader();
        var rows = new List<Row>();
        while (reader.Read())
        {
            var values = new object[reader.FieldCount];
            reader.GetValues(values);
            rows.Add(new(values));
        }
        return rows;
    }

    public Row? First(FormattableString sql) => Read(sql) is [var row, ..] ? row : null;

    public bool Any(FormattableString sql) => First(sql) != null;

    /// <summary>The first value of the first row, or 0.</summary>
    public long Number(FormattableString sql) => First(sql)?.Number(0) ?? 0;

    public string Text(FormattableString sql) => First(sql)?[0] ?? "";

    public List<long> Numbers(FormattableString sql) => [.. Read(sql).Select(row => row.Number(0))];

    /// <summary>Returns how many rows were changed.</summary>
    public int Run(FormattableString sql) => Bind(sql).ExecuteNonQuery();

    /// <summary>Returns the new row's id.</summary>
    public long Insert(FormattableString sql)
    {
        Run(sql);
        return Number($"SELECT last_insert_rowid()");
    }

    /// <summary>The version of the schema; 0 in a new file.</summary>
    public int Version
    {
        get => (int)Number($"PRAGMA user_version");
        set => SetNumber("user_version", value);
    }

    /// <summary>A random number that tells this file from others, also from its copies; 0 until it has one.</summary>
    public int FileId
    {
        get => (int)Number($"PRAGMA application_id");
        set => SetNumber("application_id", value);
    }

    void SetNumber(string name, int value)
    {
        using var command = connection.CreateCommand();
        command.CommandText = string.Create(CultureInfo.InvariantCulture, $"PRAGMA {name} = {value}"); // takes no bound values
        command.ExecuteNonQuery();
    }

    /// <summary>Moves the latest changes from SQLite's log into the school's file (a checkpoint). Whoever copies that file then has the whole school.</summary>
    public void Checkpoint()
    {
        try
        {
            Run($"PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException) { } // on a full disk the changes stay in the log, and the next start tries again
    }

    /// <summary>Writes the whole school as it is at this moment into a new file, while others go on. It appears under its name when it is whole.</summary>
    /// <param name="change">Changes the copy before it gets its name.</param>
    public void CopyTo(string file, Action<Database>? change = null)
    {
        var part = file + ".part";
        try
        {
            PrivateFile.Create(part).Dispose();
            Run($"VACUUM INTO {part}");
            if (change != null)
                using (var changed = new Database(part))
                    change(changed);
            using (var copy = new FileStream(part, FileMode.Open))
            {
                WriteAheadLog.RenewFileId(copy);
                copy.Flush(flushToDisk: true);
            }
            System.IO.File.Move(part, file);
            PrivateFile.FlushName(file);
        }
        finally
        {
            System.IO.File.Delete(part);
        }
    }

    /// <summary>A transaction: all of the work is stored, or none of it. A second program on the same school waits until it is done.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        if (OnlyReads)
            Run($"BEGIN");
        else
            Run($"BEGIN IMMEDIATE");
        try
        {
            var result = work();
            Run($"COMMIT");
            return result;
        }
        catch
        {
            if (IsInTransaction)
                Run($"ROLLBACK");
            throw;
        }
    }

    public void InTransaction(Action work) =>
        InTransaction(() =>
        {
            work();
            return 0;
        });

    /// <summary>Whether a transaction is open. On a full disk, SQLite undoes it by itself.</summary>
    public bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>A savepoint: a part of a transaction, which is undone by itself when it fails.</summary>
    public T InSavepoint<T>(Func<T> work)
    {
        Run($"SAVEPOINT part");
        try
        {
            return work();
        }
        catch when (IsInTransaction)
        {
            Run($"ROLLBACK TO part");
            throw;
        }
        finally
        {
            if (IsInTransaction)
                Run($"RELEASE part");
        }
    }

    SqliteCommand Bind(FormattableString sql)
    {
        var values = sql.GetArguments();
        var text = sql.Format;
        if (Array.Exists(values, value => value is FormattableString))
            (text, values) = Joined(sql);
        if (!prepared.TryGetValue(text, out var command))
        {
            var names = values.Select((value, i) => value is IEnumerable<long> ? $"(SELECT value FROM json_each(@p{i}))" : $"@p{i}");
            command = connection.CreateCommand();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, text, [.. names]);
            for (int i = 0; i < values.Length; i++)
                command.Parameters.Add(new($"@p{i}", null));
            prepared[text] = command;
        }
        for (int i = 0; i < values.Length; i++)
            command.Parameters[i].Value = Stored(values[i]);
        return command;
    }

    /// <summary>Joins a statement and the statements in its holes into one, with the values of all.</summary>
    static (string Text, object?[] Values) Joined(FormattableString sql)
    {
        List<object?> values = [];
        return (Text(sql), [.. values]);

        string Text(FormattableString part) =>
            string.Format(CultureInfo.InvariantCulture, part.Format, [.. part.GetArguments().Select(Hole)]);
        string Hole(object? value)
        {
            if (value is FormattableString part)
                return Text(part);
            values.Add(value);
            return $"{{{values.Count - 1}}}";
        }
    }

    static object Stored(object? value) =>
        value switch
        {
            null => DBNull.Value,
            DateTime time => Times.Text(time),
            // some countries write an invisible sign before the minus
            IEnumerable<long> list => $"[{string.Join(',', list.Select(number => number.ToString(CultureInfo.InvariantCulture)))}]",
            Enum code => Convert.ToInt64(code, CultureInfo.InvariantCulture),
            _ => value,
        };

    public void Dispose()
    {
        foreach (var command in prepared.Values)
            command.Dispose();
        connection.Dispose();
    }
}

/// <summary>One row that was read.</summary>
sealed record Row(object[] Values)
{
    public string this[int column] => Convert.ToString(Values[column], CultureInfo.InvariantCulture) ?? "";

    public long Number(int column) => Values[column] is DBNull ? 0 : Convert.ToInt64(Values[column], CultureInfo.InvariantCulture);

    public long? NumberOrNone(int column) => Values[column] is DBNull ? null : Number(column);

    public bool Flag(int column) => Number(column) != 0;
}
