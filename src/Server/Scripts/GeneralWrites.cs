using System.Globalization;

namespace Vantoq.Server;

/// <summary>
/// Answers general writes, in which the program names a table and its columns. Only two such writes are allowed, and both belong to the start of an
/// exam.
/// </summary>
static class GeneralWrites
{
    public static readonly Script[] Scripts =
    [
        new(TableEndpoints.Add, AllowedCallers.SignedIn, BeginAttempt),
        new(TableEndpoints.Edit, AllowedCallers.SignedIn, ConfirmExamHasStarted),
    ];

    static Reply BeginAttempt(Request r)
    {
        if ((r.TextOf("tableName"), r.TextOf("columns")) != (ExamTables.AttemptsTable, ExamTables.AttemptColumns))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        var examId = long.Parse(r.TextOf("vals").Split(',')[0], NumberStyles.None, CultureInfo.InvariantCulture);
        if (r.TextOf("vals") != ExamTables.AttemptValues(examId, r.Me.Id))
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
        ExamsOfPupils.AttemptsOfCaller(r, examId).Begin();
        return "success";
    }

    /// <summary>Confirms that the exam has started. Nothing is written, since the first attempt has already marked it as started.</summary>
    static Reply ConfirmExamHasStarted(Request r) =>
        (r.TextOf("tableName"), r.TextOf("columns"), r.TextOf("vals")) == (ExamTables.ExamsTable, ExamTables.StartedColumn, "1")
        && r.Db.Exists($"SELECT 1 FROM exam_attempts WHERE exam_id = {r.NumberOf("id")} AND pupil_id = {r.Me.Id}")
            ? "success"
            : throw new RequestRefusedException(RefusalReasons.NotAllowed);
}
