using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Vantoq.Tools;

/// <summary>The questions that the curriculum gives a lesson or a unit. They are named as in the texts: lesson_364, unit_401.</summary>
static class LessonQuestions
{
    const string Name = "lesson_", UnitName = "unit_";
    public static bool IsLesson(string name) => name.StartsWith(Name);

    public static IEnumerable<(string Difficulty, int Number)> Of(string name)
    {
        var lesson = Units.SelectMany(unit => unit!["lessons"]!.AsArray()).FirstOrDefault(lesson => Name + lesson!["id"] == name) ?? throw new WishException($"There is no {name}.");
        return lesson["questions"]?.AsObject().SelectMany(group => group.Value!.AsArray().Select(number => (group.Key, (int)number!))) ?? [];
    }
    /// <summary>Some questions are only there to be tried.</summary>
    public static HashSet<int> AskedByAny => [.. Units.SelectMany(unit => unit!["lessons"]!.AsArray()).SelectMany(lesson => lesson!["questions"]?.AsObject() ?? []).SelectMany(group => group.Value!.AsArray()).Select(number => (int)number!)];
    static IEnumerable<JsonNode?> Units => Directory.GetFiles(Content.File("school", "curriculum")).SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray());

    public static bool IsUnit(string name) => name.StartsWith(UnitName);
    public static IEnumerable<string> LessonsOf(string unit)
        => (Units.FirstOrDefault(one => UnitName + one!["id"] == unit) ?? throw new WishException($"There is no {unit}."))["lessons"]!.AsArray().Select(lesson => Name + lesson!["id"]);
}

/// <summary>In which file a question is defined: MainOld2/Fractions is src/Stock/Banks/MainOld2/Fractions.cs. Its texts lie in a file of the same name.</summary>
static partial class QuestionFiles
{
    static readonly Lazy<Dictionary<(string Bank, int Number), string>> files = new(() => Directory.GetFiles(Banks, "*.cs", SearchOption.AllDirectories)
        .SelectMany(file => Definition().Matches(File.ReadAllText(file)).Select(match => (Bank: Path.GetFileName(Path.GetDirectoryName(file))!, Number: int.Parse(match.Groups[1].Value), File: file)))
        .ToDictionary(d => (d.Bank, d.Number), d => $"{d.Bank}/{Path.GetFileNameWithoutExtension(d.File)}"));
    static string Banks => Path.Combine(Content.Folder, "..", "src", "Stock", "Banks");

    public static string Of(int number) => Stock.Banks.Holding(number) is { } bank ? files.Value.GetValueOrDefault((bank.GetType().Name, number), "") : "";
    [GeneratedRegex(@"^ +\[(\d+), .*\] = ", RegexOptions.Multiline)] private static partial Regex Definition();
}
