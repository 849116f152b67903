/*
 * Turns a list of exam entries into stored exams, one set for each pair of teacher and taught
 * grade, with lessons and questions picked at random from those that have recorded answers.
 * AddForAllTeachers picks the lessons and calls AddExam, which stores the exam, gives it its
 * status and, for entries marked as taken, lets TakeExam begin and hand in an attempt for about
 * four pupils in five. All steps draw from one shared random generator, so the order of the calls
 * and of the query rows decides what is picked. Units, lessons, questions, classes and teachers
 * must already be in the database.
 */
namespace Vantoq.Server;

/// <summary>
/// Creates the demonstration school's exams for every teacher and each of its grades: past, running, future, stopped and draft ones.
/// </summary>
sealed class DemonstrationExams(Database db, Dictionary<int, List<AnswerEntry>> answersByQuestionId, DateTime now)
{
    /// <summary>
    /// These are upper limits. As lessons take turns in giving questions, four lessons with enough
    /// of them give 3, 3, 2 and 2. An exam gets fewer than ten if its lessons run out.
    /// </summary>
    const int LessonsPerExam = 4,
        QuestionsPerExam = 10;
    /// <summary>
    /// The fixed seed makes a run repeatable: the same data, read in the same order, leads to the
    /// same lessons, questions, answers and durations.
    /// </summary>
    readonly Random random = new(0);

    /// <summary>
    /// The grouping by teacher and grade means that a teacher with two classes in one grade gets
    /// the exams once, for both classes together.
    /// </summary>
    public void AddForAllTeachers(List<ExamEntry> exams)
    {
        var taughtGrades = db.Query(
            $"""
            SELECT a.id, a.school_id, c.grade FROM accounts a JOIN staff_classes s ON s.account_id = a.id JOIN classes c ON c.id = s.class_id
            WHERE a.type = {AccountType.Teacher} GROUP BY a.id, c.grade ORDER BY a.id, c.grade
            """
        );
        // columns: 0 the teacher's id, 1 the school's id, 2 a grade that the teacher teaches
        foreach (var taughtGrade in taughtGrades)
        {
            var questionIdsWithAnswers = answersByQuestionId.Keys.Select(questionId => (long)questionId);
            var lessonIds = db.QueryNumberList(
                $"""
                SELECT l.id FROM lessons l JOIN units u ON u.id = l.unit_id JOIN questions q ON q.lesson_id = l.id
                WHERE u.grade = {taughtGrade.NumberAt(2)} AND l.state = {PublishState.Published} AND q.number IN {questionIdsWithAnswers}
                GROUP BY l.id ORDER BY u.number, l.number
                """
            );
            // A grade whose published lessons have no question with recorded answers gets no
            // exams. The lessons are drawn anew for each exam.
            if (lessonIds.Count > 0)
                foreach (var examEntry in exams)
                    AddExam(examEntry, taughtGrade, [.. lessonIds.OrderBy(_ => random.Next()).Take(LessonsPerExam).Order()]);
        }
    }

