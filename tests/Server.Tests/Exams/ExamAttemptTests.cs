namespace Vantoq.Server.Tests;

/// <summary>One attempt at an exam over HTTP: its questions, when answers are accepted or refused, and what the pupil learns meanwhile.</summary>
public class ExamAttemptTests : ExamSchool
{
    [Fact]
    public async Task A_lost_answer_costs_no_attempt()
    {
        var (_, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var asked = await Begin(salma, id, exam);
        var first = salma.Attempt;
        Assert.Equal("success", await Enter(salma, id, exam));
        Assert.Equal(asked.Select(row => row[..8]), (await salma.Rows("getexamqus", ("examId", exam))).Select(row => row[..8])); // with another attempt's key

        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        // a second attempt is allowed, even if all answers are the same
        school.Now = school.Now.AddMinutes(5);
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10, attempt: first));
        Assert.Single(school.Query($"SELECT 1 FROM practices WHERE exam_id = {exam}"));
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        Assert.Equal("0", (await salma.Rows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][0]);
        Assert.StartsWith("error", await Enter(salma, id, exam));
        school.Now = school.Now.AddHours(1);
        Assert.Equal(2, Visitor.Split(await Results(salma, id, exam)).Length);
    }

    [Fact]
    public async Task What_was_not_asked_or_comes_too_late_is_refused()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        Assert.Equal("error: not open", await salma.Ask("getexamqus", ("examId", exam)));
        Assert.Equal("error: " + ExamRefusals.Unknown, await HandIn(salma, id, exam, [58], 1, 2));
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 9));
        Assert.Equal("2", (await teacher.Rows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));

        var (omar, omarId) = await school.As("omar");
        await Begin(omar, omarId, exam);
        Assert.Equal("error: not allowed", await HandIn(salma, omarId, exam, [58, 60, 63, 64], right: 0, score: 0));
        Assert.Equal("ok", await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda)));
        Assert.StartsWith("error", await omar.Ask("getexamqus", ("examId", exam)));
        school.Now = school.Now.AddMinutes(16);
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 1, score: 2));
    }

    /// <summary>Answers to other questions are ignored, and the rest is accepted.</summary>
    [Theory]
    [InlineData("58 60 63 64", "10")]
    [InlineData("60 60 63 64", "10")] // the program couldn't show the first question, and asked another one in its place
    [InlineData("58 60 64 64", "10")] // the same for the third question, which has a higher mark than the last
    [InlineData("58 60 63 64 63", "10")] // one answer too many
    [InlineData("58 60 63 59", "9")]
    [InlineData("58 60", "5")]
    public async Task Only_what_was_asked_earns_marks(string answered, string mark)
    {
        var (teacher, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        int[] numbers = [.. answered.Split(' ').Select(int.Parse)];
        Assert.Equal(Taken, await HandIn(salma, id, exam, numbers, right: numbers.Length, score: 99));
        Assert.Equal(mark, (await teacher.Rows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal("4", school.Query($"SELECT questions FROM practices WHERE exam_id = {exam}")[0][0]);
        // other answers don't change the class's figures either
        Assert.InRange((await teacher.Rows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam))).Sum(skill => skill.Answers), 2, 4);
    }

    /// <summary>The teachers' program would hang for seconds while it reads such a number or draws such a question.</summary>
    [Fact]
    public async Task What_nobody_can_type_and_no_question_draws_is_refused()
    {
        var (_, _, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        Task<string> Give(string answer, string values = "2") =>
            HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2, given: answer, values: values);
        Assert.Equal("error: an answer is too long", await Give(new('9', 101)));
        Assert.Equal("error: an answer is too long", await Give(new('\n', 101)));
        Assert.Equal("error: an answer is too long", await Give("9", values: $"2!{new string('9', 101)}"));
        Assert.Equal("error: an answer is too long", await Give("9", values: $"2!{new string('a', 2000)}"));
        Assert.Equal(Taken, await Give(string.Join('/', Enumerable.Repeat(new string('9', 100), 20))));
    }

    /// <summary>Pupils can hand in for a quarter of an hour after the exam was stopped, so the right answers stay hidden as long.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_stopped_exam_takes_results_for_a_while_and_again_when_it_goes_on(bool hasNoEnd)
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { OpenEnd = hasNoEnd });
        var (salma, salmaId) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        await Begin(salma, salmaId, exam);
        await Begin(omar, omarId, exam);
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], right: 1, score: 2);
        var open = (await Listed(omar, omarId, exam))!;
        Assert.Equal((hasNoEnd, hasNoEnd), (open.OpenEnd, open.WaitsForAnswers(school.Now.AddDays(1))));

        Task<string> Switch(string status) =>
            teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", status), ("Column", "ExamStatus"), ("Accid", huda));
        await Switch("2");
        var stopped = school.Now;
        school.Now = school.Now.AddMinutes(10);
        var told = (await Listed(omar, omarId, exam))!; // omar's program learns that the exam is over
        Assert.Equal((stopped, false, ExamState.Over), (told.Ends, told.OpenEnd, told.State));
        Assert.False((await Listed(salma, salmaId, exam))!.Visibility.Answers);

        school.Now = school.Now.AddMinutes(5);
        Assert.True((await Listed(salma, salmaId, exam))!.Visibility.Answers);
        Assert.Null(await Listed(omar, omarId, exam));
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10));
        var begun = (await Listed(salma, salmaId, exam))!.Starts;
        await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "1"), ("IsEnd", "0"), ("Accid", huda)); // lets the exam go on from now on
        var again = (await Listed(salma, salmaId, exam))!;
        Assert.Equal((false, begun), (again.Visibility.Answers, again.Starts)); // the start stays as it was, because pupils have taken the exam since then
        school.Now = school.Now.AddMinutes(42); // everybody has the exam's full time again
        Assert.Equal(Taken, await HandIn(omar, omarId, exam, [58, 60, 63, 64], right: 4, score: 10));
    }

    /// <summary>Until the exam goes on in the morning, pupils can neither see the right answers nor continue.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(0)] // the teacher sets the new time as soon as the exam is interrupted
    public async Task An_interrupted_exam_goes_on_in_the_morning(int hours)
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        await salma.Ask(
            "generaladd",
            ("tableName", ExamTables.Attempts),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.Attempt(exam, id))
        );
        salma.Attempt = (await salma.Rows<AskedRow>("getexamqus", ("examId", exam)))[0].Attempt;
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal("ok", await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", huda)));
        school.Now = school.Now.AddHours(hours);
        var start = school.Now.Date.AddDays(1).AddHours(9);
        Assert.Equal(
            "ok",
            await teacher.Ask(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. (Exam with { Starts = start, Ends = start.AddHours(1) }).Write(huda, "1", exam, ExamStatus.Stopped, 10),
                ]
            )
        );
        Assert.Equal("ok", await SwitchOn(teacher, huda, exam));

        async Task<string> Key() => (await Listed(salma, id, exam))!.Key;
        Assert.Equal("", await Key());
        Assert.Equal("error: " + ExamRefusals.TooLate, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
        school.Now = school.Now.AddHours(3);
        Assert.DoesNotContain(await salma.Rows("getRevisionQus", ("lessonsID", "941")), row => row[1] == "58");
        Assert.True((await Reported(teacher, exam, school.Query("SELECT id FROM accounts WHERE username = 'omar'")[0][0])).CanHandIn); // omar can hand in tomorrow
        school.Now = start.AddMinutes(35);
        Assert.NotEqual("", await Key());
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 4, score: 10));
    }

    [Fact]
    public async Task Solutions_of_an_exam_wait_until_it_is_handed_in()
    {
        var (salma, id) = await school.As("salma");
        var (ali, _) = await school.As("ali");
        school.Query("UPDATE exams SET status = 2, stopped = '2026-01-01 00:00:00'"); // ends the exams that the demonstration school already has
        async Task<int> Solutions(Visitor visitor) => (await visitor.Rows("GetQusSolutions", ("qusIDs", "58,60,63,64"))).Length;
        var all = await Solutions(salma);
        Assert.NotEqual(0, all);
        var (_, _, exam) = await RunningExam();
        Assert.Equal(all, await Solutions(salma)); // solutions are available while pupils prepare for the exam
        await Begin(salma, id, exam);
        Assert.Equal(0, await Solutions(salma));
        Assert.Equal(
            "",
            await salma.Ask(
                "generalget",
                ("tableName", "SolutionsOfQuestions"),
                ("columns", "id,qusid,stateNum,solutionText,stepsheightfixes"),
                ("cond", Conditions.OfQuestionState(58, 1))
            )
        );
        Assert.Equal(all, await Solutions(ali)); // pupils who aren't in the exam still get all solutions
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2);
        Assert.Equal(all, await Solutions(salma)); // even if another attempt is left, because the questions can be practised, too
    }

    /// <summary>If a skill has only one question, its mark would tell whether the answer was right, and the pupil may have another attempt.</summary>
    [Theory]
    [InlineData(ResultsShown.AtOnce)]
    [InlineData(ResultsShown.WhenAnnounced)]
    public async Task Skills_tell_nothing_of_answers_that_are_still_hidden(ResultsShown shown)
    {
        var (_, _, exam) = await RunningExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.WhenToDisplayResults, (int)shown).With(ExamOption.DisplayAns, 2),
            }
        );
        var (salma, id) = await school.As("salma");
        var skill = school.Query("SELECT skill_id FROM questions WHERE number = 58")[0][0];
        async Task<int?> Mark() => (await salma.Rows<SkillRow>("getCategorySkills", ("SkillCatID", skill), ("StdID", id)))[0].Mark;
        var before = await Mark();
        await Begin(salma, id, exam);
        Assert.Equal(Taken, await HandIn(salma, id, exam, [58, 60, 63, 64], right: 0, score: 0));
        Assert.Equal(before, await Mark());
        school.Now += TimeSpan.FromHours(2);
        Assert.Equal(shown == ResultsShown.AtOnce, before != await Mark());
    }

    /// <summary>During an exam, a practice in a second window would show the right answers, and so would an old practice.</summary>
    [Fact]
    public async Task Nobody_practises_what_an_exam_asks_him_at_the_moment()
    {
        var (teacher, huda, exam) = await RunningExam();
        var (salma, id) = await school.As("salma");
        var (omar, omarId) = await school.As("omar");
        async Task<string> Offered(Visitor pupil)
        {
            var offers = await Task.WhenAll(
                pupil.QuestionsOf(941),
                pupil.Rows("getRevisionQus", ("lessonsID", "941")),
                pupil.Rows("GetLessonPrepareQus", ("qusIDs", "58,59"), ("lessonID", ""))
            );
            return string.Concat(offers.Select(rows => rows.Count(row => row[1] == "58")));
        }
        Assert.Equal("111", await Offered(salma));
        await salma.Practise(id, 941, questions: 5, correct: 5);
        var practice = (await salma.Rows<PracticeRow>("getexerciseresresult", ("lessonid", "941"), ("stdid", id), ("type", "1")))[0].Id;
        Task<string> LookBack(Visitor visitor) => visitor.Ask("getExerciseDetails", ("exerciseID", practice));
        var answers = await LookBack(salma);
        await Begin(salma, id, exam);
        await Begin(omar, omarId, exam);
        Assert.Equal("000", await Offered(salma));
        Assert.Equal(("error: " + Reasons.AskedInExam, answers), (await LookBack(salma), await LookBack(teacher)));
        Assert.Equal("error: " + Reasons.AskedInExam, await salma.Ask("GetLessonPrepareQus", ("qusIDs", "58,60"), ("lessonID", ""))); // no other question is left
        await HandIn(salma, id, exam, [58, 60, 63, 64], right: 1, score: 2);
        Assert.Equal(("111", answers), (await Offered(salma), await LookBack(salma)));
        school.Now = school.Now.AddMinutes(61); // omar's time is over, and he hasn't handed in
        Assert.Equal("111", await Offered(omar));
        await teacher.Ask(
            "MuneEditExams",
            ("ExamID", exam),
            ("Column", "EndDateTime"),
            ("Accid", huda),
            ("value", Times.Text(school.Now.AddHours(3)))
        );
        school.Now = school.Now.AddHours(2); // with the new end, omar can still hand in
        Assert.Equal("000", await Offered(omar));
    }

    /// <summary>After an interruption, pupils have the full time again. Once it is over, they can practise the questions, even if the exam ends days later.</summary>
    [Theory]
    [InlineData(false, 55)]
    [InlineData(true, 15)] // the teacher ends the exam right away
    public async Task After_an_interruption_an_exam_keeps_its_questions_from_practice_for_its_time(bool isEnded, int minutes)
    {
        var (teacher, huda, exam) = await RunningExam(Exam with { Ends = school.Now.AddDays(2) });
        var (salma, id) = await school.As("salma");
        await Begin(salma, id, exam);
        foreach (var status in new[] { "2", "1" })
        {
            school.Now = school.Now.AddMinutes(30);
            await teacher.Ask("MuneEditExams", ("ExamID", exam), ("value", status), ("Column", "ExamStatus"), ("Accid", huda));
        }
        if (isEnded)
            await teacher.Ask("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda));
        async Task<bool> IsOffered() => (await salma.Rows("getRevisionQus", ("lessonsID", "941"))).Any(row => row[1] == "58");
        school.Now = school.Now.AddMinutes(minutes - 1);
        Assert.False(await IsOffered());
        school.Now = school.Now.AddMinutes(1);
        Assert.True(await IsOffered());
    }
}
