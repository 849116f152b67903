using System.Text;

namespace Vantoq.Server.Tests;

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

    void Draw(string name, string drawings, string? version = null) =>
        LessonArchive.Pack(
            Path.Combine(Folder, name),
            new Dictionary<string, byte[]>
            {
                [LessonArchive.Drawings] = Encoding.UTF8.GetBytes(drawings),
                [LessonArchive.MadeFor] = Encoding.ASCII.GetBytes(version ?? ProgramVersion.Installed),
            }
        );

    [Fact]
    public async Task Programs_hear_of_each_new_archive_and_of_no_broken_one()
    {
        var (salma, id) = await school.As("salma");
        var lesson = school.Query("SELECT name_key, id FROM lessons WHERE kind = 0 ORDER BY id LIMIT 1")[0];
        async Task<ArchiveRow> Offer()
        {
            school.Now = school.Now.AddMinutes(1);
            return ArchiveRow.Of(
                (await salma.Rows("getUnitLessonsForBundleDownload", ("gradeid", "0"), ("lessonsIds", lesson[1]), ("isEditExam", "1")))[0],
                1
            );
        }
        Assert.False((await Offer()).IsThere);

        Draw(lesson[0] + ".zip", "{}");
        var first = await Offer();
        using var http = new HttpClient();
        var came = Path.Combine(school.Folder, "came.zip");
        await File.WriteAllBytesAsync(
            came,
            await http.GetByteArrayAsync(first.Address, TestContext.Current.CancellationToken),
            TestContext.Current.CancellationToken
        );
        Assert.True(first.IsThere && LessonArchive.Fits(first.Address, came));
        Draw(lesson[0] + ".zip", "{}"); // the archive is written again without any changes
        Assert.Equal(first, await Offer());

        Draw(lesson[0] + ".zip", """{"pictures":{}}""");
        var second = await Offer();
        Assert.True(second.Version > first.Version && !LessonArchive.Fits(second.Address, came));

        Assert.Empty(school.Log);
        Draw(lesson[0] + ".zip", "{}", version: "1.0.0");
        Assert.False((await Offer()).IsThere);
        Assert.Contains("1.0.0", Assert.Single(school.Log));
        school.Log.Clear();
        await File.WriteAllTextAsync(Path.Combine(Folder, lesson[0] + ".zip"), "broken", TestContext.Current.CancellationToken);
        Assert.False((await Offer()).IsThere);
        Assert.Contains(lesson[0], Assert.Single(school.Log));
    }
}
