namespace Vantoq.App.Tests;

/// <summary>What a computer keeps until the school has it.</summary>
public sealed class SafeKeepingTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("kept-").FullName;
    public SafeKeepingTests() => Settings.Set("DataFolder", folder);
    public void Dispose()
    {
        foreach (var setting in new[] { "DataFolder", "ServerFingerprint" }) Settings.Set(setting, "");
        SafeKeeping.Restart();
        Preferences.Reset();
        Directory.Delete(folder, recursive: true);
    }

    static string? ReadAt(string address, string certificate)
    {
        SafeKeeping.Restart();
        AS_Credentials.phpScriptsLocation = address;
        Settings.Set("ServerFingerprint", certificate);
        return SafeKeeping.Read("exam-7");
    }

    /// <summary>In the demonstration, where everybody can be a teacher, a pupil could look up what is right in the exam of a school.</summary>
    [Fact]
    public void An_exam_stays_at_its_school()
    {
        const string school = "https://10.0.0.5:8443", demonstration = "http://127.0.0.1:5000";
        Assert.Null(ReadAt(school, "AB"));
        SafeKeeping.Keep("exam-7", "the exam");
        Assert.Null(ReadAt(demonstration, "AB"));
        Assert.Null(ReadAt(school, "CD"));
        Assert.Equal("the exam", ReadAt("https://10.0.0.9:8443", "AB")); // its server has moved

        File.Copy(Directory.GetFiles(Path.Combine(folder, "kept")).Single(), Path.Combine(folder, "kept", "exam-7"));
        Assert.Null(ReadAt(demonstration, "AB"));
    }

    /// <summary>Others use the same computer, and its own key lies beside the file.</summary>
    [Fact]
    public void What_was_closed_with_a_secret_opens_only_with_it()
    {
        SafeKeeping.Keep("exam-7", "the exam", "the server's key");
        IEnumerable<string?> Read() => [.. new[] { "", "another", "the server's key" }.Select(secret => SafeKeeping.Read("exam-7", secret))];
        Assert.Equal([null, null, "the exam"], Read());
        SafeKeeping.Restart();
        Assert.Equal([null, null, "the exam"], Read());
        Assert.DoesNotContain(Directory.GetFiles(folder, "*", SearchOption.AllDirectories), file => File.ReadAllText(file).Contains("the server's key"));
    }

    /// <summary>Whoever reads a pipe waits for somebody who writes into it, and an exam would stand still.</summary>
    [Theory]
    [InlineData("kept/exam-7")]
    [InlineData("kept.keys")]
    public async Task A_pipe_in_place_of_a_file_holds_up_nobody(string name)
    {
        if (OperatingSystem.IsWindows()) return; // it has no pipes among its files
        SafeKeeping.Keep("exam-7", "the exam");
        var file = Path.Combine(folder, name);
        File.Delete(file);
        using (var making = System.Diagnostics.Process.Start("mkfifo", [file])) await making.WaitForExitAsync(TestContext.Current.CancellationToken);
        var reading = Task.Run(() => SafeKeeping.Read("exam-7"), TestContext.Current.CancellationToken);
        Assert.Equal("the exam", await reading.WaitAsync(TimeSpan.FromSeconds(20), TestContext.Current.CancellationToken));
    }

    /// <summary>They have the same folder. Several can share its user, too, and copy files to and fro.</summary>
    [Fact]
    public void Only_what_another_computer_has_kept_since_counts()
    {
        SafeKeeping.Keep("practices-7", "one");
        var file = Directory.GetFiles(Path.Combine(folder, "kept")).Single();
        var others = File.ReadAllBytes(file);
        SafeKeeping.Restart(); // another program has kept it
        SafeKeeping.Keep("practices-7", "two");
        var older = File.ReadAllBytes(file);
        SafeKeeping.Keep("practices-7", "three");
        foreach (var copied in new[] { File.ReadAllBytes(file), older, [], [.. others, 0] })
        {
            File.WriteAllBytes(file, copied);
            Assert.False(SafeKeeping.IsTakenOver("practices-7"));
            Assert.Equal("three", SafeKeeping.Read("practices-7"));
        }
        File.WriteAllBytes(file, others);
        Assert.True(SafeKeeping.IsTakenOver("practices-7"));
        Assert.Equal("one", SafeKeeping.Read("practices-7"));
        File.Delete(file); // or the disk is full
        Assert.Equal("three", SafeKeeping.Read("practices-7"));
    }
}
