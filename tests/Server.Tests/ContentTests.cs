using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>Mistakes that writers of lessons can make.</summary>
public class ContentTests
{
    [Fact]
    public void Every_unit_and_lesson_has_its_texts()
    {
        var texts = Directory
            .GetFiles(Path.Combine(FewLessons.RealContent, "texts"), "curriculum-*.json")
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!.AsObject())
            .ToDictionary();
        var units = Directory
            .GetFiles(Path.Combine(FewLessons.RealContent, "school", "curriculum"))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray())
            .ToList();
        var names = units
            .Select(unit => $"unit_{unit!["id"]}")
            .Concat(units.SelectMany(unit => unit!["lessons"]!.AsArray()).Select(lesson => $"lesson_{lesson!["id"]}"));
        var keys = names.SelectMany(name => new[] { name, name + "_d" }).ToList();
        Assert.Equal(keys.Order(), texts.Keys.Where(key => !key.EndsWith("_f")).Order()); // some units have a formula, too
        Assert.All(texts, text =>
            Assert.True(
                (string?)text.Value!["ar"] is { Length: > 0 } && (string?)text.Value["en"] is { Length: > 0 },
                $"\"{text.Key}\" lacks a text."
            )
        );
    }

    [Fact]
    public async Task Changed_lessons_reach_a_school_that_exists()
    {
        var data = Directory.CreateTempSubdirectory("school-").FullName;
        FewLessons.Write(data);
        var content = FewLessons.In(data);
        TestKeys.Use();
        await using (await SchoolServer.Start(data, content)) { }

        File.WriteAllText(
            Path.Combine(content, "school", "solutions", "unit-41.json"),
            """{ "58": [{ "ar": "أطرح", "en": "Subtract" }] }"""
        );
        var grade = Path.Combine(content, "school", "curriculum", "grade-4.json");
        File.WriteAllText(
            grade,
            """
            { "grade": 4, "units": [{ "id": 41, "lessons": [
                { "id": 943, "questions": { "basic": [63] }, "state": "comingSoon" },
                { "id": 941, "questions": { "full": [58] } }] }] }
            """
        );
        File.WriteAllText(
            Path.Combine(content, "texts", "curriculum-4.json"),
            """{ "lesson_943": { "ar": "درس", "en": "A lesson" }, "lesson_941": { "ar": "درس", "en": "A lesson" } }"""
        );
        await using (var server = await SchoolServer.Start(data, content))
        {
            var visitor = new Visitor(server.Address);
            var id = await visitor.SignIn("salma");
            var lessons = (await visitor.Rows("getlesson-Custom", ("stdid", id), ("unitid", "41")))
                .Where(row => row[0] is "941" or "942" or "943")
                .Select(row => new LessonRow(row))
                .ToList();
            Assert.Equal(
                [("943", PublishState.ComingSoon), ("941", PublishState.Published)],
                lessons.Where(lesson => lesson.Id != "942").Select(lesson => (lesson.Id, lesson.State))
            );
            Assert.Equal(PublishState.Hidden, lessons.Single(lesson => lesson.Id == "942").State); // pupils still see what they have practised
            await visitor.SignIn("ali"); // solutions are hidden from salma, who can still take an exam about the lesson
            Assert.Equal("أطرح", (await visitor.Rows("GetQusSolutions", ("qusIDs", "58,59,60"))).Single()[3]);
            Assert.Equal(["58", "1", "3"], (await visitor.QuestionsOf(941)).Single()[1..]);
        }

        File.WriteAllText(
            grade,
            """{ "grade": 4, "units": [{ "id": 41, "lessons": [{ "id": 943, "questions": { "basic": [63], "full": [58, 63] } }] }] }"""
        );
        var refused = await Assert.ThrowsAsync<InvalidDataException>(() => SchoolServer.Start(data, content));
        Assert.Equal("grade-4.json: lesson 943 has question 63 twice.", refused.Message);
        Directory.Delete(data, recursive: true);
    }
}
