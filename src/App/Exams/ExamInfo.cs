namespace Vantoq.App;

/// <summary>The settings of an attempt: one row of the server, or those of an exam that its author tries out.</summary>
public sealed class ExamInfo(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    /// <summary>What is needed once it has begun: all but the description, which only the first page shows.</summary>
    public IEnumerable<string> Fields => Enumerable.Range(0, ExamTables.SettingOptions.Count + 2).Select(Text);

    public static ExamInfo Of(string title, ExamSettings settings, string description = "") =>
        new([
            .. ExamTables.SettingOptions.Select(option => NumberText.Of(settings[option])),
            title,
            NumberText.Of(settings[ExamTables.Added]),
            description,
        ]);

    /// <summary>This exam with other minutes for each pupil.</summary>
    public ExamInfo Lasting(int minutes) => new([.. Fields.Select((field, place) => place == Minutes ? NumberText.Of(minutes) : field)]);

    const int Minutes = 6;

    /// <summary>In percent.</summary>
    public int PassingGread => Number(0);
    public MarkNature MarkNature => (MarkNature)Number(1);
    public GradeCalculation GradeCalculationMethod => (GradeCalculation)Number(2);
    public ResultsShown WhenToDisplayResults => (ResultsShown)Number(3);

    // all times are minutes
    public int EndAlertDuration => Number(5);
    public int ExamTime => Number(Minutes);
    public int ExtraPeriod => Number(8);
    public int AllowedAttemptsCount => Number(9);
    public int QusCount => Number(10);

    /// <summary>Everybody gets the numbers that the author has drawn.</summary>
    public bool DisplayQusWithSameVals => Flag(11);
    public string ExamTitle => Text(12);

    /// <summary>Everybody finds the choices in the same order.</summary>
    public bool UseSameOrderForChoices => Flag(13);

    /// <summary>What its author has written for the pupils.</summary>
    public string Description => Text(14);

    public string MarkNatureTerm =>
        MarkNature switch
        {
            MarkNature.EachItsOwn => "EachQuestionIndividually",
            MarkNature.ByLevel => "BasedDifficultyLevel",
            _ => "AllQuestionsSameMark",
        };
    public string GradeCalculationTerm => ExamWords.TermOf(GradeCalculationMethod);
}
