namespace Vantoq.Wire;

/// <summary>What general reads and writes call the things that an attempt at an exam needs.</summary>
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

    /// <summary>The school's own server adds it behind the name, and then the description. Others don't, and then each pupil has its own order.</summary>
    public const ExamOption Added = ExamOption.UseSameOrderForChoices;

    public const string Results = "practices",
        ResultColumns = "pDate,mark,qusCount,trueCount,wrongCount,elapsedTime,id";

    public const string Attempts = "studentexamattempt",
        AttemptColumns = "`examid`, `studentid`, `enterdatetime`";

    /// <summary>The time is a form of words: every server notes its own.</summary>
    public static string Attempt(object exam, object pupil) => $"{exam},{pupil},NOW() + INTERVAL +8 Hour";

    public const string Exams = "Exams",
        Started = "IsStarted";
}
