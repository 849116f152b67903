namespace Vantoq.Common;

/// <summary>The features that the user's school has switched on: "1" is on, as the server sends it.</summary>
public static class SchoolsFeaturesSettings
{
    public static string AllowActivatingLessons_Supervisor = "0",
        AllowPreparing = "0",
        AllowRemedialPrograms = "0",
        AllowEvents = "0",
        allowTeachersEditEvents = "0",
        AllowSolutionsSteps = "0",
        AllowLevels = "0",
        AllowGames = "0",
        AllowActivatingLessons_Teacher = "0",
        AllowTeacherSeeUsername = "0";

    /// <summary>Schools can do without levels and preparing; children who practise at home always have both.</summary>
    public static bool HasLevels => IsHome || AllowLevels == "1";
    public static bool MayPrepare => IsHome || AllowPreparing == "1";
    static bool IsHome => SignedIn.Type is AccountType.Family or AccountType.Child;

    public static void SetDefaults() => Take([]);

    /// <summary>Takes the first row of the server's answer; without one all switches are off.</summary>
    public static void Take(ReplyRows results)
    {
        var row = results.FirstOrDefault([]);
        string At(int column) => row.ElementAtOrDefault(column) ?? "0";
        AllowActivatingLessons_Supervisor = At(0);
        AllowPreparing = At(1);
        AllowRemedialPrograms = At(2);
        AllowEvents = At(3);
        allowTeachersEditEvents = At(4);
        AllowSolutionsSteps = At(5);
        AllowLevels = At(6);
        AllowGames = At(7);
        AllowActivatingLessons_Teacher = At(8);
        AllowTeacherSeeUsername = At(9);
    }
}
