namespace Vantoq.Wire;

/// <summary>The tables and columns that general reads and writes name for an attempt at an exam.</summary>
public static class ExamTables
{
    public const string Settings = "ExamSettings INNER JOIN Exams ON ExamSettings.ExamID = Exams.ID";
    public const string SettingColumns =
        "PassingGrade,MarkNature,GradeCalculationMethod,WhenToDisplayResults,DisplayAnsCorrectness,EndAlertDuration,ExamTime,"
        + "WhatToDoAfterTimeUp,ExtraPeriod,AllowedAttemptsCount,QusCount,UseSameValuesForQus,Name";

    /// <summary>The settings among these columns, without the exam's name.</summary>
    public static readonly IReadOnlyList<ExamOption> SettingOptions =
    [
        .. SettingColumns.Split(',').SkipLast(1).Select(Enum.Parse<ExamOption>),
    ];

    /// <summary>The school's own server adds it behind the exam's name, and then the description. Without it, each pupil has its own order of choices.</summary>
    public const ExamOption Added = ExamOption.UseSameOrderForChoices;

    public const string Results = "practices",
        ResultColumns = "pDate,mark,qusCount,trueCount,wrongCount,elapsedTime,id";

    public const string Attempts = "studentexamattempt",
        AttemptColumns = "`examid`, `studentid`, `enterdatetime`";

    /// <summary>The time is always this text: the server stores the time of its own clock.</summary>
    public static string Attempt(object exam, object pupil) => $"{exam},{pupil},NOW() + INTERVAL +8 Hour";

    public const string Exams = "Exams",
        Started = "IsStarted";
}
