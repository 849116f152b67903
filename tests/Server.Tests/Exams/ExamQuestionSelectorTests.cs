/*
 * Checks which questions ExamQuestionSelector selects at random and how it arranges questions that
 * were chosen beforehand. Most tests change a few options of the default settings, create a
 * regular set of questions and select from it with a seeded Random, so that each result can be
 * repeated. They then compare counts by difficulty, lesson or skill instead of particular
 * questions, because the selection may differ from seed to seed. Arrange is tested on its own,
 * with questions that already have sections.
 */
namespace Vantoq.Server.Tests;

/// <summary>Tests of which questions an exam asks, and in which order.</summary>
public class ExamQuestionSelectorTests
{
    /// <summary>
    /// The default has to ask 10 questions, since several tests expect that number without setting
    /// QusCount.
    /// </summary>
    static readonly ExamSettings tenQuestions = ExamSettings.Default;

    /// <summary>
    /// Folds the changes into the settings from left to right, passing what With returns on to the
    /// next change.
    /// </summary>
    static ExamSettings ChangeSettings(ExamSettings settings, params (ExamOption Option, int Value)[] changes) =>
        changes.Aggregate(settings, (changed, change) => changed.With(change.Option, change.Value));

    /// <summary>Creates questions of lessons 1 to 3. A question's number consists of its lesson, its level and an index, such as 231.</summary>
    static List<ExamQuestion> CreateQuestions(int countPerLevel = 5, params Mastery[] levels) =>
        [
            .. from lesson in Enumerable.Range(1, 3)
            from level in levels.Length > 0 ? levels : Enum.GetValues<Mastery>()
            from i in Enumerable.Range(0, countPerLevel)
            select new ExamQuestion(lesson * 100 + (int)level * 10 + i, level, lesson, SkillId: lesson),
        ];

    /// <summary>
    /// Each call gets its own Random, so its result doesn't depend on selections made before it.
    /// The seed matters only to tests that compare several papers.
    /// </summary>
    static List<ExamQuestion> SelectQuestions(ExamSettings settings, List<ExamQuestion> questions, int seed = 1) =>
        new ExamQuestionSelector(settings, new Random(seed)).SelectRandomly(questions);

    /// <summary>
    /// The expected text lists the counts in the order of the enum's values. In the third row, half
    /// of 7 is 3.5 for each of two levels, and the odd question goes to the first of them: 4 3 0 0.
    /// Levels with a share of 0 get nothing as long as the others have enough questions.
    /// </summary>
    [Theory]
    [InlineData(10, 25, 25, 25, 25, "3 3 2 2")]
    [InlineData(10, 40, 30, 20, 10, "4 3 2 1")]
    [InlineData(7, 50, 50, 0, 0, "4 3 0 0")]
    [InlineData(3, 0, 0, 1, 99, "0 0 0 3")]
    public void Difficulties_follow_their_shares(int count, int basic, int partial, int full, int advanced, string expected)
    {
        var settings = ChangeSettings(
            tenQuestions,
            (ExamOption.QusCount, count),
            (ExamOption.DefLevelRatio1, basic),
            (ExamOption.DefLevelRatio2, partial),
            (ExamOption.DefLevelRatio3, full),
            (ExamOption.DefLevelRatio4, advanced)
        );
        for (int seed = 0; seed < 20; seed++)
        {
            var drawn = SelectQuestions(settings, CreateQuestions(), seed);
            Assert.Equal(
                expected,
                string.Join(' ', Enum.GetValues<Mastery>().Select(level => drawn.Count(question => question.Difficulty == level)))
            );
            // Each level has 3 × 5 = 15 questions, so even the largest share can be met without
            // asking one twice.
            Assert.Equal(count, drawn.DistinctBy(question => question.QuestionId).Count());
        }
    }

    /// <summary>Teachers compare the marks of pupils, so their exams have to be equally difficult.</summary>
    [Fact]
    public void Pupils_get_different_questions_but_equally_many_of_each_lesson_and_difficulty()
    {
        // The seed stands for the pupil: 20 seeds give 20 papers from the same questions and
        // settings.
        var papers = Enumerable.Range(0, 20).Select(seed => SelectQuestions(tenQuestions, CreateQuestions(), seed)).ToList();
        Assert.Single(
            papers.DistinctBy(paper => string.Join(' ', paper.Select(question => (question.LessonPosition, question.Difficulty)).Order()))
        );
        // 10 questions in 3 lessons can't be split evenly, so one lesson gets a fourth. The counts
        // are sorted because the test leaves open which lesson that is.
        Assert.Equal([3, 3, 4], papers[0].CountBy(question => question.LessonPosition).Select(lesson => lesson.Value).Order());
        // At least two papers must differ in the questions themselves; the ids are sorted so that
        // another order alone isn't enough.
        Assert.True(papers.DistinctBy(paper => string.Join(' ', paper.Select(question => question.QuestionId).Order())).Count() > 1);
    }

    [Fact]
    public void Exams_with_more_lessons_than_questions_each_ask_about_other_lessons()
    {
        List<ExamQuestion> year =
        [
            .. from lesson in Enumerable.Range(1, 40) select new ExamQuestion(lesson, Mastery.Basic, lesson, lesson),
        ];
        // The third argument is all that differs between these selectors. If it had no effect, the
        // equal seeds would choose the same 10 lessons 40 times, and 30 lessons would never be
        // asked about.
        var lessons = Enumerable
            .Range(1, 40)
            .SelectMany(exam => new ExamQuestionSelector(tenQuestions, new Random(1), exam).SelectRandomly(year));
        Assert.Equal(40, lessons.DistinctBy(question => question.LessonPosition).Count());
    }

