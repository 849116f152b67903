using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>
/// A small curriculum for the demonstration school, so that tests don't depend on the real lessons. Each of its grades has one unit with two lessons:
/// grade 4 has unit 41 with lessons 941 and 942.
/// </summary>
static class SmallCurriculum
{
    /// <summary>A grade in which the school has no pupils, so that only children of families are in it.</summary>
    const int FamilyGrade = 9;

    public static readonly string RealContent = SchoolContent.FindContentFolder(AppContext.BaseDirectory);

    public static string ContentFolderIn(string schoolFolder) => Path.Combine(schoolFolder, "content");

    /// <summary>Writes the content folder with these lessons into a school's folder, so that both are deleted together.</summary>
    public static void Write(string schoolFolder)
    {
        var folder = ContentFolderIn(schoolFolder);
        void WriteFile(string text, params string[] path)
        {
            var file = Path.Combine([folder, .. path]);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        foreach (var grade in new[] { 4, 6, FamilyGrade })
        {
            var (unit, first, second) = (grade * 10 + 1, 901 + grade * 10, 902 + grade * 10);
            WriteFile(
                $$"""
                { "grade": {{grade}}, "units": [{ "id": {{unit}}, "lessons": [
                    { "id": {{first}}, "questions": { "basic": [58, 60], "partial": [59] } },
                    { "id": {{second}}, "questions": { "basic": [63], "partial": [64] }, "needs": [{{first}}] }] }] }
                """,
                "school",
                "curriculum",
                $"grade-{grade}.json"
            );
            var names = new[] { $"unit_{unit}", $"lesson_{first}", $"lesson_{second}" };
            WriteFile(
                JsonSerializer.Serialize(names.ToDictionary(name => name, name => new { ar = name, en = name })),
                "texts",
                $"curriculum-{grade}.json"
            );
        }
        var answer = new
        {
            values = "195!1",
            right = "0.195",
            wrong = "1.95",
            method = 1,
        };
        var answers = new[] { 58, 59, 60, 63, 64 }.ToDictionary(number => number, _ => new[] { answer });
        WriteFile(JsonSerializer.Serialize(answers), "school", "answers.json");
        WriteFile(
            """
            {
              "58": [{ "ar": "أجمع", "en": "Add" }, { "like": "sum", "let": { "result": "5" }, "if": "@x0@ > 1" }],
              "59_1 59_2 60": [{ "ar": "أعدّ", "en": "Count" }]
            }
            """,
            "school",
            "solutions",
            "unit-41.json"
        );
        WriteFile(
            """{ "sum": [{ "ar": "الناتج @result@", "en": "It is @result@", "if": "@result@ = 5" }] }""",
            "school",
            "solutions",
            "shared.json"
        );
        var school = JsonNode.Parse(File.ReadAllText(Path.Combine(RealContent, "school", "school.json")))!;
        var classes = school["classes"]!.AsArray();
        foreach (var schoolClass in classes.Where(schoolClass => (int)schoolClass!["grade"]! == FamilyGrade).ToList())
            classes.Remove(schoolClass);
        WriteFile(school.ToJsonString(), "school", "school.json");
        WriteFile(File.ReadAllText(Path.Combine(RealContent, "school", "mails.json")), "school", "mails.json");
    }
}
