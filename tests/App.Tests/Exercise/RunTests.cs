/*
 * Takes a PracticeRun from Next through Mark to Record and Restart, and steps through given
 * answers with a ReplayRun. Next returns the id of the question to answer, or null at the end, and
 * Answer builds a right or wrong answer to that id for Mark. Restart depends on the answers marked
 * before it, so the order of these calls matters.
 */
namespace Vantoq.App.Tests;

/// <summary>The course of exercises, without a screen.</summary>
public class RunTests
{
    /// <summary>
    /// The questions differ only in their number: 1_1, 2_1 and so on.
    /// </summary>
    static PracticeRun Practice(int count, int questions, bool everyOne = false)
    {
        var run = new PracticeRun(count);
        run.Take(Enumerable.Range(1, questions).Select(number => new QuestionInstance($"{number}_1", "", Difficulty.Easy)), everyOne);
        return run;
    }

    /// <summary>
    /// The id must not be null, so this may be called only while Next still returns a question.
    /// </summary>
    static AnsweredQuestion Answer(string? id, bool isRight) =>
        new(QuestionInstance.Read(id!).Number, "A!1", isRight ? "it's 7" : "8", "7", isRight, 5);

    [Fact]
    public void A_wrong_answer_can_be_put_right_once()
    {
        var run = Practice(count: 2, questions: 3);
        var first = run.Next();
        Assert.True(run.Mark(Answer(first, isRight: false)));
        Assert.True(run.SawMistake);
        Assert.False(run.Mark(Answer(first, isRight: false))); // a second mistake isn't counted, and leads to the next question
        Assert.True(run.Mark(Answer(first, isRight: true)));
        Assert.True(run.Mark(Answer(run.Next(), isRight: false)));
        Assert.Null(run.Next());
        run.Pass(125.9);
        // 125.9 seconds are 2 minutes and 5 seconds; the fraction is dropped, not rounded.
        Assert.Equal("7,2,2,1,1,'02:05',null,2,4,null", run.Record(pupil: 7, PracticeType.Revision, grade: 4).Master);
        // Four answers were marked but three are recorded, because the uncounted second mistake is
        // left out. The apostrophe must come through unchanged.
        Assert.Equal(["8", "it's 7", "8"], run.Record(pupil: 7, PracticeType.Revision, grade: 4).Answers.Select(answer => answer.Given));

        run.Restart();
        Assert.Equal((0, 0, "00:00", 0), (run.Position, run.Right, run.Time, run.Answers.Count));
        Assert.NotNull(run.Next());
    }

    [Fact]
    public void Whoever_practises_again_gets_what_was_wrong_and_then_other_questions()
    {
        var run = Practice(count: 3, questions: 6);
        var missed = run.Next();
        run.Mark(Answer(missed, isRight: false));
        while (run.Next() is { } id)
            run.Mark(Answer(id, isRight: true));
        run.Restart();
        Assert.Equal(missed, run.Next());

        // Three of the six questions are answered rightly, which leaves exactly three new ones for
        // the second round.
        run = Practice(count: 3, questions: 6);
        while (run.Next() is { } id)
            run.Mark(Answer(id, isRight: true));
        var known = run.Answers.Select(answer => $"{answer.Number}_1").ToList();
        run.Restart();
        while (run.Next() is { } id)
            Assert.DoesNotContain(id, known);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_question_that_fails_gives_its_place_to_another(bool everyOne)
    {
        var run = Practice(count: 3, questions: 3, everyOne);
        List<string> shown = [];
        for (var id = run.Next(); id != null; id = run.Next())
            if (id == "2_1")
                run.Replace(id);
            else
                shown.Add(id);
        // Normally another question fills the place of 2_1, so one of the two good ones is shown
        // twice and the position reaches 3. With everyOne nothing is repeated, and the run ends at
        // 2.
        Assert.Equal(everyOne ? 2 : 3, run.Position);
        Assert.Equal(["1_1", "3_1"], shown.Distinct().Order());
    }

    [Fact]
    public void A_replay_stays_among_its_answers()
    {
        var run = new ReplayRun(
            [Answer("12_1", isRight: true), Answer("13_1", isRight: false), Answer("14_1", isRight: true)],
            seconds: 3728,
            "2/3",
            first: 9
        );
        // Starting at 9 is cut back to the last of the three answers. 3728 seconds are 62 × 60 +
        // 8, and the minutes run on past the hour.
        Assert.Equal((3, true, "62:08"), (run.Position, run.IsLast, run.Time));
        run.Move(-1);
        Assert.Equal(13, run.Answer.Number);
        // Moving five back from the second answer stops at the first.
        run.Move(-5);
        Assert.True(run.IsFirst);
    }
}
