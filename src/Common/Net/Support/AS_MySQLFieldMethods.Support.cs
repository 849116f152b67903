namespace Vantoq.Common;

// Messages to those who look after the school: what users write in the help form, and faults that screens catch.
public static partial class AS_MySQLFieldMethods
{
    /// <summary>Row 1 of the support table holds the phone number and the address of the people who help.</summary>
    public static void TryToGetSupportInfo(
        AS_AccountInfo accountInfo,
        string tableName,
        string columns,
        string cond,
        ReplyRows results,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => GeneralModel.generalGet(accountInfo, tableName, columns, cond, results, callback, phpScriptsLocation);

    public static void TryToAddNoteInfo(
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) => Message(SupportEndpoints.Send, accountInfo, supportEmail, tableName, columns, vals, phpScriptsLocation).Do(Command.Add, callback);

    /// <summary>Sends a message about one question.</summary>
    public static void TryToAddNoteInformtion(
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        Action<string>? callback,
        string? phpScriptsLocation = null
    ) =>
        Message(SupportEndpoints.SendAboutQuestion, accountInfo, supportEmail, tableName, columns, vals, phpScriptsLocation)
            .Do(Command.Add, callback);

    static Request Message(
        Endpoint endpoint,
        AS_AccountInfo accountInfo,
        string supportEmail,
        string tableName,
        string columns,
        string vals,
        string? phpScriptsLocation
    ) =>
        new(endpoint, ("tableName", tableName), ("columns", columns), ("vals", vals), ("supportEmail", supportEmail))
        {
            Base = phpScriptsLocation,
            Opening = GeneralModel.Inserting(tableName, accountInfo),
        };
}
