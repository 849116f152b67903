using System.Diagnostics;
using Vantoq.Server;
using Vantoq.Wire;

namespace Vantoq.Bench;

/// <summary>What the school's server bears while it shares the cores with those who ask.</summary>
sealed class LoadBench : Measurement
{
    const int Pupils = 200, Unit = 401, Grade = 4;

    public override string Name => "load";
    public override string What => "200 pupils without pauses: units, lessons, questions, solutions, a saved practice, points; --seconds 10";

    protected override void Measure(string[] options) => Practise(options is ["--seconds", var seconds] ? int.Parse(seconds) : 10).GetAwaiter().GetResult();

    async Task Practise(int seconds)
    {
        AesEncryption.UseKeys(new('k', 32), new('v', 16), new('c', 32), new('w', 16));
        var folder = Directory.CreateTempSubdirectory("bench-").FullName;
        try
        {
            await using var server = await SchoolServer.Start(folder, Content.Folder, log: Console.Error.WriteLine);
            var pupils = await Task.WhenAll((await Family(server.Address)).Select(name => Visitor.SignIn(server.Address, name)));
            var (lesson, questions) = await pupils[0].FirstLesson(Unit);

            await Task.WhenAll(pupils.Select(pupil => pupil.Practise(Unit, lesson, questions, Stopwatch.StartNew(), seconds: 2))); // not the compiler's time
            foreach (var pupil in pupils) pupil.Waits.Clear();
            var (watch, busy) = (Stopwatch.StartNew(), Process.GetCurrentProcess().TotalProcessorTime);
            await Task.WhenAll(pupils.Select(pupil => pupil.Practise(Unit, lesson, questions, watch, seconds)));

            var (taken, waits) = (watch.Elapsed.TotalSeconds, pupils.SelectMany(pupil => pupil.Waits).Order().ToList());
            Tell("requests answered in a second", waits.Count / taken, "", atLeast: 2200);
            Tell("a request's share of a core, its sender included", (Process.GetCurrentProcess().TotalProcessorTime - busy).TotalMilliseconds / waits.Count, "ms");
            Tell("half of the answers came within", waits[waits.Count / 2], "ms");
            Tell("99 of 100 came within", waits[waits.Count * 99 / 100], "ms");
            Tell("the slowest", waits[^1], "ms");
        }
        finally { Directory.Delete(folder, recursive: true); }
    }

    /// <summary>A large family: its children sign in by themselves.</summary>
    static async Task<List<string>> Family(string address)
    {
        var parent = await Visitor.SignIn(address, "ali");
        var names = Enumerable.Range(0, Pupils).Select(i => $"pupil{i}").ToList();
        foreach (var name in names)
            await parent.Ask("addstudent", ("id", parent.Id), ("name", name), ("grade", $"{Grade}"), ("pswd", Uri.EscapeDataString(AesEncryption.Encrypt("1234"))), ("avatar", "1"), ("username", name));
        return names;
    }

    sealed class Visitor(string address)
    {
        static readonly HttpClient http = new(new SocketsHttpHandler { MaxConnectionsPerServer = Pupils });
        public readonly List<double> Waits = [];
        public string Id { get; private set; } = "";
        string session = "";
        int practices;

        public static async Task<Visitor> SignIn(string address, string name)
        {
            var visitor = new Visitor(address);
            visitor.Id = (await visitor.Ask("checklogin", ("username", name), ("passwordEncrypted", AesEncryption.Encrypt("1234")))).Split('!')[0];
            return visitor;
        }

        /// <summary>An open lesson of the unit, and the numbers of its questions.</summary>
        public async Task<(string Lesson, string Questions)> FirstLesson(int unit)
        {
            var row = Rows(await Ask("getunitqus", ("unitid", $"{unit}")));
            return (row[0][0], string.Join(',', row.Where(question => question[0] == row[0][0]).Select(question => question[1])));
        }

        public async Task Practise(int unit, string lesson, string questions, Stopwatch watch, double seconds)
        {
            while (watch.Elapsed.TotalSeconds < seconds)
            {
                await Timed("getunit", ("stdid", Id), ("gardeid", $"{Grade}"));
                await Timed("getlesson-Custom", ("stdid", Id), ("unitid", $"{unit}"));
                await Timed("generalget", ("tableName", "questions"), ("columns", "id,qusid,IsPublished,difficulty"), ("cond", Conditions.OfLesson(lesson)));
                await Timed("GetQusSolutions", ("qusIDs", questions));
                practices++;
                await Timed("addexerciseresult", ("masterVals", $"{Id},80,10,8,2,'{practices / 60:00}:{practices % 60:00}',null,1,{Grade},null"),
                    ("detailsVals", ValueList.Rows(Enumerable.Range(0, 10).Select(i => ValueList.Row(58, "195!1", "0.195", "0.195", i < 8, 1)))), ("lessonIDs", lesson), ("Accid", Id));
                await Timed("GetStudentPointsAndLevel", ("StdID", Id), ("GradeID", $"{Grade}"));
            }
        }
        async Task Timed(string script, params (string Name, string Value)[] fields)
        {
            var start = Stopwatch.GetTimestamp();
            await Ask(script, fields);
            Waits.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        public async Task<string> Ask(string script, params (string Name, string Value)[] fields)
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, $"{address}/{script}.php")
            {
                Content = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Name, field.Value))),
                Headers = { { Separators.SessionHeader, session } },
            };
            using var reply = await http.SendAsync(request);
            if (reply.Headers.TryGetValues(Separators.SessionHeader, out var sessions)) session = sessions.Single();
            var body = await reply.Content.ReadAsStringAsync();
            return body.Contains("error") ? throw new InvalidOperationException($"{script}: {body}") : body;
        }
        static List<string[]> Rows(string reply) => [.. reply.Split(Separators.Row).Select(row => row.Split(Separators.Field))];
    }
}
