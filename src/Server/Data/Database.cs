using System.Globalization;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server;

/// <summary>
/// The school's database. Values in an interpolated SQL statement are always passed as parameters, so nothing from a request can become SQL. A list
/// of numbers can follow IN: <c>WHERE id IN {ids}</c>. A nested SQL text becomes a part of the statement:
/// <c>FROM {Membership.ActiveToday} m</c>.
/// </summary>
sealed class Database : IDisposable
{
    readonly SqliteConnection connection;
    readonly Dictionary<string, SqliteCommand> preparedCommands = [];

    /// <summary>
    /// Whether closing this connection keeps SQLite's log file. By default the last connection moves the log's changes into the database file and
    /// deletes the log. If a server had ended suddenly, its next start would report the log as lost.
    /// </summary>
    public bool KeepsLogOnClose
    {
        set => SQLitePCL.raw.sqlite3_db_config(connection.Handle, SQLitePCL.raw.SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE, value ? 1 : 0, out _);
    }
    public string FilePath { get; }
    public bool IsReadOnly { get; }

    /// <summary>Switches off SQLite's memory statistics: updating them needs a lock, for which parallel reads would wait.</summary>
    static Database()
    {
        SQLitePCL.Batteries_V2.Init();
        SQLitePCL.raw.sqlite3_config(SQLitePCL.raw.SQLITE_CONFIG_MEMSTATUS, 0);
    }

    /// <param name="isReadOnly">Opens the file for reading only, so that others can write at the same time.</param>
    public Database(string file, bool isReadOnly = false)
    {
        (FilePath, IsReadOnly) = (file, isReadOnly);
        connection = new($"Data Source={file};Pooling=False;Mode={(isReadOnly ? "ReadOnly" : "ReadWriteCreate")}");
        connection.Open();
        connection.CreateCollation("numbered", NameComparison.Comparer.Compare); // used as "ORDER BY name COLLATE numbered"
        try
        {
            Execute($"PRAGMA cache_size = -8000"); // 8 MB: the practices of a whole grade don't fit into the default cache of 2 MB
            if (isReadOnly)
                return;
            Execute($"PRAGMA journal_mode = WAL");
            // "FULL" writes every change to the disk before its request is answered
            Execute($"PRAGMA synchronous = FULL");
            Execute($"PRAGMA foreign_keys = ON");
        }
        catch
        {
            connection.Dispose();
            throw;
        }
    }

    /// <summary>Cancels the query that is running. Other threads may call this.</summary>
    public void Interrupt() => SQLitePCL.raw.sqlite3_interrupt(connection.Handle);

    public List<Row> Query(FormattableString sql)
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

    public Row? QueryFirst(FormattableString sql) => Query(sql) is [var row, ..] ? row : null;

    public bool Exists(FormattableString sql) => QueryFirst(sql) != null;

    /// <summary>Returns the first value of the first row, or 0 if there is none.</summary>
    public long QueryNumber(FormattableString sql) => QueryFirst(sql)?.NumberAt(0) ?? 0;

    public string QueryText(FormattableString sql) => QueryFirst(sql)?[0] ?? "";

    public List<long> QueryNumberList(FormattableString sql) => [.. Query(sql).Select(row => row.NumberAt(0))];

    /// <summary>Runs a statement, and returns how many rows it changed.</summary>
    public int Execute(FormattableString sql) => Bind(sql).ExecuteNonQuery();

    /// <summary>Runs an INSERT statement, and returns the new row's id.</summary>
    public long Insert(FormattableString sql)
    {
        Execute(sql);
        return QueryNumber($"SELECT last_insert_rowid()");
    }

    /// <summary>The version of the schema; 0 in a new file.</summary>
    public int SchemaVersion
    {
        get => (int)QueryNumber($"PRAGMA user_version");
        set => SetPragma("user_version", value);
    }

    /// <summary>A random number that identifies this database file; 0 if none is set yet. Copies by <see cref="CopyTo"/> get their own.</summary>
    public int FileId
    {
        get => (int)QueryNumber($"PRAGMA application_id");
        set => SetPragma("application_id", value);
    }

    void SetPragma(string name, int value)
    {
        using var command = connection.CreateCommand();
        command.CommandText = string.Create(CultureInfo.InvariantCulture, $"PRAGMA {name} = {value}"); // PRAGMA statements take no parameters
        command.ExecuteNonQuery();
    }

    /// <summary>Moves the latest changes from SQLite's log into the database file (a checkpoint), so that a copy of that file is complete.</summary>
    public void Checkpoint()
    {
        try
        {
            Execute($"PRAGMA wal_checkpoint(TRUNCATE)");
        }
        catch (SqliteException) { } // if the disk is full, the changes stay in the log, and the next start tries again
    }

