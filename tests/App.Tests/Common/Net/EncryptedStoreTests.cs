namespace Vantoq.App.Tests;

/// <summary>Tests the encrypted files in which a computer stores exams and results until the school's server has them.</summary>
public sealed class EncryptedStoreTests : IDisposable
{
    readonly string dataFolder = Directory.CreateTempSubdirectory("kept-").FullName;

    public EncryptedStoreTests() => Settings.Set("DataFolder", dataFolder);

    public void Dispose()
    {
        foreach (var setting in new[] { "DataFolder", "ServerFingerprint" })
            Settings.Set(setting, "");
        EncryptedStore.ClearMemory();
        Preferences.Reset();
        Directory.Delete(dataFolder, recursive: true);
    }

    static string? ReadWithServer(string address, string fingerprint)
    {
        EncryptedStore.ClearMemory();
        AS_Credentials.phpScriptsLocation = address;
        Settings.Set("ServerFingerprint", fingerprint);
        return EncryptedStore.Read("exam-7");
    }

    /// <summary>
    /// Everybody can sign in to the demonstration as a teacher. If a school's exam could be read there, pupils could look up the right answers.
    /// </summary>
    [Fact]
    public void A_stored_exam_can_be_read_only_at_its_own_school()
    {
        const string school = "https://10.0.0.5:8443",
            demonstration = "http://127.0.0.1:5000";
        Assert.Null(ReadWithServer(school, "AB"));
        EncryptedStore.Save("exam-7", "the exam");
        Assert.Null(ReadWithServer(demonstration, "AB"));
        Assert.Null(ReadWithServer(school, "CD"));
        Assert.Equal("the exam", ReadWithServer("https://10.0.0.9:8443", "AB")); // the same fingerprint: the school's server only has a new address

        File.Copy(Directory.GetFiles(Path.Combine(dataFolder, "kept")).Single(), Path.Combine(dataFolder, "kept", "exam-7"));
        Assert.Null(ReadWithServer(demonstration, "AB"));
    }

    /// <summary>Other users of the computer can read the encrypted file and the computer's own key, so an exam needs another secret.</summary>
    [Fact]
    public void What_was_encrypted_with_a_secret_can_be_read_only_with_it()
    {
        EncryptedStore.Save("exam-7", "the exam", "the server's key");
        IEnumerable<string?> ReadWithEachSecret() =>
            [.. new[] { "", "another", "the server's key" }.Select(secret => EncryptedStore.Read("exam-7", secret))];
        Assert.Equal([null, null, "the exam"], ReadWithEachSecret());
        EncryptedStore.ClearMemory();
        Assert.Equal([null, null, "the exam"], ReadWithEachSecret());
        Assert.DoesNotContain(Directory.GetFiles(dataFolder, "*", SearchOption.AllDirectories), file =>
            File.ReadAllText(file).Contains("the server's key")
        );
    }

    /// <summary>Pupils can continue while a file is being written. If several versions of a file are waiting, only the newest is written.</summary>
    [Fact]
    public async Task Saving_doesnt_wait_for_a_slow_disk()
    {
        File.WriteAllText(Path.Combine(dataFolder, "kept"), "in the way of the folder");
        using var diskIsFree = new ManualResetEventSlim();
        var writeAttempts = 0;
        Log.OnWrite += BlockWrite;
        try
        {
            var saving = Task.Run(() =>
            {
                foreach (var text in new[] { "one", "two", "three" })
                    EncryptedStore.Save("exam-7", text);
                return EncryptedStore.Read("exam-7");
            });
            Assert.Equal("three", await saving.WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken));
        }
        finally
        {
            diskIsFree.Set();
            EncryptedStore.WaitForWrites();
            Log.OnWrite -= BlockWrite;
        }
        Assert.InRange(writeAttempts, 1, 2);

        void BlockWrite(LogLevel level, string text)
        {
            writeAttempts++;
            diskIsFree.Wait();
        }
    }

    /// <summary>Two computers can use the same data folder.</summary>
    [Fact]
    public void Only_a_valid_file_of_another_computer_replaces_what_was_saved_here()
    {
        EncryptedStore.Save("practices-7", "one");
        EncryptedStore.WaitForWrites();
        var file = Directory.GetFiles(Path.Combine(dataFolder, "kept")).Single();
        var otherComputersFile = File.ReadAllBytes(file);
        EncryptedStore.ClearMemory(); // without its memory, the store takes the file for one that another computer has written
        EncryptedStore.Save("practices-7", "two");
        EncryptedStore.WaitForWrites();
        foreach (var content in new[] { File.ReadAllBytes(file), [], [.. otherComputersFile, 0] })
        {
            File.WriteAllBytes(file, content);
            Assert.False(EncryptedStore.WasChangedElsewhere("practices-7"));
            Assert.Equal("two", EncryptedStore.Read("practices-7"));
        }
        File.WriteAllBytes(file, otherComputersFile);
        Assert.True(EncryptedStore.WasChangedElsewhere("practices-7"));
        Assert.Equal("one", EncryptedStore.Read("practices-7"));
        File.Delete(file); // the file can also be missing because the disk is full
        Assert.Equal("two", EncryptedStore.Read("practices-7"));
    }

    /// <summary>The program sends only pupils' results later, so it may promise this only to pupils.</summary>
    [Theory]
    [InlineData(AccountType.Pupil, true)]
    [InlineData(AccountType.Teacher, false)]
    public void Only_pupils_results_are_stored_until_they_are_sent(AccountType accountType, bool isStored)
    {
        (CurrentUser.AccountTypeNumber, CurrentUser.PupilId) = ($"{(int)accountType}", "7");
        PracticeRecord result = new(7, PracticeType.Lesson, 4, 0, 0, 0, 0);
        foreach (var lesson in new[] { "211", "212" })
            UnsentPractices.Add(result, lesson);
        UnsentPractices.Remove(result, "212"); // the result of lesson 211 still waits
        Assert.Equal(
            (isStored, isStored ? "ResultNotSaved" : null),
            (EncryptedStore.HasTextNamed("practices"), UnsentPractices.FailureTextTerm)
        );
        CurrentUser.Clear();
    }
}
