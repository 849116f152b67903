using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Wire;

/// <summary>The worked solution of a question's variant. In each language the steps are joined by <see cref="Separators.SolutionStep"/>.</summary>
public sealed record WorkedSolution(int QuestionId, int Variant, string Arabic, string English);

/// <summary>
/// Reads the JSON files with worked solutions. Steps that several questions share are stored under a name instead of a question's number, and
/// solutions insert them with "like". Conditions and calculations stay in the texts, such as "[if x > 5]", because they depend on the values of the
/// question that a pupil sees.
/// </summary>
public static class WorkedSolutions
{
    public const string ConditionStart = "[if ",
        ResultStart = "[let ",
        BracketEnd = "]";

    public static IEnumerable<WorkedSolution> Read(IEnumerable<string> files, Func<string, Stream>? openFile = null)
    {
        var entries = files.SelectMany(file => ReadFile(file, openFile ?? File.OpenRead)).ToList();
        var sharedStepsByName = entries.Where(entry => !char.IsAsciiDigit(entry.Key[0])).ToDictionary();
        foreach (var (questionNumbers, steps) in entries.Where(entry => char.IsAsciiDigit(entry.Key[0])))
        {
            string JoinSteps(Func<SolutionPart, string?> textOf) =>
                string.Join(Separators.SolutionStep, FormatSteps(steps, textOf, sharedStepsByName, ""));
            var (arabic, english) = (JoinSteps(part => part.Ar), JoinSteps(part => part.En));
            foreach (var questionNumber in questionNumbers.Split(' '))
                yield return new(
                    ParseNumber(questionNumber, 0),
                    questionNumber.Contains('_') ? ParseNumber(questionNumber, 1) : 1,
                    arabic,
                    english
                );
        }
    }

    /// <summary>Reads a part of a text such as "7000_2": part 0 is the question's number, part 1 the number of its variant.</summary>
    static int ParseNumber(string questionNumber, int partIndex) =>
        int.TryParse(questionNumber.Split('_')[partIndex], out var number)
            ? number
            : throw new InvalidDataException($"\"{questionNumber}\" names no question.");

    static IEnumerable<string> FormatSteps(
        List<SolutionPart> parts,
        Func<SolutionPart, string?> textOf,
        Dictionary<string, List<SolutionPart>> sharedStepsByName,
        string outerCondition
    )
    {
        foreach (var part in parts)
        {
            if (part.Ar == null != (part.En == null))
                throw new InvalidDataException(
                    $"A step is missing in {(part.Ar == null ? "Arabic" : "English")}: \"{part.Ar ?? part.En}\""
                );
            foreach (var (name, formula) in part.Let ?? [])
                yield return $"{ResultStart}{name} = {formula}{BracketEnd}";
            var condition = outerCondition == "" || part.If == null ? outerCondition + part.If : $"({outerCondition}) and ({part.If})";
            if (part.Like != null)
            {
                var sharedSteps = sharedStepsByName.GetValueOrDefault(part.Like)
                    ?? throw new InvalidDataException($"No solutions are called \"{part.Like}\".");
                foreach (var step in FormatSteps(sharedSteps, textOf, sharedStepsByName, condition))
                    yield return step;
            }
            if (textOf(part) is { } stepText)
                yield return condition == "" ? stepText : ConditionStart + condition + BracketEnd + stepText;
        }
    }

    static Dictionary<string, List<SolutionPart>> ReadFile(string file, Func<string, Stream> openFile)
    {
        using var stream = openFile(file);
        try
        {
            return JsonSerializer.Deserialize(stream, SolutionJson.Default.DictionaryStringListSolutionPart)!;
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {JsonMistake.MessageOf(e)}", e);
        }
    }
}

/// <summary>
/// A part of a solution in the JSON files: a step in both languages ("ar", "en"), perhaps with a condition ("if"); named results for later steps
/// ("let"); or the name of shared steps to insert ("like").
/// </summary>
sealed record SolutionPart(
    string? Ar = null,
    string? En = null,
    string? If = null,
    string? Like = null,
    Dictionary<string, string>? Let = null
);

/// <summary>Lets the compiler generate the code that reads the JSON files, because natively compiled programs can't use reflection for it.</summary>
[JsonSourceGenerationOptions(
    JsonSerializerDefaults.Web,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    ReadCommentHandling = JsonCommentHandling.Skip
)]
[JsonSerializable(typeof(Dictionary<string, List<SolutionPart>>))]
sealed partial class SolutionJson : JsonSerializerContext;
