namespace Vantoq.Server;

/// <summary>Exams of every teacher for each grade it teaches: past, running, ahead, stopped and not yet handed out.</summary>
sealed class DemonstrationExams(Database db, Dictionary<int, List<AnswerEntry>> answers, DateTime now)
{
    const int Lessons = 4,
        Questions = 10;
    readonly Random chance = new(0);

    public void Add(List<ExamEntry> exams)
    {
        var taught = db.Read(
            $"""
            SELECT a.id, a.school_id, c.grade FROM accounts a JOIN staff_classes s ON s.account_id = a.id JOIN classes c ON c.id = s.class_id
            WHERE a.type = {AccountType.Teacher} GROUP BY a.id, c.grade ORDER BY a.id, c.grade
            """
        );
        foreach (var group in taught)
        {
            var answered = answers.Keys.Select(number => (long)number);
            var lessons = db.Numbers(
                $"""
                SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id JOIN questions q ON q.lesson_id = l.id
                WHERE u.grade = {group.Number(2)} AND l.state = {PublishState.Published} AND q.number IN {answered}
                GROUP BY l.id ORDER BY u.number, l.number
                """
            );
            if (lessons.Count > 0)
                foreach (var entry in exams)
                    Add(entry, group, [.. lessons.OrderBy(_ => chance.Next()).Take(Lessons).Order()]);
        }
    }

    void Add(ExamEntry entry, Row group, List<long> lessons)
    {
        // pupils' answers are taken from recorded ones, so only questions that have some are chosen, from one lesson after the other
        var picks = db.Read($"SELECT number, lesson_id FROM questions WHERE lesson_id IN {lessons} ORDER BY lesson_id, id")
            .Where(question => answers.ContainsKey((int)question.Number(0)))
            .DistinctBy(question => question.Number(0))
            .GroupBy(question => question.Number(1), question => (int)question.Number(0))
            .SelectMany(lesson => lesson.OrderBy(_ => chance.Next()).Index())
            .OrderBy(question => question.Index)
            .Take(Questions)
            .Select(question => question.Item)
            .Select(number => new ExamPick(number, Mark: 1, answers[number][0].Values, Methods: ""))
            .ToList();
        var settings = (entry.Settings ?? [])
            .Aggregate(ExamSettings.Default, (changed, setting) => changed.With(setting.Key, setting.Value))
            .With(ExamOption.QusCount, picks.Count)
            .With(ExamOption.DisplaySameQus, 1);
        var starts = Time(entry.From);
        var id = db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, status, name, grade, starts, ends, settings)
            VALUES ({group.Number(0)}, {group.Number(1)}, {ExamStatus.Draft}, '', {group.Number(2)}, {starts}, {starts}, '')
            """
        );
        var classes = db.Numbers(
            $"SELECT id FROM classes WHERE grade = {group.Number(2)} AND id IN (SELECT class_id FROM staff_classes WHERE account_id = {group.Number(0)})"
        );
        var half = picks.Count / 2;
        var content = new ExamContent(entry.Name.Ar, entry.Type, (int)group.Number(2), starts, Time(entry.To ?? entry.From), settings)
        {
            OpenStart = entry.To == null,
            OpenEnd = entry.To == null,
            Lessons = lessons,
            Levels = [1, 2, 3, 4],
            Classes = classes,
            Sections = [new(0, "1", picks[..half]), new(1, "2", picks[half..])],
        };
        ExamRecords.Store(db, id, content, withSections: true);
        db.Run(
            $"""
            UPDATE exams SET status = {entry.Status}, english_name = {entry.Name.En}, opened = iif({entry.Status} = {ExamStatus.Draft}, NULL, starts),
                stopped = iif({entry.Status} = {ExamStatus.Stopped}, {now}, NULL) WHERE id = {id}
            """
        );
        if (entry.Taken)
            foreach (var (place, pupil) in db.Numbers($"SELECT pupil_id FROM {Membership.OfOpenExams} WHERE exam_id = {id}").Index())
                if (place % 5 != 3)
                    Take(Exam.Find(db, id)!, pupil, starts.AddMinutes(5 + place));
    }

    DateTime Time(int hours) => now.Date.AddHours(now.Hour + hours);

    void Take(Exam exam, long pupil, DateTime at)
    {
        new ExamAttempts(db, exam, pupil, at).Begin();
        var asked = new ExamAttempts(db, exam, pupil, at).Questions(chance);
        var given = DemonstrationSchool
            .Answer([.. asked.Select(question => question.Number)], answers, DemonstrationSchool.AbilityOf(pupil), chance)
            .ConvertAll(answer => answer.InExam(mark: 1, isFlagged: false));
        var right = given.Count(answer => answer.IsRight);
        var grade = (int)db.Number($"SELECT grade FROM exams WHERE id = {exam.Id}");
        var run = new PracticeRecord(
            pupil,
            PracticeType.Exam,
            grade,
            Score: right,
            given.Count,
            right,
            Seconds: chance.Next(300, 1500),
            exam.Id
        )
        {
            Answers = given,
        };
        var attempts = new ExamAttempts(db, exam, pupil, at.AddSeconds(run.Seconds));
        attempts.HandIn(new(run, Lessons: [], Hash: "demonstration"), attempts.Newest);
    }
}
