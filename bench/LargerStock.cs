using System.Text.RegularExpressions;

namespace Vantoq.Bench;

/// <summary>
/// Copies the source code, and in the copy repeats a question bank several times, to measure a program that is as large as Vantoq may become.
/// </summary>
static partial class LargerStock
{
    const string CopiedBank = "MainOld2";
    const int NumberOffset = 10_000;

    public static string CreateCopy(string folder, int bankCount)
    {
        var source = Path.Combine(Content.Folder, "..");
        foreach (var sourceFolder in new[] { "src", "content" })
            CopyFolder(Path.Combine(source, sourceFolder), Path.Combine(folder, sourceFolder), text => text);
        foreach (var file in Directory.GetFiles(source, "Directory.*").Append(Path.Combine(source, ".editorconfig")))
            File.Copy(file, Path.Combine(folder, Path.GetFileName(file)));
        var bankListFile = Path.Combine(folder, "src", "Stock", "Banks.cs");
        for (int i = 1; i < bankCount; i++)
        {
            var copyName = $"{CopiedBank}Copy{i}";
            CopyFolder(
                Path.Combine(source, "src", "Stock", "Banks", CopiedBank),
                Path.Combine(folder, "src", "Stock", "Banks", copyName),
                text => ShiftNumbers(text.Replace(CopiedBank, copyName), i * NumberOffset)
            );
            CopyFolder(Path.Combine(source, "content", "banks", CopiedBank), Path.Combine(folder, "content", "banks", copyName), text =>
                ShiftNumbers(text, i * NumberOffset)
            );
            File.WriteAllText(
                bankListFile,
                File.ReadAllText(bankListFile).Replace($"new {CopiedBank}()", $"new {CopiedBank}(), new {copyName}()")
            );
        }
        return folder;
    }

    static void CopyFolder(string sourceFolder, string targetFolder, Func<string, string> changeText)
    {
        Directory.CreateDirectory(targetFolder);
        foreach (var file in Directory.GetFiles(sourceFolder))
        {
            var copy = Path.Combine(
                targetFolder,
                Path.GetFileName(file).Replace(Path.GetFileName(sourceFolder), Path.GetFileName(targetFolder))
            );
            if (Path.GetExtension(file) is ".cs" or ".json")
                File.WriteAllText(copy, changeText(File.ReadAllText(file)));
            else
                File.Copy(file, copy);
        }
        foreach (
            var subfolder in Directory.GetDirectories(sourceFolder).Where(subfolder => Path.GetFileName(subfolder) is not ("bin" or "obj"))
        )
            CopyFolder(subfolder, Path.Combine(targetFolder, Path.GetFileName(subfolder)), changeText);
    }

    /// <summary>Adds an offset to the numbers of all questions, texts and pictures in a file's text, so that copies don't share numbers.</summary>
    static string ShiftNumbers(string text, int offset) =>
        QuestionNumberPattern().Replace(text, number => $"{int.Parse(number.Value, NumberText.Culture) + offset}");

    /// <summary>Matches the number in <c>[1434, </c>, <c>"q1434"</c>, <c>"1434"</c> or <c>picture: 1434,</c>.</summary>
    [GeneratedRegex("""(?<=^ *\[|"q|^ *"|pictures?: )[0-9]+(?=[,\]_"])""", RegexOptions.Multiline)]
    private static partial Regex QuestionNumberPattern();
}
