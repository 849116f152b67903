namespace Vantoq.Server.Tests;

public class WireTests
{
    [Fact]
    public void A_private_file_stays_private_when_it_is_written_anew()
    {
        var folder = Directory.CreateTempSubdirectory("private-").FullName;
        var file = Path.Combine(folder, "deep", "preferences.json");
        PrivateFile.Replace(file, [1]);
        // as when several programs on one computer write the file
        Parallel.For(0, 100, _ => PrivateFile.Replace(file, [3]));
        Assert.Equal([3], File.ReadAllBytes(file));
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(file)!));
        if (!OperatingSystem.IsWindows())
        {
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
            Assert.Equal(
                UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute,
                File.GetUnixFileMode(Path.GetDirectoryName(file)!)
            );
        }
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("it's")]
    [InlineData(@"a\b\'c\")]
    [InlineData("1,2?3")]
    [InlineData("\"")]
    [InlineData("كسر, ؟")]
    [InlineData("")]
    [InlineData("'); DROP TABLE accounts; --")]
    public void Texts_survive_a_value_list(string text)
    {
        var row = ValueList.Row(7, text, null, true, -1);
        Assert.Equal(["7", text, null, "True", "-1"], ValueList.Read(row));
        Assert.Equal(2, ValueList.ReadRows("?" + ValueList.Rows([row, row])).Count);
    }

    [Theory]
    [InlineData("12,35,7,5,2,'03:09',null,1,4,null", "03:09", 5, 10)]
    [InlineData("205 ,\n \"a 'b' \\\"c\\\" \"\"d\"\"\"", "a 'b' \"c\" \"d\"", 1, 2)]
    public void Reads_what_screens_write(string list, string text, int at, int count)
    {
        var values = ValueList.Read(list);
        Assert.Equal(count, values.Count);
        Assert.Equal(text, values[at]);
    }

    [Theory]
    [InlineData("1,'open")]
    [InlineData("1,NOW()")]
    [InlineData("1,'a' OR 'b'")]
    [InlineData("1,,2")]
    [InlineData("")]
    public void Refuses_what_is_no_value_list(string list) => Assert.Throws<FormatException>(() => ValueList.Read(list));

    [Theory]
    [InlineData(PracticeType.Lesson, null)]
    [InlineData(PracticeType.Exam, 12L)]
    public void Results_are_read_as_they_are_written(PracticeType type, long? exam)
    {
        var sent = new PracticeRecord(7, type, Grade: 4, Score: 6, Questions: 2, Right: 1, Seconds: 3728, exam)
        {
            Answers = [new(58, "2!7!1", "it's 'nine', or?", "9", IsRight: false, 6), new(59, "", "", "2!3", IsRight: true, 1)],
        };
        var read = PracticeRecord.Read(sent.Master, sent.Details);
        Assert.Equal(sent.Answers, read.Answers);
        Assert.Equal(sent, read with { Answers = sent.Answers });
    }

    [Theory]
    [InlineData("", 24)]
    [InlineData("fifteen letters", 24)]
    [InlineData("sixteen letters!", 44)]
    [InlineData("كلمة السر 🌙", 44)]
    public void Passwords_come_back(string password, int length)
    {
        TestKeys.Use();
        var cipher = AesEncryption.Encrypt(password);
        Assert.Equal(length, cipher.Length);
        Assert.Equal(password, AesEncryption.Decrypt(cipher));
        Assert.NotEqual(cipher, AesEncryption.EncryptChildPass(password));
        Assert.Equal(password, AesEncryption.DecryptChildPass(AesEncryption.EncryptChildPass(password)));
    }

    [Theory]
    [InlineData("AAAA AAAA")]
    [InlineData("#")]
    [InlineData("AAAA")]
    public void What_is_no_cipher_text_reads_as_nothing(string stored)
    {
        TestKeys.Use();
        var heard = 0;
        void Hear(string _) => heard++;
        AesEncryption.Information += Hear;
        Assert.Equal("", AesEncryption.Decrypt(stored));
        AesEncryption.Information -= Hear;
        Assert.Equal(1, heard);
    }
}

static class TestKeys
{
    public static void Use() =>
        AesEncryption.UseKeys(
            "0123456789abcdef0123456789abcdef",
            "0123456789abcdef",
            "fedcba9876543210fedcba9876543210",
            "fedcba9876543210"
        );
}
