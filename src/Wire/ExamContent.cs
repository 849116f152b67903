using System.Globalization;

namespace Vantoq.Wire;

/// <summary>
/// A question that a teacher has chosen for an exam. <paramref name="DrawnValues"/> holds the question's random values and then the number of its
/// variant. <paramref name="AnswerMethods"/> holds the numbers of the allowed answer methods, such as choosing or writing. Both lists are joined by
/// "!", and empty if the teacher has fixed nothing.
/// </summary>
public sealed record PickedQuestion(int QuestionId, int Mark, string DrawnValues, string AnswerMethods)
{
    /// <summary>The number of the question's variant, from 1 on. It is the last of the drawn values.</summary>
    public int Variant => Math.Max(1, ReplyRow.ParseInteger(DrawnValues.Split('!')[^1]));
}

/// <summary>
/// A named part of an exam that asks all pupils the same questions. The name can't contain "!", which separates sections in requests.
/// </summary>
public sealed record ExamSection(int Id, string Name, IReadOnlyList<PickedQuestion> Questions);

/// <summary>The content and settings of an exam that a teacher creates or edits.</summary>
public sealed record ExamContent(string Name, ExamType Type, int Grade, DateTime StartTime, DateTime EndTime, ExamSettings Settings)
{
    const string QuestionSeparator = "_QusBreak1_",
        SectionSeparator = "_QusBreak2_";
    const string NoPickedPupils = "-1";

    public string Description { get; init; } = "";

    /// <summary>Whether the exam has no fixed start time: it begins when the teacher switches it on.</summary>
    public bool HasOpenStart { get; init; }

    /// <summary>Whether the exam has no fixed end time: it ends when the teacher switches it off.</summary>
    public bool HasOpenEnd { get; init; }
    public IReadOnlyList<long> LessonIds { get; init; } = [];
    public IReadOnlyList<long> ClassIds { get; init; } = [];

    /// <summary>The mastery levels of the pupils who take the exam. Pupils of the chosen classes with other levels don't take it.</summary>
    public IReadOnlyList<long> MasteryLevels { get; init; } = [];

    /// <summary>The pupils who take the exam, if the teacher has picked them one by one; null if whole classes take the exam.</summary>
    public IReadOnlyList<long>? PickedPupilIds { get; init; }

    /// <summary>The exam's sections with the chosen questions. They have no effect if the server draws different questions for each pupil.</summary>
    public IReadOnlyList<ExamSection> Sections { get; init; } = [];

    /// <summary>Everything that can't be edited once a pupil has begun the exam, as one text to compare. Marks and reports depend on it.</summary>
    public string LockedContent =>
        string.Join(
            '\n',
            [
                $"{Type} {Grade} {PickedPupilIds != null}",
                Join(LessonIds.Order()),
                Join(ClassIds.Order()),
                Join(MasteryLevels.Order()),
                Settings.LockedValues,
                .. Sections.Select(section => $"{section.Name}: {string.Join(' ', section.Questions)}"),
            ]
        );

    /// <summary>Whether both exams have the same content. The operator "==" can't tell, because it compares lists by reference.</summary>
    public bool HasSameContentAs(ExamContent other) => ComparedFields.SequenceEqual(other.ComparedFields);

    /// <summary>The form fields, for comparing two exams: with sorted classes and pupils, and without a start or end time that isn't fixed.</summary>
    IEnumerable<(string Field, string Value)> ComparedFields
    {
        get
        {
            var content = this with
            {
                StartTime = HasOpenStart ? default : StartTime,
                EndTime = HasOpenEnd ? default : EndTime,
                ClassIds = [.. ClassIds.Order()],
                PickedPupilIds = PickedPupilIds?.Order().ToList(),
            };
            return content.ToFormFields("", "", "", default, 0);
        }
    }

    // ---- form fields of requests

