using System.Text.Json;
using System.Text.Json.Serialization;

namespace Vantoq.Server;

/// <summary>Reads the files under content/school, which the README there describes, and the curriculum's texts under content/texts.</summary>
sealed class SchoolContent(string folder, string textFolder)
{
    /// <summary>
    /// Returns the program's folder "content", which lies in the start folder or, if the program runs from its source code, above it.
    /// </summary>
    public static string FindContentFolder(string startFolder)
    {
        if (Directory.Exists(Path.Combine(startFolder, "content", "school")))
            return Path.Combine(startFolder, "content");
        var parent = Path.GetDirectoryName(startFolder)
            ?? throw new DirectoryNotFoundException($"There is no content folder beside or above {AppContext.BaseDirectory}.");
        return FindContentFolder(parent);
    }

    /// <summary>The curriculum's files. Each grade has a file with its units and lessons, and a file with their names and descriptions.</summary>
    public IEnumerable<FileInfo> CurriculumFiles => [.. GradeFiles, .. TextFiles];
    public IEnumerable<GradeEntry> Grades => GradeFiles.Select(file => ReadJson<GradeEntry>(file.FullName));
    public Dictionary<string, TextEntry> CurriculumTexts =>
        TextFiles.SelectMany(file => ReadJson<Dictionary<string, TextEntry>>(file.FullName)).ToDictionary();
    IEnumerable<FileInfo> GradeFiles => FilesIn(Path.Combine(folder, "curriculum"), "grade-*.json");
    IEnumerable<FileInfo> TextFiles => FilesIn(textFolder, "curriculum-*.json");

    static IEnumerable<FileInfo> FilesIn(string folder, string searchPattern) =>
        new DirectoryInfo(folder).GetFiles(searchPattern).OrderBy(file => file.Name, StringComparer.Ordinal);

    public SchoolEntry School => ReadJson<SchoolEntry>(Path.Combine(folder, "school.json"));
    public Dictionary<int, List<AnswerEntry>> Answers => ReadJson<Dictionary<int, List<AnswerEntry>>>(Path.Combine(folder, "answers.json"));

    public Dictionary<string, TextEntry> MailTexts => ReadJson<Dictionary<string, TextEntry>>(Path.Combine(folder, "mails.json"));

    static T ReadJson<T>(string file)
    {
        using var stream = File.OpenRead(file);
        try
        {
            return (T)JsonSerializer.Deserialize(stream, typeof(T), SchoolJson.Default)!;
        }
        catch (JsonException e)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {JsonMistake.MessageOf(e)}", e);
        }
    }
}

/// <summary>Reads the JSON files with generated code, since a natively compiled program can't use reflection for it.</summary>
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

/// <summary>A text in Arabic and in English.</summary>
sealed record TextEntry(string Ar, string En);

sealed record GradeEntry(int Grade, List<UnitEntry> Units);

sealed record UnitEntry(long Id, List<LessonEntry> Lessons, int Icon = 0, PublishState State = PublishState.Published)
{
    public string Name => $"unit_{Id}";
}

/// <summary>
/// A lesson in a grade's file. <paramref name="Questions"/> holds the questions' ids for each difficulty; a lesson without questions is announced as
/// coming soon. <paramref name="Needs"/> lists the ids of the lessons whose skills this lesson builds on.
/// </summary>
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

/// <summary>
/// An exam that every teacher in the demonstration school gets. The times are hours, counted from when the school is created. An exam without an end
/// has no fixed times.
/// </summary>
sealed record ExamEntry(
    TextEntry Name,
    int From,
    int? To = null,
    ExamType Type = ExamType.Normal,
    ExamStatus Status = ExamStatus.Active,
    bool Taken = false,
    Dictionary<ExamOption, int>? Settings = null
);

/// <summary>
/// An event of the demonstration school, for some grades or for all. <paramref name="By"/> is the user name of its creator. The times are hours,
/// counted from when the school is created.
/// </summary>
sealed record EventEntry(TextEntry Name, string By, int From, int To, int Picture, List<long>? Grades = null);

/// <summary>
/// A recorded question for the demonstration school's results: its random values, a right and a wrong answer, and the number of the answer method,
/// such as choosing or typing.
/// </summary>
sealed record AnswerEntry(string Values, string Right, string Wrong, int Method);
