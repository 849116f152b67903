/*
 * Follows a teacher through the report on an exam: opening and saving its parts, announcing marks,
 * giving a pupil another attempt, and comparing stored marks with calculated ones. Most tests
 * change the database first, sign in as the teacher, pick an exam by its state from the list and
 * open its report, by a click or through ReportedExam.OpenReport. ReportedExam.Current then stands
 * for the open exam. Several buttons are pressed twice, first to open a question and then to
 * confirm it.
 */
using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher reads how an exam went, on the program's own screens and the real server.</summary>
public sealed class ExamReportTests() : SchoolScreenTest("report")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_can_open_and_save_all_parts_of_an_exams_report(bool isArabic)
    {
        // Leaves the first question of each practice unanswered, so that the screen with the
        // answers has one to show.
        school.ExecuteSql("UPDATE practice_answers SET answer = 'No Answer', is_correct = 0 WHERE position = 1");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        // The exam taken by most pupils is sure to have answers to open, if any exam has.
        var exam = FindList<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!;
        window.Click(FindRow<Exams.Item>(exam.Name));
        WaitUntilIdle();
        CheckScreen("report");
        ClickButton("ExportButton", "save");
        ClickButton("SaveSummary", "saved");
        ClickButton("Ok");
        ClickButton("ExamAbsent", "absent");
        ClickButton("CloseBtn");

        ClickButton("ExamPupils", "pupils");
        var list = FindList<ExamStudentsRapport.Item>();
        window.Click(FindRow<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.HasTakenExam).Pupil.Name).Find("menu")!);
        WaitUntilIdle();
        ClickButton("ExamOneMoreTry", "one-more-try");
        ClickButton("ExamOneMoreTry", "one-more-try-given");
        ClickButton("Ok");
        // The items are read again and not kept from above, because the pupil who was just given
        // another attempt may no longer count as having taken the exam.
        window.Click(FindRow<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.HasTakenExam).Pupil.Name));
        WaitUntilIdle();
        CheckScreen("answers");
        // a question without an answer isn't shown as wrong
        Assert.Single(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value.Contains(Terms.Get("ExamNotAnswered")));
        ClickButtonStartingWith("1. ");
        // The scene changes before its question is ready, so both have to be waited for.
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        WaitUntilIdle();
        GoBackTo(Screens.ExamReport);

        // Looked up only after the return from the exercise, which replaced the report on the
        // screen.
        var page = stage.Find<ScrollView>("Report")!;
        page.VerticalPosition = .5;
        CheckScreen("report-2");
        page.VerticalPosition = 0;
        CheckScreen("report-3");
        // At the end of the page, the last button that can be pressed leads to a skill.
        window.Click(page.FindAll<Button>(shownOnly: true).Last(button => button.Interactable));
        WaitUntilIdle();
        CheckScreen("skill");
        ClickButton("SkillPassed", "skill-passed");
        ClickButton("CloseBtn");
        ClickButton("ExportButton");
        ClickButton("SaveStatisticsWithSkills");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_teacher_can_announce_the_marks_in_the_report(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        // Needs all three: marks that wait for an announcement, an exam that is over, and at least
        // one pupil who took it.
        var unannouncedExam = FindList<Exams.Item>()
            .Items.First(item => item.Exam is { NeedsResultsAnnouncement: true, State: ExamState.Over, Taken: > 0 });
        ReportedExam.OpenReport(unannouncedExam.Exam, unannouncedExam.ClassNames);
        WaitUntilIdle();
        CheckScreen("hidden");
        ClickButton("ShowExamResults", "announce");
        ClickButton("ShowExamResults", "announced");
        ClickButton("Ok");
        // Once the marks are announced, the button must be gone, so that they can't be announced
        // twice.
        Assert.Null(stage.Find("ShowExamResults"));
        ClickButton("BackBtn");
        // The list has been loaded again, so the exam is found by its id and not by the earlier
        // object.
        Assert.True(FindList<Exams.Item>().Items.Single(item => item.Exam.Id == unannouncedExam.Exam.Id).Exam.AreResultsAnnounced);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Lessons_and_skills_with_the_same_name_are_told_apart_by_their_grade(bool isArabic)
    {
        // All skills get the same name, and one lesson of exam 1 moves to unit 301 in grade 3. The
        // exam then has skills from two grades whose names alone don't tell them apart.
        school.ExecuteSql(
            """
            UPDATE skills SET name = 'تقريب الأعداد', english_name = 'Rounding numbers';
            UPDATE lessons SET unit_id = 301 WHERE id = (SELECT min(lesson_id) FROM exam_lessons WHERE exam_id = 1)
            """
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        var exam = FindList<Exams.Item>().Items.First(item => item.Exam.Id == "1");
        ReportedExam.OpenReport(exam.Exam, exam.ClassNames);
        WaitUntilIdle();
        stage.Find<ScrollView>("Report")!.VerticalPosition = .5;
        WaitUntilIdle();
        CheckScreen("alike");
        ClickButton("ExportButton");
        ClickButton("SaveStatisticsWithSkills");

        // Asks the server for the same skills directly, to have figures with which to compare the
        // saved file. The reply stays empty until the callback runs, which is what the wait below
        // looks for.
        ReplyRows skills = [];
        var reply = "";
        ExamController.TryGetLessonsSkills(CurrentUser.Account, "1", skills, message => reply = message);
        window.WaitUntil(() => reply != "");
        // Cuts the lines at each comma, which is enough as long as no field in the table contains
        // one.
        var lines = File.ReadAllLines(Directory.GetFiles(RepportExport.getDownloadFolderPath(), "*.csv").Single())
            .Select(line => line.Split(','))
            .ToList();
        // The file holds several tables. This one starts on the line after its title and ends
        // before the first line with an empty first field: with the title at index 10, 11 lines
        // are skipped and table[0] holds the headings of the columns.
        var table = lines
            .Skip(lines.FindIndex(line => line[0] == Terms.Get("SkillsOfPupils")) + 1)
            .TakeWhile(line => line[0] != "")
            .ToList();
        var headings = table[0].Where(heading => heading.Contains(isArabic ? "تقريب" : "Rounding")).ToList();
        Assert.Contains(headings, heading => heading.StartsWith(Terms.GradeName("3"), StringComparison.Ordinal));
        // As many headings as different skills: if skills with the same name were merged into one
        // column, there would be fewer.
        Assert.Equal(skills.DistinctBy(row => row[2]).Count(), headings.Count);
        // The sums must agree, too, so that no pupil's result is lost or counted twice. The line
        // with the headings and the first two columns of each pupil aren't part of the sum.
        Assert.Equal(skills.Sum(row => ReplyRow.ParseInteger(row[6])), table.Skip(1).Sum(line => line.Skip(2).Sum(ReplyRow.ParseInteger)));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Another_attempt_at_an_exam_that_is_over_needs_a_later_end(bool isArabic)
    {
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        // The exam must be over, because only then does another attempt need a new end, and it
        // must be one of grade 4, in which Salma is.
        var exam = FindList<Exams.Item>().Items.First(item => item.Exam is { Grade: "4", State: ExamState.Over, Taken: > 0 });
        ReportedExam.OpenReport(exam.Exam, exam.ClassNames);
        WaitUntilIdle();
        ClickButton("ExamPupils");
        var salma = isArabic ? "سلمى" : "Salma";
        window.Click(FindRow<ExamStudentsRapport.Item>(salma).Find("menu")!);
        WaitUntilIdle();
        ClickButton("ExamOneMoreTry");
        ClickButton("ExamOneMoreTry", "one-more-try-over");
        ClickButton("ExamExtend", "one-more-try-and-time");
        var newEnd = stage.Root.FindAll<DateTimeField>(shownOnly: true).Last().Value;
        // The suggested end leaves time for the whole exam and at most 6 minutes more: for an exam
        // of 45 minutes, it is between 45 and 51 minutes from now.
        Assert.InRange(
            newEnd - DateTime.Now,
            TimeSpan.FromMinutes(exam.Exam.DurationMinutes),
            TimeSpan.FromMinutes(exam.Exam.DurationMinutes + 6)
        );
        ClickButton("Save", "one-more-try-possible");
        // the list updates itself as long as somebody can hand in
        var list = FindList<ExamStudentsRapport.Item>();
        // Counts anew at each call, so that the wait below notices when the list has updated
        // itself.
        int CountTaken() => list.Items.Count(item => item.Pupil.HasTakenExam);
        var takenBefore = CountTaken();
        // Detaches one pupil's practice from the exam behind the program's back. Only a fresh
        // request to the server can then lower the count by 1.
        school.ExecuteSql(
            $"UPDATE practices SET exam_id = NULL WHERE exam_id = {exam.Exam.Id} AND pupil_id = (SELECT max(pupil_id) FROM practices WHERE exam_id = {exam.Exam.Id})"
        );
        // Moves the program's clock 10 seconds ahead, so that the next update of the list is due
        // without a real wait.
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.WaitUntil(() => CountTaken() == takenBefore - 1);
        Assert.True(ReportedExam.Current.IsOpen);
        // One minute after the new end, the exam must count as closed again.
        Clock.Set(() => newEnd.AddMinutes(1));
        Assert.False(ReportedExam.Current.IsOpen);
        // The pupil signs in with the real time, at which the extended exam is still open.
        Clock.Reset();
        SignInAndOpen("salma", AccountType.Pupil, Screens.PupilHome, isArabic);
        CheckScreen("one-more-try-home");
        ClickButton("Exams", "one-more-try-list");
        ClickButton(exam.Name, "one-more-try-taken");
        Assert.NotNull(stage.Find("ExamNotNow"));
    }

    [AvaloniaFact]
    public void Teachers_who_no_longer_teach_a_class_read_why_they_cannot_extend_its_exam()
    {
        // Takes one class of grade 4 from the teacher, who still finds the exam in the list and
        // can open its report.
        school.ExecuteSql(
            "DELETE FROM staff_classes WHERE account_id = (SELECT id FROM accounts WHERE username = 'huda') AND class_id = (SELECT min(id) FROM classes WHERE grade = 4)"
        );
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic: false);
        var exam = FindList<Exams.Item>().Items.First(item => item.Exam is { Grade: "4", State: ExamState.Over, Taken: > 0 });
        ReportedExam.OpenReport(exam.Exam, exam.ClassNames);
        WaitUntilIdle();
        ClickButton("ExamPupils");
        window.Click(FindRow<ExamStudentsRapport.Item>("Amal").Find("menu")!);
        WaitUntilIdle();
        ClickButton("ExamExtend");
        ClickButton("Save");
        // The refusal must appear as a text that explains it, not just as a failed request.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamForOthersText"));
    }

    /// <summary>A pupil has manipulated the program, so that it sent all wrong answers as right ones.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Forged_marks_are_shown_beside_those_that_the_teachers_program_calculates(bool isArabic)
    {
        // The lowest id for each exam, so one practice per exam is forged and the others stay as
        // they are.
        const string forgedPractices = "(SELECT min(id) FROM practices WHERE exam_id IS NOT NULL GROUP BY exam_id)";
        // The totals and the single answers are both changed, so that the stored data agree with
        // each other and only a new calculation shows the difference.
        school.ExecuteSql($"UPDATE practices SET score = questions, correct = questions, wrong = 0 WHERE id IN {forgedPractices}");
        school.ExecuteSql($"UPDATE practice_answers SET is_correct = 1, correct_answer = '' WHERE practice_id IN {forgedPractices}");
        SignInAndOpen("huda", AccountType.Teacher, Screens.Exams, isArabic);
        window.Click(FindRow<Exams.Item>(FindList<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!.Name));
        WaitUntilIdle();
        ClickButton("ExamPupils");
        // With all answers stored as right, the forger has the highest mark in the list.
        var forger = FindList<ExamStudentsRapport.Item>().Items.MaxBy(item => item.Pupil.Mark)!.Pupil;
        window.Click(FindRow<ExamStudentsRapport.Item>(forger.Name));
        WaitUntilIdle();
        CheckScreen("forged-answers");
        // The database now holds each of these answers as right, so a row that says otherwise
        // comes from the program's own calculation.
        ScrollToAndClick(
            stage
                .Root.FindAll<Button>(shownOnly: true)
                .First(row => row.FindAll<Text>().Any(text => text.Value.Contains(Terms.Get("AnswerWrong"))))
        );
        window.WaitUntil(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        WaitUntilIdle();
        CheckScreen("forged-answer");
        // Leaving the exercise leads back to the answers, where the remark on the differing marks
        // is expected.
        window.Click(TheMain.theMainObj.quitButt);
        WaitUntilIdle();
        // The term has places for values, marked with "@". Only the part before the first one is
        // compared, because the values depend on the exam.
        Assert.Contains(stage.Root.FindAll<Text>(shownOnly: true), text =>
            text.Value.StartsWith(Terms.Get("MarkedOtherwise").Split('@')[0], StringComparison.Ordinal)
        );
    }
}
