using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Server;

/// <summary>The files under content/school; its README describes them.</summary>
sealed class SchoolContent(string folder, string texts)
{
    /// <summary>The program's content, beside it or above it in a checkout.</summary>
    public static string Find(string place)
    {
        if (Directory.Exists(Path.Combine(place, "content", "school")))
            return Path.Combine(place, "content");
        var above = Path.GetDirectoryName(place)
            ?? throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}.");
        return Find(above);
    }

    /// <summary>Each grade has a file with its units and lessons, and one with their names and descriptions.</summary>
    public IEnumerable<FileInfo> CurriculumFiles => [.. GradeFiles, .. TextFiles];
    public IEnumerable<GradeEntry> Grades => GradeFiles.Select(file => Read<GradeEntry>(file.FullName));
    public Dictionary<string, TextEntry> CurriculumTexts =>
        TextFiles.SelectMany(file => Read<Dictionary<string, TextEntry>>(file.FullName)).ToDictionary();
    IEnumerable<FileInfo> GradeFiles => In(Path.Combine(folder, "curriculum"), "grade-*.json");
    IEnumerable<FileInfo> TextFiles => In(texts, "curriculum-*.json");

    static IEnumerable<FileInfo> In(string folder, string names) =>
        new DirectoryInfo(folder).GetFiles(names).OrderBy(file => file.Name, StringComparer.Ordinal);

    public SchoolEntry School => Read<SchoolEntry>(Path.Combine(folder, "school.json"));
    public Dictionary<int, List<AnswerEntry>> Answers => Read<Dictionary<int, List<AnswerEntry>>>(Path.Combine(folder, "answers.json"));

    public Dictionary<string, TextEntry> MailTexts => Read<Dictionary<string, TextEntry>>(Path.Combine(folder, "mails.json"));

    static T Read<T>(string file)
    {
        using var stream = File.OpenRead(file);
        try
        {
            return (T)JsonSerializer.Deserialize(stream, typeof(T), SchoolJson.Default)!;
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {e.Message}", e);
        }
    }
}

/// <summary>The code that reads the files is generated, since a native program can't read JSON by reflection.</summary>
[JsonSourceGenerationOptions(
    JsonSerializerDefaults.Web,
    UseStringEnumConverter = true,
    UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
    WriteIndented = true
)]
[JsonSerializable(typeof(GradeEntry))]
[JsonSerializable(typeof(Dictionary<string, string>))]
[JsonSerializable(typeof(Dictionary<string, TextEntry>))]
[JsonSerializable(typeof(SchoolEntry))]
[JsonSerializable(typeof(Dictionary<int, List<AnswerEntry>>))]
sealed partial class SchoolJson : JsonSerializerContext;

sealed record TextEntry(string Ar, string En);

sealed record GradeEntry(int Grade, List<UnitEntry> Units);

sealed record UnitEntry(long Id, List<LessonEntry> Lessons, int Icon = 0, PublishState State = PublishState.Published)
{
    public string Name => $"unit_{Id}";
}

sealed record LessonEntry(
    long Id,
    Dictionary<Mastery, List<int>>? Questions = null,
    List<long>? Needs = null,
    int Icon = 0,
    PublishState? State = null
)
{
    public string Name => $"lesson_{Id}";
    public PublishState ShownAs => State ?? (Questions == null ? PublishState.ComingSoon : PublishState.Published);
}

sealed record SchoolEntry(
    TextEntry Name,
    string Logo,
    string Password,
    string SupportPhone,
    string SupportEmail,
    List<StaffEntry> Staff,
    List<ClassEntry> Classes,
    List<FamilyEntry> Families,
    Dictionary<Mastery, TextEntry> Mastery,
    List<LevelEntry> Levels,
    List<ExamEntry> Exams,
    List<EventEntry> Events,
    Dictionary<string, List<TextEntry>> Messages
);

sealed record StaffEntry(string Username, TextEntry Name, AccountType Type, int Avatar = 0);

sealed record ClassEntry(int Grade, TextEntry Name, string Teacher, Dictionary<string, TextEntry> Pupils);

sealed record FamilyEntry(string Username, TextEntry Name, List<ChildEntry> Children, int Avatar = 0);

sealed record ChildEntry(string Username, TextEntry Name, int Grade, int Avatar = 0);

sealed record LevelEntry(string Ar, string En, string Colour);

/// <summary>An exam of every teacher; its times are hours from the school's first moment on, and without an end it is open.</summary>
sealed record ExamEntry(
    TextEntry Name,
    int From,
    int? To = null,
    ExamType Type = ExamType.Normal,
    ExamStatus Status = ExamStatus.Active,
    bool Taken = false,
    Dictionary<ExamOption, int>? Settings = null
);

/// <summary>An event of some grades, or of all; its times are hours as those of exams.</summary>
sealed record EventEntry(TextEntry Name, string By, int From, int To, int Picture, List<long>? Grades = null);

sealed record AnswerEntry(string Values, string Right, string Wrong, int Method);
