using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server.Tests;

/// <summary>Sends requests to the server as the program does. Fields whose names end with "°" are URL-encoded once, the others twice.</summary>
/// <param name="hasOtherAddress">Whether the requests come from another IP address of this computer.</param>
sealed class TestClient(string address, bool hasOtherAddress = false)
{
    static readonly HttpClient defaultHttp = new(),
        otherAddressHttp =
            new(
                new SocketsHttpHandler
                {
                    ConnectCallback = (context, cancellation) => ConnectFrom("127.1.0.2", context.DnsEndPoint, cancellation),
                }
            );

    static async ValueTask<Stream> ConnectFrom(string localAddress, DnsEndPoint server, CancellationToken cancellation)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Parse(localAddress), 0));
        await socket.ConnectAsync(IPAddress.Parse(server.Host), server.Port, cancellation);
        return new NetworkStream(socket, ownsSocket: true);
    }

    readonly HttpClient http = hasOtherAddress ? otherAddressHttp : defaultHttp;
    public string? SessionToken { get; set; }

    /// <summary>A text by which the server recognises the program's computer, even if others have the same IP address.</summary>
    public string ComputerSecret { get; init; } = "";
    public string Language { get; set; } = "ar";

    /// <summary>The id of the exam attempt that was begun last.</summary>
    public string ExamAttemptId { get; set; } = "0";

    /// <summary>Whether the first reply to each request is lost, so that the client sends the request again.</summary>
    public bool LosesFirstReply { get; init; }

    public async Task<string> SendRequest(string script, params (string Name, string Value)[] fields)
    {
        var requestId = $"{Guid.NewGuid()}";
        if (LosesFirstReply)
            await SendOnce(script, fields, requestId);
        return await SendOnce(script, fields, requestId);
    }

    public async Task<string> SendOnce(string script, (string Name, string Value)[] fields, string requestId)
    {
        var form = fields.Select(field =>
            KeyValuePair.Create(field.Name.TrimEnd('°'), field.Name.EndsWith('°') ? field.Value : Uri.EscapeDataString(field.Value))
        );
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{script}.php?&requiredForMobile=7")
        {
            Content = new FormUrlEncodedContent(form),
        };
        if (SessionToken != null)
            request.Headers.Add(Separators.SessionHeader, SessionToken);
        request.Headers.Add("Accept-Language", Language);
        request.Headers.Add(Separators.ComputerHeader, ComputerSecret);
        request.Headers.Add(Separators.RequestIdHeader, requestId);
        using var reply = await http.SendAsync(request);
        Assert.Equal(200, (int)reply.StatusCode);
        if (reply.Headers.TryGetValues(Separators.SessionHeader, out var sessions))
            SessionToken = sessions.Single();
        return await reply.Content.ReadAsStringAsync();
    }

    public async Task<string[][]> FetchRows(string script, params (string Name, string Value)[] fields) =>
        SplitRows(await SendRequest(script, fields));

    /// <summary>Sends a request, and returns the rows of its reply as a type that has names for their columns.</summary>
    public async Task<TRow[]> FetchRows<TRow>(string script, params (string Name, string Value)[] fields)
        where TRow : ReplyRow => [.. (await FetchRows(script, fields)).Select(row => (TRow)Activator.CreateInstance(typeof(TRow), [row])!)];

    public static string[][] SplitRows(string reply)
    {
        Assert.DoesNotContain("error", reply, StringComparison.OrdinalIgnoreCase);
        return [.. reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split(Separators.Field))];
    }

    /// <summary>Fetches the questions of a lesson. The columns are id, number, whether the question is published, and difficulty.</summary>
    public Task<string[][]> FetchQuestions(object lessonId) =>
        FetchRows(
            "generalget",
            ("tableName", "questions"),
            ("columns", "id,qusid,IsPublished,difficulty"),
            ("cond", Conditions.ForLesson(lessonId))
        );

    /// <summary>A password for the staff and families that tests add. Everybody in the demonstration school has 1234.</summary>
    public const string NewPassword = "12345678";

    /// <summary>Signs in, and returns the account's id.</summary>
    public async Task<string> SignIn(string username, string password = "1234")
    {
        var reply = await SendRequest(
            "checklogin",
            ("username°", username),
            ("passwordHashed°", "x"),
            ("passwordEncrypted°", AesEncryption.Encrypt(password))
        );
        return SessionToken != null ? reply.Split('!')[0] : throw new InvalidOperationException(reply);
    }

    /// <summary>Adds a child to a parent's account, in grade 9, in which the school has no pupils. Returns the child's id.</summary>
    public async Task<string> AddChild(string parentId, string name)
    {
        Assert.Equal(
            "success",
            await SendRequest(
                "addstudent",
                ("name", name),
                ("grade", "9"),
                ("id", parentId),
                ("pswd", "NULL"),
                ("avatar", "1"),
                ("username", "")
            )
        );
        return (await FetchRows("getstudents", ("accid", parentId)))[^1][0];
    }

    /// <summary>Sends the result of a practice. The server takes two equal results for a repeated request, so they need different seconds.</summary>
    public Task<string> SendPracticeResult(
        string pupilId,
        int lessonId,
        int questionCount,
        int correctCount,
        int seconds = 128,
        string answer = "9"
    )
    {
        var result = string.Create(
            CultureInfo.InvariantCulture,
            $"{pupilId},{questionCount * correctCount},{questionCount},{correctCount},{questionCount - correctCount},'{seconds / 60:00}:{seconds % 60:00}',null,1,4,null"
        );
        var questionId = lessonId % 10 == 1 ? 58 : 63; // lessons whose ids end with 1 have question 58, the others 63
        var answers = Enumerable
            .Range(0, questionCount)
            .Select(i => ValueList.FormatRow(questionId, "2!7!1", answer, "9", i < correctCount, 1));
        return SendRequest(
            "addexerciseresult",
            ("masterVals", result),
            ("detailsVals", ValueList.JoinRows(answers)),
            ("lessonIDs", $"{lessonId}"),
            ("Accid", pupilId)
        );
    }
}

