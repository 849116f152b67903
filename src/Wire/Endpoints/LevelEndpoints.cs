namespace Vantoq.Wire;

/// <summary>Points, ranks and levels.</summary>
public static class LevelEndpoints
{
    public static readonly Endpoint PointsAndLevel = new("GetStudentPointsAndLevel", "StdID GradeID"),
        Names = new("TryGetJewelsName"),
        Periods = new("StudentLevelsSemester", "Student_ID countryId"),
        Group = new("TryGetStudentsLevels", "Student_ID countryID Grade"),
        GroupOfPeriod = new("TryGetStudentsLevelsHistory", "Student_ID Grade LeaderBoard_ID"),
        TimeLeft = new("GetDateLeaderBoard", "countryID"),
        EndPeriod = new("PointsLeaderBoardReseter", writes: true),
        Leaderboard = new("GetLeaderBoard", "countryID studentID leaderBoardType filter grade isTeacher classid teacherid");
}

/// <summary>With whom a leaderboard compares.</summary>
public enum LeaderboardFilter
{
    Country = 1,
    School,
    Grade,
    Class,
}
