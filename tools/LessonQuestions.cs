using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vantoq.Tools;

/// <summary>The questions that the curriculum gives a lesson or a unit. They are named as in the texts: lesson_364, unit_401.</summary>
static class LessonQuestions
{
    const string Name = "lesson_",
        UnitName = "unit_";

    public static bool IsLesson(string name) => name.StartsWith(Name);

    public static IEnumerable<(string Difficulty, int Number)> Of(string name)
    {
        var lesson = UnitWith(name)["lessons"]!.AsArray().First(lesson => Name + lesson!["id"] == name)!;
        return lesson["questions"]?.AsObject().SelectMany(group => group.Value!.AsArray().Select(number => (group.Key, (int)number!)))
            ?? [];
    }

    /// <summary>The questions that any lesson asks. The stock also holds some that no lesson uses.</summary>
    public static HashSet<int> AskedByAny =>
        [
            .. Units
                .SelectMany(unit => unit!["lessons"]!.AsArray())
                .SelectMany(lesson => lesson!["questions"]?.AsObject() ?? [])
                .SelectMany(group => group.Value!.AsArray())
                .Select(number => (int)number!),
        ];
    static IEnumerable<JsonNode?> Units =>
        Directory.GetFiles(Content.File("school", "curriculum")).SelectMany(file => Read(file)["units"]!.AsArray());

    static JsonNode Read(string file)
    {
        try
        {
            return JsonNode.Parse(File.ReadAllText(file))!;
        }
        catch (JsonException e)
        {
            throw new UsageException($"{Path.GetFileName(file)} can't be read: {e.Message}");
        }
    }

    public static string UnitOf(string lesson) => UnitName + UnitWith(lesson)["id"];

    static JsonNode UnitWith(string lesson) =>
        Units.FirstOrDefault(unit => unit!["lessons"]!.AsArray().Any(one => Name + one!["id"] == lesson))
        ?? throw new UsageException($"There is no {lesson}.");

    public static bool IsUnit(string name) => name.StartsWith(UnitName);

    public static IEnumerable<string> LessonsOf(string unit) =>
        (Units.FirstOrDefault(one => UnitName + one!["id"] == unit) ?? throw new UsageException($"There is no {unit}."))["lessons"]!
            .AsArray()
            .Select(lesson => Name + lesson!["id"]);
}

/// <summary>In which file a question is defined: MainOld2/Fractions is src/Stock/Banks/MainOld2/Fractions.cs. Its texts lie in a file of the same name.</summary>
static partial class QuestionFiles
{
    static readonly Dictionary<int, string> files = [];

    /// <summary>Finds the file of each question. Two questions mustn't have the same number, since pupils would only ever meet the first.</summary>
    public static void Read()
    {
        var banks = Path.Combine(Content.Folder, "..", "src", "Stock", "Banks");
        foreach (var path in Directory.GetFiles(banks, "*.cs", SearchOption.AllDirectories))
        {
            var file = $"{Path.GetFileName(Path.GetDirectoryName(path))}/{Path.GetFileNameWithoutExtension(path)}";
            foreach (var number in Definition().Matches(File.ReadAllText(path)).Select(match => int.Parse(match.Groups[1].Value)))
                if (!files.TryAdd(number, file))
                    throw new UsageException($"Question {number} is defined twice: in {files[number]} and in {file}.");
        }
    }

    public static string Of(int number) => files.GetValueOrDefault(number, "");

    [GeneratedRegex(@"^ +\[(\d+), .*\] = ", RegexOptions.Multiline)]
    private static partial Regex Definition();
}