/// <summary>Starts a server with the demonstration school for a test, which can change the server's time.</summary>
sealed class SchoolFixture : IAsyncLifetime
{
    public readonly string Folder = Directory.CreateTempSubdirectory("school-").FullName;
    public readonly List<string> Log = [];
    public DateTime Now = new(2026, 3, 11, 9, 0, 0);
    public SchoolServer Server = null!;

    /// <summary>The user names of those who may use the scripts for question staff.</summary>
    public string QuestionStaff { get; init; } = "";
    public MailSettings? MailSettings { get; set; }
    public LoginProviderSettings? LoginProviderSettings { get; set; }
    public SchoolProfile Profile { get; set; } = new();

    /// <summary>
    /// The databases of new schools by the time of their creation. They are copied, because creating one takes longer than many tests.
    /// </summary>
    static readonly Dictionary<DateTime, byte[]> newSchools = [];
    public string DatabaseFile => Path.Combine(Folder, "school.db");

    public async ValueTask InitializeAsync()
    {
        TestKeys.Use();
        SmallCurriculum.Write(Folder);
        if (newSchools.TryGetValue(Now, out var newSchool))
            System.IO.File.WriteAllBytes(DatabaseFile, newSchool);
        await StartServer();
        if (newSchool == null)
            newSchools[Now] = System.IO.File.ReadAllBytes(DatabaseFile);
    }

    public async Task StartServer() =>
        Server = await SchoolServer.Start(
            Folder,
            SmallCurriculum.ContentFolderIn(Folder),
            log: Log.Add,
            getTime: () => Now,
            options: new()
            {
                QuestionStaff = QuestionStaff,
                Mail = MailSettings,
                LoginProviders = LoginProviderSettings,
                Profile = Profile,
            }
        );

    public TestClient CreateClient(bool hasOtherAddress = false) =>
        new(Server.Address, hasOtherAddress) { LosesFirstReply = LosesFirstReplies };

    public bool LosesFirstReplies { get; init; }

    /// <summary>Signs in with a new client, and returns it together with the account's id.</summary>
    public async Task<(TestClient Client, string Id)> SignIn(string username)
    {
        var client = CreateClient();
        return (client, await client.SignIn(username));
    }

    /// <summary>
    /// Returns the whole content of the database as a text, except for the sessions, so that tests can see whether anything has changed.
    /// </summary>
    public string DumpDatabase() =>
        string.Join(
            "\n",
            Query("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT IN ('sessions')")
                .Select(table => table[0] + ":" + string.Join("|", Query($"SELECT * FROM {table[0]}").Select(row => string.Join(",", row))))
        );

    public List<string[]> Query(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False");
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = sql;
        using var reader = command.ExecuteReader();
        var rows = new List<string[]>();
        while (reader.Read())
            rows.Add([.. Enumerable.Range(0, reader.FieldCount).Select(i => $"{reader.GetValue(i)}")]);
        return rows;
    }

    public async ValueTask DisposeAsync()
    {
        await Server.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }
}
