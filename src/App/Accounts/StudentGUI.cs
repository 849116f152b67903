namespace Vantoq.App;

public sealed class StudentGUI : Component
{
    /// <summary>The pupil who is logged in: row 0 holds 0 the pupil's id, 1 the account's, 2 the name, 4 the grade, 8 the school, 12 the country.</summary>
    public static ReplyRows studentInfo = [];

    /// <summary>Pupils log in without an account record, so their id stands in their own row.</summary>
    public static string MainAccountId(AS_AccountInfo account) => account.fields.Count > 0 ? account["id"] ?? "" : studentInfo is [[_, var id, ..], ..] ? id : "";
}
