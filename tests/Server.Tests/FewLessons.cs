/*
 * Writes a small set of content files into a test school's folder: three grades with two lessons
 * each, their texts, answers and solutions. The lessons are made up here, while the school's
 * classes and mails are taken from the real content. Write does all of this in one call, and In
 * tells others where the files are.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>A few lessons for the demonstration school. Tests can rely on their numbers, even when the real lessons change.</summary>
static class FewLessons
{
    /// <summary>Only children of families are in this grade, and no pupils of the school.</summary>
    const int GradeOfFamilies = 9;

    /// <summary>
    /// Searched from the folder of the test program. Write only reads from here and changes its own
    /// copies.
    /// </summary>
    public static readonly string RealContent = SchoolContent.Find(AppContext.BaseDirectory);

    public static string In(string schoolFolder) => Path.Combine(schoolFolder, "content");

    /// <summary>Writes the lessons into a school's folder, so that they are deleted together with it.</summary>
    public static void Write(string schoolFolder)
    {
        var folder = In(schoolFolder);
        // The last part of the place is the file name, and those before it are folders, which are
        // created if they are missing.
        void Add(string text, params string[] place)
        {
            var file = Path.Combine([folder, .. place]);
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            File.WriteAllText(file, text);
        }
        foreach (var grade in new[] { 4, 6, GradeOfFamilies })
        {
            // Lesson numbers follow from the grade: grade 4 has unit 41 with lessons 941 and 942,
            // grade 6 has 961 and 962, and grade 9 has 991 and 992. Tests use these numbers
            // directly.
            var (unit, first, second) = (grade * 10 + 1, 901 + grade * 10, 902 + grade * 10);
            Add(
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
            Add(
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
        // All five questions share one answer, and all three grades share the five questions. A
        // question that is added to the lessons above needs an entry here too.
        var answers = new[] { 58, 59, 60, 63, 64 }.ToDictionary(number => number, _ => new[] { answer });
        Add(JsonSerializer.Serialize(answers), "school", "answers.json");
        Add(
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
        // The solution of question 58 refers to "sum" by its "like" and sets the result to 5,
        // which is the value that the condition here asks for.
        Add(
            """{ "sum": [{ "ar": "الناتج @result@", "en": "It is @result@", "if": "@result@ = 5" }] }""",
            "school",
            "solutions",
            "shared.json"
        );
        var school = JsonNode.Parse(File.ReadAllText(Path.Combine(RealContent, "school", "school.json")))!;
        var classes = school["classes"]!.AsArray();
        // ToList copies the matches first, because an array can't be changed while it is being
        // enumerated. Without these classes, grade 9 is left to the children of families.
        foreach (var group in classes.Where(group => (int)group!["grade"]! == GradeOfFamilies).ToList())
            classes.Remove(group);
        Add(school.ToJsonString(), "school", "school.json");
        Add(File.ReadAllText(Path.Combine(RealContent, "school", "mails.json")), "school", "mails.json");
    }
}
