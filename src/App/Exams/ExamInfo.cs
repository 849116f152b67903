namespace Vantoq.App;

/// <summary>
/// The exam settings that apply to an attempt, as the row that the server sends. An author's trial creates the same row from the draft.
/// </summary>
public sealed class ExamInfo(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>All fields except the description, which is only needed before the exam begins.</summary>
    public IEnumerable<string> Fields => Enumerable.Range(0, ExamTables.SettingOptions.Count + 2).Select(TextAt);

    public static ExamInfo Create(string title, ExamSettings settings, string description = "") =>
        new([
            .. ExamTables.SettingOptions.Select(option => NumberText.Format(settings[option])),
            title,
            NumberText.Format(settings[ExamTables.ChoiceOrderOption]),
            description,
        ]);

    /// <summary>Returns a copy in which each pupil has this many minutes for the exam.</summary>
    public ExamInfo WithMinutes(int minutes) =>
        new([.. Fields.Select((field, index) => index == MinutesIndex ? NumberText.Format(minutes) : field)]);

    const int MinutesIndex = 6;

    // columns 0 to 12 have the order of ExamTables.SettingColumns; column 13 is ExamTables.ChoiceOrderOption, column 14 the description
    /// <summary>The pass mark, in percent.</summary>
    public int PassingGread => NumberAt(0);
    public MarkNature MarkNature => (MarkNature)NumberAt(1);
    public GradeCalculation GradeCalculationMethod => (GradeCalculation)NumberAt(2);
    public ResultVisibility WhenToDisplayResults => (ResultVisibility)NumberAt(3);

    // these three are in minutes: the warning before the end, the exam's time, and the extra time after it
    public int EndAlertDuration => NumberAt(5);
    public int ExamTime => NumberAt(MinutesIndex);
    public int ExtraPeriod => NumberAt(8);
    public int AllowedAttemptsCount => NumberAt(9);
    public int QusCount => NumberAt(10);

    /// <summary>Whether all pupils get the same numbers in the questions.</summary>
    public bool DisplayQusWithSameVals => FlagAt(11);
    public string ExamTitle => TextAt(12);

    /// <summary>Whether all pupils see the choices of a question in the same order.</summary>
    public bool UseSameOrderForChoices => FlagAt(13);

    /// <summary>The author's note for the pupils, shown before the exam begins.</summary>
    public string Description => TextAt(14);

    public string MarkNatureTerm =>
        MarkNature switch
        {
            MarkNature.EachItsOwn => "EachQuestionIndividually",
            MarkNature.ByLevel => "BasedDifficultyLevel",
            _ => "AllQuestionsSameMark",
        };
    public string GradeCalculationTerm => ExamTexts.CalculationTermOf(GradeCalculationMethod);
}
