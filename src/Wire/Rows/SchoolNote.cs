namespace Vantoq.Wire;

/// <summary>What somebody has written to those who look after the school, or a screen has told of its fault; the newest first (<see cref="NoteTables.General"/>).</summary>
public sealed class SchoolNote(IReadOnlyList<string> fields) : ReplyRow(fields)
{
    public const string Columns = "id,name,displayname,phonenumber,email,msg,createddate,qusnumber,qusstate,qusvariables,qusanswertype";

    /// <summary>Faults begin so.</summary>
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

    /// <summary>A person may quote a fault from its first word on; a blank before it says who writes.</summary>
    public static string FromPerson(string text) => IsOfFault(text) ? " " + text : text;

    public static bool IsOfFault(string text) =>
        text.StartsWith(FaultBeginning, StringComparison.Ordinal) || text.StartsWith(QuestionFaultBeginning, StringComparison.Ordinal);
}
