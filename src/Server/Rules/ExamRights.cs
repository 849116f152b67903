namespace Vantoq.Server;

/// <summary>What somebody may do with an exam. Each level includes those before it.</summary>
enum ExamAccessLevel
{
    None,

    /// <summary>Read the results of one's own pupils.</summary>
    SeeOwnPupils,

    /// <summary>See everything, announce marks and answers, give more time, stop the exam and copy it.</summary>
    Manage,

    /// <summary>Change, start and delete the exam.</summary>
    Edit,
}

/// <summary>
/// Who may do what with an exam. Its author may do everything, and supervisors and administrators manage all exams of their school. If the author
/// has left, a teacher who now teaches all of the exam's pupils manages the exam, and one who teaches some of them sees their results. The same
/// goes for a teacher who has taken over pupils from the author.
/// </summary>
static class ExamRights
{
    public static readonly AccessRule CanSee = CreateRule("sees", ExamAccessLevel.SeeOwnPupils),
        CanManage = CreateRule("leads", ExamAccessLevel.Manage),
        CanEdit = CreateRule("has made", ExamAccessLevel.Edit);

    static AccessRule CreateRule(string verb, ExamAccessLevel minimum) =>
        AllowedCallers.SchoolStaff.And($"about an exam that one {verb}", r => AccessLevelOf(r, r.NumberOf("ExamID")) >= minimum);

    public static void Enforce(Request r, long examId, ExamAccessLevel minimum)
    {
        if (!AllowedCallers.SchoolStaff.Allows(r) || AccessLevelOf(r, examId) < minimum)
            throw new RequestRefusedException(RefusalReasons.NotAllowed);
    }

    public static ExamAccessLevel AccessLevelOf(Request r, long examId)
    {
        if (r.Db.QueryFirst($"SELECT account_id, school_id FROM exams WHERE id = {examId}") is not { } examRow)
            return ExamAccessLevel.None;
        if (examRow.NumberAt(0) == r.Me.Id)
            return ExamAccessLevel.Edit;
        if (examRow.NumberAt(1) != r.Me.SchoolId)
            return ExamAccessLevel.None;
        if (r.Me.Type >= AccountType.Supervisor)
            return ExamAccessLevel.Manage;
        var mayHaveTakenOver =
            r.Me.Type == AccountType.Teacher
            && r.Db.Exists(
                $"SELECT 1 FROM exams e JOIN accounts a ON a.id = e.account_id WHERE e.id = {examId} AND {TakenOverCondition(r)}"
            );
        return mayHaveTakenOver ? AccessToFormerTeachersExam(r, examId) : ExamAccessLevel.None;
    }

    /// <summary>
    /// An SQL condition for an exam e and its author a: whether the author's account is blocked, or the caller has taken over pupils from the author.
    /// Drafts don't count.
    /// </summary>
    static FormattableString TakenOverCondition(Request r) =>
        $"e.status <> {ExamStatus.Draft} AND (NOT a.active OR a.type = {AccountType.Teacher} AND {Membership.PupilsTakenOverCondition(r.Me.Id)})";

    /// <summary>Returns the ids of other authors' exams in which the caller may see the results of at least some pupils.</summary>
    public static List<long> ExamIdsOfOthers(Request r)
    {
        var examIds = r.Db.QueryNumberList(
            $"""
            SELECT e.id FROM exams e JOIN accounts a ON a.id = e.account_id
            WHERE e.school_id = {r.Me.SchoolId} AND a.id <> {r.Me.Id} AND ({r.Me.Type} >= {AccountType.Supervisor} OR {TakenOverCondition(
                r
            )})
            """
        );
        return examIds.FindAll(examId => AccessLevelOf(r, examId) != ExamAccessLevel.None);
    }

    /// <summary>
    /// Returns what a teacher may do with a former teacher's exam: manage the exam if the caller now teaches all of its pupils, or see the results of
    /// those pupils whom the caller teaches. Pupils who have left the school don't count.
    /// </summary>
    static ExamAccessLevel AccessToFormerTeachersExam(Request r, long examId)
    {
        var pupilCounts = r.Db.QueryFirst(
            $"""
            SELECT count(*), sum(pupil_id IN {Membership.PupilsTaughtBy(r.Me.Id)}) FROM {Membership.PupilsOfExam(examId)}
            WHERE pupil_id IN (SELECT pupil_id FROM {Membership.ActiveToday})
            """
        )!;
        return pupilCounts.NumberAt(1) == 0 ? ExamAccessLevel.None
            : pupilCounts.NumberAt(1) < pupilCounts.NumberAt(0) ? ExamAccessLevel.SeeOwnPupils
            : ExamAccessLevel.Manage;
    }

    /// <summary>An SQL condition for a column with pupils' ids: whether the caller may see their results in the exam.</summary>
    public static FormattableString VisiblePupilCondition(Request r, long examId, FormattableString pupilColumn) =>
        AccessLevelOf(r, examId) >= ExamAccessLevel.Manage
            ? (FormattableString)$"1"
            : $"{pupilColumn} IN {Membership.PupilsTaughtBy(r.Me.Id)}";

    public static bool CanSeePupil(Request r, long examId, long pupilId) =>
        AccessLevelOf(r, examId) is var level
        && (
            level >= ExamAccessLevel.Manage
            || level == ExamAccessLevel.SeeOwnPupils
                && r.Db.Exists($"SELECT 1 FROM {Membership.PupilsTaughtBy(r.Me.Id)} WHERE pupil_id = {pupilId}")
        );
}
