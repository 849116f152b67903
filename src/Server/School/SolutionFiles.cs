using System.Collections.Concurrent;
using System.IO.Compression;
using System.IO.Enumeration;
using System.Reflection;

namespace Vantoq.Server;

/// <summary>
/// The worked solutions, in one file for each unit. A file is read only when somebody asks for its solutions, so that thousands of them don't slow
/// down every start. Installed programs have no such folder: their solutions are in a ZIP file inside the program.
/// </summary>
sealed class SolutionFiles(string folder)
{
    readonly ConcurrentDictionary<
        string,
        (long CheckedAtMilliseconds, DateTime ChangedAt, IReadOnlyList<WorkedSolution> Solutions)
    > cache = [];

    public IEnumerable<WorkedSolution> All => FindFileNames("unit-*.json").SelectMany(file => SolutionsIn(Path.GetFileName(file)));

    /// <summary>Returns the solutions of questions. If a question belongs to several units, its solution is stored with one of them.</summary>
    public IEnumerable<WorkedSolution> FindForQuestions(Database db, List<long> questionIds) =>
        db.QueryNumberList(
                $"SELECT DISTINCT l.unit_id FROM questions q JOIN lessons l ON l.id = q.lesson_id WHERE q.number IN {questionIds}"
            )
            .SelectMany(unitId => SolutionsIn($"unit-{unitId}.json"))
            .Where(solution => questionIds.Contains(solution.QuestionId));

    /// <summary>
    /// Returns the solutions in a unit's file. Changes to the file show within a second; checking it more often would slow down whole classes.
    /// </summary>
    IReadOnlyList<WorkedSolution> SolutionsIn(string fileName)
    {
        var nowMilliseconds = Environment.TickCount64;
        var isCached = cache.TryGetValue(fileName, out var cachedEntry);
        if (isCached && nowMilliseconds - cachedEntry.CheckedAtMilliseconds < 1000)
            return cachedEntry.Solutions;
        List<string> files = [.. FindFileNames(fileName), .. FindFileNames("shared*.json")];
        var changedAt = files.Select(File.GetLastWriteTimeUtc).DefaultIfEmpty().Max();
        var solutions = isCached && cachedEntry.ChangedAt == changedAt ? cachedEntry.Solutions : [.. WorkedSolutions.Read(files, Open)];
        cache[fileName] = (nowMilliseconds, changedAt, solutions);
        return solutions;
    }

    bool AreEmbedded => !Directory.Exists(folder);
    static ZipArchive OpenEmbeddedArchive =>
        new(
            Assembly.GetEntryAssembly()!.GetManifestResourceStream("solutions.zip")
                ?? throw new DirectoryNotFoundException("There are no worked solutions.")
        );

    IEnumerable<string> FindFileNames(string searchPattern)
    {
        var files = AreEmbedded
            ? OpenEmbeddedArchive
                .Entries.Select(file => file.FullName)
                .Where(file => FileSystemName.MatchesSimpleExpression(searchPattern, file))
            : Directory.GetFiles(folder, searchPattern);
        return files.Order(StringComparer.Ordinal);
    }

    Stream Open(string file) => AreEmbedded ? OpenEmbeddedArchive.GetEntry(file)!.Open() : File.OpenRead(file);
}
