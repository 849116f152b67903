using System.Reflection;

namespace Vantoq.Common;

/// <summary>
/// The JSON files with texts and drawings that <see cref="ContentTables"/> reads. In a checkout they are in the content folder. In a release they are
/// embedded in the program: a pupil who could edit a question's text could make it show the right answer in an exam.
/// </summary>
public sealed class ContentFiles
{
    const string ResourcePrefix = "content/";
    static readonly Assembly assembly = typeof(ContentFiles).Assembly;

    readonly List<(string Name, Func<byte[]> ReadContent)> files;

    ContentFiles(IEnumerable<(string Name, Func<byte[]> ReadContent)> files) =>
        this.files = [
            .. files.Select(file => file with { Name = file.Name.Replace('\\', '/') }).OrderBy(file => file.Name, StringComparer.Ordinal),
        ];

    /// <summary>The files embedded in the program, or those of the content folder if there are none.</summary>
    public static ContentFiles ForProgram => EmbeddedFiles is { files.Count: > 0 } embedded ? embedded : FromFolder(Content.Folder);
    static ContentFiles EmbeddedFiles =>
        new(
            assembly
                .GetManifestResourceNames()
                .Where(name => name.StartsWith(ResourcePrefix, StringComparison.Ordinal))
                .Select(name => (name[ResourcePrefix.Length..], (Func<byte[]>)(() => ReadResource(name))))
        );

    static byte[] ReadResource(string name)
    {
        using var stream = assembly.GetManifestResourceStream(name)!;
        var content = new byte[stream.Length];
        stream.ReadExactly(content);
        return content;
    }

    public static ContentFiles FromFolder(string folder)
    {
        var folders = new[] { "texts", "topics", "banks" }.Select(subfolder => Path.Combine(folder, subfolder)).Where(Directory.Exists);
        var files = folders.SelectMany(subfolder => Directory.GetFiles(subfolder, "*.json", SearchOption.AllDirectories));
        return new(files.Select(file => (Path.GetRelativePath(folder, file), (Func<byte[]>)(() => File.ReadAllBytes(file)))));
    }

    /// <summary>The folders with the texts and drawings of questions: first "topics", then the question banks.</summary>
    public IEnumerable<string> QuestionFolders =>
        files
            .Select(file => FolderOf(file.Name))
            .Where(folder => folder != "texts")
            .Distinct()
            .OrderBy(folder => folder != "topics")
            .ThenBy(folder => folder, StringComparer.Ordinal);

    public IEnumerable<(string Name, Func<byte[]> ReadContent)> FilesIn(string folder) =>
        files.Where(file => FolderOf(file.Name) == folder);

    static string FolderOf(string name) => name[..name.LastIndexOf('/')];
}