    void AddExam(ExamEntry examEntry, Row taughtGrade, List<long> lessonIds)
    {
        // chooses only questions with recorded answers, which become the pupils' answers. Every lesson gives about the same number of questions.
        var pickedQuestions = db.Query($"SELECT number, lesson_id FROM questions WHERE lesson_id IN {lessonIds} ORDER BY lesson_id, id")
            .Where(question => answersByQuestionId.ContainsKey((int)question.NumberAt(0)))
            .DistinctBy(question => question.NumberAt(0))
            .GroupBy(question => question.NumberAt(1), question => (int)question.NumberAt(0))
            .SelectMany(lesson => lesson.OrderBy(_ => random.Next()).Index())
            .OrderBy(question => question.Index)
            .Take(QuestionsPerExam)
            .Select(question => question.Item)
            .Select(questionId => new PickedQuestion(questionId, Mark: 1, answersByQuestionId[questionId][0].Values, AnswerMethods: ""))
            .ToList();
        // Both options are set after the entry's own settings, so the entry can't override them,
        // and the count matches the questions really picked.
        var settings = (examEntry.Settings ?? [])
            .Aggregate(ExamSettings.Default, (changed, setting) => changed.With(setting.Key, setting.Value))
            .With(ExamOption.QusCount, pickedQuestions.Count)
            .With(ExamOption.DisplaySameQus, 1);
        var startTime = ToTime(examEntry.From);
        // The row is first inserted as an empty draft, because storing the content needs the
        // exam's id.
        var id = db.Insert(
            $"""
            INSERT INTO exams (account_id, school_id, status, name, grade, starts, ends, settings)
            VALUES ({taughtGrade.NumberAt(0)}, {taughtGrade.NumberAt(1)}, {ExamStatus.Draft}, '', {taughtGrade.NumberAt(
                2
            )}, {startTime}, {startTime}, '')
            """
        );
        var classIds = db.QueryNumberList(
            $"SELECT id FROM classes WHERE grade = {taughtGrade.NumberAt(2)} AND id IN (SELECT class_id FROM staff_classes WHERE account_id = {taughtGrade.NumberAt(0)})"
        );
        // With an odd number, the second section gets the extra question: 7 are split into 3 and
        // 4.
        var halfCount = pickedQuestions.Count / 2;
        var content = new ExamContent(
            examEntry.Name.Ar,
            examEntry.Type,
            (int)taughtGrade.NumberAt(2),
            startTime,
            ToTime(examEntry.To ?? examEntry.From),
            settings
        )
        {
            HasOpenStart = examEntry.To == null,
            HasOpenEnd = examEntry.To == null,
            LessonIds = lessonIds,
            MasteryLevels = [1, 2, 3, 4],
            ClassIds = classIds,
            Sections = [new(0, "1", pickedQuestions[..halfCount]), new(1, "2", pickedQuestions[halfCount..])],
        };
        ExamRecords.Store(db, id, content, includesSections: true);
        // The status comes after the content. Only a draft has no opening time, and only a stopped
        // exam gets a stopping time.
        db.Execute(
            $"""
            UPDATE exams SET status = {examEntry.Status}, english_name = {examEntry.Name.En}, opened = iif({examEntry.Status} = {ExamStatus.Draft}, NULL, starts),
                stopped = iif({examEntry.Status} = {ExamStatus.Stopped}, {now}, NULL) WHERE id = {id}
            """
        );
        // Positions 3, 8, 13 and so on are skipped, so with three pupils or fewer everybody takes
        // part. Pupils begin a minute apart, the first one 5 minutes after the start.
        if (examEntry.Taken)
            foreach (
                var (position, pupilId) in db.QueryNumberList($"SELECT pupil_id FROM {Membership.PupilsOfOpenExams} WHERE exam_id = {id}")
                    .Index()
            )
                // one pupil in five doesn't take the exam
                if (position % 5 != 3)
                    TakeExam(Exam.Find(db, id)!, pupilId, startTime.AddMinutes(5 + position));
    }

    /// <summary>
    /// Minutes are dropped, so exams start and end on the hour: at 10:40, -2 gives 08:00 today and
    /// 20 gives 06:00 tomorrow.
    /// </summary>
    DateTime ToTime(int hoursFromNow) => now.Date.AddHours(now.Hour + hoursFromNow);

    void TakeExam(Exam exam, long pupilId, DateTime startTime)
    {
        // The attempt has to begin before its questions are fetched and its answers handed in.
        new ExamAttempts(db, exam, pupilId, startTime).Begin();
        var questions = new ExamAttempts(db, exam, pupilId, startTime).GetQuestions(random);
        var givenAnswers = DemonstrationSchool
            .GenerateAnswers(
                [.. questions.Select(question => question.QuestionId)],
                answersByQuestionId,
                DemonstrationSchool.AbilityOf(pupilId),
                random
            )
            .ConvertAll(answer => answer.WithExamValues(mark: 1, isFlagged: false));
        // Each question is worth one mark, so this count serves as the score, too.
        var rightCount = givenAnswers.Count(answer => answer.IsRight);
        var grade = (int)db.QueryNumber($"SELECT grade FROM exams WHERE id = {exam.Id}");
        var practice = new PracticeRecord(
            pupilId,
            PracticeType.Exam,
            grade,
            Score: rightCount,
            givenAnswers.Count,
            rightCount,
            DurationSeconds: random.Next(300, 1500),
            exam.Id
        )
        {
            Answers = givenAnswers,
        };
        // This instance gets the time at which the pupil finishes, 300 to 1499 seconds after
        // beginning, so that the hand-in agrees with the recorded duration.
        var attempts = new ExamAttempts(db, exam, pupilId, startTime.AddSeconds(practice.DurationSeconds));
        attempts.HandIn(new(practice, LessonIds: [], Hash: "demonstration"), attempts.NewestAttemptId);
    }
}
