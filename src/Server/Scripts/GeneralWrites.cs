using System.Globalization;

namespace Vantoq.Server;

/// <summary>The program names a table and its columns in a general write. Two of them are known: both begin an exam.</summary>
static class GeneralWrites
{
    public static readonly Script[] Scripts = [new(TableEndpoints.Add, Who.Any, Add), new(TableEndpoints.Edit, Who.Any, Edit)];

    static Reply Add(Request r)
    {
        if ((r.Text("tableName"), r.Text("columns")) != (ExamTables.Attempts, ExamTables.AttemptColumns))
            throw new Refusal(Reasons.NotAllowed);
        var exam = long.Parse(r.Text("vals").Split(',')[0], NumberStyles.None, CultureInfo.InvariantCulture);
        if (r.Text("vals") != ExamTables.Attempt(exam, r.Me.Id))
            throw new Refusal(Reasons.NotAllowed);
        ExamsOfPupils.Attempts(r, exam).Begin();
        return "success";
    }

    /// <summary>An exam counts as started from its first attempt on, so there is nothing left to write.</summary>
    static Reply Edit(Request r) =>
        (r.Text("tableName"), r.Text("columns"), r.Text("vals")) == (ExamTables.Exams, ExamTables.Started, "1")
        && r.Db.Any($"SELECT 1 FROM exam_attempts WHERE exam_id = {r.Number("id")} AND pupil_id = {r.Me.Id}")
            ? "success"
            : throw new Refusal(Reasons.NotAllowed);
}
