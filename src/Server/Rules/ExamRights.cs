namespace Vantoq.Server;

/// <summary>What somebody may do with an exam. Each right holds those before it.</summary>
enum ExamRight
{
    None,

    /// <summary>Reads how the own pupils did.</summary>
    SeesOwnPupils,

    /// <summary>Sees all of it, announces marks and answers, gives more time, stops and copies it.</summary>
    Leads,

    /// <summary>Changes, starts and deletes it.</summary>
    Makes,
}

/// <summary>
/// An exam belongs to whoever made it, and stays with the school: those who lead the school lead its exams. What a teacher who has left gave to pupils
/// is led by the teacher who has all of them today; where she has some of them, she sees these. The same holds for what was open when she took over the
/// pupils from a teacher who has other classes since.
/// </summary>
static class ExamRights
{
    public static readonly AccessRule Sees = May("sees", ExamRight.SeesOwnPupils),
        Leads = May("leads", ExamRight.Leads),
        Makes = May("has made", ExamRight.Makes);

    static AccessRule May(string does, ExamRight right) =>
        Who.SchoolStaff.And($"about an exam that one {does}", r => Of(r, r.Number("ExamID")) >= right);

    public static void Check(Request r, long exam, ExamRight right)
    {
        if (!Who.SchoolStaff.Allows(r) || Of(r, exam) < right)
            throw new Refusal(Reasons.NotAllowed);
    }

    public static ExamRight Of(Request r, long exam)
    {
        if (r.Db.First($"SELECT account_id, school_id FROM exams WHERE id = {exam}") is not { } known)
            return ExamRight.None;
        if (known.Number(0) == r.Me.Id)
            return ExamRight.Makes;
        if (known.Number(1) != r.Me.School)
            return ExamRight.None;
        if (r.Me.Type >= AccountType.Supervisor)
            return ExamRight.Leads;
        var isLeftToReader =
            r.Me.Type == AccountType.Teacher
            && r.Db.Any($"SELECT 1 FROM exams e JOIN accounts a ON a.id = e.account_id WHERE e.id = {exam} AND {IsLeftTo(r)}");
        return isLeftToReader ? OfFormerTeacher(r, exam) : ExamRight.None;
    }

    /// <summary>A condition for an exam e and its maker a.</summary>
    static FormattableString IsLeftTo(Request r) =>
        $"e.status <> {ExamStatus.Draft} AND (NOT a.active OR a.type = {AccountType.Teacher} AND {Membership.IsTakenOverBy(r.Me.Id)})";

    /// <summary>The exams of others in which this reader sees pupils.</summary>
    public static List<long> OfOthers(Request r)
    {
        var exams = r.Db.Numbers(
            $"""
            SELECT e.id FROM exams e JOIN accounts a ON a.id = e.account_id
            WHERE e.school_id = {r.Me.School} AND a.id <> {r.Me.Id} AND ({r.Me.Type} >= {AccountType.Supervisor} OR {IsLeftTo(r)})
            """
        );
        return exams.FindAll(exam => Of(r, exam) != ExamRight.None);
    }

    /// <summary>
    /// What a teacher may do with the exam of one who taught its pupils before: that depends on how many of them the reader teaches today. Pupils who have left
    /// the school have no teacher there, and don't count.
    /// </summary>
    static ExamRight OfFormerTeacher(Request r, long exam)
    {
        var pupils = r.Db.First(
            $"""
            SELECT count(*), sum(pupil_id IN {Membership.PupilsOf(r.Me.Id)}) FROM {Membership.OfExam(exam)}
            WHERE pupil_id IN (SELECT pupil_id FROM {Membership.Today})
            """
        )!;
        return pupils.Number(1) == 0 ? ExamRight.None
            : pupils.Number(1) < pupils.Number(0) ? ExamRight.SeesOwnPupils
            : ExamRight.Leads;
    }

    /// <summary>A condition for a column that names pupils: whether this reader sees them in the exam.</summary>
    public static FormattableString Seen(Request r, long exam, FormattableString pupil) =>
        Of(r, exam) >= ExamRight.Leads ? (FormattableString)$"1" : $"{pupil} IN {Membership.PupilsOf(r.Me.Id)}";

    public static bool SeesPupil(Request r, long exam, long pupil) =>
        Of(r, exam) is var right
        && (
            right >= ExamRight.Leads
            || right == ExamRight.SeesOwnPupils && r.Db.Any($"SELECT 1 FROM {Membership.PupilsOf(r.Me.Id)} WHERE pupil_id = {pupil}")
        );
}