    /// <param name="examId">The stored exam's id; empty for a new one.</param>
    public IEnumerable<(string Field, string Value)> ToFormFields(
        string accountId,
        string schoolId,
        string examId,
        ExamStatus status,
        int totalMark
    )
    {
        var examIdPrefix = examId != "" ? examId + "," : "";
        yield return (
            "DataExams",
            // 16 values in the order that the server expects; the server ignores the constant values
            Join([
                accountId,
                schoolId,
                "1",
                $"{(int)status}",
                $"{(int)Type}",
                $"{Grade}",
                Times.Format(StartTime),
                Times.Format(EndTime),
                "0",
                $"{totalMark}",
                "0",
                "0",
                "0",
                "1",
                FormatFlag(HasOpenStart),
                FormatFlag(HasOpenEnd),
            ])
        );
        yield return ("Name", Name);
        yield return ("Description", Description);
        yield return ("data", $"{Settings},{FormatFlag(PickedPupilIds != null)}");
        yield return ("LessonID", Join(LessonIds));
        yield return ("Classes", Join(ClassIds));
        yield return ("GroupStudnt", Join(MasteryLevels));
        yield return (
            "Sections",
            string.Join(
                "!",
                Sections.Select((section, i) => $"{examIdPrefix}{(examIdPrefix != "" ? $"{section.Id}," : "")}{i + 1},{section.Name}")
            )
        );
        yield return ("SectionsQus", string.Join(SectionSeparator, Sections.Select(FormatQuestions)));
        yield return ("IsQusGenerated", FormatFlag(!Settings.IsEnabled(ExamOption.DisplaySameQus)));
        yield return ("PickedStudents", PickedPupilIds == null ? NoPickedPupils : Join(PickedPupilIds));

        string FormatQuestions(ExamSection section) =>
            string.Join(
                QuestionSeparator,
                section.Questions.Select(
                    (question, i) =>
                        $"{examIdPrefix}{question.QuestionId},{question.Mark},{i + 1},{question.DrawnValues},{question.AnswerMethods}"
                )
            );
    }

    static string FormatFlag(bool isOn) => isOn ? "1" : "0";

    static string Join<T>(IEnumerable<T> values) => string.Join(',', values);

    /// <summary>
    /// Reads an exam from form fields, or throws a <see cref="FormatException"/> if they are invalid. The author, the status and the total mark are
    /// ignored.
    /// </summary>
    public static ExamContent Read(Func<string, string> valueOf, bool isStored)
    {
        var examRow = valueOf("DataExams").Split(',');
        var settings = valueOf("data").Split(',');
        // the indices below are those of the 16 values in ToFormFields
        if (examRow.Length != 16 || settings.Length == 0)
            throw new FormatException("An exam has sixteen values.");
        var type = (ExamType)ParseInteger(examRow[4]);
        return new(
            valueOf("Name"),
            Enum.IsDefined(type) ? type : throw new FormatException("No such exam."),
            ParseInteger(examRow[5]),
            Times.Parse(examRow[6]),
            Times.Parse(examRow[7]),
            ExamSettings.Parse(settings.SkipLast(1))
        )
        {
            Description = valueOf("Description"),
            HasOpenStart = examRow[14] == "1",
            HasOpenEnd = examRow[15] == "1",
            LessonIds = ParseIds(valueOf("LessonID")),
            ClassIds = ParseIds(valueOf("Classes")),
            MasteryLevels = ParseIds(valueOf("GroupStudnt")),
            PickedPupilIds = settings[^1] == "1" ? ParseIds(valueOf("PickedStudents")) : null,
            Sections = [.. ReadSections(valueOf("Sections"), valueOf("SectionsQus"), isStored)],
        };
    }

