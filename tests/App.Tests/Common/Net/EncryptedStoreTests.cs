namespace Vantoq.App.Tests;

/// <summary>Exams and results that a computer stores until the school's server has them.</summary>
public sealed class EncryptedStoreTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("kept-").FullName;

    public EncryptedStoreTests() => Settings.Set("DataFolder", folder);

    public void Dispose()
    {
        foreach (var setting in new[] { "DataFolder", "ServerFingerprint" })
            Settings.Set(setting, "");
        EncryptedStore.Restart();
        Preferences.Reset();
        Directory.Delete(folder, recursive: true);
    }

    static string? ReadAt(string address, string certificate)
    {
        EncryptedStore.Restart();
        AS_Credentials.phpScriptsLocation = address;
        Settings.Set("ServerFingerprint", certificate);
        return EncryptedStore.Read("exam-7");
    }

    /// <summary>In the demonstration, where everybody can sign in as a teacher, a pupil could look up the right answers of a school's exam.</summary>
    [Fact]
    public void An_exam_stays_at_its_school()
    {
        const string school = "https://10.0.0.5:8443",
            demonstration = "http://127.0.0.1:5000";
        Assert.Null(ReadAt(school, "AB"));
        EncryptedStore.Keep("exam-7", "the exam");
        Assert.Null(ReadAt(demonstration, "AB"));
        Assert.Null(ReadAt(school, "CD"));
        Assert.Equal("the exam", ReadAt("https://10.0.0.9:8443", "AB")); // the same school, whose server has moved

        File.Copy(Directory.GetFiles(Path.Combine(folder, "kept")).Single(), Path.Combine(folder, "kept", "exam-7"));
        Assert.Null(ReadAt(demonstration, "AB"));
    }

    /// <summary>Other users of the computer can read the file, and the computer's own key beside it.</summary>
    [Fact]
    public void What_was_closed_with_a_secret_opens_only_with_it()
    {
        EncryptedStore.Keep("exam-7", "the exam", "the server's key");
        IEnumerable<string?> Read() =>
            [.. new[] { "", "another", "the server's key" }.Select(secret => EncryptedStore.Read("exam-7", secret))];
        Assert.Equal([null, null, "the exam"], Read());
        EncryptedStore.Restart();
        Assert.Equal([null, null, "the exam"], Read());
        Assert.DoesNotContain(Directory.GetFiles(folder, "*", SearchOption.AllDirectories), file =>
            File.ReadAllText(file).Contains("the server's key")
        );
    }

    /// <summary>The pupil goes on while a file is being written. If several versions wait to be written, only the newest one is.</summary>
    [Fact]
    public async Task Nobody_waits_for_a_slow_disk()
    {
        File.WriteAllText(Path.Combine(folder, "kept"), "in the way of the folder");
        using var isFree = new ManualResetEventSlim();
        var tries = 0;
        Log.Written += Hold;
        try
        {
            var keeping = Task.Run(() =>
            {
                foreach (var text in new[] { "one", "two", "three" })
                    EncryptedStore.Keep("exam-7", text);
                return EncryptedStore.Read("exam-7");
            });
            Assert.Equal("three", await keeping.WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
        }
        finally
        {
            isFree.Set();
            EncryptedStore.Finish();
            Log.Written -= Hold;
        }
        Assert.InRange(tries, 1, 2);

        void Hold(LogLevel level, string text)
        {
            tries++;
            isFree.Wait();
        }
    }

    /// <summary>Both computers use the same folder.</summary>
    [Fact]
    public void Only_what_another_computer_has_kept_since_counts()
    {
        EncryptedStore.Keep("practices-7", "one");
        EncryptedStore.Finish();
        var file = Directory.GetFiles(Path.Combine(folder, "kept")).Single();
        var others = File.ReadAllBytes(file);
        EncryptedStore.Restart(); // from now on, the file counts as another program's
        EncryptedStore.Keep("practices-7", "two");
        EncryptedStore.Finish();
        foreach (var found in new[] { File.ReadAllBytes(file), [], [.. others, 0] })
        {
            File.WriteAllBytes(file, found);
            Assert.False(EncryptedStore.IsTakenOver("practices-7"));
            Assert.Equal("two", EncryptedStore.Read("practices-7"));
        }
        File.WriteAllBytes(file, others);
        Assert.True(EncryptedStore.IsTakenOver("practices-7"));
        Assert.Equal("one", EncryptedStore.Read("practices-7"));
        File.Delete(file); // the file can also be missing because the disk is full
        Assert.Equal("two", EncryptedStore.Read("practices-7"));
    }

    /// <summary>The program sends only pupils' results again, so nobody else may be told that it will.</summary>
    [Theory]
    [InlineData(AccountType.Pupil, true)]
    [InlineData(AccountType.Teacher, false)]
    public void Only_pupils_results_are_kept(AccountType type, bool isKept)
    {
        (SignedIn.TypeNumber, SignedIn.PupilId) = ($"{(int)type}", "7");
        PracticeRecord done = new(7, PracticeType.Lesson, 4, 0, 0, 0, 0);
        foreach (var lesson in new[] { "211", "212" })
            UnsentPractices.Keep(done, lesson);
        UnsentPractices.Confirm(done, "212"); // the result of lesson 211 still waits
        Assert.Equal((isKept, isKept ? "ResultNotSaved" : null), (EncryptedStore.HasAny("practices"), UnsentPractices.Outlook));
        SignedIn.Forget();
    }
}
