/*
 * Builds a past for the demonstration school that ends at the given time. The steps of Fill depend
 * on their order: practice needs the pupils' rows, last logins are taken from stored practices,
 * and events look up their creator's account. For each week, AddWeekOfPractice gets a grade's
 * lessons from FindLessonsWithAnswers and lets GenerateAnswers draw recorded answers to suit each
 * pupil's ability. The curriculum must be imported before, since lessons and questions are read
 * from the database.
 */
namespace Vantoq.Server;

/// <summary>Fills the demonstration school, which new users see first, with people, some weeks of practice, exams and events.</summary>
static class DemonstrationSchool
{
    /// <summary>
    /// WeekCount leaves out the current week, so the loop in Fill runs five times, from 4 down to
    /// 0.
    /// </summary>
    const int WeekCount = 4,
        PractisedLessonCount = 6;

    public static void Fill(Database db, SchoolEntry schoolEntry, Dictionary<int, List<AnswerEntry>> answersByQuestionId, DateTime now)
    {
        new DemonstrationPeople(db, schoolEntry, now.AddDays(-7 * WeekCount)).AddAll();
        // the first weeks are a single period: if levels changed every week, the pupils would be spread over too many levels to compete in groups
        DateTime thisWeek = now.Date.AddDays(-(int)now.DayOfWeek),
            lastWeek = thisWeek.AddDays(-7);
        // Weeks start on Sunday, where DayOfWeek is 0; on a Wednesday, three days are subtracted.
        // This period covers the three weeks with weeksAgo 4, 3 and 2.
        db.Execute($"INSERT INTO periods (starts, ends, runs) VALUES ({thisWeek.AddDays(-7 * WeekCount)}, {lastWeek}, 1)");
        for (int weeksAgo = WeekCount; weeksAgo >= 0; weeksAgo--)
        {
            // Last week and the current week lie after the period inserted above, so theirs are
            // ensured here, before their practice is added.
            if (weeksAgo < 2)
                Periods.EnsureCurrent(db, weeksAgo == 0 ? now : lastWeek);
            // The fixed seed for each week makes the same pupils and lessons lead to the same
            // draws.
            AddWeekOfPractice(
                db,
                answersByQuestionId,
                thisWeek.AddDays(-7 * weeksAgo),
                latestTime: weeksAgo == 0 ? now : thisWeek,
                new Random(weeksAgo)
            );
        }
        new DemonstrationExams(db, answersByQuestionId, now).AddForAllTeachers(schoolEntry.Exams);
        // Accounts without any practice get NULL, as max finds no row for them.
        db.Execute($"UPDATE accounts SET last_login = (SELECT max(at) FROM practices WHERE pupil_id = accounts.id)");
        foreach (var eventEntry in schoolEntry.Events)
            AddEvent(db, eventEntry, now);
    }

    static void AddEvent(Database db, EventEntry eventEntry, DateTime now)
    {
        // Drops the minutes, so that events start and end on the hour: at 10:40, 3 becomes 13:00,
        // and 20 becomes 6:00 the next day.
        DateTime ToTime(int hoursFromNow) => now.Date.AddHours(now.Hour + hoursFromNow);
        var id = db.Insert(
            $"""
            INSERT INTO events (account_id, school_id, name, english_name, starts, ends, picture)
            SELECT id, school_id, {eventEntry.Name.Ar}, {eventEntry.Name.En}, {ToTime(eventEntry.From)}, {ToTime(
                eventEntry.To
            )}, {eventEntry.Picture} FROM accounts
            WHERE username = {eventEntry.By}
            """
        );
        // Without grades, the first condition is true for every class, and the empty list only
        // completes the IN.
        db.Execute(
            $"INSERT INTO event_classes (event_id, class_id) SELECT {id}, id FROM classes WHERE {eventEntry.Grades == null} OR grade IN {eventEntry.Grades ?? []}"
        );
    }

    /// <summary>The share of questions that a pupil of the demonstration school answers right: from 0.55 to 0.91, depending on its id.</summary>
    public static double AbilityOf(long pupilId) => 0.55 + pupilId * 7 % 10 / 25.0;

