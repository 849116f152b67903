namespace Vantoq.Wire;

/// <summary>The server's scripts about points, ranks and levels in the weekly competition.</summary>
public static class LevelEndpoints
{
    public static readonly Endpoint PointsAndLevel = new("GetStudentPointsAndLevel", "StdID GradeID"),
        LevelNames = new("TryGetJewelsName"),
        Periods = new("StudentLevelsSemester", "Student_ID countryId"),
        LevelGroup = new("TryGetStudentsLevels", "Student_ID countryID Grade"),
        LevelGroupOfPeriod = new("TryGetStudentsLevelsHistory", "Student_ID Grade LeaderBoard_ID"),
        RemainingTime = new("GetDateLeaderBoard", "countryID"),
        EndPeriod = new("PointsLeaderBoardReseter", writes: true),
        Leaderboard = new("GetLeaderBoard", "countryID studentID leaderBoardType filter grade isTeacher classid teacherid");
}

/// <summary>
/// Which pupils a leaderboard shows: those of a country, a school, a grade of the school, or a class. Of their country, pupils only see their own
/// grade.
/// </summary>
public enum LeaderboardFilter
{
    Country = 1,
    School,
    Grade,
    Class,
}
