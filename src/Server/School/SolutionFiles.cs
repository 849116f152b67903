using System.Collections.Concurrent;
using System.IO.Enumeration;
using System.Reflection;

namespace Vantoq.Server;

/// <summary>
/// The worked solutions, a file for each unit beside the curriculum. They are read when somebody asks for them: neither a start nor a school's own file has to carry thousands.
/// A program that pupils get has them inside: in a file beside it, a text editor would show in an exam what is right.
/// </summary>
sealed class SolutionFiles(string folder)
{
    const string Inside = "content/school/solutions/";
    static readonly Assembly program = Assembly.GetEntryAssembly()!;

    readonly ConcurrentDictionary<string, (long Looked, DateTime Written, IReadOnlyList<WorkedSolution> Solutions)> read = [];

    public IEnumerable<WorkedSolution> All => Files("unit-*.json").SelectMany(file => In(Path.GetFileName(file)));
    /// <summary>A question can be asked in several units; the solution stands with one of them.</summary>
    public IEnumerable<WorkedSolution> Of(Database db, List<long> questions)
        => db.Numbers($"SELECT DISTINCT l.unit_id FROM questions q JOIN lessons l ON l.id = q.lesson_id WHERE q.number IN {questions}")
            .SelectMany(unit => In($"unit-{unit}.json")).Where(solution => questions.Contains(solution.Number));

    /// <summary>Whoever writes solutions sees changes within a second. To look more often would slow whole classes down.</summary>
    IReadOnlyList<WorkedSolution> In(string unit)
    {
        var now = Environment.TickCount64;
        var isKnown = read.TryGetValue(unit, out var known);
        if (isKnown && now - known.Looked < 1000) return known.Solutions;
        List<string> files = [.. Files(unit), .. Files("shared*.json")];
        var written = files.Select(File.GetLastWriteTimeUtc).DefaultIfEmpty().Max();
        var solutions = isKnown && known.Written == written ? known.Solutions : [.. WorkedSolutions.Read(files, file => program.GetManifestResourceStream(file) ?? File.OpenRead(file))];
        read[unit] = (now, written, solutions);
        return solutions;
    }
    IEnumerable<string> Files(string names) => (Directory.Exists(folder) ? Directory.GetFiles(folder, names)
        : program.GetManifestResourceNames().Where(name => FileSystemName.MatchesSimpleExpression(Inside + names, name))).Order(StringComparer.Ordinal);
}
