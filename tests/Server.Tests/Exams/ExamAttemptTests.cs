namespace Vantoq.Server.Tests;

/// <summary>
/// Tests of attempts at an exam: which questions pupils get, when their answers are accepted, and what they can see before the exam ends.
/// </summary>
public class ExamAttemptTests : ExamServerTest
{
    [Fact]
    public async Task A_repeated_request_uses_up_no_attempt()
    {
        var (_, _, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        var questions = await BeginAttempt(salma, id, exam);
        var first = salma.ExamAttemptId;
        Assert.Equal("success", await EnterExam(salma, id, exam));
        Assert.Equal(questions.Select(row => row[..8]), (await salma.FetchRows("getexamqus", ("examId", exam))).Select(row => row[..8])); // the same questions again; only the attempt's key in the last column is another one

        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        // a second attempt counts as a new one, even if all answers are the same
        school.Now = school.Now.AddMinutes(5);
        await BeginAttempt(salma, id, exam);
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10, attemptId: first));
        Assert.Single(school.Query($"SELECT 1 FROM practices WHERE exam_id = {exam}"));
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        Assert.Equal("0", (await salma.FetchRows("getcheckesabilitytoattemptexam", ("stuId", id), ("examId", exam)))[0][0]);
        Assert.StartsWith("error", await EnterExam(salma, id, exam));
        school.Now = school.Now.AddHours(1);
        Assert.Equal(2, TestClient.SplitRows(await FetchResults(salma, id, exam)).Length);
    }

    [Fact]
    public async Task Results_without_an_attempt_or_after_the_end_are_refused()
    {
        var (teacher, huda, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        Assert.Equal("error: not open", await salma.SendRequest("getexamqus", ("examId", exam)));
        Assert.Equal("error: " + ExamRefusals.UnknownAttempt, await HandIn(salma, id, exam, [58], 1, 2));
        await BeginAttempt(salma, id, exam);
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 9));
        Assert.Equal("2", (await teacher.FetchRows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal("error: handed in before", await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));

        var (omar, omarId) = await school.SignIn("omar");
        await BeginAttempt(omar, omarId, exam);
        Assert.Equal("error: not allowed", await HandIn(salma, omarId, exam, [58, 60, 63, 64], rightCount: 0, score: 0));
        Assert.Equal("ok", await teacher.SendRequest("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda)));
        Assert.StartsWith("error", await omar.SendRequest("getexamqus", ("examId", exam)));
        school.Now = school.Now.AddMinutes(16);
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], rightCount: 1, score: 2));
    }

    /// <summary>Answers to other questions are ignored, and the rest is accepted.</summary>
    [Theory]
    [InlineData("58 60 63 64", "10")]
    [InlineData("60 60 63 64", "10")] // question 60 in place of 58, which the program couldn't show
    [InlineData("58 60 64 64", "10")] // question 64 also in place of 63, although its mark is lower
    [InlineData("58 60 63 64 63", "10")] // one answer too many
    [InlineData("58 60 63 59", "9")]
    [InlineData("58 60", "5")]
    public async Task Only_answers_to_the_exams_own_questions_earn_marks(string answered, string mark)
    {
        var (teacher, _, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        int[] numbers = [.. answered.Split(' ').Select(int.Parse)];
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, numbers, rightCount: numbers.Length, score: 99));
        Assert.Equal(mark, (await teacher.FetchRows("StudentsMark", ("ExamID", exam)))[0][0]);
        Assert.Equal("4", school.Query($"SELECT questions FROM practices WHERE exam_id = {exam}")[0][0]);
        // answers to other questions don't count in the teacher's report either
        Assert.InRange(
            (await teacher.FetchRows<ExamSkillRow>("TryGetLessonsSkills", ("ExamID", exam))).Sum(skill => skill.AnswerCount),
            2,
            4
        );
    }

    /// <summary>A teacher's program would hang for seconds while it reads such long numbers or shows a question with them.</summary>
    [Fact]
    public async Task Answers_and_values_that_are_too_long_are_refused()
    {
        var (_, _, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        Task<string> SendAnswer(string answer, string values = "2") =>
            HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 2, answer: answer, values: values);
        Assert.Equal("error: an answer is too long", await SendAnswer(new('9', 101)));
        Assert.Equal("error: an answer is too long", await SendAnswer(new('\n', 101)));
        Assert.Equal("error: an answer is too long", await SendAnswer("9", values: $"2!{new string('9', 101)}"));
        Assert.Equal("error: an answer is too long", await SendAnswer("9", values: $"2!{new string('a', 2000)}"));
        Assert.Equal(AcceptedReply, await SendAnswer(string.Join('/', Enumerable.Repeat(new string('9', 100), 20))));
    }

    /// <summary>After the teacher has stopped an exam, pupils can hand in for fifteen more minutes. Until then, right answers stay hidden.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public async Task A_stopped_exam_accepts_results_for_fifteen_minutes_and_again_when_it_continues(bool hasNoEnd)
    {
        var (teacher, huda, exam) = await StartExam(Exam with { HasOpenEnd = hasNoEnd });
        var (salma, salmaId) = await school.SignIn("salma");
        var (omar, omarId) = await school.SignIn("omar");
        await BeginAttempt(salma, salmaId, exam);
        await BeginAttempt(omar, omarId, exam);
        await HandIn(salma, salmaId, exam, [58, 60, 63, 64], rightCount: 1, score: 2);
        var openExam = (await FindInPupilsList(omar, omarId, exam))!;
        Assert.Equal((hasNoEnd, hasNoEnd), (openExam.HasOpenEnd, openExam.CanBeHandedIn(school.Now.AddDays(1))));

        Task<string> SetStatus(string status) =>
            teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", status), ("Column", "ExamStatus"), ("Accid", huda));
        await SetStatus("2");
        var stopTime = school.Now;
        school.Now = school.Now.AddMinutes(10);
        var stoppedExam = (await FindInPupilsList(omar, omarId, exam))!; // for omar, too, the exam has ended now
        Assert.Equal((stopTime, false, ExamState.Over), (stoppedExam.EndTime, stoppedExam.HasOpenEnd, stoppedExam.State));
        Assert.False((await FindInPupilsList(salma, salmaId, exam))!.Visibility.ShowsAnswers);

        school.Now = school.Now.AddMinutes(5);
        Assert.True((await FindInPupilsList(salma, salmaId, exam))!.Visibility.ShowsAnswers);
        Assert.Null(await FindInPupilsList(omar, omarId, exam));
        Assert.Equal("error: too late", await HandIn(omar, omarId, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        var startTime = (await FindInPupilsList(salma, salmaId, exam))!.StartTime;
        await teacher.SendRequest("DateExams", ("ExamID", exam), ("IsStart", "1"), ("IsEnd", "0"), ("Accid", huda)); // starts the exam again
        var continuedExam = (await FindInPupilsList(salma, salmaId, exam))!;
        Assert.Equal((false, startTime), (continuedExam.Visibility.ShowsAnswers, continuedExam.StartTime)); // the start time stays as it was, because pupils have already taken the exam
        school.Now = school.Now.AddMinutes(42); // omar has the exam's full 40 minutes again, and some more for handing in
        Assert.Equal(AcceptedReply, await HandIn(omar, omarId, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
    }

    /// <summary>Until the exam continues the next morning, pupils can neither hand it in nor practise its questions.</summary>
    [Theory]
    [InlineData(8)]
    [InlineData(0)] // the teacher sets the new time right after the interruption
    public async Task An_interrupted_exam_can_continue_the_next_morning(int hours)
    {
        var (teacher, huda, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        await salma.SendRequest(
            "generaladd",
            ("tableName", ExamTables.AttemptsTable),
            ("columns", ExamTables.AttemptColumns),
            ("vals", ExamTables.AttemptValues(exam, id))
        );
        salma.ExamAttemptId = (await salma.FetchRows<AskedQuestionRow>("getexamqus", ("examId", exam)))[0].AttemptId;
        school.Now = school.Now.AddMinutes(10);
        Assert.Equal(
            "ok",
            await teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", "2"), ("Column", "ExamStatus"), ("Accid", huda))
        );
        school.Now = school.Now.AddHours(hours);
        var start = school.Now.Date.AddDays(1).AddHours(9);
        Assert.Equal(
            "ok",
            await teacher.SendRequest(
                "UpdateExam",
                [
                    ("ExamID", exam),
                    ("AdvancedSettings", "True"),
                    ("UpdateSectionAndQus", "0"),
                    .. (Exam with { StartTime = start, EndTime = start.AddHours(1) }).ToFormFields(huda, "1", exam, ExamStatus.Stopped, 10),
                ]
            )
        );
        Assert.Equal("ok", await ActivateExam(teacher, huda, exam));

        async Task<string> FetchAttemptKey() => (await FindInPupilsList(salma, id, exam))!.AttemptKey;
        Assert.Equal("", await FetchAttemptKey());
        Assert.Equal("error: " + ExamRefusals.TooLate, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
        school.Now = school.Now.AddHours(3);
        Assert.DoesNotContain(await salma.FetchRows("getRevisionQus", ("lessonsID", "941")), row => row[1] == "58");
        Assert.True((await FetchReportRow(teacher, exam, school.Query("SELECT id FROM accounts WHERE username = 'omar'")[0][0])).CanHandIn); // omar can still take the exam tomorrow
        school.Now = start.AddMinutes(35);
        Assert.NotEqual("", await FetchAttemptKey());
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 4, score: 10));
    }

    [Fact]
    public async Task Solutions_are_hidden_from_pupils_until_they_have_handed_in_their_exam()
    {
        var (salma, id) = await school.SignIn("salma");
        var (ali, _) = await school.SignIn("ali");
        school.Query("UPDATE exams SET status = 2, stopped = '2026-01-01 00:00:00'"); // ends the demonstration school's own exams
        async Task<int> CountSolutions(TestClient client) => (await client.FetchRows("GetQusSolutions", ("qusIDs", "58,60,63,64"))).Length;
        var solutionCount = await CountSolutions(salma);
        Assert.NotEqual(0, solutionCount);
        var (_, _, exam) = await StartExam();
        Assert.Equal(solutionCount, await CountSolutions(salma)); // before pupils begin the exam, they can still see all solutions
        await BeginAttempt(salma, id, exam);
        Assert.Equal(0, await CountSolutions(salma));
        Assert.Equal(
            "",
            await salma.SendRequest(
                "generalget",
                ("tableName", "SolutionsOfQuestions"),
                ("columns", "id,qusid,stateNum,solutionText,stepsheightfixes"),
                ("cond", Conditions.ForQuestionVariant(58, 1))
            )
        );
        Assert.Equal(solutionCount, await CountSolutions(ali)); // people who don't take the exam can still see all solutions
        await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 2);
        Assert.Equal(solutionCount, await CountSolutions(salma)); // after handing in, salma sees them again, although she has another attempt: she could also practise the questions
    }

    /// <summary>
    /// If a skill has only one question, its mark shows whether the answer was right. Pupils who have another attempt mustn't learn that yet.
    /// </summary>
    [Theory]
    [InlineData(ResultVisibility.AtOnce)]
    [InlineData(ResultVisibility.WhenAnnounced)]
    public async Task Marks_of_skills_reveal_no_exam_answers_that_are_still_hidden(ResultVisibility visibility)
    {
        var (_, _, exam) = await StartExam(
            Exam with
            {
                Settings = Exam.Settings.With(ExamOption.WhenToDisplayResults, (int)visibility).With(ExamOption.DisplayAns, 2),
            }
        );
        var (salma, id) = await school.SignIn("salma");
        var skill = school.Query("SELECT skill_id FROM questions WHERE number = 58")[0][0];
        async Task<int?> FetchSkillMark() =>
            (await salma.FetchRows<SkillRow>("getCategorySkills", ("SkillCatID", skill), ("StdID", id)))[0].Mark;
        var before = await FetchSkillMark();
        await BeginAttempt(salma, id, exam);
        Assert.Equal(AcceptedReply, await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 0, score: 0));
        Assert.Equal(before, await FetchSkillMark());
        school.Now += TimeSpan.FromHours(2);
        Assert.Equal(visibility == ResultVisibility.AtOnce, before != await FetchSkillMark());
    }

    /// <summary>
    /// Practising an exam's questions in a second window would show the right answers, and so would looking at an earlier practice.
    /// </summary>
    [Fact]
    public async Task Pupils_cannot_practise_the_questions_of_an_exam_while_they_take_it()
    {
        var (teacher, huda, exam) = await StartExam();
        var (salma, id) = await school.SignIn("salma");
        var (omar, omarId) = await school.SignIn("omar");
        async Task<string> FetchOffers(TestClient pupil)
        {
            var offers = await Task.WhenAll(
                pupil.FetchQuestions(941),
                pupil.FetchRows("getRevisionQus", ("lessonsID", "941")),
                pupil.FetchRows("GetLessonPrepareQus", ("qusIDs", "58,59"), ("lessonID", ""))
            );
            return string.Concat(offers.Select(rows => rows.Count(row => row[1] == "58")));
        }
        Assert.Equal("111", await FetchOffers(salma));
        await salma.SendPracticeResult(id, 941, questionCount: 5, correctCount: 5);
        var practice = (await salma.FetchRows<PracticeRow>("getexerciseresresult", ("lessonid", "941"), ("stdid", id), ("type", "1")))[
            0
        ].Id;
        Task<string> OpenPractice(TestClient client) => client.SendRequest("getExerciseDetails", ("exerciseID", practice));
        var answers = await OpenPractice(salma);
        await BeginAttempt(salma, id, exam);
        await BeginAttempt(omar, omarId, exam);
        Assert.Equal("000", await FetchOffers(salma));
        Assert.Equal(("error: " + RefusalReasons.AskedInExam, answers), (await OpenPractice(salma), await OpenPractice(teacher)));
        Assert.Equal(
            "error: " + RefusalReasons.AskedInExam,
            await salma.SendRequest("GetLessonPrepareQus", ("qusIDs", "58,60"), ("lessonID", ""))
        ); // both questions are in the exam, so there is none to ask
        await HandIn(salma, id, exam, [58, 60, 63, 64], rightCount: 1, score: 2);
        Assert.Equal(("111", answers), (await FetchOffers(salma), await OpenPractice(salma)));
        school.Now = school.Now.AddMinutes(61); // omar's time is over, although he hasn't handed in
        Assert.Equal("111", await FetchOffers(omar));
        await teacher.SendRequest(
            "MuneEditExams",
            ("ExamID", exam),
            ("Column", "EndDateTime"),
            ("Accid", huda),
            ("value", Times.Format(school.Now.AddHours(3)))
        );
        school.Now = school.Now.AddHours(2); // with the exam's new end, omar can still hand in
        Assert.Equal("000", await FetchOffers(omar));
    }

    /// <summary>
    /// After an interruption, pupils have the exam's full time again. Fifteen minutes after this time, they can practise its questions, even if the
    /// exam ends only days later.
    /// </summary>
    [Theory]
    [InlineData(false, 55)]
    [InlineData(true, 15)] // the teacher ends the exam, and pupils can hand in for fifteen more minutes
    public async Task After_an_interruption_exam_questions_cannot_be_practised_until_the_time_is_over(bool isEnded, int minutes)
    {
        var (teacher, huda, exam) = await StartExam(Exam with { EndTime = school.Now.AddDays(2) });
        var (salma, id) = await school.SignIn("salma");
        await BeginAttempt(salma, id, exam);
        foreach (var status in new[] { "2", "1" })
        {
            school.Now = school.Now.AddMinutes(30);
            await teacher.SendRequest("MuneEditExams", ("ExamID", exam), ("value", status), ("Column", "ExamStatus"), ("Accid", huda));
        }
        if (isEnded)
            await teacher.SendRequest("DateExams", ("ExamID", exam), ("IsStart", "0"), ("IsEnd", "1"), ("Accid", huda));
        async Task<bool> IsOffered() => (await salma.FetchRows("getRevisionQus", ("lessonsID", "941"))).Any(row => row[1] == "58");
        school.Now = school.Now.AddMinutes(minutes - 1);
        Assert.False(await IsOffered());
        school.Now = school.Now.AddMinutes(1);
        Assert.True(await IsOffered());
    }
}
