/*
 * Follows archives of drawings, and a font, on their way from a fake server to the disk and into
 * use. Arrives is the centre: it puts a file on the server, asks for lesson 101 and then loads
 * whatever is installed, so that Line can tell whose drawings are shown. Zip, Drawings and Drawn
 * build the archives, right ones and wrong ones. The tests share the static state of Settings and
 * AssetBundlesMgr, which the constructor sets and Dispose takes back.
 */
using System.IO.Compression;
using Avalonia.Headless.XUnit;

namespace Vantoq.App.Tests;

public sealed class BundleTests : NetTest
{
    readonly string folder = Directory.CreateTempSubdirectory("vantoq").FullName;

    public BundleTests()
    {
        // The data folder is a subfolder of the test's own, so deleting that one folder removes
        // everything that was downloaded.
        Settings.Set("DataFolder", Path.Combine(folder, "data"));
        AssetBundlesMgr.useBundling = true;
        AssetBundlesMgr.AddToLessonsNameList(101, "Frac1_v2");
        AssetBundlesMgr.AddLessonURLToList(101, server.Address + "/frac.zip");
    }

    public override void Dispose()
    {
        base.Dispose();
        // These values are static and would otherwise stay in force for tests that run later.
        AssetBundlesMgr.useBundling = false;
        AssetBundlesMgr.UseDownloaded();
        Settings.Set("DataFolder", "");
        Directory.Delete(folder, true);
    }

    static byte[] Zip(params (string Name, string Text)[] files)
    {
        using var memory = new MemoryStream();
        // Leaving this block writes the zip file's directory; bytes taken from memory any earlier
        // would be no readable archive.
        using (var archive = new ZipArchive(memory, ZipArchiveMode.Create))
            foreach (var (name, text) in files)
                using (var writer = new StreamWriter(archive.CreateEntry(name).Open()))
                    writer.Write(text);
        return memory.ToArray();
    }

    /// <summary>
    /// Marked as made for the installed version, so that the drawings are used and not only stored.
    /// </summary>
    static byte[] Drawings(string text, params (string, string)[] others) =>
        Zip([(LessonArchive.Drawings, text), (LessonArchive.MadeFor, ProgramVersion.Installed), .. others]);

    /// <summary>
    /// LINE is replaced afterwards because the JSON is full of braces, which an interpolated string
    /// would have to mark. The line isn't escaped.
    /// </summary>
    static string Drawn(string line) => """{"pictures":{"7":{"kind":"card","lines":["LINE"]}}}""".Replace("LINE", line);

    bool Arrives(byte[] file, string address = "/frac.zip")
    {
        server.File = file;
        // The address is registered again for each call, so that one test can add a checksum to
        // it.
        AssetBundlesMgr.AddLessonURLToList(101, server.Address + address);
        // An error reaches the same callback with its own text, which differs from "got 101" and
        // so counts as not arrived.
        var arrives =
            Ask(callback => AssetBundlesMgr.tryToDownloadAsset(101, (_, _) => { }, id => callback("got " + id), callback)) == "got 101";
        AssetBundlesMgr.UseDownloaded();
        return arrives;
    }

    /// <summary>
    /// Without picture 7 this is an empty text, so a comparison fails without an exception.
    /// </summary>
    static string Line => $"{Terms.Picture(7)?.GetProperty("lines")[0]}";

