namespace Vantoq.App;

/// <summary>Exams that staff's program marks again.</summary>
public static partial class ExamController
{
    /// <summary>Answers of some attempts that a pupil's program has called right, and that weren't marked again yet.</summary>
    /// <param name="isWished">Also those that were left alone.</param>
    /// <param name="attempt">Only those of one attempt, also where another version has drawn the questions.</param>
    public static void TryToGetAnswersToMark(AS_AccountInfo accountInfo, string examId, ReplyRows results, Action<string>? callback,
        string? phpScriptsLocation = null, bool isWished = false, string attempt = "")
        => Rows(ExamForms.ToMarkAgain, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId), ("Program", ProgramVersion.Installed), ("IsWished", isWished ? "1" : ""), ("Attempt", attempt));
    public static void TryToAddFindings(string examId, IEnumerable<(AnswerToMarkRow Answer, Finding Finding)> findings, Action<string>? callback,
        string? phpScriptsLocation = null)
        => new Request(ExamForms.AddFindings, ("ExamID", examId), ("Findings", ValueList.Rows(findings.Select(one
            => ValueList.Row(one.Answer.Attempt, one.Answer.Place, (int)one.Finding))))) { Base = phpScriptsLocation }.Do(Command.Add, callback);

    /// <summary>What was found, attempt by attempt.</summary>
    public static void TryToGetFindings(AS_AccountInfo accountInfo, string examId, ReplyRows results, Action<string>? callback,
        string? phpScriptsLocation = null)
        => Rows(ExamForms.MarkedAgain, accountInfo, results, callback, phpScriptsLocation, ("ExamID", examId), ("Program", ProgramVersion.Installed));
    /// <summary>Lets the mark count that was found, or again the one that was sent.</summary>
    public static void TryToChooseMark(string examId, string attempt, bool isFound, Action<string>? callback, string? phpScriptsLocation = null)
        => new Request(ExamForms.ChooseMark, ("ExamID", examId), ("Attempt", attempt), ("IsFound", isFound ? "1" : "0")) { Base = phpScriptsLocation }
            .Do(Command.Add, callback);
}
