using System.Globalization;
using System.Net;
using System.Text;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Vantoq.Runtime.Tests;

public sealed class ServiceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;

    public void Dispose()
    {
        Preferences.Reset();
        Directory.Delete(folder, recursive: true);
    }

    // ---- numbers

    [Theory]
    [InlineData(.1 + .2, "0.3"), InlineData(2 / 3.0, "0.666666666666667"), InlineData(-0.0, "0"), InlineData(1234567.5, "1234567.5")]
    [InlineData(.00007, "7E-05"), InlineData(100 * 1.1, "110"), InlineData(123456789012345, "123456789012345")]
    public void Numbers_read_as_people_expect(double value, string text) => Assert.Equal(text, NumberText.Of(value));

    [Fact]
    public void The_machines_own_language_changes_no_number()
    {
        var before = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-EG");
            Assert.Equal(
                ("0.6666667", "-1.5", "00", "1,000.5", 1000.5),
                (
                    NumberText.Of(2 / 3f),
                    NumberText.Of(-1.50m),
                    NumberText.Of(-.3, "00"),
                    NumberText.Of(1000.5, "#,0.0"),
                    NumberText.Read("1,000.5")
                )
            );
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Theory]
    [InlineData("NaN")]
    [InlineData("Infinity")]
    [InlineData("1e999")]
    [InlineData("")]
    [InlineData(null)]
    [InlineData("x")]
    [InlineData("1/2")]
    public void What_is_no_number_is_refused(string? text) => Assert.Null(NumberText.Read(text));

    [Theory]
    [InlineData("34500000 − 9999 = ?", "34 500 000 − 9999 = ?")]
    [InlineData("ثمنها 12345.67891 JD", "ثمنها 12 345.67891 JD")]
    [InlineData(@"\frac{100000}{7}", @"\frac{100 000}{7}")]
    [InlineData(@"12345\underline{6}78901", @"12345\underline{6}78901")]
    [InlineData("(3,-4),(12000 , 5)", "(3, -4), (12 000, 5)")]
    [InlineData("8650<color=#B8322C>1</color>93712, 93712", "8650<color=#B8322C>1</color>93712, 93 712")]
    public void Long_numbers_and_lists_are_easy_to_read(string text, string shown) =>
        Assert.Equal(shown, NumberText.Grouped(text).Replace('\u202F', ' '));

    // ---- chance

    [Fact]
    public void Chance_stays_in_its_bounds_and_can_be_repeated()
    {
        Chance.Seed(7);
        var first = Enumerable.Range(0, 200).Select(_ => Chance.Integer(2, 5)).ToList();
        Chance.Seed(7);
        Assert.Equal(first, Enumerable.Range(0, 200).Select(_ => Chance.Integer(2, 5)));
        Chance.Unseed();
        Assert.Equal([2, 3, 4], first.Distinct().Order());
        Assert.Equal((3, 9, 1.5), (Chance.Integer(3, 3), Chance.Integer(9, 2), Chance.Real(1.5, 1)));
        Assert.Throws<NothingFitsException>(() => Chance.Draw(() => Chance.Integer(0, 3), n => n > 5, "a number above 5"));
    }

    // ---- what is remembered

    [Fact]
    public void Preferences_outlive_the_program_and_a_damaged_file()
    {
        var file = Path.Combine(folder, "preferences.json");
        Preferences.Open(file, File.WriteAllBytes);
        Preferences.Set("LangKey", "العربية");
        Preferences.Set("count", 3);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Open(file, File.WriteAllBytes);
        Assert.Equal(
            ("العربية", 3, false, 8),
            (Preferences.Text("LangKey"), Preferences.Number("count"), Preferences.Has("gone"), Preferences.Number("LangKey", 8))
        );
        File.WriteAllText(file, "{\"LangKey\": ");
        Preferences.Open(file, File.WriteAllBytes);
        Assert.False(Preferences.Has("LangKey"));
        Assert.True(File.Exists(file + ".damaged"));
    }

    [Fact]
    public void A_log_that_cannot_be_written_costs_nothing_else()
    {
        static void Full(LogLevel level, string text) => throw new IOException("No space left on device");
        Log.Written += Full;
        try
        {
            Log.Error("An answer was lost.");
        }
        finally
        {
            Log.Written -= Full;
        }
    }

    [Fact]
    public void Settings_are_read_as_people_write_them()
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, "{ \"TestServer\": \"http://localhost:1\", // ours\n \"TestPort\": 8080, \"TestFlag\": true, }");
        Settings.Read(file);
        Assert.Equal(
            ("http://localhost:1", "8080", true, "none"),
            (Settings.Text("testserver"), Settings.Text("TestPort"), Settings.Flag("TestFlag"), Settings.Text("TestNothing", "none"))
        );
        File.WriteAllText(file, "{ oops");
        StartupProblems.Take();
        Settings.Read(file);
        Assert.Equal("SettingsDamaged", Assert.Single(StartupProblems.Take()));

        Assert.Equal("{ oops", File.ReadAllText(file + ".damaged"));
        Assert.Equal("8080", Settings.Text("TestPort"));
    }

    /// <summary>Only the school's own file says where its server is. Pupils can't override it, and nothing else counts if the file can't be read.</summary>
    [Theory]
    [InlineData("{ \"TestPlace\": \"the school's\" }", "the school's", false)]
    [InlineData("{\n ,\n \"Other\": \"{, , }\",\n ,\n \"TestPlace\": \"the, , school's\",\n ,\n}", "the, , school's", false)] // lines were deleted, but their commas were left
    [InlineData("{ \"TestPlace\": \"the school's }", "", true)]
    public void Beside_the_schools_file_no_other_settings_count(string given, string place, bool isUnreadable)
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, given);
        try
        {
            foreach (var name in new[] { "TestPlace", "TestStaff" })
                Environment.SetEnvironmentVariable("VANTOQ_" + name, "the environment's");
            Assert.True(Settings.ReadGiven(file));
            Assert.Equal(
                (place, "", isUnreadable),
                (Settings.Text("TestPlace"), Settings.Text("TestStaff"), Settings.UnreadableFile == file && File.Exists(file))
            );
            Assert.False(Settings.ReadGiven(file + ".missing"));
            Assert.Equal(("the environment's", null), (Settings.Text("TestPlace"), Settings.UnreadableFile));
        }
        finally
        {
            foreach (var name in new[] { "TestPlace", "TestStaff" })
                Environment.SetEnvironmentVariable("VANTOQ_" + name, null);
            Settings.Set("TestPlace", "");
        }
    }

    // ---- templates

    [Fact]
    public void Every_template_is_a_fresh_tree()
    {
        Resources.Add("Prefabs/Card", () => new Text("empty"));
        Resources.AddFamily(name => name.StartsWith("testImg_") ? new Picture { Source = name } : null);
        var card = (Text)Resources.Make("Prefabs/Card");
        card.Value = "written on";
        Assert.Equal(("Card(Clone)", "empty"), (card.Name, ((Text)Resources.Make("Prefabs/Card")).Value));
        Assert.Equal("testImg_7", ((Picture)Resources.Make("testImg_7")).Source);
        Assert.Null(Resources.TryMake("other_7"));
        Assert.Throws<KeyNotFoundException>(() => Resources.Make("other_7"));
    }

    // ---- network

    /// <summary>Answers requests on a free port until the test is over.</summary>
    static HttpListener Serve(Action<HttpListenerContext> answer, out string address)
    {
        for (var port = 42_000; ; port++)
        {
            var server = new HttpListener();
            server.Prefixes.Add(address = $"http://localhost:{port}/");
            try
            {
                server.Start();
            }
            catch (HttpListenerException) when (port < 42_100)
            {
                continue;
            }
            _ = Task.Run(async () =>
            {
                while (server.IsListening)
                    answer(await server.GetContextAsync());
            });
            return server;
        }
    }

    [Fact]
    public async Task Posts_bring_back_body_status_and_headers()
    {
        using var server = Serve(
            context =>
            {
                var sent = new StreamReader(context.Request.InputStream).ReadToEnd();
                context.Response.Headers["X-Session"] = context.Request.Headers["X-Session"] + "!";
                context.Response.StatusCode = context.Request.RawUrl == "/missing" ? 404 : 200;
                context.Response.OutputStream.Write(Encoding.UTF8.GetBytes(WebUtility.UrlDecode(sent)));
                context.Response.Close();
            },
            out var address
        );
        var reply = await Http.Post(address, [new("name", "ليلى & + %"), new("empty", "")], [new("X-Session", "token")]);
        Assert.Equal((true, "name=ليلى & + %&empty=", "token!"), (reply.IsSuccess, reply.Body, reply.Headers["x-session"]));
        reply = await Http.Get(address + "missing");
        Assert.Equal((false, 404, ""), (reply.IsSuccess, reply.Status, reply.Error));
    }

    [Fact]
    public async Task A_school_s_own_server_is_asked_without_the_proxy()
    {
        using var server = Serve(context => context.Response.Close(), out var here);
        var before = HttpClient.DefaultProxy;
        try
        {
            HttpClient.DefaultProxy = new WebProxy("http://localhost:1/");
            using var client = Http.NewClient();
            Assert.Equal(HttpStatusCode.OK, (await client.GetAsync(here, TestContext.Current.CancellationToken)).StatusCode);
            string[] hosts = ["192.168.1.5", "10.0.0.7", "93.184.215.14", "school.example.org"];
            Assert.Equal([true, true, false, false], hosts.Select(host => new InternetProxy().IsBypassed(new($"https://{host}:8443/"))));
        }
        finally
        {
            HttpClient.DefaultProxy = before;
        }
    }

    [Fact]
    public async Task What_a_network_can_do_is_an_answer_and_no_exception()
    {
        using var server = Serve(_ => { }, out var address); // never answers
        var before = Http.RequestTimeout;
        try
        {
            Http.RequestTimeout = TimeSpan.FromSeconds(.3);
            Assert.Equal("Request timeout", (await Http.Get(address)).Error);
        }
        finally
        {
            Http.RequestTimeout = before;
        }
        foreach (var wrong in (string[])["http://localhost:1/", "http://[", "nowhere", "school.example.org:8443/school/app", ""])
        {
            var reply = await Http.Post(wrong, []);
            Assert.True(!reply.IsSuccess && reply.Error != "", wrong);
        }
    }

    [Fact]
    public async Task A_download_appears_only_when_it_is_whole()
    {
        using var server = Serve(
            context =>
            {
                context.Response.ContentLength64 = 200_000;
                context.Response.OutputStream.Write(new byte[100_000]);
                if (context.Request.RawUrl == "/broken")
                    context.Response.Abort();
                else
                {
                    context.Response.OutputStream.Write(new byte[100_000]);
                    context.Response.Close();
                }
            },
            out var address
        );
        var file = Path.Combine(folder, "new", "bundle");
        Assert.NotNull(await Http.Download("http://localhost:1/", file)); // the download fails before the file's folder exists
        Assert.NotNull(await Http.Download(address + "broken", file));
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(file)!));
        var progress = new List<double>();
        Assert.Null(await Http.Download(address, file, progress.Add));
        Assert.Equal((200_000, 1.0), (new FileInfo(file).Length, progress[^1]));
    }

    // ---- sounds

    [Fact]
    public async Task Sounds_reach_the_speakers_while_they_are_on()
    {
        await Sounds.Open([MiniAudioBackend.Null, MiniAudioBackend.Custom]); // the library uses both names for the silent backend
        try
        {
            Sounds.IsOn = false;
            Sounds.Play("press");
            await Task.Delay(100, TestContext.Current.CancellationToken);
            Assert.Equal(default, Sounds.Delay);
            Sounds.IsOn = true;
            Sounds.Play("press");
            Assert.True(SpinWait.SpinUntil(() => Sounds.Delay != default, TimeSpan.FromMinutes(1)));
        }
        finally
        {
            Sounds.Close();
            Preferences.Reset();
        }
    }

    [Fact]
    public void Sounds_are_short_and_soft()
    {
        foreach (var file in Directory.GetFiles(Content.File("sounds")))
        {
            var head = File.ReadAllBytes(file);
            Assert.Equal((1, 48000, 16), (BitConverter.ToInt16(head, 22), BitConverter.ToInt32(head, 24), BitConverter.ToInt16(head, 34)));
            var sound = Sounds.Read(file);
            Assert.InRange(sound.Length, 1, 48000 / 8);
            Assert.InRange(sound.Max(), .01, .2);
            Assert.InRange(sound[^1], -.001, .001); // a sound that doesn't end in silence would click
        }
    }
}
