using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Server;

/// <summary>The files under content/school; its README describes them.</summary>
sealed class SchoolContent(string folder, string texts)
{
    static readonly JsonSerializerOptions options = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter() }, UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    };

    public IEnumerable<FileInfo> CurriculumFiles => new DirectoryInfo(Path.Combine(folder, "curriculum")).GetFiles("*.json").OrderBy(file => file.Name, StringComparer.Ordinal);
    public IEnumerable<GradeEntry> Grades => CurriculumFiles.Select(file => Read<GradeEntry>(file.FullName));
    public Dictionary<string, TextEntry> CurriculumTexts => Read<Dictionary<string, TextEntry>>(texts);
    public SchoolEntry School => Read<SchoolEntry>(Path.Combine(folder, "school.json"));
    public Dictionary<int, List<AnswerEntry>> Answers => Read<Dictionary<int, List<AnswerEntry>>>(Path.Combine(folder, "answers.json"));

    static T Read<T>(string file)
    {
        using var stream = File.OpenRead(file);
        try { return JsonSerializer.Deserialize<T>(stream, options)!; }
        catch (JsonException e) { throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {e.Message}", e); }
    }
}

sealed record TextEntry(string Ar, string En);

sealed record GradeEntry(int Grade, List<UnitEntry> Units);
sealed record UnitEntry(long Id, string Name, List<LessonEntry> Lessons, int Icon = 0, PublishState State = PublishState.Published);
sealed record LessonEntry(long Id, string Name, Dictionary<Mastery, List<int>> Questions,
    List<long>? Needs = null, int Icon = 0, PublishState State = PublishState.Published);

sealed record SchoolEntry(string Name, string Logo, string Password, string SupportPhone, string SupportEmail, List<StaffEntry> Staff, List<ClassEntry> Classes,
    List<FamilyEntry> Families, Dictionary<Mastery, TextEntry> Mastery, List<LevelEntry> Levels, Dictionary<string, List<TextEntry>> Messages);
sealed record StaffEntry(string Username, string Name, AccountType Type, int Avatar = 0);
sealed record ClassEntry(int Grade, string Name, string Teacher, Dictionary<string, string> Pupils);
sealed record FamilyEntry(string Username, string Name, List<ChildEntry> Children, int Avatar = 0);
sealed record ChildEntry(string Username, string Name, int Grade, int Avatar = 0);
sealed record LevelEntry(string Ar, string En, string Colour);
sealed record AnswerEntry(string Values, string Right, string Wrong, int Method);
