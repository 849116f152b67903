using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Vantoq.Wire;

namespace Vantoq.Tools;

/// <summary>Finds the questions of lessons and units in the curriculum. "lesson_364" and "unit_401" are also the keys of their names.</summary>
static class LessonQuestions
{
    const string LessonPrefix = "lesson_",
        UnitPrefix = "unit_";

    public static bool IsLesson(string name) => name.StartsWith(LessonPrefix);

    public static IEnumerable<(string Difficulty, int Number)> QuestionsOf(string lessonName)
    {
        var lesson = FindUnitOfLesson(lessonName)["lessons"]!.AsArray().First(lesson => LessonPrefix + lesson!["id"] == lessonName)!;
        return lesson["questions"]
            ?.AsObject()
            .SelectMany(difficultyGroup => difficultyGroup.Value!.AsArray().Select(number => (difficultyGroup.Key, (int)number!)))
            ?? [];
    }

    /// <summary>The numbers of all questions that belong to a lesson. The stock also contains questions that no lesson uses.</summary>
    public static HashSet<int> AllNumbers =>
        [
            .. Units
                .SelectMany(unit => unit!["lessons"]!.AsArray())
                .SelectMany(lesson => lesson!["questions"]?.AsObject() ?? [])
                .SelectMany(group => group.Value!.AsArray())
                .Select(number => (int)number!),
        ];
    static IEnumerable<JsonNode?> Units =>
        Directory.GetFiles(Content.FilePath("school", "curriculum")).SelectMany(file => ReadJsonFile(file)["units"]!.AsArray());

    static JsonNode ReadJsonFile(string file)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(file))!;
        }
        catch (JsonException e)
        {
            throw new UsageException($"{Path.GetFileName(file)} can't be read: {JsonMistake.MessageOf(e)}");
        }
    }

    public static string UnitOf(string lessonName) => UnitPrefix + FindUnitOfLesson(lessonName)["id"];

    static JsonNode FindUnitOfLesson(string lessonName) =>
        Units.FirstOrDefault(unit => unit!["lessons"]!.AsArray().Any(lessonNode => LessonPrefix + lessonNode!["id"] == lessonName))
        ?? throw new UsageException($"There is no {lessonName}.");

    public static bool IsUnit(string name) => name.StartsWith(UnitPrefix);

    public static IEnumerable<string> LessonsOf(string unitName) =>
        (
            Units.FirstOrDefault(unitNode => UnitPrefix + unitNode!["id"] == unitName)
            ?? throw new UsageException($"There is no {unitName}.")
        )["lessons"]!
            .AsArray()
            .Select(lesson => LessonPrefix + lesson!["id"]);
}

/// <summary>
/// Knows the file in which each question is defined: "MainOld2/Fractions" is src/Stock/Banks/MainOld2/Fractions.cs. The question's texts are in a
/// JSON file of the same name.
/// </summary>
static partial class QuestionFiles
{
    static readonly Dictionary<int, string> filesByNumber = [];

    /// <summary>Finds the file of each question. Two questions mustn't have the same number, since pupils would only ever meet the first.</summary>
    public static void ReadDefinitions()
    {
        var banks = Path.Combine(Content.Folder, "..", "src", "Stock", "Banks");
        foreach (var path in Directory.GetFiles(banks, "*.cs", SearchOption.AllDirectories))
        {
            var file = $"{Path.GetFileName(Path.GetDirectoryName(path))}/{Path.GetFileNameWithoutExtension(path)}";
            foreach (var number in DefinitionPattern().Matches(File.ReadAllText(path)).Select(match => int.Parse(match.Groups[1].Value)))
                if (!filesByNumber.TryAdd(number, file))
                    throw new UsageException($"Question {number} is defined twice: in {filesByNumber[number]} and in {file}.");
        }
    }

    public static string FileOf(int number) => filesByNumber.GetValueOrDefault(number, "");

    /// <summary>Matches the beginning of a question's definition, such as <c>[4921, ChooseFormula] = </c>.</summary>
    [GeneratedRegex(@"^ +\[(\d+), .*\] = ", RegexOptions.Multiline)]
    private static partial Regex DefinitionPattern();
}
