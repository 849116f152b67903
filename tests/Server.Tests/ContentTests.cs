using System.Text.Json.Nodes;

namespace Vantoq.Server.Tests;

/// <summary>What whoever writes lessons can get wrong.</summary>
public class ContentTests
{
    [Fact]
    public void EveryUnitAndLessonHasItsTexts()
    {
        var texts = JsonNode.Parse(File.ReadAllText(Path.Combine(SchoolFixture.ContentFolder, "texts", "curriculum.json")))!.AsObject();
        var units = Directory.GetFiles(Path.Combine(SchoolFixture.ContentFolder, "school", "curriculum"))
            .SelectMany(file => JsonNode.Parse(File.ReadAllText(file))!["units"]!.AsArray()).ToList();
        var names = units.Concat(units.SelectMany(unit => unit!["lessons"]!.AsArray())).Select(entry => (string)entry!["name"]!).ToList();
        foreach (var key in names.SelectMany(name => new[] { name, name + "_d" }))
            Assert.True(texts[key] is { } text && (string?)text["ar"] is { Length: > 0 } && (string?)text["en"] is { Length: > 0 }, $"\"{key}\" lacks a text.");
        // the program would take a reply with such a key for a failure, or for two rows
        Assert.DoesNotContain(names, name => name.Contains("error", StringComparison.OrdinalIgnoreCase) || name.Contains('\\'));
    }

    [Fact]
    public async Task ChangedLessonsReachASchoolThatExists()
    {
        var content = Directory.CreateTempSubdirectory("content-").FullName;
        var data = Directory.CreateTempSubdirectory("school-").FullName;
        foreach (var file in Directory.GetFiles(SchoolFixture.ContentFolder, "*.json", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(content, Path.GetRelativePath(SchoolFixture.ContentFolder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        TestKeys.Use();
        await using (await SchoolServer.Start(data, content)) { }

        var grade = Path.Combine(content, "school", "curriculum", "grade-4.json");
        File.WriteAllText(grade, """
            { "grade": 4, "units": [{ "id": 41, "name": "unit_measures_4", "lessons": [
                { "id": 943, "name": "mixed_units", "questions": { "basic": [63] }, "state": "comingSoon" },
                { "id": 941, "name": "small_units", "questions": { "full": [58] } }] }] }
            """);
        await using (var server = await SchoolServer.Start(data, content))
        {
            var visitor = new Visitor(server.Address);
            var id = await visitor.SignIn("salma");
            var lessons = (await visitor.Rows("getlesson-Custom", ("stdid", id), ("unitid", "41"))).Where(row => row[0] is "941" or "942" or "943").ToList();
            Assert.Equal([("943", "0"), ("941", "1")], lessons.Where(row => row[0] != "942").Select(row => (row[0], row[row[5] == "0" ? 6 : 9])));
            Assert.Equal("-1", lessons.Single(row => row[0] == "942")[9]); // hidden, and what was practised is still there
            Assert.Equal(["58", "1", "3"], (await visitor.Rows("generalget", ("tableName", "questions"), ("columns", "id,qusid,IsPublished,difficulty"), ("cond", "Where lessonid = 941"))).Single()[1..]);
        }
        Directory.Delete(content, recursive: true);
        Directory.Delete(data, recursive: true);
    }
}
