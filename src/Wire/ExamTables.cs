namespace Vantoq.Wire;

/// <summary>The names of tables and columns in the requests about attempts at exams (<see cref="TableEndpoints"/>).</summary>
public static class ExamTables
{
    public const string SettingsTables = "ExamSettings INNER JOIN Exams ON ExamSettings.ExamID = Exams.ID";
    public const string SettingColumns =
        "PassingGrade,MarkNature,GradeCalculationMethod,WhenToDisplayResults,DisplayAnsCorrectness,EndAlertDuration,ExamTime,"
        + "WhatToDoAfterTimeUp,ExtraPeriod,AllowedAttemptsCount,QusCount,UseSameValuesForQus,Name";

    /// <summary>The options of an exam in <see cref="SettingColumns"/>: all columns but the last, which is the exam's name.</summary>
    public static readonly IReadOnlyList<ExamOption> SettingOptions =
    [
        .. SettingColumns.Split(',').SkipLast(1).Select(Enum.Parse<ExamOption>),
    ];

    /// <summary>
    /// The option that the server sends after <see cref="SettingColumns"/>. If the reply lacks this column, each pupil gets another order of choices.
    /// </summary>
    public const ExamOption ChoiceOrderOption = ExamOption.UseSameOrderForChoices;

    public const string ResultsTable = "practices",
        ResultColumns = "pDate,mark,qusCount,trueCount,wrongCount,elapsedTime,id";

    public const string AttemptsTable = "studentexamattempt",
        AttemptColumns = "`examid`, `studentid`, `enterdatetime`";

    /// <summary>
    /// The values for <see cref="AttemptColumns"/>. The server requires the third value in exactly this form, but stores the time of its own clock.
    /// </summary>
    public static string AttemptValues(object examId, object pupilId) => $"{examId},{pupilId},NOW() + INTERVAL +8 Hour";

    public const string ExamsTable = "Exams",
        StartedColumn = "IsStarted";
}
