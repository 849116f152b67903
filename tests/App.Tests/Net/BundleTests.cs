/*
 * Drives the lesson and font downloads of AssetBundlesMgr against the server of NetTest, with a
 * temporary folder as DataFolder. The constructor switches bundling on and registers lesson 101
 * with its name and address, which Download relies on. Download serves the given bytes and returns
 * whichever text a callback tells.
 */
using System.IO.Compression;

namespace Vantoq.App.Tests;

public sealed class BundleTests : NetTest
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;

    public BundleTests()
    {
        Settings.Set("DataFolder", Path.Combine(folder, "data"));
        AssetBundlesMgr.useBundling = true;
        AssetBundlesMgr.AddToLessonsNameList(101, "Frac1_v2");
        AssetBundlesMgr.AddLessonURLToList(101, server.Address + "/frac.zip");
    }
    public override void Dispose()
    {
        base.Dispose();
        AssetBundlesMgr.useBundling = false;
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, true);
    }
    static byte[] Zip(string entry)
    {
        using var memory = new MemoryStream();
        // The archive writes its directory when it is disposed, so the inner usings must end
        // before ToArray, which still works on a closed MemoryStream.
        using (var archive = new ZipArchive(memory, ZipArchiveMode.Create)) using (var writer = new StreamWriter(archive.CreateEntry(entry).Open())) writer.Write("<svg/>");
        return memory.ToArray();
    }
    string Download(byte[] file)
    {
        server.File = file;
        return Ask(told => AssetBundlesMgr.tryToDownloadAsset(101, (_, _) => { }, id => told("got " + id), told));
    }

    [Fact]
    public void A_lesson_counts_once_its_pictures_lie_in_place()
    {
        Assert.False(AssetBundlesMgr.isDownloaded(101));
        Assert.NotEqual("got 101", Download([1, 2, 3]));
        // This entry climbs three folders, so it must neither count as a download nor leave a file
        // in the temporary folder.
        Assert.NotEqual("got 101", Download(Zip("../../../outside.svg")));
        Assert.False(AssetBundlesMgr.isDownloaded(101) || File.Exists(Path.Combine(folder, "outside.svg")));
        Assert.Equal("got 101", Download(Zip("qimg_7.svg")));
        Assert.True(AssetBundlesMgr.isDownloaded(101));
        Assert.EndsWith("qimg_7", AssetBundlesMgr.Load<Picture>("Pictures/qImg_7")!.Source);
        Assert.Null(AssetBundlesMgr.Load("qImg_8"));
    }

    [Fact]
    public void Each_lesson_has_an_archive_of_its_own()
    {
        string[] names = ["lesson_211", "lesson_212", "unit3_v2", "FracA_part"];
        foreach (var (id, name) in names.Index()) AssetBundlesMgr.AddToLessonsNameList(id, name);
        // The ending goes from "unit3_v2", but "lesson_211" keeps its number, or lessons 211 and
        // 212 would share one name.
        Assert.Equal(["lesson_211", "lesson_212", "unit3", "FracA"], AssetBundlesMgr.getFilesNames([0, 1, 2, 3]));
    }

    [Fact]
    public void Fonts_come_when_they_are_newer_or_missing()
    {
        int Requests(string version)
        {
            server.ForgetCalls();
            Ask(told => stage.Run(stage.Scene!, Later(version, told)));
            return server.Calls.Count;
        }
        IEnumerable<Wait> Later(string version, Action<string> told)
        {
            yield return Wait.Frame;
            foreach (var wait in AssetBundlesMgr.DownloadFontBundle(server.Address + "/fonts", version, null, told, told)) yield return wait;
        }
        server.Reply = _ => "a font";
        // Each request meets the version its forerunner left: 1.4 is fetched once, 2.0 is newer,
        // and 1.5 is older than 2.0.
        Assert.Equal([1, 0, 1, 0], new[] { "1.4", "1.4", "2.0", "1.5" }.Select(Requests));
        // Without the file even the version already fetched is requested again.
        File.Delete(AssetBundlesMgr.FontFile);
        Assert.Equal(1, Requests("2.0"));
    }
}
