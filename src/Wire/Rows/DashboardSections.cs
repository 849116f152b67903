namespace Vantoq.Wire;

/// <summary>The sections in which a pupil's dashboard comes: a summary, and details that are asked for separately.</summary>
public static class PupilSections
{
    public const string Summary = "BASIC",
        Details = "DETAILED";

    public const string About = "NameAndLastPractice_Data",
        Averages = "PracticesMarksAVG_Data",
        Marks = "MarkEvolutionInPeriod_Data",
        PracticeMarks = "OrdinaryPracticeMarks_Data",
        ExamMarks = "ExamPracticeMarks_Data",
        RevisionMarks = "SelfExamPracticeMarks_Data",
        Counts = "PracticesCount_Data";
    public const string CountByDay = "PracticeCountLast7Days_Data",
        MinutesByDay = "ElapsedTimeLast7Days_Data",
        CountByWeek = "PracticeCountLast5Weeks_Data",
        MinutesByWeek = "ElapsedTimeLast5Weeks_Data",
        Curriculum = "Curriculum_Data",
        LastPractices = "Last3Andlast7Practices_Data";
}

/// <summary>The sections of a school's dashboard.</summary>
public static class SchoolSections
{
    public const string Counts = "CountingData",
        Marks = "MarksData",
        Period = "DateData";
}
