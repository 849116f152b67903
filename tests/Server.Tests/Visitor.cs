using System.Globalization;
using System.Net;
using System.Net.Sockets;
using Microsoft.Data.Sqlite;

namespace Vantoq.Server.Tests;

/// <summary>Speaks to the server as the program does. A field marked "°" is escaped once, every other one twice.</summary>
sealed class Visitor(string address, bool isElsewhere = false)
{
    static readonly HttpClient here = new(),
        elsewhere = new(new SocketsHttpHandler { ConnectCallback = (to, stop) => LineFrom("127.1.0.2", to.DnsEndPoint, stop) });

    static async ValueTask<Stream> LineFrom(string computer, DnsEndPoint server, CancellationToken stop)
    {
        var line = new Socket(SocketType.Stream, ProtocolType.Tcp);
        line.Bind(new IPEndPoint(IPAddress.Parse(computer), 0));
        await line.ConnectAsync(IPAddress.Parse(server.Host), server.Port, stop);
        return new NetworkStream(line, ownsSocket: true);
    }

    readonly HttpClient http = isElsewhere ? elsewhere : here;
    public string? Session { get; set; }

    /// <summary>The name that tells this computer from others with the same IP address.</summary>
    public string Computer { get; init; } = "";
    public string Language { get; set; } = "ar";

    /// <summary>The number of the exam attempt that was begun last.</summary>
    public string Attempt { get; set; } = "0";

    /// <summary>The first reply to every request is lost, and the program sends the request again.</summary>
    public bool LosesAnswers { get; init; }

    public async Task<string> Ask(string script, params (string Name, string Value)[] fields)
    {
        var number = $"{Guid.NewGuid()}";
        if (LosesAnswers)
            await Send(script, fields, number);
        return await Send(script, fields, number);
    }

    public async Task<string> Send(string script, (string Name, string Value)[] fields, string number)
    {
        var form = fields.Select(f =>
            KeyValuePair.Create(f.Name.TrimEnd('°'), f.Name.EndsWith('°') ? f.Value : Uri.EscapeDataString(f.Value))
        );
        using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{script}.php?&requiredForMobile=7")
        {
            Content = new FormUrlEncodedContent(form),
        };
        if (Session != null)
            request.Headers.Add(Separators.SessionHeader, Session);
        request.Headers.Add("Accept-Language", Language);
        request.Headers.Add(Separators.ComputerHeader, Computer);
        request.Headers.Add(Separators.NumberHeader, number);
        using var reply = await http.SendAsync(request);
        Assert.Equal(200, (int)reply.StatusCode);
        if (reply.Headers.TryGetValues(Separators.SessionHeader, out var sessions))
            Session = sessions.Single();
        return await reply.Content.ReadAsStringAsync();
    }

    public async Task<string[][]> Rows(string script, params (string Name, string Value)[] fields) => Split(await Ask(script, fields));

    /// <summary>The reply's rows, with names for their columns.</summary>
    public async Task<TRow[]> Rows<TRow>(string script, params (string Name, string Value)[] fields)
        where TRow : ReplyRow => [.. (await Rows(script, fields)).Select(row => (TRow)Activator.CreateInstance(typeof(TRow), [row])!)];

    public static string[][] Split(string reply)
    {
        Assert.DoesNotContain("error", reply, StringComparison.OrdinalIgnoreCase);
        return [.. reply.Split(Separators.Row, StringSplitOptions.RemoveEmptyEntries).Select(row => row.Split(Separators.Field))];
    }

    /// <summary>The questions of a lesson: id, number, whether it is published, and difficulty.</summary>
    public Task<string[][]> QuestionsOf(object lesson) =>
        Rows(
            "generalget",
            ("tableName", "questions"),
            ("columns", "id,qusid,IsPublished,difficulty"),
            ("cond", Conditions.OfLesson(lesson))
        );

