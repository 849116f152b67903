using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A question that a teacher chose. <paramref name="Values"/> are its drawn numbers with its state at the end, <paramref name="Methods"/> the ways
/// of answering that it may take, both joined by "!" and empty where nothing is fixed.
/// </summary>
public sealed record ExamPick(int Number, int Mark, string Values, string Methods)
{
    /// <summary>Which of its variants is asked.</summary>
    public int State => Math.Max(1, ReplyRow.Whole(Values.Split('!')[^1]));
}

/// <summary>A part of an exam whose questions are the same for everybody. Names hold no "!".</summary>
public sealed record ExamSection(int Id, string Name, IReadOnlyList<ExamPick> Picks);

/// <summary>An exam as its teacher hands it to the server.</summary>
public sealed record ExamContent(string Name, ExamType Type, int Grade, DateTime Starts, DateTime Ends, ExamSettings Settings)
{
    const string BetweenPicks = "_QusBreak1_",
        BetweenGroups = "_QusBreak2_";
    const string Nobody = "-1";

    public string Description { get; init; } = "";

    /// <summary>It begins when it is switched on, and ends when it is switched off.</summary>
    public bool OpenStart { get; init; }
    public bool OpenEnd { get; init; }
    public IReadOnlyList<long> Lessons { get; init; } = [];
    public IReadOnlyList<long> Classes { get; init; } = [];

    /// <summary>Which of the classes' pupils take it: those of these mastery levels.</summary>
    public IReadOnlyList<long> Levels { get; init; } = [];

    /// <summary>Pupils picked one by one, in place of classes and levels.</summary>
    public IReadOnlyList<long>? Pupils { get; init; }

    /// <summary>Nothing when every pupil gets questions of its own.</summary>
    public IReadOnlyList<ExamSection> Sections { get; init; } = [];

    /// <summary>What pupils' marks and the exam's reports rest on. It stays as it is once somebody has taken the exam.</summary>
    public string LockedOnceTaken =>
        string.Join(
            '\n',
            [
                $"{Type} {Grade} {Pupils != null}",
                Join(Lessons.Order()),
                Join(Classes.Order()),
                Join(Levels.Order()),
                Settings.LockedOnceTaken,
                .. Sections.Select(section => $"{section.Name}: {string.Join(' ', section.Picks)}"),
            ]
        );

    /// <summary>Whether both say the same. "==" doesn't tell, since it compares lists by reference.</summary>
    public bool SaysTheSameAs(ExamContent other) => Said.SequenceEqual(other.Said);

    /// <summary>The fields to compare: without times that are left open, and without the order in which classes and pupils were picked.</summary>
    IEnumerable<(string Field, string Value)> Said
    {
        get
        {
            var content = this with
            {
                Starts = OpenStart ? default : Starts,
                Ends = OpenEnd ? default : Ends,
                Classes = [.. Classes.Order()],
                Pupils = Pupils?.Order().ToList(),
            };
            return content.Write("", "", "", default, 0);
        }
    }

    // ---- as form fields

    /// <param name="exam">The stored exam's id; empty for a new one.</param>
    public IEnumerable<(string Field, string Value)> Write(string account, string school, string exam, ExamStatus status, int totalMark)
    {
        var stored = exam != "" ? exam + "," : "";
        yield return (
            "DataExams",
            Join([
                account,
                school,
                "1",
                $"{(int)status}",
                $"{(int)Type}",
                $"{Grade}",
                Times.Text(Starts),
                Times.Text(Ends),
                "0",
                $"{totalMark}",
                "0",
                "0",
                "0",
                "1",
                Switch(OpenStart),
                Switch(OpenEnd),
            ])
        );
        yield return ("Name", Name);
        yield return ("Description", Description);
        yield return ("data", $"{Settings},{Switch(Pupils != null)}");
        yield return ("LessonID", Join(Lessons));
        yield return ("Classes", Join(Classes));
        yield return ("GroupStudnt", Join(Levels));
        yield return (
            "Sections",
            string.Join("!", Sections.Select((section, i) => $"{stored}{(stored != "" ? $"{section.Id}," : "")}{i + 1},{section.Name}"))
        );
        yield return ("SectionsQus", string.Join(BetweenGroups, Sections.Select(Picks)));
        yield return ("IsQusGenerated", Switch(!Settings.Has(ExamOption.DisplaySameQus)));
        yield return ("PickedStudents", Pupils == null ? Nobody : Join(Pupils));

        string Picks(ExamSection section) =>
            string.Join(
                BetweenPicks,
                section.Picks.Select((pick, i) => $"{stored}{pick.Number},{pick.Mark},{i + 1},{pick.Values},{pick.Methods}")
            );
    }

    static string Switch(bool on) => on ? "1" : "0";