    /// <summary>Adds a week in which most pupils practise some lessons after school. Better pupils give more right answers.</summary>
    static void AddWeekOfPractice(
        Database db,
        Dictionary<int, List<AnswerEntry>> answersByQuestionId,
        DateTime weekStart,
        DateTime latestTime,
        Random random
    )
    {
        // Pupils of the same grade share one list, so the lessons are looked up once per grade and
        // week.
        var lessonsByGrade = new Dictionary<long, List<(long Id, long[] QuestionIds)>>();
        // Staff and parents have rows in this table too, but neither a class nor a parent, so they
        // are left out.
        foreach (var pupil in db.Query($"SELECT id, grade FROM pupils WHERE class_id IS NOT NULL OR parent_id IS NOT NULL"))
        {
            // For id 3, 21 % 10 is 1, and 1 / 25.0 adds 0.04: an ability of 0.59.
            var ability = AbilityOf(pupil.NumberAt(0));
            if (!lessonsByGrade.TryGetValue(pupil.NumberAt(1), out var practisedLessons))
                lessonsByGrade[pupil.NumberAt(1)] = practisedLessons = FindLessonsWithAnswers(pupil.NumberAt(1), db, answersByQuestionId);
            foreach (var (lessonId, questionIds) in practisedLessons)
            {
                if (random.NextDouble() < 0.3)
                    continue;
                // GetItems may pick a question repeatedly, so a lesson with fewer than five
                // questions also gives five answers. It throws if there are none.
                var givenAnswers = GenerateAnswers(random.GetItems(questionIds, 5), answersByQuestionId, ability, random);
                var rightCount = givenAnswers.Count(answer => answer.IsRight);
                var plannedTime = weekStart.AddDays(random.Next(7)).AddHours(14).AddMinutes(random.Next(360));
                // With four of five answers right, the score is 5 * 4 = 20.
                var practice = new PracticeRecord(
                    pupil.NumberAt(0),
                    PracticeType.Lesson,
                    (int)pupil.NumberAt(1),
                    Score: givenAnswers.Count * rightCount,
                    givenAnswers.Count,
                    rightCount,
                    DurationSeconds: random.Next(60, 400)
                )
                {
                    Answers = givenAnswers,
                };
                // Only the current week can have planned times that are still to come. These are
                // spread evenly between the week's start and now.
                var finishedAt = plannedTime < latestTime ? plannedTime : weekStart + (latestTime - weekStart) * random.NextDouble();
                new PracticeResult(practice, [lessonId], Hash: $"{weekStart:yyyyMMdd}-{lessonId}").Store(db, finishedAt);
            }
        }
    }

    /// <summary>Returns the first lessons of a grade that have questions with recorded answers, together with these questions.</summary>
    static List<(long Id, long[] QuestionIds)> FindLessonsWithAnswers(
        long grade,
        Database db,
        Dictionary<int, List<AnswerEntry>> answersByQuestionId
    )
    {
        var lessonIds = db.QueryNumberList(
            $"""
            SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id
            WHERE u.grade = {grade} AND l.kind = {LessonKind.Lesson} AND l.state = {PublishState.Published} ORDER BY u.number, l.number
            """
        );
        // The query is lazy: once six lessons have been found, no further lesson's questions are
        // read. A grade may have fewer, or none.
        return
        [
            .. lessonIds
                .Select(lessonId => (lessonId, Asked: QuestionsWithAnswers(lessonId)))
                .Where(lesson => lesson.Asked.Length > 0)
                .Take(PractisedLessonCount),
        ];

        long[] QuestionsWithAnswers(long lessonId) =>
            [
                .. db.QueryNumberList($"SELECT number FROM questions WHERE lesson_id = {lessonId}")
                    .Where(number => answersByQuestionId.ContainsKey((int)number)),
            ];
    }

    /// <summary>
    /// Returns one answer per id, in the same order. Each id needs an entry with at least one
    /// recorded answer, otherwise this throws.
    /// </summary>
    public static List<AnsweredQuestion> GenerateAnswers(
        long[] questionIds,
        Dictionary<int, List<AnswerEntry>> answersByQuestionId,
        double ability,
        Random random
    ) =>
        [
            .. questionIds.Select(questionId =>
            {
                // With an ability of 0.75, a draw of 0.6 gives a right answer and 0.8 a wrong one.
                var (recordedAnswer, isRight) = (
                    random.GetItems(answersByQuestionId[(int)questionId].ToArray(), 1)[0],
                    random.NextDouble() < ability
                );
                return new AnsweredQuestion(
                    (int)questionId,
                    recordedAnswer.Values,
                    isRight ? recordedAnswer.Right : recordedAnswer.Wrong,
                    recordedAnswer.Right,
                    isRight,
                    recordedAnswer.Method
                );
            }),
        ];
}
