using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Enumeration;
using System.Reflection;

namespace Vantoq.Server;

/// <summary>
/// The worked solutions, a file for each unit beside the curriculum. They are read when somebody asks for them: neither a start nor a school's own file has to carry thousands.
/// A program that pupils get has no such folder, but all of them packed inside.
/// </summary>
sealed class SolutionFiles(string folder)
{
    readonly ConcurrentDictionary<string, (long Looked, DateTime Written, IReadOnlyList<WorkedSolution> Solutions)> read = [];

    public IEnumerable<WorkedSolution> All => Files("unit-*.json").SelectMany(file => In(Path.GetFileName(file)));

    /// <summary>A question can be asked in several units; the solution stands with one of them.</summary>
    public IEnumerable<WorkedSolution> Of(Database db, List<long> questions) =>
        db.Numbers($"SELECT DISTINCT l.unit_id FROM questions q JOIN lessons l ON l.id = q.lesson_id WHERE q.number IN {questions}")
            .SelectMany(unit => In($"unit-{unit}.json"))
            .Where(solution => questions.Contains(solution.Number));

    /// <summary>Whoever writes solutions sees changes within a second. To look more often would slow whole classes down.</summary>
    IReadOnlyList<WorkedSolution> In(string unit)
    {
        var now = Environment.TickCount64;
        var isKnown = read.TryGetValue(unit, out var known);
        if (isKnown && now - known.Looked < 1000)
            return known.Solutions;
        List<string> files = [.. Files(unit), .. Files("shared*.json")];
        var written = files.Select(File.GetLastWriteTimeUtc).DefaultIfEmpty().Max();
        var solutions = isKnown && known.Written == written ? known.Solutions : [.. WorkedSolutions.Read(files, Open)];
        read[unit] = (now, written, solutions);
        return solutions;
    }

    bool ArePacked => !Directory.Exists(folder);
    static ZipArchive Packed =>
        new(
            Assembly.GetEntryAssembly()!.GetManifestResourceStream("solutions.zip")
                ?? throw new DirectoryNotFoundException("There are no worked solutions.")
        );

    IEnumerable<string> Files(string names)
    {
        var files = ArePacked
            ? Packed.Entries.Select(file => file.FullName).Where(file => FileSystemName.MatchesSimpleExpression(names, file))
            : Directory.GetFiles(folder, names);
        return files.Order(StringComparer.Ordinal);
    }

    Stream Open(string file) => ArePacked ? Packed.GetEntry(file)!.Open() : File.OpenRead(file);
}
