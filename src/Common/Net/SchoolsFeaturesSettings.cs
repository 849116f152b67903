namespace Vantoq.Common;

/// <summary>The features that the user's school has enabled. The server sends "1" for an enabled feature and "0" for a disabled one.</summary>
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

    /// <summary>
    /// Whether the program shows the competition for levels. Schools can disable it; children who practise at home always have it.
    /// </summary>
    public static bool HasLevels => PractisesAtHome || AllowLevels == "1";

    /// <summary>
    /// Whether pupils can prepare for a lesson by practising the skills that the lesson builds on. Schools can disable this; children who practise at
    /// home always have it.
    /// </summary>
    public static bool HasPreparation => PractisesAtHome || AllowPreparing == "1";
    static bool PractisesAtHome => CurrentUser.Type is AccountType.Family or AccountType.Child;

    public static void SetDefaults() => ReadReply([]);

    /// <summary>Reads the features from the first row of the server's reply. Without a row all features are disabled.</summary>
    public static void ReadReply(ReplyRows results)
    {
        var row = results.FirstOrDefault([]);
        string ValueAt(int column) => row.ElementAtOrDefault(column) ?? "0";
        AllowActivatingLessons_Supervisor = ValueAt(0);
        AllowPreparing = ValueAt(1);
        AllowRemedialPrograms = ValueAt(2);
        AllowEvents = ValueAt(3);
        allowTeachersEditEvents = ValueAt(4);
        AllowSolutionsSteps = ValueAt(5);
        AllowLevels = ValueAt(6);
        AllowGames = ValueAt(7);
        AllowActivatingLessons_Teacher = ValueAt(8);
        AllowTeacherSeeUsername = ValueAt(9);
    }
}
