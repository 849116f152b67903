using System.Collections.Concurrent;

namespace Vantoq.Server;

/// <summary>
/// The worked solutions, a file for each unit beside the curriculum. They are read when somebody asks for them: neither a start nor a school's own file has to carry thousands.
/// </summary>
sealed class SolutionFiles(string folder)
{
    readonly ConcurrentDictionary<string, (DateTime Written, IReadOnlyList<WorkedSolution> Solutions)> read = [];

    public IEnumerable<WorkedSolution> All => Files("unit-*.json").SelectMany(OfUnit);
    /// <summary>A question can be asked in several units; the solution stands with one of them.</summary>
    public IEnumerable<WorkedSolution> Of(Database db, List<long> questions)
        => db.Numbers($"SELECT DISTINCT l.unit_id FROM questions q JOIN lessons l ON l.id = q.lesson_id WHERE q.number IN {questions}")
            .SelectMany(unit => Files($"unit-{unit}.json")).SelectMany(OfUnit).Where(solution => questions.Contains(solution.Number));

    /// <summary>Whoever writes solutions sees changes at once.</summary>
    IReadOnlyList<WorkedSolution> OfUnit(FileInfo file)
    {
        List<FileInfo> files = [file, .. Files("shared*.json")];
        var written = files.Max(one => one.LastWriteTimeUtc);
        if (read.TryGetValue(file.Name, out var known) && known.Written == written) return known.Solutions;
        List<WorkedSolution> solutions = [.. WorkedSolutions.Read(files.Select(one => one.FullName))];
        read[file.Name] = (written, solutions);
        return solutions;
    }
    IEnumerable<FileInfo> Files(string names) => new DirectoryInfo(folder).GetFiles(names).OrderBy(file => file.Name, StringComparer.Ordinal);
}
