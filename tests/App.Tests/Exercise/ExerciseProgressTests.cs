/*
 * Drives PracticeAttempt and ReplayProgress directly: a test asks for the next question, adds an
 * answer and asks again until null comes back. CreatePractice supplies questions with the ids 1_1,
 * 2_1 and so on, and CreateAnswer turns such an id into a right or wrong answer. A practice
 * remembers its position and its answers, so the order of the calls decides what a test sees.
 */
namespace Vantoq.App.Tests;

/// <summary>Tests how practices and replays move from question to question, without a screen.</summary>
public class ExerciseProgressTests
{
    static PracticeAttempt CreatePractice(int count, int availableCount, bool asksEach = false)
    {
        var practice = new PracticeAttempt(count);
        practice.SetQuestions(
            Enumerable.Range(1, availableCount).Select(number => new QuestionVariant($"{number}_1", "", Difficulty.Easy)),
            asksEach
        );
        return practice;
    }

    /// <summary>
    /// The id must not be null. Only the question's number is kept from it, so "2_1" becomes an
    /// answer to question 2.
    /// </summary>
    static AnsweredQuestion CreateAnswer(string? id, bool isRight) =>
        new(QuestionVariant.ParseId(id!).QuestionId, "A!1", isRight ? "it's 7" : "8", "7", isRight, 5);

    [Fact]
    public void A_wrong_answer_can_be_corrected_once()
    {
        var practice = CreatePractice(count: 2, availableCount: 3);
        var questionId = practice.MoveToNext();
        Assert.True(practice.AddAnswer(CreateAnswer(questionId, isRight: false)));
        Assert.True(practice.HasSeenMistake);
        // a second mistake with the same question isn't counted, and the practice continues
        Assert.False(practice.AddAnswer(CreateAnswer(questionId, isRight: false)));
        Assert.True(practice.AddAnswer(CreateAnswer(questionId, isRight: true)));
        Assert.True(practice.AddAnswer(CreateAnswer(practice.MoveToNext(), isRight: false)));
        Assert.Null(practice.MoveToNext());
        practice.AddTime(125.9);
        // The corrected first question counts as right and the second as wrong, although three
        // answers are stored. The 125.9 seconds become 02:05, without the fraction.
        Assert.Equal("7,2,2,1,1,'02:05',null,2,4,null", practice.ToRecord(pupilId: 7, PracticeType.Revision, grade: 4).SummaryRow);
        Assert.Equal(
            ["8", "it's 7", "8"],
            practice.ToRecord(pupilId: 7, PracticeType.Revision, grade: 4).Answers.Select(answer => answer.PupilAnswer)
        );

        practice.Restart();
        Assert.Equal((0, 0, "00:00", 0), (practice.Position, practice.RightCount, practice.ClockText, practice.Answers.Count));
        Assert.NotNull(practice.MoveToNext());
    }

    [Fact]
    public void A_repeated_practice_begins_with_mistakes_and_continues_with_new_questions()
    {
        var practice = CreatePractice(count: 3, availableCount: 6);
        var wrongQuestionId = practice.MoveToNext();
        practice.AddAnswer(CreateAnswer(wrongQuestionId, isRight: false));
        while (practice.MoveToNext() is { } id)
            practice.AddAnswer(CreateAnswer(id, isRight: true));
        practice.Restart();
        Assert.Equal(wrongQuestionId, practice.MoveToNext());

        // Six questions are twice as many as one practice asks, so the second round can be filled
        // with new ones only.
        practice = CreatePractice(count: 3, availableCount: 6);
        while (practice.MoveToNext() is { } id)
            practice.AddAnswer(CreateAnswer(id, isRight: true));
        // An answer holds just the question's number, so the variant's id is put together again
        // for the comparison.
        var askedIds = practice.Answers.Select(answer => $"{answer.QuestionId}_1").ToList();
        practice.Restart();
        while (practice.MoveToNext() is { } id)
            Assert.DoesNotContain(id, askedIds);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_question_that_cannot_be_shown_is_replaced(bool asksEach)
    {
        var practice = CreatePractice(count: 3, availableCount: 3, asksEach);
        List<string> shownIds = [];
        for (var id = practice.MoveToNext(); id != null; id = practice.MoveToNext())
            if (id == "2_1")
                practice.RemoveCurrentQuestion(id);
            else
                shownIds.Add(id);
        // Without asksEach, one of the two remaining questions comes twice to make up the three.
        // With it, the practice ends after two.
        Assert.Equal(asksEach ? 2 : 3, practice.Position);
        Assert.Equal(["1_1", "3_1"], shownIds.Distinct().Order());
    }

    [Fact]
    public void Replays_never_move_beyond_the_first_or_last_answer()
    {
        // The index 9 is beyond the three answers, so the replay starts at the last one. Minutes
        // aren't turned into hours: 3728 seconds are 62 × 60 + 8.
        var replay = new ReplayProgress(
            [CreateAnswer("12_1", isRight: true), CreateAnswer("13_1", isRight: false), CreateAnswer("14_1", isRight: true)],
            practiceSeconds: 3728,
            "2/3",
            firstIndex: 9
        );
        Assert.Equal((3, true, "62:08"), (replay.Position, replay.IsLast, replay.ClockText));
        replay.MoveBy(-1);
        Assert.Equal(13, replay.CurrentAnswer.QuestionId);
        replay.MoveBy(-5);
        Assert.True(replay.IsFirst);
    }
}
