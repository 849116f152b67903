/*
 * Checks how ExamPaper draws questions from a stock and how it arranges questions picked
 * beforehand. The tests derive their settings from the default ones, build a stock whose numbers
 * tell lesson and level, and pass both to Draw with a seeded Random, so that a failing paper can
 * be drawn again. Where a single draw could be right by chance, 20 seeds are tried. The later
 * tests turn to scarce stock, skills, sorting, and the sections that Arrange has to keep.
 */
namespace Vantoq.Server.Tests;

/// <summary>Which questions an exam asks, and in which order.</summary>
public class ExamPaperTests
{
    /// <summary>
    /// Some tests expect 10 questions without setting QusCount, so they depend on the default count
    /// being 10.
    /// </summary>
    static readonly ExamSettings ten = ExamSettings.Default;

    /// <summary>
    /// Applies the changes in turn, each to the result of the one before. Without changes, the
    /// given settings come back.
    /// </summary>
    static ExamSettings With(ExamSettings settings, params (ExamOption Option, int Value)[] changes) =>
        changes.Aggregate(settings, (changed, change) => changed.With(change.Option, change.Value));

    /// <summary>Lessons 1 to 3, each with questions of every level; lesson and level can be read off the number.</summary>
    static List<ExamQuestion> Stock(int each = 5, params Mastery[] levels) =>
        [
            .. from lesson in Enumerable.Range(1, 3)
            from level in levels.Length > 0 ? levels : Enum.GetValues<Mastery>()
            from i in Enumerable.Range(0, each)
            select new ExamQuestion(lesson * 100 + (int)level * 10 + i, level, lesson, Skill: lesson),
        ];

    static List<ExamQuestion> Draw(ExamSettings settings, List<ExamQuestion> stock, int seed = 1) =>
        new ExamPaper(settings, new Random(seed)).Draw(stock);

    /// <summary>
    /// Shares that don't divide evenly still have to add up to the count: 25% of 10 is 2.5 for each
    /// level, and the two questions left over go to the first two levels, giving 3 3 2 2. With 1%
    /// and 99% of 3, the shares are 0.03 and 2.97, so the last level gets all three.
    /// </summary>
    [Theory]
    [InlineData(10, 25, 25, 25, 25, "3 3 2 2")]
    [InlineData(10, 40, 30, 20, 10, "4 3 2 1")]
    [InlineData(7, 50, 50, 0, 0, "4 3 0 0")]
    [InlineData(3, 0, 0, 1, 99, "0 0 0 3")]
    public void Difficulties_follow_their_shares(int count, int basic, int partial, int full, int advanced, string expected)
    {
        var settings = With(
            ten,
            (ExamOption.QusCount, count),
            (ExamOption.DefLevelRatio1, basic),
            (ExamOption.DefLevelRatio2, partial),
            (ExamOption.DefLevelRatio3, full),
            (ExamOption.DefLevelRatio4, advanced)
        );
        for (int seed = 0; seed < 20; seed++)
        {
            var drawn = Draw(settings, Stock(), seed);
            Assert.Equal(
                expected,
                string.Join(' ', Enum.GetValues<Mastery>().Select(level => drawn.Count(question => question.Level == level)))
            );
            // The stock has 15 questions of each level, more than any row needs, so no question
            // may come twice.
            Assert.Equal(count, drawn.DistinctBy(question => question.Number).Count());
        }
    }

    /// <summary>Pupils' marks are compared, so their exams have to be equally hard.</summary>
    [Fact]
    public void Pupils_get_different_questions_and_as_many_of_each_lesson_and_difficulty()
    {
        var papers = Enumerable.Range(0, 20).Select(seed => Draw(ten, Stock(), seed)).ToList();
        // Each paper is reduced to its sorted pairs of lesson and level. A single distinct text
        // means that all 20 papers have the same mixture.
        Assert.Single(papers.DistinctBy(paper => string.Join(' ', paper.Select(question => (question.Lesson, question.Level)).Order())));
        Assert.Equal([3, 3, 4], papers[0].CountBy(question => question.Lesson).Select(lesson => lesson.Value).Order());
        // The numbers are sorted first, so papers that differ only in their order don't count as
        // different.
        Assert.True(papers.DistinctBy(paper => string.Join(' ', paper.Select(question => question.Number).Order())).Count() > 1);
    }

    [Fact]
    public void Where_an_exam_has_more_lessons_than_questions_each_exam_asks_about_others()
    {
        List<ExamQuestion> year =
        [
            .. from lesson in Enumerable.Range(1, 40) select new ExamQuestion(lesson, Mastery.Basic, lesson, lesson),
        ];
        // The seed is the same for all 40 exams, so only the exam's number can lead to other
        // lessons. Each exam asks 10 questions, and together they have to reach all 40 lessons.
        var lessons = Enumerable.Range(1, 40).SelectMany(exam => new ExamPaper(ten, new Random(1), exam).Draw(year));
        Assert.Equal(40, lessons.DistinctBy(question => question.Lesson).Count());
    }

