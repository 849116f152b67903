namespace Vantoq.Server;

/// <summary>The script for a report on how the pupils of a teacher's classes practise.</summary>
static class TeachersReports
{
    public static readonly Script[] Scripts =
    [
        new(ReportEndpoints.PupilsOfTeacher, AllowedCallers.AllStaff.And(AllowedCallers.OwnerOfAccount("parentid")), GetPupilsOfTeacher),
    ];

    const int HighestMark = 10;

    /// <summary>
    /// Returns the caller's pupils and how they practise, without exams. The program drops empty fields of this reply, so missing values are sent
    /// as "-" or -1.
    /// </summary>
    static Reply GetPupilsOfTeacher(Request r)
    {
        var days = ReportDays.ForSchool(r, r.TextOf("startDate"), r.TextOf("endDate"));
        var standings = r.School.Standings.Get(r.Db, Periods.CurrentId(r.Db));
        var levels = LevelGroups.FindLevelsById(r.Db, r.IsEnglish);
        var reply = new Reply().AddSection("StudentsData");
        // the time of the last practice has a subquery of its own below, since comparing the times of all practices takes longer
        FormattableString practiceCondition =
            $"type NOT IN ({PracticeType.Exam}, {PracticeType.QuestionCheck}) AND at >= {days.FirstDay} AND at < {days.End}";
        var pupils = r.Db.Query(
            $"""
            WITH done AS (
                SELECT pupil_id, count(*) AS practices, sum(correct) AS correct, sum(questions) AS questions, sum(points) AS points
                FROM practices WHERE pupil_id IN {Membership.PupilsTaughtBy(r.Me.Id)} AND {practiceCondition} GROUP BY pupil_id)
            SELECT coalesce((SELECT l.lesson_id FROM practices t JOIN practice_lessons l ON l.practice_id = t.id
                    WHERE t.pupil_id = a.id AND t.type = {PracticeType.Lesson} ORDER BY t.at DESC LIMIT 1), -1), a.id,
                {r.LocalisedPersonName($"a")}, a.avatar,
                coalesce(d.practices, -1), coalesce((SELECT max(at) FROM practices WHERE pupil_id = a.id AND {practiceCondition}), '-'), {HighestMark},
                coalesce(CAST(round({HighestMark} * 1.0 * d.correct / max(d.questions, 1)) AS INTEGER), -1),
                {r.LocalisedName($"c")}, a.id, c.grade, iif({Accounts.CanSeeUserNames(r)}, a.username, '-'), p.mastery,
                coalesce(d.points, 0)
            FROM staff_classes s JOIN classes c ON c.id = s.class_id JOIN {Membership.ActiveToday} p ON p.class_id = c.id JOIN accounts a ON a.id = p.pupil_id
                LEFT JOIN done d ON d.pupil_id = a.id
            WHERE s.account_id = {r.Me.Id} AND c.active AND a.type = {AccountType.Pupil}
            ORDER BY c.grade, {r.LocalisedName($"c")} COLLATE numbered, a.display_name
            """
        );
        foreach (var pupil in pupils)
        {
            var level = levels.GetValueOrDefault(standings.StandingOf(pupil.NumberAt(1)).LevelId);
            reply.AddRow([.. pupil.Values, level?.Name ?? "-1", level?.Colour ?? "-1", level?.Id ?? 0]);
        }
        return reply
            .AddSection("DateAndLevelCountData")
            .AddRow(Times.FormatDay(days.FirstDay), Times.FormatDay(days.LastDay), (int)Mastery.Advanced);
    }
}
