using System.Reflection;

namespace Vantoq.Common;

/// <summary>
/// The files that <see cref="ContentTables"/> reads, by folder and name. In a checkout they lie in the content folder, where writers change them. A
/// release has them embedded: a question's text can show any of its values, so a pupil who could change the text would read the right answer in an exam.
/// </summary>
public sealed class ContentFiles
{
    const string Beginning = "content/";
    static readonly Assembly program = typeof(ContentFiles).Assembly;

    readonly List<(string Name, Func<byte[]> Read)> files;

    ContentFiles(IEnumerable<(string Name, Func<byte[]> Read)> files) =>
        this.files = [
            .. files.Select(file => file with { Name = file.Name.Replace('\\', '/') }).OrderBy(file => file.Name, StringComparer.Ordinal),
        ];

    public static ContentFiles OfProgram => BuiltIn is { files.Count: > 0 } inside ? inside : In(Content.Folder);
    static ContentFiles BuiltIn =>
        new(
            program
                .GetManifestResourceNames()
                .Where(name => name.StartsWith(Beginning, StringComparison.Ordinal))
                .Select(name => (name[Beginning.Length..], (Func<byte[]>)(() => Resource(name))))
        );

    static byte[] Resource(string name)
    {
        using var stream = program.GetManifestResourceStream(name)!;
        var content = new byte[stream.Length];
        stream.ReadExactly(content);
        return content;
    }

    public static ContentFiles In(string folder)
    {
        var parts = new[] { "texts", "topics", "banks" }.Select(part => Path.Combine(folder, part)).Where(Directory.Exists);
        var files = parts.SelectMany(part => Directory.GetFiles(part, "*.json", SearchOption.AllDirectories));
        return new(files.Select(file => (Path.GetRelativePath(folder, file), (Func<byte[]>)(() => File.ReadAllBytes(file)))));
    }

    /// <summary>The folders of questions: those with a class of their own, then the banks.</summary>
    public IEnumerable<string> Questions =>
        files
            .Select(file => FolderOf(file.Name))
            .Where(folder => folder != "texts")
            .Distinct()
            .OrderBy(folder => folder != "topics")
            .ThenBy(folder => folder, StringComparer.Ordinal);

    public IEnumerable<(string Name, Func<byte[]> Read)> Of(string folder) => files.Where(file => FolderOf(file.Name) == folder);

    static string FolderOf(string name) => name[..name.LastIndexOf('/')];
}
