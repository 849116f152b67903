/*
 * Checks what the runtime offers besides scenes: text for numbers, random numbers, preferences,
 * the log, settings, templates, HTTP requests and sounds. These services are static, so their
 * state outlives a test, and several tests put back what they changed in finally blocks or in
 * Dispose. Files go to a temporary folder that each test gets for itself. The network tests talk
 * to a small server on this computer, which StartServer runs in the background with a reply
 * function given by the test.
 */
using System.Globalization;
using System.Net;
using System.Text;
using SoundFlow.Backends.MiniAudio.Enums;

namespace Vantoq.Runtime.Tests;

public sealed class ServiceTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;

    /// <summary>
    /// xUnit creates a ServiceTests for each test and calls Dispose after it, also when it failed,
    /// so no preferences or files remain for the next one.
    /// </summary>
    public void Dispose()
    {
        Preferences.Reset();
        Directory.Delete(folder, recursive: true);
    }

    // ---- numbers

    [Theory]
    [InlineData(.1 + .2, "0.3"), InlineData(2 / 3.0, "0.666666666666667"), InlineData(-0.0, "0"), InlineData(1234567.5, "1234567.5")]
    [InlineData(.00007, "7E-05"), InlineData(100 * 1.1, "110"), InlineData(123456789012345, "123456789012345")]
    public void Numbers_are_formatted_as_people_expect(double value, string expected) => Assert.Equal(expected, NumberText.Format(value));

    [Fact]
    public void The_system_language_does_not_change_the_format_of_numbers()
    {
        var previousCulture = CultureInfo.CurrentCulture;
        try
        {
            CultureInfo.CurrentCulture = CultureInfo.GetCultureInfo("ar-EG");
            // A float is written with 7 digits, where a double gets 15. −.3 in the format "00"
            // rounds to zero and must lose its minus sign, and ParseOrNull accepts the commas
            // between thousands.
            Assert.Equal(
                ("0.6666667", "-1.5", "00", "1,000.5", 1000.5),
                (
                    NumberText.Format(2 / 3f),
                    NumberText.Format(-1.50m),
                    NumberText.Format(-.3, "00"),
                    NumberText.Format(1000.5, "#,0.0"),
                    NumberText.ParseOrNull("1,000.5")
                )
            );
        }
        finally
        {
            CultureInfo.CurrentCulture = previousCulture;
        }
    }

    /// <summary>
    /// NaN, Infinity and 1e999 need a check of their own, since double.Parse turns them into values
    /// that aren't finite numbers, without an error.
    /// </summary>
    [Theory]
    [InlineData("NaN")]
    [InlineData("Infinity")]
    [InlineData("1e999")]
    [InlineData("")]
    [InlineData(null)]
    [InlineData("x")]
    [InlineData("1/2")]
    public void Text_that_is_no_number_is_refused(string? text) => Assert.Null(NumberText.ParseOrNull(text));

    [Theory]
    [InlineData("34500000 − 9999 = ?", "34 500 000 − 9999 = ?")]
    [InlineData("ثمنها 12345.67891 JD", "ثمنها 12 345.67891 JD")]
    [InlineData(@"\frac{100000}{7}", @"\frac{100 000}{7}")]
    [InlineData(@"12345\underline{6}78901", @"12345\underline{6}78901")]
    [InlineData("(3,-4),(12000 , 5)", "(3, -4), (12 000, 5)")]
    [InlineData("8650<color=#B8322C>1</color>93712, 93712", "8650<color=#B8322C>1</color>93712, 93 712")]
    public void Digits_are_grouped_and_lists_get_spaces_after_their_commas(string text, string expected) =>
        Assert.Equal(expected, NumberText.GroupDigits(text).Replace('\u202F', ' '));

    // ---- random numbers

    [Fact]
    public void Random_numbers_stay_within_their_bounds_and_repeat_with_the_same_seed()
    {
        RandomSource.Seed(7);
        // ToList draws the numbers now; a lazy sequence would draw them only after the second
        // Seed.
        var numbers = Enumerable.Range(0, 200).Select(_ => RandomSource.NextInteger(2, 5)).ToList();
        RandomSource.Seed(7);
        Assert.Equal(numbers, Enumerable.Range(0, 200).Select(_ => RandomSource.NextInteger(2, 5)));
        RandomSource.Unseed();
        // The upper bound is excluded. 200 draws make it practically certain that each of the
        // three values comes up.
        Assert.Equal([2, 3, 4], numbers.Distinct().Order());
        // With equal or reversed bounds the first one is returned.
        Assert.Equal((3, 9, 1.5), (RandomSource.NextInteger(3, 3), RandomSource.NextInteger(9, 2), RandomSource.NextReal(1.5, 1)));
        // No number from 0 to 2 is above 5, so the search has to give up with an exception instead
        // of running for ever.
        Assert.Throws<NoValidValueException>(() =>
            RandomSource.GenerateUntilValid(() => RandomSource.NextInteger(0, 3), n => n > 5, "a number above 5")
        );
    }

    // ---- preferences, the log and settings

    [Fact]
    public void Preferences_survive_a_restart_and_a_damaged_file_is_set_aside()
    {
        var file = Path.Combine(folder, "preferences.json");
        Preferences.Open(file, File.WriteAllBytes);
        Preferences.Set("LangKey", "العربية");
        Preferences.Set("count", 3);
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        // Opening the file again stands for a restart: the values must come from what Set and
        // Delete have written.
        Preferences.Open(file, File.WriteAllBytes);
        Assert.Equal(
            ("العربية", 3, false, 8),
            (Preferences.GetText("LangKey"), Preferences.GetNumber("count"), Preferences.Has("gone"), Preferences.GetNumber("LangKey", 8))
        );
        File.WriteAllText(file, "{\"LangKey\": ");
        Preferences.Open(file, File.WriteAllBytes);
        Assert.False(Preferences.Has("LangKey"));
        Assert.True(File.Exists(file + ".damaged"));
    }

    [Fact]
    public void A_log_that_cannot_be_written_stops_nothing_else()
    {
        static void ThrowDiskFull(LogLevel level, string text) => throw new IOException("No space left on device");
        Log.OnWrite += ThrowDiskFull;
        try
        {
            // There is no assertion: the test fails if the handler's exception gets out of
            // Log.Error.
            Log.Error("An answer was lost.");
        }
        finally
        {
            Log.OnWrite -= ThrowDiskFull;
        }
    }

    [Fact]
    public void Handwritten_settings_may_have_comments_and_trailing_commas()
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, "{ \"TestServer\": \"http://localhost:1\", // ours\n \"TestPort\": 8080, \"TestFlag\": true, }");
        Settings.ReadUserFile(file);
        Assert.Equal(
            ("http://localhost:1", "8080", true, "none"),
            (
                Settings.GetText("testserver"),
                Settings.GetText("TestPort"),
                Settings.GetFlag("TestFlag"),
                Settings.GetText("TestNothing", "none")
            )
        );
        File.WriteAllText(file, "{ oops");
        // Empties the list, so that Single counts only the problem of the next reading.
        StartupProblems.TakeAll();
        Settings.ReadUserFile(file);
        Assert.Equal("SettingsDamaged", Assert.Single(StartupProblems.TakeAll()));

        Assert.Equal("{ oops", File.ReadAllText(file + ".damaged"));
        // Values from the earlier reading stay when the file can't be read.
        Assert.Equal("8080", Settings.GetText("TestPort"));
    }

    /// <summary>
    /// If a settings file lies beside the program, environment variables are ignored, even when the file can't be read. So pupils can't replace the
    /// address of the school's server.
    /// </summary>
    [Theory]
    [InlineData("{ \"TestPlace\": \"the school's\" }", "the school's", false)]
    [InlineData("{\n ,\n \"Other\": \"{, , }\",\n ,\n \"TestPlace\": \"the, , school's\",\n ,\n}", "the, , school's", false)] // commas that remain after lines were deleted are ignored
    [InlineData("{ \"TestPlace\": \"the school's }", "", true)]
    public void The_schools_settings_file_replaces_all_other_settings(string fileText, string expectedValue, bool isUnreadable)
    {
        var file = Path.Combine(folder, "settings.json");
        File.WriteAllText(file, fileText);
        try
        {
            foreach (var name in new[] { "TestPlace", "TestStaff" })
                Environment.SetEnvironmentVariable("VANTOQ_" + name, "the environment's");
            // The result says that the file exists, not that it could be read.
            Assert.True(Settings.ReadInstalledFile(file));
            // TestStaff stands only in the environment and must stay empty. An unreadable file
            // must keep its place, because without it the environment would count again.
            Assert.Equal(
                (expectedValue, "", isUnreadable),
                (Settings.GetText("TestPlace"), Settings.GetText("TestStaff"), Settings.UnreadableFile == file && File.Exists(file))
            );
            // A missing file lets the environment count and clears UnreadableFile.
            Assert.False(Settings.ReadInstalledFile(file + ".missing"));
            Assert.Equal(("the environment's", null), (Settings.GetText("TestPlace"), Settings.UnreadableFile));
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
    public void Each_use_of_a_template_creates_new_objects()
    {
        SceneTemplates.Add("Prefabs/Card", () => new Text("empty"));
        // A family creates objects by name and answers null for names that aren't its own. When no
        // template fits a name, Create throws and TryCreate returns null.
        SceneTemplates.AddFamily(name => name.StartsWith("testImg_") ? new Picture { ImageName = name } : null);
        var card = (Text)SceneTemplates.Create("Prefabs/Card");
        card.Value = "written on";
        // The function runs again for each Create, so the changed card doesn't affect the next.
        // The name is the last part of the path with (Clone) added.
        Assert.Equal(("Card(Clone)", "empty"), (card.Name, ((Text)SceneTemplates.Create("Prefabs/Card")).Value));
        Assert.Equal("testImg_7", ((Picture)SceneTemplates.Create("testImg_7")).ImageName);
        Assert.Null(SceneTemplates.TryCreate("other_7"));
        Assert.Throws<KeyNotFoundException>(() => SceneTemplates.Create("other_7"));
    }

    // ---- network

    /// <summary>Starts a server on a free port. It answers requests until it is disposed.</summary>
    static HttpListener StartServer(Action<HttpListenerContext> onRequest, out string address)
    {
        // Ports from 42000 are tried until one is free. At 42100 the filter no longer holds, and
        // the exception leaves the method.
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
            // Requests are handled one after another. When the test disposes the server,
            // GetContextAsync throws, which ends this task without failing the test.
            _ = Task.Run(async () =>
            {
                while (server.IsListening)
                    onRequest(await server.GetContextAsync());
            });
            return server;
        }
    }

    [Fact]
    public async Task Http_replies_have_a_body_a_status_and_headers()
    {
        using var server = StartServer(
            context =>
            {
                var requestBody = new StreamReader(context.Request.InputStream).ReadToEnd();
                context.Response.Headers["X-Session"] = context.Request.Headers["X-Session"] + "!";
                context.Response.StatusCode = context.Request.RawUrl == "/missing" ? 404 : 200;
                // Decoded, so that the test can compare the form fields as readable text; &, + and
                // % would be damaged if Post didn't encode them.
                context.Response.OutputStream.Write(Encoding.UTF8.GetBytes(WebUtility.UrlDecode(requestBody)));
                context.Response.Close();
            },
            out var address
        );
        var reply = await Http.Post(address, [new("name", "ليلى & + %"), new("empty", "")], [new("X-Session", "token")]);
        Assert.Equal((true, "name=ليلى & + %&empty=", "token!"), (reply.IsSuccess, reply.Body, reply.Headers["x-session"]));
        reply = await Http.Get(address + "missing");
        // A reply with status 404 is no network failure: IsSuccess is false, but Error stays
        // empty.
        Assert.Equal((false, 404, ""), (reply.IsSuccess, reply.Status, reply.Error));
    }

    [Fact]
    public async Task Requests_to_servers_in_the_local_network_bypass_the_proxy()
    {
        using var server = StartServer(context => context.Response.Close(), out var address);
        var previousProxy = HttpClient.DefaultProxy;
        try
        {
            // Nothing is expected to listen on port 1, so the request succeeds only if it goes
            // round this proxy.
            HttpClient.DefaultProxy = new WebProxy("http://localhost:1/");
            using var client = Http.CreateClient();
            Assert.Equal(HttpStatusCode.OK, (await client.GetAsync(address, TestContext.Current.CancellationToken)).StatusCode);
            string[] hosts = ["192.168.1.5", "10.0.0.7", "93.184.215.14", "school.example.org"];
            // Private addresses (192.168.x.x and 10.x.x.x) are reached directly, a public address
            // and a host name go through the proxy.
            Assert.Equal([true, true, false, false], hosts.Select(host => new InternetProxy().IsBypassed(new($"https://{host}:8443/"))));
        }
        finally
        {
            HttpClient.DefaultProxy = previousProxy;
        }
    }

    [Fact]
    public async Task Network_failures_are_returned_as_errors_and_not_thrown()
    {
        using var server = StartServer(_ => { }, out var address); // this server never answers
        var previousTimeout = Http.RequestTimeout;
        try
        {
            Http.RequestTimeout = TimeSpan.FromSeconds(.3);
            Assert.Equal("Request timeout", (await Http.Get(address)).Error);
        }
        finally
        {
            Http.RequestTimeout = previousTimeout;
        }
        // Refused connections, broken or relative addresses and empty text must come back the same
        // way. Without a leading http, .NET can take the host name before the colon for the scheme
        // of the address.
        foreach (var unusableAddress in (string[])["http://localhost:1/", "http://[", "nowhere", "school.example.org:8443/school/app", ""])
        {
            var reply = await Http.Post(unusableAddress, []);
            Assert.True(!reply.IsSuccess && reply.Error != "", unusableAddress);
        }
    }

    [Fact]
    public async Task A_downloaded_file_appears_only_when_it_is_complete()
    {
        using var server = StartServer(
            context =>
            {
                // The reply announces 200,000 bytes; for /broken the connection ends after half of
                // them.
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
        // The folder exists by now, as GetFiles would throw otherwise, but no partial file is left
        // in it.
        Assert.Empty(Directory.GetFiles(Path.GetDirectoryName(file)!));
        var progress = new List<double>();
        Assert.Null(await Http.Download(address, file, progress.Add));
        Assert.Equal((200_000, 1.0), (new FileInfo(file).Length, progress[^1]));
    }

    // ---- sounds

    [Fact]
    public async Task Sounds_are_played_only_while_they_are_switched_on()
    {
        await Sounds.Open([MiniAudioBackend.Null, MiniAudioBackend.Custom]); // the library uses both names for the silent backend
        try
        {
            Sounds.IsOn = false;
            Sounds.Play("press");
            await Task.Delay(100, TestContext.Current.CancellationToken);
            Assert.Equal(default, Sounds.PlaybackDelay);
            Sounds.IsOn = true;
            Sounds.Play("press");
            // Returns as soon as a delay has been measured; the minute is only the limit for a
            // slow computer.
            Assert.True(SpinWait.SpinUntil(() => Sounds.PlaybackDelay != default, TimeSpan.FromMinutes(1)));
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
        foreach (var file in Directory.GetFiles(Content.FilePath("sounds")))
        {
            var fileBytes = File.ReadAllBytes(file);
            // the header of a WAV file: the number of channels at byte 22, samples per second at 24, bits per sample at 34
            Assert.Equal(
                (1, 48000, 16),
                (BitConverter.ToInt16(fileBytes, 22), BitConverter.ToInt32(fileBytes, 24), BitConverter.ToInt16(fileBytes, 34))
            );
            var samples = Sounds.ReadSamples(file);
            // A sound has one channel with 48000 samples per second, so 48000 / 8 samples last an
            // eighth of a second.
            Assert.InRange(samples.Length, 1, 48000 / 8);
            Assert.InRange(samples.Max(), .01, .2);
            Assert.InRange(samples[^1], -.001, .001); // a sound that doesn't end in silence would click
        }
    }
}
