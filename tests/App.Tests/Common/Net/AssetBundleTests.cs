/*
 * Checks the download of lessons' drawings and of fonts from a fake server into a temporary data
 * folder. The constructor registers lesson 101 with its name and address; CreateArchive builds the
 * zip files, and TryDownload serves one, requests it and loads what is then installed.
 * InstalledCardText reads back the text of picture 7, which tells which archive is in use.
 * Settings and AssetBundlesMgr keep static state, so Dispose sets it back before it deletes the
 * folder.
 */
using System.IO.Compression;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class AssetBundleTests : NetTest
{
    readonly string testFolder = Directory.CreateTempSubdirectory("vantoq").FullName;

    public AssetBundleTests()
    {
        Settings.Set("DataFolder", Path.Combine(testFolder, "data"));
        AssetBundlesMgr.useBundling = true;
        // The lesson's files are named by the part before "_v2", which is why a later test looks
        // for Frac1.txt.
        AssetBundlesMgr.AddToLessonsNameList(101, "Frac1_v2");
        AssetBundlesMgr.AddLessonURLToList(101, server.Address + "/frac.zip");
    }

    public override void Dispose()
    {
        base.Dispose();
        AssetBundlesMgr.useBundling = false;
        AssetBundlesMgr.UseDownloadedDrawings();
        // DataFolder lets go of the temporary folder before that is deleted.
        Settings.Set("DataFolder", "");
        Directory.Delete(testFolder, true);
    }

    static byte[] CreateZip(params (string Name, string Text)[] files)
    {
        using var stream = new MemoryStream();
        // The archive has to be closed before ToArray, since a zip file's directory is written
        // only then. Each writer is closed too before the next entry, because an archive being
        // created allows one open entry at a time.
        using (var archive = new ZipArchive(stream, ZipArchiveMode.Create))
            foreach (var (name, text) in files)
                using (var writer = new StreamWriter(archive.CreateEntry(name).Open()))
                    writer.Write(text);
        return stream.ToArray();
    }

    /// <summary>
    /// A complete archive has the drawings and a file with the program version they are for. Tests
    /// leave out or change one of these to get a faulty one.
    /// </summary>
    static byte[] CreateArchive(string drawingsJson, params (string, string)[] otherFiles) =>
        CreateZip([(LessonArchive.DrawingsFile, drawingsJson), (LessonArchive.VersionFile, ProgramVersion.Installed), .. otherFiles]);

    /// <summary>
    /// The text goes into the JSON unescaped, so it must not contain quotes or backslashes.
    /// </summary>
    static string CreateDrawingsJson(string cardText) =>
        """{"pictures":{"7":{"kind":"card","lines":["LINE"]}}}""".Replace("LINE", cardText);

    bool TryDownload(byte[] archive, string path = "/frac.zip")
    {
        server.ReplyBytes = archive;
        AssetBundlesMgr.AddLessonURLToList(101, server.Address + path);
        // Success and failure end in the same callback. Only success gives "got 101", so any error
        // message makes this false.
        var isDownloaded =
            SendRequest(callback => AssetBundlesMgr.tryToDownloadAsset(101, (_, _) => { }, id => callback("got " + id), callback))
            == "got 101";
        // Loads the drawings after a failed download too, so that InstalledCardText shows what is
        // really left on the disk.
        AssetBundlesMgr.UseDownloadedDrawings();
        return isDownloaded;
    }

    /// <summary>
    /// Gives an empty text, not an error, when there is no picture 7.
    /// </summary>
    static string InstalledCardText => $"{Terms.FindPicture(7)?.GetProperty("lines")[0]}";

    [Fact]
    public void A_faulty_archive_doesnt_replace_the_earlier_drawings()
    {
        Assert.False(AssetBundlesMgr.isDownloaded(101));
        Assert.True(TryDownload(CreateArchive(CreateDrawingsJson("first"))));
        Assert.True(AssetBundlesMgr.isDownloaded(101));
        // Spaces after the JSON leave it valid, so this archive can be refused only for its
        // unpacked size, one more than MaxBytes. They compress to very little.
        var excessiveText = new string(' ', LessonArchive.MaxBytes + 1);
        // In order: no zip file at all, one without its last 30 bytes, JSON that breaks off, a
        // missing version file, and drawings that are too large.
        byte[][] faultyArchives =
        [
            [1, 2, 3],
            CreateArchive(CreateDrawingsJson("second"))[..^30],
            CreateArchive("""{"pictures":{"7":"""),
            CreateZip((LessonArchive.DrawingsFile, CreateDrawingsJson("second"))),
            CreateArchive(CreateDrawingsJson("second") + excessiveText),
        ];
        Assert.All(faultyArchives, file => Assert.False(TryDownload(file)));
        // The archive itself is in order; only the sha256 in its address doesn't match.
        Assert.False(TryDownload(CreateArchive(CreateDrawingsJson("second")), "/frac.zip?sha256=00"));
        Assert.Equal("first", InstalledCardText);
        // failed downloads leave no files: there are only the lesson's marker and the folder with its drawings
        Assert.Equal(2, Directory.GetFileSystemEntries(Path.Combine(Settings.DataFolder, "AssetBundles")).Length);

        // An archive for version 0.9.0 counts as downloaded, but its drawings aren't used.
        Assert.True(
            TryDownload(CreateZip((LessonArchive.DrawingsFile, CreateDrawingsJson("for others")), (LessonArchive.VersionFile, "0.9.0")))
        );
        Assert.NotEqual("for others", InstalledCardText);
    }

    [AvaloniaFact]
    public void Images_in_drawings_are_downloaded_with_them()
    {
        Assert.True(
            TryDownload(
                CreateArchive(
                    CreateDrawingsJson("rope"),
                    ("things/rope.svg", """<svg viewBox="0 0 10 10"><path d="M0 5h10v1h-10z"/></svg>""")
                )
            )
        );
        // The shape begins at y = 5 in a box 10 high, so half of the image above it is empty.
        Assert.Equal(.5, ImageCache.EmptyShareAbove("things/rope"));
    }

    /// <summary>After a power cut, a file can exist without its content.</summary>
    [Fact]
    public void A_damaged_lesson_can_be_downloaded_again_without_losing_others()
    {
        Assert.True(TryDownload(CreateArchive(CreateDrawingsJson("first"))));
        var marker = Directory.GetFiles(testFolder, "Frac1.txt", SearchOption.AllDirectories).Single();
        File.Copy(marker, marker.Replace("Frac1", "Frac2"));
        // The empty marker has to count as not downloaded, although the file exists. The copy for
        // Frac2 must outlive the new download of Frac1.
        File.WriteAllText(marker, "");
        Assert.False(AssetBundlesMgr.isDownloaded(101));
        Assert.True(TryDownload(CreateArchive(CreateDrawingsJson("again"))));
        Assert.Equal("again", InstalledCardText);
        Assert.True(File.Exists(marker.Replace("Frac1", "Frac2")));
    }

    [Fact]
    public void Each_lesson_has_an_archive_of_its_own()
    {
        // "_v2" and "_part" are cut off but "_211" is kept; otherwise lessons 211 and 212 would
        // share the name "lesson".
        string[] names = ["lesson_211", "lesson_212", "unit3_v2", "FracA_part"];
        foreach (var (id, name) in names.Index())
            AssetBundlesMgr.AddToLessonsNameList(id, name);
        Assert.Equal(["lesson_211", "lesson_212", "unit3", "FracA"], AssetBundlesMgr.getFilesNames([0, 1, 2, 3]));
    }

    [Fact]
    public void Fonts_are_downloaded_when_they_are_newer_or_missing()
    {
        int CountRequests(string version)
        {
            server.ClearRequests();
            SendRequest(callback => stage.StartTask(stage.Scene!, DownloadFont(version, callback)));
            return server.Requests.Count;
        }
        IEnumerable<Wait> DownloadFont(string version, Action<string> callback)
        {
            yield return Wait.Frame;
            foreach (var wait in AssetBundlesMgr.DownloadFontBundle(server.Address + "/fonts", version, null, callback, callback))
                yield return wait;
        }
        server.Reply = _ => "a font";
        // Each request builds on the one before: 1.4 is missing and fetched, then already there;
        // 2.0 is newer; 1.5 is older than the installed 2.0.
        Assert.Equal([1, 0, 1, 0], new[] { "1.4", "1.4", "2.0", "1.5" }.Select(CountRequests));
        File.Delete(AssetBundlesMgr.FontPath);
        // 2.0 was fetched before, so only the missing file can cause this request.
        Assert.Equal(1, CountRequests("2.0"));
    }
}
