namespace Vantoq.Server;

/// <summary>Whether this request may be made by whoever makes it.</summary>
delegate bool Rule(Request request);

/// <summary>Who may call a script. The form's ids are compared with the session, never believed.</summary>
static class Who
{
    public static readonly Rule Open = _ => true;
    public static readonly Rule Any = r => r.Caller != null;
    /// <summary>Those who look after the stock of questions; the server's settings name them.</summary>
    public static readonly Rule Quality = r => Any(r) && r.School.QuestionStaff.Has(r.Me.Id, r.Me.Username);

    public static Rule Own(string account) => r => Any(r) && r.Number(account) == r.Me.Id;
    public static Rule Staff(string pupil) => r => SchoolStaff(r) && MaySee(r, r.Number(pupil));
    /// <summary>The pupil, its parent, and the staff that teaches or leads it.</summary>
    public static Rule Pupil(string pupil) => r => Any(r) && MaySee(r, r.Number(pupil));
    public static Rule ParentOf(string pupil) => r => Any(r) && r.Db.Any($"SELECT 1 FROM pupils WHERE id = {r.Number(pupil)} AND parent_id = {r.Me.Id}");
    /// <summary>Some administrators only look.</summary>
    public static readonly Rule SchoolStaff = r => Any(r) && r.Me.IsStaff && !(r.Writes && r.Me.Type == AccountType.AdministratorWithoutAdding);

    public static bool MaySee(Request r, long pupil) => pupil == r.Me.Id || r.Db.Any($"""
        SELECT 1 FROM pupils p JOIN accounts a ON a.id = p.id
        WHERE p.id = {pupil} AND (p.parent_id = {r.Me.Id}
            OR {r.Me.Type} >= {AccountType.Supervisor} AND a.school_id = {r.Me.School}
            OR {r.Me.Type} = {AccountType.Teacher} AND p.class_id IN (SELECT class_id FROM staff_classes WHERE account_id = {r.Me.Id}))
        """);
}
