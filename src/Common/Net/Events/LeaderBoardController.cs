namespace Vantoq.Common;

/// <summary>The request for the points leaderboard: of the running period, or of any.</summary>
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
    /// Sections: "RemainingTime_Data", "LeaderBoard_Data", "User_LeaderBoard_Data" with the pupil's own row, and for staff "Classes_Data" and "Grades_Data".
    /// </summary>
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
            ("classid", OrNone(classid)),
            ("teacherid", OrNone(teacherid))
        )
        {
            Base = phpScriptsLocation,
            Opening = "getting data from PointsLeaderBoard",
            DropsEmptyFields = true,
        }.Rows(results, callback, "Successfully downloaded data from PointsLeaderBoard");

    /// <summary>Ends the running week, as happens by itself when its time is up. For those who look after the program.</summary>
    public static void TryToResetLeaderBoard(Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(LevelEndpoints.EndPeriod) { Base = phpScriptsLocation, Opening = "getting data from PointsLeaderBoard" }.Text(callback);

    static string OrNone(string id) => string.IsNullOrEmpty(id) ? "-1" : id;
}
