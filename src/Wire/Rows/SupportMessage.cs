namespace Vantoq.Wire;

/// <summary>
/// A message to those who look after the school: from a person, or an error that a screen has reported. The newest come first
/// (<see cref="SupportTables.General"/>).
/// </summary>
public sealed class SupportMessage(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "id,name,displayname,phonenumber,email,msg,createddate,qusnumber,qusstate,qusvariables,qusanswertype";

    /// <summary>How the text begins when a program reports an error by itself.</summary>
    public const string FaultBeginning = "Device Model + ",
        QuestionFaultBeginning = "QusProblem: ";

    /// <summary>The user name, or what somebody without an account has called himself.</summary>
    public string Username => Text(1);
    public string Name => IsFromAccount ? Text(2) : Username;

    /// <summary>Otherwise anybody can have written it, under any name.</summary>
    public bool IsFromAccount => Text(2) != "";
    public string Phone => IsFault ? "" : Text(3);
    public string Email => IsFault ? "" : Text(4);
    public string Message => Text(5);
    public string At => Text(6);

    /// <summary>The question that it is about, as its writer has seen it.</summary>
    public ExamPick? Question => Text(7) == "" ? null : new(Number(7), 1, Text(9) == "" ? "" : $"{Text(9)}!{Text(8)}", Text(10));
    public bool IsFault => IsOfFault(Message);

    /// <summary>Marks a person's text that quotes a reported error from its first word on with a blank before it, so that it isn't taken for one.</summary>
    public static string FromPerson(string text) => IsOfFault(text) ? " " + text : text;

    public static bool IsOfFault(string text) =>
        text.StartsWith(FaultBeginning, StringComparison.Ordinal) || text.StartsWith(QuestionFaultBeginning, StringComparison.Ordinal);
}
