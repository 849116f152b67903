/*
 * Measures what 3,000 idle programs cost a server that they poll every 30 seconds. MeasureMessages
 * first builds the large school and adds sessions and exams, then starts the server as a process
 * of its own, so that its memory and processor time exclude the clients. WarmUp runs before the
 * first memory reading. The clients then start spread over one interval, and the processor is
 * measured only once all of them have begun to ask.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>
/// Measures the server while the programs of a whole school ask every half minute whether there is an exam. Each program has an
/// encrypted connection of its own.
/// </summary>
sealed class MessageBench : Measurement
{
    const int AddressCount = 10;
    static readonly TimeSpan requestInterval = TimeSpan.FromSeconds(30);

    public override string Name => "messages";
    public override string Description => "3,000 pupils' programs ask for messages, from 10 addresses; --minutes 2";

    /// <summary>
    /// The duration has to be longer than requestInterval, because the measured time is the
    /// difference between the two; whole minutes from 1 up are.
    /// </summary>
    protected override void Measure(string[] options) =>
        MeasureMessages(TimeSpan.FromMinutes(options is ["--minutes", var minutes] ? int.Parse(minutes) : 2)).GetAwaiter().GetResult();

    async Task MeasureMessages(TimeSpan duration)
    {
        using var folder = new SchoolFolder();
        await LargeSchool.CreateIn(folder);
        AddExamsAndSessions(folder);
        using var separateServer = await SeparateServer.Start(folder);
        var serverProcess = separateServer.Process;
        await WarmUp(separateServer.Address);
        // Process keeps the values it has read, so Refresh is needed before each reading of the
        // memory.
        serverProcess.Refresh();
        var previousMemory = serverProcess.WorkingSet64;

        // All clients add to this one counter from several threads, hence the Interlocked call.
        var examMessageCount = 0;
        async Task AskRepeatedly(int pupilIndex, int requestCount)
        {
            // A client of its own gives each pupil a separate connection; a shared one would pool
            // them.
            using var http = CreateHttpClient($"127.0.0.{2 + pupilIndex % AddressCount}");
            var client = new ServerClient(separateServer.Address, http) { Session = SessionOf(pupilIndex) };
            // Starts the pupils 10 ms apart, so pupil 1500 begins after 15 seconds and the server
            // gets about 100 requests a second instead of bursts.
            await Task.Delay(requestInterval * pupilIndex / LargeSchool.PupilCount);
            for (int i = 0; i < requestCount; i++)
            {
                if (await client.Send("getmessages", ("topic", "Exam"), ("token", "-1")) != "")
                    Interlocked.Increment(ref examMessageCount);
                await Task.Delay(requestInterval);
            }
        }
        // For 2 minutes each pupil asks 1 + 4 = 5 times. Pupil 0 asks last at 120 seconds and
        // would be due again at 150, so the load is still steady when the measurement ends at
        // about 125.
        var clients = Task.WhenAll(
            Enumerable
                .Range(0, LargeSchool.PupilCount)
                .Select(pupilIndex => AskRepeatedly(pupilIndex, 1 + (int)(duration / requestInterval)))
        );
        await Task.Delay(requestInterval + requestInterval / 6); // by now, every program has connected
        var (watch, previousProcessorTime) = (Stopwatch.StartNew(), serverProcess.TotalProcessorTime);
        // Covers whole intervals: with 2 minutes these are 90 seconds, in which each pupil asks
        // about three times.
        await Task.Delay(duration - requestInterval);
        serverProcess.Refresh();
        // idle cores run at a lower clock rate: the same work takes 15 % of a core on an idle computer, and 9 % on a busy one
        PrintResult(
            "the server's share of a core",
            (serverProcess.TotalProcessorTime - previousProcessorTime) / watch.Elapsed * 100,
            "%",
            atMost: 20
        );
        PrintResult("its memory", serverProcess.WorkingSet64 / 1e6, "MB");
        PrintResult("of it for these programs", (serverProcess.WorkingSet64 - previousMemory) / 1e6, "MB", atMost: 200);
        // The counter is final only now, and a request that failed in any client throws here.
        await clients;
        PrintResult("answers that told of an exam", examMessageCount, "", atLeast: LargeSchool.PupilCount);
    }

    /// <summary>Fills the server's caches and warms up its JIT compiler, so that neither counts as a cost of these programs.</summary>
    static async Task WarmUp(string address)
    {
        using var http = CreateHttpClient("127.0.0.1");
        // Sends 50 * 200 = 10,000 requests through one shared HttpClient, with the sessions of the
        // first 50 pupils.
        await Task.WhenAll(Enumerable.Range(0, 50).Select(SendRequests));

        async Task SendRequests(int pupilIndex)
        {
            var pupil = new ServerClient(address, http) { Session = SessionOf(pupilIndex) };
            for (int i = 0; i < 200; i++)
                await pupil.Send("getmessages", ("topic", "Exam"), ("token", "-1"));
        }
    }

    static HttpClient CreateHttpClient(string clientAddress) =>
        new(
            new SocketsHttpHandler
            {
                SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true },
                ConnectCallback = async (context, cancellation) =>
                {
                    var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
                    // Binding before connecting sets the address that the server sees as the
                    // sender's. Port 0 lets the system choose a free one.
                    socket.Bind(new IPEndPoint(IPAddress.Parse(clientAddress), 0));
                    await socket.ConnectAsync(IPAddress.Loopback, context.DnsEndPoint.Port, cancellation);
                    return new NetworkStream(socket, ownsSocket: true);
                },
            }
        );

    /// <summary>
    /// The text must equal the one that AddExamsAndSessions hashes in SQL: "session 7" signs in
    /// account 10007.
    /// </summary>
    static string SessionOf(int pupilIndex) => $"session {pupilIndex}";

    /// <summary>Writes sessions for all pupils into the database, and for each grade forty past exams and one that can be taken now.</summary>
    static void AddExamsAndSessions(SchoolFolder folder)
    {
        using var connection = new SqliteConnection($"Data Source={folder.Database};Pooling=False");
        connection.Open();
        // Makes SHA-256 callable from SQL, as the sessions table holds upper-case hexadecimal
        // hashes, not the tokens.
        connection.CreateFunction("hash", (string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token))));
        using var command = connection.CreateCommand();
        // Copies the newest exam 9 * 41 = 369 times, with ids from 1001. The grade is 1 + rowid %
        // 9, so each nine rows in turn cover every grade. Rows 1 to 9 end far in the future and
        // are the open exams, and the other 360 are past, forty for each grade: row 1 is open for
        // grade 2, row 10 is over for it. The joins need the classes from 1000 up, so
        // LargeSchool.CreateIn has to run first.
        command.CommandText = $"""
            BEGIN;
            CREATE TEMP TABLE numbers AS WITH RECURSIVE n (i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < {LargeSchool.PupilCount} - 1) SELECT i FROM n;
            INSERT INTO sessions (token_hash, account_id, last_used) SELECT hash('session ' || i), 10000 + i, datetime('now') FROM numbers;

            CREATE TEMP TABLE copied AS SELECT e.* FROM exams e, numbers WHERE e.id = (SELECT max(id) FROM exams) AND i < 9 * 41;
            UPDATE copied SET id = 1000 + rowid, grade = 1 + rowid % 9, status = {(int)
                ExamStatus.Active}, picked_pupils = 0, opened = '2025-10-01 08:00:00', stopped = NULL,
                open_start = 0, open_end = 0, starts = '2025-10-01 08:00:00', ends = iif(rowid > 9, '2025-11-01 08:00:00', '2099-01-01 08:00:00');
            INSERT INTO exams SELECT * FROM copied;
            INSERT INTO exam_classes SELECT e.id, c.id FROM copied e JOIN classes c ON c.grade = e.grade AND c.id >= 1000;
            INSERT INTO exam_levels SELECT e.id, i FROM copied e, numbers WHERE i BETWEEN 1 AND 4;
            COMMIT;
            """;
        command.ExecuteNonQuery();
    }
}
