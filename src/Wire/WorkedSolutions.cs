using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Wire;

/// <summary>How an instance of a question is solved: its steps in both languages, as the server keeps and sends them.</summary>
public sealed record WorkedSolution(int Number, int State, string Arabic, string English);

/// <summary>
/// Reads the solutions as their writers keep them. What several questions share stands once, under a name that isn't a number; "like" puts it into
/// their steps. Conditions and named results go along, in brackets, since only the instance on the screen can tell what they say.
/// </summary>
public static class WorkedSolutions
{
    public const string If = "[if ",
        Let = "[let ",
        End = "]";

    public static IEnumerable<WorkedSolution> Read(IEnumerable<string> files, Func<string, Stream>? open = null)
    {
        var entries = files.SelectMany(file => ReadFile(file, open ?? File.OpenRead)).ToList();
        var shared = entries.Where(entry => !char.IsAsciiDigit(entry.Key[0])).ToDictionary();
        foreach (var (questions, parts) in entries.Where(entry => char.IsAsciiDigit(entry.Key[0])))
        {
            string Steps(Func<SolutionPart, string?> text) => string.Join(Separators.SolutionStep, StepsOf(parts, text, shared, ""));
            var (arabic, english) = (Steps(part => part.Ar), Steps(part => part.En));
            foreach (var question in questions.Split(' '))
                yield return new(NumberIn(question, 0), question.Contains('_') ? NumberIn(question, 1) : 1, arabic, english);
        }
    }

    static int NumberIn(string question, int place) =>
        int.TryParse(question.Split('_')[place], out var number)
            ? number
            : throw new InvalidDataException($"\"{question}\" names no question.");

    static IEnumerable<string> StepsOf(
        List<SolutionPart> parts,
        Func<SolutionPart, string?> text,
        Dictionary<string, List<SolutionPart>> shared,
        string outer
    )
    {
        foreach (var part in parts)
        {
            foreach (var (name, formula) in part.Let ?? [])
                yield return $"{Let}{name} = {formula}{End}";
            var condition = outer == "" || part.If == null ? outer + part.If : $"({outer}) and ({part.If})";
            if (part.Like != null)
            {
                var alike = shared.GetValueOrDefault(part.Like)
                    ?? throw new InvalidDataException($"No solutions are called \"{part.Like}\".");
                foreach (var step in StepsOf(alike, text, shared, condition))
                    yield return step;
            }
            if (text(part) is { } own)
                yield return condition == "" ? own : If + condition + End + own;
        }
    }

    static Dictionary<string, List<SolutionPart>> ReadFile(string file, Func<string, Stream> open)
    {
        using var stream = open(file);
        try
        {
            return JsonSerializer.Deserialize(stream, SolutionJson.Default.DictionaryStringListSolutionPart)!;
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {e.Message}", e);
        }
    }
}

/// <summary>A step in both languages, perhaps under a condition; results with a name for the steps behind it; or the steps of a shared solution.</summary>
sealed record SolutionPart(
    string? Ar = null,
    string? En = null,
    string? If = null,
    string? Like = null,
    Dictionary<string, string>? Let = null
);

/// <summary>The code that reads the files is generated, since a native program can't read JSON by reflection.</summary>
[JsonSourceGenerationOptions(
    JsonSerializerDefaults.Web,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    ReadCommentHandling = JsonCommentHandling.Skip
)]
[JsonSerializable(typeof(Dictionary<string, List<SolutionPart>>))]
sealed partial class SolutionJson : JsonSerializerContext;