    /// <summary>Reads the sections and their questions. The first group of questions belongs to the first section, and so on.</summary>
    static IEnumerable<ExamSection> ReadSections(string sectionText, string questionText, bool isStored)
    {
        if (sectionText == "")
            yield break;
        var (questionGroups, sectionIds) = (questionText.Split(SectionSeparator), new HashSet<int>());
        foreach (var (index, section) in sectionText.Split('!').Index())
        {
            var sectionValues = section.Split(',', isStored ? 4 : 2);
            if (isStored && (sectionValues.Length < 4 || !sectionIds.Add(ParseInteger(sectionValues[1]))))
                throw new FormatException("A stored section has four values, and a number of its own.");
            var questionTexts =
                index < questionGroups.Length ? questionGroups[index].Split(QuestionSeparator, StringSplitOptions.RemoveEmptyEntries) : [];
            yield return new(
                isStored ? ParseInteger(sectionValues[1]) : index,
                sectionValues[^1],
                [.. questionTexts.Select(row => ReadQuestion(row, isStored ? 1 : 0))]
            );
        }
    }

    /// <summary>Reads a question's fields: id, mark, position, drawn values, answer methods. Only the drawn values can contain commas.</summary>
    static PickedQuestion ReadQuestion(string questionText, int firstIndex)
    {
        var questionValues = questionText.Split(',');
        if (questionValues.Length < firstIndex + 5)
            throw new FormatException("A question has five values.");
        var mark = ParseInteger(questionValues[firstIndex + 1]);
        return new(
            ParseInteger(questionValues[firstIndex]),
            mark <= ExamSettings.MaxQuestionMark ? mark : throw new FormatException("No question is worth so much."),
            string.Join(',', questionValues[(firstIndex + 3)..^1]),
            questionValues[^1]
        );
    }

    // ---- rows of replies

    /// <param name="details">The rows of <see cref="ExamEndpoints.Details"/>.</param>
    /// <param name="settings">The row of <see cref="ExamEndpoints.Settings"/>. The first and the last setting are in the details instead.</param>
    /// <param name="sections">The rows of <see cref="ExamEndpoints.Sections"/>: one for each question, or for an empty section.</param>
    public static ExamContent Read(List<List<string>> details, List<string> settings, List<List<string>> sections)
    {
        var (examRow, furtherRows) = (new ExamDetailsRow(details[0]), details.Skip(1).Select(row => new ExamDetailsRow(row)).ToList());
        IReadOnlyList<long> LinkedIds(string kind) =>
            [.. furtherRows.Where(row => row.LinkKind == kind).Select(row => long.Parse(row.LinkedId, CultureInfo.InvariantCulture))];
        return new(
            examRow.Name,
            examRow.Type,
            examRow.Grade,
            examRow.StartTime,
            examRow.EndTime,
            ExamSettings.Parse([examRow.DurationMinutes, .. settings, examRow.QuestionCount])
        )
        {
            Description = examRow.Description,
            HasOpenStart = examRow.HasOpenStart,
            HasOpenEnd = examRow.HasOpenEnd,
            LessonIds = LinkedIds("ExamsLessons"),
            ClassIds = LinkedIds("ExamsClasses"),
            MasteryLevels = LinkedIds("ExamsStudentsGroups"),
            PickedPupilIds = examRow.IsForPickedPupils
                ? ParseIds(furtherRows.Single(row => row.LinkKind == "ExamStudents").PupilIds)
                : null,
            Sections = [.. sections.GroupBy(row => ParseInteger(row[0])).Select(ReadSection)],
        };
    }

    /// <summary>
    /// Reads a section from its rows, one for each question. Columns: 0 the section's id, 1 the section's name, 4 the question's id, 5 mark, 8 drawn
    /// values, 9 answer methods. A section without questions has a single row, in which column 4 is empty.
    /// </summary>
    static ExamSection ReadSection(IGrouping<int, List<string>> rows)
    {
        var questions = rows.Where(row => row[4] != "")
            .Select(row => new PickedQuestion(ParseInteger(row[4]), ParseInteger(row[5]), row[8], row[9]));
        return new(rows.Key, rows.First()[1], [.. questions]);
    }

    static int ParseInteger(string text) => int.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture);

    static IReadOnlyList<long> ParseIds(string list) =>
        [
            .. list.Split(',', StringSplitOptions.RemoveEmptyEntries)
                .Select(text => long.Parse(text, NumberStyles.None, CultureInfo.InvariantCulture)),
        ];
}
