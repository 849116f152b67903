namespace Vantoq.Common;

/// <summary>Requests for the leaderboard with the points of this week, or of the last earlier week in which the school earned any.</summary>
public static class LeaderBoardController
{
    public const string ThisWeek = "1",
        LastWeek = "2";

    public static void TryToGetLeaderBoard(
        string countryid,
        string studentID,
        string grade,
        string filter,
        string isTeacher,
        string classid,
        string teacherid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        TryToGetLeaderBoard(
            countryid,
            studentID,
            grade,
            ThisWeek,
            filter,
            isTeacher,
            classid,
            teacherid,
            results,
            callback,
            phpScriptsLocation
        );

    /// <summary>
    /// Loads a leaderboard. The reply has the sections "RemainingTime_Data", "LeaderBoard_Data" and "User_LeaderBoard_Data" with the pupil's own row,
    /// and for staff also "Classes_Data" and "Grades_Data".
    /// </summary>
    /// <param name="leaderBoardType"><see cref="ThisWeek"/> or <see cref="LastWeek"/>.</param>
    /// <param name="filter">The number of a <see cref="LeaderboardFilter"/>.</param>
    /// <param name="isTeacher">"1" for staff, "0" for a pupil.</param>
    public static void TryToGetLeaderBoard(
        string countryid,
        string studentID,
        string grade,
        string leaderBoardType,
        string filter,
        string isTeacher,
        string classid,
        string teacherid,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        new Request(
            LevelEndpoints.Leaderboard,
            ("countryID", countryid),
            ("studentID", studentID),
            ("leaderBoardType", leaderBoardType),
            ("filter", filter),
            ("grade", grade),
            ("isTeacher", isTeacher),
            ("classid", IdOrNone(classid)),
            ("teacherid", IdOrNone(teacherid))
        )
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "getting data from PointsLeaderBoard",
            DropsEmptyFields = true,
        }.ReadRows(results, callback, "Successfully downloaded data from PointsLeaderBoard");

    /// <summary>Ends the running week of the competition early. Only for the staff who maintain the questions.</summary>
    public static void TryToResetLeaderBoard(Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(LevelEndpoints.EndPeriod)
        {
            BaseAddress = phpScriptsLocation,
            StartMessage = "getting data from PointsLeaderBoard",
        }.ReadText(callback);

    static string IdOrNone(string id) => string.IsNullOrEmpty(id) ? "-1" : id;
}