    static string Join<T>(IEnumerable<T> values) => string.Join(',', values);

    /// <summary>
    /// Reads an exam from form fields, and throws a <see cref="FormatException"/> if they hold none. Its author, status and marks aren't taken from them.
    /// </summary>
    public static ExamContent Read(Func<string, string> field, bool isStored)
    {
        var exam = field("DataExams").Split(',');
        var settings = field("data").Split(',');
        if (exam.Length != 16 || settings.Length == 0)
            throw new FormatException("An exam has sixteen values.");
        var type = (ExamType)Whole(exam[4]);
        return new(
            field("Name"),
            Enum.IsDefined(type) ? type : throw new FormatException("No such exam."),
            Whole(exam[5]),
            Times.Read(exam[6]),
            Times.Read(exam[7]),
            ExamSettings.Read(settings.SkipLast(1))
        )
        {
            Description = field("Description"),
            OpenStart = exam[14] == "1",
            OpenEnd = exam[15] == "1",
            Lessons = Numbers(field("LessonID")),
            Classes = Numbers(field("Classes")),
            Levels = Numbers(field("GroupStudnt")),
            Pupils = settings[^1] == "1" ? Numbers(field("PickedStudents")) : null,
            Sections = [.. ReadSections(field("Sections"), field("SectionsQus"), isStored)],
        };
    }

    /// <summary>Groups of questions carry no name: each belongs to the section at its place.</summary>
    static IEnumerable<ExamSection> ReadSections(string sections, string picks, bool isStored)
    {
        if (sections == "")
            yield break;
        var (groups, ids) = (picks.Split(BetweenGroups), new HashSet<int>());
        foreach (var (place, section) in sections.Split('!').Index())
        {
            var parts = section.Split(',', isStored ? 4 : 2);
            if (isStored && (parts.Length < 4 || !ids.Add(Whole(parts[1]))))
                throw new FormatException("A stored section has four values, and a number of its own.");
            var questions = place < groups.Length ? groups[place].Split(BetweenPicks, StringSplitOptions.RemoveEmptyEntries) : [];
            yield return new(isStored ? Whole(parts[1]) : place, parts[^1], [.. questions.Select(row => ReadPick(row, isStored ? 1 : 0))]);
        }
    }

    /// <summary>Drawn values may hold commas, so the fields around them are counted from both ends.</summary>
    static ExamPick ReadPick(string row, int first)
    {
        var parts = row.Split(',');
        if (parts.Length < first + 5)
            throw new FormatException("A question has five values.");
        var mark = Whole(parts[first + 1]);
        return new(
            Whole(parts[first]),
            mark <= ExamSettings.HighestMark ? mark : throw new FormatException("No question is worth so much."),
            string.Join(',', parts[(first + 3)..^1]),
            parts[^1]
        );
    }

    // ---- as the server answers it

    /// <param name="details">The rows of <see cref="ExamEndpoints.Details"/>.</param>
    /// <param name="settings">The row of <see cref="ExamEndpoints.Settings"/>, which lacks the first setting and the last.</param>
    /// <param name="sections">The rows of <see cref="ExamEndpoints.Sections"/>: one for each question, or for an empty section.</param>
    public static ExamContent Read(List<List<string>> details, List<string> settings, List<List<string>> sections)
    {
        var (exam, further) = (new ExamDetailsRow(details[0]), details.Skip(1).Select(row => new ExamDetailsRow(row)).ToList());
        IReadOnlyList<long> Linked(string kind) =>
            [.. further.Where(row => row.Kind == kind).Select(row => long.Parse(row.Linked, CultureInfo.InvariantCulture))];
        return new(
            exam.Name,
            exam.Type,
            exam.Grade,
            exam.Starts,
            exam.Ends,
            ExamSettings.Read([exam.Minutes, .. settings, exam.QuestionCount])
        )
        {
            Description = exam.Description,
            OpenStart = exam.OpenStart,
            OpenEnd = exam.OpenEnd,
            Lessons = Linked("ExamsLessons"),
            Classes = Linked("ExamsClasses"),
            Levels = Linked("ExamsStudentsGroups"),
            Pupils = exam.ForPicked ? Numbers(further.Single(row => row.Kind == "ExamStudents").Pupils) : null,
            Sections = [.. sections.GroupBy(row => Whole(row[0])).Select(SectionOf)],
        };
    }

    static ExamSection SectionOf(IGrouping<int, List<string>> rows)
    {
        var picks = rows.Where(row => row[4] != "").Select(row => new ExamPick(Whole(row[4]), Whole(row[5]), row[8], row[9]));
        return new(rows.Key, rows.First()[1], [.. picks]);
    }

    static int Whole(string text) => int.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);

    static IReadOnlyList<long> Numbers(string list) =>
        [
            .. list.Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(text => long.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture)),
        ];
}
