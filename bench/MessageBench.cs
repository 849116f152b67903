using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>The programs of a whole school are open and ask every half minute whether there is an exam, each over an encrypted connection of its own.</summary>
sealed class MessageBench : Measurement
{
    const int Addresses = 10;
    static readonly TimeSpan pause = TimeSpan.FromSeconds(30);

    public override string Name => "messages";
    public override string What => "3,000 pupils' programs ask for messages, from 10 addresses; --minutes 2";

    protected override void Measure(string[] options) =>
        Ask(TimeSpan.FromMinutes(options is ["--minutes", var minutes] ? int.Parse(minutes) : 2)).GetAwaiter().GetResult();

    async Task Ask(TimeSpan time)
    {
        using var folder = new SchoolFolder();
        await LargeSchool.Fill(folder);
        AddExamsAndSessions(folder);
        using var running = await SeparateServer.Start(folder);
        var server = running.Process;
        await WarmUp(running.Address);
        server.Refresh();
        var before = server.WorkingSet64;

        var told = 0;
        async Task Listen(int number, int rounds)
        {
            using var http = From($"127.0.0.{2 + number % Addresses}");
            var program = new Visitor(running.Address, http) { Session = SessionOf(number) };
            await Task.Delay(pause * number / LargeSchool.Pupils);
            for (int i = 0; i < rounds; i++)
            {
                if (await program.Ask("getmessages", ("topic", "Exam"), ("token", "-1")) != "")
                    Interlocked.Increment(ref told);
                await Task.Delay(pause);
            }
        }
        var programs = Task.WhenAll(Enumerable.Range(0, LargeSchool.Pupils).Select(number => Listen(number, 1 + (int)(time / pause))));
        await Task.Delay(pause + pause / 6); // every program has connected
        var (watch, busy) = (Stopwatch.StartNew(), server.TotalProcessorTime);
        await Task.Delay(time - pause);
        server.Refresh();
        // idle cores lower their clock rate: on a busy computer the same work costs 9 % in place of 15
        Tell("the server's share of a core", (server.TotalProcessorTime - busy) / watch.Elapsed * 100, "%", atMost: 20);
        Tell("its memory", server.WorkingSet64 / 1e6, "MB");
        Tell("of it for these programs", (server.WorkingSet64 - before) / 1e6, "MB", atMost: 200);
        await programs;
        Tell("answers that told of an exam", told, "", atLeast: LargeSchool.Pupils);
    }

    /// <summary>Fills the server's caches and warms up its JIT compiler, so that neither counts as a cost of these programs.</summary>
    static async Task WarmUp(string address)
    {
        using var http = From("127.0.0.1");
        await Task.WhenAll(Enumerable.Range(0, 50).Select(Ask));

        async Task Ask(int number)
        {
            var pupil = new Visitor(address, http) { Session = SessionOf(number) };
            for (int i = 0; i < 200; i++)
                await pupil.Ask("getmessages", ("topic", "Exam"), ("token", "-1"));
        }
    }

    static HttpClient From(string address) =>
        new(
            new SocketsHttpHandler
            {
                SslOptions = { RemoteCertificateValidationCallback = (_, _, _, _) => true },
                ConnectCallback = async (to, stop) =>
                {
                    var line = new Socket(SocketType.Stream, ProtocolType.Tcp);
                    line.Bind(new IPEndPoint(IPAddress.Parse(address), 0));
                    await line.ConnectAsync(IPAddress.Loopback, to.DnsEndPoint.Port, stop);
                    return new NetworkStream(line, ownsSocket: true);
                },
            }
        );

    static string SessionOf(int number) => $"session {number}";

    /// <summary>Everybody is signed in. Each grade has had forty exams, and one can be taken now.</summary>
    static void AddExamsAndSessions(SchoolFolder folder)
    {
        using var connection = new SqliteConnection($"Data Source={folder.Database};Pooling=False");
        connection.Open();
        connection.CreateFunction("hash", (string token) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(token))));
        using var command = connection.CreateCommand();
        command.CommandText = $"""
            BEGIN;
            CREATE TEMP TABLE numbers AS WITH RECURSIVE n (i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < {LargeSchool.Pupils} - 1) SELECT i FROM n;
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