    /// <summary>
    /// Copies the school as it is now into a new file, while others go on writing. The file gets its name only once it is complete.
    /// </summary>
    /// <param name="changeCopy">Changes the copy before it gets its final name.</param>
    public void CopyTo(string file, Action<Database>? changeCopy = null)
    {
        var temporaryFile = file + ".part";
        try
        {
            PrivateFile.Create(temporaryFile).Dispose();
            Execute($"VACUUM INTO {temporaryFile}");
            if (changeCopy != null)
                using (var copiedDatabase = new Database(temporaryFile))
                    changeCopy(copiedDatabase);
            using (var copyStream = new FileStream(temporaryFile, FileMode.Open))
            {
                WriteAheadLog.RenewFileId(copyStream);
                copyStream.Flush(flushToDisk: true);
            }
            System.IO.File.Move(temporaryFile, file);
            PrivateFile.FlushFileName(file);
        }
        finally
        {
            System.IO.File.Delete(temporaryFile);
        }
    }

    /// <summary>
    /// Runs an action in a transaction: all of its changes are stored, or none. Unless the connection is read-only, other programs that write to the
    /// same file wait until the transaction ends.
    /// </summary>
    public T InTransaction<T>(Func<T> action)
    {
        if (IsReadOnly)
            Execute($"BEGIN");
        else
            Execute($"BEGIN IMMEDIATE");
        try
        {
            var result = action();
            Execute($"COMMIT");
            return result;
        }
        catch
        {
            if (IsInTransaction)
                Execute($"ROLLBACK");
            throw;
        }
    }

    public void InTransaction(Action action) =>
        InTransaction(() =>
        {
            action();
            return 0;
        });

    /// <summary>Whether a transaction is open. SQLite can undo and end a transaction by itself, such as when the disk is full.</summary>
    public bool IsInTransaction => SQLitePCL.raw.sqlite3_get_autocommit(connection.Handle) == 0;

    /// <summary>Runs an action in a savepoint: if it fails, only its own changes are undone, and the transaction goes on.</summary>
    public T InSavepoint<T>(Func<T> action)
    {
        Execute($"SAVEPOINT part");
        try
        {
            return action();
        }
        catch when (IsInTransaction)
        {
            Execute($"ROLLBACK TO part");
            throw;
        }
        finally
        {
            if (IsInTransaction)
                Execute($"RELEASE part");
        }
    }

    SqliteCommand Bind(FormattableString sql)
    {
        var values = sql.GetArguments();
        var template = sql.Format;
        if (Array.Exists(values, value => value is FormattableString))
            (template, values) = MergeNestedSql(sql);
        if (!preparedCommands.TryGetValue(template, out var command))
        {
            var placeholders = values.Select((value, i) => value is IEnumerable<long> ? $"(SELECT value FROM json_each(@p{i}))" : $"@p{i}");
            command = connection.CreateCommand();
            command.CommandText = string.Format(CultureInfo.InvariantCulture, template, [.. placeholders]);
            for (int i = 0; i < values.Length; i++)
                command.Parameters.Add(new($"@p{i}", null));
            preparedCommands[template] = command;
        }
        for (int i = 0; i < values.Length; i++)
            command.Parameters[i].Value = ToStoredValue(values[i]);
        return command;
    }

    /// <summary>Replaces nested statements by their SQL. Returns the complete statement and all of its values.</summary>
    static (string Sql, object?[] Values) MergeNestedSql(FormattableString sql)
    {
        List<object?> values = [];
        return (Merge(sql), [.. values]);

        string Merge(FormattableString statement) =>
            string.Format(CultureInfo.InvariantCulture, statement.Format, [.. statement.GetArguments().Select(AddValue)]);
        string AddValue(object? value)
        {
            if (value is FormattableString nestedStatement)
                return Merge(nestedStatement);
            values.Add(value);
            return $"{{{values.Count - 1}}}";
        }
    }

    static object ToStoredValue(object? value) =>
        value switch
        {
            null => DBNull.Value,
            DateTime time => Times.Format(time),
            // the invariant culture, since some countries write an invisible character before a minus
            IEnumerable<long> numbers => $"[{string.Join(',', numbers.Select(number => number.ToString(CultureInfo.InvariantCulture)))}]",
            Enum enumValue => Convert.ToInt64(enumValue, CultureInfo.InvariantCulture),
            _ => value,
        };

    public void Dispose()
    {
        foreach (var command in preparedCommands.Values)
            command.Dispose();
        connection.Dispose();
    }
}

/// <summary>A row of a query's result. Columns are counted from 0.</summary>
sealed record Row(object[] Values)
{
    public string this[int column] => Convert.ToString(Values[column], CultureInfo.InvariantCulture) ?? "";

    public long NumberAt(int column) => Values[column] is DBNull ? 0 : Convert.ToInt64(Values[column], CultureInfo.InvariantCulture);

    public long? NumberOrNullAt(int column) => Values[column] is DBNull ? null : NumberAt(column);

    public bool FlagAt(int column) => NumberAt(column) != 0;
}
