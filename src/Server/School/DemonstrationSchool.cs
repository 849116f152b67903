namespace Vantoq.Server;

/// <summary>The school that a new user meets, with some weeks of practising behind it.</summary>
static class DemonstrationSchool
{
    const int Weeks = 4,
        LessonsSoFar = 6;

    public static void Fill(Database db, SchoolEntry entry, Dictionary<int, List<AnswerEntry>> answers, DateTime now)
    {
        new DemonstrationPeople(db, entry, now.AddDays(-7 * Weeks)).Add();
        // the first weeks count as one period, so that the changes of levels leave groups to compete in
        DateTime thisWeek = now.Date.AddDays(-(int)now.DayOfWeek),
            lastWeek = thisWeek.AddDays(-7);
        db.Run($"INSERT INTO periods (starts, ends, runs) VALUES ({thisWeek.AddDays(-7 * Weeks)}, {lastWeek}, 1)");
        for (int week = Weeks; week >= 0; week--)
        {
            if (week < 2)
                Periods.Keep(db, week == 0 ? now : lastWeek);
            Practise(db, answers, thisWeek.AddDays(-7 * week), until: week == 0 ? now : thisWeek, new Random(week));
        }
        new DemonstrationExams(db, answers, now).Add(entry.Exams);
        db.Run($"UPDATE accounts SET last_login = (SELECT max(at) FROM practices WHERE pupil_id = accounts.id)");
        foreach (var one in entry.Events)
            AddEvent(db, one, now);
    }

    static void AddEvent(Database db, EventEntry entry, DateTime now)
    {
        DateTime Time(int hours) => now.Date.AddHours(now.Hour + hours);
        var id = db.Insert(
            $"""
            INSERT INTO events (account_id, school_id, name, english_name, starts, ends, picture)
            SELECT id, school_id, {entry.Name.Ar}, {entry.Name.En}, {Time(entry.From)}, {Time(entry.To)}, {entry.Picture} FROM accounts
            WHERE username = {entry.By}
            """
        );
        db.Run(
            $"INSERT INTO event_classes (event_id, class_id) SELECT {id}, id FROM classes WHERE {entry.Grades == null} OR grade IN {entry.Grades ?? []}"
        );
    }

    public static double AbilityOf(long pupil) => 0.55 + pupil * 7 % 10 / 25.0;

    /// <summary>A week in which most pupils practise some lessons after school, each as well as it can.</summary>
    static void Practise(Database db, Dictionary<int, List<AnswerEntry>> answers, DateTime week, DateTime until, Random chance)
    {
        var lessons = new Dictionary<long, List<(long Id, long[] Asked)>>();
        foreach (var pupil in db.Read($"SELECT id, grade FROM pupils WHERE class_id IS NOT NULL OR parent_id IS NOT NULL"))
        {
            var ability = AbilityOf(pupil.Number(0));
            if (!lessons.TryGetValue(pupil.Number(1), out var practised))
                lessons[pupil.Number(1)] = practised = LessonsOf(pupil.Number(1), db, answers);
            foreach (var (lesson, asked) in practised)
            {
                if (chance.NextDouble() < 0.3)
                    continue;
                var given = Answer(chance.GetItems(asked, 5), answers, ability, chance);
                var right = given.Count(answer => answer.IsRight);
                var at = week.AddDays(chance.Next(7)).AddHours(14).AddMinutes(chance.Next(360));
                var run = new PracticeRecord(
                    pupil.Number(0),
                    PracticeType.Lesson,
                    (int)pupil.Number(1),
                    Score: given.Count * right,
                    given.Count,
                    right,
                    Seconds: chance.Next(60, 400)
                )
                {
                    Answers = given,
                };
                var ended = at < until ? at : week + (until - week) * chance.NextDouble();
                new PracticeResult(run, [lesson], Hash: $"{week:yyyyMMdd}-{lesson}").Store(db, ended);
            }
        }
    }

    /// <summary>The grade's first lessons to whose questions answers are recorded, with these questions.</summary>
    static List<(long Id, long[] Asked)> LessonsOf(long grade, Database db, Dictionary<int, List<AnswerEntry>> answers)
    {
        var lessons = db.Numbers(
            $"""
            SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE u.grade = {grade} AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published} ORDER BY u.number, l.number
            """
        );
        return [.. lessons.Select(lesson => (lesson, Asked: Answered(lesson))).Where(lesson => lesson.Asked.Length > 0).Take(LessonsSoFar)];

        long[] Answered(long lesson) =>
            [.. db.Numbers($"SELECT number FROM questions WHERE lesson_id = {lesson}").Where(number => answers.ContainsKey((int)number))];
    }

    public static List<AnsweredQuestion> Answer(
        long[] questions,
        Dictionary<int, List<AnswerEntry>> answers,
        double ability,
        Random chance
    ) =>
        [
            .. questions.Select(number =>
            {
                var (answer, right) = (chance.GetItems(answers[(int)number].ToArray(), 1)[0], chance.NextDouble() < ability);
                return new AnsweredQuestion(
                    (int)number,
                    answer.Values,
                    right ? answer.Right : answer.Wrong,
                    answer.Right,
                    right,
                    answer.Method
                );
            }),
        ];
}
