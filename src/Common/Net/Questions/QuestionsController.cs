namespace Vantoq.Common;

public static class QuestionsController
{
    /// <summary>Loads rows of a table, with the caller's columns and condition (<see cref="Conditions"/>).</summary>
    public static void TryToGetQuestions2(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void tryToChangeQusDiff(string qusid, string diffID, Action<string>? callback, string? phpScriptsLocation = null) =>
        new Request(ToolEndpoints.ChangeDifficulty, ("qusID", qusid), ("diffID", diffID)) { BaseAddress = phpScriptsLocation }.Execute(
            ChangeMessages.Edit,
            callback
        );
}