    /// <summary>Signs in and returns the account's id.</summary>
    public async Task<string> SignIn(string username, string password = "1234")
    {
        var reply = await Ask(
            "checklogin",
            ("username°", username),
            ("passwordHashed°", "x"),
            ("passwordEncrypted°", AesEncryption.Encrypt(password))
        );
        return Session != null ? reply.Split('!')[0] : throw new InvalidOperationException(reply);
    }

    /// <summary>Adds a child in grade 9, in which the school has no pupils.</summary>
    public async Task<string> AddChild(string parent, string name)
    {
        Assert.Equal(
            "success",
            await Ask("addstudent", ("name", name), ("grade", "9"), ("id", parent), ("pswd", "NULL"), ("avatar", "1"), ("username", ""))
        );
        return (await Rows("getstudents", ("accid", parent)))[^1][0];
    }

    /// <summary>Sends the result of a practice as the program does. Two practices with the same <paramref name="seconds"/> count as one.</summary>
    public Task<string> Practise(string pupil, int lesson, int questions, int correct, int seconds = 128, string answer = "9")
    {
        var master = string.Create(
            CultureInfo.InvariantCulture,
            $"{pupil},{questions * correct},{questions},{correct},{questions - correct},'{seconds / 60:00}:{seconds % 60:00}',null,1,4,null"
        );
        var number = lesson % 10 == 1 ? 58 : 63; // a question of the first or the second lesson
        var answers = Enumerable.Range(0, questions).Select(i => ValueList.Row(number, "2!7!1", answer, "9", i < correct, 1));
        return Ask(
            "addexerciseresult",
            ("masterVals", master),
            ("detailsVals", ValueList.Rows(answers)),
            ("lessonIDs", $"{lesson}"),
            ("Accid", pupil)
        );
    }
}

/// <summary>A server of its own with the demonstration school, on a clock that tests can move.</summary>
sealed class SchoolFixture : IAsyncLifetime
{
    public readonly string Folder = Directory.CreateTempSubdirectory("school-").FullName;
    public readonly List<string> Log = [];
    public DateTime Now = new(2026, 3, 11, 9, 0, 0);
    public SchoolServer Server = null!;

    /// <summary>Who looks after the stock of questions.</summary>
    public string QuestionStaff { get; init; } = "";
    public MailSettings? Mail { get; set; }
    public LoginProviderSettings? LoginProviders { get; set; }
    public SchoolProfile Profile { get; set; } = new();

    /// <summary>A new school's database for each time, because creating it takes longer than many tests.</summary>
    static readonly Dictionary<DateTime, byte[]> made = [];
    public string File => Path.Combine(Folder, "school.db");

    public async ValueTask InitializeAsync()
    {
        TestKeys.Use();
        FewLessons.Write(Folder);
        if (made.TryGetValue(Now, out var school))
            System.IO.File.WriteAllBytes(File, school);
        await Start();
        if (school == null)
            made[Now] = System.IO.File.ReadAllBytes(File);
    }

    public async Task Start() =>
        Server = await SchoolServer.Start(
            Folder,
            FewLessons.In(Folder),
            log: Log.Add,
            now: () => Now,
            hosting: new()
            {
                QuestionStaff = QuestionStaff,
                Mail = Mail,
                LoginProviders = LoginProviders,
                Profile = Profile,
            }
        );

    public Visitor Visitor(bool isElsewhere = false) => new(Server.Address, isElsewhere) { LosesAnswers = LosesAnswers };

    public bool LosesAnswers { get; init; }

    public async Task<(Visitor Visitor, string Id)> As(string username)
    {
        var visitor = Visitor();
        return (visitor, await visitor.SignIn(username));
    }

    /// <summary>The whole content of the database, except for the sessions.</summary>
    public string Everything() =>
        string.Join(
            "\n",
            Query("SELECT name FROM sqlite_master WHERE type = 'table' AND name NOT IN ('sessions')")
                .Select(table => table[0] + ":" + string.Join("|", Query($"SELECT * FROM {table[0]}").Select(row => string.Join(",", row))))
        );

    public List<string[]> Query(string sql)
    {
        using var connection = new SqliteConnection($"Data Source={File};Pooling=False");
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
