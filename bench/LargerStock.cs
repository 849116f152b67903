using System.Text.RegularExpressions;

namespace Vantoq.Bench;

/// <summary>
/// A copy of the source code that holds a bank of questions several times, each with its own numbers and names: as large as the program may become.
/// </summary>
static partial class LargerStock
{
    const string Bank = "MainOld2";
    const int Apart = 10_000;

    public static string Make(string folder, int times)
    {
        var source = Path.Combine(Content.Folder, "..");
        foreach (var part in new[] { "src", "content" })
            Copy(Path.Combine(source, part), Path.Combine(folder, part), text => text);
        foreach (var file in Directory.GetFiles(source, "Directory.*").Append(Path.Combine(source, ".editorconfig")))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        var list = Path.Combine(folder, "src", "Stock", "Banks.cs");
        for (int i = 1; i < times; i++)
        {
            var name = $"{Bank}Copy{i}";
            Copy(Path.Combine(source, "src", "Stock", "Banks", Bank), Path.Combine(folder, "src", "Stock", "Banks", name), text =>
                Moved(text.Replace(Bank, name), i * Apart)
            );
            Copy(Path.Combine(source, "content", "banks", Bank), Path.Combine(folder, "content", "banks", name), text =>
                Moved(text, i * Apart)
            );
            File.WriteAllText(list, File.ReadAllText(list).Replace($"new {Bank}()", $"new {Bank}(), new {name}()"));
        }
        return folder;
    }

    static void Copy(string from, string to, Func<string, string> change)
    {
        Directory.CreateDirectory(to);
        foreach (var file in Directory.GetFiles(from))
        {
            var copy = Path.Combine(to, Path.GetFileName(file).Replace(Path.GetFileName(from), Path.GetFileName(to)));
            if (Path.GetExtension(file) is ".cs" or ".json")
                File.WriteAllText(copy, change(File.ReadAllText(file)));
            else
                File.Copy(file, copy);
        }
        foreach (var below in Directory.GetDirectories(from).Where(below => Path.GetFileName(below) is not ("bin" or "obj")))
            Copy(below, Path.Combine(to, Path.GetFileName(below)), change);
    }

    /// <summary>Adds to the numbers of questions, and of their texts and pictures.</summary>
    static string Moved(string text, int by) => Number().Replace(text, number => $"{int.Parse(number.Value, NumberText.Culture) + by}");

    [GeneratedRegex("""(?<=^ *\[|"q|^ *"|pictures?: )[0-9]+(?=[,\]_"])""", RegexOptions.Multiline)]
    private static partial Regex Number();
}
