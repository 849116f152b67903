namespace Vantoq.Server;

/// <summary>How the pupils of somebody's classes practise.</summary>
static class TeachersReports
{
    public static readonly Script[] Scripts = [new(ReportEndpoints.PupilsOfTeacher, Who.Staff.And(Who.Own("parentid")), PupilsOfTeacher)];

    const int HighestMark = 10;

    /// <summary>The program drops empty fields of this reply, so missing values travel as "-" or -1. Exams have reports of their own.</summary>
    static Reply PupilsOfTeacher(Request r)
    {
        var days = ReportDays.OfSchool(r, r.Text("startDate"), r.Text("endDate"));
        var standings = r.School.Standings.In(r.Db, Periods.Current(r.Db));
        var levels = LevelGroups.All(r.Db, r.English);
        var reply = new Reply().Section("StudentsData");
        // the last practice has a look-up of its own below: to compare the times of all of them takes longer
        FormattableString counted =
            $"type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}) AND at >= {days.From} AND at < {days.End}";
        var pupils = r.Db.Read(
            $"""
            WITH done AS (
                SELECT pupil_id, count(*) AS practices, sum(correct) AS correct, sum(questions) AS questions, sum(points) AS points
                FROM practices WHERE pupil_id IN {Membership.PupilsOf(r.Me.Id)} AND {counted} GROUP BY pupil_id)
            SELECT coalesce((SELECT l.lesson_id FROM practices t JOIN practice_lessons l ON l.practice_id = t.id
                    WHERE t.pupil_id = a.id AND t.type = {PracticeType.Lesson} ORDER BY t.at DESC LIMIT 1), -1), a.id,
                {r.NameOfPerson($"a")}, a.avatar,
                coalesce(d.practices, -1), coalesce((SELECT max(at) FROM practices WHERE pupil_id = a.id AND {counted}), '-'), {HighestMark},
                coalesce(CAST(round({HighestMark} * 1.0 * d.correct / max(d.questions, 1)) AS INTEGER), -1),
                {r.NameOf($"c")}, a.id, c.grade, iif({Accounts.SeesUserNames(r)}, a.username, '-'), p.mastery,
                coalesce(d.points, 0)
            FROM staff_classes s JOIN classes c ON c.id = s.class_id JOIN {Membership.Today} p ON p.class_id = c.id JOIN accounts a ON a.id = p.pupil_id
                LEFT JOIN done d ON d.pupil_id = a.id
            WHERE s.account_id = {r.Me.Id} AND c.active AND a.type = {AccountType.Pupil}
            ORDER BY c.grade, {r.NameOf($"c")} COLLATE numbered, a.display_name
            """
        );
        foreach (var pupil in pupils)
        {
            var level = levels.GetValueOrDefault(standings.Of(pupil.Number(1)).Level);
            reply.Row([.. pupil.Values, level?.Name ?? "-1", level?.Colour ?? "-1", level?.Id ?? 0]);
        }
        return reply.Section("DateAndLevelCountData").Row(Times.Day(days.From), Times.Day(days.To), (int)Mastery.Advanced);
    }
}
