using Avalonia.Headless.XUnit;

namespace Vantoq.Program.Tests;

/// <summary>A teacher reads how an exam went, on the program's own screens and the real server.</summary>
public sealed class ExamReportTests() : SchoolScreens("report")
{
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void From_the_exam_to_its_pupils_and_statistics(bool arabic)
    {
        school.Change("UPDATE practice_answers SET answer = 'No Answer', is_correct = 0 WHERE position = 1");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var exam = List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!;
        window.Click(Row<Exams.Item>(exam.Name));
        Settle();
        Look("report");
        Click("ExportButton", "save");
        Click("SaveSummary", "saved");
        Click("Ok");
        Click("ExamAbsent", "absent");
        Click("CloseBtn");

        Click("ExamPupils", "pupils");
        var list = List<ExamStudentsRapport.Item>();
        window.Click(Row<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.WasTaken).Pupil.Name).Find("menu")!);
        Settle();
        Click("ExamOneMoreTry", "one-more-try");
        Click("ExamOneMoreTry", "one-more-try-given");
        Click("Ok");
        window.Click(Row<ExamStudentsRapport.Item>(list.Items.First(item => item.Pupil.WasTaken).Pupil.Name));
        Settle();
        Look("answers");
        Assert.Single(stage.Root.All<Text>(shownOnly: true), text => text.Value.Contains(Terms.Get("ExamNotAnswered"))); // a question without an answer isn't shown as wrong
        Press("1. ");
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        ComeBackTo(Screens.ExamReport);

        var page = stage.Find<ScrollView>("Report")!;
        page.VerticalPosition = .5;
        Look("report-2");
        page.VerticalPosition = 0;
        Look("report-3");
        window.Click(page.All<Button>(shownOnly: true).Last(button => button.Interactable));
        Settle();
        Look("skill");
        Click("SkillPassed", "skill-passed");
        Click("CloseBtn");
        Click("ExportButton");
        Click("SaveStatisticsWithSkills");
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Marks_are_announced_where_they_are_read(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var hidden = List<Exams.Item>().Items.First(item => item.Exam is { AnnouncesResults: true, State: ExamState.Over, Taken: > 0 });
        ReportedExam.Open(hidden.Exam, hidden.Classes);
        Settle();
        Look("hidden");
        Click("ShowExamResults", "announce");
        Click("ShowExamResults", "announced");
        Click("Ok");
        Assert.Null(stage.Find("ShowExamResults"));
        Click("BackBtn");
        Assert.True(List<Exams.Item>().Items.Single(item => item.Exam.Id == hidden.Exam.Id).Exam.ResultsAnnounced);
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Lessons_and_skills_that_are_called_alike_say_their_grade_and_keep_their_values(bool arabic)
    {
        school.Change(
            """
            UPDATE skills SET name = 'تقريب الأعداد', english_name = 'Rounding numbers';
            UPDATE lessons SET unit_id = 301 WHERE id = (SELECT min(lesson_id) FROM exam_lessons WHERE exam_id = 1)
            """
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var exam = List<Exams.Item>().Items.First(item => item.Exam.Id == "1");
        ReportedExam.Open(exam.Exam, exam.Classes);
        Settle();
        stage.Find<ScrollView>("Report")!.VerticalPosition = .5;
        Settle();
        Look("alike");
        Click("ExportButton");
        Click("SaveStatisticsWithSkills");

        ReplyRows skills = [];
        var answer = "";
        ExamController.TryGetLessonsSkills(SignedIn.Account, "1", skills, callback => answer = callback);
        window.Until(() => answer != "");
        var lines = File.ReadAllLines(Directory.GetFiles(RepportExport.getDownloadFolderPath(), "*.csv").Single())
            .Select(line => line.Split(','))
            .ToList();
        var table = lines
            .Skip(lines.FindIndex(line => line[0] == Terms.Get("SkillsOfPupils")) + 1)
            .TakeWhile(line => line[0] != "")
            .ToList();
        var headings = table[0].Where(heading => heading.Contains(arabic ? "تقريب" : "Rounding")).ToList();
        Assert.Contains(headings, heading => heading.StartsWith(Terms.Grade("3"), StringComparison.Ordinal));
        Assert.Equal(skills.DistinctBy(row => row[2]).Count(), headings.Count);
        Assert.Equal(skills.Sum(row => ReplyRow.Whole(row[6])), table.Skip(1).Sum(line => line.Skip(2).Sum(ReplyRow.Whole)));
    }

    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void One_more_attempt_at_an_exam_that_is_over_comes_with_more_time(bool arabic)
    {
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        var exam = List<Exams.Item>().Items.First(item => item.Exam is { Grade: "4", State: ExamState.Over, Taken: > 0 });
        ReportedExam.Open(exam.Exam, exam.Classes);
        Settle();
        Click("ExamPupils");
        var salma = arabic ? "سلمى" : "Salma";
        window.Click(Row<ExamStudentsRapport.Item>(salma).Find("menu")!);
        Settle();
        Click("ExamOneMoreTry");
        Click("ExamOneMoreTry", "one-more-try-over");
        Click("ExamExtend", "one-more-try-and-time");
        var end = stage.Root.All<DateTimeField>(shownOnly: true).Last().Moment;
        Assert.InRange(end - DateTime.Now, TimeSpan.FromMinutes(exam.Exam.Minutes), TimeSpan.FromMinutes(exam.Exam.Minutes + 6));
        Click("Save", "one-more-try-possible");
        // the list updates itself as long as somebody can hand in
        var list = List<ExamStudentsRapport.Item>();
        int Taken() => list.Items.Count(item => item.Pupil.WasTaken);
        var taken = Taken();
        school.Change(
            $"UPDATE practices SET exam_id = NULL WHERE exam_id = {exam.Exam.Id} AND pupil_id = (SELECT max(pupil_id) FROM practices WHERE exam_id = {exam.Exam.Id})"
        );
        Clock.Set(() => DateTime.Now.AddSeconds(10));
        window.Until(() => Taken() == taken - 1);
        Assert.True(ReportedExam.Opened.IsOpen);
        Clock.Set(() => end.AddMinutes(1));
        Assert.False(ReportedExam.Opened.IsOpen);
        Clock.Reset();
        Open("salma", AccountType.Pupil, Screens.PupilHome, arabic);
        Look("one-more-try-home");
        Click("Exams", "one-more-try-list");
        Click(exam.Name, "one-more-try-taken");
        Assert.NotNull(stage.Find("ExamNotNow"));
    }

    [AvaloniaFact]
    public void Whoever_has_given_up_a_class_is_told_why_its_exam_does_not_open_again()
    {
        school.Change(
            "DELETE FROM staff_classes WHERE account_id = (SELECT id FROM accounts WHERE username = 'huda') AND class_id = (SELECT min(id) FROM classes WHERE grade = 4)"
        );
        Open("huda", AccountType.Teacher, Screens.Exams, arabic: false);
        var exam = List<Exams.Item>().Items.First(item => item.Exam is { Grade: "4", State: ExamState.Over, Taken: > 0 });
        ReportedExam.Open(exam.Exam, exam.Classes);
        Settle();
        Click("ExamPupils");
        window.Click(Row<ExamStudentsRapport.Item>("Amal").Find("menu")!);
        Settle();
        Click("ExamExtend");
        Click("Save");
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text => text.Value == Terms.Get("ExamForOthersText"));
    }

    /// <summary>A pupil's program has sent all wrong answers as right ones.</summary>
    [AvaloniaTheory]
    [InlineData(true)]
    [InlineData(false)]
    public void Answers_are_shown_as_the_teachers_program_marks_them(bool arabic)
    {
        const string forged = "(SELECT min(id) FROM practices WHERE exam_id IS NOT NULL GROUP BY exam_id)";
        school.Change($"UPDATE practices SET score = questions, correct = questions, wrong = 0 WHERE id IN {forged}");
        school.Change($"UPDATE practice_answers SET is_correct = 1, correct_answer = '' WHERE practice_id IN {forged}");
        Open("huda", AccountType.Teacher, Screens.Exams, arabic);
        window.Click(Row<Exams.Item>(List<Exams.Item>().Items.MaxBy(item => item.Exam.Taken)!.Name));
        Settle();
        Click("ExamPupils");
        var forger = List<ExamStudentsRapport.Item>().Items.MaxBy(item => item.Pupil.Mark)!.Pupil;
        window.Click(Row<ExamStudentsRapport.Item>(forger.Name));
        Settle();
        Look("forged-answers");
        ClickOn(
            stage.Root.All<Button>(shownOnly: true).First(row => row.All<Text>().Any(text => text.Value.Contains(Terms.Get("AnswerWrong"))))
        );
        window.Until(() => stage.SceneName == Screens.Exercise && TheMain.theMainObj.currentQuestion != null);
        Settle();
        Look("forged-answer");
        window.Click(TheMain.theMainObj.quitButt);
        Settle();
        Assert.Contains(stage.Root.All<Text>(shownOnly: true), text =>
            text.Value.StartsWith(Terms.Get("MarkedOtherwise").Split('@')[0], StringComparison.Ordinal)
        );
    }
}
