/*
 * Checks which lesson archives a school server offers for download, by writing files into its
 * lessons folder and asking for the offer as a signed-in client. One test follows a single lesson
 * through several states: no archive, a first one, the same one again, changed drawings, an
 * outdated version and a file that isn't a zip. The steps build on one another, since they share
 * the folder, the downloaded copy, the school's clock and its log.
 */
using System.Text;

namespace Vantoq.Server.Tests;

/// <summary>Tests of the archives with the drawings of a lesson, which programs download.</summary>
public sealed class LessonArchiveTests : IAsyncLifetime
{
    readonly SchoolFixture school = new();
    string Folder => Path.Combine(school.Folder, "lessons");

    public async ValueTask InitializeAsync()
    {
        await school.InitializeAsync();
        Directory.CreateDirectory(Folder);
    }

    public ValueTask DisposeAsync() => school.DisposeAsync();

    /// <summary>
    /// Without a version, the archive gets that of the installed program, so that it counts as up
    /// to date.
    /// </summary>
    void WriteArchive(string name, string drawings, string? version = null) =>
        LessonArchive.Pack(
            Path.Combine(Folder, name),
            new Dictionary<string, byte[]>
            {
                [LessonArchive.DrawingsFile] = Encoding.UTF8.GetBytes(drawings),
                [LessonArchive.VersionFile] = Encoding.ASCII.GetBytes(version ?? ProgramVersion.Installed),
            }
        );

    [Fact]
    public async Task Programs_are_offered_changed_archives_but_no_broken_or_outdated_ones()
    {
        var (salma, id) = await school.SignIn("salma");
        var lesson = school.Query("SELECT name_key, id FROM lessons WHERE kind = 0 ORDER BY id LIMIT 1")[0];
        async Task<ArchiveRow> FetchOffer()
        {
            // The clock moves on a minute before each request, so equal offers after a rewrite
            // show that neither time nor the rewritten file changes them.
            school.Now = school.Now.AddMinutes(1);
            return ArchiveRow.Read(
                (
                    await salma.FetchRows(
                        "getUnitLessonsForBundleDownload",
                        ("gradeid", "0"),
                        ("lessonsIds", lesson[1]),
                        ("isEditExam", "1")
                    )
                )[0],
                1
            );
        }
        Assert.False((await FetchOffer()).HasChanges);

        WriteArchive(lesson[0] + ".zip", "{}");
        var first = await FetchOffer();
        using var http = new HttpClient();
        // The copy lies outside the lessons folder and is kept, because the checksum of the second
        // offer is compared with it later.
        var downloadedFile = Path.Combine(school.Folder, "came.zip");
        await File.WriteAllBytesAsync(
            downloadedFile,
            await http.GetByteArrayAsync(first.DownloadAddress, TestContext.Current.CancellationToken),
            TestContext.Current.CancellationToken
        );
        Assert.True(first.HasChanges && LessonArchive.MatchesChecksum(first.DownloadAddress, downloadedFile));
        WriteArchive(lesson[0] + ".zip", "{}"); // writes the same archive again, which isn't a new version
        Assert.Equal(first, await FetchOffer());

        WriteArchive(lesson[0] + ".zip", """{"pictures":{}}""");
        var second = await FetchOffer();
        Assert.True(second.Version > first.Version && !LessonArchive.MatchesChecksum(second.DownloadAddress, downloadedFile));

        // Neither a missing archive nor a good one may leave an entry in the log.
        Assert.Empty(school.Log);
        WriteArchive(lesson[0] + ".zip", "{}", version: "1.0.0");
        Assert.False((await FetchOffer()).HasChanges);
        Assert.Contains("1.0.0", Assert.Single(school.Log));
        // Emptied so that the next check finds exactly one entry, the one about the broken
        // archive.
        school.Log.Clear();
        await File.WriteAllTextAsync(Path.Combine(Folder, lesson[0] + ".zip"), "broken", TestContext.Current.CancellationToken);
        Assert.False((await FetchOffer()).HasChanges);
        Assert.Contains(lesson[0], Assert.Single(school.Log));
    }
}
