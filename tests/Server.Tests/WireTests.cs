/*
 * Checks that data survives the trip through the formats shared by program and server: private
 * files, value lists, practice results and encrypted passwords. Most tests write a value, read it
 * back and compare, while others feed in malformed text and expect the agreed kind of failure.
 * Tests that encrypt must first set the static keys through the helper at the end.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of the formats in which the program and the server exchange and store data.</summary>
public class WireTests
{
    [Fact]
    public void A_private_file_stays_private_when_it_is_written_again()
    {
        var folder = Directory.CreateTempSubdirectory("private-").FullName;
        var file = Path.Combine(folder, "deep", "preferences.json");
        // The folder "deep" doesn't exist yet, so this first write must create it as well.
        PrivateFile.WriteAtomically(file, [1]);
        // writes the file many times at once, as several programs on one computer could do
        Parallel.For(0, 100, _ => PrivateFile.WriteAtomically(file, [3]));
        Assert.Equal([3], File.ReadAllBytes(file));
        // A single file means that no temporary files are left behind by the hundred competing
        // writes.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(file)!));
        if (!OperatingSystem.IsWindows())
        {
            // Only the owner may read or write the file, and only the owner may enter its folder.
            // Windows is left out because .NET doesn't support Unix file modes there.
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
        var row = ValueList.FormatRow(7, text, null, true, -1);
        // Values come back as text, for example true as "True", but null stays null and differs
        // from "".
        Assert.Equal(["7", text, null, "True", "-1"], ValueList.ParseSingleRow(row));
        // "?" separates rows, and one at the start adds no empty row. With the text "1,2?3" this
        // also shows that separators within quotes don't split anything.
        Assert.Equal(2, ValueList.ParseRows("?" + ValueList.JoinRows([row, row])).Count);
    }

    /// <summary>
    /// The second list has spaces and a line break between values, and double quotes around a text
    /// in which both \" and "" stand for one quote.
    /// </summary>
    [Theory]
    [InlineData("12,35,7,5,2,'03:09',null,1,4,null", "03:09", 5, 10)]
    [InlineData("205 ,\n \"a 'b' \\\"c\\\" \"\"d\"\"\"", "a 'b' \"c\" \"d\"", 1, 2)]
    public void Value_lists_from_the_programs_screens_are_read(string list, string text, int index, int count)
    {
        var values = ValueList.ParseSingleRow(list);
        Assert.Equal(count, values.Count);
        Assert.Equal(text, values[index]);
    }

    /// <summary>
    /// In order: an unclosed quote, a function call, an operator after a text, a missing value and
    /// an empty list.
    /// </summary>
    [Theory]
    [InlineData("1,'open")]
    [InlineData("1,NOW()")]
    [InlineData("1,'a' OR 'b'")]
    [InlineData("1,,2")]
    [InlineData("")]
    public void Texts_that_are_no_value_lists_are_refused(string list) =>
        Assert.Throws<FormatException>(() => ValueList.ParseSingleRow(list));

    [Theory]
    [InlineData(PracticeType.Lesson, null)]
    [InlineData(PracticeType.Exam, 12L)]
    public void Results_are_read_as_they_are_written(PracticeType type, long? exam)
    {
        // 3728 seconds are 1:02:08, so the duration must also survive beyond an hour.
        var sent = new PracticeRecord(7, type, Grade: 4, Score: 6, QuestionCount: 2, RightAnswerCount: 1, DurationSeconds: 3728, exam)
        {
            Answers = [new(58, "2!7!1", "it's 'nine', or?", "9", IsRight: false, 6), new(59, "", "", "2!3", IsRight: true, 1)],
        };
        var read = PracticeRecord.Read(sent.SummaryRow, sent.AnswerRows);
        // Answers are compared one by one here, because equality of records relies on the list's
        // own Equals, which usually compares references. The next check therefore puts the sent
        // list into the read record and compares the rest.
        Assert.Equal(sent.Answers, read.Answers);
        Assert.Equal(sent, read with { Answers = sent.Answers });
    }

    /// <summary>
    /// AES pads to full blocks of 16 bytes: 15 bytes fill one block, which is 24 characters in
    /// Base64, while 16 bytes need a second one, 44 characters. The Arabic text has 22 bytes in
    /// UTF-8.
    /// </summary>
    [Theory]
    [InlineData("", 24)]
    [InlineData("fifteen letters", 24)]
    [InlineData("sixteen letters!", 44)]
    [InlineData("كلمة السر 🌙", 44)]
    public void Encrypted_passwords_can_be_decrypted(string password, int length)
    {
        TestKeys.Use();
        var cipher = AesEncryption.Encrypt(password);
        Assert.Equal(length, cipher.Length);
        Assert.Equal(password, AesEncryption.Decrypt(cipher));
        Assert.NotEqual(cipher, AesEncryption.EncryptChildPass(password));
        Assert.Equal(password, AesEncryption.DecryptChildPass(AesEncryption.EncryptChildPass(password)));
    }

    /// <summary>
    /// "#" is no Base64, and "AAAA" decodes to 3 bytes, less than one block.
    /// </summary>
    [Theory]
    [InlineData("AAAA AAAA")]
    [InlineData("#")]
    [InlineData("AAAA")]
    public void Invalid_cipher_text_is_decrypted_to_an_empty_text(string stored)
    {
        TestKeys.Use();
        var messageCount = 0;
        void CountMessage(string _) => messageCount++;
        AesEncryption.OnInformation += CountMessage;
        Assert.Equal("", AesEncryption.Decrypt(stored));
        // The event is static, so a handler left on it would outlive this test.
        AesEncryption.OnInformation -= CountMessage;
        Assert.Equal(1, messageCount);
    }
}

/// <summary>Sets keys for the encryption of passwords, which tests and server share.</summary>
static class TestKeys
{
    /// <summary>
    /// The keys are static state of the process, so they must be set before anything is encrypted
    /// or decrypted.
    /// </summary>
    public static void Use() =>
        AesEncryption.UseKeys(
            "0123456789abcdef0123456789abcdef",
            "0123456789abcdef",
            "fedcba9876543210fedcba9876543210",
            "fedcba9876543210"
        );
}
