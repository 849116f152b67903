namespace Vantoq.Wire;

/// <summary>
/// A message to the school's support: written by a user, or an error that the program has reported. The newest messages come first
/// (<see cref="SupportTables.GeneralTable"/>).
/// </summary>
public sealed class SupportMessage(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "id,name,displayname,phonenumber,email,msg,createddate,qusnumber,qusstate,qusvariables,qusanswertype";

    /// <summary>A message whose text begins with one of these prefixes is an error that a program has reported automatically.</summary>
    public const string ErrorReportPrefix = "Device Model + ",
        QuestionReportPrefix = "QusProblem: ";

    /// <summary>The sender's user name, or the name that a sender without an account has typed.</summary>
    public string Username => TextAt(1);
    public string Name => IsFromAccount ? TextAt(2) : Username;

    /// <summary>Whether the sender was signed in. If not, the name can be a false one.</summary>
    public bool IsFromAccount => TextAt(2) != "";
    public string Phone => IsErrorReport ? "" : TextAt(3);
    public string Email => IsErrorReport ? "" : TextAt(4);
    public string Message => TextAt(5);
    public string SentAt => TextAt(6);

    /// <summary>The question that the message is about, with the values that the sender saw; null if the message is about no question.</summary>
    public PickedQuestion? Question =>
        TextAt(7) == "" ? null : new(NumberAt(7), 1, TextAt(9) == "" ? "" : $"{TextAt(9)}!{TextAt(8)}", TextAt(10));
    public bool IsErrorReport => StartsLikeErrorReport(Message);

    /// <summary>Puts a blank before a user's text that begins like an error report, so that nobody mistakes the text for a report.</summary>
    public static string MarkAsPersonal(string text) => StartsLikeErrorReport(text) ? " " + text : text;

    public static bool StartsLikeErrorReport(string text) =>
        text.StartsWith(ErrorReportPrefix, StringComparison.Ordinal) || text.StartsWith(QuestionReportPrefix, StringComparison.Ordinal);
}
