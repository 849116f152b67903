/*
 * Guards the curriculum files from two sides. Two tests read the real content folder and compare
 * ids, texts and lesson needs without starting a server. The third writes a small curriculum to a
 * temporary folder, starts a school on it, stops it, rewrites the files and starts the same school
 * again, so it covers what a restart takes over and what it refuses. Its steps depend on one
 * another, because each start works on the data that the one before has left.
 */
using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>Checks the units and lessons in the content folder, and how a school gets changes of them.</summary>
public class ContentTests
{
    [Fact]
    public void Every_unit_and_lesson_has_its_texts()
    {
        // ToDictionary throws if two files define the same key, so one text can't silently replace
        // another.
        var texts = Directory
            .GetFiles(Path.Combine(SmallCurriculum.RealContent, "texts"), "curriculum-*.json")
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!.AsObject())
            .ToDictionary();
        var units = Directory
            .GetFiles(Path.Combine(SmallCurriculum.RealContent, "school", "curriculum"))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray())
            .ToList();
        var names = units
            .Select(unit => $"unit_{unit!["id"]}")
            .Concat(units.SelectMany(unit => unit!["lessons"]!.AsArray()).Select(lesson => $"lesson_{lesson!["id"]}"));
        // Each id gives two keys: unit 41 needs "unit_41" and "unit_41_d". Because the sorted
        // lists must be equal, a text left over from a removed lesson fails just as a missing text
        // does, and so does an id that is used twice.
        var keys = names.SelectMany(name => new[] { name, name + "_d" }).ToList();
        Assert.Equal(keys.Order(), texts.Keys.Where(key => !key.EndsWith("_f")).Order()); // keys that end with "_f" are formulas, which only some units have
        Assert.All(texts, text =>
            Assert.True(
                (string?)text.Value!["ar"] is { Length: > 0 } && (string?)text.Value["en"] is { Length: > 0 },
                $"\"{text.Key}\" lacks a text."
            )
        );
    }

    /// <summary>
    /// Walks through the units in the order of the grades. One earlier lesson among the needs of
    /// any lesson in the unit is enough; a lesson without needs counts as an empty list.
    /// </summary>
    [Fact]
    public void Every_unit_after_the_first_names_earlier_lessons_that_prepare_for_it()
    {
        var units = new SchoolContent(Path.Combine(SmallCurriculum.RealContent, "school"), "")
            .Grades.SelectMany(grade => grade.Units)
            .ToList();
        var earlierLessonIds = new HashSet<long>();
        foreach (var unit in units)
        {
            Assert.True(
                earlierLessonIds.Count == 0 || unit.Lessons.SelectMany(lesson => lesson.Needs ?? []).Any(earlierLessonIds.Contains),
                $"Nothing prepares for unit {unit.Id}."
            );
            // Added only after the check, so that a lesson which needs another lesson of its own
            // unit doesn't count as preparation.
            earlierLessonIds.UnionWith(unit.Lessons.Select(lesson => lesson.Id));
        }
    }

    [Fact]
    public async Task Changed_lessons_reach_an_existing_school()
    {
        var data = Directory.CreateTempSubdirectory("school-").FullName;
        SmallCurriculum.Write(data);
        var content = SmallCurriculum.ContentFolderIn(data);
        TestKeys.Use();
        // The school has to exist with the old lessons before the files change. Otherwise the next
        // start would be a first start, with no lesson 942 left to hide.
        await using (await SchoolServer.Start(data, content)) { }

        File.WriteAllText(
            Path.Combine(content, "school", "solutions", "unit-41.json"),
            """{ "58": [{ "ar": "أطرح", "en": "Subtract" }] }"""
        );
        var grade = Path.Combine(content, "school", "curriculum", "grade-4.json");
        // Three changes at once: 943 is new and comes first, 941 has only question 58, and 942 is
        // left out.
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
            var client = new TestClient(server.Address);
            var id = await client.SignIn("salma");
            var lessons = (await client.FetchRows("getlesson-Custom", ("stdid", id), ("unitid", "41")))
                .Where(row => row[0] is "941" or "942" or "943")
                .Select(row => new LessonRow(row))
                .ToList();
            Assert.Equal(
                [("943", PublishState.ComingSoon), ("941", PublishState.Published)],
                lessons.Where(lesson => lesson.Id != "942").Select(lesson => (lesson.Id, lesson.State))
            );
            Assert.Equal(PublishState.Hidden, lessons.Single(lesson => lesson.Id == "942").State); // the lesson isn't deleted, because salma has practised it
            await client.SignIn("ali"); // ali can see solutions; salma can't, because she can still take an exam about the lesson
            // The new file has a solution for 58 only, so Single also shows that 59 and 60 return
            // none.
            Assert.Equal("أطرح", (await client.FetchRows("GetQusSolutions", ("qusIDs", "58,59,60"))).Single()[3]);
            Assert.Equal(["58", "1", "3"], (await client.FetchQuestions(941)).Single(row => row[2] == "1")[1..]);
        }

        // Question 63 is in both lists of the lesson. The start has to fail as a whole, with a
        // message that names the file, the lesson and the question.
        File.WriteAllText(
            grade,
            """{ "grade": 4, "units": [{ "id": 41, "lessons": [{ "id": 943, "questions": { "basic": [63], "full": [58, 63] } }] }] }"""
        );
        var refused = await Assert.ThrowsAsync<InvalidDataException>(() => SchoolServer.Start(data, content));
        Assert.Equal("grade-4.json: lesson 943 has question 63 twice.", refused.Message);
        Directory.Delete(data, recursive: true);
    }
}