    [Fact]
    public void Questions_that_a_difficulty_lacks_come_from_the_nearest_one()
    {
        var drawn = SelectQuestions(
            ChangeSettings(
                tenQuestions,
                (ExamOption.DefLevelRatio1, 0),
                (ExamOption.DefLevelRatio2, 0),
                (ExamOption.DefLevelRatio3, 0),
                (ExamOption.DefLevelRatio4, 100)
            ),
            CreateQuestions(countPerLevel: 3, Mastery.Basic, Mastery.Full)
        );
        // Three lessons with 3 questions each make 9 of level Full, the closest to Advanced that
        // there is. They all have to be used, and only the tenth question is of level Basic.
        Assert.Equal(9, drawn.Count(question => question.Difficulty == Mastery.Full));
    }

    [Fact]
    public void Too_few_questions_are_asked_again_until_there_are_enough()
    {
        var drawn = SelectQuestions(tenQuestions, CreateQuestions()[..4]);
        Assert.Equal(10, drawn.Count);
        // Repeats are spread evenly: 4 questions fill 10 places as 3 + 3 + 2 + 2.
        Assert.All(drawn.CountBy(question => question.QuestionId), question => Assert.InRange(question.Value, 2, 3));
        // Without any questions there is nothing to repeat, so the paper stays empty instead of
        // failing or never being filled.
        Assert.Empty(SelectQuestions(tenQuestions, []));
    }

    [Fact]
    public void Every_skill_is_covered_when_the_teacher_wants_it()
    {
        // One question of skill 9 stands against 360 of the other three skills, so a selection
        // that ignores skills would nearly always miss it.
        var rare = CreateQuestions(countPerLevel: 30).Append(new ExamQuestion(999, Mastery.Advanced, 9, SkillId: 9)).ToList();
        // In the first case, skill 9 can't supply the wanted 2 questions. In the second, 4 skills
        // with 3 questions each would need 12 places, but there are only 4, just enough for one of
        // each.
        for (int seed = 0; seed < 20; seed++)
            foreach (var (count, minimumPerSkill) in new[] { (10, 2), (4, 3) })
            {
                var settings = ChangeSettings(
                    tenQuestions,
                    (ExamOption.CoverAllSkills, 1),
                    (ExamOption.MinQusPerSkills, minimumPerSkill),
                    (ExamOption.QusCount, count)
                );
                Assert.Equal(4, SelectQuestions(settings, rare, seed).DistinctBy(question => question.SkillId).Count());
            }
    }

    [Fact]
    public async Task Asking_for_more_questions_of_each_skill_than_exist_does_not_take_long()
    {
        var greedy = ChangeSettings(tenQuestions, (ExamOption.CoverAllSkills, 1), (ExamOption.MinQusPerSkills, int.MaxValue));
        // The five questions are one of each level from lesson 1 and one from lesson 2, so neither
        // skill can come near the minimum. Task.Run lets the test give up after 10 seconds, which
        // it couldn't do if the selection blocked its own thread.
        var drawing = Task.Run(() => SelectQuestions(greedy, CreateQuestions(countPerLevel: 1)[..5]));
        var drawn = await drawing.WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken);
        Assert.Equal(10, drawn.Count);
    }

    [Fact]
    public void Questions_are_ordered_by_lesson_and_then_by_difficulty_if_the_exam_wants_it()
    {
        var drawn = SelectQuestions(
            ChangeSettings(tenQuestions, (ExamOption.OrderByLessons, 1), (ExamOption.OrderBySimplicity, 1)),
            CreateQuestions()
        );
        // OrderBy keeps the order of equal elements, so the comparison holds for each paper sorted
        // by lesson and difficulty, however questions equal in both are placed.
        Assert.Equal(drawn.OrderBy(question => question.LessonPosition).ThenBy(question => question.Difficulty), drawn);
    }

    [Fact]
    public void Sections_keep_their_order_and_their_questions_are_shuffled()
    {
        // The first six questions get section 5 and the other six section 2, which shows that
        // sections keep the order they were chosen in and aren't sorted by id.
        var picked = CreateQuestions()[..12].Select((question, i) => question with { SectionId = i < 6 ? 5 : 2 }).ToList();
        // All 12 questions are asked, so that the sections can be compared place by place.
        var mixed = ChangeSettings(tenQuestions, (ExamOption.QusCount, 12), (ExamOption.OrderBySimplicity, 0));
        var papers = Enumerable.Range(0, 20).Select(seed => new ExamQuestionSelector(mixed, new Random(seed)).Arrange(picked)).ToList();
        Assert.All(papers, paper =>
            Assert.Equal(picked.Select(question => question.SectionId), paper.Select(question => question.SectionId))
        );
        // A shuffle may happen to leave the order as it was, so one changed paper among the 20 is
        // enough.
        Assert.Contains(papers, paper => !paper.SequenceEqual(picked));
        var ordered = ChangeSettings(mixed, (ExamOption.UseSameOrderForQus, 1), (ExamOption.QusCount, 10));
        Assert.Equal(picked[..10], new ExamQuestionSelector(ordered, new Random(1)).Arrange(picked)); // of 12 chosen questions, the exam asks the first 10
        // The total is limited like the paper: 12 questions go in, but with QusCount at 10 the
        // full mark is 10.
        var full = ChangeSettings(ordered, (ExamOption.DisplaySameQus, 1))
            .TotalMark(picked.Select(question => (question.Difficulty, question.Mark)));
        Assert.Equal(10, full);
    }
}
