namespace Vantoq.Wire;

/// <summary>Names of the sections in the reply about a pupil's dashboard. Its summary and its details are two separate requests.</summary>
public static class PupilDashboardSections
{
    // these two values of the field "DataType" say which sections a request loads
    public const string SummaryRequest = "BASIC",
        DetailsRequest = "DETAILED";

    public const string NameAndLastPractice = "NameAndLastPractice_Data",
        AverageMarks = "PracticesMarksAVG_Data",
        MarksOverTime = "MarkEvolutionInPeriod_Data",
        PracticeMarks = "OrdinaryPracticeMarks_Data",
        ExamMarks = "ExamPracticeMarks_Data",
        RevisionMarks = "SelfExamPracticeMarks_Data",
        PracticeCounts = "PracticesCount_Data";
    public const string CountByDay = "PracticeCountLast7Days_Data",
        MinutesByDay = "ElapsedTimeLast7Days_Data",
        CountByWeek = "PracticeCountLast5Weeks_Data",
        MinutesByWeek = "ElapsedTimeLast5Weeks_Data",
        Curriculum = "Curriculum_Data",
        LastPractices = "Last3Andlast7Practices_Data";
}

/// <summary>Names of the sections in the reply about a school's dashboard.</summary>
public static class SchoolDashboardSections
{
    public const string Counts = "CountingData",
        Marks = "MarksData",
        Period = "DateData";
}