    [Fact]
    public void Whatever_is_wrong_with_an_archive_leaves_the_drawings_of_before()
    {
        Assert.False(AssetBundlesMgr.isDownloaded(101));
        Assert.True(Arrives(Drawings(Drawn("first"))));
        Assert.True(AssetBundlesMgr.isDownloaded(101));
        // One character more than allowed. As white space it keeps the JSON readable, which leaves
        // the size as the only thing wrong.
        var bomb = new string(' ', LessonArchive.Largest + 1);
        // Each entry fails for a reason of its own: not a zip, cut short at the end, unfinished
        // JSON, no MadeFor file, too large when unpacked.
        byte[][] wrong =
        [
            [1, 2, 3],
            Drawings(Drawn("second"))[..^30],
            Drawings("""{"pictures":{"7":"""),
            Zip((LessonArchive.Drawings, Drawn("second"))),
            Drawings(Drawn("second") + bomb),
        ];
        Assert.All(wrong, file => Assert.False(Arrives(file)));
        // An intact archive is refused too when the checksum in the address is another.
        Assert.False(Arrives(Drawings(Drawn("second")), "/frac.zip?sha256=00"));
        Assert.Equal("first", Line);
        Assert.Equal(2, Directory.GetFileSystemEntries(Path.Combine(Settings.DataFolder, "AssetBundles")).Length); // nothing is left of the failed downloads

        // Drawings made for 0.9.0 do arrive, which is no error, but Line shows that they aren't
        // taken into use.
        Assert.True(Arrives(Zip((LessonArchive.Drawings, Drawn("for others")), (LessonArchive.MadeFor, "0.9.0"))));
        Assert.NotEqual("for others", Line);
    }

    [AvaloniaFact]
    public void Things_that_drawings_show_come_with_them()
    {
        Assert.True(Arrives(Drawings(Drawn("rope"), ("things/rope.svg", """<svg viewBox="0 0 10 10"><path d="M0 5h10v1h-10z"/></svg>"""))));
        // The path starts 5 units down in a view box of 10, which leaves .5 empty above it.
        Assert.Equal(.5, Pictures.EmptyAbove("things/rope"));
    }

    /// <summary>A power cut can leave a file with its name and nothing in it.</summary>
    [Fact]
    public void A_damaged_lesson_comes_again_and_takes_no_other_with_it()
    {
        Assert.True(Arrives(Drawings(Drawn("first"))));
        var mark = Directory.GetFiles(folder, "Frac1.txt", SearchOption.AllDirectories).Single();
        // Stands for a second lesson that is already there; downloading Frac1 again must not
        // remove it.
        File.Copy(mark, mark.Replace("Frac1", "Frac2"));
        // With nothing in it, the mark no longer proves that the lesson is there, so it can be
        // asked for again.
        File.WriteAllText(mark, "");
        Assert.False(AssetBundlesMgr.isDownloaded(101));
        Assert.True(Arrives(Drawings(Drawn("again"))));
        Assert.Equal("again", Line);
        Assert.True(File.Exists(mark.Replace("Frac1", "Frac2")));
    }

    [Fact]
    public void Each_lesson_has_an_archive_of_its_own()
    {
        // Index numbers the names from 0, and those numbers serve as the lessons' ids. Only an
        // ending that isn't a number is dropped, so lesson_211 and lesson_212 stay apart.
        string[] names = ["lesson_211", "lesson_212", "unit3_v2", "FracA_part"];
        foreach (var (id, name) in names.Index())
            AssetBundlesMgr.AddToLessonsNameList(id, name);
        Assert.Equal(["lesson_211", "lesson_212", "unit3", "FracA"], AssetBundlesMgr.getFilesNames([0, 1, 2, 3]));
    }

    [Fact]
    public void Fonts_come_when_they_are_newer_or_missing()
    {
        int Requests(string version)
        {
            // Forgets earlier calls, so that the count is that of this version alone.
            server.ForgetCalls();
            Ask(callback => stage.Run(stage.Scene!, Later(version, callback)));
            return server.Calls.Count;
        }
        IEnumerable<Wait> Later(string version, Action<string> callback)
        {
            yield return Wait.Frame;
            // Hands on each wait of the download, since an iterator started inside another doesn't
            // run by itself.
            foreach (var wait in AssetBundlesMgr.DownloadFontBundle(server.Address + "/fonts", version, null, callback, callback))
                yield return wait;
        }
        server.Reply = _ => "a font";
        // The order matters: nothing is there before 1.4, the second 1.4 is no newer, 2.0 is, and
        // 1.5 falls behind 2.0.
        Assert.Equal([1, 0, 1, 0], new[] { "1.4", "1.4", "2.0", "1.5" }.Select(Requests));
        // The version 2.0 has been fetched already, so the request that follows is due to the
        // missing file alone.
        File.Delete(AssetBundlesMgr.FontFile);
        Assert.Equal(1, Requests("2.0"));
    }
}