    [Fact]
    public void What_a_level_lacks_comes_from_the_nearest()
    {
        var drawn = Draw(
            With(
                ten,
                (ExamOption.DefLevelRatio1, 0),
                (ExamOption.DefLevelRatio2, 0),
                (ExamOption.DefLevelRatio3, 0),
                (ExamOption.DefLevelRatio4, 100)
            ),
            Stock(each: 3, Mastery.Basic, Mastery.Full)
        );
        // The stock has 9 questions of level Full and 9 of Basic, but none of the wanted level
        // Advanced. All 9 of the nearer level are used before the tenth comes from Basic.
        Assert.Equal(9, drawn.Count(question => question.Level == Mastery.Full));
    }

    [Fact]
    public void Too_few_questions_are_asked_again_until_there_are_enough()
    {
        var drawn = Draw(ten, Stock()[..4]);
        Assert.Equal(10, drawn.Count);
        // 10 questions out of 4 means 3 + 3 + 2 + 2: none is asked a third time before each has
        // been asked twice.
        Assert.All(drawn.CountBy(question => question.Number), asked => Assert.InRange(asked.Value, 2, 3));
        Assert.Empty(Draw(ten, []));
    }

    [Fact]
    public void Every_skill_is_covered_when_the_teacher_wants_it()
    {
        var rare = Stock(each: 30).Append(new ExamQuestion(999, Mastery.Advanced, 9, Skill: 9)).ToList();
        // Skill 9 has a single question among 361. In the second case, 3 for each of 4 skills
        // would be 12 questions where the exam asks 4, so the minimum has to give way for each
        // skill to get one.
        for (int seed = 0; seed < 20; seed++)
            foreach (var (count, least) in new[] { (10, 2), (4, 3) })
            {
                var settings = With(ten, (ExamOption.CoverAllSkills, 1), (ExamOption.MinQusPerSkills, least), (ExamOption.QusCount, count));
                Assert.Equal(4, Draw(settings, rare, seed).DistinctBy(question => question.Skill).Count());
            }
    }

    [Fact]
    public async Task More_of_each_skill_than_there_are_keeps_nobody_waiting()
    {
        var greedy = With(ten, (ExamOption.CoverAllSkills, 1), (ExamOption.MinQusPerSkills, int.MaxValue));
        // Draw is synchronous, so it runs on another thread; otherwise the time limit below
        // couldn't end the wait for a draw that loops up to int.MaxValue.
        var drawing = Task.Run(() => Draw(greedy, Stock(each: 1)[..5]));
        var drawn = await drawing.WaitAsync(TimeSpan.FromSeconds(10), TestContext.Current.CancellationToken);
        Assert.Equal(10, drawn.Count);
    }

    [Fact]
    public void Ordered_by_lesson_then_by_difficulty_when_asked()
    {
        var drawn = Draw(With(ten, (ExamOption.OrderByLessons, 1), (ExamOption.OrderBySimplicity, 1)), Stock());
        // The sort is stable, so questions of equal lesson and level may come in any order.
        Assert.Equal(drawn.OrderBy(question => question.Lesson).ThenBy(question => question.Level), drawn);
    }

    [Fact]
    public void Sections_keep_their_order_and_shuffle_within()
    {
        // Section 5 comes before section 2, so sorting sections by their number would fail here.
        var picked = Stock()[..12].Select((question, i) => question with { Section = i < 6 ? 5 : 2 }).ToList();
        var mixed = With(ten, (ExamOption.QusCount, 12), (ExamOption.OrderBySimplicity, 0));
        var papers = Enumerable.Range(0, 20).Select(seed => new ExamPaper(mixed, new Random(seed)).Arrange(picked)).ToList();
        Assert.All(papers, paper => Assert.Equal(picked.Select(question => question.Section), paper.Select(question => question.Section)));
        Assert.Contains(papers, paper => !paper.SequenceEqual(picked));
        var ordered = With(mixed, (ExamOption.UseSameOrderForQus, 1), (ExamOption.QusCount, 10));
        Assert.Equal(picked[..10], new ExamPaper(ordered, new Random(1)).Arrange(picked)); // only as many questions as the exam asks
        // Twelve questions are passed in, but the full mark is that of the 10 the exam asks.
        var full = With(ordered, (ExamOption.DisplaySameQus, 1)).TotalMark(picked.Select(question => (question.Level, question.Mark)));
        Assert.Equal(10, full);
    }
}
